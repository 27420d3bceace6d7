/*
 * Checks what is painted, by two ways. Most sprite and mask tests build a scene, paint it into a
 * Seen and ask for the colour at a place of the world. Others fill a DisplayList themselves,
 * through a Painter or the current Stage, and look at its shapes or at the pixels it draws on an
 * Image. A list only collects; nothing reaches an image before drawOn or drawChangesOn. A
 * PictureWorld comes first wherever sprites are named, since the first one made lists the test
 * pictures.
 */
#include "tests/engine/drawing/seen.h"

namespace {

// Two squares on one spot: which one is in front?
TEST(Sprites, StandInOrder) {
    struct Case { const char *red, *green, *front, *why; };
    const Case cases[] = {
        {"", "", "green", "the later one in the hierarchy"},
        {"order = 1", "order = 0", "red", "the higher order"},
        {"sortingLayer = Default", "sortingLayer = Ground, order = 50", "red", "the layer comes before the order"},
        {"sortingLayer = FX, order = -5", "order = 9", "red", "effects are in front of everything"},
    };
    for (const Case& c : cases) {
        // The comma is added only where settings follow, so that an empty case leaves a
        // well-formed line. Red is always written first, which makes green the later one.
        PictureWorld world("- Red\n    SpriteRenderer  sprite = square, color = #ff0000" + std::string(*c.red ? ", " : "") + c.red +
                           "\n- Green\n    SpriteRenderer  sprite = square, color = #00ff00" + (*c.green ? ", " : "") + c.green);
        EXPECT_EQ(Seen().at({0, 0}), c.front) << c.why;
    }
}

TEST(Sprites, AtTheSameOrderTheNearerOneIsInFront) {
    PictureWorld world(R"(
        - Near  at 0 0 -1
            SpriteRenderer  sprite = square, color = #ff0000
        - Far  at 0 0 1
            SpriteRenderer  sprite = square, color = #00ff00
    )");
    // Near is earlier in the hierarchy, so depth must be asked before the hierarchy is, or green
    // would win here.
    EXPECT_EQ(Seen().at({0, 0}), "red");
    world.object("Near")->setPosition(Vec3{0, 0, 2});
    EXPECT_EQ(Seen().at({0, 0}), "green");
}

TEST(Sprites, TurnMirrorAndHangFromTheirPivot) {
    PictureWorld world(R"(
        - Arm
            SpriteRenderer  sprite = arm
    )");
    const Ref<Object> arm = world.object("Arm");
    const Vec2 hand{0, -0.045f};
    EXPECT_EQ(Seen().at(hand), "7d5a3c");
    arm->setRotation(90);   // counter-clockwise: what hung now points to the right
    EXPECT_EQ(Seen().at(hand), "nothing");
    EXPECT_EQ(Seen().at({0.045f, 0}), "7d5a3c");
    // The hand at (0, -0.045) is unchanged by a mirrored x and then turns to (0.045, 0). Turned
    // first and mirrored after, it would be at (-0.045, 0).
    arm->setLocalScale({-1, 1, 1});
    EXPECT_EQ(Seen().at({0.045f, 0}), "7d5a3c") << "mirrored before it is turned";
    // Flipped, the hand is at (0, 0.045), which the turn by 90 degrees brings to (-0.045, 0).
    arm->get<SpriteRenderer>()->flipY = true;
    EXPECT_EQ(Seen().at({-0.045f, 0}), "7d5a3c");
}

// Floors are built of tiles: whatever the camera's place and size, nothing may shine through where they join.
TEST(Sprites, TilesJoinWithoutSeams) {
    PictureWorld world(R"(
        - Floor
            SpriteRenderer  sprite = square, tiles = [5, 3]
    )");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    // Twelve views, with sizes from 0.5 to 0.907 and turns from 0 to 88 degrees, make the joints
    // fall on ever different parts of a pixel.
    for (int i = 0; i < 12; ++i) {
        eye->size = 0.5f + 0.037f * static_cast<float>(i);
        eye->object().setPosition(Vec2{0.0013f * static_cast<float>(i), 0.0007f});
        world.object("Floor")->setRotation(static_cast<float>(i) * 8);
        // Painted once for each view and then read some 300 times; it shows the scene as it was at
        // this line, so it must come after the changes above.
        const Seen seen;
        const float turn = static_cast<float>(i) * 8 * static_cast<float>(M_PI) / 180;
        for (float along = -0.45f; along < 0.45f; along += 0.003f) {
            // The walk follows the floor's own long axis, turned along with it, and so crosses the
            // joints between its columns.
            const Vec2 place{along * std::cos(turn), along * std::sin(turn)};
            ASSERT_EQ(seen.at(place), "white") << "size " << eye->size << ", " << along << " along the floor";
        }
    }
}

// A skyline repeats sideways. Its foot must not show as a line above its roofs.
TEST(Sprites, WhatRepeatsSidewaysKeepsHeadAndFootApart) {
    PictureWorld world(R"(
        - Skyline
            SpriteRenderer  sprite = dusk, tiles = [3, 1]
    )");
    const Ref<Camera> eye = world.get<Camera>("Eye");
    for (int i = 0; i < 12; ++i) {
        eye->size = 0.5f + 0.037f * static_cast<float>(i);
        eye->object().setPosition(Vec2{0, 0.0007f * static_cast<float>(i)});
        const Seen seen;
        // The walk goes down over the upper edge, where the sprite is dark and its foot is light.
        // Colours are compared as text, which orders six hex digits like numbers; "nothing" would
        // sort after them all and is asked for by itself.
        for (float height = 0.11f; height > 0.09f; height -= 0.0004f)
            ASSERT_TRUE(seen.at({0, height}) == "nothing" || seen.at({0, height}) < "202020") << "size " << eye->size << ", height " << height;
    }
}

// Each line of a talk has a view of its own. People are drawn for it, what is wide behind them stays as it is.
TEST(Sprites, BackdropsAreStretchedInCloseViews) {
    const PictureWorld world("");
    const Sprite horizon = Sprite::named("horizon"), arm = Sprite::named("arm");
    EXPECT_GT(imageOf(arm, 3).scale, 2.9f);
    EXPECT_GT(imageOf(horizon, 1).scale, 0.99f);
    // The same address means that one image serves both scales, while the arm above gets one made
    // for its own.
    EXPECT_EQ(&imageOf(horizon, 2), &imageOf(horizon, 3));
}

TEST(Sprites, GradientsRunOverTheWholeShape) {
    PictureWorld world(R"(
        - Sky
            SpriteRenderer  sprite = dusk
    )");
    const Seen seen;
    EXPECT_LT(seen.at({0, 0.08f}), "404040");
    EXPECT_GT(seen.at({0, -0.08f}), "c0c0c0");
}

// A hat hides the hair under it, and no other head's.
TEST(Masks, CutOnlyTheOrdersTheyAreFor) {
    struct Case { const char *masking, *seen; int order; };
    // The range takes in its back order and leaves out its front one: 10 is cut, 9 and 11 are not.
    // Where no mask applies, Outside shows the whole picture and Inside shows none of it.
    const Case cases[] = {
        {"None", "white", 10}, {"Outside", "nothing", 10}, {"Inside", "white", 10},
        {"Outside", "white", 11}, {"Inside", "nothing", 11}, {"Outside", "white", 9},
    };
    for (const Case& c : cases) {
        PictureWorld world("- Hat\n    SpriteMask  sprite = square, backOrder = 10, frontOrder = 11\n- Hair\n    SpriteRenderer  sprite = square, masking = " +
                           std::string(c.masking) + ", order = " + std::to_string(c.order));
        EXPECT_EQ(Seen().at({0, 0}), c.seen) << c.masking << " at " << c.order;
    }
}

// Behind the curtain of a journey nobody waits for a picture. What stands there for it was read far beyond its end.
TEST(Masks, AreNotReadBeforeTheirPicturesAreThere) {
    PictureWorld world(R"(
        - Hat
            SpriteMask  sprite = head
        - Hair
            SpriteRenderer  sprite = head, masking = Inside
    )");
    DisplayList list;
    Preparing images(1, false);
    // It has a name so that it lives until the test ends; a nameless one would be gone before
    // paint runs.
    const ForLater behindTheCurtain;
    Stage::current().paint(list, {Seen::width, Seen::height});
    // The list itself is looked at and not drawn: neither the mask nor the hair it cuts may be
    // entered.
    EXPECT_TRUE(list.masks.empty() && list.shapes.empty());
}

TEST(Sprites, TellWhenTheyComeIntoView) {
    PictureWorld world(R"(
        - Raider  at 3 0
            SpriteRenderer  sprite = square
            PictureWitness
    )");
    const Ref<PictureWitness> witness = world.get<PictureWitness>("Raider");
    world.frame();
    EXPECT_EQ(witness->Seen, 0);
    world.object("Eye")->setPosition(Vec2{2.5f, 0});
    world.run(0.1);
    EXPECT_EQ(witness->Seen, 1);
    // To lose the picture counts as going out of view, though object and camera stay where they
    // are.
    world.get<SpriteRenderer>("Raider")->sprite = {};
    world.run(0.1);
    EXPECT_EQ(witness->Lost, 1);
}

// A plate over the picture darkens every pixel alike.
TEST(Pictures, VeilsAreEven) {
    DisplayList list;
    // The placement turns y downwards and puts the origin at pixel (32, 8), so the rectangle
    // covers the canvas exactly.
    Painter(list, Placement{1, 0, 0, -1, 32, 8, 0}, {64, 16}).rect({-32, -8, 64, 16}, {1, 1, 1, 0.5f});
    Image canvas(64, 16);
    list.drawOn(canvas);
    for (int x = 0; x < 64; ++x) EXPECT_EQ(canvas.row(8)[x], canvas.row(8)[0]) << x;
    // Without this an untouched canvas would pass, being just as even.
    EXPECT_NE(canvas.row(8)[0], 0u);
}

// The middle of one may fall on the middle of a pixel, between two halves that all but meet.
TEST(Pictures, DiscsAreWholeWhereverTheyStand) {
    constexpr int width = 1280, height = 90, radius = 35;
    constexpr float scale = 1.5f;
    Image canvas(width, height);
    for (int middle = radius; middle < width - radius; ++middle) {
        DisplayList list;
        // The placement undoes this: for middle 100, (100.5 - 640) / 1.5 = -359.67, and times 1.5
        // plus 640 it is 100.5 again, the middle of pixel 100.
        const Vec2 centre{(static_cast<float>(middle) + 0.5f - width / 2) / scale, 0};
        Painter(list, Placement{scale, 0, 0, -scale, width / 2, height / 2, 0}, {width, height}).disc(centre, radius / scale, {});
        list.drawOn(canvas);
        // The canvas is kept from disc to disc, so what was read is set to 0. Otherwise the white
        // of disc 100, read from 98 to 102, would hide a gap in disc 101, which reads four of
        // those pixels again.
        for (int x = middle - 2; x <= middle + 2; ++x) EXPECT_EQ(std::exchange(canvas.row(height / 2)[x], 0), 0xFFFFFFFF) << x << " of a disc around " << middle;
    }
}

// On a full HD screen every second joint of the sky falls on the middle of a pixel.
TEST(Pictures, TilesJoinWhereverTheyStand) {
    PictureWorld world("");
    constexpr int width = 1920;
    constexpr float scale = 1080 / 1.3f, tile = 0.1354167f;   // so that 112.5 pixels are one
    Image canvas(width, 1);
    for (int i = 0; i < 200; ++i) {
        // The strip is centred on the eye, so its joints stay at 960 plus multiples of 112.5, such
        // as 1072.5 and 1185. What changes with the eye is the rounding of the numbers they come
        // from.
        const float eye = 0.0137f * static_cast<float>(i), left = eye - width / 2 / scale;
        DisplayList list;
        Painter(list, Placement{scale, 0, 0, -scale, -left * scale, 0, 0}, {width, 1})
            .picture(Sprite::named("square"), Rect::around({eye, 0}, {32 * tile, 1}), {.tiles = {32, 1}});
        // Left as it was, the last strip would show through a gap in this one.
        std::ranges::fill(canvas.pixels, 0);
        list.drawOn(canvas);
        for (int x = 0; x < width; ++x) ASSERT_GT(canvas.row(0)[x], 0xF0000000) << "a gap at " << x << ", seen from " << eye;
    }
}

// Whatever is pressed flat, on a screen of any size, shows a part of its own image or nothing: what lies beside that in memory is none.
TEST(Pictures, ShowNothingButThemselvesHoweverThinTheyGet) {
    PictureWorld world("");
    const Sprite sprite = Sprite::named("arm");
    const Ribbon::Knot streak[] = {{{-60, 0}, 9, {}}, {{0, 30}, 9, {}}, {{60, -5}, 9, {}}};
    for (const Vec2 screen : {Vec2{800, 600}, {1366, 768}, {1921, 1081}, {3840, 2160}}) {
        Image canvas(static_cast<int>(screen.x), static_cast<int>(screen.y));
        for (const float turn : {0.f, 0.00002f, 0.4f, static_cast<float>(M_PI) / 2})
            for (float thin = 1; thin > 1e-7f; thin /= 3) {
                DisplayList list;
                // Far from the corner floats are coarse: near 3456 they are 0.00024 apart, more
                // than the thinnest box is high. The added half puts the origin on the middle of a
                // pixel.
                Painter painter(list, Placement{1, 0, 0, 1, std::floor(screen.x * 0.9f) + 0.5f, std::floor(screen.y * 0.9f) + 0.5f, 0}, screen);
                // Holds for what is painted while it lives, so it needs a name and must stand
                // before the pictures.
                const Painter::Within turned(painter, Placement{std::cos(turn), std::sin(turn), -std::sin(turn) * thin, std::cos(turn) * thin, 0, 0, 0});
                const Rect box = Rect::around({}, {90, 70});
                painter.picture(sprite, box);
                painter.picture(sprite, box, {.tiles = {2.5f, 1}});
                painter.picture(sprite, box, {.fill = Fill::Radial, .amount = 0.7f});
                painter.frame(box, {}, 3, 8);
                painter.ring({}, 30, 4, {}, 0.6f);
                painter.softDisc({}, 30, {});
                painter.text("48!", box);
                Ribbon::paint(painter, streak, false);
                list.drawOn(canvas);
                for (const Patch& shape : list.shapes) {
                    const Rect image{0, 0, static_cast<float>(shape.image->width), static_cast<float>(shape.image->height)};
                    // Only the first pointCount entries are corners of this shape.
                    for (const Vec2 point : std::span(shape.points).first(static_cast<std::size_t>(shape.pointCount))) {
                        // This takes a corner from the screen to its place in the image. The way
                        // there is linear, so when the corners are inside the image's box, all
                        // between them is too. Two pixels over the edge are allowed.
                        const Vec2 at = shape.origin + shape.u * point.x + shape.v * point.y;
                        ASSERT_TRUE(image.grown(2).contains(at)) << at.x << " " << at.y << " of " << image.width << " x " << image.height << ", " << thin
                                                                 << " thin, turned by " << turn << ", on a screen " << screen.x << " wide";
                    }
                }
            }
    }
}

// In a quiet picture only what has changed is painted again: nothing may stay behind where somebody stood.
TEST(Pictures, ShowTheSameWhenOnlyTheirChangesArePainted) {
    PictureWorld world(R"(
        - Ground
            SpriteRenderer  sprite = square, size = [3, 2], color = #406080
        - Walker  at -0.5 0
            SpriteRenderer  sprite = arm
        - Ghost  at 0.3 0.1
            SpriteRenderer  sprite = square, color = #ff000080
        - Lamp  at 0.35 0.12
            SpriteRenderer  sprite = square, color = #00ff00
    )");
    DisplayList before, now;
    Image changed(Seen::width, Seen::height), whole = changed;
    const auto paint = [&] {
        // The last list is kept, since drawChangesOn finds the changes by comparing with it. Views
        // are reported before each painting, as Seen does.
        std::swap(before, now);
        now.clear();
        Stage::current().reportViews();
        Stage::current().paint(now, {Seen::width, Seen::height});
    };
    paint();
    // The first picture is drawn whole, because changes need a full one to go on.
    now.drawOn(changed);
    const auto look = [&](const char* what) {
        paint();
        // This image is carried through all the steps, so whatever one of them leaves behind also
        // shows in the later comparisons.
        now.drawChangesOn(changed, before);
        now.drawOn(whole);
        EXPECT_EQ(changed.pixels, whole.pixels) << what;
    };
    world.object("Walker")->setPosition(Vec3{0.25f, 0.05f, 0});
    look("he walks behind the ghost");
    world.object("Lamp")->setOn(false);
    look("the lamp goes out");
    world.object("Ghost")->setRotation(30);
    // Two changes in one step, on shapes that overlap, and one of them is half transparent.
    world.object("Lamp")->setOn(true);
    look("the ghost turns, and the lamp is back");
}

TEST(Pictures, AnUnknownNameIsNoPicture) {
    PictureWorld world("");
    EXPECT_FALSE(Sprite::named("no such picture"));
    EXPECT_EQ(Sprite::named("arm").name(), "arm");
}

TEST(Pictures, AreSavedWithoutAWindow) {
    PictureWorld world(R"(
        - Night
            Darkness
            Light  radius = 0.3
        - Sign
            WorldText  text = "물 <color=red>12</color>"
    )");
    // The process number keeps test runs at the same time out of each other's file.
    const auto file = std::filesystem::temp_directory_path() / ("picture_test_" + std::to_string(getpid()) + ".png");
    // A file left from before must not pass for the new one.
    std::filesystem::remove(file);
    EXPECT_TRUE(Drawing::savePicture(file));
    EXPECT_GT(std::filesystem::file_size(file), 5000u);
    EXPECT_FALSE(Drawing::savePicture("/no/such/folder/picture.png"));
    std::filesystem::remove(file);
}

}  // namespace
