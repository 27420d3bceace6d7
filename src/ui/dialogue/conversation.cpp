// One conversation at a time: it stops everybody around, steps on with every tap, and gives the scene back at its end.
#include "ui/dialogue/conversation.h"

#include "combat/deeds.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/feature_panel.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/particles.h"
#include "engine/numbers/random.h"
#include "engine/widgets/controls.h"
#include "items/inventory/inventory.h"
#include "story/cinematics/actors.h"
#include "story/services/waiting.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/dialogue.h"
#include "ui/dialogue/talk_places.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

#include <utility>

namespace {

constexpr double between_looks = 0.05, seconds_for_the_last_blow = 0.6;
constexpr double seconds_until_seen = 1.2;   // that the talk is over
constexpr float badly_hurt = 0.6f;           // of his health: no part of a medkit is lost on him
constexpr float seconds_between_looks_at_combat = 1;

// The button of what he has at hand lies where he taps, and its key gives the first answer. But between two rounds of a fight a boss talks,
// and strikes half a second later: whoever is badly hurt heals as soon as after any other change.
void letFavouriteRest(const UIManager& ui) {
    if (!ui.FavButton_Interface) return;
    Button& button = *ui.FavButton_Interface->get<Button>();
    if (healthShare(*thePlayer()) < badly_hurt) button.rest();
    else button.rest(seconds_until_seen);
}

// What enchanted things on the ground send up would shine through the dialogue.
void letEnchantedThingsGlow(bool on) {
    for (Ref<FX> effect : PoolerManager::instance->ActiveAgent_FX) {
        if (!effect || !effect->isEnchantEffect) continue;
        for (Ref<Particles> glow : {effect->EnchantedDrop_PS1, effect->EnchantedDrop_PS2, effect->EnchantedDrop_PS3})
            if (glow) glow->emitting = on;
    }
}

// Opened in the moment in which somebody begins to talk, a page would wait for him, and he for it. Only the bag of a trade belongs to the talk.
void closePage(UIManager& ui) {
    if (ui.isInMenuMOD) return ui.CloseMenu();
    if (!GameManager::instance->Paused) return;
    if (ui.Inventory_GameObject->isOn() && ui.Inventory_Common->Current_MOD == InventoryMOD::Loot) ui.Close_Inventory();
    if (ui.ConstructionPanel->object().isOn()) ui.CloseBuildingPanel();
    for (Ref<FeaturePanel> village : ui.object().allBelow<FeaturePanel>())
        if (village->object().isOn()) village->Close();
}

// A first step may have several lines: one of them is said.
Shared<Talk> drawLine(const Shared<Talk>& step) {
    if (step->Context_Rand.empty()) return step;
    const Shared<Talk> drawn = makeShared<Talk>();
    drawn->Diretect_Speaker = step->Diretect_Speaker;
    drawn->Context = Random::pick(step->Context_Rand);
    drawn->OnReadEvent = step->OnReadEvent;
    return drawn;
}

// The last blow still throws somebody about when he begins to speak, also into the player. Others get up while he does.
Routine makeRoomAsTheyCome(UIManager& ui, Ref<Conversation> conversation, Ref<Unit> speaker) {
    std::size_t people = SceneLoader::instance->Active_Units.size();
    for (double waited = 0;; waited += between_looks) {
        co_await seconds(between_looks);
        if (!SceneLoader::instance || !GameManager::instance->PlayerIsTalking || ui.Current_Conv != conversation) co_return;
        lowerWeapons(true);   // on arrival a companion arms himself after the first words
        const std::size_t before = std::exchange(people, SceneLoader::instance->Active_Units.size());
        const bool somebodyComes = people > before, areThrown = waited < seconds_for_the_last_blow;
        if (!somebodyComes && !areThrown) continue;
        if (speaker && areThrown) {
            comeToRest(*thePlayer());
            stepBackFrom(*speaker, *conversation);
        }
        makeRoomFor(talkersOf(*conversation, ui.MyConvDisplayer->Partner));
    }
}

Ref<Conversation> firstNamed(const std::vector<Ref<Conversation>>& conversations, const std::string& name) {
    for (Ref<Conversation> one : conversations)
        if (one && one->name() == name) return one;
    return nullptr;
}

}  // namespace

// The scene's own conversation wins over the shared one.
Ref<Conversation> UIManager::QueryThisConv(const std::string& ID) {
    const Ref<Conversation> shared = firstNamed(GameManager::instance->ConvDB, ID);
    Ref<Conversation> local;
    if (const Ref<SceneLoader> scene = SceneLoader::instance) {
        local = firstNamed(scene->SceneConvz, ID);
        if (!local) local = firstNamed(scene->object().allBelow<Conversation>(), ID);
    }
    if (local && shared) logWarning("<color=red>경고</color> : 같은 이름의 대화가 씬과 DB에 동시에 존재함! -- ID : " + ID);
    if (!local && !shared) logWarning("<color=red>경고</color> : " + ID + " 의 대화를 씬과 DB에서 모두 찾지못함 x_x! 게임 업데이트 maybe?");
    return local ? local : shared;
}

void Conversation::StartThisConv() {
    UIManager::instance->StartConversation(this);
    if (NoNearEnemy) shoveEnemiesAside();
}

// The talk button.
void UIManager::Interact_Talk() {
    Unit& one = *thePlayer();
    const Ref<Interactable> target = one.ConvTarget;
    if (!target || !one.MyUnitData->Alive || GameManager::instance->Paused) return;   // no letter would come
    if (one.InCombat) {
        if (!target->Can_Interact_InCombat) return DebugDisplayThis(Can_Not_Talk_InCombat);
        one.InCombat = false;
    }
    if (target->Just_Conv_Trigger) return target->UE.invoke();

    Ref<Conversation> conversation = target->Conv;
    if (target->Owner) {
        Current_ConvTarget_Unit = target->Owner;
        conversation = target->Owner->Basic_Talk;
        if (conversation && conversation->OnStartRemoveFromSpeaker) target->Owner->Remove_SomethingToSay();
    }
    if (!conversation || conversation->Conv.empty()) return;
    if (target->Owner) stepBackFrom(*target->Owner, *conversation);
    MyConvDisplayer->Partner = target->Owner;
    if (target->OnInteract_Look) one.LookAt(target->position().x > one.position().x ? "RIGHT" : "LEFT");
    StartConversation(conversation);
    if (target->On_Conv_Disable) target->object().setOn(false);

    // The next press is for somebody else who stands near.
    std::vector<Ref<Interactable>>& near = one.PlayerUnit_Interaction_Radar->MyInteracts;
    if (near.empty()) return;
    std::erase(near, target);
    near.insert(near.begin(), target);
    one.Interaction_Check();
}

void UIManager::StartConversation(Ref<Conversation> ThisConv) {
    if (waitsUntilHeStands([=] { ThisConv->StartThisConv(); })) return;
    GameManager& game = *GameManager::instance;
    closePage(*this);
    letEnchantedThingsGlow(false);
    Quest_Marker->setOn(false);
    MyConvDisplayer->ShutDownReadf();
    if (Current_Conv) letActorsGo(*Current_Conv);   // that talk doesn't come to its end any more
    comeToRest(*thePlayer());   // from a roll, or a blow that has thrown him
    putInPlace(*ThisConv);

    game.Test_Time_Normal();
    Controller::instance->Reset_Bool();
    SceneLoader::instance->StopAllUnits();
    thePlayer()->Can_Control = false;
    thePlayer()->AE_ForceIdle();
    const bool isInFight = std::exchange(thePlayer()->InCombat, false);
    const bool begins = !std::exchange(game.PlayerIsTalking, true);
    const Ref<Unit> interrupter = begins ? meetSpeaker(*ThisConv, isInFight) : nullptr;
    HideAllUI();
    lowerWeapons(true);
    game.SetResolution(ResolutionType::High, true);

    Current_Conv = ThisConv;
    CurrentConv_Index = 0;
    MyConvDisplayer->object().setOn(true);
    if (!ThisConv->Conv.empty()) {
        const Shared<Talk> first = drawLine(ThisConv->Conv.front());
        if (first->Context) {
            MyConvDisplayer->ReadThis(first);
        } else if (first->Option) {
            Open_OptionsV2(first->Option);
            ThisConv->OnEndEvent.invoke();
        }
    }
    if (begins || ThisConv->ForcedPlayerPostion) lineUpCompanion(*ThisConv, MyConvDisplayer->Partner);   // he has turned to who speaks
    makeRoomFor(talkersOf(*ThisConv, MyConvDisplayer->Partner));
    makeRoomAsTheyCome(*this, ThisConv, interrupter);
    ThisConv->OnEnterEvent.invoke();
}

// A tap on the dialogue.
void UIManager::NextConversation() {
    if (MyConvDisplayer->Reading) {
        MyConvDisplayer->ShowALL = true;
        return;
    }
    if (CurrentConv_Index + 1 >= static_cast<int>(Current_Conv->Conv.size())) return EndConversation();

    const Shared<Talk> step = Current_Conv->Conv[static_cast<std::size_t>(++CurrentConv_Index)];
    makeRoomFor(talkersOf(*Current_Conv, MyConvDisplayer->Partner));   // whoever was still on his way stands somewhere now
    if (step->Context) return MyConvDisplayer->ReadThis(step);
    if (!step->Option) return;
    Open_OptionsV2(step->Option);
    if (step->Diretect_Speaker) step->Diretect_Speaker->LookAtThisUnit(thePlayer());
    Current_Conv->OnEndEvent.invoke();
}

void UIManager::EndConversation() {
    GameManager& game = *GameManager::instance;
    const Ref<Conversation> ended = std::exchange(game.PlayerIsTalking, false) ? Current_Conv : nullptr;
    thePlayer()->Just_Sell_Or_Buy = false;
    if (game.CurrentlyTrackingQuest) QuestManager::instance->TrackThisQuest(game.CurrentlyTrackingQuest);
    Controller::instance->Reset_Joystick();
    SceneLoader::instance->UnStopAllUnits();
    thePlayer()->Can_Control = true;
    lowerWeapons(false);
    thePlayer()->AE_ForceIdle();

    UnHideUI();
    DisableSpeakBalloon();
    MyConvDisplayer->object().setOn(false);
    Close_Options();
    letFavouriteRest(*this);
    letEnchantedThingsGlow(true);

    if (ended) {
        for (Ref<Unit> traitor : ended->OnEnd_Turn_HostileUnits) game.SwitchThisUnitTeam_Perma(traitor, everybodys_enemy);
        letActorsGo(*ended);
        ended->OnEndEvent.invoke();
    }
    // The event may have begun the next conversation, or a film.
    if (ended && Current_Conv && Current_Conv->OnEnd_UnsummonZovade) game.UnSummonZovade();
    if (!game.PlayerIsTalking) MyConvDisplayer->Partner = nullptr;
    if (storyHasTheScreen()) return;
    ActiveBlink();
    CameraManager::instance->Cam_Set_To_Normal();
    CameraManager::instance->FocusThisTransform(&thePlayer()->object());
    game.SetResolution(ResolutionType::Low, false);
}

void breakOffTalk() {
    if (!std::exchange(GameManager::instance->PlayerIsTalking, false)) return;
    UIManager& ui = *UIManager::instance;
    if (ui.Current_Conv) letActorsGo(*ui.Current_Conv);
    lowerWeapons(false);
    ui.DisableSpeakBalloon();
    ui.MyConvDisplayer->object().setOn(false);
    ui.MyConvDisplayer->Partner = nullptr;
    ui.Close_Options();
    CameraManager::instance->Cam_Set_To_Normal();   // the talk had a view of its own
}

// For talks that a fight should break off.
Routine UIManager::Conv_Combat_Exit_Check_Loop() {
    while (MyConvDisplayer->object().isActive()) {
        const Ref<Interactable> target = thePlayer()->ConvTarget;
        if (thePlayer()->InCombat || (target && target->Owner && target->Owner->InCombat)) {
            EndConversation();
            Close_Options();
            co_return;
        }
        co_await seconds(seconds_between_looks_at_combat);
    }
}
