// Drawing: what the frame calls, and what the game asks about the picture. Works the same with and without a screen.
#pragma once
#include "engine/core/math.h"
#include "engine/drawing/painter.h"

#include <functional>
#include <string>

namespace engine {

class Drawing {
public:
    // The frame: cameras after the animators, then particles and trails, then what came into view or left it.
    static void followCameras();
    static void advance();
    static void draw();                             // shows the frame in the window, if there is one
    static bool savePicture(const std::string& path);   // the present state as PNG, drawn anew; needs no window

    // Draws over the scene, in the interface's space; the widgets set it once.
    static void setInterface(std::function<void(Painter&)> paint);

    // How finely the scene is drawn; the interface always uses the window's own resolution.
    static void setSceneResolution(int width, int height);
    static Vec2 sceneResolution();
};

}  // namespace engine
