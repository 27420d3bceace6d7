// The game as it is in this moment, once more. Whatever is done in a copy, the game itself and its saved games stay as they are.
#pragma once
#include <functional>
#include <string>

struct Outcome {
    std::string fault;   // none: the player can go on
    std::string has;     // what he has then
};
// The copy keeps its saved games, its log and a picture in a folder of this name, beside those of the game, until it is forgotten.
Outcome inACopy(const std::string& name, const std::function<Outcome()>& deed);
void forgetCopy(const std::string& name);
