// What the moments of an attack clip call, beside the launch itself.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/shots/fx.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/drawing/particles.h"
#include "engine/numbers/random.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

namespace {

// Someone who lacks 100 health gets back 5.
constexpr float roach_heals = 0.05f;                        // of what it has lost
constexpr float blessing_reach = 2;
constexpr float blessing_of_all = 0.24f, blessing_of_lost = 0.36f;   // shares of the full and the lost health

// The caller names the sound by member pointer, so the manager is looked up and checked for null
// in one place; without a manager nothing is heard.
void playFromManager(Unit& unit, Sound CombatSounds::* sound) {
    if (SoundManager::instance) play((*SoundManager::instance).*sound, unit);
}

void blessFriends(Unit& unit, std::initializer_list<Ref<Buff>> buffs) {
    for (Ref<Unit> one : friendsAround(unit, blessing_reach))
        for (Ref<Buff> buff : buffs) one->AddBuff(buff, &unit);
}

void healEverybody(Unit& unit) {
    for (Ref<Unit> one : GameManager::instance->GetAllyUnitsInThisArea(unit.position().xy(), blessing_reach, unit.MyUnitData->Team)) {
        // An ally with 200 health in full who lacks 100 is offered 200 * 0.24 + 100 * 0.36 = 84.
        // The first share doesn't depend on wounds.
        one->TakeHeal(one->Current_Max_HP * blessing_of_all + missingHealth(*one) * blessing_of_lost, &unit);
        one->Cleanse();
        showOn(one, &NamedEffects::HealFX);
    }
}

}  // namespace

void Unit::AE_AddRewindStack() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    // The stack grows only with a weapon in hand, and before it is compared: with 3 needed, the
    // third call completes the rewind. The count isn't reset here, so further calls set the flag
    // again.
    if (weapon && ++Rewind_Stack >= weapon->Needed_Rewind_Stack) Rewind_Completed = true;
}

void Unit::AE_Launch_Empty() { playFromManager(*this, &CombatSounds::Empty); }
void Unit::AE_PlaySwingSound() { playFromManager(*this, &CombatSounds::SwingSound); }

void Unit::AE_PlayBoltSound() {
    if (const Ref<ItemData> weapon = weaponInHand(*this)) play(weapon->BoltSound, *this);
}

Routine Unit::WaitAndBoltSound() {
    const Ref<ItemData> weapon = weaponInHand(*this);
    if (!weapon) co_return;
    // AE_PlayBoltSound looks into the hand again after the wait, so a weapon swapped in meanwhile
    // gives its own bolt sound and an empty hand gives none.
    co_await realSeconds(weapon->BoltSoundDelay);
    AE_PlayBoltSound();
}

void Unit::AE_PUKE() {
    if (!PukePS) return;
    restart(&PukePS->object());
    PukePS->play();
}

void Unit::AE_RoachmanSelfHeal() {
    TakeHeal(roach_heals * missingHealth(*this), this);
    showOn(this, &NamedEffects::HealFX);
    // All rage goes, however little there was to heal.
    MyUnitData->Current_Rage = 0;
}

void Unit::AE_RoachmanAddSheild() {
    AddBuff(BuffManager::instance->RoachManBuff, this);
    RestoreShield();
    RoachMan_JustUsedHeal = true;
}

// He blesses his friends at random: red strengthens them, yellow shields them, green heals them and himself.
void Unit::AE_ServantEffect() {
    const GameManager& game = *GameManager::instance;
    const BuffManager& buffs = *BuffManager::instance;
    // One draw decides the whole blessing: each case returns, so two colours never mix in one
    // call.
    switch (Random::below(3)) {
        case 2:
            showAt(middleOf(*this), game.ServentEffectFX_R);
            return blessFriends(*this, {buffs.ServantBuff});
        case 1:
            showAt(middleOf(*this), game.ServentEffectFX_Y);
            return blessFriends(*this, {buffs.ServantShield, buffs.ServantDRBuff});
        default:
            showAt(middleOf(*this), game.ServentEffectFX_G);
            return healEverybody(*this);
    }
}
