/*
 * Tells who and what the device is, and opens web addresses with the desktop's own program.
 * Identifier and language are looked up at each call unless one has been set, and setting an empty
 * one brings the lookup back.
 */
#include "engine/platform/device.h"

#include "engine/core/log.h"

#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <spawn.h>

extern char** environ;

namespace engine {
namespace {

constexpr std::string_view game_version = "1.0.0";
std::string chosen_identifier, chosen_language;

}  // namespace

std::string Device::identifier() {
    if (!chosen_identifier.empty()) return chosen_identifier;
    std::ifstream in("/etc/machine-id");
    std::string id;
    // Without the file nothing is read, and the identifier is empty.
    std::getline(in, id);
    return id;
}

std::string Device::language() {
    if (!chosen_language.empty()) return chosen_language;
    // The first variable that is set and not empty decides: "de_DE.UTF-8" gives "de".
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* value = std::getenv(name); value && *value) return std::string(value).substr(0, 2);
    return "en";
}

std::string Device::version() { return std::string(game_version); }
void Device::setIdentifier(std::string identifier) { chosen_identifier = std::move(identifier); }
void Device::setLanguage(std::string language) { chosen_language = std::move(language); }

// Handed to the browser as one argument, never through a shell.
bool Device::openAddress(std::string_view address) {
    const bool isWeb = address.starts_with("https://") || address.starts_with("http://");
    // Refuses spaces and control characters. Bytes from 128 up pass, as they are taken unsigned;
    // signed, they would be negative and refused.
    const bool isPlain = std::ranges::all_of(address, [](unsigned char c) { return c > ' ' && c != 127; });
    if (!isWeb || !isPlain) {
        logWarning("only web addresses are opened, not \"" + std::string(address) + "\"");
        return false;
    }
    std::string program = "xdg-open", argument(address);
    char* arguments[] = {program.data(), argument.data(), nullptr};
    pid_t child = 0;
    // True means that the program was started, not that it has opened the address.
    return posix_spawnp(&child, program.c_str(), nullptr, nullptr, arguments, environ) == 0;
}

}  // namespace engine
