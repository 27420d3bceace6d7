// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/audio/scene_sounds.h"
#include "ui/audio/sound_manager.h"

// A hook that the engine runs, so the report comes without anybody calling the method by name. The
// text is typed by hand here and below: whoever renames a method or its class has to change it
// too.
void EnvSoundZSetter::onActivate() { notBuilt("EnvSoundZSetter::onActivate"); }

void EnviromentPositionSetter::onStart() { notBuilt("EnviromentPositionSetter::onStart"); }

// Reports for whatever collider comes in, since `other` isn't looked at; there is no test for the
// player as in OnEnterCamBorderSetter.
void FootSoundChanger::onTriggerEnter(Ref<Collider> other) { notBuilt("FootSoundChanger::onTriggerEnter"); }
void FootSoundChanger::onTriggerLeave(Ref<Collider> other) { notBuilt("FootSoundChanger::onTriggerLeave"); }

void OnEnterChangeFootSound::ChangeIt() { notBuilt("OnEnterChangeFootSound::ChangeIt"); }

// The three differ only in the text they report, which is what tells a reader of the message which
// of them was called.
void AEPlayThis::AE_PlayThis() { notBuilt("AEPlayThis::AE_PlayThis"); }
void AEPlayThis::AE_PlayThis_NoMix() { notBuilt("AEPlayThis::AE_PlayThis_NoMix"); }
void AEPlayThis::AE_PlayThis2() { notBuilt("AEPlayThis::AE_PlayThis2"); }

void OnEnablePlayThis::onActivate() { notBuilt("OnEnablePlayThis::onActivate"); }

// Same hook as in OnEnablePlayThis; only the class name in the text tells the two apart.
void OnEnablePlayThis_RealPosition::onActivate() { notBuilt("OnEnablePlayThis_RealPosition::onActivate"); }

void AE_PlayThisBGM::AE_PlayBGM() { notBuilt("AE_PlayThisBGM::AE_PlayBGM"); }

void AmbientChanger::ChangeAmbient() { notBuilt("AmbientChanger::ChangeAmbient"); }

// Activation, entering and leaving report separately, and none of them keeps a note of who is
// inside the zone.
void CombatZone::onActivate() { notBuilt("CombatZone::onActivate"); }
void CombatZone::onTriggerEnter(Ref<Collider> other) { notBuilt("CombatZone::onTriggerEnter"); }
void CombatZone::onTriggerLeave(Ref<Collider> other) { notBuilt("CombatZone::onTriggerLeave"); }

// Heartbeats and coughs call this directly. The default of SoundMultiplier stands in the header
// alone, because C++ doesn't allow it to be given a second time here.
void SoundManager::PlayThis(Sound ThisSound, Vec2 SoundPosition, float SoundMultiplier) { notBuilt("SoundManager::PlayThis"); }
// The button sound arrives here with the camera's place and a multiplier of 1; neither is read.
void SoundManager::PlayThis_UnMixed(Sound ThisSound, Vec2 SoundPosition, float SoundMultiplier) { notBuilt("SoundManager::PlayThis_UnMixed"); }
// Loot and radiation sounds arrive here. The list isn't read, so an empty one gives the same
// report as a full one.
void SoundManager::PlayThis_Random(const std::vector<Sound>& RandomList, Vec2 SoundPosition, float SoundMultiplier) { notBuilt("SoundManager::PlayThis_Random"); }
// Wait isn't read either: the report comes at the call, not after the delay.
void SoundManager::WaitAndPlayThis(float Wait, Sound ThisSound, Vec2 SoundPosition) { notBuilt("SoundManager::WaitAndPlayThis"); }
void SoundManager::UpdateSound() { notBuilt("SoundManager::UpdateSound"); }
void SoundManager::Muffle(bool Muff) { notBuilt("SoundManager::Muffle"); }
void SoundManager::InitiateSceneBGM() { notBuilt("SoundManager::InitiateSceneBGM"); }
// The co_return is what makes this a coroutine, and so gives the caller a Routine. Without it the
// function would run off its end with no value to return, which is undefined behaviour. The same
// holds for the other Routine bodies below. As nothing is awaited, the routine is over as soon as
// its body has run.
Routine SoundManager::PlaySceneBGMf() { notBuilt("SoundManager::PlaySceneBGMf"); co_return; }
void SoundManager::StopSceneBGM(bool Stop) { notBuilt("SoundManager::StopSceneBGM"); }
// Stop makes no difference here: both values give the same report, and no volume is changed.
Routine SoundManager::Gradually_Mute_SceneBGMf(bool Stop) { notBuilt("SoundManager::Gradually_Mute_SceneBGMf"); co_return; }
void SoundManager::PauseSceneBGM() { notBuilt("SoundManager::PauseSceneBGM"); }
void SoundManager::UnpauseSceneBGM() { notBuilt("SoundManager::UnpauseSceneBGM"); }
Routine SoundManager::Gradually_Restore_SceneBGMf() { notBuilt("SoundManager::Gradually_Restore_SceneBGMf"); co_return; }
void SoundManager::PlayThisMusic_ViaChangingSceneMusic(Sound Track, float Volume) { notBuilt("SoundManager::PlayThisMusic_ViaChangingSceneMusic"); }
void SoundManager::PlayThisAmbientSound(Sound This, float Volume) { notBuilt("SoundManager::PlayThisAmbientSound"); }
void SoundManager::PlayCombatBGM() { notBuilt("SoundManager::PlayCombatBGM"); }
void SoundManager::StopCombatBGM() { notBuilt("SoundManager::StopCombatBGM"); }
void SoundManager::PlayThisCombatBGM(Sound This, float Volume, bool Override) { notBuilt("SoundManager::PlayThisCombatBGM"); }
// The list comes by reference and nothing is copied from it, so no track is kept once the call is
// over.
void SoundManager::ChangeCombatBGM(const std::vector<Sound>& NewCombatBGMs) { notBuilt("SoundManager::ChangeCombatBGM"); }
// Has nothing to go back to, as ChangeCombatBGM stores neither the old list nor the new one.
void SoundManager::RevertCombatBGM() { notBuilt("SoundManager::RevertCombatBGM"); }
// The source is taken by value, so the coroutine holds its own Ref and doesn't depend on the
// caller's variable.
Routine SoundManager::Gradually_Mute_ThisSoundUnit(Ref<SoundSource> AS) { notBuilt("SoundManager::Gradually_Mute_ThisSoundUnit"); co_return; }
Routine SoundManager::Gradually_On_ThisSoundUnit(Ref<SoundSource> AS) { notBuilt("SoundManager::Gradually_On_ThisSoundUnit"); co_return; }
// Returns void, unlike the two routines above, so it needs no co_return and gives the caller
// nothing to stop or wait for.
void SoundManager::MuteThisSoundUnitGraduallyf(Ref<SoundSource> AS) { notBuilt("SoundManager::MuteThisSoundUnitGraduallyf"); }
void SoundManager::PlayLevelUpBGM() { notBuilt("SoundManager::PlayLevelUpBGM"); }
void SoundManager::PlayThisLevelUpBGM(Sound ThisBGM) { notBuilt("SoundManager::PlayThisLevelUpBGM"); }
// Doesn't wait for any track to end: it finishes right after the report.
Routine SoundManager::LevelUpBGMEndChecker() { notBuilt("SoundManager::LevelUpBGMEndChecker"); co_return; }
void SoundManager::StopLevelUpBGM() { notBuilt("SoundManager::StopLevelUpBGM"); }
// Leaves Muted and the volumes as they are, so SurroundingsVolume() gives the same before and
// after: an ambient volume of 0.5 and a master volume of 0.8 still make 0.4.
void SoundManager::Mute(bool Be_Silence) { notBuilt("SoundManager::Mute"); }
void SoundManager::Mute_Immidiately() { notBuilt("SoundManager::Mute_Immidiately"); }
Routine SoundManager::Gradually_Mutef() { notBuilt("SoundManager::Gradually_Mutef"); co_return; }
void SoundManager::PlayErrorSound() { notBuilt("SoundManager::PlayErrorSound"); }
void SoundManager::PlayButtonSound() { notBuilt("SoundManager::PlayButtonSound"); }
void SoundManager::PlayWaterSound() { notBuilt("SoundManager::PlayWaterSound"); }
void SoundManager::PlayCheerSound() { notBuilt("SoundManager::PlayCheerSound"); }
void SoundManager::PlayBooSound() { notBuilt("SoundManager::PlayBooSound"); }
void SoundManager::PitFightingCheer() { notBuilt("SoundManager::PitFightingCheer"); }
void SoundManager::PlayZombieSound() { notBuilt("SoundManager::PlayZombieSound"); }
void SoundManager::PlayAutoDoorSound() { notBuilt("SoundManager::PlayAutoDoorSound"); }
void SoundManager::PlayQuestTrackSound() { notBuilt("SoundManager::PlayQuestTrackSound"); }
void SoundManager::PlayUnlockSound() { notBuilt("SoundManager::PlayUnlockSound"); }
void SoundManager::PlayZoomSound() { notBuilt("SoundManager::PlayZoomSound"); }
void SoundManager::PlayZoomChangeSound() { notBuilt("SoundManager::PlayZoomChangeSound"); }
void SoundManager::PlayZoomOutSound() { notBuilt("SoundManager::PlayZoomOutSound"); }
void SoundManager::Play_EquipSound_Weapon() { notBuilt("SoundManager::Play_EquipSound_Weapon"); }
void SoundManager::Play_EquipSound_Trinket() { notBuilt("SoundManager::Play_EquipSound_Trinket"); }
void SoundManager::Play_EquipSound_Cloth() { notBuilt("SoundManager::Play_EquipSound_Cloth"); }
void SoundManager::Play_UnequipSound() { notBuilt("SoundManager::Play_UnequipSound"); }
void SoundManager::PlayLootSound() { notBuilt("SoundManager::PlayLootSound"); }
void SoundManager::PlayHeartBeat() { notBuilt("SoundManager::PlayHeartBeat"); }
void SoundManager::PlayRadioActiveSound() { notBuilt("SoundManager::PlayRadioActiveSound"); }
void SoundManager::PlayRadioActiveSound_LongerCD() { notBuilt("SoundManager::PlayRadioActiveSound_LongerCD"); }
void SoundManager::PlayCoughSound() { notBuilt("SoundManager::PlayCoughSound"); }
void SoundManager::PlayCoughSound(Vec3 Pot) { notBuilt("SoundManager::PlayCoughSound"); }
void SoundManager::PlayEXPGain() { notBuilt("SoundManager::PlayEXPGain"); }
void SoundManager::PlayRoachKillSound() { notBuilt("SoundManager::PlayRoachKillSound"); }
void SoundManager::PlayForgeSound(WorkbenchType WT) { notBuilt("SoundManager::PlayForgeSound"); }
void SoundManager::StartBBSC() { notBuilt("SoundManager::StartBBSC"); }
void SoundManager::Play_SkullSound() { notBuilt("SoundManager::Play_SkullSound"); }
