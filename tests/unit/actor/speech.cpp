#include "core/string_data.h"
#include "tests/support/test_game.h"

namespace {

struct Speech : testing::Test {
    TestGame game{"player; first at 5; second at 5.2; stranger at 5.1 team 3; away at 7"};
    Speech() {
        game.add("- Lines\n    StringData  text = \"멈춰!\"\n");
        for (const char* name : {"first", "second", "stranger", "away"})
            game.unit(name)->CombatChat = game.unit(name)->IdleChat = {game.get<StringData>("Lines")};
    }
};

}  // namespace

TEST_F(Speech, OneSpeaksForHisGroup) {
    game.unit("first")->Goto_Combat_State();
    EXPECT_TRUE(game.unit("second")->OnEnterCombatChatBlocked);
    EXPECT_FALSE(game.unit("stranger")->OnEnterCombatChatBlocked);
    EXPECT_FALSE(game.unit("away")->OnEnterCombatChatBlocked);
}

// Somebody starts to talk when the player has stood beside him for two or three rounds of his idle clip.
TEST_F(Speech, PeopleChatWhenThePlayerStays) {
    Ref<Unit> first = game.unit("first");
    for (int i = 0; i < 5; ++i) first->AE_IdleChat();
    EXPECT_EQ(first->IdleChatStack, 0);   // he is too far away

    game.player()->object().setPosition(Vec2{4.8f, 0});
    int calls = 0;
    do first->AE_IdleChat();
    while (!first->IdleChatStackBlocked && ++calls < 10);
    EXPECT_TRUE(calls == 1 || calls == 2) << calls;
    first->AE_IdleChat();
    EXPECT_EQ(first->IdleChatStack, 0);   // the line is still up
}
