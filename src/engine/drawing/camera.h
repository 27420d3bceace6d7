// Camera: what of the world is seen. It follows a target, stays inside a border and shakes; each part can be switched.
// While game time stands still it only goes to a new target, and no wider window shows what lies behind the border.
#pragma once
#include "engine/core/component.h"
#include "engine/drawing/painter.h"
#include "engine/physics/layers.h"

namespace engine {

class Collider;

class Camera : public Component {
public:
    float size = 0.65f;                    // half the height of the view, in units of the world

    bool moves = true;                     // off: stays where it is, whatever the parts below want
    bool follows = true;
    Ref<Object> target;
    Vec2 damping{1, 1};                    // about the seconds it takes to catch up; 0: at once
    Vec2 targetOnScreen{0.5f, 0.75f};      // shares of the view from its left and top: the target stands low in it

    bool bordered = true;
    Ref<Collider> border;                  // the view stays inside this shape
    float deeper = 0;                      // so far it may reach below the border: a window hides that

    LayerMask hidden;                      // what lies on these layers isn't drawn

    bool shakes = true;
    float noiseStrength = 0, noiseFrequency = 0;

    void follow(Ref<Object> newTarget);    // and be there at once

    Rect view() const;                     // the part of the world that is seen
    Vec2 worldToScreen(Vec2 point) const;  // into the interface's space (its middle is 0 0)
    bool sees(Rect box) const;
    float belowBorder() const;             // how far it does

    static Ref<Camera> main();             // the one that works; the newest, should there be several

    void onActivate() override;
    void onDeactivate() override;

    Camera() = default;
    Camera(const Camera& original) = default;
    ~Camera() override;

private:
    friend class Drawing;
    void advance(float seconds);
    Vec2 insideBorder(Vec2 centre) const;
    Vec2 wanted() const;

    Vec2 steady_, shaken_;                 // without and with the shake
    Vec2 window_;
    float noiseTime_ = 0;
    bool jumps_ = true;
};

// Backgrounds: farther things move slower than the camera passes.
class Parallax : public Component {
public:
    Vec2 distance{0.5f, 0};                // across and up: 0 stands in the world like any wall, 1 moves along with the camera like the sky
    Vec2 centre;                           // the camera's place at which it stands where it was put
    float edge = 0;                        // where a view reaches farther than usual: -1 sinks with its lower edge, 1 rises with the upper one

    void onActivate() override;
    void onDeactivate() override;

    Parallax() = default;
    Parallax(const Parallax& original) = default;
    ~Parallax() override;

private:
    friend class Drawing;
    void shift(const Camera& camera);
    Vec2 shifted_;
};

}  // namespace engine
