/*
 * Tests two helpers for long lists on small scenes written as text, without the rest of the game.
 * One switches off rows outside two marks, the other scrolls until an element is in the middle.
 * Both depend on where the layout puts things, so the expected values follow from the sizes in the
 * scenes.
 */
#include "engine/widgets/widgets.h"
#include "tests/support/test_world.h"
#include "ui/list_helpers.h"

namespace {

TEST(LongLists, ShowTheFirstEightRowsInView) {
    std::string scene = "- Screen\n    Canvas\n    - View\n        Widget  at = Top, size = [200, 400]\n        ScrollView  content = Content\n"
                        "        - Content\n            Widget  at = TopEdge\n            Layout\n";
    for (int i = 0; i < 12; ++i)
        scene += "            - Row" + std::to_string(i) + "\n                Widget  size = [0, 20]\n                - Name" + std::to_string(i) + "\n                    Label  text = x\n";
    scene += "    - Upper\n        Widget  at = Top, offset = [0, 10], size = [2, 0]\n    - Lower\n        Widget  at = Top, offset = [0, 230], size = [2, 0]\n"
             "    - Keeper\n        SV_Optimizer  SR = View, Content_RT = Content, Max_Display_Pot = Upper, Min_Display_Pot = Lower\n";
    TestWorld world(scene);
    EXPECT_EQ(world.problems, "");
    Ref<SV_Optimizer> rows = world.get<SV_Optimizer>("Keeper");
    // The labels are handed over and not the rows around them, so a row that is out of view keeps
    // its place in the layout.
    for (int i = 0; i < 12; ++i) rows->Objects_To_Opt.push_back(world.get<Label>("Name" + std::to_string(i)));
    rows->Initialize();
    // Rows lie 25 apart, though each is 20 high. Their middles are at 10, 35 and so on: row 8 at
    // 210 is still above the lower mark at 230, row 9 at 235 is past it.
    EXPECT_FLOAT_EQ(rows->Content_RT->height(), 12 * 25);
    // The first row's middle lies exactly at the upper mark: not below it.
    for (int i = 0; i < 12; ++i) EXPECT_EQ(rows->Objects_To_Opt[static_cast<std::size_t>(i)]->object().isOn(), i >= 1 && i <= 8) << i;
}

TEST(LongLists, BringAnElementToTheMiddleAsFarAsTheListGoes) {
    TestWorld world(R"(
        - Screen
            Canvas
            - View
                Widget  at = Centre, size = [200, 200]
                ScrollView  content = Map, horizontal = true
                ScrollRectEnsureVisible
                - Map
                    Widget  at = TopLeft, size = [1000, 200]
                    - Town
                        Widget  at = TopLeft, offset = [480, 80], size = [40, 40]
                    - Coast
                        Widget  at = TopLeft, offset = [960, 80], size = [40, 40]
    )");
    // Lays the scene out, so that the positions below are real ones.
    world.frame();
    Ref<ScrollRectEnsureVisible> view = world.get<ScrollRectEnsureVisible>("View");
    view->CenterOnItem(world.get<Widget>("Town"));
    EXPECT_NEAR(world.get<Widget>("Town")->centre().x, view->mScrollTransform->centre().x, 0.5f);
    const Vec2 place = view->mScrollRect->scroll();
    // The town is already in the middle, so a second call must not move the list.
    view->CenterOnItem(world.get<Widget>("Town"));
    EXPECT_NEAR(view->mScrollRect->scroll().x, place.x, 1e-4f);
    view->CenterOnItem(world.get<Widget>("Coast"));
    // The list can move by 1000 - 200 = 800. The town's middle at 500 needs 400 of that, but the
    // coast's at 980 would need 880, so the scroll stops at its end, 1.
    EXPECT_FLOAT_EQ(view->mScrollRect->scroll().x, 1);
}

}  // namespace
