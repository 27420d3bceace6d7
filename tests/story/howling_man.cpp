// A door, a man who makes tea in front of it, and a polite voice behind.
#include "core/string_data.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "story/quests/howling_man.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "ui/floating_text.h"
#include "unit/actor/radar.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

// The cellar as it stands before any choice: the captive is a ghost whom nobody can fight yet, and
// Rose1_2 is running. The tests call the script's steps by hand from here, and the scene text
// wires the captive's death in the common fight to FightTogether_DevilDead.
struct Den : ScreenGame {
    Den() : ScreenGame("player; jerom at 1 team 1; believer at 1.2 team 1; pod at 1.4 team 1") {
        addQuests({"Rose1", "Rose1_2"});
        addTalks({"Farewell", "Thanks"});
        add(R"(
            - Knows  off
            - Script
                HowlingManQuestScript  Jerom = jerom, POD = pod, Fnatics = [jerom, believer], POD_GoodBye = Farewell, SpecialThanks = Thanks
                    DevilsRevolver = DevilsRevolver, SOT = SOT, ChaosWeapon_Data = ChaosWeapon, HolyMag = HolyMag
                    UE_OnAttack_PODOnDeath_TOGETHER = HowlingManQuestScript.FightTogether_DevilDead
        )");
        frame();
        unit("pod")->isGhost = true;
        QuestManager::instance->AddThisQuest("Rose1_2");
    }
    HowlingManQuestScript& script() { return *get<HowlingManQuestScript>("Script"); }
    bool isOver() { return QuestManager::instance->QueryThisQuest("Rose1_2")->Completed; }
    // Looks for the name of the item's data, not its ID, and stops at the first match.
    bool has(const char* kind) {
        for (const Shared<Item>& item : player()->Inventory)
            if (item->MyItemData->name() == kind) return true;
        return false;
    }
};

}  // namespace

TEST(HowlingMan, WhoHelpsTheCaptiveGetsAPresent) {
    Den game;
    // Saving is taken away first, so that CanSave at the end shows the script giving it back.
    game.manager().DisableSave();
    game.script().Attack_Betray();
    EXPECT_NE(game.sideOf("jerom"), player_team);
    EXPECT_TRUE(game.unit("jerom")->StalkPlayer);
    EXPECT_FALSE(game.unit("pod")->isGhost);
    EXPECT_EQ(game.unit("pod")->Master_To_Defend, game.player());
    // They are dead by their flag alone and no death event is raised. The script has to find out
    // by looking, which is what the three seconds are for.
    for (const char* name : {"jerom", "believer"}) game.unit(name)->MyUnitData->Alive = false;
    game.run(3);
    ASSERT_EQ(game.ui().Current_Conv, game.get<Conversation>("Farewell"));
    game.ui().EndConversation();
    game.script().POD_Gift();
    game.run(5);
    EXPECT_TRUE(game.has("ChaosWeapon"));
    EXPECT_TRUE(game.isOver());
    EXPECT_TRUE(game.manager().CanSave);
}

TEST(HowlingMan, EverybodyFightsTheCaptiveTogether) {
    Den game;
    game.script().StartDevilFight();
    // The whole list is compared, so each man must have the captive as his one enemy, and the
    // player must not be among them.
    for (const char* name : {"jerom", "believer"}) EXPECT_EQ(game.unit(name)->MyRadar->Enemy, std::vector{game.unit("pod")}) << name;
    EXPECT_EQ(game.sideOf("jerom"), player_team);
    game.unit("pod")->MyUnitData->Alive = false;
    game.script().FightTogether_DevilDead();
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Thanks"));
}

// Jerom is the one who would say thanks. With him dead the talk is left out, but the quest must
// still be completed.
TEST(HowlingMan, EndsWithoutThanksWhenJeromIsDead) {
    Den game;
    game.unit("jerom")->MyUnitData->Alive = false;
    game.script().FightTogether_DevilDead();
    game.run(3);
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    EXPECT_TRUE(game.isOver());
}

// He may change his mind after the quest is done: then nothing else would let him save again.
TEST(HowlingMan, ALateFightGivesSavingBack) {
    Den game;
    // Completing the quest beforehand leaves WaitAndCompleteQuest nothing to complete. It must
    // still get as far as allowing saves again.
    QuestManager::instance->CompleteThisQuest("Rose1_2");
    game.manager().DisableSave();
    game.script().WaitAndCompleteQuest();
    game.run(3);
    EXPECT_TRUE(game.manager().CanSave);
}

// He is below the floor meanwhile.
TEST(HowlingMan, IsHeardAtTheDoor) {
    Den game;
    game.add("- Pool2  use FloatingTexts\n- Door  at 1.4 0.3\n- Cough\n    StringData  text = \"아우...\"\n");
    game.frame();
    const Ref<Unit> pod = game.unit("pod");
    pod->object().setPosition(Vec2{1.4f, -6});
    // The captive speaks from -6, but his words belong to the door at 0.3. Both the floating line
    // and the balloon have to follow this object instead of the speaker.
    pod->CustomReaderPot = game.object("Door");
    // Taken from the front of the pool before he speaks, because the first line said is expected
    // to use that entry.
    const Ref<FloatingText> line = FloatingTextManager::instance->All_FloatingTexts.front();
    pod->Say_This(game.get<StringData>("Cough"));
    game.ui().Activate_SpeakBalloon(pod);
    EXPECT_NEAR(line->object().position().y, 0.3f, 0.2f);
    EXPECT_NEAR(game.ui().SpeakBalloon->position().y, 0.3f, 0.2f);
}
