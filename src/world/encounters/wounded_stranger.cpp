/*
 * Carries out what the player decides about somebody lying by the road. OnHeal spends a medkit,
 * gets him up and goes on to Convz1, while OnAttack and OnIgnore lead to Convz2 and Convz3. The
 * remaining methods are the possible consequences for WoundedOne: peace, a weapon, an attack on
 * the player, a present or his disappearance.
 */
#include "world/encounters/wounded_stranger.h"

#include "combat/shots/pooler_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/roadside.h"

#include <algorithm>

namespace {
constexpr float fully = 1, against_the_many = 1;
}

void EncounterScript_Wounded::OnHeal() {
    const std::vector<Shared<Item>>& bag = thePlayer()->Inventory;
    const auto medkit = std::ranges::find_if(bag, [](const Shared<Item>& item) { return item->MyItemData == ItemDataManager::instance->MedKit; });
    // Without a medkit only this conversation starts. He stays down and no answer is taken, so
    // nothing has been decided yet.
    if (medkit == bag.end()) return NoMedkit->StartThisConv();
    PoolerManager::instance->Summon_FX(PoolerManager::instance->HealFX, WoundedOne->MidPoint->position().xy());
    playAtCamera(SoundManager::instance->Medkit);
    (*medkit)->Stack -= 1;
    // Comes after the stack was lowered, so that a last medkit goes too. The iterator points into
    // this same inventory and must not be used after the removal.
    thePlayer()->Remove_0_Stack_Item_From_Inventory();
    letStandUp(WoundedOne);
    WoundedOne->IdleChat.clear();   // he has no pain left to measure
    answerWith(Convz1);
}

void EncounterScript_Wounded::OnAttack() { answerWith(Convz2); }
void EncounterScript_Wounded::OnIgnore() { answerWith(Convz3); }

void EncounterScript_Wounded::Pass() {
    makePeace(WoundedOne);
    WoundedOne->CombatChat.clear();
}

void EncounterScript_Wounded::EquipWeaponWoundedOne() {
    ItemDataManager& items = *ItemDataManager::instance;
    // A copy, because the filter below erases from it and the shared list of raider weapons has to
    // stay whole.
    std::vector<Ref<ItemData>> weapons = items.Raider_WeaponsDatas;
    std::erase_if(weapons, [](const Ref<ItemData>& weapon) { return weapon->DropLevelCap > thePlayer()->MyUnitData->Level; });
    const Ref<ItemData> weapon = Random::pick(weapons);
    // If no weapon fits the player's level, he stays as he was: no ammunition, no change to what
    // he drops.
    if (!weapon) return;
    WoundedOne->AddItem(newItem(weapon));
    if (weapon->Weapon_Ammo_Type != AmmoType::None) items.GiveThisNPC_ThisTypeAmmo(WoundedOne, weapon->Weapon_Ammo_Type);
    // Weapon and rounds are handed over before he is told to equip himself.
    WoundedOne->AI_AutoEquipWeapon(false);
    WoundedOne->NO_ONDEATH_ITEM_REMOVAL = true;
}

void EncounterScript_Wounded::WoundedOneAttackPlayer() {
    WoundedOne->AE_ForceIdle();
    strengthen(*WoundedOne, fully, against_the_many);
    attackPlayer(WoundedOne);
}

void EncounterScript_Wounded::OtherDregmoorerFightBegin() { WoundedOneAttackPlayer(); }
void EncounterScript_Wounded::StartZombieFight() { makePeace(WoundedOne); }
void EncounterScript_Wounded::Runaway() { WoundedOne->Disintegrate_Gradually(false); }

void EncounterScript_Wounded::GivePresent() {
    ItemDataManager::instance->DoggyGiveRandomItemToPlayer();
    makePeace(WoundedOne);
}
