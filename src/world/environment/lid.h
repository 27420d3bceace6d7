// The picture of a box that can be searched: its lid springs open when the box is empty, and stays so.
#pragma once
#include "engine/engine.h"

class Unit;

class Lid : public Behaviour {
public:
    Ref<Object> Shut, Ajar;          // its two looks
    Ref<Object> Springs;             // what is heard and seen of it, unless he finds it open

    void onStart() override;
    void onFrame() override;

private:
    Ref<Unit> box_;                  // whose things lie in it
};
