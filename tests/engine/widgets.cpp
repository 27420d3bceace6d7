/*
 * Tests the widgets by acting as a player would: touches, keys and letters go into Input, a frame
 * passes, and the outcome is read from the widgets. Screen bundles those steps and finds widgets
 * by name. In many tests the event lists write words to a Notebook, and notes() empties it as it
 * reads, so a comparison covers what has happened since the last one. Tests of places and layouts
 * mostly read without a frame in between, since a change has to show at once.
 */
#include "engine/widgets/widgets.h"

#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "tests/engine/notebook_classes.h"
#include "tests/support/test_world.h"

namespace {

// A screen of 1280 x 720 whose middle is (0, 0).
class Screen : public TestWorld {
public:
    using TestWorld::TestWorld;

    Widget& widget(std::string_view name) { return Widget::of(*object(name)); }
    // The rectangle is given by its left and lower edge, then its width and height, with y
    // pointing up.
    Rect seen(std::string_view name) { return Rect::around(widget(name).centre(), widget(name).box().size()); }
    std::string notes() { return get<Notebook>("Notes")->take(); }

    // Input keeps the press until the frame hands it to the widgets, so nothing has happened
    // before frame() returns.
    void touch(Vec2 place) {
        Input::pressPointer(place);
        frame();
    }
    void slide(Vec2 place) {
        Input::movePointer(place);
        frame();
    }
    void lift() {
        Input::releasePointer();
        frame();
    }
    // Takes two frames, one for the press and one for the release.
    void tap(Vec2 place) {
        touch(place);
        lift();
    }
};

// A map: its ends follow its zoom, and when all of it fits it stands in the middle.
TEST(ScrollView, AZoomedPageScrollsAsFarAsItIsSeen) {
    TestWorld world(R"(
        - Screen
            Canvas
            - View
                Widget  at = Centre, size = [400, 400]
                ScrollView  horizontal = true, centresWhatFits = true
                - Page
                    Widget  at = TopLeft, size = [1000, 1000]
    )");
    world.frame();
    const Ref<ScrollView> view = world.get<ScrollView>("View");
    for (const float zoom : {1.f, 0.6f, 0.3f}) {
        world.object("Page")->setLocalScale({zoom, zoom, 1});
        // At a zoom of 0.6 the page is 600 wide and 200 of it are hidden behind the view of 400.
        // At 0.3 it is 300 wide, and nothing is hidden.
        EXPECT_NEAR(view->hiddenSize().x, std::max(0.f, 1000 * zoom - 400), 0.1f);
        view->setScroll({1, 0});
        // Scrolled to its end, the page's right edge meets the view's at 200. At a zoom of 0.3 it
        // stands in the middle instead, with its edge at 500 * 0.3 = 150.
        const float lastEdge = zoom > 0.4f ? 200 : 500 * zoom;   // of the view, or of the page in its middle
        EXPECT_NEAR(world.get<Widget>("Page")->centre().x + 500 * zoom, lastEdge, 0.1f) << zoom;
    }
}

}  // namespace

TEST(Widgets, StandWhereTheirFieldsSay) {
    // Window spans -100 to 100 and -50 to 50. A size of zero or less is added to the parent's:
    // [-40, -20] gives 160 by 80. An offset from a corner leads inwards, so TopLeft with [10, 5]
    // puts the left edge at -90 and the top at 45. In the last case the anchor lies a quarter
    // across and at the top, at (-50, 50), and the middle of the widget hangs there: its left edge
    // is at -75 and its lower one at 40.
    const struct { std::string fields; Rect expected; } cases[] = {
        {"", {-100, -50, 200, 100}},
        {"size = [50, 20]", {-25, -10, 50, 20}},
        {"size = [-40, -20]", {-80, -40, 160, 80}},
        {"at = TopLeft, offset = [10, 5], size = [50, 20]", {-90, 25, 50, 20}},
        {"at = BottomRight, offset = [10, 5], size = [50, 20]", {40, -45, 50, 20}},
        {"at = TopEdge, size = [0, 30]", {-100, 20, 200, 30}},
        {"at = RightEdge, offset = [10, 0], size = [30, -20]", {60, -40, 30, 80}},
        {"at = TopLeft, size = [50, 20], pivot = [0, 1]", {-100, 30, 50, 20}},
        {"anchor = [0.25, 1], size = [50, 20]", {-75, 40, 50, 20}},
    };
    for (const auto& [fields, expected] : cases) {
        Screen screen("- Screen\n    Canvas\n    - Window\n        Widget  size = [200, 100]\n        - It\n            Widget  " + (fields.empty() ? "opacity = 1" : fields));
        EXPECT_EQ(screen.seen("It"), expected) << fields;
    }
}

TEST(Widgets, StayWhereCodeMovesThem) {
    Screen screen(R"(
        - Screen
            Canvas
            - Window
                Widget  size = [200, 100]
                - It
                    Widget  at = TopRight, size = [50, 20]
            - Other
                Widget  at = Left, size = [300, 300]
    )");
    const Ref<Object> it = screen.object("It");
    // The corner is at (100, 50), and half of 50 by 20 leads back from it to (75, 40).
    ASSERT_EQ(screen.widget("It").position(), Vec3(75, 40));
    it->setPosition(Vec2{10, 10});
    EXPECT_EQ(screen.widget("It").position(), Vec3(10, 10));
    // A new parent leaves the widget where it is seen; what it keeps from the corner is reckoned
    // anew.
    it->setParent(screen.object("Other"));
    EXPECT_EQ(screen.widget("It").centre(), Vec2(10, 10));

    // It still holds on to its corner.
    screen.widget("Other").size.x += 40;
    // Other hangs by its left edge, so 40 more in width move its right edge by 40, and with it the
    // widget at its right corner, from 10 to 50.
    EXPECT_EQ(screen.widget("It").centre(), Vec2(50, 10));
}

TEST(Layout, PlacesWhatWasJustAdded) {
    Screen screen(R"(
        - Screen
            Canvas
            - List
                Widget  at = TopEdge
                Layout  spacing = [0, 4], padding = [10, 6]
                - Row
                    Widget  size = [0, 40]
                    - Name
                        Label  text = "권총"
    )");
    const Ref<Object> list = screen.object("List"), row = screen.object("Row");
    // Two copies make three rows. They are measured below without a frame in between.
    for (int i = 0; i < 2; ++i) copy(row, {.parent = list});
    EXPECT_EQ(screen.widget("List").height(), 3 * 40 + 2 * 4 + 2 * 6);
    const Ref<Label> last = list->child(2)->getBelow<Label>();
    // Down from the top of the screen at 360: the padding of 6, two rows with their gaps of 44
    // each, and half a row, which gives 246.
    EXPECT_EQ(last->position(), Vec3(0, 360 - 6 - 2 * 44 - 20));

    // A row that is switched off takes up neither room nor a gap, but it keeps its number among
    // the children, so child(1) below is still the second row.
    list->child(0)->setOn(false);
    EXPECT_EQ(last->position(), Vec3(0, 360 - 6 - 44 - 20));
    list->child(1)->destroy();
    // A destroyed row gives up its room at once, too, and the last one stands at the top.
    EXPECT_EQ(last->position(), Vec3(0, 360 - 6 - 20));
}

TEST(Layout, MakesRoomForWhatGrows) {
    Screen screen(R"(
        - Screen
            Canvas
            - Window
                Widget  size = [300, 400]
                Layout
                - Story
                    Label  text = "물"
                - Group
                    Layout  arrange = Row
                    - Price
                        Label  text = "5"
                    - Unit
                        Widget  size = [20, 20]
    )");
    const float before = screen.widget("Group").position().y, beside = screen.widget("Unit").centre().x;
    screen.get<Label>("Story")->text = "저수탑을 빼앗기면 마을 모두가 목마르게 된다. 서둘러라!";
    // Up is positive, so a smaller y means that the taller story has pushed the group down.
    EXPECT_LT(screen.widget("Group").position().y, before - 10);
    screen.get<Label>("Price")->text = "5,000";
    // The same across: the wider price moves its neighbour in the row to the right.
    EXPECT_GT(screen.widget("Unit").centre().x, beside + 10);
}

TEST(Layout, ArrangesRowsAndGrids) {
    // Box reaches from -150 to 150 and from -100 to 100, and its three children measure 40 by 40.
    // In the first row A stands at -150 + 20 = -130 and C two steps of 50 further, at -30. With
    // two columns C begins the second row, 50 lower. Where no columns are named, as many cells
    // stand side by side as fit: three of 100 in 300.
    const struct { std::string fields; Vec2 first, last; } cases[] = {
        {"arrange = Row, spacing = [10, 0]", {-130, 80}, {-30, 80}},
        {"arrange = Row, spacing = [10, 0], align = Right, verticalAlign = Bottom", {30, -80}, {130, -80}},
        {"arrange = Column, align = Centre", {0, 80}, {0, 0}},
        {"arrange = Grid, columns = 2, spacing = [10, 10]", {-130, 80}, {-130, 30}},
        {"arrange = Grid, cell = [100, 60]", {-100, 70}, {100, 70}},
    };
    for (const auto& [fields, first, last] : cases) {
        std::string text = "- Screen\n    Canvas\n    - Box\n        Widget  size = [300, 200]\n        Layout  " + fields;
        for (const char* name : {"A", "B", "C"}) text += "\n        - " + std::string(name) + "\n            Widget  size = [40, 40]";
        Screen screen(text);
        EXPECT_EQ(screen.widget("A").centre(), first) << fields;
        EXPECT_EQ(screen.widget("C").centre(), last) << fields;
    }
}

TEST(Canvas, HangsUprightOverATurnedUnit) {
    Screen screen(R"(
        - Eye
            Camera
        - Raider  at 0.1 0  scale -2
            - Bar
                Canvas  inWorld = true, size = [100, 40]
                - Life
                    Widget  at = Left, size = [20, 10]
    )");
    // The place of the raider on the screen, from which the bar is measured.
    const Vec2 head = Camera::main()->worldToScreen({0.1f, 0});
    const Vec2 life = screen.widget("Life").centre() - head;
    // Life begins at the left edge of a canvas 100 wide, so its middle is at -50 + 10 = -40. The
    // raider's scale of -2 would mirror and double that if the canvas took it over.
    EXPECT_NEAR(life.x, -40, 0.5f);
    EXPECT_NEAR(life.y, 0, 0.01f);
}

namespace {
// Attack reaches from 520 to 620 across and from -340 to -240 upwards, so its middle is (570,
// -290), where the tests touch it. Curtain has no size and so covers the whole screen once it is
// switched on, in front of what stands above it here.
constexpr std::string_view pad = R"(
    - Notes
        Notebook
    - Screen
        Canvas
        - Attack
            Widget  at = BottomRight, offset = [20, 20], size = [100, 100]
            Button  onPress = Notes.note(press), onRelease = Notes.note(release), onClick = Notes.note(click), onHold = Notes.note(hold)
        - Stick
            Widget  at = BottomLeft, offset = [20, 20], size = [200, 200]
            Joystick
        - Curtain  off
            Widget  blocksTouches = true
)";
}

TEST(Presses, EndWithAReleaseWhateverHappensMeanwhile) {
    // A press ends in one release whatever happens, and a click follows if it still counts. A
    // button that is hidden, made unpressable or left by the finger loses its click, and so does
    // one under a new canvas that blocks touches. If the button itself moves, or a curtain of its
    // own canvas covers it, the click stays. Holding is measured in real time, as the last case
    // runs with the game's time stopped.
    const struct { const char* what; std::function<void(Screen&)> happens; std::string then; } cases[] = {
        {"nothing", [](Screen&) {}, "release click"},
        {"hidden", [](Screen& s) { s.object("Attack")->setOn(false); }, "release"},
        {"its screen is hidden", [](Screen& s) { s.object("Screen")->setOn(false); }, "release"},
        {"unpressable", [](Screen& s) { s.get<Button>("Attack")->interactable = false; }, "release"},
        {"the finger slides off", [](Screen& s) { s.slide({0, 0}); }, "release"},
        {"the button moves away", [](Screen& s) { Widget::of(*s.object("Attack")).offset.x += 300; }, "release click"},
        {"covered", [](Screen& s) { s.object("Curtain")->setOn(true); }, "release click"},
        {"another finger opens a window over it", [](Screen& s) { s.add("- Top\n    Canvas  order = 1, blocksTouches = true"); }, "release"},
        {"paused", [](Screen&) { Time::setScale(0); }, "release click"},
        {"held long", [](Screen& s) { Time::setScale(0); s.run(0.6); }, "hold release click"},
    };
    for (const auto& [what, happens, then] : cases) {
        Screen screen(pad);
        screen.touch({570, -290});
        EXPECT_EQ(screen.notes(), "press") << what;
        // Some cases run no frame of their own; then the change and the lifted finger meet in the
        // same frame.
        happens(screen);
        screen.lift();
        EXPECT_EQ(screen.notes(), then) << what;
    }
}

TEST(Presses, ReachOnlyWhatAPlayerCanPress) {
    // An opacity of zero on the whole screen counts for the button within it, though its own is
    // untouched.
    const struct { const char* what; std::function<void(Screen&)> happens; } cases[] = {
        {"hidden", [](Screen& s) { s.object("Attack")->setOn(false); }},
        {"faded out", [](Screen& s) { s.widget("Screen").opacity = 0; }},
        {"unpressable", [](Screen& s) { s.get<Button>("Attack")->interactable = false; }},
        {"covered", [](Screen& s) { s.object("Curtain")->setOn(true); }},
        {"behind a layer that takes all touches", [](Screen& s) { s.add("- Top\n    Canvas  order = 1, blocksTouches = true"); }},
    };
    for (const auto& [what, happens] : cases) {
        Screen screen(pad);
        happens(screen);
        // A script is refused just as a finger is, and gets false for an answer.
        EXPECT_FALSE(Widgets::press("Attack")) << what;
        screen.tap({570, -290});
        EXPECT_EQ(screen.notes(), "") << what;
    }
}

TEST(Presses, AreAnnouncedToWhoeverComesWithAMouse) {
    Screen screen(R"(
        - Screen
            Canvas
            - Go
                Widget  size = [100, 100]
                Button
                - Text
                    Label
            - Curtain
                Widget  offset = [50, 0], size = [60, 100], blocksTouches = true
    )");
    const Ref<Button> go = screen.get<Button>("Go");
    // The pointer moves without being pressed. Go reaches from -50 to 50 and the curtain from 20
    // to 80, so -30 is free and 40 is covered.
    screen.slide({-30, 0});
    EXPECT_GT(go->scale(), 1);
    screen.slide({40, 0});   // the curtain is in front
    EXPECT_EQ(go->scale(), 1);
    screen.slide({-30, 0});
    go->setInteractable(false);
    // No frame has run: the button shrinks as soon as it is made unpressable.
    EXPECT_EQ(go->scale(), 1);
}

TEST(Presses, OfScriptsHoldSeveralThingsAtOnce) {
    Screen screen(pad);
    // Values come as text, as a script has them. The stick stays where it was put while the button
    // is held as well.
    EXPECT_TRUE(Widgets::set("Stick", "-1"));
    EXPECT_TRUE(Widgets::hold("Attack"));
    screen.run(0.1);
    EXPECT_EQ(screen.get<Joystick>("Stick")->horizontal(), -1);
    EXPECT_TRUE(screen.get<Button>("Attack")->isPressed());
    EXPECT_TRUE(Widgets::release("Attack"));
    screen.frame();
    EXPECT_EQ(screen.notes(), "press release click");

    // Unlike hold(), press() lets go by itself, here between 0.1 and 0.2 s later.
    EXPECT_TRUE(Widgets::press("Attack"));
    screen.run(0.1);
    EXPECT_EQ(screen.notes(), "press");
    screen.run(0.1);
    EXPECT_EQ(screen.notes(), "release click");
    EXPECT_FALSE(Widgets::press("Nobody"));
}

TEST(Presses, OfAQuickTapAreSeenForAFrame) {
    Screen screen(pad);
    Input::pressPointer({570, -290});
    // It arrives before the press was seen, so it has to wait for the next frame, and what came
    // after it waits too. The first frame brings the press, the second the release together with Z
    // going down, and the third Z coming up.
    Input::releasePointer();
    Input::press(Key::Z);
    Input::release(Key::Z);
    screen.frame();
    EXPECT_EQ(screen.notes(), "press");
    screen.frame();
    EXPECT_EQ(screen.notes(), "release click");
    EXPECT_TRUE(Input::held(Key::Z) && Input::pressed(Key::Z));
    screen.frame();
    EXPECT_TRUE(!Input::held(Key::Z) && Input::released(Key::Z));
}

TEST(Joystick, SpringsBack) {
    Screen screen(pad);
    const Ref<Joystick> stick = screen.get<Joystick>("Stick");
    const Vec2 centre = screen.widget("Stick").centre();
    screen.touch(centre + Vec2{5, 0});
    // So near to the middle the stick doesn't move yet.
    EXPECT_EQ(stick->horizontal(), 0);
    screen.slide(centre + Vec2{300, 0});   // far outside of it
    EXPECT_EQ(stick->horizontal(), 1);
    screen.lift();
    EXPECT_EQ(stick->horizontal(), 0);

    screen.touch(centre + Vec2{-60, 0});
    EXPECT_LT(stick->horizontal(), 0);
    // Switched off under the finger, the stick forgets its touch, or it would go on steering
    // afterwards.
    stick->object().setOn(false);
    stick->object().setOn(true);
    EXPECT_EQ(stick->horizontal(), 0);
}

namespace {
// The slider lies across the middle of the screen, so a touch at (0, 0) means half of its range.
// The three choices of Sort count from 0.
constexpr std::string_view options = R"(
    - Notes
        Notebook
    - Options
        Canvas
        - Volume
            Widget  size = [230, 40]
            Slider  from = 0, to = 10, initialValue = 4, onChange = Notes.note(volume)
        - Shadows
            Widget  at = Left, size = [200, 40]
            Toggle  onChange = Notes.note(shadows)
        - Sort
            Widget  at = Right, size = [200, 40]
            Dropdown  options = [All, Newest, Dearest], onChange = Notes.note(sort)
        - Name
            Widget  at = Top, size = [300, 50]
            InputField  maxLetters = 5, onChange = Notes.note(name), onFinish = Notes.note(finish)
)";
}

TEST(Controls, TellOnlyRealChanges) {
    Screen screen(options);
    const auto volume = screen.get<Slider>("Volume");
    const auto shadows = screen.get<Toggle>("Shadows");
    const auto sort = screen.get<Dropdown>("Sort");
    const auto name = screen.get<InputField>("Name");
    for (int again = 0; again < 2; ++again) {
        volume->setValue(12);
        shadows->setValue(true);
        sort->setValue(7);
        name->setText("물탱크");
        // The second round sets the same values again and must leave no notes.
        EXPECT_EQ(screen.notes(), again ? "" : "volume shadows sort name");
    }
    // 12 is held to the slider's end, and choice 7 to the last of the three.
    EXPECT_EQ(volume->value(), 10);
    EXPECT_EQ(sort->value(), 2);
}

TEST(Controls, FollowTheFinger) {
    Screen screen(options);
    // Controls have to work in a paused game, too.
    Time::setScale(0);
    screen.touch({0, 0});
    EXPECT_EQ(screen.get<Slider>("Volume")->value(), 5);
    // Far beyond the slider's end, but the finger that took hold of it still moves it.
    screen.slide({500, 0});
    EXPECT_EQ(screen.get<Slider>("Volume")->value(), 10);
    screen.lift();

    screen.tap(screen.widget("Shadows").centre());
    EXPECT_TRUE(screen.get<Toggle>("Shadows")->value());

    const Vec2 sort = screen.widget("Sort").centre();
    screen.tap(sort);
    EXPECT_TRUE(screen.get<Dropdown>("Sort")->isOpen());
    screen.tap(sort - Vec2{0, 84});   // the second row below the field
    EXPECT_EQ(screen.get<Dropdown>("Sort")->value(), 1);
    screen.tap(sort);
    // The slider lies under this place and would go to 5. The open list takes the tap for itself,
    // so the slider keeps its 10 and no note is written.
    screen.tap({0, 0});               // elsewhere: closes the list and does nothing else
    EXPECT_FALSE(screen.get<Dropdown>("Sort")->isOpen());
    EXPECT_EQ(screen.get<Slider>("Volume")->value(), 10);
    // Volume stands twice, once for the touch and once for the slide.
    EXPECT_EQ(screen.notes(), "volume volume shadows sort");
}

TEST(InputField, ReplacesWhatIsMarked) {
    Screen screen(options);
    const auto name = screen.get<InputField>("Name");
    name->setText("12");
    // Marks the whole text, so the first letter replaces "12". After that nothing is marked, and
    // the 5 is appended.
    name->focusToReplace();
    Input::press(Key::Digit7);             // a keyboard reports the key, too, before the letter
    Input::type("7");
    screen.frame();
    EXPECT_EQ(name->text(), "7");
    Input::type("5");
    screen.frame();
    EXPECT_EQ(name->text(), "75");
}

// Or a game bears a name that nobody can read.
TEST(InputField, TakesOnlyWhatItCanShow) {
    Screen screen(options);
    const auto name = screen.get<InputField>("Name");
    name->focus();
    // Five scripts: Thai and Arabic are left out, while Hangul, Latin and Cyrillic stay.
    for (const char* typed : {"กข", "하", "مر", "é", "Ж"}) {
        Input::type(typed);
        screen.frame();
    }
    EXPECT_EQ(name->text(), "하éЖ");

    name->setText("");
    // With an empty text Enter must not finish the field.
    Input::press(Key::Enter);
    screen.frame();
    Input::release(Key::Enter);
    EXPECT_TRUE(name->isFocused()) << "nothing is written yet";
}

TEST(InputField, KeepsTheSyllableThatIsStillPutTogether) {
    Screen screen(options);
    const auto name = screen.get<InputField>("Name");
    name->focus();
    Input::type("하");
    Input::compose("루");
    screen.frame();
    // A syllable in the making is shown but isn't part of the text until it is typed or the field
    // is finished.
    EXPECT_EQ(name->text(), "하");
    EXPECT_EQ(name->shownText(), "하루");
    name->finish();
    EXPECT_EQ(name->text(), "하루");

    // What ends a syllable arrives before it.
    name->setText("");
    name->focus();
    Input::compose("물");
    screen.frame();
    Input::press(Key::Space);
    // The space comes before the syllable that it ends. The field has to put "물" in front of it,
    // or the text would begin with the space.
    Input::type(" ");
    Input::compose("");
    Input::type("물");
    Input::release(Key::Space);
    // Two frames of 0.02 s, since a key that is pressed and released at once needs one for each.
    screen.run(0.04);
    Input::compose("값");
    screen.frame();
    // Enter, too, arrives before the last syllable. If the field finished on the spot, "값" would
    // be lost.
    Input::press(Key::Enter);
    Input::type("값");
    Input::release(Key::Enter);
    screen.run(0.04);
    EXPECT_EQ(name->text(), "물 값");
    EXPECT_FALSE(name->isFocused());
}

TEST(InputField, CountsKoreanByLetter) {
    Screen screen(options);
    const auto name = screen.get<InputField>("Name");
    const auto key = [&](Key one) {
        Input::press(one);
        Input::release(one);
        screen.run(0.04);
    };
    // No field has the focus yet, so the letters have nowhere to go.
    EXPECT_FALSE(Widgets::type("lost"));
    screen.tap(screen.widget("Name").centre());
    EXPECT_TRUE(Widgets::type("저수탑을 지켜라"));
    screen.frame();
    // The limit of five counts whole syllables and the space, not bytes, of which a syllable takes
    // three in UTF-8.
    EXPECT_EQ(name->text(), "저수탑을 ");
    // Takes away the space. Two steps to the left then put the cursor behind "저수", and the second
    // Backspace takes "수".
    key(Key::Backspace);
    key(Key::Left);
    key(Key::Left);
    key(Key::Backspace);
    EXPECT_EQ(name->text(), "저탑을");
    // Three letters are left, so two of the new ones fit: "물탱" goes in behind "저" and "크" is
    // dropped.
    Input::type("물탱크");                // into the middle: what no longer fits is dropped there
    screen.frame();
    EXPECT_EQ(name->text(), "저물탱탑을");
    EXPECT_FALSE(Input::held(Key::Left));
    screen.notes();
    screen.tap({0, -200});
    // The text is the same as before the tap, so leaving the field tells of the finish and of no
    // change.
    EXPECT_EQ(screen.notes(), "finish");
    EXPECT_FALSE(name->isFocused());
}

namespace {
// Three rows of 100 in a view of 100 leave 200 hidden. A vertical scroll of 1 shows the top of the
// list, and 0 its end.
constexpr std::string_view bag = R"(
    - Notes
        Notebook
    - Screen
        Canvas
        - Bag
            Widget  size = [200, 100]
            ScrollView  onChange = Notes.note(scroll)
            - Rows
                Widget  at = TopEdge
                Layout
                - Knife
                    Widget  size = [0, 100]
                    Button  onPress = Notes.note(press), onRelease = Notes.note(release), onClick = Notes.note(click)
                - Rope
                    Widget  size = [0, 100]
                - Water
                    Widget  size = [0, 100]
                    Button  onClick = Notes.note(water)
)";
}

TEST(ScrollView, TakesADragFromThePressedButton) {
    Screen screen(bag);
    const auto view = screen.get<ScrollView>("Bag");
    EXPECT_EQ(view->scroll(), Vec2(0, 1));
    screen.touch({0, 0});
    // Too short a way to be a drag: the button keeps its press.
    screen.slide({0, 5});
    EXPECT_EQ(screen.notes(), "press");
    screen.slide({0, 55});
    // The view takes over the finger, so the button gets its release but no click.
    EXPECT_EQ(screen.notes(), "release scroll");
    // From 5 to 55 are 50 of the 200 hidden units, a quarter of the way down from 1.
    EXPECT_EQ(view->scroll(), Vec2(0, 0.75f));
    // Dragged far past the end, the list must stand exactly at its end when the finger lifts.
    screen.slide({0, 900});
    screen.run(0.2);
    screen.lift();
    EXPECT_EQ(view->scroll(), Vec2(0, 0));
    EXPECT_EQ(screen.notes(), "scroll");
}

TEST(ScrollView, KeepsItsContentInView) {
    Screen screen(bag);
    const auto view = screen.get<ScrollView>("Bag");
    view->setVertical(0);
    view->setVertical(0);
    // The second call changes nothing and so tells nothing.
    EXPECT_EQ(screen.notes(), "scroll");
    EXPECT_EQ(screen.seen("Water"), Rect(-100, -50, 200, 100));
    // What is left is as high as the view, so the scroll goes back to 1 with the next frame
    // instead of leaving the view empty.
    for (const char* gone : {"Rope", "Water"}) screen.object(gone)->setOn(false);
    screen.frame();
    EXPECT_EQ(view->scroll(), Vec2(0, 1));
    EXPECT_EQ(screen.seen("Knife"), Rect(-100, -50, 200, 100));
    view->setVertical(0.3f);   // nothing to scroll
    EXPECT_EQ(view->scroll(), Vec2(0, 1));
}

TEST(ScrollView, IsScrolledByScriptsAsByPlayers) {
    Screen screen(bag);
    // Water is below the view at first. The press brings it into sight before it takes hold, which
    // is why "scroll" is noted ahead of "water".
    EXPECT_TRUE(Widgets::press("Water"));
    screen.run(0.3);
    EXPECT_EQ(screen.notes(), "scroll water");
}

TEST(Picture, HoldsItsFillWithinOneAndNothing) {
    Picture bar;
    // The last value is zero divided by zero, which is not a number. Comparisons with it are
    // false, so a plain check against both ends would let it through; the fill has to become 0.
    for (const auto& [set, held] : {std::pair(1.5f, 1.f), {-1.f, 0.f}, {0.3f, 0.3f}, {0.f / (Time::fixedStep - Time::fixedStep), 0.f}}) {
        bar.setFill(set);
        EXPECT_EQ(bar.fill(), held);
    }
}
