// What a player would see at a place of the world, without a window.
#pragma once
#include "engine/drawing/all.h"
#include "engine/drawing/display_list_private.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/stage_private.h"
#include "engine/physics/collider.h"
#include "tests/engine/drawing/witness_classes.h"
#include "tests/support/test_world.h"

#include <filesystem>

class Seen {
public:
    static constexpr int width = 1280, height = 720;

    Seen() : canvas_(width, height) {
        Stage::current().reportViews();
        DisplayList list;
        Stage::current().paint(list, {width, height});
        list.drawOn(canvas_);
    }

    // "red", "white", or the colour as rrggbb.
    std::string at(Vec2 place) const {
        const Vec2 onScreen = Camera::main()->worldToScreen(place);
        const std::uint32_t pixel = canvas_.row(static_cast<int>(height / 2 - onScreen.y))[static_cast<int>(width / 2 + onScreen.x)] & 0xFFFFFF;
        for (const auto& [name, rgb] : {std::pair{"red", 0xFF0000u}, {"green", 0x00FF00u}, {"blue", 0x0000FFu}, {"white", 0xFFFFFFu}, {"nothing", 0u}})
            if (pixel == rgb) return name;
        char text[8];
        std::snprintf(text, sizeof text, "%06x", pixel);
        return text;
    }

private:
    Image canvas_;
};

// A scene with a camera at 0 0 and the pictures of tests/art.
class PictureWorld : public TestWorld {
public:
    explicit PictureWorld(std::string_view scene) {
        static const bool listed = [] {
            listPictures(std::filesystem::canonical("/proc/self/exe").parent_path().parent_path() / "tests/art");
            return true;
        }();
        (void)listed;
        add("- Eye\n    Camera");
        add(scene);
        EXPECT_EQ(problems, "");
    }
};
