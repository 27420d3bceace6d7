#include "engine/core/not_built.h"
#include "items/crafting/workbench.h"

void Workbench_TypeSelector::Clicked() { notBuilt("Workbench_TypeSelector::Clicked"); }
void Workbench::Activate() { notBuilt("Workbench::Activate"); }
void Workbench::ThisTypeButtonClicked(Ref<Workbench_TypeSelector> ThisONE) { notBuilt("Workbench::ThisTypeButtonClicked"); }
void Workbench::Close_Craft() { notBuilt("Workbench::Close_Craft"); }
void Workbench::Close_Selector() { notBuilt("Workbench::Close_Selector"); }
