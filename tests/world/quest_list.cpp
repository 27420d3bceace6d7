/*
 * Builds two quests from scene text and checks that QuestManager collects them, wipes their
 * progress on a reset and reports an ID that it can't find.
 */
#include "tests/support/test_world.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

TEST(QuestList, IsReadFromTheSceneAndStartsOver) {
    TestWorld world(R"(
        - Quests
            QuestManager
            - Rose
                Quest  Quest_ID = Rose1, Activated = true, Completed = true, Converted = true, History = "met her"
            - Rad  off
                Quest  Quest_ID = Rad2, isRadiant = true, Failed = true
    )");
    world.frame();
    Ref<QuestManager> quests = QuestManager::instance;
    // Rad's object is off and still counts, so the search takes in inactive objects.
    EXPECT_EQ(quests->ALL_Quests.size(), 2u);
    EXPECT_EQ(quests->ALL_Radiant_Quests, std::vector{world.get<Quest>("Rad")});

    quests->ResetQuests();
    Ref<Quest> rose = quests->QueryThisQuest("Rose1");
    EXPECT_FALSE(rose->Activated || rose->Completed || world.get<Quest>("Rad")->Failed);
    EXPECT_EQ(rose->History, "");
    EXPECT_FALSE(rose->Converted);   // the next game has both versions before it

    // IDs are compared with their case; a miss gives an empty reference and the error expected
    // below.
    EXPECT_FALSE(quests->QueryThisQuest("rose1"));
    world.expectError("퀘스트 아이디 rose1 를 DB에서 찾을 수 없음.");
}

}  // namespace
