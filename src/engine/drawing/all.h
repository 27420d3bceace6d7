// Everything that can be drawn.
#pragma once
#include "engine/drawing/camera.h"
#include "engine/drawing/darkness.h"
#include "engine/drawing/drawing.h"
#include "engine/drawing/lines.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/drawing/world_text.h"
