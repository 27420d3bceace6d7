// What ends or crowns a fight: death and the way back, victory, the banners of the arena, and the bonus for a great kill.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/reward_chests.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"

namespace {

constexpr float seconds_before_death_pauses = 2, seconds_before_reviving = 2;   // real ones
constexpr float seconds_before_a_bonus = 1;
constexpr Color grey{0.5f, 0.5f, 0.5f};

// What somebody who lies there reads about getting up. It is true when he can.
bool tellProspects(bool isLastLife, Label& revivals, Label& getUp, Label& leave) {
    const UIManager& screen = *UIManager::instance;
    const Translator& words = *Translator::instance;
    const int left = GameManager::instance->myData->ReviveCount;
    // Both conditions are needed. With 2 revives left on a last life the text still says 2, but in
    // grey, and the answer is false.
    const bool canRevive = left > 0 && !isLastLife;
    std::string count = words.ReviveAvailable->Give_Me_Translation();
    // The translation carries the mark [N] where the number belongs, so each language can put it
    // where its grammar wants it.
    replaceAll(count, "[N]", std::to_string(left));
    revivals.setText(count);
    revivals.color = canRevive ? screen.LightGreen : grey;
    getUp.setText((canRevive ? screen.FreeRevive : words.CanNotRevive)->Give_Me_Translation());
    leave.setText((isLastLife ? words.ExitToMain : words.LoadRecent)->Give_Me_Translation());
    return canRevive;
}

}  // namespace

// --- death

void UIManager::Start_Player_DeathScene(bool isSurvivalMode) {
    // Runs beside the rest: the screen opens at once and the pause follows two real seconds later.
    // By then PlayDeathScreen has switched YOU_DIED on, which is what the routine checks before it
    // pauses.
    WaitAndPause();
    GameManager::instance->Enable_PlayerLight();   // it grows dark around him
    SoundManager::instance->StopCombatBGM();
    SoundManager::instance->StopLevelUpBGM();
    PlayDeathScreen(isSurvivalMode);
    Danger_Display->setOn(false);
    Emergency_Display->setOn(false);
}

Routine UIManager::WaitAndPause() {
    co_await realSeconds(seconds_before_death_pauses);
    if (YOU_DIED->isOn()) GameManager::instance->PauseGame();   // he may be playing again
}

void UIManager::PlayDeathScreen(bool isSurvivalMode) {
    SkullButton->setOn(true);
    YOU_DIED->setOn(true);
    // Makes the buttons below usable again after an earlier death. It must come before the revive
    // button is dealt with, or it could undo the lock set there.
    for (Ref<Button> answer : YOU_DIED->allBelow<Button>()) answer->setInteractable(true);
    GameManager::instance->SetResolution(ResolutionType::High, true);
    SoundManager::instance->Mute(true);

    // With a revive to spend, the button is locked for two seconds and then opens. Without one it
    // stays locked for as long as this screen is used.
    if (tellProspects(isSurvivalMode, *ReviveCountText, *ReviveText, *Continue_Retry_Game_Text)) WaitAndEnableReviveButton();
    else ReviveButton->setInteractable(false);
}

// Nobody is to press it by accident in the heat of the fight.
Routine UIManager::WaitAndEnableReviveButton() {
    ReviveButton->setInteractable(false);
    // Real seconds, because WaitAndPause pauses the game at about the same time and a wait in game
    // time could be held up by that.
    co_await realSeconds(seconds_before_reviving);
    ReviveButton->setInteractable(true);
}

void UIManager::Activate_Fake_DeathScreen() {
    // The paths are fixed names inside FakeDeathScreen. The result is used unchecked, so an object
    // renamed there, or one without a Label, breaks this.
    const auto label = [&](std::string_view path) -> Label& { return *FakeDeathScreen->find(path)->get<Label>(); };
    // Only the texts and the colour are wanted here. The answer is dropped, and no button is
    // locked and no pause started, unlike in PlayDeathScreen.
    tellProspects(soFar().SurvivalModeEnabled, label("Revivals"), label("GetUp/Word"), label("GoBack/Word"));
    FakeDeathScreen->setOn(true);
}

// --- a mission is done

void UIManager::Open_Victory_Screen() {
    Controller::instance->DisableTouch();
    GameManager::instance->PauseGame();
    SoundManager::instance->Mute(true);
    MyMSS->object().setOn(true);
    if (const Ref<SoundSource> song = MyMSS->get<SoundSource>()) song->setVolume(SoundManager::instance->LevelUpBGM_Player->volume());   // as loud as he wants music
    MyMSS->InitializeMSS();
    GameManager::instance->SetResolution(ResolutionType::High, true);
}

void UIManager::Close_Victory_Screen() {
    // Puts away the screen alone. The pause, the muting and the touch lock from
    // Open_Victory_Screen aren't lifted here, so that is left to the caller.
    VictoryScreenDisplayed = false;
    MyMSS->object().setOn(false);
    MyMSS->Special_Boosted = MyMSS->Opend_ALL;
}

// --- the arena

void UIManager::EnableRoundMessage(int Round) {
    restart(RoundMessageOB);
    RoundMessageText->setText(Translator::instance->Round->Give_Me_Translation() + " " + std::to_string(Round));
}

void UIManager::DisplayVicto() { restart(Victo); }
void UIManager::DisplayLose() { restart(Lose); }

// --- great kills

static void giveBonus(Ref<Object> screen, const std::vector<Ref<Buff>>& bonuses, Ref<Label> description) {
    restart(screen);
    // Picked once and kept, so that the text describes the very buff the player gets. The list
    // must hold at least one.
    const Ref<Buff> bonus = Random::pick(bonuses);
    description->setText(bonus->Give_Me_Desc());
    const Ref<Unit> player = thePlayer();
    player->AddBuff(bonus, player);
}

void UIManager::Display_EliteKillBonusScreen() { letWait(WaitAndDisplay_EliteKillBonusScreen()); }
void UIManager::Display_BossKillBonusScreen() { letWait(WaitAndDisplay_BossKillBonusScreen()); }

Routine UIManager::WaitAndDisplay_EliteKillBonusScreen() {
    // Game seconds, unlike the waits around death: a pause in between may put the bonus off.
    co_await seconds(seconds_before_a_bonus);
    giveBonus(EliteKillScreen, BuffManager::instance->EliteKillBuffz, KillBonusDesc);
}

Routine UIManager::WaitAndDisplay_BossKillBonusScreen() {
    co_await seconds(seconds_before_a_bonus);
    // A boss may fall while the banner of an elite kill is still up, so that one is taken away
    // first.
    EliteKillScreen->setOn(false);
    giveBonus(BossKillScreen, BuffManager::instance->BossKillBuffz, KillBonusDesc_Boss);
}
