// Magazines, the reserve in the bag, and reloading. The clip of a reload calls its start and its end.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// The numbers are what the animator receives, so their order matters: 0, 1, 2.
enum { bolt_off, bolt_on, bolt_in_work };                        // "CrossBowInt"

constexpr float garand_heal = 0.07f;                             // of the missing health
constexpr double second_pistol = 1.5;                            // seconds after the first
constexpr float devils_price = 0.15f;                            // of the full health
constexpr float expert_keeps_rounds = 35;                        // percent
constexpr float fast_hand_pause = 15, slow_weapons_pause = 15;   // seconds; the second times what it lacks to the usual speed
constexpr float case_volume = 0.35f, shell_volume = 0.15f;
constexpr float cases_a_second = 6;
constexpr double case_seconds = 0.05;

bool hasRoom(const Unit& unit) {
    const Item& gun = *unit.CurrentWeapon;
    return unit.Current_BonusMag * static_cast<float>(gun.MyItemData->Max_Magazine_Capacity) > static_cast<float>(gun.Inserted_Ammo);
}

bool hasReserve(const Unit& unit) { return unit.CurrentAmmo && unit.CurrentAmmo->Stack > 0; }

// Boxes and shops carry guns, too, without a body that could show it.
void pose(Unit& unit, std::string_view parameter, int value) {
    if (unit.MyAnimator) unit.MyAnimator->setInteger(parameter, value);
}

void setBolt(Unit& unit, int bolt) { pose(unit, "CrossBowInt", bolt); }

// Used by the finished reload and the broken one alike. While Reloading stays up, Reload refuses
// to start again.
void endReload(Unit& unit) {
    unit.Reloading = false;
    pose(unit, "Reload", 0);
    if (unit.isPlayer && UIManager::instance) UIManager::instance->HideReloadPregression();
}

void dropSpentCases(Unit& unit) {
    // The reference is to the field itself, so the loop empties RemainedShells and the same cases
    // can't fall twice.
    for (int& left = unit.CurrentWeapon->RemainedShells; left > 0; --left) showAt(middleOf(unit), &NamedEffects::BulletDrop);
}

// What a full magazine is worth to some weapons and perks.
void rewardReload(Unit& unit, const ItemData& weapon) {
    // Tested before load puts rounds in, or the magazine would no longer be empty here.
    if (weapon.isGarand && unit.CurrentWeapon->Inserted_Ammo == 0) {   // not when it begins: breaking off ten times would heal ten times
        giveItself(unit, &BuffManager::GarandBuff);
        unit.TakeHeal(garand_heal * missingHealth(unit), &unit);
        showOn(&unit, &NamedEffects::HealFX);
    }
    if (unit.Perk_Status_Pistol_Master) giveItself(unit, &BuffManager::PistolMasterBuff);
    if (weapon.isRevolver) giveItself(unit, &BuffManager::RevolverOnReloadBuff);
    if (weapon.isRepeater) giveItself(unit, &BuffManager::RepaeterBuff_Mult);
    unit.AddBuff(weapon.OnReloadBuff, &unit);
    if (!weapon.isDevilsRevolver || !isOnPlayersSide(unit)) return;
    giveItself(unit, &BuffManager::Ignite_Basic);
    // Takes 30 of a full health of 200 and may kill, which is why AE_ReloadDone asks for Alive
    // afterwards.
    hurt(&unit, devils_price * unit.Current_Max_HP, GameManager::instance->Fake_Enemy, {.type = DamageType::Elemental});
}

// Others load for free: their reserve only says that they can.
void load(Unit& unit, const ItemData& weapon) {
    Item& gun = *unit.CurrentWeapon;
    // With a magazine of 30, 12 rounds in it and 10 in reserve, 18 are needed and 10 go in, which
    // makes 22.
    const int needed = weapon.Reload_By_Shall ? 1 : magazineSize(unit) - gun.Inserted_Ammo;
    if (!isOnPlayersSide(unit)) {
        gun.Inserted_Ammo += needed;
        return;
    }
    const int rounds = std::min(unit.CurrentAmmo->Stack, needed);
    gun.Inserted_Ammo += rounds;
    // One roll decides for the whole load, not for each round.
    if (!unit.Perk_Status_BulletExpert || !succeeds(expert_keeps_rounds)) unit.CurrentAmmo->Stack -= rounds;
}

void healByReloading(Unit& unit, const ItemData& weapon) {
    if (unit.Current_OnReloadHealRatio <= 0 || !unit.InCombat) return;
    float heal = unit.Current_OnReloadHealRatio * missingHealth(unit);
    // Slow weapons heal more: at a speed of 0.6, 10 health become 14, while a speed of 1 or above
    // adds nothing.
    if (weapon.Reload_Speed < 1) heal += heal * (1 - weapon.Reload_Speed);
    if (heal > 0) unit.TakeHeal(heal, &unit);
}

// Runs once per finished clip, so weapons loaded shell by shell get these buffs with each shell.
void finishReload(Unit& unit, const ItemData& weapon) {
    if (weapon.isK2) giveItself(unit, &BuffManager::K2Crit);
    if (weapon.isCrossBow) setBolt(unit, bolt_on);
    if (weapon.isBeneli) giveItself(unit, &BuffManager::Beneli_CritChanceBuff);
    if (weapon.CanSnipe && unit.isPlayer && UIManager::instance) UIManager::instance->SnipeButtonCheck();
    if (unit.Helmat && unit.Helmat->MyItemData && unit.Helmat->MyItemData->CowBoyHat) giveItself(unit, &BuffManager::CBH_Buff);
    if (unit.Outfit && unit.Outfit->MyItemData && unit.Outfit->MyItemData->GunslingerOutfit) giveItself(unit, &BuffManager::Gunslinger_OnReload);
}

// Whoever has fast hands loads the other gun, too, from whatever he has, or draws the blade with a swing.
void useFastHands(Unit& unit) {
    if (!unit.Perk_Status_FastHand_Master || unit.FastHand_IsInCooldown) return;
    // With neither slot in hand there is no other gun, and the perk does nothing.
    const Shared<Item> other = unit.CurrentWeapon == unit.Weapon_0 ? unit.Weapon_1 : unit.CurrentWeapon == unit.Weapon_1 ? unit.Weapon_0 : nullptr;
    if (!other || !other->MyItemData) return;
    const ItemData& weapon = *other->MyItemData;
    if (weapon.Weapon_Ammo_Type == AmmoType::None) {
        // A weapon without ammunition has nothing to load, so the buff waits in OnSwapBuffToApply.
        unit.OnSwapBuffToApply = BuffManager::instance->FastHand_Melee_Buff;
        unit.FastHandCooldownf(fast_hand_pause);
        return;
    }
    // Fills to the plain capacity, without Current_BonusMag; max keeps an overfull magazine from
    // giving a negative count.
    int rounds = weapon.Reload_By_Shall ? 1 : std::max(weapon.Max_Magazine_Capacity - other->Inserted_Ammo, 0);
    if (isOnPlayersSide(unit)) rounds = unit.CurrentAmmo ? std::min(rounds, unit.CurrentAmmo->Stack) : 0;   // the reload may have used up the last of it
    other->Inserted_Ammo += rounds;
    unit.AmmoCheck();
    // A speed of 0.6 gives 15 + 15 * 0.4 = 21 seconds; at 1 or faster it stays 15.
    unit.FastHandCooldownf(fast_hand_pause + slow_weapons_pause * std::max(1 - weapon.Reload_Speed, 0.f));
    showOn(&unit, &NamedEffects::FH);
}

// The last knife is thrown: the next one of its kind comes into the hand, or none.
void replaceThrownWeapon(Unit& unit) {
    // Looks for the same item data. AmmoCheck has empty stacks removed beforehand, or the used-up
    // one could be found again.
    const auto next = std::ranges::find(unit.Inventory, unit.CurrentWeapon->MyItemData, &Item::MyItemData);
    if (next == unit.Inventory.end()) return unit.Force_Unarmed();
    unit.CurrentWeapon->Equiped_Slot = EquipedSlot::None;
    (*next)->Equiped_Slot = unit.MyUnitData->Current_Weapon_Index == 1 ? EquipedSlot::Weapon_1 : EquipedSlot::Weapon_0;
    unit.EquipGear();
}

// A pair of pistols is loaded one after the other.
Routine loadSecondPistol(Unit& unit, Sound sound) {
    co_await seconds(second_pistol);
    if (unit.MyUnitData->Alive) play(sound, unit);
}

void showMagazine(Unit& unit, const ItemData& weapon) {
    const bool loaded = unit.CurrentWeapon->Inserted_Ammo > 0;
    setBolt(unit, loaded ? bolt_on : bolt_off);
    if (weapon.WeaponSprite_Empty && unit.WeaponSpritreRenderer) unit.WeaponSpritreRenderer->sprite = loaded ? weapon.WeaponSprite : weapon.WeaponSprite_Empty;
}

}  // namespace

// Merely starts the clip; the rounds go in when it calls AE_ReloadDone. Needs a reserve even for
// units that load for free.
void Unit::Reload() {
    if (!MyUnitData->Alive) return;
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon || !hasReserve(*this) || !CurrentAmmo->MyItemData) {
        // Units without an AI just stay as they are; for others AI_NoAmmo is raised.
        if (MyAI == AI::None) return;
        AI_NoAmmo = true;
        if (CurrentAmmo) logInfo("No Ammo! q_q");
        return;
    }
    if (CurrentAmmo->MyItemData->Ammo_Type == AmmoType::Arrow || weapon->Ammo_Type == AmmoType::Self) return;
    // Shells that go in singly wait until the attack is over; a full magazine is left alone.
    if (Reloading || (weapon->Reload_By_Shall && CurrentState == UnitState::Attacking) || CurrentWeapon->Inserted_Ammo >= magazineSize(*this)) return;

    if (weapon->isCrossBow) setBolt(*this, bolt_in_work);
    if (MaxAmmo_Is_Empty) {
        ShutDown_Reload();
    } else {
        Reloading = true;
        pose(*this, "Reload", 1);
        ShutDownMiniGunSound();
        if (isPlayer && UIManager::instance) UIManager::instance->DisplayReloadProgression();
    }
    if (weapon->isCylinderRevolver) dropSpentCases(*this);
}

void Unit::ShutDown_Reload() {
    // Asked before endReload clears the flag. Without the test a loaded crossbow would lose its
    // bolt from view.
    if (Reloading) setBolt(*this, bolt_off);
    endReload(*this);
}

void Unit::AE_ReloadStart() {
    play(CurrentReloadSound, *this);
    if (CurrentReloadSound && holds(*this, &ItemData::Dual_Pistol)) loadSecondPistol(*this, CurrentReloadSound);
}

// Order matters: rewards look at the old magazine, load fills it, AmmoCheck updates the flags, and
// the remaining perks see the new state. The first two early ways out go through endReload, so
// Reloading doesn't stay up.
void Unit::AE_ReloadDone() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon || !MyUnitData->Alive || !hasRoom(*this)) return endReload(*this);
    FAMAS_Stack = 0;
    if (!hasReserve(*this)) return endReload(*this);
    rewardReload(*this, *weapon);
    if (!MyUnitData->Alive) return;   // the devil took more than there was

    load(*this, *weapon);
    AmmoCheck();
    endReload(*this);
    // Reload needs Reloading to be down, so this comes after endReload. The new clip ends here
    // again, one shell further, until the magazine is full or the reserve is gone.
    if (weapon->Reload_By_Shall && weapon->Max_Magazine_Capacity > 1 && hasReserve(*this) && hasRoom(*this)) Reload();

    healByReloading(*this, *weapon);
    finishReload(*this, *weapon);
    useFastHands(*this);
    if (CurrentWeapon->Inserted_Ammo == weapon->Max_Magazine_Capacity) Auto_Reloading = false;
}

// Nobody but the player and his companions runs dry for long.
void Unit::AE_AI_NoAmmo() {
    ShutDownMiniGunSound();
    if (isPlayer || !CurrentAmmo_Is_Empty) return;
    // With a reserve the unit reloads and is done; ammunition is given out further down when there
    // is none.
    if (hasReserve(*this)) Reload();
    if (hasReserve(*this) || Can_Not_Use_Gear) return;
    if (const Ref<ItemData> weapon = weaponInHand(*this); weapon && !isCompanion) {
        ItemDataManager::instance->GiveThisNPC_ThisTypeAmmo(this, weapon->Weapon_Ammo_Type);
        FindAmmo();
    }
    const Ref<ItemData> next = NextWeapon ? NextWeapon->MyItemData : nullptr;
    // Fists and the basic attack don't count as a next weapon; a companion without one gets
    // AI_AutoEquipWeapon instead.
    if (next && next != Basic_Attack_Item && !next->isFist) Swap_Weapon();
    else if (isCompanion) AI_AutoEquipWeapon(false);
    EquipGear();
}

void Unit::BulletDroped() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon || !SoundManager::instance) return;
    switch (weapon->Weapon_Ammo_Type) {
        case AmmoType::Pistol: case AmmoType::Rifle: case AmmoType::Sniper_Rifle: return playOneOf(SoundManager::instance->BD_Generic, *this, case_volume);
        case AmmoType::Shotgun: return playOneOf(SoundManager::instance->BD_Shotgun, *this, shell_volume);
        default: return;
    }
}

// Brings counts and flags in line after a change of ammunition, so code that alters Inserted_Ammo
// or a Stack should call it afterwards. Negative counts are raised to 0 before empty stacks are
// removed.
void Unit::AmmoCheck() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon) return;
    CurrentWeapon->Inserted_Ammo = std::max(CurrentWeapon->Inserted_Ammo, 0);
    if (CurrentAmmo) CurrentAmmo->Stack = std::max(CurrentAmmo->Stack, 0);
    Remove_0_Stack_Item_From_Inventory();
    if (weapon->Weapon_Ammo_Type == AmmoType::Self && CurrentWeapon->Stack <= 0) return replaceThrownWeapon(*this);

    // Empty means no reserve item at all, not a stack at 0.
    MaxAmmo_Is_Empty = !CurrentAmmo;
    switch (weapon->Weapon_Ammo_Type) {
        case AmmoType::None: case AmmoType::Self:
            CurrentAmmo_Is_Empty = false;
            break;
        case AmmoType::Arrow:
            // Arrows are counted in the reserve, with no magazine. isInfiniteAmmo matters here
            // when there is no CurrentAmmo; a stack at 0 counts as empty in spite of it.
            CurrentAmmo_Is_Empty = CurrentAmmo ? CurrentAmmo->Stack <= 0 : !weapon->isInfiniteAmmo;
            break;
        default:
            CurrentAmmo_Is_Empty = CurrentWeapon->Inserted_Ammo <= 0 && !weapon->isInfiniteAmmo;
            showMagazine(*this, *weapon);
    }
    if (thePlayer() == this && UIManager::instance) UIManager::instance->UpdateAmmoStatus();
}

void Unit::Fill_Current_WeaponAmmo() {
    // The random count comes first and is overwritten where StartWithFullAmmoInserted is set.
    if (needsAmmunition(*this)) CurrentWeapon->Inserted_Ammo = Random::whole(0, weaponInHand(*this)->Max_Magazine_Capacity);
    if (StartWithFullAmmoInserted)
        for (const Shared<Item>& gun : {CurrentWeapon, Weapon_1})
            if (gun && gun->MyItemData) gun->Inserted_Ammo = gun->MyItemData->Max_Magazine_Capacity;
    AmmoCheck();
}

Routine Unit::WaitAndBD() {
    if (!BulletDropPS) co_return;
    FlagUp dropping(Dropin);
    // Clears the cases of the last shot. At the end the rate goes to 0 without a stop, so cases
    // already out can finish.
    BulletDropPS->clear();
    BulletDropPS->rate = cases_a_second;
    BulletDropPS->play();
    co_await seconds(case_seconds);
    BulletDropPS->rate = 0;
}
