// What comes to the mind of a player who lives by chance.
#pragma once
#include "engine/program/script.h"

#include <functional>
#include <optional>
#include <string>

struct Plan {
    std::string name;                         // for whoever reads his diary
    std::function<engine::ScriptDeed()> begin;
    bool converses = false;                   // he speaks himself, and knows what he wants
    bool sleeps = false;                      // and wakes with what he had
};
Plan to(const std::string& verb, const std::string& name = "");

void beginLife(unsigned number);              // his dice are his own: the game's fall as they would without him
int below(int number);

using Thought = std::optional<Plan>;          // nothing: not here, not now
Thought whim();
Thought arm();                                // whoever is beaten again and again spends what he has where he has seen merchants, and takes more care
