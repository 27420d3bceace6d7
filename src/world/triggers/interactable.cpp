// Things that are used by a press, or by holding on until they give in.
#include "world/triggers/interactable.h"

#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/time.h"
#include "engine/drawing/camera.h"
#include "engine/numbers/random.h"
#include "engine/widgets/picture.h"
#include "items/item.h"
#include "items/item_enums.h"
#include "ui/audio/sound_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/quests/quest.h"

namespace {

constexpr float step_seconds = 0.016f;
constexpr float stiff_from = 0.85f, stiff_speed = 0.5f;   // the last part of the way takes twice as long
constexpr float first_event = 0.3f, second_event = 0.7f;
constexpr float sound_seconds = 1;

Vec2 ear() { return Camera::main() ? Camera::main()->position().xy() : Vec2{}; }

// An event on the way fires once for good when the thing can be used only once.
void fireOnTheWay(const EventList& event, bool& fired, bool onlyOnce) {
    if (event.empty()) return;
    if (!(onlyOnce && fired)) event.invoke();
    fired = true;
}

}  // namespace

// A way that opens may be the one to which the tracked quest leads.
void Interactable::onActivate() {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (MyType != InteractableType::Portal || !scene || !scene->SceneLoadingCompleted) return;
    const Ref<Quest> quest = GameManager::instance->CurrentlyTrackingQuest;
    if (quest && quest->Destination_Scene_ID == TargetScene) scene->Try_Track_CurrentQuest_InThisScene();
}

void Interactable::Invokamus() {
    if (Needed_Trigger_Stack == 0) return Fire();
    if (Invokamus_Loop_Running) return;
    UIManager::instance->Player_Interactable_Image->object().setOn(true);
    Invokamus_Stack_Check();
}

void Interactable::Fire() {
    UE.invoke();
    if (!Trigger_Only_Once) return;
    object().setOn(false);
    takeOutOfReach(this);
}

Routine Interactable::Invokamus_Stack_Check() {
    FlagUp running(Invokamus_Loop_Running);
    Trigger_Only_Once = true;
    Current_Trigger_Stack = 0;
    float sinceSound = sound_seconds, passed = step_seconds;
    while (UIManager::instance->Interactable_OOO) {
        const float before = Current_Trigger_Stack / Needed_Trigger_Stack;
        UIManager::instance->Player_Interactable_Image->setFill(before);
        Current_Trigger_Stack += passed * (before < stiff_from ? 1 : stiff_speed);

        sinceSound += passed;
        if (sinceSound > sound_seconds && !One_Sec_Loop_Sounds.empty()) {
            sinceSound = 0;
            SoundManager::instance->PlayThis(Random::pick(One_Sec_Loop_Sounds), ear());
        }
        const float share = Current_Trigger_Stack / Needed_Trigger_Stack;
        if (share >= first_event) fireOnTheWay(UE2_30percent, UE2_Triggered, Trigger_Only_Once);
        if (share >= second_event) fireOnTheWay(UE3_70percent, UE3_Triggered, Trigger_Only_Once);
        if (share >= 1) {
            ResetStack();
            Fire();   // last: it switches this object off, and the routine with it
            co_return;
        }
        const double waitingSince = Time::now();
        co_await seconds(step_seconds);
        passed = static_cast<float>(Time::now() - waitingSince);   // a slow machine holds no longer than others
    }
}

void Interactable::ResetStack() {
    const Ref<Picture> gauge = UIManager::instance->Player_Interactable_Image;
    gauge->object().setOn(false);
    gauge->setFill(0);
    Current_Trigger_Stack = 0;
}

void Interactable::ActivateWM(bool ON) { Portal_World_Marker->setOn(ON); }

void Interactable::PlayOnEnterSound() {
    if (OnEnter_Audio) SoundManager::instance->PlayThis(OnEnter_Audio, ear());
}

void Interactable::RemoveMineV2() {
    takeMine(Self);
    takeOutOfReach(this);
}

void takeOutOfReach(Ref<Interactable> thing) {
    const Ref<Unit> player = thePlayer();
    std::erase(player->PlayerUnit_Interaction_Radar->MyInteracts, thing);
    player->Interaction_Check();
}

void takeMine(Ref<Projectile> mine) {
    const Ref<Unit> player = thePlayer();
    mine->GoBackToPooler(true);
    SoundManager::instance->PlayThis(SoundManager::instance->DisarmMine, player->position().xy());
    if (!mine->MyItem_ForMine) return;   // a burning stick is only put out
    const Shared<Item> item = mine->MyItem_ForMine->ShallowCopy();
    item->Equiped_Slot = EquipedSlot::None;
    item->Stack = 1;
    player->AddItem(item);
}
