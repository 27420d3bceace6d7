// What others hear and read of somebody in a fight. Without a screen nobody does, and the fight goes on.
#pragma once
#include "engine/engine.h"

class StringData;
class Unit;

void play(Sound sound, const Unit& unit, float volume = 1);
void playOneOf(const std::vector<Sound>& sounds, const Unit& unit, float volume = 1);
void say(Ref<StringData> words, const Unit& unit);   // as a text that rises from it
