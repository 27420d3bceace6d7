// Rewards of the story, and what its talks start in the present place.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/inventory/reward_chests.h"
#include "items/item_database.h"
#include "items/item_enums.h"
#include "items/new_items.h"
#include "story/arenas/mini_games.h"
#include "story/bosses/lamb_boss_fight.h"
#include "story/helpers/common_steps.h"
#include "story/quests/jennifer.h"
#include "story/services/waiting.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/gains.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks = 3;   // seconds
constexpr float more_than_any_health = 99999;

// What the demon leaves in whoever dealt with him, for good.
struct Mark {
    // Pointers to members let one loop serve all the marks: each row names which flag to read,
    // which text to show and which sound to play, and the objects are supplied only when the
    // reward is given.
    bool GameData::*bearer;
    Ref<StringData> NamedTexts::*title;
    Sound SoundManager::*sound;
    std::vector<Gain> changes;
};
// The table is built at the first call and kept for good. Its order matters, because
// PAZUZU_FINAL_REWARD takes the first row whose flag is set.
const std::vector<Mark>& marks() {
    using Data = UnitData;
    static const std::vector<Mark> all{
        {&GameData::Player_Is_Dodger_Of_PAZUZU, &NamedTexts::Dodger_Of_PAZUZU, &SoundManager::AlarmGeneric,
         {{&Data::Origin_DodgeChance, 0.25f}, {&Data::Origin_MovmentSpeed_Ratio, 0.15f}}},
        {&GameData::Player_Is_Follower_Of_PAZUZU, &NamedTexts::Follower_Of_PAZUZU, &SoundManager::Mutate,
         {{&Data::Origin_DMG_Ratio, 0.2f}, {&Data::Origin_CritChance, 0.02f}, {&Data::Origin_Vamp, 0.01f}, {&Data::Origin_DMGTaken_Ratio, 0.15f}}},
        {&GameData::Player_Is_Vanquisher_Of_PAZUZU, &NamedTexts::Vanquiser_Of_PAZUZU, &SoundManager::Holy,
         {{&Data::Origin_HP_Ratio, 0.25f}, {&Data::Origin_Healing_Ratio, 0.15f}, {&Data::Origin_ShieldR_Ratio, 0.15f}, {&Data::Origin_DMGTaken_Ratio, -0.05f}}},
    };
    return all;
}

// Either side of the quarrel under the earth may have won.
bool isTimeForTheThirdPyramid() {
    const UIManager& screen = *UIManager::instance;
    const bool isWon = isQuestCompleted("Tarsus10") || isQuestCompleted("Revolution3");
    // isQuiet already rules out talks, films, journeys and death; the two screens are asked about
    // separately because it doesn't look at them.
    return isWon && isQuiet() && !screen.MyMSS->object().isActive() && !screen.YOU_DIED->isActive();
}

}  // namespace

// At most one mark is given for each call, and without any flag nothing happens. The changes go
// straight into the player's Origin values, so a second call would add them again: 0.25 of dodge
// chance would become 0.5.
void GameManager::PAZUZU_FINAL_REWARD() {
    for (const Mark& mark : marks()) {
        if (!(*myData.*mark.bearer)) continue;
        UIManager::instance->Display_PopUp_Message((*Translator::instance.*mark.title)->Give_Me_Translation());
        playAtCamera(*SoundManager::instance.*mark.sound);
        // Leaving here keeps later rows from being added on top when more than one flag is set.
        return add(mark.changes, *PlayerUnit->MyUnitData);
    }
}

// The unlock is written to the profile before any gear is made, so it stays even when newGear
// gives nothing and the method ends early.
void GameManager::AddSeason1Reward() {
    MyPlayerProfile->SurvivalModUnlocked = true;
    Save_Profile();
    ItemDataManager& items = *ItemDataManager::instance;
    const Shared<Item> gear = newGear();
    if (!gear) return;
    // The gear is enchanted first and handed over afterwards, so it reaches the inventory in its
    // final form.
    items.EnchantThisItem(gear, PlayerUnit, PrefixClass::Unique, 0);
    PlayerUnit->AddItem(gear);
}

void GameManager::StartJenniferConv() { SceneLoader::instance->JS->Check(); }

// Whoever has set out before the chapter's end is asked by the gate itself, when he comes back.
void GameManager::HM_Final() {
    // In a place without this script the pointer is null, and the call passes without effect.
    if (const Ref<LambBossFight> mountain = SceneLoader::instance->LBF_Script) mountain->HM_Quest_Final();
}

void GameManager::StartThirdPyramidConvCheck() {
    // Saving is barred before the wait begins, not when the talk opens, so no game is saved
    // halfway between the two. STPF calls EnableSave at its end.
    CanSave = false;
    letWait(STPF());
}

// It looks again every 3 seconds until the quest is won and the screen is free. EnableSave comes
// last on both paths, whether the talk was started here or had already been completed elsewhere.
Routine GameManager::STPF() {
    co_await until([] { return isTimeForTheThirdPyramid(); }, seconds(between_looks));
    if (!isQuestCompleted("ThirdPyramid")) StartThirdPyramidConv();   // two places may have waited for it
    EnableSave();
}

void GameManager::StartThirdPyramidConv() { SummonZovade(ThirdPyramid, PlayerUnit->position(), false); }

// A quest that is known but not active is added before it is completed. Once it counts as
// completed, an STPF that is still waiting starts no second talk.
void GameManager::StartThirdPyramidQuest() {
    QuestManager& quests = *QuestManager::instance;
    const Ref<Quest> quest = quests.QueryThisQuest("ThirdPyramid");
    if (quest && !quest->Activated) quests.AddThisQuest("ThirdPyramid");
    quests.CompleteThisQuest("ThirdPyramid");
}

void GameManager::StartMiniGame(bool Hacking) {
    // The game is set up while its object may still be off, and shown only afterwards, so it
    // appears with the right kind already chosen.
    MG->InitializeMiniGame(Hacking);
    MG->object().setOn(true);
    UIManager::instance->SpeakBalloon->setOn(false);
}

Ref<Conversation> GameManager::SelectRandomConv(const std::vector<Ref<Conversation>>& conversations) { return Random::pick(conversations); }
void GameManager::OpenDoor() { SceneLoader::instance->OpenDoor(); }
void GameManager::CloseDoor() { SceneLoader::instance->CloseDoor(); }

void GameManager::Test_Kill_CurrentCompanion() {
    // This is the place of the manager's own object, not of the companion or the player.
    const Vec2 place = position().xy();
    // The blow is far above ordinary health and of the True type, and Fake_Enemy stands in as the
    // one who strikes, so that the death isn't laid to the player.
    PlayerUnit->Current_Companion->TakeDamage(more_than_any_health, DamageType::True, DamageSort::DOT, Fake_Enemy, place, place, false, 0, 0, Melee_Special_Type::None, nullptr);
}
