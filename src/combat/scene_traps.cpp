/*
 * Each member of both classes only passes its name to notBuilt, onFrame at each call too.
 */
#include "combat/scene_traps.h"
#include "engine/core/not_built.h"

void Projectile_Auto_Launcher::onStart() { notBuilt("Projectile_Auto_Launcher::onStart"); }
void Projectile_Auto_Launcher::AGAIN() { notBuilt("Projectile_Auto_Launcher::AGAIN"); }
void Arrow::onStart() { notBuilt("Arrow::onStart"); }
void Arrow::onFrame() { notBuilt("Arrow::onFrame"); }
