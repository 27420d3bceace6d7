// Particles: dust, sparks, blood, smoke, rain, fire. They live without a screen too, since some of them report what they hit.
#pragma once
#include "engine/drawing/drawn.h"

#include <vector>

namespace engine {

// When a particle hits ground, walls or doors, every component of the object that has a method `onParticleCollision` is told.
class Particles : public Drawn {
public:
    // where from, how many
    bool emitting = true;
    float rate = 10;                    // a second
    int burst = 0;                      // at once, each time the object becomes active
    float duration = 0;                 // emission ends after so many seconds; 0: never
    Vec2 area;                          // size of the box that they start in
    int limit = 200;

    // how they fly
    float angle = 90, spread = 30;      // degrees, in the object's own directions: 90 is up, 180 spreads all around
    float speed = 0.3f, speedVariation = 0.3f;   // units a second; share of it that differs
    float pace = 1;                     // how fast time goes for them
    float gravity = 0, drag = 0;        // units a second squared (0.98 falls naturally here); share of speed lost in a second
    bool inWorld = true;                // else they move along with the object

    // how long and how they look
    float lifetime = 1, lifetimeVariation = 0.3f;
    Sprite sprite;                      // none: a soft disc
    Color color, endColor{1, 1, 1, 0};
    float size = 0.03f, endSize = -1;   // units; below 0: the same at the end
    float sizeVariation = 0.3f, spin = 0;        // degrees a second, either way
    float stretch = 0;                  // drawn longer along their way: seconds of flight (rain, sparks)
    bool glows = false;                 // adds its light to what is behind

    bool collides = false;
    float bounce = 0;                   // share of the speed kept after a hit; 0: it ends there

    void emit(int count);
    void clear();                       // takes away all that fly
    void play() { emitting = true; elapsed_ = 0; }
    void stop() { emitting = false; }   // those that fly go on
    int count() const { return static_cast<int>(flying_.size()); }

    Rect bounds() const override;
    void paint(Painter& painter) const override;
    void advance(float seconds) override;
    void onActivate() override;
    void onDeactivate() override;

    Particles() = default;
    Particles(const Particles& original) = default;

private:
    struct Particle {
        Vec2 at, velocity;
        float age, lifetime, size, turn, spin;
    };
    std::vector<Particle> flying_;
    float elapsed_ = 0, due_ = 0;
};

}  // namespace engine
