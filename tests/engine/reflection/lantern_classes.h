// A little of everything that the tables must tell truly: bases, plain parts, records, lists, overloads.
#pragma once
#include "engine/engine.h"

namespace lanterns {

enum class Oil { None, Whale = 5, Seed };

struct Wick {
    float length = 1;
    std::string maker;
};

// A part with a virtual function and no Component in it, so that it can't stand at the front.
struct Flammable {
    virtual ~Flammable() = default;
    int heat = 7;
    void Ignite() { ++heat; }
};

class Lamp : public Behaviour {
public:
    int brightness = 3;
    std::string lastCall;

    void Dim() { lastCall = "Lamp::Dim"; }
    virtual void Swing() { lastCall = "Lamp::Swing"; }
    void onFrame() override {}
};

class Lantern : public Lamp, public Flammable {
public:
    enum class Mount { Hand, Wall };

    Oil oil = Oil::None;
    Mount mount = Mount::Wall;
    std::vector<Wick> wicks;
    std::vector<Ref<Lantern>> neighbours;
    Shared<Wick> spare;
    EventList onOut;

    void Swing() override { lastCall = "Lantern::Swing"; }
    void Refill() { lastCall = "Refill"; }
    void Refill(Oil kind) { oil = kind; }
    void Label(std::string_view text) { lastCall = text; }
    int Burn(float hours = 2) { return brightness = static_cast<int>(hours); }
    void Join(Ref<Lantern> other) { neighbours.push_back(other); }
    void Weigh(float, float) {}   // two values: not for data

private:
    int secret_ = 0;
    void Hide() { ++secret_; }
};

}  // namespace lanterns
