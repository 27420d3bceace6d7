/*
 * Carries the player's settings between the shared profile and the controls of the page. Opening
 * copies the profile into the controls; what the player moves there stays in them until
 * ApplyAndCloseSystemOption writes it back, puts it into effect, hides the page and saves. The
 * rendering level goes another way: its two buttons change the profile at once, and the page then
 * shows the new name.
 */
#include "core/system_option.h"

#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/platform/window.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"

namespace {

constexpr int sharpest = 0, coarsest = 2;   // rendering levels between which the player chooses
constexpr int smooth_frames = 60, thrifty_frames = 30;   // per second

// Hands out the live profile and not a copy, so an assignment through it changes what the next
// reader sees.
PlayerProfile& profile() { return *GameManager::instance->MyPlayerProfile; }

}  // namespace

void SystemOption::OpenSystemOption() {
    // What the profile hasn't got leaves the page until the game starts anew.
    if (!profile().DR_HideHelmat)
        for (Ref<Object> row : {HelmatToggle1, HelmatToggle2}) row->setOn(false);
    if (!profile().DR_AutoConsume_Enabled) AutoConsume->setOn(false);
    ButtonCheck();
    DisplayOptLevel();
    Profile_To_UI();
}

void SystemOption::ButtonCheck() {
    BeforeButton->setInteractable(profile().Optimization_Level != coarsest);
    NextButton->setInteractable(profile().Optimization_Level != sharpest);
}

void SystemOption::DisplayOptLevel() {
    const Ref<StringData> names[] = {Slow, Normal, Fast, Fastest};
    // The level is an index into names: 1 shows Normal, 3 shows Fastest. A number outside 0 to 3
    // would read past the array, so it shows "Empty" instead.
    const int level = profile().Optimization_Level;
    const bool isKnown = level >= 0 && level < static_cast<int>(std::size(names));
    Opt_Level_Displayer->setText(isKnown ? names[level]->Give_Me_Translation() : "Empty");
}

void SystemOption::OnNext() {
    ++profile().Optimization_Level;
    DisplayOptLevel();
    ButtonCheck();
}

void SystemOption::OnBefore() {
    --profile().Optimization_Level;
    DisplayOptLevel();
    ButtonCheck();
}

void SystemOption::Profile_To_UI() {
    const PlayerProfile& from = profile();
    frame60_Toggle->setValue(from.Enable60fps);
    LetterShadow_Toggle->setValue(from.LetterShadow);
    AutoConsumeToggle->setValue(from.DR_AutoConsume);
    HideHelmat_Toggle->setValue(from.Hide_Helmat);
    HideHelmat_Companion_Toggle->setValue(from.Hide_Helmat_Companion);
    MasterSoundSilder->setValue(from.MasterVolume);
    BGMSoundSilder->setValue(from.BGMVolume);
    AmbientSoundSilder->setValue(from.AmbientVolume);
    DisplayDMG_Toggle->setValue(from.DisplayDMG);
    RightSideButtonSizer->setValue(from.RightSideButtonUISize_);
}

void SystemOption::UI_To_Profile() {
    PlayerProfile& to = profile();
    to.Enable60fps = frame60_Toggle->value();
    // Reads Enable60fps from the profile, so it has to come after the line that writes it.
    AskForFrameRate();
    to.LetterShadow = LetterShadow_Toggle->value();
    to.Hide_Helmat = HideHelmat_Toggle->value();
    to.Hide_Helmat_Companion = HideHelmat_Companion_Toggle->value();
    to.DisplayDMG = DisplayDMG_Toggle->value();
    to.MasterVolume = MasterSoundSilder->value();
    to.BGMVolume = BGMSoundSilder->value();
    to.AmbientVolume = AmbientSoundSilder->value();
    to.RightSideButtonUISize_ = RightSideButtonSizer->value();
    // This call and the next get no values passed, so the new size and the volumes must be in the
    // profile by now.
    UIManager::instance->ApplyRightButtonSize();
    SoundManager::instance->UpdateSound();
    to.DR_AutoConsume = AutoConsumeToggle->value();

    // A helmet hides or shows at once.
    const Ref<Unit> player = thePlayer();
    // Leaves the whole method when the player's figure isn't active, so settings that need no
    // figure belong above this line.
    if (!player->object().isActive()) return;
    player->EquipGear();
    if (player->Current_Companion) player->Current_Companion->EquipGear();
}

void SystemOption::ApplyAndCloseSystemOption() {
    UI_To_Profile();
    object().setOn(false);
    GameManager::instance->Save_Profile();
}

void SystemOption::AskForFrameRate() { Window::setFrameRate(profile().Enable60fps ? smooth_frames : thrifty_frames); }
