// Names, and the looks of a new player.
#include "core/game_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void GameManager::RandomizePlayer() {
    PlayerUnit->RandomizeSex();
    PlayerUnit->RandomizeSkinTone();
    PlayerUnit->RandomizeHairStyle();
    PlayerUnit->RandomizeEye();
}

// Seen from the unit's next set-up on.
void GameManager::ChangeThisUnitName(Ref<Unit> Target, Ref<StringData> NewData) { Target->NPC_Name = NewData; }

void GameManager::ChangePlayerName(const std::string& NewName) { PlayerUnit->MyUnitData->UnitName = NewName; }
