// Boxes that were packed by luck.
#pragma once

class Unit;

void fillLuckyBox(Unit& box);   // once, when the player first comes near
