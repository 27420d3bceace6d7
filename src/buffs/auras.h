// Buffs that hand out others, or healing: to those around their holder, or to himself.
#pragma once
#include "buffs/buff.h"

// At every tick, and some also at once when they are given.
class AuraGiver : public Buff {
public:
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;

    bool IncludeSelf = false, OnAddBuffEffect = false;

protected:
    std::vector<Ref<Unit>> Receivers(Unit& unit, float radius) const;   // friends, and the holder if he is included
};

class Buff_Aura : public AuraGiver {
public:
    void AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
    std::string Give_Me_Desc() override;

    Ref<Buff> Lord_BuffToAdd;
    Ref<Buff> SelfDeBuff_To_Add;               // felt by the holder as long as his aura lasts
    float BuffArea = 0.5f;
    bool EnemyAura = false, isLunaric = false;
    bool ExcludeShieldGenerator = false;       // when the aura begins; its ticks reach them, too

private:
    void Spread(Ref<Unit> Target, Ref<Unit> FromUnit, bool toGenerators) const;
};

class Buff_Lord : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    Ref<Buff> Lord_BuffToAdd;
};

class Buff_HealingAura : public AuraGiver {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    float LHP_Heal_Ratio = 0;                  // of what each has lost
};

// Never at once.
class Buff_HealAura_Scale : public Buff_HealingAura {
public:
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override { Buff::OnAdd(Target, FromUnit, Entry); }
};

// Draws strength from its followers; alone it is weak.
class Buff_Worshiped : public AuraGiver {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    Ref<Buff> BuffToAdd, DeBuffToAdd;
};

// Shields its friends at its own cost.
class Buff_Rampart : public AuraGiver {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    Ref<Buff> BuffToAdd, DeBuffToAdd;
};

class Buff_Mirror : public AuraGiver {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    Ref<Buff> BuffToAdd;
};

class Buff_Vamp : public Buff_Mirror {};

class Buff_DogFoodBuff : public Buff {
public:
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;

    Ref<Buff> DogFoodBuff;
};
