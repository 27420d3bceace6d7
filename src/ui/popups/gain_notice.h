// What the player got: a small list beside the play, or a line below the page where he makes things. It goes by itself, and waits
// behind talks, films, death and whatever else he reads.
#pragma once
#include "engine/engine.h"

class GainNotice : public Behaviour {
public:
    Ref<Object> Frame;
    Ref<ScrollView> List;
    Ref<Label> Text;
    Ref<Button> Understood;
    Ref<Object> BelowThePage;
    Ref<Label> Line;
    std::vector<Ref<Object>> Workplaces;   // the pages on which he gets things, and wants to see at once what

    void onActivate() override;
    void onFrame() override;

private:
    void showWhereItIsFree();

    float shown_ = 0;      // seconds
    std::string known_;    // the list as it was: a new line is time to read it
    float aside_ = 0;      // how far beside the middle its rows were made for
};
