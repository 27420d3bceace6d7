#include "engine/core/not_built.h"
#include "story/bosses/eyeball_room.h"

void EyeBallTeleporter::TeleportPlayer() { notBuilt("EyeBallTeleporter::TeleportPlayer"); }
void EyeBallTeleporter::Done() { notBuilt("EyeBallTeleporter::Done"); }

void EyeballTeleporterManager::OnPlayerEnter() { notBuilt("EyeballTeleporterManager::OnPlayerEnter"); }
void EyeballTeleporterManager::OnPlayerExit() { notBuilt("EyeballTeleporterManager::OnPlayerExit"); }
Routine EyeballTeleporterManager::TeleporterActivationLoop() { notBuilt("EyeballTeleporterManager::TeleporterActivationLoop"); co_return; }
