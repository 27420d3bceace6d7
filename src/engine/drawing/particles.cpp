/*
 * Moves, draws and ends short-lived particles that one object sends out. Activation empties the
 * list and may release a burst; after that advance() ages and moves them, drops those whose time
 * is over and sends out new ones, while paint() only reads what advance() left. Positions and
 * velocities are in the world or in the object's own space, depending on inWorld, and emission,
 * collision, bounds and painting must agree on which.
 */
#include "engine/drawing/particles.h"

#include "engine/core/events.h"
#include "engine/core/object.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/ribbon.h"
#include "engine/drawing/stage_private.h"

#include <random>

namespace engine {

namespace {

constexpr float degree = static_cast<float>(M_PI) / 180;
constexpr float lies_still = 0.2f;   // units a second: slower ones touch the ground in every frame, and fall no more

// Their own source of chance: what is only seen must never change how the game goes on.
float between(float least, float most) {
    // One source serves all particles of the game. It yields 1 up to its max, so taking 1 off both
    // makes the share run from 0 to 1, both ends included.
    static std::minstd_rand source;
    return least + (most - least) * static_cast<float>(source() - 1) / static_cast<float>(std::minstd_rand::max() - 1);
}
float around(float value, float variation) { return value * between(1 - variation, 1 + variation); }

}  // namespace

void Particles::onActivate() {
    clear();
    elapsed_ = due_ = 0;
    Drawn::onActivate();
    if (emitting) emit(burst);
}

void Particles::onDeactivate() {
    clear();
    Drawn::onDeactivate();
}

void Particles::clear() { flying_.clear(); }

void Particles::emit(int count) {
    const Placement& own = object().placement();
    // What goes beyond the limit is dropped, not made up for later.
    for (; count > 0 && this->count() < limit; --count) {
        const float direction = (angle + between(-spread, spread)) * degree;
        Vec2 at{between(-0.5f, 0.5f) * area.x, between(-0.5f, 0.5f) * area.y};
        Vec2 velocity = Vec2{std::cos(direction), std::sin(direction)} * around(speed, speedVariation);
        if (inWorld) {
            at = own.apply(at);
            velocity = own.direction(velocity);
        }
        // The floor of 0.01 seconds keeps paint() from dividing by a lifetime of zero.
        flying_.push_back({at, velocity, 0, std::max(0.01f, around(lifetime, lifetimeVariation)), between(1 - sizeVariation, 1 + sizeVariation),
                           spin != 0 ? between(0, 360) : 0, between(-spin, spin)});
    }
}

void Particles::advance(float seconds) {
    seconds *= pace;
    // Never below 0, or a long frame with strong drag would turn the flight around. With drag 0.5
    // and 0.1 seconds, 0.95 of the speed is kept.
    const float kept = std::max(0.f, 1 - drag * seconds);
    int hits = 0;
    for (Particle& p : flying_) {
        p.age += seconds;
        p.turn += p.spin * seconds;
        p.velocity.y -= gravity * seconds;
        p.velocity *= kept;
        const Vec2 step = p.velocity * seconds;
        if (collides && step.length() > 0) {
            // The ground is looked for in the world, so particles that move with the object are
            // converted for the question only.
            const Vec2 from = inWorld ? p.at : object().placement().apply(p.at);
            const Vec2 way = inWorld ? step : object().placement().direction(step);
            if (meetsGround(from, way)) {
                if (bounce <= 0 || p.velocity.length() > lies_still) ++hits;
                if (bounce <= 0) p.age = p.lifetime;
                p.velocity = {p.velocity.x * bounce, std::abs(p.velocity.y) * bounce};
                // After a hit the step is left out: the particle stays in front of the ground and
                // moves on with its new velocity in the next frame.
                continue;
            }
        }
        p.at += step;
    }
    std::erase_if(flying_, [](const Particle& p) { return p.age >= p.lifetime; });

    elapsed_ += seconds;
    if (emitting && (duration <= 0 || elapsed_ <= duration)) {
        // Fractions are carried over: at a rate of 10, a frame of 0.25 seconds makes 2.5 due,
        // sends out 2 and leaves 0.5.
        due_ += rate * seconds;
        const int now = static_cast<int>(due_);
        due_ -= static_cast<float>(now);
        emit(now);
    }
    // The object may end in this report, so it comes last.
    if (hits > 0) callMethod(Ref<Entity>(&object()), "onParticleCollision");
}

Rect Particles::bounds() const {
    if (flying_.empty()) return {};
    Vec2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
    for (const Particle& p : flying_) {
        least = {std::min(least.x, p.at.x), std::min(least.y, p.at.y)};
        most = {std::max(most.x, p.at.x), std::max(most.y, p.at.y)};
    }
    const Rect box = Rect{least.x, least.y, most.x - least.x, most.y - least.y}.grown(std::max(size, endSize) * (1 + sizeVariation));
    return inWorld ? box : boundsOf(object().placement(), box);
}

void Particles::paint(Painter& painter) const {
    const Painter::Within within(painter, inWorld ? Placement{} : object().placement());
    for (const Particle& p : flying_) {
        const float share = p.age / p.lifetime, large = lerp(size, endSize < 0 ? size : endSize, share) * p.size;
        const Color now = lerp(color, endColor, share);
        if (now.a <= 0 || large <= 0) continue;
        if (stretch > 0) {
            const Vec2 tail = p.velocity * stretch;   // widest close to its head, and pointed
            // With stretch 0.1 and a speed of 2, the streak is 0.2 long and widest 0.05 behind its
            // head.
            const Ribbon::Knot streak[] = {{p.at - tail, 0, now}, {p.at - tail * 0.25f, large, now}, {p.at, 0, now}};
            Ribbon::paint(painter, streak, glows);
            continue;
        }
        if (!sprite) {
            painter.softDisc(p.at, large / 2, now, glows);
            continue;
        }
        const float c = std::cos(p.turn * degree), s = std::sin(p.turn * degree);
        const Painter::Within own(painter, Placement{c, s, -s, c, p.at.x, p.at.y, 0});
        painter.picture(sprite, Rect::around({}, {large, large}), {.color = now, .keepsShape = true, .glows = glows});
    }
}

}  // namespace engine
