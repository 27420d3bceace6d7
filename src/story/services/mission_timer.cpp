// The countdown on the screen, and what its end brings.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/numbers/text.h"
#include "engine/widgets/label.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {
constexpr double display_seconds = 0.01;
}

// It counts game time, so it stands still in menus and crawls while time is slowed.
Routine GameManager::Timerf() {
    TimerRunning = true;
    CurrentTimer -= display_seconds;   // it runs as soon as one sees it
    double before = Time::now();
    while (TimerRunning && CurrentTimer > 0) {
        UIManager::instance->TimerDisplayer->setText(Numbers::stopwatch(CurrentTimer));
        co_await seconds(display_seconds);
        if (!TimerRunning) co_return;   // stopped: nothing is left to count, and nothing has run out
        CurrentTimer = std::max(0.0, CurrentTimer - (Time::now() - before));
        before = Time::now();
    }
    Execute_Timer_Command();
}

void GameManager::SetTimerCommand(const std::string& Co) { Current_TimerCommand = Co; }

void GameManager::Execute_Timer_Command() {
    const std::string& command = Current_TimerCommand;
    if (command.empty()) return logInfo("타이머가 종료됬지만 커맨드가 존재하지 않음");
    if (command == "VOK_TimeUp") {
        myData->VOK_Player_Did_Not_Make_It_InTime = true;
        if (CurrentlyTrackingQuest) QuestManager::instance->TellAnew();
    } else if (command == "StartTruckBoomCine") {
        SceneLoader::instance->StartTruckEXPCine();
    } else if (command == "VIP_Secured") {
        AttackVIP_Running = false;
        CR_VIP.stop();
        if (isAlive(CurrentVIP)) {   // the dead give no thanks
            VIP_Conv_Finished->ForcedPlayerPostion = &CurrentVIP->object();
            CurrentVIP->Master_To_Defend = nullptr;
            VIP_Conv_Finished->StartThisConv();
            CurrentVIP->isGhost = true;
        }
    } else {
        return logWarning("<color=red>[!]</color> 현재 커맨드가 커맨드 조건문에 존재하지 않음 : <color=lime>" + command + "</color>");
    }
    StopTimer();
}
