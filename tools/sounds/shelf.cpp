#include "shelf.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <iterator>
#include <set>
#include <sstream>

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

}  // namespace

Shelf::Shelf() : shelf_(shelfFolder()) {
    fs::create_directories(shelf_);
    flock(open((shelf_ / "lock").c_str(), O_CREAT | O_RDWR, 0666), LOCK_EX);   // until this program ends
    std::ifstream program("/proc/self/exe", std::ios::binary);
    program_ = sumOf({std::istreambuf_iterator<char>(program), {}});
}

std::string Shelf::placeOf(const std::string& recipe) const {
    std::ostringstream place;
    place << std::hex << program_ << '-' << sumOf(recipe);
    return place.str();
}

bool Shelf::has(const std::string& place) const { return fs::exists(shelf_ / place); }

// Whoever is interrupted leaves nothing half done.
void Shelf::fill(const std::string& place, const std::function<void(const fs::path&)>& make) const {
    const fs::path unfinished = shelf_ / ("unfinished-" + place);
    fs::remove_all(unfinished);
    fs::create_directory(unfinished);
    make(unfinished);
    fs::rename(unfinished, shelf_ / place);
}

void Shelf::deliver(const std::vector<std::string>& places, const fs::path& folder) const {
    const auto now = fs::file_time_type::clock::now();
    std::set<fs::path> wanted;
    fs::create_directories(folder);
    for (const std::string& place : places) {
        fs::last_write_time(shelf_ / place, now);
        for (const auto& sound : fs::directory_iterator(shelf_ / place)) {
            const fs::path target = folder / sound.path().filename();
            wanted.insert(target);
            if (std::error_code missing; fs::equivalent(sound, target, missing)) continue;
            fs::remove(target);
            std::error_code onAnotherDisk;
            fs::create_hard_link(sound, target, onAnotherDisk);
            if (onAnotherDisk) fs::copy_file(sound, target);
        }
    }
    for (const auto& entry : fs::directory_iterator(folder))
        if (!wanted.count(entry.path())) fs::remove_all(entry);
    for (const auto& entry : fs::directory_iterator(shelf_))
        if (entry.is_directory() && now - entry.last_write_time() > unused_until_removed) fs::remove_all(entry);
}
