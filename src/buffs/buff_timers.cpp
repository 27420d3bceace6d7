// Running buffs in the stats, and what time does to them.
#include "buffs/running_buffs.h"
#include "combat/deeds.h"
#include "core/steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// Both the wait between passes and the amount that a pass adds to tick clocks and takes from
// durations, so times are rounded up to whole passes: a tick time of 1 comes due in the fourth
// pass, at 1.32 seconds.
constexpr float pass_seconds = 0.33f;
constexpr float warning_seconds = 0.75f;       // before a tick; shorter ticks come unannounced
constexpr float aura_reach = 0.33f;            // to either side of its owner
constexpr double aura_check_seconds = 5;

// Moves one entry's clock on by a pass. At most one tick falls into a pass and the surplus is
// dropped, so a tick time below 0.33 still ticks once a pass. Buffs from gear skip the tick by
// stack.
void tick(Ref<Unit> unit, Buff_Use& entry, bool fromGear) {
    Buff& buff = *entry.BuffData;
    if (buff.Tick_Time <= 0) return;
    entry.CurrentTickTime += pass_seconds;
    // With a tick time of 2 the warning comes in the fourth pass, as 1.32 + 0.75 reaches 2, and
    // the tick in the seventh, at 2.31. Warned keeps the passes between from warning again.
    if (buff.Tick_Time > warning_seconds && !entry.Warned && entry.CurrentTickTime + warning_seconds >= buff.Tick_Time) {
        entry.Warned = true;
        buff.BeforeTick(unit, giverOf(entry));
    }
    if (entry.CurrentTickTime < buff.Tick_Time) return;
    entry.CurrentTickTime = 0;
    entry.Warned = false;
    if (!fromGear) buff.Tick_ByStack(unit, giverOf(entry), entry.Current_Buff_Stack);
    buff.Tick(unit, giverOf(entry));
}

// In the strongest prison nothing hostile wears off but the prison itself.
bool timeStandsStill(const Unit& unit, const Buff_Use& entry) {
    return unit.Prisoned && unit.PrisonFromUnit && unit.PrisonFromUnit->Ultimate_Prison_Enabled && !entry.BuffData->isPrison &&
           entry.FromUnit && entry.FromUnit->MyUnitData->Team != unit.MyUnitData->Team;
}

// Counts the duration down as it asks, so call it once a pass. Auras never run out here:
// BuffTimer_Approximity ends them by distance.
bool runsOut(const Unit& unit, Buff_Use& entry) {
    if (entry.BuffData->Infinite_Duration || entry.BuffData->isAuraBuff) return false;
    if (!timeStandsStill(unit, entry)) entry.CurrentBuffTime -= pass_seconds;
    return entry.CurrentBuffTime <= 0;
}

bool auraHasLeft(const Unit& unit, const Buff_Use& entry) {
    const Ref<Unit> owner = entry.FromUnit;
    return !owner || !owner->MyUnitData->Alive || distance(*owner, unit) > aura_reach;
}

}  // namespace

void Unit::AddBuffStats() {
    const Steps step(*this);
    for (const Shared<Buff_Use>& entry : Buffs) step(entry->BuffData->name(), [&] {
        Buff& buff = *entry->BuffData;
        // A stacking buff marked Via_Num_OnlyStackEffect gives only its stats by stack; one
        // without the mark gives its plain stats as well.
        if (!buff.Can_Stack_Via_Num || !buff.Via_Num_OnlyStackEffect) {
            buff.AddStats(this, entry);
            buff.AddStats_FromGiver(this, giverOf(*entry));
            buff.AddStats_FromItem(this, entry->FromItem);
        }
        if (buff.Can_Stack_Via_Num) buff.AddStats_ByStack(this, giverOf(*entry), entry->Current_Buff_Stack);
    });
    for (const Shared<Buff_Use>& entry : Buffs_By_Gears) step(entry->BuffData->name(), [&] {
        entry->BuffData->AddStats(this, entry);
        entry->BuffData->AddStats_FromGiver(this, giverOf(*entry));
    });
    // These buffs take the unit itself as giver, and BuffTimer does not walk this list, so they
    // neither tick nor run out there.
    for (const Shared<Buff_Use>& entry : Buffs_By_Durability) step(entry->BuffData->name(), [&] {
        entry->BuffData->AddStats(this, entry);
        entry->BuffData->AddStats_FromGiver(this, this);
    });
}

// Each pass goes through the buffs that ran when it began, also through those that a tick of another removes meanwhile.
Routine Unit::BuffTimer() {
    const Steps step(*this);
    while (!Buffs.empty() || !Buffs_By_Gears.empty()) {
        co_await seconds(pass_seconds);
        // The copies keep the loops valid while ticks add or remove buffs, and their shared
        // pointers keep the entries alive. A buff added during the pass waits for the next one.
        const std::vector<Shared<Buff_Use>> counting = Buffs, ofGear = Buffs_By_Gears;
        std::vector<Shared<Buff_Use>> over;
        for (const Shared<Buff_Use>& entry : counting) {
            step(entry->BuffData->name(), [&] { tick(this, *entry, false); });
            if (!runsOut(*this, *entry)) continue;
            // Removal waits until all ticks of the pass are done, so OnTimeEnd and the gear ticks
            // still find the buff running.
            over.push_back(entry);
            step(entry->BuffData->name(), [&] { entry->BuffData->OnTimeEnd(this, giverOf(*entry)); });
        }
        for (const Shared<Buff_Use>& entry : ofGear)
            step(entry->BuffData->name(), [&] { tick(this, *entry, true); });
        for (const Shared<Buff_Use>& entry : over) step(entry->BuffData->name(), [&] { RemoveBuff(entry); });
    }
}

// An aura can outlast its reach by up to five seconds, as nothing looks in between. Auras that
// come from gear are not checked here.
Routine Unit::BuffTimer_Approximity() {
    const Steps step(*this);
    while (!Buffs.empty()) {
        co_await seconds(aura_check_seconds);
        const std::vector<Shared<Buff_Use>> running = Buffs;
        for (const Shared<Buff_Use>& entry : running)
            if (entry->BuffData->isAuraBuff && auraHasLeft(*this, *entry)) step(entry->BuffData->name(), [&] { RemoveBuff(entry); });
    }
}
