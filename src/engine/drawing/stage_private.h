// Stage: everything that is drawn or has a say in the picture, while it works.
#pragma once
#include "engine/drawing/all.h"
#include "engine/drawing/display_list_private.h"

namespace engine {

class Stage {
public:
    std::vector<Drawn*> drawn;
    std::vector<Drawn*> changing;                    // those of them that are more than a picture: time passes for them
    std::vector<SpriteMask*> masks;
    std::vector<Light*> lights;
    std::vector<Camera*> cameras;
    std::vector<Parallax*> backgrounds;

    void add(Drawn& one);
    void remove(Drawn& one);

    void reportViews();                              // tells behaviours whose pictures came into view or left it
    void paint(DisplayList& list, Vec2 pixels);      // the world as the camera sees it
    void paintWhatIsNear(DisplayList& list, Vec2 pixels);   // and will come into view next

    static Stage& current();

private:
    void sort(Rect view);                            // what is within it
    struct Key {
        int layer, order;
        float depth;
        std::uint32_t inTree, component;
        Drawn* drawn;
        bool operator<(const Key& other) const;
    };
    std::vector<Key> sorted_;
    std::vector<std::uint32_t> placeInTree_;         // by the slot of the object
};

Rect boundsOf(const Placement& placement, Rect box);
bool meet(Rect a, Rect b);

bool meetsGround(Vec2 from, Vec2 way);   // ground, walls or doors

}  // namespace engine
