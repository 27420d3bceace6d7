// What gear promises for a while it gives at that moment, by as much and for as long as its text says.
#include "buffs/buff.h"
#include "combat/hits/effect.h"
#include "core/string_data.h"
#include "tests/combat/armed_game.h"

#include <regex>

namespace {

// Deals the damage directly, with no shot in flight, so what gear does on a hit is there when the
// call returns. The attacker must hold a weapon, because its item data is passed along.
void strike(Unit& from, Unit& target, float damage) {
    target.TakeDamage(damage, DamageType::Physical, DamageSort::Range, &from, {}, {}, false, 0, 0, Melee_Special_Type::None, from.CurrentWeapon->MyItemData);
}
// State and strong flag are set before the launch, and the flag is written for ordinary attacks
// too, so an earlier strong one can't linger.
void launch(Unit& unit, UnitState state) {
    unit.CurrentState = state;
    unit.Doing_Strong_Attack = state == UnitState::Attacking_Strong;
    unit.AE_Launch();
}

// One promise: the words that announce it in the item's text, and the action that should set it
// off. The reload rows name a pistol in place of the machete.
struct Moment {
    const char *item, *when;   // as its text says it
    void (*comes)(ArmedGame&, Unit& wearer, Unit& raider);
    const char* weapon = "Machete";
};
// An item stands here once for each occasion it promises. SludgePlate has one phrase for striking
// and being struck, so it has two rows with the same words and the blow turned round.
const Moment moments[] = {
    {"GunslingerDuster", "장전하면", [](ArmedGame& game, Unit& wearer, Unit&) { wearer.Reload(); while (wearer.Reloading) game.frame(); }, "OldPistol"},
    {"GunslingerDuster", "공격하면", [](ArmedGame&, Unit& wearer, Unit&) { launch(wearer, UnitState::Attacking); }},
    {"CowboyHat", "장전하면", [](ArmedGame& game, Unit& wearer, Unit&) { wearer.Reload(); while (wearer.Reloading) game.frame(); }, "OldPistol"},
    {"PinstripeSuit", "싸움이 시작되면", [](ArmedGame&, Unit& wearer, Unit&) { wearer.Goto_Combat_State(); }},
    {"MarshalsCoat", "때리면", [](ArmedGame&, Unit& wearer, Unit& raider) { strike(wearer, raider, 1); }},
    {"SludgeCoat", "먹을 때마다", [](ArmedGame& game, Unit& wearer, Unit&) {
        const Shared<Item> meal = newItem(game.goods("CannedBeans"));
        wearer.Inventory.push_back(meal);
        meal->Use(&wearer);
        // The meal may bring buffs of its own. They are removed and the stats worked out again, so
        // what remains is the coat's doing.
        std::erase_if(wearer.Buffs, [](const Shared<Buff_Use>& buff) { return buff->BuffData->isFoodBuff; });
        wearer.UpdateStat();
    }},
    {"SludgePlate", "때리거나 맞으면", [](ArmedGame&, Unit& wearer, Unit& raider) { strike(wearer, raider, 1); }},
    {"SludgePlate", "때리거나 맞으면", [](ArmedGame&, Unit& wearer, Unit& raider) { strike(raider, wearer, 1); }},
    {"WashedRobe", "맞으면", [](ArmedGame&, Unit& wearer, Unit& raider) { strike(raider, wearer, 1); }},
    {"HullPlate", "맞으면", [](ArmedGame&, Unit& wearer, Unit& raider) { strike(raider, wearer, 1); }},
    {"WrestlingMask", "강한 공격을 하면", [](ArmedGame&, Unit& wearer, Unit&) { launch(wearer, UnitState::Attacking_Strong); }},
    {"DishHelmet", "쓰러뜨릴 때마다", [](ArmedGame&, Unit& wearer, Unit& raider) { strike(wearer, raider, 10000); }},
    {"IronSkull", "아래로 떨어지면", [](ArmedGame&, Unit& wearer, Unit& raider) {
        // Writing the health is not a hit, so a tiny blow follows and the low health is met on the
        // way through TakeDamage.
        wearer.MyUnitData->Current_HP = wearer.Current_Max_HP * 0.3f;
        strike(raider, wearer, 0.1f);
    }},
};

// Ties the words of a promise to the figure it moves. More resistance means less damage taken, so
// that row counts downwards: +10 in the text is -0.1 in the figure.
const struct { const char* promise; float Unit::*figure; float sign; } figures[] = {
    {"공격력", &Unit::Current_DMG_Ratio, 1},
    {"무기 공격력", &Unit::Current_WeaponDMG_Ratio, 1},
    {"권총과 소총 공격력", &Unit::Current_PistolDMG, 1},
    {"이동 속도", &Unit::Current_MovmentSpeed_Ratio, 1},
    {"모든 저항", &Unit::Current_DMGTaken_Ratio, -1},
};

// Whatever is neither outfit nor helmet goes to the shield slot, which suits the items listed in
// moments but not weapons.
EquipedSlot slotOf(const ItemData& kind) {
    return kind.MyType == ItemType::Outfit ? EquipedSlot::Outfit : kind.MyType == ItemType::Helmat ? EquipedSlot::Helmat : EquipedSlot::Shield;
}

TEST(GearInUse, HelpsItsWearerWhenAndAsLongAsItSays) {
    for (const char* who : {"player", "friend"})
        for (const Moment& moment : moments) {
            // A new game for each pass, so no buff is carried over. Perks and bag are cleared for
            // the same reason: nothing but the tested gear should move the figure.
            ArmedGame game("player; friend at 1 team 1; raider at 1.2");
            Unit &wearer = *game.unit(who), &raider = *game.unit("raider");
            game.player()->Perks_Use.clear();
            wearer.Inventory.clear();
            const Ref<ItemData> kind = game.goods(moment.item);
            game.arm(&wearer, moment.weapon, {.loaded = 1, .reserve = 20});
            game.hold(&wearer, moment.item, slotOf(*kind));

            // The promise may stand in the item's own detail or in its first effect, so both are
            // joined before the search.
            std::string text = kind->Item_SpecialDetail ? kind->Item_SpecialDetail->text + "\n" : "";
            if (!kind->Effects.empty()) text += kind->Effects.front()->Give_Me_Desc();
            std::smatch told;
            // Takes out seconds, figure and percent: "공격하면 5초 동안 공격력 +20" would give 5, 공격력 and
            // 20. Text without such a promise ends the whole test here.
            ASSERT_TRUE(std::regex_search(text, told, std::regex(std::string(moment.when) + " (\\d+)초 동안 ([^\\d+]+) \\+(\\d+)"))) << moment.item << ": " << text;
            // The words must equal a row of figures exactly, so a new kind of promise needs its
            // own row there.
            const auto& row = *std::ranges::find(figures, told[2].str(), [](const auto& one) { return std::string(one.promise); });
            const float before = wearer.*row.figure, gain = row.sign * std::stof(told[3]) / 100, seconds = std::stof(told[1]);
            moment.comes(game, wearer, raider);
            EXPECT_NEAR(wearer.*row.figure, before + gain, 1e-4) << who << " in " << moment.item << ": " << text;
            // Checked at 0.9 of the promised time and again at 1.15. For ten seconds that is 9 and
            // 11.5, which leaves room for the frames that setting it off may take.
            game.run(seconds * 0.9);
            EXPECT_NEAR(wearer.*row.figure, before + gain, 1e-4) << who << " in " << moment.item << " after a while: " << text;
            game.run(seconds * 0.25);
            EXPECT_NEAR(wearer.*row.figure, before, 1e-4) << who << " in " << moment.item << " afterwards: " << text;
        }
}

}  // namespace
