// What the player gets for the asking: another life, better chests, and a present now and then.
#include "buffs/buff_manager.h"
#include "combat/shots/pooler_manager.h"
#include "core/bonus_offers.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/reward_chests.h"
#include "items/item.h"
#include "items/item_database.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/death_recap.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double breath_seconds = 2, rising_seconds = 3;     // the first real, the second of the game
constexpr float revived_with = 0.75f, full_rage = 999;
constexpr float hungry = 65, hunger_left = 35, thirsty = 60, thirst_left = 40;

// Only a value above its limit is lowered: hunger 70 becomes 35, while exactly 65 stays 65.
void soothe(UnitData& record) {
    if (record.Current_Hunger > hungry) record.Current_Hunger = hunger_left;
    if (record.Current_Thirst > thirsty) record.Current_Thirst = thirst_left;
}

constexpr float refill_rarity = 0.5f;

constexpr float first_present_after = 60, first_present_until = 240, next_present_after = 120, next_present_until = 360;   // real seconds
constexpr double present_opens_after = 2;                    // seconds
constexpr const char* present = "PBR";                       // among the messages that wait for the player

// One at a time, and only for those who have found their way out of the dark.
bool isTimeForAPresent() {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    // The null test stands first, so a missing SceneLoader simply means no present this time.
    if (!scene || !scene->Can_Be_Played || !scene->SceneLoadingCompleted_After) return false;
    const Ref<Quest> road = QuestManager::instance->QueryThisQuest("FromTheAshes3");
    const std::vector<std::string>& waiting = UIManager::instance->Current_System_Messages;
    // A present still among the waiting messages blocks the next, so a second is not sent on top
    // of it. A quest that isn't found counts as not completed.
    return road && road->Completed && !contains(waiting, present);
}

}  // namespace

bool GameManager::CanWatchAds() { return true; }   // the pace is that of the presents themselves

void GameManager::Player_Want_ChestBonus() { ChestBonusOffer->Grant_Reward(); }

// The rarity goes up before ReDrop, so the new drop can count it in. The bonus adds to what is
// there: two calls raise it by 1.
void GameManager::Give_ChestBonus() {
    MissionSuccessScreen& chests = *UIManager::instance->MyMSS;
    chests.UnlockALLChest();
    chests.Current_MSS_Bonus_Rarity += refill_rarity;
    chests.ReDrop();
}

// The label on the button decides: if it shows the translated FreeRevive text, the revival starts
// at once, otherwise ReviveOffer runs. Whoever changes that text also changes the path taken here.
void GameManager::Player_Want_Revive() {
    const UIManager& screen = *UIManager::instance;
    if (screen.ReviveText->text == screen.FreeRevive->Give_Me_Translation()) Give_Revivef();
    else ReviveOffer->Grant_Reward();
}

void GameManager::Give_Revive() { Give_Revivef(); }

Routine GameManager::Give_Revivef() {
    UIManager& screen = *UIManager::instance;
    Controller::instance->DisableTouch_Overlord();
    for (Ref<Button> answer : screen.YOU_DIED->allBelow<Button>()) answer->setInteractable(false);   // he has given his
    // Real seconds, since the game's own clock may stand still until ResumeGame below.
    co_await realSeconds(breath_seconds);
    Controller::instance->EnableTouch_Overlord();
    screen.WhiteOut();
    // Lowered before WaitAndRevive reads it: a count of 1 becomes 0 here and earns ReviveBuff2
    // there. At 0 it stays 0, and the revival goes on all the same.
    if (myData->ReviveCount > 0) --myData->ReviveCount;
    ResumeGame();
    SoundManager::instance->Mute(false);
    screen.YOU_DIED->setOn(false);
    // Not awaited: the lines below run while the player is still down. It counts game seconds, so
    // it comes after ResumeGame.
    WaitAndRevive();
    MyWHYDEAD_SYSTEM->ResetRecord();
    SetResolution(ResolutionType::Normal, false);
}

Routine GameManager::WaitAndRevive() {
    co_await seconds(rising_seconds);
    Unit& player = *PlayerUnit;
    // Comes before Update_Players_HP, so that the health shown is that of the revived player.
    player.ReviveThisUnit(revived_with);
    PoolerManager::instance->Summon_FX(PoolerManager::instance->Revived, player.position().xy());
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

void GameManager::Start_PlayBonusReward() {
    // The exchange raises the flag and yields its old value, so only the first call starts a loop;
    // nothing here lowers it again.
    if (!std::exchange(PBR_Looping, true)) PlayBonusRewardLoop();
}

// The first check comes after 60 to 240 real seconds, later ones 120 to 360 apart. A check that
// fails is not made up for: the next one comes after a full new wait.
Routine GameManager::PlayBonusRewardLoop() {
    co_await realSeconds(Random::real(first_present_after, first_present_until));
    while (true) {
        if (isTimeForAPresent()) UIManager::instance->Send_System_Message(present);
        co_await realSeconds(Random::real(next_present_after, next_present_until));
    }
}

void GameManager::PBR_Request() { PlayBonusReward->Grant_Reward(); }
void GameManager::PBR_GiveReward() { letWait(PBR_Rewardf()); }

// It is his before he sees what it is: he may save and leave at once.
Routine GameManager::PBR_Rewardf() {
    ItemDataManager& items = *ItemDataManager::instance;
    const Shared<Item> found = items.GenerateOneRandomItemForLootBox(PlayerUnit->MyUnitData->Level, false);
    // Nothing is given or announced when no item comes out, or one marked RemoveOnInv.
    if (!found || found->RemoveOnInv) co_return;
    PlayerUnit->AddItem(found);
    co_await seconds(present_opens_after);
    items.InformItemGain(found, SoundManager::instance->RandomItemGain);
}
