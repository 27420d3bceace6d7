// What a death sets off: pickups, loot, lessons, and the ways back.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/death/the_scrap.h"
#include "combat/hits/effect.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/sound/sound_assets.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "tests/combat/armed_game.h"
#include "ui/audio/sound_manager.h"
#include "world/triggers/interactable.h"
#include "world/triggers/trigger.h"

#include <algorithm>

namespace {

// Kills without a blow: health goes to 0 and DeathCheck() runs at once, so dodging, armour and
// last stands can't interfere. The victim counts as attacked by the player even when somebody
// else, or nobody, is named as the killer.
void kill(Ref<Unit> victim, Ref<Unit> killer, DamageSort sort = DamageSort::Melee) {
    victim->Attacked_By_Player = true;
    victim->MyUnitData->Current_HP = 0;
    victim->DeathCheck(killer, {}, sort, Melee_Special_Type::None);
}

bool lies(Ref<TheScrap> pickup) { return pickup->object().isOn(); }

TEST(Pickups, AtThePlayersFeetAreTakenAsTheyLand) {
    TestGame game("player");
    PoolerManager& pool = *PoolerManager::instance;
    // Twelve times 5 makes 60 water at most, which is the upper bound below. More than that would
    // mean that a pickup was counted twice.
    for (int i = 0; i < 12; ++i) pool.SummonTheScrap({0, 0.1f}, 5);
    pool.SummonTheLifeOrb({0, 0.1f}, 0.3f);
    game.run(3);
    for (Ref<TheScrap> pickup : pool.ALL_Scrapz)
        if (lies(pickup)) EXPECT_GT(std::abs(pickup->position().x), 0.09f) << "his hands reach 0.08 to either side";
    const auto left = std::ranges::count_if(pool.ALL_Scrapz, lies);
    const float taken = game.player()->MyUnitData->Current_Water;
    EXPECT_GT(taken, 0);
    EXPECT_LE(taken, 60);

    game.run(6);   // the rest is gone, and everything can be dropped again, once
    EXPECT_EQ(std::ranges::count_if(pool.ALL_Scrapz, lies), 0) << left;
    // Every pickup is back in exactly one idle list. If one had been returned twice, the sum would
    // be larger than the number that exist, and the same pickup could be handed out twice.
    EXPECT_EQ(pool.Scrapz.size() + pool.Scrapz_LifeOrb.size(), pool.ALL_Scrapz.size());
    // Pickups that vanish on their own give nothing.
    EXPECT_EQ(game.player()->MyUnitData->Current_Water, taken);
}

// Whatever clings to a body goes with its death: what bursts out of it must not.
TEST(Deaths, ShowWhatBurstsOutOfThem) {
    TestGame game("player; raider at 0.3");
    game.add("- Plague\n    Buff  isVirus = true, Duration = 9\n- Cell\n    Buff  isPrison = true, Duration = 9\n"
             "- Axe\n    Buff_Execution  Value = 1, Duration = 1\n");
    const Ref<Unit> player = game.player(), raider = game.unit("raider");
    player->Virus_Lv3_Enabled = player->Explosive_Prison_Enabled = true;
    // The axe goes last because it kills as soon as it is added, and the other two must already be
    // on him. The player gives all three, since the flags that make them burst are his.
    for (const char* buff : {"Plague", "Cell", "Axe"}) raider->AddBuff(game.get<Buff>(buff), player);
    ASSERT_FALSE(raider->MyUnitData->Alive);
    for (const char* sight : {"VirusExpSmall", "PrisonExplosion", "ExecutionFX"})
        EXPECT_TRUE(std::ranges::any_of(PoolerManager::instance->ActiveAgent_FX, [&](Ref<FX> one) { return one->ID == sight; })) << sight;
}

TEST(Deaths, TeachThePlayerWhatHisSideHasDone) {
    // A reward of 15 from a victim of level 1 comes to 15.1. A kill by a friend teaches the player
    // 40 percent of it: 0.4 * 15.1 = 6.04.
    const struct { const char* killer; bool attacked; float learnt; } cases[] = {{"player", true, 15.1f}, {"friend", true, 6.04f}, {"player", false, 0}};
    for (const auto& one : cases) {
        TestGame game("player; friend at 1 team 1; raider at 0.3");
        const Ref<Unit> raider = game.unit("raider");
        raider->MyUnitData->Level = 1;
        raider->EXP_OnDeath = 15;
        kill(raider, game.unit(one.killer));
        EXPECT_NEAR(game.player()->MyUnitData->Current_EXP, one.attacked ? one.learnt : one.learnt + 15.1f, 0.01);
    }
}

// Far away, of poison or by a companion's arrow: the player isn't in any fight, and may open the menu.
TEST(Deaths, ThatAStoryWaitsForAreToldBeforeAnybodySavesAndLeaves) {
    for (const bool isWaitedFor : {false, true}) {
        TestGame game("player; archer at 3 team 1; wanted at 6");
        const Ref<Unit> wanted = game.unit("wanted");
        wanted->Stop_AI();
        if (isWaitedFor) wanted->OnDeathQuestCompleteID = "Rad1";
        // Saving must be possible before the kill, or the check after it would prove nothing.
        game.run(6);
        ASSERT_TRUE(game.manager().CheckCanSave());
        kill(wanted, game.unit("archer"), DamageSort::DOT);
        // Only the death with a quest attached holds back saving, and only for a while: 6 seconds
        // later it is allowed again.
        EXPECT_EQ(game.manager().CheckCanSave(), !isWaitedFor);
        game.run(6);
        EXPECT_TRUE(game.manager().CheckCanSave());
    }
}

TEST(Deaths, LeaveWaterUnlessItWasACompanionOrAPit) {
    const struct { bool isCompanion, inPit, leavesWater; } cases[] = {{false, false, true}, {true, false, false}, {false, true, false}};
    for (const auto& one : cases) {
        TestGame game("player; other at 1");
        game.unit("other")->isCompanion = one.isCompanion;
        const std::vector<Ref<TheScrap>>& idle = PoolerManager::instance->Scrapz;
        const std::size_t before = idle.size();
        // No killer stands for the pit. Water that drops leaves the idle list, which is how the
        // test sees it.
        kill(game.unit("other"), one.inPit ? nullptr : game.player());
        EXPECT_EQ(idle.size() < before, one.leavesWater);
    }
}

TEST(Deaths, OfTheFirstGreatEnemyAlwaysPay) {
    TestGame game("player; chief at 0.3");
    const Ref<Unit> chief = game.unit("chief");
    // Emptied first, so whatever is found afterwards was added by his death.
    chief->Inventory.clear();
    chief->MyUnitData->MyEnemyClass = EnemyClass::Elite;
    kill(chief, game.player());
    // Called directly, so the test doesn't wait for the body to fall.
    chief->AE_DeathDone();
    EXPECT_GE(chief->Inventory.size(), 2u);
    EXPECT_TRUE(chief->Lootable);
}

// So many bodies that luck decides nothing.
TEST(Deaths, HelpWhoeverRunsShort) {
    // The first player has a tenth of his health, one medkit and 5 rounds; the second has full
    // health and plenty of both. Only the first may find help.
    const struct { float health; int medkits, rounds; bool helped; } cases[] = {{0.1f, 1, 5, true}, {1, 20, 400, false}};
    for (const auto& one : cases) {
        ArmedGame game("player; raider at 0.3");
        const Ref<Unit> player = game.player(), raider = game.unit("raider");
        game.arm(player, "OldPistol", {.reserve = one.rounds});
        player->Current_Fav = newItem(ItemDataManager::instance->MedKit, one.medkits);
        player->MyUnitData->Needed_EXP = 100000;   // a new level would heal him
        player->MyUnitData->Current_HP = player->Current_Max_HP * one.health;
        raider->Inventory.clear();
        for (int bodies = 0; bodies < 60; ++bodies) {
            // The same raider dies sixty times and what he drops piles up in his inventory. A drop
            // sets the emergency flags, which would stop the next one, so both are cleared before
            // each death. After the loop they speak of the last body alone.
            raider->MyUnitData->Alive = true;
            game.manager().Emergency_MedDrop_Triggered = game.manager().Emergency_AmmoDrop_Triggered = false;
            kill(raider, player);
        }
        const auto left = [&](auto isMeant) { return std::ranges::any_of(raider->Inventory, [&](const Shared<Item>& item) { return isMeant(*item->MyItemData); }); };
        EXPECT_EQ(left([](const ItemData& kind) { return &kind == ItemDataManager::instance->MedKit.get(); }), one.helped);
        EXPECT_EQ(left([](const ItemData& kind) { return kind.Ammo_Type == AmmoType::Pistol; }), one.helped);
        EXPECT_EQ(game.manager().Emergency_MedDrop_Triggered, one.helped) << "the next body has nothing for him";
        EXPECT_EQ(game.manager().Emergency_AmmoDrop_Triggered, one.helped);
    }
}

TEST(Deaths, LeaveTimeForLastWords) {
    TestGame game("player; raider at 0.3 use Raider");
    const Ref<Unit> raider = game.unit("raider");
    kill(raider, game.player());
    game.run(1);
    EXPECT_TRUE(raider->OnDeathChatBlocked) << "he has words, and nobody asked for them";
}

TEST(Deaths, WithoutAKillerLetGoOfWhatTheVictimHeld) {
    TestGame game("player; turned at 0.3 team 1");
    const Ref<Unit> turned = game.unit("turned");
    turned->Controlled = true;
    // While he is controlled, his own team waits in Team_Stored. His death must give it back and
    // strike him from the player's minions, even with no killer to go by.
    turned->MyUnitData->Team_Stored = 2;
    turned->Master_To_Defend = game.player();
    game.player()->MyMinions = {turned};
    kill(turned, nullptr, DamageSort::DOT);
    EXPECT_FALSE(turned->MyUnitData->Alive);
    EXPECT_EQ(turned->MyUnitData->Team, 2);
    EXPECT_TRUE(game.player()->MyMinions.empty());
}

// Some bosses come as two. When a story goes on with the death of the one, nobody has to look for the other.
TEST(Deaths, InAStoryTakeTheSecondOfThemAlong) {
    for (const bool isStory : {true, false}) {
        TestGame game("player; chief at 3; second at 4");
        game.add("- Bell\n    Trigger  UE = Bell.off");
        const Ref<Unit> chief = game.unit("chief"), second = game.unit("second");
        // The pair is tied by isCopy and Master_To_Defend. The chief's death takes the second
        // along only if it carries an event; otherwise the second fights on.
        second->isCopy = true;
        second->Master_To_Defend = chief;
        if (isStory) chief->OnDeathEvent = game.get<Trigger>("Bell")->UE;
        kill(chief, game.player());
        game.run(3);
        // The second may be destroyed altogether by now, so the Ref is tested before it is used.
        EXPECT_EQ(second && second->MyUnitData->Alive, !isStory);
    }
}

// Whoever is turned never died: a story that waits for his death would wait for good.
TEST(Deaths, ThatAStoryWaitsForComeOutOfNoFlask) {
    TestGame game("player; raider at 0.3; officer at 0.4");
    game.add("- Bell\n    Trigger  UE = Bell.off");
    // With a single entry in the list there is just one thing the flask can turn somebody into.
    game.manager().Mutagen_Possible_Zombies = {Templates::find("Zombie")->get<Unit>()};
    const Ref<Unit> raider = game.unit("raider"), officer = game.unit("officer");
    // This event is what sets the officer apart: the same flask kills the raider, who is replaced,
    // and leaves the officer alive and active.
    officer->OnDeathEvent = game.get<Trigger>("Bell")->UE;
    for (const Ref<Unit>& one : {raider, officer})
        Templates::find("GrowthFlask")->get<Effect>()->Do(one, game.player(), {}, {}, false, 1, 0, 0, Melee_Special_Type::None);
    EXPECT_FALSE(raider->MyUnitData->Alive);
    EXPECT_TRUE(officer->MyUnitData->Alive);
    EXPECT_TRUE(officer->object().isActive());
}

// A talk may have made his death matter only now: no flag of the data says so.
TEST(Deaths, ThatAStoryWaitsForRaiseNoServant) {
    for (const bool isStory : {true, false}) {
        TestGame game("player; jeina at 0.3");
        game.add("- Bell\n    Trigger  UE = Bell.off");
        if (isStory) game.unit("jeina")->OnDeathEvent = game.get<Trigger>("Bell")->UE;
        // This is not a chance but the share of health and damage a servant gets up with, as a
        // test further down measures. Any victim without an event is raised here.
        game.player()->Current_NecroRatio = 0.5f;
        kill(game.unit("jeina"), game.player());
        EXPECT_EQ(game.unit("jeina")->Necroing, !isStory);
    }
}

TEST(Deaths, OfThePlayerRaiseNoServant) {
    TestGame game("player; witch at 0.3; raider at 1");
    const Ref<Unit> witch = game.unit("witch");
    witch->Current_NecroRatio = 0.5f;
    kill(game.player(), witch);
    EXPECT_FALSE(game.player()->Necroing);
    // Set again so that the second kill starts from the same ratio as the first. It is the
    // counter-check: this witch can raise the dead, just not the player.
    witch->Current_NecroRatio = 0.5f;
    kill(game.unit("raider"), witch);
    EXPECT_TRUE(game.unit("raider")->Necroing);
}

TEST(Deaths, OfServantsToBeCostThemWhatTheirMasterTells) {
    TestGame game("player; raider at 0.3");
    const Ref<Unit> player = game.player(), raider = game.unit("raider");
    // Read before his death, because rising changes both. At a ratio of 0.5 he comes back with
    // half of each.
    const float health = raider->Current_Max_HP, damage = raider->Current_DMG_Ratio;
    player->Current_NecroRatio = 0.5f;
    kill(raider, player);
    game.run(2);
    EXPECT_FLOAT_EQ(raider->MyUnitData->Current_HP, health * 0.5f);
    EXPECT_FLOAT_EQ(raider->Current_DMG_Ratio, damage * 0.5f);
}

// Whoever gets up to serve has not died yet: he pays nothing, keeps what he suffered, and nobody cheers.
TEST(Deaths, OfServantsToBeAreNone) {
    // Lives outside the loop because both games refer to it by its address.
    const SoundAsset cheer{"cheer", "", 1};
    for (const bool rises : {false, true}) {
        TestGame game("player; raider at 0.3");
        game.add("- Sounds\n    SoundManager\n");
        game.frame();
        SoundManager::instance->Cheer = Sound(&cheer);
        const Ref<Unit> player = game.player(), raider = game.unit("raider");
        UnitData& record = *player->MyUnitData;
        player->Current_NecroRatio = rises ? 0.5f : 0;
        // Rewards for a kill, set so that a real death shows in the player's health and water. He
        // starts at half health to leave room for it.
        player->Current_OnKill_LHP_Restore = player->Current_BountyHunter_Ratio = 0.1f;
        // So much is needed that he can't reach a new level, which would heal him and spoil the
        // comparison.
        record.Needed_EXP = 1e6f;
        record.Current_HP = player->Current_Max_HP / 2;
        raider->EXP_OnDeath = 10;
        raider->isGladiator = true;
        raider->AddBuff(Templates::find<Buff>("Basic_Bleeding"), player);
        const float experience = record.Current_EXP, health = record.Current_HP, water = record.Current_Water;
        kill(raider, player);
        EXPECT_EQ(raider->Necroing, rises);
        // A real death washes the bleeding off; whoever rises keeps it.
        EXPECT_EQ(raider->Bleeding, rises);
        EXPECT_EQ(record.Current_HP > health, !rises);
        EXPECT_EQ(record.Current_Water > water, !rises);
        EXPECT_EQ(record.Current_EXP > experience, !rises);
        EXPECT_EQ(contains(SoundManager::instance->JustPlayedList, Sound(&cheer)), !rises);
    }
}

TEST(Remains, CanBeSearchedUntilTheyAreEmpty) {
    TestGame game("player; raider at 0.2");
    const Ref<Unit> raider = game.unit("raider");
    raider->Inventory.clear();
    const Shared<Item> relic = newItem(ItemDataManager::instance->Wood);
    // The test counts on the relic surviving the loss of things at death, and finds exactly this
    // one item later.
    relic->MyPrefixClass = PrefixClass::Legendary;
    raider->Inventory.push_back(relic);
    raider->LootableCheck();
    EXPECT_FALSE(raider->Lootable);   // he lives

    kill(raider, game.player());
    // Lifted between his death and the end of the fall, so that the place of his loot box is
    // worked out while he hangs in the air.
    raider->object().setPosition(raider->position() + Vec3{0, 1, 0});
    raider->AE_DeathDone();
    EXPECT_LT(raider->LootBox->position().y, 0.3f) << "thrown into the air, he leaves his things within reach";
    const float lies = raider->LootBox->position().x;
    // The second throw hits the body after the box has been laid down. The body moves past 0.4,
    // the box stays where it was.
    raider->Launched_Into_Sky("RIGHT", 60, 160);
    game.run(2);
    EXPECT_GT(raider->position().x, 0.4f);
    EXPECT_EQ(raider->LootBox->position().x, lies) << "a blast carries off only him";
    game.run(6);
    EXPECT_TRUE(raider->Lootable);    // his body has faded; what it held is still there
    EXPECT_EQ(raider->Inventory.size(), 1u);
    EXPECT_TRUE(raider->LootBox->object().isOn());
    raider->Inventory.clear();
    // Once the last thing is taken, the check lets go of the remains: 6 seconds later both the box
    // and the body are off.
    raider->LootableCheck();
    game.run(6);
    EXPECT_FALSE(raider->LootBox->object().isOn());
    EXPECT_FALSE(raider->object().isActive());
}

// Six arrows of ten stick, and seven bolts. They go among his own things, of which luck leaves little on his body.
TEST(Remains, MayHoldWhatThePlayerHasShotIntoThem) {
    const struct { const char *weapon, *round; } bows[] = {{"WoodenBow", "WoodenArrows"}, {"WoodenCrossbow", "CrossbowBolts"}};
    for (const auto& bow : bows) {
        ArmedGame game("player; raider at 0.4");
        const Ref<Unit> player = game.player(), raider = game.unit("raider");
        // Adds up the stacks, since rounds of one kind may lie in one stack or in several.
        const auto rounds = [&] {
            int count = 0;
            for (const Shared<Item>& item : raider->Inventory)
                if (item->MyItemData->ID == bow.round) count += item->Stack;
            return count;
        };
        raider->Stop_AI();
        raider->Current_DodgeChance = 0;
        // Enough health to outlive twenty shots; a dead target would stop collecting.
        raider->MyUnitData->Current_HP = raider->Current_Max_HP = 10000;
        raider->Inventory = {newItem(game.goods(bow.round), 500)};
        const Shared<Item> gun = game.arm(player, bow.weapon, {1, 90});
        for (int shot = 0; shot < 20; ++shot) {
            // One round is put back by hand before each shot, and AmmoCheck() has to notice it
            // before Attack().
            gun->Inserted_Ammo = 1;
            player->AmmoCheck();
            player->LookAtThisUnit(raider);
            player->Attack();
            game.run(1.5);
        }
        // Of twenty shots about 12 arrows or 14 bolts would stick. Asking for more than 5 on top
        // of his 500 leaves room for bad luck and misses.
        EXPECT_GT(rounds(), 505) << bow.weapon;
    }
}

TEST(Remains, OfABeastAreAllThatItHad) {
    TestGame game("player; wolf use Wolf at 0.2");
    const Ref<Unit> wolf = game.unit("wolf");
    ItemDataManager& items = *ItemDataManager::instance;
    wolf->Inventory.clear();
    // Medkits and meat take turns, so both kinds of thing are tried. A beast keeps all twenty,
    // with no thinning out.
    for (int piece = 0; piece < 20; ++piece) wolf->Inventory.push_back(newItem(piece % 2 ? items.MedKit : items.QueryItem("FreshMeat")));
    wolf->OnDeathItemRemoval();
    EXPECT_EQ(wolf->Inventory.size(), 20u);
}

TEST(Revival, ComesToTheEssentialOnceItIsQuiet) {
    TestGame game("player; warden at 0.1 team 1; raider at 0.2");
    const Ref<Unit> warden = game.unit("warden"), raider = game.unit("raider");
    warden->isEseential = true;
    raider->Stop_AI();
    kill(warden, raider);
    // Eleven seconds with the raider close by are not enough. Only when he is moved to 3 does the
    // quiet begin, and 5.5 seconds of it bring the warden back.
    game.run(11);
    EXPECT_FALSE(warden->MyUnitData->Alive);
    raider->object().setPosition(Vec2{3, 0});
    game.run(5.5);
    EXPECT_TRUE(warden->MyUnitData->Alive);
    EXPECT_GT(warden->MyUnitData->Current_HP, 0);
}

TEST(Revival, BringsBackABodyThatFades) {
    TestGame game("player; raider at 0.2");
    const Ref<Unit> raider = game.unit("raider");
    // Without loot there is nothing to wait for, so the body starts to fade soon; after 3.5
    // seconds it must be partly see-through.
    raider->NO_LOOT = true;
    kill(raider, game.player());
    raider->AE_DeathDone();
    game.run(3.5);
    EXPECT_LT(raider->ALL_SR.front()->color.a, 1);
    raider->ReviveThisUnit(1);
    // Long enough for the old fade to end. If it were still running, he would be invisible or
    // switched off by now.
    game.run(3);
    EXPECT_TRUE(raider->MyUnitData->Alive && raider->object().isActive());
    EXPECT_EQ(raider->ALL_SR.front()->color.a, 1);
}

TEST(Revival, WashesOffWhatOneFelt) {
    TestGame game("player; tanya use Tanya at 0.3 team 1");
    Unit& player = *game.player();
    // A companion, eleven hatchets and a perk that works in combat give the player something to
    // feel.
    game.manager().Companions = {game.unit("tanya")};
    game.manager().SummonCompanion({0.3f, 0}, "tanya");
    for (int i = 0; i < 11; ++i) player.AddItem(newItem(ItemDataManager::instance->QueryItem("Hatchet")));
    player.Perks_Use = {makeShared<Perk_Use>(Perk_Use{Templates::find<Perk>("BloodLustPerk"), 5})};   // he bleeds for strength in every fight
    player.UpdateStat();
    player.Goto_Combat_State();
    const auto felt = [&] {
        std::vector<Ref<Buff>> buffs;
        for (const Shared<Buff_Use>& running : player.Buffs) buffs.push_back(running->BuffData);
        return buffs;
    };
    // Three buffs must be running before he dies, or the empty list at the end would prove
    // nothing.
    ASSERT_EQ(felt().size(), 3);
    kill(&player, game.manager().Fake_Enemy);
    player.ReviveThisUnit(1);
    EXPECT_TRUE(felt().empty());
}

TEST(Revival, GivesANemesisItsStrengthAgain) {
    TestGame game("player; grudge use Nemesis at 2");
    Unit& grudge = *game.unit("grudge");
    const auto has = [&](Ref<Buff> own) { return std::ranges::any_of(grudge.Buffs, [&](const Shared<Buff_Use>& running) { return running->BuffData == own; }); };
    kill(&grudge, game.player());
    // Death takes even its own buff away, so finding it after the revival means that it was given
    // again.
    ASSERT_FALSE(has(BuffManager::instance->Nemesis_Buff));
    grudge.ReviveThisUnit(1);
    EXPECT_TRUE(has(BuffManager::instance->Nemesis_Buff));
    EXPECT_FALSE(has(grudge.Perma_Buffz.at(0))) << "death has washed off the rest";
}

TEST(Revival, ByAGuardianAngelHappensOnce) {
    TestGame game("player; raider at 2");
    const Ref<Unit> player = game.player();
    player->Current_GNRatio = 0.4f;
    kill(player, game.unit("raider"));
    EXPECT_TRUE(player->GuardianAngelReviving);
    game.run(2.6);
    EXPECT_TRUE(player->MyUnitData->Alive);
    EXPECT_FALSE(player->GuardianAngelReviving);
    // Given again by hand, so the second death is final because the angel has already come once,
    // and not because the ratio is gone.
    player->Current_GNRatio = 0.4f;
    kill(player, game.unit("raider"));
    game.run(3);
    EXPECT_FALSE(player->MyUnitData->Alive);
}

TEST(ShortLives, OfEggsEndWithABurstAndLeaveNothing) {
    TestGame game("player; egg at 0.15 use ExplodingEgg");
    const Ref<Unit> player = game.player(), egg = game.unit("egg");
    player->Current_DodgeChance = 0;
    egg->StartLifeTimer();
    game.run(7);
    EXPECT_LT(player->MyUnitData->Current_HP, player->Current_Max_HP);
    // The egg may be destroyed or only switched off; either counts as gone.
    EXPECT_FALSE(egg && egg->object().isActive());
}

TEST(ShortLives, EndByThemselvesAndMayLeaveABlast) {
    TestGame game("player; bomb at 0.3; raider at 0.4 team 3");
    const Ref<Unit> bomb = game.unit("bomb"), raider = game.unit("raider");
    raider->Stop_AI();
    // Equal bounds take luck out of the lifetime: alive at 1.5 seconds, dead at 2.2.
    bomb->LifeTime_Min = bomb->LifeTime_Max = 2;
    bomb->OnDeathExplode = true;
    bomb->OnDeathExplode_DMG = 5;
    bomb->OnDeathExplode_Radius = 0.3f;
    bomb->StartLifeTimer();
    game.run(1.5);
    EXPECT_TRUE(bomb->MyUnitData->Alive);
    game.run(0.7);
    EXPECT_FALSE(bomb->MyUnitData->Alive);
    // Read only after the bomb's own end, so the loss below belongs to the blast started by hand.
    const float health = raider->MyUnitData->Current_HP;
    raider->Current_DodgeChance = 0;
    bomb->StartOnDeathExplode(0.5f);
    // A second call while the first still waits must not keep the blast from coming. 0.6 seconds
    // cover the delay of 0.5.
    bomb->StartOnDeathExplode(0.5f);
    game.run(0.6);
    EXPECT_LT(raider->MyUnitData->Current_HP, health);
}

}  // namespace
