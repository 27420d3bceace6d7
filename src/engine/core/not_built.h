// Operations that are declared and called but wait to be built. Each stands in the source file where it will be written,
// and `./test` counts them:
//
//     void Unit::Attack() { notBuilt("Unit::Attack"); }
//     float Unit::Range(int weapon) { return notBuilt("Unit::Range"); }
//     Routine Unit::Yellf(float time) { notBuilt("Unit::Yellf"); co_return; }
#pragma once
#include <string_view>

namespace engine {

// Becomes the neutral value of whatever the operation returns.
struct NotBuilt {
    template <class T> operator T() const { return T{}; }
};

NotBuilt notBuilt(std::string_view operation);   // warns in the log, once per operation

}  // namespace engine
