/*
 * Keeps, for pairs with a trigger in them, who overlaps whom, and reports the changes.
 * updateTriggers lets the triggers look at what is near them, takes out at once who has left, and
 * enters the arrivals when all have looked. A pair stands in the lists of both sides, so it must
 * go in and out of both together.
 */
#include "engine/physics/triggers_private.h"

#include "engine/physics/places_private.h"
#include "engine/physics/reports_private.h"

#include <algorithm>

namespace engine {
namespace {

unsigned mark = 0;   // tells apart, during one look at one trigger, who was inside, who still is, and the rest

// Of two triggers the older one looks.
bool looksAt(const PlacedCollider& trigger, const PlacedCollider& other) { return !other.form.trigger || trigger.number < other.number; }

// The other must be in the list; the last entry fills its gap, so the order is not kept.
void forget(PlacedCollider& one, PlacedCollider& other) {
    auto at = std::ranges::find(one.overlapping, &other);
    *at = one.overlapping.back();
    one.overlapping.pop_back();
}

struct Arrival {
    PlacedCollider *trigger, *other;
};

void look(PlacedCollider& trigger, Places& places, LayerMask seen, Reports& reports, std::vector<Arrival>& arrivals) {
    mark += 2;
    // If these are 2 and 3, the next look has 4 and 5: old marks match nothing and need no
    // clearing.
    const unsigned was_inside = mark, is_inside = mark + 1;
    for (PlacedCollider* other : trigger.overlapping) other->mark = was_inside;

    if (trigger.takesPart()) {
        places.forEachNear(trigger.outline.bounds(), seen, [&](PlacedCollider& other) {
            if (!looksAt(trigger, other) || &trigger == &other || !other.takesPart() || trigger.movesWith(other)) return;
            const bool was = other.mark == was_inside;
            // When neither has changed, the earlier answer stands and the outlines are not
            // compared.
            const bool is = trigger.changed || other.changed ? trigger.outline.overlaps(other.outline) : was;
            if (!is) return;
            other.mark = is_inside;
            if (!was) arrivals.push_back({&trigger, &other});
        });
    }

    // Backwards, because forget moves the last entry into the gap, and from this end that one has
    // already been looked at. A younger trigger skips an older one here, since their pair is for
    // the older to settle.
    for (std::size_t i = trigger.overlapping.size(); i-- > 0;) {
        PlacedCollider& other = *trigger.overlapping[i];
        if (other.mark != was_inside || !looksAt(trigger, other)) continue;
        reports.left(trigger.collider, other.collider);
        forget(trigger, other);
        forget(other, trigger);
    }
}

}  // namespace

void updateTriggers(Places& places, const LayerTable& layers, Reports& reports) {
    std::vector<Arrival> arrivals;
    places.forEach([&](PlacedCollider& placed) {
        if (!placed.form.trigger) return;
        const LayerMask seen = layers.metBy(placed.layer);
        if (placed.changed || places.haveChanged(seen)) look(placed, places, seen, reports, arrivals);
    });
    places.settle();

    // Sorted by number, so that the order of the reports does not depend on where the colliders
    // lie.
    std::ranges::sort(arrivals, [](const Arrival& a, const Arrival& b) {
        return a.trigger->number != b.trigger->number ? a.trigger->number < b.trigger->number : a.other->number < b.other->number;
    });
    for (const Arrival& arrival : arrivals) {
        arrival.trigger->overlapping.push_back(arrival.other);
        arrival.other->overlapping.push_back(arrival.trigger);
        reports.entered(arrival.trigger->collider, arrival.other->collider);
    }
}

void leaveTriggers(PlacedCollider& placed, Reports& reports) {
    // forget shortens only the other's list; the one gone through here stays whole until the end.
    for (PlacedCollider* other : placed.overlapping) {
        reports.left(placed.collider, other->collider);
        forget(*other, placed);
    }
    placed.overlapping.clear();
}

}  // namespace engine
