// A new character, page by page. The player's own unit stands beside the page and wears every choice at once.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "perks/perk.h"
#include "perks/perk_effect.h"
#include "perks/perk_records.h"
#include "ui/color_manager.h"
#include "ui/dialogue/typed_name.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/hair_style_manager.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Places in CC_GameObjects, counted from 0. Whoever adds or moves a page there has to change these
// too.
constexpr int name_page = 6, summary_page = 7;
constexpr float seconds_between_blinks = 1;
constexpr Color white{1, 1, 1}, red{1, 0, 0};

// Looked up anew at each call and not tested, so a player must exist before anything here runs.
Unit& preview() { return *thePlayer(); }
UnitData& record() { return *preview().MyUnitData; }

// Gives -1 for an empty list. Cast to int before the subtraction, since an unsigned size would
// wrap round to a huge number.
template <class List> int lastOf(const List& list) { return static_cast<int>(list.size()) - 1; }

// At index 0 of a list whose last is 4, only next can be pressed. With an empty list (last is -1)
// and index 0, neither can.
void showSteps(int index, int last, Ref<Button> next, Ref<Button> back) {
    next->setInteractable(index < last);
    back->setInteractable(index > 0);
}

// One to either side, unless the list ends there.
bool step(int& index, int by, int last) {
    // From 4 with last 4, a step of 1 would give 5 and is refused. The index then stays as it was,
    // and callers leave the preview alone.
    if (index + by < 0 || index + by > last) return false;
    index += by;
    return true;
}

Color colorAt(const std::vector<Color>& colors, int index) {
    // An index outside the list gives white instead of reading past its end.
    return index >= 0 && index <= lastOf(colors) ? colors[static_cast<std::size_t>(index)] : white;
}

const std::vector<Ref<Perk>>& startingPerks() { return PerkManager::instance->Initial_Perks; }

std::string perkName(int index) {
    if (index < 0 || index > lastOf(startingPerks())) return {};
    return startingPerks()[static_cast<std::size_t>(index)]->Perk_Name->Give_Me_Translation();
}

bool perksAreEqual() {
    const Unit& unit = preview();
    // Compares the perks themselves and not their Perk_Use, because stepPerk makes a new Perk_Use
    // for every choice. A missing perk equals nothing.
    return unit.Initial_Perk1 && unit.Initial_Perk2 && unit.Initial_Perk1->Perk_Data == unit.Initial_Perk2->Perk_Data;
}

void showPage(UIManager& ui) {
    // All pages go off before the current one goes on, so a single page is left showing whichever
    // way the player came.
    for (Ref<Object> page : ui.CC_GameObjects) page->setOn(false);
    ui.CC_GameObjects[static_cast<std::size_t>(ui.Current_CC_Stage)]->setOn(true);
    ui.CC_Next_Button->object().setOn(ui.Current_CC_Stage < summary_page);   // the last page has a button of its own
    if (ui.Current_CC_Stage == name_page) ui.Name_Inputter->focus();
}

void askForName(UIManager& ui, bool missing) {
    ui.Name_Missing->setOn(missing);
    ui.CC_Next_Button->setInteractable(!missing);
}

// What is missing on the page that has just opened keeps the player there.
void checkNext(UIManager& ui) {
    // Comes first because it switches the warning and sets the next button by itself; the lines
    // below then decide the button for this page.
    ui.PerkSameCheck();
    const Ref<Object> page = ui.CC_GameObjects[static_cast<std::size_t>(ui.Current_CC_Stage)];
    // Equal perks hold the player back only on the page that carries the warning.
    const bool twice = ui.Perk_Same_Warning->isBelow(*page) && perksAreEqual();
    ui.CC_Next_Button->setInteractable(ui.Current_CC_Stage < lastOf(ui.CC_GameObjects) && !twice);
    // Has to come last: on the name page the line above would open the button, and an empty name
    // must close it again.
    if (ui.Current_CC_Stage == name_page) askForName(ui, plainName(ui.Name_Inputter->shownText()).empty());
}

void showSkin(UIManager& ui) { ui.Skin_Color_Example_Displayer->color = colorAt(ColorManager::instance->SkinColors, record().MySkinToneID); }

void showSkinSteps(UIManager& ui) {
    showSkin(ui);
    showSteps(ui.Current_Skin_Color_ID, lastOf(ColorManager::instance->SkinColors), ui.Skin_Color_Next_Button, ui.Skin_Color_Prev_Button);
}

void become(UIManager& ui, Sex sex) {
    (sex == Sex::Male ? ui.Male_Button_Text : ui.FeMale_Button_Text)->color = ColorManager::instance->Selected_Color;
    (sex == Sex::Male ? ui.FeMale_Button_Text : ui.Male_Button_Text)->color = white;
    Unit& unit = preview();
    // Recorded before the rest, because Set_Hair_List reads it further down to choose the styles.
    record().MySex = sex;
    unit.SetSexBody();
    unit.EquipGear();
    showEmptyHands(unit, true);   // weapons come later
    // Choosing a sex, even the same one again, rolls hair, skin, eyes and perks anew, so earlier
    // choices of these are lost.
    unit.RandomizeHairStyle();
    unit.RandomizeSkinTone();
    unit.RandomizeEye();
    unit.Randomize_Initial_Perk();
    // The list must be made before the index, which is looked up in it, and both after the new
    // hair is on the head.
    ui.Set_Hair_List();
    ui.Get_Hair_Index();
    ui.Get_Hair_ColorIndex();
    ui.Get_Current_Perk_Info();
}

}  // namespace

// --- opening

void UIManager::Prep_CC() {
    const Ref<Unit> player = thePlayer();
    player->object().setPosition(CCPos->position());
    player->object().setOn(true);
    SurvivalModeToggleCheck();
    SV_Toggle_Real->setValueSilently(false);   // nobody dies for good because the last one dared to
    become(*this, flipCoin() ? Sex::Male : Sex::Female);
    // After become, so the unit already has its sex, looks and perks when it is initialized.
    GameManager::instance->InitializeThisUnit(player);
}

void UIManager::Open_CC() {
    // Raised before the blinking starts: CC_BLINKF tests it first and would end at once.
    CCing = true;
    StartCC_BlinkSystem();
    CC->setOn(true);
    Current_CC_Stage = 0;
    showPage(*this);
    // showPage only shows or hides this button, so a state left from an earlier visit is cleared
    // here.
    CC_Next_Button->setInteractable(true);
    CC_Prev_Button->setInteractable(false);

    showEmptyHands(preview(), true);
    preview().LookAt("LEFT");    // towards the page
    preview().AE_SetRandom_IdleVarInt();
    // The steps start from the skin tone the preview already wears, not from the first in the
    // list.
    Current_Skin_Color_ID = record().MySkinToneID;
    showSkinSteps(*this);
    Set_Hair_List();
    Get_Hair_Index();
    Get_Hair_ColorIndex();
    Get_Eye_Info();
    Get_Current_Perk_Info();
}

// --- pages

void UIManager::CC_Next() {
    if (!step(Current_CC_Stage, 1, lastOf(CC_GameObjects))) return;
    // A step forward that succeeded can't end on page 0, so there is a page to go back to.
    CC_Prev_Button->setInteractable(true);
    // Filled each time the page is entered, so whoever goes back, changes something and returns
    // reads the new choice.
    if (Current_CC_Stage == summary_page) {
        const Translator& words = *Translator::instance;
        const std::string perks = nameOf(preview().Initial_Perk1) + ", " + nameOf(preview().Initial_Perk2);
        Final_Name_Displayer->setText("ㆍ" + words.Name->Give_Me_Translation() + " : " + record().UnitName);
        Final_Perk_Displayer->setText("ㆍ" + words.Chogi->Give_Me_Translation() + " : " + perks);
        Final_Survival_Displayer->setOn(SV_Toggle_Real->value());
    }
    showPage(*this);
    checkNext(*this);
    // become may have rolled new skin and eyes without touching these widgets, so they are read
    // from the record again.
    showSkin(*this);
    Get_Eye_Info();
}

void UIManager::CC_Prev() {
    if (!step(Current_CC_Stage, -1, lastOf(CC_GameObjects))) return;
    CC_Prev_Button->setInteractable(Current_CC_Stage > 0);
    showPage(*this);
    checkNext(*this);
}

// --- sex

void UIManager::On_Male() { become(*this, Sex::Male); }
void UIManager::On_Female() { become(*this, Sex::Female); }

// --- hair

void UIManager::Set_Hair_List() {
    const HairStyleManager& hair = *HairStyleManager::instance;
    // A copy, so that taking styles out below leaves the manager's own list whole.
    Current_Hair_Sprites = hair.HairSprites;
    if (record().MySex == Sex::Male) return;
    const std::vector<Sprite>& forMen = hair.Male_Exclusive_HairStyle;
    // Positions shift with what is taken out: if the second of three styles is for men only, the
    // third has index 2 for a man and 1 for a woman.
    std::erase_if(Current_Hair_Sprites, [&](Sprite one) { return contains(forMen, one); });
}

static void showHair(UIManager& ui) {
    // Counted from 1 for the player: index 0 reads as style 1.
    ui.HairStyle_ID_Displayer->setText(Translator::instance->Style->Give_Me_Translation() + " " + std::to_string(ui.Current_Hair_Index_ID + 1));
    showSteps(ui.Current_Hair_Index_ID, lastOf(ui.Current_Hair_Sprites), ui.Hair_Next_Button, ui.Hair_Prev_Button);
}

void UIManager::Get_Hair_Index() {
    // Searched by the sprite on the head and not by a stored number, because an index means
    // another style once the list has changed.
    const auto found = std::ranges::find(Current_Hair_Sprites, preview().Hair->sprite);
    if (found != Current_Hair_Sprites.end()) Current_Hair_Index_ID = static_cast<int>(found - Current_Hair_Sprites.begin());
    showHair(*this);
}

static void stepHair(UIManager& ui, int by) {
    if (!step(ui.Current_Hair_Index_ID, by, lastOf(ui.Current_Hair_Sprites))) return;
    // The sprite on the preview is the choice itself; Get_Hair_Index later finds the index from
    // it.
    preview().Hair->sprite = ui.Current_Hair_Sprites[static_cast<std::size_t>(ui.Current_Hair_Index_ID)];
    showHair(ui);
}

void UIManager::On_Next_Hair() { stepHair(*this, 1); }
void UIManager::On_Prev_Hair() { stepHair(*this, -1); }

static void showHairColor(UIManager& ui) {
    const std::vector<Color>& colors = ColorManager::instance->HairColors;
    ui.HairColor_Displayer->color = colorAt(colors, ui.Current_HairColor_Index_ID);
    showSteps(ui.Current_HairColor_Index_ID, lastOf(colors), ui.HairColor_Next_Button, ui.HairColor_Prev_Button);
}

void UIManager::Get_Hair_ColorIndex() {
    Current_HairColor_Index_ID = record().MyHairColorID;
    showHairColor(*this);
}

static void stepHairColor(UIManager& ui, int by) {
    if (!step(ui.Current_HairColor_Index_ID, by, lastOf(ColorManager::instance->HairColors))) return;
    preview().ChangeHairColor_Via_ID(ui.Current_HairColor_Index_ID);
    showHairColor(ui);
}

void UIManager::On_Next_HC() { stepHairColor(*this, 1); }
void UIManager::On_Prev_HC() { stepHairColor(*this, -1); }

// --- skin

static void stepSkin(UIManager& ui, int by) {
    if (!step(ui.Current_Skin_Color_ID, by, lastOf(ColorManager::instance->SkinColors))) return;
    // The record and the body both have to change: showSkin and the eye page read the tone from
    // the record.
    record().MySkinToneID = ui.Current_Skin_Color_ID;
    preview().ChangeSkinTone_Via_ID(ui.Current_Skin_Color_ID);
    showSkinSteps(ui);
}

void UIManager::CC_Next_SK() { stepSkin(*this, 1); }
void UIManager::CC_Prev_SK() { stepSkin(*this, -1); }
void UIManager::CC_OnScroll() { preview().ChangeSkinTone(CC_Slider->value()); }

// --- eyes

// Reading them back must not count as the player's choice.
void UIManager::Get_Eye_Info() {
    const UnitData& data = record();
    ExtraEyelash_Toggle->setValueSilently(data.ExtraEyelash);
    Current_EyeColor_Index_ID = data.EyeColorIndex;
    EyeColorDisplayer->color = data.EyeColor;
    // Only the height follows the eye size: 0.8 draws the eye at its full width and 0.8 of its
    // height.
    EyeColorDisplayer->object().setLocalScale({1, data.EyeSize, 1});
    EyeSkin->color = colorAt(ColorManager::instance->SkinColors, data.MySkinToneID);
    EyeColorButtonCheck();
    EyeSizeSlider->setValueSilently(data.EyeSize);
}

void UIManager::EyeColorButtonCheck() { showSteps(Current_EyeColor_Index_ID, lastOf(ColorManager::instance->EyeColors), Next_EyeColor, Prev_EyeColor); }

static void stepEyeColor(UIManager& ui, int by) {
    const std::vector<Color>& colors = ColorManager::instance->EyeColors;
    if (!step(ui.Current_EyeColor_Index_ID, by, lastOf(colors))) return;
    record().EyeColorIndex = ui.Current_EyeColor_Index_ID;
    // Index and colour are both kept in the record: the buttons are set by the first, the
    // displayed eye by the second.
    record().EyeColor = colorAt(colors, ui.Current_EyeColor_Index_ID);
    preview().SetEye();
    ui.Get_Eye_Info();
}

void UIManager::EyeColor_On_Next() { stepEyeColor(*this, 1); }
void UIManager::EyeColor_On_Prev() { stepEyeColor(*this, -1); }

void UIManager::EyeSize_On_Slide() {
    record().EyeSize = EyeSizeSlider->value();
    preview().SetEye();
    // The slider is set silently in there, so moving it doesn't lead back into this method.
    Get_Eye_Info();
}

void UIManager::EyeExtralash_OnValueChange() {
    record().ExtraEyelash = ExtraEyelash_Toggle->value();
    preview().SetEye();
    Get_Eye_Info();
}

// --- the two starting perks

void UIManager::Get_Current_Perk_Info() {
    const Unit& unit = preview();
    for (int i = 0; i <= lastOf(startingPerks()); ++i) {
        const Ref<Perk> perk = startingPerks()[static_cast<std::size_t>(i)];
        // The indices are worked out from the perks the unit has, because Randomize_Initial_Perk
        // picks them without telling the screen.
        if (unit.Initial_Perk1 && perk == unit.Initial_Perk1->Perk_Data) Current_Perk1_Index = i;
        else if (unit.Initial_Perk2 && perk == unit.Initial_Perk2->Perk_Data) Current_Perk2_Index = i;
    }
    Perk1_Displayer->setText(perkName(Current_Perk1_Index));
    Perk2_Displayer->setText(perkName(Current_Perk2_Index));
    PerkButtonCheck();
}

void UIManager::PerkButtonCheck() {
    showSteps(Current_Perk1_Index, lastOf(startingPerks()), Perk1_Next_Button, Perk1_Prev_Button);
    showSteps(Current_Perk2_Index, lastOf(startingPerks()), Perk2_Next_Button, Perk2_Prev_Button);
}

void UIManager::PerkSameCheck() {
    const bool equal = perksAreEqual();
    Perk1_Displayer->color = Perk2_Displayer->color = equal ? red : white;
    Perk_Same_Warning->setOn(equal);
    // Looks at the perks and the last page only, not at the name; checkNext adds that when a page
    // opens.
    CC_Next_Button->setInteractable(!equal && Current_CC_Stage < lastOf(CC_GameObjects));
}

// index and perk are references, so the choice lands in the screen's field and on the unit itself.
// Callers must pass the pair that belongs to the same slot.
static void stepPerk(UIManager& ui, int& index, int by, Shared<Perk_Use>& perk, Ref<Label> name) {
    if (!step(index, by, lastOf(startingPerks()))) return;
    // A fresh Perk_Use instead of a change to the old one, so another holder of the old one
    // doesn't see its perk switch.
    perk = makeShared<Perk_Use>();
    perk->Perk_Data = startingPerks()[static_cast<std::size_t>(index)];
    perk->Perk_Level = 1;
    // Only now, when perk and level are both filled in, is the unit told to apply them.
    preview().ApplyInitialPerks();
    name->setText(perkName(index));
    ui.PerkButtonCheck();
    ui.PerkSameCheck();
}

void UIManager::On_Next_Perk1() { stepPerk(*this, Current_Perk1_Index, 1, preview().Initial_Perk1, Perk1_Displayer); }
void UIManager::On_Prev_Perk1() { stepPerk(*this, Current_Perk1_Index, -1, preview().Initial_Perk1, Perk1_Displayer); }
void UIManager::On_Next_Perk2() { stepPerk(*this, Current_Perk2_Index, 1, preview().Initial_Perk2, Perk2_Displayer); }
void UIManager::On_Prev_Perk2() { stepPerk(*this, Current_Perk2_Index, -1, preview().Initial_Perk2, Perk2_Displayer); }

static void explain(UIManager& ui, const Shared<Perk_Use>& perk) {
    // The first entry belongs to level 1, the level at which stepPerk hands perks out.
    if (perk) ui.Display_PopUp_Message(nameOf(perk) + " : " + perk->Perk_Data->Perk_Effects_PerLevel.at(0)->Give_Me_Desc());
}

void UIManager::Display_Perk1_Detail() { explain(*this, preview().Initial_Perk1); }
void UIManager::Display_Perk2_Detail() { explain(*this, preview().Initial_Perk2); }

// --- name and survival mode

void UIManager::SetPlayerName() {
    const std::string name = plainName(Name_Inputter->shownText());
    // An empty name is still stored below, but the next button is closed, so the player can't go
    // on with it.
    askForName(*this, name.empty());
    record().UnitName = name;
    soFar().ID = name;
}

void UIManager::SurvivalModeToggleCheck() { SV_Toggle->setOn(GameManager::instance->MyPlayerProfile->SurvivalModUnlocked); }

void UIManager::SurvivalModeOnValueChange() {
    // Only switching it on brings up the warning; switching it off passes quietly.
    if (SV_Toggle_Real->value()) SV_Warning->setOn(true);
}

// Not silent, but harmless to the warning: the handler above does nothing when the value is false.
void UIManager::SV_Nope() { SV_Toggle_Real->setValue(false); }

// --- the preview lives

void UIManager::StartCC_BlinkSystem() { CC_BLINKF(); }

Routine UIManager::CC_BLINKF() {
    // The routine isn't kept anywhere, so clearing CCing is what ends it, at the next test and
    // thus up to a second later.
    while (CCing) {
        preview().TryBlink();
        co_await seconds(seconds_between_blinks);
    }
}

void UIManager::Debug_Display_PlayerYPo() { Display_PopUp_Message(Numbers::general(preview().position().y)); }
