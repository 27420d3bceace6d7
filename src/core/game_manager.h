// The one component that holds the game's global state and brings the game up. Its fields stand in the headers of its
// bases, by topic; its operations stand here, under the source file that holds them.
#pragma once
#include "core/bonus_state.h"
#include "core/clock_state.h"
#include "core/launch_state.h"
#include "core/play_state.h"
#include "core/saves/save_state.h"
#include "story/services/scripted_state.h"
#include "unit/life/units_in_play.h"

class Door;
class ItemData;
class SlotReading;
struct SlotRead;
class StringData;
class Trigger;
namespace engine { class GradualJson; }

class GameManager : public Behaviour, public LaunchState, public SaveState, public PlayState, public ClockState, public BonusState,
                    public UnitsInPlay, public ScriptedState {
public:
    static inline Ref<GameManager> instance;

    // start_up.cpp: from the first frame to the main menu
    void onStart() override;
    Routine StartReal();
    void Initialize_EssentialUnits();
    void Cause_An_Error();   // debug
    void UpdateGame();       // debug

    // save_files.cpp: slots and profile on the disk
    std::string encryptus(const std::string& text, const std::string& key);
    std::string dencryptus(const std::string& text, const std::string& key);
    void Save_Profile();
    void Load_Profile();
    void Save_PC(const std::string& path);
    Shared<GameData_Pack> Load_PC(const std::string& path);
    void InitialLoad_ALL_DataPacks();
    Routine ReadSlotsBesideTheMenu();   // it needn't wait for its games
    void FinishReadingSlots();          // but whoever needs their list does
    void Load();
    void DeleteData(const std::string& path);
    void CheckData_PC(const std::string& path);
    std::string SlotPath(int Index);
    void FinishSlotWriting();   // a slot's file is written beside the game; this waits for it
    void onDestroy() override;  // whoever closes the window right after saving keeps what he saved

    // save_game.cpp: the live game into its record
    void Save(bool Heavy);   // heavy: onto the disk as well
    Routine WaitAndSave(bool Heavy, float Wait);
    void Save_Manual();
    bool CheckCanSave();
    void Game_To_Data();
    void Save_Unit_Data();
    void Save_Quest_Data();
    void Create_Inv_Data(Ref<Unit> unit);
    void RemoveThisUnitFromDB(Ref<Unit> unit);
    void Save_Outdoor_BackgroundPosition();

    // load_game.cpp: a record into the live game
    void Data_To_Game();
    void Set_Initial_GameData();
    void InitializeGameData();
    void Construct_Dic();
    void Load_Unit_Data(Ref<Unit> unit);
    void Load_Quest_Data();
    void Load_Inv_Data(Ref<Unit> unit);
    void CompensateTimePassed();
    void OnLoadEXPUpdate();

    // game_flow.cpp: menu, new game, continue, retry, quit, pause
    void NewGame();
    void GoTo_CC();
    void StartGame_CC();
    void Goto_FirstSecene();
    void ContinueGame();
    void ContinueGame_Real();
    void Retry();
    void QuitGame();
    Routine QuitGamef();
    void QuitGame_WithoutSaving();
    void GoTo_MainMenu();
    void ResetCCCAMAnim();
    void EndGame();
    void GoHome();
    void Continue_Main_Quest();
    void PauseGame();
    void ResumeGame();
    void DisableSave();
    void EnableSave();
    void SetResolution(ResolutionType RT, bool UIOpening);
    void Move_PlayerUnit(float x, float y);
    void TogglePlayerUnit(bool ON);

    // debug_jumps.cpp
    void GoTo_TestZone();
    void GoTo_Scene01();
    void GoTo_Desert();
    void GoTo_NewHome();
    void FlushALLQuest();
    void ClearUpRevealedMapData();

    // clock.cpp: play time, time of day, the mission timer, cooldowns that all units share
    Routine TimeRecorder();
    void IncreaseInGameTime(float Amount);
    void SetInGameTime(float Goal);
    void ResetInGameTime();
    void StartTimer(float Time);
    void StopTimer();
    void StartCleanerTimer();
    void CleanUpData();
    void StartGlobalExp33Timer();
    void StartFlashTimer();
    std::string RecordCurrentTime();
    bool CheckTimePass(const std::string& TimeString, int TotalSecs);
    void ChangeDNCTime();   // debug

    // bonus_rewards.cpp
    void Player_Want_ChestBonus();
    void Give_ChestBonus();
    void Player_Want_Revive();
    void Give_Revive();
    Routine Give_Revivef();
    Routine WaitAndRevive();
    void Start_PlayBonusReward();
    Routine PlayBonusRewardLoop();
    bool CanWatchAds();
    void PBR_Request();
    void PBR_GiveReward();
    Routine PBR_Rewardf();

    // store_requests.cpp: newer versions, reviews, the code of this device
    void Android_CheckUpdate();
    Routine Android_Updatef();
    void RequestReview();
    void StartReview();
    Routine StartReviewf();
    void ReviewRequest();
    Routine ReviewRequestf();
    void DisplayDeviceID_For_Player();

    // unit/life/set_up.cpp: from a template to a working unit
    Ref<Unit> InitializeThisUnit(Ref<Unit> ThisUnit);
    Routine InitializeThisUnitf(Ref<Unit> ThisUnit);
    Routine InitializationMachine();

    // unit/life/summoning.cpp
    Ref<Unit> SummonUnit(Ref<Unit> ThisUnit, Vec2 Position, Ref<Unit> Master_To_Defend);
    Ref<Unit> SummonThisID_Humanoid(Vec2 Pot, const std::string& ID, Ref<Object> DirectedModel);
    Ref<Unit> Summon_Recruited_Officer(Vec2 Pos);
    Ref<Unit> Summon_Recruited_BobbyB(Vec2 Pos);
    Ref<Unit> QueryCarbonUnit(const std::string& AssetName);
    void Summon_TestUnit();
    void Summon_10_Zombies_InSky();
    void Summon_1_Drone_ForPlayer();
    void Summon_Package();
    void Summon_Queen();

    // unit/life/companions.cpp
    void SummonCompanion(Vec2 Pot, const std::string& ID);
    void UnSummonCurrentCompanion();
    void SummonCompanion_Lord(Vec2 Pot, const std::string& ID);
    void UnSummonCompanion_Lord(const std::string& ID);
    void ReCall_ALL_Companions();
    void ALL_Companion_Scale();                                         // none of them falls behind the player's level
    void Open_Currently_Selected_CompanionsInventory();
    void Test_MakeThisUnitFollowEveryWhere();
    void Test_MakeThisUnit_STOP_FollowEveryWhere();

    // unit/life/guide.cpp: Zovade appears and goes
    void SummonZovade(Ref<Conversation> ConvToPlay, Vec3 Pos, bool LookRight);
    void UnSummonZovade();
    void Test_SummonZovade();
    void PushThisUnit_Forced(Ref<Unit> Target, float Force);

    // unit/life/removal.cpp: the dead leave play
    void This_Unit_Is_Dead(Ref<Unit> ThisUnit);
    void RemoveThisUnitFromMemory(Ref<Unit> ThisOne);
    void RemoveThisUnitFromMemory_OnlyEnemy(Ref<Unit> ThisOne);
    bool ALL_Dead_Check(const std::vector<Ref<Unit>>& Target_List);
    void DoNothing() {}   // for events that must name an action

    // unit/life/experience.cpp
    void Gain_EXP(float Amount);
    Routine StartEXPTimer();
    void LevelUp_Check();
    Routine WaitForLevelUp();
    void LevelUp();
    void Add_Player_AbilityPoint();
    void Fix_EXP_Problem();

    // unit/life/teams.cpp
    void SwitchThisUnitTeam(Ref<Unit> Target, int NewTeam);
    void SwitchThisUnitTeam_Perma(Ref<Unit> Target, int NewTeam);
    void OutLawThisUnit(Ref<Unit> ThisUnit);
    void OutLawPlayer();

    // unit/life/surroundings.cpp: what lies around a point
    std::vector<Ref<Unit>> GetEnemyUnitsInThisArea(Vec2 Point, float Radius, int Team);
    std::vector<Ref<Unit>> GetAllyUnitsInThisArea(Vec2 Point, float Radius, int Team);
    std::vector<Ref<Object>> GetWalls(Vec2 Point, float Radius);
    std::vector<Ref<Object>> GetGround(Vec2 Point, float Radius);
    std::vector<Ref<Trigger>> GetImportantTriggers(Vec2 Point, float Radius);
    std::vector<Ref<Door>> GetDoors(Vec2 Point, float Radius);
    std::vector<Ref<Object>> GetThrowables(Vec2 Point, float Radius);

    // unit/life/names.cpp
    void RandomizePlayer();
    void ChangeThisUnitName(Ref<Unit> Target, Ref<StringData> NewData);
    void ChangePlayerName(const std::string& NewName);

    // story/services/mission_timer.cpp: the countdown and what its end brings
    Routine Timerf();
    void SetTimerCommand(const std::string& Co);
    void Execute_Timer_Command();

    // story/services/escort.cpp
    void AttackVIP();
    Routine ATTACK_VIP_LOOP();
    void VIPGone();
    void VIP_Quest_Failed();

    // story/services/story_bridges.cpp: rewards of the story, and what conversations start in a scene
    void PAZUZU_FINAL_REWARD();
    void AddSeason1Reward();
    void StartJenniferConv();
    void HM_Final();
    void StartThirdPyramidConvCheck();
    Routine STPF();
    void StartThirdPyramidConv();
    void StartThirdPyramidQuest();
    void StartMiniGame(bool Hacking);
    Ref<Conversation> SelectRandomConv(const std::vector<Ref<Conversation>>& conversations);
    void OpenDoor();
    void CloseDoor();
    void Test_Kill_CurrentCompanion();

    // story/services/prices.cpp
    bool MoneyCheck_HasMoney(float threshold);
    float giveBountyCost();
    float giveMeKPrice();
    float giveStickUpHireCost();
    std::string GiveComas(int Input);   // 1,234,567

    // story/services/hazards.cpp: things placed, flung and blown up
    Ref<RandomEncounterScript> StalkPlayer(Ref<RandomEncounterScript> RES_To_Use);
    void SummonDynamite(Vec2 Pos);
    void SummonMine(Vec2 Pos);
    void SummonMine_Trapper(Vec2 Pos);
    void SummonPoisonGas(Vec2 Pos);
    void SummonPoisonGas_Mutagen(Vec2 Pos);
    void SummonTentacle(float x, float y);
    Ref<Unit> SummonVirusTentacle(Vec2 Pot, Ref<Unit> Master);
    void PushThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float Force);
    void LaunchThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float XForce, float YForce);
    void LaunchThisObject(Ref<Object> Target, bool Option_Make_It_Black);
    void LaunchThisObject_Gore(Ref<Object> Target);
    void MakeThisObjectDark(Ref<Object> Target);
    void ExplosionDAMAGE(float DMG, Vec2 Pot, Ref<Unit> FromUnit, float Rad, bool TeamKill);
    void WaitAndMakeItThrowableAgain(Ref<Object> ThisObject, float Wait);
    Routine WaitAndMakeItThrowableAgainf(Ref<Object> ThisObject, float Wait);
    void ReportDMG(float ReportedValue);   // how hard the player hits
    void FLY();
    void Stalk_Test();
    void Exp_Test();
    void Test_EnchantShield();
    void Test_Heldoggy();

    // story/services/time_dilation.cpp
    void BeginTimeDilation();
    Routine BeginTimeDilationf();
    void Test_Time_Delay();    // slow
    void Test_Time_Normal();   // and back

    // story/services/lessons.cpp: arrows that point at what to press
    void DoPowerAttackTutorial();
    Routine PAT();
    void DoThrowTutorial();
    Routine PAT2();
    void DoHealTutorial();
    Routine PAT3();
    void AbilityPointTutorialCheck();
    Routine Do_AbilityPointTutorial();

    // story/services/player_help.cpp: emergency drops, auto-loot, the player's light
    void StartEmergencyMedkitDropTimer();
    Routine EmergencyMedkitDropTimer();
    void StartEmergencyAmmoDropTimer();
    Routine EmergencyAmmoDropTimer();
    void GM_Start_GN_CooldownTimer();
    Routine GM_GN_CooldownTimer();
    void AutoLoot();
    Routine WaitAndDisplayAutoLoot();
    bool Player_Has_This_Item(Ref<ItemData> Data);
    void Enable_PlayerLight();
    void Disable_PlayerLight();
    bool Checko();
    void Test_Woot();

private:
    // unit/life/summoning.cpp
    Routine DropFromTheSky(std::vector<Ref<Unit>> templates);

    // save_game.cpp
    struct SaveOrder {
        Shared<GameData_Pack> pack;
        int slot = 0;
        Shared<UnitData> stash;   // as it was then; none: unchanged
        std::shared_ptr<engine::GradualJson> text;   // of the pack, as far as it is written
    };
    void WritePendingSave();
    void SavePartyMember(Ref<Unit> unit);
    void SaveSceneUnit(Ref<Unit> unit);
    void SaveHyperUnit(Ref<Unit> unit, const std::vector<int>& newNumbers);
    SaveOrder PendingSave;   // waits until the player has seen the saving message

    // game_flow.cpp
    void StartFromInitialData();
    bool ContinueCurrentSlot();   // false when nothing was saved there
    void DismissFollowers();
    void TravelTo(const std::string& scene, int gate);
    Routine Quitting;

    // clock.cpp
    void LetTheDogTalk();
    Routine KeepUp(bool GameManager::*flag, Wait wait);

    // save_files.cpp
    Routine FollowProfile(unsigned writing);
    void WriteSlot(const std::string& path, SaveOrder order);
    Routine FollowSlot();
    void EndSlotWriting(const std::string& failure);
    Shared<GameData_Pack> TakeSlot(const std::string& path, const SlotRead& slot);

    struct SlotWriting {
        unsigned number = 0;   // none: nothing is being written
        SaveOrder order;
    };
    SlotWriting SlotBeingWritten;
    std::shared_ptr<SlotReading> SlotsToCome;
};
