// Four keys in the right order open the way to one of three rooms.
#include "story/arenas/skull_room.h"
#include "tests/ui/screen_game.h"
#include "world/triggers/interactable.h"

namespace {

// Tries the keypad of a room whose gate leads to one of three places. Keys are pressed through
// OnButtonSelect; the fourth one brings a verdict by light, and after a delay the gate gets its
// destination and the keypad starts over. Each object the script refers to is present by name, so
// a test can compare the gate's destination with the room it expects.
struct SkullRoom : ScreenGame {
    SkullRoom() {
        add(R"(
            - Digit1  off
            - Digit2  off
            - Digit3  off
            - Digit4  off
            - Key1  at 1 0
                Interactable
            - Key2  at 2 0
                Interactable
            - Key3  at 3 0
                Interactable
            - Key4  at 4 0
                Interactable
            - Right  off
            - Wrong  off
            - Ghosts
            - Gold
            - Sister
            - Gate  off
                Interactable
            - GateOpens
                Animator
                Cinematic  MyAnimator = self
            - Keypad
                SkullRoomScript  Number_1 = Digit1, Number_2 = Digit2, Number_3 = Digit3, Number_4 = Digit4, NumberDisplayPositions = [Key1, Key2, Key3, Key4]
                    MyInteractablez = [Key1, Key2, Key3, Key4], Good_Light = Right, Bad_Light = Wrong, WrongComb = "틀렸다", DarkPortal = Gate
                    GhostBusters = Ghosts, TresureRoom = Gold, TheNun = Sister, GateCine = GateOpens
        )");
    }
    SkullRoomScript& keypad() { return *get<SkullRoomScript>("Keypad"); }
    void press(std::initializer_list<int> keys) {
        for (int key : keys) keypad().OnButtonSelect(key);
    }
    // Empty as long as no right code has been entered.
    Ref<Object> destination() { return get<Interactable>("Gate")->LiTE_Destination; }
};

}  // namespace

// The codes tell for each key, from left to right, as which it is pressed: 2413 wants the third one first.
TEST(SkullRoom, EachCodeLeadsSomewhereElse) {
    struct Case { std::initializer_list<int> order; const char* leadsTo; };
    // Pressing 3, 1, 4, 2 makes the first key the second, the second key the fourth, the third key
    // the first and the fourth key the third: 2413. The next two orders give 3142 and 4231 in the
    // same way. 1234 opens nothing.
    for (const Case& one : {Case{{3, 1, 4, 2}, "Ghosts"}, {{2, 4, 1, 3}, "Gold"}, {{4, 2, 3, 1}, "Sister"}, {{1, 2, 3, 4}, nullptr}}) {
        SkullRoom room;
        room.press(one.order);
        // The light answers at once, before any time has run.
        EXPECT_EQ(room.object("Right")->isOn(), one.leadsTo != nullptr);
        EXPECT_EQ(room.object("Wrong")->isOn(), one.leadsTo == nullptr);
        // After 2.6 seconds the gate must be set and the entry cleared, with counting back at 1,
        // even after a wrong code.
        room.run(2.6);
        EXPECT_EQ(room.destination(), one.leadsTo ? room.object(one.leadsTo) : Ref<Object>());
        EXPECT_EQ(room.keypad().CurrentNum, 1);
        EXPECT_FALSE(room.object("Digit1")->isOn());
    }
}

TEST(SkullRoom, BeginsAnewAfterAKeyWasPressedTwice) {
    SkullRoom room;
    // Four presses but only three different keys, so there is no verdict, not even a wrong one.
    // The next four must be judged by themselves, without waiting and without a remnant of these.
    room.press({1, 1, 2, 3});
    EXPECT_FALSE(room.object("Wrong")->isOn());
    room.press({3, 1, 4, 2});
    EXPECT_TRUE(room.object("Right")->isOn());
}
