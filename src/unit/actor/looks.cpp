// A unit is drawn by many renderers: body, clothes, hair, weapon. Here they change together.
#include "combat/orvik_chance_maker.h"
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr std::string_view never_faded = "No_Dis";   // tag of parts that keep their own look
constexpr float ghostly_alpha = 0.33f;
constexpr float shortest_blink_pause = 0.5f, longest_blink_pause = 4;   // seconds
constexpr double dummy_blink_seconds = 1.5;
constexpr float blink_chance = 50;   // percent
constexpr int eyes_open = 0, eyes_blink = 1;

void setAlpha(const std::vector<Ref<SpriteRenderer>>& renderers, float alpha) {
    for (Ref<SpriteRenderer> renderer : renderers) renderer->color.a = alpha;
}

}  // namespace

void Unit::SetALL_SR() {
    if (!ALL_SR.empty() || OnEnable_Lootable) return;
    for (Ref<SpriteRenderer> renderer : object().allBelow<SpriteRenderer>())
        if (!renderer->object().hasTag(never_faded)) ALL_SR.push_back(renderer);
}

void Unit::ResetColor() {
    for (Ref<SpriteRenderer> renderer : ALL_SR) renderer->setOn(true);
    Reintergrate_Immediately();
    if (!Helmat || !HatSR) return;
    const ItemData& helmet = *Helmat->MyItemData;
    HatSR->color = helmet.OV_Color ? helmet.New_OV_Color : Color{};
    if (Custom_Helmat_Color.a > 0) HatSR->color = Custom_Helmat_Color;
}

void Unit::ChangeColor(Color ThisColor) {
    for (Ref<SpriteRenderer> renderer : ALL_SR) renderer->color = ThisColor;
}

void Unit::ALLWhite() { ChangeColor({}); }

void Unit::Ghostly() {
    ResetColor();
    setAlpha(ALL_SR, ghostly_alpha);
}

void Unit::Ghostly_Completely() {
    ResetColor();
    setAlpha(ALL_SR, 0);
}

void Unit::InvisibleRightNow() {
    for (Ref<Object> aura : {EliteAura, BossAura}) if (aura) aura->setOn(false);
    setAlpha(ALL_SR, 0);
}

void Unit::TurnOffALLSR() {
    SetALL_SR();
    for (Ref<SpriteRenderer> renderer : ALL_SR) renderer->setOn(false);
}

void Unit::ChangeMAT(Look ThisMAT) {
    for (Ref<SpriteRenderer> renderer : ALL_SR) renderer->look = ThisMAT;
}

void Unit::SetDefaultMaterial(Look ThisMat) { MyDefaultMAT = ThisMat; }

void Unit::ResetMaterial() {
    if (MyDefaultMAT == Look::Normal) MyDefaultMAT = MyDefaultMat;
    ChangeMAT(MyDefaultMAT);
}

void Unit::Set_SortOrder(int N) {
    if (isDecoUnit) return;
    for (Ref<SpriteRenderer> renderer : ALL_SR) {
        renderer->sortingLayer = SortingLayer::Default;
        renderer->order = N;
    }
    for (Ref<SpriteMask> mask : MyMasks) {
        mask->frontOrder = N + 1;
        mask->backOrder = N;
    }
}

void Unit::SetRandomVisualVariant() {
    if (isCopy) return;
    if (MyAnimator) {
        MyAnimator->setInteger("IdleVarInt", Random::below(Random_Idle_Animation_Count));
        MyAnimator->setInteger("RunVarInt", Random::below(Random_Run_Animation_Count));
        if (isRunner) MyAnimator->setFlag("isRunner", true);
    }
    if (!Random_Body_Variants.empty()) BodySR->sprite = Random::pick(Random_Body_Variants);
    if (!Random_BackBody_Variants.empty()) BackBodySR->sprite = Random::pick(Random_BackBody_Variants);
    if (!Random_Head_Variants.empty()) HeadSR->sprite = Random::pick(Random_Head_Variants);
}

void Unit::SetHydraRandomColor() {
    const Color color = Random::pick(ColorManager::instance->Hydra_Colors);
    for (Ref<SpriteRenderer> leaf : Hydra_leaves) leaf->color = color;
}

void Unit::TryBlink() {
    if (!MyAnimator || !MyUnitData->Alive || !Eye1SR || EyeBlink_IsInCooldown) return;
    EyeBlinkTimerf();
    if (succeeds(blink_chance)) MyAnimator->setInteger("EyeAnimInt", eyes_blink);
}

void Unit::AE_EyeBlinkDone() {
    if (MyUnitData->Alive) MyAnimator->setInteger("EyeAnimInt", eyes_open);
}

void Unit::Start_EyeBlinkTimer() { EyeBlinkTimerf(); }

Routine Unit::EyeBlinkTimerf() {
    FlagUp up(EyeBlink_IsInCooldown);
    co_await seconds(Random::real(shortest_blink_pause, longest_blink_pause));
}

Routine Unit::DummyBlinkLoop() {
    while (true) {
        TryBlink();
        co_await seconds(dummy_blink_seconds);
    }
}
