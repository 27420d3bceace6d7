// What people of the road ask for, by the player's level.
#include "core/game_manager.h"
#include "engine/numbers/text.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// A straight line over the level, worked out anew at each call, so a price follows the player as
// he rises.
struct Price {
    float perLevel, base;
    float now() const { return perLevel * static_cast<float>(thePlayer()->MyUnitData->Level) + base; }
};
// At level 10 these come to 2650, 13500 and 4150.
constexpr Price bounty{150, 1150}, goo{1000, 3500}, robber{250, 1650};

}  // namespace

// Water is the money here, and having exactly the threshold is enough.
bool GameManager::MoneyCheck_HasMoney(float threshold) { return PlayerUnit->MyUnitData->Current_Water >= threshold; }
float GameManager::giveBountyCost() { return bounty.now(); }
float GameManager::giveMeKPrice() { return goo.now(); }
float GameManager::giveStickUpHireCost() { return robber.now(); }
std::string GameManager::GiveComas(int Input) { return Numbers::grouped(Input); }
