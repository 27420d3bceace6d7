// Errands: a place and a target are drawn when one is given, and the place prepares itself when the player comes.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/widgets/label.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/world_map.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"

#include <algorithm>

namespace {

constexpr int wanted_levels = 8, guard_levels = 4, beast_levels = 15;   // above the player's
constexpr float guard_distance = 0.1f;                                  // units
constexpr float beast_size = 1.3f;

// Gives nothing when no unit could be summoned, so each caller has to check before it changes the
// unit further.
Ref<Unit> summon(Ref<Unit> model, Vec2 place, int level, Ref<Unit> master = nullptr) {
    const Ref<Unit> unit = GameManager::instance->SummonUnit(model, place, master);
    if (!unit) return nullptr;
    unit->MyUnitData->Level = level;
    unit->LookAt("LEFT");
    return unit;
}

// Its death ends the errand, whether the player tracks it or not.
void makeTarget(Quest& quest, Unit& unit) {
    unit.MyUnitData->MyEnemyClass = EnemyClass::Elite;
    unit.OnDeathQuestCompleteID = quest.Quest_ID;
    quest.Quest_Target_Unit = &unit;
}

// For a player of level 10 the leader gets level 18 and his two guards 14. At x = 5 the guards
// stand at 5.1 and 4.9.
void placeWanted(Quest& quest, Vec2 place, int playerLevel) {
    const Ref<Unit> model = GameManager::instance->Raider;
    const Ref<Unit> leader = summon(model, place, playerLevel + wanted_levels);
    if (!leader) return;
    // Only the leader is the target. The guards carry no quest id from here, so their deaths don't
    // end the errand.
    makeTarget(quest, *leader);
    leader->MyUnitData->Origin_HP_Ratio += 0.25f;
    // The leader is passed as their master, so he has to exist first; without him no guards come
    // either.
    for (const float side : {guard_distance, -guard_distance}) summon(model, {place.x + side, place.y}, playerLevel + guard_levels, leader);
}

// One strong beast without guards: a player of level 10 meets it at level 25. An id that no unit
// answers to places nothing.
void placeBeast(Quest& quest, Vec2 place, int playerLevel) {
    const Ref<Unit> model = GameManager::instance->QueryCarbonUnit(quest.Target_Monster_ID);
    const Ref<Unit> beast = model ? summon(model, place, playerLevel + beast_levels) : nullptr;
    if (!beast) return;
    makeTarget(quest, *beast);
    UnitData& record = *beast->MyUnitData;
    // The ratios are added to what the model brings along, not set: a health ratio of 1 would
    // become 1.5, and one of 1.2 would become 1.7.
    record.Origin_HP_Ratio += 0.5f;
    record.Origin_DMG_Ratio += 0.25f;
    record.Origin_33DMG_Ratio += 0.33f;
    record.Origin_33DMGReduction_Ratio += 0.15f;
    record.Origin_LHPGen_Ratio += 0.005f;
    record.Origin_MovmentSpeed_Ratio -= 0.33f;
    record.Origin_Bonus_AttackSpeed -= 0.33f;
    beast->Max_RandomizedSize = 0;
    beast->object().setLocalScale({beast_size, beast_size, beast_size});
}

void placeCage(Vec2 place) {
    // The package must have a Cage_Simple below it. The marker comes from the copy, not from the
    // model, so that it belongs to the cage standing in this scene.
    const Ref<Object> package = copy(GameManager::instance->Rad2_Package, Vec3{place});
    SceneLoader::instance->QuestMarkers.push_back(package->getBelow<Cage_Simple>()->MyQuestMarker);
}

// The one errand here whose unit is to be kept alive, so makeTarget isn't used: that would
// complete the quest by his death.
void placeGuest(Vec2 place) {
    GameManager& game = *GameManager::instance;
    const Ref<Unit> guest = game.SummonUnit(game.VIP, place, nullptr);
    if (!guest) return;
    UnitData& record = *guest->MyUnitData;
    record.Origin_HP_Ratio += 2.5f;
    record.Origin_DMGTaken_Ratio -= 0.5f;
    record.Origin_33DMGReduction_Ratio += 0.33f;
    record.Origin_DMG_Ratio -= 0.75f;
    record.Unique_ID = "VIP";
    guest->LookAt("LEFT");
    guest->isGhost = guest->No_Retreat = true;
    guest->Master_To_Defend = game.PlayerUnit;
    // His death fails the quest with this fixed id, which is why the quest itself needn't be
    // passed in.
    guest->OnDeathQuestFailID = escort_errand;
    guest->ChangeSomethingToSay(game.VIP_Conv);
    game.CurrentVIP = guest;
    SceneLoader::instance->QuestMarkers.push_back(guest->MyQuestMarker);
}

// They grow in many places, and show in the one that the slip names.
void showMushrooms(const Quest& quest) {
    // Looked up by the id that the quest carries, below the scene's own object. A scene without
    // that patch shows nothing; one that has it must hold a child called Patch.
    const Ref<Object> patch = SceneLoader::instance->object().findBelow(quest.Destination_QuestMarker_Transform_ID);
    if (patch) patch->findBelow("Patch")->setOn(true);
}

// The first node that contains the scene, or none. Give_Me_Desc relies on the empty answer to
// leave its text as it is.
Ref<Node> nodeOf(const std::string& scene) {
    const std::vector<Ref<Node>>& nodes = NodeManager::instance->AllNodes;
    const auto found = std::ranges::find_if(nodes, [&](Ref<Node> node) { return node->Contained_Scene_ID == scene; });
    return found == nodes.end() ? nullptr : *found;
}

}  // namespace

// Only to places that the player knows.
void Quest::DrawDestination() {
    // The quest keeps the full list, and only the copy is narrowed down. With A, B and C possible
    // and A and C revealed, the draw is between A and C.
    Possible_Destinations = NodeManager::instance->GiveMePossibleRadiantQuestDestinations();
    std::vector<std::string> known = Possible_Destinations;
    const std::vector<std::string>& revealed = soFar().Revealed_Maps;
    std::erase_if(known, [&](const std::string& scene) { return !contains(revealed, scene); });
    // With no known place the destination isn't touched and keeps whatever it held before.
    if (known.empty()) logError("<color=lime>치명적인 오류!!!</color> :: 가능한 맵이 없어서 해당 반복 퀘스트의 목표 맵을 지정할 수 없음!");
    else Destination_Scene_ID = Random::pick(known);
    // Only a hunt draws a beast, and only from a list that has some. Otherwise the id stays as it
    // was, and an empty one tells Give_Me_Desc that there is no beast to name.
    if (RQT == RadiantQuestType::Hunt_Monster && !Possible_MonsterIDz.empty()) Target_Monster_ID = Random::pick(Possible_MonsterIDz);
}

void Quest::Install_Radiant_Quest() {
    const std::vector<Ref<Object>>& spots = SceneLoader::instance->possibleRadiantPositions;
    // Leaves before the kind of errand is looked at, so a scene without spots doesn't show its
    // mushrooms either, though they never use the drawn place.
    if (spots.empty()) return logWarning("<color=red>경고 현재 맵에 Radiant 포지션이 지정되지 않음!!!!!!</color>");
    const Ref<Object> spot = Random::pick(spots);
    const Vec2 place = spot->position().xy();
    spot->setOn(false);

    const int playerLevel = thePlayer()->MyUnitData->Level;
    switch (RQT) {
        case RadiantQuestType::Assassination_Raider: return placeWanted(*this, place, playerLevel);
        case RadiantQuestType::Rescue_Mission: return placeCage(place);
        case RadiantQuestType::Defend_Target: return placeGuest(place);
        case RadiantQuestType::Hunt_Monster: return placeBeast(*this, place, playerLevel);
        case RadiantQuestType::Gather_Mushroom: return showMushrooms(*this);
    }
}

// The empty id is ruled out first, so the lookup is made only for quests that have a successor.
// The id given there must belong to a quest, since the answer is used directly.
bool Quest::HasLedOn() const { return !Later_Quest.empty() && QuestManager::instance->QueryThisQuest(Later_Quest)->Activated; }

std::string Quest::Give_Me_Desc() const {
    // Later_Quest decides when it is filled, and Later_Deed counts only without it. A quest with
    // no later text keeps its first one in both cases.
    const bool isLater = Quest_Desc_Later && (Later_Quest.empty() ? hasDone(Later_Deed) : HasLedOn());
    std::string text = (isLater ? Quest_Desc_Later : Quest_Desc)->Give_Me_Translation();
    if (!isRadiant) return text;
    const Ref<Node> node = nodeOf(Destination_Scene_ID);
    // Works on the translated copy, so the stored text keeps its placeholder for the next call. If
    // the node or its name is missing, [Des] stays visible and a line goes to the log.
    if (node && node->NodeNameText && !node->NodeNameText->text.empty()) replaceAll(text, "[Des]", node->NodeNameText->text);
    else logInfo("<color=lime>경고!</color> 반복 퀘스트 목표지점  " + Destination_Scene_ID + " 가 노드중에 존재하지 않아서 표시하지 못했음.");
    if (Target_Monster_ID.empty()) return text;
    const Ref<Unit> beast = GameManager::instance->QueryCarbonUnit(Target_Monster_ID);
    if (beast && beast->NPC_Name) replaceAll(text, "[MON]", beast->NPC_Name->Give_Me_Translation());
    return text;
}
