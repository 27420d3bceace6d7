#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

// Nightingale, until she is hired.
class NG_Script : public Behaviour {
public:
    // field_hospital.cpp
    void Install();

    Ref<Unit> NG;
    Ref<Conversation> AfterConv;
    Ref<Object> AfterPos;
};
