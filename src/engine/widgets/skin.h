// The interface's own colours and measures, shared by everything that draws itself.
#pragma once
#include "engine/core/math.h"

namespace engine::skin {

inline constexpr Color ink{0.114f, 0.078f, 0.075f};          // the dark of discs, grooves and windows
inline constexpr Color ring{0.910f, 0.839f, 0.706f, 0.85f};  // their light edge, knobs and marks
inline constexpr Color letters{0.957f, 0.902f, 0.784f};
inline constexpr Color faint{0.847f, 0.769f, 0.627f, 0.7f};  // hints
inline constexpr Color chosen{0.847f, 0.631f, 0.227f};       // what is on, filled or selected

inline constexpr float disc_opacity = 0.55f;
inline constexpr float panel_opacity = 0.94f;
inline constexpr float groove_opacity = 0.8f;
inline constexpr float ring_width = 3;
inline constexpr float frame_width = 4;
inline constexpr float panel_corner = 14;
inline constexpr float groove_edge = 2;      // how much of the dark groove is seen around a bar

}  // namespace engine::skin
