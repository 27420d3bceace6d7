/*
 * Keeps what hangs on a unit's buffs in step with the lists that hold them. An entry runs as long
 * as one of three lists has it, and effects bound to it live just as long. So an entry must leave
 * its lists first; only then can effects, on-hit debuffs and stats be brought up to date.
 */
#include "buffs/running_buffs.h"

#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

bool isRunning(const Unit& unit, const Shared<Buff_Use>& buff) {
    const auto holds = [&](const std::vector<Shared<Buff_Use>>& list) { return contains(list, buff); };
    return holds(unit.Buffs) || holds(unit.Buffs_By_Gears) || holds(unit.Buffs_By_Durability);
}

Ref<Unit> giverOf(const Buff_Use& buff) { return buff.FromUnit ? buff.FromUnit : GameManager::instance->Fake_Enemy; }

// Ends many at once and rebuilds the stats a single time. OnRemoval isn't called on this way.
void endBuffs(Unit& unit, const std::vector<Shared<Buff_Use>>& ending) {
    if (ending.empty()) return;
    const auto ends = [&](const Shared<Buff_Use>& buff) { return contains(ending, buff); };
    for (auto* list : {&unit.Buffs, &unit.Buffs_By_Gears}) std::erase_if(*list, ends);
    renewOnHitDebuffs(unit);
    dropLeftEffects(unit);
    unit.BuffEffectCheck();
    unit.UpdateStat();
}

// Built anew instead of taking one out, as two buffs may bring the same debuff and the other's
// must stay.
void renewOnHitDebuffs(Unit& unit) {
    unit.OnHitDeBuffs.clear();
    for (const auto* list : {&unit.Buffs, &unit.Buffs_By_Gears})
        for (const Shared<Buff_Use>& buff : *list)
            if (buff->BuffData->isOnHitBuff) unit.OnHitDeBuffs.push_back(buff->BuffData->DeBuff_To_Apply);
}

void dropLeftEffects(Unit& unit) {
    // Gathered first, because erasing from Attached_FXS while walking through it would break the
    // walk.
    std::vector<Ref<FX>> left;
    for (Ref<FX> effect : unit.Attached_FXS)
        if (effect && effect->BindedBuff && !isRunning(unit, effect->BindedBuff)) left.push_back(effect);
    for (Ref<FX> effect : left) {
        std::erase(unit.Attached_FXS, effect);
        effect->GoBackToPooler();
    }
}

void showWhileRunning(Ref<Unit> unit, Ref<FX> effect, Vec2 place, const Shared<Buff_Use>& buff) {
    if (!effect || !PoolerManager::instance) return;
    // The same effect may hang on a unit twice, but for different buffs; a renewed entry doesn't
    // get a second one.
    const auto isShown = [&](Ref<FX> one) { return one && one->BindedBuff == buff && one->ID == effect->ID; };
    if (std::ranges::any_of(unit->Attached_FXS, isShown)) return;
    if (const Ref<FX> shown = PoolerManager::instance->Summon_FX(effect, place, unit)) shown->BindedBuff = buff;
}

// The word is named by its member, so it is looked up in the translator at the moment of showing.
void showWord(const Unit& unit, Ref<StringData> NamedTexts::*word) {
    if (!FloatingTextManager::instance || !Translator::instance) return;
    const Ref<Object> place = unit.MidPoint;
    FloatingTextManager::instance->DisplayThisText((*Translator::instance).*word, place ? place->position() : unit.position());
}

void refreshShieldBars(Unit& unit) {
    if (unit.isCompanion) unit.UpdateAllyHPBar();
    const Ref<UIManager> screen = UIManager::instance;
    if (!screen) return;
    if (unit.isPlayer) screen->Update_Players_HP();
    // Anybody can be the displayed target, the player too, so this is asked apart from the test
    // above.
    if (screen->Displayed_Target == &unit) screen->Update_Current_Display_TargetStat(&unit);
}
