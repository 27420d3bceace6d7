// One conversation at a time: it stops everybody around, steps on with every tap, and gives the scene back at its end.
#include "combat/deeds.h"
#include "engine/physics/named_layers.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"

#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "core/feature_panel.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/drawing/particles.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/physics.h"
#include "engine/widgets/controls.h"
#include "items/inventory/inventory.h"
#include "story/cinematics/actors.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/dialogue/dialogue.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/crowd.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float companion_behind_player = 0.25f;      // units
constexpr float too_near_to_talk = 0.33f, push_from_speaker = 50;
constexpr float arms_length = 0.25f, half_a_body = 0.08f, side_by_side = 0.6f;
constexpr double between_looks = 0.05, seconds_for_the_last_blow = 0.6;
constexpr float within_one_picture = 0.9f, pushed_so_far = 0.25f;
constexpr float enemies_in_the_way = 1, push_of_enemies = 250;
constexpr float seconds_between_looks_at_combat = 1;

// What enchanted things on the ground send up would shine through the dialogue.
void letEnchantedThingsGlow(bool on) {
    for (Ref<FX> effect : PoolerManager::instance->ActiveAgent_FX) {
        if (!effect || !effect->isEnchantEffect) continue;
        for (Ref<Particles> glow : {effect->EnchantedDrop_PS1, effect->EnchantedDrop_PS2, effect->EnchantedDrop_PS3})
            if (glow) glow->emitting = on;
    }
}

void letActorsGo(const Conversation& conversation) {
    for (const Shared<ForceActorPostion>& place : conversation.FAPs)
        if (place->Actor) place->Actor->MyUnitData->isConv_FAP_Actor = false;
}

// Of somebody twice as tall, half is behind the one who stands an arm's length before him.
float armsLengthFrom(const Unit& speaker) { return arms_length * std::max(1.f, tallness(speaker)); }

// An arm's length between those who talk shows them all. Two who speak by turns stand on the same side of the player,
// and with a wall behind him, or somebody who stays there, he goes round to the other.
void stepBack(Unit& player, const Unit& speaker, const Conversation& conversation) {
    const float here = player.position().x;
    float left = speaker.position().x, right = left, nearest = std::abs(here - left);
    for (const Shared<Talk>& talk : conversation.Conv) {
        const Ref<Unit> another = talk->Speaker_ID.empty() ? nullptr : SceneLoader::instance->GetActorViaID(talk->Speaker_ID);
        if (!another || another == &player || distance(*another, speaker) > side_by_side) continue;
        left = std::min(left, another->position().x);
        right = std::max(right, another->position().x);
        nearest = std::min(nearest, std::abs(here - another->position().x));
    }
    const float apart = armsLengthFrom(speaker);
    if (nearest >= apart) return;
    const float middle = (left + right) / 2;
    const bool leftFirst = here == middle ? player.LookingRight : here < middle;
    for (const bool besideWhoeverStays : {false, true})
        for (const bool toTheLeft : {leftFirst, !leftFirst}) {
            const float step = (toTheLeft ? left - apart : right + apart) - here;
            const Vec3 place = player.position() + Vec3{step, 0, 0};
            if (!rayCast(player.MidPoint->position().xy(), {toTheLeft ? -1.f : 1.f, 0}, std::abs(step) + half_a_body, solid_layers).empty()) continue;
            if (!besideWhoeverStays && isTaken(place, player)) continue;
            return player.object().setPosition(place);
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

Ref<Unit> firstSpeaker(const Conversation& conversation) {
    if (conversation.Conv.empty()) return nullptr;
    const Talk& first = *conversation.Conv.front();
    if (first.Diretect_Speaker || first.Speaker_ID.empty()) return first.Diretect_Speaker;
    return SceneLoader::instance->GetActorViaID(first.Speaker_ID);
}

// Somebody begins to talk by himself. Whoever he stops in the middle of a fight is seen beside him, wherever he fought.
void takePlaceBefore(Unit& player, const Unit& speaker, const Conversation& conversation, bool isInFight) {
    const float way = speaker.position().x - player.position().x, tooFar = std::abs(way) - within_one_picture;
    const bool isFree = rayCast(player.MidPoint->position().xy(), {way > 0 ? 1.f : -1.f, 0}, std::abs(way), solid_layers).empty();
    if (isInFight && tooFar > 0 && isFree) player.object().setPosition(player.position() + Vec3{way > 0 ? tooFar : -tooFar, 0, 0});
    else stepBack(player, speaker, conversation);
}

// Beside whoever speaks, and within nobody who stays there. All others make room for the two.
bool standsWell(const Unit& player, const Unit& speaker) {
    return std::abs(player.position().x - speaker.position().x) > armsLengthFrom(speaker) - half_a_body && !isTaken(player.position(), player);
}

// Behind the player, as somebody who lets the other do the talking. He may still be on his way there.
void lineUpCompanion(const Unit& player, Ref<Unit> partner, bool isPushed) {
    const Ref<Unit> companion = player.Current_Companion;
    if (!companion || companion == partner || !companion->Master_To_Defend || companion->MyUnitData->isConv_FAP_Actor) return;
    const float behind = player.LookingRight ? -1.f : 1.f, way = companion_behind_player + (isPushed ? pushed_so_far : 0);
    if (rayCast(player.MidPoint->position().xy(), {behind, 0}, way + half_a_body, solid_layers).empty())
        companion->object().setPosition(player.position() + Vec3{behind * way, 0, 0});
    stepOutOfTheCrowd(*companion);
    companion->LookAtThisUnit(thePlayer());   // also when he has come from the other side
}

// His companion stands at his back: a gun there would be in it.
void lowerWeapons(bool lowered) {
    showEmptyHands(*thePlayer(), lowered);
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) showEmptyHands(*companion, lowered);
}

// Zovade comes beside the player, and has made room already.
bool isSetUp(const Conversation& conversation) {
    return conversation.ForcedPlayerPostion || std::ranges::any_of(conversation.Conv, [](const Shared<Talk>& talk) { return talk->Speaker_Is_Zovade; });
}

void putInPlace(const Conversation& conversation) {
    Unit& one = *thePlayer();
    if (conversation.ForcedPlayerPostion) {
        standAt(one, conversation.ForcedPlayerPostion->position());
        if (const Ref<Unit> host = conversation.ForcedPlayerPostion->get<Unit>()) stepBack(one, *host, conversation);   // beside him, not within him
    }
    if (conversation.PushPlayer && !conversation.Conv.empty()) {
        if (Ref<Unit> speaker = SceneLoader::instance->GetActorViaID(conversation.Conv[0]->Speaker_ID)) {
            speaker->LookAtThisUnit(&one);
            const float way = one.position().x - speaker->position().x;
            if (std::abs(way) < too_near_to_talk) GameManager::instance->PushThisUnit_Forced(&one, way > 0 ? push_from_speaker : -push_from_speaker);
        }
    }
    for (const Shared<ForceActorPostion>& place : conversation.FAPs) {
        standAt(*place->Actor, place->ForcePostion->position());
        place->Actor->MyUnitData->isConv_FAP_Actor = true;
        if (place->LookAtPlayer) place->Actor->LookAtThisUnit(&one);
    }
}

// The player, whom he talks to, and whoever else has a line.
std::vector<Ref<Unit>> talkersOf(const Conversation& conversation, Ref<Unit> partner) {
    std::vector<Ref<Unit>> talkers{thePlayer(), partner};
    for (const Shared<Talk>& talk : conversation.Conv) {
        addOnce(talkers, talk->Speaker_Is_Zovade ? GameManager::instance->Universal_Zovade : talk->Diretect_Speaker);
        if (!talk->Speaker_ID.empty()) addOnce(talkers, SceneLoader::instance->GetActorViaID(talk->Speaker_ID));
    }
    std::erase(talkers, Ref<Unit>());
    return talkers;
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
            stepBack(*thePlayer(), *speaker, *conversation);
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
    if (!NoNearEnemy) return;
    GameManager& game = *GameManager::instance;
    const Unit& one = *thePlayer();
    for (Ref<Unit> enemy : game.GetEnemyUnitsInThisArea(one.position().xy(), enemies_in_the_way, one.MyUnitData->Team))
        if (!enemy->isGhost) game.PushThisUnit_Forced(enemy, enemy->position().x < one.position().x ? -push_of_enemies : push_of_enemies);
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
    if (target->Owner) stepBack(one, *target->Owner, *conversation);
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
    Ref<Unit> interrupter;   // begins to talk by himself
    if (begins) {
        const Ref<Unit> speaker = firstSpeaker(*ThisConv);
        if (speaker && speaker != thePlayer() && !isSetUp(*ThisConv) && !ThisConv->PushPlayer) {
            takePlaceBefore(*thePlayer(), *speaker, *ThisConv, isInFight);
            if (isInFight) interrupter = speaker;
        }
        // In a crowd he doesn't look where his companion stands: when she speaks, he would step into her. Whoever is pushed away would
        // come back from the other side.
        const bool staysThere = speaker && (speaker->isCompanion || ThisConv->PushPlayer || standsWell(*thePlayer(), *speaker));
        if (!isSetUp(*ThisConv) && !staysThere) stepOutOfTheCrowd(*thePlayer());
    }
    HideAllUI();
    lowerWeapons(true);
    game.SetResolution(ResolutionType::High, true);

    Current_Conv = ThisConv;
    CurrentConv_Index = 0;
    MyConvDisplayer->object().setOn(true);
    if (!ThisConv->Conv.empty()) {
        const Shared<Talk> first = ThisConv->Conv[0];
        if (!first->Context_Rand.empty()) {
            const Shared<Talk> drawn = makeShared<Talk>();
            drawn->Diretect_Speaker = first->Diretect_Speaker;
            drawn->Context = Random::pick(first->Context_Rand);
            drawn->OnReadEvent = first->OnReadEvent;
            MyConvDisplayer->ReadThis(drawn);
        } else if (first->Context) {
            MyConvDisplayer->ReadThis(first);
        } else if (first->Option) {
            Open_OptionsV2(first->Option);
            ThisConv->OnEndEvent.invoke();
        }
    }
    if (begins || ThisConv->ForcedPlayerPostion) lineUpCompanion(*thePlayer(), MyConvDisplayer->Partner, ThisConv->PushPlayer);   // he has turned to who speaks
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
    if (FavButton_Interface) FavButton_Interface->get<Button>()->rest();   // its key also gives the first answer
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

// --- the great choices between two things

static void decide(Ref<Object> window, EventList consequence) {
    GameManager::instance->ResumeGame();
    window->setOn(false);
    consequence.invoke();
    playAtCamera(SoundManager::instance->DilemmaDecided);
}

void UIManager::OnChoice1() { decide(Dilemma_GO, Dilemma_Event1); }
void UIManager::OnChoice2() { decide(Dilemma_GO, Dilemma_Event2); }
