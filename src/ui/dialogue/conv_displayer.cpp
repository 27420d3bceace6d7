// The line being said: who speaks, who turns to whom, the balloon over the speaker, and the letters as they come.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/widgets/widgets.h"
#include "ui/audio/at_camera.h"
#include "ui/color_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/dialogue/dialogue.h"
#include "ui/dialogue/talk_view.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr double seconds_per_letter = 0.04, english_share = 0.5;   // English words have more letters
constexpr float balloon_above_head = 0.085f;
constexpr float balloon_beside = 0.29f, balloon_below = 0.04f;   // shares of the height at which a unit's balloon hangs
constexpr Color red{1, 0, 0};
constexpr float shortest_line = 0.2f;   // share of a text that may stand on a line by itself

Ref<Unit> speakerOf(const Talk& talk) {
    GameManager& game = *GameManager::instance;
    // The first match wins: a unit given directly, then the hologram, then the player for an empty
    // ID, then a search of the scene. An ID that isn't found is logged and the player speaks
    // instead.
    if (talk.Diretect_Speaker) return talk.Diretect_Speaker;
    if (talk.Speaker_Is_Zovade) return game.Universal_Zovade;
    if (talk.Speaker_ID.empty()) return game.PlayerUnit;
    if (Ref<Unit> actor = SceneLoader::instance->GetActorViaID(talk.Speaker_ID)) return actor;
    logWarning("<color=blue>경고</color> - 액터 찾지 못함 ID 플레이어로 대체 : " + talk.Speaker_ID);
    return game.PlayerUnit;
}

// A voice without a unit of its own is lent one.
Ref<Unit> voiceFrom(const Talk& talk) {
    // One unit serves all such voices, so each line moves and renames it, and what the last line
    // set is gone.
    const Ref<Unit> voice = GameManager::instance->Fake_Enemy;
    voice->object().setPosition(talk.Diretect_Speaker_Transform->position());
    // nameOf asks for UnitName first, so the borrowed unit is introduced by this name.
    voice->MyUnitData->UnitName = talk.DST_Name->Give_Me_Translation();
    if (talk.DST_SpeakBalloonPosition && !talk.DoNotUse_SpeakBalloon) UIManager::instance->Activate_SpeakBalloon(talk.DST_SpeakBalloonPosition);
    return voice;
}

void turnToEachOther(const Talk& talk, Ref<Unit> speaker) {
    const Ref<Unit> player = thePlayer();
    // A given listener comes before the player. A player who speaks to nobody in particular keeps
    // facing where he did.
    if (talk.SpeakToUnit) speaker->LookAtThisUnit(talk.SpeakToUnit);
    else if (speaker != player) speaker->LookAtThisUnit(player);
    if (speaker != player) player->LookAtThisUnit(speaker);
}

std::string nameOf(const Talk& talk, Unit& speaker) {
    std::string name = speaker.MyUnitData->UnitName;
    if (name.empty()) {
        if (!speaker.NPC_Name) speaker.NPC_Name = talk.DST_Name;   // remembered for what he says later
        if (speaker.NPC_Name) name = Translator::instance->TranslateThis(speaker.NPC_Name->text);
    }
    // The overrider wins, but only after the name was looked up, so NPC_Name is remembered even
    // for a line that shows another one.
    return talk.Name_Overrider ? talk.Name_Overrider->Give_Me_Translation() : name;
}

Color colorOf(Ref<Unit> speaker) {
    const Ref<Unit> player = thePlayer();
    if (speaker == player) return ColorManager::instance->PlayerColor;
    return speaker->MyUnitData->Team == player->MyUnitData->Team ? ColorManager::instance->AllyColor : red;
}

// What takes two lines breaks where a sentence ends, or else about the middle: no word is left over on the second.
std::string inTwoLines(std::string text, const TextStyle& style, float room) {
    // Texts of one line or of three and more stay as they are, and so does a text with a break of
    // its own.
    if (measureText(text, style, room).lines != 2 || text.find('\n') != text.npos) return text;
    const auto fits = [&](std::string_view line) { return measureText(line, style).width <= room; };
    std::size_t best = text.npos;
    // Higher than any score below, which stays under 1.5, so the first break that fits is always
    // taken.
    float leastBad = 2;
    // Starts at 1 because the letter before the space is read below.
    for (std::size_t space = text.find(' ', 1); space != text.npos; space = text.find(' ', space + 1)) {
        if (!fits({text.data(), space}) || !fits({text.data() + space + 1})) continue;
        const float share = static_cast<float>(space) / static_cast<float>(text.size());
        const bool endsSentence = std::string_view(".?!").find(text[space - 1]) != text.npos && share > shortest_line && share < 1 - shortest_line;
        // Lower is better. The added 1 puts every sentence end before every other space: an end at
        // 0.3 of the text scores 0.2, a plain space in the very middle scores 1.
        const float bad = std::abs(share - 0.5f) + (endsSentence ? 0.f : 1.f);
        if (bad < leastBad) leastBad = bad, best = space;
    }
    // The break takes the place of the space, so the second line doesn't start with one. If
    // nothing fitted, the text is left to wrap by itself.
    if (best != text.npos) text[best] = '\n';
    return text;
}

}  // namespace

void ConvDisplayer::ReadThis(Shared<Talk> ThisTalk) {
    if (!object().isActive()) return;
    // ThisTalk is held by value, so this reference stays good even if a listener of OnReadEvent
    // lets go of the conversation.
    const Talk& talk = *ThisTalk;
    UIManager& ui = *UIManager::instance;
    Reader = nullptr;
    // The player's wish to see a whole line at once counts for that line only.
    ShowALL = false;
    talk.OnReadEvent.invoke();

    Reader = talk.Diretect_Speaker_Transform ? voiceFrom(talk) : speakerOf(talk);
    turnToEachOther(talk, Reader);
    if (talk.DoNotUse_SpeakBalloon) ui.DisableSpeakBalloon();
    else ui.Activate_SpeakBalloon(Reader);

    Frame->object().setOn(true);
    // The last speaker who wasn't the player is remembered, so that the player's answer has
    // somebody to go to.
    if (Reader != thePlayer()) Partner = Reader;
    // Say a guard speaks, then the player: the guard's listener is the player, and the player's is
    // the guard, unless the line names another.
    const Ref<Unit> listener = talk.SpeakToUnit ? talk.SpeakToUnit : Reader == thePlayer() ? Partner : thePlayer();
    showTalkers(*Reader, listener, zoom_on_lines, *Frame, ui.CurrentConv_Index == 0);

    Speaker->setText(nameOf(talk, *Reader));
    Speaker->color = colorOf(Reader);
    // The previous line may still be typing, and two routines would write to the same label.
    CR.stop();
    CR = Readf(talk.Context->Give_Me_Translation(), talk.DoNotUse_SpeakBalloon);
    // 0 means that the line asks for no animation, and the current one goes on.
    if (talk.Directed_AnimInt != 0) Reader->MyAnimator->setInteger("AnimInt", talk.Directed_AnimInt);
    if (talk.OnReadSound) playAtCamera(talk.OnReadSound);
}

// Takes its text by value, because the routine runs on after ReadThis has returned and its
// temporary string is gone.
Routine ConvDisplayer::Readf(std::string String_To_Read, bool DoNotUse_SpeakBalloon) {
    FlagUp reading(Reading);
    // 50 letters take about 2 seconds, in English about 1.
    const double pause = seconds_per_letter * (Translator::instance->Current_Language == LanguageOptions::English ? english_share : 1);
    const int letters = measureText(String_To_Read, ConvScript->style()).letters;
    // The whole text is set at once and only the number of shown letters grows, so words don't
    // jump to the next line while they appear.
    ConvScript->setText(inTwoLines(String_To_Read, ConvScript->style(), ConvScript->widget().width()));
    for (int shown = 1; shown <= letters && !ShowALL; ++shown) {
        // Repeated for each letter, so the balloon changes sides if the speaker turns while
        // talking.
        if (Reader && !DoNotUse_SpeakBalloon) UIManager::instance->Activate_SpeakBalloon(Reader);
        ConvScript->shownLetters = static_cast<float>(shown);
        co_await seconds(pause);
    }
    // Also reached when ShowALL cuts the loop short; this is what brings up the remaining letters.
    ConvScript->shownLetters = -1;
}

void ConvDisplayer::ShutDownReadf() {
    restart(&object());
    CR.stop();
    Reading = false;
}

// --- the balloon over whoever speaks

void UIManager::Activate_SpeakBalloon(Ref<Unit> Speaker) {
    if (Speaker->CustomReaderPot) {   // he is heard from there
        // Cleared because the previous speaker may have left an offset for his own balloon.
        SBFS->Offset = {};
        SBFS->Set_Follow_Target(Speaker->CustomReaderPot);
        SpeakBalloon->setOn(true);
        // Called by hand so that the balloon stands in its place at once, not where it hung
        // before.
        SBFS->onFrame();
        return;
    }
    if (Speaker->SpeakBalloonPosition) {
        // Beside the head, on the side of whom he looks at.
        const float height = Speaker->SpeakBalloonPosition->position().y - Speaker->position().y;
        // Measured by the unit's own height, so it suits small and large ones. With the balloon
        // point 2 above the unit's position and the unit looking left, the offset is -0.58 to the
        // side and 0.08 down.
        SBFS->Offset = {(Speaker->LookingRight ? 1.f : -1.f) * balloon_beside * height, -balloon_below * height, 0};
        SBFS->Set_Follow_Target(Speaker->SpeakBalloonPosition);
        SpeakBalloon->setOn(true);
        SpeakBalloon->get<SpriteRenderer>()->flipX = !Speaker->LookingRight;
        SBFS->onFrame();
        return;
    }
    logInfo("@ 해당 유닛은 말풍선 위치가 설정되지 않아서 말풍선이 표시되지 않음 : " + Speaker->name());
    SpeakBalloon->setOn(true);
    if (Speaker->HeadSR) SpeakBalloon->setPosition(Speaker->HeadSR->position() + Vec3{0, balloon_above_head, 0});
}

void UIManager::Activate_SpeakBalloon(Ref<Object> Position) {
    SpeakBalloon->setOn(true);
    SpeakBalloon->setPosition(Position->position());
}

void UIManager::DisableSpeakBalloon() { SpeakBalloon->setOn(false); }

void SpeakBaloonFollowScript::Set_Follow_Target(Ref<Object> Target) { Current_Target = Target; }

void SpeakBaloonFollowScript::onFrame() {
    // Without a target the balloon stays where it was last put.
    if (Current_Target) object().setPosition(Current_Target->position() + Offset);
}
