// Where every working collider is: one list a layer, from left to right, since the world is long and low.
#pragma once
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/layers.h"

#include <array>
#include <bit>
#include <unordered_map>
#include <vector>

class b2Body;
class b2Fixture;

namespace engine {

class Reports;

// What the physics keeps of a body while it works.
struct SimulatedBody {
    explicit SimulatedBody(Body& body) : body(body), object(body.object()) {}
    bool takesPart() const { return body.simulated; }

    Body& body;
    Object& object;
    b2Body* solid = nullptr;
    Vec2 position;                  // as last read from or written to the object
    float rotation = 0;
    Vec2 before;                    // the same, one step earlier
    std::uint32_t moves = 0;        // the object's, at that moment
    bool shifted = false;           // for the eye alone; see Simulation::shiftForDrawing
    Vec3 unshifted;                 // in its parent
    float mass = 0;                 // what the solid body has been given; 0 asks for it anew
    bool frictionless = false;      // in this step
};

// What it keeps of a collider while that works.
struct PlacedCollider {
    explicit PlacedCollider(Collider& collider) : collider(collider), object(collider.object()), number(collider.number_) {}
    bool takesPart() const { return !body || body->takesPart(); }
    bool movesWith(const PlacedCollider& other) const { return body || other.body ? body == other.body : &object == &other.object; }

    Collider& collider;
    const Object& object;
    std::uint64_t number;
    SimulatedBody* body = nullptr;
    int layer = 0;
    ColliderForm form;
    Outline outline;

    // triggers
    std::vector<PlacedCollider*> overlapping;   // both sides know, if one of them is a trigger
    unsigned mark = 0;
    bool changed = true;                        // since the triggers were looked at
    bool tookPart = false;

    // solid ones
    b2Fixture* fixture = nullptr;
    b2Body* ground = nullptr;                   // of its own, when it belongs to no body
    Outline solid;                              // its outline in the measures of whatever carries it
    std::uint32_t solidMoves = 0;
    bool tooThin = false;
};

class Places {
public:
    void add(Collider& collider);
    void remove(PlacedCollider& placed);
    void add(SimulatedBody& body);
    void remove(SimulatedBody& body);
    void layersHaveChanged() { layersChanged_ = true; }

    void refresh(LayerMask layers);          // follows what has moved since
    void noticeSettings(Reports& reports);   // and what code has written into colliders and bodies

    bool haveChanged(LayerMask layers) const;   // since the triggers were looked at
    void settle();                              // they have been, and the bodies have taken their colliders along

    template <class Action> void forEach(Action&& action) {
        for (Row& row : rows_)
            for (Entry& entry : row.entries) action(*entry.placed);
    }
    // Those whose bounds meet the given ones.
    template <class Action> void forEachNear(const Bounds& bounds, LayerMask layers, Action&& action) {
        const Vec2 low = bounds.low(), high = bounds.high();
        for (std::uint32_t bits = layers.bits & filled_.bits; bits; bits &= bits - 1) {
            Row& row = rows_[static_cast<std::size_t>(std::countr_zero(bits))];
            auto entry = std::lower_bound(row.entries.begin(), row.entries.end(), low.x - row.widest, [](const Entry& e, float x) { return e.left < x; });
            for (; entry != row.entries.end() && entry->left <= high.x; ++entry)
                if (entry->right >= low.x && entry->bottom <= high.y && entry->top >= low.y) action(*entry->placed);
        }
    }

private:
    struct Entry {
        float left, right, bottom, top;
        const Object* object;
        std::uint32_t moves;
        PlacedCollider* placed;
    };
    struct Row {
        std::vector<Entry> entries;   // by `left`, once refreshed
        float widest = 0;
        bool unsorted = false, changed = false;
    };

    void refresh(Row& row);
    void place(Entry& entry);
    static bool readForm(Entry& entry);
    void sortIntoLayers();
    SimulatedBody* bodyOf(const Object& object) const;

    std::array<Row, layer_count> rows_;
    LayerMask filled_;   // rows that have ever held something
    std::unordered_map<const Object*, SimulatedBody*> bodies_;
    bool layersChanged_ = false, bodiesChanged_ = false;
};

Outline outlineOf(const ColliderForm& form, const Placement& placement);

}  // namespace engine
