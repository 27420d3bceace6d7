// What the keyboard does to windows: Escape leaves the topmost one, Enter and Space go on in a talk, the arrows choose an answer.
// As long as a window lets no touch through, the player's unit hears no key.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/widget.h"

// Marks the button by which one leaves a window. Of several in one window, the last that can be pressed counts.
class WayOut : public Component {};

// Marks a question within a window: while it is shown, keys lead to its answers only.
class AsksFirst : public Component {
public:
    bool OneOfSeveral = false;   // no answer is the usual one: Enter leads to the first before it takes any
};

// What further keys do in a window. Of several that are shown in one window, the last that knows a key has it.
class WindowKeys : public Component {
public:
    EventList Enter, Z;          // once for each press
    EventList Up, Down, Left, Right;   // again and again while held
};

// The place that an arrow key leads to from another: the nearest on that side, in the same row or column if there is one. The first
// place of all when none is chosen yet.
Ref<Widget> neighbour(const std::vector<Ref<Widget>>& places, Ref<Widget> from, std::string_view direction);

// The same among the cards of a page, as far as they can be chosen.
template <class Card, class IsThere> Ref<Card> neighbour(const std::vector<Ref<Card>>& cards, const Ref<Card>& from, std::string_view direction, IsThere isThere) {
    std::vector<Ref<Widget>> places;
    for (const Ref<Card>& card : cards)
        if (isThere(card)) places.push_back(card->template get<Widget>());
    const Ref<Widget> next = neighbour(places, from ? from->template get<Widget>() : nullptr, direction);
    return next ? next->get<Card>() : nullptr;
}

bool keysWentToWindows();
bool windowIsOpen();             // one that lets no touch through
