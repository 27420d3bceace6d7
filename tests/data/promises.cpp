// Whoever puts on, eats or learns what promises a figure feels that figure. The texts are read as the player reads them, so that
// neither can change without the other.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/hits/deal_damage.h"
#include "core/saves/game_data.h"
#include "core/string_data.h"
#include "engine/core/world.h"
#include "items/effects/gear_components.h"
#include "items/inventory/inventory.h"
#include "items/inventory/inventory_enums.h"
#include "items/inventory/inventory_menu.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "items/prefixes.h"
#include "perks/perk.h"
#include "perks/perk_effect.h"
#include "perks/perk_gains.h"
#include "perks/perk_records.h"
#include "tests/support/test_game.h"

#include <regex>

namespace {

// The fixture sets the player beside a raider and offers measures: each plays out one small event,
// such as a blow, a heal or a find, and gives its size as a number. The tests take the number with
// and without a buff, perk or item and compare the two with the printed figure. A measure must
// therefore not wear anybody down, or the second reading would differ for a reason of its own.
struct Promises : testing::Test {
    TestGame game{"player; raider at 0.3"};
    Unit &player = *game.player(), &raider = *game.unit("raider");

    // Perks and gear go before any measure is taken, since their own bonuses would mix with those
    // under test. UpdateStat comes last, because the Current_ figures are worked out there and
    // don't follow a cleared field by themselves.
    Promises() {
        player.Perks_Use.clear();   // he begins with two of them
        player.Outfit = player.Helmat = player.Shield = player.CurrentWeapon = nullptr;
        player.UpdateStat();
    }

    // Gives the health lost to a blow of 1 from the raider. The player is filled up before it and
    // again after it, so he ends at full health whatever he had when the measure began.
    float taken(DamageSort sort, DamageType type = DamageType::Physical, bool critical = false) {
        UnitData& record = *player.MyUnitData;
        const float before = record.Current_HP = player.Current_Max_HP;
        player.TakeDamage(1, type, sort, &raider, {}, {}, critical, 0, 0, Melee_Special_Type::None, nullptr);
        // std::exchange hands back the health after the blow while it stores the full health
        // again. With 100 before and 99 after, 1 is returned and 100 stands in the record.
        return before - std::exchange(record.Current_HP, before);
    }
    // Asks what a base damage of 10 becomes, without striking anybody. If 10 comes back as 10
    // before a buff of +25%, it should come back as 12.5 with it.
    float dealt(DamageSort sort, DamageType type = DamageType::Physical) {
        return player.Give_Me_FromDMG(10, sort, false, type, WeaponType::None, nullptr);
    }
    // He is brought down to half first, as a heal needs room below the maximum to show its whole
    // size. The health he had before is put back on the way out.
    float healed() {
        UnitData& record = *player.MyUnitData;
        const float whole = std::exchange(record.Current_HP, player.Current_Max_HP / 2);
        player.TakeHeal(1, &player);
        return std::exchange(record.Current_HP, whole) - player.Current_Max_HP / 2;
    }
    // Gives the health regained for each point the raider loses. Dividing by Current_Healing_Ratio
    // takes out the healing bonus, which would otherwise pass for more life steal: 10 lost, 1.2
    // regained and a ratio of 1.2 still give 0.1. Both of them get their former health back.
    float drunk() {   // of a blow, in melee
        UnitData &record = *player.MyUnitData, &victim = *raider.MyUnitData;
        const float whole = std::exchange(record.Current_HP, player.Current_Max_HP / 2), his = victim.Current_HP;
        raider.TakeDamage(1, DamageType::True, DamageSort::Melee, &player, {}, {}, false, 0, 0, Melee_Special_Type::None, nullptr);
        // What the raider really lost is used and not the 1 that was sent, since the blow may have
        // grown or shrunk on its way.
        const float lost = his - std::exchange(victim.Current_HP, his);
        return (std::exchange(record.Current_HP, whole) - player.Current_Max_HP / 2) / lost / player.Current_Healing_Ratio;
    }
    // The thorns are set by hand on every call, because a share of nothing couldn't be felt and
    // UpdateStat may have worked them out anew since the last reading. The cooldown is lifted for
    // the same reason: two readings follow each other with no time between them.
    float prickedBack() {
        player.Current_PhysicalThornDMG = 10;
        raider.Thorn_IsInCooldown = false;
        const float whole = raider.MyUnitData->Current_HP = raider.Current_Max_HP;
        taken(DamageSort::Melee);
        return whole - std::exchange(raider.MyUnitData->Current_HP, whole);
    }
    // Gives the growth of the water for a find of 1000 and puts the old amount back. A promise of
    // +10% should turn a reading of 1000 into 1100.
    float found() {
        float& water = player.MyUnitData->Current_Water;
        const float before = water;
        player.GainWater(1000, false);
        return std::exchange(water, before) - before;
    }
    float price(InventoryMOD trade) {
        return newItem(ItemDataManager::instance->QueryItem("SecondFace"))->Give_Me_MyPrice(trade);
    }
};

enum class Told { Share, Less, Added, Resistance };   // +10%: x 1.1; -10%: x 0.9; + 0.1 of something; + 10 resistance

// One row ties a wording to a way of feeling it. The words and the unit are pieces of a regular
// expression with the figure between them, hence the escaped plus signs.
struct Promise {
    const char* words;   // before the figure
    const char* unit;    // and behind it
    Told told;
    // A plain function pointer, so the lambdas below can't capture anything and get the fixture
    // handed to them instead.
    float (*felt)(Promises&);
};
using P = Promises;
// A clause is tried against every row, and each row that fits is measured: "모든 저항" has two, one
// for a physical blow in melee and one for an elemental shot. A clause that fits no row is passed
// over in silence, so a new wording needs a row of its own here to be tested.
const Promise promises[] = {
    {"모든 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Melee); }},
    {"모든 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Range, DamageType::Elemental); }},
    {"물리 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Melee); }},
    {"속성 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Melee, DamageType::Elemental); }},
    {"근접 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Melee); }},
    {"원거리 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Range); }},
    {"폭발 저항 \\+", "", Told::Resistance, [](P& p) { return p.taken(DamageSort::Explosion); }},
    {"받는 치명타 피해 -", "%", Told::Less, [](P& p) { return p.taken(DamageSort::Melee, DamageType::Physical, true) / p.taken(DamageSort::Melee); }},
    {"받는 속성 피해 -", "%", Told::Less, [](P& p) { return p.taken(DamageSort::Melee, DamageType::Elemental); }},
    {"받는 피해 \\+", "%", Told::Share, [](P& p) { return p.taken(DamageSort::Melee); }},
    {"공격력 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::None); }},
    {"주는 피해 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::None); }},
    {"근접 공격력 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::Melee); }},
    {"원거리 공격력 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::Range); }},
    {"능력 피해 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::Ability); }},
    {"폭발 피해 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::Explosion); }},
    {"물리 피해 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::None); }},
    {"속성 피해 \\+", "%", Told::Share, [](P& p) { return p.dealt(DamageSort::None, DamageType::Elemental); }},
    {"최대 체력 \\+", "%", Told::Share, [](P& p) { return p.player.Current_Max_HP; }},
    {"회복 효율 \\+", "%", Told::Share, [](P& p) { return p.healed(); }},
    {"흡혈 \\+", "%", Told::Added, [](P& p) { return p.drunk(); }},
    {"치명타 확률 \\+", "%", Told::Added, [](P& p) { return p.player.Current_CritChance; }},
    {"치명타 피해 \\+", "%", Told::Added, [](P& p) { return p.player.Current_CritMultiplier; }},
    {"회피 확률 \\+", "%", Told::Added, [](P& p) { return p.player.Current_DodgeChance; }},
    {"반사 피해 \\+", "%", Told::Share, [](P& p) { return p.prickedBack(); }},
    {"이동 속도 \\+", "%", Told::Share, [](P& p) { return p.player.Current_MovementSpeed; }},
    {"희귀품 발견 \\+", "%", Told::Added, [](P& p) { return p.player.Current_Rarity; }},
    {"전리품 확률 \\+", "%", Told::Added, [](P& p) { return p.player.Current_ItemDropChance; }},
    {"줍는 물 \\+", "%", Told::Share, [](P& p) { return p.found(); }},
    {"파는 값 \\+", "%", Told::Share, [](P& p) { return p.price(InventoryMOD::Sell); }},
    {"사는 값 -", "%까지", Told::Less, [](P& p) { return p.price(InventoryMOD::Buy); }},
};

// "90초 동안 공격력 +25%, 모든 저항 +25" promises two things. What only sometimes holds isn't felt here.
std::vector<std::string> clauses(std::string text) {
    // The time is cut off only at the start of a line, with its "동안" or colon. That must happen
    // before the search for conditions, in which "동안" counts as one: "90초 동안 공격력 +25%" is an
    // unconditional promise once its opening is gone.
    static const std::regex colour("<[^>]*>"), time("(^|\\n)(다음 문까지, 길어야 )?\\d+초( 동안|:) "), gap(", |\\. |\\n"), toWhom(" \\(동료 제외\\)");
    // Words that tell of a condition, such as below some health, from behind, when hit or by
    // chance.
    static const std::regex sometimes("아래|앞에서|때마다|둘레|가까|곁|등 뒤|동안|맞으면|대신|확률로|한 번|들면");
    // This works from the inside out: colour tags first, as they could hide the start of a line
    // from the next pattern, then the time, then the remark on companions. "$1" keeps the line
    // break that the time pattern swallowed, so two lines don't run into one clause.
    text = std::regex_replace(std::regex_replace(std::regex_replace(text, colour, ""), time, "$1"), toWhom, "");
    // One such word drops the whole text and not just its own clause, for the condition may cover
    // its neighbours too.
    if (std::regex_search(text, sometimes)) return {};
    // The -1 picks the pieces between the separators. A full stop separates only with a space
    // behind it, so "2.5" stays whole.
    return {std::sregex_token_iterator(text.begin(), text.end(), gap, -1), {}};
}

// Works out what the second reading should be. The figure comes as a fraction, 25 as 0.25: a Share
// turns 10 into 12.5, Less turns 10 into 7.5, and Added turns 0.05 into 0.3.
float expected(const Promise& promise, float before, float figure) {
    switch (promise.told) {
        case Told::Share: return before * (1 + figure);
        case Told::Less: return before * (1 - figure);
        case Told::Added: return before + figure;
        // A resistance of 25 divides the damage by 1 + 0.75 * 0.25 = 1.1875, so a loss of 1
        // becomes about 0.842. This division fits only a first reading taken with no resistance,
        // which is why he starts out bare.
        case Told::Resistance: return before / (1 + 0.75f * figure);
    }
    return 0;
}

// For each clause and each row that fits it: measure, begin, measure again, end. The end must undo
// all that begin did, since the next row takes its first reading right after it. The count in kept
// runs on over many calls, and the tests ask for a minimum at their end, so texts that fit no row
// any more can't let a test pass empty.
template <class Begin, class End> void expectKept(Promises& game, const std::string& who, const std::string& text, Begin&& begin, End&& end, int& kept) {
    for (const std::string& clause : clauses(text))
        for (const Promise& promise : promises) {
            std::smatch figure;
            // The whole clause has to match. Otherwise "공격력 +" would also be found within "근접 공격력
            // +", and a melee bonus would be looked for in every kind of damage.
            if (!std::regex_match(clause, figure, std::regex(std::string(promise.words) + "([\\d.]+)" + promise.unit))) continue;
            const float before = promise.felt(game);
            begin();
            const float after = promise.felt(game);
            end();
            const float wanted = expected(promise, before, std::stof(figure[1]) / 100);
            // The leeway is 1.2% of the wanted value but at least 0.003: 0.015 for 1.25, and 0.003
            // for 0.1, where 1.2% would be a mere 0.0012.
            EXPECT_NEAR(after, wanted, std::max(0.003f, std::abs(wanted) * 0.012f)) << who << ": " << clause << " (" << before << " without it)";
            ++kept;
        }
}

// Walks through the buffs below every template, gives each to the player and takes it away again.
// Those without a shown text promise nothing and are skipped.
TEST_F(Promises, OfBuffsAreKept) {
    int kept = 0;
    for (Ref<Object> root : Templates::all())
        for (Ref<Buff> buff : root->allBelow<Buff>()) {
            if (!buff->Desc || buff->NoDesc) continue;
            std::string text;
            try { text = buff->Give_Me_Desc(); } catch (const EmptyReference&) { continue; }   // a base
            const auto take = [&] {
                // A food buff is added while a food item is set as the one being eaten. The item
                // is cleared right after, so the next buff isn't taken for a part of the same
                // meal.
                if (buff->isFoodBuff) player.CurrentlyConsumedFoodItem = newItem(ItemDataManager::instance->QueryItem("CannedBeans"));   // cooked by nobody in particular
                player.AddBuff(buff, &player);
                player.CurrentlyConsumedFoodItem = nullptr;
            };
            // Both lists are emptied, as buffs from gear are kept apart from the others, and only
            // then are the figures worked out again.
            const auto end = [&] {
                player.Buffs.clear();
                player.Buffs_By_Gears.clear();
                player.UpdateStat();
            };
            expectKept(*this, buff->object().path(), text, take, end, kept);
            std::smatch seconds;
            // The first number of seconds in the text must be the duration itself. This reads the
            // raw text, so it also covers buffs whose promises were dropped for being conditional.
            if (!buff->Infinite_Duration && std::regex_search(text, seconds, std::regex("([\\d.]+)초"))) {
                EXPECT_FLOAT_EQ(buff->Duration, std::stof(seconds[1])) << buff->object().path() << ": " << text;
            }
        }
    EXPECT_GT(kept, 100);
}

// Learns each perk alone, at each of its levels, and compares it with the text of that level.
// Ability perks are left out here.
TEST_F(Promises, OfPerksAreKept) {
    int kept = 0;
    for (Ref<Object> root : Templates::all())
        for (Ref<Perk> perk : root->allBelow<Perk>()) {
            if (perk->id.empty() || perk->isAbilityPerk) continue;
            const int levels = static_cast<int>(perk->Perk_Effects_PerLevel.size());
            // A perk without effects per level is still tried once, as level 1, with the text of
            // the effect that serves all levels.
            for (int level = 1; level <= std::max(levels, 1); ++level) {
                // Levels count from 1 and the vector from 0, so level 3 reads entry 2.
                std::string text = levels > 0 ? perk->Perk_Effects_PerLevel[static_cast<std::size_t>(level - 1)]->Give_Me_Desc() : perk->ALL_Level_Effect->Give_Me_Desc2(1);
                const auto learn = [&] {
                    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{perk, level})};
                    player.UpdateStat();
                };
                const auto forget = [&] {
                    player.Perks_Use.clear();
                    player.UpdateStat();
                };
                expectKept(*this, perk->id + " " + std::to_string(level), text, learn, forget, kept);
            }
        }
    EXPECT_GT(kept, 50);
}

// A level with a text of its own says anew what it gives. Otherwise it gives something else, and the point that it cost takes away
// what the perk was learnt for.
TEST_F(Promises, OfPerksAreTheSameAtEachLevel) {
    for (Ref<Perk> perk : PerkManager::instance->ALL_Perks) {
        const PerkGain* first = nullptr;
        for (Ref<Perk_Effect> level : perk->Perk_Effects_PerLevel) {
            // Levels that are no Perk_Gain are passed over. The first that is one sets the measure
            // for those after it, so a perk with a single such level agrees with itself.
            const auto* gain = dynamic_cast<Perk_Gain*>(level.get());
            if (!gain) continue;
            if (!first) first = &gain->Gain;
            EXPECT_EQ(gain->Gain, *first) << perk->id;
        }
    }
}

// "For 8 s", says the page; its buff keeps it.
TEST_F(Promises, OfAbilitiesAreKeptByTheirBuffs) {
    using B = BuffManager;
    // The cast is to a reference, so a perk whose first level is no Ability_Level throws here and
    // isn't quietly skipped.
    const auto page = [](const char* id) -> const Ability_Level& {
        return dynamic_cast<Ability_Level&>(*PerkManager::instance->QueryPerk(id)->Perk_Effects_PerLevel.front());
    };
    // Pointers to members name the buffs, so each is looked up in the manager when it is compared.
    const std::pair<const char*, Ref<Buff> B::*> abilities[] = {
        {"Control", &B::Control_1}, {"Prison", &B::Prison_1}, {"Shield", &B::Shield_Basic}, {"Virus", &B::Virus}};
    for (const auto& [id, buff] : abilities) EXPECT_EQ(page(id).Time_ForDisplay, ((*B::instance).*buff)->Duration) << id;
    EXPECT_EQ(page("Prison").DMG_ForDisplay, B::instance->Prison_1->Value);
}

// A merchant pays three quarters of the price, but at least 1: 100 becomes 75, and 1 stays 1
// instead of 0.75. The leeway of 1 allows for rounding.
TEST_F(Promises, OfHagglersAreKept) {
    for (int level : {1, 5, 10, 20, 40}) {
        player.MyUnitData->Level = level;
        for (Ref<ItemData> kind : ItemDataManager::instance->ALL_Items) {
            if (!isGear(*kind)) continue;
            const Shared<Item> thing = newItem(kind);
            // The same item is priced twice and only this flag changes between. It has to be reset
            // for each kind, since the round before left it on.
            player.isMerchant = false;
            const float asked = thing->Give_Me_MyPrice(InventoryMOD::Buy);
            player.isMerchant = true;
            EXPECT_NEAR(thing->Give_Me_MyPrice(InventoryMOD::Buy), std::max(1.f, asked * 0.75f), 1) << kind->ID << " at level " << level;
        }
    }
}

TEST_F(Promises, OfFittedPartsAreKept) {
    int kept = 0;
    // The magnet stays on throughout as the carrier; only the parts within it come and go.
    player.Trinket1 = newItem(ItemDataManager::instance->QueryItem("Magnet"));
    for (Ref<ItemData> part : ItemDataManager::instance->ALL_Items) {
        // The text is read from the first effect, so a part without effects has nothing to read.
        if (!part->isComponent || part->Effects.empty()) continue;
        const auto fit = [&] {
            player.Trinket1->Components = {GearComponent{part}};
            player.UpdateStat();
        };
        const auto takeOut = [&] {
            player.Trinket1->Components.clear();
            player.UpdateStat();
        };
        expectKept(*this, part->ID, part->Effects.front()->Give_Me_Desc(), fit, takeOut, kept);
    }
    EXPECT_GT(kept, 5);
}

// One prefix with an easily felt gift is put on a piece for each kind of slot. It needs only to
// give more water than bare hands did; how much more isn't asked.
TEST_F(Promises, OfPrefixesAreKeptOnWhateverTheyAre) {
    const Ref<PrefixData> brimming = PrefixDataManager::instance->QueryPrefix("Brimming");   // more water found
    const float without = found();
    const std::pair<const char*, EquipedSlot> gear[] = {{"Machete", EquipedSlot::Weapon_0}, {"SteelHelmet", EquipedSlot::Helmat}, {"RaiderGear", EquipedSlot::Outfit},
                                                        {"WoodenShield", EquipedSlot::Shield}, {"Magnet", EquipedSlot::Trinket1}};
    for (const auto& [what, slot] : gear) {
        const Shared<Item> item = newItem(ItemDataManager::instance->QueryItem(what));
        item->MyPrefixs = {brimming};
        item->MyPrefixClass = PrefixClass::Rare;
        item->Equiped_Slot = slot;
        // The new inventory replaces the old one, so the piece from the round before can't lend
        // its prefix to this one. The slot is marked before EquipGear, which puts on what is
        // marked.
        player.Inventory = {item};
        player.EquipGear();
        EXPECT_GT(found(), without) << what;
    }
}

// "A hit cuts what is left of your roll cooldown": that of a bat, and that of a shotgun.
TEST_F(Promises, OfHitsAreKeptByEveryWeapon) {
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{PerkManager::instance->QueryPerk("Guerilla"), 5})};
    player.UpdateStat();
    for (Ref<ItemData> weapon : ItemDataManager::instance->ALL_Items) {
        if (weapon->MyType != ItemType::Weapon || weapon->isThrowingWeapon) continue;
        // With exactly 1 s left, any cut shows as less than 1. No time runs between this and the
        // check, so the cooldown can't have fallen by itself.
        player.CurrentTumbleCooldownTimer = 1;
        // Cleared for each weapon, so none is judged by what the one before it set off. The raider
        // is healed for the same reason.
        player.Guerilla_Triggered = false;
        raider.MyUnitData->Current_HP = raider.Current_Max_HP;
        // The effect is called directly, so the weapon needn't be in hand and no swing or shot has
        // to land.
        weapon->Effects.front()->Do(&raider, &player, {}, {}, false, 1, 0, 0, Melee_Special_Type::None);
        EXPECT_LT(player.CurrentTumbleCooldownTimer, 1) << weapon->ID;
    }
}

// "Strong melee attacks return 20% of your missing health (not those that strike the ground)"
TEST_F(Promises, OfStrongBlowsAreKeptByWeaponsThatStrikeSomebody) {
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{PerkManager::instance->QueryPerk("Barbarian"), 5})};
    // The sledgehammer strikes the ground, so it must return nothing.
    const struct { const char* weapon; float gain; } cases[] = {{"Machete", 0.2f}, {"Sledgehammer", 0}};
    for (const auto& [weapon, gain] : cases) {
        player.Inventory = {newItem(ItemDataManager::instance->QueryItem(weapon))};
        player.Inventory.front()->Equiped_Slot = EquipedSlot::Weapon_0;
        player.EquipGear();
        player.Barbarian_IsInCooldown = false;
        // At half health, what is missing equals what is left, so 20% of the missing health is
        // also 20% of hurt: with a maximum of 100 he goes from 50 to 60. The check below relies on
        // this half.
        const float hurt = player.MyUnitData->Current_HP = player.Current_Max_HP / 2;
        player.CurrentWeapon->MyItemData->Strong_Attack_Effect->Do(&raider, &player, {}, {}, false, 1, 0, 0, Melee_Special_Type::None);
        EXPECT_NEAR(player.MyUnitData->Current_HP, hurt * (1 + gain), hurt * 0.01f) << weapon;
    }
}

// A bow is never reloaded, and a chainsaw knows no strong attack: they may be greased and weighty all the same.
TEST_F(Promises, AreMadeByWhateverIsOfTheRightKind) {
    for (const auto& [prefix, kind] : {std::pair{"Greased", "WoodenCrossbow"}, {"Greased", "WoodenBow"}, {"Weighty", "Machete"}, {"Weighty", "Chainsaw"}}) {
        const Shared<Item> weapon = newItem(ItemDataManager::instance->QueryItem(kind));
        bool isEverMade = false;
        // The prefix is drawn by luck, so the item is enchanted again until it turns up. Even one
        // that comes once in a hundred draws would be missed by all 1000 with a chance of about
        // 0.00004.
        for (int time = 0; time < 1000 && !isEverMade; ++time) {
            ItemDataManager::instance->EnchantThisItem(weapon, &player, PrefixClass::Rare, 0);
            isEverMade = weapon->MyPrefixs.back()->ID == prefix;
        }
        EXPECT_TRUE(isEverMade) << prefix << " " << kind;
    }
}

// "Regeneration (perk: Slow Dough) +0.5", by luck on a hat.
TEST_F(Promises, OfHealthRegenerationAreKeptToWhoeverHasTheDough) {
    player.Helmat = newItem(ItemDataManager::instance->QueryItem("Bandana"));
    // Gives the health that one StartRegen brings with this figure on the hat. The checks subtract
    // the healing at figure 0, so regeneration from any other source cancels out.
    const auto healedWith = [&](float figure) {
        player.Helmat->XTB_HPGen = figure;
        player.UpdateStat();
        player.InCombat = player.EnemyIsNear = true;
        const float hurt = player.MyUnitData->Current_HP = player.Current_Max_HP / 2;
        player.StartRegen();
        return player.MyUnitData->Current_HP - hurt;
    };
    player.Perks_Use.clear();
    // Without the perk the figure on the hat must do nothing. With it, one call brings half the
    // figure, 0.25 for 0.5.
    EXPECT_NEAR(healedWith(0.5f) - healedWith(0), 0, 1e-4);
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{PerkManager::instance->QueryPerk("GiantBlood"), 1})};
    EXPECT_NEAR(healedWith(0.5f) - healedWith(0), 0.25f, 1e-3);
}

// Last on a companion's card stands what one gains by the company.
TEST_F(Promises, OfCompanionsAreKept) {
    // The pairs are written out because the name of the gift doesn't always follow from that of
    // the card, as with BurgerCard.
    const std::pair<const char*, const char*> company[] = {
        {"DoggyCard", "WithDoggy"},       {"GanaCard", "WithGana"},                {"TanyaCard", "WithTanya"}, {"SteveCard", "WithSteve"}, {"IsabellaCard", "WithIsabella"},
        {"NightingaleCard", "WithNightingGale"}, {"JacksonCard", "WithJackson"}, {"MandoCard", "WithMando"}, {"BurgerCard", "WithBulgogiBurger2"}};
    int kept = 0;
    for (const auto& [card, gift] : company) {
        const std::string text = Templates::find<CompanionDisplayer>(card)->Desc->text;
        const auto join = [&] { player.AddBuff(Templates::find<Buff>(gift), &player); };
        const auto leave = [&] {
            player.Buffs.clear();
            player.UpdateStat();
        };
        // Only what stands behind the last colon is read, so the lines above it on the card aren't
        // taken for promises.
        expectKept(*this, card, text.substr(text.rfind(": ") + 2), join, leave, kept);
    }
    EXPECT_GT(kept, 5);
}

// What protects only at times does so then, by as much as it says.
TEST_F(Promises, OfGearAreKeptWhenTheirMomentComes) {
    using Slot = Shared<Item> Unit::*;
    // Each row names an item, the slot it goes in and the moment in which it protects. The shields
    // need no moment, so theirs does nothing.
    const struct { const char* item; Slot slot; void (*comes)(P&); } moments[] = {
        {"FryingPan", &Unit::CurrentWeapon, [](P& p) { p.player.CurrentState = UnitState::Moving; }},
        {"RiotBaton", &Unit::CurrentWeapon, [](P& p) { p.player.CurrentState = UnitState::Attacking; }},
        {"DrumShotgun", &Unit::CurrentWeapon, [](P& p) { p.player.Reloading = true; }},
        {"CoalHelmet", &Unit::Helmat, [](P& p) { p.player.CurrentState = UnitState::Moving; }},
        {"LinenMask", &Unit::Helmat, [](P& p) { p.raider.Poisoned = true; }},
        {"WoodenShield", &Unit::Shield, [](P&) {}},
        {"RiotShield", &Unit::Shield, [](P&) {}},
        {"PoliceUniform", &Unit::Outfit, [](P& p) { p.raider.MyGRT = GearRequestType::Raider; }},
    };
    for (const auto& moment : moments) {
        // The moment of the row before is undone first, else a helmet for moving might be tested
        // on someone who is also reloading.
        player.CurrentState = UnitState::Idle;
        player.Reloading = raider.Poisoned = false;
        raider.MyGRT = GearRequestType::None;
        moment.comes(*this);
        // Taken when the moment has already come but the item isn't there yet, so the item is the
        // only difference between the two blows.
        const float without = taken(DamageSort::Melee, DamageType::True);   // its weight in iron doesn't count
        const Shared<Item> item = player.*moment.slot = newItem(ItemDataManager::instance->QueryItem(moment.item));
        // The promise stands in the item's special detail if it has one, and otherwise in the
        // description of its first effect.
        const std::string text = (item->MyItemData->Item_SpecialDetail ? item->MyItemData->Item_SpecialDetail->text : item->MyItemData->Effects.front()->Effect_Desc->text);
        std::smatch figure;
        ASSERT_TRUE(std::regex_search(text, figure, std::regex("모든 저항 \\+(\\d+)"))) << text;
        EXPECT_NEAR(taken(DamageSort::Melee, DamageType::True), without / (1 + 0.75f * std::stof(figure[1]) / 100), 0.01f) << moment.item << ": " << text;
        player.*moment.slot = nullptr;
    }
}

// What a weapon gives for a while, or takes from whom it hits.
TEST_F(Promises, OfWeaponsAreKeptByWhatTheyLeave) {
    // Each row has the weapon, the pattern for its figure, the reading and the deed that sets it
    // off: a finished reload, a roll or a hit. The hammer lowers the raider's defence, so its
    // reading is negated and a loss counts as a gain like the others.
    const struct { const char *weapon, *words; float (*felt)(P&); void (*comes)(P&); } gifts[] = {
        {"Revolver", "치명타 확률 \\+(\\d+)%", [](P& p) { return p.player.Current_CritChance; }, [](P& p) { p.player.AE_ReloadDone(); }},
        {"ConfessorCrossbow", "등 뒤에서 피해 \\+(\\d+)%", [](P& p) { return p.player.Current_BackStabMultiplier; }, [](P& p) { p.player.OnTumbleEffect(); }},
        {"SludgeHammer", "저항을 (\\d+) 깎음", [](P& p) { return -p.raider.Current_PhysicalDefence; },
         [](P& p) { p.player.CurrentWeapon->MyItemData->Effects.front()->Do(&p.raider, &p.player, {}, {}, false, 0, 0, 0, Melee_Special_Type::None); }},
    };
    for (const auto& gift : gifts) {
        player.Inventory = {newItem(ItemDataManager::instance->QueryItem(gift.weapon)), newItem(ItemDataManager::instance->QueryItem("PistolRounds"), 20)};
        player.Inventory.front()->Equiped_Slot = EquipedSlot::Weapon_0;
        player.EquipGear();
        player.MyUnitData->Current_HP = player.Current_Max_HP / 2;   // the hammer humbles whoever is better off
        const std::string text = player.CurrentWeapon->MyItemData->Item_SpecialDetail->text;
        std::smatch figure, seconds;
        ASSERT_TRUE(std::regex_search(text, figure, std::regex(gift.words)) && std::regex_search(text, seconds, std::regex("(\\d+)초"))) << text;
        // Read with the weapon already in hand, so what it gives merely by being held isn't
        // counted as the passing gift.
        const float before = gift.felt(*this);
        gift.comes(*this);
        EXPECT_NEAR(gift.felt(*this) - before, std::stof(figure[1]) / 100, 0.001f) << text;
        // Half a second beyond the promised time the gift must be gone: after 5.5 s for a text
        // that says 5.
        game.run(std::stof(seconds[1]) + 0.5f);
        EXPECT_NEAR(gift.felt(*this), before, 0.001f) << text;
    }
}

// The page tells how much damage it does, unless it says not to.
TEST_F(Promises, OfDamageAreMadeByWhatHurts) {
    for (Ref<ItemData> kind : ItemDataManager::instance->ALL_Items) {
        const auto* effect = kind->Effects.empty() ? nullptr : dynamic_cast<const Deal_Damage*>(kind->Effects.front().get());
        // A basic attack flagged to do no damage must hide its description. Those that hurt robots
        // alone are exempt, and items whose first effect is no Deal_Damage aren't looked at.
        if (effect && effect->isBasicAttack && effect->NoDMG && !effect->OnlyDMG_Robot) {
            EXPECT_TRUE(effect->NoDesc) << kind->ID;
        }
    }
}

// "+50% damage to robots": to one of them.
TEST_F(Promises, OfWeaponsAreKeptAgainstWhomTheyName) {
    // Each row turns a victim into what the weapon's text names: stunned, undead, a robot,
    // bleeding, burning, a beast, not human or in the middle of an attack.
    const struct { const char* weapon; void (*becomes)(Unit& raider); } cases[] = {
        {"RustyPipe", [](Unit& raider) { raider.Stuned = true; }},     {"Crowbar", [](Unit& raider) { raider.isZombie = true; }},
        {"MonkeySpanner", [](Unit& raider) { raider.isRobot = true; }}, {"NailedBat", [](Unit& raider) { raider.Bleeding = true; }},
        {"FireAxe", [](Unit& raider) { raider.Ignited = true; }},      {"HuntersRifle", [](Unit& raider) { raider.isBeast = true; }},
        {"PitchFork", [](Unit& raider) { raider.isHuman = false; }},   {"OldPistol", [](Unit& raider) { raider.CurrentState = UnitState::Attacking; }},
    };
    for (const auto& one : cases) {
        const Ref<ItemData> weapon = ItemDataManager::instance->QueryItem(one.weapon);
        // Strikes a newcomer once and gives the health he lost. Each blow gets a fresh victim, so
        // no wound or ailment carries over from the plain blow to the one that should hurt more.
        const auto lost = [&](auto&& becomes) {
            game.enter("victim at 0.3");
            Unit& victim = *game.unit("victim");
            becomes(victim);
            const float whole = victim.MyUnitData->Current_HP;
            weapon->Effects.front()->Do(&victim, &player, {}, {}, false, 1, 0, 0, Melee_Special_Type::None);
            const float loss = whole - victim.MyUnitData->Current_HP;
            victim.object().destroy();
            // The frame lets the destruction take effect before the next victim enters under the
            // same name.
            game.frame();
            return loss;
        };
        const std::string& text = weapon->Item_SpecialDetail->text;
        std::smatch figure;
        ASSERT_TRUE(std::regex_search(text, figure, std::regex("피해 \\+(\\d+)%"))) << text;
        const float plain = lost([](Unit&) {});
        // The two losses are divided, so the weapon's own damage drops out: 15 against 10 is 1.5,
        // which is what +50% promises.
        EXPECT_NEAR(lost(one.becomes) / plain, 1 + std::stof(figure[1]) / 100, 0.03f) << one.weapon << ": " << text;
    }
}

TEST_F(Promises, OfStrongBlowsAreKept) {
    int kept = 0;
    for (Ref<ItemData> weapon : ItemDataManager::instance->ALL_Items) {
        if (!weapon->Melee || !weapon->Strong_Attack_Effect || weapon->Price == 0) continue;
        const std::string text = weapon->Effects.front()->Give_Me_Desc();
        std::smatch figure;
        if (!std::regex_search(text, figure, std::regex("(\\d+)초 기절"))) continue;
        // With his buffs gone, a stun found after the blow can only come from this weapon.
        raider.Buffs.clear();
        raider.UpdateStat();   // he would resist the next one
        raider.RestoreFullHP();
        weapon->Strong_Attack_Effect->Do(&raider, &player, {}, {}, false, 1, 0, 0, weapon->My_Melee_Special_Type);
        // The stun is looked up by its flag, as the blow may leave other buffs too. Finding none
        // ends the test before the iterator is used.
        const auto stun = std::ranges::find_if(raider.Buffs, [](const Shared<Buff_Use>& buff) { return buff->BuffData->isStun; });
        ASSERT_NE(stun, raider.Buffs.end()) << weapon->ID;
        // No time has run since the blow, so the time left is still the full length of the stun.
        EXPECT_FLOAT_EQ((*stun)->CurrentBuffTime, std::stof(figure[1])) << weapon->ID << ": " << text;
        ++kept;
    }
    EXPECT_GT(kept, 20);
}

// One chooses an ability by its page.
TEST_F(Promises, OfTheShieldAreKept) {
    const Ref<Perk> perk = Templates::find<Perk>("ShieldPerk");
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{perk, 1, true})};
    player.UpdateStat();
    // The colour tags go first, as they may stand between the words and the figures and break the
    // pattern below.
    std::string text = std::regex_replace(perk->Perk_Effects_PerLevel.front()->Give_Me_Desc(), std::regex("<[^>]*>"), "");
    std::smatch figures;
    ASSERT_TRUE(std::regex_search(text, figures, std::regex("막아 줌: ([\\d.]+) \\+ 체력의 ([\\d.]+)%"))) << text;
    player.AddBuff(BuffManager::instance->Shield_Basic, &player);
    // The page gives a fixed amount and a share of the maximum health: 20 + 10% with a maximum of
    // 100 must make a shield of 30. The buff was added last, so it stands at the back.
    EXPECT_NEAR(player.Buffs.back()->ShieldAmount, std::stof(figures[1]) + std::stof(figures[2]) / 100 * player.Current_Max_HP, 0.06f);
}

// "Roll cooldown +30%", in red.
TEST_F(Promises, OfWhatAShieldCostsAreKept) {
    const float alone = player.Current_TumbleCooldown;
    for (const char* id : {"WoodenShield", "ScrapShield", "RiotShield", "MirrorShield"}) {
        player.Shield = newItem(ItemDataManager::instance->QueryItem(id));
        ItemDataManager::instance->InitializeItem(player.Shield, 1);
        player.UpdateStat();
        const std::string text = Inventory().GiveMeArmorDetail(player.Shield);
        std::smatch figure;
        // A page that names no cost counts as 0, so a shield that slows the roll without saying so
        // fails as well.
        const float told = std::regex_search(text, figure, std::regex("구르기 대기 시간 \\+([\\d.]+)%")) ? std::stof(figure[1]) / 100 : 0;
        EXPECT_NEAR(player.Current_TumbleCooldown / alone - 1, told, 0.002f) << id << ": " << text;
    }
}

// What a hunter has on his wall stays there, whatever he unlearns.
TEST(Trophies, StayForGood) {
    TestGame game;
    Unit& player = *game.player();
    // Adds the damage and health ratios, so one number shows both trophies: 0.1 and 0.1 make 0.2.
    const auto strengthWith = [&](std::vector<Shared<Perk_Use>> perks) {
        player.Perks_Use = std::move(perks);
        player.UpdateStat();
        return player.Current_DMG_Ratio + player.Current_HP_Ratio;
    };
    const float before = strengthWith({});
    // The trophies are written into the save data and not into the perk, which is why the last
    // check finds them with no perk learnt.
    game.manager().myData->TH_DMG_Stolen = game.manager().myData->TH_HP_Stolen = 0.1f;
    EXPECT_NEAR(strengthWith({makeShared<Perk_Use>(Perk_Use{PerkManager::instance->QueryPerk("TrophyHunter"), 1})}), before + 0.2f, 1e-4);
    EXPECT_NEAR(strengthWith({}), before + 0.2f, 1e-4);
}

// "Standing still you gain damage every 2 to 3 s."
TEST(Roots, GrowEveryTwoToThreeSeconds) {
    TestGame game("player; raider at 0.3");
    Unit& player = *game.player();
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("NotMovingPerk"), 1})};
    player.UpdateStat();
    player.Goto_Combat_State();
    player.EnemyIsNear = true;
    // In 15.5 s a stack every 3 s makes 5 and one every 2 s makes 7, which gives the bounds below.
    // Another running time needs other bounds.
    game.run(15.5);
    EXPECT_GE(player.RootedOneStack, 5);
    EXPECT_LE(player.RootedOneStack, 7);
}

// What was given stays as long as one stands there. Whoever comes anew gets what the leader knows by then.
TEST(Auras, HelpWhoeverComesByWhatOneHasLearnedLast) {
    TestGame game("player; guard at 0.1 team 1");
    Unit &player = *game.player(), &guard = *game.unit("guard");
    const float alone = guard.Current_DMG_Ratio;
    // The leader learns level by level while the guard stands beside him, with 3 s each time for
    // the aura to reach him.
    for (int level = 1; level <= 5; ++level) {
        player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("LeaderPerk"), level})};
        player.UpdateStat();
        game.run(3);
    }
    // More than 0.1 shows that what earlier levels gave was kept. The 0.1 itself is what a
    // newcomer gets from level 5, as the last check shows.
    EXPECT_GT(guard.Current_DMG_Ratio, alone + 0.1f);
    // Out of reach he must lose all of it within 6 s. Coming back, he gets the gift of the last
    // level alone and not the sum he had gathered.
    guard.object().setPosition(Vec2{3, 0});
    game.run(6);
    EXPECT_NEAR(guard.Current_DMG_Ratio, alone, 1e-4);
    guard.object().setPosition(Vec2{0.1f, 0});
    game.run(3);
    EXPECT_NEAR(guard.Current_DMG_Ratio, alone + 0.1f, 1e-4);
}

}  // namespace
