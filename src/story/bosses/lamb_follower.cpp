/*
 * Keeps a ghostly shape near the player by moving it in jumps and changing the alpha of its
 * sprites. Activate starts the following routine, which asks for a new fade-in at each jump;
 * LambGone ends the following and fades the shape away. Following, fading in and fading out each
 * have a Routine handle, stopped before a new one is stored so that two of a kind don't run at
 * once.
 */
#include "core/showing.h"
#include "engine/core/object.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/sprite_renderer.h"
#include "story/bosses/lamb_boss_fight.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double between_jumps = 7;                          // seconds
constexpr float too_far = 0.5f, too_far_behind = 0.25f;      // units from the player
constexpr float within_him = 0.2f;                           // neither could be told from the other
constexpr float beside = 0.25f;                              // to his right

constexpr float solid = 0.33f, appears_by = 0.05f, fades_by = 0.01f;   // alpha
constexpr double between_steps = 0.1, longest_fade = 3.5;    // seconds

void show(const std::vector<Ref<SpriteRenderer>>& parts, float alpha) {
    for (const Ref<SpriteRenderer>& part : parts) part->color.a = alpha;
}

}  // namespace

void LambFollowYouScript::Activate() {
    // An unfinished fade-out would go on lowering the alpha that the fade-in raises.
    LG.stop();
    CR.stop();
    for (const Ref<Particles>& glimmer : PSz) glimmer->play();
    Reintergrate();
    CR = Loopf();
}

void LambFollowYouScript::DeActivate() { CR.stop(); }

void LambFollowYouScript::Reintergrate() {
    Rein.stop();
    Rein = Reintergrate_Graduallyf();
}

void LambFollowYouScript::LambGone() {
    LG.stop();
    CR.stop();
    LG = Disintergrate_Graduallyf();
    for (const Ref<Particles>& glimmer : PSz) glimmer->stop();
}

// It never walks. It is somewhere else, a little later.
Routine LambFollowYouScript::Loopf() {
    while (true) {
        const Vec3 player = thePlayer()->position(), here = position();
        const float distance = std::abs(here.x - player.x);
        // With the player at x 3, a shape at 3.4 or 2.78 stays, while one at 3.6, 3.1 or 2.7 jumps
        // to 3.25. That spot lies between the limits, so a player who stands still causes no
        // second jump.
        if (distance > too_far || distance < within_him || (distance > too_far_behind && here.x < player.x)) {
            restart(FXPack);
            object().setPosition({player.x + beside, here.y, player.z});
            Reintergrate();
        }
        co_await seconds(between_jumps);
    }
}

Routine LambFollowYouScript::Reintergrate_Graduallyf() {
    show(SRz, 0);
    for (const Ref<SpriteRenderer>& part : SRz) part->setOn(true);
    for (double passed = 0;; passed += between_steps) {
        // Tested before the raise: alpha goes 0.05, 0.10 and so on, the seventh raise caps it at
        // 0.33, and the eighth pass ends the fade after about 0.7 seconds.
        const bool isSolid = std::ranges::none_of(SRz, [](const Ref<SpriteRenderer>& part) { return part->color.a < solid; });
        for (const Ref<SpriteRenderer>& part : SRz) part->color.a = std::min(solid, part->color.a + appears_by);
        if (isSolid || passed > longest_fade) co_return;
        co_await seconds(between_steps);
    }
}

Routine LambFollowYouScript::Disintergrate_Graduallyf() {
    for (double passed = 0;; passed += between_steps) {
        const bool isGone = std::ranges::none_of(SRz, [](const Ref<SpriteRenderer>& part) { return part->color.a > 0; });
        for (const Ref<SpriteRenderer>& part : SRz) part->color.a = std::max(0.f, part->color.a - fades_by);
        // From 0.33 the fade takes about 3.3 seconds; whatever a brighter part has left at the
        // limit is cut to nothing.
        if (passed > longest_fade) show(SRz, 0);
        if (isGone || passed > longest_fade) co_return;
        co_await seconds(between_steps);
    }
}
