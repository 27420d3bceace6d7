// Declared and called, not built yet: whoever builds one deletes its line here.
#include "world/encounters/encounter.h"
#include "world/encounters/spawning.h"
#include "world/environment/day_night.h"
#include "world/environment/door.h"
#include "world/environment/weather.h"
#include "world/map/region_map.h"
#include "world/map/world_map.h"
#include "world/quests/choices.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"
#include "world/triggers/interactable.h"
#include "world/triggers/trigger.h"
#include "engine/core/not_built.h"

// Here, as in the rest of the list, the body hands its own qualified name to notBuilt, touches no
// field and calls no neighbour. The compiler checks the name on the left against the class, but
// the string is plain text: a rename has to be carried into it by hand.
void Encounter::InitializeEncounter() { notBuilt("Encounter::InitializeEncounter"); }
void Ambush::Start_Ambush() { notBuilt("Ambush::Start_Ambush"); }
// Target is not looked at, so an empty Ref and a living unit come to the same. The Routine of
// nearly the same name below is not started from here.
void Ambush::AttackThisUnit(Ref<Unit> Target) { notBuilt("Ambush::AttackThisUnit"); }
// The co_return makes this a coroutine. Without it the function would be an ordinary one that
// promises a Routine and runs off its end, which is undefined behaviour. Since the call to
// notBuilt belongs to the coroutine's body, the moment it is reached depends on how Routine
// starts.
Routine Ambush::AttackThisUnitf(Ref<Unit> Target) { notBuilt("Ambush::AttackThisUnitf"); co_return; }
// None of these three prepares anything for the next, so their order makes no difference.
void AmbushScript::Create() { notBuilt("AmbushScript::Create"); }
void AmbushScript::AttackPlayer() { notBuilt("AmbushScript::AttackPlayer"); }
void AmbushScript::MoveToPoint() { notBuilt("AmbushScript::MoveToPoint"); }
void Dilemma::Activate() { notBuilt("Dilemma::Activate"); }

void RandomEncounterScript::onActivate() { notBuilt("RandomEncounterScript::onActivate"); }
// Whatever collider enters, the player's or another, it ends in the same call. Spawn is not
// reached from here.
void RandomEncounterScript::onTriggerEnter(Ref<Collider> other) { notBuilt("RandomEncounterScript::onTriggerEnter"); }
void RandomEncounterScript::Spawn() { notBuilt("RandomEncounterScript::Spawn"); }
Routine RandomEncounterScript::Spawnf() { notBuilt("RandomEncounterScript::Spawnf"); co_return; }
// There is no co_await in the body, so once it runs it goes through to its end without a pause.
Routine RandomEncounterScript::WaitAndReEnable() { notBuilt("RandomEncounterScript::WaitAndReEnable"); co_return; }
void SpawningPool::Spawn() { notBuilt("SpawningPool::Spawn"); }
// Here the result of notBuilt is passed on, so it has to convert to float. A bare call, as in the
// void methods, would leave the function without a value, and that is undefined behaviour. This
// body sets no range for the number.
float RandArea::GiveMeRandX() { return notBuilt("RandArea::GiveMeRandX"); }

// Does not go on to StartDNC or to the setters below; each of them runs only for a caller of its
// own.
void DayNightCycler::onActivate() { notBuilt("DayNightCycler::onActivate"); }
void DayNightCycler::StartDNC() { notBuilt("DayNightCycler::StartDNC"); }
void DayNightCycler::SetTime() { notBuilt("DayNightCycler::SetTime"); }
void DayNightCycler::SetLunarCycle() { notBuilt("DayNightCycler::SetLunarCycle"); }
void DayNightCycler::SetBG() { notBuilt("DayNightCycler::SetBG"); }
// Time is neither kept nor clamped: 0, 0.5 and -1 all give the same call.
void DayNightCycler::SetAnimTime(float Time) { notBuilt("DayNightCycler::SetAnimTime"); }
void DayNightCycler::BoostSpeed() { notBuilt("DayNightCycler::BoostSpeed"); }
void DayNightCycler::DisableMOON() { notBuilt("DayNightCycler::DisableMOON"); }
// Does not go through DisableMOON, so a change to one of the two leaves the other as it was.
void DayNightCycler::DisableMOON_And_Sun() { notBuilt("DayNightCycler::DisableMOON_And_Sun"); }
void TimeLightSyncer::onActivate() { notBuilt("TimeLightSyncer::onActivate"); }

// NewWeather is not stored, so Sync finds nothing new after it. RandomizeWeather does not come
// through here either.
void WeatherSystem::ChangeWeather(Weather NewWeather) { notBuilt("WeatherSystem::ChangeWeather"); }
void WeatherSystem::RandomizeWeather() { notBuilt("WeatherSystem::RandomizeWeather"); }
void WeatherSystem::SetRainy() { notBuilt("WeatherSystem::SetRainy"); }
void WeatherSystem::Sync() { notBuilt("WeatherSystem::Sync"); }
void WeatherSystem::ChangeWeatherVolume(float NewVolume) { notBuilt("WeatherSystem::ChangeWeatherVolume"); }
void WeatherSystem::StopEmission() { notBuilt("WeatherSystem::StopEmission"); }
// Muting and unmuting start neither Mutef nor UnMutef, so calling both in quick succession sets no
// two fades against each other.
void WeatherSystem::MuteThisWeatherAudio(Ref<SoundSource> AS) { notBuilt("WeatherSystem::MuteThisWeatherAudio"); }
void WeatherSystem::UnMuteThisWeatherAudio(Ref<SoundSource> AS, float Goal_Volume) { notBuilt("WeatherSystem::UnMuteThisWeatherAudio"); }
Routine WeatherSystem::Mutef(Ref<SoundSource> AS) { notBuilt("WeatherSystem::Mutef"); co_return; }
// A coroutine copies its parameters into its frame, so AS and Goal_Volume outlast the caller's own
// variables. They should stay by value: of a reference only the reference would be kept, and after
// a wait it could point to something gone.
Routine WeatherSystem::UnMutef(Ref<SoundSource> AS, float Goal_Volume) { notBuilt("WeatherSystem::UnMutef"); co_return; }
void WeatherSystem::ThorThor() { notBuilt("WeatherSystem::ThorThor"); }
// Ends after a single call, whatever the name says: no cooldown is waited for and no chance is
// drawn. With 5, 10 and 0.5 it does the same as with three zeros.
Routine WeatherSystem::ThunderLoop(float MinCooldown, float MaxCooldown, float ThunderChance) { notBuilt("WeatherSystem::ThunderLoop"); co_return; }
void CustomWeatherSys::onActivate() { notBuilt("CustomWeatherSys::onActivate"); }
// Has a volume method of its own and does not forward to WeatherSystem::ChangeWeatherVolume.
void CustomWeatherSys::SetVolume(float NewVolume) { notBuilt("CustomWeatherSys::SetVolume"); }
void Cloud_Generator::GenerateClouds() { notBuilt("Cloud_Generator::GenerateClouds"); }

void Map::UpdateMap() { notBuilt("Map::UpdateMap"); }
void Map::ActivateMap() { notBuilt("Map::ActivateMap"); }
void MapNode::ActivateNode() { notBuilt("MapNode::ActivateNode"); }
void WorldMapNode::UpdateWMN() { notBuilt("WorldMapNode::UpdateWMN"); }
// The click is not handed on to MapManager::ThisWorldMapNode_Is_Clicked.
void WorldMapNode::OnClick() { notBuilt("WorldMapNode::OnClick"); }
void MapManager::Activate() { notBuilt("MapManager::Activate"); }
// Neither this nor To_World records which map is showing, so calling one twice in a row changes
// nothing.
void MapManager::To_Local() { notBuilt("MapManager::To_Local"); }
void MapManager::To_World() { notBuilt("MapManager::To_World"); }
void MapManager::UpdatePlayerPositionInWorld() { notBuilt("MapManager::UpdatePlayerPositionInWorld"); }
void MapManager::UpdateQuestPositionInWorld() { notBuilt("MapManager::UpdateQuestPositionInWorld"); }
void MapManager::ThisWorldMapNode_Is_Clicked(Ref<WorldMapNode> ThisNode) { notBuilt("MapManager::ThisWorldMapNode_Is_Clicked"); }
// The same notBuilt that fills a float in GiveMeRandX has to convert to a Ref<Map> here and to a
// Ref<WorldMapNode> below; a change to its return type must keep all of them compiling. ID can be
// a reference, since nothing outlives the call. A known and an unknown ID are not told apart.
Ref<Map> MapManager::QueryThisMap(const std::string& ID) { return notBuilt("MapManager::QueryThisMap"); }
Ref<WorldMapNode> MapManager::QueryThisWorldMapNode(const std::string& ID) { return notBuilt("MapManager::QueryThisWorldMapNode"); }
// Does not include the two position updates above; they need calls of their own.
void MapManager::UpdateMapManager() { notBuilt("MapManager::UpdateMapManager"); }
void SREV_Tester::FocusIt() { notBuilt("SREV_Tester::FocusIt"); }
void SignPost::onStart() { notBuilt("SignPost::onStart"); }
void SignPost::SetCheck() { notBuilt("SignPost::SetCheck"); }
// Keeps no count, so installing twice needs no second UnInstall.
void SignPost::Install() { notBuilt("SignPost::Install"); }
void SignPost::UnInstall() { notBuilt("SignPost::UnInstall"); }

void Node::Highlight() { notBuilt("Node::Highlight"); }
void Node::UnHighlight() { notBuilt("Node::UnHighlight"); }
// Does not pass the node to NodeManager::ThisNodeIsClicked.
void Node::OnNodeClick() { notBuilt("Node::OnNodeClick"); }
void NodeManager::UpdateNodeManager() { notBuilt("NodeManager::UpdateNodeManager"); }
void NodeManager::OpenMap() { notBuilt("NodeManager::OpenMap"); }
void NodeManager::CloseMap() { notBuilt("NodeManager::CloseMap"); }
void NodeManager::ThisNodeIsClicked(Ref<Node> ThisNode) { notBuilt("NodeManager::ThisNodeIsClicked"); }
void NodeManager::FocusCurrentlySelectedNode() { notBuilt("NodeManager::FocusCurrentlySelectedNode"); }
void NodeManager::FocusCurrentQuestNode() { notBuilt("NodeManager::FocusCurrentQuestNode"); }
// Size is not checked against a smallest or largest zoom. OnPlus and OnMinus do not come through
// here.
void NodeManager::Zoom(float Size) { notBuilt("NodeManager::Zoom"); }
void NodeManager::OnPlus() { notBuilt("NodeManager::OnPlus"); }
void NodeManager::OnMinus() { notBuilt("NodeManager::OnMinus"); }
void NodeManager::FastTravel() { notBuilt("NodeManager::FastTravel"); }
void NodeManager::PlayerIgnoredTimer() { notBuilt("NodeManager::PlayerIgnoredTimer"); }

// The spelling has to follow the declaration: a member defined outside its class must match a
// declared one in name and parameters, or it does not compile. Whoever changes it has to change
// the header, the callers, this line and the string together.
void ChoiceEventManager::ADD_MOENY(int Money) { notBuilt("ChoiceEventManager::ADD_MOENY"); }
void ChoiceEventManager::ADD_MOENY_RADIANT() { notBuilt("ChoiceEventManager::ADD_MOENY_RADIANT"); }
void ChoiceEventManager::Gain_Scrap(float Amount) { notBuilt("ChoiceEventManager::Gain_Scrap"); }
// Money is not compared with what the player owns, and the sign is not looked at: 50 and -50 give
// the same call.
void ChoiceEventManager::REDUCE_MOENY(int Money) { notBuilt("ChoiceEventManager::REDUCE_MOENY"); }
void ChoiceEventManager::Bater() { notBuilt("ChoiceEventManager::Bater"); }
// GoBackConv is neither started nor kept, so this call leads back to no talk.
void ChoiceEventManager::Bater_Buy(Ref<Conversation> GoBackConv) { notBuilt("ChoiceEventManager::Bater_Buy"); }
void ChoiceEventManager::Bater_Sell(Ref<Conversation> GoBackConv) { notBuilt("ChoiceEventManager::Bater_Sell"); }
void ChoiceEventManager::Goodbye() { notBuilt("ChoiceEventManager::Goodbye"); }
// Freed slaves do not pass through here: SlaveCage::CageOpened calls Gain_Reputation on the
// player's unit itself.
void ChoiceEventManager::Gain_Reputation(float Amount) { notBuilt("ChoiceEventManager::Gain_Reputation"); }
void ChoiceEventManager::Lose_Reputation(float Amount) { notBuilt("ChoiceEventManager::Lose_Reputation"); }
void ChoiceEventManager::WHAT_THE_FUCK() { notBuilt("ChoiceEventManager::WHAT_THE_FUCK"); }
void ChoiceEventManager::ADD_ITEM(Ref<ItemData> Data) { notBuilt("ChoiceEventManager::ADD_ITEM"); }
void ChoiceEventManager::RemoveThisItemFromPlayer(Ref<ItemData> Data) { notBuilt("ChoiceEventManager::RemoveThisItemFromPlayer"); }
void ChoiceEventManager::Give_AssasinTool() { notBuilt("ChoiceEventManager::Give_AssasinTool"); }
void ChoiceEventManager::Give_GranmaShotgun() { notBuilt("ChoiceEventManager::Give_GranmaShotgun"); }
void ChoiceEventManager::Add_AttributePoints(int A) { notBuilt("ChoiceEventManager::Add_AttributePoints"); }
void ChoiceEventManager::ADD_ABILITYPOINT() { notBuilt("ChoiceEventManager::ADD_ABILITYPOINT"); }
void ChoiceEventManager::Gain_Console_Read_EXP(std::string ID) { notBuilt("ChoiceEventManager::Gain_Console_Read_EXP"); }
void ChoiceEventManager::TriggerAutoLoot() { notBuilt("ChoiceEventManager::TriggerAutoLoot"); }
// ID is not forwarded to QuestManager, so the quest stands after the call as it stood before. The
// same goes for CompleteThisQuest.
void ChoiceEventManager::StartThisQuest(std::string ID) { notBuilt("ChoiceEventManager::StartThisQuest"); }
void ChoiceEventManager::CompleteThisQuest(std::string ID) { notBuilt("ChoiceEventManager::CompleteThisQuest"); }
void ChoiceEventManager::OnFoodAccquired() { notBuilt("ChoiceEventManager::OnFoodAccquired"); }
void ChoiceEventManager::Reveal_Map(std::string ID) { notBuilt("ChoiceEventManager::Reveal_Map"); }
void ChoiceEventManager::UNLOCK_MAP(std::string ID) { notBuilt("ChoiceEventManager::UNLOCK_MAP"); }
void ChoiceEventManager::Unlock_Map_System() { notBuilt("ChoiceEventManager::Unlock_Map_System"); }
void ChoiceEventManager::SetProgression(int A) { notBuilt("ChoiceEventManager::SetProgression"); }
// Neither f nor the command given to SetTimerCommand is kept, so it does not matter which of the
// two is called first.
void ChoiceEventManager::StartTimer(float f) { notBuilt("ChoiceEventManager::StartTimer"); }
void ChoiceEventManager::SetTimerCommand(std::string c) { notBuilt("ChoiceEventManager::SetTimerCommand"); }
void ChoiceEventManager::StartTutorial() { notBuilt("ChoiceEventManager::StartTutorial"); }
void ChoiceEventManager::UnlockCompanion(std::string ID) { notBuilt("ChoiceEventManager::UnlockCompanion"); }
void ChoiceEventManager::UnSummonCompanion() { notBuilt("ChoiceEventManager::UnSummonCompanion"); }
// Conv is not handed to anybody, and no unit is summoned that UnSummonZovade would have to take
// away.
void ChoiceEventManager::SummonZovadeOnPlayerPot(Ref<Conversation> Conv) { notBuilt("ChoiceEventManager::SummonZovadeOnPlayerPot"); }
void ChoiceEventManager::UnSummonZovade() { notBuilt("ChoiceEventManager::UnSummonZovade"); }
void ChoiceEventManager::ZovadeChangeSomethingToSay(Ref<Conversation> Conv) { notBuilt("ChoiceEventManager::ZovadeChangeSomethingToSay"); }
void ChoiceEventManager::RegisterThisConv_To_Zovade2() { notBuilt("ChoiceEventManager::RegisterThisConv_To_Zovade2"); }
void ChoiceEventManager::Set_DoggyName() { notBuilt("ChoiceEventManager::Set_DoggyName"); }
void ChoiceEventManager::Doggy_GiveRandomItemToPlayer() { notBuilt("ChoiceEventManager::Doggy_GiveRandomItemToPlayer"); }
void ChoiceEventManager::BuffDoggy() { notBuilt("ChoiceEventManager::BuffDoggy"); }
void ChoiceEventManager::TrainDoggy() { notBuilt("ChoiceEventManager::TrainDoggy"); }
void ChoiceEventManager::PlayWithDoggy() { notBuilt("ChoiceEventManager::PlayWithDoggy"); }
// Nothing in this body or the next raises GameManager's Saving, the flag that Trigger::Triggerf
// waits on, so neither call holds up a trigger.
void ChoiceEventManager::Save(int Heavy) { notBuilt("ChoiceEventManager::Save"); }
void ChoiceEventManager::SaveGame() { notBuilt("ChoiceEventManager::SaveGame"); }
// The switch is an int, not a bool, and is not read: 0, 1 and 2 come to the same.
void ChoiceEventManager::EnableSave(int ON) { notBuilt("ChoiceEventManager::EnableSave"); }
// Conv is not dereferenced, so an empty one makes no difference here. SlaveCage calls
// StartThisConv on the conversation itself and does not come this way.
void ChoiceEventManager::StartThisConv(Ref<Conversation> Conv) { notBuilt("ChoiceEventManager::StartThisConv"); }
void ChoiceEventManager::More_Talk() { notBuilt("ChoiceEventManager::More_Talk"); }
void ChoiceEventManager::StartThisOption(Ref<StringData> Option) { notBuilt("ChoiceEventManager::StartThisOption"); }
void ChoiceEventManager::EndOption() { notBuilt("ChoiceEventManager::EndOption"); }
void ChoiceEventManager::EndConversation() { notBuilt("ChoiceEventManager::EndConversation"); }
void ChoiceEventManager::I_M_Ready() { notBuilt("ChoiceEventManager::I_M_Ready"); }
void ChoiceEventManager::PlayThisSound(Sound Clip) { notBuilt("ChoiceEventManager::PlayThisSound"); }
void ChoiceEventManager::Play_Console_Off_Sound() { notBuilt("ChoiceEventManager::Play_Console_Off_Sound"); }
void ChoiceEventManager::SummonThisFXOnPlayerMidPoint(Ref<FX> ThisFX) { notBuilt("ChoiceEventManager::SummonThisFXOnPlayerMidPoint"); }
void ChoiceEventManager::CamShake(int Level) { notBuilt("ChoiceEventManager::CamShake"); }
void ChoiceEventManager::blink() { notBuilt("ChoiceEventManager::blink"); }
void ChoiceEventManager::BlackOut() { notBuilt("ChoiceEventManager::BlackOut"); }
void ChoiceEventManager::WhiteOut() { notBuilt("ChoiceEventManager::WhiteOut"); }
// Target's position is not read. A Trigger with MoveAnyUnitsOnEnter sets the position of the unit
// itself, without this method.
void ChoiceEventManager::MovePlayer(Ref<Object> Target) { notBuilt("ChoiceEventManager::MovePlayer"); }
void ChoiceEventManager::PlayerLookAt(std::string D) { notBuilt("ChoiceEventManager::PlayerLookAt"); }
void ChoiceEventManager::PlayerTakeDamage(int dmg) { notBuilt("ChoiceEventManager::PlayerTakeDamage"); }
void ChoiceEventManager::STOP_TD() { notBuilt("ChoiceEventManager::STOP_TD"); }
void ChoiceEventManager::Waka() { notBuilt("ChoiceEventManager::Waka"); }

// Leaves Activated as it is. Trigger::Allows reads that flag, so a trigger that names a known,
// inactive quest stays shut after this call.
void Quest::Add() { notBuilt("Quest::Add"); }
void Quest::Complete() { notBuilt("Quest::Complete"); }
void Quest::Fail() { notBuilt("Quest::Fail"); }
// Returns what notBuilt yields, converted to float. The reward is not worked out from any field of
// the quest.
float Quest::Give_Me_RewardEXP() { return notBuilt("Quest::Give_Me_RewardEXP"); }
// Does not start Complete_Mainf, nor does Complete lead here.
void Quest::Complete_Main() { notBuilt("Quest::Complete_Main"); }
Routine Quest::Complete_Mainf() { notBuilt("Quest::Complete_Mainf"); co_return; }
Routine Quest::WaitAndContinueQuest() { notBuilt("Quest::WaitAndContinueQuest"); co_return; }
void Quest::Install_Radiant_Quest() { notBuilt("Quest::Install_Radiant_Quest"); }

// ID is not looked up, and Quest::Add is not called for it.
void QuestManager::AddThisQuest(std::string ID) { notBuilt("QuestManager::AddThisQuest"); }
void QuestManager::CompleteThisQuest(std::string ID) { notBuilt("QuestManager::CompleteThisQuest"); }
void QuestManager::CompleteThisQuest_Wait(std::string ID) { notBuilt("QuestManager::CompleteThisQuest_Wait"); }
// ID is taken by value so that the coroutine's frame owns the text. With a reference, a wait could
// outlast the caller's string.
Routine QuestManager::WaitAndCompleteThisQuestf(std::string ID) { notBuilt("QuestManager::WaitAndCompleteThisQuestf"); co_return; }
void QuestManager::FailThisQuest(std::string ID) { notBuilt("QuestManager::FailThisQuest"); }
void QuestManager::StartRadiantQuest() { notBuilt("QuestManager::StartRadiantQuest"); }
void QuestManager::OnPlayer_DeclearOpenWarInVaviziduz() { notBuilt("QuestManager::OnPlayer_DeclearOpenWarInVaviziduz"); }
void QuestManager::PlayerDestroyed_Weapon() { notBuilt("QuestManager::PlayerDestroyed_Weapon"); }
void QuestManager::PlayerDestroyed_Food() { notBuilt("QuestManager::PlayerDestroyed_Food"); }
void QuestManager::PlayerDestroyed_Commander() { notBuilt("QuestManager::PlayerDestroyed_Commander"); }
// ThisQuest is not remembered, so it does not become a current quest for StopTrackingCurrentQuest
// to drop.
void QuestManager::TrackThisQuest(Ref<Quest> ThisQuest) { notBuilt("QuestManager::TrackThisQuest"); }
void QuestManager::StopTrackQuest(Ref<Quest> ThisQuest) { notBuilt("QuestManager::StopTrackQuest"); }
void QuestManager::StopTrackingCurrentQuest() { notBuilt("QuestManager::StopTrackingCurrentQuest"); }
void QuestManager::TrackNewQuest() { notBuilt("QuestManager::TrackNewQuest"); }
// Attach is not read: true and false do the same, and there is nothing for StopTrackTrasnform to
// undo.
void QuestManager::TrackThisTransform(Ref<Object> Target, bool Attach) { notBuilt("QuestManager::TrackThisTransform"); }
void QuestManager::StopTrackTrasnform() { notBuilt("QuestManager::StopTrackTrasnform"); }

// Does not start InitializeCage, unlike SlaveCage::onActivate, which starts its PutBehindBars
// itself.
void Cage_Simple::onActivate() { notBuilt("Cage_Simple::onActivate"); }
Routine Cage_Simple::InitializeCage() { notBuilt("Cage_Simple::InitializeCage"); co_return; }
void Cage_Simple::Release() { notBuilt("Cage_Simple::Release"); }
// Does not start WaitAndSendAway; neither does Release.
void Cage_Simple::Runaway() { notBuilt("Cage_Simple::Runaway"); }
Routine Cage_Simple::WaitAndSendAway() { notBuilt("Cage_Simple::WaitAndSendAway"); co_return; }
void Cage_Simple::Spawn_Reinforcement() { notBuilt("Cage_Simple::Spawn_Reinforcement"); }
void Cage_Simple::Spawn_Reinforcement2() { notBuilt("Cage_Simple::Spawn_Reinforcement2"); }
// Starts no animation, so nothing in this body leads on to AE_OpeningDone.
void Cell::Open() { notBuilt("Cell::Open"); }
void Cell::AE_OpeningDone() { notBuilt("Cell::AE_OpeningDone"); }

void Trigger::onTriggerEnter(Ref<Collider> other) { notBuilt("Trigger::onTriggerEnter"); }
Routine Trigger::Triggerf(Ref<Collider> other) { notBuilt("Trigger::Triggerf"); co_return; }
Routine Trigger::WaitAndInvoke() { notBuilt("Trigger::WaitAndInvoke"); co_return; }
Routine Trigger::CombatCheck() { notBuilt("Trigger::CombatCheck"); co_return; }
// Trigger::Triggerf calls this last, and only while the object is still active, Hazard_Box is set
// and Hazard_Loopy_Started is false. The check for an active object matters because Invoke may
// have switched a one-time trigger off just before.
Routine Trigger::HazardLoopy() { notBuilt("Trigger::HazardLoopy"); co_return; }
void Wall::onContactBegin(const Contact& contact) { notBuilt("Wall::onContactBegin"); }
void Wall::onContactEnd(const Contact& contact) { notBuilt("Wall::onContactEnd"); }
void OnEnterWelcomeArea::WelcomeCheck() { notBuilt("OnEnterWelcomeArea::WelcomeCheck"); }
Routine OnEnterWelcomeArea::WelcomeCheckf() { notBuilt("OnEnterWelcomeArea::WelcomeCheckf"); co_return; }
void OnEnableTentalce::onActivate() { notBuilt("OnEnableTentalce::onActivate"); }
Routine OnEnableTentalce::WaitAndTenta() { notBuilt("OnEnableTentalce::WaitAndTenta"); co_return; }
void OnEnableUnitActivater::onActivate() { notBuilt("OnEnableUnitActivater::onActivate"); }
Routine OnEnableUnitActivater::MOJO() { notBuilt("OnEnableUnitActivater::MOJO"); co_return; }
