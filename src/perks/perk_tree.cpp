// The tree of perks: one row for each tier, where learning one perk closes the others.
#include "combat/orvik_color_packer.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "perks/perk.h"
#include "perks/perk_effect.h"
#include "perks/perk_records.h"
#include "perks/perk_screen.h"
#include "ui/audio/sound_manager.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Draws the perk tree for one unit and spends its points on it. Sync_Perk_List() rebuilds the
// shown page from the unit's Perks_Use and point counts: it resets each button, marks the learned
// perks, closes tiers and then fills the rows. A click makes a button Current_PD, and LearnPerk()
// and UpgradePerk() act on that selection. Both change Perks_Use first and then go through
// payForPerk(), which moves the point, syncs again and repeats the click. Current_Level and LOCKED
// on the buttons are only a picture of the unit's data, valid since the last sync.
constexpr int mastered_level = 5;
// With -1 as the needed amount, isReached() already holds at 0 spent points.
constexpr int always_open = -1;                  // the tier of perks that never wait for points
constexpr Color white{1, 1, 1}, black{0, 0, 0};

// A perk that can be learned stands on a disc; one that can't has a smaller picture, and a dim disc or none; a learned one is larger and
// has its colours.
struct Size { float disc, icon, discOpacity; };
constexpr Size closed_size{48, 28, 0.22f}, open_size{48, 34, 1}, learned_size{62, 44, 1};

bool creator() { return thePlayer()->isCreator; }
int tierOf(const PerkDisplayer& button) { return button.Perk_To_Display->Needed_Invested_Perk_Amount; }
bool isReached(const PerkDisplayer& button, const Unit& unit) { return unit.MyUnitData->Perk_Points_Invested >= tierOf(button); }
// A perk with one effect for all levels states its own maximum; otherwise the length of the effect
// list is the maximum, so three effects mean three levels.
int topLevel(const Perk& perk) { return perk.ALL_Level_Effect ? perk.ALE_Max_Level : static_cast<int>(perk.Perk_Effects_PerLevel.size()); }
// Initial and ability perks also stand in Perks_Use but have no button here; without this filter
// the sync would log a warning for them.
bool belongsHere(const Perk_Use& one) { return one.Perk_Data && !one.Perk_Data->isInitialPerk && !one.Perk_Data->isAbilityPerk; }

// Reads the button's Current_Level and LOCKED, so the page must have been synced for this same
// unit before asking.
bool canLearn(const PerkDisplayer& button, const Unit& unit) {
    return button.Current_Level <= 0 && !button.LOCKED && isReached(button, unit) && unit.MyUnitData->Current_Perk_Points > 0;
}
// Neither the tier nor LOCKED matters any more once a perk is learned; only its maximum and a free
// point do.
bool canUpgrade(const PerkDisplayer& button, const Unit& unit) {
    return button.Current_Level > 0 && button.Current_Level < topLevel(*button.Perk_To_Display) && unit.MyUnitData->Current_Perk_Points > 0;
}

void fit(const PerkDisplayer& button, Size size, Look look) {
    button.MyButtonImage->widget().size = {size.disc, size.disc};
    button.MyButtonImage->widget().setOpacity(size.discOpacity);
    button.Perk_Icon->widget().size = {size.icon, size.icon};
    button.Perk_Icon->look = look;
}

// Brings a button back to level 0 and unlocked, whatever unit it showed before. It has to run
// ahead of showLearned() and closeTiers(), which only add to this state.
void showUnlearned(const PerkTree& tree, PerkDisplayer& button, bool reached) {
    button.LevelDisplay->object().setOn(false);
    button.LevelDisplay->color = black;
    button.Current_Level = 0;
    button.LOCKED = false;
    button.Perk_Icon->setSprite(button.Perk_To_Display->Icon);
    button.MyButtonImage->shape = Shape::Disc;
    button.MyButtonImage->color = tree.Button_Normal_Color;
    button.Perk_Icon->color = reached ? tree.Icon_Normal_Color : tree.Can_Not_Learn_Color;
    button.LockedImage->object().setOn(!reached);
    fit(button, reached ? open_size : closed_size, Look::Engraved);
    button.Rim->setOn(false);
    button.Learned_Effect->setOn(false);
    button.Learned_Effect_Fin->setOn(false);
}

void showLearned(const PerkTree& tree, PerkDisplayer& button, int level) {
    // Perks with ALL_Level_Effect have their own maximum, so level 5 needn't be their end and
    // never gives them the final colours or the rim.
    const bool final = level == mastered_level && !button.Perk_To_Display->ALL_Level_Effect;
    button.Current_Level = level;
    button.LevelDisplay->setText(std::to_string(level));
    button.LevelDisplay->object().setOn(true);
    button.LevelDisplay->color = white;
    button.LockedImage->object().setOn(false);
    button.MyButtonImage->shape = Shape::Pie;
    button.MyButtonImage->color = final ? tree.Button_Already_Learned_Color_Final : tree.Button_Already_Learned_Color;
    button.Perk_Icon->color = final ? tree.Icon_Already_Learned_Color_Final : tree.Icon_Already_Learned_Color;
    button.Rim->setOn(final);
    fit(button, learned_size, Look::Normal);
}

// One perk of a tier closes the others; for a creator two do, and those without a tier stay open.
void closeTiers(const PerkTree& tree, const std::vector<Ref<PerkDisplayer>>& buttons) {
    // The whole page is counted before anything is closed, because a learned perk may come after
    // its neighbours in the list.
    std::map<int, int> learned;
    for (Ref<PerkDisplayer> button : buttons) learned[tierOf(*button)] += button->Current_Level > 0;
    for (Ref<PerkDisplayer> button : buttons) {
        const int tier = tierOf(*button);
        // With one perk learned in tier 3, a creator's tier stays open and another player's
        // closes; the creator's closes at two. The exemption for always_open belongs to the
        // creator's branch alone.
        const bool closed = creator() ? learned[tier] >= 2 && tier != always_open : learned[tier] >= 1;
        if (!closed || button->Current_Level > 0) continue;
        button->LOCKED = true;
        button->MyButtonImage->color = tree.Dark;
        button->Perk_Icon->color = tree.Can_Not_Learn_Color;
        fit(*button, closed_size, Look::Engraved);
    }
}

void showTiers(const PerkTree& tree, const PerkList& page, int spent) {
    for (Ref<PerkTier> tier : page.MyTiers) {
        const bool reached = spent >= tier->Needed;
        tier->Mark->color = reached ? tree.Button_Already_Learned_Color : tree.No_PerkPoint_Color;
        tier->Mark->shape = reached ? Shape::Pie : Shape::Disc;
        tier->Number->color = reached ? white : tree.No_PerkPoint_Color;
        // The share of the way from the row above to this one: with 3 needed above, 6 here and 4
        // spent, it is (4 - 3) / (6 - 3), a third. Needed must therefore be greater than
        // Of_The_Row_Above.
        tier->Pipe->setFill(static_cast<float>(spent - tier->Of_The_Row_Above) / static_cast<float>(tier->Needed - tier->Of_The_Row_Above));
        const auto canBeChosen = [&](Ref<PerkDisplayer> button) { return tierOf(*button) == tier->Needed && button->Current_Level <= 0 && !button->LOCKED; };
        // Needs the levels and locks of the finished sync, so closeTiers() has to come first; a
        // reached row whose open perks are all learned or locked stays unlit.
        tier->Choose_Here->setOn(reached && std::ranges::any_of(page.MyALLPD, canBeChosen));
    }
}

// --- what a perk does, level by level

std::string stolen(Ref<StringData> name, float share) {
    return coloured(name->Give_Me_Translation() + " : ", "white") + coloured(Numbers::atMostOneDecimal(share * 100) + "%", "yellow");
}

// Shows the current level in white and the next in grey, or the translated maximum text in place
// of the next when level equals ALE_Max_Level.
std::string growingPerk(const Perk& perk, int level) {
    Perk_Effect& effect = *perk.ALL_Level_Effect;
    const std::string next = level < perk.ALE_Max_Level ? effect.Give_Me_Desc2(level + 1) : Translator::instance->MaxLevel->Give_Me_Translation();
    return coloured("ㆍ" + effect.Give_Me_Desc2(level), "white") + "\n\n" + coloured("ㆍ" + next, "grey");
}

std::string perkOfLevels(const Perk& perk, int current) {
    std::string text;
    if (perk.isTH) {
        const Translator& words = *Translator::instance;
        text = stolen(words.Current_HP_Stolen, soFar().TH_HP_Stolen) + "\n" + stolen(words.Current_DMG_Stolen, soFar().TH_DMG_Stolen) + "\n\n";
    }
    // Levels already passed are left out. At level 3 of 5 the lines are 3 in white, then 4 and 5
    // in grey; at level 0 it starts from 1 and none is white. Levels count from 1 and the list
    // from 0, hence level - 1.
    for (int level = std::max(current, 1); level <= topLevel(perk); ++level) {
        const std::string effect = perk.Perk_Effects_PerLevel[static_cast<std::size_t>(level - 1)]->Give_Me_Desc();
        const std::string line = "Lv." + std::to_string(level) + " : " + effect + "\n\n";
        text += "ㆍ" + (level == current ? coloured(line, "white") : line);
    }
    if (perk.LastDesc) text += coloured("◈ " + perk.LastDesc->Give_Me_Translation(), current == mastered_level ? "lime" : "grey");
    return coloured(text, "grey");
}

void showWhyNot(const Perk_CharInfo_Manager& page, const PerkDisplayer& button) {
    const Translator& words = *Translator::instance;
    const bool reached = isReached(button, *page.CurrentUnit);
    std::string why;
    if (!reached) why = page.Required_PerkPoints->Give_Me_Translation() + " : " + std::to_string(tierOf(button));
    // Being locked comes second so that it replaces the missing points as the reason: more points
    // wouldn't open a closed tier.
    if (button.LOCKED) why = (creator() ? words.SameTier2 : words.SameTier)->Give_Me_Translation();
    page.Required_Invested_PerkPoint_Display->object().setOn(!why.empty());
    page.Required_Invested_PerkPoint_Display->setText(why);
}

// --- spending a point

// The tree and the figures follow. A higher maximum comes filled, but not as medicine in a fight.
void payForPerk(Perk_CharInfo_Manager& page, Ref<Object> sight) {
    Unit& unit = *page.CurrentUnit;
    // Kept before UpdateStat() so that the gain can be told afterwards: from 100 to 120 the unit
    // is healed by 20, and a maximum that stays or falls heals nothing.
    const float healthBefore = unit.Current_Max_HP;
    --unit.MyUnitData->Current_Perk_Points;
    ++unit.MyUnitData->Perk_Points_Invested;
    // Sync before click: the sync sets the button's new Current_Level, and the click reads it for
    // the text, the level in the name and the two buttons.
    page.Sync_Perk_List(page.CurrentUnit);
    page.On_PerkDisplayer_Click(page.Current_PD);
    unit.UpdateStat();
    // Comes after the sync, which switches both learned effects off on each button of the page and
    // would end the sight at once.
    restart(sight);
    const float more = unit.Current_Max_HP - healthBefore;
    if (more > 0 && !unit.InCombat) unit.TakeHeal(more, &unit);

    UIManager& ui = *UIManager::instance;
    ui.Update_Players_HP();
    if (unit.isCompanion) ui.CheckCurrentCDRemainingPerkPoints();
    ui.Alarm_Player_NotificationCheck();
}

}  // namespace

void PerkList::UpdatePL() {
    MyALLPD = object().allBelow<PerkDisplayer>();
    MyTiers = object().allBelow<PerkTier>();
}

// Gives null when no button of this page shows the perk; the sync relies on that to warn and go
// on. MyALLPD is filled by UpdatePL().
Ref<PerkDisplayer> PerkList::GiveMeThisPD(const std::string& ID) {
    const auto shows = [&ID](Ref<PerkDisplayer> button) { return button->Perk_To_Display && button->Perk_To_Display->id == ID; };
    const auto found = std::ranges::find_if(MyALLPD, shows);
    return found == MyALLPD.end() ? nullptr : *found;
}

void PerkDisplayer::Report_To_PCM() { MyPCM->On_PerkDisplayer_Click(this); }
void PerkDisplayer::Turn_On_SelectIndicator() { Select_Indicator->setOn(true); }
void PerkDisplayer::Turn_Off_SelectIndicator() { Select_Indicator->setOn(false); }

// Collects buttons and pages from the objects below and gives each button its way back here,
// without which Report_To_PCM() has nobody to call. Buttons added later are unknown until this
// runs again.
void Perk_CharInfo_Manager::UpdatePD() {
    ALL_PERK_DP = object().allBelow<PerkDisplayer>();
    for (Ref<PerkDisplayer> button : ALL_PERK_DP) button->MyPCM = this;
    ALL_PL = object().allBelow<PerkList>();
    PL_Dic.clear();
    for (Ref<PerkList> page : ALL_PL) {
        page->UpdatePL();
        PL_Dic[page->ID] = page;
    }
}

void Perk_CharInfo_Manager::Sync_Perk_List(Ref<Unit> ThisUnit) {
    if (PL_Dic.empty()) UpdatePD();
    const int spent = ThisUnit->MyUnitData->Perk_Points_Invested;
    // A page with each of these two IDs must exist, since the result is used without a check.
    const Ref<PerkList> page = PL_Dic[ThisUnit->isPlayer ? "플레이어" : "동료"];
    for (Ref<PerkDisplayer> button : page->MyALLPD) showUnlearned(*this, *button, isReached(*button, *ThisUnit));
    for (Ref<PerkList> other : ALL_PL) other->object().setOn(other == page);
    MySR_PerkList->content = page->get<Widget>();

    for (const Shared<Perk_Use>& one : ThisUnit->Perks_Use) {
        if (!belongsHere(*one)) continue;
        if (const Ref<PerkDisplayer> button = page->GiveMeThisPD(one->Perk_Data->id)) showLearned(*this, *button, one->Perk_Level);
        else logWarning("경고 : " + one->Perk_Data->id + " 해당 아이디의 퍽이 존재하는 PD를 찾지못함 :: 싱크하지않음.");
    }
    // For companions tiers never close, so they can learn several perks of one row.
    if (!ThisUnit->isCompanion) closeTiers(*this, page->MyALLPD);
    showTiers(*this, *page, spent);
    // Counts the points of CurrentUnit, not of ThisUnit, so CurrentUnit has to be set to the same
    // unit beforehand.
    Update_Remaining_Perk_Points();
}

void Perk_CharInfo_Manager::Update_Remaining_Perk_Points() {
    const int left = CurrentUnit->MyUnitData->Current_Perk_Points;
    Perk_Point_Display->setText(SD_RemainingPerkPoint->Give_Me_Translation() + " : " + std::to_string(left));
    Perk_Point_Display->color = left > 0 ? ColorManager::instance->LightGreen : No_PerkPoint_Color;
    PerkPointRemainingAnim->setOn(left > 0);
}

// Without a selection the learn button stays visible but can't be pressed, and the upgrade button
// is hidden.
void Perk_CharInfo_Manager::De_Select_Current_PD() {
    if (Current_PD) Current_PD->Turn_Off_SelectIndicator();
    Current_PD = nullptr;
    Learn_Button->object().setOn(true);
    Learn_Button->setInteractable(false);
    Upgrade_Button->object().setOn(false);
}

void Perk_CharInfo_Manager::On_PerkDisplayer_Click(Ref<PerkDisplayer> ThisPD) {
    SoundManager::instance->PlayButtonSound();
    TurnOnAfterThis = false;
    AttributePart->setOn(!CurrentUnit->isCompanion);
    DisableAttributeTextAndEnableDetailText();
    ShowOnly(Perk_Info);

    // ThisPD is a copy of the reference, so payForPerk() may pass Current_PD itself although it is
    // emptied here.
    De_Select_Current_PD();
    Current_PD = ThisPD;
    Current_PD->Turn_On_SelectIndicator();
    Learn_Or_Upgrade_Check();

    const Perk& perk = *ThisPD->Perk_To_Display;
    const int level = ThisPD->Current_Level;
    Perk_Name->setText(perk.Perk_Name->Give_Me_Translation() + " [Lv." + std::to_string(level) + "]");
    showWhyNot(*this, *ThisPD);
    Perk_Detail->setText(perk.ALL_Level_Effect ? growingPerk(perk, level) : perkOfLevels(perk, level));
}

void Perk_CharInfo_Manager::Choose_Next(std::string Direction) {
    const auto isShown = [](const Ref<PerkDisplayer>& perk) { return perk->object().isActive(); };
    // ALL_PERK_DP holds the buttons of all pages, so those that aren't active are passed over.
    // Choosing by key then does the same as a click, sound included.
    if (const Ref<PerkDisplayer> next = neighbour(ALL_PERK_DP, Current_PD, Direction, isShown)) On_PerkDisplayer_Click(next);
}

void Perk_CharInfo_Manager::Press_Deed() { (Upgrade_Button->object().isOn() ? Upgrade_Button : Learn_Button)->click(); }

// Needs a selected perk. One of the two buttons is shown at a time, and Press_Deed() goes by which
// one it is.
void Perk_CharInfo_Manager::Learn_Or_Upgrade_Check() {
    const bool learned = Current_PD->Current_Level > 0;
    Upgrade_Button->object().setOn(learned);
    Upgrade_Button->setInteractable(canUpgrade(*Current_PD, *CurrentUnit));
    Learn_Button->object().setOn(!learned);
    Learn_Button->setInteractable(canLearn(*Current_PD, *CurrentUnit));
}

void Perk_CharInfo_Manager::LearnPerk() {
    if (!Current_PD || !canLearn(*Current_PD, *CurrentUnit)) return;
    // The record must be in the list before payForPerk(), whose sync draws the perk as learned
    // from it.
    CurrentUnit->Perks_Use.push_back(makeShared<Perk_Use>(Perk_Use{Current_PD->Perk_To_Display, 1}));
    payForPerk(*this, Current_PD->Learned_Effect);
}

void Perk_CharInfo_Manager::UpgradePerk() {
    if (!Current_PD || !canUpgrade(*Current_PD, *CurrentUnit)) return;
    const std::vector<Shared<Perk_Use>>& perks = CurrentUnit->Perks_Use;
    const auto learned = std::ranges::find_if(perks, [&](const Shared<Perk_Use>& one) { return one->Perk_Data == Current_PD->Perk_To_Display; });
    // Leaves before any point is spent when the unit has no record of this perk.
    if (learned == perks.end()) return;
    // The level rises on the left of &&, so it does for companions too. The final effect is for
    // the player's step from 4 to 5; other steps restart the ordinary one.
    const bool isMastered = ++(*learned)->Perk_Level == mastered_level && CurrentUnit->isPlayer;
    payForPerk(*this, isMastered ? Current_PD->Learned_Effect_Fin : Current_PD->Learned_Effect);
}
