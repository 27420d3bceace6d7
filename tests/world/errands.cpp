// Errands in the real program: somebody to set free, and somebody to guard.
#include "core/saves/game_data.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/collider.h"
#include "engine/sound/sound_source.h"
#include "story/bosses/hive_queen.h"
#include "story/bosses/tyranus.h"
#include "tests/support/launch_test.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/retaliation.h"
#include "world/map/world_map.h"
#include "world/quests/choices.h"
#include "world/quests/quest.h"
#include "world/triggers/trigger.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"

namespace {

// Loads a saved game before each test, so place(), game() and the managers are those of the
// running program.
struct Errands : LaunchTest {
    Errands() {
        startSavedGame();
    }
    // Whatever place the quest picks when it is added, its destination is then overwritten with
    // the Desert. That has to happen before travel(), because the scene looks at the destination
    // as it is entered.
    Ref<Quest> take(const std::string& id) {
        NodeManager::instance->Reveal_This_Map("Desert");
        QuestManager::instance->AddThisQuest(id);
        const Ref<Quest> errand = QuestManager::instance->QueryThisQuest(id);
        errand->Destination_Scene_ID = "Desert";
        travel("Desert");
        return errand;
    }
};

// From the top of what is drawn up to the arrow.
float gapBelow(Ref<Object> arrow, const Object& drawn) {
    // Starting at 0 means that something drawn wholly below y = 0 counts as reaching 0. Inactive
    // parts are passed over, so a hidden sprite can't raise the top.
    float top = 0;
    for (const Ref<SpriteRenderer>& part : drawn.allBelow<SpriteRenderer>())
        if (part->object().isActive()) top = std::max(top, part->paintedBounds().top());
    // Measures from the Arrow child and not from the marker's own origin. A negative result means
    // that the arrow hangs inside the drawing.
    return arrow->findBelow("Arrow")->position().y - top;
}

}  // namespace

TEST_F(Errands, TheArrowHangsRightOverWhatTheyAreAbout) {
    // The arrow's position is its middle, so a gap over 0.045 keeps its lower half clear, and one
    // under 0.2 keeps it close: 0.1 passes, 0.03 overlaps, 0.25 hangs too high.
    constexpr float half_an_arrow = 0.045f, near = 0.2f;
    const auto expectNear = [](float gap, const char* what) { EXPECT_TRUE(gap > half_an_arrow && gap < near) << gap << " over the " << what; };
    const auto looks = [this](const std::string& id) {
        const Ref<Quest> errand = take(id);
        QuestManager::instance->TrackThisQuest(errand);
        world.run(1);
        return errand;
    };
    // A hunted unit wears its own MyQuestMarker, while the cage and the guest are pointed out by
    // this one marker of the UI.
    const Ref<Object> shared = UIManager::instance->Quest_Marker;
    // With a single monster in the list the target can't vary from run to run.
    QuestManager::instance->QueryThisQuest("Rad3")->Possible_MonsterIDz = {"Scorpion"};
    for (const char* hunt : {"Rad1", "Rad3"}) {
        const Ref<Unit> wanted = looks(hunt)->Quest_Target_Unit;
        ASSERT_TRUE(wanted && wanted->MyQuestMarker->isActive());
        expectNear(gapBelow(wanted->MyQuestMarker, *wanted->FlipPart), hunt);
        // Each errand is failed before the next is taken, so that no earlier target gets into the
        // next measurement.
        QuestManager::instance->FailThisQuest(hunt);
    }
    looks("Rad2");
    expectNear(gapBelow(shared, *Scenes::find("ShutCage")), "cage");
    QuestManager::instance->FailThisQuest("Rad2");
    looks("Rad4");
    expectNear(gapBelow(shared, *game().CurrentVIP->FlipPart), "guest");
}

TEST_F(Errands, TheArrowHidesNobodyToWhomAQuestLeads) {
    constexpr float half_an_arrow = 0.045f;
    const Ref<Object> arrow = UIManager::instance->Quest_Marker;
    struct Lead { const char *quest, *who; };
    // These quests are tracked without having been added, and the journey goes to the destination
    // that each already has.
    for (const Lead lead : {Lead{"Tarsus6", "Cyrus"}, Lead{"Liberation", "Maru"}, Lead{"OS1", "Guardian"}}) {
        const Ref<Quest> quest = QuestManager::instance->QueryThisQuest(lead.quest);
        travel(quest->Destination_Scene_ID);
        QuestManager::instance->TrackThisQuest(quest);
        world.run(1);
        const Ref<Unit> there = place().GetActorViaID(lead.who);
        ASSERT_TRUE(there && arrow->isActive()) << lead.who;
        EXPECT_GT(gapBelow(arrow, *there->FlipPart), half_an_arrow) << lead.who;
        // Clearing the head isn't enough when a mark hangs above it. If the mark isn't showing,
        // its parts are skipped and the gap is simply the arrow's height over y = 0.
        EXPECT_GT(gapBelow(arrow, *there->Talkable_ExclamationMark), half_an_arrow) << "the mark over " << lead.who;
    }

    const Ref<Quest> flower = QuestManager::instance->QueryThisQuest("Tarsus7");
    travel(flower->Destination_Scene_ID);
    QuestManager::instance->TrackThisQuest(flower);
    // The quest is tracked before he is summoned, so the arrow already hangs there and has to
    // clear somebody who appears beneath it later.
    Scenes::find("TyranusFlowerScript")->get<TyranusFlowerScript>()->SummonTyranus();
    EXPECT_TRUE(place().Active_Units.back()->HasBirthAnimation) << "it grows out of the basin";
    // The gap is taken after the birth animation has had time to run, since he is not drawn at his
    // full height from the start.
    world.run(2.5);
    EXPECT_GT(gapBelow(arrow, *place().Active_Units.back()->FlipPart), half_an_arrow) << "who rises where it has led";
}

TEST_F(Errands, TheGuardianWakesWithACryBeforeHeStrikes) {
    travel("Scene13_Control");
    const Ref<Unit> guardian = place().GetActorViaID("Guardian");
    const Ref<Object> cry = guardian->object().findBelow("WakingCry");
    world.run(1);
    EXPECT_FALSE(cry->isOn());
    // The cry has to come while the talk is still open. The fight waits for EndConversation and
    // then gets three seconds to begin.
    Scenes::find("GuardianErrand")->get<Conversation>()->StartThisConv();
    world.run(0.1);
    EXPECT_TRUE(cry->isOn());
    UIManager::instance->EndConversation();
    world.run(3);
    EXPECT_TRUE(guardian->InCombat && !guardian->DoingCustomAnim) << "and comes";
}

TEST_F(Errands, NoArrowHangsInTheGuardianWhileHeIsFought) {
    travel("Scene13_Control");
    QuestManager::instance->AddThisQuest("OS1");
    const Ref<Object> arrow = UIManager::instance->Quest_Marker;
    EXPECT_TRUE(arrow->isActive()) << "he sleeps";
    // Nothing switches the arrow on again between the rounds, so the second one shows that it is
    // still away after GuardianAwake, not that this talk hides it.
    for (const char* rises : {"GuardianErrand", "GuardianAwake"}) {
        Scenes::find(rises)->get<Conversation>()->StartThisConv();
        UIManager::instance->EndConversation();
        EXPECT_FALSE(arrow->isActive()) << rises;
    }
}

TEST_F(Errands, TheArrowShowsTheWayOnceItOpens) {
    travel("Scene16_KingsRoad");
    QuestManager::instance->AddThisQuest("Threat");
    // Fires the end of the talk directly, so only what hangs on that event is tried.
    Scenes::find("HeraldReads")->get<Conversation>()->OnEndEvent.invoke();
    const Ref<Object> arrow = UIManager::instance->Quest_Marker;
    EXPECT_TRUE(arrow->isActive()) << "five minutes are left";
    EXPECT_NEAR(arrow->position().x, Scenes::find("RoadToCourt")->position().x, 0.01f);

    travel("Scene36_Hive");
    QuestManager::instance->TrackThisQuest(QuestManager::instance->QueryThisQuest("ThirdPyramid4"));
    const Ref<HiveScript> hive = Scenes::findAll<HiveScript>().front();
    // No frame runs between this call and the check, so the repair itself has to move the arrow to
    // the lift.
    hive->Generator_Repaired();
    EXPECT_NEAR(arrow->position().x, hive->ElevPortal->position().x, 0.01f) << "there is light: the lift runs";
}

TEST_F(Errands, TheArrowGoesOutOnceTheBillHasBeenRead) {
    travel("Scene05_Vaviziduz");
    const Ref<Quest> bill = QuestManager::instance->QueryThisQuest("Retaliation");
    QuestManager::instance->TrackThisQuest(bill);
    const Ref<Object> arrow = UIManager::instance->Quest_Marker;
    EXPECT_TRUE(arrow->isActive()) << "she waits there with it";
    // Adding the follow-up puts the arrow out within the call, and tracking the bill again in this
    // scene must not light it.
    QuestManager::instance->AddThisQuest("Retaliation-Weapon");
    EXPECT_FALSE(arrow->isActive());
    QuestManager::instance->TrackThisQuest(bill);   // as after each talk
    EXPECT_FALSE(arrow->isActive());
    // What the bill points at depends on the scene: nothing more in Vaviziduz, but DunesToTown in
    // the Desert.
    travel("Desert");
    EXPECT_TRUE(arrow->isActive()) << "the war begins at home";
    EXPECT_NEAR(arrow->position().x, Scenes::find("DunesToTown")->position().x, 0.01f);
}

TEST_F(Errands, ACageIsOpenedWhereTheErrandLeads) {
    const Ref<Quest> errand = take("Rad2");
    ASSERT_TRUE(errand->Activated);
    const std::vector<Ref<Cage_Simple>> cages = Scenes::findAll<Cage_Simple>();
    ASSERT_EQ(cages.size(), 1u);
    // The sound is looked for before a frame has run, so Release itself must start it, while the
    // errand gets half a second to end.
    cages.front()->Release();
    EXPECT_TRUE(std::ranges::any_of(Scenes::findAll<SoundSource>(), [](Ref<SoundSource> one) { return one->clip.name() == "cage_opens"; })) << "one hears it";
    world.run(0.5);
    EXPECT_FALSE(errand->Activated) << "it is done";
    // Empty entries are passed over before their object is touched. The player is asked for at
    // each call, so the count still holds after a journey has changed the scene.
    const auto company = [] { return std::ranges::count_if(thePlayer()->PrisonersToRelease, [](Ref<Unit> one) { return one && one->object().isActive(); }); };
    EXPECT_EQ(company(), 2);
    game().Save(false);   // as every journey does
    travel("HOME");
    travel("Desert");
    EXPECT_EQ(company(), 2) << "they wait where he left them";
}

TEST_F(Errands, TheGuestIsFetchedWhenHisTimeIsOver) {
    take("Rad4");
    ASSERT_TRUE(game().CurrentVIP);
    EXPECT_FLOAT_EQ(game().CurrentVIP->Current_DMGTaken_Ratio, 0.5f) << "he lasts until somebody comes to his help";
    const Ref<Object> arrow = UIManager::instance->Quest_Marker;
    EXPECT_TRUE(arrow->isOn() && arrow->position().x == game().CurrentVIP->position().x) << "one sees where he waits";
    // The command says what happens when the time is up, and the 2 seconds run out within the 2.5
    // that are played below.
    game().SetTimerCommand("VIP_Secured");
    game().StartTimer(2);
    game().AttackVIP();
    world.run(2.5);
    EXPECT_FALSE(game().AttackVIP_Running);
    EXPECT_TRUE(game().PlayerIsTalking) << "he says goodbye";
    EXPECT_GT(std::abs(thePlayer()->position().x - game().CurrentVIP->position().x), 0.2f) << "one sees both of them";
}

TEST_F(Errands, TheGuestWaitsWhileTheKingsHourglassRuns) {
    take("Rad4");
    Conversation& offer = *game().VIP_Conv;
    // Takes what the first answer of the offer is wired to do, so the game's own wiring can be
    // invoked twice without clicking through the talk.
    const EventList agree = offer.object().findBelow("Answers")->get<OptionV2>()->Choices.front()->Event;
    // There is one timer with one command. While the king's runs, agreeing may neither begin the
    // attack nor overwrite VOK_TimeUp.
    game().SetTimerCommand("VOK_TimeUp");
    game().StartTimer(300);
    agree.invoke();
    EXPECT_FALSE(game().AttackVIP_Running);
    EXPECT_EQ(game().Current_TimerCommand, "VOK_TimeUp");
    EXPECT_TRUE(game().PlayerIsTalking) << "he says why";
    UIManager::instance->EndConversation();
    // With the other clock stopped the same answer works, which shows that the clock alone had
    // held it back.
    game().StopTimer();
    agree.invoke();
    EXPECT_TRUE(game().AttackVIP_Running);
    EXPECT_EQ(game().Current_TimerCommand, "VIP_Secured");
}

TEST_F(Errands, NobodyLightsThePowderCartWhileTheGuestIsWaiting) {
    take("Rad4");
    world.add("- Cart\n    RetaliationWeaponScripter\n");
    const auto light = [this] { world.get<RetaliationWeaponScripter>("Cart")->StartTimer(); };
    game().SetTimerCommand("VIP_Secured");
    game().StartTimer(60);
    game().AttackVIP();
    light();
    EXPECT_EQ(game().Current_TimerCommand, "VIP_Secured");
    // Of 60 seconds none has been played, so more than 50 left shows that the refused cart hasn't
    // cut the guest's time short.
    EXPECT_GT(game().CurrentTimer, 50);
    // Failing the errand frees the clock, and the same call now takes it.
    game().VIP_Quest_Failed();
    light();
    EXPECT_EQ(game().Current_TimerCommand, "StartTruckBoomCine");
}

TEST_F(Errands, TheKingsHeraldWaitsUntilTheGuestHasBeenFetched) {
    take("Rad4");
    // The trigger's event switches off its own object, so a Herald that is still on is one that
    // hasn't fired.
    world.add("- Herald\n    Trigger  OnlyInPiece = true, UE = Herald.off\n");
    game().SetTimerCommand("VIP_Secured");
    game().StartTimer(60);
    game().AttackVIP();
    // Called once, during the attack. The check goes on waiting by itself, since nothing calls it
    // again before the trigger fires below.
    world.get<Trigger>("Herald")->CombatCheck();
    world.run(3);
    EXPECT_TRUE(world.object("Herald")->isOn()) << "there is one clock: his would take the guest's";
    game().VIP_Quest_Failed();
    // Combat would hold this trigger back as well, so it is cleared to leave the guest's clock as
    // the thing under test.
    thePlayer()->InCombat = false;
    world.run(3);
    EXPECT_FALSE(world.object("Herald")->isOn());
}

TEST_F(Errands, MushroomsShowWhereOneIsSentForThem) {
    // Goes through place() at each call, because a journey brings a new scene with its own patch.
    const auto patchShows = [this] { return place().object().findBelow("Patch")->isOn(); };
    const Ref<Quest> errand = take("Rad5");
    EXPECT_TRUE(patchShows());
    // The errand stays active and the scene is the same on return; only the destination differs,
    // so that alone must hide the patch.
    errand->Destination_Scene_ID = "Scene34_DoomPlains";
    travel("Desert");
    EXPECT_FALSE(patchShows()) << "nobody is done with the errand at the first corner";
}

// Whoever leaves him behind has lost him, and no countdown follows the player about.
TEST_F(Errands, TheGuestIsLostWhenHeIsLeftBehind) {
    const Ref<Quest> errand = take("Rad4");
    ASSERT_TRUE(game().CurrentVIP);
    game().SetTimerCommand("VIP_Secured");
    game().StartTimer(90);
    game().AttackVIP();
    // Two of the 90 seconds are run in all, so the stop has to come from leaving him. A timer that
    // outlived the visit would call VIP_Secured with no guest there.
    world.run(1);
    game().Save(false);   // as every journey does
    travel("HOME");
    world.run(1);
    EXPECT_FALSE(game().AttackVIP_Running);
    EXPECT_FALSE(game().TimerRunning);
    EXPECT_FALSE(errand->Activated);
}

// She comes with the way to the mountain as soon as Jennifer has been met and nobody waits for the player elsewhere.
TEST_F(Errands, ZovadeWaitsUntilTheyAreDone) {
    game().myData->VaviziduzLiberated = true;
    NodeManager::instance->Reveal_This_Map("Desert");
    travel("Scene05_Vaviziduz");
    ASSERT_FALSE(game().PlayerIsTalking);
    game().myData->Player_Met_Jennifer = true;
    // The town is free and Jennifer has been met, so ten quiet seconds show that the open errand
    // is what holds Zovade back.
    QuestManager::instance->AddThisQuest("Rad5");
    world.run(10);
    EXPECT_FALSE(game().PlayerIsTalking);
    QuestManager::instance->CompleteThisQuest("Rad5");
    // Clears what the completion has set going, so that it can't stand in the way of her talk.
    game().FlushALLQuest();
    wait([] { return GameManager::instance->PlayerIsTalking; });
    EXPECT_EQ(UIManager::instance->Current_Conv->name(), "ZovadeHasAnAddress");
}

TEST_F(Errands, AFreeTownLooksAfterWhoeverFreedIt) {
    // Arrives in town with 1 point of health and returns what he has then. The save comes before
    // the journey so that both the wound and the state of the town are carried along.
    const auto comesHurt = [this](bool free) {
        game().myData->VaviziduzLiberated = free;
        thePlayer()->MyUnitData->Current_HP = 1;
        game().Save(false);
        travel("Scene05_Vaviziduz");
        return thePlayer()->MyUnitData->Current_HP;
    };
    EXPECT_EQ(comesHurt(false), 1);
    // He has to leave first, so that the second call is an arrival and not a stay in the same
    // town.
    travel("Scene04_Relay");
    EXPECT_EQ(comesHurt(true), thePlayer()->Current_Max_HP);
}
