/*
 * Shows short texts over the playfield from a pool that is filled once. A DisplayThisText call of
 * the manager takes a free text, switches it on and hands it words, place and movement. While it
 * shows, onFrame keeps bubbles within the view and lifts words above earlier speech.
 * AE_GoBackToManager ends its use, clears what it followed and puts it back among the free ones.
 * Words that come in storms are held back by flags on the manager, which raise puts up for a
 * while.
 */
#include "ui/floating_text.h"

#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/drawing/world_text.h"
#include "engine/numbers/random.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float seconds_between_status_words = 2;
constexpr float seconds_between_misses = 0.5f, seconds_between_player_misses = 1;
constexpr double seconds_between_steps = 0.1;      // of words that follow somebody
constexpr Vec2 bubble_margin{0.05f, 0.03f};        // units
constexpr float tail_from_corner = 0.045f, between_bubbles = 0.01f;
constexpr float speech_rises = 0.25f;              // units, from where it begins
constexpr float panels_share = 0.185f;             // of the view, from above: whom one fights, and what one is after
// At a scene zoom of 0.9 a plain string is drawn at 1.5 times its size, at 0.6 at 1.
constexpr float usual_zoom = 0.6f;                 // at which a text has its natural size

// "AnimInt" of the text, and of the bubble behind it
enum Movement { Rise = 0, Damage = 1, SpeechEnds = 2, Speech = 3, RiseEnds = 5 };
enum Bubble { Opens = 0, Closes = 1 };

Color colorOf(const StringData& text) { return text.Override_Color ? text.OV_Color : Color{1, 1, 1}; }

// All kinds of text end up here, so whatever a former use left in words, colour, scale or offset
// is overwritten.
void show(FloatingText& shown, const std::string& words, Color color, Vec3 position, Movement movement, float scale) {
    shown.object().setPosition(position);
    shown.MyText->text = words;
    shown.MyText->color = color;
    shown.MyAnimator->setInteger("AnimInt", movement);
    shown.ScaleV = {scale, scale, scale};
    shown.Scaler->setLocalScale(shown.ScaleV);
    // onFrame may have moved the Scaler away from its object during the last use.
    shown.Scaler->setLocalPosition({});
    shown.MyShadow->setOn(GameManager::instance->MyPlayerProfile->LetterShadow);
    // Tags are taken out, or a coloured word would colour its shadow as well.
    if (Ref<WorldText> shadow = shown.MyShadow->get<WorldText>()) shadow->text = withoutTags(words);
}

// The bubble is as large as what is said.
void fitBubble(FloatingText& shown) {
    if (Ref<SpriteRenderer> bubble = shown.Background->get<SpriteRenderer>()) bubble->size = shown.MyText->wordsSize() + bubble_margin;
}

// Without a renderer the bubble counts as having no size.
Vec2 bubbleOf(const FloatingText& shown) {
    const Ref<SpriteRenderer> bubble = shown.Background->get<SpriteRenderer>();
    return bubble ? bubble->size : Vec2{};
}

bool speaks(const FloatingText& shown) { return shown.object().isOn() && shown.Background->isOn(); }

// Nobody can read what the edge cuts off. Whoever has left the view takes his words along.
float insideView(float speaker, float half) {
    const Ref<Camera> camera = Camera::main();
    if (!camera) return speaker;
    const float left = camera->view().left, right = camera->view().right();
    // A bubble wider than the view stays over the speaker; clamp also needs its lower bound not to
    // exceed the upper one. In a view from 0 to 10, a bubble 2 wide over a speaker at 9.5 moves to
    // 9.
    if (speaker < left || speaker > right || right - left < 2 * half) return speaker;
    return std::clamp(speaker, left + half, right - half);
}

// Some are as tall as the view: nobody can read what lies behind the panels either. What is said on a higher floor stays there.
float belowPanels(float begins, float half) {
    const Ref<Camera> camera = Camera::main();
    if (!camera) return begins;
    const Rect view = camera->view();
    if (begins > view.top()) return begins;
    // Room is kept for the rise still to come. With the top at 2, a view 4 high and half a bubble
    // of 0.1, speech begins at 0.91 at most.
    return std::min(begins, view.top() - panels_share * view.height - half - speech_rises);
}

}  // namespace

// --- one text

void FloatingText::Activate(Ref<StringData> STD, Vec3 Position) { Activate(STD, Position, 0); }

// A LifeTime of 0 marks words that aren't chat: AE_GoBackToManager then leaves IdleChatIsBusy
// alone.
void FloatingText::Activate(Ref<StringData> STD, Vec3 Position, float LifeTime) {
    DisableBackground();
    CurrentLifeTime = LifeTime;
    show(*this, Translator::instance->TranslateThis(STD->text), colorOf(*STD), Position, Rise, 1);
}

void FloatingText::Activate(const std::string& STD, Vec3 Position) {
    DisableBackground();
    const float zoom = SceneLoader::instance ? SceneLoader::instance->Scene_Zoom_Size : 1;
    show(*this, STD, {1, 1, 1}, Position, Rise, zoom / usual_zoom);
}

void FloatingText::Activate_Conv(Ref<StringData> STD, Vec3 Position, float LifeTime) {
    EnableBackground();
    Background_Animator->setInteger("AnimInt", Opens);
    Tail->get<Animator>()->setInteger("AnimInt", Opens);
    CurrentLifeTime = LifeTime;
    show(*this, Translator::instance->TranslateThis(STD->text), colorOf(*STD), Position, Speech, 1);
    // After show, because the bubble is measured from the new words.
    fitBubble(*this);
    static int turns = 0;
    // One counter serves all texts, so a higher Turn means later speech, whichever text carries
    // it.
    Turn = ++turns;
    // Placed at once, so that the bubble doesn't wait for the next frame to find its spot.
    onFrame();
}

// Of those who shout at once all are read: later words are drawn above the earlier ones that they would cover.
Vec3 FloatingText::AboveSpeech(Vec3 place, Vec2 own) const {
    const auto covers = [&](const Ref<FloatingText>& other) {
        // A bubble gives way to earlier ones, never to later ones, so two don't push each other up
        // in turn. Words without a bubble give way to all speech.
        if (other == this || !speaks(*other) || (speaks(*this) && other->Turn > Turn)) return false;
        const Vec3 apart = other->Scaler->position() - place;
        const Vec2 room = (own + bubbleOf(*other)) / 2;
        return std::abs(apart.x) < room.x && std::abs(apart.y) < room.y;
    };
    const std::vector<Ref<FloatingText>>& all = FloatingTextManager::instance->ALL_FloatingTexts_Agents;
    // Each step goes above the bubble in the way, then looks again, since another may be there.
    // The place only rises, so no bubble comes up twice and the search ends. Over a bubble at 1.0
    // that is 0.2 high, one 0.1 high goes to 1.16.
    for (auto below = std::ranges::find_if(all, covers); below != all.end(); below = std::ranges::find_if(all, covers))
        place.y = (*below)->Scaler->position().y + (own.y + bubbleOf(**below).y) / 2 + between_bubbles;
    return place;
}

void FloatingText::onFrame() {
    if (!Background->isOn()) {   // numbers jump out of the blow, whatever is said there
        // Starts from where the Scaler already is, so words once lifted stay up until show resets
        // them.
        if (MyAnimator->integer("AnimInt") != Damage) Scaler->setPosition(AboveSpeech(Scaler->position(), MyText->wordsSize() * ScaleV.x));
        return;
    }
    const Vec2 own = bubbleOf(*this);
    const float speaker = object().position().x;
    Vec3 place = object().position();
    place.x = insideView(speaker, own.x / 2);
    place.y = belowPanels(place.y, own.y / 2);
    // Comes last, so a stack of bubbles may grow past the limits set just before.
    place = AboveSpeech(place, own);
    Scaler->setPosition(place);
    // Never below zero, as clamp needs. A bubble 0.5 wide lets the tail go 0.205 from its middle,
    // even if the speaker is farther off.
    const float room = std::max(0.f, own.x / 2 - tail_from_corner);
    Tail->setLocalPosition({std::clamp(speaker - place.x, -room, room), -own.y / 2, 0});
}

void FloatingText::Activate_DMGDisplay(const std::string& ThisString, Vec3 Position, Color ColorOV, float Scale) {
    DisableBackground();
    show(*this, ThisString, ColorOV, Position, Damage, Scale);
}

void FloatingText::EnableBackground() { Background->setOn(true); }
void FloatingText::DisableBackground() {
    Background->setOn(false);
    Tail->setOn(false);
}

void FloatingText::StartFollow(Ref<Object> Attach) {
    Attached = Attach;
    // The former loop has to end first, or two of them would move the text.
    FTT.stop();
    FTT = Follow();
}

// As long as it shows, from side to side.
Routine FloatingText::Follow() {
    Tail->setOn(true);
    // Ends when AE_GoBackToManager empties Attached. Only x is taken over, so a jump of the
    // speaker doesn't shake his words.
    while (Attached) {
        const Vec3 place = object().position();
        object().setPosition({Attached->position().x, place.y, place.z});
        co_await seconds(seconds_between_steps);
    }
}

// Both timers wait for CurrentLifeTime; they differ in the AnimInt that the text ends with, 2 for
// speech and 5 for rising words.
void FloatingText::AE_StartFadeOutTimer() { WaitAndFadeOut(CurrentLifeTime); }
void FloatingText::AE_StartFadeOutTimer_Normal() { WaitAndFadeOut_Normal(CurrentLifeTime); }

Routine FloatingText::WaitAndFadeOut(float Wait) {
    co_await seconds(Wait);
    MyAnimator->setInteger("AnimInt", SpeechEnds);
    Background_Animator->setInteger("AnimInt", Closes);
    Tail->get<Animator>()->setInteger("AnimInt", Closes);
}

Routine FloatingText::WaitAndFadeOut_Normal(float Wait) {
    co_await seconds(Wait);
    MyAnimator->setInteger("AnimInt", RiseEnds);
    Background_Animator->setInteger("AnimInt", Closes);
    Tail->get<Animator>()->setInteger("AnimInt", Closes);
}

void FloatingText::AE_GoBackToManager() {
    FloatingTextManager& manager = *FloatingTextManager::instance;
    if (CurrentLifeTime != 0) manager.IdleChatIsBusy = false;
    Attached = nullptr;
    FTT.stop();
    DisableBackground();
    object().setOn(false);
    auto& free = manager.All_FloatingTexts;
    // RecallALLFloatingTexts also sends back texts that are already free. One listed twice would
    // be given to two requests at the same time.
    addOnce(free, this);
}

// --- the pool

// The pool is what stands below the manager.
void FloatingTextManager::onStart() {
    instance = this;
    // Filled just while the full list is empty, so a later start doesn't declare texts free that
    // are in use.
    if (ALL_FloatingTexts_Agents.empty()) All_FloatingTexts = ALL_FloatingTexts_Agents = object().allBelow<FloatingText>();
}

// The caller has to activate what it gets, since the text still carries its former words. Taking
// from the front reuses the one that has been free longest.
Ref<FloatingText> FloatingTextManager::TakeText() {
    if (All_FloatingTexts.empty()) return nullptr;
    const Ref<FloatingText> text = All_FloatingTexts.front();
    All_FloatingTexts.erase(All_FloatingTexts.begin());
    text->object().setOn(true);
    return text;
}

namespace {

// The flag is a reference and must outlive the wait; the callers pass members of the manager.
Routine raise(FloatingTextManager&, bool& flag, float time) {
    FlagUp up(flag);
    co_await seconds(time);
}

}  // namespace

// The words that a storm of hits would repeat over and over.
void FloatingTextManager::StartWordCooldown(Ref<StringData> word) {
    const Translator& words = *Translator::instance;
    // The flags are held by reference, so that raise works on the manager's own members and not on
    // copies.
    const struct { Ref<StringData> word; bool& flag; } rests[] = {
        {words.Immune,    ImmuneMessage_In_Cooldown},
        {words.Deflected, DeflectedCooldown},
        {words.Resisted,  ResistedMessage_In_Cooldown},
    };
    for (const auto& rest : rests)
        if (word == rest.word && !rest.flag) raise(*this, rest.flag, seconds_between_status_words);
}

void FloatingTextManager::DisplayThisText(Ref<StringData> ThisSTD, Vec3 StartPosition) {
    const Translator& words = *Translator::instance;
    // Words are matched by their StringData, not by their letters. This is settled before any
    // pause starts, or a word would hold back itself.
    const bool rests = (ThisSTD == words.Immune && ImmuneMessage_In_Cooldown) || (ThisSTD == words.Deflected && DeflectedCooldown) ||
                       (ThisSTD == words.Resisted && ResistedMessage_In_Cooldown) || (ThisSTD == words.Missed && DodgeMessage_In_Cooldown);
    if (rests) return;
    if (ThisSTD == words.Missed) raise(*this, DodgeMessage_In_Cooldown, seconds_between_misses);
    StartWordCooldown(ThisSTD);
    if (Ref<FloatingText> text = TakeText()) text->Activate(ThisSTD, StartPosition);
}

void FloatingTextManager::DisplayThisText(Ref<StringData> ThisSTD, Vec3 StartPosition, float IdleChatTime) {
    if (ThisSTD == Translator::instance->Immune && ImmuneMessage_In_Cooldown) return;
    StartWordCooldown(ThisSTD);
    Ref<FloatingText> text = TakeText();
    if (!text) return;
    // Set after a text is found: with an empty pool, no text would come back to clear it.
    IdleChatIsBusy = true;   // until it returns to the pool
    text->Activate(ThisSTD, StartPosition, IdleChatTime);
}

void FloatingTextManager::DisplayThisText(const std::vector<Ref<StringData>>& ThisSTDs, Vec3 StartPosition) {
    // The pick is made once there is a text to show it.
    if (Ref<FloatingText> text = TakeText()) text->Activate(Random::pick(ThisSTDs), StartPosition);
    else logWarning("<color=red>경고!</color> Floating Text 숫자가 부족합니다!");
}

void FloatingTextManager::DisplayThisText(const std::string& ThisString, Vec3 StartPosition) {
    if (Ref<FloatingText> text = TakeText()) text->Activate(ThisString, StartPosition);
}

void FloatingTextManager::DisplayThisText_Conv(Ref<StringData> ThisSTD, Vec3 StartPosition, float IdleChatTime, Ref<Object> Attach) {
    StartWordCooldown(ThisSTD);
    Ref<FloatingText> text = TakeText();
    if (!text) return;
    IdleChatIsBusy = true;
    text->Activate_Conv(ThisSTD, StartPosition, IdleChatTime);
    // Speech without somebody to follow stays where it began, and Follow doesn't switch on its
    // tail.
    if (Attach) text->StartFollow(Attach);
}

void FloatingTextManager::DisplayThisText_DMGDisplay(const std::string& ThisString, Vec3 StartPosition, Color OV, float Scale) {
    // Asked before a text is taken, so that hidden numbers don't use up the pool.
    if (!GameManager::instance->MyPlayerProfile->DisplayDMG) return;
    if (Ref<FloatingText> text = TakeText()) text->Activate_DMGDisplay(ThisString, StartPosition, OV, Scale);
}

void FloatingTextManager::RecallALLFloatingTexts() {
    // Goes through the full list, because the list of free ones changes with each return.
    for (Ref<FloatingText> text : ALL_FloatingTexts_Agents) text->AE_GoBackToManager();
}

// For callers who look at the flags themselves before they say the word.
void FloatingTextManager::WaitAndEnableMissMessage() {
    // A call during the pause doesn't lengthen it.
    if (!PlayerJustDisplayedMiss) raise(*this, PlayerJustDisplayedMiss, seconds_between_player_misses);
}

void FloatingTextManager::WaitAndEnableRunawayMessage() {
    if (!Runaway_Just_Displayed) raise(*this, Runaway_Just_Displayed, seconds_between_status_words);
}
