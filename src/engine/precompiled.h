// Compiled once for all sources: the standard headers that most of them use, and the layer's core.
#pragma once
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/core/time.h"
#include "engine/engine.h"
