/*
 * Turns pictures, shapes and text into textured polygons for a display list. Each drawing method
 * chooses an image that suits the size on the screen and ends in polygon(), which takes the
 * corners to pixels, drops what can't be seen and appends a patch. Placement, alpha and clip come
 * from the top of a stack of states, which a Within extends for as long as it lives. A patch holds
 * only a pointer to its image, so the image must outlive the list's use of it; those made here are
 * static.
 */
#include "engine/drawing/painter.h"

#include "engine/drawing/display_list_private.h"
#include "engine/drawing/font_private.h"
#include "engine/drawing/pictures.h"

namespace engine {

namespace {

constexpr int largest_exact_letters = 64;   // pixels; larger ones are scaled from the next of a few sizes
constexpr float least_stretch = 0.01f;      // pixels between the edges of a disc: less is rounding
constexpr float steepest = 500;             // pixels of an image in one of the screen: more is a sliver, and rounding would lead out of the image

const Image& white() {
    static const Image image = [] {
        Image one(1, 1);
        *one.row(0) = 0xFFFFFFFF;
        // Without this the margin stays transparent, and the stretched white pixel would fade
        // towards its edges.
        one.surroundWith(Surround::Edge);
        return one;
    }();
    return image;
}

const Image& softImage() {
    static const Image image = [] {
        constexpr int side = 48;
        Image disc(side, side);
        for (int y = 0; y < side; ++y)
            for (int x = 0; x < side; ++x) {
                const Vec2 p{(static_cast<float>(x) + 0.5f) / side * 2 - 1, (static_cast<float>(y) + 0.5f) / side * 2 - 1};
                // It is 1 at the centre and 0 from the rim outward. Squared below, it leaves
                // 0.5625 half way out, a byte of 143.
                const float left = std::max(0.f, 1 - dot(p, p));
                disc.row(y)[x] = static_cast<std::uint32_t>(left * left * 255) * 0x01010101;
            }
        return disc;
    }();
    return image;
}

// A box with round corners, or only its edge, as small as it can be: its middle gets stretched. Or a true disc, not for stretching.
const Image& roundedImage(float radius, float width, bool disc = false) {
    static std::map<std::tuple<int, int, bool>, Image> images;
    // Sizes are rounded to quarters of a pixel, so that nearly equal boxes share an image: a
    // radius of 3.1 finds that of 3.
    const auto [at, isNew] = images.try_emplace({std::lround(radius * 4), std::lround(width * 4), disc});
    if (!isNew) return at->second;
    const float r = std::max(0.5f, static_cast<float>(std::get<0>(at->first)) / 4), w = static_cast<float>(std::get<1>(at->first)) / 4;
    // One pixel more than the corner or the edge needs: a radius of 3 makes an image of 8 by 8,
    // whose middle 2 pixels get stretched. rounded() derives the edge back from this size.
    const int half = static_cast<int>(std::ceil(std::max(r, w))) + 1;
    Image image(2 * half, 2 * half);
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x) {
            // distance to the edge, outside above 0
            const Vec2 p{std::abs(static_cast<float>(x - half) + 0.5f), std::abs(static_cast<float>(y - half) + 0.5f)};
            // Where the circle of the corner has its centre. The straight edges of a box thus lie
            // on the border of the image and fade in the margin; a disc is centred and keeps a
            // pixel away from the border.
            const float inner = disc ? 0 : static_cast<float>(half) - r;
            const Vec2 q{p.x - inner, p.y - inner};
            const float outside = Vec2{std::max(q.x, 0.f), std::max(q.y, 0.f)}.length() + std::min(std::max(q.x, q.y), 0.f) - r;
            float cover = std::clamp(0.5f - outside, 0.f, 1.f);
            // Clears the inside of a frame: with a width of 2, a point 2 pixels in from the edge
            // is half covered, one 2.5 pixels in not at all.
            if (w > 0) cover *= std::clamp(outside + w + 0.5f, 0.f, 1.f);
            image.row(y)[x] = static_cast<std::uint32_t>(cover * 255 + 0.5f) * 0x01010101;
        }
    return at->second = std::move(image);
}

}  // namespace

Painter::Painter(DisplayList& list, const Placement& spaceToPixels, Vec2 pixels) : list_(list) {
    State first{};
    first.placement = spaceToPixels;
    first.right = pixels.x;
    first.bottom = pixels.y;
    states_.push_back(first);
}

Painter::Within::Within(Painter& painter, const Placement& placement, float alpha) : painter_(painter) {
    State inner = painter.state();
    inner.placement = inner.placement * placement;
    inner.alpha *= alpha;
    painter.states_.push_back(inner);
}

Painter::Within::Within(Painter& painter, Rect clip) : painter_(painter) {
    State inner = painter.state();
    // All four corners, since the placement may turn or flip them. The clip stays an upright box
    // of pixels, so a turned one lets through the whole box around it.
    const Vec2 corners[] = {{clip.left, clip.bottom}, {clip.right(), clip.bottom}, {clip.left, clip.top()}, {clip.right(), clip.top()}};
    Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
    for (Vec2 corner : corners) {
        const Vec2 p = inner.placement.apply(corner);
        least = {std::min(least.x, p.x), std::min(least.y, p.y)};
        most = {std::max(most.x, p.x), std::max(most.y, p.y)};
    }
    inner.left = std::max(inner.left, least.x);
    inner.top = std::max(inner.top, least.y);
    // Not below the left edge: two clips that don't meet leave an empty box and not one turned
    // inside out.
    inner.right = std::max(inner.left, std::min(inner.right, most.x));
    inner.bottom = std::max(inner.top, std::min(inner.bottom, most.y));
    painter.states_.push_back(inner);
}

// Takes off the topmost state, so Withins must end in the reverse order of their beginning, as
// local variables do.
Painter::Within::~Within() { painter_.states_.pop_back(); }

float Painter::pixelsPerUnit() const {
    const Placement& p = states_.back().placement;
    // The longer of the two axes, so that an image made for this scale is fine enough in both
    // directions.
    return std::max(Vec2{p.xx, p.xy}.length(), Vec2{p.yx, p.yy}.length());
}

void Painter::polygon(const Image& image, std::span<const Corner> corners, Ink ink) {
    const State& s = state();
    const float alpha = std::clamp(ink.color.a * s.alpha, 0.f, 1.f);
    if (alpha <= 0 || image.width == 0) return;

    Patch shape;
    shape.image = &image;
    shape.pointCount = static_cast<int>(corners.size());
    Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Vec2 p = shape.points[i] = s.placement.apply(corners[i].at);
        least = {std::min(least.x, p.x), std::min(least.y, p.y)};
        most = {std::max(most.x, p.x), std::max(most.y, p.y)};
    }
    if (!(least.x < s.right && most.x > s.left && least.y < s.bottom && most.y > s.top)) return;
    shape.clip = {static_cast<int>(std::lround(s.left)), static_cast<int>(std::lround(s.top)), static_cast<int>(std::lround(s.right)),
                  static_cast<int>(std::lround(s.bottom))};

    // The first three corners tell how the image lies on the screen.
    const Vec2 a = shape.points[1] - shape.points[0], b = shape.points[2] - shape.points[0];
    const Vec2 ia = corners[1].of - corners[0].of, ib = corners[2].of - corners[0].of;
    const float area = a.x * b.y - a.y * b.x;
    if (std::abs(area) < 1e-4f) return;
    // u is the step in the image for one pixel to the right, v for one downward. An image of 50 by
    // 20 on 100 by 40 pixels has area 4000, u (0.5, 0) and v (0, 0.5). A fourth corner fits in
    // only if the four make a parallelogram.
    shape.u = (ia * b.y - ib * a.y) / area;
    shape.v = (ib * a.x - ia * b.x) / area;
    if (std::max({std::abs(shape.u.x), std::abs(shape.u.y), std::abs(shape.v.x), std::abs(shape.v.y)}) > steepest) return;
    // The point of the image that falls on pixel (0, 0); u and v lead from there to all others.
    shape.origin = corners[0].of - shape.u * shape.points[0].x - shape.v * shape.points[0].y;
    if (!std::isfinite(shape.origin.x + shape.origin.y)) return;   // its place is no number

    const auto share = [alpha](float c) { return static_cast<std::uint16_t>(std::clamp(c, 0.f, 1.f) * alpha * 256 + 0.5f); };
    // Blue comes first, as in the bytes of a pixel from the lowest up. The shares are 256ths, with
    // 256 for full, which a byte couldn't hold.
    shape.tint = {share(ink.color.b), share(ink.color.g), share(ink.color.r), ink.glows ? std::uint16_t{0} : share(1)};
    shape.firstMask = s.firstMask;
    shape.maskCount = s.maskCount;
    shape.insideMasks = s.insideMasks;
    list_.shapes.push_back(shape);
}

void Painter::piece(const Image& image, Rect box, Rect part, Ink ink) { piece(image, {box.left, box.top()}, {box.right(), box.bottom}, part, ink); }

void Painter::piece(const Image& image, Vec2 upperLeft, Vec2 lowerRight, Rect part, Ink ink) {
    // In the painter's space y points up, in the image down: part.bottom, the smaller y, belongs
    // to the upper edge.
    const Corner corners[] = {{upperLeft, {part.left, part.bottom}},
                              {{lowerRight.x, upperLeft.y}, {part.right(), part.bottom}},
                              {lowerRight, {part.right(), part.top()}},
                              {{upperLeft.x, lowerRight.y}, {part.left, part.top()}}};
    polygon(image, corners, ink);
}

// The rim is what it reaches out of box and image, in pixels, to fade there.
void Painter::stretchedFrame(const Image& image, Rect box, float edge, float edgeOfImage, float rim, Ink ink) {
    // A box too small for two edges shrinks them, alike in both directions: 12 wide with edges of
    // 10 gives 0.6, so they meet at 6.
    const float fit = std::min({1.f, box.width / (2 * edge), box.height / (2 * edge)});
    const float e = edge * fit, w = static_cast<float>(image.width), h = static_cast<float>(image.height), i = edgeOfImage;
    const float out = rim * edge / edgeOfImage;
    float xs[] = {box.left - out, box.left + e, box.right() - e, box.right() + out};
    float ys[] = {box.top() + out, box.top() - e, box.bottom + e, box.bottom - out};
    const float nothing = least_stretch * edge / edgeOfImage;
    // Equal edges make pieces without area, which polygon() drops; a rest left by rounding would
    // become a sliver.
    if (std::abs(xs[2] - xs[1]) < nothing) xs[2] = xs[1];
    if (std::abs(ys[2] - ys[1]) < nothing) ys[2] = ys[1];
    const float us[] = {-rim, i, w - i, w + rim}, vs[] = {-rim, i, h - i, h + rim};
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 3; ++x)
            piece(image, Vec2{xs[x], ys[y]}, {xs[x + 1], ys[y + 1]}, {us[x], vs[y], us[x + 1] - us[x], vs[y + 1] - vs[y]}, ink);
}

// Triangles around the middle, clockwise from the top.
void Painter::radialPart(const Image& image, Rect box, Rect part, float amount, Ink ink) {
    const auto at = [&](float turn) {
        const float angle = turn * 2 * static_cast<float>(M_PI), x = std::sin(angle), y = std::cos(angle);
        // Carries the direction out to the edge of the square: an eighth of a turn gives (0.5,
        // 0.5), the corner.
        const Vec2 edge = Vec2{x, y} / std::max(std::abs(x), std::abs(y)) / 2;
        return Corner{box.centre() + Vec2{edge.x * box.width, edge.y * box.height}, part.centre() + Vec2{edge.x * part.width, -edge.y * part.height}};
    };
    const Corner middle{box.centre(), part.centre()};
    // Steps of an eighth end at the corners and at the middles of the sides, so no triangle cuts a
    // corner off. An amount of 0.3 takes three, the last from 0.25 to 0.3.
    for (float from = 0; from < amount; from += 0.125f) {
        const Corner corners[] = {middle, at(from), at(std::min(amount, from + 0.125f))};
        polygon(image, corners, ink);
    }
}

void Painter::picture(Sprite sprite, Rect box, const PictureStyle& style) {
    if (!sprite || box.width <= 0 || box.height <= 0) return;
    const float amount = style.fill == Fill::Whole ? 1 : std::clamp(style.amount, 0.f, 1.f);
    if (amount <= 0) return;
    const Vec2 size = shapeOf(sprite).size;
    const Ink ink{style.color, style.glows};

    // Framed and tiled pictures return early: fill, shape and mirroring don't apply to them, save
    // that an amount of 0 draws nothing.
    if (style.edge > 0) {
        const Image& image = imageOf(sprite, pixelsPerUnit(), style.look, Surround::Edge);
        stretchedFrame(image, box, style.edge, style.edge * image.scale, 0, ink);
        return;
    }
    if (style.tiles != Vec2{1, 1}) {
        const float scale = pixelsPerUnit() * std::max(box.width / style.tiles.x / size.x, box.height / style.tiles.y / size.y);
        tiled(imageOf(sprite, scale, style.look, Surround::Itself), box, style.tiles, ink);
        return;
    }
    if (style.keepsShape) {
        // The smaller ratio fits both ways: a picture of 50 by 50 in a box of 200 by 100 is
        // doubled and stands in the middle.
        const float scale = std::min(box.width / size.x, box.height / size.y);
        box = Rect::around(box.centre(), size * scale);
    }
    const Placement& p = state().placement;
    const float scale = std::max(Vec2{p.xx, p.xy}.length() * box.width / size.x, Vec2{p.yx, p.yy}.length() * box.height / size.y);
    const Image& image = imageOf(sprite, scale, style.look);
    const Rect whole{0, 0, size.x * image.scale, size.y * image.scale};

    // One pixel more all around, so that the edge fades out instead of ending in steps.
    const Vec2 rim{box.width / whole.width, box.height / whole.height};
    Rect shown{box.left - rim.x, box.bottom - rim.y, box.width + 2 * rim.x, box.height + 2 * rim.y}, part = whole.grown(1);
    const float cut = 1 - amount;
    // Box and part are cut by the same share, so the picture is uncovered and not squeezed: 0.25
    // from the right leaves 75 to 100 of a box from 0 to 100. For top and bottom the two are cut
    // at opposite ends of y, which points up in one and down in the other.
    switch (style.fill) {
        case Fill::Whole: break;
        case Fill::FromLeft: shown.width *= amount, part.width *= amount; break;
        case Fill::FromRight: shown.left += shown.width * cut, shown.width *= amount, part.left += part.width * cut, part.width *= amount; break;
        case Fill::FromTop: shown.bottom += shown.height * cut, shown.height *= amount, part.height *= amount; break;
        case Fill::FromBottom: shown.height *= amount, part.bottom += part.height * cut, part.height *= amount; break;
        case Fill::Radial: break;
    }
    if (style.mirrored) part = {part.right(), part.bottom, -part.width, part.height};
    if (style.fill == Fill::Radial && amount < 1) radialPart(image, shown, part, amount, ink);
    else piece(image, shown, part, ink);
}

void Painter::tiled(const Image& image, Rect box, Vec2 tiles, Ink ink) {
    // A picture that repeats only sideways (a skyline) keeps half a pixel away from its edge, or its foot would show above its head.
    const Vec2 rim{tiles.x > 1 ? 0 : 0.5f, tiles.y > 1 ? 0 : 0.5f};
    const float width = static_cast<float>(image.width) - 2 * rim.x, height = static_cast<float>(image.height) - 2 * rim.y;
    // Neighbours take their common edge from the same joint, so no gap opens between them.
    const auto joint = [&](float x, float y) { return Vec2{box.left + x * (box.width / tiles.x), box.top() - y * (box.height / tiles.y)}; };
    for (float y = 0; y < tiles.y; ++y)
        for (float x = 0; x < tiles.x; ++x) {
            const float w = std::min(1.f, tiles.x - x), h = std::min(1.f, tiles.y - y);   // the last one may be cut
            piece(image, joint(x, y), joint(x + w, y + h), {rim.x, rim.y, w * width, h * height}, ink);
        }
}

void Painter::rounded(Rect box, Color color, float radius, float width) {
    const float scale = pixelsPerUnit();
    if (scale <= 0 || box.width <= 0 || box.height <= 0) return;
    // A corner can't be rounder than half the box; at that limit a square becomes a disc.
    radius = std::min({radius, box.width / 2, box.height / 2});
    const Image& image = roundedImage(radius * scale, width * scale);
    const float edge = static_cast<float>(image.width / 2 - 1);
    stretchedFrame(image, box, edge / scale, edge, 1, {color});
}

void Painter::rect(Rect box, Color color, float cornerRadius) {
    const Placement& p = state().placement;
    const bool upright = p.xy == 0 && p.yx == 0;
    // The white pixel has no fading edge, which suits only sides that run along the pixels. A
    // turned box gets the soft rim of rounded(), even with a radius of 0.
    if (cornerRadius > 0 || !upright) return rounded(box, color, cornerRadius, 0);
    piece(white(), box, {0, 0, 1, 1}, {color});
}

void Painter::frame(Rect box, Color color, float width, float cornerRadius) { rounded(box, color, cornerRadius, width); }

void Painter::disc(Vec2 centre, float radius, Color color) { rounded(Rect::around(centre, {2 * radius, 2 * radius}), color, radius, 0); }

void Painter::ring(Vec2 centre, float radius, float width, Color color, float amount) {
    if (amount >= 1) return rounded(Rect::around(centre, {2 * radius, 2 * radius}), color, radius, width);
    const float scale = pixelsPerUnit();
    if (amount <= 0 || scale <= 0) return;
    // The true disc, since radialPart() maps the image as a whole and keeps no corners apart. It
    // is drawn at its own size, pixel for pixel.
    const Image& image = roundedImage(radius * scale, width * scale, true);
    const auto side = static_cast<float>(image.width);
    radialPart(image, Rect::around(centre, {side / scale, side / scale}), {0, 0, side, side}, amount, {color});
}

void Painter::line(Vec2 from, Vec2 to, float width, Color color) {
    const Vec2 way = to - from;
    const float length = way.length();
    const Vec2 along = length > 0 ? way / length : Vec2{1, 0};
    const Within within(*this, Placement{along.x, along.y, -along.y, along.x, from.x, from.y, 0});
    // The round ends reach half a width beyond both points: length 10 and width 2 go from -1 to
    // 11. Without any length this leaves a dot.
    rounded({-width / 2, -width / 2, length + width, width}, color, width / 2, 0);
}

void Painter::softDisc(Vec2 centre, float radius, Color color, bool glows) {
    const Image& image = softImage();
    piece(image, Rect::around(centre, {2 * radius, 2 * radius}), {0, 0, static_cast<float>(image.width), static_cast<float>(image.height)}, {color, glows});
}

void Painter::text(std::string_view text, Rect box, const TextStyle& given) {
    if (text.empty() || given.size <= 0) return;
    TextStyle style = given;
    const TextLayout* layout = &layOut(text, style, box.width);
    // Twelve steps lead down to about 37 % of the size; a text still too large then is drawn as it
    // is.
    for (int tries = 0; style.shrinks && tries < 12 && (layout->extent.width > box.width || layout->extent.height > box.height); ++tries) {
        style.size *= 0.92f;
        layout = &layOut(text, style, box.width);
    }
    const TextExtent& extent = layout->extent;
    // Shares of the room left over: a centred text of 60 in a box of 100 starts at 20.
    const float across = style.align == Align::Left ? 0 : style.align == Align::Centre ? 0.5f : 1;
    const float down = style.verticalAlign == VerticalAlign::Top ? 0 : style.verticalAlign == VerticalAlign::Middle ? 0.5f : 1;
    const Vec2 corner{box.left + (box.width - extent.width) * across, box.top() - (box.height - extent.height) * down};

    const Placement& p = state().placement;
    const float scale = pixelsPerUnit();
    const bool upright = p.xy == 0 && p.yx == 0 && p.xx > 0 && p.yy < 0;
    const auto shown = style.shownLetters < 0 ? layout->letters.size() : std::min(layout->letters.size(), static_cast<std::size_t>(style.shownLetters));

    // One pass draws all letters, so that the outline of one can't cover the face of the letter
    // before it.
    const auto drawLetters = [&](float outlineWidth, Vec2 shift, bool tagged, Color color) {
        for (std::size_t i = 0; i < shown; ++i) {
            const TextLayout::Letter& l = layout->letters[i];
            if (l.letter == ' ') continue;
            const float wanted = l.size * scale;
            int pixels = std::max(4, static_cast<int>(std::lround(wanted)));
            // Large sizes go in quarter powers of two, rounded up: 100 takes 2 to the power of
            // 6.75, which is 108 pixels. A letter that grows therefore needs few images.
            if (pixels > largest_exact_letters) pixels = static_cast<int>(std::ceil(std::exp2(std::ceil(std::log2(wanted) * 4) / 4)));
            const int outline = outlineWidth > 0 ? std::max(1, static_cast<int>(std::lround(outlineWidth * static_cast<float>(pixels)))) : 0;
            const Glyph& glyph = glyphOf(l.letter, pixels, outline);
            if (glyph.image.width == 0) continue;

            const auto width = static_cast<float>(glyph.image.width), height = static_cast<float>(glyph.image.height);
            const Ink ink{tagged && l.hasOwnColor ? Color{l.color.r, l.color.g, l.color.b, l.color.a * color.a} : color};
            Vec2 pen = corner + Vec2{l.x, l.baseline} + shift;
            float unit = l.size / static_cast<float>(pixels);      // one pixel of the letter
            if (upright && pixels <= largest_exact_letters) {      // stands on whole pixels, so that it is sharp
                const Vec2 at = p.apply(pen);
                // Rounded on the screen and taken back into the space; a division is enough
                // because the placement doesn't turn.
                pen = {(std::round(at.x) - p.x) / p.xx, (std::round(at.y) - p.y) / p.yy};
                // One pixel of the glyph is now exactly one of the screen: where 20.3 was wanted,
                // the letter of 20 is drawn unstretched.
                unit = 1 / scale;
            }
            // glyph.top counts down from the baseline, the box counts up: a top of -20 and a
            // height of 24 end 4 pixels below it.
            piece(glyph.image, {pen.x + static_cast<float>(glyph.left) * unit, pen.y - (static_cast<float>(glyph.top) + height) * unit, width * unit, height * unit},
                  {0, 0, width, height}, ink);
        }
    };
    const Color outline = style.outline.withAlpha(style.outline.a * style.color.a);
    const bool outlined = style.outlineWidth > 0 && outline.a > 0;
    // From back to front: shadow, outline, letters. The shadow takes the outline's colour at 0.6
    // of its alpha and is lowered by 0.08 of the size that shrinking has left.
    if (style.shadow) drawLetters(outlined ? style.outlineWidth : 0, {0, -0.08f * style.size}, false, outline.withAlpha(outline.a * 0.6f));
    if (outlined) drawLetters(style.outlineWidth, {}, false, outline);
    drawLetters(0, {}, true, style.color);
}

}  // namespace engine
