#include "engine/core/not_built.h"
#include "story/quests/hunger.h"

void DoYouRemeberHunger::Install() { notBuilt("DoYouRemeberHunger::Install"); }
void DoYouRemeberHunger::StartCombat() { notBuilt("DoYouRemeberHunger::StartCombat"); }
Routine DoYouRemeberHunger::CombatCheck() { notBuilt("DoYouRemeberHunger::CombatCheck"); co_return; }
void DoYouRemeberHunger::Ok_I_LetUGo() { notBuilt("DoYouRemeberHunger::Ok_I_LetUGo"); }
void DoYouRemeberHunger::CompleteQuest() { notBuilt("DoYouRemeberHunger::CompleteQuest"); }
void DoYouRemeberHunger::WaitAndGiveBonusItem() { notBuilt("DoYouRemeberHunger::WaitAndGiveBonusItem"); }
Routine DoYouRemeberHunger::WaitAndGiveBonusItemf() { notBuilt("DoYouRemeberHunger::WaitAndGiveBonusItemf"); co_return; }
void DoYouRemeberHunger::StartSkullTribeFight() { notBuilt("DoYouRemeberHunger::StartSkullTribeFight"); }
