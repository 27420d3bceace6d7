// The menu in the game, and what opens from it. The game stands still as long as it is open.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "core/system_option.h"
#include "engine/widgets/widgets.h"
#include "perks/ability_screen.h"
#include "perks/perk_screen.h"
#include "ui/screens/leaving.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

void UIManager::OpenMenu() {
    GameManager& game = *GameManager::instance;
    game.SetResolution(ResolutionType::High, true);
    if (curtainIsShown()) return;
    if (Menu->isOn()) return;
    if (game.PlayerIsTalking || !game.PlayerUnit->MyUnitData->Alive) return;

    game.DoingAbilityPointTutorial = false;
    InGame_Menu_ButtonCheck();
    isInMenuMOD = true;
    game.PauseGame();

    Menu->setOn(true);
    MobileController->setOn(false);
    NewQuest_Alerter->setOn(false);
    Controller::instance->Reset_Bool();

    // The lesson about quests moves on from the menu's button to the quest log's.
    if (Tutorial_NewQuest1->isOn()) {
        Tutorial_NewQuest1->setOn(false);
        Tutorial_NewQuest2->setOn(true);
    }
    if (!game.Enabled_Quests.empty()) QuestButton->setInteractable(true);
    ReturnTutorial->setOn(false);
    Alarm_Player_NotificationCheck();
}

void UIManager::CloseMenu() {
    GameManager& game = *GameManager::instance;
    isInMenuMOD = false;
    game.SetResolution(ResolutionType::Low, false);
    game.ResumeGame();

    Menu->setOn(false);
    if (Controller::instance->Activated) {
        MobileController->setOn(true);
        if (!Interact_Button_Parent->isOn()) UnHideUI();   // the Home key had hidden all of it, and with it every door and talk
    }
    ExitGamePopUp_1->setOn(false);
    ExitGamePopUp_2->setOn(false);
}

// For panels that open over it: the game stays paused.
void UIManager::HideMenu() { Menu->setOn(false); }
void UIManager::UnHideMenu() { Menu->setOn(true); }

void UIManager::InGame_Menu_ButtonCheck() {
    const GameData& game = soFar();
    CharacterButton->setInteractable(game.InGameMenu_CharStat_Unlocked);
    AbilityButton->setInteractable(game.InGameMenu_SpeicalAbility_Unlocked);
    QuestButton->setInteractable(game.InGameMenu_Quest_Unlocked);
    CompanionButton->setInteractable(game.InGameMenu_Companion_Unlocked);
    MapButton->setInteractable(game.InGameMenu_Map_Unlocked);
}

void UIManager::ShowExitGamePopUp() { askBeforeLeaving(GameManager::instance->CheckCanSave()); }

void UIManager::ShowLoadGamePopup() { restart(LoadGamePopUp); }

void UIManager::OpenSystemOptionPanel() {
    MySO->object().setOn(true);
    MySO->OpenSystemOption();
}

void UIManager::Open_Perk() {
    Menu->setOn(false);
    Perk_CharInfo_Screen->setOn(true);
    MyPCM->Initialize(thePlayer());
}

// One level back with each press.
void UIManager::Close_Perk() {
    if (MyPCM->Attribute_Info->isOn()) {
        MyPCM->On_MyInfo_Button();
        MyPCM->UnPrevent();
        MyPCM->MyinfoText->object().setOn(true);
        MyPCM->AttributeText->object().setOn(false);
        MyPCM->TurnOnAfterThis = false;
    } else if (MyPCM->InitialPerk_Info->isOn()) {
        MyPCM->On_MyInfo_Button();
        MyPCM->UnPrevent();
    } else {
        Perk_CharInfo_Screen->setOn(false);
        MyPCM->On_PCM_Close();
        if (!Companion_Panel->isOn()) OpenMenu();   // else it was opened from the companions' panel, which stays
    }
}

void UIManager::Open_AbilityPenal() {
    MyAP->object().setOn(true);
    MyAP->Sync();
}
