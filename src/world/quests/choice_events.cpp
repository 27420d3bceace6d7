// Answers that lead the talk on, and what one sees, hears and feels of them.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/dialogue.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/quests/choices.h"

namespace {

// Carries out the answers that take effect at once: they open, change or end the talk, play sounds
// and effects, or move and hurt the player. The work is handed to singletons such as UIManager,
// GameManager and PoolerManager, which must exist when an answer is given.
constexpr float beside_the_player = 0.15f;
constexpr int wounds = 3;

Vec2 playersMiddle() { return thePlayer()->MidPoint->position().xy(); }

}  // namespace

// --- the talk

void ChoiceEventManager::StartThisConv(Ref<Conversation> Conv) { UIManager::instance->StartConversation(Conv); }

// Falls back to EndTalk_NothingToTalk both when there is no partner and when the partner has no
// Extra_Talk.
void ChoiceEventManager::More_Talk() {
    const Ref<Unit> partner = UIManager::instance->Current_ConvTarget_Unit;
    StartThisConv(partner && partner->Extra_Talk ? partner->Extra_Talk : EndTalk_NothingToTalk);
}

// A talk that ends calls once more for the list at its end: nobody answers any more.
void ChoiceEventManager::StartThisOption(Ref<StringData> Option) {
    if (GameManager::instance->PlayerIsTalking) UIManager::instance->Open_Options(Option);
}

void ChoiceEventManager::PartnerAttacks() {
    // The partner comes from the conversation displayer, while More_Talk asks UIManager's
    // Current_ConvTarget_Unit. Without one, nothing happens.
    const Ref<Unit> partner = UIManager::instance->MyConvDisplayer->Partner;
    if (!partner) return;
    partner->SetEssential(false);   // there is no talking after this
    turnOnPlayer(partner);
}

void ChoiceEventManager::EndOption() {
    // Options go first, then the talk. I_M_Ready comes through here too before it starts its
    // cinematic.
    UIManager::instance->Close_Options();
    EndConversation();
}

void ChoiceEventManager::EndConversation() { UIManager::instance->EndConversation(); }

void ChoiceEventManager::I_M_Ready() {
    EndOption();
    SceneLoader::instance->PlayCinematic05();
}

// --- what one hears and sees

void ChoiceEventManager::PlayThisSound(Sound Clip) { playAtCamera(Clip); }
void ChoiceEventManager::Play_Console_Off_Sound() { playAtCamera(SoundManager::instance->ConsoleTurnOffSound); }
void ChoiceEventManager::SummonThisFXOnPlayerMidPoint(Ref<FX> ThisFX) { PoolerManager::instance->Summon_FX(ThisFX, playersMiddle()); }

void ChoiceEventManager::CamShake(int Level) {
    // Levels run from 1 to 4; with any other value the switch matches nothing and the camera stays
    // still.
    CameraManager& camera = *CameraManager::instance;
    switch (Level) {
        case 1: return camera.CamShake_Punch();
        case 2: return camera.CamShake_Punch_x2();
        case 3: return camera.CamShake_Punch_x3();
        case 4: return camera.CamShake_Punch_x4();
    }
}

void ChoiceEventManager::blink() { UIManager::instance->ActiveBlink(); }
void ChoiceEventManager::BlackOut() { LoadingScreen::Instance->FadeOut(); }
void ChoiceEventManager::WhiteOut() { LoadingScreen::Instance->FadeIn(); }

// --- what happens to the player

void ChoiceEventManager::MovePlayer(Ref<Object> Target) {
    // Read once, so that player and companion are both placed from the same point. With the target
    // at x = 2, the companion lands at x = 1.85.
    const Vec3 place = Target->position();
    thePlayer()->object().setPosition(place);
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) companion->object().setPosition({place.x - beside_the_player, place.y, place.z});
    blink();
}

void ChoiceEventManager::PlayerLookAt(std::string D) { thePlayer()->LookAt(D); }

// The talk that asks for this blow is still open, and nobody is hurt while he talks: so this one is let through.
void ChoiceEventManager::PlayerTakeDamage(int dmg) {
    GameManager& game = *GameManager::instance;
    const Ref<Unit> player = thePlayer();
    PoolerManager::instance->Summon_FX(PoolerManager::instance->JustSlash, playersMiddle());
    {
        // The inner block limits the life of FlagUp to the one call of hurt; the bleeding below is
        // added after it has ended.
        FlagUp canBeHurt(game.Cinematic_Override_Player_CanTakeDamage);
        hurt(player, static_cast<float>(dmg), game.Fake_Enemy, {.sort = DamageSort::None});
    }
    // The count does not depend on dmg: a blow of 1 and a blow of 50 both add Bleed1 three times.
    for (int i = 0; i < wounds; ++i) player->AddBuff(BuffManager::instance->Bleed1, game.Fake_Enemy);
}

void ChoiceEventManager::STOP_TD() {
    // Message and sound belong to an actual stop, so without delayed time the answer does nothing.
    if (!GameManager::instance->TimeDelayed) return;
    GameManager::instance->Test_Time_Normal();
    UIManager::instance->DebugDisplayThis(Translator::instance->CanNotTD);
    playAtCamera(SoundManager::instance->PowerDown);
}

void ChoiceEventManager::Waka() { logInfo("와카!"); }
