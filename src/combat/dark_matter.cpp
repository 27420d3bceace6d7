/*
 * Gives dark matter back to its pool: Just_Recall switches the object off and moves it from the
 * active list to the list of all.
 */
#include "combat/pooled_things.h"
#include "combat/pooler_manager.h"
#include "engine/core/not_built.h"

void DarkMatter::Explode(float Ratio, Ref<Unit> FromUnit) { notBuilt("DarkMatter::Explode"); }

void DarkMatter::Just_Recall() {
    PoolerManager& pool = *PoolerManager::instance;
    object().setOn(false);
    object().setParent(pool.BOX_DM);
    std::erase(pool.ActiveAgent_DM, Ref(this));
    listOnce(pool.ALL_DM, Ref(this));
}
