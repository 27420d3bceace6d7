// The art: SVG and PNG files of data/art, found by name, read when first needed, kept at the sizes that are drawn.
#pragma once
#include "engine/drawing/image.h"
#include "engine/drawing/painter.h"

#include <filesystem>

namespace engine {

// Adds every .svg and .png below a folder to those of data/art; a second file of the same name is refused with a log line.
void listPictures(const std::filesystem::path& folder);

struct PictureShape {
    Vec2 size;      // in the picture's own pixels
    Vec2 pivot;     // from its upper left corner, y downward
};
const PictureShape& shapeOf(Sprite sprite);   // reads the head of the file only

// Where something is painted on it: shares of its size, from the lower left corner. Sheets have empty margins, hats and hair above all.
const Rect& paintedPartOf(Sprite sprite);

// The picture for a place where one of its pixels covers so many of the screen.
const Image& imageOf(Sprite sprite, float scale, Look look = Look::Normal, Surround surround = Surround::Nothing);

// While this lives, images that aren't ready are only noted down. New ones are made at once, on several cores, and what was painted
// has to be painted again. Where one is there in another size, it stands in until the right one has been made beside the game.
class Preparing {
public:
    Preparing(float usualScale, bool onlyTheRightSize);   // screen pixels for one of the interface, and of most drawings in the usual view
    ~Preparing();
    bool finish();   // true when new ones came
};

// Nobody sees yet what is painted while this lives: its images are made beside the game, and nothing waits for them.
class ForLater {
public:
    ForLater();
    ~ForLater();

private:
    bool before_;
};

// Once a frame: where images take more than so many bytes, those go that no drawing has used for so many frames. True when some did.
// What is there in a single size goes only where they take twice as much: until it came back, nothing could stand in for it.
bool forgetOldImages(std::size_t most, unsigned long unusedFor);

}  // namespace engine
