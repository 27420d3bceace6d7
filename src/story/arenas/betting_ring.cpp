#include "engine/core/not_built.h"
#include "story/arenas/betting_ring.h"

void PitScript2::MoneyCheck1() { notBuilt("PitScript2::MoneyCheck1"); }
void PitScript2::MoneyCheck2() { notBuilt("PitScript2::MoneyCheck2"); }
void PitScript2::Betting1() { notBuilt("PitScript2::Betting1"); }
Routine PitScript2::Betting1f() { notBuilt("PitScript2::Betting1f"); co_return; }
void PitScript2::OnLeftTeam() { notBuilt("PitScript2::OnLeftTeam"); }
void PitScript2::OnRightTeam() { notBuilt("PitScript2::OnRightTeam"); }
void PitScript2::Fight() { notBuilt("PitScript2::Fight"); }
Routine PitScript2::Fightf() { notBuilt("PitScript2::Fightf"); co_return; }
Routine PitScript2::BattleCheck() { notBuilt("PitScript2::BattleCheck"); co_return; }
void PitScript2::Team1_Victory() { notBuilt("PitScript2::Team1_Victory"); }
void PitScript2::Team2_Victory() { notBuilt("PitScript2::Team2_Victory"); }
Routine PitScript2::Victof() { notBuilt("PitScript2::Victof"); co_return; }
Routine PitScript2::Losef() { notBuilt("PitScript2::Losef"); co_return; }
