// The next chapter begins by itself, with whoever stays where the last one ended. Who has walked off is told where that is.
#include "core/scenes/scene_loader.h"
#include "story/services/waiting.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks = 5, patience = 20;   // seconds

// None while the main road leads on, and none once it has ended.
Ref<Quest> whatIsMissing(const std::vector<Ref<Quest>>& inOrder) {
    Ref<Quest> last;
    for (const Ref<Quest>& quest : inOrder) {
        if (!quest->Main || !quest->Activated || quest->Converted) continue;
        if (quest->Completed) last = quest;
        else if (!quest->Failed) return nullptr;
    }
    return last && last->Meanwhile && !last->Meanwhile->Activated ? last->Meanwhile : nullptr;
}

}  // namespace

Routine QuestManager::LeadOn() {
    for (double silence = 0;; silence += between_looks) {
        const Ref<Quest> missing = whatIsMissing(ALL_Quests);
        if (!missing || !SceneLoader::instance || !isQuiet()) silence = 0;
        else if (silence >= patience) AddThisQuest(missing->Quest_ID);
        co_await seconds(between_looks);
    }
}
