// The small bar over friends: health, with shield and armour on it.
#include "combat/deeds.h"
#include "engine/widgets/picture.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr Color foe_bar{0.85f, 0.16f, 0.12f};

}  // namespace

// Draws only on a bar that is active; AllyHPBarCheck decides who gets one.
void Unit::UpdateAllyHPBar() {
    if (!Ally_HPBar || !Ally_HPBar->object().isActive()) return;
    const int side = thePlayer()->MyUnitData->Team;
    // All four must fail before the bar goes off: a gladiator or a controlled unit keeps it even
    // on another team than the player's.
    if (!isGladiator && !Controlled && MyUnitData->Team != side && !Gladiating) {
        if (Ally_HPBar_GO) Ally_HPBar_GO->setOn(false);
        return;
    }
    if (Ally_ArmorBar) Ally_ArmorBar->object().setOn(false);
    Ally_HPBar->setFill(MyUnitData->Current_HP / Current_Max_HP);
    if (Gladiator_But_AgainstPlayer) Ally_HPBar->color = foe_bar;

    if (!Ally_ShieldBar) return;
    // The shield is measured against full health, not against a full shield: 50 of shield with 200
    // of health fills a quarter.
    const float shield = shieldOf(*this);
    Ally_ShieldBar->object().setOn(shield > 0);
    if (shield > 0) Ally_ShieldBar->setFill(shield / Current_Max_HP);
}

// Friends show their health: those with the player always, others in a fight.
void Unit::AllyHPBarCheck() {
    if (!Ally_HPBar_GO) return;
    const Ref<Unit> player = thePlayer();
    // This comes first, so that a dead companion is not shown by the tests below.
    if (!MyUnitData->Alive || isPlayer) return Ally_HPBar_GO->setOn(false);

    const bool withPlayer = isCompanion || (Controlled && MyControlMaster == player) || (isDoppel && MyDoppelMaster == player) ||
                            (Master_To_Defend && Master_To_Defend == player);
    if (isGladiator || (withPlayer && !isGhost)) return Ally_HPBar_GO->setOn(true);
    if (MyUnitData->Team != player_team) return Ally_HPBar_GO->setOn(false);
    // A companion that is a ghost gets this far too: out of combat its bar stays as it was, while
    // others lose theirs.
    if (InCombat) Ally_HPBar_GO->setOn(true);
    else if (!isCompanion) Ally_HPBar_GO->setOn(false);
}
