// How the camera shows a talk: whoever speaks and whoever listens stand whole above the window with the words.
#pragma once
#include "engine/engine.h"

class Unit;

constexpr float zoom_on_lines = 0.34f, zoom_on_choices = 0.44f;

void showTalkers(Unit& speaker, Ref<Unit> listener, float zoom, const Widget& window, bool isFirst = false);
