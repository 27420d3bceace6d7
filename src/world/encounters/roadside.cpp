/*
 * Gives the road meetings their common steps: a random answer, a payment in water, and the turns a
 * stranger can take towards the player. The functions keep no state of their own; what they change
 * lives in the stranger, his UnitData or the player. makePeace and attackPlayer do nothing for a
 * null stranger, while strengthen takes a reference and needs a real one.
 */
#include "world/encounters/roadside.h"
#include "core/game_manager.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/gains.h"
#include "world/encounters/summoned.h"

namespace {

constexpr Gain growths[] = {
    {&UnitData::Origin_HP_Ratio, 1.5f},
    {&UnitData::Origin_Shield_Ratio, 0.75f},
    {&UnitData::Origin_DMG_Ratio, 0.45f},
    {&UnitData::Origin_MovmentSpeed_Ratio, 0.25f},
    {&UnitData::Origin_TumbleCooldown_Ratio, -0.25f},
    {&UnitData::Origin_Def_Ignorance_Ratio_, 0.3f},
    {&UnitData::Origin_SlowResist_Ratio, 0.3f},
    {&UnitData::Origin_DOTDMGTakenRatio, -0.35f},
    {&UnitData::Origin_CritChance, 0.3f},
    {&UnitData::Origin_PhysicalDefence, 0.25f},
    {&UnitData::Origin_ElementalDefence, 0.2f},
    {&UnitData::Origin_33DMGReduction_Ratio, 0.45f},
};

}  // namespace

void answerWith(const std::vector<Ref<Conversation>>& conversations) {
    if (const Ref<Conversation> answer = GameManager::instance->SelectRandomConv(conversations)) answer->StartThisConv();
}

bool payInWater(float price) {
    // Asked before anything is taken, so a refusal costs nothing and makes no sound.
    if (!GameManager::instance->MoneyCheck_HasMoney(price)) return false;
    thePlayer()->ReduceWater(price, true);
    SoundManager::instance->PlayWaterSound();
    return true;
}

void makePeace(Ref<Unit> stranger) {
    if (!stranger) return;
    stranger->DE_Ghostfy();
    GameManager::instance->SwitchThisUnitTeam_Perma(stranger, player_team);
}

void letStandUp(Ref<Unit> stranger) {
    if (!isInPlay(stranger)) return;
    stranger->MyUnitData->Special_IdleAnimCommand.clear();
    // The pose is cleared first, then idling is started afresh. A stranger who is busy with
    // something else isn't interrupted.
    if (stranger->CurrentState == UnitState::Idle) stranger->AE_ForceIdle();
}

void attackPlayer(Ref<Unit> stranger) {
    if (!stranger) return;
    stranger->DE_Ghostfy();
    stranger->AttackPlayer();
}

void strengthen(Unit& stranger, float measure, float againstTheMany) {
    UnitData& data = *stranger.MyUnitData;
    add(growths, data, measure);
    data.Origin_33DMG_Ratio += againstTheMany;
    // The stats are worked out anew before the healing, so that it fills him up to his raised
    // health.
    stranger.UpdateStat();
    stranger.RestoreFullHP();
}
