// Enemies of the story who get up again, and what their falls set off.
#include "core/saves/game_data.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "items/item.h"
#include "items/item_data.h"
#include "story/arenas/missile.h"
#include "story/bosses/king.h"
#include "story/helpers/staging.h"
#include "story/quests/open_sesame.h"
#include "story/scenes/bar_fight.h"
#include "story/scenes/deep_lift.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "world/environment/door.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

// Handed to scriptNext as the coming draw. It is one short of ten million, the opposite end from
// the 1 with which the kicked missile goes off.
constexpr double no_chance = 9999999;   // of ten million

// Puts a unit down without dealing a blow: health is written below zero by hand, and DeathCheck is
// then called directly, because changing the number alone runs no death logic. The player and the
// unit's own position are passed along as the circumstances.
void fell(Unit& one) {
    one.MyUnitData->Current_HP = -1;
    one.DeathCheck(thePlayer(), one.position().xy(), DamageSort::Melee, Melee_Special_Type::None);
}

}  // namespace

// Takes the guardian through both falls. The first ends in a talk and full health with the gate
// still off, the second turns the gate on. The rest checks that the code is handed over later, and
// no more than once.
TEST(Guardian, WakesTwiceAndLeavesOneWord) {
    ScreenGame game("player; giant at 2 team 10");
    game.addTalks({"Words1", "Words2"});
    game.addQuests({"OS1"});
    game.add(R"(
        - Way  off
        - Loot
        - Fired  off
        - Script
            OCC_AfterLoad_GiveCode  Guardian = giant, Code = CommandCode, TheTrigger = Fired, GuardianLootBox = Loot, GATE = Way, ReinforcementConv = Words1
                TrueOnDeathEvent = Script.GuardianTrueOnDeathEvent
    )");
    game.frame();
    OCC_AfterLoad_GiveCode& script = *game.get<OCC_AfterLoad_GiveCode>("Script");
    Unit& giant = *game.unit("giant");
    // The flag has to stand before the fall, since this is the fall he gets up from. The script's
    // handler is called by hand right afterwards, as the scene text wires up just the final death.
    giant.isEseential = true;
    fell(giant);
    script.GuardianOnDeathEvent();
    game.ui().EndConversation();
    EXPECT_EQ(giant.MyUnitData->Current_HP, giant.Current_Max_HP);
    EXPECT_FALSE(game.object("Way")->isOn());
    // The second fall is announced through the event alone, with no damage done, so what turns the
    // gate on is the script's answer to OnDeathEvent.
    giant.OnDeathEvent.invoke();
    EXPECT_TRUE(game.object("Way")->isOn());

    // whoever left without it has it at the next visit, once
    giant.MyUnitData->Alive = false;
    // Counts the matching items instead of looking for one, so that a second copy handed out by a
    // repeated Check would show up as 2.
    const auto count = [&] {
        return std::ranges::count_if(game.player()->Inventory, [](const Shared<Item>& item) { return item->MyItemData->ID == "CommandCode"; });
    };
    // One Check runs before the quest exists and one after it was added. Together they must leave
    // a single code in the bag.
    script.Check();
    QuestManager::instance->AddThisQuest("OS1");
    script.Check();
    EXPECT_EQ(count(), 1);
    game.run(3);
    EXPECT_TRUE(QuestManager::instance->QueryThisQuest("OS1")->Completed) << "nobody is sent after what he has";
}

// The last blow of a dying player, or his companion, may fell somebody who has something to say.
TEST(TheFallen, HearWhatIsSaidOnceTheyStandAgain) {
    // Two talks are started while the player is dead. They must wait, and then come one at a time
    // in the order in which they were started.
    ScreenGame game;
    game.addTalks({"First", "Second"});
    // A reference into the player's own data, so the assignments below kill and revive him without
    // any death or rising being played.
    bool& lives = game.player()->MyUnitData->Alive;
    lives = false;
    for (const char* talk : {"First", "Second"}) game.get<Conversation>(talk)->StartThisConv();
    game.run(1);
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    lives = true;
    // A tenth of a second is enough for the next talk to open, first after he revives and then
    // after the talk before it was closed. If the two were swapped or one were lost, Current_Conv
    // would differ.
    for (const char* talk : {"First", "Second"}) {
        game.run(0.1);
        EXPECT_TRUE(game.manager().PlayerIsTalking);
        EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>(talk));
        game.ui().EndConversation();
    }
    // With both talks heard, another second shows that neither is opened again.
    game.run(1);
    EXPECT_FALSE(game.manager().PlayerIsTalking);
}

TEST(King, PrisonersRunOrFallAndThenComesHisOffer) {
    // Plays the scaffold twice in one game: first the prisoners are let go, then the shooting
    // starts and the executioner falls. Either way a talk has to open at the end.
    ScreenGame game("player; king at 2; baker at 1 team 1; clerk at 1.2 team 1; boy at 1.4 team 1; hangman at 1.6");
    game.addTalks({"Words1", "Words2"});
    game.add(R"(
        - Away  at -3 0
        - Script
            KingScript  THE_KING = king, Prisoner1 = baker, Prisoner2 = clerk, Prisoner3 = boy, Executioner = hangman, Run_Point = Away, TheOffer = Words1
    )");
    KingScript& script = *game.get<KingScript>("Script");
    // An empty place among the three must be stepped over by ALL_Runaway, and it must not keep the
    // offer from coming.
    script.Prisoner1 = nullptr;   // he has been freed before
    const float before = game.player()->MyUnitData->Current_EXP;
    script.ALL_Runaway();
    EXPECT_TRUE(game.manager().myData->PlayerChoice05_Saved_TownFolks);
    EXPECT_NE(game.player()->MyUnitData->Current_EXP, before);
    game.run(3.5);
    ASSERT_TRUE(game.manager().PlayerIsTalking) << "the offer comes though one place was empty";
    game.ui().EndConversation();
    // The clerk needs time to get to Away at -3. Having got there he is switched off, not merely
    // left standing out of sight.
    game.run(8);
    EXPECT_FALSE(game.unit("clerk")->object().isActive());

    // The places are turned round for the second half: the baker, who was left out of the flight,
    // is now the one prisoner, and the other two places are empty.
    script.Prisoner2 = script.Prisoner3 = nullptr;
    script.Prisoner1 = game.unit("baker");
    script.ReadyThePrisoners();
    script.StartShooting();
    fell(*game.unit("hangman"));   // nothing else would tell the end
    game.run(19);
    EXPECT_TRUE(game.manager().PlayerIsTalking);
}

TEST(King, WhoeverComesTooLateFindsNobodyOnTheScaffold) {
    ScreenGame game("player; king at 9; baker at 1 team 1; clerk at 1.2 team 1");
    game.addQuests({"Threat2"});
    game.add(R"(
        - Script
            KingScript  THE_KING = king, Prisoner1 = baker, Prisoner2 = clerk
        - TooLate
            ComesWithQuest  Quest_ID = Threat2, Deed = VOK_Player_Did_Not_Make_It_InTime, UE = Script.ALL_GONE
    )");
    game.frame();
    QuestManager::instance->AddThisQuest("Threat2");
    // The timely case goes first, because the late one switches the prisoners off and they would
    // be missing from a later round. Install runs before Check each time, so the quest's event
    // acts on a scaffold that has been set up.
    for (const bool isLate : {false, true}) {
        game.manager().myData->VOK_Player_Did_Not_Make_It_InTime = isLate;
        game.get<KingScript>("Script")->Install();
        game.get<ComesWithQuest>("TooLate")->Check();
        // Active must be the opposite of late: with isLate false both prisoners are there, with
        // true both are gone. The king stays in either case.
        for (const char* prisoner : {"baker", "clerk"}) EXPECT_NE(game.unit(prisoner)->object().isActive(), isLate) << prisoner;
        EXPECT_TRUE(game.unit("king")->object().isActive());
    }
}

// The offer itself is the talk about another knee. After KneelForAll it must be passed over: the
// talk on screen is the allies' one, and the alliance is already recorded.
TEST(King, AsksNobodyForASecondKnee) {
    ScreenGame game("player; king at 2; baker at 1 team 1; hangman at 1.6");
    game.addTalks({"AnotherKnee", "Friends"});
    game.add(R"(
        - Away  at -3 0
        - Script
            KingScript  THE_KING = king, Prisoner1 = baker, Executioner = hangman, Run_Point = Away, TheOffer = AnotherKnee, ALLY_CONV = Friends
    )");
    game.get<KingScript>("Script")->KneelForAll();
    game.run(4);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Friends"));
    EXPECT_TRUE(game.manager().myData->PlayerChoice04_ALLY_WITH_KING);
}

TEST(King, HisExecutionerMindsOnlyThePrisoners) {
    ScreenGame game("player; king at 9; baker at 3 team 1; hangman at 0.5");
    game.add(R"(
        - Script
            KingScript  THE_KING = king, Prisoner1 = baker, Executioner = hangman
    )");
    KingScript& script = *game.get<KingScript>("Script");
    const float before = game.player()->MyUnitData->Current_HP;
    // Both get an AI that fights of its own accord, and it is rebooted so that the change takes
    // hold. Without this their standing still would prove nothing.
    for (const char* name : {"baker", "hangman"}) {
        game.unit(name)->MyAI = AI::Zombie;
        game.unit(name)->Reboot_AI();
    }
    // Both are given the wrong target before the script takes over, so ReadyThePrisoners and
    // StartShooting have to prevail over orders already given. The hangman is placed at 0.5, much
    // nearer the player than the baker at 3.
    game.unit("baker")->AttackThisUnit(game.unit("hangman"));
    game.unit("hangman")->AttackPlayer();
    script.ReadyThePrisoners();
    script.StartShooting();
    game.run(12);
    EXPECT_EQ(game.player()->MyUnitData->Current_HP, before);
    EXPECT_FLOAT_EQ(game.unit("baker")->position().x, 3) << "who stands on a scaffold doesn't brawl";
}

// The place has him wait at his block at each visit, out of everybody's reach.
TEST(King, WhoeverHasRunFromHisExecutionerCanFightHimAtTheNextVisit) {
    ScreenGame game("player; king at 9; hangman at 3");
    game.add(R"(
        - Script
            KingScript  THE_KING = king, Executioner = hangman
    )");
    Unit& hangman = *game.unit("hangman");
    // Sets both flags at once, the state in which he waits at his block. Install has to clear
    // both, or he could be hit but not walk, or the other way round.
    hangman.isGhost = hangman.Can_Not_Move = true;
    game.get<KingScript>("Script")->Install();
    EXPECT_TRUE(hangman.isGhost) << "they haven't met yet";

    // The king's death is what tells Install that the meeting is over. The same call that left the
    // hangman a ghost before must now release him.
    game.unit("king")->MyUnitData->Alive = false;
    game.get<KingScript>("Script")->Install();
    EXPECT_FALSE(hangman.isGhost);
    EXPECT_FALSE(hangman.Can_Not_Move);

    // The king is still dead here, so the team is what makes the difference: on team 1 the hangman
    // stays a ghost.
    hangman.isGhost = true;
    hangman.MyUnitData->Team = 1;   // a friend's, who fell in the war
    game.get<KingScript>("Script")->Install();
    EXPECT_TRUE(hangman.isGhost);
}

// Follows the leader from his talk through the fight and his one rising to a later visit, at which
// Install must not offer the fight again.
TEST(BarFight, TheLeaderGetsUpOnceAndThenItIsQuietForGood) {
    ScreenGame game("player; boss at 1 team 1; friend at 1.3 team 1");
    game.addTalks({"Words1", "Words2"});
    game.add(R"(
        - Script
            BarFightScript  Bullies = [boss, friend], FightConv = Words1, ReinforcementConv = Words2, HasReinforcement = true, UE = Script.CallReinforcement
    )");
    BarFightScript& bar = *game.get<BarFightScript>("Script");
    Unit& boss = *game.unit("boss");
    bar.Install();
    EXPECT_EQ(boss.Basic_Talk, game.get<Conversation>("Words1"));
    bar.StartFight();
    EXPECT_EQ(boss.MyUnitData->Team, 2);
    // The first fall is given as a bare event. Once the reinforcement talk is closed he is no
    // longer essential, so the next fall can be his last.
    boss.OnDeathEvent.invoke();
    game.ui().EndConversation();
    EXPECT_FALSE(boss.isEseential);
    // The talk is emptied by hand first. Otherwise the one left from the first Install would still
    // be there, and the last check could not tell it from a new one.
    boss.Basic_Talk = nullptr;
    boss.MyUnitData->Alive = false;
    bar.Install();
    EXPECT_FALSE(boss.Basic_Talk);
}

TEST(King, HisWolvesHowlAndComeWhereverHeFights) {
    ScreenGame game("player; king at 1 team 2");
    game.add(R"(
        - Here  at 4 0
        - There  at 5 0
        - Script
            KingScript  THE_KING = king, Wolf_Nero = Nero, Wolf_Caligula = Caligula, SummonPosition1 = Here, SummonPosition2 = There
    )");
    KingScript& script = *game.get<KingScript>("Script");
    script.Summon_WolfBois();
    game.run(2);
    // Both wolves are expected in the same state, NeroHowl, although they come from two different
    // templates.
    for (const Ref<Unit>& wolf : {script.NewUnit, script.NewUnit2}) EXPECT_EQ(wolf->MyAnimator->playing().state, "NeroHowl");
    game.run(8);
    // The two summoning marks lie at 4 and 5, so an x below 2 means that each wolf has come over
    // to where the king stands.
    for (const Ref<Unit>& wolf : {script.NewUnit, script.NewUnit2}) EXPECT_LT(wolf->position().x, 2);
}

// Cuts a wire three times without setting the missile off, then rigs it and sees that it waits for
// somebody to come near.
TEST(Missile, OffersAThirdWireButNoFourth) {
    ScreenGame game;
    game.add(R"(
        - Dud  at 3 0
            MissileInteractionScript  Interaction = Wires, MissileImageToLaunch = Hull, EXP_Object = Crater, WarningEffect = Lamp
            - Wires
            - Hull
            - Crater  off
            - Lamp  off
    )");
    MissileInteractionScript& missile = *game.get<MissileInteractionScript>("Dud");
    for (int success = 1; success <= 3; ++success) {
        // Sets the story's own permission and keeps it for comparison: true, false, true over the
        // three rounds. The second round shows that the missile doesn't grant saving where the
        // story had forbidden it.
        const bool isAllowed = game.manager().CanSave = success != 2;
        // Laid down anew before each cut, so that no round is left to real chance.
        engine::Random::scriptNext({no_chance});
        missile.Cut_Red();
        EXPECT_FALSE(game.object("Wires")->isOn());
        EXPECT_FALSE(game.manager().CheckCanSave()) << "he would lose what is behind it";
        game.run(1.6);
        EXPECT_EQ(game.manager().CheckCanSave(), isAllowed) << "the story's word stands";
        // The wires come back after the first and second success and stay off after the third.
        EXPECT_EQ(game.object("Wires")->isOn(), success < 3) << success;
        // The announcement is put away by hand, so that the next round starts without it.
        game.ui().ItemGainPopUp->setOn(false);
    }
    EXPECT_GE(game.player()->Inventory.back()->Stack, 15) << "what is announced is in the bag";
    missile.Rig_To_GoBoom();
    game.run(4);
    // Four seconds after rigging nothing has gone off, though the player is in the scene.
    EXPECT_FALSE(game.object("Crater")->isOn());
    missile.object().setOn(false);   // he leaves, and comes back
    missile.object().setOn(true);
    // Switching the object off breaks off what it was waiting for, so the watch has to be taken up
    // again. The raider then appears 0.05 from the missile and sets it off.
    missile.KeepTicking();
    game.enter("raider at 3.05");
    game.run(2);
    EXPECT_TRUE(game.object("Crater")->isOn());
}

TEST(Missile, IsHeardWhenItGoesOff) {
    ScreenGame game;
    game.add("- Dud  use Dud  at 3 0");
    engine::Random::scriptNext({1});
    game.get<MissileInteractionScript>("Dud")->Kick();
    // Collected after the kick, from the missile and what hangs below it, so it doesn't matter
    // which source carries the sound as long as one is playing.
    const std::vector<Ref<SoundSource>> sounds = game.object("Dud")->allBelow<SoundSource>();
    EXPECT_TRUE(std::ranges::any_of(sounds, [](Ref<SoundSource> sound) { return sound->isPlaying(); }));
}
