// Timers that concern the whole game.
#pragma once
#include "engine/engine.h"

class Conversation;

struct ClockState {
    double CurrentTimer = 0;             // seconds left on the mission timer
    bool TimerRunning = false;
    Routine CR_Timer;
    std::string Current_TimerCommand;    // what happens when it runs out

    bool CleanerIsInCooldown = false;    // records of dead units were cleaned up not long ago
    Routine CR_CleanerTimer;
    bool GlobalExp33IsInCooldown = false;   // one low-health explosion at a time
    bool flashing_Cooldown = false;         // and one hit flash
    float DNC_Stage = 0;                    // debug: time of day to jump to

    // the dog's idle talk
    Ref<Conversation> DoggyRandomItem;
    Ref<Conversation> DoggyHungry;
    Ref<Conversation> DoggyBoring;
};
