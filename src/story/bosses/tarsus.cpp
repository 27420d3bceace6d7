#include "engine/core/not_built.h"
#include "story/bosses/cyrus.h"

void TarsusScript::Install() { notBuilt("TarsusScript::Install"); }
void TarsusScript::SetUpConv() { notBuilt("TarsusScript::SetUpConv"); }
void TarsusScript::UnlockJackson() { notBuilt("TarsusScript::UnlockJackson"); }
void TarsusScript::Modify_OnEndEvent() { notBuilt("TarsusScript::Modify_OnEndEvent"); }
void TarsusScript::Start_RewardChat() { notBuilt("TarsusScript::Start_RewardChat"); }
