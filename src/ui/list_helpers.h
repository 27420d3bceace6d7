// Long lists and scroll views.
#pragma once
#include "engine/engine.h"
#include "engine/widgets/widget.h"

class NodeManager;

// Shows only the rows of a list that are in view.
class SV_Optimizer : public Behaviour {
public:
    std::vector<Ref<Label>> Objects_To_Opt;          // the rows' labels; the row is the label's parent
    Ref<ScrollView> SR;
    Ref<Widget> Content_RT;
    float Extra_TheLineY = 5;                        // height of the line below each row
    Ref<Object> Max_Display_Pot, Min_Display_Pot;    // rows between these two are shown

    // list_helpers.cpp
    void Initialize();
    void SetHeight();
    void OnScroll();
    void ResetSRPot();
    void ClearNull();
};

// Scrolls until an element stands in the middle.
class ScrollRectEnsureVisible : public Behaviour {
public:
    Ref<Widget> maskTransform, mScrollTransform, mContent;
    Ref<ScrollView> mScrollRect;

    // list_helpers.cpp
    void onStart() override;
    void CenterOnItem(Ref<Widget> target);
    Vec3 GetWidgetWorldPoint(Ref<Widget> target);
    Vec3 GetWorldPointInWidget(Ref<Widget> target, Vec3 worldPoint);
    void Reset();
};

// A button inside a scroll view: dragging it moves the view, and the world map ignores taps meanwhile.
class FixButtonOnSR : public Behaviour, public PointerTarget {
public:
    Ref<ScrollView> MainScroll;
    Ref<NodeManager> MyNodeManager;

    // list_helpers.cpp
    bool dragBegan(const PointerEvent& event) override;
    void dragged(const PointerEvent& event) override;
    void dragEnded(const PointerEvent& event) override;
    bool wheelTurned(const PointerEvent& event) override;
};
