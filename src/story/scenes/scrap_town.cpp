// The town as it is found: at peace with its occupiers, at war, or free. Decided anew at every visit.
#include "story/scenes/scrap_town.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/when_touched.h"
#include "world/encounters/spawning.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks = 0.5;   // seconds

// Skips empty entries and clears the list at the end, so a later walk over it touches nothing that
// was destroyed.
void destroyAll(std::vector<Ref<Object>>& things) {
    for (const Ref<Object>& thing : things) {
        if (!thing) continue;
        thing->setOn(false);
        thing->destroy();
    }
    things.clear();
}

// Whoever works on the list later finds nobody in it, instead of somebody who is gone.
void removeAll(std::vector<Ref<Unit>>& people) {
    for (const Ref<Unit>& person : people) {
        if (!person) continue;
        person->MakeItDead();
        person->object().destroy();
    }
    people.clear();
}

// Everybody does what he likes, wherever he likes.
void letWander(Unit& citizen, RandArea& town) {
    UnitData& data = *citizen.MyUnitData;
    // Cleared before the idle is forced, so that no special command is still set when it begins.
    data.Special_IdleAnimCommand.clear();
    citizen.AE_ForceIdle();
    const Vec3 place = citizen.position();
    // Only x is drawn at random. Somebody at (4, 1, 0) who draws 12.5 lands at (12.5, 1, 0), at
    // his old height and depth.
    citizen.object().setPosition({town.GiveMeRandX(), place.y, place.z});
    citizen.IdleChat = Translator::instance->IdleChatCollectionV1;
    faceAnywhere(&citizen);
}

void callCitizen(Unit& person) {
    const Ref<StringData> citizen = Translator::instance->Citizen;
    // Compared with the translated text, so somebody already called so is not renamed.
    if (person.MyUnitData->UnitName != citizen->Give_Me_Translation()) person.ChangeName(citizen);
}

}  // namespace

void Scene05_Script::Install_BeforeLoad() { CheckGSUStatus(); }

// Chooses among the three states of the town. Before liberation the things meant for afterwards
// are destroyed, the occupiers take a side, and GSU_Done is set at once. After it the occupiers
// and their things go, and GSU_Done is set only at the end of AfterLoad_GSUUnitManagement, which
// may be some time later.
void Scene05_Script::CheckGSUStatus() {
    const GameData& data = soFar();
    if (!data.VaviziduzLiberated) {
        destroyAll(GameObjectsToActivateAfterLiberation);
        if (data.Hostile_With_GSU) GSU_Turn_Hostile();
        else GSU_Turn_Friendly();
        GSU_Done = true;
        return;
    }
    if (OEW_NewName) OEW_To_Change->RegionName = OEW_NewName;
    // Must come before removeAll, which empties GSUUnits. It also clears Hostile_With_GSU, so an
    // old war does not outlast the liberation.
    GSU_Turn_Friendly();
    destroyAll(GameObjectsToRemoveAfterLiberation);
    // The lists are reached by pointer, so that removeAll empties the members themselves and not
    // copies.
    for (std::vector<Ref<Unit>>* occupiers : {&GSUUnits, &RetreatingForce, &GSUUnits_To_Runaway}) removeAll(*occupiers);
    for (const Ref<Object>& thing : GameObjectsToActivateAfterLiberation) thing->setOn(true);
    for (const Ref<Unit>& slave : Slaves) slave->IdleChat.clear();
    AfterLoad_GSUUnitManagement();
}

// Maru speaks for the town: he keeps his place, his name and what he says.
Routine Scene05_Script::AfterLoad_GSUUnitManagement() {
    co_await until([] { return SceneLoader::instance->UnitsReady; }, seconds(between_looks));
    // Place n needs at least n + 1 entries. With a shorter list Representative keeps what it held.
    if (FreedSlaves.size() > representative_place) Representative = FreedSlaves[representative_place];
    if (RandomArea) {
        // Rebuilt from three lists, then rid of Representative and of whoever is not in play.
        // SpreadOut walks the same list afterwards, so it must hold nobody who should keep his
        // place.
        RandomXUnits = FreedSlaves;
        RandomXUnits.insert(RandomXUnits.end(), CapturedForce.begin(), CapturedForce.end());
        RandomXUnits.insert(RandomXUnits.end(), Slaves.begin(), Slaves.end());
        std::erase_if(RandomXUnits, [this](const Ref<Unit>& one) { return one == Representative || !isInPlay(one); });
        for (const Ref<Unit>& citizen : RandomXUnits)
            if (!citizen->MyUnitData->isConv_FAP_Actor) letWander(*citizen, *RandomArea);
    }
    for (const Ref<Unit>& merchant : Merchants_AfterLiberation) {
        bringIn(merchant);
        faceAnywhere(merchant);
    }
    // Comes after the wandering, because random places may fall close together.
    SpreadOut();
    // CapturedForce is not among these lists: its people may wander with the rest, but keep their
    // names.
    for (const std::vector<Ref<Unit>>* people : {&Slaves, &FreedSlaves})
        for (const Ref<Unit>& person : *people)
            if (person != Representative) callCitizen(*person);
    // Drops the entries that no longer refer to a pool, so whoever walks the list later need not
    // meet them.
    std::erase_if(SceneLoader::instance->SPz, [](const Ref<SpawningPool>& pool) { return !pool; });   // nobody queues in chains any more
    GSU_Done = true;
}

void Scene05_Script::SpreadOut() {
    // Tested again here, since this can be called on its own, long after the list was made. Actors
    // flagged isConv_FAP_Actor stay where they are.
    for (const Ref<Unit>& citizen : RandomXUnits)
        if (isInPlay(citizen) && !citizen->MyUnitData->isConv_FAP_Actor) stepOutOfTheCrowd(*citizen);
}

void Scene05_Script::VavizIduzMusicSet() {
    // Added before InitiateSceneBGM is called, so that the town's music is already in the list by
    // then.
    SceneLoader::instance->Directed_BGM.push_back(soFar().VaviziduzLiberated ? Freed_Music : Occupation_Music);
    SoundManager::instance->InitiateSceneBGM();
    if (!soFar().VaviziduzLiberated) return;
    SoundManager::instance->PlayThisAmbientSound(Freed_Surroundings, 1);
    SoundManager::instance->UpdateSound();   // as loud as the player wants his surroundings
}

void Scene05_Script::GSU_Turn_Friendly() {
    soFar().Hostile_With_GSU = false;
    for (const Ref<Unit>& occupier : GSUUnits)
        if (occupier) GameManager::instance->SwitchThisUnitTeam_Perma(occupier, player_team);
}

void Scene05_Script::GSU_Turn_Hostile() {
    GameManager& game = *GameManager::instance;
    QuestManager& quests = *QuestManager::instance;
    // exchange sets the flag and returns what it was. The first outbreak finds false, so it is
    // news; a visit that finds the flag already true switches the teams again but does not invoke
    // OnWar.
    const bool isNews = !std::exchange(game.myData->Hostile_With_GSU, true);
    for (const Ref<Unit>& occupier : GSUUnits) {
        // Robots are passed over once HackTurret has scrambled the defence, and keep the team they
        // have.
        if (!occupier || (occupier->isRobot && game.myData->VavizIduzDefenseScrambled)) continue;
        occupier->DE_Ghostfy();   // somebody may have kept him out of another fight
        game.SwitchThisUnitTeam_Perma(occupier, hostile_team);
        const Ref<Quest> tracked = game.CurrentlyTrackingQuest;
        // Tracking stops only when the Overseer himself turns hostile while "Liberation" is the
        // tracked quest; any other tracked quest goes on.
        if (occupier == Overseer && tracked && tracked->Quest_ID == "Liberation") quests.StopTrackTrasnform();
    }
    for (const Ref<Unit>& slave : Slaves) {
        if (!slave) continue;
        game.SwitchThisUnitTeam_Perma(slave, player_team);
        slave->IdleChat.clear();
    }
    quests.OnPlayer_DeclearOpenWarInVaviziduz();
    // Invoked last, when both sides already have their teams and the quests know of the war.
    if (isNews && !game.myData->VaviziduzLiberated) OnWar.invoke();   // later somebody may still hit a captive
}

void Scene05_Script::HackingPasswordCheck() {
    const Ref<ItemData> password = ItemDataManager::instance->DororeZodPassword;
    // Checked before anything is taken: a failed attempt ends here with the error sound, and a
    // successful one uses the password up.
    if (!GameManager::instance->Player_Has_This_Item(password)) {
        HackFail->StartThisConv();
        return SoundManager::instance->PlayErrorSound();
    }
    thePlayer()->RemoveItem_Type(password);
    HackSuccess->StartThisConv();
}

void Scene05_Script::HackTurret() {
    // Changes no team by itself. GSU_Turn_Hostile reads the flag, so it spares the robots only if
    // it is set before that runs.
    soFar().VavizIduzDefenseScrambled = true;
    UIManager::instance->ShowPopupMessage(Hack_Effect_DS->Give_Me_Translation(), {});
}
