// The six attributes: points are put on them first, and count once they are applied.
#include "combat/orvik_color_packer.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "perks/perk_screen.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float seconds_of_the_lesson = 3;

// One row ties together all that belongs to an attribute: its points in the unit's record, those
// waiting on the page, the label, the text, and the functions behind the figures. The loops below
// work on rows, so another attribute needs a row and its own Add method.
struct Attribute {
    std::string_view id;
    Ref<StringData> Translator::* name;
    int UnitData::* points;
    int AttributePage::* added;
    Ref<Label> AttributePage::* figure;
    Ref<StringData> AttributePage::* effect;
    // Rows with fewer than four marks leave the rest null, and effectOf skips those.
    struct { const char* mark; float (Unit::*worth)(); } marks[4];
};

using T = Translator;
using D = UnitData;
using P = AttributePage;
using U = Unit;
// The id is compared letter for letter with what On_AttributeInfo is given, so "Inteligence" has
// to be spelt the same way there.
const Attribute attributes[] = {
    {"Strength", &T::Strength, &D::Strength, &P::Strength_To_Add, &P::Current_Strength_Displayer, &P::Attribute_Strength_Effect,
     {{"[S1]", &U::GiveMe_AttributeValue_Strength_PhysicalDMG}, {"[S2]", &U::GiveMe_AttributeValue_Strength_CritDMG}}},
    {"Constitution", &T::Constitution, &D::Constitution, &P::Constitution_To_Add, &P::Current_Constitution_Displayer, &P::Attribute_Constitution_Effect,
     {{"[C1]", &U::GiveMe_AttributeValue_Constitution_HPRatio}, {"[C2]", &U::GiveMe_AttributeValue_Constitution_DMGReduction}}},
    {"Dexterity", &T::Dexterity, &D::Dexterity, &P::Dexterity_To_Add, &P::Current_Dexterity_Displayer, &P::Attribute_Dexterity_Effect,
     {{"[D1]", &U::GiveMe_AttributeValue_Dexterity_AllSpeed}, {"[D2]", &U::GiveMe_AttributeValue_Dexterity_CritChance}}},
    {"Inteligence", &T::Inteligence, &D::Inteligence, &P::Inteligence_To_Add, &P::Current_Inteligence_Displayer, &P::Attribute_Inteligence_Effect,
     {{"[I1]", &U::GiveMe_AttributeValue_Inteligence_AbilityDMG}, {"[I2]", &U::GiveMe_AttributeValue_Inteligence_ElementalDMG}}},
    {"Wisdom", &T::Wisdom, &D::Wisdom, &P::Wisdom_To_Add, &P::Current_Wisdom_Displayer, &P::Attribute_Wisdom_Effect,
     {{"[W1]", &U::GiveMe_AttributeValue_Wisdom_CDR}, {"[W2]", &U::GiveMe_AttributeValue_Wisdom_ItemQuality}, {"[W3]", &U::GiveMe_AttributeValue_Wisdom_IGNORE}}},
    {"Charisma", &T::Charisma, &D::Charisma, &P::Charisma_To_Add, &P::Current_Charisma_Displayer, &P::Attribute_Charisma_Effect,
     {{"[C1]", &U::GiveMe_AttributeValue_Charisma_CompanionDMG}, {"[C2]", &U::GiveMe_AttributeValue_Charisma_CompanionDMGTakenReduction},
      {"[C3]", &U::GiveMe_AttributeValue_Charisma_ItemRarity}, {"[C4]", &U::GiveMe_AttributeValue_Charisma_ItemSale}}},
};

std::string nameOf(const Attribute& one) { return (*Translator::instance.*one.name)->Give_Me_Translation(); }
std::string lightGreen(const std::string& text) { return coloured(text, ColorManager::instance->LightGreen); }

// The marks are the attribute's own: elsewhere "[W2]" is what one keeps of 2 water.
std::string effectOf(const AttributePage& page, const Attribute& one, Unit& unit) {
    std::string text = Translator::instance->TranslateThis((page.*one.effect)->text);
    for (const auto& [mark, worth] : one.marks) {
        // The unit gives a share and the text shows a percentage: 0.125 becomes 12.5.
        if (mark) replaceAll(text, mark, Numbers::atMostOneDecimal((unit.*worth)() * 100));
    }
    return text;
}

void explain(Perk_CharInfo_Manager& page) {
    // Cleared first, so an id that matches no row, such as an empty one before anything was asked
    // about, leaves the field blank.
    page.AttributeDetailDisplayer->setText("");
    for (const Attribute& one : attributes) {
        if (one.id != page.ExplainedAttribute) continue;
        std::string header = page.SRG->Give_Me_Translation();
        replaceAll(header, "[X]", nameOf(one));
        page.AttributeDetailDisplayer->setText(lightGreen(header) + "\n\n" + effectOf(page, one, *page.CurrentUnit));
    }
}

// Moves one point from the free ones to the waiting ones; the unit's record isn't touched until
// ApplyAttribute. With 5 free, two clicks on strength leave 3 free and 2 waiting. At zero a click
// does nothing.
void add(Perk_CharInfo_Manager& page, int AttributePage::* attribute) {
    if (page.ReservedAttributePoints <= 0) return;
    --page.ReservedAttributePoints;
    ++(page.*attribute);
    page.Update_Attribute(page.CurrentUnit);
}

}  // namespace

void Perk_CharInfo_Manager::Add_Strength() { add(*this, &P::Strength_To_Add); }
void Perk_CharInfo_Manager::Add_Constitution() { add(*this, &P::Constitution_To_Add); }
void Perk_CharInfo_Manager::Add_Dexterity() { add(*this, &P::Dexterity_To_Add); }
void Perk_CharInfo_Manager::Add_Inteligence() { add(*this, &P::Inteligence_To_Add); }
void Perk_CharInfo_Manager::Add_Wisdom() { add(*this, &P::Wisdom_To_Add); }
void Perk_CharInfo_Manager::Add_Charisma() { add(*this, &P::Charisma_To_Add); }

// Waiting points are dropped, not handed back, so the caller has to pass the whole number that is
// free. After 2 of 5 were placed, that is 5, not the 3 left in ReservedAttributePoints.
void Perk_CharInfo_Manager::ForgetAddedPoints(int Free) {
    for (const Attribute& one : attributes) this->*one.added = 0;
    ReservedAttributePoints = Free;
}

void Perk_CharInfo_Manager::Update_Attribute(Ref<Unit> unit) {
    // Only free points matter for the plus buttons. Whether anything can be applied depends on the
    // waiting ones, counted in the loop below.
    const bool left = ReservedAttributePoints > 0;
    for (Ref<Button> button : AttributeButtons) button->setInteractable(left);
    AttributePointRemainingAnim->setOn(left);
    Current_AtrributePoints_Displayer->color = left ? ColorManager::instance->LightGreen : NoAttributeColor;
    Current_AtrributePoints_Displayer->setText(Translator::instance->AttributePoints->Give_Me_Translation() + " : " + std::to_string(ReservedAttributePoints));

    bool anyAdded = false;
    for (const Attribute& one : attributes) {
        const int added = this->*one.added;
        anyAdded = anyAdded || added > 0;
        // The figure is what the record holds, with the waiting points beside it and not added in:
        // 7 with 2 waiting reads "7 (+2)".
        std::string text = nameOf(one) + " : " + std::to_string((*unit->MyUnitData).*one.points);
        if (added > 0) text += lightGreen(" (+" + std::to_string(added) + ")");
        (this->*one.figure)->setText(text);
    }
    ApplyButton->setInteractable(anyAdded);
}

void Perk_CharInfo_Manager::ApplyAttribute() {
    UnitData& record = *CurrentUnit->MyUnitData;
    // The free points are written back as they stand. If the unit had 5 and 3 were placed, 2
    // remain, and Stats_Points_Invested grows by 3 in the loop.
    record.Current_Attribute_Points = ReservedAttributePoints;
    for (const Attribute& one : attributes) {
        // Taking the number and setting it to zero in one step means that a second call adds
        // nothing.
        const int added = std::exchange(this->*one.added, 0);
        record.Stats_Points_Invested += added;
        record.*one.points += added;
    }
    // The waiting points are gone by now, so the green additions vanish and the apply button goes
    // dead. The stats are worked out before the unit's page and the explanation are redrawn,
    // because both are to show the new values.
    Update_Attribute(CurrentUnit);
    CurrentUnit->UpdateStat();
    Update_This_Unit_Info(CurrentUnit);
    explain(*this);
    // Charisma has figures for companions, so the companion is worked out again once its owner is
    // done.
    if (const Ref<Unit> companion = CurrentUnit->Current_Companion) companion->UpdateStat();
}

void Perk_CharInfo_Manager::On_AttributeInfo(std::string Attribute_ID) {
    // Leaves word for the next Toggle_Attribute, which then keeps the attributes open where it
    // might have closed them.
    TurnOnAfterThis = true;
    Attribute_Tutorial->setOn(false);
    soFar().AttributeTutorialDone = true;
    ShowOnly(Attribute_Info);
    AttributeText->object().setOn(true);
    MyinfoText->object().setOn(false);

    // Kept on the page, so that ApplyAttribute can write the same explanation again with new
    // figures.
    ExplainedAttribute = Attribute_ID;
    explain(*this);
}

// For the player's own unit a note from On_AttributeInfo comes first and opens the part. Otherwise
// TogglePrevented swallows this one call, and an open part is closed. Each note is used up when it
// is read, and TogglePrevented stays set if the first one decided. A closed part falls through and
// is opened below. For a companion both notes are left alone and the part is hidden.
void Perk_CharInfo_Manager::Toggle_Attribute() {
    if (!CurrentUnit->isCompanion) {
        if (std::exchange(TurnOnAfterThis, false)) AttributePart->setOn(true);
        else if (std::exchange(TogglePrevented, false)) return;
        else if (AttributePart->isOn()) {
            AttributePart->setOn(false);
            MyinfoText->object().setOn(false);
            AttributeText->object().setOn(true);
            return;
        }
    }
    AttributePart->setOn(!CurrentUnit->isCompanion);
    DisableAttributeTextAndEnableDetailText();
}

// The opposite of what On_AttributeInfo and the closing of the part do; of the two texts one is
// shown at a time.
void Perk_CharInfo_Manager::DisableAttributeTextAndEnableDetailText() {
    AttributeText->object().setOn(false);
    MyinfoText->object().setOn(true);
}

Routine Perk_CharInfo_Manager::WaitAndDisableAttribute() {
    // Counted in real seconds. The page is used again after the wait, so it has to exist until
    // then.
    co_await realSeconds(seconds_of_the_lesson);
    Attribute_Tutorial->setOn(false);
    // Set here as well as in On_AttributeInfo, so the lesson counts as done whether the player
    // asked for an explanation or just let it pass.
    soFar().AttributeTutorialDone = true;
}
