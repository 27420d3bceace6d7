// What points in an attribute are worth to the player, also those that he hasn't spent on it. Unit tells what his own are.
#pragma once

float savedByCharisma(int points);   // a share of each price
