// Components are built into what the unit wears. Nobody knows what a chaos component does: it makes something else of the piece.
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// verdict() lets an ordinary component in while fewer than this many are built in: with 4 the
// piece is ready, with 5 Max_Message appears. UpdateNewName() shows the same number as the limit.
constexpr std::size_t most_components = 5;

constexpr int chaos_levels = 20;                                          // above or below the player's
constexpr float old_prefix_stays = 5, grows_once_more = 10;               // percent
constexpr float least_rarity = 1, best_rarity = 10;

// Picks the worn piece that a component of this type goes into. The result is the piece itself,
// not a copy, so changes to it show on the unit at once. The unit's basic attack also sits in
// CurrentWeapon, so it is recognised by its definition and counts as no weapon.
Shared<Item> targetOf(const Unit& unit, ComponentType type) {
    switch (type) {
        case ComponentType::Weapon: return unit.CurrentWeapon && unit.CurrentWeapon->MyItemData != unit.Basic_Attack_Item ? unit.CurrentWeapon : nullptr;
        case ComponentType::Outfit: return unit.Outfit;
        case ComponentType::Helmat: return unit.Helmat;
        case ComponentType::Shield: return unit.Shield;
        case ComponentType::None: break;
    }
    // Reached for a component without a type. An empty slot returns null above without a log line.
    logInfo("알수없는 컴포넌트? 타입을 지정하세요!");
    return nullptr;
}

// Only ordinary weapon components need a check, because targetOf() has already matched the others
// by slot. A melee component fits any melee weapon, whatever its weapon type; any other needs
// exactly the same type.
bool fits(const ItemData& component, const ItemData& target) {
    if (component.MyComponentType != ComponentType::Weapon || component.isChaosComponent) return true;
    return component.isMeleeComponent ? target.Melee : component.MyWeaponType == target.MyWeaponType;
}

// Returns the message object to show, which also serves as the state: callers compare it with
// Ready_Message. The first obstacle found wins, so the order decides what the player reads.
// Current_Component_ToUse must be set, as it is dereferenced before anything else.
Ref<Object> verdict(const Inventory& bag) {
    const Item& component = *bag.Current_Component_ToUse;
    const Shared<Item>& target = bag.Current_Upgrade_Target;
    if (!target) return bag.NoItem_Message;
    if (!fits(*component.MyItemData, *target->MyItemData)) return bag.TypeMissMatch_Message;
    // A chaos component isn't added to Components, so neither the level nor the count matters to
    // it. This has to stand before both checks.
    if (component.MyItemData->isChaosComponent) return bag.Ready_Message;
    // Equal levels pass: a level 8 component goes into a level 8 piece, a level 7 one doesn't.
    if (component.ItemLevel < target->ItemLevel) return bag.LevelMissMatch_Message;
    return target->Components.size() < most_components ? bag.Ready_Message : bag.Max_Message;
}

void show(const Inventory& bag, Ref<Object> message) {
    for (Ref<Object> one : {bag.Ready_Message, bag.NoItem_Message, bag.TypeMissMatch_Message, bag.LevelMissMatch_Message, bag.Max_Message, bag.Completed_Message})
        one->setOn(one == message);
}

void enchantAnew(const Shared<Item>& target) {
    ItemDataManager::instance->EnchantThisItem(target, thePlayer(), PrefixClass::None, Random::real(least_rarity, best_rarity));
}

// Everything that was rolled is forgotten; what is built in stays.
void makeSomethingElse(const Shared<Item>& target) {
    ItemDataManager& items = *ItemDataManager::instance;
    // The lower bound keeps the level valid for weak players: level 12 with a roll of -20 gives
    // -8, which becomes 1.
    const int level = std::max(1, thePlayer()->MyUnitData->Level + Random::whole(-chaos_levels, chaos_levels));
    // Assigning {} through the base reference resets only that part of the item to its defaults.
    // Definition, stack, slot and Components lie outside it and survive.
    static_cast<GearFigures&>(*target) = {};
    static_cast<RolledBonuses&>(*target) = {};
    // TB_TumbleCDR belongs to BaseBonuses, which isn't reset as a whole, so it is cleared by hand.
    target->TB_TumbleCDR = target->InsertedExtraPrice = 0;
    target->EnhancedCount = 0;
    target->Initialized = false;

    // In 5 of 100 cases the old prefixes are still there and one extra enchanting runs on top of
    // them; otherwise the list is emptied. The enchanting below happens either way.
    if (succeeds(old_prefix_stays)) enchantAnew(target);
    else target->MyPrefixs.clear();
    target->MyPrefixClass = PrefixClass::None;
    enchantAnew(target);
    items.InitializeItem(target, level);
    if (succeeds(grows_once_more)) items.UpgradeItem(target, 0);
    // Set after the database calls, so these two rolls stand whatever the calls did to repairs and
    // durability.
    target->Fixable_Count = Random::whole(0, 9);
    target->Current_Durability = Random::real(0, 100);
}

}  // namespace

void Inventory::Open_UpgradeUI() {
    const Shared<Item> component = Selected();
    if (!component || !MayChangeNow()) return;
    CloseWindows();
    // Close_UpgradeUI() switches off only the ordinary effect, so a chaos effect left from the
    // last upgrade goes off here.
    Upgrade_Effect_Chaos->setOn(false);
    Upgrade_Interface->setOn(true);

    const ItemData& data = *component->MyItemData;
    // Both members must be set before UpdateNewName() and verdict(), which read them instead of
    // taking arguments.
    Current_Component_ToUse = component;
    Current_Upgrade_Target = targetOf(*Current_Inventory_Unit, data.MyComponentType);
    // Only the first effect is described; without one, or with an empty description, the brackets
    // are left out as well.
    const std::string effect = data.Effects.empty() ? "" : data.Effects.front()->Give_Me_Desc();
    ComponentTargetDisplayer->setText(data.isChaosComponent ? "???" : component->Give_Me_MyName() + (effect.empty() ? "" : " (" + effect + ")"));
    if (Current_Upgrade_Target) logInfo("현재 강화하려는 아이템 : " + Current_Upgrade_Target->MyItemData->object().name());
    UpdateNewName();

    const Ref<Object> message = verdict(*this);
    show(*this, message);
    UpgradeButton->setInteractable(message == Ready_Message);
}

void Inventory::UpdateNewName() {
    // Has to come first, because everything below dereferences the target.
    if (!Current_Upgrade_Target) return UpgradeTargetDisplayer->setText(Translator::instance->Unequiped->Give_Me_Translation());
    const std::size_t built = Current_Upgrade_Target->Components.size();
    const std::string count = " (" + std::to_string(built) + "/" + std::to_string(most_components) + ")";
    UpgradeTargetDisplayer->setText(Current_Upgrade_Target->Give_Me_MyName() +
                                    (built >= most_components ? coloured(count, NotEnoughColor) : count));
}

void Inventory::Upgrade() {
    const Shared<Item> component = Selected(), target = Current_Upgrade_Target;
    // The selection may have changed since the panel was opened, so everything is checked again.
    // The order matters: once the component is known to be set and to equal
    // Current_Component_ToUse, verdict() can dereference that member.
    if (!component || component != Current_Component_ToUse || verdict(*this) != Ready_Message) return;
    const bool chaos = component->MyItemData->isChaosComponent;
    if (chaos) makeSomethingElse(target);
    else target->Components.push_back({component->MyItemData, component->ItemLevel, component->AlreadyUsed});

    // A stack of 3 becomes 2 and stays; a stack of 1 becomes 0 and leaves the bag. The local
    // pointer keeps the item alive through the removal.
    if (--component->Stack <= 0) Current_Inventory_Unit->RemoveItem(component);
    Renew();
    Upgrade_Interface->setOn(true);   // it stays, whatever row is selected now
    ComponentTargetDisplayer->setText("");
    UpdateNewName();
    (chaos ? Upgrade_Effect_Chaos : Upgrade_Effect)->setOn(true);
    show(*this, Completed_Message);
    // The verdict isn't worked out again here, so the next component needs Open_UpgradeUI(), which
    // can enable the button again.
    UpgradeButton->setInteractable(false);
    if (chaos) GameManager::instance->Save(true);
}

// The component and target pointers stay set and hold their items until the next opening replaces
// them.
void Inventory::Close_UpgradeUI() {
    Upgrade_Interface->setOn(false);
    Upgrade_Effect->setOn(false);
}
