/*
 * Fills the character page with the figures of a unit. Initialize makes the unit the page's
 * CurrentUnit and opens the page for the player or for a companion; both lead to
 * Update_This_Unit_Info, which has the unit set up if needed and leaves the writing to
 * showOnceReady. That routine waits until the unit is ready and writes only if CurrentUnit is
 * still the same, so CurrentUnit has to be set before any page is opened.
 */
#include "perks/perk_screen.h"

#include "combat/hits/effect.h"
#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "perks/perk.h"
#include "perks/perk_effect.h"
#include "perks/perk_records.h"
#include "ui/color_manager.h"
#include "ui/hud/share.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float seconds_between_looks = 0.25f;   // at a unit that isn't set up yet

using Words = Ref<StringData> Translator::*;

// The name is a pointer to a member of Translator, so the label is looked up at each call and
// follows the instance then in use. The result reads like "HP : 80/100".
std::string line(Words name, const std::string& figure) { return (*Translator::instance.*name)->Give_Me_Translation() + " : " + figure; }
std::string percent(float share) { return Numbers::whole(share * 100); }
std::string asGood(const std::string& text) { return coloured(text, ColorManager::instance->PlayerColor); }
// Turns the label on as well, because showFigures has switched off those that belong to the player
// alone.
void show(Ref<Label> label, const std::string& text) {
    label->object().setOn(true);
    label->setText(text);
}

// Tells the damage of the weapon's first effect, followed by the unit's boost in brackets. A boost
// of 25 adds "(+25%)"; one of -10 brings its own minus and turns red; 0 adds nothing.
std::string damage(Unit& unit) {
    const Shared<Item> weapon = unit.CurrentWeapon;
    // Must come before front(), which is undefined on an empty list.
    if (!weapon || weapon->MyItemData->Effects.empty()) return line(&Translator::DMG, "0");
    const Effect& blow = *weapon->MyItemData->Effects.front();
    const float dealt = unit.Give_Me_FromDMG(weapon->Actual_Damage * unit.Current_WeaponDMG_Ratio, blow.DS, false, blow.DT, weapon->MyItemData->MyWeaponType, weapon->MyItemData);
    const std::string text = line(&Translator::DMG, Numbers::atMostTwoDecimals(dealt));
    const float boost = unit.GiveMe_ALL_BONUS_DMG_BOOST_Percentage();
    if (boost == 0) return text;
    const std::string share = Numbers::whole(boost) + "%";
    return text + " (" + (boost > 0 ? asGood("+" + share) : coloured(share, "red")) + ")";
}

// The ratio is what is left of the damage, not what is taken off: 0.7 is shown as "(-30%)". If
// nothing is taken off, the brackets are left out, and a negative defence is written in red.
void showResistance(Ref<Label> label, Words name, Unit& unit, float defence) {
    const float reduction = (1 - unit.GiveMeReductionRatio(defence)) * 100;
    const std::string text = line(name, percent(defence));
    label->setText((defence < 0 ? coloured(text, "red") : text) + (reduction > 0 ? " (" + asGood("-" + Numbers::whole(reduction) + "%") + ")" : ""));
}

void showWhoThePlayerIs(const CharacterFigures& page, const Unit& player) {
    const float share = shareOf(player.MyUnitData->Current_EXP, player.MyUnitData->Needed_EXP);
    show(page.Initial_Perk_Display, "( " + nameOf(player.Initial_Perk1) + ", " + nameOf(player.Initial_Perk2) + " )");
    page.EXP_Fill_Image->setFill(share);
    show(page.EXP_Text, line(&Translator::EXP, Numbers::atMostTwoDecimals(share * 100) + "%"));
}

// Needs a unit that is fully set up. The parts about the player are switched off first and come
// back only for the player, so a companion opened afterwards doesn't show the player's perks and
// experience.
void showFigures(Perk_CharInfo_Manager& page, Unit& unit) {
    const UnitData& record = *unit.MyUnitData;
    page.Name_Text->setText(record.UnitName + " (Lv. " + std::to_string(record.Level) + ")");
    page.Soul_Text->object().setOn(record.HarvestedSouls >= 1);
    page.Soul_Text->setText(line(&Translator::SoulCount, std::to_string(record.HarvestedSouls)));
    page.Initial_Perk_Display->object().setOn(false);
    page.EXP_Text->object().setOn(false);
    page.EXP_Fill_Image->object().parent()->setOn(!unit.isCompanion);
    if (!unit.isCompanion) showWhoThePlayerIs(page, unit);
    page.Reputation_Text->object().setOn(false);

    // points that were put somewhere but never applied are free again
    page.ForgetAddedPoints(record.Current_Attribute_Points);
    page.Update_Attribute(&unit);

    page.HP_Text->setText(line(&Translator::HP, Numbers::whole(record.Current_HP) + "/" + Numbers::whole(unit.Current_Max_HP)));
    page.Damage_Text->setText(damage(unit));
    showResistance(page.PR_Text, &Translator::PhysicalResistance, unit, unit.Current_PhysicalDefence);
    showResistance(page.ER_Text, &Translator::ElementalResistance, unit, unit.Current_ElementalDefence);
    page.Crit_Text->setText(line(&Translator::CritChance, percent(unit.Current_CritChance) + "%"));
    page.CritMult_Text->setText(line(&Translator::CritMultiplier, percent(unit.Current_CritMultiplier) + "%"));
    const std::string seconds = Numbers::atMostOneDecimal(unit.Current_TumbleCooldown) + Translator::instance->SEC->Give_Me_Translation();
    page.Tumble_Text->setText(line(&Translator::TumbleCooldown, seconds));
    if (unit.isCompanion) UIManager::instance->CheckCurrentCDRemainingPerkPoints();
}

// Whoever is opened meanwhile has the page.
Routine showOnceReady(Perk_CharInfo_Manager& page, Ref<Unit> unit) {
    // The unit may vanish during the wait, so that ends the waiting too, and the next line tests
    // for it again.
    if (!unit->ThisUnit_Is_Fully_Operatable)
        co_await until([unit] { return !unit || unit->ThisUnit_Is_Fully_Operatable; }, realSeconds(seconds_between_looks));
    if (unit && page.CurrentUnit == unit) showFigures(page, *unit);
}

}  // namespace

// CurrentUnit is set first because the companion's page reads it and showOnceReady compares
// against it. TargetUnit must not be none. The info button, the attributes and their tutorial are
// for the player only.
void Perk_CharInfo_Manager::Initialize(Ref<Unit> TargetUnit) {
    GameData& game = soFar();
    CurrentUnit = TargetUnit;
    const bool companion = CurrentUnit->isCompanion;
    MyInfoButton->object().setOn(!companion);
    AttributePart->setOn(!companion);
    DisableAttributeTextAndEnableDetailText();
    companion ? On_CompanionInfo_Button() : On_MyInfo_Button();

    game.LevelUpTutorial_Done = true;
    Attribute_Tutorial->setOn(!companion && !game.AttributeTutorialDone);
    Sync_Perk_List(CurrentUnit);
}

// Page has to be one of the five listed here; with another, all five would be switched off.
void Perk_CharInfo_Manager::ShowOnly(Ref<Object> Page) {
    for (Ref<Object> one : {Character_Info, Perk_Info, InitialPerk_Info, Attribute_Info, Reputation_Info}) one->setOn(one == Page);
    MySR->setVertical(1);
}

// Takes the player and not CurrentUnit, so the figures appear only while the page was opened for
// the player.
void Perk_CharInfo_Manager::On_MyInfo_Button() {
    De_Select_Current_PD();
    ShowOnly(Character_Info);
    Update_This_Unit_Info(thePlayer());
}

void Perk_CharInfo_Manager::On_CompanionInfo_Button() {
    De_Select_Current_PD();
    ShowOnly(Character_Info);
    Update_This_Unit_Info(CurrentUnit);
}

// The routine only waits and never starts the setup itself, so that has to be asked for here
// first.
void Perk_CharInfo_Manager::Update_This_Unit_Info(Ref<Unit> unit) {
    if (!unit->ThisUnit_Is_Fully_Operatable) GameManager::instance->InitializeThisUnit(unit);
    showOnceReady(*this, unit);
}

// Tells the first level of both initial perks, so each needs a list of levels with at least one
// entry. TogglePrevented stays set until UnPrevent or On_PCM_Close clears it.
void Perk_CharInfo_Manager::On_Initial_PerkDisplay_Button() {
    TogglePrevented = true;
    ShowOnly(InitialPerk_Info);
    const auto tell = [](const Shared<Perk_Use>& perk) {
        const std::string name = "<color=lime>ㆍ" + nameOf(perk) + "</color> : ";
        return perk && perk->Perk_Data ? name + perk->Perk_Data->Perk_Effects_PerLevel.front()->Give_Me_Desc() : name;
    };
    Initial_Perk_Display_Detail->setText(tell(thePlayer()->Initial_Perk1) + "\n\n" + tell(thePlayer()->Initial_Perk2));
}

void Perk_CharInfo_Manager::On_Reputation_Button() {}
void Perk_CharInfo_Manager::UnPrevent() { TogglePrevented = false; }

// Clears the marks on the perk buttons and both flags, so that nothing of this visit is left at
// the next opening.
void Perk_CharInfo_Manager::On_PCM_Close() {
    for (Ref<PerkDisplayer> button : ALL_PERK_DP) button->Learned_Effect->setOn(false);
    TogglePrevented = TurnOnAfterThis = false;
}
