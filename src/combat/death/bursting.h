// Some bodies are as dangerous to themselves as to others.
#pragma once

class Unit;

void riskBursting(Unit& unit, float chance);   // with each blow that they deal or take
