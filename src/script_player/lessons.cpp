// learn: does what the first lessons ask for, and has his first quest at their end. The guard at home gives them once more.
#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/inventory.h"
#include "items/item.h"
#include "items/item_data.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "story/helpers/common_steps.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/unit.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double covered_after = 0.6;   // seconds in which he can't do what he is asked for: something lies over it

struct Lesson {
    const char *sign, *button;    // while the one shows, he presses the other
    const char* hand = nullptr;   // or takes that weapon into this one
};
constexpr Lesson lessons[] = {
    {"Tutorial2_Arrow", "Attack"},
    {"Tutorial3_Arrow", "Roll"},
    {"Button_LootALL", "Button_LootALL"},
    {"Tutorial4_Arrow", "Menu_Button"},
    {"Tutorial5_Arrow", "BagButton"},
    {"Tutorial5_1_Arrow", "OldPistol", "Slot1"},
    {"Tutorial5_1_1_Arrow", "BaseballBat", "Slot2"},
    {"Tutorial5_2_Arrow", "Close_Inv_Button"},
    {"Resume", "Resume"},
    {"Tutorial6_Arrow", "Controller_SwapButton"},
};

const Lesson* presentLesson() {
    const auto lesson = std::ranges::find_if(lessons, [](const Lesson& one) { return bool(Widgets::findShown(one.sign)); });
    return lesson == std::end(lessons) ? nullptr : lesson;
}

bool isChosen(const char* weapon) {
    const Shared<Item> chosen = UIManager::instance->MyInv->Selected();
    return chosen && chosen->MyItemData->ID == weapon;
}

// He may have opened another tab, and what he holds already is compared with the new one first.
bool takeInHand(const char* weapon, const char* hand) {
    if (Widgets::press("CompareButton")) return true;
    if (isChosen(weapon)) return Widgets::press(hand) || Widgets::press("Button_Identify") || Widgets::press("Button_Equip");
    return Widgets::press(weapon) || Widgets::press("SortButtonImage_Weapon");
}

bool follow(const Lesson& lesson) {
    const bool isAskedAboutAnother = Widgets::findShown("WeaponSlot_Ask_Popup") && !isChosen(lesson.button);
    if (isAskedAboutAnother) return closeWindow();   // the question about the last weapon stays until he leaves it
    return lesson.hand ? takeInHand(lesson.button, lesson.hand) : Widgets::press(lesson.button);
}

bool takeSomeSteps(double now) {
    const bool isEnough = now > 0.5;
    steer(isEnough ? 0 : 1);
    return isEnough;
}

class Learn {
public:
    bool operator()(double now) {
        const bool knowsIt = wasTaughtBefore_ ? GameManager::instance->MyPlayerProfile->TutorialDone : isQuestActive("FromTheAshes");
        if (knowsIt && !thePlayer()->InCombat) return true;
        if (now > longest_course) throw std::runtime_error(std::string("the lessons don't go on after ") + (last_ ? last_->sign : "the waking"));
        const Lesson* lesson = presentLesson();
        if (fights_ && lesson) {   // the world waits for an answer, even in the middle of a fight
            Widgets::release("Attack");
            steer(0);
            deed_ = nullptr;
        }
        if (deed_) {
            if (deed_(now - since_)) deed_ = nullptr;
            return false;
        }
        fights_ = false;
        if (lesson) learn(*lesson, now);
        else if (Widgets::findShown("Tutorial1_Arrow")) begin(now, wasTaughtBefore_ ? takeSomeSteps : ScriptVerb::deed("go", "LabWarden"));
        else if (Widgets::findShown("ConfirmButton")) begin(now, ScriptVerb::deed("choose", "1"));
        else if (Widgets::findShown("GoOn")) begin(now, ScriptVerb::deed("read"));
        else if (Widgets::findShown("ChestHint")) begin(now, ScriptVerb::deed("use", "LabChest"));
        else if (windowIsOpen()) lookUp(now);
        else if (isAttacked()) begin(now, ScriptVerb::deed("fight")), fights_ = true;
        else if (wasTaughtBefore_ && nearestEnemy(*thePlayer(), whole_place)) begin(now, ScriptVerb::deed("fight", "on")), fights_ = true;   // he has walked off
        return false;
    }

private:
    void learn(const Lesson& lesson, double now) {
        if (now - pressed_ < between_taps) return;
        if (std::exchange(last_, &lesson) != &lesson) free_ = now;
        if (follow(lesson)) pressed_ = free_ = now;
        else lookUp(now);
    }
    // No lesson goes on, and nobody strikes, while he is busy with a page.
    void lookUp(double now) {
        if (now - free_ > covered_after && closeWindow()) pressed_ = free_ = now;
    }
    void begin(double now, ScriptDeed deed) {
        deed_ = std::move(deed);
        since_ = now;
    }

    bool wasTaughtBefore_ = isQuestActive("FromTheAshes");
    ScriptDeed deed_;
    const Lesson* last_ = nullptr;
    bool fights_ = false;
    double since_ = 0, pressed_ = 0;
    double free_ = 0;   // when nothing lay over what he was asked for
};
ScriptDeed learn(const std::string&, const std::string&) { return Learn(); }

const ScriptVerb verb{"learn", learn};

}  // namespace
