/*
 * Looks up a deed by name in the reflected GameData, so scripts and data can ask for any bool it
 * registers.
 */
#include "core/saves/so_far.h"
#include "engine/reflection/class_info.h"

#include <stdexcept>

bool hasDone(const std::string& deed) {
    const FieldInfo* field = findClass("GameData")->field(deed);
    // A misspelt name or a field of another kind throws here, since the cast below trusts the
    // type.
    if (!field || field->type->kind != Kind::Bool) throw std::runtime_error("no deed is called " + deed);
    return *reinterpret_cast<const bool*>(reinterpret_cast<const char*>(&soFar()) + field->offset);
}
