#include "engine/core/not_built.h"
#include "story/quests/pazuzu_bunker.h"

void PazuzuStartScript::HM_Check() { notBuilt("PazuzuStartScript::HM_Check"); }

void PZZBunkerScript::OnEnterComplete() { notBuilt("PZZBunkerScript::OnEnterComplete"); }
void PZZBunkerScript::UgandaStoneCheck() { notBuilt("PZZBunkerScript::UgandaStoneCheck"); }
void PZZBunkerScript::ActivateUgandaStone() { notBuilt("PZZBunkerScript::ActivateUgandaStone"); }
void PZZBunkerScript::OnBunkerEnter_OpenDoor() { notBuilt("PZZBunkerScript::OnBunkerEnter_OpenDoor"); }
void PZZBunkerScript::LockThisDoor(Ref<Door> TargetDoor) { notBuilt("PZZBunkerScript::LockThisDoor"); }
