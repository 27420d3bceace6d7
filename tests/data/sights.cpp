// What is seen of a fight. The code asks for most sights by name; one that is missing shows nothing, and nobody notices but the player.
#include "combat/fx.h"
#include "combat/pooler_manager.h"
#include "engine/drawing/all.h"
#include "engine/reflection/class_info.h"
#include "engine/reflection/type_info.h"
#include "tests/support/test_world.h"

#include <cstdlib>

namespace {

TEST(Sights, StandBehindAllNamesOfTheCode) {
    const Ref<PoolerManager> pool = Templates::find<PoolerManager>("NamedSights");
    std::string missing;
    for (const FieldInfo& field : pool->classInfo().fields) {
        if (field.type->kind != Kind::Ref || field.type->name != "FX") continue;
        const Ref<Entity> named = Ref<Entity>::fromHandle(*reinterpret_cast<const Handle*>(static_cast<char*>(dynamic_cast<void*>(pool.get())) + field.offset));
        if (!named && !Templates::find<FX>(field.name)) missing += std::string(field.name) + "\n";
    }
    EXPECT_EQ(missing, "") << "data/templates/effects wants an FX for each of these";
}

// Every sight at three moments of its life in the dark, and once in the light, at the size of play:
//     SIGHTS=/tmp/sights build/tests --gtest_also_run_disabled_tests --gtest_filter='Sights.DISABLED_InPictures'
// SIGHTS_LIKE=Heal shows only those whose names contain it.
TEST(Sights, DISABLED_InPictures) {
    constexpr float cell_width = 0.44f, cell_height = 0.44f, pixels_per_unit = 554;
    constexpr int columns = 2, rows = 5, cells = 4;
    constexpr float moments[cells] = {0.06f, 0.2f, 0.55f, 0.2f};
    constexpr float longest_wait = 0.6f, middle = 0.17f;   // of a body, above the ground

    const char* folder = std::getenv("SIGHTS");
    const char* like = std::getenv("SIGHTS_LIKE");
    ASSERT_TRUE(folder) << "say where to: SIGHTS=FOLDER";
    std::vector<Ref<FX>> sights;
    for (Ref<FX> one : Templates::all<FX>())
        if (!one->ID.empty() && (!like || one->ID.find(like) != std::string::npos)) sights.push_back(one);
    std::ranges::sort(sights, {}, [](Ref<FX> one) { return one->ID; });

    constexpr int on_page = columns * rows;
    const float width = columns * cells * cell_width, height = rows * cell_height;
    Drawing::setPictureSize(static_cast<int>(width * pixels_per_unit), static_cast<int>(height * pixels_per_unit));
    for (std::size_t first = 0; first < sights.size(); first += on_page) {
        TestWorld world("- Eye\n    Camera  moves = false, size = " + std::to_string(height / 2));
        struct Showing { Ref<FX> sight; Vec2 place; float moment; };
        std::vector<Showing> showings;
        for (std::size_t i = first; i < std::min(first + on_page, sights.size()); i++) {
            const int column = static_cast<int>(i - first) % columns, row = static_cast<int>(i - first) / columns;
            for (int cell = 0; cell < cells; cell++) {
                const Vec2 corner{-width / 2 + static_cast<float>(column * cells + cell) * cell_width, height / 2 - static_cast<float>(row + 1) * cell_height};
                const std::string at = std::to_string(corner.x + cell_width / 2) + " " + std::to_string(corner.y + 0.06f);
                const bool bright = cell == cells - 1;
                world.add("- Back  at " + std::to_string(corner.x + cell_width / 2) + " " + std::to_string(corner.y + cell_height / 2) +
                          "\n    Line  points = [[" + std::to_string(-cell_width / 2) + ", 0], [" + std::to_string(cell_width / 2) + ", 0]], inWorld = false, width = " +
                          std::to_string(cell_height - 0.005f) + ", order = -900, color = " + (bright ? "#d9a066" : "#2c2130") +
                          "\n- Ground  at " + at + "\n    Line  points = [[-0.21, -0.03], [0.21, -0.03]], inWorld = false, width = 0.055, order = -800, color = " +
                          (bright ? "#a87848" : "#4a3430") +
                          (cell ? "" : "\n- Name  at " + std::to_string(corner.x + 0.01f) + " " + std::to_string(corner.y + cell_height - 0.03f) +
                                           "\n    WorldText  text = \"" + sights[i]->ID + "\", size = 0.036, align = Left, sortingLayer = FX, order = 999"));
                const Vec2 ground{corner.x + cell_width / 2, corner.y + 0.06f};
                copy(Templates::find("Raider")->findBelow("Figure"), Vec3{ground, 0});
                showings.push_back({sights[i], ground + Vec2{0, middle}, moments[cell]});
            }
        }
        EXPECT_EQ(world.problems, "");
        for (float left = longest_wait; left > 0.001f; left -= 0.02f) {
            for (const Showing& showing : showings)
                if (std::abs(showing.moment - left) < 0.01f) copy(showing.sight, Vec3{showing.place, 0});
            world.frame();
        }
        EXPECT_TRUE(Drawing::savePicture(std::string(folder) + "/sights_" + std::to_string(first / on_page) + ".png"));
    }
}

}  // namespace
