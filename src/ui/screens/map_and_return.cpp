// The map, the release of rescued people, and the dog's name.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "story/scenes/prisoner_release.h"
#include "story/services/waiting.h"
#include "ui/dialogue/typed_name.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/region_map.h"
#include "world/map/world_map.h"

namespace {

constexpr float seconds_before_the_map = 2.5f, seconds_before_the_way_home = 2, seconds_before_the_dogs_gift = 3;
constexpr float seconds_before_release = 1.5f, seconds_between_thanks = 2.5f;
constexpr float farthest_from_release_point = 0.15f;   // units
constexpr float experience_per_rescue = 0.05f;         // share of what the next level needs

// Alive is cleared without a fight, and looting is shut off with it, so the freed person leaves
// nothing to take while fading away.
void goFree(Unit& person) {
    person.Lootable = false;
    person.MyUnitData->Alive = false;
    person.MakeThisUnitStopFollowPlayer();
    person.Disintegrate_Gradually(false);
    person.Say_This(Random::pick(Translator::instance->CommonReleaseThanks));
}

}  // namespace

// --- the map

void UIManager::Open_Map(bool ByPortal) {
    MapManager& map = *GameManager::instance->MyMM;
    // Close_Map reads this to find the way back, so it must be set on each opening.
    Map_Opend_By_Portal = ByPortal;
    WorldButton->object().setOn(!ByPortal);
    LocalButton->object().setOn(!ByPortal);
    TravelButton->object().setOn(ByPortal);
    if (ByPortal) {
        // The portal shows the travel button alone, while the menu shows the world and local
        // buttons instead.
        TravelButton->setInteractable(false);   // until a destination is chosen
        HideAllUI();
        map.Activate();
        map.To_World();
    } else {
        map.Activate();
        // The game was paused by OpenMenu and stays so. Only the menu's panel goes, and Close_Map
        // brings it back.
        Menu->setOn(false);
    }
}

void UIManager::Close_Map() {
    GameManager& game = *GameManager::instance;
    if (!Map_Opend_By_Portal) {
        game.MyMM->object().setOn(false);
        Menu->setOn(true);
        return;
    }
    UnHideUI();
    game.MyMM->object().setOn(false);
    // Only the way back from a portal resumes the game. After the other one the menu is open again
    // and needs the pause.
    game.ResumeGame();
    FastTravel_Mode_Map_Is_Closed = true;   // the portal waits for it
    Map_Opend_By_Portal = false;
}

void UIManager::UnlockMap() { letWait(UnlockMapf()); }

Routine UIManager::UnlockMapf() {
    // Saving is off during the wait, so no save can fall between the start of this and the
    // unlocking. EnableSave at the end must be reached on any path added here.
    GameManager::instance->DisableSave();
    co_await seconds(seconds_before_the_map);
    soFar().InGameMenu_Map_Unlocked = true;
    for (const char* map : {"Scene05_Vaviziduz", "Scene10_ Plain Of Bones"}) NodeManager::instance->Reveal_This_Map(map);
    Tutorial4_Arrow->setOn(true);
    TutorialArrow_MapArrow->setOn(true);
    GameManager::instance->EnableSave();
}

// --- the way home

void UIManager::EnableReturnTutorial() { letWait(WaitAndEnableRT()); }

Routine UIManager::WaitAndEnableRT() {
    co_await seconds(seconds_before_the_way_home);
    ReturnTutorial->setOn(true);
}

void UIManager::OpenReturnPopup(Ref<MercReleasePoint> RP) {
    // OnYesRelease takes the place for the prisoners from this, so it has to be set before the
    // question can be answered.
    Current_RP = RP;
    restart(ReturnPopup);
    GameManager::instance->PauseGame();
}

// The prisoners and Current_RP stay as they are, so the question can be asked again.
void UIManager::ReturnPopUpOnNo() {
    ReturnPopup->setOn(false);
    GameManager::instance->ResumeGame();
}

void UIManager::OnYesRelease() {
    // While one loop runs no second is started, or the same people would be thanked and rewarded
    // twice. Those who come in the meantime are placed below but wait for the next yes.
    if (!ResqueLoopIsRunning) letWait(ResqueLoop());   // with another game come others, who are still on their way
    ReturnPopup->setOn(false);
    for (Ref<Unit> person : thePlayer()->PrisonersToRelease) {
        if (!person) continue;
        person->isGhost = true;
        person->AE_ForceIdle();
        person->Stop();
        person->Stop_AI();
        Vec3 place = person->position();
        // Only x changes, so each keeps the height and depth he stood at. With the point at x = 12
        // they spread between 11.85 and 12.15 and don't all stand on one spot.
        place.x = Current_RP->position().x + Random::real(-farthest_from_release_point, farthest_from_release_point);
        person->object().setPosition(place);
    }
    GameManager::instance->ResumeGame();
}

// One after the other they say thanks and are gone.
Routine UIManager::ResqueLoop() {
    FlagUp running(ResqueLoopIsRunning);
    GameManager& game = *GameManager::instance;
    // A copy, since the player's own list may change during the waits. It also tells at the end
    // who was dealt with here.
    const std::vector<Ref<Unit>> people = game.PlayerUnit->PrisonersToRelease;
    std::vector<Shared<UnitData>> records;   // all that is left of them when the player doesn't wait for their thanks
    // An empty place gets an empty record, so that index i means the same person in both lists.
    for (Ref<Unit> person : people) records.push_back(person ? person->MyUnitData : nullptr);
    co_await seconds(seconds_before_release);
    for (std::size_t i = 0; i < people.size(); ++i) {
        if (!records[i]) continue;
        DebugDisplayThis(Translator::instance->Resqued);
        // The need is read anew for each person: 400 gives 20, and if that brings a new level the
        // next share is taken from the new need.
        game.Gain_EXP(game.PlayerUnit->MyUnitData->Needed_EXP * experience_per_rescue);
        // Somebody who is gone by now can't say thanks, but his record still earns the experience.
        // His entry in the saved units is removed by its ID, so that he isn't kept there as
        // waiting.
        if (const Ref<Unit> person = people[i]) goFree(*person);
        else std::erase_if(game.myData->HyperUnitDatabase, [&](const auto& waiting) { return waiting->HyperSaveID == records[i]->MyHyperSave_ID; });
        // Follows the last person too: three people are freed at 1.5, 4 and 6.5 seconds, and the
        // list is cleared at 9.
        co_await seconds(seconds_between_thanks);
    }
    // Others may have come along meanwhile.
    std::erase_if(game.PlayerUnit->PrisonersToRelease, [&](Ref<Unit> person) { return !person || contains(people, person); });
}

// --- the dog

void UIManager::Open_Doggy_Name_Setter() {
    GameManager::instance->PauseGame();
    DoggyNameSetter->setOn(true);
    DoggyNameInput->focus();
}

void UIManager::On_Confirm_DoggyNameSetter() {
    // The gift is timed in game seconds, so the game has to run again before that wait begins.
    GameManager::instance->ResumeGame();
    const std::string name = plainName(DoggyNameInput->text());
    // If plainName leaves nothing, the dog keeps the name he has, and the gift comes all the same.
    if (!name.empty()) GameManager::instance->Doggy->MyUnitData->UnitName = name;
    WaitAndDoggyReward();
}

Routine UIManager::WaitAndDoggyReward() {
    DisplayNewCompanionMessage();
    co_await seconds(seconds_before_the_dogs_gift);
    GameManager::instance->Doggy->ChangeSomethingToSay(GameManager::instance->DoggyRandomItem);
}
