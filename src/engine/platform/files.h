// The game's own folder on this device, and files that are either old or new, never half of each.
#pragma once
#include <filesystem>
#include <string>
#include <string_view>

namespace engine {

const std::filesystem::path& dataFolder();             // made when it is missing
void setDataFolder(std::filesystem::path folder);      // --home
std::filesystem::path programFolder();                 // what the build made lies beside the program

std::string readWhole(const std::filesystem::path& file);                            // throws when it can't
void replaceWhole(const std::filesystem::path& file, std::string_view content);      // the same; the old file is safe until the new one is

}  // namespace engine
