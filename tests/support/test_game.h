// A test world with the managers that units need, and people who are set up and stand on the ground:
//
//     TestGame game("player; raider at 0.3; guard at 1 team 1");
//     game.unit("raider")->Goto_Combat_State();
//     game.run(4);
//
// The player comes from the template "Player", everybody else from "Human" or the one that his line names: "rex use Wolf at 2".
// Those from "Human" do nothing by themselves until a test sets MyAI.
// The player is on team 1 and the others on team 2, unless they say so. There is no interface.
#pragma once
#include "core/game_manager.h"
#include "tests/support/test_world.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

class TestGame : public TestWorld {
public:
    explicit TestGame(std::string_view people = "player");

    void enter(std::string_view people);                                 // more of them, set up at once
    Ref<Unit> unit(std::string_view name) { return get<Unit>(name); }
    Ref<Unit> player() { return GameManager::instance->PlayerUnit; }
    GameManager& manager() { return *GameManager::instance; }
    void setUp(Ref<Unit> unit);                                          // until it is ready
};
