#pragma once
#include "engine/engine.h"

class Door;
class HologramProjector;
class StringData;
class Unit;

// The relay, where Zovade has a contract to be signed and a way to insist.
class SceneScript04 : public Behaviour {
public:
    // relay.cpp
    void onStart() override;
    Routine Initialize();
    void GanaQuestCheck();
    void MerchantAndBanditInstall();
    void CloseThisDoor();
    Routine WaitAndClose();
    void Angry();
    void Normal();
    void ShockPlayer();
    Routine ShockPlayerf();
    void HealPlayer();
    void StartQuest();
    void RevealZovadeName();

    Ref<Door> DoorToClose;
    Ref<HologramProjector> TargetHP;
    Sound AngrySound;
    Ref<Unit> ZovadeUnit, Gana;
    Ref<StringData> ZovadeName;
    Ref<Object> TheTrigger, EncounterSet;            // a meeting on the road, gone once it was had
    float DMG_Dealt = 0;                             // by the last shock
};
