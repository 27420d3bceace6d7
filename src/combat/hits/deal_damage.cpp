// One hit from start to end: what it is worth, what it does to its target, and what is seen and heard of it.
#include "buffs/buff_manager.h"
#include "buffs/running_buffs.h"
#include "combat/hits/deal_damage_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Carries one hit from its worth to its last echo. Do settles the damage, lets table rows change
// it step by step, passes it to the target's TakeDamage, and then hands the same Strike to the
// helpers for rage, effects, pushes, launches, buffs and sounds. Those helpers run after the
// damage, so they see the target as the blow left it, perhaps dead. A hit refused by cannotHit
// sets off none of this.
constexpr float players_strong_attack = 1.25f;
constexpr int report_until_kills = 5;
constexpr float companion_report = 0.5f;
constexpr float close_rage = 0.5f, far_rage = 0.25f, close_rage_share = 0.05f, far_rage_share = 0.025f;   // the shares: of what a strong attack costs
constexpr float crit_push = 40, usual_push = 45, push_of_the_dead = 0.5f;
constexpr float odd_buff_chance = 25;   // percent
constexpr float fear_below = 0.5f;      // share of the health

void give(Unit& unit, Ref<Buff> buff, Unit& from) { unit.AddBuff(buff, &from); }

// Elites and bosses neither hurt their own people nor are hurt by them.
bool cannotHit(const Unit& target, const Unit& source) {
    // A dodging or tumbling player is missed by everybody, whatever the team; the line below only
    // concerns elites and bosses.
    if (target.isPlayer && (target.Dodging || target.CurrentState == UnitState::Tumbling)) return true;
    return (isEliteOrBoss(source) || isEliteOrBoss(target)) && target.MyUnitData->Team == source.MyUnitData->Team;
}

// Whoever vanishes so has not died.
void turnIntoZombie(Unit& unit) {
    if (!unit.isHuman || isOnPlayersSide(unit) || unit.isEseential || !unit.MyUnitData->Alive) return;
    if (isAwaitedByStory(unit)) return showWord(unit, &NamedTexts::Immune);
    // The place is read before the unit is made dead, so that effect and zombie both appear where
    // it stood.
    const Vec2 place = unit.position().xy();
    unit.MakeItDead();
    PoolerManager::instance->Summon_FX(PoolerManager::instance->CorpseEXP, place);
    if (const Ref<Unit> zombie = Random::pick(GameManager::instance->Mutagen_Possible_Zombies)) GameManager::instance->SummonUnit(zombie, place, nullptr);
}

// Runs the rows whose step lies between from and to, both included; a row without a flag runs for
// every effect.
void runRows(Strike& strike, int from, int to) {
    // The list is built once, at the first call. The stable sort matters: within one step weapon
    // rows stay ahead of perk rows, and each keeps the order of its own table.
    static const std::vector<StrikeRow> all = [] {
        std::vector<StrikeRow> rows;
        for (const StrikeRow& row : weaponRows()) rows.push_back(row);
        for (const StrikeRow& row : perkRows()) rows.push_back(row);
        std::ranges::stable_sort(rows, {}, &StrikeRow::step);
        return rows;
    }();
    for (const StrikeRow& row : all)
        if (row.step >= from && row.step <= to && (!row.flag || strike.effect.*row.flag)) row.change(strike);
}

// Rates of zero or less count as not set. For a player, a reduction of 0.3 with a multiplier of 2
// gives 0.7 * 2 = 1.4 of the damage; others know only their own reduction. A reduction of 1 or
// more leaves 0, never a negative share that would heal.
float shareTaken(const Deal_Damage& effect, const Unit& target) {
    const auto left = [](float reduction) { return 1 - std::min(reduction, 1.f); };
    const float players = effect.Player_DamageTaken_Mulitplier > 0 ? effect.Player_DamageTaken_Mulitplier : 1;
    if (!target.isPlayer) return effect.NotPlayer_DamageTaken_ReductionRate > 0 ? left(effect.NotPlayer_DamageTaken_ReductionRate) : 1;
    return (effect.Player_DamageTaken_ReductionRate > 0 ? left(effect.Player_DamageTaken_ReductionRate) : 1) * players;
}

void hurt(Strike& strike) {
    const Deal_Damage& effect = strike.effect;
    strike.target.TakeDamage(strike.damage, effect.DT, effect.DS, &strike.source, strike.impact, strike.origin, strike.crit, strike.penetration, strike.backstab,
                             strike.special, weaponInHand(strike.source));
}

// The game watches how hard the player's side hits.
void reportDamage(Unit& source) {
    // The player is watched only until his fifth kill, a companion for good but at half weight: a
    // bonus of 40 percent is reported as 0.4 for the player and 0.2 for the companion.
    const bool watched = (source.isPlayer && source.CurrentKillCount < report_until_kills) || source.isCompanion;
    if (!watched || source.AI_DMGReported) return;
    GameManager::instance->ReportDMG(source.GiveMe_ALL_BONUS_DMG_BOOST_Percentage() * 0.01f * (source.isCompanion ? companion_report : 1));
    source.Start_WaitAndReportAgain();
}

void gatherRage(const Strike& strike) {
    Unit& source = strike.source;
    // A strong attack earns no rage, so it can't help to pay for the next one.
    if (strike.effect.DoNotGenerateRage || source.CurrentState == UnitState::Attacking_Strong) return;
    const bool close = holds(source, &ItemData::Melee) || holds(source, &ItemData::isShotgun);
    // With scaling, a cost of 200 brings 10 for a close hit and 5 for a far one, so 20 or 40 hits
    // earn it back however high the cost. Without it the gain is flat.
    source.Generate_Rage(source.Do_ScaleWithPlayer ? source.Current_Rage_Cost * (close ? close_rage_share : far_rage_share) : close ? close_rage : far_rage);
}

void show(const Strike& strike) {
    const Deal_Damage& effect = strike.effect;
    Unit& target = strike.target;
    PoolerManager& pool = *PoolerManager::instance;
    if (effect.isTentacle) pool.Summon_FX(target.DamagedFX_Big, target.MidPoint->position().xy());
    if (const Ref<CameraManager> camera = CameraManager::instance; camera && !effect.NoCamShake && &strike.source == thePlayer().get()) {
        if (effect.isMelee) camera->CamShake_Punch_x2();
        else camera->CamShake_Punch();
    }
    pool.Summon_FX(strike.crit ? effect.HitEffect_Crit : effect.HitEffect, strike.impact);
    // This drag goes away from the attacker by position and comes on top of whatever push adds
    // later.
    if (strike.crit && effect.isMelee) target.Dragged(target.position().x > strike.source.position().x ? crit_push : -crit_push);
}

void push(const Strike& strike) {
    const Deal_Damage& effect = strike.effect;
    const Unit& source = strike.source;
    // A chance of 1 or more pushes without a roll.
    if (effect.Push_Chance < 1 && !Orvik_ChanceMaker::GetThisChanceResult(effect.Push_Chance)) return;
    if (source.CurrentState == UnitState::Attacking_Strong && holds(source, &ItemData::Dual_Pistol)) return;
    float force = effect.Custom_Push_Force == 0 ? usual_push : effect.Custom_Push_Force;
    // The damage has been dealt by now, so a target killed by this very hit slides half as far:
    // 22.5 instead of the usual 45.
    if (!strike.target.MyUnitData->Alive) force *= push_of_the_dead;
    if (!source.LookingRight) force = -force;
    // Direction comes from where the source looks, not from where the target stands. The three
    // flags add up: both pushes together give 90 at the usual force, while one push and the drag
    // cancel out.
    if (effect.Push_FromOriginPosition) strike.target.Dragged(force);
    if (effect.Push_FromUnitPosition) strike.target.Dragged(force);
    if (effect.Drag_FromUnitPosition) strike.target.Dragged(-force);
}

void launch(const Strike& strike) {
    const Deal_Damage& effect = strike.effect;
    Unit& target = strike.target;
    // Here a chance of 0 means that none was set, and the launch goes ahead without a roll.
    if (effect.Launched_Chance > 0 && !Orvik_ChanceMaker::GetThisChanceResult(effect.Launched_Chance)) return;
    const auto fly = [&](bool right, float across, float up) { target.Launched_Into_Sky(right ? "RIGHT" : "LEFT", across, up); };
    const float x = target.position().x;
    // Each kind picks its side differently: away from the shooter, away from the origin of the
    // blast, or the way the source looks.
    if (effect.RPG_Launch_Into_Sky) fly(x > strike.source.position().x, 50, 100);
    if (effect.Dynamite_Launch_Into_Sky) fly(strike.origin.x < x, 70, 170);
    if (effect.Custom_Launch_Into_Sky) {
        fly(strike.source.LookingRight, effect.Custom_Launch_XForce, effect.Custom_Launch_YForce);
        give(target, effect.OnHitBuff_OnLaunch, strike.source);
    }
    if (effect.BruteCharge_Launch_Into_Sky) fly(strike.source.LookingRight, 70, 170);
}

bool hasAbility(const Unit& unit) {
    return unit.Can_PhaseShfit || unit.Can_Prison || unit.Can_Control_Ability || unit.Can_Doppel || unit.Can_Kine || unit.Can_ThunderStruck || unit.Can_Virus ||
           unit.Can_Shield || unit.Can_TimeDilation;
}

void giveOnHitBuff(const Strike& strike) {
    const Deal_Damage& effect = strike.effect;
    Unit& target = strike.target;
    if (!effect.OnHitBuff) return;
    // This comes before the roll at the end, so a target with an ability gets the buff for
    // certain, whatever OnhitApplyChance says.
    if (effect.isEMP && hasAbility(target)) {
        give(target, effect.OnHitBuff, strike.source);
        return give(target, BuffManager::instance->Electricuted, strike.source);
    }
    if (effect.isFlashBang) {
        // Flashbangs skip the roll as well. The player gets a white screen and Stun_2 in place of
        // the effect's own buff.
        if (!target.isPlayer) return give(target, effect.OnHitBuff, strike.source);
        if (UIManager::instance) UIManager::instance->WhiteOut();
        return give(target, BuffManager::instance->Stun_2, strike.source);
    }
    if (effect.OnhitApplyChance >= 100 || succeeds(effect.OnhitApplyChance)) give(target, effect.OnHitBuff, strike.source);
}

void giveBuffs(const Strike& strike) {
    const Deal_Damage& effect = strike.effect;
    Unit &target = strike.target, &source = strike.source;
    giveOnHitBuff(strike);
    if (effect.isEMP && target.isRobot) {
        give(target, BuffManager::instance->Stun_3, source);
        give(target, BuffManager::instance->Electricuted, source);
    }
    for (Ref<Buff> buff : effect.ExtraOnhitDebuffs) give(target, buff, source);
    give(target, effect.OnHitBuff2, source);
    give(source, effect.OnHitBuff_Self, source);
    // Health is measured after the blow: a target brought from 60 to 45 percent is frightened by
    // this hit. The mark on the target keeps later hits from doing it again.
    if (effect.OnHitFear_ForSwarm && !target.Already_Swarm_Feared && healthShare(target) <= fear_below) {
        target.Already_Swarm_Feared = true;
        give(target, effect.OnHitFear_ForSwarm, source);
    }
}

void sound(const Strike& strike) {
    const Ref<SoundManager> sounds = SoundManager::instance;
    if (!sounds) return;
    if (strike.effect.Extra_OnhitSound) sounds->PlayThis(strike.effect.Extra_OnhitSound, strike.impact, 1);
    if (!strike.effect.Extra_OnhitSounds.empty()) sounds->PlayThis_Random(strike.effect.Extra_OnhitSounds, strike.impact, 1);
}

}  // namespace

void Deal_Damage::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS,
                     Melee_Special_Type MST) {
    if (!Target || !FromUnit) return;
    Unit &target = *Target, &source = *FromUnit;
    // With DirectedDMG the effect's own Damage is worked out through the source; otherwise the
    // caller's FromDMG is taken as it is.
    float worth = DirectedDMG ? source.Give_Me_FromDMG(Damage, DS, Crit, DT, WeaponType::None, nullptr) : FromDMG;
    // For the player a ratio of 2 becomes 2 * 1.25 = 2.5. It goes into the worth before the Strike
    // is made, so the rows already find it there.
    if (isStrongAttack) worth *= source.Current_StrongAttackDMGRatio * (source.isPlayer ? players_strong_attack : 1);
    if (cannotHit(target, source)) return;
    if (isMutagen) turnIntoZombie(target);

    Strike strike{*this, target, source, ImpactPosition, OriginPosition, Crit, worth, worth * DamageMultiplier, PEN, BS, MST};
    runRows(strike, 1, last_step_before_damage);
    // Taken after the first rows, so the target's share applies to everything they added.
    strike.damage *= shareTaken(*this, target);
    // A robot struck by such an effect is hurt even if NoDMG is set, and the rows and the report
    // of the other branch are skipped.
    if (OnlyDMG_Robot && target.isRobot) {
        hurt(strike);
    } else {
        runRows(strike, last_step_before_damage + 1, last_step_before_health);
        if (!NoDMG) hurt(strike);
        reportDamage(source);
        // Just one step runs here, after the blow, so its rows find the health that is left. They
        // run with NoDMG too.
        runRows(strike, last_step_before_health + 1, last_step_before_health + 1);
    }

    gatherRage(strike);
    show(strike);
    // The list is checked first, so that nothing is rolled or picked from an empty one.
    if (!TC_OnHitBuff.empty() && succeeds(odd_buff_chance)) give(target, Random::pick(TC_OnHitBuff), source);
    followUp(strike);
    push(strike);
    launch(strike);
    giveBuffs(strike);
    sound(strike);
    thunder(strike);
}

std::string Deal_Damage::Give_Me_Desc() {
    if (!Effect_Desc) return "";
    if (NoDMG) return "노데미지";
    const Translator& words = *Translator::instance;
    std::string text = words.TranslateThis_Data(Effect_Desc);
    // The number shown is the plain Damage, without DamageMultiplier or anything the source would
    // add.
    replaceAll(text, "[N]", Numbers::general(Damage));
    // The percent sign belongs to the pattern, so it is replaced too and ends up inside the
    // colour: a ratio of 0.35 reads as a white 35%.
    if (Effect_Desc->Has_LR) replaceAll(text, "[LR]%", "<color=white>" + Numbers::general(LaserChageRatio * 100) + "%</color>");
    // These are appended after the replacements, so an [N] or [LR]% in them would stay as written.
    for (Ref<StringData> more : {Effect_Desc2, Effect_Desc3})
        if (more) text += "\n\n" + words.TranslateThis_Data(more);
    return text;
}
