// A bonus that the player asked for: the reward bar may fill up first, then the bonus is given.
#pragma once
#include "engine/engine.h"

class RewardOffer : public Behaviour {
public:
    EventList OnComplete;            // gives the bonus
    bool Give_SPR_EXP = false;       // with the reward bar
    bool Pause_OnLoad = false;       // the game goes on afterwards
    Ref<Object> PauseMessage;
    bool Granting = false;

    void Grant_Reward();
    Routine Grantingf();

private:
    Routine FillBar();
};
