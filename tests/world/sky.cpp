// The hours of a place, its moon, its lamps and its weather.
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "tests/support/test_game.h"
#include "world/environment/day_night.h"
#include "world/environment/weather.h"

namespace {

// A place with a sky and a weather of its own. The constructor hands the sky's two parts to the
// scene loader, because the helpers below reach the sky through it, and then lets a frame pass
// before a test begins.
struct OpenPlace : TestGame {
    OpenPlace() {
        add(R"(
            - Weather  use WeatherEffects
            - Sky  use OpenSky
        )");
        place().DNC = get<DayNightCycler>("Sky");
        place().CG = get<Cloud_Generator>("Sky");
        frame();
    }
    // The scripted draws and the set clock belong to the whole process, not to this place. They
    // are put back here so that the next test, or the next round of a loop, doesn't inherit them,
    // even when an assertion leaves a test early.
    ~OpenPlace() {
        Random::clearScript();
        WallClock::useSystem();
    }
    SceneLoader& place() { return *SceneLoader::instance; }
    DayNightCycler& sky() { return *place().DNC; }
    WeatherSystem& weather() { return *WeatherSystem::instance; }
    float clock() { return manager().myData->InGameTime; }
    // The sky is one animation for the whole day, and a day has 1600 units. Half of it played, a
    // share of 0.5, is the hour 800.
    float shownHour() { return sky().MyAnimator->playing(0).share * 1600; }
    int cloudShadows() {
        // The shadows are counted right after a change of weather, with no frame between. A root
        // may then be empty or already destroyed and still stand in the list, and neither counts
        // as a shadow.
        return static_cast<int>(std::ranges::count_if(world().scene().roots, [](const auto& root) { return root && !root->isDestroyed() && root->name() == "CloudShadow"; }));
    }
    void itIs(const char* date) { WallClock::set(*dateFromText(date)); }
};

}  // namespace

// Without a direction the sky takes the hour from the clock and leaves the clock alone. With one
// it is the other way round: Dawn writes 1320 into the clock, and the animation jumps to 1320 /
// 1600 = 0.825. From there both go on by one unit a second, so ten seconds give 1330.
TEST(Sky, ShowsTheHourOfThePlaceOrOfTheClock) {
    OpenPlace game;
    game.manager().SetInGameTime(800);
    game.sky().StartDNC();
    EXPECT_FLOAT_EQ(game.clock(), 800);
    EXPECT_NEAR(game.shownHour(), 800, 0.1);
    game.sky().DirectedTimeSet = TimeSet::Dawn;
    game.sky().StartDNC();
    EXPECT_FLOAT_EQ(game.clock(), 1320);
    EXPECT_NEAR(game.shownHour(), 1320, 0.1);
    game.run(10);
    EXPECT_NEAR(game.shownHour(), 1330, 0.1) << "the sky keeps step with the clock";
}

TEST(Sky, CanGoByTheClockOnTheWall) {
    OpenPlace game;
    game.sky().RealTimeShit = true;
    // The wall's hours fall into bands, and each band sets one fixed hour of the game. The night's
    // 990 holds at 22:10 and still at 04:59, so that band runs across midnight and can't be found
    // by a plain comparison of start and end.
    for (const auto& [time, expected] : {std::pair{"04:59", 990.f}, {"05:30", 1320.f}, {"09:10", 1415.f}, {"16:59", 0.f}, {"18:00", 470.f}, {"21:00", 540.f}, {"22:10", 990.f}}) {
        game.itIs((std::string("2031-04-10 ") + time + ":00").c_str());
        game.sky().StartDNC();
        EXPECT_FLOAT_EQ(game.clock(), expected) << "at " << time;
    }
}

// The first start throws the 600 away and begins at 0. The second keeps its 600, so the mark of
// the first cycle must be used up by the start that obeys it. Otherwise each later start would set
// the day back.
TEST(Sky, BeginsTheFirstDayOnce) {
    OpenPlace game;
    game.sky().isFirstCycle = true;
    game.manager().SetInGameTime(600);
    game.sky().StartDNC();
    EXPECT_FLOAT_EQ(game.clock(), 0);
    game.manager().SetInGameTime(600);
    game.sky().StartDNC();
    EXPECT_FLOAT_EQ(game.clock(), 600);
}

TEST(Sky, HasTheMoonOfTheDay) {
    for (const auto& [day, moon] : {std::pair{"03", ""}, {"04", "moon_2"}, {"13", "moon_3"}, {"14", "moon_4"}, {"24", "moon_5"}, {"28", "moon_6"}, {"29", ""}}) {
        // Each day gets a new place, and the date is set before the sky starts, since the start is
        // what picks the moon. The 13th and the 14th lie on two sides of a change, from the third
        // picture to the fourth.
        OpenPlace game;
        game.itIs((std::string("2031-03-") + day + " 12:00:00").c_str());
        game.sky().StartDNC();
        EXPECT_EQ(game.sky().MOON_SR1->isOn(), *moon != 0) << "on the " << day;
        if (*moon) EXPECT_EQ(game.sky().Lunar->sprite, Sprite::named(moon)) << "on the " << day;
    }
}

TEST(Sky, LightsTheLampsByNight) {
    OpenPlace game;
    game.add(R"(
        - StreetLight  off
            TimeLightSyncer
        - Sundial  off
            TimeLightSyncer  TurnOffAtNight = true
    )");
    // The lamps are entered by hand, because relighting goes through this list. Both begin
    // switched off, so the list must reach lamps that are off as well.
    game.place().All_Syncer = {game.get<TimeLightSyncer>("StreetLight"), game.get<TimeLightSyncer>("Sundial")};
    // Night runs from 515 to 1330 with both ends included: 514 and 1331 are day. The sundial has
    // the opposite setting and must be on whenever the street light is off.
    for (const auto& [clock, night] : {std::pair{514.f, false}, {515.f, true}, {1330.f, true}, {1331.f, false}}) {
        game.manager().SetInGameTime(clock);
        game.place().RelightLamps();
        EXPECT_EQ(game.object("StreetLight")->isActive(), night) << "at " << clock;
        EXPECT_EQ(game.object("Sundial")->isActive(), !night) << "at " << clock;
    }
    // The last round ended at 1331 with the street light off. The clock now says night, but nobody
    // calls for relighting, so the lamp has to stay as it is.
    game.manager().SetInGameTime(515);
    game.run(1.1);
    EXPECT_FALSE(game.object("StreetLight")->isActive()) << "it looks at the clock when one comes, and not again";
}

TEST(Weather, DarkensThePlaceOnlyWhileItRains) {
    OpenPlace game;
    const int clouds = game.place().CG->HowMany_Cloulds;
    // the clouds are dark, and darker still
    Random::scriptNext({1, 1});
    game.weather().ChangeWeather(Weather::Rain_Left2);
    EXPECT_EQ(game.cloudShadows(), 2);
    // One scattering makes as many clouds as the generator's number says. The dark rain adds a
    // second lot of the same size, hence twice that number in the box.
    EXPECT_EQ(game.place().CG->CloudBox->childCount(), static_cast<std::size_t>(2 * clouds));
    EXPECT_FALSE(game.sky().SUN_SR1->isOn());
    EXPECT_TRUE(game.object("Rain_Left2")->isActive());
    EXPECT_TRUE(game.object("Splashes")->isActive());
    EXPECT_GT(game.get<SoundSource>("Rain_Left2")->volume(), 0.4f);

    // Clearing has to take back all that the rain changed: shadows, sun, effects and splashes. It
    // is looked at without a frame between, so the change must be done when the call returns.
    game.weather().ChangeWeather(Weather::None);
    EXPECT_EQ(game.cloudShadows(), 0);
    EXPECT_TRUE(game.sky().SUN_SR1->isOn());
    for (Ref<WeatherOB> effect : game.weather().Weathers) EXPECT_FALSE(effect->object().isActive()) << effect->ID;
    EXPECT_FALSE(game.object("Splashes")->isActive());
}

// A film may look up from the ground, and an explosion shakes it out of the picture.
TEST(Weather, GreysTheAirDownToTheEdgeOfThePicture) {
    OpenPlace game;
    game.weather().ChangeWeather(Weather::Rain2);
    EXPECT_LE(game.object("Rain2")->findBelow("Overcast")->get<SpriteRenderer>()->bounds().bottom, -1);
}

TEST(Weather, ThundersUntilItClears) {
    OpenPlace game;
    game.weather().ChangeWeather(Weather::Rain2);
    // The same rain is ordered twice on purpose. If the second order left another round of thunder
    // running, clearing might end one of them and the lightning would go on.
    game.weather().ChangeWeather(Weather::Rain2);
    // The pauses between flashes are long, so the run is too. The shorter one below must be enough
    // for the lightning to go out.
    game.run(180, 0.1);
    EXPECT_TRUE(game.object("Lightning")->isOn());
    game.weather().ChangeWeather(Weather::Windy_Left);
    game.run(60, 0.1);
    EXPECT_FALSE(game.object("Lightning")->isOn());
}

TEST(Weather, BeginsAtItsOwnLoudnessAndFollowsThePlayersSettings) {
    OpenPlace game;
    const Ref<SoundSource> rain = game.get<SoundSource>("Rain2");
    game.weather().ChangeWeatherVolume(0);
    EXPECT_EQ(rain->volume(), 0);
    EXPECT_EQ(game.get<SoundSource>("Lightning")->volume(), 0);
    // The effects were just silenced, but a rain that begins takes its own original loudness and
    // not the zero left on its source.
    game.weather().ChangeWeather(Weather::Rain2);
    game.run(1);
    EXPECT_FLOAT_EQ(rain->volume(), game.get<WeatherOB>("Rain2")->OriginalVolume);

    game.add("- Desk\n    SoundManager  Current_AmbientVolume = 0\n");   // he wants to hear none of it, and it begins to rain
    game.frame();
    game.weather().ChangeWeather(Weather::Rain);
    game.run(1);
    EXPECT_EQ(game.get<SoundSource>("Rain")->volume(), 0);
}

TEST(Weather, ScattersTheCloudsOnceInAVisit) {
    OpenPlace game;
    Cloud_Generator& clouds = *game.place().CG;
    clouds.GenerateClouds();
    const std::vector<Ref<Object>> first = clouds.CloudBox->children();
    EXPECT_EQ(first.size(), static_cast<std::size_t>(clouds.HowMany_Cloulds));
    // The lists are compared by their objects, not by their length. Clouds thrown away and
    // scattered anew in equal number would fail here, and the frame gives destroyed ones time to
    // leave the box.
    clouds.GenerateClouds();
    game.frame();
    EXPECT_EQ(clouds.CloudBox->children(), first);
}
