/*
 * Runs the doctor's cave along two paths, an alliance or a fight. Install rebuilds the cave from
 * the saved choice and the state of the quests, so the change of teams made by AlliedWithMando is
 * made again from the flag it sets. On the other path FightMando opens the decisive fight and
 * MandoKilled closes it. SpawnReinforcement must have filled the list before
 * ReinforcementAttackPlayer uses it.
 */
#include "story/bosses/mando.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr int patients_team = beasts_team;
constexpr float between_two = 0.05f;     // units
constexpr float elite_chance = 33;       // percent

bool isHired() { return GameManager::instance->Real_Mando->MyUnitData->Companion_Unlocked; }

template <class Test> void befriend(const TarsusScript2Cave& cave, Test isPatient) {
    for (const Ref<RandomEncounterScript>& spawner : cave.Zombie_Res) spawner->Directed_Team_Flag = player_team;
    // The loop walks a copy, so a change to the list of active units during a switch can't upset
    // it.
    for (const Ref<Unit>& unit : std::vector(SceneLoader::instance->Active_Units))
        if (unit && isPatient(*unit)) GameManager::instance->SwitchThisUnitTeam_Perma(unit, player_team);
    GameManager::instance->SwitchThisUnitTeam_Perma(cave.DocMando, player_team);
}

}  // namespace

void TarsusScript2Cave::Install() {
    if (soFar().Allied_With_Mando) befriend(*this, [](const Unit& unit) { return unit.isZombie; });
    // The befriending above and this test both need the doctor, so they come before he may be
    // removed. AlliedWithMando fails Tarsus9, which keeps this trigger off afterwards.
    const bool isToBeVisited = isQuestActive("Tarsus9") && !isQuestFailed("Tarsus9") && DocMando->MyUnitData->Alive;
    MandoFirstConvTrigger->setOn(isToBeVisited);
    if (isHired()) removeForGood(DocMando);

    const bool bringsNews = isQuestUnderWay("Revolution3");
    MandoRevCompleteConvTrigger->setOn(bringsNews);
    if (bringsNews) {
        thePlayer()->object().setPosition(TP_Point->position());
        UIManager::instance->ActiveBlink();
    }
    if (isQuestCompleted("Revolution3") && !isQuestActive("ThirdPyramid2")) GameManager::instance->StartThirdPyramidConvCheck();
}

void TarsusScript2Cave::AlliedWithMando() {
    giveRemedy(AntiDot);
    QuestManager::instance->AddThisQuest("Revolution");
    QuestManager::instance->FailThisQuest("Tarsus9");
    soFar().Allied_With_Mando = true;
    befriend(*this, [](const Unit& unit) { return unit.MyUnitData->Team == patients_team; });
}

void TarsusScript2Cave::UnlockMando() {
    // The doctor must still be there to give the place. He is removed only if the companion counts
    // as unlocked after the summons.
    GameManager::instance->SummonCompanion(DocMando->position().xy(), "Mando");
    if (isHired()) removeForGood(DocMando);
    GameManager::instance->StartThirdPyramidConvCheck();
}

void TarsusScript2Cave::FightMando() {
    beginDecisiveFight();
    attackPlayer(DocMando);
}

void TarsusScript2Cave::Mando_Call_Horde() {
    talkWhenQuiet(*this, MandoCallForHelp);
    riseForTheLastTime(*DocMando, 1, OnDeath);
}

void TarsusScript2Cave::SpawnReinforcement() {
    Vec2 place = Reinf_Pot->position().xy();
    for (const Ref<Unit>& kind : ReinforcementList) {
        // Moves left before each summons: with the pot at x 2 they are placed at 1.95, 1.90, 1.85
        // and so on.
        place.x -= between_two;
        const Ref<Unit> patient = GameManager::instance->SummonUnit(kind, place, DocMando);
        // Those who came before a failed summons stay in the list and can still be sent at the
        // player.
        if (!patient) return;   // the cave is full
        if (succeeds(elite_chance)) patient->MyUnitData->MyEnemyClass = EnemyClass::Elite;
        Spawned_Reinforcements.push_back(patient);
    }
}

void TarsusScript2Cave::ReinforcementAttackPlayer() { whenReady(*this, Spawned_Reinforcements, attackPlayer); }

void TarsusScript2Cave::MandoKilled() {
    QuestManager::instance->CompleteThisQuest("Tarsus9");
    endDecisiveFight();
}
