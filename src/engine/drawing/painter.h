// Painter: draws pictures, shapes and texts. The interface and the world use the same calls; only the space differs.
//
// In every space x grows to the right and y upward. The interface is laid out for a screen of 1280 x 720 whose middle is
// (0, 0); a window of another shape shows more at two of its sides (ask interfaceSize). It is drawn at the window's own
// resolution, whatever the scene's.
//
//     Painter::Within within(painter, object().placement());        // until the end of the block
//     painter.picture(icon, Rect::around({0, 0}, {64, 64}), {.color = tint, .fill = Fill::Radial, .amount = 0.3f});
//     painter.text("<color=#ffcc44>48!</color>", box, {.size = 30, .align = Align::Centre});
#pragma once
#include "engine/core/assets.h"
#include "engine/core/math.h"
#include "engine/drawing/text.h"

#include <span>
#include <string_view>
#include <vector>

namespace engine {

class DisplayList;
struct Image;

struct Rect {
    float left = 0, bottom = 0, width = 0, height = 0;

    static constexpr Rect around(Vec2 centre, Vec2 size) { return {centre.x - size.x / 2, centre.y - size.y / 2, size.x, size.y}; }
    constexpr float right() const { return left + width; }
    constexpr float top() const { return bottom + height; }
    constexpr Vec2 centre() const { return {left + width / 2, bottom + height / 2}; }
    constexpr Vec2 size() const { return {width, height}; }
    constexpr bool contains(Vec2 p) const { return p.x >= left && p.x < right() && p.y >= bottom && p.y < top(); }
    constexpr Rect grown(float by) const { return {left - by, bottom - by, width + 2 * by, height + 2 * by}; }
    constexpr bool operator==(const Rect&) const = default;
};

enum class Fill { Whole, FromLeft, FromRight, FromBottom, FromTop, Radial };   // radial: clockwise from the top

struct PictureStyle {
    Color color;                 // multiplies the picture's own colours
    Look look = Look::Normal;
    Fill fill = Fill::Whole;
    float amount = 1;            // how much of it is filled, 0 to 1
    float edge = 0;              // above 0: a frame whose edges of so many picture pixels keep their size while the middle stretches
    Vec2 tiles{1, 1};            // so many of it side by side and on top of one another, without seams
    bool keepsShape = false;     // fits into the box instead of filling it
    bool mirrored = false;
    bool glows = false;          // adds its light to what is behind
};

class Painter {
public:
    Painter(DisplayList& list, const Placement& spaceToPixels, Vec2 pixels);

    void picture(Sprite sprite, Rect box, const PictureStyle& style = {});
    void rect(Rect box, Color color, float cornerRadius = 0);
    void frame(Rect box, Color color, float width, float cornerRadius = 0);    // inside the box's edge
    void disc(Vec2 centre, float radius, Color color);
    void ring(Vec2 centre, float radius, float width, Color color, float amount = 1);   // inside the radius; part of it: clockwise from the top
    void line(Vec2 from, Vec2 to, float width, Color color);
    void softDisc(Vec2 centre, float radius, Color color, bool glows = false);   // fades to its edge: dust, sparks, light
    void text(std::string_view text, Rect box, const TextStyle& style = {});

    // Everything drawn while a Within lives is placed, faded or cut off by it as well.
    class Within {
    public:
        Within(Painter& painter, const Placement& placement, float alpha = 1);
        Within(Painter& painter, Rect clip);      // cut off outside of the box (upright in the window)
        ~Within();
        Within(const Within&) = delete;

    private:
        Painter& painter_;
    };

    float pixelsPerUnit() const;          // how large one unit of the present space is drawn

private:
    friend class Stage;
    friend class Darkness;
    friend class Ribbon;
    struct State {
        Placement placement;              // to pixels, y downward
        float alpha = 1;
        float left, top, right, bottom;   // in pixels, y downward: what lies outside is cut off
        int firstMask = 0, maskCount = 0;
        bool insideMasks = false;
    };
    struct Corner { Vec2 at, of; };       // in the present space; in the image, in its pixels
    struct Ink { Color color; bool glows = false; };
    void polygon(const Image& image, std::span<const Corner> corners, Ink ink);   // three or four
    void piece(const Image& image, Rect box, Rect part, Ink ink);                 // `part` counts y downward, as images do
    void piece(const Image& image, Vec2 upperLeft, Vec2 lowerRight, Rect part, Ink ink);   // neighbours with the very same edge leave no gap
    void stretchedFrame(const Image& image, Rect box, float edgeOfBox, float edgeOfImage, float rim, Ink ink);
    void radialPart(const Image& image, Rect box, Rect part, float amount, Ink ink);
    void tiled(const Image& image, Rect box, Vec2 tiles, Ink ink);
    void rounded(Rect box, Color color, float radius, float width);
    State& state() { return states_.back(); }

    DisplayList& list_;
    std::vector<State> states_;
};

constexpr Vec2 interface_reference{1280, 720};
Vec2 interfaceSize();                     // the part of the interface's space that the window shows: 1280 x 720 or more
Vec2 windowToInterface(Vec2 pixel);       // mouse and touches (y downward) to the interface's space

}  // namespace engine
