/*
 * Turns keys, touched buttons and the stick into deeds of the player's unit. In each frame
 * PC_Input_Check writes the keys into the flags, then Control_Loop reads them and lets Steer,
 * Walk, Fight and Menus act in that order. Press and Release move the same flags for fingers. Keys
 * and Fingers remember who holds a flag, so that one letting go does not drop what the other still
 * holds. What the arrow up means is settled by nearestUse, both for the cap on the button and for
 * the deed.
 */
#include "unit/actor/controller.h"

#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/input/input.h"
#include "engine/physics/body.h"
#include "engine/widgets/controls.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <array>
#include <optional>

namespace {

constexpr float cloak_seconds = 3;

// OnPress raises the flag for a single frame, WhileHeld for as long as the key is down.
enum class Counts { WhileHeld, OnPress };

struct KeyForDeed {
    Key key;
    bool Controller::* flag;
    Counts counts;
};
// The arrow up stands here twice: its press goes to Up_Button_Clicked for Menus, its holding to
// MovePortal_Button_Clicked for Fight.
constexpr KeyForDeed keyboard[] = {
    {Key::Right, &Controller::Right_Button_Clicked, Counts::WhileHeld},
    {Key::Up, &Controller::Up_Button_Clicked, Counts::OnPress},
    {Key::Down, &Controller::Down_Button_Clicked, Counts::OnPress},
    {Key::Left, &Controller::Left_Button_Clicked, Counts::WhileHeld},
    {Key::Up, &Controller::MovePortal_Button_Clicked, Counts::WhileHeld},
    {Key::LeftControl, &Controller::Attack_Button_Clicked, Counts::WhileHeld},
    {Key::LeftAlt, &Controller::Tumble_Button_Clicked, Counts::WhileHeld},
    {Key::LeftShift, &Controller::StrongAttack_Button_Clicked, Counts::WhileHeld},
    {Key::A, &Controller::Swap_Button_Clicked, Counts::OnPress},
    {Key::R, &Controller::Reload_Button_Clicked, Counts::OnPress},
    {Key::Digit1, &Controller::Fav_Button_Clicked, Counts::OnPress},
    {Key::Escape, &Controller::ESC_Button_Clicked, Counts::OnPress},
    {Key::Z, &Controller::Loot_Button_Clicked, Counts::OnPress},
    {Key::Space, &Controller::Throw_Button_Clicked, Counts::OnPress},
};

// What has to be learned, or wants a certain weapon, can be done while its button is there.
struct KeyForButton {
    Key key;
    bool Controller::* flag;
    Ref<Button> UIManager::* button;
};
constexpr KeyForButton deeds_with_buttons[] = {
    {Key::Digit2, &Controller::Kinetic_Button_Clicked, &UIManager::KineButton},
    {Key::Digit3, &Controller::Control_Button_Clicked, &UIManager::ControlButton},
    {Key::Digit4, &Controller::Doppel_Button_Clicked, &UIManager::DoppelButton},
    {Key::Digit5, &Controller::ThunderStruck_Button_Clicked, &UIManager::ThunderButton},
    {Key::Digit6, &Controller::Prison_Button_Clicked, &UIManager::PrisonButton},
    {Key::Digit7, &Controller::Shield_Button_Clicked, &UIManager::ShieldButton},
    {Key::Digit8, &Controller::TimeDilation_Button_Clicked, &UIManager::TimeDilationButton},
    {Key::Digit9, &Controller::Virus_Button_Clicked, &UIManager::VirusButton},
    {Key::Digit0, &Controller::Snipe_Button_Clicked, &UIManager::SnipeButton},
};

bool canPress(const Ref<Button>& button) { return button && button->isWorking() && button->interactable; }

// The arrow up is the key of whichever button shows; of several things in reach the nearest is meant.
struct Use {
    Ref<Object> button;
    Ref<Interactable> thing;
    void (*press)(UIManager&);
};

void pullLever(UIManager& ui) {
    ui.Interactable_ON();
    ui.Interact_Trigger();
}

// Each button stands beside its thing, portal first; nearestUse settles a tie in favour of this
// order.
std::array<Use, 6> allUses(UIManager& ui, const Unit& player) {
    return {{
        {ui.Button_Portal, player.PortalTarget, [](UIManager& screen) { screen.Interact_Portal(); }},
        {ui.Button_Trigger, player.TriggerTarget, pullLever},
        {ui.Button_Talk, player.ConvTarget, [](UIManager& screen) { screen.Interact_Talk(); }},
        {ui.Button_Hack, player.HackTarget, [](UIManager& screen) { screen.Interaction_Hack(); }},
        {ui.Button_Harvest, player.HarvestTarget, [](UIManager& screen) { screen.Interact_Harvest(); }},
        {ui.Button_RemoveMine, player.MineTarget, [](UIManager& screen) { screen.Interaction_RemoveMine(); }},
    }};
}

std::optional<Use> nearestUse(UIManager& ui, const Unit& player) {
    std::optional<Use> nearest;
    float shortest = 0;
    for (const Use& use : allUses(ui, player)) {
        if (!use.button || !use.button->isActive() || !use.thing) continue;
        // Only the way along x counts. A portal 1.0 away loses to a lever at 0.4; with both at 0.4
        // the portal, seen first, stays.
        const float way = std::abs(use.thing->position().x - player.position().x);
        if (nearest && way >= shortest) continue;
        nearest = use;
        shortest = way;
    }
    return nearest;
}

// Of several buttons only the one that the arrow would press bears it.
void markArrowUp(UIManager& ui, const Unit& player) {
    const auto nearest = nearestUse(ui, player);
    for (const Use& use : allUses(ui, player))
        if (const Ref<Object> cap = use.button ? use.button->find("KeyCap") : nullptr) cap->setOn(nearest && nearest->button == use.button);
}

}  // namespace

void Controller::onStart() {
    instance = this;
    Player = thePlayer();
}

void Controller::onFrame() {
    // While this returns, the flags keep their last values and Control_Loop does not act on them.
    if (keysWentToWindows() || !Activated) return;
    PC_Input_Check();
    Control_Loop();
}

void Controller::PC_Input_Check() {
    const bool windowHasKeys = windowIsOpen();
    // Keeps a flag in step with its key. A flag is lowered only if Keys had it, so one that a
    // finger alone raised is not touched, and with a finger still on it the flag stays up. An open
    // window counts as letting go of the keys.
    const auto follow = [&](bool& flag, bool pressed) {
        if (!windowHasKeys && pressed) {
            Keys.insert(&flag);
            flag = true;
        } else if (Keys.erase(&flag)) {
            flag = Fingers.contains(&flag);
        }
    };
    for (const KeyForDeed& deed : keyboard) follow(this->*deed.flag, deed.counts == Counts::WhileHeld ? Input::held(deed.key) : Input::pressed(deed.key));
    for (const KeyForButton& deed : deeds_with_buttons) follow(this->*deed.flag, Input::pressed(deed.key) && canPress((*UIManager::instance).*deed.button));
    const Ref<UIManager> ui = UIManager::instance;
    if (!ui) return;
    // Ends what pullLever began, once the arrow comes up again.
    if (Input::released(Key::Up) && ui->Interactable_OOO) ui->Interactable_OFF();
    markArrowUp(*ui, *Player);
    if (Input::pressed(Key::Home)) ui->HideAllUI();
    if (Input::released(Key::End)) ui->UnHideUI();
}

// The flag's own address is its name in Fingers and Keys, so callers must pass the member itself
// and not a copy.
void Controller::Press(bool& flag) {
    Fingers.insert(&flag);
    flag = true;
}

void Controller::Release(bool& flag) {
    Fingers.erase(&flag);
    // Stays up while a key still holds it.
    flag = Keys.contains(&flag);
}

// The order matters where one press leads to two deeds. Healing and the shield still work while stunned.
void Controller::Control_Loop() {
    if (!Player->Can_Control) return;
    if (Fav_Button_Clicked && !GameManager::instance->DoingHealTutorial) Player->Use_Fav();
    if (Shield_Button_Clicked) Player->Shield_Ability(true);
    // Asked again in full, so whatever the two deeds above have changed counts for the rest of the
    // frame.
    if (!Player->Can_Control || Player->Stuned || Player->Frozen || !Player->MyUnitData->Alive) return;

    Steer();
    Walk();
    Fight();
    Menus();
    if (ThunderStruck_Button_Clicked) Player->Thunderstruck(true);
    if (Prison_Button_Clicked) Player->Prison(true);
}

// The stick wins over keys and buttons as long as it is pushed; on a phone there is nothing else to steer with.
void Controller::Steer() {
    const float way = MyStick ? MyStick->horizontal() : 0;
    // Overwrites what PC_Input_Check has just written, which is why the stick wins. On a phone a
    // stick at rest clears both flags.
    if (way != 0 || isAndroid) {
        Right_Button_Clicked = way > 0;
        Left_Button_Clicked = way < 0;
    } else if (StickSteers) {
        // The stick was let go since the last frame: its direction must not stay behind, so both
        // flags are rebuilt from what keys and fingers still hold.
        const auto isHeld = [this](bool& flag) { return Keys.contains(&flag) || Fingers.contains(&flag); };
        Right_Button_Clicked = isHeld(Right_Button_Clicked);
        Left_Button_Clicked = isHeld(Left_Button_Clicked);
    }
    StickSteers = way != 0;
}

void Controller::Walk() {
    const bool slowedTime = GameManager::instance->TimeDelayed;
    // True if the unit already looks and moves that way, so that MoveRight and MoveLeft are not
    // given anew each frame.
    const auto walks = [this](bool right) {   // or still slides that way
        const float speed = Player->MyRB->velocity().x;
        return Player->LookingRight == right && (right ? speed > 0 : speed < 0);
    };
    if (Right_Button_Clicked && !walks(true)) Player->MoveRight();
    if (!Right_Button_Clicked && !Left_Button_Clicked && !Attack_Button_Clicked && Player->CurrentState != UnitState::Idle) Player->Stop();
    // In slowed time the order is repeated each frame, even to a player who already walks.
    if (Right_Button_Clicked && slowedTime) Player->MoveRight();
    if (Left_Button_Clicked && !walks(false)) Player->MoveLeft();
    if (Left_Button_Clicked && slowedTime) Player->MoveLeft();
}

void Controller::Fight() {
    const GameManager& game = *GameManager::instance;
    if (Control_Button_Clicked) Player->Control_Ability(true);

    const bool charges = holds(*Player, &ItemData::LaserWeapon_Can_Be_Charged);
    // While an attack runs, a held button falls through to the branches below: a chargeable weapon
    // is released and others become ready to reset.
    if (Attack_Button_Clicked && Player->CurrentState != UnitState::Attacking) {
        if (charges) {
            Player->LaserWeapon_Charge();
        } else {
            Player->Attack();
            Player->Ready_To_ResetAttack = false;
        }
    } else if (charges) {
        // Comes in each frame without a charge, so LaserWeapon_Release must bear being called with
        // nothing charged.
        Player->LaserWeapon_Release();
    } else {
        Player->Ready_To_ResetAttack = true;
    }

    if (Tumble_Button_Clicked && Player->CurrentState != UnitState::Tumbling) Player->Tumble();
    if (Cloak_Button_Clicked) Player->Try_Cloak(cloak_seconds);
    if (Snipe_Button_Clicked) Player->Snipe();
    if (Kinetic_Button_Clicked) Player->Kine(true);
    if (StrongAttack_Button_Clicked && !game.DoingStrongAttackTutorial) Player->StrongAttack();
    if (Swap_Button_Clicked) Mobile_OnSwap();
    if (Reload_Button_Clicked) {
        Player->Reload();
        Player->Auto_Reloading = false;
    }
    if (Throw_Button_Clicked && !game.DoingThrowTutorial) Player->Throw();
    if (Doppel_Button_Clicked) Player->Doppelganger(true);
    if (MovePortal_Button_Clicked) {
        const auto use = nearestUse(*UIManager::instance, *Player);
        // Holding the arrow travels only while the portal is the nearest thing; near a lever that
        // is closer it does nothing here.
        if (use && use->thing == Player->PortalTarget) UIManager::instance->Interact_Portal();
    }
    if (Virus_Button_Clicked) Player->Virus(true);
    if (TimeDilation_Button_Clicked) Player->TimeDilation(true);
}

void Controller::Menus() {
    if (!ESC_Button_Clicked && !Loot_Button_Clicked && !Up_Button_Clicked) return;
    if (windowIsOpen()) return;   // another key of this frame has opened it, or a door: a page would stop the journey behind its curtain
    UIManager& ui = *UIManager::instance;
    if (ESC_Button_Clicked) ui.OpenMenu();
    if (Loot_Button_Clicked && Player->Interactable_Loot) ui.Interaction_Loot();
    if (const auto use = Up_Button_Clicked ? nearestUse(ui, *Player) : std::nullopt) use->press(ui);
}

void Controller::Mobile_OnSwap() {
    // The scene learns of the swap from the key as well, since Fight comes through here too.
    if (SceneLoader::instance) SceneLoader::instance->SwapButtonPressed = true;
    Player->Swap_Weapon();
}

void Controller::Mobile_Reload() { Player->Reload(); }

// Two separate blockers: lifting this one leaves the overlord's as it was, and the other way
// round.
void Controller::DisableTouch() { UIManager::instance->ClickBlocker_PlayerLevel->setOn(true); }
void Controller::EnableTouch() { UIManager::instance->ClickBlocker_PlayerLevel->setOn(false); }
void Controller::DisableTouch_Overlord() { UIManager::instance->ClickBlocker_OverlordLevel->setOn(true); }
void Controller::EnableTouch_Overlord() { UIManager::instance->ClickBlocker_OverlordLevel->setOn(false); }

// Keys and Fingers are not emptied, so a movement key that is still down raises its flag again at
// the next PC_Input_Check.
void Controller::Reset_Bool() {
    for (bool* held : {&Right_Button_Clicked, &Left_Button_Clicked, &Up_Button_Clicked, &Throw_Button_Clicked, &MovePortal_Button_Clicked,
                       &Snipe_Button_Clicked, &Attack_Button_Clicked, &Tumble_Button_Clicked, &StrongAttack_Button_Clicked, &Fav_Button_Clicked,
                       &Swap_Button_Clicked, &Reload_Button_Clicked, &ESC_Button_Clicked, &Loot_Button_Clicked})
        *held = false;
}

void Controller::Reset_Joystick() {
    Right_Button_Clicked = Left_Button_Clicked = false;
    // The stick has to go back too, or Steer would set the direction again in the next frame.
    if (MyStick) MyStick->release();
}

void Controller::SetNewJoystickPosition(const PointerEvent& BED) {
    MyJoystick->setPosition(Vec3{BED.position});
    logInfo("SNJP Called");
}

Routine Controller::WaitAndReSnap() {
    // Both snaps stay as they are for one second and are then turned off; MyStick must exist by
    // then.
    co_await seconds(1);
    MyStick->snapX = MyStick->snapY = false;
}
