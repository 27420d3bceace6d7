// The character screen of the player and of a companion: who they are, their perks, their attributes.
#pragma once
#include "engine/engine.h"

class Perk;
class PerkDisplayer;
class PerkList;
class PerkTier;
class StringData;
class Unit;

struct CharacterPages {
    Ref<Object> Character_Info, Perk_Info, InitialPerk_Info, Attribute_Info, Reputation_Info;
    Ref<Object> AttributePart, Attribute_Tutorial;
    Ref<ScrollView> MySR, MySR_PerkList;
    Ref<Button> MyInfoButton;
    bool TogglePrevented = false, TurnOnAfterThis = false;   // steer the next press of the attribute toggle
};

struct CharacterFigures {
    Ref<Label> Name_Text, EXP_Text, Reputation_Text, HP_Text, Damage_Text, PR_Text, ER_Text, Crit_Text, CritMult_Text, Tumble_Text, Soul_Text;
    Ref<Label> Initial_Perk_Display, Initial_Perk_Display_Detail;
    Ref<Picture> EXP_Fill_Image;
};

struct PerkTree {
    std::vector<Ref<PerkDisplayer>> ALL_PERK_DP;
    std::vector<Ref<PerkList>> ALL_PL;
    std::map<std::string, Ref<PerkList>> PL_Dic;
    Ref<PerkDisplayer> Current_PD;
    Ref<Button> Upgrade_Button, Learn_Button;
    Ref<Label> Perk_Point_Display, Perk_Name, Perk_Detail, Required_Invested_PerkPoint_Display;
    Ref<StringData> SD_RemainingPerkPoint, Required_PerkPoints;
    Ref<Object> PerkPointRemainingAnim;
    Color Can_Not_Learn_Color, Icon_Normal_Color, Icon_Already_Learned_Color, Icon_Already_Learned_Color_Final;
    Color Button_Normal_Color, Button_Already_Learned_Color, Button_Already_Learned_Color_Final;
    Color No_PerkPoint_Color, Dark, NoAttributeColor;
};

struct AttributePage {
    Ref<Label> Current_AtrributePoints_Displayer, Current_Strength_Displayer, Current_Constitution_Displayer, Current_Dexterity_Displayer;
    Ref<Label> Current_Inteligence_Displayer, Current_Wisdom_Displayer, Current_Charisma_Displayer;
    Ref<Label> MyinfoText, AttributeText, AttributeDetailDisplayer;
    int ReservedAttributePoints = 0;             // left to spend
    int Strength_To_Add = 0, Constitution_To_Add = 0, Dexterity_To_Add = 0, Inteligence_To_Add = 0, Wisdom_To_Add = 0, Charisma_To_Add = 0;
    std::vector<Ref<Button>> AttributeButtons;
    Ref<Button> ApplyButton;
    Ref<Object> AttributePointRemainingAnim;
    Ref<StringData> SRG, Attribute_Strength_Effect, Attribute_Constitution_Effect, Attribute_Dexterity_Effect;
    Ref<StringData> Attribute_Inteligence_Effect, Attribute_Wisdom_Effect, Attribute_Charisma_Effect;
    std::string ExplainedAttribute;              // whose effect is told
};

class Perk_CharInfo_Manager : public Behaviour, public CharacterPages, public CharacterFigures, public PerkTree, public AttributePage {
public:
    // perk_screen.cpp: the pages, and who is shown
    void Initialize(Ref<Unit> TargetUnit);
    void On_MyInfo_Button();
    void On_CompanionInfo_Button();
    void On_Initial_PerkDisplay_Button();
    void On_Reputation_Button();
    void UnPrevent();
    void On_PCM_Close();
    void Update_This_Unit_Info(Ref<Unit> unit);
    void ShowOnly(Ref<Object> Page);

    // perk_tree.cpp: learning and upgrading
    void Sync_Perk_List(Ref<Unit> ThisUnit);
    void On_PerkDisplayer_Click(Ref<PerkDisplayer> ThisPD);
    void Learn_Or_Upgrade_Check();
    void LearnPerk();
    void UpgradePerk();
    void Update_Remaining_Perk_Points();
    void De_Select_Current_PD();
    void UpdatePD();
    void Choose_Next(std::string Direction);     // with the arrow keys
    void Press_Deed();

    // attribute_page.cpp
    void Toggle_Attribute();
    void On_AttributeInfo(std::string Attribute_ID);
    void Add_Strength();
    void Add_Constitution();
    void Add_Dexterity();
    void Add_Inteligence();
    void Add_Wisdom();
    void Add_Charisma();
    void ApplyAttribute();
    void Update_Attribute(Ref<Unit> unit);
    void ForgetAddedPoints(int Free);            // with so many to spend anew
    void DisableAttributeTextAndEnableDetailText();
    Routine WaitAndDisableAttribute();

    Ref<Unit> CurrentUnit;
};

// One page of the tree: the player's, or the companions'.
class PerkList : public Component {
public:
    // perk_tree.cpp
    void UpdatePL();
    Ref<PerkDisplayer> GiveMeThisPD(const std::string& ID);

    std::string ID;
    std::vector<Ref<PerkDisplayer>> MyALLPD;
    std::vector<Ref<PerkTier>> MyTiers;
};

// A row of the tree: perks that want the same number of spent points. A pipe leads down to it from the row above and fills with
// each of them.
class PerkTier : public Component {
public:
    int Needed = 0, Of_The_Row_Above = 0;
    Ref<Picture> Pipe, Mark;
    Ref<Label> Number;
    Ref<Object> Choose_Here;                     // lit as long as one can learn something in this row
};

// A perk's button on the tree.
class PerkDisplayer : public Component {
public:
    // perk_tree.cpp
    void Report_To_PCM();
    void Turn_On_SelectIndicator();
    void Turn_Off_SelectIndicator();

    Ref<Perk> Perk_To_Display;
    Ref<Perk_CharInfo_Manager> MyPCM;
    int Current_Level = 0;
    bool LOCKED = false;                         // another perk of its tier is learned already
    Ref<Button> MyButton;
    Ref<Picture> MyButtonImage, Perk_Icon, LockedImage;
    Ref<Label> LevelDisplay;
    Ref<Object> Rim;                             // mastered
    Ref<Object> Select_Indicator, Learned_Effect, Learned_Effect_Fin;
};
