// Character creation: sex, hair, skin, eyes, two starting perks and a name, page by page.
#pragma once
#include "engine/engine.h"

struct CharacterCreation {
    bool CCing = false;                          // open: the preview blinks
    Ref<Object> CC, CCPos;                       // the screen; where the preview stands
    std::vector<Ref<Object>> CC_GameObjects;     // the pages; 6 asks for the name, 7 sums up
    int Current_CC_Stage = 0;
    Ref<Button> CC_Prev_Button, CC_Next_Button;
    Ref<Label> Male_Button_Text, FeMale_Button_Text;

    // hair
    std::vector<Sprite> Current_Hair_Sprites;    // for the chosen sex
    int Current_Hair_Index_ID = 0, Current_HairColor_Index_ID = 0;
    Ref<Label> HairStyle_ID_Displayer;
    Ref<Picture> HairColor_Displayer;
    Ref<Button> Hair_Next_Button, Hair_Prev_Button, HairColor_Next_Button, HairColor_Prev_Button;

    // skin
    int Current_Skin_Color_ID = 0;
    Ref<Picture> Skin_Color_Example_Displayer;
    Ref<Button> Skin_Color_Next_Button, Skin_Color_Prev_Button;
    Ref<Slider> CC_Slider;

    // eyes
    int Current_EyeColor_Index_ID = 0;
    Ref<Picture> EyeColorDisplayer, EyeSkin;     // shown in the skin that was chosen
    Ref<Button> Next_EyeColor, Prev_EyeColor;
    Ref<Slider> EyeSizeSlider;
    Ref<Toggle> ExtraEyelash_Toggle;

    // starting perks
    int Current_Perk1_Index = 0, Current_Perk2_Index = 0;
    Ref<Label> Perk1_Displayer, Perk2_Displayer;
    Ref<Button> Perk1_Next_Button, Perk1_Prev_Button, Perk2_Next_Button, Perk2_Prev_Button;
    Ref<Object> Perk_Same_Warning;

    // name, summary, survival mode
    Ref<InputField> Name_Inputter;
    Ref<Object> Name_Missing;                    // says why one can't go on
    Ref<Label> Final_Name_Displayer, Final_Perk_Displayer;
    Ref<Object> Final_Survival_Displayer;        // whoever asked for it reads it once more
    Ref<Object> SV_Toggle, SV_Warning;
    Ref<Toggle> SV_Toggle_Real;
};
