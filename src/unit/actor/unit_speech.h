// Names, conversations and what a unit says by itself.
#pragma once
#include "engine/engine.h"

class Conversation;
class StringData;

struct UnitSpeech {
    Ref<StringData> NPC_Name;   // translated once into UnitData.UnitName
    std::vector<Ref<StringData>> NPC_Random_Names;
    std::string New_NPC_Name;
    Ref<Conversation> Basic_Talk;   // what it offers when spoken to; changed through ChangeSomethingToSay
    Ref<Conversation> Extra_Talk;

    // lines said aloud
    std::vector<Ref<StringData>> IdleChat, CombatChat, DeathChat;
    bool AlwaysLookAtPlayerWhenChat = false;
    bool OneTimeChatter = false;   // says a single idle line, ever
    bool OneTimeChatter_SaidedIT = false;

    // when the next line is due
    bool ChatSystemInitialized = false;
    float IdleChatStack = 0, NeededChatStack = 5;
    bool IdleChatStackBlocked = false, OnEnterCombatChatBlocked = false, OnDeathChatBlocked = false;
    int DoggyRandomTalkStack = 0;

    // kept, and used by nothing
    Ref<Object> VIP_Talk_Pot;
};
