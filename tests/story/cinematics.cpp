// Films take the place, play, and give everything back.
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/drawing/camera.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "story/cinematics/cinematic.h"
#include "story/cinematics/cinematic_tools.h"
#include "story/cinematics/hologram.h"
#include "tests/ui/screen_game.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "world/triggers/trigger.h"

namespace {

// Starts films and checks what they take from the player, such as control, camera and the buttons
// on the screen, and that it returns. a_film lies in each FilmGame: Film is off until Activate,
// and Over is switched on by its end. The tests call AE_Done themselves to end a film, with no
// wait for the animation. Whether one plays, and which border the map has, is kept in
// SceneLoader::instance. Further tests send in a wave of creatures, let actors walk and call up
// holograms.
constexpr const char* a_film = R"(
    - Place
        - Film  at 3 0  off
            Animator
            Cinematic  MyAnimator = self, Initial_Focus = Lens, InitialZoom = 0.4, TemporaryCol = Narrow, OnEndEvent = Over.on
            - Lens
    - Narrow
        Collider  shape = Box, size = [4, 2], trigger = true
    - Over  off
)";

bool isPlaying() { return SceneLoader::instance->Cinematic_Is_Playing; }

class FilmGame : public ScreenGame {
public:
    explicit FilmGame(std::string_view people = "player") : ScreenGame(people) {
        add(a_film);
        frame();
    }
    Cinematic& film(std::string_view name = "Film") { return *get<Cinematic>(name); }
};

}  // namespace

TEST(Films, TakeThePictureAndGiveItBack) {
    FilmGame game;
    game.add("- Map\n    Collider  shape = Box, size = [20, 2], trigger = true\n");
    // The border to which the camera has to return when the film ends; Narrow replaces it
    // meanwhile.
    SceneLoader::instance->MapBorder = game.get<Collider>("Map");
    game.film().Activate();
    EXPECT_TRUE(isPlaying());
    EXPECT_FALSE(game.player()->Can_Control);
    EXPECT_FALSE(game.shows("MobileController"));
    EXPECT_TRUE(game.shows("Cinematic_Darkness"));
    EXPECT_EQ(CameraManager::instance->My_V_Cam->target, game.object("Lens"));
    EXPECT_FLOAT_EQ(CameraManager::instance->My_V_Cam->size, 0.4f);
    EXPECT_EQ(CameraManager::instance->My_V_Cam->border, game.get<Collider>("Narrow"));

    game.film().AE_Done();
    EXPECT_FALSE(isPlaying());
    EXPECT_TRUE(game.player()->Can_Control);
    EXPECT_TRUE(game.shows("MobileController"));
    EXPECT_FALSE(game.shows("Cinematic_Darkness"));
    EXPECT_FALSE(game.object("Film")->isOn());
    EXPECT_TRUE(game.object("Over")->isOn());
    EXPECT_EQ(CameraManager::instance->My_V_Cam->target, Ref<Object>(&game.player()->object()));
    EXPECT_EQ(CameraManager::instance->My_V_Cam->border, game.get<Collider>("Map"));
}

// The talk that a film breaks off may itself call for the film.
TEST(Films, BeginOnceHoweverOftenTheyAreCalled) {
    FilmGame game;
    // Called is the witness: it goes on if the broken-off talk still runs its end events. After it
    // the same list calls the film, while the first Activate is still at work.
    game.add(R"(
        - Called  off
        - Talk
            Conversation  Conv = [{Context = "..."}], OnEndEvent = [Called.on, Film.Activate]
    )");
    game.get<Conversation>("Talk")->StartThisConv();
    game.film().Activate();
    EXPECT_TRUE(game.object("Called")->isOn());
    EXPECT_TRUE(isPlaying());
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    EXPECT_FALSE(game.player()->Can_Control);
}

TEST(Films, LeaveTheNextFilmItsBorder) {
    FilmGame game;
    game.add(R"(
        - Sequel  off
            Animator
            Cinematic  MyAnimator = self, TemporaryCol = Wide
        - Wide
            Collider  shape = Box, size = [9, 2], trigger = true
        - Map
            Collider  shape = Box, size = [20, 2], trigger = true
    )");
    SceneLoader::instance->MapBorder = game.get<Collider>("Map");
    game.film().OnEndEvent.clear();
    // The sequel starts from within the first film's AE_Done. Had the first put the map's border
    // back after its end events, it would overwrite Wide.
    game.film().OnEndEvent.add({game.get<Cinematic>("Sequel"), "Activate", {}});
    game.film().Activate();
    game.film().AE_Done();
    EXPECT_TRUE(isPlaying());
    EXPECT_EQ(CameraManager::instance->My_V_Cam->border, game.get<Collider>("Wide"));
    // The last film leaves the map's border, not that of the film before.
    game.film("Sequel").AE_Done();
    EXPECT_EQ(CameraManager::instance->My_V_Cam->border, game.get<Collider>("Map"));
}

TEST(Films, PlaceTheCompanionBehindThePlayer) {
    for (const bool looksRight : {true, false}) {
        FilmGame game("player; friend at 5 team 1");
        game.add("- Mark  at 2.84 0\n");
        game.player()->Current_Companion = game.unit("friend");
        game.unit("friend")->isCompanion = true;
        game.player()->LookAt(looksRight ? "RIGHT" : "LEFT");
        game.film().ForcedPlayerPostion = game.object("Mark");
        game.film().Activate();
        EXPECT_FLOAT_EQ(game.player()->position().x, 2.84f);
        // Behind means 0.1 against the direction he looks in: from 2.84 it is 2.74 when he looks
        // right, 2.94 when left.
        EXPECT_NEAR(game.unit("friend")->position().x, looksRight ? 2.74f : 2.94f, 1e-3f);
    }
}

// His companion has made room, but not to where the console is.
TEST(Films, ShowWhatThePlayerLaysHisHandOn) {
    FilmGame game("player; friend at 5 team 1");
    game.add("- Mark  at 3.1 0\n");
    Unit& companion = *game.unit("friend");
    game.player()->Current_Companion = &companion;
    companion.isCompanion = true;
    companion.Master_To_Defend = game.player();
    game.player()->LookAt("RIGHT");
    // A place behind him, 3.1 - 0.1, would be 3.0, just where Film stands. So the friend has to
    // keep to the other side, beyond 3.2.
    game.film().ForcedPlayerPostion = game.object("Mark");
    game.film().Activate();
    EXPECT_GT(companion.position().x, 3.2f);
}

// He may be rolling, be thrown by a blow, or have begun to roll in that very moment.
TEST(Films, AndTalksBringThePlayerToRest) {
    for (const char* what : {"Film.Activate", "Talk.StartThisConv"}) {
        FilmGame game;
        game.add(std::string("- Talk\n    Conversation  Conv = [{Context = \"...\"}]\n- Begin\n    Trigger  UE = ") + what + "\n");
        Unit& player = *game.player();
        // Two kinds of motion: speed he already has, and a force added just before the event.
        player.MyRB->setVelocity({1.4f, 0});
        player.MyRB->addForce({70, 0});
        const float place = player.position().x;
        game.get<Trigger>("Begin")->UE.invoke();
        // The roll's own push comes after the film or talk has begun and must be without effect,
        // too.
        player.AE_Tumble_Push();
        game.run(0.5);
        EXPECT_NEAR(player.position().x, place, 0.01) << what;
    }
}

TEST(Films, ShoveBystandersButNotActors) {
    FilmGame game("player; left at 2.8 team 1; right at 3.2; actor at 3.1");
    // The actor gets the same value, so his entry in Actors is what sets him apart.
    for (const char* name : {"left", "right", "actor"}) game.unit(name)->Current_Drag_Chance = 1;
    Cinematic& film = game.film();
    film.Push_NoneActors = true;
    // The centre is at 3: whoever stands at 2.8 goes left and at 3.2 right. The actor at 3.1 is
    // nearer than both and stays.
    film.PushCenter = game.object("Film");
    film.Actors = {{game.unit("actor"), nullptr, nullptr}};
    film.Activate();
    game.run(0.3);
    EXPECT_LT(game.unit("left")->position().x, 2.75f);
    EXPECT_GT(game.unit("right")->position().x, 3.25f);
    EXPECT_NEAR(game.unit("actor")->position().x, 3.1f, 0.01f);
}

TEST(Films, TheWaveComesInItsOrderAndThenThePortalOpens) {
    FilmGame game;
    game.add(R"(
        - Creatures
            Animator
            Cinematic04  MyAnimator = self, UnitToSummon = Raider, UnitToSummon_2 = Roach, SummonPoint = Door, Portal_To_Open = Portal
        - Door  at 2 0
        - Portal  off
    )");
    auto& wave = *game.get<Cinematic04>("Creatures");
    wave.Summon();
    // After 0.9 four have come, after 1.2 the fifth, and the portal opens with the last one, not
    // before.
    game.run(0.9);
    EXPECT_EQ(wave.SummonedUnits.size(), 4u);
    EXPECT_FALSE(game.object("Portal")->isOn());
    game.run(0.3);
    // ASSERT, since the loop below reads five places and would run past the end of a shorter list.
    ASSERT_EQ(wave.SummonedUnits.size(), 5u);
    EXPECT_TRUE(game.object("Portal")->isOn());
    // Kinds alternate: 1 and 3 are human; 0, 2 and 4 are not.
    for (int i = 0; i < 5; ++i) EXPECT_EQ(wave.SummonedUnits[static_cast<std::size_t>(i)]->isHuman, i % 2 == 1) << i;
}

TEST(Films, ActorsWalkUntilTheyAreThere) {
    FilmGame game("player; one at 1; near at 1.9");
    game.add(R"(
        - Walk
            CinematicEvent_MoveActors  Actors = [one, near], Destination = Goal
        - Goal  at 2 0
    )");
    game.get<CinematicEvent_MoveActors>("Walk")->AE_MoveActors();
    game.run(6);
    // A tenth short of the goal counts as there. The one who comes from 1 stops about there, and
    // the one who begins at 1.9 doesn't stir.
    EXPECT_NEAR(game.unit("one")->position().x, 1.9f, 0.1f);
    EXPECT_NEAR(game.unit("near")->position().x, 1.9f, 0.01f);
}

TEST(Holograms, BuildUpEachTimeTheyAreCalled) {
    ScreenGame game("player; guide at 1");
    game.add(R"(
        - Counter  use Projector  at 1 0
            HologramProjector  Projected_Unit = guide
            - Beam
                Holo  HoloUnit = guide
    )");
    game.frame();
    const Ref<Unit> guide = game.unit("guide");
    for (int call = 1; call <= 2; ++call) {
        // Off again before each call, so that the second has to build him up from nothing like the
        // first.
        guide->object().setOn(false);
        game.get<HologramProjector>("Counter")->Activate();
        game.run(2);
        EXPECT_TRUE(guide->object().isActive()) << call;
        game.get<HologramProjector>("Counter")->DeActivate();
        game.run(4);
        EXPECT_FALSE(guide->object().isActive()) << call;
    }
}

TEST(Holograms, MakeRoomForThemselvesAndLeaveThePlayerAlone) {
    FilmGame game("player at 3.1; guide at 3; friend at 2.9 team 1");
    game.unit("friend")->Current_Drag_Chance = 1;
    game.add(R"(
        - Projector
            Animator
            HologramProjector  MyAnimator = self, HologramLight = Beam, LookAtPlayer = true, Projected_Unit = guide
            - Beam  off
    )");
    game.get<HologramProjector>("Projector")->Activate();
    game.run(0.3);
    EXPECT_TRUE(game.object("Beam")->isOn());
    EXPECT_TRUE(game.unit("guide")->LookingRight);
    // The friend begins 0.1 from the guide and has to go; the player begins just as near on the
    // other side and isn't moved. Since he is at 3.1, the guide turns right.
    EXPECT_GT(std::abs(game.unit("friend")->position().x - 3), 0.2f);
    EXPECT_NEAR(game.player()->position().x, 3.1f, 0.01f);
}
