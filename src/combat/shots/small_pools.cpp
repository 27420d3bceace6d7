// Beams, bolts, orbs, pickups and rocks: a few of each, made by the data.
#include "combat/death/the_scrap.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/drawing/lines.h"
#include "engine/numbers/random.h"

namespace {

// The callers fill the pickup first. It is moved before it is switched on, so it comes into view
// at the new place, and its timer starts last.
void drop(TheScrap& pickup, Vec2 place) {
    pickup.object().setPosition(place);
    pickup.object().setOn(true);
    pickup.StartTimer();
}

}  // namespace

// Whoever asked for it switches it on.
Ref<FollowPlayer> PoolerManager::Summon_Follower(Vec2 StartPosition) {
    Ref<FollowPlayer> follower = takeFirst(FP_List);
    if (!follower) {
        logWarning("<color=red>경고 : 부족한 FP </color>");
        const std::vector<Ref<FollowPlayer>> models = Templates::all<FollowPlayer>();
        if (models.empty()) return nullptr;
        follower = copy(models.front(), {.parent = &object(), .on = false});
    }
    // FollowPlayer::GoBackToPooler switches off both the component and its object, so a reused
    // follower needs both switched on again.
    follower->object().setPosition(StartPosition);
    addOnce(ActiveAgent_FP, follower);
    return follower;
}

Ref<DarkMatter> PoolerManager::Summon_DarkMatter(Vec2 StartPosition) {
    Ref<DarkMatter> orb = takeFirst(ALL_DM);
    if (!orb) {
        logWarning("<color=red>경고 : 부족한 DM 새로 생성함.. </color>");
        // This pool grows when it runs dry, unlike the pickups, beams and bolts below, which are
        // then left out.
        orb = copy(DM_Origin, {.parent = BOX_DM, .on = false});
    }
    orb->object().setPosition(StartPosition);
    orb->object().setOn(true);
    addOnce(ActiveAgent_DM, orb);
    return orb;
}

void PoolerManager::SummonTheLifeOrb(Vec2 StartPostion, float HealingRatio) {
    const Ref<TheScrap> orb = takeFirst(Scrapz_LifeOrb);
    if (!orb) return logInfo("낫이너프 스크랩즈 ;ㅅ;");
    orb->HealingRatio = HealingRatio;
    drop(*orb, StartPostion);
}

void PoolerManager::SummonTheScrap(Vec2 StartPostion, int ScrapToGiven) {
    const Ref<TheScrap> scrap = takeFirst(Scrapz);
    if (!scrap) return logInfo("낫이너프 스크랩즈 ;ㅅ;");
    // At least one: 0 or -3 becomes 1, while 5 stays 5.
    scrap->Contained_Scraps = std::max(ScrapToGiven, 1);
    drop(*scrap, StartPostion);
}

Ref<Laser44> PoolerManager::SummonLaser(Vec3 StartPosition, Vec3 EndPosition, Ref<Line> MyLR) {
    const Ref<Laser44> beam = takeFirst(Laser44z);
    if (!beam) {
        logInfo("낫이너프 레이저스 ;ㅅ;");
        return nullptr;
    }
    // Cleared first, because a reused beam may still carry the flag from a use that brought its
    // own line.
    beam->isNewLR = false;
    if (MyLR) {
        // The beam gets a copy under its own object, so the caller's line stays where it is. If
        // the copy has no container for its ends, the beam keeps the end effects it had.
        beam->MyLR = copy(MyLR, {.parent = &beam->object()});
        if (const Ref<LR_StartEndFXContainer> ends = beam->MyLR->get<LR_StartEndFXContainer>()) {
            beam->PS_StartPosition = ends->FX_Start;
            beam->PS_EndPosition = ends->FX_End;
        }
        beam->isNewLR = true;
    }
    addOnce(ActiveAgent_Laser, beam);
    // Comes last, once the line and the end effects it may need are in place.
    beam->StartLaser(StartPosition, EndPosition);
    return beam;
}

void PoolerManager::SummonLightning(Vec3 StartPosition, Vec3 EndPosition, float Time) {
    const Ref<Lightning> bolt = takeFirst(Lightningz);
    if (!bolt) return logInfo("낫이너프 라이트닝 ;ㅅ;");
    // Off before the bolt's object goes on, so that a line left from the last use doesn't show at
    // its old points.
    if (bolt->MyLR) bolt->MyLR->setOn(false);
    bolt->object().setOn(true);
    bolt->Activate(StartPosition, EndPosition, Time);
}

// Rocks stay where they fall and go with the scene.
Ref<Object> PoolerManager::SummonRock(Vec2 Pot) {
    const Ref<Object> model = Random::pick(Rocks);
    if (!model) return nullptr;
    // Hangs under the scene loader and enters no list of this pool, so nothing here takes it back.
    const Ref<Object> rock = copy(model, {.parent = &SceneLoader::instance->object()});
    Summon_FX(OnRockSummonFX, Pot);
    rock->setPosition(Pot);
    return rock;
}
