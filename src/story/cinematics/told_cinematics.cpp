#include "engine/core/not_built.h"
#include "story/cinematics/cinematic.h"

void Cinematic1::Activate() { notBuilt("Cinematic1::Activate"); }
void Cinematic1::AE_Done() { notBuilt("Cinematic1::AE_Done"); }
void Cinematic1::AE_FocusHere1() { notBuilt("Cinematic1::AE_FocusHere1"); }
void Cinematic1::AE_SummonUnit_OnFocusPoint1() { notBuilt("Cinematic1::AE_SummonUnit_OnFocusPoint1"); }
void Cinematic1::AE_PlaySound1() { notBuilt("Cinematic1::AE_PlaySound1"); }
void Cinematic1::AE_Attack_Player() { notBuilt("Cinematic1::AE_Attack_Player"); }
void Cinematic03::AE_Done() { notBuilt("Cinematic03::AE_Done"); }
void Cinematic03::ZoomHere() { notBuilt("Cinematic03::ZoomHere"); }
void Cinematic03::ActivateZovadeHolo() { notBuilt("Cinematic03::ActivateZovadeHolo"); }
void Cinematic04::AE_Done() { notBuilt("Cinematic04::AE_Done"); }
void Cinematic04::ZoomHere() { notBuilt("Cinematic04::ZoomHere"); }
void Cinematic04::ActivateZovadeHolo() { notBuilt("Cinematic04::ActivateZovadeHolo"); }
void Cinematic04::OpenDoor() { notBuilt("Cinematic04::OpenDoor"); }
void Cinematic04::Summon() { notBuilt("Cinematic04::Summon"); }
Routine Cinematic04::Summonf() { notBuilt("Cinematic04::Summonf"); co_return; }
void Cinematic04::AttackPlayer() { notBuilt("Cinematic04::AttackPlayer"); }
void Cinematic04::AE_AddQuest() { notBuilt("Cinematic04::AE_AddQuest"); }
void Cinematic04::AE_AddQuest2() { notBuilt("Cinematic04::AE_AddQuest2"); }
