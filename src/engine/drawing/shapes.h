// What nobody sees: colliders, and how far blows reach. A script says `shapes on`, and its pictures show them.
#pragma once
#include "engine/drawing/painter.h"

namespace engine {

class Shapes {
public:
    static void show(bool shown);
    static void reach(Vec2 from, Vec2 to);            // what strikes tells where it looked for somebody; unseen it costs nothing
    static void reach(Vec2 centre, float radius);
    static void paint(Painter& painter, Rect view);
};

}  // namespace engine
