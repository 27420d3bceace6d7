// Films that bring somebody: out of hiding, out of a projector, through a door.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "story/cinematics/cinematic.h"
#include "story/cinematics/hologram.h"
#include "ui/audio/at_camera.h"
#include "ui/camera/camera_manager.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr float face_zoom = 0.15f;
constexpr double between_creatures = 0.25;   // seconds of real time
constexpr float crawl_apart = 0.025f;

// Empty references are skipped, so a list kept since the summoning can be passed as it is.
void setOnPlayer(const std::vector<Ref<Unit>>& units) {
    for (Ref<Unit> unit : units)
        if (unit) unit->AI_Order_AttackTarget(thePlayer());
}

}  // namespace

void Cinematic1::Activate() {
    InitializeCinmatic();
    // Emptied so that AE_Attack_Player commands only those of this run. If the start was put off
    // until the player stands, the later call goes straight to InitializeCinmatic and doesn't come
    // through here again.
    NewlySummonedUnits.clear();
}

void Cinematic1::AE_Done() {
    EndCinematic();
    CameraManager::instance->Cam_Set_To_Normal();   // whatever the end has begun, one sees the player
}

void Cinematic1::AE_FocusHere1() {
    CameraManager::instance->Cam_Zoom(face_zoom);
    CameraManager::instance->FocusThisTransform(FocusPoint1);
}

// Summon_Number is an upper limit: if three are asked for and one is refused, two enter the list.
void Cinematic1::AE_SummonUnit_OnFocusPoint1() {
    const Vec2 place = SummonPoint1->position().xy();
    for (int i = 0; i < Summon_Number; ++i) {
        const Ref<Unit> unit = GameManager::instance->SummonUnit(UnitToSummon1, place, nullptr);
        if (!unit) continue;   // the place is full
        unit->LookAt(thePlayer()->position().x < place.x ? "LEFT" : "RIGHT");   // by himself nobody turns in a film
        NewlySummonedUnits.push_back(unit);
    }
    // Once for the whole group, even if nobody could be summoned.
    if (OnSummonFX) PoolerManager::instance->Summon_FX(OnSummonFX, place);
}

void Cinematic1::AE_PlaySound1() { playAtCamera(SoundToPlay1); }
void Cinematic1::AE_Attack_Player() { setOnPlayer(NewlySummonedUnits); }

// --- Zovade shows herself

void Cinematic03::AE_Done() {
    EndCinematic();
    // Follows EndCinematic, so that the film has let go of the units and the interface before the
    // talk begins.
    if (EndConv) UIManager::instance->StartConversation(EndConv);
}

void Cinematic03::ZoomHere() { CameraManager::instance->FocusThisTransform(&Zovade->object()); }
void Cinematic03::ActivateZovadeHolo() { Zovade_Holo->Activate(); }

// --- a door opens, and what was behind it comes out

void Cinematic04::AE_Done() {
    EndCinematic();
    if (EndConv) UIManager::instance->StartConversation(EndConv);
    AttackPlayer();   // a talk makes everybody forget his orders
    CameraManager::instance->Cam_Set_To_Normal();
    // She begins to dissolve now, and the light goes out by itself a little later.
    Zovade_Holo->DeActivate();
}

void Cinematic04::ZoomHere() { CameraManager::instance->FocusThisTransform(TargetTransform); }
void Cinematic04::ActivateZovadeHolo() { Zovade_Holo->Activate(); }
void Cinematic04::OpenDoor() { Door1->Open(); }
void Cinematic04::Summon() { Summonf(); }

// Brings five creatures, the two templates in turn, beginning and ending with UnitToSummon_2. The
// first comes at once and the others a quarter of a second apart, so the wave takes about one
// second. An AttackPlayer called before that reaches only those already in SummonedUnits.
Routine Cinematic04::Summonf() {
    // Read once, before any wait, so the whole wave keeps to the same spot even if SummonPoint
    // moves.
    const Vec2 door = SummonPoint->position().xy();
    const Ref<Unit> wave[] = {UnitToSummon_2, UnitToSummon, UnitToSummon_2, UnitToSummon, UnitToSummon_2};
    Vec2 place = door;
    for (int i = 0; i < 5; ++i) {
        if (i > 0) {
            co_await realSeconds(between_creatures);
            // Counted from the door and not from the last place, so the offsets don't add up: with
            // the door at 4, each lands between 3.975 and 4.025.
            place.x = door.x + Random::real(-crawl_apart, crawl_apart);
        }
        if (const Ref<Unit> unit = GameManager::instance->SummonUnit(wave[i], place, nullptr)) SummonedUnits.push_back(unit);
        // Sounds for each of the five, also when the summoning was refused.
        SoundManager::instance->PlayThis_Random(BugSounds, place);
    }
    // After the loop, so the portal opens only when the last creature has had its turn.
    if (Portal_To_Open) Portal_To_Open->setOn(true);
}

// Called by AE_Done too, so whoever was sent off earlier in the film gets the order again.
void Cinematic04::AttackPlayer() { setOnPlayer(SummonedUnits); }
void Cinematic04::AE_AddQuest() { QuestManager::instance->AddThisQuest("Domination_Test"); }
void Cinematic04::AE_AddQuest2() { QuestManager::instance->AddThisQuest("Test1"); }
