// What is declared in this folder and waits to be built. Building an operation takes its line away from here.
#include "engine/core/not_built.h"
#include "ui/camera/camera_manager.h"
#include "ui/camera/camera_scene.h"

// The text repeats the qualified name by hand, so renaming a method means changing both. Arguments
// are not passed on: the text tells which operation was reached, not with what.
void CameraManager::FocusThisTransform(Ref<Object> ThisTransform) { notBuilt("CameraManager::FocusThisTransform"); }
void CameraManager::TrackPlayer(bool ON) { notBuilt("CameraManager::TrackPlayer"); }
void CameraManager::Cam_NoDamp() { notBuilt("CameraManager::Cam_NoDamp"); }
void CameraManager::ReturnToOriginalPosition() { notBuilt("CameraManager::ReturnToOriginalPosition"); }
// Separate from AE_ZoomTo, which has its own routine for a gradual zoom and doesn't come through
// here.
void CameraManager::Cam_Zoom(float size) { notBuilt("CameraManager::Cam_Zoom"); }
void CameraManager::Cam_Set_To_Normal() { notBuilt("CameraManager::Cam_Set_To_Normal"); }
void CameraManager::Cam_Set_To_SnipeMod() { notBuilt("CameraManager::Cam_Set_To_SnipeMod"); }
void CameraManager::Cam_Set_To_Revive() { notBuilt("CameraManager::Cam_Set_To_Revive"); }
void CameraManager::Cam_Set_To_Cinematic() { notBuilt("CameraManager::Cam_Set_To_Cinematic"); }
// AE_CC_MovDone calls this before it opens character creation, so the way to the first page leads
// through this line.
void CameraManager::DisableAnimator() { notBuilt("CameraManager::DisableAnimator"); }
void CameraManager::CamShake(float Distance, float Speed, float time) { notBuilt("CameraManager::CamShake"); }
void CameraManager::CamShake_Punch() { notBuilt("CameraManager::CamShake_Punch"); }
void CameraManager::CamShake_Punch_x2() { notBuilt("CameraManager::CamShake_Punch_x2"); }
void CameraManager::CamShake_Punch_x3() { notBuilt("CameraManager::CamShake_Punch_x3"); }
void CameraManager::CamShake_Punch_x4() { notBuilt("CameraManager::CamShake_Punch_x4"); }
void CameraManager::CamShake_APOCALYPES() { notBuilt("CameraManager::CamShake_APOCALYPES"); }
void CameraManager::ShakeItOff(CamShakeLevel ThisLevel) { notBuilt("CameraManager::ShakeItOff"); }
void CameraManager::EarthQuake() { notBuilt("CameraManager::EarthQuake"); }
void CameraManager::EarthQuake_Short() { notBuilt("CameraManager::EarthQuake_Short"); }
void CameraManager::Player_Melee_Camshake(bool Melee) { notBuilt("CameraManager::Player_Melee_Camshake"); }
void CameraManager::EmulateRecoil() { notBuilt("CameraManager::EmulateRecoil"); }
// Takes the object but does nothing with it: no reference is kept for DisableBackground to find.
void CameraManager::SetThisAsBackground(Ref<Object> ThisOB) { notBuilt("CameraManager::SetThisAsBackground"); }
void CameraManager::DisableBackground() { notBuilt("CameraManager::DisableBackground"); }
void CameraManager::GoTo_CCPoint() { notBuilt("CameraManager::GoTo_CCPoint"); }
void CameraManager::AE_CC_MovDone() { notBuilt("CameraManager::AE_CC_MovDone"); }
void CameraManager::AE_CC_CinematicLight() { notBuilt("CameraManager::AE_CC_CinematicLight"); }
void CameraManager::AE_PlayZoomdownSound() { notBuilt("CameraManager::AE_PlayZoomdownSound"); }
void CameraManager::AE_Change_Ambient() { notBuilt("CameraManager::AE_Change_Ambient"); }
void CameraManager::CC_Final_Stage() { notBuilt("CameraManager::CC_Final_Stage"); }
void CameraManager::AE_Enable_Alarm() { notBuilt("CameraManager::AE_Enable_Alarm"); }
void CameraManager::AE_TurnDownWeatherSounds() { notBuilt("CameraManager::AE_TurnDownWeatherSounds"); }

void NewConfiner::No_Follow() { notBuilt("NewConfiner::No_Follow"); }
void NewConfiner::Yes_Follow() { notBuilt("NewConfiner::Yes_Follow"); }

// An override of a virtual method: the class needs a definition of it to link, even if nobody
// calls it by name.
void OnEnterCamBorderSetter::onTriggerEnter(Ref<Collider> other) { notBuilt("OnEnterCamBorderSetter::onTriggerEnter"); }

// SavedPos and Woken are left as they are, so a body for onFrame can't count on a position stored
// here.
void OnCamMoveRotZ::onActivate() { notBuilt("OnCamMoveRotZ::onActivate"); }
// Speed is in degrees per second, so a body has to multiply it by the time of the frame.
void OnCamMoveRotZ::onFrame() { notBuilt("OnCamMoveRotZ::onFrame"); }

// This class has no level to set, unlike OnEnableCamShake2, so the strength has to be chosen in
// the body.
void OnEnableCamShake::onActivate() { notBuilt("OnEnableCamShake::onActivate"); }

// MyCamShakeLevel is not read yet. ShakeItOff is the method that takes such a level.
void OnEnableCamShake2::onActivate() { notBuilt("OnEnableCamShake2::onActivate"); }

// Runs when it is called, not when the object is switched on, which sets it apart from the two
// classes above.
void AE_CamShake::AE_CamShakeNow() { notBuilt("AE_CamShake::AE_CamShakeNow"); }
