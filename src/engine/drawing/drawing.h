// Drawing: what the frame calls, and what the game asks about the picture. Works the same with and without a screen.
#pragma once
#include "engine/core/math.h"
#include "engine/drawing/painter.h"

#include <functional>
#include <string>

namespace engine {

class Drawing {
public:
    // The frame: cameras after the animators, then particles and trails, and who came into view or left it.
    static void followCameras();
    static void advance();
    static void draw();                             // shows the frame in the window, if there is one
    static bool savePicture(const std::string& path);   // the present state as PNG, drawn anew; needs no window

    // Draws over the scene, in the interface's space; the widgets set it once.
    static void setInterface(std::function<void(Painter&)> paint);

    // What the interface will show at once some time: its pictures are made before, beside the game.
    static void expect(std::function<void(Painter&)> paint);

    // Behind a curtain the scene needn't be ready. It is, as soon as the curtain lets through.
    static void hideScene(bool on);

    // How finely the scene is drawn, in rows of pixels. From 720 on it uses the window's own resolution, as the interface always does.
    static void setSceneResolution(int rows);

    // The size of pictures of a run without a window.
    static void setPictureSize(int width, int height);
};

}  // namespace engine
