// The eight special abilities: which buttons there are, their charges, and the wedge that runs out over a button.
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "ui/hud/share.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

// Each ability button is on exactly while the unit's matching Can_ flag is. The flags are read
// only when this is called, so whoever grants or takes an ability has to call it again for the
// buttons to follow.
void UIManager::AbilityButtonCheck() {
    const Unit& unit = *thePlayer();
    KineButton->object().setOn(unit.Can_Kine);
    ControlButton->object().setOn(unit.Can_Control_Ability);
    DoppelButton->object().setOn(unit.Can_Doppel);
    ThunderButton->object().setOn(unit.Can_ThunderStruck);
    PrisonButton->object().setOn(unit.Can_Prison);
    ShieldButton->object().setOn(unit.Can_Shield);
    TimeDilationButton->object().setOn(unit.Can_TimeDilation);
    VirusButton->object().setOn(unit.Can_Virus);
    // Only these three have a number to show. Without the ability the label keeps its old text,
    // which does not matter while its button is off.
    if (unit.Can_Kine) UpdatePlayerKineStack();
    if (unit.Can_ThunderStruck) UpdatePlayerThunderStruckStack();
    if (unit.Can_Shield) UpdatePlayerShieldStack();
}

// Redraws all eight wedges from the timers as they stand now, so it has to be called again and
// again while a cooldown runs. With 3 of 12 seconds left a quarter of the wedge remains.
void UIManager::UpdateAbilityCooldownDisplay() {
    const Unit& unit = *thePlayer();
    const UnitData& data = *unit.MyUnitData;

    // The numbers are copied into the table, so it must be built anew on every call; a static one
    // would freeze the timers at their first values.
    const struct { Ref<Picture> wedge; float left, length; } simple[] = {
        {MobileControlCooldownImage,      data.CurrentControlCooldownTimer,      unit.Current_ControlCooldown},
        {MobileDoppelCooldownImage,       data.CurrentDoppelCooldownTimer,       unit.Current_DoppelCooldown},
        {MobilePrisonCooldownImage,       data.CurrentPrisonCooldownTimer,       unit.Current_PrisonCooldown},
        {MobileTimeDilationCooldownImage, data.CurrentTimeDilationCooldownTimer, unit.Current_TimeDilationCooldown},
        {MobileVirusCooldownImage,        data.CurrentVirusCooldownTimer,        unit.Current_VirusCooldown},
    };
    for (const auto& one : simple) {
        one.wedge->setFill(shareOf(one.left, one.length));
        // The fill that was just set decides whether the wedge is on, so a finished cooldown
        // leaves nothing lying over the button.
        one.wedge->object().setOn(one.wedge->fill() != 0);
    }

    // These can be used while the next charge is still loading.
    const struct { Ref<Picture> wedge; float left, length, charges, most; } charged[] = {
        {MobileKineCooldownImage,         data.CurrentKineCooldownTimer,         unit.Current_KineCooldown,
         unit.Current_KineStack,          unit.Current_KineMaxStack},
        {MobileThunderStruckCooldownImage, data.CurrentThunderStruckCooldownTimer, unit.Current_ThunderStruckCooldown,
         data.Current_ThunderStruckStack, unit.Current_ThunderStruckMaxStack},
        {MobileShieldCooldownImage,       data.CurrentShieldCooldownTimer,       unit.Current_ShieldCooldown,
         data.Current_ShieldStack,        unit.Current_ShieldMaxStack},
    };
    for (const auto& one : charged) {
        one.wedge->setFill(shareOf(one.left, one.length));
        one.wedge->object().setOn(one.wedge->fill() != 0);
        // With all charges there, nothing is left to load, whatever the timer says. At 3 of 3
        // charges and half the time left the fill goes from 0.5 to 0.
        if (one.most <= one.charges) one.wedge->setFill(0);
        // The fill tells when the next charge comes, the colour whether one can be used meanwhile:
        // one charge left is Available, none is Unavailable.
        one.wedge->color = one.charges <= 0 ? TumbleCooldown_Unavailable : TumbleCooldown_Available;
    }
}

void UIManager::UpdatePlayerKineStack() {
    CurrentKineStackDisplay->setText(Numbers::general(thePlayer()->Current_KineStack));
}

// This count lives in the UnitData, as the shield's does, while the Kine count lives on the unit
// itself.
void UIManager::UpdatePlayerThunderStruckStack() {
    CurrentThunderStruckStackDisplay->setText(Numbers::general(thePlayer()->MyUnitData->Current_ThunderStruckStack));
}

void UIManager::UpdatePlayerShieldStack() {
    CurrentShieldStackDisplay->setText(Numbers::general(thePlayer()->MyUnitData->Current_ShieldStack));
}

void UIManager::Player_Ability_Blocked(bool Blocked) {
    for (Ref<Picture> image : AbilityBlockedImages) image->object().setOn(Blocked);
}
