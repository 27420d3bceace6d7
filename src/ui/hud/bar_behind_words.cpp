/*
 * Hides a bar in every frame in which an active floating text with its Background on overlaps it,
 * and shows it again as soon as none does.
 */
#include "ui/hud/bar_behind_words.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/widgets/canvas.h"
#include "ui/floating_text.h"

#include <algorithm>
#include <cmath>

namespace {

bool isBehind(const FloatingText& words, Vec2 place, Vec2 half) {
    if (!words.object().isActive() || !words.Background->isOn()) return false;
    const Rect bubble = words.Background->get<SpriteRenderer>()->bounds();
    // Two boxes overlap when their centres are nearer on both axes than their half sizes added:
    // widths of 4 and 2 meet below a distance of 3.
    const Vec2 away = place - bubble.centre();
    return std::abs(away.x) < bubble.width / 2 + half.x && std::abs(away.y) < bubble.height / 2 + half.y;
}

}  // namespace

void BarBehindWords::onFrame() {
    if (!FloatingTextManager::instance) return;
    const Vec2 half = Bar->size * Bar->unitsPerPixel / 2;
    Bar->setOn(std::ranges::none_of(FloatingTextManager::instance->ALL_FloatingTexts_Agents,
                                    [&](const Ref<FloatingText>& words) { return isBehind(*words, position().xy(), half); }));
}
