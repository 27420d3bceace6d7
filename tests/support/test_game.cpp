#include "tests/support/test_game.h"

#include "core/scene_loader.h"
#include "engine/engine.h"

#include <sstream>

namespace {

// The scene's component is switched off, so that no scene starts.
constexpr const char* managers = R"(
    - Game
        GameManager
        ColorManager  SkinColors = [#c68642, #8d5524, #f1c27d], HairColors = [#1b1b1b, #6b3e1f, #b8860b], HairColors_NO_Dye = [#1b1b1b, #6b3e1f],
                      EyeColors = [#101010, #5a3d22], Hydra_Colors = [#3a7d44]
        BuffManager
        PerkManager
        HairStyleManager
        PoolerManager  BOX_FX = Pool, BOX_Projectile = Pool, BOX_DM = Pool
        ItemDataManager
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
    for (std::string line; std::getline(list, line, ';');) {
        std::istringstream words(line);
        std::string name, word, model = "Human";
        words >> name;
        float x = 0;
        int team = name == "player" ? 1 : 2;
        while (words >> word) {
            if (word == "at") words >> x;
            else if (word == "team") words >> team;
            else if (word == "use") words >> model;
            else throw std::runtime_error("people are written 'NAME use TEMPLATE at X team N', not '" + line + "'");
        }
        add("- " + name + "  use " + model + "  at " + std::to_string(x) + " 0\n    Unit  ID_Assigned = true\n        MyUnitData.Team = " + std::to_string(team) +
            "\n        MyUnitData.Unique_ID = " + name + "\n");
        entering.push_back(unit(name));
        if (name == "player") manager().PlayerUnit = entering.back();
    }
    for (Ref<Unit> one : entering) manager().InitializeThisUnit(one);
    frame();
    for (Ref<Unit> one : entering)
        if (!one->ThisUnit_Is_Fully_Operatable) ADD_FAILURE() << one->name() << " is not ready after its set-up";
}

void TestGame::setUp(Ref<Unit> unit) {
    manager().InitializeThisUnit(unit);
    frame();
}
