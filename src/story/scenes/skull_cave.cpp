/*
 * Runs a fight in two stages: the chieftain is set on the player and gets up once after falling,
 * with a conversation to follow, and then the bear is let out through its door and attacks too.
 * Only the fall leads to the next step by itself; the other steps are called singly.
 */
#include "story/scenes/skull_cave.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/at_camera.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/environment/door.h"

namespace {
constexpr float rises_with = 0.3f;   // of his health
}

void SkullTribeChieftainScript::StartFight() {
    Chieftain->DE_Ghostfy();
    Chieftain->AttackThisUnit(thePlayer());
}

void SkullTribeChieftainScript::OnChieftainDeath() {
    riseForTheLastTime(*Chieftain, rises_with);
    StartReleaseConv();
}

void SkullTribeChieftainScript::StartReleaseConv() { talkWhenQuiet(*this, ReleaseTheBearConv); }

void SkullTribeChieftainScript::ReleaseTheBeast() {
    DoorToOpen->Open();
    Bear->DE_Ghostfy();
    Bear->AttackThisUnit(thePlayer());
    // From here on the bear has the chieftain to defend.
    Bear->Master_To_Defend = Chieftain;
}

void SkullTribeChieftainScript::PlayBearSound() { SoundManager::instance->PlayThis(OnReleaseSound, cameraPlace(), 1); }
void SkullTribeChieftainScript::OnCineEndDarkNess() { OnEndDisableThisDarkness->setOn(false); }
