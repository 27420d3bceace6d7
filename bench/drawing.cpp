// How long a picture takes: 1,500 turned sprites that all move, and the same picture again.
#include "engine/core/world.h"
#include "engine/data/document.h"
#include "engine/drawing/all.h"
#include "engine/drawing/display_list_private.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/stage_private.h"
#include "engine/platform/files.h"
#include "engine/widgets/widgets.h"
#include "world/environment/weather.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace {

// Times pictures of three kinds: a made-up crowd of turning sprites, the places of the story under
// a moving camera, and the main menu with its interface. In each, the Stage paints into a
// DisplayList that is cleared and used again every round, and the list is then drawn on a canvas.
// ListMovingSprites leaves out that last step, so its distance from DrawMovingSprites is the cost
// of the drawing itself. The places are registered by a function that runs while the globals are
// set up, the others by the macro.
constexpr int sprites = 1500;

struct Crowd {
    World world;
    std::vector<Ref<Object>> parts;

    Crowd() {
        listPictures("tests/art");
        addObject({})->add<Camera>();
        for (int i = 0; i < sprites; ++i) {
            // Fifty columns and thirty rows: sprite 1499 stands in column 49 and row 29, at 1.105
            // and 0.56, and sprite 0 at -1.1 and -0.6.
            Ref<Object> part = addObject({static_cast<float>(i % 50) * 0.045f - 1.1f, static_cast<float>(i / 50) * 0.04f - 0.6f, 0});
            auto& sprite = part->add<SpriteRenderer>();
            // Every third sprite is a head, 500 of the 1,500. The order runs from 0 to 6 along a
            // row, so neighbours mostly lie in different layers and the list can't simply follow
            // the order in which they were made.
            sprite.sprite = Sprite::named(i % 3 ? "arm" : "head");
            sprite.order = i % 7;
            parts.push_back(part);
        }
    }
    // The new object is handed to the scene through the unique_ptr, and the caller gets a handle
    // to it. It is switched off and on while still bare, since the callers add components
    // afterwards.
    Ref<Object> addObject(Vec3 at) {
        Object& object = world.scene().addRoot(std::make_unique<Object>());
        object.setPosition(at);
        object.setOn(false);
        object.setOn(true);
        return &object;
    }
    // Sets the angle outright instead of adding to it, with 7 degrees between neighbours: at 3
    // degrees, sprite 10 stands at 73.
    void turn(float degrees) {
        for (std::size_t i = 0; i < parts.size(); ++i) parts[i]->setRotation(static_cast<float>(i) * 7 + degrees);
    }
};

void DrawMovingSprites(benchmark::State& state) {
    Crowd crowd;
    Image canvas(1280, 720);
    DisplayList list;
    float degrees = 0;
    for (auto _ : state) {
        // One degree more each round, so no sprite keeps its angle from the picture before.
        crowd.turn(degrees += 1);
        Stage::current().reportViews();
        list.clear();
        Stage::current().paint(list, {1280, 720});
        list.drawOn(canvas);
    }
}
// The CPU column counts all threads of the process, not the calling one alone, and the wall clock
// decides how many rounds are run.
BENCHMARK(DrawMovingSprites)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

void ListMovingSprites(benchmark::State& state) {
    Crowd crowd;
    DisplayList list;
    float degrees = 0;
    for (auto _ : state) {
        crowd.turn(degrees += 1);
        Stage::current().reportViews();
        list.clear();
        Stage::current().paint(list, {1280, 720});
    }
}
BENCHMARK(ListMovingSprites)->Unit(benchmark::kMillisecond);

// DrawPlace looks for the name Storm in every frame to move the rain along with the camera, so the
// two have to agree. The shadows are roots of their own and aren't moved with it.
constexpr const char* storm = R"(
- Storm  use WeatherEffects  scale 0.72
    - Rain_Left2  on
    - Splashes  on
- Shadow1  use CloudShadow
- Shadow2  use CloudShadow
)";

// What a player sees in each place, while he walks: the camera moves, so everything is drawn anew. People come on top.
// A storm should cost no more than the place itself.
void DrawPlace(benchmark::State& state, const char* name, bool stormy = false) {
    World world;
    DataDocument place = readDocument("data/scenes/" + std::string(name) + ".txt"), seen;
    seen.objects = parseDocument("camera", "- Eye  at 0 0.36\n    Camera  size = 0.72\n").objects;
    // Only the children named Scenery of the first object are taken over; the rest of the place
    // stays out. The camera was put in before them.
    for (DataObject& part : place.objects.front().children)
        if (part.name == "Scenery") seen.objects.push_back(part);
    world.addObjects(seen);
    const Ref<Object> eye = &Camera::main()->object();
    // The scenery was added after the camera, so it is the last root. This has to happen before
    // the storm adds further roots.
    if (const Ref<Object> sky = world.scene().roots.back()->find("Sky")) {
        // As a child of the camera the sky moves with it and needs no moving in the loop.
        sky->setParent(eye);
        sky->setOn(true);
        const Ref<Cloud_Generator> clouds = sky->get<Cloud_Generator>();
        // The number has to be doubled before GenerateClouds is called, or the storm would get the
        // clouds of a calm day.
        if (stormy) clouds->HowMany_Cloulds *= 2;
        clouds->GenerateClouds();
    }
    if (stormy) {
        DataDocument weather;
        weather.objects = parseDocument("storm", storm).objects;
        world.addObjects(weather);
    }
    Image canvas(1280, 720);
    DisplayList list;
    float x = -1;
    for (auto _ : state) {
        state.PauseTiming();
        // In 300 rounds of 0.003 the camera goes from -1 to about -0.1.
        eye->setPosition(Vec2{x += 0.003f, 0.36f});
        if (const Ref<Object> rain = Scenes::find("Storm")) rain->setPosition(eye->position());
        // The world's own frame runs with the clock stopped, so a place is charged for its picture
        // only. DrawMainMenu counts both.
        world.frame(1 / 60.0);
        state.ResumeTiming();
        Stage::current().reportViews();
        list.clear();
        Stage::current().paint(list, {1280, 720});
        list.drawOn(canvas);
    }
}

// The places of the story, in its order: each leaves most of a frame to the rest.
const bool placesAreMeasured = [] {
    const auto measure = [](const std::string& title, const char* name, bool stormy) {
        // The name is kept as a bare pointer and used after this function has returned. That works
        // because the names are string literals, which live as long as the program.
        const auto draw = [name, stormy](benchmark::State& state) { DrawPlace(state, name, stormy); };
        // A fixed number of rounds gives every place the same stretch of camera path.
        benchmark::RegisterBenchmark(("DrawPlace/" + title).c_str(), draw)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime()->Iterations(300);
    };
    for (const char* name : {"Scene01_Lab", "Scene02_PowerHall", "Scene03_LastDoor", "TestZone", "Scene04_Relay", "Scene05_Vaviziduz", "Scene06_AirplaneClub", "Scene07_ZodHouse",
                             "Desert", "HOME", "NewHome", "Scene08_BulletFarm", "Scene09_Skullsseum", "Scene10_ Plain Of Bones", "Scene11_SkullCave", "Scene12_BattleZone",
                             "Scene13_Control", "Scene14_FirstPyramid", "Scene15_FieldHospital", "Scene16_KingsRoad", "Scene17_KingsCourt",
                             "Scene18_LittleRock", "Scene19_AbadBunker", "Scene20_MountainFoot", "Scene21_HolyMountain", "Scene22_PazuzuBunker", "Scene27_OutlawRest",
                             "Scene28_OF", "Scene29_DSI", "Scene30_Tarsus", "Scene31_WW", "Scene32_MandoCave", "Scene34_DoomPlains", "Scene35_NCP", "Scene36_Hive"})
        measure(name, name, false);
    measure("HOME in a storm", "HOME", true);
    return true;
}();

// The program as it stands in its menu, frame and interface included: it should cost no more than a place.
void DrawMainMenu(benchmark::State& state) {
    // Declared before the world, and so destroyed after it: the folder is removed only when the
    // world is gone.
    const struct Home {
        const std::filesystem::path path = std::filesystem::temp_directory_path() / "menu-bench";
        ~Home() { std::filesystem::remove_all(path); }
    } home;
    setDataFolder(home.path);
    World world;
    Scenes::load("Boot");
    while (!Widgets::findShown("NewGame")) world.frame(1 / 60.0);
    Image canvas(1280, 720);
    DisplayList list;
    for (auto _ : state) {
        world.frame(1 / 60.0);
        list.clear();
        Stage::current().paint(list, {1280, 720});
        // The interface goes into the same list after the stage, and so lies on top of it. 640 and
        // 360 are half of 1280 and 720 and have to change with them.
        Painter interface(list, Placement{1, 0, 0, -1, 640, 360, 0}, {1280, 720});
        Widgets::draw(interface);
        list.drawOn(canvas);
    }
}
BENCHMARK(DrawMainMenu)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime()->Iterations(300);

}  // namespace
