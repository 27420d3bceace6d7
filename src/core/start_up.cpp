// From the first frame to the main menu.
#include "core/game_manager.h"
#include "core/heavy_manager.h"
#include "core/saves/save_cipher.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_manager.h"
#include "core/steps.h"
#include "core/string_data.h"
#include "core/system_option.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"
#include "engine/widgets/label.h"
#include "engine/widgets/picture.h"
#include "items/crafting/buildings.h"
#include "perks/perk.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float boot_bar_before_menu = 0.95f;

// A manager that was just switched on may not have set its instance yet, so StartReal asks this
// again and again. One that never sets it holds the start-up here.
bool managersExist() {
    return Translator::instance && UIManager::instance && SceneManager::instance && CameraManager::instance && Controller::instance &&
           SoundManager::instance && FloatingTextManager::instance && PerkManager::instance && BuildingManager::instance;
}

// Korean and English players find their language; everybody else reads English.
void chooseLanguage() {
    Translator& translator = *Translator::instance;
    const Ref<Object> forumButton = UIManager::instance->ForumButton;
    const std::string language = Device::language();
    translator.Current_Language = language == "ko" ? LanguageOptions::Korean : LanguageOptions::English;
    // A third language, say "fr", gets English text above but matches neither branch, so the forum
    // button stays as it was.
    if (language == "en") {
        logInfo("Current Language Is English");
        forumButton->setOn(true);
    } else if (language == "ko") {
        logInfo("Current Language Is 한글");
        forumButton->setOn(false);
    }
}

// StartReal waits for Translation_Done. Korean needs no file, so the flag must be raised here by
// hand; for English that is left to the translator.
void translate() {
    Translator& translator = *Translator::instance;
    if (translator.Current_Language == LanguageOptions::English) translator.Translate_With_ThisFile("EN.json", translator.EN_Font);
    else translator.Translation_Done = true;
}

}  // namespace

// The instance and the key are set before StartReal, whose first step already reads the saved
// games.
void GameManager::onStart() {
    instance = this;
    Mdigjawls = saveKeyFor(Device::identifier());
    StartReal();
}

// Brings the game from the first frame to the main menu. Each step is guarded, so an error costs
// only that step, but the waits between them are not: a condition that never comes true stops
// everything after it. Keep the order when adding steps, since later ones use what earlier ones
// have loaded.
Routine GameManager::StartReal() {
    const Steps step(*this);

    step("the saved games", [this] { ReadSlotsBesideTheMenu(); });
    step("the version check", [this] {
        // Cleared first, so that the wait below ends at once if the check fails before it raises
        // the flag.
        Updating = false;
        Android_CheckUpdate();
    });
    co_await until([this] { return !Updating; }, realSeconds(0.5));

    // One step for each manager, so a failing one doesn't keep the rest switched off.
    for (Ref<Object> manager : Managers) step("switching on a manager", [&] { manager->setOn(true); });
    co_await until(managersExist, seconds(0.1));

    for (Ref<HeavyManager> manager : Heavy_Managers) step("switching on a heavy manager", [&] { manager->object().setOn(true); });
    step("the loading screen", [this] { LoadingScreenOB->setOn(true); });
    // The screen sets its instance only after it is switched on, and the next step calls it.
    co_await until([] { return bool(LoadingScreen::Instance); }, seconds(0.1));

    step("opening the loading screen", [] { LoadingScreen::Instance->Activate(); });
    step("the version on the screen", [] { UIManager::instance->Version->setText(Device::version()); });
    if (!canKeepFiles()) logWarning("can't write into " + dataFolder().string() + ": this game is played without saving");
    // Comes before the buttons, which read the opacity from the profile.
    step("the profile", [this] { Load_Profile(); });
    step("the frame rate", SystemOption::AskForFrameRate);
    step("the volumes", [] { SoundManager::instance->UpdateSound(); });
    step("the buttons as the player wants them", [this] {
        UIManager::instance->ApplyRightButtonSize();
        if (MyPlayerProfile->ControlOpacity < 1) UIManager::instance->MobileUI_Custom_AlphaSet(MyPlayerProfile->ControlOpacity);
    });
    // The translation depends on the language chosen here, and both need the translator and the
    // interface that managersExist waited for.
    step("the language", chooseLanguage);
    step("the translation", translate);
    co_await until([] { return Translator::instance->Translation_Done; }, seconds(0.1));

    step("what a new game starts from", [this] { Set_Initial_GameData(); });
    // Outside the step, so both flags go up even if it failed.
    InitialData_Is_Set = Data_Loaded = true;

    step("the continue button", [] { UIManager::instance->ContinueCheck(); });
    step("the look-ups of the current game", [this] { Construct_Dic(); });
    step("the character button", [] { UIManager::instance->UI_AfterLoadCheck(); });
    step("the unit templates", [this] {
        CarbonUnitDB = Templates::all<Unit>();
        RealCarbonUnitDB.clear();
        for (Ref<Unit> unit : CarbonUnitDB) {
            // The map keeps the first template of a name and the second is logged. Both still get
            // the same id below, so names have to be unique for a saved id to mean one template.
            if (!RealCarbonUnitDB.emplace(unit->name(), unit).second) logError("CarbonUnitDB has two templates named " + unit->name());
            unit->MyUnitData->Carbon_Copy_Unit_ID = unit->name();   // whoever is made from it can be made again from a save
        }
    });
    step("the shared conversations", [this] { ConvDB = Templates::all<Conversation>(); });
    step("the essential units", [this] { Initialize_EssentialUnits(); });
    step("the play bonus", [this] { Start_PlayBonusReward(); });
    step("the clock", [this] { TimeRecorder(); });
    // The bar is optional: without one the step is skipped, not logged as an error.
    if (LoadingBar::instance) step("the boot bar", [] { LoadingBar::instance->FillBar->setFill(boot_bar_before_menu); });
    step("the main menu", [this] { GoTo_MainMenu(); });
    // Comes last, when the translation is done and the menu has been asked for, so the player
    // reads it in his language.
    if (!canKeepFiles()) step("the word about saving", [] {
        UIManager::instance->Display_PopUp_Message(Translator::instance->NothingIsSaved->Give_Me_Translation());
    });
}

// Fake_Enemy stands in as the attacker of fire, pits and bursting guns: hits read his figures like anybody's.
void GameManager::Initialize_EssentialUnits() {
    // Set up first, because the figures are worked out from a unit that has been initialized.
    InitializeThisUnit(Fake_Enemy);
    Fake_Enemy->UpdateStat();
}

void GameManager::Cause_An_Error() { Yeet->DoNothing(); }

// With a game manager running this only logs a refusal; without one it does nothing.
void GameManager::UpdateGame() {
    if (instance) logInfo("<color=red> 이봐! 게임 중 게임을 업데이트 할수 없음 x_x WTF? </color>");
}
