#include "engine/core/not_built.h"
#include "story/scenes/power_hall.h"

void Interact_Custom01::On30Percent() { notBuilt("Interact_Custom01::On30Percent"); }
Routine Interact_Custom01::on30() { notBuilt("Interact_Custom01::on30"); co_return; }
void Interact_Custom01::On70percent() { notBuilt("Interact_Custom01::On70percent"); }
Routine Interact_Custom01::on70() { notBuilt("Interact_Custom01::on70"); co_return; }
void Interact_Custom01::OnComplete() { notBuilt("Interact_Custom01::OnComplete"); }
Routine Interact_Custom01::WaitAndSave() { notBuilt("Interact_Custom01::WaitAndSave"); co_return; }
