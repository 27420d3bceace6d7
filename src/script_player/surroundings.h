// What a scripted player sees around him, and the stick with which he walks. He looks at the game as it is, and touches stick and buttons alone.
#pragma once
#include "engine/engine.h"

class Interactable;
class MiniGame;
class Unit;

constexpr double patience = 60;              // seconds for one thing
constexpr double longest_course = 240;       // seconds for many
constexpr double held_up_after = 4;          // seconds in which nothing happens
constexpr double touched_after = 0.3;        // seconds without a step, with the thing within reach
constexpr double stands_after = 0.15;        // seconds
constexpr double seconds_until_silence = 1;  // between the lines of a talk nothing shows for a moment
constexpr float beside = 0.05f;              // units
constexpr float arm_length = 0.25f;          // units
constexpr float out_of_reach = 0.5f;         // units above or below him
constexpr float in_sight = 1.6f;             // units: a screen, and a little
constexpr float whole_place = 20;            // units

bool steer(float way);                             // false while something is shown to him, or said: then he has no stick
void letGo();                                      // of the stick and all buttons: he has been interrupted
Ref<Object> thingNamed(const std::string& name);   // somebody of this identifier, or something of this name, in the present place

// Of those whom he has noticed, or whom one sees on the screen. Whoever looks for trouble goes further.
Ref<Unit> nearestEnemy(const Unit& player, float sight = in_sight);
bool isPlaying();                                  // and not on his way, or in the main menu
std::vector<Ref<Interactable>> waysOut();          // that are open
bool isAttacked();                                 // or will be in a moment: whoever comes for him is in a fight before he is
bool standsAtAShutDoor();
bool arrowRuns();                                  // of a console, or of his last moment
bool isOverTheGreen(const MiniGame& game);         // the arrow that he has to stop there
bool hasArrived(double waited);                    // in the next place, and can walk there or is spoken to
