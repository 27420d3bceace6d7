// What the player reads about himself: health, shield, rage, rolls, hunger, worn gear, and his streak of kills. Whoever changes a
// value calls the display; nothing here looks by itself.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_enums.h"
#include "ui/color_manager.h"
#include "ui/hud/share.h"
#include "ui/screens/current_scene.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/on_screens.h"

#include <cmath>

namespace {

// Below 0.3 the health counts as dangerous, below 0.15 as nearly gone.
constexpr float dangerous_share_of_health = 0.3f, last_share_of_health = 0.15f;
constexpr float faintest_wound = 0.4f;        // of the red around the view
constexpr float seconds_between_looks_at_combat = 3;
constexpr float worn_durability = 20;
constexpr float much_need = 70, little_need = 20;   // of hunger and thirst

// An empty slot is not worn. Gear at exactly 20 is, and so is gear at 0.
bool isWorn(const Shared<Item>& gear) { return gear && gear->MyItemData && gear->Current_Durability <= worn_durability; }

// Being hungry weakens, having eaten well strengthens. `suffers` is still up while an old weakness has to end first.
void showNeed(float need, bool suffers, Ref<Object> warning, Ref<Buff> weakness, Ref<Buff> strength) {
    Unit& unit = *thePlayer();
    warning->setOn(need >= much_need);
    // The order of these cases matters. If hunger drops from 80 to 10 while `suffers` is up, this
    // call only removes the weakness, and a later call, with the flag down, gives the strength.
    // Between 20 and 70 neither is given.
    if (need >= much_need) unit.AddBuff(weakness, &unit);
    else if (suffers) unit.RemoveBuff_Type(weakness);
    else if (need <= little_need) unit.AddBuff(strength, &unit);
    else unit.RemoveBuff_Type(strength);
}

// At most one of the two displays is on: 20% of health shows Danger_Display, 10%
// Emergency_Display. Exactly 15% is still danger, exactly 30% is neither, and the dead get none.
void showDanger() {
    const UIManager& ui = *UIManager::instance;
    const Unit& unit = *thePlayer();
    const float health = shareOf(unit.MyUnitData->Current_HP, unit.Current_Max_HP);
    const bool inDanger = unit.MyUnitData->Alive && health < dangerous_share_of_health;
    ui.Danger_Display->setOn(inDanger && health >= last_share_of_health);
    ui.Emergency_Display->setOn(inDanger && health < last_share_of_health);
}

}  // namespace

// --- health

void UIManager::Update_Players_HP() {
    // Where the scene cannot be played the bar goes off and nothing else is touched, so the other
    // displays keep their last state.
    if (!sceneCanBePlayed()) return HPBar_Player_GameObject->setOn(false);
    Unit& unit = *thePlayer();
    unit.MyHPBar = HPBar_Player_GameObject;
    if (Interact_Button_Parent->isOn()) HPBar_Player_GameObject->setOn(true);   // else all of the play screen is hidden, for a talk or a film
    Armor_Fill_Players->object().setOn(false);

    HPBar_Players->setFill(shareOf(unit.MyUnitData->Current_HP, unit.Current_Max_HP));
    const ColorManager& colors = *ColorManager::instance;
    // Reads the fill that was just set, so the colour has to come after it.
    HPBar_Players->color = HPBar_Players->fill() < dangerous_share_of_health ? colors.Unstable_Color_V2 : colors.HPBar_Normal;

    // The shield has no maximum of its own and is measured against the player's full health: 50
    // points at 200 health fill a quarter. With none left the bar goes off and its old fill does
    // not matter.
    const float shield = shieldOf(unit);
    ShieldBar->object().setOn(shield > 0);
    if (shield > 0) ShieldBar->setFill(shareOf(shield, unit.Current_Max_HP));
    showDanger();
}

// A scratch tints the edges of the view, a blow that may be the last one drowns them.
void UIManager::ActiveDamageScreen() {
    const Unit& unit = *thePlayer();
    // The less health is left, the stronger the red: 0.4 at full health, 0.7 at half, 1 at none.
    // So the new health must be in place before this is called.
    Widget::of(*DamageScreen).opacity = std::lerp(faintest_wound, 1.f, 1 - shareOf(unit.MyUnitData->Current_HP, unit.Current_Max_HP));
    restart(DamageScreen);
}

// Gear and healing tell these too; there is nothing left to redraw.
void UIManager::UpdatePlayerHPSceen() {}
void UIManager::HPBar_Move_Pos_Check() {}

// Runs without end, so one start is enough. It only ever hides the bar; Update_Players_HP brings
// it back. Outside combat a bar shown by a change of health therefore stays up to three seconds.
Routine UIManager::PlayerHPDisplayCheck() {
    while (true) {
        co_await seconds(seconds_between_looks_at_combat);
        if (!thePlayer()->InCombat) HPBar_Player_GameObject->setOn(false);
    }
}

// --- rage and rolls

void UIManager::UpdatePlayerRage() {
    const Unit& unit = *thePlayer();
    // A weapon without a strong attack has no cost to measure rage against, so the display is left
    // as it was.
    if (!unit.CurrentWeapon || !unit.CurrentWeapon->MyItemData || !unit.CurrentWeapon->MyItemData->Strong_Attack_Effect) return;
    // Full means enough for this weapon's strong attack, so a change of weapon changes the share
    // as well: 30 rage fills half at a cost of 60 and everything at 30.
    RageFillDisplay->setFill(shareOf(unit.MyUnitData->Current_Rage, unit.CurrentWeapon->MyItemData->Strong_Attack_Effect->StrongCost));
    // Compares with exactly 1, which relies on the fill stopping there when there is more rage
    // than the attack costs.
    const bool ready = RageFillDisplay->fill() == 1;
    RageCompleteObject->setOn(ready);
    StrongAttackButton->setInteractable(ready);
    GameManager& game = *GameManager::instance;
    // Asked at every update with full rage, until PowerAttackTutorialDone is set.
    if (ready && !game.myData->PowerAttackTutorialDone) game.DoPowerAttackTutorial();
}

void UIManager::UpdatePlayerTumbleStack() {
    const float rolls = thePlayer()->MyUnitData->Current_TumbleStack;
    CurrentTumbleStackDisplay->setText(Numbers::general(rolls));
    MobileTumbleCooldownImage->color = rolls <= 0 ? TumbleCooldown_Unavailable : TumbleCooldown_Available;
}

void UIManager::ToggleMobileTumbleCooldownDisplay(bool ON) {
    MobileTumbleCooldownImage->object().setOn(ON);
    // Count and colour are refreshed here too, so that the wedge does not appear in the colour of
    // an earlier state.
    UpdatePlayerTumbleStack();
}

void UIManager::UpdateTumbleCooldownDisplay() {
    // Here ToggleMobileTumbleCooldownDisplay decides whether the wedge is on, not its fill as with
    // the abilities; a hidden one needs no redraw.
    if (!MobileTumbleCooldownImage->object().isOn()) return;
    MobileTumbleCooldownImage->setFill(shareOf(thePlayer()->CurrentTumbleCooldownTimer, thePlayer()->Current_TumbleCooldown));
}

// --- warnings

void UIManager::UpdateGearStatus() {
    const Unit& unit = *thePlayer();
    const bool shown = sceneCanBePlayed() && !sceneIsTutoring();
    const Shared<Item>& weapon = unit.CurrentWeapon;
    // Basic_Attack_Item and weapons with ammo type Self never warn, however low their durability.
    // isWorn has to stand before the ammo test, because it makes sure that MyItemData is there.
    const bool weaponWears = weapon && weapon->MyItemData != unit.Basic_Attack_Item && isWorn(weapon) &&
                             weapon->MyItemData->Weapon_Ammo_Type != AmmoType::Self;
    WeaponStatus->setOn(shown && weaponWears);
    HelmatStatus->setOn(shown && isWorn(unit.Helmat));
    ArmorStatus->setOn(shown && isWorn(unit.Outfit));
}

void UIManager::UpdateHungerThristStatus() {
    const Unit& unit = *thePlayer();
    // Until the inventory tutorial is done needs have no effect: the warnings go off and no buff
    // is given or taken.
    if (!unit.object().isActive() || !sceneCanBePlayed() || !soFar().Inv_Tutorial_Done) {
        Hungry_OB->setOn(false);
        Thirst_OB->setOn(false);
        return;
    }
    const BuffManager& buffs = *BuffManager::instance;
    showNeed(unit.MyUnitData->Current_Hunger, unit.Hungry, Hungry_OB, buffs.Hunger_Debuff, buffs.Hunger_Buff);
    showNeed(unit.MyUnitData->Current_Thirst, unit.Thirsty, Thirst_OB, buffs.Thirst_Debuff, buffs.Thirst_Buff);
}

// --- the streak of kills

void UIManager::DisplayKillCount() {
    const int kills = thePlayer()->CurrentKillCount;
    const Translator& words = *Translator::instance;
    // Only exactly one kill takes the singular word.
    KillCounterDisplayer->setText(std::to_string(kills) + " " + (kills == 1 ? words.Kill : words.Kills)->Give_Me_Translation());
    // Off, then the fields, then on. Switching off runs the script's onDeactivate, which lowers
    // NewKill, and switching on runs onActivate, which reads it. Raised any earlier, NewKill would
    // be lost and the clip of the running window would play instead of the one for a new kill.
    KillCounter->setOn(false);
    KillCountScript->CurrentAnimProgress = 0;
    KillCountScript->NewKill = true;
    KillCounter->setOn(true);
}

void UIManager::DisableKillCount() { KillCounter->setOn(false); }
