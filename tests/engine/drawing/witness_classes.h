// A behaviour that counts what the picture tells it.
#pragma once
#include "engine/engine.h"

class PictureWitness : public Behaviour {
public:
    int Seen = 0, Lost = 0, Hits = 0;

    void onVisible() override { ++Seen; }
    void onInvisible() override { ++Lost; }
    void onParticleCollision() { ++Hits; }
};
