// The program itself: a window or a script around the world's frames.
#pragma once

namespace engine {

// --script FILE --home DIR --pictures DIR --seed N --device ID --language ko|en, all optional.
// Returns what the program ends with: 0, or 1 when it could not start or its script failed.
int runGame(int count, char** arguments);

// Whether a script will play: then nothing may depend on how fast the machine is.
bool hasScript(int count, char** arguments);

}  // namespace engine
