#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/numbers/random.h"
#include "ui/dialogue/conversation.h"
#include "ui/floating_text.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float earshot = 0.5f;                // how near the player has to be, and who counts as one group
constexpr float words_rise = 0.21f;            // from where they begin, which is a man's middle
constexpr double death_line_pause_seconds = 3;
constexpr int longest_first_silence = 2, longest_silence = 12;   // in calls of the idle clip

// A line over somebody's head, for as long as it takes to read, or where he is heard. It follows whom it is attached to.
void showLine(const Unit& speaker, Ref<StringData> line, Ref<Object> attached) {
    Vec3 place = speaker.MidPoint->position();
    if (speaker.SpeakBalloonPosition) place.y = speaker.SpeakBalloonPosition->position().y - words_rise;
    if (speaker.CustomReaderPot) place.y = speaker.CustomReaderPot->position().y;
    FloatingTextManager::instance->DisplayThisText_Conv(line, place, line->IdleChatHoldUpTime, attached);
}

std::vector<Ref<Unit>> friendsInEarshot(const Unit& unit) {
    return GameManager::instance->GetAllyUnitsInThisArea(unit.position().xy(), earshot, unit.MyUnitData->Team);
}

}  // namespace

void Unit::ChangeSomethingToSay(Ref<Conversation> ThisConv) {
    if (!ThisConv) MyUnitData->SomethingToSay_Save = "Noconv";
    Basic_Talk = ThisConv;
    Conv_Available_Check();
}

void Unit::Remove_SomethingToSay() { ChangeSomethingToSay(nullptr); }

void Unit::AddIdleChat(Ref<StringData> ThisOne) { IdleChat.push_back(ThisOne); }

void Unit::Say_This(Ref<StringData> ThisSD) {
    showLine(*this, ThisSD, &object());
    if (AlwaysLookAtPlayerWhenChat) LookAtThisUnit(thePlayer());
}

// Its idle clips call this; after a few calls with the player beside it, it says something.
void Unit::AE_IdleChat() {
    const GameManager& game = *GameManager::instance;
    const bool silent = OneTimeChatter && OneTimeChatter_SaidedIT;
    if (IdleChat.empty() || game.PlayerUnit->InCombat || game.PlayerIsTalking || silent) return;
    if (distance(*game.PlayerUnit, *this) >= earshot) return;

    if (!ChatSystemInitialized) {
        ChatSystemInitialized = true;
        NeededChatStack = static_cast<float>(Random::whole(1, longest_first_silence));
    }
    if (!IdleChatStackBlocked) ++IdleChatStack;
    if (IdleChatStack <= NeededChatStack || FloatingTextManager::instance->IdleChatIsBusy) return;

    const Ref<StringData> line = Random::pick(IdleChat);
    Say_This(line);
    WaitAndUnBlockChatStack(line->IdleChatHoldUpTime);
    NeededChatStack = static_cast<float>(Random::whole(1, longest_silence));
    IdleChatStack = 0;
    if (OneTimeChatter) OneTimeChatter_SaidedIT = true;
}

Routine Unit::WaitAndUnBlockChatStack(float Time) {
    FlagUp up(IdleChatStackBlocked);
    co_await seconds(Time);
}

// One line speaks for the whole group.
void Unit::OnEnterCombatChat() {
    if (Gladiating || isPitUnit || isCompanion || MyUnitData->Team == player_team || OnEnterCombatChatBlocked) return;
    OnEnterCombatChatBlocked = true;
    Say_CombatChat();
    for (Ref<Unit> one : friendsInEarshot(*this)) one->OnEnterCombatChatBlocked = true;
}

void Unit::Say_CombatChat() {
    if (!CombatChat.empty()) showLine(*this, Random::pick(CombatChat), &object());
}

void Unit::Try_OnDeathChat() {
    if (DeathChat.empty() || OnDeathChatBlocked) return;
    Say_OnDeathChat();
    OnDeathChatBlocked = true;
    for (Ref<Unit> one : friendsInEarshot(*this)) one->Start_WaitAndEnableOnDeathChat();
}

void Unit::Say_OnDeathChat() {
    if (!DeathChat.empty()) showLine(*this, Random::pick(DeathChat), nullptr);
}

void Unit::Start_WaitAndEnableOnDeathChat() { WaitAndEnableOnDeathChat(); }

Routine Unit::WaitAndEnableOnDeathChat() {
    FlagUp up(OnDeathChatBlocked);
    co_await seconds(death_line_pause_seconds);
}
