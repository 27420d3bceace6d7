// What is going on right now: talking, pausing, arriving, learning. Nothing here is saved.
#pragma once
#include "engine/engine.h"

class ButtonGameManager;
class Conversation;
class EXPBar;
class FillFollower;
class MapManager;
class MiniGame;
class WHYDEAD;

enum class ResolutionType { High = 0, Normal = 1, Low = 2, Lowest = 3 };

struct PlayState {
    bool PlayerIsTalking = false;
    bool PlayerIsWatching = false;       // a pit fight with a bet on it
    bool Paused = false;
    bool Cinematic_Override_Player_CanTakeDamage = false;
    bool Player_Pressed_Retry = false;
    bool Player_Is_Dead_In_SurvivalMod = false;
    bool It_Was_Compa = false;           // the bag was opened from the companions' panel
    bool MOJO_Done = false;              // the encounter behind the main menu has played in this run
    float Current_Highest_Player_DMG_Ratio = 0;
    int CurrentDiceNumber1 = 0;          // the player's last roll
    int CurrentDiceNumber2 = 0;          // the gambler's
    ResolutionType CurrentRT = ResolutionType::High;

    // how the player arrives in the next scene
    bool Teleport_isLoad = false;        // where the save left him
    bool Teleport_isFastTravel = false;  // at a signpost
    int Enter_Index = 0;                 // otherwise at this spawn point
    bool Initial_Cam_Border_Is_Set = false;
    bool DataCleanUpToggled = false;     // the next scene forgets the states of all scenes

    // a lesson waits for the player
    bool DoingStrongAttackTutorial = false;
    bool DoingHealTutorial = false;
    bool DoingThrowTutorial = false;
    bool DoingBothTutorial = false;
    bool DoingAbilityPointTutorial = false;

    // the review request
    bool Just_Requested_Review = false;
    bool Reviewing = false;

    // what the player sees of it
    Ref<FillFollower> EXP_Follower;
    Ref<EXPBar> MyEXPBar;
    Ref<WHYDEAD> MyWHYDEAD_SYSTEM;
    Ref<MapManager> MyMM;
    Ref<MiniGame> MG;
    Ref<ButtonGameManager> MyBGM;
    std::vector<Ref<Conversation>> ConvDB;   // shared by all scenes, found by name
    EventList UE_YesDelete;                  // the answers to the new-game question
    EventList UE_NoDelete;
    EventList UE_AfterCon;                   // after going on from the mission-success screen

    // debug switches
    bool DisableCamShake = false;
    bool NoSceneMusic = false;
    bool Display_DMG = true;
    bool Cheat_I_TAKE_NO_DMG = false;

    // kept, and used by nothing
    bool No_Mutation_Global = false, Damage10x_10xLessDamage = false, Cheat_Infinite_Ammo = false;
};
