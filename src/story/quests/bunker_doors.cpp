#include "engine/core/not_built.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/quests/pazuzu_bunker.h"

void PazuzuStartScript::HM_Check() {
    if (isQuestUnderWay("Rose2") || isQuestUnderWay("Rose2_2")) PZZ_Package->setOn(true);
}

void PZZBunkerScript::OnEnterComplete() { notBuilt("PZZBunkerScript::OnEnterComplete"); }
void PZZBunkerScript::UgandaStoneCheck() { notBuilt("PZZBunkerScript::UgandaStoneCheck"); }
void PZZBunkerScript::ActivateUgandaStone() { notBuilt("PZZBunkerScript::ActivateUgandaStone"); }
void PZZBunkerScript::OnBunkerEnter_OpenDoor() { notBuilt("PZZBunkerScript::OnBunkerEnter_OpenDoor"); }
void PZZBunkerScript::LockThisDoor(Ref<Door> TargetDoor) { notBuilt("PZZBunkerScript::LockThisDoor"); }
