// What the game relies on in every place, whoever writes it.
#include "tests/support/test_world.h"

#include "combat/shots/scene_traps.h"
#include "core/saves/scene_records.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/animation/motion.h"
#include "engine/core/lists.h"
#include "engine/data/scene_builder.h"
#include "engine/drawing/camera.h"
#include "engine/drawing/darkness.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/reflection/class_info.h"
#include "engine/widgets/canvas.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_enums.h"
#include "story/scenes/scrap_town.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/when_touched.h"
#include "world/encounters/encounter.h"
#include "world/encounters/spawning.h"
#include "world/environment/day_night.h"
#include "world/environment/door.h"
#include "world/map/world_map.h"
#include "world/triggers/cages.h"
#include "world/triggers/interactable.h"
#include "world/triggers/trigger.h"

#include <concepts>
#include <filesystem>
#include <fstream>
#include <set>

namespace {

constexpr float nearest_spawn = 0.5f;   // nobody appears nearer to the player
constexpr float a_step = 0.1f;

// Scenes are read as the game reads them: beside all that stays.
template <class Action> void inEveryPlace(Action&& action) {
    for (const std::string& name : SceneBuilder::sceneNames()) {
        if (name == "Boot" || name == "Main") continue;
        SCOPED_TRACE("in the scene " + name);
        TestWorld world;
        world.world().addObjects(SceneBuilder::readScene("Main"));
        world.world().addObjects(SceneBuilder::readScene(name));
        const auto loaders = Scenes::findAll<SceneLoader>();
        ASSERT_EQ(loaders.size(), 1u) << "a scene has one SceneLoader";
        if constexpr (std::invocable<Action, const SceneLoader&>) action(*loaders.front());
        else action(name, *loaders.front());
    }
}

template <class Thing, class Check> void forEach(Check&& check) {   // in any place
    inEveryPlace([&](const SceneLoader& loader) {
        for (Ref<Thing> thing : loader.object().allBelow<Thing>()) check(*thing);
    });
}

// The save knows these by name alone, without the scene: two of the same name would overwrite each other.
TEST(Places, WhatTheSaveRemembersHasANameOfItsOwn) {
    std::map<std::string, std::string> homes;
    inEveryPlace([&](const std::string& scene, const SceneLoader& loader) {
        const auto claim = [&](const char* kind, const std::string& name) {
            EXPECT_FALSE(name.empty()) << "a " << kind << " without a name";
            const auto [known, isNew] = homes.emplace(std::string(kind) + " " + name, scene);
            EXPECT_TRUE(isNew) << kind << " " << name << " stands in " << known->second << " already";
        };
        for (Ref<Object> object : loader.Objects_To_OnOff_Sync) claim("object", object->name());
        for (Ref<Animator> animator : loader.Animators_To_Sync) claim("animator", animator->name());
        for (Ref<Door> door : loader.DoorsToSave) claim("door", door->MyDoorData ? door->MyDoorData->ID : "");
        for (Ref<Unit> unit : loader.Unit_To_Save_Scene) claim("unit", unit->MyUnitData->Unique_ID);
    });
}

// What somebody does all day is a word in his data. Without a clip of that name he only stands there.
TEST(Places, PeopleCanDoWhatTheyDoAllDay) {
    forEach<Unit>([](const Unit& one) {
        const std::string& pastime = one.MyUnitData->Special_IdleAnimCommand;
        if (pastime.empty()) return;
        const Motion* motion = Motion::named(one.get<Animator>()->motion);
        const auto shows = [&](const MotionLayer::State& state) { return state.name.starts_with(pastime); };
        EXPECT_TRUE(motion && std::ranges::any_of(motion->layers.front().states, shows)) << one.object().path() << ": " << pastime;
    });
}

// The powder cart was to burn once it has gone up: its fire flickered, and had no picture.
TEST(Places, WhatFlickersIsDrawn) {
    const auto flickers = [](const MotionLayer::State& state) {
        return std::ranges::any_of(state.clip->parts, [](const Clip::Part& part) { return part.name == "self" && part.tracks[static_cast<std::size_t>(Channel::Alpha)]; });
    };
    forEach<Animator>([&](const Animator& one) {
        const Motion* motion = Motion::named(one.motion);
        if (motion && std::ranges::any_of(motion->layers.front().states, flickers)) EXPECT_TRUE(one.get<SpriteRenderer>() || one.get<Canvas>()) << one.object().path();
    });
}

TEST(Places, HaveWhatTheSceneStartNeeds) {
    inEveryPlace([](const std::string& scene, const SceneLoader& loader) {
        EXPECT_TRUE(loader.Background || loader.isInDoor) << "an outdoor scene needs a Background";
        EXPECT_TRUE((loader.DNC && loader.CG) || loader.isInDoor) << "without DNC and CG it has no weather";
        for (Ref<TimeLightSyncer> lamp : loader.object().allBelow<TimeLightSyncer>())
            EXPECT_TRUE(std::ranges::count(loader.All_Syncer, lamp)) << lamp->object().path() << " belongs into All_Syncer, or it never burns";
        if (!loader.Can_Be_Played) return;
        EXPECT_TRUE(loader.Save_OnEnter) << "only the entry save lists a game";
        EXPECT_TRUE(loader.Map_Unit_Container) << "without it nothing of the save is restored";
        EXPECT_TRUE(loader.Deco_Box);
        EXPECT_TRUE(loader.MapBorder);
        EXPECT_FALSE(loader.Player_SpawnPoints.empty());
        const auto nodes = Scenes::findAll<Node>();
        const auto isHere = [&](Ref<Node> node) { return node->Contained_Scene_ID == scene || node->Contained_Scene_ID == loader.Belonged_Scene_ID; };
        EXPECT_TRUE(std::ranges::any_of(nodes, isHere)) << "the world map has no node for it";
    });
}

TEST(Places, PortalsLeadToGatesThatExist) {
    struct Way { std::string portal, scene; int gate; };
    std::vector<Way> ways;
    std::map<std::string, int> gates;
    inEveryPlace([&](const std::string& scene, const SceneLoader& loader) {
        gates[scene] = static_cast<int>(loader.Player_SpawnPoints.size());
        for (Ref<Interactable> portal : loader.Portals)
            if (!portal->TargetScene.empty()) ways.push_back({scene + "/" + portal->name(), portal->TargetScene, portal->Gate_Num});
        for (Ref<Interactable> way : loader.object().allBelow<Interactable>())
            EXPECT_TRUE(way->MyType != InteractableType::Portal || way->TargetScene.empty() || std::ranges::count(loader.Portals, way))
                << way->name() << " belongs into Portals, or no quest shows the way through it";
    });
    for (const Way& way : ways) EXPECT_LT(way.gate, gates[way.scene]) << way.portal << " leads to " << way.scene;
}

TEST(Places, TrapsHaveSomethingToStrikeWith) {
    forEach<Projectile_Auto_Launcher>([](const Projectile_Auto_Launcher& trap) {
        EXPECT_TRUE(trap.Proj_To_Launch && trap.Effect_To_Apply) << trap.object().path();
    });
}

// Whoever lays out a place marks where something will stand, and calls the mark after it. Some marks were all that ever came.
TEST(Places, WhatIsCalledAfterABlockIsOne) {
    inEveryPlace([](const SceneLoader& loader) {
        const auto look = [](auto& self, const Object& object) -> void {
            if (object.name() == "Films") return;   // their marks are for the camera
            const ClassInfo* block = findClass(object.name());
            const bool isEmpty = object.components().empty() && object.childCount() == 0;
            EXPECT_FALSE(isEmpty && block && block->createComponent) << object.path() << " is only a spot";
            for (std::size_t i = 0; i < object.childCount(); ++i) self(self, *object.child(i));
        };
        look(look, loader.object());
    });
}

// Otherwise a cleared camp is full again at the next visit, and a story happens twice.
TEST(Places, RememberTheirSpawnersAndStoryTriggers) {
    inEveryPlace([&](const SceneLoader& loader) {
        const auto isRemembered = [&](const Component& thing) { return std::ranges::count(loader.Objects_To_OnOff_Sync, Ref<Object>(&thing.object())) > 0; };
        for (Ref<RandomEncounterScript> camp : loader.object().allBelow<RandomEncounterScript>()) {
            if (camp->OnEnableSpawn || !camp->MyColl) continue;   // scripts call these
            EXPECT_TRUE(isRemembered(*camp)) << camp->name() << " belongs into Objects_To_OnOff_Sync";
            const Bounds box = camp->MyColl->bounds();
            const float middle = camp->position().x;
            EXPECT_TRUE(box.low().x < middle - nearest_spawn || box.low().x > middle) << camp->name() << ": whoever enters it finds nobody";
            EXPECT_TRUE(box.high().x > middle + nearest_spawn || box.high().x < middle) << camp->name() << ": whoever enters it finds nobody";
            for (Ref<Object> arrival : loader.Player_SpawnPoints)
                EXPECT_TRUE(arrival->position().x < box.low().x || arrival->position().x > box.high().x) << camp->name() << " covers the arrival " << arrival->name();
        }
        for (Ref<Trigger> trigger : loader.object().allBelow<Trigger>()) {
            if (!trigger->Trigger_Only_Once || trigger->get<OnEnterWelcomeArea>()) continue;
            EXPECT_TRUE(isRemembered(*trigger)) << trigger->name() << " belongs into Objects_To_OnOff_Sync";
            EXPECT_TRUE(trigger->IS_IMPORTATNT) << trigger->name() << ": whoever slows time walks through it";
        }
    });
}

// The arrow switches on whatever it points at: a thing that works once would work again.
TEST(Places, PointAtNothingThatIsUsedUp) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<Object> mark : loader.QuestMarkers) EXPECT_FALSE(mark->get<Interactable>() || mark->get<Trigger>()) << mark->name() << " wants a mark beside it";
    });
}

// It may be captives in a cage: its lock has the same button as any lever, nobody opens it while a mine goes off, and nobody else stands in it.
TEST(Places, HaveRoomForAnErrand) {
    constexpr float half_a_lock = 0.25f, blast = 0.4f;
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<Object> spot : loader.possibleRadiantPositions) {
            const float middle = spot->position().x;
            for (Ref<Interactable> thing : loader.object().allBelow<Interactable>()) {
                const Ref<Collider> reach = thing->get<Collider>();
                if (!reach || (thing->MyType != InteractableType::Trigger_Hold && thing->MyType != InteractableType::Mine)) continue;
                const float room = thing->MyType == InteractableType::Mine ? blast : half_a_lock;
                const Bounds box = reach->bounds();
                EXPECT_TRUE(box.high().x < middle - room || box.low().x > middle + room) << spot->name() << " is too near to " << thing->object().path();
            }
            constexpr float half_a_cage = 0.4f;                      // and half a person
            for (Ref<Unit> one : loader.object().allBelow<Unit>())   // foes come out to fight
                if (!one->isDummy && one->MyUnitData->Team == player_team) EXPECT_GE(std::abs(one->position().x - middle), half_a_cage) << spot->name() << " is taken by " << one->object().path();
        }
    });
}

// What fits a merchant's own gun counts as loaded, and is never for sale again.
TEST(Places, WhoeverTradesHasGoodsAndNoGun) {
    forEach<Unit>([](const Unit& trader) {
        if (!trader.Basic_Talk || !trader.Basic_Talk->isMerchantTalk || trader.MyGRT == GearRequestType::Merchant) return;
        EXPECT_FALSE(trader.Inventory.empty()) << trader.object().path() << " has nothing to sell";
        EXPECT_EQ(trader.MyGRT, GearRequestType::None) << trader.object().path() << " may be given a gun";
    });
}

TEST(Places, WhoeverAlwaysHasAGunForSaleHasItsRounds) {
    forEach<Unit>([](const Unit& trader) {
        if (trader.MyGRT != GearRequestType::Merchant) return;
        std::set<AmmoType> rounds{AmmoType::None, AmmoType::Self};
        for (const Shared<Item>& goods : trader.ExtraBag)
            if (goods->MyItemData->MyType == ItemType::Ammo) rounds.insert(goods->MyItemData->Ammo_Type);
        for (const Shared<Item>& goods : trader.ExtraBag)
            EXPECT_TRUE(rounds.contains(goods->MyItemData->Weapon_Ammo_Type)) << trader.object().path() << ": " << goods->MyItemData->ID;
    });
}

// A box rolls it for its own level, which is the first unless it says another one.
TEST(Places, GearThatIsPackedInABoxIsWorthTheWayThere) {
    constexpr int levels_ahead = 5;   // of any roll
    inEveryPlace([](const std::string& scene, const SceneLoader& loader) {
        int dangerous = 0;
        for (Ref<Node> node : Scenes::findAll<Node>())
            if (node->Contained_Scene_ID == scene) dangerous = std::max(dangerous, node->Area_Level);
        for (Ref<Unit> box : loader.object().allBelow<Unit>())
            for (const Shared<Item>& packed : box->Inventory)
                if (box->isRandomLootBox && isGear(*packed->MyItemData) && !packed->Initialized)
                    EXPECT_GE(box->MyUnitData->Level + levels_ahead, dangerous) << box->object().path() << ": " << packed->MyItemData->ID;
    });
}

// What his death sets off would wait until the servant falls, and is lost when the player leaves before.
TEST(Places, WhoeverTheStoryWaitsForCantBeMadeAServant) {
    forEach<Unit>([](const Unit& unit) {
        if (!unit.OnDeathEvent.empty() && !unit.isEseential) EXPECT_TRUE(unit.CanNotBeNecroed) << unit.name();
    });
}

// Whoever is mirrored and doesn't know it turns his back on everybody he looks at.
TEST(Places, WhoeverLooksLeftIsDrawnSo) {
    forEach<Unit>([](const Unit& unit) {
        if (unit.FlipPart) EXPECT_EQ(unit.LookingRight, unit.FlipPart->localScale().x > 0) << unit.object().path();
    });
}

// Whoever is only placed there counts as a box: with an empty bag he was searched, and is gone from the third visit on.
TEST(Places, WhoeverSitsInACageStaysThereUntilItIsOpened) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<Unit> unit : loader.Unit_To_Save_Scene)
            if (unit->isDummy && unit->object().isOn() && !unit->OnEnable_Lootable && unit->Inventory.empty()) EXPECT_TRUE(unit->NO_LOOT) << unit->object().path();
    });
}

// He would walk through the air to every fight nearby.
TEST(Places, WhoeverSitsHighUpKeepsOutOfFights) {
    forEach<Unit>([](const Unit& unit) {
        if (unit.position().y > a_step && unit.get<Body>()->gravityScale == 0) EXPECT_TRUE(unit.isGhost || unit.MyUnitData->PermaGhost) << unit.object().path();
    });
}

// Shut ways are higher than anybody is thrown, and this one lies below the floor.
TEST(Places, NobodyIsStoppedByTheFirstPyramidsDoorBesideTheWay) {
    TestWorld world;
    for (const char* scene : {"Main", "Scene14_FirstPyramid"}) world.world().addObjects(SceneBuilder::readScene(scene));
    EXPECT_LT(world.get<Door>("PyramidDoor")->Coll_To_Disable->bounds().high().y, 0);
}

// They appear anywhere around its middle, and stay there: one stood in the merchant's own coat.
TEST(Places, GuestsOfChanceStandInNobodyWhoBelongsThere) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<SpawningPool> guests : loader.object().allBelow<SpawningPool>())
            for (Ref<Unit> unit : loader.object().allBelow<Unit>())
                if (unit->object().isOn())
                    EXPECT_GT(std::abs(unit->position().x - guests->position().x), guests->SpawnRandomXRange) << unit->name() << " near " << guests->name();
    });
}

// One of the pilgrims at the mountain's foot stood within the bounty hunter.
TEST(Places, WhoeverIsMetOnTheRoadStandsInNobodyWhoBelongsThere) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<Encounter_Generator> spot : loader.object().allBelow<Encounter_Generator>())
            for (Ref<Object> meeting : spot->PossibleEncounters)
                for (Ref<Unit> met : meeting->allBelow<Unit>())
                    for (Ref<Unit> unit : loader.object().allBelow<Unit>())
                        if (unit->object().isOn() && met->object().isOn())
                            EXPECT_GT(std::abs(unit->position().x - spot->position().x - met->position().x), a_step) << met->name() << " and " << unit->name();
    });
}

// After the first rain grandpa sat in a pool all day.
TEST(Places, NobodySitsInWhatTheRainHasLeft) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<SpriteRenderer> pool : loader.object().allBelow<SpriteRenderer>()) {
            if (pool->sprite.name() != "pool_after_rain") continue;
            const Rect water = pool->bounds();
            for (Ref<Unit> unit : loader.object().allBelow<Unit>())
                if (unit->isEseential && unit->MyUnitData->Special_IdleAnimCommand == "Sit")
                    EXPECT_TRUE(unit->position().x < water.left || unit->position().x > water.right()) << unit->name() << " in " << pool->name();
        }
    });
}

// The box behind the queen's pool stood in the rock.
TEST(Places, NothingThatCanBeSearchedStandsInAWall) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<Collider> wall : loader.object().allBelow<Collider>()) {
            if (!wall->object().hasTag("Wall")) continue;
            const Bounds box = wall->bounds();
            for (Ref<Unit> unit : loader.object().allBelow<Unit>()) {
                const Vec2 at = unit->position().xy();
                const bool isWithin = at.x > box.low().x && at.x < box.high().x && at.y + a_step > box.low().y && at.y < box.high().y;
                if (unit->isDummy && unit->object().isOn()) EXPECT_FALSE(isWithin) << unit->name() << " in " << wall->object().path();
            }
        }
    });
}

// Cartridges, bottles and dunes close to the eye shone at midnight as at noon.
TEST(Places, TheNightLiesOverWhatIsCloseToTheEye) {
    inEveryPlace([](const SceneLoader& loader) {
        for (Ref<Darkness> night : loader.object().allBelow<Darkness>()) {
            if (night->name() != "Nightfall") continue;
            for (Ref<Parallax> close : loader.object().allBelow<Parallax>())
                if (const Ref<SpriteRenderer> drawn = close->get<SpriteRenderer>(); drawn && close->distance.x < 0)
                    EXPECT_LT(std::pair(drawn->sortingLayer, drawn->order), std::pair(night->sortingLayer, night->order)) << close->name();
        }
    });
}

// Its cages stand open, under the washing.
TEST(Places, NobodyIsLeftInTheCagesOfTheFreeTown) {
    TestWorld world;
    for (const char* scene : {"Main", "Scene05_Vaviziduz"}) world.world().addObjects(SceneBuilder::readScene(scene));
    const std::vector<Ref<Object>>& gone = world.get<Scene05_Script>("Scene05_Script")->GameObjectsToRemoveAfterLiberation;
    for (Ref<SlaveCage> cage : Scenes::findAll<SlaveCage>()) {
        EXPECT_TRUE(contains(gone, Ref(&cage->Alt_Unit->object()))) << cage->Alt_Unit->name();
        for (Ref<Unit> captive : cage->UnitToFree) EXPECT_TRUE(contains(gone, Ref(&captive->object()))) << captive->name();
    }
}

TEST(Places, AreVisitedByTheBlindHand) {
    std::ifstream list(std::filesystem::path(contentFolder()).parent_path() / "tests/blind_hand/places.txt");
    std::set<std::string> visited, chapters;
    for (const auto& script : std::filesystem::recursive_directory_iterator(std::filesystem::path(contentFolder()).parent_path() / "tests/scripts"))
        chapters.insert(script.path().parent_path().filename().string() + script.path().stem().string().substr(2));   // without its number
    for (std::string first, second, place; list >> first >> second && std::getline(list >> std::ws, place);) {
        visited.insert(place);
        EXPECT_TRUE(chapters.contains("a_life_on_foot_" + first) && chapters.contains("a_life_for_a_price_" + second)) << place << ": nobody plays that far";
    }
    inEveryPlace([&](const std::string& name, const SceneLoader& loader) {
        if (loader.Can_Be_Played) EXPECT_TRUE(visited.contains(name)) << "tests/blind_hand/places.txt wants a line for it";
    });
}

}  // namespace
