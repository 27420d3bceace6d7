// Things that the player can use: loot, talk, mines, consoles, portals, levers, plants.
#pragma once
#include "core/saves/scene_records.h"
#include "engine/engine.h"

class Conversation;
class Door;
class ItemData;
class Projectile;
class StringData;
class Unit;

enum class InteractableType {
    None = 0, Loot = 1, Conv = 2, Mine = 3, Hackable = 4, Portal = 5, Trigger_Hold = 6, Harvest = 7, Just_Trigger = 8,
};

struct PortalSettings {
    std::string TargetScene;
    int Gate_Num = 0;
    Sound OnEnter_Audio;
    Ref<Animator> OnPortarAnimator;
    Ref<Door> Door_To_Open;
    bool isHardcore = false;                     // asks first
    bool isMap_To_Map = false;                   // the player picks the destination on the world map
    Ref<Object> Portal_World_Marker;
    bool isQuestPortal = false;                  // completes Quest_ID instead of leaving
    std::string Quest_ID;

    // a way inside the scene
    bool isLiTE = false;
    Ref<Object> LiTE_Destination;
    std::vector<Ref<Object>> LiTE_Destinations;
    Ref<Collider> LiTE_NewCamBorder;
    std::vector<Ref<Unit>> Ghosts_On, Ghosts_Off;

    // kept, and used by nothing
    std::string Target_Map_ID;
};

struct TalkSettings {
    Ref<Conversation> Conv;                      // when nobody owns it
    bool Just_Conv_Trigger = false, OnInteract_Look = false, On_Conv_Disable = false, Can_Interact_InCombat = false;
};

struct LootSettings {
    Ref<ItemData> Key;
    bool CAN_NOT_LOOT_InCombat = false;
    std::vector<Sound> OnLootSounds;
};

struct HarvestSettings {
    Ref<ItemData> Harvest_ItemToGain;
    int Harvest_Min = 1, Harvest_Max = 1;        // up to, but not including, the second
    bool RandomHarvest = false;
    std::vector<Harvest_OB> Harvest_ItemToGain_Random;
    std::vector<Sound> Harvest_GainSound;
};

struct HoldSettings {
    float Current_Trigger_Stack = 0, Needed_Trigger_Stack = 0;   // 0: a press is enough
    bool Invokamus_Loop_Running = false;
    EventList UE2_30percent, UE3_70percent;
    bool UE2_Triggered = false, UE3_Triggered = false;
    std::vector<Sound> One_Sec_Loop_Sounds;
};

class Interactable : public Behaviour, public PortalSettings, public TalkSettings, public LootSettings, public HarvestSettings, public HoldSettings {
public:
    // interactable.cpp
    void onActivate() override;
    void Invokamus();
    Routine Invokamus_Stack_Check();
    void ResetStack();
    void ActivateWM(bool ON);
    void PlayOnEnterSound();
    void RemoveMineV2();

    InteractableType MyType = InteractableType::None;
    Ref<Unit> Owner;                             // whose bag, whose talk, whose circuits
    bool Can_Not_Interact = false;
    Ref<StringData> SpecialString;               // the button's label, in place of the usual one
    EventList UE;
    bool Trigger_Only_Once = false;
    Ref<Projectile> MyMine, Self;

    // a used one may come back after hours of real time
    bool NoSave = false, Time_Based_Save = false, OnLoad_DisableParent_AS_Well = false;
    float NeededReEnableTime_Min = 0, NeededReEnableTime_Max = 0;

private:
    void Fire();
};

void takeMine(Ref<Projectile> mine);   // out of the ground and into the player's bag
void takeOutOfReach(Ref<Interactable> thing);   // at once: in slowed time its contact ends much later than the next press comes

// What is within the player's reach, in order of entry.
class Interaction_Radar : public Behaviour {
public:
    // interaction_radar.cpp
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;

    Ref<Unit> Owner;
    std::vector<Ref<Interactable>> MyInteracts;
};
