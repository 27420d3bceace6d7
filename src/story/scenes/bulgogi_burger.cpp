#include "engine/core/not_built.h"
#include "story/scenes/new_home.h"

void BulgogiBurgerScripter::CheckBulgogi() { notBuilt("BulgogiBurgerScripter::CheckBulgogi"); }
void BulgogiBurgerScripter::UnlockBulgogiBurger() { notBuilt("BulgogiBurgerScripter::UnlockBulgogiBurger"); }
void BulgogiBurgerScripter::OpenDoorWithoutBurger() { notBuilt("BulgogiBurgerScripter::OpenDoorWithoutBurger"); }
