/*
 * Writes small scenes and templates as text, builds worlds from them and compares the fields and
 * objects that come out. Most of it is about names: which object a reference means when templates
 * build on each other, when files refer to each other, or when several objects are called the
 * same. Templates have to be added before the world that uses them is built. Mistakes in what a
 * text says are gathered as problems while the rest is still built, but a text that can't be read
 * at all throws a DataError.
 */
#include "tests/engine/sample_classes.h"
#include "tests/support/test_world.h"

#include "engine/data/template_library.h"

namespace {

// The text mixes what is easily confused: a # that begins a colour and one that begins a comment,
// quotes within quotes, and a list that goes on over several lines.
TEST(SceneData, FillsFieldsOfEveryKind) {
    TestWorld world(R"(
        # a comment
        - Ann  at 1 2  tag Hero  layer 8
            SampleBehaviour  Number = 3, Ratio = -0.5, Flag = true, Mood = Angry
                Words = "한글 \"English\"", Offset = [1, 2], Tint = #ff000080   # another
                Targets = [
                    Ann,
                    Cage/Bird]
                Record.Amount = 4, Own.Label = inner, Numbers = [1, 2]
                Numbers += [3]
        - Cage
            - Bird
        - Bird
    )");
    EXPECT_EQ(world.problems, "");
    Ref<SampleBehaviour> ann = world.get<SampleBehaviour>("Ann");
    EXPECT_EQ(ann->Mood, SampleKind::Angry);
    EXPECT_EQ(ann->Words, "한글 \"English\"");
    EXPECT_EQ(ann->Tint, (Color{1, 0, 0, 128 / 255.f}));
    // There is a Bird at the root, too. The path decides for the one in the cage.
    EXPECT_EQ(ann->Targets[1], world.object("Cage")->child(0));
    EXPECT_EQ(ann->Record->Amount, 4);
    EXPECT_EQ(ann->Own.Label, "inner");
    // += adds to the list that the line before has set, where = would replace it.
    EXPECT_EQ(ann->Numbers, (std::vector<int>{1, 2, 3}));
    EXPECT_EQ(ann->object().layer(), 8);
}

// TestRaider comes before the TestHuman it uses, so the order of templates doesn't matter. A child
// that is named again, as Hand is, changes the inherited one instead of adding another.
TEST(SceneData, TemplatesBuildOnTemplatesAndInnerNamesStayInside) {
    TemplateLibrary::addForTests(parseDocument("templates", R"(
- TestRaider  use TestHuman
    SampleBehaviour  Number = 2
    - Hand
        SampleBehaviour  Words = "claw"
- TestHuman  scale 2
    SampleBehaviour  Number = 1, Ratio = 5, Target = Hand
    - Hand
        SampleBehaviour  Words = "bare", Friend = TestHuman
)"));
    TestWorld world(R"(
        - First  use TestRaider  at 1 0
        - Second  use TestRaider  at 2 0
            SampleBehaviour  Ratio = 6
            - Hand
                SampleBehaviour  Words = "hook"
    )");
    Ref<SampleBehaviour> first = world.get<SampleBehaviour>("First"), second = world.get<SampleBehaviour>("Second");
    EXPECT_EQ(first->Number, 2);
    EXPECT_EQ(first->Ratio, 5);
    EXPECT_EQ(second->Ratio, 6);
    // Target = Hand is written in the base, and each copy must find its own hand by it. If the
    // name were looked up once for all, every raider would share the hand of the template.
    EXPECT_EQ(first->Target, first->object().find("Hand"));
    EXPECT_EQ(second->Target->get<SampleBehaviour>()->Words, "hook");
    EXPECT_EQ(first->Target->get<SampleBehaviour>()->Words, "claw");
    EXPECT_EQ(first->Target->get<SampleBehaviour>()->Friend, first);   // the base's own name means whoever builds on it
    // What builds on a template leaves it as it was: its hand is still bare in spite of the claw
    // and the hook.
    EXPECT_EQ(Templates::find<SampleBehaviour>("TestHuman")->Target->get<SampleBehaviour>()->Words, "bare");
    EXPECT_FALSE(Templates::find("TestHuman")->isActive());
}

TEST(SceneData, APatternSavesWritingTheSameTwice) {
    TemplateLibrary::addForTests(parseDocument("templates", R"(
- TestSinger(voice, hat)  use TestPerson(hat_$hat)
    SampleBehaviour  Number = 2
- TestPerson(head)  scale 2
    SampleBehaviour  Number = 1, Ratio = 5
    - Head
        SampleBehaviour  Words = "$head"
- TestBass  use TestSinger(deep, felt)
    SampleBehaviour  Ratio = 6
    - Head
        SampleBehaviour  Ratio = 7
)"));
    TestWorld world("- Bass  use TestBass\n");
    EXPECT_EQ(world.get<SampleBehaviour>("Bass")->Number, 2);
    EXPECT_EQ(world.get<SampleBehaviour>("Bass")->Ratio, 6);
    EXPECT_EQ(world.object("Bass")->localScale().x, 2);
    // "felt" goes to TestSinger as hat, is handed on to TestPerson as hat_felt, and arrives there
    // as head, which fills in the words.
    EXPECT_EQ(world.get<SampleBehaviour>("Head")->Words, "hat_felt");
    // The head comes from two templates up, and TestBass can still add to it. Its Words stay, as
    // only Ratio is written here.
    EXPECT_EQ(world.get<SampleBehaviour>("Head")->Ratio, 7);
}

TEST(SceneData, ASceneOfSeveralFilesIsOne) {
    TestWorld world;
    const DataDocument files[] = {
        parseDocument("Desert", "- Desert\n    - Units\n        - Ann\n            SampleBehaviour  Target = Quarrel\n"),
        parseDocument("Desert/talks", "- Quarrel\n    SampleBehaviour  Target = Ann, Friend = Nobody\n- Desert\n    - Units\n        - Bob  use Ghost\n"),
    };
    // All files go in with one call, because Ann in the first refers to Quarrel in the second and
    // the other way round. Names can be looked up only when the objects of both are there.
    const std::vector<std::string> problems = world.world().addObjects(files);
    EXPECT_EQ(world.get<SampleBehaviour>("Ann")->Target, world.object("Quarrel"));
    EXPECT_EQ(world.get<SampleBehaviour>("Quarrel")->Target, world.object("Ann"));
    // Desert and Units stand in both files and are merged, so Bob gets the same parent as Ann. He
    // is there even though his template is not.
    EXPECT_EQ(world.object("Bob")->parent(), world.object("Ann")->parent());
    world.object("Bob")->setParent(nullptr);   // he belongs to the scene like everybody else
    EXPECT_TRUE(world.object("Bob")->isActive());
    // Two mistakes make two problems: the first doesn't keep the second from being found, and each
    // has the file and line it stands in.
    ASSERT_EQ(problems.size(), 2u);
    world.expectError("Desert/talks:5: there is no template \"Ghost\"");
    world.expectError("Desert/talks:2: Quarrel: SampleBehaviour.Friend wants");
}

TEST(SceneData, WhatTheGameMadeItselfIsNobodysName) {
    TemplateLibrary::addForTests(parseDocument("templates", "- TestSpark\n    SampleBehaviour\n"));
    TestWorld world;
    const Ref<Object> pool = createObject("Pool");
    // The pool now holds a copy made from the same template. A scene that names TestSpark must
    // still get the template, or its references would depend on what the game has made before.
    copy(Templates::find("TestSpark"), {.parent = pool});
    Scenes::keep(pool);
    world.add("- Ann\n    SampleBehaviour  Target = TestSpark\n");
    EXPECT_EQ(world.get<SampleBehaviour>("Ann")->Target, Templates::find("TestSpark"));
}

TEST(SceneData, TheSecondLineOfANameMeansTheSecondChild) {
    TemplateLibrary::addForTests(parseDocument("templates", "- TestStreet\n    - Lamp  at 1 0\n    - Lamp  at 2 0\n"));
    // The first Lamp line changes nothing but counts as the first lamp. So the second moves the
    // lamp at 2 to 5, and the third, for which the template has none left, adds a new one.
    TestWorld world(R"(
        - Street  use TestStreet
            - Lamp
            - Lamp  at 5 0
            - Lamp  at 9 0
                SampleBehaviour  Number = 3
    )");
    const Ref<Object> street = world.object("Street");
    ASSERT_EQ(street->childCount(), 3u);
    EXPECT_EQ(street->child(0)->position().x, 1);
    EXPECT_EQ(street->child(1)->position().x, 5);
    EXPECT_EQ(street->child(2)->get<SampleBehaviour>()->Number, 3);
}

// The template names a manager by its class before there is any world, and in the scene the bell
// is built before the office, too. The call has to reach the manager all the same, with the
// constant in brackets as its argument.
TEST(SceneData, TemplatesCallManagersThatLiveLater) {
    TemplateLibrary::addForTests(parseDocument("templates", "- TestBell\n    SampleBehaviour  Pressed = SampleManager.Say(ding)\n"));
    TestWorld world(R"(
        - Bell  use TestBell
        - Office
            SampleManager
    )");
    world.get<SampleBehaviour>("Bell")->Pressed.invoke();
    EXPECT_EQ(SampleBehaviour::diary.back(), "Office says ding");
}

// With namesakes on, a reference that the text leaves empty is filled by something below the
// object that has the field's name.
TEST(SceneData, NamesakesFillTheReferencesThatAreLeft) {
    TestWorld world(R"(
        - Ann
            SampleBehaviour  namesakes = true
            - Friend
                - Target
            - Shelf
                - Friend
                    SampleBehaviour
        - Bob
            SampleBehaviour  Target = Bob, namesakes = true
            - Target
    )");
    Ref<SampleBehaviour> ann = world.get<SampleBehaviour>("Ann");
    EXPECT_EQ(ann->Target, world.object("Ann")->findBelow("Target"));
    // The nearer Friend has no SampleBehaviour, which this field wants, so the search goes on to
    // the one on the shelf.
    EXPECT_EQ(ann->Friend, world.object("Ann")->find("Shelf/Friend")->get<SampleBehaviour>());
    // Bob has a child called Target, but what is written goes before a namesake.
    EXPECT_EQ(world.get<SampleBehaviour>("Bob")->Target, world.object("Bob"));
}

// Within a template its name means the copy being built, even if that is called Front and is part
// of another template. The lock, one level below, must mean the same door and not the template.
TEST(SceneData, ATemplateUsedUnderAnotherNameStillMeansItself) {
    TemplateLibrary::addForTests(parseDocument("templates", R"(
- TestHouse
    - Front  use TestDoor
- TestDoor
    SampleBehaviour  Target = TestDoor
    - Lock
        SampleBehaviour  Target = TestDoor
)"));
    TestWorld world("- Home  use TestHouse\n");
    Ref<Object> front = world.object("Home")->find("Front");
    EXPECT_EQ(front->get<SampleBehaviour>()->Target, front);
    EXPECT_EQ(front->find("Lock")->get<SampleBehaviour>()->Target, front);
}

// The texts of the problems are compared word for word, so whoever rewords a message has to change
// it here as well.
TEST(SceneData, NamesEveryMistakeWithFileLineAndObject) {
    struct Case { const char *text, *problem; };
    // Numbers that don't fit are refused and not cut down to something that does. When a field is
    // set twice, the problem names the second line. A name that two objects bear, neither of them
    // nearer, is reported with both paths instead of taking the first. Layer 1e30 is told as 1000,
    // since it has to be limited before it can become an int.
    const Case cases[] = {
        {"- A\n    SampleBehaviour  Nonsense = 1\n", "test:2: A: SampleBehaviour.Nonsense: there is no such field"},
        {"- A\n    SampleBehaviour  Number = 1.5\n", "test:2: A: SampleBehaviour.Number wants a whole number, not \"1.5\""},
        {"- A\n    SampleBehaviour  Ratio = nan\n", "test:2: A: SampleBehaviour.Ratio wants a number, not \"nan\""},
        {"- A\n    SampleBehaviour  Number = 1\n        Number = 2\n", "test:3: A: SampleBehaviour.Number is set twice"},
        {"- A\n    SampleBehaviour  Own = {Amount = 1, Amount = 2}\n", "test:2: A: SampleBehaviour.Own.Amount is set twice"},
        {"- A\n    SampleBehaviour  Mood = Sad\n", "test:2: A: SampleBehaviour.Mood wants one of Calm, Angry, not \"Sad\""},
        {"- A\n    SampleBehaviour\n        Target = Nobody\n", "test:3: A: SampleBehaviour.Target wants the name of a Object that exists"},
        {"- A\n    SampleBehaviour  Target = Lock\n- B\n    - Lock\n- C\n    - Lock\n", "test:2: A: \"Lock\" may mean B/Lock or C/Lock"},
        {"- A\n    SampleBehaviour  Pressed = A.Fly\n", "\"A\" has no method Fly without a constant"},
        {"- A\n    SampleBehaviour  Pressed = A.Say\n", "\"A\" has no method Say without a constant"},
        {"- A\n    SampleBehaviour  Number = 99999999999\n", "test:2: A: SampleBehaviour.Number wants a whole number, not \"99999999999\""},
        {"- A  layer 99\n", "test:1: \"A\" lies on layer 99; there are 0 to 31"},
        {"- A  layer 1e30\n", "test:1: \"A\" lies on layer 1000; there are 0 to 31"},
        {"- A\n    Wings\n", "test:2: there is no component \"Wings\""},
        {"- A  use Ghost\n", "test:1: there is no template \"Ghost\""},
        {"- A\n    - Arm/Hand\n", "test:2: \"A\" has no \"Arm/Hand\" that could be changed"},
    };
    // Each text gets a world of its own, so the problems of one can't pass for those of another.
    for (const Case& one : cases) {
        TestWorld world(one.text);
        EXPECT_NE(world.problems.find(one.problem), std::string::npos) << world.problems;
        world.expectError(one.problem);
    }
    // From here on the shape of the text is wrong: an indent that fits no level above it, a quote
    // that never closes, an unknown word after a name.
    EXPECT_THROW(parseDocument("f", "- A\n      X\n   Y\n"), DataError);
    EXPECT_THROW(parseDocument("f", "- A\n  X  a = \"open\n"), DataError);
    EXPECT_THROW(parseDocument("f", "- A  color red\n"), DataError);
    // A reader that calls itself for each bracket would run out of stack here. So many levels must
    // end in a DataError, not in a crash.
    EXPECT_THROW(parseDocument("f", "- A\n  X  a = " + std::string(200'000, '[')), DataError);
}

}  // namespace
