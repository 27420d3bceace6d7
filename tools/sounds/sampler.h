// Recorded instruments: FluidSynth plays single notes of a General MIDI sound font.
#pragma once
#include "effects.h"

// Counted from 0, as General MIDI does; its drums are one instrument with a drum on each key.
constexpr int drumkit = 128;

// A key held for so many seconds, until it has rung out. Keys count half steps, 69 is A4.
Wave playSampled(int instrument, int key, double seconds);
