// The units that outlive a scene, the templates that new ones are copied from, and the bookkeeping of their set-up.
#pragma once
#include "engine/engine.h"
#include "unit/life/the_player.h"

class Cinematic;
class Conversation;
class Effect;
class FX;
class HologramProjector;
class Unit;

struct UnitsInPlay {
    Ref<Unit> PlayerUnit;
    Ref<Unit> Player_Safe;               // its bag is the stash that all games share
    Ref<Unit> Fake_Enemy;                // stands in as the source of scripted damage
    std::vector<Ref<Unit>> Companions;   // all of them, parked or with the player
    Ref<Unit> Doggy;
    Ref<Unit> Isabella;
    Ref<Unit> NightingGale;
    Ref<Unit> Jackson_Real;
    Ref<Unit> Real_Mando;
    Ref<Unit> Real_Steve;
    Ref<Unit> Real_Tanya;
    Ref<Unit> Tanya;

    // the guide and how she appears
    Ref<Unit> Universal_Zovade;
    Ref<Cinematic> ZovadeCinematic;
    Ref<HologramProjector> Universal_Zovade_Projector;

    // set-up
    int Spawn_ID = 0;
    std::vector<Ref<Unit>> ActiveAgents;
    std::vector<Ref<Unit>> Initialization_List;
    bool InitializationMachineRunning = false;
    Routine Unit_INI;

    // experience on display
    bool EXP_Display_Timer_Started = false;
    float CurrentEXPTimer = 0;           // seconds left
    Routine LevelWaits;                  // for the end of a pause

    // templates
    Ref<Unit> Humanoid;
    Ref<Object> BobbyBModel;
    Ref<Unit> Walker;
    Ref<Unit> ExplodingEgg;
    Ref<Unit> Tentalcle;
    Ref<Unit> TyranusTentacle;
    Ref<Unit> VirusTentacle;
    std::vector<Ref<Unit>> Mutagen_Possible_Zombies;
    Ref<Effect> Roachman_Attack;
    Ref<Effect> Roachman_Heal;
    Ref<FX> ServentEffectFX_R;
    Ref<FX> ServentEffectFX_Y;
    Ref<FX> ServentEffectFX_G;

    // how units are drawn
    Look DefaultMAT = Look::Normal;
    Look SpookyMat = Look::Ghost;
    Look FlashMAT = Look::WhiteFlash;
    Look ColdMat = Look::Frozen;
    Look PhaseShiftMat = Look::PhaseShift;

    // for debug buttons
    Ref<Unit> Yeet;
    Ref<Unit> TestUnit;
    Ref<Unit> Test_Target;
    Ref<Unit> Zombie;
    Ref<Unit> Drone;
    Ref<Unit> Cocka_Queen;
    std::vector<Ref<Unit>> Unit_Package;
    Ref<Conversation> TestConv;
};

Ref<Unit> unitOf(const Collider& part);   // nobody for things; some parts of a body stand beside it
