// The list of choices, and the trade that some of them open.
#include "core/game_manager.h"
#include "core/records/game_data.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory_enums.h"
#include "story/arenas/mini_games.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

constexpr float zoom_on_choices = 0.2f;

}  // namespace

void UIManager::Open_OptionsV2(Ref<OptionV2> ThisOption) {
    GameManager& game = *GameManager::instance;
    const Unit& player = *game.PlayerUnit;
    Activate_SpeakBalloon(player.SpeakBalloonPosition);

    CameraManager& camera = *CameraManager::instance;
    if (ThisOption->Custom_Focus) {
        camera.FocusThisTransform(ThisOption->Custom_Focus);
        camera.Cam_Zoom(ThisOption->CF_Size == 0 ? zoom_on_choices : ThisOption->CF_Size);
    } else {
        camera.FocusThisTransform(&player.object());
        camera.Cam_Zoom(zoom_on_choices);
    }

    // A locked console has to be hacked once; the game that does it opens the choices again.
    const auto& unlocked = game.myData->Unlocked_Console_ID;
    if (ThisOption->isLockedConsole && std::find(unlocked.begin(), unlocked.end(), player.ConvTarget->name()) == unlocked.end()) {
        if (ThisOption->Locked_Effect) ThisOption->Locked_Effect->setOn(true);
        MyConvDisplayer->object().setOn(false);
        game.StartMiniGame(true);
        game.MG->ThisOption = ThisOption;
        return;
    }
    MyOptionDisplayer->object().setOn(true);
    MyOptionDisplayer->ActivateOptionV2(ThisOption);
}

void UIManager::Open_Options(Ref<StringData> ThisOption) {
    DisableSpeakBalloon();
    MyOptionDisplayer->object().setOn(true);
    MyOptionDisplayer->ActivateOption(ThisOption);
}

void UIManager::Close_Options() { MyOptionDisplayer->object().setOn(false); }

void UIManager::OpenBaterOptions() {
    Bater_Option_Interface->setOn(true);
    Close_Options();
}

void UIManager::Bater_Buy() { Open_Inventory(Current_ConvTarget_Unit, InventoryMOD::Buy); }
void UIManager::Bater_Sell() { Open_Inventory(GameManager::instance->PlayerUnit, InventoryMOD::Sell); }
