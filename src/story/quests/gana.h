// Gana the huntress wants Garmr dead. Afterwards she may come along.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class GanaEncounterScript : public Behaviour {
public:
    // gana.cpp
    void Yes_I_Will_Help();
    void StartHTQuest();
    void No_I_Wont_Help();
    void GarmrDead();
    void WaitAndStartAfterKillConv();
    Routine WaitAndStartAfterKillConvf();
    void JoinMe();
    void After_I_Will_Join();
    void GoodBye();
    void After_GoodBye();

    Ref<Unit> Gana_Fake;                             // as she stands here until she is hired
    Ref<Conversation> After_No_Conv, After_GarmrKill, LetsGoKill, Dissapoint, I_Will_Join, GoodByeC, WhatsUp;
};
