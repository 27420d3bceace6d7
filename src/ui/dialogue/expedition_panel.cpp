#include "engine/core/not_built.h"
#include "ui/dialogue/expedition_panel.h"

void ExpeditionPanel::Activate() { notBuilt("ExpeditionPanel::Activate"); }
void ExpeditionPanel::SelecThisPlace(Shared<Place> ThisPlace) { notBuilt("ExpeditionPanel::SelecThisPlace"); }
void ExpeditionPanel::NextBeforeButtonCheck() { notBuilt("ExpeditionPanel::NextBeforeButtonCheck"); }
void ExpeditionPanel::UpdateCooldown() { notBuilt("ExpeditionPanel::UpdateCooldown"); }
void ExpeditionPanel::Next() { notBuilt("ExpeditionPanel::Next"); }
void ExpeditionPanel::Before() { notBuilt("ExpeditionPanel::Before"); }
void ExpeditionPanel::Send() { notBuilt("ExpeditionPanel::Send"); }
void ExpeditionPanel::ReceiveReward() { notBuilt("ExpeditionPanel::ReceiveReward"); }
void ExpeditionPanel::Close() { notBuilt("ExpeditionPanel::Close"); }
