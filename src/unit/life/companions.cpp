// Companions wait switched off beside the game until the player takes one along. A lord's weapon calls a second for a moment.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/string_data.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "engine/widgets/label.h"
#include "items/inventory/inventory_enums.h"
#include "story/arenas/contestants.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <utility>

namespace {

// Takes companions out of the waiting list in Companions and puts them back. Both summons look the
// unit up by Unique_ID, set it down with bringAlong and free it with letAct. They differ in where
// the player keeps it: Current_Companion, mirrored by an id in his record, or
// ExtraCompanionSummonFromLord, which a timer goes with. The ways out share release, and both
// summons end by matching the levels of the unlocked companions, even if the ID was not found.
Ref<Unit> findCompanion(const GameManager& game, const std::string& id) {
    // Empty entries in the list are passed over, and the first match wins.
    const auto found = std::ranges::find_if(game.Companions, [&](Ref<Unit> one) { return one && one->MyUnitData->Unique_ID == id; });
    if (found != game.Companions.end()) return *found;
    logInfo("경고, ID : " + id + " 에 해당하는 동료를 목록에서 찾을 수 없음.");
    return nullptr;
}

void bringAlong(GameManager& game, Unit& companion, Vec2 place) {
    companion.object().setPosition(Vec3{place});
    companion.isCompanion = companion.isEseential = true;   // also when he had left, and an earlier save was loaded
    companion.Can_Not_Move = false;
    leaveTheRing(companion);   // a game may have been loaded in the middle of his fight
    companion.object().setOn(true);
    game.InitializeThisUnit(&companion);
    // Set after InitializeThisUnit, so that the player is the master whatever the set-up has done
    // to this field.
    companion.Master_To_Defend = game.PlayerUnit;
}

void letAct(GameManager& game, Unit& companion) {
    companion.Can_Control = companion.CanDodge = companion.CompanionActivated_ = true;
    // The body may move again along both axes, but its rotation stays frozen, so that pushes
    // cannot tip it over.
    companion.MyRB->freezeX = companion.MyRB->freezeY = false;
    companion.MyRB->freezeRotation = true;
    if (const Ref<UIManager> screen = UIManager::instance; screen && screen->Current_CD) screen->ThisCompanionDisplayerIsSelected(screen->Current_CD);
    companion.LookAtThisUnit(game.PlayerUnit);
}

// One comes along at a time: a new one's banner says where the last one has gone.
void tellWhoMakesRoom(const Ref<Unit>& last) {
    const Ref<Object> line = UIManager::instance ? UIManager::instance->NewCompanionMessage->findBelow("InPlaceOf") : nullptr;
    if (!line) return;
    // Switched off when nobody makes room, or the name from an earlier summon would still stand
    // there.
    line->setOn(bool(last));
    if (!last) return;
    // The text is fetched anew each time: "[N]" is replaced in this copy, and the template keeps
    // its placeholder for the next name.
    std::string words = line->get<StringData>()->Give_Me_Translation();
    replaceAll(words, "[N]", last->MyUnitData->UnitName);
    line->get<Label>()->setText(words);
}

// Takes control, master and target from the unit and moves it to the waiting point if there is
// one. It does not switch the object off: UnSummonCurrentCompanion and ReCall_ALL_Companions do so
// afterwards, which lets the radar be reset while the object is still on.
void release(Unit& companion) {
    companion.Can_Control = companion.CompanionActivated_ = false;
    companion.Master_To_Defend = companion.Current_Target = nullptr;
    const Ref<UIManager> screen = UIManager::instance;
    if (screen && screen->CompanionPoint) companion.object().setPosition(screen->CompanionPoint->position());
    if (companion.object().isOn()) companion.MyRadar->ResetRadar();
}

}  // namespace

void GameManager::SummonCompanion(Vec2 Pot, const std::string& ID) {
    PlayerUnit->RemoveCompanionBuffs();
    // Has to come before UnSummonCurrentCompanion, which empties the field that the name is read
    // from. An unknown ID still sends the last companion away and leaves the player with none.
    tellWhoMakesRoom(PlayerUnit->Current_Companion);
    if (PlayerUnit->Current_Companion) UnSummonCurrentCompanion();
    if (const Ref<Unit> companion = findCompanion(*this, ID)) {
        UnitData& record = *companion->MyUnitData;
        // UnSummonCompanion_Lord releases whomever this field holds, so somebody who joins for
        // good must be out of it.
        if (PlayerUnit->ExtraCompanionSummonFromLord == companion) PlayerUnit->ExtraCompanionSummonFromLord = nullptr;   // now he stays
        bringAlong(*this, *companion, Pot);
        if (record.Team != player_team) SwitchThisUnitTeam_Perma(companion, player_team);
        // Whoever joins for the first time starts at level 1 without perk points; one who comes
        // back keeps what he has.
        if (!record.Companion_Unlocked) {
            record.Level = 1;
            record.Current_Perk_Points = 0;
        }
        // Set after the test above, which needs the old value, and before ALL_Companion_Scale,
        // which passes over the locked.
        record.Companion_Unlocked = true;
        letAct(*this, *companion);
        companion->isGhost = false;
        PlayerUnit->Current_Companion = companion;
        PlayerUnit->MyUnitData->Current_Companion_ID = ID;
        if (companion->Companion_Unique_Buff) PlayerUnit->AddBuff(companion->Companion_Unique_Buff, PlayerUnit);
    }
    ALL_Companion_Scale();
    if (UIManager::instance) UIManager::instance->Alarm_Player_NotificationCheck();
    myData->InGameMenu_Companion_Unlocked = true;
}

// Needs a current companion, for it is dereferenced without a test; SummonCompanion asks first.
// The local reference keeps hold of the unit while the player's field is emptied.
void GameManager::UnSummonCurrentCompanion() {
    PlayerUnit->RemoveCompanionBuffs();
    const Ref<Unit> companion = PlayerUnit->Current_Companion;
    release(*companion);
    companion->object().setOn(false);
    PlayerUnit->Current_Companion = nullptr;
    PlayerUnit->MyUnitData->Current_Companion_ID.clear();
}

// He keeps his side and gives no buff; after twelve seconds he is gone.
void GameManager::SummonCompanion_Lord(Vec2 Pot, const std::string& ID) {
    if (const Ref<Unit> companion = findCompanion(*this, ID)) {
        companion->FullHealAfterRebuild = true;   // how much that is, is known once he is set up
        bringAlong(*this, *companion, Pot);
        letAct(*this, *companion);
        PlayerUnit->ExtraCompanionSummonFromLord = companion;
        PoolerManager::instance->Summon_FX(PoolerManager::instance->LordSummonFX, companion->MidPoint->position().xy());
        PlayerUnit->Start_LordExtraSummonLifeTimer();
    }
    // This path leaves Companion_Unlocked as it was, so a companion whom the player has not
    // unlocked yet is not scaled here.
    ALL_Companion_Scale();
}

// The effect comes first because it reads where the unit stands, and release may move it. ID
// decides just where the effect appears; the unit released is the one in
// ExtraCompanionSummonFromLord.
void GameManager::UnSummonCompanion_Lord(const std::string& ID) {
    if (const Ref<Unit> named = findCompanion(*this, ID))
        PoolerManager::instance->Summon_FX(PoolerManager::instance->LordUnSummonFX, named->MidPoint->position().xy());
    release(*std::exchange(PlayerUnit->ExtraCompanionSummonFromLord, nullptr));
}

// Sends back the whole list, but leaves Current_Companion, its saved id and the lord's field as
// they are.
void GameManager::ReCall_ALL_Companions() {
    for (Ref<Unit> companion : Companions) {
        release(*companion);
        companion->object().setOn(false);
    }
}

void GameManager::ALL_Companion_Scale() {
    for (Ref<Unit> companion : Companions)
        if (companion && companion->MyUnitData->Companion_Unlocked) companion->CompanionMatchLevel();
}

// Does nothing unless a companion is selected in the panel. The panel is closed before his
// inventory opens in its place.
void GameManager::Open_Currently_Selected_CompanionsInventory() {
    UIManager& screen = *UIManager::instance;
    if (!screen.Current_CD) return;
    It_Was_Compa = true;
    screen.Companion_Panel->setOn(false);
    screen.Open_Inventory(screen.Current_CD->ThisCompanion, InventoryMOD::Mine);
}

void GameManager::Test_MakeThisUnitFollowEveryWhere() { Test_Target->MakeThisUnitFollowPlayer(true); }
void GameManager::Test_MakeThisUnit_STOP_FollowEveryWhere() { Test_Target->MakeThisUnitStopFollowPlayer(); }
