// The Union's bill: the guide explains it, and three ways to make it smaller.
#include "world/encounters/retaliation.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "unit/actor/unit.h"
#include "world/encounters/retaliation_private.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

void RetaliationScript::StartCheck() {
    const Ref<Quest> bill = QuestManager::instance->QueryThisQuest("Retaliation");
    // Once the bill is converted, or before it is activated, the guide isn't called.
    if (bill && bill->Activated && !bill->Converted) GameManager::instance->SummonZovade(StartConv, thePlayer()->position(), false);
}

// Asking too early is final: unless the quest is running, the package is destroyed, and a later
// call has nothing left to show. While it runs, `package` must exist, whereas gaps in `inTheWay`
// are passed over.
bool prepareBlow(const char* questId, Ref<Object> package, const std::vector<Ref<Object>>& inTheWay) {
    const Ref<Quest> quest = QuestManager::instance->QueryThisQuest(questId);
    if (!quest || !quest->Activated || quest->Completed || quest->Failed) {
        if (package) package->destroy();
        return false;
    }
    package->setOn(true);
    for (const Ref<Object>& one : inTheWay) {
        if (!one) continue;
        one->setOn(false);
        one->destroy();
    }
    return true;
}
