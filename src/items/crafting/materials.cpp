/*
 * Ties five resources to the places where their amounts stand, and works out prices, stocks and
 * price lines from that. allMaterials() hands out a table of pointers to members, so a caller can
 * walk the resources in one loop and read the recipe, building or text entry it needs. neededNow()
 * reads a recipe through such a pointer and scales it by the player's level. carriedBy() and
 * takeFrom() count and remove stacks in a unit's inventory, and needLine() sets the needed and the
 * carried amount side by side.
 */
#include "items/crafting/materials.h"

#include "core/named_texts.h"
#include "engine/numbers/text.h"
#include "items/item.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {
// how much more everything takes with each level of the player
constexpr float growth = 0.05f, growth_of_rounds = 0.025f, growth_of_flares = 0.1f;
}  // namespace

std::span<const Material> allMaterials() {
    using S = StandardItems;
    using T = NamedTexts;
    using R = CraftingNeeds;
    using D = BuildingData;
    using B = Building;
    // The columns must keep the order of the fields in Material. The last four are all pointers to
    // int members, so a swap inside one class, such as first and upgrade cost, would still
    // compile.
    static constexpr Material materials[] = {
        {&S::Wood, &T::Wood, &R::Wood_Requirement, &D::Current_BuildCost_Wood, &B::Initiail_BuildCost_Wood, &B::Upgrade_BuildCost_Wood},
        {&S::Steel, &T::Steel, &R::Steel_Requirement, &D::Current_BuildCost_Steel, &B::Initiail_BuildCost_Steel, &B::Upgrade_BuildCost_Steel},
        {&S::Fabric, &T::Fabric, &R::Fabric_Requirement, &D::Current_BuildCost_Fabric, &B::Initiail_BuildCost_Fabric, &B::Upgrade_BuildCost_Fabric},
        {&S::MechanicalComponent, &T::MechanicalComponent, &R::MechanicalComponent_Requirement, &D::Current_BuildCost_MechanicalComponent,
         &B::Initiail_BuildCost_MechanicalComponent, &B::Upgrade_BuildCost_MechanicalComponent},
        {&S::Chemical, &T::Chemicals, &R::Chemical_Requirement, &D::Current_BuildCost_Chemicals, &B::Initiail_BuildCost_Chemicals,
         &B::Upgrade_BuildCost_Chemicals},
    };
    return materials;
}

int neededNow(const ItemData& kind, const Material& material) {
    // Ammo is asked first, so a flare that is also ammo grows at the slower rate of rounds.
    const float step = kind.MyType == ItemType::Ammo ? growth_of_rounds : kind.isSignalFlare ? growth_of_flares : growth;
    // At level 10 a recipe amount of 20 becomes 1.5 * 20 = 30 for ordinary things, 1.25 * 20 = 25
    // for ammo and 2 * 20 = 40 for flares.
    return Numbers::cut((1 + static_cast<float>(thePlayer()->MyUnitData->Level) * step) * static_cast<float>(kind.*material.recipe));
}

int carriedBy(const Unit& unit, Ref<ItemData> kind) {
    int count = 0;
    for (const Shared<Item>& item : unit.Inventory)
        if (item->MyItemData == kind) count += item->Stack;
    return count;
}

// Taking more than the unit has empties its stacks and reports nothing, so callers compare with
// carriedBy() first. The count must not be negative.
void takeFrom(Unit& unit, Ref<ItemData> kind, int count) {
    for (const Shared<Item>& item : unit.Inventory) {
        if (item->MyItemData != kind) continue;
        // With 7 to take from stacks of 5 and 4, the first gives 5 and the second 2, which leaves
        // 2. Once count is 0, later stacks lose nothing.
        const int taken = std::min(count, item->Stack);
        item->Stack -= taken;
        count -= taken;
    }
    // Empty stacks go after the loop, because removing them inside it would change the list being
    // walked.
    unit.Remove_0_Stack_Item_From_Inventory();
}

std::string needLine(const std::string& name, int needed, int carried) {
    const std::string need = name + " " + std::to_string(needed);
    // Having exactly the needed amount counts as enough. The line break at the end lets callers
    // join several lines as they are.
    return "ㆍ" + (carried < needed ? "<color=grey>" + need + "</color>" : need) + " (" + std::to_string(carried) + ")\n";
}
