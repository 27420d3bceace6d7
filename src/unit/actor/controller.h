// Controller: what the player presses, turned into deeds of his unit. Buttons and keys only raise and lower flags; once a frame
// the loop reads them, so a held button asks again every frame and the unit decides whether it can.
#pragma once
#include "engine/engine.h"

class Unit;

class Controller : public Behaviour {
public:
    static inline Ref<Controller> instance;

    void onStart() override;
    void onFrame() override;
    void Control_Loop();
    void PC_Input_Check();           // the keyboard

    // the buttons on the screen
    void Mobile_OnLeft() { Left_Button_Clicked = true; }                    void Mobile_OffLeft() { Left_Button_Clicked = false; }
    void Mobile_OnRight() { Right_Button_Clicked = true; }                  void Mobile_OffRight() { Right_Button_Clicked = false; }
    void Mobile_OnAttack() { Attack_Button_Clicked = true; }                void Mobile_OffAttack() { Attack_Button_Clicked = false; }
    void Mobile_OnTumble() { Tumble_Button_Clicked = true; }                void Mobile_OffTumble() { Tumble_Button_Clicked = false; }
    void Mobile_OnStrongAttack() { StrongAttack_Button_Clicked = true; }    void Mobile_OffStrongAttack() { StrongAttack_Button_Clicked = false; }
    void Mobile_OnSnipe() { Snipe_Button_Clicked = true; }                  void Mobile_OffSnipe() { Snipe_Button_Clicked = false; }
    void Mobile_OnFav() { Fav_Button_Clicked = true; }                      void Mobile_OffFav() { Fav_Button_Clicked = false; }
    void Mobile_OnThrow() { Throw_Button_Clicked = true; }                  void Mobile_OffThrow() { Throw_Button_Clicked = false; }
    void Mobile_OnKinetic() { Kinetic_Button_Clicked = true; }              void Mobile_OffKinetic() { Kinetic_Button_Clicked = false; }
    void Mobile_OnControl() { Control_Button_Clicked = true; }              void Mobile_OffControl() { Control_Button_Clicked = false; }
    void Mobile_OnDoppel() { Doppel_Button_Clicked = true; }                void Mobile_OffDoppel() { Doppel_Button_Clicked = false; }
    void Mobile_OnThunderStruck() { ThunderStruck_Button_Clicked = true; }  void Mobile_OffThunderStruck() { ThunderStruck_Button_Clicked = false; }
    void Mobile_OnPrison() { Prison_Button_Clicked = true; }                void Mobile_OffPrison() { Prison_Button_Clicked = false; }
    void Mobile_OnCloak() { Cloak_Button_Clicked = true; }                  void Mobile_OffCloak() { Cloak_Button_Clicked = false; }
    void Mobile_OnShiled() { Shield_Button_Clicked = true; }                void Mobile_OffShiled() { Shield_Button_Clicked = false; }
    void Mobile_OnTimeDilation() { TimeDilation_Button_Clicked = true; }    void Mobile_OffTimeDilation() { TimeDilation_Button_Clicked = false; }
    void Mobile_OnVirus() { Virus_Button_Clicked = true; }                  void Mobile_OffVirus() { Virus_Button_Clicked = false; }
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
};
