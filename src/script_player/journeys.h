// The ways that a scripted player remembers.
#pragma once
#include <string>

void lookAround();                               // he sees where the ways out of a place lead, and which are shut
bool knowsTheWayTo(const std::string& place);    // by the map, or on foot

// Where he looks for a way when none is open yet: before the gate that leads there, or else where he hasn't been, not far from the place
// that his quest names. That may be here.
std::string whereToSeek(const std::string& place, const std::string& near);
