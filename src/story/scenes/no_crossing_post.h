#pragma once
#include "engine/engine.h"

class Conversation;

// The last post before the hive.
class NCPScript : public Behaviour {
public:
    // no_crossing_post.cpp
    void Install();
    void StartRightHereConv();

    Ref<Conversation> Here;
    Ref<Object> Here_Pot;
};
