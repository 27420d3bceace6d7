#include "ui/floating_text.h"

void FloatingTextManager::onStart() { instance = this; }
