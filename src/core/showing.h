// Things of a scene that come and go. Not every scene and not every body has all of them: where there is none, nothing happens.
#pragma once
#include "engine/core/object.h"
#include "engine/engine.h"

inline void show(const Ref<Object>& thing, bool on = true) {
    if (thing) thing->setOn(on);
}
inline void hide(const Ref<Object>& thing) { show(thing, false); }

// What plays when it shows: shown already, it begins again. This one must be there.
inline void restart(Ref<Object> thing) {
    thing->setOn(false);
    thing->setOn(true);
}
