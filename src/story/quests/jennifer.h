// Jennifer gives out errands without end, three at a stretch, and knows the way to the old man of the mountain.
#pragma once
#include "engine/engine.h"

class Conversation;
class OldManOfTheMountainStartScript;
class Unit;

class JenniferIntroduceScript : public Behaviour {
public:
    // jennifer.cpp
    void Check();
    Routine WaitAndChangeSomethingToSay();
    void FirstConvOver();
    void CheckAlready();                             // may the player have another errand?
    void Start_Radiant_Quest();

    Ref<Unit> Jennifer;
    Ref<Object> Forced_JenniferPos;
    Ref<Conversation> JenniferConv, AlreadyConv, JenniferMissionStartConv, CompleteConv, NotYet, YouFailed;
    Ref<OldManOfTheMountainStartScript> OMScript;
};

class OldManOfTheMountainStartScript : public Behaviour {
public:
    // old_man.cpp
    void StartCheck();
    void CheckIfPlayerIsTalking();
    Routine WaitAndStartCheck();                     // until nobody talks and no errand is open

    Ref<Conversation> OM_StartConv;
};
