/*
 * Publishes the started UIManager as the instance that other code reads.
 */
#include "ui/ui_manager.h"

void UIManager::onStart() { instance = this; }
