// Declared and called, not built yet: whoever builds one deletes its line here.
#include "story/arenas/mini_games.h"
#include "story/arenas/pit_fight.h"
#include "story/bosses/lamb_boss_fight.h"
#include "story/bosses/unholy_cross.h"
#include "story/cinematics/actors.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/followers.h"
#include "story/scenes/people_of_the_road.h"
#include "story/scenes/scrap_town.h"
#include "engine/core/not_built.h"

// GameManager::StartMiniGame calls this first and switches the object on afterwards, so the setup
// can't count on an active object. A method that isn't inline may have only one definition in the
// program, which is why a line here has to go when the real body comes.
void MiniGame::InitializeMiniGame(bool IsHacking) { notBuilt("MiniGame::InitializeMiniGame"); }
// Nothing here remembers that a report was made, so each step that reaches this line reports
// again.
void MiniGame::onFixedStep() { notBuilt("MiniGame::onFixedStep"); }
void MiniGame::OnStop() { notBuilt("MiniGame::OnStop"); }
// Crit isn't read, so a plain success and a critical one end alike. The co_return is what turns
// the body into a coroutine and gives the caller its Routine.
Routine MiniGame::Success(bool Crit) { notBuilt("MiniGame::Success"); co_return; }
// Success and failure are two routines rather than one with a flag, so the report alone tells
// which way the game went.
Routine MiniGame::Fail() { notBuilt("MiniGame::Fail"); co_return; }
void ButtonGameUnit::BGU_Initialize() { notBuilt("ButtonGameUnit::BGU_Initialize"); }
// The single button and the manager below report under different class names, so a step of the one
// can't be mistaken for a step of the other.
void ButtonGameUnit::onFixedStep() { notBuilt("ButtonGameUnit::onFixedStep"); }
void ButtonGameUnit::OnButtonClick() { notBuilt("ButtonGameUnit::OnButtonClick"); }
// Both event lists come by value and are neither called nor kept: the copies end with this call,
// and neither outcome can be announced through them later.
void ButtonGameManager::StartGame(int Level, EventList WinEvent, EventList LoseEvent, float Custom_Zoom) { notBuilt("ButtonGameManager::StartGame"); }
// No score is kept here, so any number of hits leaves the game where it was.
void ButtonGameManager::Scored() { notBuilt("ButtonGameManager::Scored"); }
void ButtonGameManager::Oh_Yes() { notBuilt("ButtonGameManager::Oh_Yes"); }
void ButtonGameManager::Oh_No() { notBuilt("ButtonGameManager::Oh_No"); }
// isQuiet stays false as long as the object of GameManager::MyBGM is active. Whatever ends the
// dance therefore has to leave that object off, or every deed held back by doWhenQuiet goes on
// waiting. This line doesn't touch the object.
void ButtonGameManager::EndGame() { notBuilt("ButtonGameManager::EndGame"); }
// Winning and losing have a routine each, and neither awaits anything: the body runs from the
// report straight to its end.
Routine ButtonGameManager::winf() { notBuilt("ButtonGameManager::winf"); co_return; }
Routine ButtonGameManager::losef() { notBuilt("ButtonGameManager::losef"); co_return; }

void PitScript::MoneyCheck() { notBuilt("PitScript::MoneyCheck"); }
// This is a method of its own, not an overload: callers choose between the two checks by name, and
// each is reported under that name.
void PitScript::MoneyCheckV2() { notBuilt("PitScript::MoneyCheckV2"); }
void PitScript::LetTheGameBegin() { notBuilt("PitScript::LetTheGameBegin"); }
// LetTheGameBegin doesn't start this routine. The name turns up only when the routine itself is
// called.
Routine PitScript::GameBegins() { notBuilt("PitScript::GameBegins"); co_return; }
void PitScript::CreatePitEnemy() { notBuilt("PitScript::CreatePitEnemy"); }
void PitScript::Fight() { notBuilt("PitScript::Fight"); }
// There is no wait and no second look: the check comes to its end at once and doesn't call
// EndGame.
Routine PitScript::EndGameCheck() { notBuilt("PitScript::EndGameCheck"); co_return; }
void PitScript::EndGame() { notBuilt("PitScript::EndGame"); }
// ContinueFight and ReallyContinue are separate steps, as are Out and ReallyOut. The first of each
// pair doesn't lead on to the second here.
void PitScript::ContinueFight() { notBuilt("PitScript::ContinueFight"); }
void PitScript::ReallyContinue() { notBuilt("PitScript::ReallyContinue"); }
void PitScript::Out() { notBuilt("PitScript::Out"); }
void PitScript::ReallyOut() { notBuilt("PitScript::ReallyOut"); }
Routine PitScript::Outf() { notBuilt("PitScript::Outf"); co_return; }
void PitScript::ChampionCheck() { notBuilt("PitScript::ChampionCheck"); }
// Nothing is awaited and nothing is paid out. A caller that waits for this routine is held up by
// no delay of its making.
Routine PitScript::WaitAndReward50() { notBuilt("PitScript::WaitAndReward50"); co_return; }
void PitScript::PlayCheerSound() { notBuilt("PitScript::PlayCheerSound"); }
// The method must give a number, so it passes on what notBuilt returns, converted to int. That
// number says nothing about the state of the fight.
int PitScript::GiveMeCurrentReward() { return notBuilt("PitScript::GiveMeCurrentReward"); }

// Switching on and off are reported apart and no state is kept between them, so calling one twice,
// or the second before the first, makes no difference here.
void LambFollowYouScript::Activate() { notBuilt("LambFollowYouScript::Activate"); }
void LambFollowYouScript::DeActivate() { notBuilt("LambFollowYouScript::DeActivate"); }
void LambFollowYouScript::Reintergrate() { notBuilt("LambFollowYouScript::Reintergrate"); }
void LambFollowYouScript::LambGone() { notBuilt("LambFollowYouScript::LambGone"); }
// Despite the name the body goes through once and ends; a loop would need a co_await inside, so
// that each round hands control back.
Routine LambFollowYouScript::Loopf() { notBuilt("LambFollowYouScript::Loopf"); co_return; }
// This and the next line are opposite fades with the same shape. Neither changes anything bit by
// bit, because neither ever pauses.
Routine LambFollowYouScript::Reintergrate_Graduallyf() { notBuilt("LambFollowYouScript::Reintergrate_Graduallyf"); co_return; }
Routine LambFollowYouScript::Disintergrate_Graduallyf() { notBuilt("LambFollowYouScript::Disintergrate_Graduallyf"); co_return; }
void LambBossFight::StartWave() { notBuilt("LambBossFight::StartWave"); }
// StartWave above and this routine are tied by no call, so the start of a wave is reported without
// the wave itself.
Routine LambBossFight::Wavef() { notBuilt("LambBossFight::Wavef"); co_return; }
void LambBossFight::CopyPlayer(Vec3 SummonPot) { notBuilt("LambBossFight::CopyPlayer"); }
// The place is taken by value, which a coroutine needs: its frame holds a copy that is still good
// after a pause, where a reference to the caller's variable might not be.
Routine LambBossFight::CopyPlayerf(Vec3 SummonPot) { notBuilt("LambBossFight::CopyPlayerf"); co_return; }
// No nerves are counted here, so the last death is reported just like the first.
void LambBossFight::OnNerveDeath() { notBuilt("LambBossFight::OnNerveDeath"); }
void LambBossFight::Summon_EliteGuard() { notBuilt("LambBossFight::Summon_EliteGuard"); }
Routine LambBossFight::Summon_EliteGuardf() { notBuilt("LambBossFight::Summon_EliteGuardf"); co_return; }
// The fight isn't finished by this line: it neither waits nor calls another method of the class.
Routine LambBossFight::WaitAndFinish() { notBuilt("LambBossFight::WaitAndFinish"); co_return; }
void LambBossFight::DIsableParticleCannon() { notBuilt("LambBossFight::DIsableParticleCannon"); }
void LambBossFight::TestParticleCannon() { notBuilt("LambBossFight::TestParticleCannon"); }
void LambBossFight::ActivateLamb2() { notBuilt("LambBossFight::ActivateLamb2"); }
void LambBossFight::DeactiveLamb2() { notBuilt("LambBossFight::DeactiveLamb2"); }
void LambBossFight::Install() { notBuilt("LambBossFight::Install"); }
void LambBossFight::PlayerEnteredOblivion() { notBuilt("LambBossFight::PlayerEnteredOblivion"); }
// PlayerEnteredOblivion doesn't call this, so entering and revealing are reported independently.
Routine LambBossFight::WaitAndRevealLamb() { notBuilt("LambBossFight::WaitAndRevealLamb"); co_return; }
void LambBossFight::Start_BP_Cinematic() { notBuilt("LambBossFight::Start_BP_Cinematic"); }
void LambBossFight::MobAttack() { notBuilt("LambBossFight::MobAttack"); }
void LambBossFight::CloseDoor() { notBuilt("LambBossFight::CloseDoor"); }
void LambBossFight::ReEnableFunctionality() { notBuilt("LambBossFight::ReEnableFunctionality"); }
void LambBossFight::AllyWithLamb() { notBuilt("LambBossFight::AllyWithLamb"); }
// The coroutine frame keeps its own copy of the Ref, so Text can still be used after a wait even
// if the caller's is gone.
Routine LambBossFight::WaitAndInform2(Ref<StringData> Text) { notBuilt("LambBossFight::WaitAndInform2"); co_return; }
void LambBossFight::LambKilled() { notBuilt("LambBossFight::LambKilled"); }
void LambBossFight::GetMeOuttaHere() { notBuilt("LambBossFight::GetMeOuttaHere"); }
// GameManager::HM_Final comes here when the SceneLoader holds an LBF_Script, so in other places
// this name isn't reported by that road.
void LambBossFight::HM_Quest_Final() { notBuilt("LambBossFight::HM_Quest_Final"); }

void UnholyCross::BecomeUnholy() { notBuilt("UnholyCross::BecomeUnholy"); }
// BecomeUnholy doesn't start this routine; it has to be called by itself to be reported.
Routine UnholyCross::BecomeUnholyf() { notBuilt("UnholyCross::BecomeUnholyf"); co_return; }

void HologramProjector::Activate() { notBuilt("HologramProjector::Activate"); }
void HologramProjector::DeActivate() { notBuilt("HologramProjector::DeActivate"); }
// DeActivate doesn't lead here, and nothing is awaited, so the light isn't touched, neither at
// once nor later.
Routine HologramProjector::WaitandDeactiveLight() { notBuilt("HologramProjector::WaitandDeactiveLight"); co_return; }
// The two moods of the light are two methods without a parameter, so a caller picks one by name
// and can't ask for a third.
void HologramProjector::Light_Set_Normal() { notBuilt("HologramProjector::Light_Set_Normal"); }
void HologramProjector::Light_Set_Angry() { notBuilt("HologramProjector::Light_Set_Angry"); }

// Cinematic1 further down has an Activate of its own. The class name in the text is what tells the
// two reports apart.
void Cinematic::Activate() { notBuilt("Cinematic::Activate"); }
void Cinematic::AE_Done() { notBuilt("Cinematic::AE_Done"); }
void Cinematic::InitializeCinmatic() { notBuilt("Cinematic::InitializeCinmatic"); }
// filmRuns in waiting.cpp goes by SceneLoader's Cinematic_Is_Playing, and this line doesn't touch
// that flag. While it is up, isQuiet is false and whatever waits for a quiet moment is held back.
void Cinematic::EndCinematic() { notBuilt("Cinematic::EndCinematic"); }
// The number is part of the name, not an argument: three methods without parameters, each to be
// called by its own name.
void Cinematic::AE_Invoke1() { notBuilt("Cinematic::AE_Invoke1"); }
void Cinematic::AE_Invoke2() { notBuilt("Cinematic::AE_Invoke2"); }
void Cinematic::AE_Invoke3() { notBuilt("Cinematic::AE_Invoke3"); }
// This moves one actor and AE_MoveActors several by their names, but neither takes an argument, so
// whom to move has to come from the object itself.
void Cinematic::AE_MoveActor() { notBuilt("Cinematic::AE_MoveActor"); }
void Cinematic::AE_CamFollowActor() { notBuilt("Cinematic::AE_CamFollowActor"); }
void Cinematic::AE_MoveActors() { notBuilt("Cinematic::AE_MoveActors"); }
void Cinematic::AE_TalkActor() { notBuilt("Cinematic::AE_TalkActor"); }
void Cinematic1::Activate() { notBuilt("Cinematic1::Activate"); }
void Cinematic1::AE_Done() { notBuilt("Cinematic1::AE_Done"); }
void Cinematic1::AE_FocusHere1() { notBuilt("Cinematic1::AE_FocusHere1"); }
void Cinematic1::AE_SummonUnit_OnFocusPoint1() { notBuilt("Cinematic1::AE_SummonUnit_OnFocusPoint1"); }
void Cinematic1::AE_PlaySound1() { notBuilt("Cinematic1::AE_PlaySound1"); }
void Cinematic1::AE_Attack_Player() { notBuilt("Cinematic1::AE_Attack_Player"); }
// The third and fourth films have an AE_Done each but no Activate among these lines, unlike
// Cinematic1.
void Cinematic03::AE_Done() { notBuilt("Cinematic03::AE_Done"); }
void Cinematic03::ZoomHere() { notBuilt("Cinematic03::ZoomHere"); }
void Cinematic03::ActivateZovadeHolo() { notBuilt("Cinematic03::ActivateZovadeHolo"); }
void Cinematic04::AE_Done() { notBuilt("Cinematic04::AE_Done"); }
void Cinematic04::ZoomHere() { notBuilt("Cinematic04::ZoomHere"); }
void Cinematic04::ActivateZovadeHolo() { notBuilt("Cinematic04::ActivateZovadeHolo"); }
void Cinematic04::OpenDoor() { notBuilt("Cinematic04::OpenDoor"); }
void Cinematic04::Summon() { notBuilt("Cinematic04::Summon"); }
// Summon above doesn't start this routine, so nobody enters the scene through either of them.
Routine Cinematic04::Summonf() { notBuilt("Cinematic04::Summonf"); co_return; }
void Cinematic04::AttackPlayer() { notBuilt("Cinematic04::AttackPlayer"); }
void Cinematic04::AE_AddQuest() { notBuilt("Cinematic04::AE_AddQuest"); }
// Both quest steps leave the QuestManager alone, so a film that passes them goes on without a new
// quest.
void Cinematic04::AE_AddQuest2() { notBuilt("Cinematic04::AE_AddQuest2"); }

// The loop below isn't started from here, so activating the object sets nothing going.
void WarbotHeading::onActivate() { notBuilt("WarbotHeading::onActivate"); }
// One pass and out: it doesn't call LookAtCurrentTarget, which is reported by itself.
Routine WarbotHeading::LookAtCurrentTargetLoop() { notBuilt("WarbotHeading::LookAtCurrentTargetLoop"); co_return; }
void WarbotHeading::LookAtCurrentTarget() { notBuilt("WarbotHeading::LookAtCurrentTarget"); }
void TD_Trigger_System::onActivate() { notBuilt("TD_Trigger_System::onActivate"); }
// The co_return stands in for the rounds: the routine is over as soon as its body has run, and
// holds nothing that would have to be stopped.
Routine TD_Trigger_System::Loop() { notBuilt("TD_Trigger_System::Loop"); co_return; }
void BG_Color_Follower::onActivate() { notBuilt("BG_Color_Follower::onActivate"); }
// No colour is read or set, and since nothing is awaited the routine doesn't follow anything from
// frame to frame.
Routine BG_Color_Follower::ColorFollowerLoop() { notBuilt("BG_Color_Follower::ColorFollowerLoop"); co_return; }

// The four steps of this script take no arguments and pass nothing on to each other, so their
// order leaves no trace here.
void JenniferIntroduceScript::Check() { notBuilt("JenniferIntroduceScript::Check"); }
void JenniferIntroduceScript::FirstConvOver() { notBuilt("JenniferIntroduceScript::FirstConvOver"); }
void JenniferIntroduceScript::CheckAlready() { notBuilt("JenniferIntroduceScript::CheckAlready"); }
void JenniferIntroduceScript::Start_Radiant_Quest() { notBuilt("JenniferIntroduceScript::Start_Radiant_Quest"); }
void PAScript::Install() { notBuilt("PAScript::Install"); }
// Install gives nothing back, while this gives a Routine, so a caller can hold on to it, wait for
// it or stop it.
Routine PAScript::OnStart() { notBuilt("PAScript::OnStart"); co_return; }
void PAScript::PACheck() { notBuilt("PAScript::PACheck"); }
void PAScript::TanyaCheck() { notBuilt("PAScript::TanyaCheck"); }
// Attack and death are two separate events. Neither sets a mark, so the checks above can't tell
// afterwards whether one of them came.
void PAScript::Tanya_Attacked() { notBuilt("PAScript::Tanya_Attacked"); }
void PAScript::Tanya_Is_Dead() { notBuilt("PAScript::Tanya_Is_Dead"); }
void PAScript::AddWater() { notBuilt("PAScript::AddWater"); }
// Like AddWater this gives no water: the player's Current_Water stays as it was.
void PAScript::AddWater2() { notBuilt("PAScript::AddWater2"); }
void PAScript::CounterOfferAccepted() { notBuilt("PAScript::CounterOfferAccepted"); }
void PAScript::CO_Completed() { notBuilt("PAScript::CO_Completed"); }
void PAScript::Tanya_Hired() { notBuilt("PAScript::Tanya_Hired"); }
void BarFightScript::Install() { notBuilt("BarFightScript::Install"); }
void BarFightScript::StartFight() { notBuilt("BarFightScript::StartFight"); }
// StartFight doesn't start this watch, and the watch doesn't call Fight_Is_Over, so the three
// reports are independent.
Routine BarFightScript::FightOverCheck() { notBuilt("BarFightScript::FightOverCheck"); co_return; }
void BarFightScript::CallReinforcement() { notBuilt("BarFightScript::CallReinforcement"); }
void BarFightScript::Fight_Is_Over() { notBuilt("BarFightScript::Fight_Is_Over"); }
// The collider isn't looked at, so it makes no difference who or what has stepped in.
void MercReleasePoint::onTriggerEnter(Ref<Collider> other) { notBuilt("MercReleasePoint::onTriggerEnter"); }

void Scene05_Script::Install_BeforeLoad() { notBuilt("Scene05_Script::Install_BeforeLoad"); }
void Scene05_Script::CheckGSUStatus() { notBuilt("Scene05_Script::CheckGSUStatus"); }
// It awaits nothing, so it does not hold itself back until loading is over; the moment is the
// caller's to choose.
Routine Scene05_Script::AfterLoad_GSUUnitManagement() { notBuilt("Scene05_Script::AfterLoad_GSUUnitManagement"); co_return; }
void Scene05_Script::VavizIduzMusicSet() { notBuilt("Scene05_Script::VavizIduzMusicSet"); }
void Scene05_Script::GSU_Turn_Friendly() { notBuilt("Scene05_Script::GSU_Turn_Friendly"); }
// Friendly and hostile are two methods, and neither keeps a state, so the later call doesn't undo
// the earlier one.
void Scene05_Script::GSU_Turn_Hostile() { notBuilt("Scene05_Script::GSU_Turn_Hostile"); }
// The answer can't come back through the result, which is void, and HackTurret isn't called from
// here.
void Scene05_Script::HackingPasswordCheck() { notBuilt("Scene05_Script::HackingPasswordCheck"); }
void Scene05_Script::HackTurret() { notBuilt("Scene05_Script::HackTurret"); }
void Scene05_Script::Overseer_Is_Dead() { notBuilt("Scene05_Script::Overseer_Is_Dead"); }
// Nobody is revived, and there is no pause before the end of the body.
Routine Scene05_Script::WaitAndReviveNow() { notBuilt("Scene05_Script::WaitAndReviveNow"); co_return; }
void Scene05_Script::DisableRightWall() { notBuilt("Scene05_Script::DisableRightWall"); }
void Scene05_Script::EnableRightWall() { notBuilt("Scene05_Script::EnableRightWall"); }
void Scene05_Script::Warmachine_Defeated() { notBuilt("Scene05_Script::Warmachine_Defeated"); }
// Warmachine_Defeated doesn't start this routine, so the defeat is reported without what follows
// it.
Routine Scene05_Script::WDf() { notBuilt("Scene05_Script::WDf"); co_return; }
void Scene05_Script::ALLGSU_Runaway() { notBuilt("Scene05_Script::ALLGSU_Runaway"); }
void Scene05_Script::PlayLiberateCinematic() { notBuilt("Scene05_Script::PlayLiberateCinematic"); }
void Scene05_Script::CreateCrowed() { notBuilt("Scene05_Script::CreateCrowed"); }
void Scene05_Script::AE_PlayCheerSound() { notBuilt("Scene05_Script::AE_PlayCheerSound"); }
void Scene05_Script::KILL_THE_SLAVERS() { notBuilt("Scene05_Script::KILL_THE_SLAVERS"); }
void Scene05_Script::Spared() { notBuilt("Scene05_Script::Spared"); }
void Scene05_Script::ThanksGift() { notBuilt("Scene05_Script::ThanksGift"); }
// No talk is started here. The next line is a talk of its own and isn't reached from this routine.
Routine Scene05_Script::WaitAndStartFinalConv() { notBuilt("Scene05_Script::WaitAndStartFinalConv"); co_return; }
void Scene05_Script::StartLetsGoConv() { notBuilt("Scene05_Script::StartLetsGoConv"); }
void Scene05_Script::Liberate() { notBuilt("Scene05_Script::Liberate"); }
// The text repeats the method's spelling letter for letter, so a search for the reported name
// finds this line.
void Scene05_Script::ChagneRepConv() { notBuilt("Scene05_Script::ChagneRepConv"); }
