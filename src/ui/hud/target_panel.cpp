// The panel of whom the player fights. A blow opens it, a quick loop keeps its figures, and a slow look closes it after the fight.
#include "buffs/buff.h"
#include "combat/combat_enums.h"
#include "combat/deeds.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "ui/hud/share.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/on_screens.h"

namespace {

constexpr float seconds_between_figures = 0.33f;
constexpr float seconds_between_looks_at_the_fight = 3;

std::string cutText(float value) { return std::to_string(Numbers::cut(value)); }

// A boss's mutation, told in words; they are looked up once.
const std::string& mutationOf(Unit& unit) {
    // Only the first mutation is told. While a unit has none the text stays empty and is looked
    // for again at the next call; once found, it is kept with the unit.
    if (unit.MyBossBuffString.empty() && !unit.Current_MutationBuffs.empty())
        unit.MyBossBuffString = unit.Current_MutationBuffs[0]->Desc->Give_Me_Translation();
    return unit.MyBossBuffString;
}

}  // namespace

// Needs an existing unit. The figures are drawn before the loop is started, because that sets
// Displayed_Target, without which the loop would end at once.
void UIManager::DisplayThisUnitHP(Ref<Unit> Target) {
    if (Target == thePlayer()) return;
    if (Target->MyUnitData->Team == player_team) return logWarning("이노멀리 디텍티드 ... 같은 팀인데 목표물 표시????? " + Target->name());
    Update_Current_Display_TargetStat(Target);
    if (!TargetHPCheck_Running) TagetDisplayCheck();
    TargetHPBar->setOn(true);
    Start_Loop_TargetStat();
}

void UIManager::Update_Current_Display_TargetStat(Ref<Unit> Target) {
    if (!Target) return;
    Unit& unit = *Target;
    const UnitData& data = *unit.MyUnitData;
    Armor_Fill->object().setOn(false);

    // What the unit stored up as recent damage moves into its sum when it comes on the panel. With
    // 30 in the sum and 12 recent, 42 shows and the recent part drops to 0, so coming back to this
    // unit later doesn't add the 12 again.
    if (Displayed_Target != Target) {
        StackDMGDisplayer->setText("0");
        UpdateAndDisplayStackDMG(Target, std::exchange(unit.DMG_From_Player_Recent, 0.f));   // it counts once
    }
    Displayed_Target = Target;
    TargetNameDisplay->setText("Lv." + std::to_string(data.Level) + " " + data.UnitName);

    // The dead get an empty bar, whatever health their record still holds.
    HPBar->setFill(data.Alive ? shareOf(data.Current_HP, unit.Current_Max_HP) : 0);
    // This has to follow the new fill of HPBar, which the trail jumps to, and precede the
    // assignment below, which would make the two equal.
    if (Current_Target_Displayed != Target) FF->FillRightNow();   // the trail belongs to somebody else
    Current_Target_Displayed = Target;

    const std::string& mutation = mutationOf(unit);
    if (SavedString.empty()) SavedString = "< " + Translator::instance->Boss->Give_Me_Translation() + " :: ";
    BossText->setText(data.MyEnemyClass == EnemyClass::Boss ? SavedString + mutation + " >" : "");

    const float shield = shieldOf(unit);
    CurrentTargetShieldBar->object().setOn(shield > 0);
    if (shield > 0) {
        // The first shield seen here counts as the full one. If that was 80, a later 20 fills a
        // quarter of the bar.
        if (unit.Initial_Shield_Amount == 0) unit.Initial_Shield_Amount = shield;
        CurrentTargetShieldBar->setFill(shareOf(shield, unit.Initial_Shield_Amount));
        CurrentTargetHPDisplayerText->setText(cutText(shield));
    } else {
        CurrentTargetHPDisplayerText->setText(cutText(data.Current_HP) + "/" + cutText(unit.Current_Max_HP));
    }

    for (Ref<Object> sign : {EliteIndicator, EliteHighlighter}) sign->setOn(data.MyEnemyClass == EnemyClass::Elite);
    for (Ref<Object> sign : {BossIndicator, BossHighlighter}) sign->setOn(data.MyEnemyClass == EnemyClass::Boss);
    PD_Displayer->setText(cutText(unit.Current_PhysicalDefence * 100));
    ED_Displayer->setText(cutText(unit.Current_ElementalDefence * 100));
}

void UIManager::UpdateAndDisplayStackDMG(Ref<Unit> Target, float Value) {
    restart(OB);
    // The sum is kept with the unit and not with the panel, so it goes on where it was after a
    // change of target. A sum of 0.4 takes the branch with a decimal, one of 7.6 is cut.
    Target->DMG_From_Player += Value;
    const float sum = Target->DMG_From_Player;
    StackDMGDisplayer->setText(sum < 1 ? Numbers::atMostOneDecimal(sum) : cutText(sum));
}

// A running loop needs no restart for a new target: it reads Displayed_Target afresh on each turn.
void UIManager::Start_Loop_TargetStat() {
    if (!TargetDisplayLoop_Running) CR_TargetDisp = Loop_TargetStat_Update();
}

Routine UIManager::Loop_TargetStat_Update() {
    FlagUp running(TargetDisplayLoop_Running);
    while (Displayed_Target) {
        Update_Current_Display_TargetStat(Displayed_Target);
        // Asked after the drawing, so that the empty bar of somebody who just died is still shown
        // before the loop ends.
        if (!Displayed_Target->MyUnitData->Alive) break;
        co_await seconds(seconds_between_figures);
    }
}

Routine UIManager::TagetDisplayCheck() {
    FlagUp running(TargetHPCheck_Running);
    // The last one attacked has to be alive. His death ends the fight for this panel even while
    // the player is still in combat.
    const auto fights = [] {
        const Unit& player = *thePlayer();
        return player.InCombat && player.Recently_Attacked_Unit && player.Recently_Attacked_Unit->MyUnitData->Alive;
    };
    // The wait comes before the first look, so the panel stays for three seconds at least, and may
    // outlast the fight by nearly as long.
    do co_await seconds(seconds_between_looks_at_the_fight);
    while (fights());
    TargetHPBar->setOn(false);
    // Otherwise a target who is still alive would keep the figures being redrawn on a hidden
    // panel.
    CR_TargetDisp.stop();
}
