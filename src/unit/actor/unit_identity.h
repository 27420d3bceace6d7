// What a unit is: its kind, and the trades and traits that perks, scripts and the editor give it.
#pragma once
#include "engine/engine.h"

struct UnitIdentity {
    // how it takes part in the scene
    bool isDummy = false;       // a placed figure that doesn't fight
    bool isDecoUnit = false;    // part of the scenery
    bool isEseential = false;   // death only knocks it down
    bool isCompanion = false, isMercenary = false, isSummonedUnit = false, isDoppel = false, isServant = false, isNemesis = false,
        iM_Not_Nemesis = false;
    bool isPlayerStash = false;   // the box that all of the player's games share
    bool isMerchant = false, isSteve = false, isGladiator = false, Gladiating = false, isPitUnit = false;

    // people and their trades
    bool isHuman = false, isMedic = false, isHacker = false, isEngineer = false, isTinker = false, isTheif = false, isBandit = false,
         isMarauder = false, isDiplomat = false, isCreator = false, isCollector = false, isGenius = false, isGunNut = false,
         isPerfectionist = false, isKamikaze = false, isCombackKing = false, isCannibal = false, isReaper = false, isMartyr = false,
         isArcherMilitia = false;

    // beasts, machines and worse
    bool isCaveDweller = false, isRobot = false, isBeast = false, isZovade = false, isSpookyGhost = false, isTentacle = false,
        isScorpion = false, isZombie = false, isVirusCreture = false, isWolf = false, isShieldGenerator = false,
        isFlyingUnit = false, isPlant = false, isCockQueen = false, isNG = false, isBulgogiBurger = false, isTyranus = false,
        isTyranusTentacle = false, isInfesterRoach = false, isRadioactive = false, isRunner = false, isCockaroach = false,
        isHydra = false, isBossImmolation = false;

    // kept, and used by nothing
    bool isHealer = false;
};
