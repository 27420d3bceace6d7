// The loss of health: what is seen of it, and what it sets off.
#include "combat/damage_taken_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/not_built.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/death_recap.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// A player up to and including level 9 takes 92% of damage that isn't true damage: 50 becomes 46.
constexpr int beginner_level = 9;
constexpr float beginner_share = 0.92f;

constexpr float least_number = 0.1f, largest_number_scale = 1.5f;
constexpr float number_scatter_x = 0.02f, number_scatter_y = 0.01f;
constexpr Color white{1, 1, 1}, yellow{1, 0.92f, 0.016f}, red{1, 0, 0}, grey{0.5f, 0.5f, 0.5f};

constexpr float rage_share = 0.66f, most_rage = 2.5f;   // rage costs for a whole health bar; at most so much at once
constexpr float more_blood_chance = 15;                 // percent

bool isOnPlayersSide(const Unit& unit) { return unit.isPlayer || unit.isCompanion; }
float health(const Unit& unit) { return unit.MyUnitData->Current_HP / unit.Current_Max_HP; }

// The order decides: a fully absorbed hit is grey even if it is a critical one, and one against
// the player's side stays red. Yellow and white are left for hits that the player's team deals to
// others.
Color numberColour(const Hit& hit) {
    if (hit.fullyAbsorbed) return grey;
    if (isOnPlayersSide(hit.target) || hit.attacker.MyUnitData->Team != player_team) return red;
    return hit.crit ? yellow : white;
}

// For a fully absorbed hit the number is what was absorbed, with a minus sign before it; otherwise
// it is the damage after all reductions.
void showNumber(const Hit& hit) {
    Unit& unit = hit.target;
    const float value = hit.fullyAbsorbed ? hit.absorbed : hit.damage;
    if (hit.fullyAbsorbed && !hit.overTime()) PoolerManager::instance->Summon_FX(PoolerManager::instance->Ting_FX, hit.impact);
    if (hit.attacker.isPlayer) {
        // While this unit is the displayed target, the screen adds up the player's damage;
        // otherwise the value is kept on the unit, in place of the one before.
        const Ref<UIManager> screen = UIManager::instance;
        if (screen && screen->Displayed_Target == &unit) screen->UpdateAndDisplayStackDMG(&unit, value);
        else unit.DMG_From_Player_Recent = value;
    }
    if (!FloatingTextManager::instance) return;
    std::string text = numberOverHead(value);
    if (hit.crit) text += "!";
    if (hit.fullyAbsorbed) text = "-" + text;
    const Vec2 scatter{Random::real(-number_scatter_x, number_scatter_x), Random::real(-number_scatter_y, number_scatter_y)};
    FloatingTextManager::instance->DisplayThisText_DMGDisplay(text, Vec3{hit.impact + scatter}, numberColour(hit), sizeOverHead(value, unit));
}

// Executions stay out of the recap. Both checks can apply to one hit, when the player hurts
// himself.
void report(const Hit& hit) {
    const Ref<WHYDEAD> recap = GameManager::instance->MyWHYDEAD_SYSTEM;
    if (!recap || hit.executed) return;
    if (hit.target.isPlayer) recap->ReportDMGTaken(hit.type, hit.damage, &hit.attacker);
    if (hit.attacker.isPlayer) recap->ReportDMGDealt(hit.damage);
}

// Runs after the loss, so the health share is what the hit has left. With a rage cost of 3 and 20
// damage of 100, the base is 3 * 0.2 * 0.66 = 0.396; with less than a quarter of health left it
// becomes 0.594, and for anyone but the player 0.891.
void gatherRage(const Hit& hit) {
    Unit& unit = hit.target;
    float rage = unit.Current_Rage_Cost * (hit.damage / unit.Current_Max_HP) * rage_share;
    if (health(unit) < 0.25f) rage *= 1.5f;
    else if (health(unit) < 0.5f) rage *= 1.25f;
    if (!unit.isPlayer) rage *= 1.5f;
    unit.Generate_Rage(std::min(rage, most_rage));
}

void bleed(const Hit& hit) {
    Unit& unit = hit.target;
    if (!unit.DamagedFX || hit.fullyAbsorbed) return;
    // The first wound bleeds and starts the cooldown. While that lasts, a further hit bleeds with
    // a chance of 15 and doesn't start it again.
    if (unit.BleedEffectCooldown && !succeeds(more_blood_chance)) return;
    if (!unit.BleedEffectCooldown) unit.Start_BleedEffectCooldown();
    PoolerManager::instance->Summon_FX(unit.DamagedFX, hit.impact);
}

}  // namespace

// Values under 0.1 are shown as 0.1, so that a tiny hit doesn't read as nothing. From 1 upwards
// the number has no decimals.
std::string numberOverHead(float value) {
    const float shown = std::max(value, least_number);
    return shown < 1 ? Numbers::atMostOneDecimal(shown) : std::to_string(Numbers::cut(shown));
}

// The text grows with the share of full health: 30 of 100 gives 1.3, and from half of it upwards
// the size stays at 1.5.
float sizeOverHead(float value, const Unit& unit) {
    return std::min(1 + std::min(std::max(value, least_number) / unit.Current_Max_HP, 1.f), largest_number_scale);
}

bool passOn(Hit& hit) { return notBuilt("passOn"); }

// The loss comes first, since the number, the rage and the health bar are worked out from what is
// left. TakeDamage then reads Current_HP to decide about standLast.
void suffer(Hit& hit) {
    Unit& unit = hit.target;
    Unit& attacker = hit.attacker;
    UnitData& record = *unit.MyUnitData;
    // This changes the hit itself, so the recap, the number and the rage count the reduced damage
    // too.
    if (hit.type != DamageType::True && unit.isPlayer && record.Level <= beginner_level) hit.damage *= beginner_share;
    record.Current_HP -= hit.damage;
    if (!hit.overTime() && attacker.isPlayer && hit.weapon) {
        if (CameraManager::instance) CameraManager::instance->Player_Melee_Camshake(hit.weapon->Melee);
        unit.Flash();
    }
    // Listeners run before health is raised back to zero, so they may read a negative Current_HP.
    if (attacker.isPlayer) unit.OnTakeDMGFromPlayer.invoke();
    report(hit);
    notBuilt("suffer: hats, clothes, orbs and the wear of the weapon");

    // From here on health is never below zero, so gatherRage gets a share of zero at worst.
    record.Current_HP = std::max(record.Current_HP, 0.f);
    if (isOnPlayersSide(attacker)) unit.Attacked_By_Player = true;
    notBuilt("suffer: what a wound sets off, and who heals by it");

    if (GameManager::instance->Display_DMG) showNumber(hit);
    notBuilt("suffer: the wear of what the player's side has on");
    if (unit.isPlayer && UIManager::instance) {
        // A hit of zero damage doesn't flash the screen, but the health display is renewed all the
        // same.
        if (hit.damage > 0) UIManager::instance->ActiveDamageScreen();
        UIManager::instance->Update_Players_HP();
    }
    // Damage over time gives neither rage nor blood, or each tick would bring both.
    if (!hit.overTime()) {
        gatherRage(hit);
        bleed(hit);
    }
}

void standLast(Hit& hit) { notBuilt("standLast"); }
