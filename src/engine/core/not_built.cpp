/*
 * Remembers warned names for the life of the process, so an operation called in every frame logs
 * one line.
 */
#include "engine/core/not_built.h"

#include "engine/core/log.h"

#include <set>
#include <string>

namespace engine {

NotBuilt notBuilt(std::string_view operation) {
    static std::set<std::string, std::less<>> warned;
    if (!warned.contains(operation)) {
        warned.emplace(operation);
        logWarning("not built yet: " + std::string(operation));
    }
    return {};
}

}  // namespace engine
