// The music of a fight takes over from the scene's and hands back to it; so does the tune of a new level. And silence, for the
// end of the story, of a life or of a scene.
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr double seconds_between_fade_steps = 0.16;   // real ones
constexpr float fade_step = 0.08f;
constexpr double seconds_for_scene_music_to_fade = 2;
constexpr float muting_step = 1.6f, muted_level = -100;   // decibels

std::vector<Ref<SoundSource>> soundsOfTheScene() {
    return SceneLoader::instance ? SceneLoader::instance->BoundedSoundUnits : std::vector<Ref<SoundSource>>{};
}

}  // namespace

// --- fights

void SoundManager::PlayCombatBGM() {
    const Ref<Unit> player = thePlayer();
    if (CombatBGM_Player->isPlaying() || !player || !player->MyUnitData->Alive) return;
    if (LevelUpBGM_Player->isPlaying()) return;   // its end asks again
    for (Ref<SoundSource> source : soundsOfTheScene())
        if (!contains(MutingList, source)) Gradually_Mute_ThisSoundUnit(source);
    const bool isOverMusic = SceneBGM_Player->isPlaying();
    if (isOverMusic) StopSceneBGM(false);
    if (!WaitAndPlayCombatMusic_Running) CombatStart = StartCombatMusic(isOverMusic);
}

Routine SoundManager::StartCombatMusic(bool isOverMusic) {
    FlagUp starting(WaitAndPlayCombatMusic_Running);
    if (isOverMusic) co_await seconds(seconds_for_scene_music_to_fade);
    if (!CombatBGMs.empty()) PlayThisCombatBGM(Random::pick(CombatBGMs), 1, false);
}

void SoundManager::PlayThisCombatBGM(Sound This, float Volume, bool Override) {
    if ((CombatBGM_Player->isPlaying() && !Override) || CombatBGM_Silenting) return;
    StopLevelUpBGM();   // a boss doesn't wait for its end
    CombatBGM_Player->clip = This;
    CombatBGM_Player->stop();
    CombatBGM_Player->play();
    CombatBGM_Player->setVolume(Current_BGMVolume * Current_MasterVolume * Volume);
}

// A tune that was about to start doesn't start any more.
void SoundManager::StopCombatBGM() {
    CombatStart.stop();
    CombatFade.stop();
    CombatFade = FadeCombatOut();
    for (Ref<SoundSource> source : soundsOfTheScene())
        if (!contains(OningList, source)) Gradually_On_ThisSoundUnit(source);
}

Routine SoundManager::FadeCombatOut() {
    FlagUp silenting(CombatBGM_Silenting);
    while (CombatBGM_Player->volume() > 0) {
        CombatBGM_Player->setVolume(CombatBGM_Player->volume() - fade_step);
        co_await realSeconds(seconds_between_fade_steps);
    }
    CombatBGM_Player->stop();
}

void SoundManager::ChangeCombatBGM(const std::vector<Sound>& NewCombatBGMs) {
    CombatBGMs = NewCombatBGMs;
    PrepareMusic();
}
void SoundManager::RevertCombatBGM() { CombatBGMs = CombatBGMs_Origin; }

// --- sources of the scene, such as a radio, give way to a fight and come back. The lists tell which way each is going: whoever
// takes a source from one of them ends that fade.

Routine SoundManager::Gradually_Mute_ThisSoundUnit(Ref<SoundSource> AS) {
    if (!AS) co_return;
    std::erase(OningList, AS);
    addOnce(MutingList, AS);
    logInfo("Muting This... " + AS->object().name());
    while (AS && contains(MutingList, AS) && AS->volume() > 0) {
        AS->setVolume(AS->volume() - fade_step);
        co_await realSeconds(seconds_between_fade_steps);
    }
    if (AS && contains(MutingList, AS)) AS->stop();
    std::erase(MutingList, AS);
}

Routine SoundManager::Gradually_On_ThisSoundUnit(Ref<SoundSource> AS) {
    if (!AS) co_return;
    std::erase(MutingList, AS);
    addOnce(OningList, AS);
    if (!AS->isPlaying()) AS->play();
    while (AS && contains(OningList, AS) && AS->volume() < 1) {
        AS->setVolume(AS->volume() + fade_step);
        co_await realSeconds(seconds_between_fade_steps);
    }
    std::erase(OningList, AS);
}

void SoundManager::MuteThisSoundUnitGraduallyf(Ref<SoundSource> AS) { Gradually_Mute_ThisSoundUnit(AS); }

// --- a new level

void SoundManager::PlayLevelUpBGM() {
    StopSceneBGM(false);
    StopCombatBGM();
    if (LvUp_BGMs.empty()) return;
    PlayThisLevelUpBGM(Random::pick(LvUp_BGMs));
    LevelUpBGMEndChecker();
}

void SoundManager::PlayThisLevelUpBGM(Sound ThisBGM) {
    LevelUpBGM_Player->clip = ThisBGM;
    LevelUpBGM_Player->play();
}

Routine SoundManager::LevelUpBGMEndChecker() {
    co_await until([this] { return !LevelUpBGM_Player->isPlaying(); }, seconds(1));
    const Ref<Unit> player = thePlayer();
    if (!player) co_return;
    if (player->InCombat) PlayCombatBGM();
    else InitiateSceneBGM();   // for the dead, too: he may get up here, and his last fight is already over
}

void SoundManager::StopLevelUpBGM() { LevelUpBGM_Player->stop(); }

// --- silence

void SoundManager::Mute(bool Be_Silence) {
    if (Be_Silence == Muted) return;
    CR_GRMute.stop();
    Muted = Be_Silence;
    if (Muted) {
        logInfo("Muting Started...");
        CR_GRMute = Gradually_Mutef();
    } else {
        MasterMixer->setLevel(MasterLevel(-99999));
    }
}

void SoundManager::Mute_Immidiately() {
    MasterMixer->setLevel(-9999);
    Muted = true;
}

Routine SoundManager::Gradually_Mutef() {
    while (Muted && MasterMixer->level > muted_level) {
        MasterMixer->setLevel(MasterMixer->level - muting_step);
        co_await realSeconds(seconds_between_fade_steps);
    }
}
