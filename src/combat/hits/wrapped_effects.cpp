// Effects that wrap a hit or replace it: shotguns, thrown stones, eggs.
#include "combat/hits/wrapped_effects.h"

#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/log.h"
#include "engine/numbers/text.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/units_in_play.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

// Measured along x alone, so a target straight above or below counts as close.
constexpr float short_range = 0.2f, longer_short_range = 0.35f;
constexpr float close_push = 50, weak_close_push = 25, push_from = 0.25f, far_push = 50, crit_push = 10;
constexpr float spared_player = 1.5f;             // the player feels so much less of close range
constexpr float thrown_dead = 0.5f;
constexpr float stone_rage = 1;
constexpr float healing_spent_on_eggs = 0.1f;     // for good

}  // namespace

// Changes to the damage go into the local FromDMG in a fixed order: the close-range factor first,
// then the two flat bonuses, which are therefore not multiplied. The finished sum goes to
// BasicDealDamageScript, which has to be set.
void Deal_Damage_Shotgun::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) {
    if (!Target || !FromUnit) return;
    Unit &target = *Target, &source = *FromUnit;
    showAt(ImpactPosition, HitEffect);
    // With both at the same x, way is 0 and the push goes left.
    const float way = target.position().x - source.position().x, distance = std::abs(way), away = way > 0 ? 1.f : -1.f;
    if (distance < (LittleLonger ? longer_short_range : short_range)) {
        target.Dragged(away * ((WeakPush ? weak_close_push : close_push) + (Crit ? crit_push : 0)));
        if (Orvik_ChanceMaker::GetThisChanceResult(Launched_Sky_Chance)) {
            const float force = target.MyUnitData->Alive ? 1 : thrown_dead;
            target.Launched_Into_Sky(way > 0 ? "RIGHT" : "LEFT", Launched_X_Force * force, Launched_Y_Force * force);
        }
        showAt(ImpactPosition, Crit ? CloseRanged_FX_Crit : CloseRanged_FX);
        // Against the player a multiplier of 3 shrinks to 2, while 1.2 would become 0.8 and is
        // held at 1: for him closeness never weakens the shot.
        FromDMG *= target.isPlayer ? std::max(CloseRangeMultiplier / spared_player, 1.f) : CloseRangeMultiplier;
    } else if (USAS) {
        target.AddBuff(BuffManager::instance->USASDebuff, &source);
    }
    // Independent of the push above, and with LittleLonger the ranges overlap: at 0.3 the target
    // is dragged twice, by 50 and 50. Without it nothing pushes between 0.2 and 0.25.
    if (distance >= push_from && PushAnyway) target.Dragged(away * (far_push + (Crit ? crit_push : 0)));

    if (M21 && source.WinchestBonusTrulyActivated) {
        logInfo("윈체스터!");
        FromDMG += missingHealth(target) * 0.07f;
    }
    // The stacks go with the first target that is hit, so others struck by the same shot get no
    // bonus. With 200 full health and 3 stacks it adds 9.
    if (isSPAS && source.SPAS_Stack > 0) {
        FromDMG += target.Current_Max_HP * 0.015f * static_cast<float>(source.SPAS_Stack);
        source.SPAS_Stack = 0;
    }
    BasicDealDamageScript->Do(Target, FromUnit, ImpactPosition, OriginPosition, Crit, FromDMG, PEN, BS, MST);
}

std::string Deal_Damage_Shotgun::Give_Me_Desc() {
    std::string text;
    for (Ref<StringData> part : {Effect_Desc, Effect_Desc2, Effect_Desc3})
        if (part) text += (text.empty() ? "" : "\n\n") + Translator::instance->TranslateThis_Data(part);
    replaceAll(text, "[N]", Numbers::general(Damage));
    replaceAll(text, "[X]", Numbers::general(CloseRangeMultiplier));
    return text;
}

void Deal_Damage_Stone::Do(Ref<Unit> Target, Ref<Unit> FromUnit, Vec2 ImpactPosition, Vec2 OriginPosition, bool Crit, float FromDMG, float PEN, float BS, Melee_Special_Type MST) {
    if (!Target || !FromUnit) return;
    Target->TakeDamage(FromDMG, DT, DS, FromUnit, ImpactPosition, OriginPosition, Crit, PEN, BS, MST, nullptr);
    FromUnit->Generate_Rage(stone_rage);
    if (FromUnit == thePlayer() && CameraManager::instance) CameraManager::instance->CamShake_Punch();
    showAt(ImpactPosition, HitEffect);
    Target->AddBuff(Stun, FromUnit);
}

std::string Deal_Damage_Stone::Give_Me_Desc() { return describeDamage(*this); }

void EGGBOMB::Do(Ref<Unit>, Ref<Unit> FromUnit, Vec2, Vec2, bool, float, float, float, Melee_Special_Type) {
    if (!FromUnit) return;
    // The origin ratio is lowered before the update, so the update already works with the smaller
    // value. Nothing is struck: the target and the hit's numbers are ignored.
    FromUnit->MyUnitData->Origin_Healing_Ratio -= healing_spent_on_eggs;
    FromUnit->UpdateHealingRatioOnly();
    FromUnit->Eggy(Egg);
}
