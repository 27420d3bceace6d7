// What waits for the player in the menu: unspent points and new quests pulse on their buttons, and on the button that opens it.
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "perks/perk_screen.h"
#include "story/services/waiting.h"
#include "ui/color_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float seconds_before_the_lesson = 9;   // real ones

// The pulse comes from an animator that runs only then. It leaves the button in some colour, so a dark badge gets its own back.
void light(bool on, Ref<Animator> pulse, std::initializer_list<Ref<Picture>> buttons) {
    pulse->setOn(on);
    if (on) return;
    for (Ref<Picture> button : buttons) button->color = ColorManager::instance->PCMPerkButtonNormal;
}

std::string withPoints(Ref<StringData> text, int points) {
    const std::string word = text->Give_Me_Translation();
    return points > 0 ? word + " (+" + std::to_string(points) + ")" : word;
}

}  // namespace

void UIManager::Alarm_Player_NotificationCheck() {
    const Unit& player = *thePlayer();
    const Translator& words = *Translator::instance;
    const int perks = player.MyUnitData->Current_Perk_Points;
    const int companionPerks = player.Current_Companion ? player.Current_Companion->MyUnitData->Current_Perk_Points : 0;
    const int abilities = player.MyUnitData->Current_Ability_Points;

    light(perks > 0, RemainingPointIndicator_Animator_Player, {Char_ButtonImage});
    Perk_Point_Text->setText(withPoints(words.CharPerk, perks));
    light(companionPerks > 0, RemainingPointIndicator_Animator_CurrentCompanion, {Companion_ButtonImage, Companion_Perk_ButtonImage});
    Perk_Point_Companion_Text->setText(withPoints(words.Companion, companionPerks));
    light(abilities > 0, AbilityPointRemaining_Effect_Animator, {Ability_ButtonImage});
    AP_Point_Text->setText(withPoints(words.AP_Button_UIString, abilities));
    light(QuestUpdated, Quest_Animator, {QuestButtonImage});

    LevelUpArrow1->setOn(perks > 0 || companionPerks > 0 || abilities > 0 || QuestUpdated);
    CheckCurrentCDRemainingPerkPoints();
}

// --- the first new level leads the player to his character, while the menu pauses the game

void UIManager::LevelUpTutorialCheck() {
    if (!soFar().LevelUpTutorial_Done) letWait(LevelUpTutorial());
}

Routine UIManager::LevelUpTutorial() {
    FlagUp doing(Doing_Lv_Tutorial);
    co_await realSeconds(seconds_before_the_lesson);
    if (soFar().LevelUpTutorial_Done) co_return;
    const Wait often = realSeconds(0.1);
    LevelUp_Tutorial->setOn(true);
    CharacterButton->setInteractable(true);
    co_await until([this] { return Menu->isOn(); }, often);
    LevelUp_Tutorial->setOn(false);
    LevelUpArrow2->setOn(true);
    co_await until([this] { return MyPCM->object().isOn(); }, often);
    LevelUpArrow2->setOn(false);
    co_await until([this] { return !Menu->isOn(); }, often);
    soFar().LevelUpTutorial_Done = true;
}
