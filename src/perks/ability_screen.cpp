/*
 * Runs the screen on which the player learns, raises and switches abilities. The truth lies in the
 * player's record: Sync copies it onto the cards and turns the buttons back to their resting
 * state, and AP_Clicked then sets the buttons for the chosen card. Learning, upgrading and
 * switching change the record first and then go through spread, which repeats both steps in that
 * order. Cards get their panel from Sync, so it has to run before a card can be clicked.
 */
#include "perks/ability_screen.h"

#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/widgets/widgets.h"
#include "perks/perk.h"
#include "perks/perk_effect.h"
#include "perks/perk_records.h"
#include "ui/audio/at_camera.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr int player_levels_per_ability_level = 12;
constexpr int most_active = 2;
constexpr float unlearned_opacity = 0.6f;

using Palette = ColorManager;

UnitData& record() { return *thePlayer()->MyUnitData; }
int topLevel(const AbilityDisplayer& card) { return static_cast<int>(card.MyPerk->Perk_Effects_PerLevel.size()); }
// The argument is the level already reached: going from 1 to 2 takes player level 12, and going
// from 2 to 3 takes 24.
bool waitsForPlayer(int abilityLevel) { return record().Level < abilityLevel * player_levels_per_ability_level; }
std::string nameOf(const AbilityDisplayer& card) { return card.MyPerk->Perk_Name->Give_Me_Translation(); }

// Shown and usable go together here. Buttons that may be seen but not pressed are set by hand
// instead.
void offer(Ref<Button> button, bool on) {
    button->object().setOn(on);
    button->setInteractable(on);
}

bool canLearn(const AbilityDisplayer& card) { return !card.Learned && record().Current_Ability_Points > 0; }
// Four things have to hold: it is learned, a point is free, a higher level exists, and the
// player's own level suffices.
bool canUpgrade(const AbilityDisplayer& card) {
    const int level = card.SyncTarget->Perk_Level;
    return card.Learned && record().Current_Ability_Points > 0 && level < topLevel(card) && !waitsForPlayer(level);
}

// A card without a record has a fresh one: what it showed in another game, or before everything was unlearned, is gone.
void readRecord(AbilityDisplayer& card) {
    const auto& perks = thePlayer()->Perks_Use;
    const auto found = std::ranges::find_if(perks, [&card](const Shared<Perk_Use>& one) { return one->Perk_Data == card.MyPerk; });
    card.Learned = found != perks.end();
    // A learned card shares the player's own record, so a change through SyncTarget is a change to
    // the player. The fresh one belongs to the card alone and is not put into Perks_Use.
    card.SyncTarget = card.Learned ? *found : makeShared<Perk_Use>(Perk_Use{card.MyPerk});
    card.Activated = card.SyncTarget->Ability_Activated;
}

void show(AbilityDisplayer& card) {
    const Palette& colors = *Palette::instance;
    card.PerkIcon->setSprite(card.MyPerk->Icon);
    card.PerkIcon->color = card.Activated ? colors.AbilityPerkIconLearnedColor : colors.AbilityPerkIconNormalColor;
    card.PerkIcon_Background->color = card.Activated ? colors.AbilityPerkIconBackgroundButtonActivatedColor : colors.AbilityPerkIconBackgroundButtonNormalColor;
    card.MyText->setText(nameOf(card) + (card.Learned ? "\n Lv." + std::to_string(card.SyncTarget->Perk_Level) : ""));
    card.get<Widget>()->setOpacity(card.Learned ? 1 : unlearned_opacity);
    card.Active_Ring->setOn(card.Activated);
    // Every refresh switches the effect off, which is why celebrate starts it last.
    card.MyFX->setOn(false);
}

void showBackground(AbilityDisplayer& card) {
    const Palette& colors = *Palette::instance;
    card.Background->color = card.Learned ? colors.AbilityPerkButtonNormalColor : colors.AbilityNotYetLearned;
}

void spendPoint() {
    --record().Current_Ability_Points;
    ++record().Ability_Points_Invested;
}

// The player's unit and everything on the screen learn of it.
void spread(AbilityPanel& panel) {
    panel.Sync();
    thePlayer()->UpdateStat();
    panel.AP_Clicked(panel.Current_AD);
    UIManager::instance->Alarm_Player_NotificationCheck();
}

void celebrate(AbilityPanel& panel) {
    playAtCamera(SoundManager::instance->AbilityUpgradeSound);
    spread(panel);
    UIManager::instance->AbilityButtonCheck();
    restart(panel.Current_AD->MyFX);
}

// Level 1 asks nothing, level 3 asks for player level 12 * 2 = 24, the same figure waitsForPlayer
// uses for going from 2 to 3. The red line appears only while the level is neither learned nor
// within the player's reach. Learned levels get a white tag of their own; the rest take the grey
// that ShowDetail puts around everything.
std::string levelText(const AbilityDisplayer& card, int level) {
    const int learned = card.SyncTarget->Perk_Level, needed = player_levels_per_ability_level * (level - 1);
    std::string text;
    if (level >= 2 && level > learned && needed > record().Level)
        text = "\n<color=red>- " + Translator::instance->Required_Level->Give_Me_Translation() + " : " + std::to_string(needed) + "</color>\n";
    text += "ㆍLv." + std::to_string(level) + " : " + card.MyPerk->Perk_Effects_PerLevel[static_cast<std::size_t>(level - 1)]->Give_Me_Desc() + "\n\n";
    return learned >= level ? "<color=white>" + text + "</color>" : text;
}

}  // namespace

void AbilityDisplayer::OnClick() { MyAP->AP_Clicked(this); }

void AbilityPanel::Initialize() { Sync(); }

// Current_AD stays as it was, but its highlight and buttons are lost. Call AP_Clicked afterwards
// to bring them back.
void AbilityPanel::Sync() {
    Warning->setOn(false);
    Warning2->setOn(false);
    ResetButtons();
    for (Ref<AbilityDisplayer> card : My_ALL_AD) {
        card->MyAP = this;
        readRecord(*card);
        show(*card);
        showBackground(*card);
    }
    RemainingAPDisplayer->setText(Translator::instance->AP_Remaining->Give_Me_Translation() + " : " + std::to_string(record().Current_Ability_Points));
}

void AbilityPanel::ResetButtons() {
    for (Ref<Button> button : {ActivateButton, DeActivateButton, UpgradeButton}) offer(button, false);
    // With no card chosen, the learn button is still to be seen but can't be pressed.
    LearnButton->object().setOn(true);
    LearnButton->setInteractable(false);
    ActivateAnimator->setOn(false);
    DIDNTLearnButton->object().setOn(true);
    LevelIsTooLow->object().setOn(false);
}

void AbilityPanel::AP_Clicked(Ref<AbilityDisplayer> ThisOne) {
    // All cards are repainted first, which takes the highlight off the previous one; only then is
    // the new one coloured.
    for (Ref<AbilityDisplayer> card : My_ALL_AD) showBackground(*card);
    Current_AD = ThisOne;
    Current_AD->Background->color = Palette::instance->AbilityPerkButtonSelectedColor;

    const bool learned = ThisOne->Learned, active = learned && ThisOne->Activated;
    const int level = ThisOne->SyncTarget->Perk_Level;
    const bool tooLow = learned && waitsForPlayer(level);
    if (tooLow) logInfo("Can Not Upgrade");
    LearnButton->object().setOn(!learned);
    LearnButton->setInteractable(canLearn(*ThisOne));
    UpgradeButton->object().setOn(learned && !tooLow);
    UpgradeButton->setInteractable(canUpgrade(*ThisOne));
    LevelIsTooLow->object().setOn(tooLow);
    DIDNTLearnButton->object().setOn(!learned);
    offer(ActivateButton, learned && !active);
    offer(DeActivateButton, active);
    ActivateAnimator->setOn(learned && !active);
}

void AbilityPanel::Learn() {
    // The conditions are tested again here, so a call that doesn't come from the button can't
    // spend a point that isn't there.
    if (!Current_AD || !canLearn(*Current_AD)) return;
    thePlayer()->Perks_Use.push_back(makeShared<Perk_Use>(Perk_Use{Current_AD->MyPerk, 1}));
    spendPoint();
    celebrate(*this);
}

void AbilityPanel::Upgrade() {
    if (!Current_AD || !canUpgrade(*Current_AD)) return;
    // canUpgrade has made sure the card is learned, so this raises the level in the player's own
    // record.
    ++Current_AD->SyncTarget->Perk_Level;
    spendPoint();
    celebrate(*this);
}

void AbilityPanel::Activate() {
    if (!Current_AD || !Current_AD->Learned) return;
    Unit& player = *thePlayer();
    // Counted over the player's records, not the cards. When both reasons apply, only the warning
    // about two active ones is shown.
    const bool full = std::ranges::count_if(player.Perks_Use, [](const Shared<Perk_Use>& one) { return one->Ability_Activated; }) >= most_active;
    Warning->setOn(full);
    Warning2->setOn(!full && player.InCombat);
    if (full || player.InCombat) return;

    Current_AD->SyncTarget->Ability_Activated = true;
    playAtCamera(SoundManager::instance->AbilityActivated);
    // The stats are brought up to date before the stacks are restored, so the new ability already
    // counts by then.
    spread(*this);
    player.ReleaseKineObject();
    player.RestoreShieldStack(1);
    player.RestoreKineStack(1);
    player.RestoreThunderStruckStack(1);
}

void AbilityPanel::DeActivate() {
    Unit& player = *thePlayer();
    Warning->setOn(false);
    Warning2->setOn(player.InCombat);
    // Leaving during a fight changes nothing but the warning.
    if (player.InCombat || !Current_AD) return;
    Current_AD->SyncTarget->Ability_Activated = false;
    playAtCamera(SoundManager::instance->AbilityDeActivated);
    spread(*this);
    player.ReleaseKineObject();
}

void AbilityPanel::ShowDetail() {
    if (!Current_AD) return;
    SR->setVertical(1);
    PopUp->setOn(true);
    const AbilityDisplayer& card = *Current_AD;
    PopUp_PerkTitle->setText(nameOf(card) + (card.Learned ? " [Lv." + std::to_string(card.SyncTarget->Perk_Level) + "]" : ""));
    std::string text = "\n<color=grey>";
    // Levels count from 1 here; levelText takes one off to reach the list.
    for (int level = 1; level <= topLevel(card); ++level) text += levelText(card, level);
    PopUp_Detail->setText(text + "</color>");
}

void AbilityPanel::Choose_Next(std::string Direction) {
    const auto always = [](const Ref<AbilityDisplayer>&) { return true; };
    // Goes through the card's button, so keys and mouse take the same path. Without a neighbour
    // nothing happens.
    if (const Ref<AbilityDisplayer> next = neighbour(My_ALL_AD, Current_AD, Direction, always)) next->get<Button>()->click();
}

// What one most likely means: learn it, then use it. Raising it costs a point that one may want elsewhere.
void AbilityPanel::Press_Deed() {
    // After AP_Clicked just one of the three is shown: learn for an unlearned card, otherwise one
    // of the two switches. What counts is being shown, not being usable, so the learn button is
    // chosen even when no point is left.
    for (Ref<Button> button : {LearnButton, ActivateButton, DeActivateButton})
        if (button->object().isOn()) return button->click();
}
