/*
 * Runs a bonus from request to delivery. Grant_Reward starts Grantingf, which lets FillBar play
 * the reward bar if Give_SPR_EXP is set, closes the pop-up, and only then invokes OnComplete.
 * Progress and level live in the GameData that soFar gives, and the bar is drawn from there.
 */
#include "core/bonus_offers.h"

#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/say.h"
#include "core/showing.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/reward_chests.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr int least_gain = 1, most_gain = 3;     // of the reward bar, for every bonus
constexpr float luck_for_a_level = 0.01f;

float filled(const GameData& data) { return static_cast<float>(data.SPR_EXP) / static_cast<float>(data.SPR_EXP_Needed); }

void showBar(UIManager& screen, const GameData& data) {
    for (Ref<Picture> bar : {screen.SPR_EXP_Bar, screen.SPR_EXP_Bar_Lazy}) bar->setFill(filled(data));
    screen.SPR_Level_Displayer->setText(say(&NamedTexts::SPR_Level) + " : " + std::to_string(data.SPR_Level_));
}

}  // namespace

void RewardOffer::Grant_Reward() {
    if (!Granting) Grantingf();
}

// All of it in real time: the game stands still behind the bar.
Routine RewardOffer::Grantingf() {
    // Grant_Reward tests Granting, so this stands before the first co_await: a second request
    // during the bar is dropped.
    FlagUp granting(Granting);
    GameManager& game = *GameManager::instance;
    UIManager& screen = *UIManager::instance;
    if (Give_SPR_EXP) co_await finished(FillBar());
    screen.SPR_PopUp->setOn(false);
    OnComplete.invoke();
    // Without Pause_OnLoad, the pause that FillBar began is not lifted here.
    if (!Pause_OnLoad) co_return;
    if (PauseMessage) PauseMessage->setOn(false);
    // A death screen or mission screen still showing keeps the game paused.
    if (!screen.YOU_DIED->isActive() && !screen.MyMSS->object().isActive()) game.ResumeGame();
}

Routine RewardOffer::FillBar() {
    GameData& data = soFar();
    UIManager& screen = *UIManager::instance;
    showBar(screen, data);
    screen.SPR_LevelUpImage->setOn(false);
    screen.LevelUpEffectText->object().setOn(false);
    GameManager::instance->PauseGame();
    screen.SPR_PopUp->setOn(true);

    // What exceeds the bar is lost: 9 of 10 plus 3 gives 10, not 12.
    data.SPR_EXP = std::min(data.SPR_EXP + Random::whole(least_gain, most_gain), data.SPR_EXP_Needed);
    screen.SPR_EXP_Bar->setFill(filled(data));
    // Only the front bar has jumped; the lazy one must catch up before a level is counted.
    co_await until([&screen] { return screen.SPR_EXP_Bar_Lazy->fill() == screen.SPR_EXP_Bar->fill(); }, realSeconds(0.1f));
    if (data.SPR_EXP >= data.SPR_EXP_Needed) {
        co_await realSeconds(1);
        // Emptying through showBar moves both bars back together, while the level shown is still
        // the old one.
        data.SPR_EXP = 0;
        showBar(screen, data);
        restart(screen.SPR_LevelUpImage);
        screen.LevelUpEffectText->object().setOn(true);
        co_await realSeconds(0.25f);
        ++data.SPR_Level_;
        showBar(screen, data);
        thePlayer()->MyUnitData->Origin_Rarity_ += luck_for_a_level;
        co_await realSeconds(2);
    }
    co_await realSeconds(2);
    screen.SPR_LevelUpImage->setOn(false);
}
