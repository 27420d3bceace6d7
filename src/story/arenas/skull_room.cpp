#include "engine/core/not_built.h"
#include "story/arenas/skull_room.h"

void SkullRoomScript::OnButtonSelect(int Num) { notBuilt("SkullRoomScript::OnButtonSelect"); }
void SkullRoomScript::CalculateNumber(int Number) { notBuilt("SkullRoomScript::CalculateNumber"); }
void SkullRoomScript::OpenGate(int Num) { notBuilt("SkullRoomScript::OpenGate"); }
Routine SkullRoomScript::WaitAndOpenGate(int Num) { notBuilt("SkullRoomScript::WaitAndOpenGate"); co_return; }
void SkullRoomScript::ResetNumber() { notBuilt("SkullRoomScript::ResetNumber"); }
Routine SkullRoomScript::WaitAndReEnableButtons() { notBuilt("SkullRoomScript::WaitAndReEnableButtons"); co_return; }
