#include "engine/core/not_built.h"
#include "ui/dialogue/tutorial.h"

void TutorialMachine::TutorialCheck() { notBuilt("TutorialMachine::TutorialCheck"); }
Routine TutorialMachine::Tutorialf() { notBuilt("TutorialMachine::Tutorialf"); co_return; }
