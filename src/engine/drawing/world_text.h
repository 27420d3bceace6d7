// WorldText: words that stand in the world: a name over a head, a number that rises from a blow.
#pragma once
#include "engine/drawing/drawn.h"

#include <string>

namespace engine {

class WorldText : public Drawn {
public:
    std::string text;               // with <color=...> and <size=...>
    Color color;
    float size = 0.04f;             // height of the letters in units
    float width = 0;                // wraps there; 0: never
    Align align = Align::Centre;
    Color outline{0.14f, 0.09f, 0.09f, 1};

    WorldText() { sortingLayer = SortingLayer::FX; }

    Rect bounds() const override;
    Vec2 wordsSize() const;             // in its own space, however wide a line could be
    void paint(Painter& painter) const override;

private:
    TextStyle style() const;
    Rect ownBox() const;
};

}  // namespace engine
