// The program itself: a window or a script around the world's frames.
#pragma once
#include <functional>

namespace engine {

// What the game itself does about its window. A script has none.
struct WindowManners {
    enum class Answer { Close, Asks /* the question is on the screen */, NotYet };
    std::function<void()> beforeRest = [] {};                             // the player looks elsewhere, and may turn the machine off next
    std::function<Answer()> onClose = [] { return Answer::Close; };
};

// --script FILE --home DIR --pictures DIR --seed N --device ID --language ko|en, all optional.
// Returns what the program ends with: 0, or 1 when it could not start or its script failed.
int runGame(int count, char** arguments, const WindowManners& manners = {});

// Whether a script will play: then nothing may depend on how fast the machine is.
bool hasScript(int count, char** arguments);

}  // namespace engine
