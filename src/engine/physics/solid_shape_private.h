// Outlines as Box2D wants them, in its own measures.
#pragma once
#include "engine/physics/outline.h"

#include <box2d/box2d.h>

#include <memory>

namespace engine {

constexpr float box2d_scale = 10;   // the world is small for Box2D (a person is 0.3 high): inside, everything is ten times as large

inline b2Vec2 toBox2d(Vec2 v) { return {v.x * box2d_scale, v.y * box2d_scale}; }
inline Vec2 fromBox2d(const b2Vec2& v) { return {v.x / box2d_scale, v.y / box2d_scale}; }

// None for an outline too thin to stand on. Ground may have dents and any number of corners; what moves is taken without dents.
std::unique_ptr<b2Shape> solidShape(const Outline& outline, bool moves);

// Gives a fixture a new shape where it is, so that its contacts last. False when the new shape is of another kind.
bool reshape(b2Fixture& fixture, const b2Shape& shape);

}  // namespace engine
