// Scrap and healing orbs that the dead leave behind: they fall, lie ready for a few seconds, and are collected by touch.
#pragma once
#include "engine/engine.h"

class Buff;
class FX;

class TheScrap : public Behaviour {
public:
    // the_scrap.cpp
    void onActivate() override;
    void onContactBegin(const Contact& contact) override;
    void onTriggerEnter(Ref<Collider> other) override;
    void StartTimer();
    Routine StartTimerf();
    void OnHealingOrbPickup();
    Routine WaitAndRP();

    bool isHealingOrb = false;
    bool ReadyToPickUp = false;      // once it has landed
    int Contained_Scraps = 0;
    float HealingRatio = 0;          // share of the player's lost health
    float MinSize = 0, MaxSize = 0;
    std::vector<Sound> GainSounds;
    Ref<Body> MyRB;
    Ref<Collider> MyColl;
    Ref<FX> OnAccquireFX;
    Ref<Buff> OnAccquireBuff;
};
