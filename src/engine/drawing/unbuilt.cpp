// Waits for bodies and colliders.
#include "engine/core/not_built.h"
#include "engine/drawing/stage_private.h"

namespace engine {

Vec2 Camera::insideBorder(Vec2 centre) const { notBuilt("Camera::insideBorder"); return centre; }
bool meetsGround(Vec2 from, Vec2 way) { return notBuilt("meetsGround"); }

}  // namespace engine
