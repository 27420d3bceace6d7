// The AI's heartbeat: asleep until the unit has met the player, then a step twice a second. Here it chooses: whom to
// fight, from how far, with what. ai_orders.cpp carries it out.
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/scene_records.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/core/world.h"
#include "engine/numbers/random.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/radar.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"

#include <algorithm>
#include <cmath>

namespace {

// Each step turns what the radar knows into decisions, written into the unit's own fields:
// AI_CurrentRange, Current_Target and Current_AI_Order. AI_Order_Loop, called at the end of the
// step, acts on them. The helpers share nothing but these fields, so their order matters: later
// ones read or replace what earlier ones have set. Choices that should be rare are held back by
// cooldown flags, which a timer raises. Start_AI and Stop_AI keep a unit to one running loop by
// means of CR_AI_Loop and AI_Loop_Running.
constexpr float waking_distance = 1;
constexpr double waking_check_seconds = 3, step_seconds = 0.5;
constexpr int longest_start_delay = 1;   // whole seconds: a group doesn't move as one

// from how far it attacks
constexpr float close_distance = 0.2f, arm_length = 0.1f;
constexpr float puke_distance = 0.7f, laser_distance = 2, long_distance = 1.25f, any_distance = 999999, wolf_leap = 999;
constexpr float kukri_elbow_room = 0.05f;

// changing weapons, in percent
constexpr float swaps = 33, swaps_for_close_target = 66, robot_swaps = 75;
constexpr float close_for_guns = 0.33f;

constexpr float medicine_distance = 0.2f, needs_medicine = 0.5f;   // share of health
constexpr float healer_strikes_within = 0.15f;
constexpr float drawn_by_player = 33;   // percent

// its master
constexpr float stays_near = 0.25f, fights_near = 0.75f, strikes_near = 1.5f;
constexpr float lost = 1.35f, comes_back_to = 0.1f;                   // in a fight, it runs back to his side
constexpr float left_behind = 1.5f, left_above = 2.5f;                // it is brought to him
constexpr float avenges_within = 0.75f;

constexpr float retreats = 50;   // percent

// --- the player

bool meetPlayer(Unit& unit) {
    // Once met, he stays met, however far he goes. Orders such as AI_Order_MoveToDestination raise
    // the flag too, and so wake a unit that he has never come near.
    if (unit.AI_MET_PLAYER_) return true;
    const Ref<Unit> player = thePlayer();
    unit.AI_MET_PLAYER_ = distance(unit, *player) < waking_distance || unit.MyRadar->KnowsEnemy(player);
    return unit.AI_MET_PLAYER_;
}

// False as soon as the radar knows him, so a stalker detects him anew only after losing him.
bool canStalkPlayer(const Unit& unit) {
    const Ref<Unit> player = thePlayer();
    return unit.StalkPlayer && !unit.MyRadar->KnowsEnemy(player) && player->MyUnitData->Alive && !player->Cloaked;
}

void stalkPlayer(Unit& unit) {
    if (unit.StalkPlayerIsInCooldown || !canStalkPlayer(unit)) return;
    unit.Start_StalkPlayer_Timer();
    unit.MyRadar->Detected(thePlayer());
}

// --- from how far

// A door that stopped its shot: it goes there and opens it. A locked one can't be helped.
bool minds(Unit& unit, Ref<Door> door) {
    // False leaves the reach to the usual rules. That goes for a locked door too, although the
    // flag stays up.
    if (!unit.AI_Door_Detected_Far || !door || !door->MyDoorData || door->MyDoorData->Locked) return false;
    if (door->MyDoorData->Opend) {
        // The door is forgotten, but the answer is still true: for this one step the reach stays
        // at the stored range, and the habits return with the next.
        unit.AI_Door_Detected_Far = false;
        unit.DetectedDoor = nullptr;
    } else {
        unit.AI_CurrentRange = arm_length;
    }
    return true;
}

float kukriDistance(Unit& unit) {
    float reach = unit.AI_CurrentRange_Stored;
    // The area is searched only when the six seconds of this cooldown are over. In the steps
    // between, the reach is simply the stored range.
    if (!unit.AI_Kukri_ThrowCheck_Cooldown) {
        unit.Start_AI_Kukri_ThrowCheck_CoolDown();
        const Vec2 here = unit.MidPoint->position().xy();
        if (GameManager::instance->GetEnemyUnitsInThisArea(here, kukri_elbow_room, unit.MyUnitData->Team).empty()) reach = long_distance;
    }
    return unit.Kukri_Throw_Passive_IsInCooldown ? reach : unit.AI_CurrentRange_Stored;
}

// Later rules overrule earlier ones.
void chooseDistance(Unit& unit) {
    const float usual = unit.AI_CurrentRange_Stored;
    // A reference to the unit's field, so each change of reach below is at once a change of
    // AI_CurrentRange. Starting from the stored range keeps the last step's special reach from
    // lingering.
    float& reach = unit.AI_CurrentRange = usual;
    // Raised for three seconds by AI_Get_Close_Timer. Until then nothing else counts, not even a
    // door.
    if (unit.AI_Getting_Close) {
        reach = close_distance;
        return;
    }
    if (minds(unit, unit.DetectedDoor)) return;

    const bool strikesHard = unit.Can_Strong && !unit.AI_StrongAttack_IsInCooldown;
    const bool throws = !unit.Can_Not_Use_ThrowingWeapon && unit.ThrowingWeapon && unit.ThrowingWeapon->MyItemData && !unit.isDoppel;
    // A habit that concerns the unit but isn't ready sets the reach back to usual, and so cancels
    // the rows above it. One that can puke now gets 0.7 from the first row, but if it also carries
    // something to throw and that is in cooldown, the last row makes it the usual range again.
    const struct {
        bool concerns, ready;
        float distance;
    } habits[] = {
        {unit.PukeEnabled, strikesHard, puke_distance},
        {unit.isNemesis && unit.Tentacle_Activated, strikesHard, puke_distance},
        {unit.isWolf, strikesHard, wolf_leap},
        {unit.CanLaser, unit.Can_Strong, laser_distance},
        {unit.AI_LongRangeStrongAttack, strikesHard, long_distance},
        {unit.AI_InfiniteLongRangeStrongAttack, strikesHard, any_distance},
        {throws, !unit.AI_Throw_Is_In_Cooldown, long_distance},
    };
    for (const auto& habit : habits)
        if (habit.concerns) reach = habit.ready ? habit.distance : usual;

    // The timer raises AI_Getting_Close, so the next steps leave by the early return above and
    // keep the reach at 0.2.
    if (unit.Can_Strong && unit.Current_Target && (unit.AI_Get_Close_To_Target_WhenCanStrong || holds(unit, &ItemData::Dual_Pistol))) {
        unit.AI_Get_Close_Timer();
        reach = unit.Can_Not_Use_StrongAttack ? usual : close_distance;
    }
    if (unit.Can_Strong && holds(unit, &ItemData::StrongAttack_Is_CloseRanaged)) reach = arm_length;
    // Worked out from the stored range, so whatever the rules above have put into reach is lost.
    if (holds(unit, &ItemData::Kukri)) reach = kukriDistance(unit);
    // It can only shorten: a reach of 1.25 becomes 0.2, while an arm's length of 0.1 stays as it
    // is.
    if (unit.AI_Attack_Is_Heal) reach = std::min(reach, close_distance);   // with a gun, too, she helps only those beside her
}

// --- with what

void considerOtherWeapon(Unit& unit) {
    if (unit.AI_WeaponSwap_IsInCooldown || !unit.Current_Target) return;
    const auto isWeapon = [](const Shared<Item>& item) { return item && item->MyItemData; };
    // Both slots and the next weapon must hold an item with data, as the lines below read it
    // unasked. These early returns start no cooldown, so the next step asks again.
    if (!isWeapon(unit.Weapon_0) || !isWeapon(unit.Weapon_1) || !isWeapon(unit.NextWeapon)) return;
    const ItemData& other = *unit.NextWeapon->MyItemData;
    if (other.isFist || unit.Weapon_0 == unit.Weapon_1) return;

    // The last rule that fits wins. With a blade in hand, a gun as the other weapon and the target
    // at 0.2, the chance is 66 instead of 33; a robot has 75 in any case, even with bare fists.
    float chance = holds(unit, &ItemData::isFist) ? 100 : swaps;
    if (distance(unit, *unit.Current_Target) < close_for_guns && holds(unit, &ItemData::Melee) && !other.Melee) chance = swaps_for_close_target;
    if (unit.isRobot) chance = robot_swaps;
    if (succeeds(chance)) unit.Swap_Weapon();
    // Started whether it swapped or not. Otherwise the dice would fall at each step, and even 33
    // percent would soon come true.
    unit.AI_SwapCooldown();
}

void sortGear(Unit& unit) {
    if (!unit.isCompanion || unit.Can_Not_Use_Gear || !unit.AI_ChangedInGearOrInventory || unit.AI_AutoEquip_IsInCooldown) return;
    unit.AI_AutoEquipCooldown();
    unit.AI_AutoEquipGears();
    // Lowered last, so that a change reported during the equipping doesn't set off another round.
    unit.AI_ChangedInGearOrInventory = false;
}

void giveMedicine(Unit& unit) {
    if (!unit.isMedic_AI || !unit.Current_Fav || !unit.Current_Fav->MyItemData || unit.Current_Fav->CurrentCooldown > 0) return;
    // The radar's own list, not a copy: the erased and sorted entries stay so for whoever reads it
    // next.
    std::vector<Ref<Unit>>& friends = unit.MyRadar->Ally;
    std::erase(friends, nullptr);
    if (friends.size() > 1) unit.MyRadar->Sort(SortType::LowestHP_Ally);
    // Only the first friend counts. If he stands 0.2 away or farther, nobody is treated, and a
    // medic without friends doesn't treat herself either.
    if (friends.empty() || distance(unit, *friends.front()) >= medicine_distance) return;
    const auto isHurt = [](const Unit& one) { return healthShare(one) < needs_medicine; };
    if (isHurt(*friends.front()) || isHurt(unit)) unit.Use_Fav();
}

// --- whom

void calmDown(Unit& unit) {
    // Outside a fight the order is left alone, so that a unit on its way to its master isn't told
    // to idle.
    if (!unit.InCombat) return;
    unit.Current_Target = nullptr;
    unit.CombatTimer = 0;
    unit.AI_Order_Idle();
}

// Her attack heals, so she aims at friends, and at her master above all.
void chooseWhomToHeal(Unit& healer) {
    std::vector<Ref<Unit>>& friends = healer.MyRadar->Ally;
    std::erase(friends, nullptr);
    // Two orders in a row: the second overwrites the target of the first, so a master, if there is
    // one, wins over the first friend. With neither, the old target stays.
    if (!friends.empty()) healer.AI_Order_AttackTarget(friends.front());
    if (healer.Master_To_Defend) healer.AI_Order_AttackTarget(healer.Master_To_Defend);
    if (!healer.Can_Strong || healer.HealerStrongEnemySearchTriggered) return;
    // Started before the search, so a search that finds nobody also costs the four seconds.
    healer.Start_HealerStrongEnemySearch_Timer();
    if (!GameManager::instance->GetEnemyUnitsInThisArea(healer.position().xy(), healer_strikes_within, healer.MyUnitData->Team).empty()) healer.StrongAttack();
}

// It stays with an enemy for a while, and the player draws them from time to time.
void chooseTarget(Unit& unit) {
    if (unit.AI_Attack_Is_Heal && unit.InCombat) return chooseWhomToHeal(unit);
    std::vector<Ref<Unit>>& enemies = unit.MyRadar->Enemy;
    std::erase(enemies, nullptr);
    if (enemies.size() > 1) unit.MyRadar->Sort(SortType::Closest);   // which also forgets the dead, perhaps all of them
    // Asked after the sorting, because that may have emptied the list.
    if (enemies.empty()) {
        // Without enemies a unit that was sent somewhere walks on; calmDown would replace its
        // order by idle.
        if (unit.Current_AI_Order == AI_Order_State::GoToDestination) return;
        calmDown(unit);
        if (unit.Basic_Talk) unit.Conv_Available_Check();
        return;
    }
    // The target is kept, but the order is given again, since an earlier step may have turned it
    // into idle or into going to the master.
    if (unit.NoNewTargetIsInCooldown) {
        if (!unit.Current_Target) return;
        unit.AI_Order_AttackTarget(unit.Current_Target);
        return unit.Goto_Combat_State();
    }
    const Ref<Unit> player = thePlayer();
    // The player must already be known as an enemy; then he is picked in a third of the choices
    // even if others are closer. Otherwise the closest one is taken.
    const bool drawn = unit.MyRadar->KnowsEnemy(player) && succeeds(drawn_by_player) && !unit.Frenzyed;
    unit.AI_Order_AttackTarget(drawn ? player : enemies.front());
    unit.No_New_Target_Timer();
}

// For the simple AI: the first in the radar's list, unsorted and chosen anew at each step, with no
// pause that ties it to one enemy.
void attackFirstEnemy(Unit& unit) {
    std::vector<Ref<Unit>>& enemies = unit.MyRadar->Enemy;
    std::erase(enemies, nullptr);
    if (enemies.empty()) calmDown(unit);
    else unit.AI_Order_AttackTarget(enemies.front());
}

// --- its master

float howFarFromMaster(const Unit& unit, float way) {
    // The result is how far it may stray before it is called back. In a fight at distance 1 it
    // stays if its strong blow is ready (1.5) but comes back if not (0.75). Beyond 1.35 it must
    // come back to 0.1, whatever it has ready.
    if (!unit.InCombat) return stays_near;
    if (way > lost) return comes_back_to;
    return unit.Can_Strong ? strikes_near : fights_near;
}

void comeAlong(Unit& unit, float way) {
    const Unit& master = *unit.Master_To_Defend;
    unit.Far_Distance = howFarFromMaster(unit, way);
    const bool isBrought = (unit.isCompanion && unit.CompanionActivated_) || (unit.Controlled && unit.Master_To_Defend == thePlayer());
    // The orders walk only to the left or right, so a master who is more than 2.5 higher or lower
    // couldn't be reached on foot.
    if (isBrought && (way > left_behind || std::abs(master.position().y - unit.position().y) > left_above)) {
        standBeside(unit, master);
        // With its target and radar kept, it would set off again towards the enemies it has just
        // been taken away from.
        unit.Current_Target = nullptr;
        unit.MyRadar->ResetRadar();
    }
    // This replaces the attack order that chooseTarget has just given. After it was brought to
    // him, way still holds the old distance, so the order is given then too; AI_Order_Loop drops
    // it once the unit is within Far_Distance.
    if (way > unit.Far_Distance) unit.AI_Order_GoToMaster();
}

void defendMaster(Unit& unit) {
    if (!isAlive(unit.Master_To_Defend) || unit.This_Unit_Is_Hacked) return;
    // A unit that can't move counts as standing at 0, so it is never called back and avenges its
    // master from wherever it stands.
    const float way = unit.Can_Not_Move ? 0 : distance(unit, *unit.Master_To_Defend);   // before it is brought to him
    if (!unit.Can_Not_Move) comeAlong(unit, way);
    const Ref<Unit> attacked = unit.Master_To_Defend->Recently_Attacked_Unit;
    // Whoever is already fighting keeps his own target. The unit itself is ruled out in case its
    // master has hit it.
    if (unit.AI_Attack_Is_Heal || unit.InCombat || !isAlive(attacked) || attacked == Ref<Unit>(&unit)) return;
    if (way < avenges_within && attacked->MyUnitData->Team != unit.MyUnitData->Team) unit.AI_Order_AttackTarget(attacked);
}

// --- stepping back

void considerRetreat(Unit& unit) {
    if (unit.No_Retreat || (unit.Can_Strong && unit.AI_Get_Close_To_Target_WhenCanStrong)) return;
    // Reloading is the moment to step back, so it waits for neither pause.
    if (unit.Reloading) unit.TacticalRetreat_Cooldown = unit.TacticalRereat_Checking_Cooldown = false;
    if (unit.TacticalRereat_Checking_Cooldown) return;
    const bool fightsUpClose = holds(unit, &ItemData::isShotgun) || holds(unit, &ItemData::Melee);
    if (unit.CurrentState == UnitState::Charging || fightsUpClose || !unit.Current_Target || unit.Can_Not_Move) return;
    // The old check may still be counting although its flag was lowered above. Left running, it
    // could end the new pause too early.
    unit.TacticalReatreat_CheckingCo.stop();
    unit.TacticalReatreat_CheckingCo = unit.TacticalRetreatf_CheckingCooldownf();

    const Unit& enemy = *unit.Current_Target;
    const bool isClose = distance(unit, enemy) < close_distance;
    const bool shootsBack = weaponInHand(enemy) && !weaponInHand(enemy)->Melee;
    const bool wants = unit.LikeToRunaway || succeeds(retreats);
    // Reloading next to an enemy, it steps back without any dice. Otherwise it takes the wish, no
    // pause, and an enemy who is close or shoots: one with a gun at 0.9 drives it back in half of
    // the checks. For a doppel closeness alone is no reason.
    if (unit.Reloading && isClose) unit.TacticalRetreat_Cooldown = false;
    else if (!wants || unit.TacticalRetreat_Cooldown || !((isClose && !unit.isDoppel) || shootsBack)) return;
    unit.Do_TacticalRetreat();
}

// --- abilities

struct Ability {
    bool Unit::* learned;
    // Null when the ability has no pause of its own; then only the look decides.
    bool Unit::* pause;
    void (Unit::*look)();   // whether it can be used now
    bool Unit::* ready;
    // Null when rest does the using as well, as WaitAndAIKineCooldown does.
    void (Unit::*use)(bool);
    Routine (Unit::*rest)();
};

// Tried from top to bottom, and one step may use several of them.
const Ability abilities[] = {
    {&Unit::Can_Kine, &Unit::AI_Kine_IsInCooldown, &Unit::KineAvailableCheck, &Unit::Can_Kine_AV, nullptr, &Unit::WaitAndAIKineCooldown},   // aims first
    {&Unit::Can_Doppel, nullptr, &Unit::Doppel_AV_Check, &Unit::Can_Doppel_AV, &Unit::Doppelganger, nullptr},
    {&Unit::Can_Control_Ability, &Unit::AI_Control_IsInCooldown, &Unit::Control_AV_Check, &Unit::Can_Control_AV, &Unit::Control_Ability, &Unit::WaitAndAIControlCooldown},
    {&Unit::Can_Prison, &Unit::AI_Prison_IsInCooldown, &Unit::Prison_AV_Check, &Unit::Can_Prison_AV, &Unit::Prison, &Unit::WaitAndAIPrisonCooldown},
    {&Unit::Can_ThunderStruck, &Unit::AI_Thunder_IsInCooldown, &Unit::ThunderStruckAVCheck, &Unit::Can_ThunderStruck_AV, &Unit::Thunderstruck, &Unit::WaitAndAIThunderCooldown},
    {&Unit::Can_Shield, &Unit::AI_Shield_IsInCooldown, &Unit::Shield_AV_Check, &Unit::Can_Shield_AV, &Unit::Shield_Ability, &Unit::WaitAndAIShieldCooldown},
    {&Unit::Can_Virus, &Unit::AI_Virus_IsInCooldown, &Unit::Virus_AV_Check, &Unit::Can_Virus_AV, &Unit::Virus, &Unit::WaitAndAIVirusCooldown},
};

void useAbilities(Unit& unit) {
    for (const Ability& ability : abilities) {
        // Asked again before each ability, because the one just used may have ended the fight or
        // blocked the rest.
        if (!unit.InCombat || unit.AbilityBlocked) return;
        if (!(unit.*ability.learned) || (ability.pause && unit.*ability.pause)) continue;
        (unit.*ability.look)();
        // The look leaves its answer in this flag, so it must not be read any earlier.
        if (!(unit.*ability.ready)) continue;
        if (ability.use) (unit.*ability.use)(true);
        if (ability.rest) (unit.*ability.rest)();
    }
}

// --- one step

void think(Unit& unit) {
    // The reach is chosen with the target of the last step. defendMaster has to come after
    // chooseTarget, since its order to follow must outweigh the attack, and considerRetreat needs
    // the target that is settled by then.
    chooseDistance(unit);
    considerOtherWeapon(unit);
    sortGear(unit);
    giveMedicine(unit);
    chooseTarget(unit);
    stalkPlayer(unit);
    defendMaster(unit);
    considerRetreat(unit);
    useAbilities(unit);
}

void step(Unit& unit) {
    const bool onItsWay = unit.Current_AI_Order == AI_Order_State::GoToDestination;
    if ((unit.isGhost || unit.isDummy) && !onItsWay) return;
    // While somebody talks or an animation plays, it makes no choices, but a walk already ordered
    // goes on, so it still arrives.
    if (GameManager::instance->PlayerIsTalking || unit.DoingCustomAnim || !unit.Can_Control || unit.Prisoned) {
        if (onItsWay) unit.AI_Order_Loop();
        return;
    }
    unit.TryBlink();
    if (unit.MyAI == AI::Simple) attackFirstEnemy(unit);
    if (unit.MyAI == AI::Zombie) think(unit);
    // Acts on what was decided a moment ago, and carries out orders given from elsewhere whatever
    // the kind of AI.
    unit.AI_Order_Loop();
}

}  // namespace

void Unit::Start_AI() {
    if (!MyUnitData->Alive || !object().isActive()) return;
    if (AI_Loop_Running && CR_AI_Loop) return logWarning("<color=red>경고</color> 더블 AI Loop? : " + name());
    // A loop that still waits to meet the player has a handle but no raised flag, so it passes the
    // test above and must be ended here, or there would be two.
    Stop_AI();
    Routine loop = AI_Loop();
    // The call runs the loop up to its first real wait, which can include a whole step. An order
    // in that step may reboot the AI, and as Stop_AI has just emptied the handle, a filled one
    // means that a newer loop exists.
    if (CR_AI_Loop) loop.stop();   // its first step has already started it anew
    else CR_AI_Loop = loop;
}

void Unit::Stop_AI() {
    // A stopped loop never gets to its own last lines, so the flag is lowered here. Order and
    // target are kept, and a restarted loop goes on with them.
    AI_Loop_Running = false;
    CR_AI_Loop.stop();
}

void Unit::Reboot_AI() {
    Stop_AI();
    Start_AI();
}

Routine Unit::AI_Loop() {
    co_await until([this] { return meetPlayer(*this); }, seconds(waking_check_seconds));
    if (canStalkPlayer(*this)) MyRadar->Detected(thePlayer());
    // A unit that was sent somewhere leaves without the random delay.
    if (Current_AI_Order != AI_Order_State::GoToDestination) co_await seconds(Random::whole(0, longest_start_delay));

    AI_Loop_Running = true;
    while (MyUnitData->Alive) {
        guarded(*this, "AI", [this] { step(*this); });   // one failed idea must not freeze it for good
        co_await seconds(step_seconds);
    }
    // Reached only through death. A loop that was merely stopped leaves its unit among the
    // ActiveAgents.
    AI_Loop_Running = false;
    std::erase(GameManager::instance->ActiveAgents, Ref<Unit>(this));
}

void Unit::Do_TacticalRetreat() {
    // Ends the pause of an earlier retreat, so that the new one counts from now.
    TacticalRetreatCo.stop();
    TacticalRetreatCo = TacticalRetreatf();
}
