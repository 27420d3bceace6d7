// How a script's player touches things: with a finger on each, unless he has other hands.
#pragma once
#include "engine/core/object.h"

#include <memory>
#include <string>
#include <string_view>

namespace engine {

class ScriptHands {
public:
    virtual ~ScriptHands() = default;
    virtual bool press(const std::string& name, Object& what, bool stays) = 0;   // false: not now
    virtual bool release(std::string_view name) = 0;
    virtual void steer(Vec2 way) = 0;
    virtual bool isBusy() const = 0;
    virtual void passTime() = 0;            // each frame

    static inline std::unique_ptr<ScriptHands> instead;
};

}  // namespace engine
