// Bonuses that the player may ask for.
#pragma once
#include "engine/engine.h"

class RewardOffer;

struct BonusState {
    Ref<RewardOffer> ChestBonusOffer;    // better chests after a mission
    Ref<RewardOffer> ReviveOffer;
    Ref<RewardOffer> PlayBonusReward;    // a random item now and then
    bool PBR_Looping = false;
};
