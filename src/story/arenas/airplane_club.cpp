#include "engine/core/not_built.h"
#include "story/arenas/airplane_club.h"

void AirplaneClubScript::onActivate() { notBuilt("AirplaneClubScript::onActivate"); }
void AirplaneClubScript::Install() { notBuilt("AirplaneClubScript::Install"); }
void AirplaneClubScript::EntranceMoneyCheck() { notBuilt("AirplaneClubScript::EntranceMoneyCheck"); }
void AirplaneClubScript::EntranceFeePaid() { notBuilt("AirplaneClubScript::EntranceFeePaid"); }
void AirplaneClubScript::DanceBattlerInstall() { notBuilt("AirplaneClubScript::DanceBattlerInstall"); }
