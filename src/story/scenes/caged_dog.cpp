#include "engine/core/not_built.h"
#include "story/scenes/power_hall.h"

void Interact_Custom01::GainKey() { notBuilt("Interact_Custom01::GainKey"); }
void Interact_Custom01::GainKeyCard() { notBuilt("Interact_Custom01::GainKeyCard"); }
void Interact_Custom01::OpenWarehouse() { notBuilt("Interact_Custom01::OpenWarehouse"); }
void Interact_Custom01::FakeDoggyLookAtPlayer() { notBuilt("Interact_Custom01::FakeDoggyLookAtPlayer"); }
void Interact_Custom01::CardCheck() { notBuilt("Interact_Custom01::CardCheck"); }
void Interact_Custom01::OpenCage() { notBuilt("Interact_Custom01::OpenCage"); }
