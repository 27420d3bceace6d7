#include "ui/dialogue/lesson_steps.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/widgets/controls.h"
#include "items/inventory/inventory.h"
#include "items/inventory/item_rows.h"
#include "items/item.h"
#include "items/item_database.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"

#include <algorithm>

namespace {

bool holds(const Shared<Item>& weapon, const Ref<ItemData>& kind) { return weapon && weapon->MyItemData == kind; }

// What was left in the chest or taken apart can't be asked for.
bool isArmedWith(Ref<ItemData> kind) {
    const Unit& player = *thePlayer();
    const bool isCarried = std::ranges::any_of(player.Inventory, [&](const Shared<Item>& item) { return item->MyItemData == kind; });
    return !isCarried || holds(player.Weapon_0, kind) || holds(player.Weapon_1, kind);
}

constexpr Vec2 above_row{120, 50};   // pixels from its middle: where the row before has no words

// The lesson's own arrow shows the button that takes a weapon in hand. Before another one is chosen, it would show how to lay down the last.
void pointAtWeapon(Ref<Object> lesson, Ref<ItemData> kind) {
    const Inventory& bag = *UIManager::instance->MyInv;
    const Ref<Object> arrow = UIManager::instance->RowArrow;
    const auto shows = [&](Ref<ItemDisplayer> row) { return row && row->Displayed_Item && row->Displayed_Item->MyItemData == kind; };
    const auto row = std::ranges::find_if(bag.Item_Displayers_To_Use, shows);
    const bool compares = bag.CompareInterface->isOn();   // a page of its own, which says itself what to press
    const bool isToChoose = !compares && row != bag.Item_Displayers_To_Use.end() && !shows(bag.Currently_Selected_ID);
    arrow->setOn(isToChoose);
    lesson->findBelow("Words")->setOn(!compares);
    lesson->findBelow("Tip")->setOn(!compares && !isToChoose);
    if (!isToChoose) return;
    Widget& tip = Widget::of(*arrow);
    tip.moveBy(Widget::of((*row)->object()).centre() + above_row - tip.centre());
}

Routine awaitWeaponInHand(Component& /*owner*/, Ref<Object> lesson, Ref<ItemData> kind) {
    while (!isArmedWith(kind)) {
        pointAtWeapon(lesson, kind);
        co_await nextFrame();
    }
    UIManager::instance->RowArrow->setOn(false);
}

bool hasOpenedMenu() { return UIManager::instance->Menu->isActive(); }
bool hasOpenedBag() { return UIManager::instance->Inventory_GameObject->isActive(); }
bool hasSwapped() { return !SceneLoader::instance || SceneLoader::instance->SwapButtonPressed; }   // or he leaves the lesson and the place

}  // namespace

bool isScreenFree() { return isQuiet() && !windowIsOpen(); }

void hideLessonArrows() {
    const UIManager& ui = *UIManager::instance;
    const GameManager& game = *GameManager::instance;
    for (Ref<Object> arrow :
         {ui.Tutorial1_Arrow, ui.Tutorial2_Arrow, ui.Tutorial3_Arrow, ui.ChestHint, ui.Tutorial4_Arrow, ui.Tutorial5_Arrow, ui.Tutorial5_1_Arrow,
          ui.Tutorial5_1_1_Arrow, ui.Tutorial5_2_Arrow, ui.Tutorial6_Arrow, ui.Tutorial7_Arrow, ui.TutorialArrow_MapArrow, ui.ReturnTutorial,
          ui.LevelUp_Tutorial, ui.LevelUpArrow1, ui.LevelUpArrow2, ui.Tutorial_NewQuest1, ui.Tutorial_NewQuest2, ui.ConstructTutorialArrow1,
          game.PAT_Arrow, game.PAT2_Arrow, game.PAT3_Arrow, game.AP_Tutorial_Arrow1, game.AP_Tutorial_Arrow2})
        if (arrow) arrow->setOn(false);
}

Routine teach(Component& /*owner*/, Ref<Object> arrow, bool (*isLearned)()) {
    GameManager& game = *GameManager::instance;
    co_await until(isScreenFree);
    arrow->setOn(true);
    while (!isLearned()) {
        if (!game.Paused) game.PauseGame();   // also when he has been in the menu meanwhile
        co_await nextFrame();
    }
    arrow->setOn(false);
    if (!windowIsOpen()) game.ResumeGame();
}

bool hasAttacked() { return Controller::instance->Attack_Button_Clicked; }
bool hasRolled() { return Controller::instance->Tumble_Button_Clicked; }

Routine teachTheBag(Component& owner) {
    const UIManager& ui = *UIManager::instance;
    const ItemDataManager& items = *ItemDataManager::instance;
    const auto pointAt = [](const Ref<Object>& from, const Ref<Object>& to) {
        from->setOn(false);
        to->setOn(true);
    };

    co_await until(isScreenFree);
    SceneLoader::instance->MenuIsTaught = true;
    ui.Menu_Button->setOn(true);
    while (!hasOpenedBag()) {   // whoever closes the menu again is shown it once more
        co_await finished(teach(owner, ui.Tutorial4_Arrow, hasOpenedMenu));
        ui.Tutorial5_Arrow->setOn(true);
        co_await until([] { return hasOpenedBag() || !windowIsOpen(); });   // he may look at another page first
    }

    // Nobody leaves the bag unarmed.
    pointAt(ui.Tutorial5_Arrow, ui.Tutorial5_1_Arrow);
    ui.Close_Inv_Button->setInteractable(false);
    ui.Slot2->setInteractable(false);
    co_await finished(awaitWeaponInHand(owner, ui.Tutorial5_1_Arrow, items.Tutorial_Gun));
    ui.Slot2->setInteractable(true);
    pointAt(ui.Tutorial5_1_Arrow, ui.Tutorial5_1_1_Arrow);
    co_await finished(awaitWeaponInHand(owner, ui.Tutorial5_1_1_Arrow, items.Tutorial_BB));
    ui.Close_Inv_Button->setInteractable(true);
    pointAt(ui.Tutorial5_1_1_Arrow, ui.Tutorial5_2_Arrow);
    co_await until([] { return !hasOpenedBag(); });
    ui.Tutorial5_2_Arrow->setOn(false);
}

Routine teachSwapping(Component& owner) { return teach(owner, UIManager::instance->Tutorial6_Arrow, hasSwapped); }
