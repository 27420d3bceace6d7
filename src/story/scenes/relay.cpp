/*
 * Runs the relay: the wait for loading, Gana's part in the hunt, the meeting on the road, a door,
 * and the signing of the contract. The shock leaves its figure in DMG_Dealt, which HealPlayer
 * gives back later. Methods that need time start a routine and return, so their callers do not
 * wait for the result.
 */
#include "story/scenes/relay.h"

#include "combat/deeds.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "story/cinematics/hologram.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/at_camera.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

constexpr double between_looks = 0.25, before_the_door_shuts = 3, before_the_blow = 2.5;   // seconds
constexpr float shock = 0.85f, left_to_sign_with = 0.1f;                                   // shares of the player's present health
constexpr float thrown_aside = 40, thrown_up = 100;
constexpr float anger_volume = 0.4f;

}  // namespace

void SceneScript04::onStart() { Initialize(); }

Routine SceneScript04::Initialize() {
    // The loader may not exist yet when the scene starts; its absence counts as still loading.
    co_await until([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; }, seconds(between_looks));
    GanaQuestCheck();
}

// She hunts with him until the hunt is over.
void SceneScript04::GanaQuestCheck() {
    if (!isInPlay(Gana) || !isQuestUnderWay("Huntress")) return;
    Gana->Remove_SomethingToSay();
    Gana->MakeThisUnitFollowPlayer(false);
}

void SceneScript04::MerchantAndBanditInstall() {
    if (!TheTrigger->isActive()) EncounterSet->setOn(false);
}

void SceneScript04::CloseThisDoor() { WaitAndClose(); }

Routine SceneScript04::WaitAndClose() {
    co_await seconds(before_the_door_shuts);
    DoorToClose->Close();
}

// --- the contract

void SceneScript04::Angry() {
    SoundManager::instance->PlayThis(AngrySound, cameraPlace(), anger_volume);
    TargetHP->Light_Set_Angry();
}

void SceneScript04::Normal() { TargetHP->Light_Set_Normal(); }

void SceneScript04::ShockPlayer() { ShockPlayerf(); }

Routine SceneScript04::ShockPlayerf() {
    PoolerManager& pool = *PoolerManager::instance;
    Unit& player = *thePlayer();
    pool.Summon_FX(pool.TeachFX_Wait, player.MidPoint->position().xy(), &player);
    co_await seconds(before_the_blow);

    GameManager& game = *GameManager::instance;
    FlagUp vulnerable(game.Cinematic_Override_Player_CanTakeDamage);
    // Read after the wait, since the player may have moved, and before the launch, so that the
    // effect stays where the blow fell.
    const Vec2 middle = player.MidPoint->position().xy();
    // A reference, so the correction after the blow reaches the unit's own health and not a copy.
    float& health = player.MyUnitData->Current_HP;
    // Both shares are taken before the blow changes the health. From 200, enough is 20 and the
    // damage 170; if the blow leaves only 5, the health is raised to 20.
    const float enough = health * left_to_sign_with;
    DMG_Dealt = health * shock;
    hurt(&player, DMG_Dealt, game.Fake_Enemy, {.sort = DamageSort::Explosion});
    health = std::max(health, enough);   // whoever is too weak for the place is hit harder, and must live to sign
    pool.Summon_FX(pool.TeachFX, middle);
    player.Launched_Into_Sky("LEFT", thrown_aside, thrown_up);
}

// Gives back the figure passed to hurt, which may differ from the health really lost. Before the
// first shock it is 0.
void SceneScript04::HealPlayer() { thePlayer()->TakeHeal(DMG_Dealt, thePlayer()); }

void SceneScript04::StartQuest() {
    QuestManager::instance->AddThisQuest("Vaviziduz");
    GameManager::instance->Save(true);
}

void SceneScript04::RevealZovadeName() {
    // The unit keeps the text's source as well as its translation, so both are replaced together.
    ZovadeUnit->NPC_Name = ZovadeName;
    ZovadeUnit->MyUnitData->UnitName = ZovadeName->Give_Me_Translation();
}
