// What the player learns from a death, and the strength that trophy hunters take from the great.
#include "combat/death/death_private.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/numbers/text.h"
#include "items/item_enums.h"
#include "ui/ui_manager.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

// The test is strictly greater, so the small addition first counts at player level 11, where it is
// 0.01 * 11 = 0.11 on top of the base.
constexpr int experienced_from = 10;                            // player's level: from there on ordinary enemies teach a little more
// Growth compounds with the victim's level: level 1 leaves the base as it is, level 11 multiplies
// it by 1.01 to the power of 10, about 1.105.
constexpr float per_player_level = 0.01f, growth_per_level = 1.01f;
constexpr float boss_factor = 2, boss_share = 0.15f;            // shares of what the next level needs
constexpr float elite_factor = 1.5f, elite_share = 0.02f;
constexpr float normal_share = 0.002f, big_share = 0.004f;
constexpr float per_missing_level = 0.025f;                     // for those below the level of their place
constexpr float stranger_share = 0.4f, weak_share = 0.85f;
constexpr int learns_less_from = 21;                            // player's level
// At player level 20 nothing is lost, at 21 the loss is 0.21, and from level 85 on it stays at
// 0.85, so 0.15 of the experience still arrives.
constexpr float less_per_level = 0.01f, least_loss = 0.85f;

constexpr float trophy_without_kit = 0.66f, trophy_of_weak = 0.5f, anti_boss_gain = 0.01f;

// The record holds the best single trophy, not a sum; an equal or weaker one neither changes it
// nor reaches the log.
void keepBest(float& best, float trophy, const std::string& line) {
    if (trophy <= best) return;
    best = trophy;
    logInfo(line + Numbers::general(trophy * 100) + "%");
}

// Both cuts multiply: a ratio of 0.1 against a weak victim with GearRequestType::None gives 0.1 *
// 0.66 * 0.5 = 0.033 of the victim's ratios.
void takeTrophy(const Unit& killer, const Unit& victim) {
    if (killer.Current_TrophyHunter_Ratio <= 0) return;
    logInfo("TR_Triggered!");
    float share = killer.Current_TrophyHunter_Ratio;
    if (victim.MyGRT == GearRequestType::None) share *= trophy_without_kit;
    if (victim.Weak) share *= trophy_of_weak;
    GameData& game = soFar();
    keepBest(game.TH_DMG_Stolen, share * victim.Current_DMG_Ratio, "DMG Collected! : ");
    keepBest(game.TH_HP_Stolen, share * victim.Current_HP_Ratio, "Collected!");
}

// With 100 experience and 1000 needed, a boss gives 2 * 100 + 0.15 * 1000 = 350, an elite 150 + 20
// = 170, an ordinary enemy 102, or 106 when isBigBoy is set.
float byKind(float experience, Unit& victim, Ref<Unit> killer, float needed) {
    const Ref<UIManager> screen = UIManager::instance;
    const EnemyClass rank = victim.MyUnitData->MyEnemyClass;
    if (rank == EnemyClass::Boss) {
        experience = boss_factor * experience + boss_share * needed;
        if (screen) screen->Display_BossKillBonusScreen();
    } else if (rank == EnemyClass::Elite) {
        experience = elite_factor * experience + elite_share * needed;
        if (screen) screen->Display_EliteKillBonusScreen();
    } else {
        experience += normal_share * needed;
        if (victim.isBigBoy) experience += big_share * needed;
    }
    if (rank != EnemyClass::Normal && !victim.isPitUnit && killer) {   // whoever fights in the pit is no trophy
        takeTrophy(*killer, victim);
        if (rank == EnemyClass::Boss && killer->Perk_Status_TrophyHunter_Master) killer->MyUnitData->Origin__AntiBoss += anti_boss_gain;
    }

    // Only a victim below the scene's level earns the bonus: eight levels behind gives 1 + 0.025 *
    // 8 = 1.2 times as much.
    const int behind = SceneLoader::instance ? SceneLoader::instance->CurrentSceneLevel - victim.MyUnitData->Level : 0;
    return behind > 0 ? experience * (1 + per_missing_level * static_cast<float>(behind)) : experience;
}

}  // namespace

void giveExperience(Unit& victim, Ref<Unit> killer) {
    UnitData& record = *victim.MyUnitData;
    if (victim.EXP_OnDeath <= 0 || record.AlreadyEXPGiven || !victim.Attacked_By_Player || victim.isCopy || victim.isEseential) return;
    const UnitData& player = *thePlayer()->MyUnitData;
    const bool isNormal = record.MyEnemyClass == EnemyClass::Normal;

    float experience = victim.EXP_OnDeath;
    if (isNormal && player.Level > experienced_from) experience += per_player_level * static_cast<float>(player.Level);
    if (record.Level > 1) experience *= std::pow(growth_per_level, static_cast<float>(record.Level - 1));
    // A nemesis without Tentacle_Activated skips byKind altogether, and with it the rank shares,
    // the bonus screen, the trophy and the bonus for missing levels.
    if (!victim.isNemesis || victim.Tentacle_Activated) experience = byKind(experience, victim, killer, player.Needed_EXP);
    if (!killer || (!killer->isPlayer && !killer->isCompanion)) experience *= stranger_share;
    if (!isNormal && victim.Weak) experience *= weak_share;
    if (player.Level >= learns_less_from) experience *= 1 - std::min(less_per_level * static_cast<float>(player.Level), least_loss);
    // Marked before the experience is handed over, so another call for the same record stops at
    // the check on top.
    record.AlreadyEXPGiven = true;
    GameManager::instance->Gain_EXP(experience);
}
