/*
 * Turns a group of units hostile for a brawl, keeps the watchers as ghosts while it lasts, and
 * gives bystanders new lines once the brawlers are dead. Fight changes teams and ghosts first and
 * only then has the active units reconfigure; last it starts FightCheck, which polls for the end.
 */
#include "story/bosses/street_brawl.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"

namespace {
constexpr double between_looks = 2;   // seconds
}

void FightFight::Fight() {
    for (const Ref<Unit>& brawler : UnitsToFight) {
        GameManager::instance->SwitchThisUnitTeam_Perma(brawler, hostile_team);
        brawler->AI_MET_PLAYER_ = brawler->ShowDowning = true;
    }
    for (const Ref<Unit>& watcher : Watchers) watcher->isGhost = true;
    for (const Ref<Unit> unit : std::vector(SceneLoader::instance->Active_Units))
        if (unit) unit->ReconfigureTeam();
    FightCheck();
}

Routine FightFight::FightCheck() {
    // Waits before the first look, so the end is noticed up to two seconds late.
    do co_await seconds(between_looks);
    while (!GameManager::instance->ALL_Dead_Check(UnitsToFight));
    for (const Ref<Unit>& watcher : Watchers)
        if (watcher) watcher->DE_Ghostfy();
    for (const FF_Bystanders& bystander : Bystanders)
        for (const Ref<StringData>& line : bystander.IdleChats) {
            bystander.ThisUnit->OneTimeChatter = true;
            bystander.ThisUnit->AddIdleChat(line);
        }
}
