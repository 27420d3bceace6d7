// What people say to each other: a conversation is a list of steps, each a line or a choice.
#pragma once
#include "engine/engine.h"

class StringData;
class Unit;
struct Choice;

// The choices of a step. A component, so that what they do can point into the scene.
class OptionV2 : public Behaviour {
public:
    std::vector<Shared<Choice>> Choices;
    Ref<Object> Custom_Focus;          // the camera looks here meanwhile
    float CF_Size = 0;                 // and this near; 0 means 0.2
    bool isLockedConsole = false;      // to be hacked first
    Ref<Object> Locked_Effect;
};

struct Talk {
    // who speaks: a unit, one found by its identifier, the hologram, or a voice from a place. Nobody named: the player
    Ref<Unit> Diretect_Speaker;
    std::string Speaker_ID;
    bool Speaker_Is_Zovade = false;
    Ref<Object> Diretect_Speaker_Transform, DST_SpeakBalloonPosition;
    Ref<StringData> DST_Name, Name_Overrider;
    Ref<Unit> SpeakToUnit;             // whom the speaker turns to; else the player

    // what is said. Without a text the step offers its choices
    Ref<StringData> Context;
    std::vector<Ref<StringData>> Context_Rand;   // for a first step: one of these instead
    Ref<OptionV2> Option;

    int Directed_AnimInt = 0;          // what the speaker does meanwhile; 0: nothing special
    bool DoNotUse_SpeakBalloon = false;
    Sound OnReadSound;
    EventList OnReadEvent;

    // kept, and used by nothing
    std::string Context_String;
};

// Puts somebody in place when a talk begins.
struct ForceActorPostion {
    Ref<Unit> Actor;
    Ref<Object> ForcePostion;
    bool LookAtPlayer = false;
};

class Conversation : public Behaviour {
public:
    std::vector<Shared<Talk>> Conv;
    EventList OnEnterEvent, OnEndEvent;
    bool isMerchantTalk = false;       // the unit that offers it shows the merchant's mark

    // who stands where
    Ref<Object> ForcedPlayerPostion;
    std::vector<Shared<ForceActorPostion>> FAPs;
    bool PushPlayer = false;           // makes room between the player and the first speaker
    bool NoNearEnemy = false;          // shoves enemies aside

    // what it changes
    bool OnStartRemoveFromSpeaker = false;       // offered only once
    std::vector<Ref<Unit>> OnEnd_Turn_HostileUnits;
    bool OnEnd_UnsummonZovade = false;

    // conversation.cpp
    void StartThisConv();
};

void breakOffTalk();   // without what would come of it: the player is taken elsewhere

class ConvStarter : public Behaviour {};   // marks an object for its authors
