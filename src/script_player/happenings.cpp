/*
 * Lists what could happen to the player right now, as names paired with functions that make it
 * happen and answer whether it did. Story events come from a fixed table, left out while the main
 * menu is on; after them come the controls in reach, each as a press. Conditions such as running
 * time or a quiet story are checked when an entry is called and not when it is listed, so a listed
 * happening may still answer false.
 */
#include "script_player/happenings.h"

#include "combat/combat_enums.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/widgets/widgets.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "story/cinematics/cinematic.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"
#include "ui/screens/leaving.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

namespace {

GameManager& game() { return *GameManager::instance; }
UIManager& screen() { return *UIManager::instance; }

// While the game stands still, nothing happens in it. Of the story something begins only when it is quiet.
bool timeRuns() {
    const Ref<SceneLoader> place = SceneLoader::instance;
    return place && place->Can_Be_Played && place->SceneLoadingCompleted && !game().Paused;
}
bool storyMayBegin() { return timeRuns() && isQuiet(); }

// The comma throws away what the call returns and answers true; the same form is used below
// wherever a call's own result doesn't matter.
bool gainLevel() { return timeRuns() && (game().Gain_EXP(thePlayer()->MyUnitData->Needed_EXP), true); }

bool finishErrand() {
    QuestManager& quests = *QuestManager::instance;
    // Takes the first side quest still open, whether he has accepted it or not, which is why it is
    // added before it is completed.
    const auto errand = std::ranges::find_if(quests.ALL_Quests, [](const Ref<Quest>& one) { return !one->Main && !one->isRadiant && !one->Completed && !one->Failed; });
    if (!timeRuns() || errand == quests.ALL_Quests.end()) return false;
    quests.AddThisQuest((*errand)->Quest_ID);
    quests.CompleteThisQuest((*errand)->Quest_ID);
    return true;
}

// The last chapter that he has finished, once more: it leads to where he has been already. None ends while the story forbids saving.
bool finishChapter() {
    // The first chapter that qualifies is taken even if unfinished; after that only finished ones
    // replace it. Of A open, B and C finished and D open, C remains.
    Ref<Quest> last;
    for (const Ref<Quest>& one : QuestManager::instance->ALL_Quests)
        if (one->Main && !one->Quest_To_Continue && !one->Scene_To_Continue.empty() && (!last || one->Completed)) last = one;
    if (!timeRuns() || !game().CanSave || screen().VictoryScreenDisplayed) return false;
    last->Complete_Main();
    game().UE_AfterCon = last->OnCompleteEvent_After_Continue;
    screen().VictoryScreenDisplayed = true;
    game().Recently_Finished_Main_Quest = last;
    return true;
}

bool hearWords() { return storyMayBegin() && (screen().NeedKeyConv->StartThisConv(), true); }

bool seeFilm() {
    // The condition comes first because it also makes sure that there is a scene loader to search.
    const std::vector<Ref<Cinematic>> films = storyMayBegin() ? SceneLoader::instance->object().allBelow<Cinematic>() : std::vector<Ref<Cinematic>>();
    return !films.empty() && (films.front()->Activate(), true);
}

bool askAboutTheFreed() { return storyMayBegin() && !screen().VictoryScreenDisplayed && (screen().OpenReturnPopup(nullptr), true); }

bool kill(Unit& one) {
    const Vec2 here = one.position().xy();
    // The blow counts as his own. If time stands still none falls, and the answer is merely
    // whether he is dead already.
    if (timeRuns()) one.TakeDamage(1e7f, DamageType::True, DamageSort::DOT, &one, here, here, false, 0, 0, {}, nullptr);
    return !one.MyUnitData->Alive;
}
bool fall() { return kill(*thePlayer()); }
bool loseFriend() { return thePlayer()->Current_Companion && kill(*thePlayer()->Current_Companion); }

bool meetFoe() {
    constexpr Vec2 before_him{0.3f, 0};
    return storyMayBegin() && game().SummonUnit(Templates::find<Unit>("Raider"), thePlayer()->position().xy() + before_him, nullptr);
}

bool takeDoor() {
    if (!timeRuns() || storyHasTheScreen()) return false;   // his button is gone then
    const std::vector<Ref<Interactable>> ways = waysOut();
    const auto door = std::ranges::find_if(ways, [](const Ref<Interactable>& way) { return !way->isMap_To_Map && !way->isHardcore; });
    if (door == ways.end()) return false;
    // `Interact_Portal` takes no argument, so the door has to be set as target beforehand.
    thePlayer()->PortalTarget = *door;
    return screen().Interact_Portal(), true;
}

bool getLetter() {
    screen().Current_System_Messages.push_back("물");
    return screen().CheckSystemMessage(), true;
}

bool closeProgram() { return whenWindowCloses() == WindowManners::Answer::Asks; }

const Happening by_themselves[] = {
    {"(a level)", gainLevel}, {"(an errand's end)", finishErrand}, {"(a chapter's end)", finishChapter}, {"(a talk)", hearWords},    {"(a film)", seeFilm},
    {"(a death)", fall},      {"(a foe)", meetFoe},                {"(a door)", takeDoor},               {"(a letter)", getLetter}, {"(the freed)", askAboutTheFreed},
    {"(a friend's death)", loseFriend}, {"(the window is closed)", closeProgram},
};

// Blows and rolls open nothing. What leaves the program would end the run, and not by a fault.
bool isWorthPressing(const Control& one) {
    if (one.get<Joystick>() || (one.name() == "Leave" && screen().MainMenu->isOn())) return false;
    const Ref<Button> button = one.get<Button>();
    // Controls that aren't buttons pass. A button needs something that listens to its click,
    // except the one called Button_Trigger.
    return !button || !button->onClick.empty() || one.name() == "Button_Trigger";
}

}  // namespace

std::vector<Happening> happeningsNow() {
    std::vector<Happening> all;
    if (!screen().MainMenu->isOn()) all.assign(std::begin(by_themselves), std::end(by_themselves));
    // The name is copied into the function, because the list it comes from is gone after the loop.
    for (const std::string& name : controlsInReach(isWorthPressing)) all.push_back({name, [name] { return Widgets::press(name); }});
    return all;
}
