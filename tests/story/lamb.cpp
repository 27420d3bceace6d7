// The fight below the holy mountain, and the shape that follows the player there.
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/sprite_renderer.h"
#include "items/item_enums.h"
#include "story/bosses/lamb_boss_fight.h"
#include "story/helpers/common_steps.h"
#include "story/helpers/staging.h"
#include "tests/support/launch_test.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

// Must agree with the team 17 given to the eye in the scene text below.
constexpr int mountains_side = 17;

// The arena with five spawn points, the shape and the turret. The caller's text is put at the end
// of the LambBossFight line, so each test chooses its own waves or settings.
struct Mountain : ScreenGame {
    explicit Mountain(const std::string& waves) : ScreenGame("player; eye use Turret at 6 team 17") {
        unit("eye")->isGhost = true;
        addTalks({"Angry", "SaltTalk", "Over"});
        add(R"(
            - Spot1  at 2 0
            - Spot2  at 3 0
            - Spot3  at -2 0
            - Spot4  at -3 0
            - Spot5  at 4 0
            - LambsShape  at 1 0
                LambFollowYouScript  SRz = [Ghostly], FXPack = Puff
                - Ghostly
                    SpriteRenderer
                - Puff
            - Fight
                LambBossFight  SpawnPointz = [Spot1, Spot2, Spot3, Spot4, Spot5], Lamb2 = LambsShape, LambPissed = Angry, FinalConv = Over, FakeParticleCannon = eye
                    Nerve = Nerve, BlueTentacle = Tentacle, BlueZombie = Zombie, EliteGuard2 = Zombie, UE_NerveDeath = Fight.OnNerveDeath, )" + waves);
        frame();
        // Lets the player outlast long fights that he takes no part in. The order matters:
        // UpdateStat works the new base into his maximum, and only then does RestoreFullHP have it
        // to fill up to.
        player()->MyUnitData->Origin_Max_HP = 1e6f;
        player()->UpdateStat();
        player()->RestoreFullHP();
    }
    LambBossFight& fight() { return *get<LambBossFight>("Fight"); }
    void fell(const std::vector<Ref<Unit>>& units) {
        // Walks over a copy, because a death may make the fight change the very list that was
        // passed in.
        for (Ref<Unit> one : std::vector(units)) {
            one->MyUnitData->Current_HP = -1;
            one->DeathCheck(player(), one->position().xy(), DamageSort::Melee, Melee_Special_Type::None);
        }
    }
};

}  // namespace

TEST(LambFight, TheNextWaveWaitsForTheLastBelieverAndHisTalk) {
    Mountain game("Wavez = [{Unitz = [Human, Human], AfterTalk = SaltTalk}, {Unitz = [Human]}]");
    game.fight().StartWave();
    game.run(1);
    // The second call comes while the first wave is under way. If it started another, four units
    // would be counted below instead of two.
    game.fight().StartWave();   // asked twice, it is still one fight
    game.run(5);
    ASSERT_EQ(game.fight().CreatedForces.size(), 2u);
    EXPECT_EQ(std::ranges::count_if(game.fight().CreatedForces, [](Ref<Unit> one) { return one->MyUnitData->Team == mountains_side; }), 2);
    game.fell({game.fight().CreatedForces[0]});
    game.run(4);
    // One of the two still stands, so four seconds bring neither the talk nor the next wave.
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    game.fell({game.fight().CreatedForces[1]});
    game.run(3);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("SaltTalk"));
    game.run(5);
    // The open talk holds the fight back: the list still has the two of the first wave. When it
    // closes, the list is replaced and not added to, so the size becomes 1 and not 3.
    EXPECT_EQ(game.fight().CreatedForces.size(), 2u);
    game.ui().EndConversation();
    game.run(2);
    EXPECT_EQ(game.fight().CreatedForces.size(), 1u);
}

TEST(LambFight, ACopyFightsForItselfAndLeavesThePlayersScreenAlone) {
    Mountain game("Wavez = []");
    // The bar and the ID are given to the player so that there is something to go wrong: the copy
    // must neither switch off his bar nor keep his ID.
    game.player()->MyHPBar = game.object("SaltTalk");
    game.player()->MyUnitData->Unique_ID = "Player";
    game.fight().CopyPlayer({2, 0, 0});
    game.run(3);
    ASSERT_EQ(game.fight().Playerz.size(), 1u);
    const Ref<Unit> copy = game.fight().Playerz[0];
    EXPECT_TRUE(game.object("SaltTalk")->isOn());
    EXPECT_FALSE(copy->isPlayer || copy->MyUnitData->isPlayer);
    EXPECT_EQ(copy->MyUnitData->Unique_ID, "");
    EXPECT_EQ(copy->MyAI, AI::Zombie);
    // The copy gets more than one and a half times the player's health, and the player's own mark
    // as the player must survive the copying.
    EXPECT_GT(copy->Current_Max_HP, game.player()->Current_Max_HP * 1.5f);
    EXPECT_TRUE(game.player()->isPlayer);
}

TEST(LambFight, EndsWithTheFifthNerveAndNobodyComesLate) {
    // With Testing set and no waves given, StartWave leads straight to the angry talk, and closing
    // it brings the five nerves. The eye can be hit from then on.
    Mountain game("Testing = true");
    game.fight().StartWave();
    game.run(2);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Angry"));
    game.ui().EndConversation();
    game.run(9);
    ASSERT_EQ(game.fight().Nervez.size(), 5u);
    EXPECT_FALSE(game.unit("eye")->isGhost);
    // Kept apart from the fight's own list, so that the same five are felled whatever happens to
    // that list meanwhile.
    const std::vector<Ref<Unit>> nerves = game.fight().Nervez;
    game.fell(nerves);
    game.run(3);
    EXPECT_EQ(game.fight().NerveDeathCount, 5);
    game.run(6);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Over"));
    game.ui().EndConversation();
    game.run(20);
    // A guard may have been destroyed, which leaves an empty reference, or merely switched off.
    // Either will do after the end.
    for (const Ref<Unit>& guard : game.fight().NerveGuards) EXPECT_FALSE(guard && guard->object().isActive());
    EXPECT_FALSE(game.unit("eye")->object().isOn());
}

TEST(LambFight, EndsAlsoWhenANerveVanishesWithoutAWord) {
    Mountain game("Testing = true");
    game.fight().StartWave();
    game.run(2);
    game.ui().EndConversation();
    game.run(9);
    std::vector<Ref<Unit>> nerves = game.fight().Nervez;
    ASSERT_EQ(nerves.size(), 5u);
    // A destroyed nerve passes no DeathCheck, so its death event never arrives and the count can't
    // reach five by events alone. The fight has to notice the loss itself, hence the longer wait
    // of 45 seconds.
    nerves.back()->object().destroy();
    nerves.pop_back();
    game.fell(nerves);
    game.run(45);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Over"));
}

// Whoever looks into the menu at once can save before he has been told what the chapter's end brings.
TEST(LambFight, TheChapterEndsAlsoForAFriendWhoLeftTheGameTooSoon) {
    Mountain game("Wavez = [], LambEffect = \"Wounds close by themselves\"");
    game.addQuests({"HolyMountain3"});
    game.frame();
    QuestManager::instance->AddThisQuest("HolyMountain3");
    // Without the alliance Install must leave the quest open. This first call shows that it is
    // Allied_Lamb, set below, that makes the second one finish the chapter.
    game.fight().Install();
    game.run(4);
    EXPECT_FALSE(isQuestCompleted("HolyMountain3"));
    soFar().Allied_Lamb = true;
    game.fight().Install();
    game.run(2);
    ASSERT_TRUE(game.shows("GeneralPopUp")) << "he reads what he was given first";
    // The quest is completed after the message has been put away, so without this line the wait
    // below would end with the chapter still open.
    game.ui().GeneralPopUp->setOn(false);
    game.run(4);
    EXPECT_TRUE(isQuestCompleted("HolyMountain3"));
}

TEST(LambFight, WhoeverHasSetOutBeforeTheChaptersEndGoesOnElsewhere) {
    ScreenGame game("player");
    // The scene has no fight and no chapter quest, as when the player has gone elsewhere
    // meanwhile. The call must cope with finding neither.
    EXPECT_NO_THROW(game.manager().HM_Final());
}

TEST(LambsShape, KeepsToThePlayersRight) {
    struct Case { float player, shape; };
    // The shape starts at 1 and stays there for a player at 0.7 or 0.5, being 0.3 or 0.5 to his
    // right. At 0.9 it is too close, at 0.4 too far, and at 1.3 or 1.6 on his left, so it moves to
    // 0.25 beyond him: 0.9 gives 1.15.
    for (const Case& one : {Case{1.6f, 1.85f}, {1.3f, 1.55f}, {0.7f, 1}, {0.5f, 1}, {0.4f, 0.65f}, {0.9f, 1.15f}}) {
        Mountain game("Wavez = []");
        game.player()->object().setPosition({one.player, 0, 0});
        game.get<LambFollowYouScript>("LambsShape")->Activate();
        game.run(1);
        EXPECT_NEAR(game.object("LambsShape")->position().x, one.shape, 0.01f) << one.player;
        EXPECT_NEAR(game.get<SpriteRenderer>("Ghostly")->color.a, 0.33f, 0.001f);
    }
}

struct OnTheRoof : LaunchTest {};

TEST_F(OnTheRoof, TheLambsBalloonIsInThePicture) {
    beginIn("Scene21_HolyMountain");
    thePlayer()->object().setPosition({4, 0, 0});
    world.run(1);
    Scenes::find("LambStillTalking")->get<Conversation>()->StartThisConv();
    world.run(1);
    const Rect balloon = UIManager::instance->SpeakBalloon->get<SpriteRenderer>()->paintedBounds(), picture = Camera::main()->view();
    // Larger y is higher up, so the balloon's upper edge may touch the edge of the picture but not
    // pass it.
    EXPECT_LE(balloon.top(), picture.top());
}

// The talk sent him off from the spot from which he is heard, and his light burned beside him.
TEST_F(OnTheRoof, WhoeverMindsTheSpringStandsInHisLight) {
    beginIn("Scene21_HolyMountain");
    thePlayer()->object().setPosition(Scenes::find("HolySpring")->position());
    world.run(1);
    TeleportSummonScript& spring = *world.get<TeleportSummonScript>("TeleportSummonScript");
    spring.Summon();
    Scenes::find("NotThatSide")->get<Conversation>()->StartThisConv();
    world.run(1);
    // The talk must not have pushed the summoned one away from Pos, where the light is. Two
    // hundredths are allowed for settling.
    EXPECT_NEAR(spring.SummonedUnit->position().x, spring.Pos->position().x, 0.02f);
}
