// Darkness: night and caves. One layer over the world, with holes where lights are.
#pragma once
#include "engine/drawing/drawn.h"

namespace engine {

class Darkness : public Drawn {
public:
    Color color{0.05f, 0.04f, 0.12f, 0.8f};   // alpha: how dark it is

    Darkness() { sortingLayer = SortingLayer::FX; order = -1000; }   // effects shine above it

    Rect bounds() const override;             // the whole view
    void paint(Painter& painter) const override;
};

class Light : public Component {
public:
    float radius = 0.6f;
    float strength = 1;                       // 1 lifts the darkness in the middle wholly
    Color color{1, 0.75f, 0.45f, 0.15f};      // alpha: how much it colours what it lights
    float flicker = 0;                        // share of the strength that a flame plays with

    void onActivate() override;
    void onDeactivate() override;

    Light() = default;
    Light(const Light&) = default;
    ~Light() override;
};

}  // namespace engine
