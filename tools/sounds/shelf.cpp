/*
 * Each finished recipe has a folder of its own in a cache, named after two sums: one of the code
 * that makes sounds, one of the recipe. A caller gets the name from placeOf, asks has, lets fill
 * make what is missing, and finally has deliver link the files into the output folder. The lock
 * taken at construction covers all these steps.
 */
#include "shelf.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <set>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {

constexpr std::chrono::days unused_until_removed{14};

// Beside the compiler's cache.
fs::path shelfFolder() {
    if (const char* caches = std::getenv("XDG_CACHE_HOME"); caches && *caches) return fs::path(caches) / "game-sounds";
    if (const char* home = std::getenv("HOME"); home && *home) return fs::path(home) / ".cache" / "game-sounds";
    return fs::temp_directory_path() / "game-sounds";
}

std::size_t sumOf(const std::string& text) { return std::hash<std::string>{}(text); }

// Without what no sound hears: includes, comments that have a line of their own, and where lines end.
std::string codeOf(const fs::path& source) {
    // Spaces go first, so an indented comment is dropped too, and new indentation changes nothing.
    // A comment behind code still counts.
    std::ifstream in(source);
    if (!in) throw std::runtime_error("can't read " + source.string());
    std::string code;
    for (std::string line; std::getline(in, line);) {
        std::erase(line, ' ');
        if (!line.starts_with('#') && !line.starts_with("//")) code += line;
    }
    return code;
}

}  // namespace

Shelf::Shelf(const std::vector<fs::path>& sources) : shelf_(shelfFolder()) {
    fs::create_directories(shelf_);
    // The lock hangs on the open descriptor: closing it would let the next program in.
    flock(open((shelf_ / "lock").c_str(), O_CREAT | O_RDWR, 0666), LOCK_EX);   // until this program ends
    std::string craft;
    for (const fs::path& source : sources) craft += codeOf(source);
    craft_ = sumOf(craft);
}

std::string Shelf::placeOf(const std::string& recipe) const {
    std::ostringstream place;
    place << std::hex << craft_ << '-' << sumOf(recipe);
    return place.str();
}

bool Shelf::has(const std::string& place) const { return fs::exists(shelf_ / place); }

// Whoever is interrupted leaves nothing half done.
void Shelf::fill(const std::string& place, const std::function<void(const fs::path&)>& make) const {
    const fs::path unfinished = shelf_ / ("unfinished-" + place);
    fs::remove_all(unfinished);
    fs::create_directory(unfinished);
    make(unfinished);
    // Only the rename makes the place visible to has. It fails if a filled folder is already
    // there, so ask has first.
    fs::rename(unfinished, shelf_ / place);
}

void Shelf::deliver(const std::vector<std::string>& places, const fs::path& folder) const {
    const auto now = fs::file_time_type::clock::now();
    std::set<fs::path> wanted;
    fs::create_directories(folder);
    for (const std::string& place : places) {
        // Marks the place as used today, which keeps it from the clearing below.
        fs::last_write_time(shelf_ / place, now);
        for (const auto& sound : fs::directory_iterator(shelf_ / place)) {
            const fs::path target = folder / sound.path().filename();
            wanted.insert(target);
            // Already linked to the same file: nothing to do. A missing target counts as
            // different.
            if (std::error_code missing; fs::equivalent(sound, target, missing)) continue;
            // A link can't replace an existing file.
            fs::remove(target);
            std::error_code onAnotherDisk;
            fs::create_hard_link(sound, target, onAnotherDisk);
            if (onAnotherDisk) fs::copy_file(sound, target);
        }
    }
    // Whatever else lies in the folder goes, subfolders included, so it must belong to the sounds
    // alone.
    for (const auto& entry : fs::directory_iterator(folder))
        if (!wanted.count(entry.path())) fs::remove_all(entry);
    // Only folders age; the lock file stays.
    for (const auto& entry : fs::directory_iterator(shelf_))
        if (entry.is_directory() && now - entry.last_write_time() > unused_until_removed) fs::remove_all(entry);
}
