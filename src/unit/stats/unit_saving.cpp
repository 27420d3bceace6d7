// What lives in a unit's parts (bag, perks, hair, place, talk) goes into its record before a save and comes back out of it.
#include "buffs/sides_and_marks.h"
#include "core/saves/so_far.h"
#include "engine/core/log.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/item_save.h"
#include "perks/perk_records.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/hair_style_manager.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr Color no_colour_yet{0, 0, 0, 0};
constexpr std::string_view no_talk = "Noconv", no_talk_of_old_saves = "대화없뜸";

// Else it looks as its template was drawn: the oilers are black with oil, which is no tone of the palette.
bool hasLooksOfItsOwn(const Unit& unit) { return unit.Rand_Skin || unit.MyUnitData->HairColor != no_colour_yet; }

}  // namespace

void Unit::SaveData() {
    // Whoever fights for somebody else returns to his own side when he is loaded.
    if (fightsForOthers(*this) || This_Unit_Is_Hacked) MyUnitData->Just_Got_Hacked = true;
    Save_Inventory();
    if (isPlayer) SaveBluePrints();
    Save_Hair();
    // Eyes that nobody has rolled have the colour of their template.
    if (Eye1SR && MyUnitData->EyeColor == no_colour_yet) MyUnitData->EyeColor = Eye1SR->color.withAlpha(1);
    Save_Perks();
    Save_Pos();
    Save_SomethingToSay();
    MyUnitData->Data_LookingRight = LookingRight;
}

void Unit::Save_Inventory() {
    MyUnitData->Inventory_Save.clear();
    for (const Shared<Item>& item : Inventory) MyUnitData->Inventory_Save.push_back(item->To_ItemSave());
}

void Unit::SaveBluePrints() {
    if (Unlocked_BluePrints.empty()) LoadBluePrints();
    std::vector<std::string>& known = soFar().Unlocked_BluePrints;
    known.clear();
    for (Ref<ItemData> blueprint : Unlocked_BluePrints) {
        known.push_back(blueprint->ID);
        logInfo("Added : " + blueprint->ID);
    }
}

// Under a helmet the hair shows what is left of it; that must not become its style.
void Unit::Save_Hair() {
    if (!Hair || !Hair->sprite || MyUnitData->HairColor == no_colour_yet) return;   // nobody has met him: he looks like his template
    const HairStyle2* style = HairStyleManager::instance->FindStyle(MyUnitData->Current_Hair_ID);
    if (style && (Hair->sprite == style->MySprite_Alt_OnUpper || Hair->sprite == style->MySprite_Alt_OnLower)) return;
    MyUnitData->Current_Hair_ID = Hair->sprite.name();
    MyUnitData->HairColor = Hair->color.withAlpha(1);   // he may be fading, or cloaked
}

void Unit::Save_Perks() {
    MyUnitData->Perks_Save.clear();
    for (const Shared<Perk_Use>& perk : Perks_Use) MyUnitData->Perks_Save.push_back(perk->ToSave());
}

void Unit::Save_Pos() { MyUnitData->Saved_Pos = position(); }

void Unit::Save_SomethingToSay() {
    if (!MyUnitData->Do_Not_Load_SomethingToSay) MyUnitData->SomethingToSay_Save = Basic_Talk ? Basic_Talk->name() : std::string(no_talk);
}

void Unit::LoadData() {
    Load_Inventory();
    if (isPlayer) LoadBluePrints();
    if (!isDummy) {
        Load_Hair();
        Load_Perks();
        if (!DirectedDesignedUnit) {
            if (isHuman) SetSexBody();
            if (hasLooksOfItsOwn(*this)) Load_SkinColor();
            SetEye();
        }
        Load_SomethingToSay();
    }
    if (isDecoUnit) {
        Load_Hair();
        Load_SkinColor();
    }
    Load_Pos();
    const bool lootable = isDummy ? object().isOn() : !MyUnitData->Alive;
    if (lootable && !isDecoUnit) LootableCheck();

    const Ref<UIManager> screen = isPlayer ? UIManager::instance : nullptr;
    if (screen && screen->MyEXPBar) screen->MyEXPBar->JustUpdate();
    LookAt(MyUnitData->Data_LookingRight ? "RIGHT" : "LEFT");
    if (screen) screen->UpdateHungerThristStatus();
}

void Unit::Load_Inventory() {
    Inventory.clear();
    for (const Shared<Item_Save>& saved : MyUnitData->Inventory_Save)
        if (const Shared<Item> item = saved->To_Item(); !item->RemoveOnInv) Inventory.push_back(item);
    Check_Inv_Over();
}

void Unit::LoadBluePrints() {
    Unlocked_BluePrints.clear();
    for (const std::string& id : soFar().Unlocked_BluePrints)
        Unlocked_BluePrints.push_back(ItemDataManager::instance->QueryItem(id));
}

void Unit::Load_Hair() {
    const Sprite style = HairStyleManager::instance->QueryThisHairStyle(MyUnitData->Current_Hair_ID);
    if (!Hair || !style || MyUnitData->HairColor == no_colour_yet) return;
    Hair->sprite = Current_Hair = style;
    Hair->color = MyUnitData->HairColor;
}

void Unit::Load_Perks() {
    Perks_Use.clear();
    for (const Shared<Perk_Save>& saved : MyUnitData->Perks_Save)
        if (const Shared<Perk_Use> perk = saved->ToUse(); perk->Perk_Data) Perks_Use.push_back(perk);
    FindMyInitialPerks();
}

void Unit::Load_SkinColor() {
    if (!isDummy || isDecoUnit) ChangeSkinTone_Via_ID(MyUnitData->MySkinToneID);
}

void Unit::Load_Eye() {
    if (!isDummy || isDecoUnit) SetEye();
}

void Unit::Load_SomethingToSay() {
    const std::string& saved = MyUnitData->SomethingToSay_Save;
    if (isPlayer || MyUnitData->Do_Not_Load_SomethingToSay || saved.empty()) return;
    if (saved == no_talk || saved == no_talk_of_old_saves) return Remove_SomethingToSay();
    if (const Ref<UIManager> screen = UIManager::instance)
        if (const Ref<Conversation> talk = screen->QueryThisConv(saved)) ChangeSomethingToSay(talk);
}

void Unit::Load_Pos() {
    if (MyUnitData->Saved_Pos != Vec3{} && !isCompanion && !isDummy) object().setPosition(MyUnitData->Saved_Pos);
}
