// What a scene's data says about the scene, and what the loader keeps track of while it is played.
#pragma once
#include "engine/engine.h"

class Cinematic1;
class Cinematic03;
class Cinematic;
class Cloud_Generator;
class Conversation;
class CustomWeatherSys;
class DayNightCycler;
class Door;
struct EnvSound;
class FX;
class Interactable;
class JenniferIntroduceScript;
class LambBossFight;
class OnEnableUnitActivater;
class QuestScript;
class RandomEncounterScript;
class Scene05_Script;
class SignPost;
class SpawningPool;
class TimeLightSyncer;
class Unit;
enum class Weather;

// The rules of the place.
struct SceneRules {
    std::string Belonged_Scene_ID;          // the map node it belongs to, when its own name is none
    std::string OnEnter_RevealThisMap;
    bool Can_Be_Played = false;             // no control and no play screen otherwise
    bool isInDoor = false;                  // no weather, no scrolling background
    bool isTown = false;                    // near a town's beacon
    bool Can_Not_Use_Fast_Travel = false;
    bool isVOK_Area = false;                // the raiders' region: other groups come later in the story
    bool ALL_Ghost = false;
    bool CanNotUse_TD_Here = false;
    bool isDarkEnv = false;
    bool isHardCore = false;                // richer loot
    bool isTutorialScene = false;
    bool OnLeaveCleanUpSave = false;
    bool Save_OnEnter = false;              // every scene that is played needs it, or the game is never listed
    int Required_PPS = 0;                   // story stage at which ...
    Ref<Conversation> OnLoadConv;           // ... this conversation starts on entry
    bool OnLoadWhiteOut = false;
};

// What the save remembers of the scene.
struct SceneMemory {
    std::vector<Ref<Object>> Objects_To_OnOff_Sync;   // by name
    std::vector<Ref<Unit>> Unit_To_Save_Scene;
    std::vector<Ref<Animator>> Animators_To_Sync;     // by name
    std::vector<Ref<Door>> DoorsToSave;
};

// Who is here, and where one arrives.
struct ScenePopulation {
    Ref<Object> Map_Unit_Container;                   // without it nothing of the save is restored
    std::vector<Ref<Unit>> Active_Units;              // everybody in play, the player too
    std::vector<Ref<Object>> Player_SpawnPoints;      // none: the scene has no player
    std::vector<Ref<SignPost>> SignPosts;
    Ref<Object> VavizIduzNewSpawnPot_AfterLiberation;
    std::vector<Ref<SpawningPool>> SPz;
    Ref<Object> Unit_Box;
    Ref<Object> Deco_Box;
    Ref<Object> Others_Box;
    Ref<Object> Portal_Box;
    int Current_Sort_Int = 0;                         // draw order of the next unit
    bool UnitsReady = false;
};

// Light, weather, sound and the camera.
struct SceneSurroundings {
    Weather SceneWeather{};
    bool RandomWeather = false;
    float RandomWeatherChance_Percentage = 0;
    Ref<DayNightCycler> DNC;
    Ref<Cloud_Generator> CG;
    Ref<CustomWeatherSys> MyCustomWeatherSystem;
    std::vector<Ref<TimeLightSyncer>> All_Syncer;
    Ref<Object> Background;
    float BackgroundSpeed = 0;

    std::vector<Sound> Directed_BGM;
    float BGM_Volume = 0.5f;
    Sound AmbientSound;
    float Ambient_Custom_Volume_ = 1;
    std::vector<Sound> Enviroment_Foot_Sounds;
    std::vector<Ref<SoundSource>> BoundedSoundUnits;  // give way to the combat music
    std::vector<Shared<EnvSound>> EnvSounds;

    Ref<Collider> MapBorder;                          // the camera stays inside
    float Scene_Zoom_Size = 0.6f;
    Ref<Camera> CameraToDisable;

    bool RandomizeEnvironment = false;                // on every entry
    std::vector<Ref<Object>> Random_Background_Decos;
    std::vector<Ref<Object>> Random_Decos;
    Ref<Collider> RandomDecoArea;
    Ref<Object> Sun_To_Randomize;
};

// Quests, and those who hunt the player here.
struct SceneQuests {
    std::vector<Ref<Object>> QuestMarkers;            // by name
    std::vector<Ref<Interactable>> Portals;
    std::vector<Ref<Object>> possibleRadiantPositions;
    std::vector<Ref<Object>> CreatedMarkers;
    std::vector<Ref<QuestScript>> QuestScriptz;

    std::vector<Ref<RandomEncounterScript>> Stalking_Force_RES;
    bool StalkDisabled = false;
    int HowManyWaves = 0;
    float Stalk_Min_Wait = 0;                         // seconds
    float Stalk_Max_Wait = 0;
    std::vector<Ref<Unit>> CreatedStalkingForces;
    int CurrentWave = 0;                              // waves that brought somebody
    std::vector<Ref<RandomEncounterScript>> RESES;    // for the encounter generator
};

// What the story needs to find here.
struct SceneStory {
    EventList Before_Load_Event;
    EventList After_Load_Event;
    Ref<Scene05_Script> GSUScript;                    // the scene start waits for it
    std::vector<std::string> Buildings;               // what can be built here
    std::vector<Ref<Conversation>> SceneConvz;
    Ref<Unit> Domination_Target;
    bool Invasion_On_Going = false;
    bool Cinematic_Is_Playing = false;

    Ref<Door> MyDoor;
    Ref<Object> ActorSet1;
    Ref<Object> AlertOB;
    Ref<Cinematic> Cinematic05;
    Ref<Cinematic> HungerQuestStartCine;
    Ref<Cinematic> TB_Cinematic;
    Ref<Conversation> ConstructConv;
    Ref<Unit> Zovade2;
    Ref<Conversation> Zovade2_Conv;
    Ref<JenniferIntroduceScript> JS;
    Ref<LambBossFight> LBF_Script;
    Ref<OnEnableUnitActivater> MoJoScript;

    // kept, and used by nothing
    std::vector<Ref<Animator>> All_Animaotrs;
};

// The first scene, where the player learns the controls.
struct OpeningLessons {
    bool Tutoring = false;                            // the interface is reduced
    bool FirstMeetConvDone = false;
    bool FirstLootIsDone = false;
    bool SwapButtonPressed = false;
    bool MenuIsTaught = false;                        // its button is there from then on
    Ref<Cinematic1> Test_Cinematic;
    Ref<Cinematic03> Meet_Zovade;
    Ref<Object> Debri;                                // falls from the ceiling
    Ref<FX> Debri_FX;
    Ref<Object> Chest_Lootable;
    Ref<Object> Chest_Locked_Interacation;
    Ref<Object> ChestMarker;
    Ref<Object> SecondDestination;
    std::vector<Ref<Object>> Alerts;
    std::vector<Ref<Unit>> Boyz;                      // the first attackers
    Ref<Door> FirstDoor;
};

// What the base's workshops add to crafting.
struct SceneWorkshops {
    int Current_Workbench_Level = 0;
    float Craft_Extra_ResourceRatio = 0;
    float Craft_Extra_QualityRatio = 0;
    float Craft_Extra_Food_QualityRatio = 0;
    float Current_CookingStation_Level = 0;
};

// How far the scene's start has come.
struct SceneProgress {
    Routine Arriving;                                 // the scene's start
    bool SceneLoadingCompleted = false;
    bool SceneLoadingCompleted_After = false;         // half a second later
    bool SceneOnEnterSaveDone = false;
    int CurrentSceneLevel = 0;
};
