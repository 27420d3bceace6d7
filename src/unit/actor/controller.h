// Controller: what the player presses, turned into deeds of his unit. Buttons and keys only raise and lower flags; once a frame
// the loop reads them, so a held button asks again every frame and the unit decides whether it can.
#pragma once
#include "engine/engine.h"

#include <set>

class Unit;

class Controller : public Behaviour {
public:
    static inline Ref<Controller> instance;

    void onStart() override;
    void onFrame() override;
    void Control_Loop();
    void PC_Input_Check();           // the keyboard

    // the buttons on the screen
    void Mobile_OnLeft() { Press(Left_Button_Clicked); }                    void Mobile_OffLeft() { Release(Left_Button_Clicked); }
    void Mobile_OnRight() { Press(Right_Button_Clicked); }                  void Mobile_OffRight() { Release(Right_Button_Clicked); }
    void Mobile_OnAttack() { Press(Attack_Button_Clicked); }                void Mobile_OffAttack() { Release(Attack_Button_Clicked); }
    void Mobile_OnTumble() { Press(Tumble_Button_Clicked); }                void Mobile_OffTumble() { Release(Tumble_Button_Clicked); }
    void Mobile_OnStrongAttack() { Press(StrongAttack_Button_Clicked); }    void Mobile_OffStrongAttack() { Release(StrongAttack_Button_Clicked); }
    void Mobile_OnSnipe() { Press(Snipe_Button_Clicked); }                  void Mobile_OffSnipe() { Release(Snipe_Button_Clicked); }
    void Mobile_OnFav() { Press(Fav_Button_Clicked); }                      void Mobile_OffFav() { Release(Fav_Button_Clicked); }
    void Mobile_OnThrow() { Press(Throw_Button_Clicked); }                  void Mobile_OffThrow() { Release(Throw_Button_Clicked); }
    void Mobile_OnKinetic() { Press(Kinetic_Button_Clicked); }              void Mobile_OffKinetic() { Release(Kinetic_Button_Clicked); }
    void Mobile_OnControl() { Press(Control_Button_Clicked); }              void Mobile_OffControl() { Release(Control_Button_Clicked); }
    void Mobile_OnDoppel() { Press(Doppel_Button_Clicked); }                void Mobile_OffDoppel() { Release(Doppel_Button_Clicked); }
    void Mobile_OnThunderStruck() { Press(ThunderStruck_Button_Clicked); }  void Mobile_OffThunderStruck() { Release(ThunderStruck_Button_Clicked); }
    void Mobile_OnPrison() { Press(Prison_Button_Clicked); }                void Mobile_OffPrison() { Release(Prison_Button_Clicked); }
    void Mobile_OnCloak() { Press(Cloak_Button_Clicked); }                  void Mobile_OffCloak() { Release(Cloak_Button_Clicked); }
    void Mobile_OnShiled() { Press(Shield_Button_Clicked); }                void Mobile_OffShiled() { Release(Shield_Button_Clicked); }
    void Mobile_OnTimeDilation() { Press(TimeDilation_Button_Clicked); }    void Mobile_OffTimeDilation() { Release(TimeDilation_Button_Clicked); }
    void Mobile_OnVirus() { Press(Virus_Button_Clicked); }                  void Mobile_OffVirus() { Release(Virus_Button_Clicked); }
    void Mobile_OnSwap();            // these two act at once
    void Mobile_Reload();

    void Reset_Bool();               // lets go of everything but the abilities
    void Reset_Joystick();
    void SetNewJoystickPosition(const PointerEvent& BED);
    Routine WaitAndReSnap();

    // a shield over the player's buttons, and one over the whole screen
    void DisableTouch();
    void EnableTouch();
    void DisableTouch_Overlord();
    void EnableTouch_Overlord();

    bool Activated = false;          // the loop runs
    bool isAndroid = false;          // walks by the joystick alone
    Ref<Unit> Player;
    Ref<Joystick> MyStick;
    Ref<Object> MyJoystick;          // the object that carries it

    bool Right_Button_Clicked = false, Left_Button_Clicked = false, Up_Button_Clicked = false, Down_Button_Clicked = false;
    bool Attack_Button_Clicked = false, StrongAttack_Button_Clicked = false, Throw_Button_Clicked = false, Snipe_Button_Clicked = false;
    bool Tumble_Button_Clicked = false, Fav_Button_Clicked = false, Swap_Button_Clicked = false, Reload_Button_Clicked = false;
    bool Loot_Button_Clicked = false, MovePortal_Button_Clicked = false, ESC_Button_Clicked = false;
    bool Kinetic_Button_Clicked = false, Control_Button_Clicked = false, Doppel_Button_Clicked = false, ThunderStruck_Button_Clicked = false,
        Prison_Button_Clicked = false, Shield_Button_Clicked = false, TimeDilation_Button_Clicked = false, Virus_Button_Clicked = false,
        Cloak_Button_Clicked = false;

private:
    void Press(bool& flag);
    void Release(bool& flag);
    void Steer();
    void Walk();
    void Fight();
    void Menus();

    // Who holds a flag up. It comes down when both have let go.
    std::set<const bool*> Fingers, Keys;
    bool StickSteers = false;
};
