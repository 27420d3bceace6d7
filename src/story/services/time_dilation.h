// Slowed time belongs to the place where it began.
#pragma once

void endTimeDilation();   // at once, with the bomb that would follow
