/*
 * Drives a panel with three kinds of offers: lasting comforts noted in the player profile, resets
 * that return spent points, and gifts that come back after a wait. A gift method builds its item
 * and passes it to hand, which gives it to the player, stamps the time into the game data and lets
 * offer lock the button. CountDown refreshes the four gift buttons each second from those stamps.
 * Open pauses the game and Close resumes it, so the panel's own timing runs in real time.
 */
#include "core/feature_panel.h"

#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"
#include "core/saves/so_far.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float large_backpack = 300;
constexpr int power_bars = 10;
constexpr float unique_find = 10, legendary_find = 1;   // percent
constexpr int seconds_between_gifts = 20 * 3600;        // once a day, and whoever plays every evening needn't come later each time

// The item data is named by member pointer, so the table can be constexpr and the manager is read
// only when a cache is handed out.
struct Cache {
    AmmoType type;
    Ref<ItemData> ItemDataManager::* rounds;
    int count;
};
using I = ItemDataManager;
constexpr Cache caches[] = {
    {AmmoType::Pistol, &I::PistolAmmo_Data, 480}, {AmmoType::Rifle, &I::RifleAmmo_Data, 360}, {AmmoType::Sniper_Rifle, &I::SniperRifleAmmo_Data, 120},
    {AmmoType::Arrow, &I::Arrow_Data, 360}, {AmmoType::Missile, &I::MissleAmmo_Data, 70}, {AmmoType::Bolt, &I::Bolt_Data, 360},
    {AmmoType::Oil, &I::GasAmmo_Data, 500}, {AmmoType::Grenade_40mm, &I::Gren40_Data, 100}, {AmmoType::EnergyBattery, &I::EnergyAmmo_Data, 360},
    {AmmoType::LMG, &I::LMGAmmo_Data, 700},
};

PlayerProfile& profile() { return *GameManager::instance->MyPlayerProfile; }
UnitData& record() { return *thePlayer()->MyUnitData; }
I& items() { return *I::instance; }

struct Gift {
    Ref<Button> FeaturePanel::* entry;
    std::string GameData::* taken;   // when
};
using P = FeaturePanel;
constexpr Gift cache_of_rounds{&P::Rounds, &GameData::AmmunitionCacheTime}, component{&P::Component, &GameData::ChaosComponentTime},
    gear{&P::Gear, &GameData::LootBotTime}, bars{&P::Bars, &GameData::PowerSourceBarsTime};

// Taken 5 hours ago leaves 72000 - 18000 = 54000 seconds; past 20 hours the difference turns
// negative and is held at 0. An empty stamp means not taken yet, so the gift is ready at once.
long long secondsLeft(const Gift& gift) {
    const std::string& taken = soFar().*gift.taken;
    return taken.empty() ? 0 : std::max(0LL, seconds_between_gifts - secondsFrom(taken));
}

void offer(const FeaturePanel& panel, const Gift& gift) {
    const long long left = secondsLeft(gift);
    Button& entry = *(panel.*gift.entry);
    entry.setInteractable(left == 0);
    // Of the two children just one shows: Words when the gift is ready, Wait with its countdown
    // when it is not.
    entry.object().find("Words")->setOn(left == 0);
    const Ref<Object> wait = entry.object().find("Wait");
    wait->setOn(left > 0);
    wait->get<Label>()->setText(panel.ThereAgain->Give_Me_Translation() + " " + Numbers::hoursMinutesSeconds(static_cast<double>(left)));
}

void hand(const FeaturePanel& panel, const Gift& gift, Shared<Item> item) {
    items().Gainitem_Player(item, SoundManager::instance->RandomItemGain);
    // Stamped before offer reads it, so the button locks now and not at the next tick of
    // CountDown.
    soFar().*gift.taken = GameManager::instance->RecordCurrentTime();
    offer(panel, gift);
}

// With 7 invested and 2 free this leaves 0 and 9; a second call then adds nothing.
void giveBack(int UnitData::* invested, int UnitData::* free) { record().*free += std::exchange(record().*invested, 0); }

template <class Kind> void unlearn(Kind isMeant) {
    std::erase_if(thePlayer()->Perks_Use, [&](const Shared<Perk_Use>& one) { return one->Perk_Data && isMeant(*one->Perk_Data); });
}

// What the profile remembers is written at once: it belongs to all games.
void tell(const FeaturePanel& panel) {
    GameManager::instance->Save_Profile();
    UIManager::instance->DebugDisplayThis(panel.Done);
}

void afterReset(const FeaturePanel& panel) {
    // Comes after the points and perks have changed, so that the stats are worked out from the new
    // state.
    thePlayer()->UpdateStat();
    UIManager::instance->Alarm_Player_NotificationCheck();
    UIManager::instance->DebugDisplayThis(panel.Done);
}

}  // namespace

void FeaturePanel::Open() {
    GameManager& game = *GameManager::instance;
    // Asked before anything is touched: a refusal leaves the UI, the resolution and the running
    // game as they were.
    if (!game.CheckCanSave()) return SoundManager::instance->PlayErrorSound();
    UIManager::instance->HideAllUI();
    game.SetResolution(ResolutionType::High, true);
    game.PauseGame();
    object().setOn(true);
}

void FeaturePanel::Close() {
    GameManager& game = *GameManager::instance;
    object().setOn(false);
    UIManager::instance->UnHideUI();
    game.SetResolution(ResolutionType::Low, false);
    game.ResumeGame();
}

void FeaturePanel::onActivate() { CountDown(); }

Routine FeaturePanel::CountDown() {
    while (true) {
        for (const Gift& gift : {cache_of_rounds, component, gear, bars}) offer(*this, gift);
        // Game seconds would not pass while Open holds the game paused.
        co_await realSeconds(1);
    }
}

void FeaturePanel::AutomaticConsumption() {
    profile().DR_AutoConsume_Enabled = profile().DR_AutoConsume = true;
    tell(*this);
}

void FeaturePanel::HideHelmets() {
    profile().DR_HideHelmat = profile().Hide_Helmat = profile().Hide_Helmat_Companion = true;
    thePlayer()->EquipGear();
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) companion->EquipGear();
    tell(*this);
}

void FeaturePanel::LargeBackpack() {
    profile().DR_MegaBackPackEnabled = true;
    // Set, not added, so pressing twice still leaves 300. It comes before Check_Inv_Over, which
    // can then see the new limit.
    record().Current_CarryWeight = large_backpack;
    thePlayer()->Check_Inv_Over();
    tell(*this);
}

void FeaturePanel::ResetPerks() {
    giveBack(&UnitData::Perk_Points_Invested, &UnitData::Current_Perk_Points);
    // Initial perks stay, and ability perks are left to ResetAbilities.
    unlearn([](const Perk& perk) { return !perk.isAbilityPerk && !perk.isInitialPerk; });
    afterReset(*this);
}

// Whatever hovers before the player would hang there for good.
void FeaturePanel::ResetAbilities() {
    giveBack(&UnitData::Ability_Points_Invested, &UnitData::Current_Ability_Points);
    unlearn([](const Perk& perk) { return perk.isAbilityPerk; });
    thePlayer()->ReleaseKineObject();
    afterReset(*this);
}

void FeaturePanel::ResetAttributes() {
    using D = UnitData;
    giveBack(&D::Stats_Points_Invested, &D::Current_Attribute_Points);
    // The six attributes go to 0, but what comes back is the count in Stats_Points_Invested, not
    // their sum.
    for (int D::* attribute : {&D::Strength, &D::Constitution, &D::Dexterity, &D::Inteligence, &D::Wisdom, &D::Charisma}) record().*attribute = 0;
    afterReset(*this);
}

void FeaturePanel::AmmunitionCache() {
    const Shared<Item> weapon = thePlayer()->CurrentWeapon;
    AmmoType type = weapon ? weapon->MyItemData->Weapon_Ammo_Type : AmmoType::None;
    // Whoever holds a blade takes his chance: of some kinds there is no cache.
    if (type == AmmoType::None) type = static_cast<AmmoType>(Random::whole(0, static_cast<int>(AmmoType::LMG)));
    const auto cache = std::ranges::find(caches, type, &Cache::type);
    // Leaves before hand is called, so no time is stamped and the player may try again at once.
    if (cache == std::end(caches)) return logInfo("알수없는 아모타입!?");
    hand(*this, cache_of_rounds, newItem(items().*cache->rounds, cache->count));
}

void FeaturePanel::ChaosComponent() {
    // A null pick gives nothing and starts no wait.
    if (const Ref<ItemData> kind = Random::pick(items().ChaosComponents)) hand(*this, component, newItem(kind));
}

void FeaturePanel::LootBot() {
    const Shared<Item> found = newGear();
    if (!found) return;
    items().EnchantThisItem(found, thePlayer(), PrefixClass::Epic, 0);
    // Two separate rolls on top of the Epic one: at 10% and 1%, both succeed together about once
    // in 1000.
    if (succeeds(unique_find)) items().EnchantThisItem(found, thePlayer(), PrefixClass::Unique, 0);
    if (succeeds(legendary_find)) items().EnchantThisItem(found, thePlayer(), PrefixClass::Legendary, 0);
    hand(*this, gear, found);
}

void FeaturePanel::PowerSourceBars() { hand(*this, bars, newItem(items().PowerSourceBar, power_bars)); }
