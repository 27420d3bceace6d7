// Brings the game up from the very first scene, behind a title and a bar.
#pragma once
#include "engine/engine.h"

class Starter : public Behaviour {
public:
    void onStart() override;
    Routine WaitAndStart();
};
