#include "engine/core/not_built.h"
#include "world/quests/quest_manager.h"

void QuestManager::TrackThisQuest(Ref<Quest> ThisQuest) { notBuilt("QuestManager::TrackThisQuest"); }
void QuestManager::StopTrackQuest(Ref<Quest> ThisQuest) { notBuilt("QuestManager::StopTrackQuest"); }
void QuestManager::StopTrackingCurrentQuest() { notBuilt("QuestManager::StopTrackingCurrentQuest"); }
void QuestManager::TrackNewQuest() { notBuilt("QuestManager::TrackNewQuest"); }
void QuestManager::TrackThisTransform(Ref<Object> Target, bool Attach) { notBuilt("QuestManager::TrackThisTransform"); }
void QuestManager::StopTrackTrasnform() { notBuilt("QuestManager::StopTrackTrasnform"); }
