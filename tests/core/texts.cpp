/*
 * Checks the game's texts from their marks to their place on the screen. Marks such as [PN] are
 * filled from a small game whose names, words and colours are given in the fixture. Other tests
 * load the English file into a world with the whole interface, then look for leftover Korean and
 * for texts larger than their boxes. Managers are reached through global instances, which the
 * fixture sets before anything is translated.
 */
#include "core/game_manager.h"
#include "core/string_data.h"
#include "core/text_table.h"
#include "core/translator.h"
#include "engine/data/scene_builder.h"
#include "engine/data/template_library.h"
#include "engine/widgets/label.h"
#include "tests/support/test_world.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

TEST(Texts, EveryKoreanTextHasOneEnglish) {
    for (const std::string& problem : TextTable::gather(contentFolder()).problems) ADD_FAILURE() << problem;
}

// A game with a player of level 10 and a dog.
struct Speaking : TestWorld {
    Speaking() : TestWorld(R"(
        - Game
            GameManager  PlayerUnit = Hero, Doggy = Dog
            ColorManager  Physical_DMG_Color = #ff0000, Epic_Color = #00ff00
        - Words
            Translator  Scrap = "고철", P1_Male = "형씨", P1_FeMale = "아가씨"
        - Offer
            StringData  text = "[N], [Z], [B]초, [X]배", HasStickUpHireCost = true, HasBountyCost = true, HasB = true, HasX = true
        - Hero  off
            Unit  MyUnitData.Level = 10, MyUnitData.UnitName = "모래"
        - Dog  off
            Unit  MyUnitData.UnitName = "깡통"
    )") {
        ColorManager::instance = get<ColorManager>("Game");
        GameManager::instance = get<GameManager>("Game");
        Translator::instance = get<Translator>("Words");
    }
    // Puts the text into a StringData template and translates that, so a case needs no object of
    // its own in the scene. None of the Has... flags is set on this way.
    std::string say(const std::string& text) {
        return TemplateLibrary::writtenInPlace("StringData", text)->get<StringData>()->Give_Me_Translation();
    }
};

TEST(Texts, MarksAreFilledFromTheGame) {
    Speaking game;
    // A mark goes together with its brackets, each time it occurs: [PN] becomes 모래 twice. [DM] and
    // [K2] put brackets around what they fill in. [N] stays as written here, because nothing says
    // that the text has a cost.
    const struct { const char *written, *shown; } cases[] = {
        {"[PN], [PN]!", "모래, 모래!"},
        {"[DM] 짖는다", "[깡통] 짖는다"},
        {"[K2]에 판다", "[13500 고철]에 판다"},
        {"피해 [N]", "피해 [N]"},   // a number of the description's own
        {"[P1], 물 좀", "형씨, 물 좀"},
    };
    for (const auto& one : cases) EXPECT_EQ(game.say(one.written), one.shown);

    // With its flags set, the same [N] is now filled. [B] and [X] also get colour tags, in
    // capitals and with FF added for opacity: #ff0000 becomes #FF0000FF.
    StringData& priced = *game.get<StringData>("Offer");
    EXPECT_EQ(priced.Give_Me_Translation(), "4150 고철, 2650 고철, <color=#FF0000FF>1.5</color>초, <color=#00FF00FF>2</color>배");
    GameManager::instance->PlayerUnit->MyUnitData->MySex = Sex::Female;
    EXPECT_EQ(game.say("[P1], 물 좀"), "아가씨, 물 좀");
}

TEST(Texts, TheInterfaceTurnsEnglish) {
    TestWorld world(R"(
        - Words
            Translator
        - Title
            Label  text = "새 게임"
        - Name
            Label  text = "아무도 안 쓴 말"
        - Interface  use InterfaceTree  off
    )");
    Translator& words = *world.get<Translator>("Words");
    words.Current_Language = LanguageOptions::English;
    // A label whose text has no English keeps it, whereas TranslateThis answers such a text with
    // an empty string. A caller has to tell the two apart.
    words.Translate_With_ThisFile("EN.json", "");
    world.run(0.2);
    EXPECT_TRUE(words.Translation_Done);
    EXPECT_EQ(world.get<Label>("Title")->text, "New Game");
    EXPECT_EQ(world.get<Label>("Name")->text, "아무도 안 쓴 말");
    EXPECT_EQ(words.TranslateThis("아무도 안 쓴 말"), "");
    // The interface is off in this world, and its labels must be translated all the same.
    for (Ref<Label> label : world.object("Interface")->allBelow<Label>())
        EXPECT_FALSE(TextTable::isKorean(label->text)) << label->object().path() << ": " << label->text;

    // The launch waits for the texts, whatever happens to their file.
    words.Translate_With_ThisFile("missing.json", "");
    world.run(0.2);
    EXPECT_TRUE(words.Translation_Done);
    world.expectError("missing.json");
}

// Windows and buttons are laid out for Korean; the English of a word is often twice as long.
TEST(Texts, FixedTextsFitTheirBoxes) {
    TestWorld world(R"(
        - Words
            Translator
        - Interface  use InterfaceTree
    )");
    const auto check = [&](const char* language) {
        for (Ref<Label> label : world.object("Interface")->allBelow<Label>()) {
            if (label->text.empty() || label->shrinks) continue;
            // A label that wraps is measured at the width of its box, so too much text shows as
            // height; others are measured with 0 and can grow too wide. One unit is allowed for
            // rounding: in a box 100 wide, 100.8 passes and 101.5 fails.
            const Rect box = label->box();
            const Vec2 wanted = label->wantedSize(label->wraps ? box.width : 0);
            EXPECT_TRUE(wanted.x <= box.width + 1 && wanted.y <= box.height + 1)
                << language << ", " << label->object().path() << ": \"" << label->text << "\" takes " << wanted.x << " x " << wanted.y << " of "
                << box.width << " x " << box.height;
        }
    };
    // Korean comes first, on the labels as built, since translating changes these same labels and
    // nothing turns them back.
    check("Korean");
    Translator& words = *world.get<Translator>("Words");
    words.Current_Language = LanguageOptions::English;
    words.Translate_With_ThisFile("EN.json", "");
    check("English");
}

}  // namespace
