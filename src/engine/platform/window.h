// Window: where the game is seen and pressed. A run without one draws the same pictures into memory.
#pragma once
#include "engine/core/math.h"

#include <string>

namespace engine {

struct Image;

class Window {
public:
    static void open(const std::string& title, bool fullScreen = false);   // throws when there is no display
    static void setIcon(const Image& picture);
    static void close();
    static bool isOpen();
    static bool isAway();                    // the player is in another window, or has minimised this one
    static void rest();                      // waits for him a moment; the last picture stays

    static void comeForward();

    static bool handleEvents();              // passes keys, mouse and touches to Input; false once the system ends the program
    static bool wasToldToClose();            // since this was last asked
    static void show(const Image& picture);
    static void showAgain();                 // the last picture, to wait for the screen as ever

    static Vec2 size();                      // in pixels
    static void setFullScreen(bool on);
    static bool isFullScreen();
    static void setFrameRate(int framesPerSecond);   // 0: as the screen refreshes
    static void keepAwake(bool on);
};

}  // namespace engine
