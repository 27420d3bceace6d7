// A room of eyes that open by turns. Whoever stands in one is thrown to another, mostly back.
#pragma once
#include "engine/engine.h"

class EyeballTeleporterManager;
class FX;
class Unit;

class EyeBallTeleporter : public Behaviour {
public:
    // eyeball_room.cpp
    void TeleportPlayer();
    void Done();

    Ref<EyeballTeleporterManager> ETM;

    // kept, and used by nothing
    Ref<FX> TeleportEffect;
};

class EyeballTeleporterManager : public Behaviour {
public:
    // eyeball_room.cpp
    void OnPlayerEnter();
    void OnPlayerExit();
    Routine TeleporterActivationLoop();

    std::vector<Ref<Object>> ALL_TELEPORTERS;        // five at least: four open at a time
    std::vector<Ref<Object>> TrogloditeSFZ;          // spawners, for whoever stays too long
    bool PlayerIsIn = false;
    Routine CR;

    // kept, and used by nothing
    std::vector<Ref<Object>> InvisibleWallz;
    Ref<Unit> Troglodite;
    Sound OnActiveSound;

private:
    void lookForHim();
};
