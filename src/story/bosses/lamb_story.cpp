// How one meets the Lamb, and what the mountain looks like afterwards.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "story/bosses/lamb_boss_fight.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr const char* quest = "HolyMountain3";
constexpr double until_seen = 3.5, until_heard = 1;             // seconds
constexpr double between_saving_looks = 0.25, after_saving = 0.85, between_reading_looks = 0.5;

// What a friend is given, added to the player's own figures.
constexpr float healing_by_the_second = 0.005f, ability_damage = 0.15f, elemental_damage_taken = 0.15f;

// Whoever was set up in a switched-off package never thinks: he is set up again.
void gather(const LambBossFight& mountain) {
    mountain.MobPackage->setOn(true);
    for (const Ref<Unit>& one : mountain.Mobs)
        if (one) GameManager::instance->InitializeThisUnit(one);
}

}  // namespace

void LambBossFight::Install() {
    FakeParticleCannon->isGhost = true;
    // Whoever left the game between the Lamb's end or gift and the end of the chapter has that now, and reads what he was given.
    if (isQuestUnderWay(quest)) {
        if (soFar().Allied_Lamb) WaitAndInform2(LambEffect);
        else if (soFar().Killed_Lamb) QuestManager::instance->CompleteThisQuest_Wait(quest);
    }
    if (!soFar().Killed_Lamb) return;
    Lamb1->object().setOn(false);
    LambHome->sprite = LambHone_Burnt;
    Parts_After->setOn(true);
    if (soFar().LambMobAttacked) return;
    SceneLoader::instance->Can_Not_Use_Fast_Travel = true;
    gather(*this);
}

void LambBossFight::MobAttack() {
    for (const Ref<Unit>& one : Mobs) attackPlayer(one);
    soFar().LambMobAttacked = true;
    SceneLoader::instance->Can_Not_Use_Fast_Travel = false;
}

void LambBossFight::PlayerEnteredOblivion() {
    SceneLoader::instance->StalkDisabled = true;
    GameManager::instance->DisableSave();
    SceneLoader::instance->Can_Not_Use_Fast_Travel = true;
    WaitAndRevealLamb();
}

Routine LambBossFight::WaitAndRevealLamb() {
    co_await seconds(until_seen);
    bringIn(TheLamb);
    LFY->Activate();
    co_await seconds(until_heard);
    LambTalk->StartThisConv();
}

void LambBossFight::Start_BP_Cinematic() { GameManager::instance->SummonZovade(BPConv, thePlayer()->position(), false); }

void LambBossFight::CloseDoor() { DoorToClse->Close(); }

void LambBossFight::ReEnableFunctionality() {
    GameManager::instance->EnableSave();
    SceneLoader::instance->Can_Not_Use_Fast_Travel = false;
    DoorToClse->Open();
}

void LambBossFight::AllyWithLamb() {
    UnitData& player = *thePlayer()->MyUnitData;
    player.Origin_THPGen_Ratio += healing_by_the_second;
    player.Origin_Ability_Damage_Multiplier_ += ability_damage;
    player.Origin_DMGTaken_Elemental_Ratio += elemental_damage_taken;
    WaitAndInform2(LambEffect);
    soFar().Allied_Lamb = true;
}

// The chapter ends when the player has read what he was given.
Routine LambBossFight::WaitAndInform2(Ref<StringData> Text) {
    co_await until([] { return !GameManager::instance->Saving; }, seconds(between_saving_looks));
    co_await seconds(after_saving);
    UIManager::instance->ShowPopupMessage(Text->Give_Me_Translation(), SoundManager::instance->Mutate);
    co_await until([] { return !UIManager::instance->GeneralPopUp->isActive(); }, seconds(between_reading_looks));
    QuestManager::instance->CompleteThisQuest_Wait(quest);
}

void LambBossFight::LambKilled() {
    QuestManager::instance->CompleteThisQuest_Wait(quest);
    soFar().Killed_Lamb = true;
    gather(*this);
}

void LambBossFight::GetMeOuttaHere() { thePlayer()->object().setPosition(OutPoint->position()); }

void LambBossFight::HM_Quest_Final() {
    if (soFar().Allied_Lamb) LambOpenGate->StartThisConv();
    else if (soFar().Killed_Lamb) GameManager::instance->SummonZovade(ZovadeOpenGate, thePlayer()->position(), false);
}
