// What is seen of a fight. The code asks for most sights by name; one that is missing shows nothing, and nobody notices but the player.
#include "buffs/buff.h"
#include "combat/hits/deal_damage.h"
#include "combat/hits/wrapped_effects.h"
#include "combat/launch/strong_attacks.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "engine/animation/animator.h"
#include "engine/drawing/all.h"
#include "engine/reflection/class_info.h"
#include "engine/reflection/type_info.h"
#include "engine/widgets/widgets.h"
#include "items/item_data.h"
#include "tests/support/test_game.h"
#include "world/blocks/on_screens.h"

#include <cstdlib>
#include <map>
#include <set>
#include <span>

namespace {

// Sights are found by their names, shots and the rest are given.
TEST(Sights, StandBehindAllNamesOfTheCode) {
    const std::set<std::string_view> nobodyAsksFor{"ARK", "WeirdFollower"};
    const Ref<PoolerManager> pool = Templates::find<PoolerManager>("NamedSights");
    std::string missing;
    for (const FieldInfo& field : pool->classInfo().fields) {
        if (field.type->kind != Kind::Ref || field.name.starts_with("BOX_") || nobodyAsksFor.contains(field.name)) continue;
        const Ref<Entity> given = Ref<Entity>::fromHandle(*reinterpret_cast<const Handle*>(static_cast<char*>(dynamic_cast<void*>(pool.get())) + field.offset));
        if (!given && !(field.type->name == "FX" && Templates::find<FX>(field.name))) missing += std::string(field.name) + "\n";
    }
    EXPECT_EQ(missing, "") << "data/templates/effects wants a template for each of these";
}

// Two with one ID share their idle copies, and the game shows now the one, now the other. It's easily forgotten after `use`.
TEST(Sights, HaveAnIDOfTheirOwnAndEnd) {
    std::map<std::string, std::string> owners;
    for (Ref<FX> one : Templates::all<FX>()) {
        if (one->ID.empty()) continue;
        const auto [owner, isNew] = owners.emplace(one->ID, one->name());
        EXPECT_TRUE(isNew) << one->name() << " has the ID of " << owner->second;
        EXPECT_GT(one->LifeTime, 0) << one->name();
        EXPECT_TRUE(one->LifeTime < 60 || one->DoNotDistCull) << one->name() << " lasts, and would be missing when the camera comes back";
    }
}

TEST(Sights, TellOfEveryRewardForAKill) {
    for (Ref<Buff> reward : Templates::all<Buff>())
        if (reward->object().name().starts_with("EliteReward") || reward->object().name().starts_with("BossReward"))
            EXPECT_TRUE((reward->On_Apply_FX || reward->Lingering_FX) && !reward->OnApplySounds.empty()) << reward->object().name();
}

// Not every buff shows its On_Apply_FX: what acts only once has something better to do.
TEST(Sights, ShowEveryRewardForAKill) {
    TestGame game;
    Unit& player = *game.player();
    for (Ref<Buff> reward : Templates::all<Buff>()) {
        if (!reward->object().name().starts_with("EliteReward") && !reward->object().name().starts_with("BossReward")) continue;
        player.RemoveAllBuffs();
        game.frame();
        player.AddBuff(reward, &player);
        EXPECT_FALSE(player.Attached_FXS.empty()) << reward->object().name();
    }
}

// The slow one of two bars covers a bar that rises, and lies below one that falls.
TEST(Sights, ShowWhichBarTrailsTheOther) {
    std::size_t found = 0;
    for (Ref<Object> page : Templates::all())
        for (Ref<FillFollower> slow : page->allBelow<FillFollower>()) {
            const std::vector<Ref<Object>> drawn = slow->object().parent()->children();
            const auto place = [&](Ref<Picture> bar) { return std::ranges::find(drawn, Ref<Object>(&bar->object())); };
            EXPECT_EQ(place(slow->MyImage) < place(slow->ImageToFollow), slow->Reverse) << slow->name();
            ++found;
        }
    EXPECT_GT(found, 0u);
}

// Light, gas, fuel and rockets leave nothing behind. What is in a cylinder falls when it is loaded again.
TEST(Sights, OnlyCartridgesLeaveCases) {
    const std::set<AmmoType> cartridges{AmmoType::None, AmmoType::Pistol, AmmoType::Rifle, AmmoType::Sniper_Rifle, AmmoType::Shotgun, AmmoType::LMG};
    for (Ref<ItemData> gun : Templates::all<ItemData>())
        if (gun->BD_FX) EXPECT_TRUE(cartridges.contains(gun->Weapon_Ammo_Type) && !gun->isCylinderRevolver) << gun->name();
}

// A charged laser, and the ball of fire that a revolver promises: that one flew as any bullet.
TEST(Sights, TellAGreatShotFromAnOrdinaryOne) {
    const auto look = [](Ref<Projectile> shot) { return std::pair(shot->VisualPart->get<SpriteRenderer>()->sprite, shot->VisualPart->localScale().x); };
    for (Ref<ItemData> gun : Templates::all<ItemData>())
        for (Ref<Projectile> great : {gun->Proj_Laser_Lv2, gun->Proj_Laser_Lv3})
            if (great) EXPECT_FALSE(look(great) == look(gun->Proj)) << gun->name();
}

// Pellets are heard in whom they hit, as bullets are. Flames, frost and a beam have a sound of their own as long as they last.
TEST(Sights, AreHeardWhereAWeaponHits) {
    for (Ref<ItemData> weapon : Templates::all<ItemData>()) {
        if (weapon->MyType != ItemType::Weapon || weapon->isThrowingWeapon || weapon->Effects.empty()) continue;
        const Ref<Deal_Damage_Shotgun> pellets = weapon->Effects.front()->object().get<Deal_Damage_Shotgun>();
        const Ref<Deal_Damage> hit = (pellets ? pellets->BasicDealDamageScript : weapon->Effects.front())->object().get<Deal_Damage>();
        const bool isStream = weapon->isFlamethrower || weapon->isCryonator || weapon->isLaserBeamWeapon;
        if (hit) EXPECT_EQ(hit->Extra_OnhitSounds.empty() && !hit->Extra_OnhitSound, isStream) << weapon->name();
    }
}

// Whoever knows that sound rolls. It goes for a rifle's butt, a hug and a kick, too.
TEST(Sights, TellOfAHeavyBlowBeforeAndAfterIt) {
    for (Ref<ItemData> weapon : Templates::all<ItemData>()) {
        const Ref<StrongAttack_Unarmed> blow = weapon->Strong_Attack_Effect ? weapon->Strong_Attack_Effect->object().get<StrongAttack_Unarmed>() : nullptr;
        if (blow && blow->DS == DamageSort::Melee) EXPECT_TRUE(blow->OnStrongAttackSound && blow->HitEffect && blow->HitEffect_Crit) << weapon->name();
    }
}

// --- the sheet

struct Shown {
    std::string name;
    Ref<Object> model;
    Vec2 place;          // above the ground
    float seconds;       // of its life that the sheet tells
};

// All sights around the middle of a body, and all signs of conditions where bodies bear them.
std::vector<Shown> all(const std::string& like) {
    constexpr float middle = 0.16f, longest = 2;
    std::vector<Shown> found;
    for (Ref<FX> one : Templates::all<FX>())
        if (!one->ID.empty()) found.push_back({one->ID, &one->object(), {0, middle}, std::min(one->LifeTime, longest)});
    for (Ref<Object> sign : Templates::find("Being")->children())
        if (!sign->isOn() && sign->get<Animator>()) found.push_back({"(" + sign->name() + ")", sign, sign->localPosition().xy(), 1});
    std::erase_if(found, [&](const Shown& one) { return one.name.find(like) == std::string::npos; });
    std::ranges::sort(found, {}, &Shown::name);
    return found;
}

constexpr std::string_view sheet = R"(
    - Eye
        Camera  moves = false, size = 1.1
    - Models  off
        - Dark
            Line  points = [[-0.22, 0.16], [0.22, 0.16]], inWorld = false, width = 0.435, order = -900, color = #2c2130
            - DarkGround
                Line  points = [[-0.22, -0.03], [0.22, -0.03]], inWorld = false, width = 0.055, order = -800, color = #4a3430
        - Bright
            Line  points = [[-0.22, 0.16], [0.22, 0.16]], inWorld = false, width = 0.435, order = -900, color = #d9a066
            - BrightGround
                Line  points = [[-0.22, -0.03], [0.22, -0.03]], inWorld = false, width = 0.055, order = -800, color = #a87848
        - Title
            WorldText  size = 0.036, align = Left, sortingLayer = FX, order = 999
)";

// Every sight at three moments of its life in the dark, and once in the light, at the size of play:
//     SIGHTS=DIR build/tests --gtest_also_run_disabled_tests --gtest_filter='Sights.DISABLED_InPictures'
// SIGHTS_LIKE=Heal shows only those whose names contain it.
TEST(Sights, DISABLED_InPictures) {
    constexpr float cell_size = 0.44f, ground_height = 0.06f, pixels_per_unit = 554, frame_seconds = 0.02f;
    constexpr int rows = 5, in_row = 2, cells = 4;
    constexpr float ages[cells] = {0.12f, 0.4f, 0.75f, 0.4f};   // shares of its life

    const char *folder = std::getenv("SIGHTS"), *like = std::getenv("SIGHTS_LIKE");
    ASSERT_TRUE(folder) << "say where to: SIGHTS=FOLDER";
    const std::vector<Shown> shown = all(like ? like : "");
    constexpr float width = in_row * cells * cell_size, height = rows * cell_size;
    Drawing::setPictureSize(static_cast<int>(width * pixels_per_unit), static_cast<int>(height * pixels_per_unit));

    for (std::size_t page = 0; page * rows * in_row < shown.size(); ++page) {
        TestWorld world(sheet);
        const std::span onPage = std::span(shown).subspan(page * rows * in_row).first(std::min<std::size_t>(rows * in_row, shown.size() - page * rows * in_row));
        const auto ground = [&](std::size_t index, int cell) {
            return Vec2{-width / 2 + (static_cast<float>(index % in_row * cells) + static_cast<float>(cell) + 0.5f) * cell_size,
                        height / 2 - static_cast<float>(index / in_row + 1) * cell_size + ground_height};
        };
        for (std::size_t i = 0; i < onPage.size(); ++i) {
            for (int cell = 0; cell < cells; ++cell) {
                copy(world.object(cell == cells - 1 ? "Bright" : "Dark"), Vec3{ground(i, cell), 0});
                copy(Templates::find("Raider")->findBelow("Figure"), Vec3{ground(i, cell), 0});
            }
            copy(world.object("Title"), Vec3{ground(i, 0) + Vec2{-0.2f, 0.35f}, 0})->get<WorldText>()->text = onPage[i].name;
        }
        // Whatever is to be older appears earlier, so that one picture shows all ages.
        for (float left = std::ranges::max(onPage, {}, &Shown::seconds).seconds; left > frame_seconds / 2; left -= frame_seconds) {
            for (std::size_t i = 0; i < onPage.size(); ++i)
                for (int cell = 0; cell < cells; ++cell)
                    if (std::abs(ages[cell] * onPage[i].seconds - left) <= frame_seconds / 2) copy(onPage[i].model, Vec3{ground(i, cell) + onPage[i].place, 0})->setOn(true);
            world.frame();
        }
        EXPECT_TRUE(Drawing::savePicture(std::string(folder) + "/sights_" + std::to_string(page) + ".png"));
    }
}

// Signs of conditions, bars and what lasts around a body, on the smallest, the middle and the largest, standing and on their way:
//     SIGNS=DIR build/tests --gtest_also_run_disabled_tests --gtest_filter='Signs.DISABLED_OnEveryBody'
TEST(Signs, DISABLED_OnEveryBody) {
    const char* folder = std::getenv("SIGNS");
    ASSERT_TRUE(folder) << "say where to: SIGNS=FOLDER";
    constexpr std::string_view bodies[] = {"Roach", "Drone", "Wolf", "Raider", "RaiderBrute", "Mando_Scene", "U_2840", "Bear", "Hydra", "WarMachine", "Tyranus", "QueenBeast"};
    constexpr float width = 8.8f, height = 0.95f, pixels_per_unit = 250, apart = 0.72f;
    constexpr int walking = 1;
    constexpr std::string_view signs[] = {"Stunned", "Afraid", "HasWords", "HasGoods", "Bleeds", "Poisoned", "Shocked", "Frozen", "Cold", "Burns", "Loot", "EliteRing", "BossRing", "FriendBar"};
    std::vector<std::string> shown(std::begin(signs), std::end(signs));
    std::map<std::string, Ref<Buff>> looks;
    for (Ref<Buff> one : Templates::all<Buff>())
        if (one->Lingering_FX && one->Duration + (one->Infinite_Duration ? 99 : 0) > 2) looks.emplace(one->Lingering_FX->ID, one);
    for (const auto& [name, buff] : looks) shown.push_back(name);

    std::string people = "player at 15";
    float x = -width / 2 + 0.3f;
    for (std::string_view body : bodies) {
        people += "; a" + std::string(body) + " use " + std::string(body) + " at " + std::to_string(x);
        x += apart;
    }
    Drawing::setPictureSize(static_cast<int>(width * pixels_per_unit), static_cast<int>(height * pixels_per_unit));
    for (const std::string& sign : shown) {
        TestGame game(people);
        game.add("- Eye  at 0 0.4\n    Camera  moves = false, size = " + std::to_string(height / 2) + "\n- Sky\n    Line  points = [[-9, 0.5], [9, 0.5]], inWorld = false, width = 2, order = -900, sortingLayer = Ground, color = #d9a066\n");
        x = -width / 2 + 0.3f;
        for (std::string_view body : bodies) {
            const Ref<Unit> unit = game.unit("a" + std::string(body));
            unit->MyAI = AI::None;
            if (looks.contains(sign)) unit->AddBuff(looks[sign], unit);
            else if (const Ref<Object> one = unit->object().findBelow(sign)) {
                for (Ref<Object> above = one; above != Ref<Object>(&unit->object()); above = above->parent()) above->setOn(true);
            }
        }
        game.run(1.1);
        EXPECT_TRUE(Drawing::savePicture(std::string(folder) + "/" + sign + ".png"));
        for (std::string_view body : bodies) game.unit("a" + std::string(body))->MyAnimator->setInteger("AnimInt", walking);
        game.run(0.45);
        EXPECT_TRUE(Drawing::savePicture(std::string(folder) + "/" + sign + "_moving.png"));
    }
}

}  // namespace
