//     go NAME      walks until he stands before it. He opens the doors on his way, and fights whoever attacks him there
//     use NAME     goes there and presses its button: a door, a lever, a body, somebody to talk to. A lever is held as long as it takes;
//                  after a door he waits until he can walk on its other side. Whoever stops him on his way is heard out, and gets the
//                  first answer
//     loot NAME    takes all that a chest or a body holds. Some are empty
//     visit HOME   is there at once, for players whose story begins far down the road
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/core/object.h"
#include "engine/core/scenes.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "script_player/fighting.h"
#include "script_player/screen.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

constexpr double seconds_for_a_door = 1.5;
constexpr double calm_after = 3;             // seconds
constexpr double between_looks = 0.25;       // seconds: to search a whole place takes as long as a frame
constexpr double to_get_there = 2 * patience;   // the eyes in the red bunker throw him back for a minute now and then

class Go {
public:
    explicit Go(const std::string& name, double now = 0) : name_(name), moved_(now), since_(now) {}

    bool operator()(double now) {
        if (!goal_ || now - looked_ > between_looks) goal_ = thingNamed(name_), looked_ = now;
        const Ref<Object> goal = goal_;
        if (!goal && !known_) throw std::runtime_error("there is nothing of that name in this place");
        known_ = true;
        if (now > longest_course) throw std::runtime_error("he never gets there");
        if (GameManager::instance->PlayerIsTalking) return steer(0), true;   // somebody has stopped him
        if (!meal_ && (fight_ || isAttacked() || !thePlayer()->MyUnitData->Alive)) {   // while his bag is open, nothing moves
            if (!fight_) fight_ = fightFrom(now);
            if (fight_(now)) fight_ = nullptr;
            moved_ = since_ = now;
            return false;
        }
        if (!goal) return steer(0), true;   // it was somebody who has fallen
        if (meal_ || feelsANeed(now)) return eat(now), false;
        const float here = thePlayer()->position().x, way = goal->position().x - here;
        if (std::abs(here - last_) > beside) last_ = here, moved_ = now;
        const bool touchesIt = std::abs(way) < arm_length && now - moved_ > touched_after;   // a shut door, a wall
        if (std::abs(way) < beside || touchesIt) {
            steer(0);
            return true;
        }
        if (now - moved_ > touched_after && now - opened_ > seconds_for_a_door && standsAtAShutDoor() && Widgets::press("Button_Trigger")) opened_ = now;
        if (now - moved_ > held_up_after || now - since_ > to_get_there)
            throw std::runtime_error("he doesn't get there: " + std::to_string(way) + " left, from " + std::to_string(here));
        if (!steer(way)) moved_ = now;
        return false;
    }

private:
    // A sign has told him that he is hungry or thirsty, and he has something against it.
    bool feelsANeed(double now) const {
        constexpr float sign_shows_at = 70;
        constexpr double between_meals = 30;   // seconds
        const UnitData& record = *thePlayer()->MyUnitData;
        const auto carries = [](bool ItemData::* kind) {
            return std::ranges::any_of(thePlayer()->Inventory, [&](const Shared<Item>& item) { return (*item->MyItemData).*kind; });
        };
        const bool needs = (record.Current_Hunger >= sign_shows_at && carries(&ItemData::isFood)) || (record.Current_Thirst >= sign_shows_at && carries(&ItemData::isWater));
        return needs && now - ate_ > between_meals && isFree();
    }
    void eat(double now) {
        if (!meal_) meal_ = ScriptVerb::deed("dine"), ate_ = now, steer(0);
        if (meal_(now - ate_)) meal_ = nullptr;
        moved_ = since_ = now;
    }

    std::string name_;
    Ref<Object> goal_;
    ScriptDeed fight_, meal_;
    bool known_ = false;
    float last_ = 0;
    double looked_ = 0, moved_, opened_ = 0, since_, ate_ = -1000;
};
ScriptDeed go(const std::string& name, const std::string&) { return Go(name); }

class Use {
public:
    explicit Use(const std::string& name) : name_(name), walk_(name) {}

    bool operator()(double now) {
        if (!place_) return Widgets::release(button_), hasArrived(now - since_);   // a held key leads straight back
        if (hasRidden()) return Widgets::release(button_), true;
        if (now - since_ > patience) throw std::runtime_error("nothing comes of it");
        if (pressed_ < 0 && (talk_ || GameManager::instance->PlayerIsTalking)) return hearOut(now), false;
        if (there_ && isAttacked() && !isTapping(now) && !UIManager::instance->PortalMoving) {   // nobody reaches him any more in a lift that has left
            if (isPulled()) return Widgets::release(button_), true;   // just before the blow
            letGo(), there_ = isLift_ = false;
        }
        if (stepsAside(now)) return false;
        if (!there_) return there_ = walk_(now) || (hasSteppedAside_ && isOffered()), since_ = now, false;
        if (now - since_ < stands_after) return false;   // buttons come and go while he still walks
        if (!thing_ && pressed_ < 0) return press(now), false;

        const double held = now - pressed_;
        if (held < between_taps) return false;
        const bool mustBeHeld = thing_ && thing_->object().isActive() && thing_->Needed_Trigger_Stack > 0;
        if (mustBeHeld && thing_->Invokamus_Loop_Running) return false;
        Widgets::release(button_);
        const bool isStillHere = isDoor_ || isLift_;
        const bool refused = isStillHere && held > calm_after;   // nobody leaves in the middle of a fight
        const bool isPutOff = thing_ && thing_->MyType == InteractableType::Conv && thePlayer()->InCombat;   // struck just as he spoke to somebody
        if (mustBeHeld || refused || isPutOff) letGo();
        return !mustBeHeld && !isStillHere && !isPutOff;
    }

private:
    bool hasRidden() const { return isLift_ && distance(thePlayer()->position().xy(), from_) > out_of_reach; }
    // Whoever is attacked lets go of a lever. But a tap opens the box, or begins the talk, also when it is cut short.
    bool isTapping(double now) const {
        const bool isHeld = thing_ && thing_->Needed_Trigger_Stack > 0;
        return pressed_ >= 0 && !isHeld && now - pressed_ < a_tap;
    }
    bool isPulled() const { return thing_ && thing_->MyType == InteractableType::Trigger_Hold && !thing_->object().isActive(); }
    // Of several people one speaks with whom he came to last. So he approaches anew, past whoever is in the way.
    bool isOffered() const {
        const Ref<Object> goal = thingNamed(name_);
        const Ref<Interactable> offered = thePlayer()->ConvTarget;
        return goal && offered && std::ranges::count(goal->allBelow<Interactable>(), offered) > 0;
    }
    bool stepsAside(double now) {
        if (aside_ == 0) return false;
        const Ref<Object> goal = thingNamed(name_);
        const bool isAway = !goal || std::abs(goal->position().x - thePlayer()->position().x) > a_step_aside || now - since_ > held_up_after;   // a companion comes after him
        steer(isAway ? 0 : aside_);
        if (isAway) aside_ = 0, there_ = false, walk_ = Go(name_, now);
        return !isAway;
    }
    void hearOut(double now) {
        if (now > longest_course) throw std::runtime_error("the talk leads nowhere");
        if (!talk_) {
            const bool isAsked = bool(Widgets::findShown("ConfirmButton"));
            if (isAsked || Widgets::findShown("GoOn")) talk_ = isAsked ? ScriptVerb::deed("choose", "1") : ScriptVerb::deed("read"), talkBegan_ = now;
            else if (now - std::max(talkBegan_, since_) > patience) throw std::runtime_error("he is held up, and nobody says anything");
        } else if (talk_(now - talkBegan_)) {
            talk_ = nullptr;
        }
        there_ = false;
        if (talk_) since_ = now;
    }
    void letGo() {
        Widgets::release(button_);
        pressed_ = -1;
        thing_ = nullptr;
    }
    void press(double now) {
        static constexpr std::pair<InteractableType, const char*> buttons[] = {
            {InteractableType::Portal, "Button_Portal"}, {InteractableType::Trigger_Hold, "Button_Trigger"}, {InteractableType::Loot, "Button_Loot"},
            {InteractableType::Conv, "Button_Talk"},     {InteractableType::Hackable, "Button_Hack"},        {InteractableType::Harvest, "Button_Harvest"},
            {InteractableType::Mine, "Button_RemoveMine"},
        };
        const Ref<Object> goal = thingNamed(name_);
        if (!goal) return;   // he is on his way already
        std::vector<Ref<Interactable>> things = goal->allBelow<Interactable>();
        if (const Ref<Unit> body = goal->get<Unit>(); body && body->Lootable) things.push_back(body->LootBox);   // it stays when the body goes
        const Ref<Interaction_Radar> reach = thePlayer()->PlayerUnit_Interaction_Radar;
        const auto isInReach = [&](Ref<Interactable> thing) {
            const bool mustCalmDown = thing->MyType == InteractableType::Conv && thePlayer()->InCombat;
            return !mustCalmDown && reach && std::ranges::count(reach->MyInteracts, thing) > 0;
        };
        for (Ref<Interactable> thing : things)
            for (const auto& [type, button] : buttons)
                if (isInReach(thing) && thing->MyType == type) {
                    if (type == InteractableType::Conv && !isOffered()) {
                        aside_ = thePlayer()->ConvTarget->position().x < goal->position().x ? -1.f : 1.f;
                        hasSteppedAside_ = true;
                        return;
                    }
                    if (!Widgets::hold(button)) continue;
                    thing_ = thing;
                    button_ = button;
                    isLift_ = type == InteractableType::Portal && thing->isLiTE;
                    isDoor_ = type == InteractableType::Portal && !isLift_ && !thing->isMap_To_Map;   // else he is asked where to
                    from_ = thePlayer()->position().xy();
                    pressed_ = now;
                    return;
                }
        const bool wasThrownAway = std::abs(goal->position().x - thePlayer()->position().x) > arm_length;   // by a blast, or a last blow
        if (wasThrownAway) there_ = false, walk_ = Go(name_, now);
    }

    static constexpr float a_step_aside = 0.6f;   // units
    static constexpr double a_tap = between_taps + 0.1;   // seconds, until one sees what comes of it
    std::string name_, button_;
    float aside_ = 0;   // the way he steps
    bool hasSteppedAside_ = false;
    Go walk_;
    Ref<SceneLoader> place_ = SceneLoader::instance;   // it is gone once he has left it
    Ref<Interactable> thing_;
    bool there_ = false, isDoor_ = false, isLift_ = false;   // a lift stays in the place, and goes up or down
    Vec2 from_;
    ScriptDeed talk_;
    double talkBegan_ = 0;
    double pressed_ = -1, since_ = 0;   // since he stands there
};
ScriptDeed use(const std::string& name, const std::string&) { return Use(name); }

class Loot {
public:
    explicit Loot(const std::string& name) : name_(name), open_(name) {}

    bool operator()(double now) {
        if (!isOpen_ && isEmptied()) return true;   // with whoever fell on it
        if (!isOpen_) return isOpen_ = open_(now), since_ = now, false;
        if (now - since_ < between_taps) return false;
        since_ = now;
        if (Widgets::press("Button_LootALL")) return false;
        return !Widgets::press("Close_Inv_Button");
    }

private:
    bool isEmptied() const {
        const Ref<Object> thing = thingNamed(name_);
        const Ref<Unit> box = thing ? thing->get<Unit>() : nullptr;
        return box && box->isDummy && box->Inventory.empty() && (!box->isRandomLootBox || box->MyUnitData->RandomLootBoxGenerated);
    }

    std::string name_;
    Use open_;
    bool isOpen_ = false;
    double since_ = 0;
};
ScriptDeed loot(const std::string& name, const std::string&) { return Loot(name); }

ScriptDeed visit(const std::string& place, const std::string&) {
    if (!Scenes::exists(place)) throw std::runtime_error("there is no such place");
    return [place, left = SceneLoader::instance, began = false](double now) mutable {
        if (!std::exchange(began, true)) {
            GameManager::instance->Save(false);   // the next place gives back what it holds
            SceneManager::instance->GoToScene(place, false, 0);
        }
        return !left && hasArrived(now);
    };
}

const ScriptVerb verbs[] = {{"go", go}, {"use", use}, {"loot", loot}, {"visit", visit}};

}  // namespace
