// Label: a text with nested <color=...> and <size=...> tags, in Korean or English.
#pragma once
#include "engine/widgets/widget.h"

namespace engine {

class Label : public WidgetPart {
public:
    std::string text;
    float fontSize = 22;
    Color color{0.957f, 0.902f, 0.784f};
    Align align = Align::Centre;
    VerticalAlign verticalAlign = VerticalAlign::Middle;
    bool wraps = true;
    bool shrinks = false;          // to fit into its widget
    bool outlined = true;
    bool shadow = false;
    float lineSpacing = 1.2f;
    float emptyLines = 1;          // their height, as a share of a full line's
    float shownLetters = -1;       // only the first so many (typing effect); -1 for all

    void setText(std::string value) { text = std::move(value); }
    TextStyle style() const;

    Vec2 wantedSize(float width) const override;
    void paint(Painter&, Color tint) const override;

private:
    struct Measured {
        std::string text;
        float width = -1;
        Vec2 form;
        bool wraps = false;
        Vec2 extent;
    };
    mutable Measured measured_;
};

}  // namespace engine
