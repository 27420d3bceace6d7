/*
 * Turns a unit's attribute points into the shares that its stats are raised or lowered by. Every
 * getter hands one attribute and its own rates to the same three-step sum, and all but Strength
 * give 0 for anyone but the player. Nothing is stored, so a getter follows the points at once.
 */
#include "unit/stats/attributes.h"

#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// What one point is worth: the first ones most.
struct Worth {
    int firstUpTo;
    float first;
    // Counted from zero like firstUpTo, not as the width of the second step: 50 and 100 make two
    // steps of 50 points each.
    int secondUpTo;
    float second, further;
};

// Cuts the points into three parts and pays each at its own rate. 120 points at {50, 0.003, 100,
// 0.002, 0.0015} are 50, 50 and 20, so 0.15 + 0.1 + 0.03 = 0.28. Points below zero give 0, and the
// last rate has no upper end.
float worth(int points, const Worth& rates) {
    const int first = std::clamp(points, 0, rates.firstUpTo), further = std::max(0, points - rates.secondUpTo);
    const int second = std::max(0, points - first - further);
    return rates.first * static_cast<float>(first) + rates.second * static_cast<float>(second) + rates.further * static_cast<float>(further);
}

// Strong arms help everybody; all else counts for the player alone.
float playersWorth(const Unit& unit, int points, const Worth& rates) { return unit.isPlayer ? worth(points, rates) : 0; }

}  // namespace

float Unit::GiveMe_AttributeValue_Strength_PhysicalDMG() {
    return worth(MyUnitData->Strength, {50, 0.003f, 100, 0.002f, 0.0015f});
}
float Unit::GiveMe_AttributeValue_Strength_CritDMG() {
    return playersWorth(*this, MyUnitData->Strength, {50, 0.002f, 100, 0.001f, 0.0005f});
}
float Unit::GiveMe_AttributeValue_Dexterity_AllSpeed() {
    return playersWorth(*this, MyUnitData->Dexterity, {40, 0.0025f, 80, 0.0015f, 0.001f});
}
float Unit::GiveMe_AttributeValue_Dexterity_CritChance() {
    return playersWorth(*this, MyUnitData->Dexterity, {30, 0.002f, 60, 0.001f, 0.0005f});
}
float Unit::GiveMe_AttributeValue_Constitution_HPRatio() {
    return playersWorth(*this, MyUnitData->Constitution, {100, 0.004f, 200, 0.002f, 0.0015f});
}
float Unit::GiveMe_AttributeValue_Constitution_DMGReduction() {
    return playersWorth(*this, MyUnitData->Constitution, {50, 0.001f, 100, 0.0005f, 0.00025f});
}
float Unit::GiveMe_AttributeValue_Inteligence_AbilityDMG() {
    return playersWorth(*this, MyUnitData->Inteligence, {40, 0.004f, 100, 0.003f, 0.002f});
}
float Unit::GiveMe_AttributeValue_Inteligence_ElementalDMG() {
    return playersWorth(*this, MyUnitData->Inteligence, {40, 0.0035f, 100, 0.0025f, 0.002f});
}
float Unit::GiveMe_AttributeValue_Wisdom_ItemQuality() {
    return playersWorth(*this, MyUnitData->Wisdom, {50, 0.005f, 100, 0.0035f, 0.002f});
}
float Unit::GiveMe_AttributeValue_Wisdom_IGNORE() {
    return playersWorth(*this, MyUnitData->Wisdom, {30, 0.002f, 60, 0.001f, 0.0005f});
}
float Unit::GiveMe_AttributeValue_Wisdom_CDR() {
    return playersWorth(*this, MyUnitData->Wisdom, {40, 0.0025f, 80, 0.00125f, 0.000625f});
}
float Unit::GiveMe_AttributeValue_Charisma_CompanionDMG() {
    return playersWorth(*this, MyUnitData->Charisma, {40, 0.01f, 100, 0.0075f, 0.005f});
}
float Unit::GiveMe_AttributeValue_Charisma_CompanionDMGTakenReduction() {
    return playersWorth(*this, MyUnitData->Charisma, {35, 0.005f, 100, 0.0025f, 0.00125f});
}
float Unit::GiveMe_AttributeValue_Charisma_ItemRarity() {
    return playersWorth(*this, MyUnitData->Charisma, {50, 0.01f, 100, 0.005f, 0.0025f});
}
// Asks whose points they are here, since savedByCharisma takes a bare number and can't know.
float Unit::GiveMe_AttributeValue_Charisma_ItemSale() {
    return isPlayer ? savedByCharisma(MyUnitData->Charisma) : 0;
}
// 120 points save 0.25 + 0.125 + 0.025 = 0.4 of a price.
float savedByCharisma(int points) { return worth(points, {50, 0.005f, 100, 0.0025f, 0.00125f}); }
