// Places, directions and colours. Results are 32-bit floats throughout, as the game's rules expect.
#pragma once
#include <cmath>
#include <cstdint>

namespace engine {

// Small value types for places, colours and affine maps, with arithmetic by component and exact
// comparison of floats. A Vec2 turns into a Vec3 of depth 0 by itself, while the way back has to
// be asked for with xy(). Placement carries points and directions from an object's own coordinates
// into those of its parent, and chains of them lead up to the world.
struct Vec3;

struct Vec2 {
    float x = 0, y = 0;

    constexpr Vec2() = default;
    constexpr Vec2(float x, float y) : x(x), y(y) {}

    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator*(float k) const { return {x * k, y * k}; }
    constexpr Vec2 operator/(float k) const { return {x / k, y / k}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2& operator+=(Vec2 o) { x += o.x; y += o.y; return *this; }
    constexpr Vec2& operator-=(Vec2 o) { x -= o.x; y -= o.y; return *this; }
    constexpr Vec2& operator*=(float k) { x *= k; y *= k; return *this; }
    constexpr bool operator==(const Vec2&) const = default;

    float length() const { return std::sqrt(x * x + y * y); }
    // (3, 4) becomes (0.6, 0.8). The zero vector has no direction and stays zero, which avoids a
    // division by 0.
    Vec2 normalized() const { const float l = length(); return l > 0 ? *this / l : Vec2{}; }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;

    constexpr Vec3() = default;
    constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}

    constexpr Vec2 xy() const { return {x, y}; }
    constexpr Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
    constexpr Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
    constexpr Vec3 operator*(float k) const { return {x * k, y * k, z * k}; }
    constexpr bool operator==(const Vec3&) const = default;
};

inline float distance(Vec2 a, Vec2 b) { return (a - b).length(); }
inline float dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
template <class T> T lerp(T from, T to, float share) { return from + (to - from) * share; }

struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    constexpr Color() = default;
    constexpr Color(float r, float g, float b, float a = 1) : r(r), g(g), b(b), a(a) {}
    constexpr Color withAlpha(float alpha) const { return {r, g, b, alpha}; }
    // Sums and products aren't clamped and may leave 0..1. Alpha is treated like the colours, so a
    // factor of 0.5 halves the opacity too.
    constexpr Color operator+(Color o) const { return {r + o.r, g + o.g, b + o.b, a + o.a}; }
    constexpr Color operator-(Color o) const { return {r - o.r, g - o.g, b - o.b, a - o.a}; }
    constexpr Color operator*(float k) const { return {r * k, g * k, b * k, a * k}; }
    constexpr Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr bool operator==(const Color&) const = default;
};

// The place of an object in the world or in its parent: a 2D affine map and a depth.
struct Placement {
    // A quarter turn at scale 1 gives xx = 0, xy = 1, yx = -1, yy = 0.
    float xx = 1, xy = 0, yx = 0, yy = 1;   // columns: where the own x and y axes point
    float x = 0, y = 0, z = 0;

    Vec2 apply(Vec2 p) const { return {xx * p.x + yx * p.y + x, xy * p.x + yy * p.y + y}; }
    Vec2 direction(Vec2 d) const { return {xx * d.x + yx * d.y, xy * d.x + yy * d.y}; }
    // The right side is applied first, so parent * local yields the child's place.
    Placement operator*(const Placement& inner) const;
    Placement inverse() const;
};

}  // namespace engine
