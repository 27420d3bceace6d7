// Scrap and healing orbs: thrown up by a death, taken by walking over them once they have landed.
#include "combat/death/the_scrap.h"
#include "engine/physics/named_layers.h"

#include "combat/deeds.h"
#include "engine/core/lists.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/physics.h"
#include "items/item.h"
#include "ui/audio/sound_manager.h"
#include "ui/color_manager.h"
#include "ui/floating_text.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

namespace {

constexpr LayerMask reach{Layer::Reach};
constexpr double lies_seconds = 8, asleep_seconds = 0.25;

struct Throw {
    float across, lowest, highest;
};
constexpr Throw scrap_throw{5, 10, 18}, orb_throw{10, 12.5f, 22.5f};
constexpr float orb_throw_at_least = 3;                   // across, unless it goes straight up

constexpr float gain_text_size = 0.85f;
constexpr float orb_heals = 0.025f;                       // of full health, and its own share of what is missing

bool collects(Ref<Collider> one) { return one && one->get<PickUpMachine>(); }

// Or on others that lie already: the dead leave heaps.
bool landsOn(Collider& other) {
    const Ref<TheScrap> heap = other.get<TheScrap>();
    return other.object().layer() == Layer::Ground || (heap && heap->ReadyToPickUp);
}

void show(const TheScrap& pickup) {
    if (SoundManager::instance) SoundManager::instance->PlayThis_Random(pickup.GainSounds, pickup.position().xy());
}

// Off, and free to be dropped again. Its timer ends with it.
void putAway(TheScrap& pickup) {
    pickup.ReadyToPickUp = false;
    pickup.object().setOn(false);
    if (const Ref<PoolerManager> pool = PoolerManager::instance) addOnce(pickup.isHealingOrb ? pool->Scrapz_LifeOrb : pool->Scrapz, Ref(&pickup));
}

void takeScrap(TheScrap& scrap) {
    show(scrap);
    putAway(scrap);
    const Ref<Unit> player = thePlayer();
    if (FloatingTextManager::instance && ColorManager::instance)
        FloatingTextManager::instance->DisplayThisText_DMGDisplay("+" + std::to_string(scrap.Contained_Scraps), Vec3{middleOf(*player)},
                                                                  ColorManager::instance->ScrapGainColor, gain_text_size);
    player->GainWater(static_cast<float>(scrap.Contained_Scraps), false);
    if (player->Current_OnScrapGain_LHPHeal > 0) player->TakeHeal(player->Current_OnScrapGain_LHPHeal * missingHealth(*player), player);
}

void take(TheScrap& pickup) { pickup.isHealingOrb ? pickup.OnHealingOrbPickup() : takeScrap(pickup); }

}  // namespace

void TheScrap::onActivate() {
    const Throw& flight = isHealingOrb ? orb_throw : scrap_throw;
    const float size = isHealingOrb ? (HealingRatio + 1) * 0.5f : Random::real(MinSize, MaxSize);
    float across = Random::real(-flight.across, flight.across);
    if (isHealingOrb && across != 0 && std::abs(across) < orb_throw_at_least) across = std::copysign(orb_throw_at_least, across);
    object().setLocalScale({size, size, 0});
    MyRB->setVelocity({});
    MyRB->addForce({across, Random::real(flight.lowest, flight.highest)});
}

// What lands at the collector's feet is taken at once: nobody enters its reach any more.
void TheScrap::onContactBegin(const Contact& contact) {
    if (ReadyToPickUp || !landsOn(*contact.other)) return;
    ReadyToPickUp = true;
    const Bounds own = MyColl->bounds();   // all of it: whatever its rim has entered on the way won't be entered again
    for (Ref<Collider> near : overlapCircle(own.centre, own.halfSize.x, reach))
        if (collects(near)) return take(*this);
}

void TheScrap::onTriggerEnter(Ref<Collider> other) {
    if (ReadyToPickUp && collects(other)) take(*this);
}

void TheScrap::StartTimer() { StartTimerf(); }

Routine TheScrap::StartTimerf() {
    co_await seconds(lies_seconds);
    putAway(*this);
}

void TheScrap::OnHealingOrbPickup() {
    show(*this);
    putAway(*this);
    const Ref<Unit> player = thePlayer();
    player->GainWater(static_cast<float>(Contained_Scraps), false);
    showOn(player, &NamedEffects::LifeOrbHealingFX);
    player->TakeHeal(orb_heals * player->Current_Max_HP + HealingRatio * missingHealth(*player), player);
    showAt(position().xy(), OnAccquireFX);
    if (OnAccquireBuff) player->AddBuff(OnAccquireBuff, player);
}

Routine TheScrap::WaitAndRP() {
    MyColl->setOn(false);
    co_await seconds(asleep_seconds);
    MyColl->setOn(true);
}
