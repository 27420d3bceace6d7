// Words and numbers that rise over the playfield, and what people say in bubbles. They come from a pool of fixed size;
// when it is empty, a request shows nothing.
#pragma once
#include "engine/engine.h"

class StringData;

class FloatingText : public Behaviour {
public:
    Ref<WorldText> MyText;
    Ref<Object> MyShadow;              // behind the letters, when the player wants it
    Ref<Animator> MyAnimator;          // AnimInt 0 rises, 1 damage, 3 speech, 2 and 5 fade out
    Ref<Object> Scaler;
    Vec3 ScaleV;
    float CurrentLifeTime = 0;         // seconds that a line of speech stays
    Ref<Object> Tail;                  // points from the bubble to the speaker
    Ref<Object> Background;            // the bubble of speech
    Ref<Animator> Background_Animator;
    Ref<Object> Attached;              // follows this from side to side
    Routine FTT;

    // floating_text.cpp
    void Activate(Ref<StringData> STD, Vec3 Position);
    void Activate(Ref<StringData> STD, Vec3 Position, float LifeTime);
    void Activate(const std::string& STD, Vec3 Position);
    void Activate_Conv(Ref<StringData> STD, Vec3 Position, float LifeTime);
    void Activate_DMGDisplay(const std::string& ThisString, Vec3 Position, Color ColorOV, float Scale);
    void EnableBackground();
    void DisableBackground();
    void StartFollow(Ref<Object> Attach);
    void AE_StartFadeOutTimer();
    void AE_StartFadeOutTimer_Normal();
    void AE_GoBackToManager();
    Routine WaitAndFadeOut(float Wait);
    Routine WaitAndFadeOut_Normal(float Wait);

    void onFrame() override;

private:
    Routine Follow();
    Vec3 AboveSpeech(Vec3 place, Vec2 own) const;

    int Turn = 0;                      // who spoke first stays where he is
};

class FloatingTextManager : public Behaviour {
public:
    static inline Ref<FloatingTextManager> instance;

    std::vector<Ref<FloatingText>> All_FloatingTexts;          // free ones: taken from the front, returned to the end
    std::vector<Ref<FloatingText>> ALL_FloatingTexts_Agents;   // all of them
    bool IdleChatIsBusy = false;                               // somebody speaks: nobody else starts to chat

    // words that showed so lately that they wait
    bool PlayerJustDisplayedMiss = false, Runaway_Just_Displayed = false;
    bool ResistedMessage_In_Cooldown = false, ImmuneMessage_In_Cooldown = false, DodgeMessage_In_Cooldown = false, DeflectedCooldown = false;

    // floating_text.cpp
    void onStart() override;
    void DisplayThisText(Ref<StringData> ThisSTD, Vec3 StartPosition);
    void DisplayThisText(Ref<StringData> ThisSTD, Vec3 StartPosition, float IdleChatTime);
    void DisplayThisText(const std::vector<Ref<StringData>>& ThisSTDs, Vec3 StartPosition);   // one of them
    void DisplayThisText(const std::string& ThisString, Vec3 StartPosition);
    void DisplayThisText_Conv(Ref<StringData> ThisSTD, Vec3 StartPosition, float IdleChatTime, Ref<Object> Attach);
    void DisplayThisText_DMGDisplay(const std::string& ThisString, Vec3 StartPosition, Color OV, float Scale);
    void RecallALLFloatingTexts();
    void WaitAndEnableMissMessage();
    void WaitAndEnableRunawayMessage();

private:
    Ref<FloatingText> TakeText();                              // shown and no longer free; none when the pool is empty
    void StartWordCooldown(Ref<StringData> word);
};
