// The player falls: an arrow runs while the game stands still, and the death screen tells why.
#include "combat/combat_enums.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/darkness.h"
#include "engine/physics/named_layers.h"
#include "engine/sound/sound_source.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "story/arenas/mini_games.h"
#include "tests/ui/screen_game.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/death_recap.h"
#include "world/triggers/interactable.h"

namespace {

// A game in which the player has just died and the second chance is running. The mini game and
// both lights have to be in place before the death check, since that check starts the arrow.
struct Fallen : ScreenGame {
    Fallen() {
        manager().MG = get<MiniGame>("MiniGame");
        // The test that looks at this light again runs for about 4 seconds in all, so a lifetime
        // of 9 keeps the effect from ending by itself first.
        add("- Flash\n    FX  LifeTime = 9\n    Light");
        flash = PoolerManager::instance->Summon_FX(get<FX>("Flash"), {})->get<Light>();
        add("- Lamp  at 0 0.5\n    Light");
        lamp = get<Light>("Lamp");
        // The lamp belongs to the place, unlike the flash, which comes from the pool; both kinds
        // of light must go out and come back.
        lamp->object().setParent(&SceneLoader::instance->object());
        player()->MyUnitData->Current_HP = 0;
        player()->MyUnitData->Alive = false;
        player()->AE_PlayerDeathCheck();
    }
    MiniGame& arrow() { return *manager().MG; }

    Ref<Light> flash, lamp;   // of the blow, and over him
};

TEST(SecondChance, RunsWhileTheGameStandsStillAndBringsThePlayerBack) {
    Fallen game;
    EXPECT_EQ(Time::scale(), 0);
    // The arrow may run either way, so only the distance it covers is compared.
    const float before = game.arrow().Arrow->offset.x;
    game.run(0.2);
    EXPECT_GT(std::abs(game.arrow().Arrow->offset.x - before), 10);
    // Called directly because the press of ScreenGame expects success, and here the button has to
    // refuse.
    EXPECT_FALSE(Widgets::press("Stop")) << "where he is still striking";
    game.run(0.5);
    EXPECT_FALSE(game.flash->isOn() || game.lamp->isOn());   // they would blind him as long as the game stands still
    // One unit from the middle of the zone counts as a perfect hit and restores full health. The
    // next test stops 5 units away and gets only a part.
    game.arrow().Arrow->offset.x = game.arrow().SafeZone->offset.x + 1;
    game.press("Stop");
    EXPECT_TRUE(game.shows("PerfectHit"));
    game.run(1);
    EXPECT_TRUE(Camera::main()->hidden.has(Layer::Signs)) << "last words would lie over it";
    game.run(2);
    EXPECT_FALSE(Camera::main()->hidden.has(Layer::Signs));
    EXPECT_TRUE(game.player()->MyUnitData->Alive);
    EXPECT_EQ(game.player()->MyUnitData->Current_HP, game.player()->Current_Max_HP);
    EXPECT_FALSE(game.shows("MiniGame"));
    EXPECT_TRUE(game.flash->isOn() && game.lamp->isOn());

    game.player()->MyUnitData->Alive = false;   // the second time in one fight there is none
    game.player()->AE_PlayerDeathCheck();
    EXPECT_FALSE(game.shows("MiniGame"));
    EXPECT_TRUE(game.shows("YOU_DIED"));
}

TEST(SecondChance, IsWorthTwiceAsMuchToADiehard) {
    for (const bool isDiehard : {false, true}) {
        Fallen game;
        Unit& player = *game.player();
        // His own perks go, so that the two rounds differ in nothing but ComebackPerk.
        player.Perks_Use.clear();
        if (isDiehard) player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("ComebackPerk"), 1})};
        player.UpdateStat();
        game.run(0.7);
        game.arrow().Arrow->offset.x = game.arrow().SafeZone->offset.x + 5;
        game.press("Stop");
        game.run(3);
        // Measured as a share of the maximum, so the check doesn't depend on what UpdateStat makes
        // of it: 0.3 without the perk, 0.6 with it.
        EXPECT_NEAR(player.MyUnitData->Current_HP / player.Current_Max_HP, isDiehard ? 0.6f : 0.3f, 0.02f);
    }
}

TEST(SecondChance, IsGoneWhenTheArrowMisses) {
    Fallen game;
    game.run(0.7);
    // The arrow is put on the far side from the zone, which leaves at least 160 between them
    // wherever the zone lies.
    game.arrow().Arrow->offset.x = game.arrow().SafeZone->offset.x > 0 ? -160 : 160;
    game.press("Stop");
    game.run(3);
    EXPECT_FALSE(game.player()->MyUnitData->Alive);
    EXPECT_TRUE(game.shows("YOU_DIED"));
}

TEST(Consoles, OpenForGoodOnceTheyAreHacked) {
    ScreenGame game;
    game.add(R"(
        - Terminal
            Interactable
        - Answers
            OptionV2  isLockedConsole = true, Choices = [{ChoiceSD = "끈다."}]
    )");
    game.manager().MG = game.get<MiniGame>("MiniGame");
    MiniGame& arrow = *game.manager().MG;
    game.player()->ConvTarget = game.get<Interactable>("Terminal");
    game.player()->MyUnitData->Needed_EXP = 400;
    // Plays one round at the console: opens it, stops the arrow at the given distance from the
    // zone and waits until the mini game has closed.
    const auto stopAt = [&](float distance) {
        game.ui().Open_OptionsV2(game.get<OptionV2>("Answers"));
        EXPECT_FALSE(game.shows("MyOptionDisplayer"));
        // The distance is measured toward the middle: with the zone at 120, a distance of 100 puts
        // the arrow at 20, and with the zone at -120 at -20.
        arrow.Arrow->offset.x = arrow.SafeZone->offset.x + (arrow.SafeZone->offset.x > 0 ? -distance : distance);
        // Stopping directly skips the wait that the button demands at the start.
        arrow.OnStop();
        game.run(3.2);
        EXPECT_FALSE(game.shows("MiniGame"));
    };
    game.ui().Open_OptionsV2(game.get<OptionV2>("Answers"));
    game.press("LeaveConsole");
    EXPECT_FALSE(game.shows("MiniGame"));
    // Neither leaving nor missing may unlock the console or bar another try: 100 misses, and 10 on
    // the next round hits.
    stopAt(100);
    EXPECT_TRUE(game.manager().myData->Unlocked_Console_ID.empty());
    stopAt(10);
    EXPECT_EQ(game.manager().myData->Unlocked_Console_ID, std::vector<std::string>{"Terminal"});
    // After a hit the answers open without being asked for again.
    EXPECT_TRUE(game.shows("MyOptionDisplayer"));
    EXPECT_GE(game.player()->MyUnitData->Current_EXP, 20);
    game.ui().Close_Options();
    // The console is remembered under the name of the player's ConvTarget, so this time the
    // answers come at once, without the arrow.
    game.ui().Open_OptionsV2(game.get<OptionV2>("Answers"));
    EXPECT_TRUE(game.shows("MyOptionDisplayer"));
}

TEST(DeathRecap, TellsWhoItWasAndWhatItTook) {
    ScreenGame game("player; chief at 1");
    game.add(R"(
        - Recap
            WHYDEAD  WHO_KILLED_ME = WHO_KILLED_ME, DMG_TAKEN = DMG_TAKEN, DMG_DEALT = DMG_DEALT
                WhoKilledFormat = "[NAME]", DMGTakenFormat = "[N] [C]", DMGDealtFormat = "[N]"
                Elite = "정예", Boss = "보스", Physical = "물리", Elemental = "속성", True = "고정"
    )");
    WHYDEAD& recap = *game.get<WHYDEAD>("Recap");
    game.unit("chief")->MyUnitData->UnitName = "Garm";
    game.unit("chief")->MyUnitData->MyEnemyClass = EnemyClass::Boss;
    recap.ReportKill(game.unit("chief"));
    recap.ReportDMGTaken(DamageType::Physical, 87.5f, game.unit("chief"));
    recap.ReportDMGTaken(DamageType::True, 12.5f, game.unit("chief"));
    recap.ReportDMGDealt(99.9f);
    SoundManager::instance->SkullSoundPlayer = &game.object("Recap")->add<SoundSource>();
    recap.DisplayRecord();
    EXPECT_NE(recap.WHO_KILLED_ME->text.find("Garm(보스)"), std::string::npos);
    // The two blows add up to 87.5 + 12.5 = 100. The space belongs to the comparison, as it rules
    // out a longer number such as 1000.
    EXPECT_EQ(recap.DMG_TAKEN->text.substr(0, 4), "100 ");
    // Both shares end in a half and go to the even neighbour, 87.5 to 88 and 12.5 to 12, so they
    // still add up to 100.
    EXPECT_NE(recap.DMG_TAKEN->text.find("88%"), std::string::npos);
    EXPECT_NE(recap.DMG_TAKEN->text.find("12%"), std::string::npos);
    // The fraction is cut off, not rounded: 99.9 reads as 99.
    EXPECT_EQ(recap.DMG_DEALT->text, "99");
}

}  // namespace
