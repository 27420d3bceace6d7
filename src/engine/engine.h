// What a game header needs of the layer: objects, references, routines, and the names of everything that is drawn, heard or pressed.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/component.h"
#include "engine/core/events.h"
#include "engine/core/math.h"
#include "engine/core/ref.h"
#include "engine/core/routine.h"
#include "engine/core/shared.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Object;
// bodies
class Body;
class Collider;
// pictures
class Animator;
class Camera;
class Darkness;
class Light;
class Line;
class Particles;
class SpriteMask;
class SpriteRenderer;
class Trail;
class WorldText;
// sounds
class SoundMixer;
class SoundSource;
// widgets
class Button;
class Canvas;
class Dropdown;
class InputField;
class Joystick;
class Label;
class Layout;
class Picture;
class PointerTarget;
class ScrollView;
class Slider;
class Toggle;
class Widget;
struct PointerEvent;

}  // namespace engine

using namespace engine;
