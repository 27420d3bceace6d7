#include "perks/ability_screen.h"
#include "engine/core/not_built.h"

void AbilityDisplayer::OnClick() { notBuilt("AbilityDisplayer::OnClick"); }
void AbilityPanel::Initialize() { notBuilt("AbilityPanel::Initialize"); }
void AbilityPanel::Sync() { notBuilt("AbilityPanel::Sync"); }
void AbilityPanel::ResetButtons() { notBuilt("AbilityPanel::ResetButtons"); }
void AbilityPanel::AP_Clicked(Ref<AbilityDisplayer> ThisOne) { notBuilt("AbilityPanel::AP_Clicked"); }
void AbilityPanel::Learn() { notBuilt("AbilityPanel::Learn"); }
void AbilityPanel::Upgrade() { notBuilt("AbilityPanel::Upgrade"); }
void AbilityPanel::Activate() { notBuilt("AbilityPanel::Activate"); }
void AbilityPanel::DeActivate() { notBuilt("AbilityPanel::DeActivate"); }
void AbilityPanel::ShowDetail() { notBuilt("AbilityPanel::ShowDetail"); }
