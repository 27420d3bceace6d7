// A scripted player looks at whom he listens to.
#pragma once

double secondsForALine(double usual);   // whoever keeps an album takes his time
bool lookAtWhoeverSpeaks();             // an error when somebody stands in him, or in whom he speaks to. For the album he hears him out first: false
