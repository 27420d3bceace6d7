/*
 * Passes buffs or healing from a holder to the units near it. When such a buff is applied or
 * ticks, it gathers the people around the holder and calls AddBuff or TakeHeal on them, naming the
 * holder as the giver. What is handed out therefore goes through each receiver's own immunity,
 * restrictions and timing.
 */
#include "buffs/auras.h"

#include "buffs/descriptions.h"
#include "combat/deeds.h"
#include "unit/actor/unit.h"

namespace {

constexpr float lord_radius = 0.5f, healing_radius = 0.75f, worship_radius = 0.6f;

// An unset buff does nothing here, since AddBuff returns on null.
void give(const std::vector<Ref<Unit>>& people, Ref<Buff> buff, Ref<Unit> from) {
    for (Ref<Unit> one : people) one->AddBuff(buff, from);
}

}  // namespace

// Buff::OnAdd isn't called, so no effect gets tied to the entry here.
void AuraGiver::OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use>) {
    if (OnAddBuffEffect) Tick(Target, FromUnit);
}

std::vector<Ref<Unit>> AuraGiver::Receivers(Unit& unit, float radius) const {
    std::vector<Ref<Unit>> people = friendsAround(unit, radius);
    if (IncludeSelf) people.push_back(&unit);
    return people;
}

void Buff_Aura::AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) {
    // Its stats are added under the aura's entry, so it needs none of its own and ends with the
    // aura.
    if (SelfDeBuff_To_Add) SelfDeBuff_To_Add->AddStats(Target, Entry);
}

void Buff_Aura::OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use>) {
    if (OnAddBuffEffect) Spread(Target, FromUnit, !ExcludeShieldGenerator);
}

void Buff_Aura::Tick(Ref<Unit> Target, Ref<Unit> FromUnit) { Spread(Target, FromUnit, true); }

// Whoever gave the aura goes without, not its holder.
void Buff_Aura::Spread(Ref<Unit> Target, Ref<Unit> FromUnit, bool toGenerators) const {
    showOn(Target, On_Apply_FX);
    std::vector<Ref<Unit>> people = EnemyAura ? enemiesAround(*Target, BuffArea) : friendsAround(*Target, BuffArea);
    if (!EnemyAura) people.push_back(Target);
    std::erase_if(people, [&](Ref<Unit> one) { return (!IncludeSelf && one == FromUnit) || (!toGenerators && one->isShieldGenerator); });
    give(people, Lord_BuffToAdd, Target);
}

// A Value of 0.2 reads as 20, or as 10 when isLunaric is set.
std::string Buff_Aura::Give_Me_Desc() { return describe(*this, {{"[N2]", Value * (isLunaric ? 50 : 100)}}); }

void Buff_Lord::Tick(Ref<Unit> Target, Ref<Unit>) {
    showOn(Target, On_Apply_FX);
    give(friendsAround(*Target, lord_radius), Lord_BuffToAdd, Target);
}

void Buff_HealingAura::Tick(Ref<Unit> Target, Ref<Unit>) {
    showOn(Target, On_Apply_FX);
    for (Ref<Unit> one : Receivers(*Target, healing_radius)) one->TakeHeal(missingHealth(*one) * LHP_Heal_Ratio, Target);
}

void Buff_Worshiped::Tick(Ref<Unit> Target, Ref<Unit>) {
    const std::vector<Ref<Unit>> followers = Receivers(*Target, worship_radius);
    // With IncludeSelf the holder is in the list himself, so it is never empty.
    if (followers.empty()) return Target->AddBuff(DeBuffToAdd, Target);
    showOn(Target, On_Apply_FX);
    Target->AddBuff(BuffToAdd, Target);
    give(followers, DeBuffToAdd, Target);
}

void Buff_Rampart::Tick(Ref<Unit> Target, Ref<Unit>) {
    showOn(Target, On_Apply_FX);
    give(Receivers(*Target, lord_radius), BuffToAdd, Target);
    // Paid at each tick, even when no friend was near.
    Target->AddBuff(DeBuffToAdd, Target);
}

void Buff_Mirror::Tick(Ref<Unit> Target, Ref<Unit>) {
    showOn(Target, On_Apply_FX);
    Target->AddBuff(BuffToAdd, Target);
}

void Buff_DogFoodBuff::OnAdd(Ref<Unit> Target, Ref<Unit>, Shared<Buff_Use>) { give(friendsAround(*Target, lord_radius), DogFoodBuff, Target); }
