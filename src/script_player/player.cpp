// What a player does without thinking, for scripts. He looks at the game as it is, and touches stick and buttons alone.
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/scenes/scene_manager.h"
#include "engine/animation/animator.h"
#include "engine/physics/collider.h"
#include "engine/physics/physics.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "script_player/listener.h"
#include "story/arenas/mini_games.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/triggers/interactable.h"
#include "world/triggers/trigger.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <optional>
#include <stdexcept>

namespace {

constexpr double patience = 60;              // seconds for each of these
constexpr float beside = 0.05f;              // units
constexpr float arm_length = 0.25f;          // units
constexpr double stands_after = 0.15;        // seconds
constexpr float out_of_reach = 0.5f;         // units above or below him
constexpr double touched_after = 0.3;        // seconds without a step, with the thing within reach
constexpr double held_up_after = 4;          // the same, far from it
constexpr double seconds_for_a_door = 1.5, seconds_before_a_shut_door = 2;
constexpr double longest_fight = 300, longest_course = 240;
constexpr double calm_after = 3;             // seconds
constexpr float in_sight = 1.6f;             // units: a screen, and a little
constexpr float whole_place = 20;            // units
constexpr float share_of_range = 0.8f;       // of his weapon: whoever steps back is still hit
constexpr float serious_health = 0.55f, last_health = 0.35f;
constexpr double seconds_with_his_back_to_the_wall = 4;
constexpr float danger_reaches = 0.5f;       // units
constexpr double between_looks = 0.25;       // seconds: to search a whole place takes as long as a frame
constexpr double between_taps = 0.25;        // seconds: a tap lasts 0.15
constexpr double seconds_until_silence = 1;  // between the lines of a talk nothing shows for a moment

// False while something is shown to him, or said: then he has no stick.
bool steer(float way) { return Widgets::set("Controller_Joy", way > 0 ? "1 0" : way < 0 ? "-1 0" : "0 0"); }

// A blast moves the dead, but not their spoils.
Ref<Object> himOrHisSpoils(Unit& one) { return !one.MyUnitData->Alive && one.Lootable && one.LootBox ? &one.LootBox->object() : &one.object(); }

// Somebody of this identifier, or something of this name, in the present place.
Ref<Object> thingNamed(const std::string& name) {
    const Ref<SceneLoader> place = SceneLoader::instance;
    if (!place) return nullptr;
    if (const Ref<Unit> unit = place->GetActorViaID(name)) return himOrHisSpoils(*unit);
    for (Ref<Unit> body : place->object().allBelow<Unit>())   // the dead are no actors any more
        if (body->MyUnitData && !body->MyUnitData->Alive && body->MyUnitData->Unique_ID == name) return himOrHisSpoils(*body);
    if (const Ref<Object> there = place->object().find(name)) return there;   // "Cellar/WayBack", where there are several
    const Ref<Object> below = place->object().findBelow(name);
    return below ? below : Scenes::find(name);
}

// Of those whom he has noticed, or whom one sees on the screen. Whoever looks for trouble goes further.
Ref<Unit> nearestEnemy(const Unit& player, float sight = in_sight) {
    const auto far = [&](Ref<Unit> one) { return distance(*one, player); };
    Ref<Unit> nearest;
    if (!SceneLoader::instance) return nearest;   // he is on his way to the next place
    for (Ref<Unit> one : SceneLoader::instance->Active_Units) {
        if (!one || !one->object().isActive() || !one->MyUnitData->Alive || one->isGhost || one->isDummy || one->isDecoUnit) continue;
        if (std::abs(one->position().y - player.position().y) > out_of_reach) continue;
        const bool isEnemy = one->MyUnitData->Team != player.MyUnitData->Team && far(one) < sight;
        if (!isEnemy && std::ranges::count(player.MyRadar->Enemy, one) == 0) continue;
        if (!nearest || far(one) < far(nearest)) nearest = one;
    }
    return nearest;
}

// How much sooner a blow lands on a bear than on a man.
float girth(const Unit& enemy) { return enemy.MyColl ? std::max(0.f, (enemy.MyColl->size.x - thePlayer()->MyColl->size.x) / 2) : 0; }

// Gas and fire, and whatever burns down before it bursts: the side on which one is out of it. 0: he may stay.
float wayOutOfDanger(const Unit& player) {
    const Vec2 here = player.position().xy();
    for (const Ref<Collider>& part : overlapCircle(here, danger_reaches, LayerMask::all())) {
        const Ref<Trigger> ground = part->get<Trigger>();
        const Ref<Projectile> bomb = part->get<Projectile>();
        if ((ground && ground->Hazard_Box) || (bomb && bomb->Mine_AutoDes)) return here.x < part->position().x ? -1.f : 1.f;
    }
    return 0;
}

bool hasArrived(double waited) {
    if (waited > patience) throw std::runtime_error("he doesn't arrive");
    const Ref<SceneLoader> place = SceneLoader::instance;
    return place && place->SceneLoadingCompleted_After && (Widgets::findShown("Menu_Button") || GameManager::instance->PlayerIsTalking);
}

bool isAttacked() { return thePlayer()->InCombat && nearestEnemy(*thePlayer()); }

// careless: from now on he only stands and strikes. No boss may fall to that.
// careful: he rolls out of each blow that he sees coming, or steps back from it, not only out of the heavy ones.
bool is_careless = false, is_careful = false;
ScriptDeed careless(const std::string&, const std::string&) {
    return [](double) { return is_careless = true; };
}
ScriptDeed careful(const std::string&, const std::string&) {
    return [](double) { return is_careful = true; };
}

// The moment at which a blow that somebody has begun hits: he knows its rhythm. None when it has hit, or nobody strikes.
std::optional<float> secondsUntilItHits(const Unit& striker) {
    const Ref<Animator> figure = striker.MyAnimator;
    const Motion* motion = figure ? Motion::named(figure->motion) : nullptr;
    const Animator::Playing now = figure ? figure->playing() : Animator::Playing();
    const int state = motion ? motion->layers.front().find(now.state) : -1;
    if (state < 0) return {};
    const Clip& blow = *motion->layers.front().states[static_cast<std::size_t>(state)].clip;
    const float speed = blow.speedParameter.empty() ? 1 : figure->number(blow.speedParameter);
    for (const ClipEvent& event : blow.events)
        if (event.method == "AE_Launch" && event.time > now.share * now.length && speed > 0) return (event.time - now.share * now.length) / speed;
    return {};
}

// Whoever strikes a blow that would hit him, and that he has seen coming. He rolls when it falls: a roll is short. While
// somebody great is there, he saves his rolls for him.
class BlowsSeen {
public:
    Ref<Unit> next(const Unit& player, double now, bool onlyHeavy) {
        const std::vector<Ref<Unit>> foes = foesOf(player);
        const bool anyGreat = std::ranges::any_of(foes, isGreat);
        for (const Ref<Unit>& one : foes) {
            const std::optional<float> hits = isStriking(*one) ? secondsUntilItHits(*one) : std::nullopt;
            if (!hits) {
                began_.erase(one.get());
                continue;
            }
            const double began = began_.try_emplace(one.get(), now).first->second;
            const bool isWorthIt = anyGreat ? isGreat(one) : one->CurrentState == UnitState::Attacking_Strong;
            if (!isWorthIt || (onlyHeavy && one->CurrentState != UnitState::Attacking_Strong)) continue;
            if (now - began >= sees_after && *hits < a_moment && wouldHit(*one, player)) return one;
        }
        return whoseHeavyShotArrives(player);
    }

private:
    static constexpr double sees_after = 0.25;   // seconds
    static constexpr float a_moment = 0.3f;      // seconds
    static bool isGreat(const Ref<Unit>& one) { return one->MyUnitData->MyEnemyClass != EnemyClass::Normal; }
    static bool isStriking(const Unit& one) { return one.CurrentState == UnitState::Attacking || one.CurrentState == UnitState::Attacking_Strong; }
    static std::vector<Ref<Unit>> foesOf(const Unit& player) {
        std::vector<Ref<Unit>> foes = SceneLoader::instance->Active_Units;
        std::erase_if(foes, [&](const Ref<Unit>& one) {
            return !one || !one->MyUnitData->Alive || one->isGhost || one->MyUnitData->Team == player.MyUnitData->Team ||
                   distance(*one, player) > in_sight;
        });
        return foes;
    }
    static bool wouldHit(const Unit& one, const Unit& player) {
        const float way = player.position().x - one.position().x;
        return one.LookingRight == (way > 0) && std::abs(way) < one.AI_CurrentRange + beside;
    }
    static Ref<Unit> whoseHeavyShotArrives(const Unit& player) {
        for (const Ref<Projectile>& shot : PoolerManager::instance->ActiveAgent_Proj) {
            const Ref<Unit> shooter = shot ? shot->Current_Owner : nullptr;
            if (!shooter || shooter->MyUnitData->Team == player.MyUnitData->Team || !isGreat(shooter)) continue;
            if (!shot->Current_Effect || !shot->Current_Effect->isStrongAttack) continue;
            const float way = shot->Moving_Right ? player.position().x - shot->position().x : shot->position().x - player.position().x;
            if (way > 0 && way < a_moment * shot->Current_Speed) return shooter;
        }
        return nullptr;
    }
    std::map<const Unit*, double> began_;
};

// Whoever falls gets another chance: he stops the needle over the green, or pays with one of his revivals. Those run out.
class StandUp {
public:
    void operator()(double now) {
        if (fell_ < 0) fell_ = now, steer(0);
        if (now - fell_ > patience) throw std::runtime_error("he died");
        const Ref<MiniGame> chance = GameManager::instance->MG;
        const bool isPlaying = chance && chance->object().isActive();
        const bool isGreen = isPlaying && std::abs(chance->Arrow->offset.x - chance->SafeZone->offset.x) < chance->SafeZone->width() / 4;
        if (now - pressed_ > seconds_of_the_banner && Widgets::press(isGreen ? "Stop" : "ReviveButton")) pressed_ = now;
    }

private:
    static constexpr double seconds_of_the_banner = 2;
    double fell_ = -1, pressed_ = -1;
};

// fight: takes the nearest enemy first, and ends when nobody is left. "fight 3" looks up after three seconds, for a picture.
// "fight on" waits for the next wave, too, until somebody talks.
class Fight {
public:
    explicit Fight(const std::string& seconds, double now = 0)
        : since_(now), goesOn_(seconds == "on"), pause_(seconds.empty() || goesOn_ ? 2 * longest_fight : std::stod(seconds)), lastSeen_(now) {}

    bool operator()(double now) {
        const Unit& player = *thePlayer();
        if (!player.MyUnitData->Alive) {
            strike(false);
            if (!standUp_) standUp_.emplace();
            (*standUp_)(now);
            lastSeen_ = now;
            return false;
        }
        standUp_.reset();
        if (now - since_ > longest_fight) throw std::runtime_error("it doesn't end");
        const bool isHurt = healthShare(player) < serious_health;
        Ref<Unit> enemy = nearestEnemy(player, goesOn_ ? whole_place : in_sight);
        if (enemy) foe_ = enemy, foeSeen_ = now;
        const bool isAwaited = !enemy && !is_careless && awaitsHim(player, now);
        if (isAwaited && !isHurt) enemy = foe_;
        if (enemy || isAwaited || goesOn_) lastSeen_ = now, met_ = true;
        const float way = enemy ? enemy->position().x - player.position().x : 0;
        const bool inReach = enemy && std::abs(way) < std::max(player.AI_CurrentRange * share_of_range, beside) + girth(*enemy);
        const bool faces = player.LookingRight == (way > 0);
        const bool isOver = GameManager::instance->PlayerIsTalking || now - since_ >= pause_ || now - lastSeen_ > (met_ ? seconds_until_silence : held_up_after);
        const bool strikes = inReach && faces && !isOver;
        float away = isOver || is_careless ? 0 : wayOutOfDanger(player);
        if (away == 0 && enemy && !isOver && !is_careless && (backsOff(player, now) || stepsBack(player, now))) away = way > 0 ? -1.f : 1.f;
        steer(away != 0 ? away : enemy && !strikes && !isOver ? way : 0);
        strike(strikes && away == 0 && !hasShotEverything(player));
        const bool isHeldUp = enemy && !isOver && gainsNothing(player, *enemy, now);
        if (hasShotEverything(player) && now - helped_ > between_taps && Widgets::press("Controller_SwapButton")) helped_ = now;
        else if (enemy && !is_careless && now - helped_ > between_taps && helpHimself(player, *enemy, strikes)) helped_ = now;
        else if (enemy && !is_careless && now - helped_ > between_taps && useGifts(player, std::abs(way), strikes)) helped_ = now;
        else if (isHeldUp && Widgets::press("Button_Trigger")) gained_ = now;
        else if (isAwaited && isHurt && now - helped_ > between_taps && Widgets::press("FavButton_Interface")) helped_ = now;
        return isOver;
    }

private:
    // He has backed away from somebody, or that one has leapt out of sight: it isn't over yet. He goes back as soon as he has recovered.
    bool awaitsHim(const Unit& player, double now) const {
        constexpr double seconds_out_of_sight = 20;
        if (!SceneLoader::instance) return false;   // he is on his way to the next place
        return now - foeSeen_ < seconds_out_of_sight && foe_ && foe_->object().isActive() && foe_->MyUnitData->Alive && foe_->InCombat && !foe_->isGhost &&
               foe_->MyUnitData->Team != player.MyUnitData->Team;
    }
    // No round is left, and at his belt hangs something that needs none.
    static bool hasShotEverything(const Unit& player) {
        const Ref<ItemData> other = player.NextWeapon ? player.NextWeapon->MyItemData : nullptr;
        return player.CurrentAmmo_Is_Empty && player.MaxAmmo_Is_Empty && other && other->Melee;
    }
    // What he has learnt, and what he carries to throw at whoever is still on his way.
    static bool useGifts(const Unit& player, float way, bool canStrike) {
        constexpr float hurt = 0.8f;   // share of his health
        if (player.MyUnitData->Current_HP < player.Current_Max_HP * hurt && Widgets::press("ShieldButton")) return true;
        return canStrike ? Widgets::press("ThunderButton") : way > out_of_reach && Widgets::press("ThrowButton");
    }
    // He comes no nearer, and no blow lands: a door has fallen shut between them.
    bool gainsNothing(const Unit& player, const Unit& enemy, double now) {
        const float here = player.position().x, health = enemy.MyUnitData->Current_HP;
        if (std::abs(here - stood_) > beside || health < foesHealth_) gained_ = now, stood_ = here;
        foesHealth_ = health;
        if (now - gained_ < seconds_before_a_shut_door) return false;
        return std::ranges::any_of(GameManager::instance->GetDoors(player.position().xy(), arm_length), [](const Ref<Door>& door) { return !door->MyDoorData->Opend; });
    }
    void strike(bool on) {
        if (on == strikes_) return;
        strikes_ = on ? Widgets::hold("Attack") : !Widgets::release("Attack");
    }
    bool stepsBack(const Unit& player, double now) {
        const Ref<Unit> striker = now < safe_ ? nullptr : blows_.next(player, now, !is_careful);
        if (striker && Widgets::press("Roll")) safe_ = now + a_roll;
        else if (striker && is_careful && striker->AI_CurrentRange < out_of_reach) safe_ = back_ = now + a_step;
        return now < back_;
    }
    // Whoever can't heal for a moment keeps away that long, until a wall stands behind him.
    bool backsOff(const Unit& player, double now) {
        if (player.MyUnitData->Current_HP > player.Current_Max_HP * last_health || now < cornered_) return false;
        const float here = player.position().x;
        if (std::abs(here - last_) > beside) last_ = here, moved_ = now;
        if (now - moved_ > stands_after + touched_after) cornered_ = now + seconds_with_his_back_to_the_wall, moved_ = cornered_;
        return now >= cornered_;
    }
    // Heals when it gets serious, and rolls out of every blow when he can't. Strikes hard whenever he can.
    static bool helpHimself(const Unit& player, const Unit& enemy, bool canStrike) {
        const float health = healthShare(player);
        if (health < serious_health && Widgets::press("FavButton_Interface")) return true;
        const bool isLast = health < last_health && enemy.CurrentState == UnitState::Attacking;
        if (isLast && Widgets::press("Roll")) return true;
        return canStrike && Widgets::press("StrongAttackButton");
    }

    static constexpr double a_roll = 0.5, a_step = 0.3;   // seconds
    BlowsSeen blows_;
    Ref<Unit> foe_;       // whom he has fought last
    double foeSeen_ = 0;
    double safe_ = 0, back_ = 0;
    std::optional<StandUp> standUp_;
    bool strikes_ = false, met_ = false;
    double since_;
    bool goesOn_;
    double pause_, lastSeen_, helped_ = 0, cornered_ = 0, moved_ = 0, gained_ = 0;
    float last_ = 0, stood_ = 0, foesHealth_ = 0;
};
ScriptDeed fight(const std::string& seconds, const std::string&) { return Fight(seconds); }

// lose NAME: walks up to him, or to the nearest enemy, falls to the first blow, lets his second chance go, and is back at his last save.
class Lose {
public:
    explicit Lose(const std::string& name) : name_(name) {}

    bool operator()(double now) {
        if (!place_ || SceneLoader::instance != place_) return hasArrived(now - tapped_);
        if (now > longest_fight) throw std::runtime_error("nobody beats him");
        Unit& player = *thePlayer();
        if (player.MyUnitData->Alive) {
            player.MyUnitData->Current_HP = 1;
            if (now - tapped_ > between_taps && Widgets::press("GoOn")) tapped_ = now;   // a boss has something to say between two lives
            const Ref<Unit> enemy = nearestEnemy(player, whole_place);
            const Ref<Object> goal = enemy || name_.empty() ? (enemy ? &enemy->object() : nullptr) : thingNamed(name_);
            const float way = goal ? goal->position().x - player.position().x : 0;
            steer(std::abs(way) < arm_length ? 0 : way);
            return false;
        }
        steer(0);
        const bool isPlaying = GameManager::instance->MG && GameManager::instance->MG->object().isActive();
        if (now - tapped_ > between_taps && Widgets::press(isPlaying ? "Stop" : "LeaveDeath")) tapped_ = now;
        return false;
    }

private:
    std::string name_;
    Ref<SceneLoader> place_ = SceneLoader::instance;
    double tapped_ = 0;
};
ScriptDeed lose(const std::string& name, const std::string&) { return Lose(name); }

// go NAME: walks until he stands before it. He opens the doors on his way, and fights whoever attacks him there.
class Go {
public:
    explicit Go(const std::string& name) : name_(name) {}

    bool operator()(double now) {
        if (!goal_ || now - looked_ > between_looks) goal_ = thingNamed(name_), looked_ = now;
        const Ref<Object> goal = goal_;
        if (!goal && !known_) throw std::runtime_error("there is nothing of that name in this place");
        known_ = true;
        if (now > longest_course) throw std::runtime_error("he never gets there");
        if (GameManager::instance->PlayerIsTalking) return steer(0), true;   // somebody has stopped him
        if (!meal_ && (fight_ || isAttacked() || !thePlayer()->MyUnitData->Alive)) {   // while his bag is open, nothing moves
            if (!fight_) fight_.emplace("", now);
            if ((*fight_)(now)) fight_.reset();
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
        if (now - moved_ > touched_after && now - opened_ > seconds_for_a_door && Widgets::press("Button_Trigger")) opened_ = now;
        if (now - moved_ > held_up_after || now - since_ > patience)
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
        return needs && now - ate_ > between_meals && Widgets::find("Menu_Button");
    }
    void eat(double now) {
        if (!meal_) meal_ = ScriptVerb::deed("dine"), ate_ = now, steer(0);
        if (meal_(now - ate_)) meal_ = nullptr;
        moved_ = since_ = now;
    }

    std::string name_;
    Ref<Object> goal_;
    std::optional<Fight> fight_;
    ScriptDeed meal_;
    bool known_ = false;
    float last_ = 0;
    double looked_ = 0, moved_ = 0, opened_ = 0, since_ = 0, ate_ = -1000;
};
ScriptDeed go(const std::string& name, const std::string&) { return Go(name); }

ScriptDeed read(const std::string&, const std::string&);
ScriptDeed choose(const std::string& number, const std::string&);

// use NAME: goes there and presses its button: a door, a lever, a body, somebody to talk to. A lever is held as long as it
// takes; after a door he waits until he can walk on its other side. Whoever stops him on his way is heard out, and gets the first answer.
class Use {
public:
    explicit Use(const std::string& name) : name_(name), walk_(name) {}

    bool operator()(double now) {
        if (!place_) return hasArrived(now - since_);
        if (hasRidden()) return Widgets::release(button_), true;
        if (now - since_ > patience) throw std::runtime_error("nothing comes of it");
        if (pressed_ < 0 && (talk_ || GameManager::instance->PlayerIsTalking)) return hearOut(now), false;
        if (there_ && isAttacked()) {
            if (isPulled()) return Widgets::release(button_), true;   // just before the blow
            letGo(), there_ = isLift_ = false;
        }
        if (stepsAside()) return since_ = now, false;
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
        if (mustBeHeld || refused) letGo();
        return !mustBeHeld && !isStillHere;
    }

private:
    bool hasRidden() const { return isLift_ && distance(thePlayer()->position().xy(), from_) > out_of_reach; }
    bool isPulled() const { return thing_ && thing_->MyType == InteractableType::Trigger_Hold && !thing_->object().isActive(); }
    // Of several people one speaks with whom he came to last. So he approaches anew, past whoever is in the way.
    bool isOffered() const {
        const Ref<Object> goal = thingNamed(name_);
        const Ref<Interactable> offered = thePlayer()->ConvTarget;
        return goal && offered && std::ranges::count(goal->allBelow<Interactable>(), offered) > 0;
    }
    bool stepsAside() {
        if (aside_ == 0) return false;
        const Ref<Object> goal = thingNamed(name_);
        const bool isAway = !goal || std::abs(goal->position().x - thePlayer()->position().x) > a_step_aside;
        steer(isAway ? 0 : aside_);
        if (isAway) aside_ = 0, there_ = false, walk_ = Go(name_);
        return !isAway;
    }
    void hearOut(double now) {
        if (now > longest_course) throw std::runtime_error("the talk leads nowhere");
        if (!talk_) {
            const bool isAsked = bool(Widgets::findShown("ConfirmButton"));
            if (isAsked || Widgets::findShown("GoOn")) talk_ = isAsked ? choose("1", "") : read("", ""), talkBegan_ = now;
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
        const bool wasThrownAway = std::abs(goal->position().x - thePlayer()->position().x) > a_step_aside;   // by a blast
        if (wasThrownAway) there_ = false, walk_ = Go(name_);
    }

    static constexpr float a_step_aside = 0.6f;   // units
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

// loot NAME: takes all that a chest or a body holds. Some are empty.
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

// read: taps a talk on to its end, or to where it wants an answer.
ScriptDeed read(const std::string&, const std::string&) {
    return [began = false, heard = 0.0, tapped = 0.0](double now) mutable {
        if (Widgets::findShown("ConfirmButton")) return true;
        if (Widgets::findShown("GoOn")) {
            began = true;
            heard = now;
            if (now - tapped >= secondsForALine(between_taps)) {
                if (lookAtWhoeverSpeaks() && Widgets::press("GoOn")) tapped = now;
            }
        }
        if (now > patience) throw std::runtime_error("the talk doesn't end");
        if (!began && now > held_up_after) throw std::runtime_error("nobody talks");
        return began && now - heard > seconds_until_silence;
    };
}

// choose 2: takes the second answer.
ScriptDeed choose(const std::string& number, const std::string&) {
    return [answer = "Choice" + number, taken = -1.0, confirmed = -1.0](double now) mutable {
        if (now > held_up_after) throw std::runtime_error("there is no such answer");
        if (taken < 0) taken = Widgets::press(answer) ? now : -1;
        else if (confirmed < 0 && now - taken >= between_taps) confirmed = Widgets::press("ConfirmButton") ? now : -1;
        return confirmed >= 0 && now - confirmed >= between_taps;
    };
}

// settle: takes what comes, fights and talks alike, until it is quiet for some seconds. Asked, he gives the first answer.
// "settle 8" is for whoever comes late.
ScriptDeed settle(const std::string& seconds, const std::string&) {
    return [quiet = seconds.empty() ? calm_after : std::stod(seconds), deed = ScriptDeed(), since = 0.0, last = 0.0](double now) mutable {
        if (now > longest_course) throw std::runtime_error("it doesn't get quiet");
        if (deed) {
            if (deed(now - since)) deed = nullptr;
            last = now;
            return false;
        }
        since = now;
        if (Widgets::findShown("ConfirmButton")) deed = choose("1", "");
        else if (Widgets::findShown("GoOn")) deed = read("", "");
        else if (!thePlayer()->MyUnitData->Alive || isAttacked()) deed = Fight("");
        else return now - last > quiet;
        return false;
    };
}

// visit HOME: is there at once, for players whose story begins far down the road.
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

// learn: does what the first lessons ask for, and has his first quest at their end.
class Learn {
public:
    bool operator()(double now) {
        if (isQuestActive("FromTheAshes") && !thePlayer()->InCombat) return true;
        if (now > longest_course) throw std::runtime_error(std::string("the lessons don't go on after ") + (last_ ? last_->sign : "the waking"));
        // The world waits for an answer, even in the middle of a fight.
        if (fights_ && std::ranges::any_of(answers, [](const Answer& one) { return bool(Widgets::findShown(one.sign)); })) {
            Widgets::release("Attack");
            steer(0);
            deed_ = nullptr;
        }
        if (deed_) {
            if (deed_(now - since_)) deed_ = nullptr;
            return false;
        }
        fights_ = false;
        for (const Answer& answer : answers) {
            if (!Widgets::findShown(answer.sign)) continue;
            if (now - pressed_ < between_taps) return false;
            if (std::exchange(last_, &answer) != &answer) turn_ = 0;
            if (Widgets::press(answer.presses[turn_++ % answer.presses.size()])) pressed_ = now;
            return false;
        }
        if (Widgets::findShown("Tutorial1_Arrow")) begin(now, Go("LabWarden"));
        else if (Widgets::findShown("ConfirmButton")) begin(now, choose("1", ""));
        else if (Widgets::findShown("GoOn")) begin(now, read("", ""));
        else if (Widgets::findShown("ChestHint")) begin(now, Use("LabChest"));
        else if (isAttacked()) begin(now, Fight("")), fights_ = true;
        return false;
    }

private:
    struct Answer {
        const char* sign;                   // while this shows ...
        std::vector<const char*> presses;   // ... he presses these, one after the other
    };
    static inline const std::vector<Answer> answers{
        {"Tutorial2_Arrow", {"Attack"}},
        {"Tutorial3_Arrow", {"Roll"}},
        {"Button_LootALL", {"Button_LootALL"}},
        {"Tutorial4_Arrow", {"Menu_Button"}},
        {"Tutorial5_Arrow", {"BagButton"}},
        {"Tutorial5_1_Arrow", {"OldPistol", "Button_Equip", "Slot1"}},
        {"Tutorial5_1_1_Arrow", {"BaseballBat", "Button_Equip", "Slot2"}},
        {"Tutorial5_2_Arrow", {"Close_Inv_Button"}},
        {"Resume", {"Resume"}},
        {"Tutorial6_Arrow", {"Controller_SwapButton"}},
    };
    void begin(double now, ScriptDeed deed) {
        deed_ = std::move(deed);
        since_ = now;
    }

    ScriptDeed deed_;
    const Answer* last_ = nullptr;
    std::size_t turn_ = 0;
    bool fights_ = false;
    double since_ = 0, pressed_ = 0;
};
ScriptDeed learn(const std::string&, const std::string&) { return Learn(); }

const ScriptVerb verbs[] = {{"learn", learn}, {"go", go}, {"use", use}, {"loot", loot}, {"fight", fight}, {"lose", lose}, {"careless", careless}, {"careful", careful}, {"read", read}, {"choose", choose}, {"settle", settle}, {"visit", visit}};

}  // namespace
