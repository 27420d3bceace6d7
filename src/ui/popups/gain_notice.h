// What the player got: a small list beside the play. It goes by itself, and waits behind talks, films and death until he can read it.
#pragma once
#include "engine/engine.h"

class GainNotice : public Behaviour {
public:
    Ref<Object> Frame;
    Ref<Label> Text;
    Ref<Button> Understood;

    void onActivate() override;
    void onFrame() override;

private:
    float shown_ = 0;      // seconds
    std::string known_;    // the list as it was: a new line is time to read it
};
