/*
 * Turns the marks on the items in the bag into what the unit wears, fights with and looks like.
 * EquipGear is the heart of it: it empties the slots, fills them from the marks, takes one weapon
 * in hand, prepares the attack and gives the buffs of the gear again from nothing. The other
 * methods change a mark or the weapon index and then call it, or leave that to their caller. A
 * slot that is set without a mark is therefore lost at the next call. Hands that hold nothing get
 * a bare-hands item, so later steps always find a current and a next weapon.
 */
#include "buffs/running_buffs.h"
#include "combat/hits/effect.h"
#include "combat/launch/charge.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/sound/sound_source.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/prefixes.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "unit/stats/worn_gear.h"
#include "unit/stats/worn_gear_private.h"

#include <algorithm>
#include <utility>

namespace {

// From how far the AI attacks, as a share of how far the weapon reaches.
constexpr float range_share = 0.85f, further_melee_share = 0.85f, shotgun_share = 1 / 3.f;
constexpr float enemy_range = 0.66f, enemy_sniper_range = 1;   // of those that reach from 1 to 3: they come into view to shoot

// Ties a mark to the member that it fills, so that fillSlots can clear and fill all slots in the
// same way.
struct Slot {
    EquipedSlot mark;
    Shared<Item> UnitGear::*item;
};
// A mark without a row here, such as None, counts as not worn. A new slot needs its row, or its
// gear would never be put on.
constexpr Slot slots[] = {
    {EquipedSlot::Weapon_0, &UnitGear::Weapon_0},
    {EquipedSlot::Weapon_1, &UnitGear::Weapon_1},
    {EquipedSlot::Helmat, &UnitGear::Helmat},
    {EquipedSlot::Outfit, &UnitGear::Outfit},
    {EquipedSlot::Trinket1, &UnitGear::Trinket1},
    {EquipedSlot::Trinket2, &UnitGear::Trinket2},
    {EquipedSlot::Trinket3, &UnitGear::Trinket3},
    {EquipedSlot::ThrowingWeapon, &UnitGear::ThrowingWeapon},
    {EquipedSlot::Shield, &UnitGear::Shield},
};

using GearList = std::vector<Shared<Item>>;

// Raises a flag for a while and leaves it as it was: putting on gear may ask for putting on gear.
class Meanwhile {
public:
    // Remembers the old value instead of simply lowering the flag at the end: when an inner
    // EquipGear finishes, the outer one still finds it raised.
    explicit Meanwhile(bool& flag) : flag_(flag), before_(std::exchange(flag, true)) {}
    ~Meanwhile() { flag_ = before_; }
    // A copy would put the flag back too early, when the first of the two goes.
    Meanwhile(const Meanwhile&) = delete;

private:
    bool& flag_;
    const bool before_;
};

bool isWeapon(EquipedSlot mark) { return mark == EquipedSlot::Weapon_0 || mark == EquipedSlot::Weapon_1; }

// The marks in the bag say what is worn; of two with one mark the later one is. Returns everything marked but the weapons.
GearList fillSlots(Unit& unit) {
    GearList marked;
    // All slots are emptied first, so that gear whose mark was cleared, or that left the bag, is
    // really gone.
    for (const Slot& slot : slots) unit.*slot.item = nullptr;
    for (const Shared<Item>& item : unit.Inventory) {
        const auto slot = std::ranges::find(slots, item->Equiped_Slot, &Slot::mark);
        if (slot == std::end(slots) || (isWeapon(slot->mark) && unit.DecoUnit_NoWeaponEquip)) continue;
        unit.*slot->item = item;
        // Weapons stay out because only the one in hand gives its effects; EquipGear adds that one
        // itself.
        if (!isWeapon(slot->mark)) marked.push_back(item);
    }
    return marked;
}

// Hands are rolled once, for the unit's level, and kept: a wolf must not lose its bite when it is equipped again.
Shared<Item> bareHands(const Unit& unit, Shared<Item>& kept) {
    // New hands are made only when there are none yet or when the unit's basic attack has become
    // another item.
    if (!kept || kept->MyItemData != unit.Basic_Attack_Item) {
        kept = makeShared<Item>();
        kept->MyItemData = unit.Basic_Attack_Item;
        kept->Stack = 1;
    }
    return kept;
}

void takeWeaponInHand(Unit& unit) {
    // Each place has hands of its own, so that the current and the next weapon are never one and
    // the same item.
    if (!unit.Weapon_0) unit.Weapon_0 = bareHands(unit, unit.Hands_0);
    if (!unit.Weapon_1) unit.Weapon_1 = bareHands(unit, unit.Hands_1);
    const bool first = unit.MyUnitData->Current_Weapon_Index == 0;
    unit.CurrentWeapon = first ? unit.Weapon_0 : unit.Weapon_1;
    unit.NextWeapon = first ? unit.Weapon_1 : unit.Weapon_0;

    const bool playersHands = isOnPlayersSide(unit) && unit.CurrentWeapon->MyItemData == unit.Basic_Attack_Item;
    // Bare hands on the player's side are not rolled here, and for anyone else this happens once
    // at most, or each change of gear could give new figures.
    if (unit.CurrentWeapon->Initialized || playersHands || unit.Fist_Already_Initialized) return;
    unit.Fist_Already_Initialized = true;
    ItemDataManager::instance->InitializeItem(unit.CurrentWeapon, unit.MyUnitData->Level);
}

// Bows and pairs of pistols need the arm that carries the shield. It keeps its mark and comes back with another weapon.
void layShieldAside(Unit& unit, const ItemData& weapon) {
    // Only the slot is emptied, so this must come after fillSlots, which would fill it again, and
    // before renewGearBuffs, which reads the slot for the prefixes.
    if (weapon.MyAnimationType == WeaponAnimationType::Bow || weapon.Dual_Pistol) unit.Shield = nullptr;
}

// A reach of 10 gives 8.5, with a melee weapon 7.225 and with a shotgun about 2.83. An enemy's
// 2.83 then lies between 1 and 3 and becomes 0.66, or 1 if the weapon can snipe. Whoever can't
// move keeps the full reach, as he can't step closer. The weapon needs a projectile, which
// prepareAttack checks before it calls.
float attackRange(const Unit& unit, const ItemData& weapon) {
    const float reach = weapon.Proj->Max_Distance_To_Travel_;
    if (unit.Can_Not_Move) return reach;
    float range = reach * range_share;
    if (weapon.Melee) range *= further_melee_share;
    if (weapon.isShotgun) range *= shotgun_share;
    // The player is looked up only for units with an AI, and for those he has to exist.
    const bool enemy = unit.MyAI != AI::None && unit.MyUnitData->Team != thePlayer()->MyUnitData->Team;
    if (enemy && range > 1 && range < 3) return weapon.CanSnipe ? enemy_sniper_range : enemy_range;
    return range;
}

void prepareAttack(Unit& unit) {
    Item& inHand = *unit.CurrentWeapon;
    const ItemData& weapon = *inHand.MyItemData;
    // A damage of 0 counts as not rolled, and the first effect fills it in, so the order of a
    // weapon's effects matters.
    if (inHand.Actual_Damage == 0 && !weapon.Effects.empty()) inHand.Actual_Damage = weapon.Effects.front()->Damage;

    if (weapon.Proj) {
        unit.AI_CurrentRange = unit.AI_CurrentRange_Stored = attackRange(unit, weapon);
        unit.Current_Projectile = weapon.Proj;
    }
    const auto basic = std::ranges::find_if(weapon.Effects, [](Ref<Effect> effect) { return effect->isBasicAttack; });
    if (basic != weapon.Effects.end()) unit.Current_BasicAttackEffect = *basic;
    if (weapon.Strong_Attack_Effect) {
        unit.Current_BasicAttackEffect_Strong = weapon.Strong_Attack_Effect;
        unit.Current_Projectile_Strong = weapon.Strong_Attack_Proj;
        // A cost of 50 at a ratio of 0.8 becomes 40.
        unit.Current_Rage_Cost = weapon.Strong_Attack_Effect->StrongCost * unit.Current_RageCost_Ratio;
    }

    // Only sounds that exist go into the list, so whoever picks one from it needn't check for
    // gaps.
    unit.CurrentAttackSounds.clear();
    for (Sound sound : {weapon.AttackSound_0, weapon.AttackSound_1, weapon.AttackSound_2, weapon.AttackSound_3})
        if (sound) unit.CurrentAttackSounds.push_back(sound);
    unit.CurrentReloadSound = weapon.ReloadSound;
    if (unit.Loop_AttackSound_Player && weapon.AttackSound_Loop) unit.Loop_AttackSound_Player->clip = weapon.AttackSound_Loop;

    unit.UpdateAttackSpeedOnly();
    if (unit.MyAnimator) {
        unit.MyAnimator->setNumber("ReloadSpeed", unit.Current_ReloadRatio + weapon.Reload_Speed);
        unit.MyAnimator->setInteger("WeaponID", static_cast<int>(weapon.MyAnimationType));
        unit.MyAnimator->setFlag("isCrossBow", weapon.isCrossBow);
    }
    unit.AE_ForceIdle();
    unit.StrongAttackCheck();
}

// A crossbow is always put away without its bolt.
void unloadCrossbow(Unit& unit) {
    // Looks at the weapon that is in hand now, and Swap_Weapon has changed hands before it gets
    // here. The bolt therefore comes out when the crossbow is taken up again, or at any other
    // change of gear while it is held.
    if (!unit.CurrentWeapon->MyItemData->isCrossBow || unit.CurrentWeapon->Inserted_Ammo <= 0) return;
    // Emptied before AddItem, so that a change of gear on the way couldn't hand out the same bolt
    // twice.
    unit.CurrentWeapon->Inserted_Ammo = 0;
    unit.AddItem(ItemDataManager::instance->Bolt);
}

// What gear gives to its wearer: first all of it is forgotten, then every piece gives its own again.
void renewGearBuffs(Unit& unit, const GearList& gear) {
    unit.Buffs_By_Gears.clear();
    dropLeftEffects(unit);
    // Mutations don't come from gear, so they are given only once and not at each change.
    if (!unit.MutationBuffAlreadyGiven) {
        // Walks a copy, in case AddBuff changes the list itself.
        for (Ref<Buff> mutation : std::vector(unit.Current_MutationBuffs)) unit.AddBuff(mutation, &unit);
        unit.MutationBuffAlreadyGiven = true;
    }

    const Vec2 place = unit.position().xy();
    for (const Shared<Item>& item : gear) {
        if (!item->MyItemData) continue;
        for (Ref<Effect> effect : item->MyItemData->Effects)
            if (effect->isAddPermaBuff) effect->Do(&unit, &unit, place, place, false, 0, 0, 0, Melee_Special_Type::None);
    }
    // Prefixes are read from the slots and not from the list: a shield laid aside, the weapon that
    // isn't in hand and the throwing weapon add none.
    for (const Shared<Item>& item : {unit.CurrentWeapon, unit.Helmat, unit.Outfit, unit.Shield, unit.Trinket1, unit.Trinket2, unit.Trinket3}) {
        if (!item) continue;
        for (Ref<PrefixData> prefix : item->MyPrefixs) prefix->Apply(&unit, item->MyPrefixClass);
    }

    // Conditions and debuffs of gear that is gone end here.
    renewOnHitDebuffs(unit);
    unit.BuffEffectCheck();
}

// Reads the slot, so it has to run after fillSlots. There must be a screen; EquipGear asks for it
// beforehand.
void offerThrowing(const Unit& unit) {
    UIManager& screen = *UIManager::instance;
    if (screen.ThrowButton) {
        screen.ThrowButton->object().setOn(unit.ThrowingWeapon != nullptr);
        screen.ThrowButton->interactable = unit.ThrowingWeapon != nullptr;
    }
    screen.HPBar_Move_Pos_Check();
    if (!unit.ThrowingWeapon) {
        // Otherwise a press of the button would outlive the weapon that it was meant for.
        if (Controller::instance) Controller::instance->Throw_Button_Clicked = false;
        return;
    }
    if (!soFar().ThrowTutorial_Done) GameManager::instance->DoThrowTutorial();
    screen.UpdateThrowWeaponStack();
}

void refreshPlayersScreen() {
    UIManager& screen = *UIManager::instance;
    screen.SpecialButton_ReloadCheck();
    screen.UpdateGearStatus();
    screen.SnipeButtonCheck();
    screen.Update_Players_HP();
    screen.Update_Current_WeaponName();
    screen.HPBar_Move_Pos_Check();
    screen.UpdatePlayerRage();
}

}  // namespace

// Renews only the slots and the looks. The weapon in hand, the buffs and the stats wait for
// EquipGear.
void showWornGear(Unit& unit) {
    fillSlots(unit);
    showHelmet(unit);
    showClothes(unit);
}

void Unit::EquipGear() {
    const bool onScreen = isPlayer && UIManager::instance;
    {
        // On half a set the unit may be weaker than before and after; it loses no health by that.
        Meanwhile changing(GearChanging);
        // Cleared before any piece is looked at, so that nothing remains of gear that is gone.
        FAMAS_Stack = 0;
        Has_DeadPool_Mask = false;
        GearList gear = fillSlots(*this);
        if (onScreen) offerThrowing(*this);
        takeWeaponInHand(*this);
        gear.push_back(CurrentWeapon);

        if (CurrentWeapon->MyItemData) {
            // Comes before the looks and the buffs, which both should find the shield already laid
            // aside.
            layShieldAside(*this, *CurrentWeapon->MyItemData);
            prepareAttack(*this);
            showWeapon(*this);
            unloadCrossbow(*this);
        }
        showHelmet(*this);
        showClothes(*this);

        FindAmmo();
        Swap_Check();
        renewGearBuffs(*this, gear);
        ShutDown_Reload();
        ResetStatik();
        RemoveOnGearBuffs();
    }
    // Stands outside the block because it ends in UpdateStat, which should count the full set with
    // GearChanging back at its former value.
    if (MyUnitData->Alive) CheckDurabilityBuff();
    if (object().isActive()) {
        UpdateStat();
        if (isPlayer && !CR_SnipeTimer) StartSnipeTimer();   // in a new place, or when a friend gives the weapon back
    }

    UpdateAllyHPBar();
    // New gear may allow fewer: with 3 left and a maximum of 2, one is lost.
    MyUnitData->Current_TumbleStack = std::min(MyUnitData->Current_TumbleStack, Current_TumbleMaxStack);
    if (Current_HauntedRatio > 0 && !Haunted_Loop_Enabled) Start_Haunted_Loop();
    if (onScreen) refreshPlayersScreen();
    ComboStage = 0;
    AI_ChangedInGearOrInventory = true;
}

// Sets the mark and nothing else; the caller has to call EquipGear. An index outside the bag
// throws, also a negative one. A mark that another item bears already isn't taken from it, and
// then the later of the two in the bag is worn.
void Unit::EquipGear_By_Index(int ItemIndex, EquipedSlot TargetSlot) {
    Inventory.at(static_cast<std::size_t>(ItemIndex))->Equiped_Slot = TargetSlot;
}

// Bare hands fill the place that becomes free; the index stays, so the other weapon is still the
// one to swap to.
void Unit::Force_Unarmed() {
    CurrentWeapon->Equiped_Slot = EquipedSlot::None;
    EquipGear();
    CheckDurabilityBuff();
}

void Unit::Swap_Weapon() {
    if (!Can_Swap || CurrentState == UnitState::Attacking || CurrentState == UnitState::Attacking_Strong) return;
    // Asked before the next line shuts the reload down, while it can still be seen that there was
    // one.
    if (isPlayer && Reloading && UIManager::instance) UIManager::instance->HideReloadPregression();
    ShutDown_Reload();
    MyUnitData->Current_Weapon_Index = MyUnitData->Current_Weapon_Index == 0 ? 1 : 0;

    // While the support lasts, its buff is given again at the swap; once it is over, the buff goes
    // and the flag with it.
    if (Supporting_Kill_Confirm && Supporting) AddBuff(Current_Supporting_Buff, this);
    else if (Supporting_Kill_Confirm) {
        RemoveBuff_Type(Current_Supporting_Buff);
        Supporting_Kill_Confirm = false;
    }

    // what the old weapon had built up
    SilencerCrit = PipeWeaponCookingOffTriggered = false;
    ArcherTwinfangAttackStack = 0;
    CurrentCookingOffScore = 0;
    dropCharge(*this);

    // Taken out of the member before it is given, so that one preparation pays for one swap only.
    if (const Ref<Buff> prepared = std::exchange(OnSwapBuffToApply, nullptr)) {
        AddBuff(prepared, this);
        PoolerManager::instance->Summon_FX(PoolerManager::instance->FH, MidPoint->position().xy());
    }
    EquipGear();
}

// Bare hands count as a weapon too, so after EquipGear a unit can swap even with an empty bag,
// unless DoNotSwap forbids it.
void Unit::Swap_Check() { Can_Swap = !DoNotSwap && Weapon_0 && Weapon_0->MyItemData && Weapon_1 && Weapon_1->MyItemData; }

// Worth it only for an AI that stands there with its basic attack while a real weapon waits.
// Can_Swap is asked first, since it vouches that both weapons have data.
bool Unit::AI_Swap_Check() { return Can_Swap && CurrentWeapon->MyItemData == Basic_Attack_Item && !NextWeapon->MyItemData->isFist; }

void Unit::FindAmmo() {
    CurrentAmmo = nullptr;
    // Empty stacks go first, or the search below might choose one of them.
    Remove_0_Stack_Item_From_Inventory();
    const Ref<ItemData> weapon = CurrentWeapon ? CurrentWeapon->MyItemData : nullptr;
    if (weapon && weapon->Ammo_Type != AmmoType::Self && weapon->Weapon_Ammo_Type != AmmoType::None) {
        const auto fits = [&](const Shared<Item>& item) {
            const Ref<ItemData> data = item->MyItemData;
            return data && data->MyType == ItemType::Ammo && data->Ammo_Type == weapon->Weapon_Ammo_Type;
        };
        // Takes the first fitting stack in the order of the bag, not the largest.
        if (const auto found = std::ranges::find_if(Inventory, fits); found != Inventory.end()) CurrentAmmo = *found;
        if (CurrentAmmo && isPlayer && UIManager::instance) UIManager::instance->UpdateAmmoStatus();
    }
    // Also true for a weapon that needs no ammunition, so it doesn't mean by itself that the unit
    // can't attack.
    AI_NoAmmo = !CurrentAmmo;
    AmmoCheck();
}

void Unit::AutoEquip_ThrowWeapon() {
    if (ThrowingWeapon || Can_Not_Use_Gear || BlockAutoEquipThrowWeapon) return;
    // What a merchant wears isn't for sale: half of them never look for it.
    if (MyGRT == GearRequestType::Merchant && flipCoin()) {
        // The refusal is kept, or the next throwing weapon would toss the coin again and sooner or
        // later he would wear one.
        BlockAutoEquipThrowWeapon = true;
        return;
    }
    const auto canBeThrown = [](const Shared<Item>& item) { return item->MyItemData && item->MyItemData->isThrowingWeapon; };
    const auto first = std::ranges::find_if(Inventory, canBeThrown);
    if (first == Inventory.end()) return;
    ThrowingWeapon = *first;
    // The mark is what counts: EquipGear empties the slot and finds the weapon again only by it.
    ThrowingWeapon->Equiped_Slot = EquipedSlot::ThrowingWeapon;
    EquipGear();
}

// Gathers first and removes afterwards, because RemoveBuff may change the lists that are being
// walked. Conditions of worn gear aren't looked for, as CheckDurabilityBuff makes those anew.
void Unit::RemoveOnGearBuffs() {
    std::vector<Shared<Buff_Use>> ending;
    for (const auto* running : {&Buffs, &Buffs_By_Gears})
        for (const Shared<Buff_Use>& buff : *running)
            if (buff->BuffData && buff->BuffData->Remove_On_Gear_Change) ending.push_back(buff);
    for (const Shared<Buff_Use>& buff : ending) RemoveBuff(buff);
}
