// Lending out shots and sights, and taking all of them back.
#include "combat/shots/pooler_manager.h"

#include "buffs/buff.h"
#include "combat/death/the_scrap.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/projectile.h"
#include "core/by_name.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/core/world.h"
#include "engine/drawing/camera.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/prefixes.h"
#include "ui/audio/sound_manager.h"
#include "ui/floating_text.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <cmath>
#include <utility>

namespace {

constexpr int usual_copies = 3;
constexpr float seen_distance = 3;   // to either side of the camera

// A list that the data has already filled stays as it is. Otherwise templates without an ID are
// passed over, since the idle lists are keyed by it.
template <class T> void findOriginals(std::vector<Ref<T>>& originals) {
    if (!originals.empty()) return;
    for (Ref<T> one : Templates::all<T>())
        if (!one->ID.empty()) originals.push_back(one);
}

template <class T> void makeCopies(const std::vector<Ref<T>>& originals, Ref<Object> box, bool justOne) {
    for (Ref<T> original : originals) {
        // A template that asks for 8 copies gets 8, and one with 0 gets the usual three; justOne
        // cuts either to a single copy. They are not listed here: onStart finds them afterwards by
        // searching the box.
        const int wanted = original->Instance_Number >= 1 ? original->Instance_Number : usual_copies;
        for (int i = 0; i < (justOne ? 1 : wanted); i++) copy(original, {.parent = box, .on = false});
    }
}

// Scrap comes in several shapes, which take turns.
void makePickups(PoolerManager& pool) {
    constexpr int of_each = 20, orbs = 12;
    // The outer loop counts rounds and the inner one walks the shapes, so the lists come out as A,
    // B, C, A, B, C. Turned round, the pool would lend twenty of one shape before the next had its
    // turn.
    for (int i = 0; i < of_each; ++i)
        for (Ref<TheScrap> original : Templates::all<TheScrap>()) {
            // Rounds 0 to 11 let the orbs in, so each orb shape gets 12 copies and each scrap
            // shape 20.
            if (original->isHealingOrb && i >= orbs) continue;
            const Ref<TheScrap> pickup = copy(original, {.parent = pool.BOX_FX, .on = false});
            pool.ALL_Scrapz.push_back(pickup);
            (pickup->isHealingOrb ? pool.Scrapz_LifeOrb : pool.Scrapz).push_back(pickup);
        }
}

template <class T> std::map<std::string, std::vector<Ref<T>>> byID(const std::vector<Ref<T>>& copies) {
    std::map<std::string, std::vector<Ref<T>>> idle;
    for (Ref<T> one : copies) idle[one->ID].push_back(one);
    return idle;
}

// What is thrown leaves the passives of the weapon in hand behind: only a virus sticks to it, and its own enchantments.
void keepWhatIsThrown(const Unit& thrower, std::vector<Ref<Buff>>& buffs) {
    std::erase_if(buffs, [](Ref<Buff> buff) { return !buff || !buff->isVirus; });
    if (!thrower.ThrowingWeapon) return;
    // What joins the shot is the debuff that the enchantment's buff would apply, not that buff
    // itself, which belongs to the bearer.
    for (Ref<PrefixData> prefix : thrower.ThrowingWeapon->MyPrefixs)
        if (prefix && prefix->Buff_To_Add && prefix->Buff_To_Add->DeBuff_To_Apply) buffs.push_back(prefix->Buff_To_Add->DeBuff_To_Apply);
}

bool isOutOfSight(const FX& sight, Vec2 place) {
    const Ref<Camera> camera = Camera::main();
    const Ref<SceneLoader> scene = SceneLoader::instance;
    // Width alone counts, not height: with the camera at x = 10, a sight at 13 is still shown and
    // one at 13.5 is not. Without a camera or a playable scene nothing is held back.
    return camera && scene && scene->Can_Be_Played && !sight.DoNotDistCull && std::abs(place.x - camera->position().x) > seen_distance;
}

void attach(FX& sight, Unit& unit) {
    // A unit that lacks the wanted point gets the sight at its middle instead, by the branch
    // below.
    const Ref<Object> point = sight.FAP == FX_Attach_Point::OverHead ? unit.Stun_FX : sight.FAP == FX_Attach_Point::Mid ? unit.Heist_FX : nullptr;
    Object& body = sight.object();
    if (point) {
        // Read before the parent changes and put back after it, so that the new parent's scale
        // acts on the sight. It becomes a neighbour of the point, not its child.
        const Vec3 size = body.localScale();
        body.setPosition(point->position());
        body.setParent(point->parent());
        body.setLocalScale(size);   // as large as its bearer
    } else {
        body.setPosition(unit.MidPoint ? unit.MidPoint->position() : unit.position());
        body.setParent(&unit.object());
        body.setLocalRotation({});
    }
    // The link is kept on both sides: the unit lists its sights, and the sight knows its unit.
    // Whoever undoes one side must undo the other.
    unit.Attached_FXS.push_back(&sight);
    sight.Current_Attached_Unit = &unit;
}

}  // namespace

// The order matters: templates are found before they are copied, the boxes are searched once the
// copies are in them, and the idle lists are built from that search. The instance is set last, so
// whoever finds it finds a filled pool.
void PoolerManager::onStart() {
    fillByName<FX>(*this, "FX");
    findOriginals(Projectile_Origins);
    findOriginals(FX_Origins);
    makeCopies(Projectile_Origins, BOX_Projectile, Do_Not_Duplicate);
    makeCopies(FX_Origins, BOX_FX, Do_Not_Duplicate);
    makePickups(*this);

    // The boxes may hold copies of their own from the scene: these count too.
    Projectiles = BOX_Projectile->allBelow<Projectile>();
    FXs = BOX_FX->allBelow<FX>();
    PROJ_Dic = byID(Projectiles);
    FX_Dic = byID(FXs);

    instance = this;
    Done = true;
}

Ref<Projectile> PoolerManager::Summon_Projectile(Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition,
                                                 bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST) {
    // An ID without a list is reported and gives no shot, so callers must expect none. A list that
    // has merely run empty is no failure: a further copy is made below.
    const auto idle = PROJ_Dic.find(Proj_To_Summon->ID);
    if (idle == PROJ_Dic.end()) {
        logWarning("경고, " + Proj_To_Summon->ID + " 라는 아이디의 리스트가 존재하지 않음!");
        return nullptr;
    }
    Ref<Projectile> shot = takeFirst(idle->second);
    if (!shot) shot = copy(Proj_To_Summon, {.parent = BOX_Projectile, .on = false});
    // These two only report a shot that was still in use; it is launched all the same.
    if (shot->object().isActive()) logInfo("<color=blue>이노멀리 디텍티드! T1</color>");
    if (shot->Activated) logInfo("<color=blue>이노멀리 디텍티드! T2</color>");

    const bool thrown = Owner && Owner->CurrentState == UnitState::Throw;
    // This must come before the launch, which takes the buffs over for good.
    if (thrown) keepWhatIsThrown(*Owner, Buffs_To_Apply);
    shot->Launch(Owner, MoveRight, ThisEffect, StartPosition, Crit, std::move(Buffs_To_Apply), DMG, PEN, BS, MST);

    if (shot->Can_Be_Picked_Up && Owner && Owner->ThrowingWeapon) {
        const Ref<ItemData> data = Owner->ThrowingWeapon->MyItemData;
        // The IDs are compared so that a different shot, sent out during the throw, does not give
        // the weapon back. The shot carries an item object of its own, apart from the one in the
        // hand.
        if (data && data->Proj && data->Proj->ID == shot->ID) shot->MyItem_ForMine = Owner->ThrowingWeapon->ShallowCopy();
    }
    return shot;
}

// The arguments are held by value because the caller is long gone when the wait ends. The start
// position stays the one given at the call, even if the owner has moved since.
Routine PoolerManager::Summon_Proj_Wait(float Wait, Ref<Projectile> Proj_To_Summon, Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition,
                                        bool Crit, std::vector<Ref<Buff>> Buffs_To_Apply, float DMG, float PEN, float BS, Melee_Special_Type MST) {
    co_await seconds(Wait);
    Summon_Projectile(Proj_To_Summon, Owner, MoveRight, ThisEffect, StartPosition, Crit, Buffs_To_Apply, DMG, PEN, BS, MST);
}

Ref<FX> PoolerManager::Summon_FX(Ref<FX> FX_To_Summon, Vec2 StartPosition, Ref<Unit> Mid_Point_Attach_Unit, bool Flip) {
    if (!FX_To_Summon) return nullptr;
    // This comes before the look at the bearer, so a distant sight is still heard when its bearer
    // is dead.
    if (isOutOfSight(*FX_To_Summon, StartPosition)) {
        if (SoundManager::instance && !FX_To_Summon->OnEnableSounds.empty())
            SoundManager::instance->PlayThis_Random(FX_To_Summon->OnEnableSounds, StartPosition, 1);
        return nullptr;
    }
    const Ref<Unit> bearer = Mid_Point_Attach_Unit;
    if (bearer && !bearer->MyUnitData->Alive) return nullptr;

    // Unlike with shots, an unknown ID gets an empty list here and is served by a fresh copy.
    Ref<FX> sight = takeFirst(FX_Dic[FX_To_Summon->ID]);
    if (!sight) sight = copy(FX_To_Summon, {.parent = BOX_FX, .on = false});
    if (bearer) sight->ModifiedScale = bearer->Attached_FX_ScaledSize;
    sight->Activate(StartPosition, Flip);
    // The unit's size has been handed over already; a sight marked ScaleButDoNotAttach keeps that,
    // but stays where it was put.
    if (bearer && !sight->ScaleButDoNotAttach) attach(*sight, *bearer);
    return sight;
}

// Before another scene comes, and when the player tries again. Whatever fails costs itself alone.
void PoolerManager::Massive_Recall() {
    stopRoutines();   // what Summon_Proj_Wait holds back would come out in the next scene
    const auto recall = [](auto& out, auto&& takeBack) {
        // The active list is emptied first and its old content walked apart from it, so a
        // take-back that changes that list cannot upset the loop.
        for (auto one : std::exchange(out, {}))
            if (one) guarded(*one, "recall", [&] { takeBack(*one); });
    };
    // Pickups have no list of those that are out, so all of them are switched off, idle or not.
    // Those already idle are why addOnce is needed.
    for (Ref<TheScrap> pickup : ALL_Scrapz) {
        if (!pickup) continue;
        pickup->object().setOn(false);
        pickup->ReadyToPickUp = false;
        addOnce(pickup->isHealingOrb ? Scrapz_LifeOrb : Scrapz, pickup);
    }
    recall(ActiveAgent_Proj, [](Projectile& shot) { shot.GoBackToPooler(true); });
    recall(ActiveAgent_FX, [](FX& sight) { sight.GoBackToPooler(); });
    recall(ActiveAgent_FP, [](FollowPlayer& follower) { follower.GoBackToPooler(); });
    recall(ActiveAgent_Laser, [](Laser44& beam) { beam.EndLaser(); });
    recall(ActiveAgent_DM, [](DarkMatter& orb) { orb.Just_Recall(); });
    if (FloatingTextManager::instance) FloatingTextManager::instance->RecallALLFloatingTexts();
}
