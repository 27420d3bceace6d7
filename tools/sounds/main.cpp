// make_sounds RECIPES FOLDER: makes the game's sounds from their recipes. Only what changed is made again.
#include "render.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <iostream>
#include <iterator>
#include <set>

namespace fs = std::filesystem;

namespace {

constexpr std::size_t workers_at_once = 4;   // processes, since sox can't play in several threads

std::string contentOf(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

// A tune also changes with the instruments that play it.
std::string fullText(const Recipe& recipe, const std::vector<Recipe>& recipes) {
    std::string text = recipe.text;
    for (const Part& part : recipe.parts)
        for (const Recipe& other : recipes)
            if (other.isInstrument && other.name == part.instrument) text += other.text;
    return text;
}

std::string nameOf(const Recipe& recipe, int variant) {
    return recipe.variants == 1 ? recipe.name : recipe.name + '_' + std::to_string(variant + 1);
}

bool make(const std::vector<const Recipe*>& changed, std::size_t worker, const std::vector<Recipe>& recipes, const fs::path& folder) {
    bool isDone = true;
    Studio studio(recipes);
    for (std::size_t i = worker; i < changed.size(); i += workers_at_once) {
        const Recipe& recipe = *changed[i];
        try {
            for (int variant = 0; variant < recipe.variants; ++variant)
                writeWave(folder / (nameOf(recipe, variant) + ".wav"), studio.record(recipe, variant), !recipe.isWide && recipe.parts.empty());
            std::ofstream(folder / "recipes" / recipe.name, std::ios::binary) << fullText(recipe, recipes);
        } catch (const std::exception& error) {
            std::cerr << recipe.name << ": " << error.what() << '\n';
            isDone = false;
        }
    }
    return isDone;
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "usage: make_sounds RECIPES FOLDER\n";
        return 2;
    }
    const fs::path folder = arguments[2], made = folder / "recipes";   // the recipe that each sound was last made from
    try {
        const std::vector<Recipe> recipes = readRecipes(arguments[1]);
        fs::create_directories(made);

        std::vector<const Recipe*> changed;
        std::set<std::string> names;
        for (const Recipe& recipe : recipes) {
            if (recipe.isInstrument) continue;
            bool isThere = contentOf(made / recipe.name) == fullText(recipe, recipes) && fs::last_write_time(made / recipe.name) > fs::last_write_time(arguments[0]);
            for (int variant = 0; variant < recipe.variants; ++variant) {
                const std::string name = nameOf(recipe, variant);
                if (!names.insert(name).second) throw std::runtime_error("two sounds are called " + name);
                isThere = isThere && fs::exists(folder / (name + ".wav"));
            }
            if (!isThere) changed.push_back(&recipe);
        }
        for (const auto& entry : fs::directory_iterator(folder))
            if (entry.path().extension() == ".wav" && !names.count(entry.path().stem().string())) fs::remove(entry.path());

        // The longest come first, or one of them would keep everybody waiting at the end.
        std::stable_sort(changed.begin(), changed.end(), [](const Recipe* a, const Recipe* b) { return a->parts.size() > b->parts.size(); });
        std::vector<pid_t> workers;
        for (std::size_t number = 0; number < workers_at_once; ++number)
            if (const pid_t worker = fork()) workers.push_back(worker);
            else _exit(make(changed, number, recipes, folder) ? 0 : 1);
        bool isDone = true;
        for (const pid_t worker : workers) {
            int result = 1;
            waitpid(worker, &result, 0);
            isDone = isDone && result == 0;
        }
        return isDone ? 0 : 1;
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
