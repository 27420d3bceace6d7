// make_sounds RECIPES FOLDER SOURCE...: makes the game's sounds from their recipes. Each is made again when its recipe changes, or one of
// the sources, which say how a recipe becomes a sound.
#include "render.h"
#include "shelf.h"

#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <iostream>
#include <map>
#include <new>
#include <set>
#include <thread>

namespace fs = std::filesystem;

namespace {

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

void refuseNamesakes(const std::vector<Recipe>& recipes) {
    std::set<std::string> names;
    for (const Recipe& recipe : recipes)
        for (int variant = 0; variant < recipe.variants && !recipe.isInstrument; ++variant)
            if (!names.insert(nameOf(recipe, variant)).second) throw std::runtime_error("two sounds are called " + nameOf(recipe, variant));
}

using Order = std::pair<const Recipe*, std::string>;   // and its place on the shelf

// Several processes, since sox can't play in several threads. Each takes the next order when it has done one.
bool make(const std::vector<Order>& orders, const std::vector<Recipe>& recipes, Shelf& shelf) {
    if (orders.empty()) return true;
    void* shared = mmap(nullptr, sizeof(std::atomic<std::size_t>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (shared == MAP_FAILED) throw std::runtime_error("no memory to share");
    auto& next = *new (shared) std::atomic<std::size_t>(0);

    const auto work = [&] {
        bool isDone = true;
        Studio studio(recipes);
        for (std::size_t i; (i = next++) < orders.size();) {
            const auto& [recipe, place] = orders[i];
            try {
                shelf.fill(place, [&](const fs::path& folder) {
                    for (int variant = 0; variant < recipe->variants; ++variant)
                        write(folder / nameOf(*recipe, variant), *recipe, studio.record(*recipe, variant));
                });
            } catch (const std::exception& error) {
                std::cerr << recipe->name << ": " << error.what() << '\n';
                isDone = false;
            }
        }
        return isDone;
    };
    const char* jobs = std::getenv("JOBS");   // as for tools/build
    std::vector<pid_t> workers;
    for (unsigned left = jobs ? static_cast<unsigned>(std::atoi(jobs)) : std::thread::hardware_concurrency(); left > 0 || workers.empty(); --left)
        if (const pid_t worker = fork()) workers.push_back(worker);
        else _exit(work() ? 0 : 1);

    bool isDone = true;
    for (const pid_t worker : workers) {
        int result = 1;
        waitpid(worker, &result, 0);
        isDone = isDone && result == 0;
    }
    return isDone;
}

}  // namespace

int main(int count, char** arguments) {
    if (count < 4) {
        std::cerr << "usage: make_sounds RECIPES FOLDER SOURCE...\n";
        return 2;
    }
    try {
        const std::vector<Recipe> recipes = readRecipes(arguments[1]);
        refuseNamesakes(recipes);
        Shelf shelf({arguments + 3, arguments + count});
        std::vector<Order> orders;
        std::vector<std::string> places;
        for (const Recipe& recipe : recipes) {
            if (recipe.isInstrument) continue;
            places.push_back(shelf.placeOf(fullText(recipe, recipes)));
            if (!shelf.has(places.back())) orders.push_back({&recipe, places.back()});
        }
        // The longest come first, or one of them would keep everybody waiting at the end.
        std::ranges::stable_sort(orders, [](const Order& a, const Order& b) { return a.first->text.size() > b.first->text.size(); });
        if (!make(orders, recipes, shelf)) return 1;
        shelf.deliver(places, arguments[2]);
        return 0;
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
