// The scrap town's debtors: their price, and what it costs to pay nobody.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "items/inventory/inventory.h"
#include "story/scenes/scrap_town.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"
#include "world/triggers/cages.h"
#include "world/triggers/interactable.h"

namespace {
constexpr float between_two = 0.05f;
constexpr float reputation_for_freeing = 5;
constexpr double guard_notices_after = 2, between_looks = 0.5;   // seconds
}

void SlaveCage::onActivate() { PutBehindBars(); }

// Waits for the scene, then numbers the slaves upwards from behind_bars. Empty entries use up no
// number: with the second of three empty, the others get +0 and +1, and Alt_Unit +2.
Routine SlaveCage::PutBehindBars() {
    co_await until([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; }, seconds(between_looks));
    int order = behind_bars;
    for (const Ref<Unit>& slave : UnitToFree)
        if (slave) slave->Set_SortOrder(order++);
    if (Alt_Unit) Alt_Unit->Set_SortOrder(order);
}

// Takes the price but opens nothing: that is left to Purchased. Having exactly Price is enough.
void SlaveCage::ScrapCheck() {
    const Ref<Unit> player = thePlayer();
    if (player->MyUnitData->Current_Water < Price) return YOU_GOT_NO_MONEY->StartThisConv();
    GOOD_BUSI->StartThisConv();
    player->ReduceWater(Price, true);
    SoundManager::instance->PlayThis_Random(UIManager::instance->Inventory_Common->BaterSounds, player->position().xy());
}

// The flag has to be up before CageOpened, which reads it to choose the owner, the reputation and
// the guards' answer.
void SlaveCage::Purchased() {
    Purchased_Bool = true;
    CageOpened();
}

// Does not check MySceneScript; CageOpened and WaitAndStartConv do so before they call.
void SlaveCage::Attack() { MySceneScript->GSU_Turn_Hostile(); }

void SlaveCage::GuardIsGone() { FreeTrigger->get<Interactable>()->Conv = UnguardedConv; }

void SlaveCage::CageOpened() {
    GameManager& game = *GameManager::instance;
    float behind = 0;
    // Walks over a copy, so that a change to UnitToFree during the loop cannot upset it.
    for (const Ref<Unit>& slave : std::vector(UnitToFree)) {
        if (!isInPlay(slave)) continue;   // he is out already
        slave->MyUnitData->Already_Radomized = true;   // looks and gear stay
        slave->MyUnitData->Special_IdleAnimCommand.clear();   // he has sat long enough
        slave->isDecoUnit = false;
        // At the release point they stand in a row to the left: 0, 0.05, 0.1 and so on. Without
        // one, each comes out where he sat.
        const Vec2 place = ReleasePoint ? ReleasePoint->position().xy() - Vec2{behind, 0} : slave->position().xy();
        behind += between_two;
        const Ref<Unit> freed = game.SummonUnit(slave, place, Purchased_Bool ? thePlayer() : nullptr);
        if (!freed) continue;   // the place is full: he stays where he is
        if (!Purchased_Bool) thePlayer()->Gain_Reputation(reputation_for_freeing);
        freed->MyRB->simulated = true;
        if (!isHostile) game.SwitchThisUnitTeam_Perma(freed, player_team);
        // Only now, with his summoned double in play, does the caged one go.
        slave->MakeItDead();
        if (Guard) Guard->ChangeSomethingToSay(nullptr);
    }
    const bool isStolen = !Purchased_Bool;
    // A theft with a conversation set is answered after a wait, or not at all if the GSU is
    // hostile already. Without a conversation the attack comes at once. A purchase sets off
    // neither.
    if (isStolen && OnFreeConv && !game.myData->Hostile_With_GSU) WaitAndStartConv();
    if (isStolen && !OnFreeConv && MySceneScript) Attack();
    FreeTrigger->setOn(false);
    OnOpened.invoke();
}

// Whoever saved and left before that would have them for nothing, and peace as well.
Routine SlaveCage::WaitAndStartConv() {
    // Lives in the coroutine's frame, so it lasts through the wait until the routine ends.
    const FlagUp due(GameManager::instance->EffectIsDue);
    co_await seconds(guard_notices_after);
    // The guard may have fallen during the two seconds. Then nobody speaks, but the attack still
    // follows.
    if (isInPlay(Guard)) OnFreeConv->StartThisConv();
    if (MySceneScript) Attack();
}

void SlaveCage::Alt() {
    PoolerManager::instance->Summon_FX(OnAltFX, Origin_Unit->position().xy());
    Origin_Unit->MakeItDead();
    Alt_Unit->MyUnitData->POWER_ON = true;   // he is there at later visits, too
    Alt_Unit->object().setOn(true);
    GameManager::instance->InitializeThisUnit(Alt_Unit);
    // Numbers them again, now that Alt_Unit is switched on.
    PutBehindBars();
    FreeTrigger->setOn(false);
}

void CageExploder::CageExplode() {
    // The index moves on with each call: three cages go off as 0, 1, 2, and a fourth call does
    // nothing.
    if (CurrentIndex < static_cast<int>(Cages.size())) Cages[static_cast<std::size_t>(CurrentIndex++)]->Alt();
}
