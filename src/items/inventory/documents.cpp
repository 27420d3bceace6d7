#include "engine/core/not_built.h"
#include "items/inventory/inventory.h"
#include "ui/ui_manager.h"

void Inventory::OpenDocumentUI() { notBuilt("Inventory::OpenDocumentUI"); }
void UIManager::OpenDocument(Ref<StringData> Title, Ref<StringData> Content, float EXP) { notBuilt("UIManager::OpenDocument"); }
