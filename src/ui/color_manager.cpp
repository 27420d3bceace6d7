/*
 * Makes the ColorManager that started last reachable through the shared instance.
 */
#include "ui/color_manager.h"

void ColorManager::onStart() { instance = this; }
