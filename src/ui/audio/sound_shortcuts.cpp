// Sounds by their occasion. Most sound at the camera, where every sound is loudest; some keep quiet for a while afterwards.
#include "combat/orvik_chance_maker.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "items/crafting/workbench.h"
#include "items/inventory/inventory.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr float pit_fight_cheer_chance = 60;   // percent
// Passed as the SoundMultiplier of loot and radiation sounds, so they ask for three quarters of
// the default 1.
constexpr float near_player_volume = 0.75f;

// Needs a player: the result of thePlayer() is used without a test, so whoever calls a shortcut
// that sounds at the player's place must know that there is one.
Vec2 playersPlace() { return thePlayer()->position().xy(); }

}  // namespace

// The callers test the flag themselves and then start this without keeping the Routine, so nothing
// here can cut a rest short. The flag comes as a pointer to member, which lets one routine serve
// every cooldown.
Routine SoundManager::Rest(bool SoundManager::*flag, Wait wait) {
    // A local of the coroutine, so it lives across the wait below and lets go of the flag when the
    // routine ends.
    FlagUp resting(this->*flag);
    co_await wait;
}

// The free function playAtCamera differs from this method only in its first letter; the shortcuts
// below call the free one directly.
void SoundManager::PlayAtCamera(Sound sound) { playAtCamera(sound); }   // for buttons and events
void SoundManager::PlayErrorSound() { playAtCamera(ErrorSound); }
// Goes past playAtCamera because it needs PlayThis_UnMixed, and therefore passes the camera's
// place itself.
void SoundManager::PlayButtonSound() { PlayThis_UnMixed(UI_ButtonSound, cameraPlace(), 1); }
// playOneAtCamera takes a list where playAtCamera takes a single sound. This list belongs to the
// common inventory, so UIManager must exist by now.
void SoundManager::PlayWaterSound() { playOneAtCamera(UIManager::instance->Inventory_Common->BaterSounds); }
void SoundManager::PlayCheerSound() { playAtCamera(Cheer); }
void SoundManager::PlayBooSound() { playAtCamera(Booo); }
void SoundManager::PlayZombieSound() { playOneAtCamera(ZombieSounds_Walker); }
void SoundManager::PlayAutoDoorSound() { playAtCamera(AutoDoorSound); }
void SoundManager::PlayQuestTrackSound() { playAtCamera(QuestManager::instance->TrackSound); }
void SoundManager::PlayUnlockSound() { playOneAtCamera(UnlockSounds); }
void SoundManager::PlayZoomSound() { playAtCamera(SnipeZoom); }
void SoundManager::PlayZoomChangeSound() { playAtCamera(SnipeZoomChange); }
void SoundManager::PlayZoomOutSound() { playAtCamera(SnipeZoomOut); }
void SoundManager::Play_EquipSound_Weapon() { playOneAtCamera(EquipSounds_Weapon); }
void SoundManager::Play_EquipSound_Trinket() { playOneAtCamera(EquipSounds_Trinket); }
void SoundManager::Play_EquipSound_Cloth() { playOneAtCamera(EquipSounds_ClothHelmat); }
void SoundManager::Play_UnequipSound() { playAtCamera(UnequipSound); }

void SoundManager::PlayLootSound() { PlayThis_Random(LootSounds, playersPlace(), near_player_volume); }

void SoundManager::PlayHeartBeat() {
    // Outside combat the call does nothing, so callers needn't check.
    if (thePlayer()->InCombat) PlayThis(HeartBeat, playersPlace(), 1);
}

// The crowd makes up its mind once, then watches for a while whether it cheered or not.
void SoundManager::PitFightingCheer() {
    if (PitFightCheerIsInCooldown) return;
    if (succeeds(pit_fight_cheer_chance)) PlayCheerSound();
    // The rest follows a failed roll too. Otherwise calls in quick succession would roll again and
    // again, and 60 percent would soon become a certain cheer.
    Rest(&SoundManager::PitFightCheerIsInCooldown, seconds(Random::whole(3, 6)));
}

// Has a flag of its own, apart from the variant with the longer rest: a call here at 0 s and one
// there at 1 s both go through, while a second call here at 1 s is dropped.
void SoundManager::PlayRadioActiveSound() {
    if (No_Rad_Sound) return;
    PlayThis_Random(RadSounds, playersPlace(), near_player_volume);
    Rest(&SoundManager::No_Rad_Sound, seconds(2));
}

void SoundManager::PlayRadioActiveSound_LongerCD() {
    if (No_Rad_Sound_2) return;
    PlayThis_Random(RadSounds, playersPlace(), near_player_volume);
    Rest(&SoundManager::No_Rad_Sound_2, seconds(4));
}

// The braces make a Vec3, which picks the other overload; that one also checks and starts the
// cooldown, so both kinds of cough share it.
void SoundManager::PlayCoughSound() { PlayCoughSound({cameraPlace(), 0}); }

void SoundManager::PlayCoughSound(Vec3 Pot) {
    if (NoCoughSound) return;
    PlayThis(Cough, Pot.xy(), 1);
    Rest(&SoundManager::NoCoughSound, seconds(Random::whole(2, 5)));
}

void SoundManager::PlayEXPGain() {
    if (EXPGainJustPlayed) return;
    playAtCamera(EXPGain);
    // Real seconds, as for the forge, while the other rests here use seconds().
    Rest(&SoundManager::EXPGainJustPlayed, realSeconds(0.33));
}

void SoundManager::PlayRoachKillSound() {
    if (RoachKillAlreadyPlayed) return;
    playAtCamera(RoachOnKILL);
    Rest(&SoundManager::RoachKillAlreadyPlayed, seconds(9));
}

void SoundManager::PlayForgeSound(WorkbenchType WT) {
    if (ForgeSoundIsInCooldown) return;
    // Starts before the switch because the cases return. The rest is shared by all benches: after
    // ammunition at 0 s, cooking at 2 s stays silent. It also starts for the two types that have
    // no sound.
    Rest(&SoundManager::ForgeSoundIsInCooldown, realSeconds(3));
    switch (WT) {
        case WorkbenchType::Ammo:
        case WorkbenchType::Throwable:
        case WorkbenchType::Armor:
        case WorkbenchType::MeleeWeapon:
        case WorkbenchType::RangeWeapon: return playAtCamera(CraftSound);
        case WorkbenchType::Medicine: return playAtCamera(ChemSound);
        case WorkbenchType::Food: return playAtCamera(CookingSound);
        case WorkbenchType::None:
        case WorkbenchType::SignalFlare: return;
    }
}

void SoundManager::StartBBSC() {
    // Plays nothing and only raises the flag. A call during the rest doesn't prolong it: after
    // calls at 0 s and 1.5 s the flag falls at 2 s, not at 3.5 s.
    if (!BaseBallSound_CD) Rest(&SoundManager::BaseBallSound_CD, seconds(2));
}

// Its object plays the clip whenever it wakes up.
void SoundManager::Play_SkullSound() {
    // Restarted rather than switched on, since an object that is already on wouldn't wake up
    // again.
    restart(&SkullSoundPlayer->object());
}
