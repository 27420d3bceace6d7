/*
 * Keeps the active colliders in one row per layer, each row sorted by left edge for quick
 * searches. A refresh places anew what has moved, by comparing each object's count of moves with
 * the one noted last, and then restores the order. Changes of settings, layers and bodies are
 * taken over at set moments. Marks on rows and colliders tell what has changed until settle()
 * clears them.
 */
#include "engine/physics/places_private.h"

#include "engine/physics/triggers_private.h"

#include <algorithm>

namespace engine {

Outline outlineOf(const ColliderForm& form, const Placement& placement) {
    Outline outline;
    switch (form.shape) {
        case ColliderShape::Circle:
            outline.round = true;
            outline.centre = placement.apply(form.offset);
            // A circle stays a circle under uneven scaling and takes the larger scale: radius 0.5
            // scaled by 2 and 3 becomes 1.5. Mirroring does not matter to the lengths.
            outline.radius = form.radius * std::max(std::hypot(placement.xx, placement.xy), std::hypot(placement.yx, placement.yy));
            break;
        case ColliderShape::Box: {
            const Vec2 half = form.size * 0.5f;
            // The corners go around the box, since neighbours in the list form the edges.
            for (Vec2 corner : {Vec2{-half.x, -half.y}, Vec2{half.x, -half.y}, half, Vec2{-half.x, half.y}})
                outline.corners.push_back(placement.apply(form.offset + corner));
            break;
        }
        case ColliderShape::Polygon:
            for (Vec2 point : form.points) outline.corners.push_back(placement.apply(form.offset + point));
            // Without points the outline still needs a place, or its bounds would lie at the
            // world's origin.
            if (outline.corners.empty()) outline.centre = placement.apply(form.offset);
            break;
    }
    return outline;
}

// --- who is there

void Places::add(Collider& collider) {
    collider.placed_ = std::make_unique<PlacedCollider>(collider);
    PlacedCollider& placed = *collider.placed_;
    placed.layer = placed.object.layer();
    // A copy of the settings, by which readForm() later notices that somebody has written to the
    // collider.
    placed.form = collider;
    Row& row = rows_[static_cast<std::size_t>(placed.layer)];
    filled_.add(placed.layer);
    // The box is still empty. One less than the present count of moves can't match, so the next
    // refresh is sure to place the collider.
    row.entries.push_back({0, 0, 0, 0, &placed.object, placed.object.moves() - 1, &placed});
    row.unsorted = true;
}

// Looks in the row under which the collider was filed, as its object may have changed layer since.
// The last line deletes `placed`, so callers must not touch it afterwards.
void Places::remove(PlacedCollider& placed) {
    std::erase_if(rows_[static_cast<std::size_t>(placed.layer)].entries, [&placed](const Entry& e) { return e.placed == &placed; });
    placed.collider.placed_.reset();
}

void Places::add(SimulatedBody& body) {
    bodies_[&body.object] = &body;
    bodiesChanged_ = true;
}

void Places::remove(SimulatedBody& body) {
    // If another body has been entered for the same object in the meantime, that one stays.
    if (auto at = bodies_.find(&body.object); at != bodies_.end() && at->second == &body) bodies_.erase(at);
    bodiesChanged_ = true;
}

// Goes from the object itself upward and takes the first body it meets; null means that the
// collider belongs to none.
SimulatedBody* Places::bodyOf(const Object& object) const {
    for (const Object* at = &object; at; at = at->parent())
        if (auto found = bodies_.find(at); found != bodies_.end()) return found->second;
    return nullptr;
}

// --- where they are

void Places::place(Entry& entry) {
    PlacedCollider& placed = *entry.placed;
    placed.outline = outlineOf(placed.form, entry.object->placement());
    placed.body = bodyOf(*entry.object);
    placed.changed = true;
    const Bounds bounds = placed.outline.bounds();
    const Vec2 low = bounds.low(), high = bounds.high();
    entry.left = low.x;
    entry.bottom = low.y;
    entry.right = high.x;
    entry.top = high.y;
    // Noted so that refresh() leaves the entry alone until the object moves again.
    entry.moves = entry.object->moves();
}

// True when the settings differ from the copy, which is then renewed. The caller must place the
// entry afterwards, as its outline is still the old one.
bool Places::readForm(Entry& entry) {
    PlacedCollider& placed = *entry.placed;
    if (placed.form == placed.collider) return false;
    placed.form = placed.collider;
    // Puts the count out of step on purpose, so that the solid part counts as left behind even if
    // the object has not moved.
    placed.solidMoves = entry.object->moves() - 1;
    return true;
}

void Places::refresh(Row& row) {
    bool moved = false;
    for (Entry& entry : row.entries)
        // Code adds a collider first and says then what it is like.
        if ((row.unsorted && readForm(entry)) || entry.moves != entry.object->moves()) {
            place(entry);
            moved = true;
        }
    // `unsorted` matters even if nobody has moved: entries that came from another layer stand at
    // the end of the row.
    if (!moved && !row.unsorted) return;

    const auto fromTheLeft = [](const Entry& a, const Entry& b) { return a.left != b.left ? a.left < b.left : a.placed->number < b.placed->number; };
    if (row.unsorted) {
        std::ranges::sort(row.entries, fromTheLeft);
    } else {   // from step to step hardly anybody passes anybody
        // Insertion sort, which costs little on a row that is nearly in order. With left edges 1,
        // 4, 3 the 3 is lifted out, the 4 moves one to the right and the 3 goes in its place.
        for (std::size_t i = 1; i < row.entries.size(); ++i) {
            if (!fromTheLeft(row.entries[i], row.entries[i - 1])) continue;
            const Entry entry = row.entries[i];
            std::size_t to = i;
            for (; to > 0 && fromTheLeft(entry, row.entries[to - 1]); --to) row.entries[to] = row.entries[to - 1];
            row.entries[to] = entry;
        }
    }
    // Bounds a search by left edge: with a widest entry of 3, nothing that begins left of 7 can
    // reach 10. It is computed anew because entries also shrink or leave.
    row.widest = 0;
    for (const Entry& entry : row.entries) row.widest = std::max(row.widest, entry.right - entry.left);
    row.unsorted = false;
    row.changed = true;
}

void Places::refresh(LayerMask layers) {
    // Comes first, so that entries are already in their new rows when the rows asked for are
    // refreshed below.
    if (layersChanged_) sortIntoLayers();
    // A body that comes or goes changes the owner of colliders below it, though none of them has
    // moved.
    if (bodiesChanged_) {
        forEach([this](PlacedCollider& placed) { placed.body = bodyOf(placed.object); });
        bodiesChanged_ = false;
    }
    // Each round takes the lowest layer left and clears its bit: layers 2 and 3 (binary 1100) give
    // 2, then 3.
    for (std::uint32_t bits = layers.bits & filled_.bits; bits; bits &= bits - 1) refresh(rows_[static_cast<std::size_t>(std::countr_zero(bits))]);
}

void Places::sortIntoLayers() {
    layersChanged_ = false;
    // Gathered first and filed afterwards, so that no row grows while it or a later one is still
    // being searched.
    std::vector<Entry> movers;
    for (Row& row : rows_) {
        std::erase_if(row.entries, [&](const Entry& entry) {
            if (entry.placed->layer == entry.object->layer()) return false;
            movers.push_back(entry);
            row.changed = true;
            return true;
        });
    }
    for (Entry& entry : movers) {
        entry.placed->layer = entry.object->layer();
        entry.placed->changed = true;
        Row& row = rows_[static_cast<std::size_t>(entry.placed->layer)];
        filled_.add(entry.placed->layer);
        row.entries.push_back(entry);
        row.unsorted = true;
    }
}

void Places::noticeSettings(Reports& reports) {
    for (Row& row : rows_)
        for (Entry& entry : row.entries) {
            PlacedCollider& placed = *entry.placed;
            // Read now, because readForm() overwrites it.
            const bool was_trigger = placed.form.trigger;
            if (readForm(entry)) {
                // What it touched in its old role no longer holds, so a collider that turns from
                // trigger to solid, or back, leaves its triggers first.
                if (placed.form.trigger != was_trigger) leaveTriggers(placed, reports);
                place(entry);
                // New settings can shift the left edge. The next refresh sorts the row and marks
                // it as changed.
                row.unsorted = true;
            }
            // Whether a collider takes part can change without a move or a new form, so it is
            // compared on its own.
            if (placed.takesPart() != placed.tookPart) {
                placed.tookPart = !placed.tookPart;
                placed.changed = row.changed = true;
            }
        }
}

bool Places::haveChanged(LayerMask layers) const {
    for (std::uint32_t bits = layers.bits & filled_.bits; bits; bits &= bits - 1)
        if (rows_[static_cast<std::size_t>(std::countr_zero(bits))].changed) return true;
    return false;
}

// Ends a round of changes: from here on, haveChanged() tells only of what comes later.
void Places::settle() {
    for (Row& row : rows_) {
        if (!row.changed) continue;
        row.changed = false;
        for (Entry& entry : row.entries) {
            entry.placed->changed = false;
            // Takes the count noted when the entry was last placed, not the object's present one,
            // so a move made since then still shows.
            entry.placed->solidMoves = entry.moves;   // its solid part has moved along
        }
    }
}

}  // namespace engine
