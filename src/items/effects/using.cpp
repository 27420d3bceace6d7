/*
 * Helpers for things that are used up: sounds, loss of health without a blow, and filling figures
 * into descriptions. The sound helpers do nothing without a SoundManager. sicken() writes the
 * health itself and then runs the checks and updates the bars that depend on it.
 */
#include "items/effects/using.h"

#include "combat/orvik_chance_maker.h"
#include "core/string_data.h"
#include "engine/numbers/text.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float cough_chance = 50;     // percent
constexpr float last_of_health = 0.01f;

}  // namespace

void playAtPlayer(const std::vector<Sound>& sounds) {
    if (SoundManager::instance) SoundManager::instance->PlayThis_Random(sounds, thePlayer()->position().xy());
}

void coughSometimes() {
    // The manager is tested first, so without one no chance is rolled.
    if (SoundManager::instance && succeeds(cough_chance)) SoundManager::instance->PlayCoughSound();
}

void sicken(Unit& eater, float health) {
    float& left = eater.MyUnitData->Current_HP;
    // With 5 left and a loss of 8 the result is 0.01. Whoever already has less than that keeps it:
    // the inner minimum stops the floor from lifting 0 up to 0.01.
    left = std::max(left - health, std::min(left, last_of_health));
    // The checks and bars come after the new health is written, as they would otherwise see the
    // old one.
    eater.KamiCheck();
    eater.PerfectionistCheck();
    eater.UpdateAllyHPBar();
    if (eater.isPlayer && UIManager::instance) UIManager::instance->Update_Players_HP();
}

std::string describe(const Effect& effect, const std::vector<Mark>& marks) {
    if (!effect.Effect_Desc) return {};
    std::string text = effect.Effect_Desc->Give_Me_Translation();
    // Marks are replaced one after the other in the same text, so a mark contained in a longer one
    // must come after it.
    for (const Mark& mark : marks) replaceAll(text, mark.mark, Numbers::general(mark.figure));
    return text;
}
