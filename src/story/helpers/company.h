// What companions have to say of their own accord.
#pragma once
#include "engine/engine.h"

class Conversation;
class Unit;
struct GameData;

class CompanyTalks : public Behaviour {
public:
    // company.cpp
    void onStart() override;
    Routine Listen();

private:
    void OfferNextWord(Unit& companion);

    Ref<Unit> speaker_;      // has been offered something, and hasn't said it yet
    std::string offered_;    // as the game remembers it
    Shared<GameData> game_;  // another one may have been loaded since
};
