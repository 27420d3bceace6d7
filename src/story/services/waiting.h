// What waits for its moment in the game that is played: lessons, drops, the escort, a talk of the story.
#pragma once
#include "engine/core/routine.h"

#include <functional>

bool filmRuns();
bool storyHasTheScreen();   // somebody talks with the player, or a film runs
bool isQuiet();   // nobody talks, no film runs, the player lives and stays here: whatever takes the screen may begin
bool waitsUntilHeStands(std::function<void()> deed);   // whoever lies dead sees and hears nothing, and may get up again. False: he lives, do it now
void letWait(engine::Routine routine);
void endAllWaiting();   // with the game: the next one knows nothing of it
