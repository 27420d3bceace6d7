#pragma once
#include "engine/engine.h"

class Conversation;
class Door;

// The last post before the hive.
class NCPScript : public Behaviour {
public:
    // no_crossing_post.cpp
    void Install();
    void StartRightHereConv();
    void DropWhoeverStands();

    Ref<Conversation> Here;
    Ref<Object> Here_Pot;
    Ref<Door> PostLids;
    std::vector<Ref<Object>> Lids;
};
