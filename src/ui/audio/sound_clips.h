// The sounds that any part of the game may ask for by name. A list plays one of its clips at random.
#pragma once
#include "engine/engine.h"

struct InterfaceSounds {
    Sound UI_ButtonSound, ErrorSound, AlarmGeneric, SuccessSound, FailSound;
    Sound Quest_Complete_Sound, Quest_Updated_Sound, DilemmaPresented, DilemmaDecided, NewDocument;
    Sound EXPGain, AbilityUpgradeSound, AbilityActivated, AbilityDeActivated;
    Sound SnipeZoom, SnipeZoomChange, SnipeZoomOut;
    Sound ZD;   // the camera diving towards character creation
};

struct ItemSounds {
    std::vector<Sound> LootSounds, EquipSounds_Weapon, EquipSounds_ClothHelmat, EquipSounds_Trinket;
    Sound UnequipSound, RandomItemGain, Identify, Fix;
    Sound Scrap;   // gear breaks
    Sound CraftSound, ChemSound, CookingSound;
    Sound ConstructionSound;
};

struct CombatSounds {
    Sound SwingSound, Crit, SnipeExtra, CobraAttack, HeartBeat, FreezeSound;
    Sound Empty;                                                      // no round in the chamber
    std::vector<Sound> PassBySounds;                                  // a shot that misses the player
    std::vector<Sound> BD_Generic, BD_Shotgun;                        // cases falling to the ground
    std::vector<Sound> Metal_Crash_Sounds, Wood_Crash_Sounds, Stone_Crash_Sounds;
    Sound OnKine, OnKineLaunch;
    Sound RoachOnKILL, EggSound, Mutate, Holy;
    std::vector<Sound> Nemesis_Sound_Pack;
    Sound Nemesis_Transformed;
};

struct WorldSounds {
    Sound Medkit, Cough, DisarmMine, AutoDoorSound, ConsoleTurnOffSound, PowerDown;
    std::vector<Sound> RadSounds, UnlockSounds, ZombieSounds_Walker;
    Sound Cheer, Booo, Bell, CrowedCheering;                          // arenas
    Sound Weeeeing, FootBoom;                                         // the guide
};
