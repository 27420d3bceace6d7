// UIManager: the one owner of all screens and widgets.
//
// Its fields come in groups, each in a header beside the code that lives by it; a widget is found there by its topic.
// An operation is found by the source file that heads its section.
#pragma once
#include "engine/engine.h"
#include "items/crafting/construction_panel.h"
#include "items/inventory/inventory_menu.h"
#include "ui/dialogue/character_creation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/dialogue/quest_log.h"
#include "ui/dialogue/tutorial.h"
#include "ui/hud/experience.h"
#include "ui/hud/interaction.h"
#include "ui/hud/player_status.h"
#include "ui/hud/sniper_mode.h"
#include "ui/hud/target_panel.h"
#include "ui/popups/notices.h"
#include "ui/screens/end_screens.h"
#include "ui/screens/map_and_return.h"
#include "ui/screens/menus.h"

// This declaration is enough for Open_Inventory to take one by value, because an enum class
// without a stated type has int beneath it. A source file that names one of its values still needs
// the full definition.
enum class InventoryMOD;

// The methods use the fields of the bases by bare name, as in HomeButtons->offset. If two bases
// had a field of the same name, that bare name would be ambiguous and would not compile, so a new
// field needs a name unique among all groups. The bases are public, so outside code reaches the
// fields as well: keysWentToWindows reads SnipeScreen and MyOptionDisplayer through instance. A
// field added to any base changes the layout of this class for every file that includes the
// header.
class UIManager : public Behaviour,
                  public MainMenuScreen, public GameMenu, public PlayScreen,
                  public PlayerBars, public AbilityButtons, public WeaponButtons, public ExperienceWidgets, public TargetPanel,
                  public InteractionButtons, public PortalTravel, public SniperMode,
                  public Notices, public MenuBadges,
                  public DialogueState, public CharacterCreation, public QuestTracking, public TutorialWidgets,
                  public InventoryMenu, public CompanionMenu, public CraftingMenu,
                  public EndScreens, public MapAndReturn {
public:
    // Null until onStart has run, so code that may run earlier has to check it, as
    // keysWentToWindows does. A second UIManager that starts would replace the first here.
    static inline Ref<UIManager> instance;

    // ui/ui_manager.cpp
    void onStart() override;

    // ui/screens/play_screen.cpp: what is on the screen at all
    void ResetUI();
    void ToggleMainMenu(bool ON);
    // Neither toggle calls the other: to show the main menu and also stop the player's controls, a
    // caller needs both ToggleMainMenu(true) and TogglePlayerControl(false).
    void TogglePlayerControl(bool ON);
    // Looks at ALL_Datas once, when called. It has to be called again after the list gets its
    // first entry or loses its last, or the button keeps its old state.
    void ContinueCheck();
    void UI_AfterLoadCheck();
    // Takes the size from the profile, not from an argument, so RightSideButtonUISize_ has to be
    // set before the call.
    void ApplyRightButtonSize();
    // NewAlpha is not clamped: it goes as it is into the pictures and the profile, so the caller
    // keeps it between 0 for clear and 1 for opaque.
    void MobileUI_Custom_AlphaSet(float NewAlpha);
    void MobileUI_Reset_AlphaSet();
    // Calls are not counted: after two of them a single UnHideUI shows the controls again, even if
    // the first caller still wanted them hidden.
    void HideAllUI();
    void UnHideUI();
    // Only switches the object off. Nothing is destroyed, so setOn(true) can bring it back.
    void CloseThis(Ref<Object> This);
    void ActiveBlink();
    void WhiteOut();

    // ui/screens/game_menu.cpp: the menu and what opens from it
    void OpenMenu();
    void CloseMenu();
    void HideMenu();
    void UnHideMenu();
    void InGame_Menu_ButtonCheck();
    void ShowExitGamePopUp();
    void ShowLoadGamePopup();
    void OpenSystemOptionPanel();
    void Open_Perk();
    void Close_Perk();
    void Open_AbilityPenal();

    // ui/screens/end_screens.cpp: death, victory, arena, bonuses
    void Start_Player_DeathScene(bool isSurvivalMode);
    // Hands back a coroutine, whose body may pause between steps, so the return of the call is no
    // sign that the work is done. The same holds for the other operations here that return a
    // Routine.
    Routine WaitAndPause();
    void PlayDeathScreen(bool isSurvivalMode);
    Routine WaitAndEnableReviveButton();
    void Activate_Fake_DeathScreen();
    void Open_Victory_Screen();
    void Close_Victory_Screen();
    void EnableRoundMessage(int Round);
    void DisplayVicto();
    void DisplayLose();
    void Display_EliteKillBonusScreen();
    void Display_BossKillBonusScreen();
    Routine WaitAndDisplay_EliteKillBonusScreen();
    Routine WaitAndDisplay_BossKillBonusScreen();

    // ui/screens/map_and_return.cpp: the map, prisoners, the dog
    void Open_Map(bool ByPortal);
    void Close_Map();
    void UnlockMap();
    Routine UnlockMapf();
    void EnableReturnTutorial();
    Routine WaitAndEnableRT();
    void OpenReturnPopup(Ref<MercReleasePoint> RP);
    void OnYesRelease();
    Routine ResqueLoop();
    void ReturnPopUpOnNo();
    void Open_Doggy_Name_Setter();
    void On_Confirm_DoggyNameSetter();
    Routine WaitAndDoggyReward();

    // ui/popups/notices.cpp
    void DebugDisplayThis(Ref<StringData> DataToDisplay);
    void DebugDisplayThis(const std::string& abc);
    void AE_DebugDisplayDone();
    void DD_DisplayWaterGain(float Amount);
    void DD_DisplayWaterLost(float Amount);
    // The text comes by reference, and a temporary string passed here is gone once the calling
    // statement ends. Whatever shows it later needs a copy of its own.
    void Display_PopUp_Message(const std::string& Message);
    void ShowPopupMessage(const std::string& Message, Sound OnPopUpSound);
    void DisplayLaterMessage(Ref<StringData> ThisMessage, EventList UE);
    void Invoke_NEHEKARA();
    // Both event lists come by value, so a caller may pass temporaries and need not keep them
    // after the call.
    void Open_YesNoPopUp(const std::string& Question, EventList YesEvent, EventList NoEvent);
    void PopUp_Yes();
    void PopUp_No();
    void Send_System_Message(const std::string& Message);
    void CheckSystemMessage();
    void DisplayCurrentMessage();
    void DisplayNewCompanionMessage();
    void EnableSeason1CompleteMessage();
    void ActivateWelcome(Ref<StringData> ThisData);
    void SetRandomTip();

    // ui/popups/menu_badges.cpp
    void Alarm_Player_NotificationCheck();
    void LevelUpTutorialCheck();
    Routine LevelUpTutorial();

    // ui/popups/quest_alerts.cpp
    void Activate_QL();
    void Close_QL();
    void Alert_Player_NewQuest(Ref<Quest> ThisQuest);
    void Alert_Player_FailQuest(Ref<Quest> ThisQuest);
    void Alert_Player_CompleteQuest(Ref<Quest> ThisQuest);
    Routine WaitingLineScript();

    // ui/hud/player_bars.cpp: health, rage, tumbling, needs, kills
    void Update_Players_HP();
    void UpdatePlayerHPSceen();
    void HPBar_Move_Pos_Check();
    void ActiveDamageScreen();
    Routine PlayerHPDisplayCheck();
    void UpdatePlayerRage();
    void UpdatePlayerTumbleStack();
    void ToggleMobileTumbleCooldownDisplay(bool ON);
    void UpdateTumbleCooldownDisplay();
    void UpdateGearStatus();
    void UpdateHungerThristStatus();
    void DisplayKillCount();
    void DisableKillCount();

    // ui/hud/ability_buttons.cpp
    void AbilityButtonCheck();
    void UpdateAbilityCooldownDisplay();
    void UpdatePlayerKineStack();
    void UpdatePlayerThunderStruckStack();
    void UpdatePlayerShieldStack();
    void Player_Ability_Blocked(bool Blocked);

    // ui/hud/weapon_buttons.cpp
    void Update_Current_WeaponName();
    void UpdateAmmoStatus();
    void SpecialButton_ReloadCheck();
    void DisplayReloadProgression();
    void HideReloadPregression();
    void UpdateThrowWeaponStack();

    // ui/hud/target_panel.cpp
    void DisplayThisUnitHP(Ref<Unit> Target);
    void Update_Current_Display_TargetStat(Ref<Unit> Target);
    void UpdateAndDisplayStackDMG(Ref<Unit> Target, float Value);
    Routine TagetDisplayCheck();
    void Start_Loop_TargetStat();
    Routine Loop_TargetStat_Update();

    // ui/hud/interaction.cpp
    void Interaction_Loot();
    void Interaction_Hack();
    // Both arguments come by value, and a coroutine keeps such parameters in its own frame while
    // it waits. A reference could point to something gone by the time the body goes on.
    Routine WaitAndReverseTeam(Ref<Unit> ThisUnit, float Wait);
    void Interaction_RemoveMine();
    void Interact_Harvest();
    void Interact_Trigger();
    void Interactable_ON();
    void Interactable_OFF();

    // ui/hud/portal_travel.cpp
    void Interact_Portal();
    void OpenHardcorePopUp();
    void Move_Move();
    Routine Portalf();

    // ui/hud/sniper_mode.cpp
    void Enable_Sniper_MOD();
    // Escape leads here while the sniper screen is on, except while SN_Firing is set, when aim
    // ignores all keys.
    void Disable_Sniper_MOD();
    // The Right key does not call this by name. It clicks Next_SN_Button, and only if that is
    // interactable, so disabling the button also stops the key; Left treats Before_SN_Button
    // likewise.
    void Next_SN_Target();
    void Before_SN_Target();
    // Left Control and Enter call this directly, with no button between whose state could stop
    // them. SN_Firing is the one condition tested beforehand, so any other has to be tested
    // inside.
    void On_SN_Fire();
    void SnipeButtonCheck();
    Routine SnipeTryTimer();
    Routine SN_Firef();

    // ui/dialogue/conversation.cpp
    Ref<Conversation> QueryThisConv(const std::string& ID);
    void Interact_Talk();
    void StartConversation(Ref<Conversation> ThisConv);
    // Enter and Space call this in a talk as long as no options are shown; with options shown,
    // those keys confirm the chosen answer instead.
    void NextConversation();
    void EndConversation();
    Routine Conv_Combat_Exit_Check_Loop();

    // world/encounters/dilemma.cpp
    void OnChoice1();
    void OnChoice2();

    // ui/dialogue/conv_displayer.cpp: the speech balloon
    void Activate_SpeakBalloon(Ref<Object> Position);
    // A Ref can be made from nullptr, so a bare nullptr would fit both overloads and not compile;
    // the caller has to pass a Ref of a definite type.
    void Activate_SpeakBalloon(Ref<Unit> Speaker);
    void DisableSpeakBalloon();

    // ui/dialogue/option_displayer.cpp: choices, and the trade that some of them open
    void Open_OptionsV2(Ref<OptionV2> ThisOption);
    void Open_Options(Ref<StringData> ThisOption);
    // HideAllUI calls this without asking whether options are open, so it has to bear being called
    // when there are none.
    void Close_Options();
    void OpenBaterOptions();
    void Bater_Buy();
    void Bater_Sell();

    // ui/dialogue/character_creation.cpp
    void Prep_CC();
    void Open_CC();
    void CC_Next();
    void CC_Prev();
    void On_Male();
    void On_Female();
    void Set_Hair_List();
    void Get_Hair_Index();
    void On_Next_Hair();
    void On_Prev_Hair();
    void Get_Hair_ColorIndex();
    void On_Next_HC();
    void On_Prev_HC();
    void CC_Next_SK();
    void CC_Prev_SK();
    void CC_OnScroll();
    void Get_Eye_Info();
    void EyeColorButtonCheck();
    void EyeColor_On_Next();
    void EyeColor_On_Prev();
    void EyeSize_On_Slide();
    void EyeExtralash_OnValueChange();
    void Get_Current_Perk_Info();
    void PerkButtonCheck();
    void PerkSameCheck();
    void On_Next_Perk1();
    void On_Prev_Perk1();
    void On_Next_Perk2();
    void On_Prev_Perk2();
    void Display_Perk1_Detail();
    void Display_Perk2_Detail();
    void SetPlayerName();
    void SurvivalModeToggleCheck();
    void SurvivalModeOnValueChange();
    void SV_Nope();
    void StartCC_BlinkSystem();
    Routine CC_BLINKF();
    void Debug_Display_PlayerYPo();

    // items/inventory/inventory_menu.cpp: bags and companions
    void Open_Inventory(Ref<Unit> ThisUnit, InventoryMOD ThisMOD);
    void Open_Player_Inventory();
    void Close_Inventory();
    void Open_SortPanel();
    void Close_SortPanel();
    void UpdateInventoryWeightDisplay(Ref<Unit> ThisUnit);
    void Open_ItemNameEdit();
    void Open_CompanionMenu();
    void Close_CompanionMenu();
    void ThisCompanionDisplayerIsSelected(Ref<CompanionDisplayer> ThisCD);
    void CheckCurrentCDRemainingPerkPoints();
    void SummonCurrentCD();
    void UnSummonCurrentCD();
    void Open_CurrentlySelectedCompanion_PerkList();

    // items/inventory/documents.cpp
    void OpenDocument(Ref<StringData> Title, Ref<StringData> Content, float EXP);

    // items/crafting/construction_panel.cpp
    void OpenBuildingPanel();
    void CloseBuildingPanel();
    void OpenSafeOption();
    void On_Safe_Deposit();
    void On_Safe_PickUp();
};
