#include "engine/core/not_built.h"
#include "story/bosses/king.h"

void KingScript::King_TimeCheck() { notBuilt("KingScript::King_TimeCheck"); }
void KingScript::ReadyThePrisoners() { notBuilt("KingScript::ReadyThePrisoners"); }
void KingScript::Out_Of_Prision(Ref<Unit> Target) { notBuilt("KingScript::Out_Of_Prision"); }
void KingScript::StartShooting() { notBuilt("KingScript::StartShooting"); }
Routine KingScript::Attackf() { notBuilt("KingScript::Attackf"); co_return; }
void KingScript::Save_1() { notBuilt("KingScript::Save_1"); }
void KingScript::Save_2() { notBuilt("KingScript::Save_2"); }
void KingScript::Save_3() { notBuilt("KingScript::Save_3"); }
void KingScript::ALL_Runaway() { notBuilt("KingScript::ALL_Runaway"); }
void KingScript::ALL_GONE() { notBuilt("KingScript::ALL_GONE"); }
void KingScript::ReleasePrisoner(Ref<Unit> Target) { notBuilt("KingScript::ReleasePrisoner"); }
void KingScript::Runaway() { notBuilt("KingScript::Runaway"); }
Routine KingScript::WaitAndDis(Ref<Unit> Target) { notBuilt("KingScript::WaitAndDis"); co_return; }
