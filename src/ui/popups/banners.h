// Names and great words over the middle of the play.
#pragma once

bool bannerIsShown();
float middleOfWhatIsFree();   // across, from the middle of the screen: the pages of the base take its right half
void forgetNews();   // the next game has its own
