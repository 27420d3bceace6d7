// The command code that opens the way to the first pyramid, and the guardian who carries it.
#pragma once
#include "engine/engine.h"

class Conversation;
class ItemData;
class Unit;

class openSesameStartScript : public Behaviour {
public:
    // open_sesame.cpp
    void OnLoadCheck();
    void StartOSStarterScript();
    Routine OSStarterLoop();
    void StartOpenSesameQuest();
    void EndOS();

    Ref<Conversation> StartConv, StartConv2;
    Ref<ItemData> CommandCode;
};

class OCC_AfterLoad_GiveCode : public Behaviour {
public:
    // code_guardian.cpp
    void Check();
    void GuardianOnDeathEvent();                     // he gets up once
    void GuardianTrueOnDeathEvent();
    Routine KeepTrack();

    Ref<Unit> Guardian;
    Ref<ItemData> Code;
    Ref<Object> TheTrigger, GuardianLootBox, GATE;
    EventList TrueOnDeathEvent;
    Ref<Conversation> ReinforcementConv;
};
