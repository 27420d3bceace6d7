// Before a journey, by a portal or over the map: the controls rest, and whoever belongs to the player comes along.
// What travels lives below the game itself, since the scene goes.
#pragma once

void takeControl();
void giveControl();            // when he has arrived, or stays after all
void takeFollowersAlong();     // those who follow beyond the scene
void takeControlledAlong();    // those whom the player has under control
