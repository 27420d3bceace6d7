// The town, its club, and what each evening leaves of them.
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_data.h"
#include "story/bosses/cyrus.h"
#include "story/helpers/common_steps.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

// Replaces whatever they had to say rather than adding to it; an entry whose unit is gone is
// skipped.
void talkOf(const std::vector<Ref<Unit>>& people, const std::vector<Ref<StringData>>& matters) {
    for (const Ref<Unit>& one : people)
        if (one) one->IdleChat = matters;
}

}  // namespace

// Works out the town from the quests and from whether Jackson is hired. For the club the later
// state wins: members get their lines after Tarsus10, but are removed once Revolution2 is
// completed too.
void TarsusScript::Install() {
    if (isQuestUnderWay("Tarsus6")) offer(Cyrus, FirstMetCyrus);
    if (isQuestUnderWay("Tarsus8")) offer(Cyrus, FlowerGiven);
    if (isQuestUnderWay("Tarsus10")) offer(Cyrus, JoiningTarsus);
    else if (isQuestCompleted("Tarsus10")) {
        offer(JackSon, JacksonUnlockConv);
        talkOf(TarsusClubMembers, To_A_Citizen);
    }
    AirbentInstallTrigger->setOn(isQuestUnderWay("Revolution"));
    if (isQuestCompleted("Revolution2")) {
        for (const Ref<Unit>& member : TarsusClubMembers) removeForGood(member);
        talkOf(Zombies, After_Lib_Convz);
    }
    if (GameManager::instance->Jackson_Real->MyUnitData->Companion_Unlocked) removeForGood(JackSon);
    // Older games have sent whoever won with the doctor here, too.
    const bool isExpected = isQuestCompleted("Tarsus10") || isQuestActive("ThirdPyramid0");
    if (isExpected && !isQuestActive("ThirdPyramid2")) GameManager::instance->StartThirdPyramidConvCheck();
}

void TarsusScript::SetUpConv() { offer(Tarsus_Member1, Conv1); }
void TarsusScript::UnlockJackson() { hire("HJ", JackSon); }

// The event is hung on only if the quest can be found; the offer is made either way. Install makes
// the same offer when it finds Tarsus10 completed.
void TarsusScript::Modify_OnEndEvent() {
    if (const Ref<Quest> quest = QuestManager::instance->QueryThisQuest("Tarsus10")) quest->OnCompleteEvent_After_Continue = OnEndEvent_Edit;
    offer(JackSon, JacksonUnlockConv);
}

void TarsusScript::Start_RewardChat() {
    RewardChat->StartThisConv();
    GameManager::instance->StartThirdPyramidConvCheck();
}

void TarsusScript::PutOn(Ref<ItemData> Hat) {
    Unit& player = *thePlayer();
    // Takes the first item of that kind; a player who has none keeps what he wears.
    const auto hat = std::ranges::find_if(player.Inventory, [&](const Shared<Item>& item) { return item->MyItemData == Hat; });
    if (hat == player.Inventory.end()) return;
    // The old helmet is unmarked first, since two items would otherwise claim the slot. If the hat
    // is the one already worn, it is cleared and marked again; the reverse order would leave it
    // off.
    if (player.Helmat) player.Helmat->Equiped_Slot = EquipedSlot::None;
    (*hat)->Equiped_Slot = EquipedSlot::Helmat;
    player.EquipGear();
}
