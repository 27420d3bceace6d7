// A sign beside the player's bars: hunger, thirst, worn gear, a heavy bag. The first time in a game it says what it means.
#pragma once
#include "engine/engine.h"

class StringData;

class WarningSign : public Behaviour {
public:
    Ref<StringData> Meaning;
    Ref<Object> SignWords;   // all signs share them: one explains itself after the other

    void onActivate() override;
    void OpenBag();          // where one can do something about it

private:
    Routine Explain();
};
