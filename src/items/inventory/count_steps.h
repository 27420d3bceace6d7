// "How many?" for whoever has no keys at hand: a press beside the number makes it one more or fewer, and a long one goes on.
#pragma once
#include "engine/engine.h"

class CountSteps : public Behaviour {
public:
    void Fewer();
    void More();
    void LetGo();

private:
    Routine Step(int by);
    int press_ = 0;   // which one counts: a routine that finds another has ended
};
