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

constexpr int beginner_level = 9;
constexpr float beginner_share = 0.92f;

constexpr float least_number = 0.1f, largest_number_scale = 1.5f;
constexpr float number_scatter_x = 0.02f, number_scatter_y = 0.01f;
constexpr Color white{1, 1, 1}, yellow{1, 0.92f, 0.016f}, red{1, 0, 0}, grey{0.5f, 0.5f, 0.5f};

constexpr float rage_share = 0.66f, most_rage = 2.5f;   // rage costs for a whole health bar; at most so much at once
constexpr float more_blood_chance = 15;                 // percent

bool isOnPlayersSide(const Unit& unit) { return unit.isPlayer || unit.isCompanion; }
float health(const Unit& unit) { return unit.MyUnitData->Current_HP / unit.Current_Max_HP; }

Color numberColour(const Blow& blow) {
    if (blow.fullyAbsorbed) return grey;
    if (isOnPlayersSide(blow.target) || blow.attacker.MyUnitData->Team != player_team) return red;
    return blow.crit ? yellow : white;
}

void showNumber(const Blow& blow) {
    Unit& unit = blow.target;
    const float value = blow.fullyAbsorbed ? blow.absorbed : blow.damage, shown = std::max(value, least_number);
    if (blow.fullyAbsorbed && !blow.overTime()) PoolerManager::instance->Summon_FX(PoolerManager::instance->Ting_FX, blow.impact);
    if (blow.attacker.isPlayer) {
        const Ref<UIManager> screen = UIManager::instance;
        if (screen && screen->Displayed_Target == &unit) screen->UpdateAndDisplayStackDMG(&unit, value);
        else unit.DMG_From_Player_Recent = value;
    }
    if (!FloatingTextManager::instance) return;
    std::string text = shown < 1 ? Numbers::atMostOneDecimal(shown) : std::to_string(static_cast<int>(shown));
    if (blow.crit) text += "!";
    if (blow.fullyAbsorbed) text = "-" + text;
    const Vec2 scatter{Random::real(-number_scatter_x, number_scatter_x), Random::real(-number_scatter_y, number_scatter_y)};
    const float scale = std::min(1 + std::min(shown / unit.Current_Max_HP, 1.f), largest_number_scale);
    FloatingTextManager::instance->DisplayThisText_DMGDisplay(text, Vec3{blow.impact + scatter}, numberColour(blow), scale);
}

void report(const Blow& blow) {
    const Ref<WHYDEAD> recap = GameManager::instance->MyWHYDEAD_SYSTEM;
    if (!recap || blow.executed) return;
    if (blow.target.isPlayer) recap->ReportDMGTaken(blow.type, blow.damage, &blow.attacker);
    if (blow.attacker.isPlayer) recap->ReportDMGDealt(blow.damage);
}

void gatherRage(const Blow& blow) {
    Unit& unit = blow.target;
    float rage = unit.Current_Rage_Cost * (blow.damage / unit.Current_Max_HP) * rage_share;
    if (health(unit) < 0.25f) rage *= 1.5f;
    else if (health(unit) < 0.5f) rage *= 1.25f;
    if (!unit.isPlayer) rage *= 1.5f;
    unit.Generate_Rage(std::min(rage, most_rage));
}

void bleed(const Blow& blow) {
    Unit& unit = blow.target;
    if (!unit.DamagedFX || blow.fullyAbsorbed) return;
    if (unit.BleedEffectCooldown && !succeeds(more_blood_chance)) return;
    if (!unit.BleedEffectCooldown) unit.Start_BleedEffectCooldown();
    PoolerManager::instance->Summon_FX(unit.DamagedFX, blow.impact);
}

}  // namespace

bool passOn(Blow& blow) { return notBuilt("passOn"); }

void suffer(Blow& blow) {
    Unit& unit = blow.target;
    Unit& attacker = blow.attacker;
    UnitData& record = *unit.MyUnitData;
    if (blow.type != DamageType::True && unit.isPlayer && record.Level <= beginner_level) blow.damage *= beginner_share;
    record.Current_HP -= blow.damage;
    if (!blow.overTime() && attacker.isPlayer && blow.weapon) {
        if (CameraManager::instance) CameraManager::instance->Player_Melee_Camshake(blow.weapon->Melee);
        unit.Flash();
    }
    if (attacker.isPlayer) unit.OnTakeDMGFromPlayer.invoke();
    report(blow);
    notBuilt("suffer: hats, clothes, orbs and the wear of the weapon");

    record.Current_HP = std::max(record.Current_HP, 0.f);
    if (isOnPlayersSide(attacker)) unit.Attacked_By_Player = true;
    notBuilt("suffer: what a wound sets off, and who heals by it");

    if (GameManager::instance->Display_DMG) showNumber(blow);
    notBuilt("suffer: the wear of what the player's side has on");
    if (unit.isPlayer && UIManager::instance) {
        if (blow.damage > 0) UIManager::instance->ActiveDamageScreen();
        UIManager::instance->Update_Players_HP();
    }
    if (!blow.overTime()) {
        gatherRage(blow);
        bleed(blow);
    }
}

void standLast(Blow& blow) { notBuilt("standLast"); }
