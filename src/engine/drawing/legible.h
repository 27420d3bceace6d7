// Players may type in any script, but the game's typeface doesn't have them all.
#pragma once
#include <string>
#include <string_view>

namespace engine {

std::string legible(std::string_view utf8);   // without the letters that would be blank, or run backwards

}  // namespace engine
