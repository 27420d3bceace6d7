/*
 * Chains and inverts placements: axes and origin as an affine map, depth by plain addition,
 * untouched by scale and rotation.
 */
#include "engine/core/math.h"

namespace engine {

Placement Placement::operator*(const Placement& inner) const {
    Placement result;
    const Vec2 x_axis = direction({inner.xx, inner.xy}), y_axis = direction({inner.yx, inner.yy}), origin = apply({inner.x, inner.y});
    result.xx = x_axis.x;
    result.xy = x_axis.y;
    result.yx = y_axis.x;
    result.yy = y_axis.y;
    result.x = origin.x;
    result.y = origin.y;
    result.z = z + inner.z;
    return result;
}

Placement Placement::inverse() const {
    const float determinant = xx * yy - yx * xy;
    // A scale of 0 on one axis flattens the plane, which can't be undone; the identity stands in
    // for the inverse.
    if (determinant == 0) return {};
    Placement result;
    result.xx = yy / determinant;
    result.xy = -xy / determinant;
    result.yx = -yx / determinant;
    result.yy = xx / determinant;
    const Vec2 origin = result.direction({x, y});
    result.x = -origin.x;
    result.y = -origin.y;
    result.z = -z;
    return result;
}

}  // namespace engine
