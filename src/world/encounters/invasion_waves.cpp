// Who comes to take the town back, and how strong: each blow that the player struck before the war is missing here.
#include "buffs/buff.h"
#include "combat/combat_enums.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/invasion.h"
#include "world/encounters/summoned.h"

#include <initializer_list>

namespace {

constexpr float between_two = 0.1f;

// Without their field commander the attackers are fewer, and fewer of them are good.
enum class Soldier { Plain, Elite, EliteIfLed, ComesIfLed };

bool areLed() { return !soFar().PlayerTactic_Destroyed_Commander; }

// Places the soldiers in a row from the spawn point, 0.1 apart. Every entry takes up its place
// even if nobody comes: in the first wave, without their commander, the third place at +0.2 stays
// empty and the fourth man still stands at +0.3.
void callInvaders(Retaliation_Invasion& war, std::initializer_list<Soldier> soldiers, bool bodiesVanish = true) {
    Vec2 place = war.InvaderSpawnPoint->position().xy();
    for (const Soldier soldier : soldiers) {
        const Vec2 own = place;
        place.x += between_two;
        if (soldier == Soldier::ComesIfLed && !areLed()) continue;
        const Ref<Unit> invader = GameManager::instance->SummonUnit(war.Invader_Type1, own, nullptr);
        if (!invader) continue;   // the place is full
        invader->Destroy_OnDeath = bodiesVanish;
        // The class is set on the summoned unit's own data. EliteIfLed leaves a plain soldier once
        // the commander has been dealt with, while Elite doesn't depend on him.
        if (soldier == Soldier::Elite || (soldier == Soldier::EliteIfLed && areLed())) invader->MyUnitData->MyEnemyClass = EnemyClass::Elite;
        invader->LookAt("RIGHT");
        war.CreatedForce.push_back(invader);
    }
}

// Mortars and machines are nobody's men: they learn whose side they are on.
Ref<Unit> callMachine(Ref<Unit> kind, Vec2 place, Ref<Unit> master = nullptr) {
    // As with the soldiers, a summon can fail, so callers test the result before they put it on a
    // list.
    const Ref<Unit> machine = GameManager::instance->SummonUnit(kind, place, master);
    if (!machine) return nullptr;
    machine->Destroy_OnDeath = true;
    GameManager::instance->SwitchThisUnitTeam_Perma(machine, army_team);
    machine->LookAt("RIGHT");
    return machine;
}

void show(Ref<Unit> commander) {
    commander->object().setOn(true);
    GameManager::instance->InitializeThisUnit(commander);
}

}  // namespace

void Retaliation_Invasion::Summon_InvasionForce1() {
    // Saving stays off from here until FinalConvf turns it on again.
    GameManager::instance->DisableSave();
    // The exchange empties the member and the loop walks over the old list, so a second call finds
    // no townsmen left to kill.
    for (const Ref<Unit>& townsman : std::exchange(PeopleToRunaway, {})) {
        if (!townsman) continue;
        townsman->Destroy_OnDeath = true;
        townsman->MakeItDead();
    }
    // He is shown but not added to CreatedForce, so the first wave can be beaten without him.
    show(SupremeCommander);
    callInvaders(*this, {Soldier::Plain, Soldier::Plain, Soldier::ComesIfLed, Soldier::Plain, Soldier::Plain});
}

void Retaliation_Invasion::Summon_SecondArmy() {
    // The last wave is forgotten first. The loops in invasion.cpp wait for everyone on this list,
    // so it may hold only the current wave.
    CreatedForce.clear();
    Vec2 place = InvaderSpawnPoint2->position().xy();
    // Two mortars if led, one if not, 0.1 apart. They go on their own list, so the player can
    // finish the wave without destroying them, and those left standing stay for the third wave.
    for (int mortars = areLed() ? 2 : 1; mortars > 0; --mortars, place.x += between_two)
        if (const Ref<Unit> mortar = callMachine(Mortar, place)) Mortars.push_back(mortar);
    callInvaders(*this, {Soldier::EliteIfLed, Soldier::Plain, Soldier::Plain, Soldier::Plain, Soldier::Plain});
    AttackPlayer();
}

void Retaliation_Invasion::Summon_ThirdArmy() {
    CreatedForce.clear();
    if (const Ref<Unit> robot = callMachine(Robot1, InvaderSpawnPoint2->position().xy())) CreatedForce.push_back(robot);
    // With false the bodies of this wave's soldiers remain, unlike those of the other waves.
    callInvaders(*this, {Soldier::Elite, Soldier::EliteIfLed, Soldier::Plain, Soldier::Plain}, false);
    AttackPlayer();
}

void Retaliation_Invasion::Summon_FinalArmy() {
    // The assignment drops the third wave and starts the new list with the commander, who must be
    // beaten as well. The machine gets him as its master.
    CreatedForce = {SupremeCommander};
    if (const Ref<Unit> machine = callMachine(WARMACHINE, InvaderSpawnPoint2->position().xy(), SupremeCommander)) CreatedForce.push_back(machine);
    callInvaders(*this, {Soldier::Elite, Soldier::EliteIfLed, Soldier::EliteIfLed});
    // Mortars left from the second wave don't take part in the last one.
    SilenceMortars();
    AttackPlayer();
}

void Retaliation_Invasion::SilenceMortars() {
    for (const Ref<Unit>& mortar : Mortars)
        if (mortar) mortar->MakeItDead();
}

// Whoever was just called can't hear it yet.
void Retaliation_Invasion::AttackPlayer() {
    const GameData& data = soFar();
    // A blow that was never struck leaves its debuff empty, and the loop below passes over it.
    const Ref<Buff> poison = data.PlayerTactic_Destroyed_Food ? FoodPoisoned_Debuff : nullptr;
    const Ref<Buff> badWeapons = data.PlayerTactic_Destroyed_Weapon ? WeaponDestroyed_Debuff : nullptr;
    const auto attackWith = [](Ref<Buff> first, Ref<Buff> second) {
        // The buffs are captured by value, because the callback runs once a unit is ready, which
        // can be after AttackPlayer has returned.
        return [first, second](Ref<Unit> unit) {
            sendAgainst(unit, thePlayer());
            for (const Ref<Buff>& weakness : {first, second})
                if (weakness) unit->AddBuff(weakness, thePlayer());
        };
    };
    whenReady(*this, CreatedForce, attackWith(badWeapons, poison));
    // The mortars suffer from bad weapons but not from spoiled food. They need a call of their
    // own, as they aren't in CreatedForce.
    whenReady(*this, Mortars, attackWith(badWeapons, nullptr));
}

void Retaliation_Invasion::EnableCommander() {
    show(SupremeCommander);
    // Each return puts him back at his post, wherever he stood when he was switched off.
    SupremeCommander->object().setPosition(CommanderPos->position());
}

// He is only switched off, not removed, so the same unit comes back for the next talk.
void Retaliation_Invasion::DisableCommander() { SupremeCommander->object().setOn(false); }
