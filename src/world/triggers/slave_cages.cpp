#include "engine/core/not_built.h"
#include "world/triggers/cages.h"

void SlaveCage::ScrapCheck() { notBuilt("SlaveCage::ScrapCheck"); }
void SlaveCage::Purchased() { notBuilt("SlaveCage::Purchased"); }
void SlaveCage::Attack() { notBuilt("SlaveCage::Attack"); }
void SlaveCage::CageOpened() { notBuilt("SlaveCage::CageOpened"); }
Routine SlaveCage::WaitAndStartConv() { notBuilt("SlaveCage::WaitAndStartConv"); co_return; }
void SlaveCage::Alt() { notBuilt("SlaveCage::Alt"); }

void CageExploder::CageExplode() { notBuilt("CageExploder::CageExplode"); }
