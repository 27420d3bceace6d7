// Buffs that hurt, again and again: their holder, or whoever comes near him.
#pragma once
#include "buffs/buff.h"

// Both the stat hook and the tick are handed Stack, so the weakening and the harm can each be
// reckoned from the same count.
class Buff_Poisoned : public Buff {
public:
    void AddStats_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
};

// Works by stack like Buff_Poisoned, but touches no stats: only the tick and the giving are its
// own.
class Buff_RadioactivePoison : public Buff {
public:
    void Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
};

// Takes the Tick that carries no Stack, so its harm can't read a count from the arguments.
class Buff_Ignited : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
};

class Buff_FrostFire : public Buff {
public:
    void AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) override;
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
    // Unit::RemoveBuff calls this after the entry has left the unit's lists, with Fake_Enemy as
    // FromUnit if the entry names no giver. endBuffs and RemoveAllBuffs empty their lists without
    // calling it, so nothing that must be undone on those ways can rest on it alone.
    void OnRemoval(Ref<Unit> Target, Ref<Unit> FromUnit) override;
};

// Only those bleed on who move.
class Buff_Bleeding_Basic : public Buff {
public:
    void Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
};

// Eats armour, and whoever wears it.
class Buff_Corrosive : public Buff {
public:
    void OnAdd(Ref<Unit>, Ref<Unit>, Shared<Buff_Use>) override {}   // shows nothing
    void AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) override;
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
    // Empty whatever NoDesc and Desc say, since describe is never asked.
    std::string Give_Me_Desc() override { return {}; }

    // Kept on the buff and not on a Buff_Use, so all runs of the same buff share it.
    Ref<Buff> CorrosiveExtra;
};

class Buff_FlyDeBuff : public Buff {
public:
    void AddStats_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
    // Brings the item but neither giver nor entry; what needs those belongs in OnAdd.
    void OnAdd_WithItem(Ref<Unit> Target, Shared<Item> FromItem) override;
};

class Buff_Virus : public Buff {
public:
    // This form gets the entry, the one by stack gets giver and count: choose by what the change
    // has to read.
    void AddStats(Ref<Unit> Target, Shared<Buff_Use> Entry) override;
    void AddStats_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void Tick_ByStack(Ref<Unit> Target, Ref<Unit> FromUnit, int Stack) override;
    void OnAdd(Ref<Unit> Target, Ref<Unit> FromUnit, Shared<Buff_Use> Entry) override;
};

// Blood for strength.
class Buff_BloodLust : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    Ref<Buff> BloodLustBuffToUse;
};

// --- around the holder

class Buff_RADIOACTIVE_DMG : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
    void OnAdd(Ref<Unit>, Ref<Unit>, Shared<Buff_Use>) override {}   // shows nothing

    // Zero until somebody sets it from outside. It sits on the buff, so a new figure reaches all
    // holders whose entries point to the same object.
    float DMG = 0;
};

class Buff_Electricuted : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
    void OnAdd(Ref<Unit>, Ref<Unit>, Shared<Buff_Use>) override {}   // its effect belongs to the shocks
};

class Buff_BoneShield : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;
};

class Buff_JunkArmorAura : public Buff {
public:
    void Tick(Ref<Unit> Target, Ref<Unit> FromUnit) override;

    Ref<FX> Effect;
};
