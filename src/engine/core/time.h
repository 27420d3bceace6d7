// The two clocks. Game time stops while the game is paused and crawls in a time dilation; real time runs on.
#pragma once

namespace engine {

class Time {
public:
    static float delta();          // game seconds since the last frame; in a fixed step 0.02
    static float realDelta();
    static double now();           // game seconds since the start
    static double real();
    static unsigned long frame();
    static float scale();
    static void setScale(float scale);
    static constexpr float fixedStep = 0.02f;
};

}  // namespace engine
