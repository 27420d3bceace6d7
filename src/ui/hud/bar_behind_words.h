// A bar over somebody's head makes way for what people say there: words want to be read, health can wait.
#pragma once
#include "engine/engine.h"

class BarBehindWords : public Behaviour {
public:
    Ref<Canvas> Bar;

    void onFrame() override;
};
