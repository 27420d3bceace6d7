// What comes all at once on the play screen is still read, each thing at its place.
#include "core/saves/player_profile.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/drawing/pictures.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/ui/screen_game.h"
#include "world/triggers/interactable.h"

#include <set>

namespace {

// Two opposite corners are taken over one by one, so the scale of the parents is in the size as
// well. Places of widgets with different parents can then be compared.
Rect placeOf(Object& object) {   // in the interface's space
    const Widget& widget = Widget::of(object);
    const Rect box = widget.box();
    const Vec2 from = widget.toInterface({box.left, box.bottom}), to = widget.toInterface({box.right(), box.top()});
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}

// Two places overlap only if they do so in both directions, and by more than one unit. From 0 to
// 10 and from 9 to 20 merely touch; from 8.5 on they overlap.
bool overlap(const Rect& a, const Rect& b) {
    constexpr float touching = 1;
    return a.left + touching < b.right() && b.left + touching < a.right() && a.bottom + touching < b.top() && b.bottom + touching < a.top();
}

// Some wait for others, but each has its moment.
TEST(PlayScreen, NewsThatComesAtOnceDoesNotOverlap) {
    // Words differ in length between the languages, and with them the size of what shows them.
    for (const LanguageOptions language : {LanguageOptions::Korean, LanguageOptions::English}) {
        ScreenGame game;
        Translator::instance->Current_Language = language;
        UIManager& ui = game.ui();
        ui.NewQuest_Alerter->setOn(true);
        ui.LevelUp_Tutorial->setOn(true);
        restart(ui.LevelUpMessage);
        restart(ui.RevealMessage);
        // Six finds at once, so that their news has to share one place or wait in line.
        for (const char* found : {"MedKit", "Machete", "LeatherJacket", "FireAxe", "PoliceCap", "ServicePistol"})
            ItemDataManager::instance->InformItemGain(newItem(ItemDataManager::instance->QueryItem(found)), {});
        ui.KillCounter->setOn(true);
        ui.DebugDisplayThis(ui.Can_Not_Talk_InCombat);
        ui.TargetHPBar->setOn(true);
        ui.Current_Quest_Displayer->setOn(true);

        // The names tell the entries apart in messages and in the set below, so each must be
        // different.
        const std::pair<const char*, Ref<Object>> all[] = {
            {"a quest's news", ui.NewQuest_Alerter}, {"a new level", ui.LevelUpMessage}, {"a new place", ui.RevealMessage}, {"what one got", ui.ItemGainPopUpText->object().parent()},
            {"the streak of kills", ui.KillCounter}, {"a lesson's words", ui.LevelUp_Tutorial->findBelow("Words")}, {"a notice", ui.DebugDisplay_Parent},
            {"whom one fights", ui.TargetHPBar}, {"the tracked quest", ui.Current_Quest_Displayer}, {"one's own bars", game.object("Bars")},
            {"the stick", game.object("Controller_Joy")},
        };
        std::set<std::string> seen;
        // Twelve looks, half a second apart, cover six seconds, in which what waits has to get its
        // turn.
        for (int look = 0; look < 12; ++look) {
            game.run(0.5);
            for (const auto& [name, one] : all) {
                // Whatever isn't on the screen now can't be in anybody's way, and doesn't count as
                // seen.
                if (!one->isActive()) continue;
                seen.insert(name);
                for (const auto& [otherName, other] : all)
                    if (one != other && other->isActive()) EXPECT_FALSE(overlap(placeOf(*one), placeOf(*other))) << name << " and " << otherName;
            }
        }
        // Without this, news that never appeared would pass, since it overlaps nothing.
        EXPECT_EQ(seen.size(), std::size(all));
    }
}

// Two abilities at a time, at the largest size that the settings offer.
TEST(PlayScreen, LargeButtonsLeaveThoseOfAHomeFree) {
    ScreenGame game;
    UIManager& ui = game.ui();
    // The size is read from the profile when it is applied, so it has to be set first.
    game.manager().MyPlayerProfile->RightSideButtonUISize_ = 2;
    ui.ApplyRightButtonSize();
    // All are switched on before any is looked for, as they have to fit beside each other.
    for (Ref<Object> button : {ui.ConstructionButton, ui.FeaturePanelButton_Village, Ref<Object>(&ui.ThunderButton->object()), Ref<Object>(&ui.ShieldButton->object())})
        button->setOn(true);
    for (const char* button : {"ConstructionButton", "FeaturePanelButton_Village", "ThunderButton", "ShieldButton"}) EXPECT_TRUE(Widgets::find(button)) << button;
}

TEST(PlayScreen, LessonsPointAtTheirButtonsWhateverTheirSize) {
    ScreenGame game;
    UIManager& ui = game.ui();
    constexpr std::pair<const char*, const char*> lessons[] = {
        {"Tutorial2_Arrow", "Attack"}, {"Tutorial3_Arrow", "Roll"}, {"Tutorial6_Arrow", "Controller_SwapButton"}, {"PAT3_Arrow", "FavButton_Interface"}};
    // From the smallest to the largest size, as the buttons move when they grow and the arrows
    // have to follow.
    for (const float size : {0.f, 1.f, 2.f}) {
        game.manager().MyPlayerProfile->RightSideButtonUISize_ = size;
        ui.ApplyRightButtonSize();
        // Only the position across is compared, within 5 units; an arrow may point from above or
        // below.
        for (const auto& [arrow, button] : lessons) EXPECT_NEAR(Widget::of(*game.object(arrow)).centre().x, Widget::of(*game.object(button)).centre().x, 5) << button << ' ' << size;
    }
}

TEST(Notices, ThatAKeyWasUsedIsReadBesideThePageOfTheBox) {
    ScreenGame game("player; keeper at 0.3");
    // The box opens with a MedKit as its key, and the player is given one below, so that using it
    // brings up the notice together with the page.
    game.add("- Lock\n    Interactable  Owner = keeper, Key = MedKit\n");
    game.player()->AddItem(newItem(ItemDataManager::instance->QueryItem("MedKit")));
    game.player()->LootTarget = game.get<Interactable>("Lock");
    UIManager& ui = game.ui();
    ui.Interaction_Loot();
    game.run(0.1);
    // Stops the test if either isn't shown, because the places of hidden things would say nothing.
    ASSERT_TRUE(ui.DebugDisplay_Parent->isActive() && game.shows("SortPanel"));
    EXPECT_FALSE(overlap(placeOf(*ui.DebugDisplay_Parent), placeOf(*game.object("SortPanel"))));
}

// A question mark stands for a missing picture. Bites and the like are nobody's to carry.
TEST(BagPictures, AreThereForWhateverIsCarried) {
    ScreenGame game;
    std::vector<Ref<ItemData>> grownOn;
    // Gathers what each kind of unit attacks with by nature, to leave it out below.
    for (Ref<Unit> unit : Templates::all<Unit>()) grownOn.push_back(unit->Basic_Attack_Item);
    // The picture is tried in the opened bag, the same one for all items.
    game.ui().Open_Player_Inventory();
    const Ref<ItemImageDisplayer> picture = game.ui().Inventory_Common->MyIID;
    for (Ref<ItemData> kind : Templates::all<ItemData>()) {
        if (kind->ID.empty() || contains(grownOn, kind)) continue;   // what kinds have in common, and bites
        // Both are tried, since the picture may depend on who wears the thing.
        for (const Sex sex : {Sex::Male, Sex::Female}) {
            picture->DisplayThisItem(newItem(kind), sex);
            EXPECT_FALSE(picture->QuestionMark->isOn()) << kind->ID;
        }
    }
}

// A drawing that reaches over its sheet looks as if somebody had cut it with scissors.
TEST(BagPictures, AreWhole) {
    ScreenGame game;
    // Counted for each side by itself: four pixels on every side pass, five on one side fail.
    constexpr int a_dot = 4;   // pixels of an outline may touch the edge
    for (Ref<ItemData> kind : Templates::all<ItemData>())
        for (const Sprite sprite : {kind->ItemImage, kind->WeaponSprite}) {
            if (!sprite) continue;
            const Image& image = engine::imageOf(sprite, 1);
            // The top eight bits of a pixel say how solid it is, up to 255. Soft edges of 200 and
            // less aren't counted.
            const auto isPainted = [&](int x, int y) { return image.row(y)[x] >> 24 > 200; };
            int above = 0, below = 0, left = 0, right = 0;
            for (int x = 0; x < image.width; ++x) above += isPainted(x, 0), below += isPainted(x, image.height - 1);
            // A corner pixel counts for both of its sides.
            for (int y = 0; y < image.height; ++y) left += isPainted(0, y), right += isPainted(image.width - 1, y);
            EXPECT_LE(std::max({above, below, left, right}), a_dot) << kind->ID << ": " << sprite.name();
        }
}

}  // namespace
