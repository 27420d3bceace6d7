// Managers hold what the code needs at any moment: widgets, points, sound sources, other managers. What the code uses must be set
// in the scene of the managers, or it fails only when a player gets there.
#include "engine/core/world.h"
#include "engine/data/scene_builder.h"
#include "engine/reflection/class_info.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

namespace {

namespace fs = std::filesystem;

std::string allCode() {
    std::stringstream code;
    for (const auto& entry : fs::recursive_directory_iterator(fs::path(contentFolder()).parent_path() / "src")) {
        if (entry.path().extension() == ".cpp") code << std::ifstream(entry.path()).rdbuf() << '\n';
    }
    return code.str();
}

// Every word that is used as a member, and those that the code itself sets while the game runs.
struct Words {
    std::set<std::string, std::less<>> used, set;
};

Words wordsOf(const std::string& code) {
    Words words;
    static const std::regex word(R"(\b([A-Za-z_]\w*)(\s*=[^=])?)");
    for (std::sregex_iterator at(code.begin(), code.end(), word), end; at != end; ++at) {
        words.used.insert((*at)[1]);
        if ((*at)[2].matched) words.set.insert((*at)[1]);
    }
    return words;
}

std::string unsetReferences(std::string_view ofClass) {
    World world;
    Scene& kept = world.keptScene();
    kept.name = "Main";
    SceneBuilder::buildScene(kept);
    const Words words = wordsOf(allCode());

    std::string missing;
    for (const auto& root : kept.roots)
        for (Ref<Component> component : root->allBelow<Component>()) {
            const std::string_view manager = component->classInfo().name;
            if (!manager.ends_with(ofClass)) continue;
            const auto* fields = static_cast<const char*>(dynamic_cast<void*>(component.get()));
            for (const FieldInfo& field : component->classInfo().fields) {
                if (field.type->kind != Kind::Ref || field.name.starts_with("Current_") || field.name.find("Test") != field.name.npos) continue;
                if (field.name == "PCM" || field.name == "Charge") continue;
                if (words.set.contains(field.name) || !words.used.contains(field.name)) continue;
                if (Templates::find(field.name)) continue;   // taken at the start, by its name
                if (!Ref<Entity>::fromHandle(*reinterpret_cast<const Handle*>(fields + field.offset)))
                    missing += std::string(manager) + "." + std::string(field.name) + " wants a " + std::string(field.type->name) + "\n";
            }
        }
    return missing;
}

// A new widget: give it a node of the field's name in data/templates/interface.
TEST(AllData, TheInterfaceHasWhatTheCodeUses) { EXPECT_EQ(unsetReferences("UIManager"), ""); }

// A new buff that the code gives: write its template in data/templates/buffs.
TEST(AllData, TheCodeFindsItsBuffs) { EXPECT_EQ(unsetReferences("BuffManager"), ""); }

// A new sight, shot or orb that the code asks for by name: data/templates/effects/named.txt.
TEST(AllData, TheCodeFindsItsSights) { EXPECT_EQ(unsetReferences("PoolerManager"), ""); }

// The others. What only authors try out may be empty, and so may what the code asks for before it uses it.
TEST(AllData, AllManagersHaveWhatTheCodeUses) { EXPECT_EQ(unsetReferences("Manager"), ""); }

}  // namespace
