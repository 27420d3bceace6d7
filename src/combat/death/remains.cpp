// What the dead leave: scrap and healing orbs at once, and a body that may hold something.
#include "combat/death/remains_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/drawing/particles.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "engine/physics/body.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/life/removal_private.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

// Whole percents: the chance is divided as an integer by the number of scraps already tried, so
// with 66 it runs 66, 33, 22 and then 16 for a fifth.
constexpr int second_scrap_chance = 66;                   // percent; half of it for the third, a third for the fourth
constexpr float scrap_per_level = 0.5f, most_scrap = 2;   // the value is drawn between once and twice that
constexpr int great_scrap = 2, boss_scrap = 4, pit_scrap = 10;   // the last divides

// How likely a thing vanishes from a body before anybody searches it, in percent. The player's luck with finds lowers that.
constexpr float ordinary_vanishes = 95, elite_vanishes = 80.75f, boss_vanishes = 66.5f, designed = 0.75f;
// They multiply the percentage, so a product may pass 100: a trinket on an ordinary body has 95 ×
// 1.2 = 114, and some luck is needed before it can stay at all.
constexpr float marauder = 0.8f, medkit = 0.8f, gear = 1.1f, trinket = 1.2f;   // times as likely
constexpr float merchant_vanishes = 90, merchant_vanishes_for_marauder = 58.5f, merchant_medkit = 25, merchant_blueprint = 35;
constexpr int small_stack = 20, merchant_keeps = 10;      // the second divides stacks

constexpr float marker_size = 1.2106f, box_marker_size = 1;
constexpr float into_the_body = 0.02f, highest_flight = 20;   // units
constexpr float palest = 0.5f;                            // of the colours that shine around it

bool isOrdinary(const Unit& unit) { return unit.MyUnitData->MyEnemyClass == EnemyClass::Normal && !unit.isBigBoy; }
// The last three can be searched while their record still says they are alive; everybody else has
// to be dead first.
bool isOpen(const Unit& unit) { return !unit.MyUnitData->Alive || unit.isDummy || unit.isRandomLootBox || unit.OnEnable_Lootable; }
// Raised by somebody and not yet through with it. Such a body gets no markers, and AE_DeathDone
// leaves it alone.
bool isServingAgain(const Unit& unit) { return unit.Necroed && !unit.ReallyReadyToDie; }
// Compares addresses, not names: only the database's own entry counts, and without a database
// nothing is a medkit.
bool isMedkit(const ItemData& kind) { return ItemDataManager::instance && &kind == ItemDataManager::instance->MedKit.get(); }

// --- scrap

int scrapValue(const Unit& unit) {
    // The draw is cut to a whole number before the rank multiplies it. At level 10 it lies between
    // 5 and 10, so an elite is worth 10 to 20 and a boss 20 to 40; a boss who is also a big boy
    // gets both factors.
    const EnemyClass rank = unit.MyUnitData->MyEnemyClass;
    int value = Numbers::cut(Random::real(1, most_scrap) * static_cast<float>(unit.MyUnitData->Level) * scrap_per_level);
    if (rank == EnemyClass::Elite || unit.isBigBoy) value *= great_scrap;
    if (rank == EnemyClass::Boss) value *= boss_scrap;
    // At level 1 the draw lies between 0.5 and 1 and may be cut to nothing, which no factor could
    // make good again.
    value = std::max(value, 1);
    return unit.isPitUnit ? value / pit_scrap : value;
}

// --- what is taken out of the bag

float withoutLuck(const Unit& player) { return 1 - player.Current_ItemDropChance; }

// The deductions are percentage points and are taken off before luck is applied. A medkit goes
// with 90 - 25 = 65 percent, or 33.5 for a marauder; with a drop chance of 0.1 the 65 become 58.5.
float merchantsGoodVanishes(const ItemData& kind, const Unit& player) {
    if (kind.isQuestItem) return 0;
    float percent = player.isMarauder ? merchant_vanishes_for_marauder : merchant_vanishes;
    if (isMedkit(kind)) percent -= merchant_medkit;
    if (kind.isBluePrint) percent -= merchant_blueprint;
    return percent * withoutLuck(player);
}

// Here everything multiplies, so the order of the factors doesn't matter. A weapon on an elite has
// 80.75 × 1.1 = 88.8 percent, and 71.1 if the player is a marauder. The zero for what can't drop
// only spares it the draw; isOnlyLent still decides about it.
float vanishes(const Unit& unit, const ItemData& kind, const Unit& player) {
    if (kind.isQuestItem || kind.CAN_NOT_DROP) return 0;
    const EnemyClass rank = unit.MyUnitData->MyEnemyClass;
    float percent = rank == EnemyClass::Boss ? boss_vanishes : rank == EnemyClass::Elite ? elite_vanishes : ordinary_vanishes;
    if (unit.DirectedDesignedUnit) percent *= designed;
    if (kind.MyType == ItemType::Helmat || kind.MyType == ItemType::Outfit || kind.MyType == ItemType::Weapon) percent *= gear;
    if (kind.MyType == ItemType::Trinket) percent *= trinket;
    if (isMedkit(kind)) percent *= medkit;
    if (player.isMarauder) percent *= marauder;
    return percent * withoutLuck(player);
}

// These go without a draw, even when they are rare. Unique weapons, quest items and things of the
// type Others are exempt, though they can't drop either.
bool isOnlyLent(const ItemData& kind) {
    return kind.CAN_NOT_DROP && !kind.isUniqueWeapon && !kind.isQuestItem && kind.MyType != ItemType::Others;
}

// Stacks of 2 to 19 shrink to a single piece, 20 becomes 2 and 50 becomes 5. Small stacks get a
// fixed 1 because a tenth of them could be less than one piece.
void thinStacks(Unit& merchant) {
    for (const Shared<Item>& item : merchant.Inventory)
        if (item->Stack > 1) item->Stack = item->Stack < small_stack ? 1 : item->Stack / merchant_keeps;
}

// --- markers

void takeBack(Ref<FX>& marker) {
    // The field is emptied before the marker goes back, so a second call does nothing and the body
    // doesn't hold on to an effect that the pool may lend to somebody else.
    if (const Ref<FX> shown = std::exchange(marker, nullptr)) shown->GoBackToPooler();
}

// Whoever was thrown into the air and dies there leaves his things on the ground below, or nobody could reach them.
float heightOfFlight(const Unit& body) {
    // The ray starts slightly above the body's position, so that it doesn't begin inside the
    // ground the body lies on, and the same 0.02 comes off the result: a hit at 1.52 means a
    // height of 1.5. If nothing solid lies within 20 units the height is 0, and the spoils stay
    // where the body is.
    const std::vector<RayHit> below = rayCast(body.position().xy() + Vec2{0, into_the_body}, {0, -1}, highest_flight, solid_layers);
    return below.empty() ? 0 : std::max(0.f, below.front().distance - into_the_body);
}

// The height is measured from the body itself, even where the place is taken from its Lootable_FX.
Vec3 placeOfSpoils(const Unit& body) { return (body.Lootable_FX ? body.Lootable_FX->position() : body.position()) - Vec3{0, heightOfFlight(body), 0}; }

// Which effect is summoned comes in as a pointer to a member, so plain and enchanted markers share
// this path. Without a pool, a scene or a marker it returns null before anything on the body is
// touched, and markBest can try again at its next call.
Ref<FX> mark(Unit& body, Ref<FX> NamedEffects::* kind) {
    const Ref<PoolerManager> pool = PoolerManager::instance;
    if (!pool || !SceneLoader::instance) return nullptr;
    const Vec3 place = placeOfSpoils(body);
    const Ref<FX> marker = pool->Summon_FX((*pool).*kind, place.xy());
    if (!marker) return nullptr;
    // The body's own sign gives way to the summoned marker. The place was worked out before,
    // because it depends on that sign.
    if (body.Lootable_FX) body.Lootable_FX->setOn(false);
    if (!body.LootBox) return marker;
    Object& box = body.LootBox->object();   // goes on when the body is gone
    box.setParent(&SceneLoader::instance->object());
    box.setPosition(place);
    box.setOn(true);
    return marker;
}

// Sets the colours, the size and the on or off of each glow anew, since a marker from the pool may
// still look as its last user left it. Only the alpha values are kept.
void colour(const FX& marker, const Unit& body, Color rarity) {
    const auto paint = [](Ref<Particles> glow, Color color, bool on) {
        if (!glow) return;
        glow->color = {color.r, color.g, color.b, glow->color.a};
        glow->endColor = {color.r, color.g, color.b, glow->endColor.a};
        glow->object().setOn(on);
    };
    // Lifts each channel to at least 0.5, so a rarity of (1, 0.2, 0) shines in (1, 0.5, 0.5)
    // around its full colour.
    const Color pale{std::max(rarity.r, palest), std::max(rarity.g, palest), std::max(rarity.b, palest)};
    // A random loot box without the line keeps only the second glow and gets the smaller marker.
    const bool shines = !body.isRandomLootBox || body.isRandomLootBox_Enchant_IWANTLine;
    paint(marker.EnchantedDrop_PS1, rarity, shines);
    paint(marker.EnchantedDrop_PS2, pale, true);
    paint(marker.EnchantedDrop_PS3, pale, shines);
    const float size = shines ? marker_size : box_marker_size;
    marker.object().setLocalScale({size, size, 1});
}

// The bag must not be empty, as the greatest element is dereferenced unchecked; LootableCheck sees
// to that. Among equals the first in the bag wins.
void markBest(Unit& body) {
    const Shared<Item> best = *std::ranges::max_element(body.Inventory, {}, [](const Shared<Item>& item) { return item->MyPrefixClass; });
    // The plain marker is summoned only if there is none yet, so repeated checks don't pile up
    // markers on one body.
    if (best->MyPrefixs.empty()) {
        takeBack(body.CreatedEnchantFX);
        body.CurrentHighestEnchantedItem = nullptr;
        if (!body.CreatedDropFX) body.CreatedDropFX = mark(body, &NamedEffects::DropFX);
        return;
    }
    // Nothing has changed since the last check. If the best thing is the same but its marker is
    // missing, the code goes on and summons one.
    if (best == body.CurrentHighestEnchantedItem && body.CreatedEnchantFX) return;
    takeBack(body.CreatedEnchantFX);
    takeBack(body.CreatedDropFX);
    body.CurrentHighestEnchantedItem = best;
    body.CreatedEnchantFX = mark(body, &NamedEffects::EnchantedDropFX);
    if (body.CreatedEnchantFX) colour(*body.CreatedEnchantFX, body, best->Give_Me_My_PrefixClass_Color());
}

}  // namespace

// Undoes what LootableCheck and mark have set up. It runs when the bag is empty and when a
// searched body comes back to life, and it may be called for a body that was never marked.
void closeLoot(Unit& body) {
    takeBack(body.CreatedDropFX);
    takeBack(body.CreatedEnchantFX);
    body.CurrentHighestEnchantedItem = nullptr;
    body.Lootable = false;
    for (Ref<Object> sign : {body.LootBoxCollider, body.Lootable_FX})
        if (sign) sign->setOn(false);
    if (!body.LootBox) return;
    // mark hung the box on the scene; here it returns to the body, so that it moves along with it
    // again.
    body.LootBox->object().setParent(&body.object());
    body.LootBox->object().setLocalPosition({});
    if (thePlayer() && thePlayer()->PlayerUnit_Interaction_Radar) takeOutOfReach(body.LootBox);
}

void Unit::DropScrapz(int Amount, bool ForceDrop) {
    if (!PoolerManager::instance) return;
    // Big boys don't count as ordinary here, so they drop the full amount just as elites and
    // bosses do.
    const bool dropsAll = ForceDrop || !isOrdinary(*this) || CustomScrapDropz >= 1;
    // The first scrap falls without a draw, and testing for it first also keeps the division by i
    // away from zero. The others are drawn independently, so a third may fall where the second
    // didn't. Each has a value of its own.
    for (int i = 0; i < Amount; ++i)
        if (i == 0 || dropsAll || succeeds(static_cast<float>(second_scrap_chance / i)))
            PoolerManager::instance->SummonTheScrap(MidPoint->position().xy(), scrapValue(*this));
}

// Each orb has its own draw, so Amount is the most that can fall and not a promise.
void Unit::DropLifeOrb(float Chance, float HealingRatio, int Amount) {
    for (int i = 0; i < Amount; ++i)
        if (succeeds(Chance) && PoolerManager::instance) PoolerManager::instance->SummonTheLifeOrb(MidPoint->position().xy(), HealingRatio);
}

// Once for each record. Rare things stay; merchants lose by a rule of their own.
void Unit::OnDeathItemRemoval() {
    if (MyUnitData->AlreadyRemovedByItemDropChance || isDummy || isRandomLootBox || MyUnitData->Perma_NO_LOOT) return;
    MyUnitData->AlreadyRemovedByItemDropChance = true;   // only whoever is through with this can be searched at the next visit
    // The record is already marked at this point, so an exempt body isn't examined again later,
    // even if the exemption ends.
    if (NO_ONDEATH_ITEM_REMOVAL) return;
    const Unit& player = *thePlayer();
    // Whoever has RemoveMostItemOnDeath is treated like a merchant. The rest of the player's side
    // keep everything they carry.
    const bool isStock = MyGRT == GearRequestType::Merchant || RemoveMostItemOnDeath;
    if (!isStock && isOnPlayersSide(*this)) return;
    if (isStock) thinStacks(*this);
    const std::size_t before = Inventory.size();
    // A merchant's rare goods take part in the draw like the others; on anybody else a prefix
    // class protects the item from it.
    std::erase_if(Inventory, [&](const Shared<Item>& item) {
        const ItemData& kind = *item->MyItemData;
        const bool isRare = item->MyPrefixClass != PrefixClass::None;
        const bool isLost = isStock ? succeeds(merchantsGoodVanishes(kind, player)) : !isRare && succeeds(vanishes(*this, kind, player));
        return isLost || isOnlyLent(kind);   // nobody leaves his fists
    });
    if (Inventory.size() != before) Check_Inv_Over();
}

void Unit::LootableCheck() {
    if (object().isDestroyed()) return;   // his spoils would lie there for good, and belong to nobody
    if (isPlayer || isDoppel || isCopy || NO_LOOT || MyUnitData->Perma_NO_LOOT || isEseential || !isOpen(*this)) return;
    // Has to come before the look into the bag, since it may empty it and the rest depends on what
    // is left.
    OnDeathItemRemoval();
    if (Master_To_Defend && isOnPlayersSide(*Master_To_Defend) && !Necroed) return;
    if (Inventory.empty()) {
        closeLoot(*this);
        if (isDummy) forgetIfNothingIsLeft(*this);
    } else {
        Lootable = true;
        if (LootBoxCollider) LootBoxCollider->setOn(true);
        if (isTentacle && MyRB) MyRB->simulated = true;
        // A raised body can be flagged as searchable, but no marker is shown for it as long as it
        // serves.
        if (!isServingAgain(*this)) markBest(*this);
    }
    if (!isDummy && object().isActive() && (!Necroed || AlreadyExploded)) Disintegrate_Gradually(true);
}

// mark gives no marker without a SceneLoader, so the check waits for one first.
Routine Unit::WaitAndCheckLootable() {
    co_await until([] { return bool(SceneLoader::instance); }, seconds(0.5));
    LootableCheck();
}

namespace {

// Whoever's death goes on in a story takes the second of him along: it would stand in the next scene, and keep the place shut.
void takeSecondAlong(const Unit& victim) {
    if (victim.OnDeathEvent.empty() || !SceneLoader::instance) return;
    // Goes through a copy of the list, so that units leaving the scene during the loop can't upset
    // it.
    for (const Ref<Unit> one : std::vector(SceneLoader::instance->Active_Units)) {
        if (!one || !one->isCopy || one->isDoppel || one->Master_To_Defend != Ref(&victim)) continue;
        one->MakeThisUnitFlagDead();
        one->Disintegrate_Gradually(true);
    }
}

}  // namespace

void Unit::AE_DeathDone() {
    // A guardian angel's revival is still under way here, so the body must be neither opened nor
    // faded.
    if (isPlayer || isEseential || isServingAgain(*this) || GuardianAngelReviving) return;
    LootableCheck();
    // LootableCheck may have returned early or found nothing. A body that is going to explode is
    // left standing for that.
    if (!Lootable && !OnDeathExplode) Disintegrate_Gradually(true);
    if (OnDeathExplode && object().isActive()) StartOnDeathExplode(OnDeathExplode_Delay);
    if (isNemesis) {
        Tentacle_ReallyDied = true;
        MyAnimator->setFlag("ReallyDied", true);
    }
    // Copies have no part in the story. For the real one the second is removed before the event
    // runs, because the event may lead out of this scene.
    if (!isCopy) {
        takeSecondAlong(*this);
        OnDeathEvent.invoke();
        const Ref<QuestManager> quests = QuestManager::instance;
        if (quests && !OnDeathQuestCompleteID.empty()) quests->CompleteThisQuest(OnDeathQuestCompleteID);
        if (quests && !OnDeathQuestFailID.empty()) quests->FailThisQuest(OnDeathQuestFailID);
    }
    // Only the sideways speed is cleared, so the body stops sliding but can still fall.
    Current_Speed.x = 0;
    ApplySpeed();
}
