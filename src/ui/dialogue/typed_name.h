// Names that players type go into coloured texts and into sentences with gaps to be filled: what could be read there as a tag
// or a gap becomes a letter that only looks like it.
#pragma once
#include <string>
#include <string_view>

std::string plainName(std::string_view typed);
