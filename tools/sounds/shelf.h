// Where finished sounds wait, so that no checkout of the game on this machine makes them again.
#pragma once
#include <filesystem>
#include <functional>
#include <string>
#include <vector>

class Shelf {
public:
    // Waits until no other checkout is making sounds: they are likely the same. These files say how a recipe becomes a sound.
    explicit Shelf(const std::vector<std::filesystem::path>& sources);

    std::string placeOf(const std::string& recipe) const;   // goes by the recipe, and by what makes a sound of it
    bool has(const std::string& place) const;
    void fill(const std::string& place, const std::function<void(const std::filesystem::path& folder)>& make) const;

    // Gives a folder exactly what is in these places.
    void deliver(const std::vector<std::string>& places, const std::filesystem::path& folder) const;

private:
    std::filesystem::path shelf_;
    std::size_t craft_ = 0;   // the sum of what makes the sounds
};
