#include "engine/core/not_built.h"
#include "story/scenes/field_hospital.h"

void NG_Script::Install() { notBuilt("NG_Script::Install"); }
