/*
 * Takes the fee and leads the player through one pit round after another until he leaves with his
 * purse. MoneyCheck or MoneyCheckV2 settles whether the companion fights, LetTheGameBegin takes
 * the water, GameBegins moves everybody and places the enemies, and Fight lets them loose.
 * EndGameCheck then watches until they are dead and EndGame counts the win. From there
 * ReallyContinue goes back to GameBegins without a new fee, while ReallyOut pays through Outf.
 * CurrentPitLevel lives in the player's record and outlasts a visit; WinCount measures the present
 * visit and goes back to zero on the way out.
 */
#include "story/arenas/pit_fight.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/sound/sound_source.h"
#include "story/arenas/contestants.h"
#include "story/arenas/crowd.h"
#include "story/helpers/common_steps.h"
#include "story/scenes/scrap_town.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/controller.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <cmath>

namespace {

constexpr float fee = 1000, fee_for_two = 2000;   // water
constexpr int purse_of_a_round = 500;
constexpr int champions_round = 50;
constexpr float champions_share = 0.1f;            // of damage and attack speed, for good

constexpr float sturdier = 0.5f;                   // every enemy, in health
constexpr float harder_for_two = 1.25f;            // levels
constexpr float elbow_room = 0.1f;

constexpr double between_looks = 2, seconds_before_the_verdict = 2;

// The first stands in every round, the others come later, or at once against two. From some round on they are elites, then bosses.
struct Place {
    int from, eliteFrom, bossFrom;
};
// Alone, round 1 brings one enemy, round 3 two, round 20 three and round 30 all four. The later a
// place is filled, the sooner it turns into a boss: in round 50 the fourth is one, while the other
// three are still elites.
constexpr Place places[] = {{0, 5, 80}, {3, 10, 70}, {20, 30, 60}, {30, 40, 50}};

bool comes(int place, int round, bool againstTwo) { return round >= places[place].from || (place == 1 && againstTwo); }

// At player level 20, round 10 gives level 30 alone and 38 against two, since 30 * 1.25 = 37.5 is
// rounded up. A negative round counts as one level above the player.
int levelIn(int round, bool againstTwo) {
    const int own = playersRecord().Level;
    const int level = round < 0 ? own + 1 : own + round;
    return againstTwo ? static_cast<int>(std::ceil(static_cast<float>(level) * harder_for_two)) : level;
}

void put(Unit& unit, Ref<Object> point, const char* direction) {
    unit.MoveUnitToThisTransform(point);
    unit.LookAt(direction);
}

// Up there nothing that the game knows of bears him: his shadow would fall into the ring.
void showShadow(const Unit& unit, bool on) {
    if (const Ref<Object> shadow = unit.object().findBelow("Shadow")) shadow->setOn(on);
}

// The shares are added to the unit's lasting record, so each further call would add another 0.1.
// UpdateStat has to follow the change of the ratios.
void becomeChampion(Unit& unit) {
    unit.MyUnitData->Origin_DMG_Ratio += champions_share;
    unit.MyUnitData->Origin_Bonus_AttackSpeed += champions_share;
    unit.UpdateStat();
}

}  // namespace

// --- the way in

void PitScript::MoneyCheck() {
    // Exactly the fee is enough. Nothing is taken yet: that waits for LetTheGameBegin, which picks
    // the price by the WithCompanion set here.
    if (playersRecord().Current_Water < fee) return NoMoneyConv->StartThisConv();
    WithCompanion = false;
    GameStartConv->StartThisConv();
}

// Money is asked for before the companion, so whoever lacks both hears about the money. A refusal
// leaves WithCompanion as it was.
void PitScript::MoneyCheckV2() {
    if (playersRecord().Current_Water < fee_for_two) return NoMoneyConv->StartThisConv();
    if (!companion()) return NoCompConv->StartThisConv();
    WithCompanion = true;
    GameStartConv->StartThisConv();
}

void PitScript::LetTheGameBegin() {
    // A record that has never seen the pit holds 0, and rounds count from 1. Any other value
    // stays, so a later visit goes on at the round reached before.
    if (playersRecord().CurrentPitLevel == 0) playersRecord().CurrentPitLevel = 1;
    thePlayer()->ReduceWater(WithCompanion ? fee_for_two : fee, true);
    SoundManager::instance->PlayWaterSound();
    CurrentPitEnemies.clear();
    GameBegins();
}

// --- a round

// Whoever talked to him about a fight in the middle of one would pay twice.
void PitScript::KeepMasterBusy(bool busy) {
    // GameBegins calls this again for each further round, when Basic_Talk is already empty.
    // Without the test the second call would overwrite the kept talk with null, and the master
    // would never get it back.
    if (busy && PitMaster->Basic_Talk) MastersTalk = std::exchange(PitMaster->Basic_Talk, nullptr);
    else if (!busy) PitMaster->Basic_Talk = MastersTalk;
    PitMaster->Conv_Available_Check();
}

// Nobody outside the pit has a part in it.
std::vector<Ref<Unit>> PitScript::Everybody() const {
    // A copy, so that the additions don't end up in the scene loader's own list. The companion may
    // be null, which is why the nulls are swept out last.
    std::vector<Ref<Unit>> present = SceneLoader::instance->Active_Units;
    if (GSU) present.insert(present.end(), GSU->GSUUnits.begin(), GSU->GSUUnits.end());
    present.push_back(companion());
    std::erase(present, nullptr);
    return present;
}

// Runs at the start of every round, not just the first. The player is held from here until Fight
// lets him go, and the conversation at the end stands between the two.
Routine PitScript::GameBegins() {
    SoundManager& sounds = *SoundManager::instance;
    holdPlayer();
    playersRecord().PitFighting = true;
    // The enemies don't exist yet at this point, so CreatePitEnemy has to make ghosts of them
    // itself.
    for (Ref<Unit> unit : Everybody()) unit->isGhost = true;
    KeepMasterBusy(true);
    co_await seconds(1);
    LoadingScreen::Instance->FadeOut();
    co_await seconds(2);
    LoadingScreen::Instance->FadeIn();
    sounds.ChangeCombatBGM(PitFightSongs);
    sounds.PlayCombatBGM();
    put(*thePlayer(), PitPosition1, "RIGHT");
    if (WithCompanion && companion()) put(*companion(), PitPosition1a, "RIGHT");
    CreatePitEnemy();
    PitMaster->MoveUnitToThisTransform(PitMasterPosition);
    showShadow(*PitMaster, false);
    co_await seconds(2);
    Controller::instance->EnableTouch();
    LetsGetStartConv->StartThisConv();
    letThem(Crowds, "Cheer");
}

// Fills CurrentPitEnemies anew from the round in the player's record. The enemies stay ghosts on
// the player's team until Fight wakes them and turns them hostile.
void PitScript::CreatePitEnemy() {
    GameManager& game = *GameManager::instance;
    CurrentPitEnemies.clear();
    const int round = playersRecord().CurrentPitLevel;
    Vec2 place = PitPosition2->position().xy();
    for (int i = 0; i < static_cast<int>(std::size(places)); ++i) {
        if (!comes(i, round, WithCompanion)) continue;
        // The shifts add up, as each enemy starts from the place of the one before. With the extra
        // shift after the first, the second stands at most 0.3 from PitPosition2 along x, and the
        // fourth at most 0.5.
        place.x += Random::real(-elbow_room, elbow_room);
        const Ref<Unit> enemy = game.SummonUnit(i == 0 ? PitEnemy_Type1 : Random::pick(PitEnemy_Type2), place, nullptr);
        if (!enemy) continue;
        enemy->isGhost = enemy->isPitUnit = enemy->OnlyNormal = enemy->NO_LOOT = enemy->AI_MET_PLAYER_ = enemy->Immune_Control = true;
        enemy->EXP_OnDeath = 0;
        UnitData& record = *enemy->MyUnitData;
        if (round >= places[i].eliteFrom) record.MyEnemyClass = EnemyClass::Elite;
        // Has to come after the elite test, because a round high enough for a boss passes both and
        // the last assignment counts.
        if (round >= places[i].bossFrom) record.MyEnemyClass = EnemyClass::Boss;
        record.Origin_HP_Ratio += sturdier;
        record.Level = levelIn(round, WithCompanion);
        enemy->LookAtThisUnit(thePlayer());
        CurrentPitEnemies.push_back(enemy);
        if (i == 0) place.x += Random::real(-elbow_room, elbow_room);   // the first has more room than the others
    }
    for (Ref<Unit> enemy : CurrentPitEnemies) game.SwitchThisUnitTeam_Perma(enemy, player_team);   // until the bell
}

void PitScript::Fight() {
    PlayCheerSound();
    thePlayer()->Goto_Combat_State();
    thePlayer()->DE_Ghostfy();
    letPlayerGo();
    // EndGameCheck tests this flag before its first wait. Were it raised later, the loop would be
    // skipped and the round counted as won at once.
    Fighting = true;
    EndGameCheck();
    // Goes through a copy, so that a change to CurrentPitEnemies during the switch of teams can't
    // upset the loop.
    for (Ref<Unit> enemy : std::vector(CurrentPitEnemies)) {
        if (!enemy) continue;
        enemy->DE_Ghostfy();
        GameManager::instance->SwitchThisUnitTeam_Perma(enemy, hostile_team);
    }
    if (WithCompanion && companion()) companion()->DE_Ghostfy();
    UIManager::instance->EnableRoundMessage(playersRecord().CurrentPitLevel);
}

// Looks every two seconds, so a victory may be noticed up to two seconds late. Both ways out of
// the loop lead to EndGame: whoever lowers Fighting elsewhere ends the round as a win.
Routine PitScript::EndGameCheck() {
    while (Fighting) {
        co_await seconds(between_looks);
        for (Ref<Unit> spectator : Crowds) {
            if (!spectator) continue;
            spectator->LookAtThisUnit(thePlayer());
            if (flipCoin()) changesItsMind(*spectator);
        }
        if (!GameManager::instance->ALL_Dead_Check(CurrentPitEnemies)) continue;
        PlayCheerSound();
        break;
    }
    EndGame();
}

void PitScript::EndGame() {
    ++playersRecord().CurrentPitLevel;
    ++WinCount;
    Fighting = false;
    // The round has already been raised, so winning round 50 leaves 51 here. The test is for
    // equality, so round 51 and later ones don't crown him again.
    const bool isChampion = playersRecord().CurrentPitLevel == champions_round + 1;
    if (isChampion) Player_Is_Champion = true;
    talkWhenQuiet(*this, isChampion ? VictorConv_50 : VictorConv, seconds_before_the_verdict);
}

// --- on, or out

void PitScript::ContinueFight() {
    PlayCheerSound();
    GLORY->StartThisConv();
}

// The fee was for the whole visit. WithCompanion and WinCount stay as they are, so the next win
// adds to the same purse.
void PitScript::ReallyContinue() { GameBegins(); }

void PitScript::Out() {
    COWARD->StartThisConv();
    SoundManager::instance->PlayBooSound();
    SoundManager::instance->RevertCombatBGM();
    playersRecord().PitFighting = false;
}

void PitScript::ReallyOut() {
    // The level is the next round to be fought: at 50 that round is still unwon and the crowd
    // boos, at 51 it is won and the boos stay away.
    if (playersRecord().CurrentPitLevel <= champions_round) SoundManager::instance->PlayBooSound();
    Outf();
}

Routine PitScript::Outf() {
    SoundManager& sounds = *SoundManager::instance;
    playersRecord().PitFighting = true;   // nobody saves and leaves before he has his purse
    holdPlayer();
    co_await seconds(1);
    LoadingScreen::Instance->FadeOut();
    co_await seconds(2);
    sounds.PlayWaterSound();
    // Must come before WinCount is cleared below. Three wins pay 1500; two make good the fee for
    // one, four the fee for two.
    thePlayer()->GainWater(static_cast<float>(GiveMeCurrentReward()), true);
    thePlayer()->MoveUnitToThisTransform(OutPosition);
    put(*PitMaster, PitMasterPosition_Origin, "LEFT");
    showShadow(*PitMaster, true);
    if (WithCompanion && companion()) standBeside(*companion(), *thePlayer());
    for (Ref<Unit> unit : Everybody())
        if (!unit->MyUnitData->PermaGhost) unit->DE_Ghostfy();   // whoever only watches would be shot from the betting ring, and no bet would end
    KeepMasterBusy(false);
    letThem(Crowds, "");
    WinCount = 0;
    LoadingScreen::Instance->FadeIn();
    letPlayerGo();
    // The exchange takes the title down as it is read, so a later exit doesn't hand out the bonus
    // again.
    if (std::exchange(Player_Is_Champion, false)) WaitAndReward50();
    sounds.RevertCombatBGM();
    sounds.CombatBGM_Player->stop();
    sounds.UnpauseSceneBGM();
    playersRecord().PitFighting = false;
}

void PitScript::ChampionCheck() {
    // Holds on every later visit too, as the level in the record never falls here.
    if (playersRecord().CurrentPitLevel > champions_round) ChampionTalk->StartThisConv();
}

Routine PitScript::WaitAndReward50() {
    // A local of the routine, so it lives through the wait and until both have their bonus.
    const FlagUp due(GameManager::instance->EffectIsDue);   // it is given once
    co_await seconds(2);
    UIManager::instance->ShowPopupMessage(SD_50_Bonus->Give_Me_Translation(), Holy);
    becomeChampion(*thePlayer());
    if (WithCompanion && companion()) becomeChampion(*companion());
}

void PitScript::PlayCheerSound() { SoundManager::instance->PlayCheerSound(); }
int PitScript::GiveMeCurrentReward() { return WinCount * purse_of_a_round; }
