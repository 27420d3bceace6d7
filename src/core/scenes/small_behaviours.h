// Small things that events of the interface call.
#pragma once
#include "engine/engine.h"

// A stopwatch for the log.
class Logger : public Behaviour {
public:
    double Started = 0;     // real seconds since the launch
    bool LogDone = false;

    void Log_Start();
    void Log_End();
};

class Console : public Behaviour {
public:
    Ref<Animator> MyAnimator;

    void Activate();
    void DeActivate();
};

// Opens a page in the player's browser.
class OpenURL : public Behaviour {
public:
    std::string Target;

    void Open();
};

// Finds out whether this device lets the game write its files.
struct SaveTestOB {};

class SaveMemoryTester : public Behaviour {
public:
    SaveTestOB OB;

    void SaveObject();
};
