// Whoever is fought on the road fights for as long as it takes: against somebody who only stands there, the second minute hurts as well.
#include "engine/core/scenes.h"
#include "engine/data/scene_builder.h"
#include "engine/numbers/random.h"
#include "tests/support/test_game.h"

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

namespace {

// Everybody whom a group on the road may be made of.
std::set<std::string> foesOfTheRoad() {
    std::set<std::string> foes;
    for (const auto& file : std::filesystem::recursive_directory_iterator(contentFolder())) {
        if (file.path().extension() != ".txt") continue;
        std::stringstream text;
        text << std::ifstream(file.path()).rdbuf();
        const std::string data = text.str();
        static const std::regex list(R"(UnitTypes = \[([^\]]*)\])"), word(R"(\w+)");
        for (std::sregex_iterator group(data.begin(), data.end(), list), end; group != end; ++group) {
            const std::string kinds = (*group)[1];
            for (std::sregex_iterator kind(kinds.begin(), kinds.end(), word); kind != end; ++kind) foes.insert(kind->str());
        }
    }
    return foes;
}

// What he loses within a minute, on the same spot. Nobody dies meanwhile, neither of bites nor of thorns.
float lostInAMinute(TestGame& game) {
    const Ref<Unit> player = game.player();
    float lost = 0;
    for (int beat = 0; beat < 120; ++beat) {
        player->object().setPosition(Vec3{0, player->position().y, 0});
        for (const Ref<Unit>& one : {player, game.unit("foe")}) one->MyUnitData->Current_HP = one->Current_Max_HP;
        game.run(0.5);
        lost += player->Current_Max_HP - player->MyUnitData->Current_HP;
    }
    return lost;
}

TEST(WhoeverStandsStill, IsHurtInTheSecondMinuteToo) {
    for (const std::string& kind : foesOfTheRoad()) {
        Random::seed(5);
        TestGame game;
        game.add("- Sounds\n    SoundManager\n");
        game.manager().ExplodingEgg = Templates::find("ExplodingEgg")->get<Unit>();
        game.enter("foe at 0.3 use " + kind);
        const Ref<Unit> player = game.player();
        player->MyUnitData->Origin_Max_HP = 200;
        player->UpdateStat();
        player->Immune_Airborn = true;
        lostInAMinute(game);
        EXPECT_GT(lostInAMinute(game), 0) << kind;
    }
}

}  // namespace
