// For whoever builds scenes. Nothing in the game needs them.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;

class PositionTracker : public Behaviour {
public:
    void onFrame() override;
};

struct TestOB {
    std::string text;
};

class SortingTestor : public Behaviour {
public:
    std::vector<TestOB> Test_List, Result_List;

    void onStart() override;
};

class LookAtTestScript : public Behaviour {
public:
    void onFrame() override;

    Ref<Object> Target;
};

class corotester : public Behaviour {
public:
    void Start_coro();
    Routine TheRoutine();
    void Stop_coro();

    Routine CR;
};

// A stopwatch for the log.
class Logger : public Behaviour {
public:
    double Started = 0;     // real seconds since the launch
    bool LogDone = false;

    void Log_Start();
    void Log_End();
};

// Writes a test file: does this device let the game save?
struct SaveTestOB {};

class SaveMemoryTester : public Behaviour {
public:
    SaveTestOB OB;

    void SaveObject();
};

class MerchantAutoInteracer : public Behaviour {
public:
    Ref<Unit> Master;

    // kept, and used by nothing
    std::vector<Ref<Conversation>> Convs;
};

class Body_Detacher : public Behaviour {
public:
    Ref<Body> MyRB;

    // kept, and used by nothing
    float Y_Force_Max = 0, Y_Force_Min = 0, X_Force_Max = 0, X_Force_Min = 0;
};

class TaxingTester : public Behaviour {};
class Test_BoxColl : public Behaviour {};
class OnEnableThisAbleThis : public Behaviour {};
class OnCreatRandomizeImage : public Behaviour {};
class ANIMATOR : public Behaviour {};
class AnimatorTest : public Behaviour {};
class MissionEndManager : public Behaviour {};
