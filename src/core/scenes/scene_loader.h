// One per scene: the scene's settings, the list of who is in play, and the start that brings the saved state back.
#pragma once
#include "core/scenes/scene_settings.h"

class SceneLoader : public Behaviour, public SceneRules, public SceneMemory, public ScenePopulation, public SceneSurroundings,
                    public SceneQuests, public SceneStory, public OpeningLessons, public SceneWorkshops, public SceneProgress {
public:
    static inline Ref<SceneLoader> instance;   // none while a scene is being entered

    // scene_start.cpp
    void onStart() override;
    Routine StartScene();
    int GiveMeCurrentSceneLevel();

    // scene_memory.cpp: objects, animators and doors as the player left them
    void Save_GameObject_OnOff();
    void Load_GameObject_OnOff();
    void Save_Animators();
    void Load_Animators();
    void Save_Doors();
    void Load_Doors();

    // scene_camera.cpp
    void SetCamBorder(Ref<Collider> ThisColl);
    void EnableCamborder();
    void DisableCamborder();

    // settlements.cpp
    void UnlockThisSceneAsSettlement();
    void SettlementUnlockCheck();
    void OnConstructionPanelClose();
    void AfterConstructConv();
    void AddInitialResources();
    void UseSafe();

    // scene_quests.cpp
    void Try_Track_CurrentQuest_InThisScene();
    void StartThisQuest(const std::string& ID);
    void CompleteThisQuest(const std::string& ID);

    // stalking.cpp: waves that keep coming after the player
    void CreateStalkingForce();
    Routine CSFF();

    // scene_actors.cpp: everybody stops for a conversation
    void StopAllUnits();
    void UnStopAllUnits();
    Ref<Unit> GetActorViaID(const std::string& ID);
    void RemoveThisUnit_From_AllRadar(Ref<Unit> ThisUnit);

    // scene_helpers.cpp: what events and scripts call
    void OpenDoor();
    void CloseDoor();
    void PlayCinematic05();
    void Enable_ActorSet1();
    void StartTruckEXPCine();
    void DropDebri(float Pot_x, float Pot_y, float Pot_z);
    void ResetScene();

    // opening_tutorial.cpp
    void StartTutorial();
    Routine Tutorial();
    void First_Meet_ConvIsDone();
    void CC_Zovade_Appeared();
    Routine WaitAndGotoFirstScene();

    // scene_surroundings.cpp
    void RelightLamps();   // by the clock
    void SetEnvSoundVolume(float NewVolume);

private:
    Routine Lessons;   // while they go on

    // what StartScene does, in its order
    // scene_start.cpp
    void ClearAwayTheLastScene();
    void BringBackUnits();
    void SaveEntry();
    void BringUpTheInterface();
    void OpenTheCurtain();
    void InstallRadiantQuest();

    // scene_surroundings.cpp
    void CollectEnvSounds();
    void SetWeather();
    void VarySurroundings();

    // scene_units.cpp
    void CollectUnits();
    void ForgetLongDead();
    void BringBack(Ref<Unit> unit);
    void SetUp(Ref<Unit> unit);
    void BringBackHyperUnits();

    // scene_arrival.cpp
    Ref<Object> ArrivalPoint();
    void PlacePlayer();
    void ShowControls();
    void HandOverControl();

    void SetSceneBorder();   // scene_camera.cpp
    bool SendStalkers();   // stalking.cpp; false when nobody could come
};
