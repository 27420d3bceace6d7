// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/floating_text.h"
#include "ui/list_helpers.h"

// The three overloads of Activate pass the same text to notBuilt, so that text alone does not tell
// which one was called; the arguments or the call stack do.
void FloatingText::Activate(Ref<StringData> STD, Vec3 Position) { notBuilt("FloatingText::Activate"); }
void FloatingText::Activate(Ref<StringData> STD, Vec3 Position, float LifeTime) { notBuilt("FloatingText::Activate"); }
void FloatingText::Activate(const std::string& STD, Vec3 Position) { notBuilt("FloatingText::Activate"); }
void FloatingText::Activate_Conv(Ref<StringData> STD, Vec3 Position, float LifeTime) { notBuilt("FloatingText::Activate_Conv"); }
void FloatingText::Activate_DMGDisplay(const std::string& ThisString, Vec3 Position, Color ColorOV, float Scale) { notBuilt("FloatingText::Activate_DMGDisplay"); }
void FloatingText::EnableBackground() { notBuilt("FloatingText::EnableBackground"); }
void FloatingText::DisableBackground() { notBuilt("FloatingText::DisableBackground"); }
void FloatingText::StartFollow(Ref<Object> Attach) { notBuilt("FloatingText::StartFollow"); }
void FloatingText::AE_StartFadeOutTimer() { notBuilt("FloatingText::AE_StartFadeOutTimer"); }
void FloatingText::AE_StartFadeOutTimer_Normal() { notBuilt("FloatingText::AE_StartFadeOutTimer_Normal"); }
void FloatingText::AE_GoBackToManager() { notBuilt("FloatingText::AE_GoBackToManager"); }
// Wait comes by value and is copied into the coroutine's frame. It should stay so when the body is
// written, since a reference might outlive the caller's variable during the wait.
Routine FloatingText::WaitAndFadeOut(float Wait) { notBuilt("FloatingText::WaitAndFadeOut"); co_return; }
Routine FloatingText::WaitAndFadeOut_Normal(float Wait) { notBuilt("FloatingText::WaitAndFadeOut_Normal"); co_return; }

// The overloads are told apart by the type of the text and by the time at the end. A bare {} as
// the text, followed by a position, would fit a Ref, a vector and a string alike, and would not
// compile.
void FloatingTextManager::DisplayThisText(Ref<StringData> ThisSTD, Vec3 StartPosition) { notBuilt("FloatingTextManager::DisplayThisText"); }
void FloatingTextManager::DisplayThisText(Ref<StringData> ThisSTD, Vec3 StartPosition, float IdleChatTime) { notBuilt("FloatingTextManager::DisplayThisText"); }
// The list belongs to the caller and is only borrowed for the call, so anything that picks from it
// later needs a copy.
void FloatingTextManager::DisplayThisText(const std::vector<Ref<StringData>>& ThisSTDs, Vec3 StartPosition) { notBuilt("FloatingTextManager::DisplayThisText"); }
void FloatingTextManager::DisplayThisText(const std::string& ThisString, Vec3 StartPosition) { notBuilt("FloatingTextManager::DisplayThisText"); }
void FloatingTextManager::DisplayThisText_Conv(Ref<StringData> ThisSTD, Vec3 StartPosition, float IdleChatTime, Ref<Object> Attach) { notBuilt("FloatingTextManager::DisplayThisText_Conv"); }
void FloatingTextManager::DisplayThisText_DMGDisplay(const std::string& ThisString, Vec3 StartPosition, Color OV, float Scale) { notBuilt("FloatingTextManager::DisplayThisText_DMGDisplay"); }
void FloatingTextManager::RecallALLFloatingTexts() { notBuilt("FloatingTextManager::RecallALLFloatingTexts"); }
// Returns void, unlike FloatingText::WaitAndFadeOut, so in spite of its name the caller gets no
// Routine to wait for or to stop.
void FloatingTextManager::WaitAndEnableMissMessage() { notBuilt("FloatingTextManager::WaitAndEnableMissMessage"); }
void FloatingTextManager::WaitAndEnableRunawayMessage() { notBuilt("FloatingTextManager::WaitAndEnableRunawayMessage"); }

void SV_Optimizer::Initialize() { notBuilt("SV_Optimizer::Initialize"); }
void SV_Optimizer::SetHeight() { notBuilt("SV_Optimizer::SetHeight"); }
void SV_Optimizer::OnScroll() { notBuilt("SV_Optimizer::OnScroll"); }
void SV_Optimizer::ResetSRPot() { notBuilt("SV_Optimizer::ResetSRPot"); }
void SV_Optimizer::ClearNull() { notBuilt("SV_Optimizer::ClearNull"); }

void ScrollRectEnsureVisible::onStart() { notBuilt("ScrollRectEnsureVisible::onStart"); }
void ScrollRectEnsureVisible::CenterOnItem(Ref<Widget> target) { notBuilt("ScrollRectEnsureVisible::CenterOnItem"); }
// A value has to come back here, so the result of notBuilt is returned and must convert to Vec3.
// The void operations drop the same result.
Vec3 ScrollRectEnsureVisible::GetWidgetWorldPoint(Ref<Widget> target) { return notBuilt("ScrollRectEnsureVisible::GetWidgetWorldPoint"); }
Vec3 ScrollRectEnsureVisible::GetWorldPointInWidget(Ref<Widget> target, Vec3 worldPoint) { return notBuilt("ScrollRectEnsureVisible::GetWorldPointInWidget"); }
void ScrollRectEnsureVisible::Reset() { notBuilt("ScrollRectEnsureVisible::Reset"); }

// Here the result of notBuilt has to convert to bool, and the caller receives it as the answer to
// the event. The same goes for wheelTurned, while dragged and dragEnded give no answer.
bool FixButtonOnSR::dragBegan(const PointerEvent& event) { return notBuilt("FixButtonOnSR::dragBegan"); }
void FixButtonOnSR::dragged(const PointerEvent& event) { notBuilt("FixButtonOnSR::dragged"); }
void FixButtonOnSR::dragEnded(const PointerEvent& event) { notBuilt("FixButtonOnSR::dragEnded"); }
bool FixButtonOnSR::wheelTurned(const PointerEvent& event) { return notBuilt("FixButtonOnSR::wheelTurned"); }
