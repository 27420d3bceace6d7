// The weapon on the screen: ammunition, reloading, the strong blow, and what can be thrown.
#include "combat/combat_enums.h"
#include "combat/orvik_color_packer.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_enums.h"
#include "ui/screens/current_scene.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

#include <algorithm>
#include <cmath>

namespace {

// These two limit only what is written on the screen: 1200 spare rounds show as 999, and a stack
// of 14 throwables as 9.
constexpr int most_spare_rounds_shown = 999;
constexpr int most_throwables_shown = 9;
constexpr float seconds_between_looks_at_the_reload = 0.1f;   // real ones
constexpr int arm_layer = 1;                                  // of the player's animator, where reloading plays
constexpr Color red{1, 0, 0};

std::string inRedIfNone(int count) { return count > 0 ? std::to_string(count) : "<color=red>" + std::to_string(count) + "</color>"; }

}  // namespace

void UIManager::Update_Current_WeaponName() {}   // its callers also redraw what shows it

// Needs a weapon in CurrentWeapon. The usual text is loaded/spare, such as 5/999 with 5 rounds
// inside and 1200 carried. The two special kinds of ammunition below replace it with a single
// number.
void UIManager::UpdateAmmoStatus() {
    const Unit& unit = *thePlayer();
    const Item& weapon = *unit.CurrentWeapon;
    const int carried = unit.CurrentAmmo ? unit.CurrentAmmo->Stack : 0;
    const int spare = std::min(carried, most_spare_rounds_shown);
    int loaded = weapon.Inserted_Ammo;
    std::string text = (loaded > 0 ? std::to_string(loaded) : coloured("0", red)) + "/" + inRedIfNone(spare);
    if (weapon.MyItemData && weapon.MyItemData->Weapon_Ammo_Type == AmmoType::Arrow) {
        text = carried == 0 ? "<color=red>0</color>" : std::to_string(carried);
        // Arrows aren't loaded beforehand, so all that are carried count as loaded. Otherwise an
        // archer with 30 arrows and none inserted would be told to reload.
        if (unit.CurrentAmmo) loaded = carried;
    } else if (weapon.MyItemData && weapon.MyItemData->Weapon_Ammo_Type == AmmoType::Self) {
        // This kind of weapon is its own ammunition: its stack is what is left to use.
        loaded = weapon.Stack;
        text = std::to_string(loaded);
    }
    AmmoDisplay->setText(text);

    // The call to reload takes the place of the numbers only if there is something to reload with.
    // At 0/0 the numbers stay.
    const bool mustReload = loaded == 0 && spare > 0;
    Reload_Text->setOn(mustReload);
    AmmoDisplay->object().setOn(!mustReload);
}

// Both buttons stay hidden unless the scene is played and isn't tutoring. A melee weapon gets
// exactly one of them: reloading if it uses ammunition, the strong blow if not. A bow gets both.
// With no weapon only reloading shows, and kind isn't touched, since isMelee is false then.
void UIManager::SpecialButton_ReloadCheck() {
    bool reloads = false, strikes = false;
    if (sceneCanBePlayed() && !sceneIsTutoring()) {
        const Shared<Item>& weapon = thePlayer()->CurrentWeapon;
        const Ref<ItemData> kind = weapon ? weapon->MyItemData : nullptr;
        const bool isMelee = kind && kind->Melee;
        reloads = !isMelee || kind->Weapon_Ammo_Type != AmmoType::None;
        strikes = isMelee ? !reloads : kind && (kind->MyWeaponType == WeaponType::Bow || kind->Can_Strong_Wtih_ThisWeapon);
    }
    Reload_Button->setOn(reloads);
    PowerAttack_Button->setOn(strikes);
}

// --- the ring that runs while he reloads

namespace {

// It follows the clip of the arms, which only begins some moments after the command.
Routine followReload(UIManager& ui) {
    const Ref<Unit> player = thePlayer();
    // Asked anew each time. Until the state's name begins with "Load", the share belongs to
    // whatever clip the arms played before, and the ring would jump to it.
    const auto arms = [player] { return player->MyAnimator->playing(arm_layer); };
    while (player->Reloading && !arms().state.starts_with("Load")) co_await realSeconds(seconds_between_looks_at_the_reload);
    while (true) {
        const float progress = arms().share;
        // The share may run past 1, and then only its fraction counts: 1.25 becomes 0.25 and
        // leaves the ring at 0.75. Exactly 1 empties it and ends the loop.
        ui.ReloadProgressDisplayer->setFill(1 - (progress > 1 ? progress - std::floor(progress) : progress));
        if (ui.ReloadProgressDisplayer->fill() <= 0 || !player->Reloading) break;
        co_await realSeconds(seconds_between_looks_at_the_reload);
    }
    // Tidied up by hand, because HideReloadPregression would stop the very routine that is running
    // here.
    ui.ReloadProgressDisplayer->object().setOn(false);
    ui.Displaying_Reload_Progress = false;
}

}  // namespace

void UIManager::DisplayReloadProgression() {
    // An earlier ring has to stop first, or two routines would write to the same picture. It also
    // hides the ring, so showing it must come afterwards.
    HideReloadPregression();
    Displaying_Reload_Progress = true;
    ReloadProgressDisplayer->object().setOn(true);
    CR_DisplayRP = followReload(*this);
}

void UIManager::HideReloadPregression() {
    CR_DisplayRP.stop();
    ReloadProgressDisplayer->setFill(0);
    Displaying_Reload_Progress = false;
    ReloadProgressDisplayer->object().setOn(false);
}

// --- throwing

// Taking a throwing weapon in hand shows the button again.
void UIManager::UpdateThrowWeaponStack() {
    const Shared<Item>& weapon = thePlayer()->ThrowingWeapon;
    if (!weapon || !weapon->MyItemData) return ThrowButton->object().setOn(false);
    const Sprite icon = weapon->MyItemData->ThrowIcon;
    // A throwing weapon without an icon of its own gets the common one.
    ThrowWeaponIconDisplayer->setSprite(icon ? icon : BasicThrowWeaponImage);
    ThrowWeaponStackText->setText(std::to_string(std::min(weapon->Stack, most_throwables_shown)));
}
