// The main menu, the menu in the game, and the frame of the play screen.
#pragma once
#include "engine/engine.h"

class AbilityPanel;
class DataPackDisplayer;
class Perk_CharInfo_Manager;
class SystemOption;

struct MainMenuScreen {
    Ref<Object> MainMenu;
    Ref<Button> ContinueButton;                  // only with a saved game
    Ref<Object> ForumButton, D_ID_Displayer;
    Ref<Label> D_ID_Text, Version;
    Ref<Object> DPD_GO;                          // the saved games
    Ref<DataPackDisplayer> DPD;
};

struct GameMenu {
    bool isInMenuMOD = false;                    // it is open
    Ref<Object> Menu, Menu_Button;
    Ref<Button> CharacterButton, AbilityButton, QuestButton, CompanionButton, MapButton;
    Ref<Object> ExitGamePopUp_1, ExitGamePopUp_2;   // while the game can be saved, and while it can't
    Ref<Object> LoadGamePopUp;

    Ref<Object> Perk_CharInfo_Screen, Bater_Option_Interface;
    Ref<Perk_CharInfo_Manager> MyPCM;
    Ref<AbilityPanel> MyAP;
    Ref<SystemOption> MySO;
};

struct PlayScreen {
    Ref<Object> MobileController, Stat_All;
    Ref<Object> RightButtonPivot, RightArrows;   // their scale sizes the right-hand buttons, and the lessons that point at them
    Ref<Widget> HomeButtons;                     // those that stand above them at home
    std::vector<Ref<Picture>> MobileUI_Images;   // what the player can make transparent
    Ref<Object> Solid_Chosen, Faint_Chosen;      // mark which of the two it is
    Ref<Label> TimerDisplayer;                   // of a mission
    Ref<Object> Announcements, Banners;          // news about quests at the side, and great words in the middle
    Ref<Object> Target_Acc_OB;

    // over everything
    Ref<Object> Blinker, WhiteOutObject, Cinematic_Darkness;
    Ref<Object> ClickBlocker_PlayerLevel, ClickBlocker_OverlordLevel;   // nothing can be touched while they show
};
