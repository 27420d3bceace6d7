// What may happen in a moment of the game: each button that can be pressed, and what the story, foes and chance bring.
#pragma once
#include <functional>
#include <string>
#include <vector>

struct Happening {
    std::string name;               // the button's, or "(a death)"
    std::function<bool()> begin;    // false: the game wouldn't let it happen now
};
std::vector<Happening> happeningsNow();
