#include "ui/camera/camera_manager.h"

void CameraManager::onStart() { instance = this; }
