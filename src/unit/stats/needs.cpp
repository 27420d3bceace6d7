// What the player lives on: food, water, which is money too, and his health.
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"
#include "unit/stats/water.h"

#include <algorithm>

namespace {

constexpr float kamikaze_calm = 0.25f;   // share of health from which a heal may end his rage

constexpr float most_need = 100;
// The wait between two steps; in town needs grow less than half as fast.
constexpr double needs_seconds = 9, needs_seconds_in_town = 20;
constexpr float hunger_each_time = 1, thirst_each_time = 2;
// At level 25 half of it is added: 1 + 0.375 = 1.375 of hunger and 2 + 0.25 = 2.25 of thirst for
// each step.
constexpr float hunger_of_the_grown = 0.75f, thirst_of_the_grown = 0.5f;   // more, at this level and above it
constexpr float grown_up_level = 50;
constexpr float thirst_in_the_shade = 0.25f;                               // of a conical hat

// Both are factors and may meet: of 10 water the tax leaves 4, and the crown makes that 6.4.
constexpr float kings_tax = 0.4f, crown_share = 1.6f;                      // what they leave of gained water

void showNeeds() {
    if (UIManager::instance) UIManager::instance->UpdateHungerThristStatus();
}

bool timeStandsStill() { return storyHasTheScreen() || GameManager::instance->PlayerIsWatching; }

void growHungry(Unit& unit) {
    UnitData& record = *unit.MyUnitData;
    // Survival mode takes the full increase at any level; otherwise it grows with the level and
    // stops at 50.
    const float grown = soFar().SurvivalModeEnabled ? 1 : std::min(1.f, static_cast<float>(record.Level) / grown_up_level);
    if (record.Current_Hunger < most_need) record.Current_Hunger += hunger_each_time + hunger_of_the_grown * grown;
    const float shade = wears(unit.Helmat, &ItemData::isAsianConicalHat) ? thirst_in_the_shade : 1;
    if (record.Current_Thirst < most_need) record.Current_Thirst += (thirst_each_time + thirst_of_the_grown * grown) * shade;
}

}  // namespace

// --- hunger and thirst

void Unit::StartHTLoop() {
    if (!isPlayer) return;
    // The old loop has to end first, or two would run side by side and needs would grow twice as
    // fast.
    HT_Loop.stop();
    HT_Loop = Hunger_Thrist_Loop();
}

// The loop goes on through death and story scenes and merely skips the growth, so it needs no new
// start afterwards. The town is asked about before each wait, so a change of scene counts from the
// next one.
Routine Unit::Hunger_Thrist_Loop() {
    while (true) {
        if (MyUnitData->Alive && !timeStandsStill()) {
            growHungry(*this);
            showNeeds();
        }
        co_await seconds(SceneLoader::instance && SceneLoader::instance->isTown ? needs_seconds_in_town : needs_seconds);
    }
}

// Hunger and thirst count upwards from 0, which is sated, to 100; food therefore has to reduce
// them.
void Unit::IncreaseHunger(float Amount) {
    MyUnitData->Current_Hunger = std::min(most_need, MyUnitData->Current_Hunger + Amount);
    showNeeds();
}

void Unit::ReduceHunger(float Amount) {
    MyUnitData->Current_Hunger = std::max(0.f, MyUnitData->Current_Hunger - Amount);
    showNeeds();
}

void Unit::IncreaseThirst(float Amount) {
    if (ThirstEmmune) return;
    MyUnitData->Current_Thirst = std::min(most_need, MyUnitData->Current_Thirst + Amount);
    showNeeds();
}

void Unit::ReduceThirst(float Amount) {
    MyUnitData->Current_Thirst = std::max(0.f, MyUnitData->Current_Thirst - Amount);
    showNeeds();
}

// --- water

float keptOf(const Unit& unit, float water) {
    // The crown counts when the player wears it, whichever unit gains the water.
    water *= unit.Current_WaterGainRatio;
    if (soFar().PlayerChoice04_ALLY_WITH_KING) water *= kings_tax;
    if (wears(thePlayer()->Helmat, &ItemData::Crown)) water *= crown_share;
    return water;
}

// The display gets what was really kept, not the Amount that was asked for.
void Unit::GainWater(float Amount, bool Display) {
    const float gain = keptOf(*this, Amount);
    MyUnitData->Current_Water += gain;
    if (Display && UIManager::instance) UIManager::instance->DD_DisplayWaterGain(gain);
}

// What is lost is always told, also where nobody asks for it: he must see what he has paid.
void Unit::ReduceWater(float Amount, bool /*Display*/) {
    // No floor is kept here, so whether he can pay must be settled before the call.
    MyUnitData->Current_Water -= Amount;
    if (UIManager::instance) UIManager::instance->DD_DisplayWaterLost(Amount);
}

// --- health

void Unit::RestoreFullHP() {
    // The dead are turned away before anything changes: a refill does not revive.
    if (!MyUnitData->Alive) return logWarning("Dead But TryingToRestore FullHP?");
    MyUnitData->Current_HP = Current_Max_HP;
    RestoreShield();

    // Has to follow the refill, since the share must be taken from the new health.
    if (healthShare(*this) >= kamikaze_calm) KamiCheck();
    PerfectionistCheck();
    UpdateAllyHPBar();
}

// The shield is set first because RestoreShieldArmor also redraws the bars, which would otherwise
// show the old value.
void Unit::RestoreShield() {
    MyUnitData->Current_Shield = Current_Max_Shield;
    RestoreShieldArmor();
}

void Unit::RestoreShieldArmor() {
    // The same three pieces, with the same test, that GiveMeGearArmorValue adds up.
    for (const Shared<Item>& item : {Shield, Outfit, Helmat})
        if (item && item->TB_Armor > 0) item->Current_Armor = item->TB_Armor;
    if (isPlayer && UIManager::instance) UIManager::instance->Update_Players_HP();
    UpdateAllyHPBar();
}
