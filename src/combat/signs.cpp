/*
 * Plays a sound or shows a text at a unit's place, and does nothing if the sound, the words or the
 * manager is absent. playOneOf picks one sound and goes through play, so it shares those checks.
 */
#include "combat/signs.h"

#include "engine/numbers/random.h"
#include "ui/audio/sound_manager.h"
#include "ui/floating_text.h"
#include "unit/actor/unit.h"

void play(Sound sound, const Unit& unit, float volume) {
    if (sound && SoundManager::instance) SoundManager::instance->PlayThis(sound, unit.position().xy(), volume);
}

void playOneOf(const std::vector<Sound>& sounds, const Unit& unit, float volume) { play(Random::pick(sounds), unit, volume); }

void say(Ref<StringData> words, const Unit& unit) {
    if (words && FloatingTextManager::instance) FloatingTextManager::instance->DisplayThisText(words, unit.MidPoint->position());
}
