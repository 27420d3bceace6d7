/*
 * Decides what the scripted player does next. A throw of the dice picks one thought by its chance;
 * the thought looks at the place, the quest or his belongings, and gives back a plan, or nothing
 * when there is nothing to do. A plan only holds a function that makes the deed, so the deed
 * itself is made when the plan is carried out. The throws share one generator, which beginLife
 * seeds and which has to be seeded before the first whim if a life is to be repeated. Trading
 * remembers the places with merchants, and arm later goes back to them.
 */
#include "script_player/whims.h"

#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/core/scenes.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory_menu.h"
#include "script_player/belongings.h"
#include "script_player/journeys.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/quest_log.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>
#include <random>

namespace {

constexpr float at_the_sign = 0.4f;                    // units
constexpr float worth_a_smith = 600;                   // water
// A text and not a number, because verbs take their arguments as text.
constexpr const char* kept_from_the_smith = "300";

std::mt19937 dice;
// The list must hold something: for an empty one below gives 0, and there is no element 0. So
// thoughts look whether a list is empty before they come here.
template <class T> T anyOf(const std::vector<T>& all) { return all[static_cast<std::size_t>(below(static_cast<int>(all.size())))]; }

// --- what there is around him

bool isOnHisFloor(const Component& thing) { return std::abs(thing.position().y - thePlayer()->position().y) < out_of_reach; }

// By the name that `use` knows: people are called by their own.
std::string nameOf(const Unit& one) { return one.MyUnitData->Unique_ID.empty() ? one.object().name() : one.MyUnitData->Unique_ID; }
// An owner without a name of his own doesn't count: then the thing goes by its own object's name,
// not by the owner's.
std::string nameOf(const Interactable& thing) { return thing.Owner && !thing.Owner->MyUnitData->Unique_ID.empty() ? nameOf(*thing.Owner) : thing.object().name(); }

std::vector<Ref<Interactable>> thingsHere() {
    std::vector<Ref<Interactable>> things = Scenes::findAll<Interactable>();
    std::erase_if(things, [](const Ref<Interactable>& one) {
        using enum InteractableType;
        // Doors and ways to other places are left to goAnywhere; a lift stays among the things,
        // since it keeps him in the place.
        const bool leadsAway = one->MyType == Portal && !one->isLiTE;
        const bool isNoDeed = one->MyType == None || one->MyType == Mine;   // he walks round a mine
        return !one->object().isActive() || leadsAway || isNoDeed || !isOnHisFloor(*one);
    });
    return things;
}

// They bear the merchant's mark.
std::vector<std::string> merchantsHere() {
    std::vector<std::string> names;
    for (const Ref<Unit>& one : SceneLoader::instance->Active_Units) {
        const bool sells = one && one->object().isActive() && one->MyUnitData->Alive && one->Basic_Talk && one->Basic_Talk->isMerchantTalk;
        if (sells && isOnHisFloor(*one)) names.push_back(nameOf(*one));
    }
    return names;
}

Thought take(const Interactable& thing) { return to(thing.MyType == InteractableType::Loot ? "loot" : "use", nameOf(thing)); }

// --- what he may do anywhere

Thought useSomething() {
    const std::vector<Ref<Interactable>> things = thingsHere();
    if (things.empty()) return {};
    return take(*anyOf(things));
}

// As far as he gets: much begins once somebody comes near.
Thought stroll() {
    return Plan{"takes a walk", [] {
        // The side is thrown and the starting point taken when the walk begins, not when it is
        // thought of, as he may stand elsewhere by then.
        return [way = below(2) == 0 ? 1.f : -1.f, last = thePlayer()->position().x, moved = 0.0](double now) mutable {
            const float here = thePlayer()->position().x;
            // Only a move of more than this counts as getting on, so trembling before a wall
            // doesn't put off the end.
            if (std::abs(here - last) > beside) last = here, moved = now;
            const bool isOver = now - moved > touched_after || isAttacked();
            steer(isOver ? 0 : way);
            return isOver;
        };
    }};
}

Thought goAnywhere() {
    const std::vector<Ref<Interactable>> ways = waysOut();
    if (ways.empty()) return {};
    return to("use", anyOf(ways)->object().name());
}

Thought travelAnywhere() {
    if (soFar().Revealed_Maps.empty()) return {};
    return to("travel", anyOf(soFar().Revealed_Maps));
}

Thought lookForTrouble() {
    const Ref<Unit> enemy = nearestEnemy(*thePlayer(), whole_place);
    if (!enemy) return {};
    // An enemy farther off is only approached; the fight itself is left to what happens on the
    // way, or to a later thought.
    return distance(*enemy, *thePlayer()) < in_sight ? to("fight") : to("go", nameOf(*enemy));
}

// He takes somebody along, or sends him away.
Thought changeCompany() {
    const std::string card = anyOf(UIManager::instance->ALL_CD)->object().name();
    return Plan{"changes his company", [card] {
        // The card is chosen with the thought, but whether he hires or dismisses is thrown when
        // the deed begins. Card and hire button may be missing and are then passed over, so that
        // the menu is closed again in any case; the others must be there.
        return tapped({{"Menu_Button"}, {"CompanionButton"}, {card, true}, {below(2) == 0 ? "Hire_Button" : "UnHire_Button", true}, {"Close"}, {"Resume"}});
    }};
}

Thought sleep() {
    Plan night = to("tomorrow", "0");
    night.sleeps = true;
    return night;
}

// --- what makes him stronger

// Once there is something new in his bag.
Thought prepare() {
    static Belongings last;
    // The exchange stores what he has now and hands back what he had at the last call. With
    // nothing changed in between, the thought comes to nothing. What is stored outlasts beginLife.
    if (std::exchange(last, belongings()) == last) return {};
    return to("prepare");
}

std::vector<std::string> markets;   // where he has seen merchants
Thought trade() {
    const std::vector<std::string> merchants = merchantsHere();
    if (merchants.empty()) return {};
    // Noted as soon as merchants are seen, whether or not the trade comes about, and each place
    // once, so that anyOf in arm favours none.
    addOnce(markets, Scenes::current());
    Plan plan = to("trade", anyOf(merchants));
    plan.converses = true;
    return plan;
}

Thought forge() {
    if (!Widgets::find("ConstructionButton")) return {};
    return to("forge");
}

Thought sharpen() {
    if (thePlayer()->MyUnitData->Current_Water < worth_a_smith) return {};
    return to("sharpen", kept_from_the_smith);
}

// --- how he follows a quest

// He opens the log, and follows another one from then on: the newest of the main road, or any.
Thought changeQuest() {
    // Taps find buttons by name, so the chosen row is given the name that the fourth tap looks
    // for. It runs just before that tap, when the log has been opened. If there are main quests,
    // one throw in three takes the last of them; otherwise it is any row.
    const auto choose = [] {
        std::vector<Ref<QuestDisplayer>> rows = UIManager::instance->QL->Quest_Displayers_To_Use, main = rows;
        std::erase_if(main, [](const Ref<QuestDisplayer>& row) { return !row->Inserted_Quest->Main; });
        if (rows.empty()) return;
        (main.empty() || below(3) > 0 ? anyOf(rows) : main.back())->object().setName("ChosenQuest");
    };
    return Plan{"changes his quest", [choose] {
        return tapped({{"Menu_Button"}, {"QuestButton"}, {"AllTab", true}, {"ChosenQuest", true, choose}, {"Button_Track", true}, {"Close"}, {"Resume"}});
    }};
}

// The unit that the quest is about goes before the marker. Null means that nothing shows him the
// place, and callers have to reckon with it.
Ref<Object> signOf(const Quest& quest) {
    if (quest.Quest_Target_Unit) return &quest.Quest_Target_Unit->object();
    const Ref<Object> sign = UIManager::instance->Quest_Marker;
    return sign->isActive() ? sign : nullptr;
}

// Where the sign hangs something has to be done: the nearer, the likelier.
Thought useWhatIsMeant(const Object& sign) {
    std::vector<Ref<Interactable>> things = thingsHere();
    if (things.empty()) return {};
    std::ranges::sort(things, {}, [&](const Ref<Interactable>& one) { return std::abs(one->position().x - sign.position().x); });
    // Each step further costs a coin toss, and the last thing gets what is left over: of three
    // things the nearest has a chance of 1/2, the second 1/4 and the third 1/4.
    std::size_t chosen = 0;
    while (below(2) == 0 && chosen + 1 < things.size()) ++chosen;
    return take(*things[chosen]);
}

Thought goWhereTheTextSays(const Quest& quest) {
    std::vector<std::string> named;
    for (const Ref<Node>& place : NodeManager::instance->AllNodes) {
        // A place counts when its name on the map stands word for word in the quest's text, upper
        // and lower case included.
        const bool isNamed = place->IsOnThePage() && quest.Give_Me_Desc().find(place->NodeNameText->text) != std::string::npos;
        if (isNamed && knowsTheWayTo(place->Contained_Scene_ID)) named.push_back(place->Contained_Scene_ID);
    }
    if (named.empty()) return {};
    return to("travel", anyOf(named));
}

Thought followQuest() {
    const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest;
    if (!quest) return changeQuest();
    const std::string here = Scenes::current();
    const std::string& goal = quest->Destination_Scene_ID;
    const bool isKeptHere = !GameManager::instance->CheckCanSave();   // something here has to be done first
    // A quest without a destination lands here too, as an empty goal differs from the name of this
    // place.
    if (isKeptHere && goal != here) return below(3) == 0 ? changeQuest() : useSomething();
    if (!goal.empty() && goal != here) {
        // If no way to the goal is known, he makes for the place where it should be sought. When
        // that is here, or can't be reached either, he goes on below with the sign.
        const std::string next = knowsTheWayTo(goal) ? goal : whereToSeek(goal, quest->Destination_Scene_ID_Parent);
        if (next != here && knowsTheWayTo(next)) return to("travel", next);
    }
    const Ref<Object> sign = signOf(*quest);
    if (sign && std::abs(sign->position().x - thePlayer()->position().x) > at_the_sign) return to("go", sign->name());
    // Of ten throws two change the quest, two follow its text, one is a walk and five use
    // something, near the sign if there is one.
    switch (below(10)) {   // he is where it leads him, or no way leads there yet: he tries one thing or another
        case 0: case 1: return changeQuest();
        case 2: case 3: return goWhereTheTextSays(*quest);
        case 4: return stroll();
        default: return sign ? useWhatIsMeant(*sign) : useSomething();
    }
}

struct Whim {
    int chance;   // of a hundred
    Thought (*thought)();
};
// The chances add up to 100. Whoever raises one has to lower another, or the last in the list lose
// theirs.
constexpr Whim whims[] = {
    {50, followQuest}, {11, useSomething}, {3, stroll}, {3, goAnywhere}, {1, travelAnywhere}, {5, lookForTrouble}, {2, changeQuest}, {2, changeCompany}, {4, sleep},
    {7, prepare},      {6, trade},         {4, forge},  {2, sharpen},
};

}  // namespace

Plan to(const std::string& verb, const std::string& name) {
    // Verb and name are captured as copies, because the plan outlives the arguments of this call.
    return {verb + ' ' + name, [=] { return ScriptVerb::deed(verb, name); }};
}

void beginLife(unsigned number) { dice.seed(number); }
// Gives 0 up to number - 1. For 0 or less it gives 0, but still uses up a throw.
int below(int number) { return static_cast<int>(dice() % static_cast<unsigned>(std::max(number, 1))); }

Thought whim() {
    int left = below(100);
    // Each chance is taken off the throw until it falls below 0: 60 less 50 leaves 10, less 11 is
    // -1, so it is useSomething. A throw of 49 already ends at followQuest.
    for (const Whim& one : whims)
        if ((left -= one.chance) < 0) return one.thought();
    return {};
}

Thought arm() {
    if (markets.empty()) return {};
    const std::vector<std::string> merchants = merchantsHere();
    // This plan only brings him to a market. The trading needs another call, once he is there and
    // sees the merchants.
    if (merchants.empty()) return to("travel", anyOf(markets));
    DeedsInTurn deeds;
    // The inner function copies the name, as the loop's merchants are gone when its turn comes.
    // The verb stays a bare pointer, so only literals may be passed for it.
    const auto add = [&](const char* verb, const std::string& name = "") { deeds.push_back([=] { return ScriptVerb::deed(verb, name); }); };
    add("careful");
    for (const std::string& merchant : merchants) add("trade", merchant);
    if (Widgets::find("ConstructionButton")) add("forge");
    add("prepare");
    add("sharpen", kept_from_the_smith);
    return Plan{"arms himself", [deeds] { return inTurn(deeds); }, true};
}
