// What happens when a unit appears, and how it gets into a fight and out again.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/lucky_boxes.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/death_recap.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <utility>

namespace {

constexpr int calm_seconds = 4;             // without an enemy in sight, before a fight is over
constexpr float unseen_enemy_radius = 0.5f; // whoever stands this near prolongs it all the same

constexpr int looks_at_doors_after = 3;     // seconds
constexpr float door_reach = 0.25f;

constexpr float effort_chance = 33, effort = 0.25f;   // percent; hunger and thirst of a fight

constexpr int figure_order = 5, guide_order = 999;

void openContainer(Unit& box) {
    box.LootBox->object().setOn(true);
    box.Experimental_SetRandomDura();
    ItemDataManager::instance->Set_Random_Actual_Stat(&box, box.Inventory, thePlayer()->MyUnitData->Level);
    // The mark in the record outlasts a switch off and on, so a box that bears it is not filled a
    // second time.
    if (box.isRandomLootBox && !box.MyUnitData->RandomLootBoxGenerated) fillLuckyBox(box);
    box.WaitAndCheckLootable();   // an empty one is gone for good
}

// Figures that only stand there are part of the background: behind everybody who acts.
void placeFigure(Unit& figure) {
    if (figure.OnSummon_Reintergrate_) {
        figure.SetALL_SR();
        figure.Reintergrate_Gradually();
    }
    // Stays 0 if each renderer is tagged NoGR; otherwise the masks take the order just given, for
    // a plain figure 6 in front and 5 behind.
    int order = 0;
    for (Ref<SpriteRenderer> renderer : figure.ALL_SR) {
        if (renderer->object().hasTag("NoGR")) continue;
        renderer->sortingLayer = figure.isZovade ? SortingLayer::Default : SortingLayer::Ground;
        renderer->order = order = figure.isZovade ? guide_order : figure_order;
    }
    for (Ref<SpriteMask> mask : figure.MyMasks) {
        mask->sortingLayer = SortingLayer::Ground;
        mask->frontOrder = order + 1;
        mask->backOrder = order;
    }
    if (figure.Eye1SR) figure.DummyBlinkLoop();
    // Kept in the record so that the name is changed once and not at each activation.
    if (figure.NPC_Name && Translator::instance && !figure.MyUnitData->Already_Translated) {
        figure.MyUnitData->Already_Translated = true;
        figure.ChangeName(figure.NPC_Name);
    }
}

// An AI unit opens the door that keeps it from its enemy, or from safety.
void openDoorInTheWay(Unit& unit) {
    // Looks at the first door that GetDoors returns and no other. Current_Target must be set, as
    // CombatTimerf makes sure.
    const std::vector<Ref<Door>> doors = GameManager::instance->GetDoors(unit.position().xy(), door_reach);
    if (doors.empty()) return;
    Door& door = *doors.front();
    if (!door.Coll_To_Disable || !door.MyDoorData || door.MyDoorData->Locked || door.MyDoorData->Opend || door.Can_Not_Open_By_Ai) return;
    const float here = unit.position().x, there = unit.Current_Target->position().x, between = door.position().x;
    // From x 1 to an enemy at x 3 a door at 2 is opened, one at 0 or exactly at 3 is not. In a
    // tactical retreat the side does not matter.
    if (!unit.Tactical_Retreat && (between <= std::min(here, there) || between >= std::max(here, there))) return;
    door.Open();
    unit.AI_Door_Detected_Far = false;
}

void enterCombat(Unit& unit) {
    UnitData& record = *unit.MyUnitData;
    // Null for everybody but the player, so the checks of screen below also ask who it is.
    const Ref<UIManager> screen = unit.isPlayer ? UIManager::instance : nullptr;
    if (screen) {
        screen->StatusIconParentGO->setOn(false);
        screen->ConstructionButton->setOn(false);
    }
    if (record.isScrambledRobot && record.Team != renegade_team) GameManager::instance->SwitchThisUnitTeam_Perma(&unit, renegade_team);
    if (!unit.CombatChat.empty()) unit.OnEnterCombatChat();
    // Set before Conv_Available_Check and the countdown, so both start from a unit that is already
    // fighting.
    unit.InCombat = true;
    unit.MyAnimator->setFlag("InCombat", true);
    unit.Conv_Available_Check();
    unit.CR_CombatTimer.stop();   // a talk ends a fight without its countdown
    unit.CR_CombatTimer = unit.CombatTimerf();
    if (screen) screen->Update_Players_HP();

    if (unit.On_InCombat_FX) {
        PoolerManager::instance->Summon_FX(unit.On_InCombat_FX, unit.position().xy());
        if (unit.Hydra_Hidden_Body) unit.Hydra_Hidden_Body->setOn(true);
        // No longer a dummy, so a later onActivate does not place it in the background again.
        unit.isDummy = false;
    }
    if (unit.InCombatEnterSound) SoundManager::instance->PlayThis(unit.InCombatEnterSound, unit.position().xy());
    // Happens once: Just_UpRooted is not among the fields that endFightPassives clears.
    if (unit.On_InCombat_FX && !unit.Just_UpRooted) {
        unit.AE_ForceIdle();
        unit.Just_UpRooted = true;
    }
    unit.AllyHPBarCheck();
    unit.UpdateAllyHPBar();

    if (unit.Current_BloodLustBuff && !unit.BloodLusting) unit.AddBuff(unit.Current_BloodLustBuff, &unit);
    // The flag goes up before the bonus and comes down in endFightPassives, which makes it once
    // per fight for this hat and for the outfit below.
    if (wears(unit.Helmat, &SpecialItems::isMafiaHat) && !unit.MafiaHatPassiveTriggered) {
        unit.MafiaHatPassiveTriggered = true;
        unit.Start_MafiaHatPassiveTimer();
    }
    if (wears(unit.Outfit, &SpecialItems::isMafiaOutfit) && !unit.MafiaOutfitPassiveTriggered) {
        unit.MafiaOutfitPassiveTriggered = true;
        unit.AddBuff(BuffManager::instance->MafiaOutfitBonus, &unit);
    }
}

// Sets each argument to the default of its own type: a counter to 0, a flag to false.
template <class... Fields> void clear(Fields&... fields) { ((fields = Fields{}), ...); }

// Passives that work once in a fight may work again.
void endFightPassives(Unit& u) {
    clear(u.AlchDMGStack, u.GB_Stack, u.GB_Applyed_Stack, u.RylandryTriggered, u.GolfClubBonus_Triggered, u.CombatMaceStack,
          u.BigWoodenShieldPassiveTriggered, u.Ignite_Armor_Reduction, u.PickAxeStack, u.Engraver_Stack, u.ControledOnce, u.FrenzyedOnce,
          u.Triggered_33Exp, u.SteelSkullMaskPassive_IsInCooldown, u.MindHunterReset_Triggered, u.OnKillRestoreLHP_Triggered,
          u.DeadPool_Mask_Passive_Triggered, u.Already_Swarm_Feared, u.Already_Ignite_Feared, u.Shield_Lv3_BonusTriggered,
          u.Shield_Lv4_BonusTriggered, u.Alch_TriggeredNum, u.Already_Revived, u.MafiaOutfitPassiveTriggered, u.MafiaHatPassiveTriggered,
          u.CommanderRageTriggered, u.Just_Hacked, u.LastStand_Triggered, u.VeryLastStand_Triggered);
    // A boss keeps his mark, so leaving a fight does not renew it.
    if (u.MyUnitData->MyEnemyClass != EnemyClass::Boss) u.DefianceTriggered = false;
    if (isOnPlayersSide(u)) clear(u.COLZealotPassive_Triggered, u.COLZealotPassive_Already_Triggered);
}

void welcomePeace(const Unit& player) {
    if (const Ref<WHYDEAD> harm = GameManager::instance->MyWHYDEAD_SYSTEM) harm->ResetRecord();
    if (const Ref<SoundManager> sounds = SoundManager::instance; sounds && !player.MyUnitData->PitFighting) {
        sounds->StopCombatBGM();
        sounds->UnpauseSceneBGM();
    }
    const Ref<UIManager> screen = UIManager::instance;
    if (!screen) return;
    screen->StatusIconParentGO->setOn(true);
    if (const Ref<SceneLoader> place = SceneLoader::instance) place->SettlementUnlockCheck();   // the last seconds may be counted on a journey
}

void leaveCombat(Unit& unit) {
    // First, so that the checks below already see a unit at peace.
    unit.InCombat = false;
    if (unit.isPlayer) welcomePeace(unit);
    // A copy, because RemoveBuff may change unit.Buffs while the loop runs over it.
    const std::vector<Shared<Buff_Use>> running = unit.Buffs;
    for (const Shared<Buff_Use>& buff : running)
        if (buff->BuffData->Must_Be_Cleansed_OnOutOfCombat) unit.RemoveBuff(buff);

    endFightPassives(unit);
    unit.AllyHPBarCheck();
    if (unit.Basic_Talk) unit.Conv_Available_Check();
    unit.ChangeState(UnitState::Idle, false);
    // After endFightPassives, which has set Ignite_Armor_Reduction back to its default.
    unit.UpdateArmorStatOnly();
    unit.Can_Hack = true;

    if (unit.Off_InCombat_FX) {
        PoolerManager::instance->Summon_FX(unit.Off_InCombat_FX, unit.position().xy());
        if (unit.Hydra_Hidden_Body) unit.Hydra_Hidden_Body->setOn(false);
        unit.AE_ForceIdle();
    }
    unit.UpdateAllyHPBar();
    unit.OnEnterCombatChatBlocked = false;
}

}  // namespace

void Unit::onActivate() {
    if (OnEnable_Lootable && ItemDataManager::instance) openContainer(*this);
    if (isDummy && !isInfesterRoach) placeFigure(*this);
}

// Switched off it loses the routine that ends its fight, so the fight ends here; in the next one it may say its first line again.
// So does what would have put out his flame or his beam.
void Unit::onDeactivate() {
    InCombat = OnEnterCombatChatBlocked = false;
    if (CurrentFlame) CurrentFlame->Stop();
    // Laser44_Using is emptied before EndLaser runs, so the beam is not ended twice.
    if (Laser44_Using && PoolerManager::instance) std::exchange(Laser44_Using, nullptr)->EndLaser();
}

void Unit::Goto_Combat_State() {
    if (!object().isActive()) return;   // nothing would count down the end of its fight
    // A unit whose attack is a heal joins no fight until its radar shows an enemy.
    if (AI_Attack_Is_Heal && MyRadar->Enemy.empty()) return;
    // Each call starts the calm anew, also in a running fight. It comes before enterCombat because
    // CombatTimerf counts this number down.
    CombatTimer = calm_seconds;
    if (!InCombat) enterCombat(*this);
    else if (isPlayer && EnemyIsNear) Try_Combat_Hunger_Thirst();
    if (Basic_Talk) Conv_Available_Check();
}

Routine Unit::CombatTimerf() {
    while (true) {
        co_await seconds(1);
        // A second with an enemy on the radar leaves the count where it is, it does not refill it.
        // Starting from 4, the fourth empty second brings 0 and with it the look around.
        if (MyRadar->Enemy.empty() && --CombatTimer <= 0) {
            if (GameManager::instance->GetEnemyUnitsInThisArea(position().xy(), unseen_enemy_radius, MyUnitData->Team).empty()) break;
            // From 0 back to 4, so the area is searched again after four more empty seconds.
            CombatTimer += calm_seconds;
            continue;
        }
        // The order counts: units without AI never raise the stack, but a missing target does not
        // stop it. With 3 as the limit the door is looked at on the fourth second that gets here,
        // or in the first later one that finds the unit alive and with a target.
        if (MyAI == AI::None || ++AI_Door_Stack <= looks_at_doors_after || !MyUnitData->Alive || !Current_Target) continue;
        AI_Door_Stack = 0;
        openDoorInTheWay(*this);
    }
    leaveCombat(*this);
}

void Unit::Try_Combat_Hunger_Thirst() {
    if (Combat_HTIsInCooldown) return;
    // Begun before the rolls, so luckless ones use up the cooldown too. Each roll stands alone;
    // both succeed in about 11 of 100 cases.
    Start_Combat_HTIsInCooldownCooldownTimer();
    if (succeeds(effort_chance)) IncreaseHunger(effort);
    if (succeeds(effort_chance)) IncreaseThirst(effort);
}

void Unit::Add_Combat_Fatigue() { AddBuff(BuffManager::instance->ComatFatigue, this); }

void Unit::ResetCoroutine() {
    ItemTimerOn = false;
    CR_ItemTimer.stop();
    CR_BuffTimer.stop();
    CR_AuraTimer.stop();
}

// As a ghost he was on nobody's radar, and his own was blind: it starts anew.
void Unit::DE_Ghostfy() {
    // Reads and clears the mark in one step; for a unit that was no ghost the radar is left alone.
    if (!std::exchange(isGhost, false)) return;
    if (MyRadar) MyRadar->ResetRadar();
}
void Unit::MakeThisUnit_isGhost_True() { isGhost = true; }
void Unit::MakeThisUnitFlagDead() { MyUnitData->Alive = false; }

void Unit::MakeItDead() {
    MakeThisUnitFlagDead();
    object().setOn(false);
}

void Unit::MakeThisUnitHyperSave() {
    MyUnitData->isHyperSave = true;
    // The message says that such a save cannot work without the carbon ID of the unit.
    if (MyUnitData->Carbon_Copy_Unit_ID.empty())
        logWarning("<color=red>경고! 치명적인 에러</color> : 해당 유닛의 카본 아이디가 설정되어있지 않아서 Hyper Save가 불가능함!!! 유닛 : " + name());
}

void Unit::ClearALLFX() {
    // The list is taken away before the loop, so an effect that strikes itself off Attached_FXS on
    // its way back cannot disturb it.
    for (Ref<FX> effect : std::exchange(Attached_FXS, {}))
        if (effect) effect->GoBackToPooler();
}

void Unit::ClearALLProj() {
    for (Ref<Projectile> projectile : std::exchange(Attached_Projectiles, {}))
        if (projectile) projectile->GoBackToPooler(true);
}
