/*
 * Builds the stock of reusable projectiles and sights at the start. onStart copies the originals,
 * switched off, into their boxes, reads the boxes back and sorts what it finds by ID. The
 * summoning functions and Massive_Recall only pass their names to notBuilt.
 */
#include "combat/pooler_manager.h"

#include "combat/fx.h"
#include "combat/projectile.h"
#include "engine/core/not_built.h"

namespace {

constexpr int usual_copies = 3;

template <class T> void makeCopies(const std::vector<Ref<T>>& originals, Ref<Object> box, bool justOne) {
    for (Ref<T> original : originals) {
        // An Instance_Number of 5 gives five copies, and 0 or less gives the usual three. justOne
        // overrules both.
        const int wanted = original->Instance_Number >= 1 ? original->Instance_Number : usual_copies;
        for (int i = 0; i < (justOne ? 1 : wanted); i++) copy(original, {.parent = box, .on = false});
    }
}

template <class T> std::map<std::string, std::vector<Ref<T>>> byID(const std::vector<Ref<T>>& copies) {
    std::map<std::string, std::vector<Ref<T>>> idle;
    // Originals that share an ID share one list, so their copies are interchangeable to whoever
    // looks them up.
    for (Ref<T> one : copies) idle[one->ID].push_back(one);
    return idle;
}

}  // namespace

void PoolerManager::onStart() {
    makeCopies(Projectile_Origins, BOX_Projectile, Do_Not_Duplicate);
    makeCopies(FX_Origins, BOX_FX, Do_Not_Duplicate);

    // The boxes may hold copies of their own from the scene: these count too.
    Projectiles = BOX_Projectile->allBelow<Projectile>();
    FXs = BOX_FX->allBelow<FX>();
    PROJ_Dic = byID(Projectiles);
    FX_Dic = byID(FXs);

    // Set after the dictionaries are filled, so that code which finds instance or Done set by this
    // start also finds the stock.
    instance = this;
    Done = true;
}

Ref<Projectile> PoolerManager::Summon_Projectile(Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST) { return notBuilt("PoolerManager::Summon_Projectile"); }
Routine PoolerManager::Summon_Proj_Wait(float Wait, Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST) { notBuilt("PoolerManager::Summon_Proj_Wait"); co_return; }
Ref<FX> PoolerManager::Summon_FX(Ref<FX> FX_To_Summon, Vec2 StartPosition, Ref<Unit> Mid_Point_Attach_Unit, bool Flip) { return notBuilt("PoolerManager::Summon_FX"); }
void PoolerManager::Massive_Recall() { notBuilt("PoolerManager::Massive_Recall"); }
