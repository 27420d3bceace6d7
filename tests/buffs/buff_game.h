// A player, a raider and a shaman, and buffs that are written on the spot.
#pragma once
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "tests/buffs/buff_classes.h"
#include "tests/support/test_game.h"

struct BuffGame : testing::Test {
    TestGame game{"player; raider at 0.3; shaman at 0.6"};
    Ref<Unit> player = game.player(), raider = game.unit("raider"), shaman = game.unit("shaman");

    BuffGame() {
        TestBuff::happened.clear();
        TestBuff::onTick = nullptr;
        game.manager().Fake_Enemy = shaman;
        BuffManager::instance->Stun_Resistance_15 = nullptr;   // each test brings its own buffs
        player->MyUnitData->Origin_Stun_Resistance = 0;
        player->UpdateStat();
    }
    Ref<Buff> buff(const std::string& fields, const std::string& kind = "Buff") {
        const std::string name = "buff" + std::to_string(++count);
        game.add("- " + name + "\n    " + kind + "  " + fields + "\n");
        return game.get<Buff>(name);
    }
    int count = 0;
};
