// CameraManager: whom the camera follows, how near it is, how it shakes, and the background that passes behind.
#pragma once
#include "engine/engine.h"

enum class CamShakeLevel;

class CameraManager : public Behaviour {
public:
    static inline Ref<CameraManager> instance;

    Ref<Camera> My_V_Cam;               // its `border` keeps the view inside the scene; with `moves` off it stands still
    float LeftCorner = 0, RightCorner = 0;   // x of the border's ends

    // shaking
    bool Shaking = false;
    float Current_Shake_Power = 0;      // a weaker shake doesn't replace a stronger one
    bool PC_Melee_Camshake_IsInCooldown = false;

    // the background
    Ref<Object> Background_GameObject;
    float Original_Y_Position = 0;
    bool MoveBackGround = false;        // scrolls as the player walks
    bool BGLocked = true;
    Vec3 SavedPos;                      // where the player was a moment ago
    Routine C_Loop;

    // the flight that opens character creation, and the dark frame of cinematics
    Ref<Animator> MyAnimator, CinematicCC_Animator;
    Ref<Object> Cinematic_Darkness;
    Sound NewAmbi;

    // camera_manager.cpp: following and modes
    void onStart() override;
    void onFrame() override;
    void FocusThisTransform(Ref<Object> ThisTransform);
    void TrackPlayer(bool ON);
    void Cam_NoDamp();
    void ReturnToOriginalPosition();
    void Cam_Zoom(float size);
    void Cam_Set_To_Normal();
    void Cam_Set_To_SnipeMod();
    void Cam_Set_To_Revive();
    void Cam_Set_To_Cinematic();
    void DisableAnimator();

    // shakes.cpp
    void CamShake(float Distance, float Speed, float time);   // real seconds
    void CamShake_Punch();
    void CamShake_Punch_x2();
    void CamShake_Punch_x3();
    void CamShake_Punch_x4();
    void CamShake_APOCALYPES();
    void ShakeItOff(CamShakeLevel ThisLevel);
    void EarthQuake();
    void EarthQuake_Short();
    void Player_Melee_Camshake(bool Melee);
    void EmulateRecoil();

    // background.cpp
    void SetThisAsBackground(Ref<Object> ThisOB);
    void DisableBackground();

    // intro_flight.cpp: towards the place of character creation
    void GoTo_CCPoint();
    void AE_CC_MovDone();
    void AE_ZoomTo(float size);
    void AE_CC_CinematicLight();
    void AE_PlayZoomdownSound();
    void AE_Change_Ambient();
    void CC_Final_Stage();
    void AE_Enable_Alarm();
    void AE_TurnDownWeatherSounds();

private:
    Routine ZoomGradually(float size);
    Routine Zooming;
    Routine DampAgain();
    Routine ScrollBackground();
    Routine HoldBackground();
    void ShakeNow(float strength, float speed, float time);   // whatever else shakes
    Routine Shake(float strength, float speed, float time);
    Routine CR_Shake;
    Routine MeleeCooldown();
    Routine Kick();
};
