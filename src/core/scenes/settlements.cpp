// Places that the player may build in, once they are his.
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/scenes.h"
#include "items/crafting/building_kinds.h"
#include "items/crafting/buildings.h"
#include "items/item.h"
#include "items/item_database.h"
#include "story/cinematics/cinematic.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

namespace {

bool isSettlement(const GameData& data, const std::string& scene) {
    return contains(data.UnlockedSettlements, scene);
}

}  // namespace

// Safe to repeat: the scene's name is added only when it isn't in the list yet.
void SceneLoader::UnlockThisSceneAsSettlement() {
    GameData& data = soFar();
    if (!isSettlement(data, Scenes::current())) data.UnlockedSettlements.push_back(Scenes::current());
}

void SceneLoader::SettlementUnlockCheck() {
    const UIManager& ui = *UIManager::instance;
    const GameData& data = soFar();
    // Both buttons go off first, so coming from a settlement into another place doesn't leave them
    // showing.
    ui.ConstructionButton->setOn(false);
    ui.FeaturePanelButton_Village->setOn(false);
    if (!isSettlement(data, Scenes::current())) return;
    ui.ConstructionButton->setOn(true);
    ui.FeaturePanelButton_Village->setOn(true);
    // The conversation starts at each check in a settlement until OnConstructionPanelClose sets
    // the flag.
    if (!data.Construction_Tutorial_Done && ConstructConv) ConstructConv->StartThisConv();
}

void SceneLoader::AfterConstructConv() { UIManager::instance->ConstructTutorialArrow1->setOn(true); }

void SceneLoader::OnConstructionPanelClose() {
    bool& done = soFar().Construction_Tutorial_Done;
    // The exchange sets the flag and hands back its old value in one go. The first close therefore
    // ends the tutorial even in a scene without the cinematic, and later closes stop here.
    if (std::exchange(done, true) || !HungerQuestStartCine) return;
    thePlayer()->LookAt("LEFT");   // at the pot: his companion stands behind him, not in Maru
    HungerQuestStartCine->Activate();
}

// Gives the player five stacks, each a new Item of its own, so changing the count of one can't
// touch another. Nothing here remembers that they were given: a second call gives them all again.
void SceneLoader::AddInitialResources() {
    const ItemDataManager& items = *ItemDataManager::instance;
    struct Stack { Ref<ItemData> what; int count; };
    for (const Stack& stack : {Stack{items.Wood, 75}, {items.Steel, 60}, {items.Fabric, 25}, {items.MechanicalComponent, 15}, {items.Chemical, 35}}) {
        auto item = makeShared<Item>();
        item->MyItemData = stack.what;
        item->Stack = stack.count;
        thePlayer()->AddItem(item);
    }
}

void SceneLoader::UseSafe() { BuildingManager::instance->Safe->Use(); }
