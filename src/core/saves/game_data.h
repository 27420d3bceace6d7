// The state of one game, as it is played and as it is stored in a slot.
// Members are written to the save file under these names and in this order.
#pragma once
#include "engine/engine.h"

struct AN_Save;
struct BuildingData;
struct Door_Data;
struct GO_Save;
struct HyperUnitData;
struct Inv_Save;
struct SAVE_Q;
struct SceneBackGroundSaveOB;
class Unit;
struct UnitData;

struct GameData {
    bool SurvivalModeEnabled = false;
    std::string ID;                                   // the player's name, "_" and the number of saves so far
    std::vector<Shared<Inv_Save>> Inv_DB;             // bags of lootable scene units
    float HighestDMGRatio = 0;
    int Player_Progression_Stage = 0;
    std::string PlayerUnit_Name;
    int CurrentHyperSaveIndex = 0;
    std::string RecentlySavedTime;
    bool Can_Continue = false;
    std::string Player_Scene_Position;                // the scene that continuing the game loads
    float Game_Played_Time_Sec = 0;
    float InGameTime = 0;                             // 0 to 1600 over a day
    std::vector<std::string> NoNeedToLoadUnits;       // dead and gone
    std::vector<std::string> Unlocked_BluePrints;
    std::vector<Shared<UnitData>> UnitData_DB;
    std::vector<Shared<GO_Save>> GO_DB;
    std::vector<Shared<AN_Save>> AN_DB;
    std::vector<Shared<SAVE_Q>> Saved_Quests;
    int ReviveCount = 2;
    bool isInitialData = true;                        // nobody has played this game yet

    bool PowerAttackTutorialDone = false;
    bool AttributeTutorialDone = false;
    bool LevelUpTutorial_Done = false;
    bool HealTutorial_Done = false;
    bool Construction_Tutorial_Done = false;
    bool ThrowTutorial_Done = false;
    bool AbilityPointTutorial_Started = false;
    bool AbilityPointTutorial_Done = false;
    int SorchedLandRewardedCount = 0;
    bool Inv_Tutorial_Done = false;                   // from here on hunger and thirst are felt
    std::vector<std::string> Revealed_Maps;
    std::string CurrentCompanion_ID;
    bool Quest_BF_KeyCardAccquired = false;

    int SPR_Level_ = 1;                               // the reward bar
    int SPR_EXP = 0;
    int SPR_EXP_Needed = 10;

    bool Quest_Power_ON = false;
    std::vector<Shared<Door_Data>> DD_DB;
    std::vector<Shared<BuildingData>> Building_DB;
    std::vector<Shared<SceneBackGroundSaveOB>> SBGSOB_DB;
    std::vector<std::string> CraftFavs;

    bool InGameMenu_CharStat_Unlocked = false;
    bool InGameMenu_SpeicalAbility_Unlocked = false;
    bool InGameMenu_Quest_Unlocked = false;
    bool InGameMenu_Companion_Unlocked = false;
    bool InGameMenu_Map_Unlocked = false;
    bool AbilityLearned = false;
    bool AbilityActivated = false;

    bool FirstCycleActivated = false;
    int Current_Lunar_Cycle = 0;                      // 0 to 15
    std::string BulletFarmAmmoGivenTime;
    std::vector<Shared<HyperUnitData>> HyperUnitDatabase;
    std::vector<std::string> UnlockedSettlements;
    std::vector<std::string> Unlocked_Console_ID;
    double TimerSavedSec = 0;                         // left on the mission timer
    bool PlayerIsProfessionalDancer = false;
    bool AdsTutorialDone = false;
    std::string Timer_Command;
    std::vector<std::string> Kill_List;               // units that could die only once, and did

    bool Player_Is_Vanquisher_Of_PAZUZU = false;
    bool Player_Is_Follower_Of_PAZUZU = false;
    bool Player_Is_Dodger_Of_PAZUZU = false;
    bool NewQuestTutorialDone = false;
    std::vector<std::string> DocumentList;
    bool VOK_Player_Did_Not_Make_It_InTime = false;
    std::vector<std::string> SignPostList;
    bool LRIntrod = false;
    bool BobbyBIsDeadDuringDefense = false;
    bool OfficerLived = false;
    int IsabellaQuestStage = 0;
    std::string LRGTime;
    bool PlayerKilledAbad = false;
    bool PlayerKilledTanya = false;
    bool VavizIduzDefenseScrambled = false;
    bool FB = false;                                  // the first elite or boss has dropped its bonus
    bool FirstChestPresentGiven = false;
    bool PlayerMetRose = false;
    bool Jeina_Is_Dead = false;
    bool JosephBadEnding = false;
    bool Killed_Lamb = false;
    bool Allied_Lamb = false;
    bool LambMobAttacked = false;
    float TH_HP_Stolen = 0;
    float TH_DMG_Stolen = 0;
    bool Player_Is_Lumberjack = false;
    bool Player_Is_MushroomMaster = false;

    bool PlayerChoice01_Exectued_GSU_Bois_InVavizIduz = false;
    bool PlayerChoice02_YouLet_GSU_Bois_Go_InBoneplain = false;
    bool PlayerChoice03_Preserved_Foods = false;
    bool PlayerChoice04_ALLY_WITH_KING = false;
    bool PlayerChoice05_Saved_TownFolks = false;
    bool PlayerChoice06_Commited_Bioterrorism = false;
    bool PlayerChoice07_RecruitedGSUOfficer = false;
    bool PlayerTactic_Destroyed_Weapon = false;
    bool PlayerTactic_Destroyed_Food = false;
    bool PlayerTactic_Destroyed_Commander = false;
    bool Player_Met_Jennifer = false;
    bool Hostile_With_GSU = false;
    bool Allied_With_Tanya = false;
    bool PlayerFailedVIPQuest = false;
    bool VaviziduzLiberated = false;
    bool PlayerMetIsabella = false;
    bool PMJ = false;
    bool Allied_With_Mando = false;
    std::vector<std::string> CompanionWords;          // what companions have said by themselves
    std::string AmmunitionCacheTime, ChaosComponentTime, LootBotTime, PowerSourceBarsTime;   // when the village gave each last

    Shared<GameData> ShallowCopy() const;   // lists of its own, with the same records in them
    void DeleteThisHyperUnitData(int Index, Ref<Unit> Target);
};

// The content of one slot file.
struct GameData_Pack {
    Shared<GameData> MyGameData = makeShared<GameData>();
    int My_Data_Index = 0;   // the slot, 0 to 9
    int HowmanyCC = 0;       // saves so far
};
