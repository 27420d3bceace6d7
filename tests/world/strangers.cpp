// Meetings on the road, dig spots and machines: what is asked, what is given, and what comes of it.
#include "combat/shots/fx.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "items/inventory/inventory_enums.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "tests/ui/screen_game.h"
#include "unit/actor/radar.h"
#include "world/encounters/bounty_hunters.h"
#include "world/encounters/con_man.h"
#include "world/encounters/dig_spot.h"
#include "world/encounters/robbed_merchant.h"
#include "world/encounters/stick_up.h"
#include "world/encounters/vending_machine.h"
#include "world/encounters/wounded_stranger.h"

namespace {

// It adds up the stacks and not the entries, so two medkits in one stack count as two. The kind is
// matched by its shared data object, and a unit without any gives 0.
int countOf(const Ref<Unit>& unit, Ref<ItemData> kind) {
    int count = 0;
    for (const Shared<Item>& item : unit->Inventory) count += item->MyItemData == kind ? item->Stack : 0;
    return count;
}

// A dig spot whose box and places for finds all lie within itself. Whether the shovel is on tells
// whether one can dig.
struct Hole : ScreenGame {
    Hole() {
        add(R"(
            - TurnedEarth
                Event_Unearth  MyBox = Shovel, SummonPosition = TurnedEarth, SummonPosition2 = TurnedEarth
                - Shovel
        )");
    }
    Event_Unearth& spot() { return *get<Event_Unearth>("TurnedEarth"); }
};

}  // namespace

TEST(Strangers, ThePriceOnTheHeadIsPaidOrNot) {
    // The two sums lie one apart, so they fix the price for level 1 and one hunter: 1300 is
    // enough, 1299 isn't.
    for (const auto& [owned, isEnough] : {std::pair{1300.f, true}, {1299.f, false}}) {
        ScreenGame game("player; hunter at 1");
        // Each conversation switches on an empty object when it begins. That shows which way the
        // payment went without reading what is said, and both are checked so that the two can't
        // happen together.
        game.add(R"(
            - Paid  off
            - Broke  off
            - Yes
                Conversation  OnEnterEvent = Paid.on
            - No
                Conversation  OnEnterEvent = Broke.on
            - Hunters
                EncounterScript_BountyHunter  Hunters = [hunter], Convz2 = [Yes], NoMOney = No
        )");
        game.water() = owned;
        game.player()->MyUnitData->Level = 1;
        game.get<EncounterScript_BountyHunter>("Hunters")->OnPay();
        EXPECT_EQ(game.object("Paid")->isOn(), isEnough);
        EXPECT_EQ(game.object("Broke")->isOn(), !isEnough);
    }
}

// They stand on the player's side and can't be hurt, until an outcome changes that. Then everybody has to notice them.
TEST(Strangers, StopBeingGhostsWhenItEnds) {
    TestGame game("player; hunter at 0.5 team 1");
    game.add(R"(
        - Hunters
            EncounterScript_BountyHunter  Hunters = [hunter], InitialActors = [hunter]
    )");
    auto& hunters = *game.get<EncounterScript_BountyHunter>("Hunters");
    hunters.InitializeEncounter();
    // Becoming a ghost and ceasing to be one both get a moment to take effect. The first check
    // matters: without it, a hunter who was never a ghost would pass the second.
    game.run(0.2);
    EXPECT_TRUE(game.unit("hunter")->isGhost);
    hunters.SimpeFight();
    game.run(0.5);
    EXPECT_FALSE(game.unit("hunter")->isGhost);
    EXPECT_NE(game.unit("hunter")->MyUnitData->Team, player_team);
}

TEST(Strangers, AMedkitHealsAndIsGone) {
    ScreenGame game("player; stranger at 1 team 1");
    // Healing and having no medkit lead to the same conversation here. So the thanks alone don't
    // prove a healing; the stock going from 2 to 1 does.
    game.add(R"(
        - Thanks  off
        - Healed
            Conversation  OnEnterEvent = Thanks.on
        - Road
            EncounterScript_Wounded  WoundedOne = stranger, Convz1 = [Healed], NoMedkit = Healed
    )");
    const Ref<ItemData> medkit = ItemDataManager::instance->MedKit;
    game.player()->RemoveALLItems();
    game.player()->AddItem(newItem(medkit, 2));
    game.get<EncounterScript_Wounded>("Road")->OnHeal();
    EXPECT_EQ(countOf(game.player(), medkit), 1);
    EXPECT_TRUE(game.object("Thanks")->isOn());
}

TEST(Strangers, WhoeverIsHealedNoLongerSaysHowHighThePainIs) {
    ScreenGame game;
    // This is a copy of the real template, because its stranger comes with something to say. The
    // line before the healing makes sure of that, or the empty chat afterwards would mean nothing.
    EncounterScript_Wounded& meeting = *copy(Templates::find<EncounterScript_Wounded>("EncounterScript_Wounded"), Vec3{0.5f, 0, 0});
    meeting.InitializeEncounter();
    game.player()->AddItem(newItem(ItemDataManager::instance->MedKit));
    EXPECT_FALSE(meeting.WoundedOne->IdleChat.empty());
    meeting.OnHeal();
    EXPECT_TRUE(meeting.WoundedOne->IdleChat.empty());
}

TEST(Strangers, ASecondDeadBanditIsWorthADiscount) {
    ScreenGame game("player; merchant at 1 team 1; bandit at 2");
    game.add(R"(
        - Robbery
            EncounterScript_MerchantAndBandit  Merchant = merchant, Bandits = [bandit]
    )");
    auto& robbery = *game.get<EncounterScript_MerchantAndBandit>("Robbery");
    // The shop is opened anew for each price, so that the merchant's present terms apply, and the
    // item is made anew at the same level 10. Two prices then differ by the discount alone.
    const auto priceOfATreasure = [&] {
        game.ui().Open_Inventory(game.unit("merchant"), InventoryMOD::Buy);
        const Shared<Item> treasure = newItem(ItemDataManager::instance->QueryItem("FireAxe"));
        treasure->ItemLevel = 10;
        return treasure->Give_Me_MyPrice(InventoryMOD::Buy);
    };
    const float before = priceOfATreasure();
    // The first dead bandit changes nothing, the second lowers the price. It is the calls that
    // count and not the bandits on the list, which has just one.
    robbery.BanditDead();
    EXPECT_EQ(priceOfATreasure(), before);
    robbery.BanditDead();
    EXPECT_LT(priceOfATreasure(), before);
}

TEST(Strangers, TheMerchantStandsUpWhenTheRobbersAreGone) {
    ScreenGame game("player; merchant at 1 team 1; bandit at 2");
    game.add(R"(
        - Away  at 9 0
        - Robbery
            EncounterScript_MerchantAndBandit  Merchant = merchant, Bandits = [bandit], BanditRunPoint = Away
    )");
    Unit& merchant = *game.unit("merchant");
    // The pose is forced at once so that its number can be read before the robbers go. Afterwards
    // any other number will do, since what matters is that he no longer kneels.
    merchant.MyUnitData->Special_IdleAnimCommand = "Surrender";
    merchant.AE_ForceIdle();
    const int kneeling = merchant.MyAnimator->integer("AnimInt");
    game.get<EncounterScript_MerchantAndBandit>("Robbery")->BanditDisappear();
    EXPECT_NE(merchant.MyAnimator->integer("AnimInt"), kneeling);
}

// The player ran away from the fight and comes back.
TEST(Strangers, BanditsWhoWereLeftFightingCanBeFoughtAtTheNextVisit) {
    ScreenGame game("player; merchant at 5 team 1; bandit at 6");
    // The trigger box is already off, which is how a robbery looks that began at an earlier visit.
    // Nobody starts the encounter here: it must see this by itself and make the bandit touchable
    // within 0.6 seconds.
    game.add(R"(
        - RobberyBegins  off
        - Robbery
            EncounterScript_MerchantAndBandit  Merchant = merchant, Bandits = [bandit], TriggerBox = RobberyBegins
    )");
    game.run(0.6);
    EXPECT_FALSE(game.unit("bandit")->isGhost);
}

// He waits on the player's side, and so do those who come for him.
TEST(Strangers, WhoeverComesForTheRobberFightsHim) {
    TestGame game("player; robber at 3 team 1; hunter at 3.3 team 1");
    game.add(R"(
        - Others
            AmbushScript  CreatedForce = [hunter]
        - Robbery
            StickUpScript  Robber = robber, InitialActors = [robber], Hunter_AS = Others
    )");
    auto& robbery = *game.get<StickUpScript>("Robbery");
    robbery.InitializeEncounter();
    game.run(0.2);
    robbery.HunterFightToRobber();
    game.run(1);
    // The whole list is compared, not just searched. Robber and hunter both start on the player's
    // team, so the hunter has to take the robber for an enemy and must not take the player for one
    // along with him.
    EXPECT_EQ(game.unit("hunter")->MyRadar->Enemy, std::vector{game.unit("robber")});
}

// Running away he knows, and nobody ever saw the smoke in which he does.
TEST(Strangers, TheNewRobberVanishesInSmoke) {
    TestGame game;
    StickUpScript& robbery = *copy(Templates::find<StickUpScript>("StickUpScript"), Vec3{0.5f, 0, 0});
    robbery.InitializeEncounter();
    // His place is noted before the call, since he vanishes in it and may not be there to ask
    // afterwards. The smoke has to be active at exactly that spot.
    const Vec2 place = robbery.Robber->position().xy();
    robbery.SummonSmoke();
    EXPECT_TRUE(std::ranges::any_of(Scenes::findAll<FX>(), [&](Ref<FX> sight) { return sight->object().isActive() && sight->position().xy() == place; }));
}

TEST(Strangers, NobodyIsToldHandsUpByWhomHeHasHired) {
    // Three endings of the same meeting, called through member pointers, each in a game of its own
    // so that one ending can't have emptied the chat for the next. The robber must have something
    // to say before and nothing after.
    for (void (StickUpScript::*end)() : {&StickUpScript::Hired, &StickUpScript::Surrendered, &StickUpScript::SummonSmoke}) {
        TestGame game;
        StickUpScript& robbery = *copy(Templates::find<StickUpScript>("StickUpScript"), Vec3{0.5f, 0, 0});
        robbery.InitializeEncounter();
        EXPECT_FALSE(robbery.Robber->IdleChat.empty());
        (robbery.*end)();
        EXPECT_TRUE(robbery.Robber->IdleChat.empty());
    }
}

TEST(Strangers, TheJarChangesWhoeverDrinksIt) {
    ScreenGame game("player; pedlar at 1 team 1");
    game.add(R"(
        - Buildings
            BuildingManager
        - Pedlar
            Encounter_Conman  ConMan = pedlar, Effect7 = "맛있다." / "Tasty."
    )");
    game.frame();
    const float before = game.player()->MyUnitData->Origin_Elemental_DMG_Ratio;
    // The draws count from zero, so a 6 leads to the seventh effect, the one whose text is given
    // above. It adds 0.05 to whatever the ratio was, which is why the old value is read first.
    Random::scriptNext({6});
    game.get<Encounter_Conman>("Pedlar")->Apply_Goo_Effect();
    EXPECT_NEAR(game.player()->MyUnitData->Origin_Elemental_DMG_Ratio, before + 0.05f, 1e-5);
}

TEST(DigSpots, OpenAgainWhileDigsAreLeft) {
    Hole game;
    game.spot().UnearthMaxNum = 2;
    // Two digs are allowed. During each the shovel is off; five seconds after the first it is
    // back, and after the second it stays away because none is left.
    for (const bool isOpenAfterwards : {true, false}) {
        game.spot().Unearthf();
        EXPECT_FALSE(game.object("Shovel")->isOn());
        game.run(5);
        EXPECT_EQ(game.object("Shovel")->isOn(), isOpenAfterwards);
    }
}

// A hole whose place was left in the middle of a dig isn't dead for good.
TEST(DigSpots, OpenAgainAfterAnInterruption) {
    Hole game;
    game.spot().UnearthMaxNum = 4;
    game.spot().Unearthf();
    Random::scriptNext({4});
    // Switching the place off cuts the dig short, so the wait that would have brought the shovel
    // back doesn't end. Coming back has to do it instead, and at once: no time passes before the
    // check.
    game.object("TurnedEarth")->setOn(false);
    game.object("TurnedEarth")->setOn(true);
    EXPECT_TRUE(game.object("Shovel")->isOn());
}

TEST(Machines, TakeFiveHundredAndGiveThreeMedkits) {
    ScreenGame game;
    game.add(R"(
        - Poor  off
        - NoMoney
            Conversation  OnEnterEvent = Poor.on
        - Machine
            Event_VendingMachine  MyBox = Slot, SummonPot = Machine, NoMoneyConv = NoMoney
            - Slot
    )");
    Event_VendingMachine& machine = *game.get<Event_VendingMachine>("Machine");
    game.water() = 500;
    const Ref<ItemData> medkit = ItemDataManager::instance->MedKit;
    const int before = countOf(game.player(), medkit);
    machine.InsertMoney();
    EXPECT_FALSE(game.manager().CheckCanSave()) << "he has paid and got nothing yet";
    // The gift is drawn one second after paying. The script is laid down at 0.98 and the next run
    // crosses that second, so that nothing else in the game uses up the 0 that stands for medkits.
    // It is cleared straight afterwards to leave later draws to chance.
    game.run(0.98);
    Random::scriptNext({0});   // its own draw is the next one
    game.run(0.04);
    Random::clearScript();
    EXPECT_EQ(game.water(), 0);
    EXPECT_EQ(countOf(game.player(), medkit), before + 3);
    EXPECT_TRUE(game.manager().CheckCanSave());
    // The slot opens again about a second after the gift, so by 2.12 seconds the next customer can
    // pay.
    game.run(1.1);
    EXPECT_TRUE(game.object("Slot")->isOn());

    // What the story forbids or allows meanwhile, as beside the pit, isn't for a machine to end.
    for (const bool allowed : {false, true}) {
        game.water() = 500;
        // The permission is the opposite of the wanted one when he pays and is changed while the
        // machine works. A machine that put back the old value, or simply allowed saving at the
        // end, would fail in one of the two rounds. Meanwhile saving is refused even where the
        // story allows it, so the machine's hold must be kept apart from the story's own flag.
        game.manager().CanSave = !allowed;
        machine.InsertMoney();
        game.manager().CanSave = allowed;
        EXPECT_FALSE(game.manager().CheckCanSave());
        game.run(3);
        EXPECT_EQ(game.manager().CheckCanSave(), allowed);
    }

    // The last round took his 500, so he comes with nothing. The refusal must be spoken, and the
    // slot must stay open for when he has money.
    machine.InsertMoney();
    EXPECT_TRUE(game.object("Poor")->isOn());
    EXPECT_TRUE(game.object("Slot")->isOn()) << "nothing was taken, nothing is used up";
}

TEST(Machines, SayWhichPlanTheyGave) {
    ScreenGame game("player");
    ItemDataManager& items = *ItemDataManager::instance;
    items.Gainitem_Player(newItem(items.BluePrint_Item->MyItemData), {});
    // The plan just gained is the last entry of the inventory.
    const Item& plan = *game.player()->Inventory.back();
    // Gaining a plan has to fill in what it is a plan of. The test stops here if that is missing,
    // because the lookup below uses this name and follows its result directly.
    ASSERT_FALSE(plan.Inserted_BluePrintID.empty());
    const std::string said = UIManager::instance->ItemGainPopUpText->text;
    // The message must name the thing that can be built, and not merely say that a plan was found.
    // A search is enough, since other words may stand around the name.
    EXPECT_NE(said.find(items.QueryItem(plan.Inserted_BluePrintID)->Give_Me_Name()), said.npos) << said;
}
