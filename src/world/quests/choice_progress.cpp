// What an answer changes for good: quests, the map, companions, the dog, and whether one may save.
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/map/world_map.h"
#include "world/quests/choices.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

#include <algorithm>

namespace {

// Carries out the answers that outlast the talk. Quest answers go by id to QuestManager, map
// answers to NodeManager, and companions, timer and saving to GameManager, while the progression
// stage is written straight into soFar(). Feeding, training or playing with the dog changes the
// Origin figures in his own UnitData and is told in a popup; training and playing also cost the
// player hunger and thirst.
constexpr float until_the_guest_is_fetched = 90;   // seconds

UnitData& dog() { return *GameManager::instance->Doggy->MyUnitData; }

void tellOfDog(Ref<StringData> news) { UIManager::instance->ShowPopupMessage(news->Give_Me_Translation(), SoundManager::instance->AlarmGeneric); }

// Time with the dog makes the player hungry and thirsty.
void spendTime(float hunger, float thirst) {
    UnitData& player = *thePlayer()->MyUnitData;
    player.Current_Hunger += hunger;
    player.Current_Thirst += thirst;
}

}  // namespace

// --- quests, map, the state of the story

void ChoiceEventManager::StartThisQuest(std::string ID) { QuestManager::instance->AddThisQuest(ID); }
// Takes the waiting variant of the manager's call, while OnFoodAccquired below completes its quest
// by the direct one.
void ChoiceEventManager::CompleteThisQuest(std::string ID) { QuestManager::instance->CompleteThisQuest_Wait(ID); }

void ChoiceEventManager::OnFoodAccquired() {
    // The id is fixed in code, so renaming that quest means changing it here as well.
    QuestManager::instance->CompleteThisQuest("Hunger2");
    UIManager::instance->EnableReturnTutorial();
}

void ChoiceEventManager::Reveal_Map(std::string ID) { NodeManager::instance->Reveal_This_Map(ID); }
void ChoiceEventManager::UNLOCK_MAP(std::string ID) { Reveal_Map(ID); }
void ChoiceEventManager::Unlock_Map_System() { UIManager::instance->UnlockMap(); }
// Overwrites the stage whatever it was, so a smaller A sets the story back.
void ChoiceEventManager::SetProgression(int A) { soFar().Player_Progression_Stage = A; }
void ChoiceEventManager::StartTimer(float f) { GameManager::instance->StartTimer(f); }
void ChoiceEventManager::SetTimerCommand(std::string c) { GameManager::instance->Current_TimerCommand = c; }

// There is one clock on the screen: his would stop the one by which the King waits for the player.
void ChoiceEventManager::DefendTheGuest(Ref<Conversation> NotNow) {
    GameManager& game = *GameManager::instance;
    // With 12 seconds left on another clock, only NotNow begins: the talk is not ended, no timer
    // is set and no attack starts. At 0 the talk closes and the 90 seconds begin. NotNow has to be
    // set, as it is used without a check.
    if (game.CurrentTimer > 0) return NotNow->StartThisConv();
    EndConversation();
    game.SetTimerCommand("VIP_Secured");
    game.StartTimer(until_the_guest_is_fetched);
    game.AttackVIP();
}

void ChoiceEventManager::StartTutorial() { SceneLoader::instance->StartTutorial(); }

// --- companions and the guide

void ChoiceEventManager::UnlockCompanion(std::string ID) {
    UIManager::instance->DisplayNewCompanionMessage();
    GameManager::instance->SummonCompanion(thePlayer()->position().xy(), ID);
    // Read only after the summoning, and checked, so a summoning that leaves no companion is
    // passed over.
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) stepOutOfTheCrowd(*companion);   // one sees who has joined
}

void ChoiceEventManager::UnSummonCompanion() { GameManager::instance->UnSummonCurrentCompanion(); }
void ChoiceEventManager::SummonZovadeOnPlayerPot(Ref<Conversation> Conv) { GameManager::instance->SummonZovade(Conv, thePlayer()->position(), false); }
void ChoiceEventManager::UnSummonZovade() { GameManager::instance->UnSummonZovade(); }
void ChoiceEventManager::ZovadeChangeSomethingToSay(Ref<Conversation> Conv) { GameManager::instance->Universal_Zovade->ChangeSomethingToSay(Conv); }

void ChoiceEventManager::RegisterThisConv_To_Zovade2() {
    const SceneLoader& scene = *SceneLoader::instance;
    // The talk is put in place before the TalkBox is switched on, so the box does not come on with
    // the former one.
    scene.Zovade2->Basic_Talk = scene.Zovade2_Conv;
    scene.Zovade2->TalkBox->object().setOn(true);
}

// --- the dog

void ChoiceEventManager::Set_DoggyName() { UIManager::instance->Open_Doggy_Name_Setter(); }
void ChoiceEventManager::Doggy_GiveRandomItemToPlayer() { ItemDataManager::instance->DoggyGiveRandomItemToPlayer(); }

// He eats what lies on top, all of it.
void ChoiceEventManager::BuffDoggy() {
    const std::vector<Shared<Item>>& bag = thePlayer()->Inventory;
    const auto food = std::ranges::find_if(bag, [](const Shared<Item>& item) { return item->MyItemData->isFood; });
    if (food != bag.end()) thePlayer()->RemoveItem(*food);
    // Each meal takes 0.01 off the ratio, so five of them lower it by 0.05.
    dog().Origin_DMGTaken_Ratio -= 0.01f;
    tellOfDog(Translator::instance->DoggyBuffDetail);
}

void ChoiceEventManager::TrainDoggy() {
    dog().Origin_Max_HP += 1;
    // Comes after the raise, so that the update can work from the new Origin_Max_HP.
    GameManager::instance->Doggy->UpdateStat();
    tellOfDog(Translator::instance->DoggyTrainDetail);
    // Training costs four times the hunger and three times the thirst of playing, 20 and 30
    // against 5 and 10.
    spendTime(20, 30);
}

void ChoiceEventManager::PlayWithDoggy() {
    dog().Origin_DMG_Ratio += 0.01f;
    tellOfDog(Translator::instance->DoggyPlayDetail);
    spendTime(5, 10);
}

// --- saving

void ChoiceEventManager::Save(int Heavy) { GameManager::instance->Save(Heavy != 0); }
void ChoiceEventManager::SaveGame() { GameManager::instance->Save(true); }
// Only 0 switches saving off; any other number, a negative one too, switches it on.
void ChoiceEventManager::EnableSave(int ON) { ON != 0 ? GameManager::instance->EnableSave() : GameManager::instance->DisableSave(); }
