// What the game asks of the machine it runs on.
#pragma once
#include <string>
#include <string_view>

namespace engine {

class Device {
public:
    static std::string identifier();          // stays the same on this machine
    static std::string language();            // "ko", "en" ...
    static std::string version();             // the game's own
    static bool openAddress(std::string_view address);   // web pages only; false when refused

    static void setIdentifier(std::string identifier);   // for scripts and tests
    static void setLanguage(std::string language);
};

}  // namespace engine
