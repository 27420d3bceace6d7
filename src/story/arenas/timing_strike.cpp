// An arrow runs along a bar, and the player stops it: over the zone he gets up again, or into a console.
#include "buffs/buff.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/time.h"
#include "engine/drawing/darkness.h"
#include "engine/numbers/random.h"
#include "engine/widgets/widgets.h"
#include "story/arenas/mini_games.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/experience.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>

namespace {

// In the measures of the bar.
constexpr float end_of_bar = 170.2f;
constexpr float units_a_second = 0.8f;                   // times the game's own Speed
// Both are measured along the bar: the width widens the zone, the distance is from middle to
// middle.
constexpr float arrow_width = 2, critical_distance = 2.22f;

constexpr double banner_seconds = 3;
constexpr float hack_experience = 0.05f, perfect_hack_experience = 0.1f;   // of what the next level needs
constexpr float revived_with = 0.3f, comeback_king_with = 0.6f;

// Collects just the lights that are burning, so that onDeactivate doesn't light any that were dark
// before. Those of active effects count at any distance, the scene's lamps when their radius
// reaches the player.
std::vector<Ref<Light>> flashesAround() {
    std::vector<Ref<Light>> flashes;
    if (!PoolerManager::instance) return flashes;
    for (const Ref<FX>& sight : PoolerManager::instance->ActiveAgent_FX)
        for (Ref<Light> light : sight->object().allBelow<Light>())
            if (light->isOn()) flashes.push_back(light);
    const Vec2 here = thePlayer()->position().xy();
    for (Ref<Light> lamp : SceneLoader::instance->object().allBelow<Light>())
        if (lamp->isOn() && distance(lamp->position().xy(), here) < lamp->radius) flashes.push_back(lamp);
    return flashes;
}

// Over his head it would rise behind the banner.
void giveExperience(const Object& banner, float share) {
    // If the next level needs 2000, a hack brings 100 and a perfect one 200.
    const float amount = share * thePlayer()->MyUnitData->Needed_EXP;
    if (const Ref<Object> gain = banner.findBelow("Gain")) gain->get<Label>()->setText(inExperience(learntFrom(amount)));
    GameManager::instance->Gain_EXP(amount);   // on the next level it would be worth less
}

void unlock(OptionV2& console) {
    console.isLockedConsole = false;
    const Ref<Interactable> target = thePlayer()->ConvTarget;
    std::vector<std::string>& unlocked = soFar().Unlocked_Console_ID;
    // The name goes into the saved list, once however often it is unlocked. Without a target the
    // console opens, but nothing is remembered.
    if (target) addOnce(unlocked, target->name());
    UIManager::instance->Open_OptionsV2(&console);
    if (console.Locked_Effect) console.Locked_Effect->setOn(false);
}

// Shared by leaving and by a failed hack: both close the options and the conversation along with
// the game.
void shutOut(MiniGame& game) {
    GameManager::instance->ResumeGame();
    UIManager::instance->Close_Options();
    UIManager::instance->EndConversation();
    game.Playing = false;
    game.object().setOn(false);
}

void getUp(Unit& player, bool perfectly, Ref<Buff> reward) {
    CameraManager::instance->Cam_Set_To_Normal();
    // A perfect stop gives back full health; otherwise it is 0.6 for a player with isCombackKing
    // and 0.3 for the rest.
    player.ReviveThisUnit(perfectly ? 1 : player.isCombackKing ? comeback_king_with : revived_with);
    if (perfectly) {
        player.RestoreFullTumbleStack();
        player.AddBuff(reward, &player);
    }
    player.AddBuff(player.PlayerDodgeBuff, &player);
    CameraManager::instance->CamShake_Punch_x4();
    FloatingTextManager::instance->DisplayThisText(Translator::instance->Resurrect, player.position());
    UIManager::instance->Update_Players_HP();
    UIManager::instance->UnHideUI();
}

}  // namespace

// Sets the game up for either use. The arrow starts from where it last stood, and only its
// direction is drawn anew.
void MiniGame::InitializeMiniGame(bool IsHacking) {
    isConsoleHack = IsHacking;
    // Whoever opens the game for a console has to set this after the call, or Success will find
    // nothing to unlock.
    ThisOption = nullptr;
    Playing = true;
    Stoped = false;
    MoveRight = Random::below(2) == 0;
    for (Ref<Object> banner : {SuccessMessage, SuccessMessage_Crit, FailMessage}) {
        banner->setOn(false);
        if (const Ref<Object> gain = banner->findBelow("Gain")) gain->get<Label>()->setText("");
    }
    SafeZone->offset = Random::pick(RTZ)->offset;
    if (const Ref<Button> stop = object().getBelow<Button>()) stop->rest();   // it lies where the player was striking until he fell
    if (LastLight) LastLight->setOn(!IsHacking);
    if (Dusk) Dusk->setOn(!IsHacking);
    if (WayBack) WayBack->setOn(IsHacking);
    // The rest is for the second chance alone: a hack leaves the lights around the player as they
    // are.
    if (IsHacking) return;
    Flashes = flashesAround();
    for (Ref<Light> flash : Flashes) flash->setOn(false);
}

void MiniGame::onDeactivate() {
    if (LastLight) LastLight->setOn(false);
    // The exchange empties the list first, so a second deactivation doesn't switch anything on
    // again. A light may have gone in the meantime, hence the test.
    for (Ref<Light> flash : std::exchange(Flashes, {}))
        if (flash) flash->setOn(true);
}

// Real time: for a second chance the game stands still.
void MiniGame::onFrame() {
    // Once stopped, the arrow stays where OnStop measured it while the banner shows.
    if (Stoped) return;
    float& place = Arrow->offset.x;
    place += (MoveRight ? 1.f : -1.f) * Speed * units_a_second * Time::realDelta();
    place = std::clamp(place, -end_of_bar, end_of_bar);
    // The exact comparison works because clamp returns the bound itself. At the right end place is
    // positive and the arrow turns left, at the left end right.
    if (std::abs(place) == end_of_bar) MoveRight = place < 0;
    if (Trail) Trail->setLocalScale({MoveRight ? 1.f : -1.f, 1, 1});
}

void MiniGame::OnStop() {
    // A second press during the banner would otherwise start another Success or Fail beside the
    // first.
    if (!Playing || Stoped) return;
    Stoped = true;
    if (WayBack) WayBack->setOn(false);
    const float distance = std::abs(Arrow->offset.x - SafeZone->offset.x);
    // The arrow counts as soon as its edge touches the zone. With a zone 10 wide the limit is (10
    // + 2) / 2 = 6: a distance of 5 succeeds, and one of 2 is perfect as well.
    if (distance <= (SafeZone->width() + arrow_width) / 2) Success(distance < critical_distance);
    else Fail();
}

void MiniGame::LeaveConsole() {
    // After the stop Success or Fail closes the game by itself, so leaving has no effect then.
    if (!Stoped) shutOut(*this);
}

Routine MiniGame::Success(bool Crit) {
    GameManager& game = *GameManager::instance;
    game.ResumeGame();
    (Crit ? SuccessMessage_Crit : SuccessMessage)->setOn(true);
    // The experience comes at once, while the console opens or the player gets up after the
    // banner.
    if (isConsoleHack) giveExperience(*(Crit ? SuccessMessage_Crit : SuccessMessage), Crit ? perfect_hack_experience : hack_experience);
    else playAtCamera(SoundManager::instance->SuccessSound);
    co_await seconds(banner_seconds);
    if (!isConsoleHack) getUp(*thePlayer(), Crit, Crit_DMGBuff);
    else if (ThisOption) unlock(*ThisOption);
    // Stays true until the banner has gone, and is lowered before the object is switched off.
    Playing = false;
    object().setOn(false);
}

Routine MiniGame::Fail() {
    GameManager::instance->ResumeGame();
    FailMessage->setOn(true);
    playAtCamera(isConsoleHack ? SoundManager::instance->ErrorSound : SoundManager::instance->FailSound);
    co_await seconds(banner_seconds);
    // A failed hack merely closes everything and leaves the player as he was. A failed second
    // chance goes on to his death scene.
    if (isConsoleHack) {
        shutOut(*this);
        co_return;
    }
    CameraManager::instance->Cam_Set_To_Normal();
    UIManager::instance->Start_Player_DeathScene(false);
    Playing = false;
    object().setOn(false);
}
