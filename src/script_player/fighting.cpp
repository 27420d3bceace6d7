//     fight     takes the nearest enemy first, and ends when nobody is left. "fight 3" looks up after three seconds, for a picture.
//               "fight on" waits for the next wave, too, until somebody talks
//     careless  from now on he only stands and strikes. No boss may fall to that
//     careful   he rolls out of each blow that he sees coming, or steps back from it, not only out of the heavy ones
#include "script_player/fighting.h"

#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/physics/collider.h"
#include "engine/physics/physics.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "story/arenas/mini_games.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/trigger.h"

#include <algorithm>
#include <cmath>
#include <iostream>
#include <map>
#include <optional>
#include <stdexcept>

namespace {

constexpr double longest_fight = 300;        // seconds
constexpr double seconds_before_a_shut_door = 2;
constexpr float share_of_range = 0.8f;       // of his weapon: whoever steps back is still hit
constexpr float serious_health = 0.55f, last_health = 0.35f;
constexpr double seconds_with_his_back_to_the_wall = 4;
constexpr float danger_reaches = 0.5f;       // units

// How much sooner a blow lands on a bear than on a man.
float girth(const Unit& enemy) { return enemy.MyColl ? std::max(0.f, enemy.MyColl->bounds().halfSize.x - thePlayer()->MyColl->bounds().halfSize.x) : 0; }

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
        if (fell_ < 0) fell_ = now, steer(0), std::cout << "  he falls\n";
        if (now - fell_ > patience) throw std::runtime_error("he died");
        const bool isGreen = arrowRuns() && isOverTheGreen(*GameManager::instance->MG);
        if (now - pressed_ > seconds_of_the_banner && Widgets::press(isGreen ? "Stop" : "ReviveButton")) pressed_ = now;
    }

private:
    static constexpr double seconds_of_the_banner = 2;
    double fell_ = -1, pressed_ = -1;
};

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
        if ((hasShotEverything(player) || forgetsHisWeapon(player)) && now - helped_ > between_taps && Widgets::press("Controller_SwapButton")) helped_ = now;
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
    // He has tried the other hand, in a lesson or by chance, and nothing was in it.
    static bool forgetsHisWeapon(const Unit& player) {
        const Ref<ItemData> other = player.NextWeapon ? player.NextWeapon->MyItemData : nullptr;
        return player.CurrentWeapon->MyItemData->isFist && other && other->Melee && !other->isFist;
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
        return standsAtAShutDoor();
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

const ScriptVerb verbs[] = {{"fight", fight}, {"careless", careless}, {"careful", careful}};

}  // namespace

ScriptDeed fightFrom(double now) { return Fight("", now); }
