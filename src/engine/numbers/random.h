// The game's one source of chance. The same seed gives the same game, and a test can say what is drawn next.
#pragma once
#include "engine/core/math.h"

#include <cstdint>
#include <initializer_list>
#include <vector>

namespace engine {

class Random {
public:
    static int whole(int from, int to);              // both ends included
    static int below(int bound);                     // from 0 up to, but not including, the bound
    static int below(int from, int bound);           // the same from `from` on; `from` itself when nothing lies between
    static float real(float from, float to);         // both ends included
    static Vec2 inCircle();                          // radius 1
    static Vec3 inSphere();                          // radius 1

    // One of them, each equally likely; nothing from an empty list.
    template <class T> static T pick(const std::vector<T>& list) {
        return list.empty() ? T{} : list[static_cast<std::size_t>(below(static_cast<int>(list.size())))];
    }

    static void seed(std::uint64_t seed);

    // The next draws give these numbers, in order: the number itself, or the index of a pick. A point takes one number
    // for each axis. A number that the draw could not give throws, so that no test scripts the impossible.
    static void scriptNext(std::initializer_list<double> draws);
    static std::size_t scriptedLeft();
    static void clearScript();
};

}  // namespace engine
