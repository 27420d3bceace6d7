// The layers by name, and the sets of them that most searches ask for. data/layers.txt tells what each is for and has the same numbers;
// a test compares the two.
#pragma once
#include "engine/physics/layers.h"

namespace engine {

namespace Layer {
constexpr int Default = 0, Units = 8, Ground = 9, Detectors = 10, Thrown = 11, Cover = 12, Reach = 13, Zones = 17, Triggers = 19,
              Throwables = 22, Throwables2 = 23, Debris = 24, Far_ground = 25, Signs = 28;
}

constexpr LayerMask unit_layers{Layer::Units};
constexpr LayerMask near_ground{Layer::Ground};                       // the floors, walls and doors where people walk
constexpr LayerMask solid_layers{Layer::Ground, Layer::Far_ground};   // all floors, walls and doors

}  // namespace engine
