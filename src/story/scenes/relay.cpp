#include "engine/core/not_built.h"
#include "story/scenes/relay.h"

Routine SceneScript04::Initialize() { notBuilt("SceneScript04::Initialize"); co_return; }
void SceneScript04::GanaQuestCheck() { notBuilt("SceneScript04::GanaQuestCheck"); }
void SceneScript04::MerchantAndBanditInstall() { notBuilt("SceneScript04::MerchantAndBanditInstall"); }
void SceneScript04::CloseThisDoor() { notBuilt("SceneScript04::CloseThisDoor"); }
Routine SceneScript04::WaitAndClose() { notBuilt("SceneScript04::WaitAndClose"); co_return; }
void SceneScript04::Angry() { notBuilt("SceneScript04::Angry"); }
void SceneScript04::Normal() { notBuilt("SceneScript04::Normal"); }
void SceneScript04::ShockPlayer() { notBuilt("SceneScript04::ShockPlayer"); }
Routine SceneScript04::ShockPlayerf() { notBuilt("SceneScript04::ShockPlayerf"); co_return; }
void SceneScript04::HealPlayer() { notBuilt("SceneScript04::HealPlayer"); }
void SceneScript04::StartQuest() { notBuilt("SceneScript04::StartQuest"); }
void SceneScript04::RevealZovadeName() { notBuilt("SceneScript04::RevealZovadeName"); }
