/*
 * Defines the summoning methods for followers, orbs, pickups, beams, bolts and rocks. Each hands
 * its name to notBuilt, and those with a result return what notBuilt gives, converted to their own
 * type.
 */
#include "combat/pooler_manager.h"
#include "engine/core/not_built.h"

Ref<FollowPlayer> PoolerManager::Summon_Follower(Vec2 StartPosition) { return notBuilt("PoolerManager::Summon_Follower"); }
Ref<DarkMatter> PoolerManager::Summon_DarkMatter(Vec2 StartPosition) { return notBuilt("PoolerManager::Summon_DarkMatter"); }
void PoolerManager::SummonTheLifeOrb(Vec2 StartPostion, float HealingRatio) { notBuilt("PoolerManager::SummonTheLifeOrb"); }
void PoolerManager::SummonTheScrap(Vec2 StartPostion, int ScrapToGiven) { notBuilt("PoolerManager::SummonTheScrap"); }
// The line is taken but not read, so the result is the same with or without one.
Ref<Laser44> PoolerManager::SummonLaser(Vec3 StartPosition, Vec3 EndPosition, Ref<Line> MyLR) { return notBuilt("PoolerManager::SummonLaser"); }
void PoolerManager::SummonLightning(Vec3 StartPosition, Vec3 EndPosition, float Time) { notBuilt("PoolerManager::SummonLightning"); }
Ref<Object> PoolerManager::SummonRock(Vec2 Pot) { return notBuilt("PoolerManager::SummonRock"); }
