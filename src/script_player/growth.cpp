// How somebody grows who plays a whole life, for scripts:
//
//     grow      spends the points of his new levels, as whoever strikes or shoots does, and those of whoever comes along
#include "items/inventory/inventory_menu.h"
#include "items/item.h"
#include "items/item_data.h"
#include "perks/perk.h"
#include "script_player/gear.h"
#include "script_player/taps.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr int levels_of_a_perk = 5;
using Way = std::vector<const char*>;
// Places are filled strictly in this order, and `perks` works out from the number of points where
// he stands, so changing the order would misplace characters who have already begun.
const Way fighters_way{"BrawlerPlace", "VampirePlace", "SecondHelpingPlace", "GiantBloodPlace", "GiantSlayerPlace", "ReaperPlace"};   // row by row
const Way shooters_way{"SharpShooterPlace", "VampirePlace", "SecondHelpingPlace", "GiantBloodPlace", "GiantSlayerPlace", "ReaperPlace"};
const Way companions_way{"CompanionAttackPlace", "CompanionHealthPlace", "CompanionCalmPlace", "CompanionTemperPlace", "CompanionHunterPlace", "CompanionNursePlace",
                         "CompanionEyePlace", "CompanionSupportPlace"};
constexpr const char* abilities[] = {"ShieldCard", "ThunderCard"};   // two at a time

Taps perks(const Way& way, const UnitData& record) {
    Taps all;
    // Six places of five levels take 30 points; beyond that nothing more is tapped, even if points
    // are left.
    const int invested = record.Perk_Points_Invested, most = static_cast<int>(way.size()) * levels_of_a_perk;
    // With 7 points invested and 4 to spend, points 7 to 9 upgrade the second place, and point 10
    // starts the third, where the button is the one for learning.
    for (int point = invested; point < std::min(invested + record.Current_Perk_Points, most); ++point) {
        all.push_back({way[static_cast<std::size_t>(point / levels_of_a_perk)]});
        all.push_back({point % levels_of_a_perk == 0 ? "Learn_Button" : "Upgrade_Button"});
    }
    return all;
}

ScriptDeed growHimself() {
    const UnitData& record = *thePlayer()->MyUnitData;
    if (record.Current_Perk_Points + record.Current_Attribute_Points == 0) return tapped({});
    // A gun in hand is enough to count as a shooter, even if the script has never declared him a
    // gunman.
    const bool shoots = isGunman() || !thePlayer()->CurrentWeapon->MyItemData->Melee;
    Taps all{{"CharacterButton"}};
    std::ranges::copy(perks(shoots ? shooters_way : fighters_way, record), std::back_inserter(all));
    // Even sums go to constitution, odd ones to the attribute he fights with. From a sum of 31,
    // three points give strength, constitution, strength. Counting what he has already keeps the
    // balance from one level to the next.
    for (int point = 0; point < record.Current_Attribute_Points; ++point)
        all.push_back({(record.Strength + record.Dexterity + record.Constitution + point) % 2 == 0 ? "AddConstitution" : shoots ? "AddDexterity" : "AddStrength"});
    if (record.Current_Attribute_Points > 0) all.push_back({"ApplyButton"});
    all.push_back({"Close"});
    return tapped(std::move(all));
}

ScriptDeed growAbilities() {
    const int points = thePlayer()->MyUnitData->Current_Ability_Points;
    if (points == 0) return tapped({});
    Taps all{{"AbilityButton"}};
    // Goes through both cards for every point and presses what shows, so there are more taps than
    // points.
    for (int point = 0; point < points; ++point)
        for (const char* card : abilities) all.insert(all.end(), {{card}, {"LearnButton", true}, {"ActivateButton", true}, {"UpgradeButton", true}});
    all.push_back({"Close"});
    return tapped(std::move(all));
}

ScriptDeed growCompanion() {
    const Ref<Unit> companion = thePlayer()->Current_Companion;
    if (!companion || companion->MyUnitData->Current_Perk_Points == 0) return tapped({});
    Taps all{{"CompanionButton"}};
    // The card is found by the companion it stands for, and then pressed by whatever name its
    // object bears.
    for (Ref<CompanionDisplayer> card : UIManager::instance->Companion_Panel->allBelow<CompanionDisplayer>())
        if (card->ThisCompanion == companion) all.push_back({card->object().name()});
    all.push_back({"CompanionPerkButton"});
    std::ranges::copy(perks(companions_way, *companion->MyUnitData), std::back_inserter(all));
    all.insert(all.end(), {{"Close"}, {"Close", true}});
    return tapped(std::move(all));
}

ScriptDeed grow(const std::string&, const std::string&) {
    // The menu is opened once for all three steps. Each step either does nothing or closes its own
    // panel, so that the next finds the menu again.
    return inTurn({[] { return tapped({{"Menu_Button"}}); }, growHimself, growAbilities, growCompanion, [] { return tapped({{"Resume"}}); }});
}

const ScriptVerb verbs[] = {{"grow", grow}};

}  // namespace
