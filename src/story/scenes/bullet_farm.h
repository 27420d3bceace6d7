#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

// Free ammunition every three hours, once the scrap town is free.
class BulletFarmBonusScript : public Behaviour {
public:
    // bullet_farm.cpp
    void CheckBulletFarmBonus();
    void GivePlayerAmmo();

    Ref<Unit> Bonus_Ammo_Giver;
    Ref<Conversation> Give_Ammo, You_Have_To_Wait;
};

// The arena's barker.
class YoCheckOut : public Behaviour {
public:
    // bullet_farm.cpp
    void CheckOut();

    float WHAT = 0;
};
