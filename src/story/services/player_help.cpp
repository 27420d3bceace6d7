// Help that comes by itself: drops in need, and hands that empty the pockets of the dead.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "items/inventory/reward_chests.h"
#include "items/item.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/environment/day_night.h"

#include <algorithm>

namespace {

// Each pair holds the shortest and the longest wait, and goes to Random::real as its two bounds.
constexpr float medkit_pause[] = {85, 140}, ammunition_pause[] = {120, 220};   // seconds
constexpr double guardian_angel_rest = 60, between_looks = 2.5;
constexpr float loot_radius = 5;
constexpr float test_step = 50;

// All of it must hold at once: dead, not yet emptied, and neither the player's teammate nor his
// companion. A body that has been looted fails the Inventory test, so a second sweep passes it by.
bool isFullBody(const Unit& unit) {
    return unit.Lootable && unit.AI_MET_PLAYER_ && !unit.isCompanion && !unit.isPlayer && !unit.MyUnitData->Alive && !unit.Inventory.empty() &&
           unit.MyUnitData->Team != player_team && !unit.isDummy && !unit.isGhost;
}

std::vector<Ref<Unit>> fullBodiesAround(Vec2 point) {
    std::vector<Ref<Unit>> found;
    // One body may answer with several colliders, and addOnce keeps it to a single entry. A
    // collider that belongs to no unit gives null and is dropped before isFullBody looks through
    // it.
    for (Ref<Collider> part : overlapCircle(point, loot_radius, unit_layers))
        if (const Ref<Unit> unit = unitOf(*part); unit && isFullBody(*unit)) addOnce(found, unit);
    return found;
}

bool isPlayerFree() {
    GameManager& game = *GameManager::instance;
    const UIManager& screen = *UIManager::instance;
    const Ref<SceneLoader> scene = SceneLoader::instance;
    // Without a SceneLoader the chain ends at its first link, before anything is read through
    // scene.
    const bool isPlaying = scene && scene->SceneLoadingCompleted_After && !storyHasTheScreen() && !game.Paused;
    const bool isCovered = screen.YOU_DIED->isActive() || screen.MyMSS->object().isActive() || screen.PortalMoving || screen.VictoryScreenDisplayed;
    return isPlaying && !isCovered && thePlayer()->Can_Control && game.CheckCanSave();
}

}  // namespace

void GameManager::StartEmergencyMedkitDropTimer() { letWait(EmergencyMedkitDropTimer()); }

// The flag stays up for the whole pause, 85 to 140 seconds. If endAllWaiting stops the routine
// first, it lowers the flag itself, since the last line here is then never reached.
Routine GameManager::EmergencyMedkitDropTimer() {
    co_await seconds(Random::real(medkit_pause[0], medkit_pause[1]));
    Emergency_MedDrop_Triggered = false;
}

void GameManager::StartEmergencyAmmoDropTimer() { letWait(EmergencyAmmoDropTimer()); }

Routine GameManager::EmergencyAmmoDropTimer() {
    co_await seconds(Random::real(ammunition_pause[0], ammunition_pause[1]));
    Emergency_AmmoDrop_Triggered = false;
}

void GameManager::GM_Start_GN_CooldownTimer() { letWait(GM_GN_CooldownTimer()); }

Routine GameManager::GM_GN_CooldownTimer() {
    co_await seconds(guardian_angel_rest);
    // The flag has to fall before GN_Check, so that the check meets a player whose rest of 60
    // seconds is over.
    PlayerUnit->GuardianAngelReviveTriggered = false;
    PlayerUnit->GN_Check();
}

void GameManager::AutoLoot() {
    AddedCount = 0;
    for (const Ref<Unit>& body : fullBodiesAround(PlayerUnit->position().xy())) {
        // The pockets are swapped for an empty list before the first item moves, so the body is
        // already bare when LootableCheck runs below.
        for (const Shared<Item>& item : std::exchange(body->Inventory, {})) {
            const Shared<Item> taken = item->ShallowCopy();
            // Whatever the dead wore is handed over unworn: the slot is cleared on the copy before
            // AddItem sees it.
            taken->Equiped_Slot = EquipedSlot::None;
            PlayerUnit->AddItem(taken);
            // Items are counted, not bodies: two bodies with 2 and 3 items make 5.
            ++AddedCount;
        }
        body->Lootable = false;
        body->LootableCheck();   // or it would still be marked, and open with nothing in it
    }
    letWait(WaitAndDisplayAutoLoot());
}

Routine GameManager::WaitAndDisplayAutoLoot() {
    // The looting itself is done by now; only the notice waits for a free screen.
    co_await until([] { return isPlayerFree(); }, seconds(between_looks));
    // AutoLoot starts this routine even when it found nobody, and then nothing is shown.
    if (AddedCount == 0) co_return;
    std::string notice = Translator::instance->AutoLooted->Give_Me_Translation();
    replaceAll(notice, "[N]", std::to_string(AddedCount));
    UIManager::instance->DebugDisplayThis(notice);
}

// An item matches when it points to the very same ItemData. One match is enough, and empty pockets
// give false.
bool GameManager::Player_Has_This_Item(Ref<ItemData> Data) {
    return std::ranges::any_of(PlayerUnit->Inventory, [&](const Shared<Item>& item) { return item->MyItemData == Data; });
}

void GameManager::Enable_PlayerLight() {
    if (PlayerUnit->MyLight) PlayerUnit->MyLight->setOn(true);
}

void GameManager::Disable_PlayerLight() {
    if (PlayerUnit->MyLight) PlayerUnit->MyLight->setOn(false);
}

bool GameManager::Checko() {
    logInfo("Called");
    return false;
}

void GameManager::Test_Woot() {
    // The time is moved on by 50 and then read back from myData, so SetAnimTime gets what is
    // stored there.
    SetInGameTime(myData->InGameTime + test_step);
    SceneLoader::instance->DNC->SetAnimTime(myData->InGameTime);
}
