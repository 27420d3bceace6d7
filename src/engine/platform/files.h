// The game's own folder on this device, and files that are either old or new, never half of each.
#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

const std::filesystem::path& dataFolder();             // made when it is missing and that is possible
bool canKeepFiles();                                   // false: the game can only be played without saving
void setDataFolder(std::filesystem::path folder);      // --home
std::filesystem::path programFolder();                 // what the build made lies beside the program

bool keepForOneGame();                                 // false: another one has the folder open already

struct NewFile {
    std::filesystem::path file;
    std::string_view content;
};

std::string readWhole(const std::filesystem::path& file);                            // throws when it can't
void replaceWhole(const std::filesystem::path& file, std::string_view content);      // the same; the old file is safe until the new one is

// Files of one folder that belong together: all of them become new or none does, even when the game is killed meanwhile. Other
// running games wait for one another here.
void replaceTogether(const std::vector<NewFile>& files);
void finishReplacing(const std::filesystem::path& folder);   // what a game began that was killed; before reading such files

}  // namespace engine
