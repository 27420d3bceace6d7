#include "engine/core/not_built.h"
#include "story/quests/pazuzu_bunker.h"

void PZZBunkerScript::PAZUZUEYEUP() { notBuilt("PZZBunkerScript::PAZUZUEYEUP"); }
void PZZBunkerScript::PAZUZUEYECLOSE() { notBuilt("PZZBunkerScript::PAZUZUEYECLOSE"); }
void PZZBunkerScript::StartPzzCombat() { notBuilt("PZZBunkerScript::StartPzzCombat"); }
Routine PZZBunkerScript::PZZ_ReinforcementCheck() { notBuilt("PZZBunkerScript::PZZ_ReinforcementCheck"); co_return; }
void PZZBunkerScript::Pzz_Sacrifice_CompanionCheck() { notBuilt("PZZBunkerScript::Pzz_Sacrifice_CompanionCheck"); }
void PZZBunkerScript::Sacrifice() { notBuilt("PZZBunkerScript::Sacrifice"); }
void PZZBunkerScript::BecomeFollower_Of_PAZUZU() { notBuilt("PZZBunkerScript::BecomeFollower_Of_PAZUZU"); }
void PZZBunkerScript::BecomeVanquisher_Of_PAZUZU() { notBuilt("PZZBunkerScript::BecomeVanquisher_Of_PAZUZU"); }
void PZZBunkerScript::BecomeDodger_Of_PAZUZU() { notBuilt("PZZBunkerScript::BecomeDodger_Of_PAZUZU"); }
void PZZBunkerScript::CompletePZZQuest() { notBuilt("PZZBunkerScript::CompletePZZQuest"); }
void PZZBunkerScript::Hide_Pzz_Rewardz() { notBuilt("PZZBunkerScript::Hide_Pzz_Rewardz"); }
void PZZBunkerScript::Reveal_Pzz_Rewards() { notBuilt("PZZBunkerScript::Reveal_Pzz_Rewards"); }
Routine PZZBunkerScript::Pzz_Reward_Revealf() { notBuilt("PZZBunkerScript::Pzz_Reward_Revealf"); co_return; }
