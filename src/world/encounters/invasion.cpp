// The war for the town, from the first shot to the last good-bye. Talks stand between the waves; their events call the next one.
#include "world/encounters/invasion.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr const char* war_quest = "Retaliation-WAR";
constexpr float music_volume = 2;

constexpr double between_looks = 2, breath_after_the_last = 3;   // seconds
constexpr double before_the_farewells = 1.5, between_farewells = 1.5, before_they_go = 2.5;
constexpr float commanders_second_life = 0.5f;                   // of his health

constexpr float beside_the_king = 0.1f;

void put(const Ref<Unit>& unit, const Ref<Object>& place) {
    // A missing unit is ignored, so callers needn't ask whether there is a companion or whether an
    // ally ever came.
    if (unit) unit->object().setPosition(place->position());
}

void putCompanion(const Ref<Object>& place) { put(thePlayer()->Current_Companion, place); }

// An ally comes under the name by which the talks know him, and can fall here for good.
Ref<Unit> callAlly(const Ref<Unit>& kind, const Ref<Object>& place, const char* name) {
    const Ref<Unit> ally = GameManager::instance->SummonUnit(kind, place->position().xy(), thePlayer());
    if (!ally) return nullptr;
    ally->MyUnitData->Unique_ID = name;
    ally->isGhost = ally->isEseential = false;
    return ally;
}

// Whoever fell is forgotten.
bool hasLived(Ref<Unit>& ally) {
    // The reference is to the member itself. Clearing it for the fallen lets the later steps of
    // the ending test the pointer alone.
    if (!ally) return false;
    if (ally->MyUnitData->Alive) {
        ally->Master_To_Defend = nullptr;
        return true;
    }
    ally = nullptr;
    return false;
}

auto isBeaten(const std::vector<Ref<Unit>>& wave) {
    // The wave is captured by reference and looked at every two seconds, so it has to be a list
    // that outlives the wait, such as CreatedForce, and not a local one.
    return until([&wave] { return areBeaten(wave); }, seconds(between_looks));
}

auto playerIsSilent() {
    return until([] { return !GameManager::instance->PlayerIsTalking; }, seconds(between_farewells));
}

}  // namespace

// A war that a save interrupted begins anew.
void Retaliation_Invasion::Check() {
    GameManager& game = *GameManager::instance;
    SceneLoader& scene = *SceneLoader::instance;
    const GameData& data = *game.myData;
    // There is no war until the player has struck at least one of the three blows.
    if (!data.PlayerTactic_Destroyed_Weapon && !data.PlayerTactic_Destroyed_Food && !data.PlayerTactic_Destroyed_Commander) return;
    const Ref<Quest> war = QuestManager::instance->QueryThisQuest(war_quest);
    // Invasion_On_Going, set at the end of this method, keeps a second call from setting the scene
    // again while the war is running.
    if (!war || war->Completed || scene.Invasion_On_Going) return;

    scene.Can_Not_Use_Fast_Travel = true;
    put(thePlayer(), StartPos);
    game.SummonZovade(InvasionStartConv, StartPos->position(), false);
    for (const Ref<Object>& one : GOs_To_Enable) one->setOn(true);
    for (const Ref<Object>& one : GOs_To_Disable) one->setOn(false);
    putCompanion(ComapnionPos);
    // Later waves only add to this list, so mortars from an earlier attempt have to be dropped
    // here.
    Mortars.clear();
    SoundManager::instance->PlayThisMusic_ViaChangingSceneMusic(StartMusic, music_volume);
    scene.Invasion_On_Going = true;
}

// --- the first wave

void Retaliation_Invasion::StartFirstInvasion() {
    // When the war begins anew the quest may already be active, and then it isn't added again.
    if (!QuestManager::instance->QueryThisQuest(war_quest)->Activated) QuestManager::instance->AddThisQuest(war_quest);
    // Orders go to the units in CreatedForce, so the wave must have been summoned before this is
    // called.
    AttackPlayer();
    DisableCommander();
    Invasion_Loop1();
}

Routine Retaliation_Invasion::Invasion_Loop1() {
    co_await isBeaten(CreatedForce);
    EnableCommander();
    SecondArmyConv->StartThisConv();
    putCompanion(ComapnionPos);
}

// --- the second: mortars, and an officer who has changed sides

void Retaliation_Invasion::StartSecondInvasion() {
    AttackPlayer();
    Invasion_Loop2();
    DisableCommander();
    if (!soFar().PlayerChoice07_RecruitedGSUOfficer) return;
    // This has to come after the switch-off above, or he would be hidden during the officer's
    // talk. Invasion_Loop2 takes him away again once the talk is over.
    EnableCommander();
    Officer = callAlly(Officer_OB, ReinfocementPos1, "변절자");
    Hidden_Officer->StartThisConv();
}

// The commander stays for what the officer has to say to him.
Routine Retaliation_Invasion::Invasion_Loop2() {
    GameManager& game = *GameManager::instance;
    do {
        // He disappears at the first look that finds the player silent, so up to two seconds after
        // the talk ends.
        if (!game.PlayerIsTalking) DisableCommander();
        co_await seconds(between_looks);
    } while (!areBeaten(CreatedForce));
    EnableCommander();
    ThirdArmyConv->StartThisConv();
    putCompanion(ComapnionPos);
    // Officer is empty if he was never recruited, and put then does nothing.
    put(Officer, ComapnionPos);
}

// --- the third: the commander himself, and the king, whose sixty per cent are at stake

void Retaliation_Invasion::StartThirdInvasion() {
    SupremeCommander->DE_Ghostfy();
    // He joins the list before the orders are given, so that he attacks with the others and the
    // wave isn't beaten until he is.
    CreatedForce.push_back(SupremeCommander);
    AttackPlayer();
    if (soFar().PlayerChoice04_ALLY_WITH_KING) CallTheKing();
    Invasion_Loop3();
}

void Retaliation_Invasion::CallTheKing() {
    GameManager& game = *GameManager::instance;
    std::vector<Ref<Unit>> court;
    BobbyB = callAlly(BobbyB_OB, ReinfocementPos2, "바비B");
    // Remembered separately because BobbyB is empty both when he never came and after he has
    // fallen. Only with this flag does FinalConvf take his absence for a death.
    KingHasCome = static_cast<bool>(BobbyB);
    if (BobbyB) court.push_back(BobbyB);
    // One raider stands 0.1 to each side of the king and has him as master.
    for (const float side : {beside_the_king, -beside_the_king}) {
        const Vec2 place = ReinfocementPos2->position().xy() + Vec2{side, 0};
        const Ref<Unit> raider = game.SummonUnit(Raider, place, BobbyB);
        if (!raider) continue;
        raider->LookAt("LEFT");
        court.push_back(raider);
    }
    // The commander is captured by value, as the callback can run after this method has returned.
    whenReady(*this, court, [enemy = SupremeCommander](Ref<Unit> unit) { sendAgainst(unit, enemy); });
    Hidden_KINGS_ARRIVAL->StartThisConv();
}

Routine Retaliation_Invasion::Invasion_Loop3() {
    co_await isBeaten(CreatedForce);
    // He is brought back with half his health before the talk, since the final wave needs him
    // again.
    SupremeCommander->ReviveThisUnit(commanders_second_life);
    FinalInvasionConv->StartThisConv();
}

// --- the last: the war machine, and a commander who can die

void Retaliation_Invasion::StartFinalInvasion() {
    AttackPlayer();
    // From here on his defeat is final: no later step revives him.
    SupremeCommander->isEseential = false;
    Invasion_Loop_Fin();
}

Routine Retaliation_Invasion::Invasion_Loop_Fin() {
    co_await isBeaten(CreatedForce);
    // Mortars aren't part of CreatedForce, so a beaten wave doesn't mean that they are gone.
    SilenceMortars();
    co_await seconds(breath_after_the_last);
    put(thePlayer(), StartPos);
    GameManager::instance->SummonZovade(Final_Conv, StartPos->position(), false);
    put(Officer, Officer_FianlPos);
    put(BobbyB, King_FianlPos);
}

void Retaliation_Invasion::AfterFinalConv() { FinalConvf(); }

Routine Retaliation_Invasion::FinalConvf() {
    GameManager& game = *GameManager::instance;
    // Both fates are settled before the farewells, because hasLived clears the fallen and the
    // lines below speak only for those who are left.
    if (KingHasCome && !hasLived(BobbyB)) game.myData->BobbyBIsDeadDuringDefense = true;
    if (hasLived(Officer)) game.myData->OfficerLived = true;
    co_await seconds(before_the_farewells);

    if (Officer) OfficerLastConv->StartThisConv();
    // Keeps the king's farewell from starting while the officer's is still going on.
    co_await playerIsSilent();
    if (BobbyB) BobbyBLastConv->StartThisConv();
    co_await playerIsSilent();

    // The quest is completed before saving is allowed again. Check refuses a completed war, so a
    // save made from now on can't start it anew.
    QuestManager::instance->CompleteThisQuest(war_quest);
    game.EnableSave();
    SceneLoader::instance->Can_Not_Use_Fast_Travel = false;
    co_await seconds(before_they_go);
    for (const Ref<Unit>& ally : {BobbyB, Officer}) {
        if (!ally) continue;
        // The survivors are flagged dead only to leave the scene. Their fate was recorded above,
        // so this doesn't alter it.
        ally->MakeThisUnitFlagDead();
        ally->Disintegrate_Gradually(false);
    }
}
