// Whether a unit dies, and everything that its death sets off. This runs in the middle of a hit, which goes on afterwards.
#include "combat/death/death_private.h"

#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/launch/charge.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "items/item_database.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/death_recap.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int scrap = 5, big_scrap = 10, elite_scrap = 13, boss_scrap = 20;
constexpr float flesh_chance = 20;                         // percent, for cannibals
constexpr float servants_reach = 2, cloth_reach = 0.5f, cloth_heal = 0.5f;
constexpr float doubles_outlive = 0.5f;                    // seconds
constexpr float frozen_pose = 0.01f;                       // of the usual speed

constexpr float parts_after_blast = 65, parts_otherwise = 25;   // percent
constexpr int animation_without_part = 5;
constexpr float blast_across = 70, blast_up = 170;
constexpr float weakest_push = 40, strongest_push = 70, close_by = 0.15f;

// Whoever runs short of something may find it on the next body; then nobody helps him again for a while.
constexpr int few_medkits = 9, few_rounds = 49;
// Each number is a roll of its own, so one body may give several times. Taken as plain
// percentages, at least one of the four rolls for rounds succeeds in about 40% of cases, and one
// of the three for medkits in about 12%.
constexpr float rounds_chances[] = {25, 12.5f, 6, 3}, medkit_chances[] = {7.5f, 3, 1.5f};
// With such a weapon in hand, leaveRounds returns before it starts the waiting time, so that isn't
// used up for nothing.
constexpr AmmoType never_in_need[] = {AmmoType::None, AmmoType::Missile, AmmoType::Grenade_40mm, AmmoType::Code};

// --- whether it dies

// The player can't die in the middle of a talk or a film.
bool isSpared(const Unit& unit) {
    return unit.isPlayer && storyHasTheScreen();
}

// Zealots' armour saves its wearer once in a fight, for a few seconds.
void resistDeath(Unit& unit) {
    // The armour works once until COLZealotPassive_Already_Triggered is cleared elsewhere. Blows
    // that follow while COLZealotPassive_Triggered is set still don't kill, because isDying tests
    // that flag on its own, even when this function returns early.
    if (!wears(unit.Outfit, &SpecialItems::isCOLZealotArmor) || unit.COLZealotPassive_Already_Triggered) return;
    unit.COLZealotPassive_Already_Triggered = true;
    unit.Start_COLZealotPassiveTimer();
    if (BuffManager::instance->ZealotBuff) unit.AddBuff(BuffManager::instance->ZealotBuff, &unit);
    if (FloatingTextManager::instance) FloatingTextManager::instance->DisplayThisText(Translator::instance->ResistDeath, unit.MidPoint->position());
}

// True when the death is to go on. Somebody spared is put back to 1 health, so that he is not left
// alive with none. Units that are Necroing are left as they are.
bool isDying(Unit& unit) {
    float& health = unit.MyUnitData->Current_HP;
    if (!unit.MyUnitData->Alive || health > 0 || unit.Necroing) return false;
    const bool spared = isSpared(unit);
    // In a story moment the armour isn't asked, so its single use isn't spent on a death that
    // couldn't happen anyway.
    if (!spared) resistDeath(unit);
    if (!spared && !unit.COLZealotPassive_Triggered) return true;
    health = 1;
    return false;
}

// --- at the blow

void tellPlayer(const Unit& victim, Ref<Unit> from, Ref<Unit> killer) {
    // The two arguments differ when a unit kills itself: killer is then empty and nobody's count
    // rises, while from still names the unit for the recap.
    const GameManager& game = *GameManager::instance;
    if (killer && isOnPlayersSide(*killer)) {
        ++thePlayer()->CurrentKillCount;
        if (UIManager::instance) UIManager::instance->DisplayKillCount();
    }
    if (victim.isPlayer && game.MyWHYDEAD_SYSTEM) game.MyWHYDEAD_SYSTEM->ReportKill(from);
}

// They came for a fight, and to see its end.
void stirTheCrowd(const Unit& victim) {
    const Ref<SoundManager> crowd = SoundManager::instance;
    if (!crowd) return;
    // A player who falls in a pit fight gets cheers and boos, a gladiator cheers alone.
    const bool playerFalls = victim.isPlayer && victim.MyUnitData->PitFighting;
    if (playerFalls || victim.isGladiator) crowd->PlayCheerSound();
    if (playerFalls) crowd->PlayBooSound();
}

void dismayServants(Unit& victim) {
    if (!victim.isServant && !victim.isCockQueen) return;
    // The victim is named as giver of both debuffs, while it still counts as alive.
    for (Ref<Unit> one : friendsAround(victim, servants_reach)) {
        one->AddBuff(BuffManager::instance->Fear_Of_Fire, &victim);
        one->AddBuff(BuffManager::instance->ServantDebuff, &victim);
    }
}

void dropScrap(Unit& victim) {
    if (isOnPlayersSide(victim) || victim.isEseential || victim.isDoppel) return;
    // Size matters for the Normal class alone: 5, or 10 for a big one. Higher classes go by rank,
    // with 13 and 20 handed to byRank. A CustomScrapDropz of 1 or more beats all of these, so an
    // elite with 3 drops 3.
    const int usual = victim.isBigBoy ? big_scrap : scrap;
    const int byRankOrSize = victim.MyUnitData->MyEnemyClass == EnemyClass::Normal ? usual : static_cast<int>(byRank(victim, elite_scrap, boss_scrap));
    victim.DropScrapz(victim.CustomScrapDropz >= 1 ? victim.CustomScrapDropz : byRankOrSize, false);
}

// Runs before experience is given and before This_Unit_Is_Dead, so those see the unit on its
// stored team and not on that of its controller.
void returnToItsSide(Unit& victim) {
    if (!victim.Controlled) return;
    if (victim.MyControlMaster && victim.MyControlMaster->Control_Ultimate_Enabled) victim.Control_Cursed = true;
    GameManager::instance->SwitchThisUnitTeam(&victim, victim.MyUnitData->Team_Stored);
    victim.ControledOnce = true;
}

void enrageCommander(Unit& victim) {
    const Ref<Unit> commander = victim.MyBestBattleCommander;
    // The flag on the commander keeps a second fallen follower from enraging him again while it is
    // set. Doubles don't count as followers.
    if (victim.isDoppel || !victim.Commanded || !commander || !commander->Perk_Status_BattleCommander_Master || commander->CommanderRageTriggered) return;
    commander->CommanderRageTriggered = true;
    commander->AddBuff(BuffManager::instance->CommanderRage, commander);
}

// Whoever marked the victim may mark the next one at once.
void freeMark(Unit& victim) {
    if (!victim.Marked) return;
    // The mark is looked up in the victim's own list, so this has to run before DeathCheck calls
    // RemoveAllBuffs. The giver may be gone, and then there is nobody to free.
    const auto mark = std::ranges::find_if(victim.Buffs, [](const Shared<Buff_Use>& buff) { return buff->BuffData->isMark; });
    if (mark == victim.Buffs.end() || !(*mark)->FromUnit) return;
    (*mark)->FromUnit->Mark_Restricted = false;
    (*mark)->FromUnit->MRT_Overrided = true;
}

// Whoever or whatever killed it: it lets go of all that it held, had or slowed.
void letGo(Unit& victim) {
    GameManager& game = *GameManager::instance;
    // Time that the player has slowed would otherwise stay slow after his death.
    if (victim.isPlayer && game.TimeDelayed) game.Test_Time_Normal();
    returnToItsSide(victim);
    enrageCommander(victim);
    freeMark(victim);
    showAt(middleOf(victim), victim.OnDeathFX);
    if (victim.Master_To_Defend) std::erase(victim.Master_To_Defend->MyMinions, Ref(&victim));
    victim.ReleaseKineObject();
    if (victim.LaserWeaponStack > 0) dropCharge(victim);
    // The doubles are given half a second to live and aren't ended here, so the list doesn't
    // change under the loop. Each takes itself off it in leaveMasters when it dies.
    for (Ref<Unit> copy : victim.MyDoppelz)
        if (copy) copy->Current_Life_Time = doubles_outlive;
}

// --- how it falls

void loseParts(Unit& victim, DamageSort sort) {
    // Each part has its own roll, so a body may lose several or none. Of four parts, a blast tears
    // off 2.6 on average and another blow 1.
    if (isOnPlayersSide(victim) || victim.isEseential) return;
    for (Ref<Object> part : victim.OnDeathLaunchGoreParts) {
        if (!part || !succeeds(sort == DamageSort::Explosion ? parts_after_blast : parts_otherwise)) continue;
        showAt(part->position().xy(), victim.DamagedFX_Big);
        GameManager::instance->LaunchThisObject_Gore(part);
        victim.MyAnimator->rebind();
        victim.MyAnimator->setInteger("AnimInt", animation_without_part);
    }
}

void showDeath(const Unit& victim, Ref<Unit> killer, DamageSort sort) {
    if (sort == DamageSort::DOT || !victim.DeathFX || !PoolerManager::instance) return;
    // A blast mirrors the effect at random. Otherwise it is mirrored when the victim stands level
    // with the killer or to his right: victim at 3 and killer at 1 gives true. Without a killer it
    // isn't mirrored.
    const bool mirrored = sort == DamageSort::Explosion ? !flipCoin() : killer && victim.position().x >= killer->position().x;
    PoolerManager::instance->Summon_FX(victim.DeathFX, middleOf(victim), nullptr, mirrored);
}

void throwBody(Unit& victim, const Unit& killer, DamageSort sort) {
    if (GameManager::instance->PlayerIsTalking) return;
    // Positive when the victim is to the killer's right, so a body flies away from him. At exactly
    // zero a blast throws it to the left.
    const float distance = victim.position().x - killer.position().x;
    // A blow by somebody with an explosive weapon counts as a blast too, except for damage over
    // time.
    if (sort == DamageSort::Explosion || (sort != DamageSort::DOT && killer.HasExplosiveWeapon)) {
        victim.Current_Airborn_Chance = 1;
        return victim.Launched_Into_Sky(distance > 0 ? "RIGHT" : "LEFT", blast_across, blast_up);
    }
    // A push is between 40 and 70, or 20 and 35 for a body that is about to explode.
    const float force = Random::real(weakest_push, strongest_push) * (victim.OnDeathExplode ? 0.5f : 1);
    // Nearer than 0.15 the sides say little, so the way the killer looks decides. A victim 0.1 to
    // the left of a killer who looks right goes to the right; a negative force means left.
    const bool toTheRight = std::abs(distance) >= close_by ? distance > 0 : killer.LookingRight;
    victim.Dragged(toTheRight ? force : -force);
}

// --- what it leaves

void leaveFlesh(Unit& victim) {
    const Ref<ItemDataManager> items = ItemDataManager::instance;
    // DeathCheck calls this before leaveLoot, so the flesh is already in the bag when
    // OnDeathItemRemoval runs.
    if (victim.isHuman && thePlayer()->isCannibal && items && items->HumanFlesh && succeeds(flesh_chance)) victim.AddItem(items->HumanFlesh);
}

// The gift for the first great kill of a game goes into the bag last, after OnDeathItemRemoval, so that it is always found.
void leaveLoot(Unit& victim) {
    if (victim.isEseential) return;
    victim.OnDeathItemRemoval();
    // A reference into the progress of the game, so setting it below spends the gift for good.
    // Ordinary victims and copies return before that and leave it for a later kill.
    bool& given = soFar().FB;
    const Ref<ItemDataManager> items = ItemDataManager::instance;
    if (given || !items || victim.isCopy || victim.MyUnitData->MyEnemyClass == EnemyClass::Normal) return;
    given = true;
    items->Give_Random_Gear(&victim);
    items->Give_Random_Trinket(&victim);
    // Comes after both gifts, when they are already in the bag.
    items->EnchantThisNPC_Inv(&victim);
}

void leaveMedkits(Unit& victim, const Unit& player) {
    GameManager& game = *GameManager::instance;
    // Help is considered with at most 9 medkits left. Without a Current_Fav there is no stack to
    // count, and nothing is given.
    if (!player.Current_Fav || player.Current_Fav->Stack > few_medkits || game.Emergency_MedDrop_Triggered) return;
    // Set before the rolls, so even a try that gives nothing starts the waiting time.
    game.Emergency_MedDrop_Triggered = true;
    game.StartEmergencyMedkitDropTimer();
    const auto roll = [&](float percent) {
        if (succeeds(percent)) ItemDataManager::instance->Give_MedKit(&victim);
    };
    const int left = player.Current_Fav->Stack;
    // The two extra rolls add up. At 10% health with no medkit left, the rolls are 30, 15, 7.5, 3
    // and 1.5; taken as plain percentages, at least one succeeds in about 47% of cases.
    if (healthShare(player) <= 0.15f && left < 1) roll(30);
    if (healthShare(player) <= 0.33f && left <= 2) roll(15);
    for (float percent : medkit_chances) roll(percent);
}

void leaveRounds(Unit& victim, const Unit& player) {
    GameManager& game = *GameManager::instance;
    const Ref<ItemData> weapon = weaponInHand(player);
    // A stack of 49 still counts as short, 50 doesn't. The rounds given are those of the weapon in
    // the player's hand, whatever else he carries.
    if (game.Emergency_AmmoDrop_Triggered || !weapon || !player.CurrentAmmo || player.CurrentAmmo->Stack > few_rounds) return;
    if (std::ranges::find(never_in_need, weapon->Weapon_Ammo_Type) != std::end(never_in_need)) return;
    game.Emergency_AmmoDrop_Triggered = true;
    game.StartEmergencyAmmoDropTimer();
    for (float percent : rounds_chances)
        if (succeeds(percent)) ItemDataManager::instance->GiveThisNPC_ThisTypeAmmo(&victim, weapon->Weapon_Ammo_Type);
}

void helpInNeed(Unit& victim) {
    // Runs after leaveLoot, so OnDeathItemRemoval can't take away what is put into the bag here.
    if (victim.NO_LOOT || isOnPlayersSide(victim) || !ItemDataManager::instance) return;
    const Unit& player = *thePlayer();
    leaveMedkits(victim, player);
    leaveRounds(victim, player);
}

// --- who misses it

void leaveMasters(Unit& victim) {
    // A double freezes almost wholly in its pose while it dissolves, and leaves its master's list
    // so that the master keeps no dead copies.
    if (victim.isDoppel) {
        showAt(middleOf(victim), &NamedEffects::Doppel_DeathFX);
        victim.MyAnimator->speed = frozen_pose;
        victim.Disintegrate_Gradually(false);
        if (victim.MyDoppelMaster) std::erase(victim.MyDoppelMaster->MyDoppelz, Ref(&victim));
    }
    if (victim.MyControlMaster) std::erase(victim.MyControlMaster->ControlledUnitz, Ref(&victim));
    // letGo has already taken the victim out of the master's MyMinions but left Master_To_Defend
    // set, so the master can still be told here. A dead one isn't.
    if (victim.isTyranusTentacle && victim.Master_To_Defend && victim.Master_To_Defend->MyUnitData->Alive) victim.Master_To_Defend->TyranusRemoveDeadTentacle();
}

void repent(Unit& victim) {
    if (!wears(victim.Outfit, &SpecialItems::isCOLRepentingCloth)) return;
    // Friends within 0.5 get half of their own full health, not of the victim's: one with 80 is
    // healed by 40.
    for (Ref<Unit> one : friendsAround(victim, cloth_reach)) one->TakeHeal(cloth_heal * one->Current_Max_HP, &victim);
}

// What a story makes of it comes when the body lies still. Until then the player's fight isn't over, however far away he stands:
// whoever saved and left now would wait for it for ever.
void keepWitness(const Unit& victim) {
    // Copies mean nothing to a story, and a dead player isn't put back into combat.
    const Ref<Unit> player = thePlayer();
    if (isAwaitedByStory(victim) && !victim.isCopy && player->MyUnitData->Alive && !storyHasTheScreen()) player->Goto_Combat_State();
}

// --- whether it comes back

bool callGuardian(Unit& victim) {
    // The flag allows one return until it is cleared elsewhere. It is set before the routine
    // starts, so a further death in the meantime can't call a second one.
    if (victim.Current_GNRatio <= 0 || victim.GuardianAngelReviveTriggered) return false;
    victim.GuardianAngelReviveTriggered = true;
    victim.Start_GN_CooldownTimer();
    // The old routine is stopped first, so that two revivals never run side by side.
    victim.CR_GU.stop();
    victim.CR_GU = victim.WaitAndGuardianRevive();
    victim.GN_Check();
    return true;
}

}  // namespace

// Goes in stages: isDying may call it off; then those around are told, and the victim may be
// raised instead; after that it lets go of its ties, is marked dead, falls, leaves its things and
// is reported to the game; last comes a possible return. Many steps read what a later one takes
// away, so keep their order.
void Unit::DeathCheck(Ref<Unit> FromUnit, Vec2, DamageSort DS, Melee_Special_Type MST) {
    if (!isDying(*this)) return;
    const Ref<Unit> killer = FromUnit == this ? Ref<Unit>{} : FromUnit;   // nobody gains anything by his own death

    tellPlayer(*this, FromUnit, killer);
    if (FromUnit) {   // whom a pit has swallowed neither calls nor pays anybody
        MyUnitData->MalacKillCount = 0;
        dismayServants(*this);
        if (No_LifeTime_But_SummonOnDeath) Summon_OSD();
    }
    // Once true it stays true; a unit that was raised before is ready to die for good.
    ReallyReadyToDie = ReallyReadyToDie || Necroed;
    hide(EliteAura);
    hide(BossAura);
    // This kind of blow skips both the roaches and the usual raising, and without a killer nobody
    // rises from it.
    if (MST == Melee_Special_Type::ZombieNator) {
        if (killer) riseAsZombie(*this, *killer);
    } else {
        releaseRoaches(*this);
        // Leaves before buffs, loot and Alive are touched. The kill has been counted and the
        // servants dismayed by then, but no scrap has dropped and the killer has no reward.
        if (killer && canBeRaised(*this, *killer)) return raise(*this, *killer);   // as he is: nobody has died yet
    }
    if (FromUnit) {
        dropScrap(*this);
        stirTheCrowd(*this);
    }
    if (killer) {
        // These run while the victim still has its buffs and still counts as alive.
        rewardKiller(*killer, *this);
        spreadVirus(*this, *killer);
        breakPrison(*this);
    }
    letGo(*this);

    // Has to follow letGo, which searches the buffs for the mark.
    RemoveAllBuffs();
    ResetRot();
    // From here on canBeHurt and isDying both turn this unit away, so a blast or blow set off by
    // the steps below can't start its death again.
    MyUnitData->Alive = false;
    if (!isEseential) MyUnitData->POWER_ON = false;   // or he would stand again at the next visit
    leaveFlesh(*this);
    // Asked after Alive is false, and only when the victim is the very unit that the scene's quest
    // is after.
    if (const Ref<SceneLoader> scene = SceneLoader::instance; scene && scene->Domination_Target == this) scene->Try_Track_CurrentQuest_InThisScene();
    if (!NoDeathAnim) {
        BirthAnimationDone = true;
        ChangeState(UnitState::Death, true);
    }
    for (Ref<Object> part : OnDeathTurnITOffs) hide(part);
    loseParts(*this, DS);
    showDeath(*this, killer, DS);
    if (killer) throwBody(*this, *killer, DS);
    Conv_Available_Check();
    ShutDown_Reload();
    ShutDownMiniGunSound();
    leaveLoot(*this);
    AllyHPBarCheck();
    giveExperience(*this, killer);
    if (killer) healKiller(*killer);
    hide(MutationFX);
    helpInNeed(*this);
    leaveMasters(*this);
    repent(*this);
    // Called when loot, experience and the masters' lists are settled, so whatever the game does
    // with the dead finds them complete.
    GameManager::instance->This_Unit_Is_Dead(this);
    keepWitness(*this);

    // A guardian's return goes before the other one, and the two never start together. For anyone
    // not essential the death ends here.
    if (callGuardian(*this) || !isEseential) return;
    CR_ER.stop();
    CR_ER = Essential_ReviveCheck();
    // Reached by essential units alone, and a copy of one doesn't set off the event.
    if (!isCopy) OnDeathEvent.invoke();
}
