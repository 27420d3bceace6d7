/*
 * Builds a test world from scene text: first the managers, the data objects and a floor, then a
 * Unit for each entry in the list of people. All people of a list are added before the first is
 * set up, so each set-up finds the others in the scene and PlayerUnit already filled in. The
 * object with the SceneLoader is switched off, so the constructor itself puts it into
 * SceneLoader::instance.
 */
#include "tests/support/test_game.h"

#include "core/scenes/scene_loader.h"
#include "engine/engine.h"

#include <sstream>

namespace {

// The scene's component is switched off, so that no scene starts.
constexpr const char* managers = R"(
    - Game
        GameManager
        BuffManager
        PerkManager
        PrefixDataManager
        PoolerManager  BOX_FX = Pool, BOX_Projectile = Pool, BOX_DM = Pool, Do_Not_Duplicate = true
        FloatingTextManager
    - Words  use Translator
    - Hair  use HairStyles
    - Colours  use Palette
    - Items  use ItemDatabase
    - Pool
    - Scene  off
        SceneLoader  Can_Be_Played = true, SceneLoadingCompleted = true
    - Floor  at 0 -0.5  layer 9
        Collider  size = [40, 1]
)";

}  // namespace

TestGame::TestGame(std::string_view people) : TestWorld(managers) {
    SceneLoader::instance = get<SceneLoader>("Scene");
    frame();
    enter(people);
}

void TestGame::enter(std::string_view people) {
    std::vector<Ref<Unit>> entering;
    std::istringstream list{std::string(people)};
    // Entries end at semicolons and each needs a name. An empty list adds nobody and leaves
    // PlayerUnit as it was.
    for (std::string line; std::getline(list, line, ';');) {
        std::istringstream words(line);
        std::string name, word;
        words >> name;
        std::string model = name == "player" ? "Player" : "Human";
        float x = 0;
        int team = name == "player" ? 1 : 2;
        while (words >> word) {
            if (word == "at") words >> x;
            else if (word == "team") words >> team;
            else if (word == "use") words >> model;
            else throw std::runtime_error("people are written 'NAME use TEMPLATE at X team N', not '" + line + "'");
        }
        // For "raider at 0.3" the text begins "- raider  use Human  at 0.300000 0", and its Unit
        // gets no AI, team 2 and "raider" as its Unique_ID.
        add("- " + name + "  use " + model + "  at " + std::to_string(x) + " 0\n    Unit  ID_Assigned = true" + (model == "Human" ? ", MyAI = None" : "") +
            "\n        MyUnitData.Team = " + std::to_string(team) +
            "\n        MyUnitData.Unique_ID = " + name + "\n");
        entering.push_back(unit(name));
        if (name == "player") manager().PlayerUnit = entering.back();
    }
    for (Ref<Unit> one : entering) manager().InitializeThisUnit(one);
    run(0.04);   // the set-up ends in the first frame, and in the next one people notice each other
    for (Ref<Unit> one : entering)
        if (!one->ThisUnit_Is_Fully_Operatable) ADD_FAILURE() << one->name() << " is not ready after its set-up";
}

void TestGame::setUp(Ref<Unit> unit) {
    manager().InitializeThisUnit(unit);
    frame();
}
