// Water or a polished floor that shows whoever stands on it upside down, under his feet.
#pragma once
#include "engine/drawing/drawn.h"
#include "engine/engine.h"

class Unit;

class Reflection : public Drawn {
public:
    float width = 2, depth = 1;   // units: around its object, and down from it
    float strength = 0.3f;        // how much of their colours it gives back
    float clearsIn = 0.1f;        // seconds

    // reflection.cpp
    Rect bounds() const override;
    void paint(Painter& painter) const override;
    void advance(float seconds) override;

private:
    float clear_ = 0;
};
