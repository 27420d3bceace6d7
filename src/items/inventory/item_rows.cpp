// A row of an item list, and the large picture beside it.
#include "items/inventory/item_rows.h"

#include "core/saves/so_far.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/crafting/craft_panel.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/audio/sound_manager.h"
#include "ui/color_manager.h"
#include "ui/list_helpers.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Draws a row of an item list and the large picture of an item. Display turns Displayed_Item into
// a text, a colour and a row height; placeRows then stacks the rows by those heights, so Display
// has to run first. A click hands the row itself to the bag or to the crafting panel.
// DisplayThisItem switches the whole picture off and then turns on only the parts that this type
// of item needs.
constexpr float enlarged = 3.22f;
constexpr float drawings = 1, held_things = 0.75f, headgear = 1.3f;   // how large they are shown, unless they say so themselves
constexpr float gap_before_mark = 8;
constexpr Color white{1, 1, 1};

bool isFavouriteRecipe(const Item& item) {
    const std::vector<std::string>& marked = soFar().CraftFavs;
    // Looked up by ID in the saved progress, so one mark holds for every item with that ID. It is
    // separate from the item's own Favorite flag.
    return contains(marked, item.MyItemData->ID);
}

// A document counts as read once it has no experience left to give.
bool isRead(const Item& item) { return item.MyItemData->isDocument && item.Document_StoredEXP == 0; }

Color colourOf(Item& item) {
    // The order decides: a prefix or an artifact goes before a document's colour, so an enchanted
    // document is never grey. Anything that fits no case is white.
    if (!item.MyPrefixs.empty() || item.MyItemData->IsArtifact) return item.Give_Me_My_PrefixClass_Color();
    if (isRead(item)) return ColorManager::instance->DocumentColor_Grey;
    return item.MyItemData->isDocument ? ColorManager::instance->DocumentColor : white;
}

void enlargeOrShrink(Ref<Object> picture) {
    // The exact comparison works because the scale is set from this very constant. At 3.22 the
    // picture goes back to 1, and from any other size it goes to 3.22.
    const float size = picture->localScale().x == enlarged ? 1 : enlarged;
    picture->setLocalScale({size, size, size});
}

// --- the parts of the large picture

void showMain(ItemImageDisplayer& display, Sprite sprite, float scale) {
    const Ref<Picture> picture = display.ItemImageDisplayer_Real;
    picture->setSprite(sprite);
    picture->object().setOn(static_cast<bool>(sprite));
    picture->object().setLocalScale({scale, scale, 1});
    // Exactly one of the two is on: the picture when there is a sprite, the question mark when
    // there is none.
    display.QuestionMark->setOn(!sprite);
}

// A layer without a sprite is switched off, so nothing of the outfit shown before stays on the
// figure.
void showLayer(Ref<Picture> layer, Sprite sprite) {
    layer->setSprite(sprite);
    layer->object().setOn(static_cast<bool>(sprite));
}

void showOutfit(ItemImageDisplayer& display, const ItemData& data, bool female) {
    display.QuestionMark->setOn(false);
    display.OutfitImageDisplayer->setOn(true);
    display.Figure_Body->setSprite(female ? display.Figure_Female : display.Figure_Male);
    showLayer(display.ItemImage_Body, female ? data.Body_Sprite_Female : data.Body_Sprite_Male);
    // Her cut is used only if the outfit has one, otherwise she wears the usual sleeves. The body
    // above has no such fallback, and the legs below have one sprite for both.
    const auto cut = [female](Sprite usual, Sprite hers) { return female && hers ? hers : usual; };
    showLayer(display.ItemImage_Arm1_1, cut(data.Arm1_Sprite, data.Arm1_Sprite_FemaleOV));
    showLayer(display.ItemImage_Arm1_2, cut(data.Arm1_L_Sprite, data.Arm1_L_Sprite_FemaleOV));
    showLayer(display.ItemImage_Arm2_1, cut(data.Arm2_Sprite, data.Arm2_Sprite_FemaleOV));
    showLayer(display.ItemImage_Arm2_2, cut(data.Arm2_L_Sprite, data.Arm2_L_Sprite_FemaleOV));
    showLayer(display.ItemImage_Leg1, data.Leg1_Sprite);
    showLayer(display.ItemImage_Leg2, data.Leg2_Sprite);
}

}  // namespace

int lettersIn(std::string_view text) {
    // In UTF-8 the bytes after the first of a letter have 10 as their top bits and are skipped.
    // "▶" takes three bytes (e2 96 b6), of which only e2 counts, so it is one letter.
    return static_cast<int>(std::ranges::count_if(text, [](char byte) { return (static_cast<unsigned char>(byte) & 0xc0) != 0x80; }));
}

void ItemDisplayer::Display() {
    // Displayed_Item must be set before this is called, for it is used unchecked.
    Item& item = *Displayed_Item;
    std::string text = item.Give_Me_MyName();
    if (item.Stack >= 2) text += " (" + std::to_string(item.Stack) + ")";
    if (item.Favorite) text += " ";   // before its mark
    if (item.Equiped_Slot != EquipedSlot::None) text = "▶" + text;
    if (isCraft && isFavouriteRecipe(item)) text += " ♠";

    CurrentNormalColor = colourOf(item);
    Name_Text->setText(text);
    Name_Text->color = CurrentNormalColor;

    const bool english = Translator::instance->Current_Language == LanguageOptions::English;
    // The marks and the number count as letters too. In English, "Hunting Rifle (2)" has 17
    // letters, more than 15, and gets the tall row of 107; exactly 15 would still fit into 62.
    const float height = lettersIn(text) > (english ? WordLimit_ENG : WordLimit_Default) ? Y_Length1 : Y_Length0;
    for (Ref<Widget> form : {MyRT, MyRT2})
        if (form) form->setHeight(height);
    if (!FavouriteMark) return;
    const bool isQuickItem = item.Favorite && UIManager::instance->Inventory_Common->Current_Inventory_Unit->isPlayer;   // others have theirs
    FavouriteMark->setOn(isQuickItem);
    // Measured after setText, so that the mark stands behind the new name and not behind the one
    // shown before.
    if (isQuickItem) Widget::of(*FavouriteMark).offset.x = Name_Text->wantedSize(0).x + gap_before_mark;
}

// One below the other. A layout would look at all of them again for each.
void placeRows(const std::vector<Ref<ItemDisplayer>>& rows, float gap) {
    // With a gap of 4 and heights of 62, 107 and 62 the rows start at 0, 66 and 177.
    float depth = 0;
    for (Ref<ItemDisplayer> row : rows) {
        row->MyRT->offset = {0, depth};
        depth += row->MyRT->size.y + gap;
    }
}

void scrollTo(SV_Optimizer& list, int row, int count) {
    // The position runs from 1 at the top to 0 at the bottom. Of 10 rows, row 2 gives 1 - 0.2 =
    // 0.8. Row 8 lies in the lower half, where two rows' worth is taken off as well: 1 - 0.8 - 0.2
    // = 0. The count must not be 0, since it divides.
    const float above = static_cast<float>(row) / static_cast<float>(count);
    list.SR->setVertical(1 - above - (above > 0.5f ? 2 / static_cast<float>(count) : 0));
    list.OnScroll();
}

void ItemDisplayer::Report_To_Inventory() {
    UIManager::instance->Inventory_Common->OnItemClick(this);
    SoundManager::instance->PlayButtonSound();
}

void ItemDisplayer::Report_To_CraftPanel() {
    UIManager::instance->CraftPanel_Common->OnItemClick(this);
    SoundManager::instance->PlayButtonSound();
}

void ItemImageDisplayer::DisplayThisItem(Shared<Item> TheItem, Sex TheSex) {
    // All that an earlier item may have left is undone first: the zoom, a helmet's tint and the
    // extra parts. Without an item it ends there, and the picture stays empty.
    ScalePivot->setLocalScale({1, 1, 1});
    ItemImageDisplayer_Real->color = white;
    for (Ref<Object> part : {OutfitImageDisplayer, DualDisplayer, ExtraLight, QuestionMark, Ref<Object>(&ItemRatingImage->object()),
                             Ref<Object>(&ItemImageDisplayer_Real->object())})
        part->setOn(false);
    if (!TheItem) return;

    const ItemData& data = *TheItem->MyItemData;
    const float custom = data.ItemImage_CustomScale;
    // A custom scale of 0 means that the item has none, and the usual size for its type applies.
    const auto sized = [custom](float usual) { return custom != 0 ? custom : usual; };
    switch (data.MyType) {
        case ItemType::Shield: showMain(*this, data.Shield_Sprite, held_things); break;
        case ItemType::Helmat:
            // ItemImage_CustomScale wins if it is set. Otherwise a helmet is shown at 1.3, or at
            // 0.75 if it has a CustomScale_Helamt, whose own value isn't used here.
            showMain(*this, data.ItemImage ? data.ItemImage : data.Helmat_Sprite, sized(data.CustomScale_Helamt == 0 ? headgear : held_things));
            if (data.OV_Color) ItemImageDisplayer_Real->color = data.New_OV_Color;
            break;
        case ItemType::Outfit: showOutfit(*this, data, TheSex == Sex::Female); break;
        case ItemType::Weapon:
            // The drawing is shown at its plain size, without the custom scale. Failing that,
            // thrown weapons and those without a WeaponSprite fall back on ItemImage, and the rest
            // appear as they are held.
            if (ShowsDrawing && data.ItemImage) showMain(*this, data.ItemImage, drawings);
            else if (data.isThrowingWeapon || !data.WeaponSprite) showMain(*this, data.ItemImage, sized(drawings));
            else showMain(*this, data.WeaponSprite, sized(held_things));
            DualDisplayer->setOn(data.Dual_Pistol);
            break;
        default: showMain(*this, data.ItemImage, sized(drawings));
    }
    ExtraLight->setOn(data.NeedExtraLightOnIID);
    ItemRatingImage->object().setOn(TheItem->MyPrefixClass != PrefixClass::None);
    ItemRatingImage->color = colourOf(TheItem->MyPrefixClass);   // an artifact, too, may be enchanted
}

void ItemImageDisplayer::ScaleUpItemImage() { enlargeOrShrink(ScalePivot); }
void Inventory::ScaleUpItemImage() { enlargeOrShrink(ScalePivot); }

void Inventory::UpdateItemImage() {
    // With nothing selected a null item goes in, which clears the picture. The figure has the
    // player's sex even when the bag is someone else's.
    MyIID->DisplayThisItem(Currently_Selected_ID ? Currently_Selected_ID->Displayed_Item : nullptr, thePlayer()->MyUnitData->MySex);
}
