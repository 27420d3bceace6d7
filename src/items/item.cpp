/*
 * Makes items from definitions, copies them and turns them into their saved form and back. Fields
 * that have the same name in Item and Item_Save are copied through reflection, so a plain value
 * added to both under one name is saved without further code. References to definitions can't be
 * stored as such: they are written as IDs and looked up in the databases on loading. Whatever is
 * named differently on the two sides has to be copied by hand in both directions.
 */
#include "items/item.h"

#include "engine/numbers/random.h"
#include "engine/reflection/class_info.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_save.h"
#include "items/new_items.h"
#include "items/prefixes.h"

#include <cstring>

namespace {

template <class T> const ClassInfo& recordClass() { return *findClass(typeInfo<T>.name); }

// A null definition gives an empty ID, so items without one can still be saved and compared.
std::string idOf(auto definition) { return definition ? definition->ID : std::string(); }

// Whatever an item and its saved form call by the same name.
template <class From, class To> void copyCommonFields(const From& from, To& to) {
    // Built once for each pair of types, on the first call, so saving and loading each have their
    // own list.
    static const auto pairs = [] {
        std::vector<std::pair<const FieldInfo*, const FieldInfo*>> found;
        // Fields are matched by name alone. One that lacks a counterpart is skipped silently, and
        // two that share a name must also share a type, as the copy below relies on the source's
        // type for both.
        for (const FieldInfo& source : recordClass<From>().fields)
            if (const FieldInfo* target = recordClass<To>().field(source.name)) found.emplace_back(&source, target);
        return found;
    }();
    for (const auto& [source, target] : pairs) {
        const char* value = reinterpret_cast<const char*>(&from) + source->offset;
        char* place = reinterpret_cast<char*>(&to) + target->offset;
        // A string owns its memory and needs a real assignment; copying its bytes would leave two
        // strings owning one buffer.
        if (source->type->kind == Kind::Text) *reinterpret_cast<std::string*>(place) = *reinterpret_cast<const std::string*>(value);
        else std::memcpy(place, value, source->type->size);   // numbers, switches, enumerations
    }
}

}  // namespace

Shared<Item> newItem(Ref<ItemData> kind, int stack) {
    auto item = makeShared<Item>();
    item->MyItemData = kind;
    item->Stack = stack;
    return item;
}

// With a MaxDrop of 1 or less the stack is 1 and MinDrop isn't looked at.
Shared<Item> newStack(Ref<ItemData> kind) { return newItem(kind, kind->MaxDrop > 1 ? Random::whole(kind->MinDrop, kind->MaxDrop) : 1); }

// Every piece has its own components: gear handed out twice from one template must not share later upgrades.
Shared<Item> Item::ShallowCopy() const {
    auto copy = makeShared<Item>(*this);
    // Stack is 0 unless set, so a template that names no amount hands out one piece.
    if (copy->Stack == 0) copy->Stack = 1;
    return copy;
}

Shared<Item_Save> Item::To_ItemSave() const {
    auto save = makeShared<Item_Save>();
    copyCommonFields(*this, *save);
    save->MyItemData_ID = idOf(MyItemData);
    save->Inserted_Ammmo = Inserted_Ammo;
    save->XTB_HP = XTB_HP_Ratio;
    for (Ref<PrefixData> prefix : MyPrefixs) save->MyPrefixs_ID.push_back(idOf(prefix));
    for (const GearComponent& component : Components)
        save->Components_Saves.push_back({idOf(component.ComponentData), component.Level, component.AlreadyUsed});
    return save;
}

// A definition that has left the game comes back as the database's placeholder, a lost prefix not at all; both warn.
Shared<Item> Item_Save::To_Item() const {
    auto item = makeShared<Item>();
    copyCommonFields(*this, *item);
    item->MyItemData = ItemDataManager::instance->QueryItem(MyItemData_ID);
    // Must follow copyCommonFields, which could otherwise put the saved slot back.
    if (idOf(item->MyItemData) != MyItemData_ID) item->Equiped_Slot = EquipedSlot::None;   // nobody fights with a placeholder
    item->Inserted_Ammo = Inserted_Ammmo;
    item->XTB_HP_Ratio = XTB_HP;
    // Worked out afresh on loading: a blueprint whose figures were rolled but which holds no item
    // ID has nothing to teach. One that hasn't been rolled yet is left alone.
    item->RemoveOnInv = item->MyItemData && item->MyItemData->isBluePrint && Initialized && Inserted_BluePrintID.empty();
    for (const std::string& id : MyPrefixs_ID)
        if (Ref<PrefixData> prefix = PrefixDataManager::instance->QueryPrefix(id)) item->MyPrefixs.push_back(prefix);
    // Unlike prefixes, no component is dropped, so the number built into the piece stays the same
    // after loading.
    for (const GearComponent_Save& component : Components_Saves)
        item->Components.push_back({ItemDataManager::instance->QueryItem(component.ComponentData_ID), component.Level, component.AlreadyUsed});
    return item;
}
