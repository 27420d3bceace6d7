// Work that falls into independent pieces, done on several cores at once.
#pragma once
#include <functional>

namespace engine {

void shareWork(int pieces, const std::function<void(int piece)>& work);   // returns when all are done

}  // namespace engine
