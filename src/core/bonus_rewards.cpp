// What the player gets for the asking: another life, better chests, and a present now and then.
#include "buffs/buff_manager.h"
#include "combat/pooler_manager.h"
#include "core/bonus_offers.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/not_built.h"
#include "engine/widgets/label.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/death_recap.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr int seconds_between_play_bonuses = 120;

constexpr double breath_seconds = 2, rising_seconds = 3;     // the first real, the second of the game
constexpr float revived_with = 0.75f, full_rage = 999;
constexpr float hungry = 65, hunger_left = 35, thirsty = 60, thirst_left = 40;

void soothe(UnitData& record) {
    if (record.Current_Hunger > hungry) record.Current_Hunger = hunger_left;
    if (record.Current_Thirst > thirsty) record.Current_Thirst = thirst_left;
}

}  // namespace

bool GameManager::CanWatchAds() { return CheckTimePass(MyPlayerProfile->Last_Ads_Watched_Time, seconds_between_play_bonuses); }

void GameManager::Player_Want_ChestBonus() { notBuilt("GameManager::Player_Want_ChestBonus"); }
void GameManager::Give_ChestBonus() { notBuilt("GameManager::Give_ChestBonus"); }

void GameManager::Player_Want_Revive() {
    const UIManager& screen = *UIManager::instance;
    if (screen.ReviveText->text == screen.FreeRevive->Give_Me_Translation()) Give_Revivef();
    else ReviveOffer->Grant_Reward();
}

void GameManager::Give_Revive() { Give_Revivef(); }

Routine GameManager::Give_Revivef() {
    UIManager& screen = *UIManager::instance;
    Controller::instance->DisableTouch_Overlord();
    co_await realSeconds(breath_seconds);
    Controller::instance->EnableTouch_Overlord();
    screen.WhiteOut();
    if (myData->ReviveCount > 0) --myData->ReviveCount;
    ResumeGame();
    SoundManager::instance->Mute(false);
    screen.YOU_DIED->setOn(false);
    WaitAndRevive();
    MyWHYDEAD_SYSTEM->ResetRecord();
    SetResolution(ResolutionType::Normal, false);
}

Routine GameManager::WaitAndRevive() {
    co_await seconds(rising_seconds);
    Unit& player = *PlayerUnit;
    player.ReviveThisUnit(revived_with);
    PoolerManager::instance->Summon_FX(PoolerManager::instance->Revived, player.position().xy(), &player);
    soothe(*player.MyUnitData);
    CameraManager::instance->CamShake_Punch_x4();
    FloatingTextManager::instance->DisplayThisText(Translator::instance->Resurrect, player.position());
    UIManager::instance->Update_Players_HP();
    UIManager::instance->UnHideUI();
    const BuffManager& buffs = *BuffManager::instance;
    player.AddBuff(myData->ReviveCount <= 0 ? buffs.ReviveBuff2 : buffs.ReviveBuff, &player);   // the last life is the strongest
    player.Generate_Rage(full_rage);
    player.AddBuff(buffs.Invincible_2sec, &player);
}

void GameManager::Start_PlayBonusReward() { notBuilt("GameManager::Start_PlayBonusReward"); }
Routine GameManager::PlayBonusRewardLoop() { notBuilt("GameManager::PlayBonusRewardLoop"); co_return; }
void GameManager::PBR_Request() { notBuilt("GameManager::PBR_Request"); }
void GameManager::PBR_GiveReward() { notBuilt("GameManager::PBR_GiveReward"); }
Routine GameManager::PBR_Rewardf() { notBuilt("GameManager::PBR_Rewardf"); co_return; }
