// One of the game's named texts, in the player's language: say(&NamedTexts::Wood).
#pragma once
#include "core/string_data.h"
#include "core/translator.h"

inline std::string say(Ref<StringData> NamedTexts::* words) { return (*Translator::instance.*words)->Give_Me_Translation(); }
