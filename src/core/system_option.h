// The settings screen. Its controls show the profile and change it when the player confirms.
#pragma once
#include "engine/engine.h"

class StringData;

class SystemOption : public Behaviour {
public:
    Ref<Toggle> frame60_Toggle;
    Ref<Toggle> LetterShadow_Toggle;
    Ref<Toggle> HideHelmat_Toggle;
    Ref<Toggle> HideHelmat_Companion_Toggle;
    Ref<Toggle> DisplayDMG_Toggle;
    Ref<Toggle> AutoConsumeToggle;
    Ref<Slider> MasterSoundSilder;
    Ref<Slider> BGMSoundSilder;
    Ref<Slider> AmbientSoundSilder;
    Ref<Slider> RightSideButtonSizer;
    Ref<Label> Opt_Level_Displayer;
    Ref<StringData> Fastest;          // names of the rendering levels
    Ref<StringData> Fast;
    Ref<StringData> Normal;
    Ref<StringData> Slow;
    Ref<Button> NextButton;           // lowers the level, and the other one raises it
    Ref<Button> BeforeButton;
    Ref<Object> AutoConsume;          // rows that only some profiles see
    Ref<Object> HelmatToggle1;
    Ref<Object> HelmatToggle2;

    void OpenSystemOption();
    void ButtonCheck();
    void DisplayOptLevel();
    void Profile_To_UI();
    void OnNext();
    void OnBefore();
    void UI_To_Profile();
    void ApplyAndCloseSystemOption();
    void OnValueChange() {}
    static void AskForFrameRate();    // as the profile says
};
