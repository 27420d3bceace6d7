// SoundManager: plays every sound and all music.
//
// Callers never hold back: a clip that has just played and whatever is too far from the camera are dropped here.
// Sounds without a place of their own pass the camera's.
#pragma once
#include "engine/engine.h"
#include "ui/audio/music.h"
#include "ui/audio/sound_clips.h"

enum class WorkbenchType;

class SoundManager : public Behaviour, public Music, public InterfaceSounds, public ItemSounds, public CombatSounds, public WorldSounds {
public:
    static inline Ref<SoundManager> instance;

    bool ShutUp = false;                                          // no single sounds at all
    std::vector<Ref<SoundSource>> SoundUnits, SoundUnits_UnMixed; // they take turns
    Ref<Object> Voices, Voices_UnMixed;                           // where to find them, when the lists are empty
    int CurrentIndex = 0, CurrentIndex_UnMixed = 0;
    std::vector<Sound> JustPlayedList;
    Ref<SoundMixer> MasterMixer;                                  // the master volume, and the muffling of a time dilation
    bool Muted = false;
    float Current_MasterVolume = 1, Current_BGMVolume = 1, Current_AmbientVolume = 1;   // 0 to 1, as the player set them

    // sounds that played so lately that they wait
    bool ForgeSoundIsInCooldown = false, BaseBallSound_CD = false, NoCoughSound = false, EXPGainJustPlayed = false;
    bool RoachKillAlreadyPlayed = false, No_Rad_Sound = false, No_Rad_Sound_2 = false, PitFightCheerIsInCooldown = false;
    Ref<SoundSource> SkullSoundPlayer;

    // sound_manager.cpp
    void onStart() override;
    void PlayThis(Sound ThisSound, Vec2 SoundPosition, float SoundMultiplier = 1);
    void PlayThis_UnMixed(Sound ThisSound, Vec2 SoundPosition, float SoundMultiplier = 1);
    void PlayThis_Random(const std::vector<Sound>& RandomList, Vec2 SoundPosition, float SoundMultiplier = 1);
    void WaitAndPlayThis(float Wait, Sound ThisSound, Vec2 SoundPosition);
    void UpdateSound();
    void Muffle(bool Muff);

    // scene_music.cpp
    void PrepareMusic();
    void InitiateSceneBGM();
    Routine PlaySceneBGMf();
    void StopSceneBGM(bool Stop);
    Routine Gradually_Mute_SceneBGMf(bool Stop);
    void PauseSceneBGM();
    void UnpauseSceneBGM();
    Routine Gradually_Restore_SceneBGMf();
    void PlayThisMusic_ViaChangingSceneMusic(Sound Track, float Volume);
    void PlayThisAmbientSound(Sound This, float Volume);
    void ChangeSurroundings(Sound sound);                     // in the middle of a visit
    float SurroundingsVolume() const { return Current_AmbientVolume * Current_MasterVolume; }

    // combat_music.cpp: fights, new levels, silence
    void PlayCombatBGM();
    void StopCombatBGM();
    void PlayThisCombatBGM(Sound This, float Volume, bool Override);
    void ChangeCombatBGM(const std::vector<Sound>& NewCombatBGMs);
    void RevertCombatBGM();
    Routine Gradually_Mute_ThisSoundUnit(Ref<SoundSource> AS);
    Routine Gradually_On_ThisSoundUnit(Ref<SoundSource> AS);
    void MuteThisSoundUnitGraduallyf(Ref<SoundSource> AS);
    void PlayLevelUpBGM();
    void PlayThisLevelUpBGM(Sound ThisBGM);
    Routine LevelUpBGMEndChecker();
    void StopLevelUpBGM();
    void Mute(bool Be_Silence);
    void Mute_Immidiately();
    Routine Gradually_Mutef();

    // sound_shortcuts.cpp: sounds by their occasion
    void PlayAtCamera(Sound sound);
    void PlayErrorSound();
    void PlayButtonSound();
    void PlayWaterSound();
    void PlayCheerSound();
    void PlayBooSound();
    void PitFightingCheer();
    void PlayZombieSound();
    void PlayAutoDoorSound();
    void PlayQuestTrackSound();
    void PlayUnlockSound();
    void PlayZoomSound();
    void PlayZoomChangeSound();
    void PlayZoomOutSound();
    void Play_EquipSound_Weapon();
    void Play_EquipSound_Trinket();
    void Play_EquipSound_Cloth();
    void Play_UnequipSound();
    void PlayLootSound();
    void PlayHeartBeat();
    void PlayRadioActiveSound();
    void PlayRadioActiveSound_LongerCD();
    void PlayCoughSound();
    void PlayCoughSound(Vec3 Pot);
    void PlayEXPGain();
    void PlayRoachKillSound();
    void PlayForgeSound(WorkbenchType WT);
    void StartBBSC();
    void Play_SkullSound();

private:
    // single sounds
    Routine ForgetJustPlayed();
    bool MayPlay(Sound sound);
    Routine PlayLater(float wait, Sound sound, Vec2 point);
    float MasterLevel(float silence) const;   // decibels

    // music: one fade at a time for each source, so that a new one ends the one before
    Routine SceneFade, CombatFade, CombatStart;
    Routine FadeSceneOut(bool stop);
    Routine FadeSceneIn();
    Routine WaitAndPlayAnother();
    void PlaySceneTrack(Sound track);
    float SceneVolume() const;
    Routine FadeCombatOut();
    Routine StartCombatMusic(bool isOverMusic);

    // shortcuts
    Routine Rest(bool SoundManager::*flag, Wait wait);      // what just played keeps quiet for a while
};
