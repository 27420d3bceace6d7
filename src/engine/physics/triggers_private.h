// Who is inside which trigger, and who came and went.
#pragma once
#include "engine/physics/layers.h"

namespace engine {

class Places;
class Reports;
struct PlacedCollider;

// Compares with the last time, and reports those who left before those who came: whoever goes from one area
// straight into the next has left the first when the second welcomes him.
void updateTriggers(Places& places, const LayerTable& layers, Reports& reports);

// For one that stops working: it leaves all triggers, and all leave it.
void leaveTriggers(PlacedCollider& placed, Reports& reports);

}  // namespace engine
