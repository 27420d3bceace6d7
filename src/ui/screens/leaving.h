// What the game does when its player turns away from the window, or closes it.
#pragma once
#include "engine/program/program.h"

void finishSaving();   // what has been ordered is on the disk when this returns
engine::WindowManners::Answer whenWindowCloses();
void askBeforeLeaving(bool canSave);
void leaveGame();      // to the main menu, or out of the program when that was asked for
