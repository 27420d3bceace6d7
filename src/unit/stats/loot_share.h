#pragma once

constexpr float loot_share = 0.25f;   // of all that raises the chance of loot, so much counts: whoever tells of it tells that
