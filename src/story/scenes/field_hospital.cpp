/*
 * Places NG by the quest "Medic": beside the player and defending him while it runs, at AfterPos
 * with a conversation once it is completed. An unlocked companion is removed before the quest is
 * even looked at.
 */
#include "story/scenes/field_hospital.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void NG_Script::Install() {
    const Ref<Unit> hired = GameManager::instance->NightingGale;
    if (hired && hired->MyUnitData->Companion_Unlocked) return removeForGood(NG);
    if (!isQuestActive("Medic")) return;
    const bool isDone = isQuestCompleted("Medic");
    offer(NG, isDone ? AfterConv : nullptr);
    NG->Master_To_Defend = isDone ? nullptr : thePlayer();
    if (isDone) NG->object().setPosition(AfterPos->position());
    else standBeside(*NG, *thePlayer());
}
