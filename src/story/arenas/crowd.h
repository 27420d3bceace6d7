// Whoever watches the fights of an arena.
#pragma once
#include "engine/engine.h"

class Unit;

void letThem(const std::vector<Ref<Unit>>& crowd, const char* pastime);   // "Cheer", "Dance"; "": nothing special
bool changesItsMind(Unit& spectator);   // half of them cheer instead of dancing, or the other way round; false: it does neither
void holdPlayer();                      // no control, no buttons
void letPlayerGo();
