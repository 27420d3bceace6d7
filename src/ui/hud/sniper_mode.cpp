// Aiming through the scope: the world waits while the player goes from target to target. The shot itself: combat/launch/sniping.cpp.
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/core/lists.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "engine/widgets/widgets.h"
#include "story/services/waiting.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// How far the ray of targetsOf goes from the player's middle. Whoever has no collider within it
// isn't offered as a target.
constexpr float scope_reach = 5;
constexpr double seconds_between_tries = 2, watching_the_hit = 1, between_looks_at_the_talk = 0.5;

// The unit's position decides the side, not the collider that was met. The ray starts in the
// player's middle, so a broad unit standing just behind him can be hit by it and is still left
// out. At ahead == 0 a unit counts whichever way he looks.
bool isTarget(const Unit& unit, const Unit& player) {
    const UnitData& record = *unit.MyUnitData;
    if (unit.Invisible || unit.isDecoUnit || unit.isDummy || unit.isGhost || unit.Initializing || !unit.ThisUnit_Is_Fully_Operatable) return false;
    const float ahead = unit.position().x - player.position().x;
    return record.Alive && record.Team != player.MyUnitData->Team && (player.LookingRight ? ahead >= 0 : ahead <= 0);
}

// Everybody on the line of fire once, however many parts of him it meets, from left to right.
std::vector<Ref<Unit>> targetsOf(const Unit& player) {
    std::vector<Ref<Unit>> targets;
    for (const RayHit& hit : rayCast(middleOf(player), {player.LookingRight ? 1.f : -1.f, 0}, scope_reach, unit_layers)) {
        const Ref<Unit> unit = unitOf(*hit.collider);
        if (unit && isTarget(*unit, player)) addOnce(targets, unit);
    }
    // The hits count as coming nearest first. Looking left, targets at x = 4, 2 and 1 are turned
    // into 1, 2, 4, so that a higher index lies further right in both directions.
    if (!player.LookingRight) std::ranges::reverse(targets);
    return targets;
}

// In the face, where the shot goes: the place of a head is the throat. Whoever's tentacles are out hides his.
void aimAt(UIManager& ui, const Unit& target) { ui.Faker->setPosition(Vec3{target.Tentacle_Activated ? middleOf(target) : headOf(target)}); }

// A burst takes time: the view goes along with whoever is hit.
Routine watchBurst(UIManager& ui, Ref<Unit> target) {
    // Both conditions are asked again after each frame, before the target is touched: he may be
    // gone, or the mode closed, while the burst still runs.
    while (ui.SnipeMOD_ON && target) {
        aimAt(ui, *target);
        co_await nextFrame();
    }
}

// The index has to lie within SnipeTargets, or at() throws. The two buttons set at the end keep it
// there: with three targets and index 2, Before stays usable and Next is switched off, as 2 + 1 <
// 3 fails.
void chooseTarget(UIManager& ui, int index, void (SoundManager::*sound)()) {
    ui.Current_Snipe_Index = index;
    const Ref<Unit> target = ui.SnipeTargets.at(static_cast<std::size_t>(index));
    // The shot doesn't look at the index. SN_Firef takes its target from here.
    thePlayer()->Current_SnipeTarget = target;
    aimAt(ui, *target);
    CameraManager::instance->FocusThisTransform(ui.Faker);
    ui.DisplayThisUnitHP(target);
    (*SoundManager::instance.*sound)();
    ui.Before_SN_Button->interactable = index > 0;
    ui.Next_SN_Button->interactable = index + 1 < std::ssize(ui.SnipeTargets);
}

}  // namespace

void UIManager::Enable_Sniper_MOD() {
    // Begun before anybody is looked for, so a try that finds no target counts as well.
    SnipeTryTimer();
    const Unit& player = *thePlayer();
    SnipeTargets = targetsOf(player);
    // With nobody in line the mode is left by the usual way, which also lets the game run and sets
    // the camera back. The return keeps chooseTarget from an empty list.
    if (SnipeTargets.empty()) {
        Disable_Sniper_MOD();
        return FloatingTextManager::instance->DisplayThisText(Translator::instance->NO_SnipeTarget, player.MidPoint->position());
    }
    const bool dot = holds(player, &ItemData::LaserDotSight);
    SnipeScreen->setOn(true);
    Snipe_LaserDot->setOn(dot);
    Snipe_Normal->setOn(!dot);
    GameManager::instance->PauseGame();
    CameraManager::instance->Cam_Set_To_SnipeMod();
    // The nearest comes first: index 0 looking right, the last one looking left, which is 2 of
    // three targets.
    chooseTarget(*this, player.LookingRight ? 0 : static_cast<int>(SnipeTargets.size()) - 1, &SoundManager::PlayZoomSound);
    // SN_Firef leaves this flag up when it ends. Lowering it here is what allows a shot in the
    // newly opened scope.
    SN_Firing = false;
    SnipeMOD_ON = true;
}

// Lowering SnipeMOD_ON also ends a watchBurst still under way, at its next frame.
void UIManager::Disable_Sniper_MOD() {
    ActiveBlink();
    GameManager::instance->ResumeGame();
    SnipeScreen->setOn(false);
    CameraManager::instance->Cam_Set_To_Normal();
    CameraManager::instance->FocusThisTransform(&thePlayer()->object());
    SnipeTargets.clear();
    SoundManager::instance->PlayZoomOutSound();
    SnipeMOD_ON = false;
}

// Neither step checks its bounds. Both rely on chooseTarget having switched off the button that
// would lead past an end.
void UIManager::Next_SN_Target() { chooseTarget(*this, Current_Snipe_Index + 1, &SoundManager::PlayZoomChangeSound); }
void UIManager::Before_SN_Target() { chooseTarget(*this, Current_Snipe_Index - 1, &SoundManager::PlayZoomChangeSound); }

// One shot for each opening of the scope, since the flag comes down again only in
// Enable_Sniper_MOD.
void UIManager::On_SN_Fire() {
    if (!SN_Firing) SN_Firef();
}

// The camera stays where a single shot went.
Routine UIManager::SN_Firef() {
    // Raised ahead of the first wait, so a second press during the shot finds it up.
    SN_Firing = true;
    Unit& player = *thePlayer();
    const Ref<Unit> target = player.Current_SnipeTarget;
    CameraManager::instance->EmulateRecoil();
    playOneAtCamera(player.CurrentAttackSounds);
    GameManager::instance->ResumeGame();
    if (target && holds(player, &ItemData::BurstSnipe)) watchBurst(*this, target);
    else if (target) Faker->setPosition(Vec3{headOf(*target)});
    player.Deal_Snipe_Damage(target);

    co_await seconds(watching_the_hit);
    if (storyHasTheScreen()) SnipeScreen->setOn(false);   // whoever speaks now has the keys, too
    // The talk is looked at every half second of real time, so the scope may close up to that much
    // after the last word.
    co_await until([] { return !storyHasTheScreen(); }, realSeconds(between_looks_at_the_talk));
    if (SnipeMOD_ON) Disable_Sniper_MOD();   // he may have fallen meanwhile
}

// A bow needs only ammunition and ignores the cooldown. Another weapon needs a round inside and no
// cooldown: with 5 rounds and 1.2 left to cool the button is shown but can't be used, and at 0 it
// can.
void UIManager::SnipeButtonCheck() {
    const Unit& player = *thePlayer();
    const Ref<ItemData> weapon = weaponInHand(player);
    SnipeButton->object().setOn(weapon && weapon->CanSnipe);
    if (!weapon || !weapon->CanSnipe) return;
    const bool cooling = player.CurrentWeapon->CurrentSnipeCooldown > 0;
    const bool readyBow = weapon->MyWeaponType == WeaponType::Bow && !player.CurrentAmmo_Is_Empty;
    SnipeButton->interactable = readyBow || (!cooling && player.CurrentWeapon->Inserted_Ammo > 0);
    SnipeCooldown_Displayer->object().setOn(cooling);
}

Routine UIManager::SnipeTryTimer() {
    // The flag is up as long as this object lives, which is until the wait below is over.
    FlagUp tried(SnipeMOD_Just_Tryed);
    co_await seconds(seconds_between_tries);
}
