// What plays when it shows: shown already, it begins again.
#pragma once
#include "engine/core/object.h"
#include "engine/engine.h"

inline void restart(Ref<Object> thing) {
    thing->setOn(false);
    thing->setOn(true);
}
