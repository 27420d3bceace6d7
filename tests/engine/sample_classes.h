// Behaviours that only the layer's tests use: they write down what happens to them.
#pragma once
#include "engine/engine.h"

struct SampleRecord {
    int Amount = 0;
    std::string Label;
    Ref<Object> Owner;
    std::vector<Shared<SampleRecord>> Inner;
    EventList Rung;
};

enum class SampleKind { Calm = 0, Angry = 3 };

class SampleBehaviour : public Behaviour {
public:
    int Number = 0;
    float Ratio = 0;
    bool Flag = false;
    std::string Words;
    SampleKind Mood = SampleKind::Calm;
    Vec2 Offset;
    Color Tint;
    Ref<Object> Target;
    Ref<SampleBehaviour> Friend;
    std::vector<Ref<Object>> Targets;
    Shared<SampleRecord> Record, SameRecord;
    SampleRecord Own;
    std::vector<int> Numbers;
    EventList Pressed;
    Routine Running;

    static inline std::vector<std::string> diary;

    void onActivate() override;
    void onDeactivate() override;
    void onStart() override;
    void onFrame() override;
    void onFixedStep() override;
    void onDestroy() override;

    void Shout();
    void Say(std::string words);
    void Add(int amount);
    void Meet(Ref<Object> somebody);
    void Forget();  // clears its own event list
    void Break();   // uses an empty reference
    void CalmDown();   // "State" 0 for the animator beside it

    Routine Count(int steps, float pause);
    Routine WaitFor(Ref<SampleBehaviour> other);
    Routine StopFromInside();
    Routine StopInItsCondition();
    Routine RaiseFlag();
    Routine WaitReal(float pause);
    Routine Vanish();
    Routine BreakLater();
};

class SampleWaker : public Behaviour {
public:
    Ref<Object> Target;
    void onFrame() override;
};

// Flares up once more when it goes out, and leaves sparks behind.
class SampleFire : public Behaviour {
public:
    void onDestroy() override;
};

class SampleManager : public SampleBehaviour {};
