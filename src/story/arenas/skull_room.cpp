/*
 * Turns four key presses into a number and opens the dark portal if it is one of three.
 * OnButtonSelect writes into each key's own entry as which it was pressed, and once no entry is 0
 * it hands the number to CalculateNumber. A right number goes through OpenGate, which sets the
 * destination after a pause; a wrong one lights Bad_Light. Both end in ResetNumber, which empties
 * the entries and switches the keys on again a little later.
 */
#include "story/arenas/skull_room.h"
#include "engine/core/object.h"
#include "story/cinematics/cinematic.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "world/triggers/interactable.h"

#include <array>

namespace {

// From left to right: as which each key was pressed.
constexpr int to_the_ghosts = 2413, to_the_treasure = 3142, to_the_nun = 4231;
constexpr int keys = 4;
constexpr double before_the_gate = 2.5, before_the_keys = 2.5;   // seconds

// Ordered by key, not by press. Pressing 3, 1, 4, 2 leaves 2, 4, 1, 3 in the entries and so makes
// 2413.
std::array<int*, keys> entries(SkullRoomScript& room) {
    return {&room.Inserted_Num_1, &room.Inserted_Num_2, &room.Inserted_Num_3, &room.Inserted_Num_4};
}
std::array<Ref<Object>, keys> digits(const SkullRoomScript& room) { return {room.Number_1, room.Number_2, room.Number_3, room.Number_4}; }

void clear(SkullRoomScript& room) {
    room.CurrentNum = 1;
    for (int* entry : entries(room)) *entry = 0;
    for (Ref<Object> digit : digits(room)) digit->setOn(false);
    room.Current_Number_List.clear();
}

}  // namespace

void SkullRoomScript::OnButtonSelect(int Num) {
    for (Ref<Object> thing : {Good_Light, Bad_Light, Ref<Object>(&DarkPortal->object())}) thing->setOn(false);
    if (CurrentNum > keys) clear(*this);   // a key was pressed twice: this entry could never be complete
    // Which digit appears depends on the count of presses, where it appears on the key. CurrentNum
    // has to be 1 to 4 here, which the reset above ensures.
    const Ref<Object> digit = digits(*this)[static_cast<std::size_t>(CurrentNum - 1)];
    digit->setPosition(NumberDisplayPositions.at(static_cast<std::size_t>(Num - 1))->position());
    digit->setOn(true);
    *entries(*this).at(static_cast<std::size_t>(Num - 1)) = CurrentNum++;

    Current_Number_List.clear();
    int number = 0;
    for (int* entry : entries(*this)) {
        // A 0 stands for a key not pressed yet, so the number isn't tried before all four have
        // their turn.
        if (*entry == 0) return;
        Current_Number_List.push_back(*entry);
        number = number * 10 + *entry;
    }
    CalculateNumber(number);
}

void SkullRoomScript::CalculateNumber(int Number) {
    CameraManager::instance->CamShake_Punch_x4();
    if (Number == to_the_ghosts || Number == to_the_treasure || Number == to_the_nun) return OpenGate(Number);
    SoundManager::instance->PlayThis(SoundManager::instance->PowerDown, position().xy());
    UIManager::instance->DebugDisplayThis(WrongComb);
    ResetNumber();
    Bad_Light->setOn(true);
}

void SkullRoomScript::OpenGate(int Num) {
    Good_Light->setOn(true);
    WaitAndOpenGate(Num);
}

Routine SkullRoomScript::WaitAndOpenGate(int Num) {
    co_await seconds(before_the_gate);
    // The destination has to be set before the cinematic starts. CalculateNumber lets just the
    // three known numbers through, so null isn't reached from there.
    DarkPortal->LiTE_Destination = Num == to_the_ghosts ? GhostBusters : Num == to_the_treasure ? TresureRoom : Num == to_the_nun ? TheNun : nullptr;
    GateCine->Activate();
    ResetNumber();
}

void SkullRoomScript::ResetNumber() {
    clear(*this);
    WaitAndReEnableButtons();
}

Routine SkullRoomScript::WaitAndReEnableButtons() {
    co_await seconds(before_the_keys);
    for (Ref<Interactable> key : MyInteractablez) key->object().setOn(true);
}
