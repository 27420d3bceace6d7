#include "engine/core/not_built.h"
#include "story/cinematics/cinematic.h"

void Cinematic::Activate() { notBuilt("Cinematic::Activate"); }
void Cinematic::AE_Done() { notBuilt("Cinematic::AE_Done"); }
void Cinematic::InitializeCinmatic() { notBuilt("Cinematic::InitializeCinmatic"); }
void Cinematic::EndCinematic() { notBuilt("Cinematic::EndCinematic"); }
void Cinematic::AE_Invoke1() { notBuilt("Cinematic::AE_Invoke1"); }
void Cinematic::AE_Invoke2() { notBuilt("Cinematic::AE_Invoke2"); }
void Cinematic::AE_Invoke3() { notBuilt("Cinematic::AE_Invoke3"); }
void Cinematic::AE_MoveActor() { notBuilt("Cinematic::AE_MoveActor"); }
void Cinematic::AE_CamFollowActor() { notBuilt("Cinematic::AE_CamFollowActor"); }
void Cinematic::AE_MoveActors() { notBuilt("Cinematic::AE_MoveActors"); }
void Cinematic::AE_TalkActor() { notBuilt("Cinematic::AE_TalkActor"); }
