#include "buffs/sides_and_marks.h"
#include "combat/deeds.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float explosion_radius = 0.2f;
constexpr float explosion_share = 0.66f;                       // of what the shield once held
constexpr float explosion_push = 50, explosion_lift = 100;

// The strongest ability shields take revenge when they end.
void explode(Unit& unit, const Buff_Use& shield) {
    showOn(&unit, &NamedEffects::ShieldExplosion);
    const Blow blast{.type = DamageType::Physical, .sort = DamageSort::Explosion, .penetration = unit.Current_Physical_Penetration, .from = middleOf(unit)};
    for (Ref<Unit> enemy : enemiesAround(unit, explosion_radius)) {
        hurt(enemy, shield.ShieldAmount_Saved * explosion_share, &unit, blast);
        enemy->Launched_Into_Sky(enemy->position().x > unit.position().x ? "RIGHT" : "LEFT", explosion_push, explosion_lift);
    }
}

std::vector<Shared<Buff_Use>> runningWhere(const Unit& unit, auto&& wanted) {
    std::vector<Shared<Buff_Use>> found;
    for (const Shared<Buff_Use>& buff : unit.Buffs)
        if (wanted(*buff->BuffData)) found.push_back(buff);
    return found;
}

}  // namespace

// It leaves its list first: what its end sets off may try to remove it once more.
void Unit::RemoveBuff(Shared<Buff_Use> ThisBuffUse) {
    if (!isRunning(*this, ThisBuffUse)) return;
    for (auto* list : {&Buffs, &Buffs_By_Gears, &Buffs_By_Durability}) std::erase(*list, ThisBuffUse);

    const Buff& buff = *ThisBuffUse->BuffData;
    ThisBuffUse->BuffData->OnRemoval(this, giverOf(*ThisBuffUse));
    if (buff.isAbilityShield && ThisBuffUse->FromUnit && ThisBuffUse->FromUnit->Shield_Lv5_Enabled) explode(*this, *ThisBuffUse);

    BuffEffectCheck();
    renewOnHitDebuffs(*this);
    dropLeftEffects(*this);
    UpdateStat();
    if (buff.isShield) refreshShieldBars(*this);
}

void Unit::RemoveBuff_Type(Ref<Buff> ThisBuffType) {
    for (const Shared<Buff_Use>& buff : runningWhere(*this, [&](const Buff& running) { return ThisBuffType == &running; })) RemoveBuff(buff);
}

void Unit::RemoveCompanionBuffs() {
    for (const Shared<Buff_Use>& buff : runningWhere(*this, [](const Buff& running) { return running.isCompanionBuff; })) RemoveBuff(buff);
}

// At death and at every start. Their OnTimeEnd isn't called, and the caller rebuilds the stats. But whoever gets up again knows his people.
void Unit::RemoveAllBuffs() {
    if (Controlled || Frenzyed) returnToOwnSide(*this);
    Buffs.clear();
    Buffs_By_Gears.clear();
    OnHitDeBuffs.clear();
    BuffEffectCheck();
    RylandryTriggered = false;
    ClearALLFX();
}
