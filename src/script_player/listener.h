// A scripted player looks at whom he listens to.
#pragma once

double secondsForALine(double usual);   // whoever keeps an album takes his time
void lookAtWhoeverSpeaks();             // an error when somebody stands in him, or in whom he speaks to
