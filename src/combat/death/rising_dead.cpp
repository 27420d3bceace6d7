// Bodies that don't just lie there: roaches crawl out of them, masters raise them, a virus or a prison passes on to others.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/death/death_private.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/drawing/sprite_renderer.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float virus_reach = 0.4f, tentacle_seconds = 20;
constexpr float virus_elite = 0.002f, virus_boss = 0.004f;     // poison damage, for good

constexpr float twin_heal = 0.15f;                             // of the player's missing health
constexpr float prison_cooldown_cut = 0.15f, prison_damage = 0.08f;   // the second of the victim's full health
constexpr float prison_reach = 0.3f, prison_throws = 50, prison_across = 60, prison_up = 150;
constexpr float vampire_elite = 0.001f, vampire_boss = 0.002f;
constexpr float next_prison_reach = 0.2f;

// Looks at the class alone, so a big boy can pass. canBeRaised excludes him separately,
// riseAsZombie doesn't.
bool isOrdinary(const Unit& unit) { return unit.MyUnitData->MyEnemyClass == EnemyClass::Normal; }

// Both pieces go into the bag before the zombie chooses what to wear. The hair is copied only if
// both of them have some.
void dressLike(Unit& zombie, const Unit& victim) {
    if (victim.Helmat) zombie.AddItem(victim.Helmat);
    if (victim.Outfit) zombie.AddItem(victim.Outfit);
    zombie.AI_AutoEquipHelmat();
    zombie.AI_AutoEquipOutfit();
    if (!victim.Hair || !zombie.Hair) return;
    zombie.Hair->sprite = victim.Hair->sprite;
    zombie.Hair->color = victim.Hair->color;
}

void growTentacle(Unit& victim, Unit& master) {
    if (victim.isRobot || master.VirusTentacle_IsInCooldown) return;
    // Starts before the summoning, so the cooldown is spent even if no tentacle comes.
    master.Start_VirusTentacle_Cooldown();
    GameManager& game = *GameManager::instance;
    const Ref<Unit> tentacle = game.SummonUnit(game.VirusTentacle, victim.position().xy(), &master);
    if (!tentacle) return;
    showAt(victim.position().xy(), &NamedEffects::CorpseEXP);
    // With both limits equal the lifetime isn't left to chance. The victim's full health is added
    // to the tentacle's own, 100 + 300 = 400, while its damage ratio is replaced by the victim's.
    tentacle->LifeTime_Min = tentacle->LifeTime_Max = tentacle_seconds;
    tentacle->MyUnitData->Origin_Max_HP += victim.Current_Max_HP;
    tentacle->MyUnitData->Origin_DMG_Ratio = victim.Current_DMG_Ratio;
    tentacle->Destroy_OnDeath = true;
}

// Enemies are judged from the master's team, around the victim's place. The victim may still be
// found there and is taken out, so that it is neither hurt nor caught again.
std::vector<Ref<Unit>> enemiesOfMaster(const Unit& master, const Unit& victim, float reach) {
    std::vector<Ref<Unit>> enemies = GameManager::instance->GetEnemyUnitsInThisArea(victim.position().xy(), reach, master.MyUnitData->Team);
    std::erase(enemies, Ref(const_cast<Unit*>(&victim)));
    return enemies;
}

void burstPrison(Unit& victim, Unit& master) {
    thePlayer()->ReduceCurrentAbilityCooldown(prison_cooldown_cut);
    // Worked out once and dealt in full to each enemy: a victim with 500 full health gives 40
    // before strengthening. The cooldown cut above goes to the player, whoever the master is.
    const float damage = strengthened(&master, prison_damage * victim.Current_Max_HP, DamageType::Physical, DamageSort::Ability);
    showAt(middleOf(victim), &NamedEffects::PrisonExplosion);
    for (Ref<Unit> enemy : enemiesOfMaster(master, victim, prison_reach)) {
        // Those without health left are passed over. About half of the rest are thrown, each with
        // its own coin for the direction.
        if (enemy->MyUnitData->Current_HP <= 0) continue;
        hurt(enemy, damage, &master, {.type = DamageType::Physical, .sort = DamageSort::Ability, .from = middleOf(victim)});
        if (succeeds(prison_throws)) enemy->Launched_Into_Sky(flipCoin() ? "RIGHT" : "LEFT", prison_across, prison_up);
    }
}

void catchNext(const Unit& victim, Unit& master) {
    std::vector<Ref<Unit>> free = enemiesOfMaster(master, victim, next_prison_reach);
    std::erase_if(free, [](Ref<Unit> enemy) { return enemy->Prisoned; });
    // Has to be checked before the search, which would have no element to return. Of several
    // equally near the first is taken.
    if (free.empty()) return;
    const auto nearest = std::ranges::min_element(free, {}, [&](Ref<Unit> one) { return distance(*one, victim); });
    const BuffManager& buffs = *BuffManager::instance;
    (*nearest)->AddBuff(master.isPlayer ? buffs.Prison_1 : buffs.Prison_2, &master);
}

}  // namespace

void releaseRoaches(Unit& victim) {
    if (!victim.RoachInfested || !SceneLoader::instance) return;
    // The list is emptied before the loop, so a second call releases nothing again. The scene was
    // checked before that, or the roaches would be lost from the list without being freed.
    for (Ref<Unit> roach : std::exchange(victim.InfesterRoachs, {})) {
        if (!roach) continue;
        // Leaves the victim first, because the scale and rotation below are relative to the
        // parent. Initializing comes last, when the roach no longer counts as a dummy or ghost.
        roach->object().setParent(SceneLoader::instance->Unit_Box);
        roach->isDummy = roach->isGhost = false;
        roach->object().setLocalScale({1, 1, 1});
        roach->object().setLocalRotation({});
        GameManager::instance->InitializeThisUnit(roach);
    }
}

// The first test is about the victim alone, the second about what the killer is able to do now,
// about rank and size, and about whether the story still waits for this body.
bool canBeRaised(const Unit& victim, const Unit& killer) {
    if (isOnPlayersSide(victim) || victim.CanNotBeNecroed || victim.isDoppel || victim.isRobot || victim.isEseential || victim.ReallyReadyToDie || victim.Necroed)
        return false;
    return !killer.Necro_IsInCooldown && killer.Current_NecroRatio > 0 && isOrdinary(victim) && !victim.isBigBoy && !isAwaitedByStory(victim);
}

// The victim dies properly first, in its record, for the GameManager and in its animation, and
// only then does the same body begin to rise for the killer.
void raise(Unit& victim, Unit& killer) {
    victim.MyUnitData->Alive = false;
    GameManager::instance->This_Unit_Is_Dead(&victim);
    if (!victim.NoDeathAnim) {
        victim.BirthAnimationDone = true;
        victim.ChangeState(UnitState::Death, true);
    }
    victim.Necroing = true;
    victim.Necro(&killer);
}

// Unlike raise this summons a new unit. NO_LOOT keeps the copied clothes from being found a second
// time, and the zombie itself can't be raised again. The victim's FlipPart goes off only once the
// zombie is there.
void riseAsZombie(Unit& victim, Unit& killer) {
    if (isOnPlayersSide(victim) || !victim.isHuman || victim.isEseential || !isOrdinary(victim)) return;
    GameManager& game = *GameManager::instance;
    const Ref<Unit> zombie = game.SummonUnit(game.Walker, victim.position().xy(), &killer);
    if (!zombie) return;
    dressLike(*zombie, victim);
    zombie->NO_LOOT = zombie->CanNotBeNecroed = true;
    showAt(victim.position().xy(), &NamedEffects::CorpseEXP);
    if (victim.FlipPart) victim.FlipPart->setOn(false);
}

// It spreads if somebody who gave the victim a buff has level 3 of the ability; the first such giver counts. What spreads belongs to
// whoever struck the last blow.
void spreadVirus(Unit& victim, Unit& killer) {
    if (!victim.VirusInfected) return;
    const auto spreads = [](const Shared<Buff_Use>& buff) { return buff->FromUnit && buff->FromUnit->Virus_Lv3_Enabled; };
    const auto found = std::ranges::find_if(victim.Buffs, spreads);
    if (found == victim.Buffs.end()) return;
    // Kept apart from the buff list, so that later changes to the list don't matter.
    const Ref<Unit> source = (*found)->FromUnit;

    for (Ref<Unit> one : GameManager::instance->GetAllyUnitsInThisArea(victim.position().xy(), virus_reach, victim.MyUnitData->Team_Stored))
        if (one != &victim) one->AddBuff(BuffManager::instance->Virus5x, &killer);
    showAt(middleOf(victim), &NamedEffects::VirusExpSmall);

    // Level 5 counts only on top of level 4. Its gain goes into the source's lasting figures, so
    // UpdateStat has to follow.
    if (!source->Virus_Lv4_Enabled) return;
    growTentacle(victim, *source);
    if (source->Virus_Lv5_Enabled) source->MyUnitData->Origin_PoisonDMGRatio += byRank(victim, virus_elite, virus_boss);
    std::erase(source->Infected, Ref(&victim));
    source->UpdateStat();
}

// Each ability of the master is checked by itself, so several can act on one death. The twin
// prison heals the player, whoever the master is: with 200 health missing, by 30.
void breakPrison(Unit& victim) {
    if (!victim.Prisoned || !victim.PrisonFromUnit) return;
    Unit& master = *victim.PrisonFromUnit;
    if (master.Twin_Prison_Enabled) {
        const Ref<Unit> player = thePlayer();
        player->TakeHeal(twin_heal * missingHealth(*player), player);
        showOn(player, &NamedEffects::HealFX);
    }
    if (master.Explosive_Prison_Enabled) burstPrison(victim, master);
    if (master.PrisonVamp_Enabled) master.MyUnitData->Origin_Ability_Damage_Multiplier_ += byRank(victim, vampire_elite, vampire_boss);
    if (master.Ultimate_Prison_Enabled) catchNext(victim, master);
}
