// Traps that stand in a scene and launch themselves.
#pragma once
#include "engine/engine.h"

class Effect;
class Item;
class Projectile;
class Unit;

class Projectile_Auto_Launcher : public Behaviour {
public:
    // scene_traps.cpp
    void onStart() override;
    void AGAIN();

    Ref<Projectile> Proj_To_Launch;              // stands in the scene, belongs to no pool
    Ref<Effect> Effect_To_Apply;
    bool UseDirectedEffect_To_DMG = false;       // the effect's damage, not the item's
    Shared<Item> DirectedMineItem;
    Ref<Unit> Directed_Owner;
    bool OwnerIsPlayer = false;
};

// Flies along its own up axis until it meets ground.
class Arrow : public Behaviour {
public:
    // scene_traps.cpp
    void onFrame() override;

    float Speed = 0;                             // in a sixtieth of a second
    bool Stopped = false;
};
