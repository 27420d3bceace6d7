// Why the player fell, behind the skull on the death screen.
#include "ui/dialogue/death_recap.h"

#include "combat/combat_enums.h"
#include "combat/orvik_color_packer.h"
#include "core/string_data.h"
#include "engine/numbers/text.h"
#include "engine/widgets/label.h"
#include "ui/audio/sound_manager.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Sums up reported damage by kind and turns the sums into text when the record is shown. The
// reports only store; the killer's name and rank, the colours and the percentages are worked out
// in DisplayRecord from what the fields hold at that moment. The sums run on until ResetRecord
// clears them, so without that call one record would flow into the next.
std::string nameWithRank(const WHYDEAD& recap, const Unit& killer) {
    const ColorManager& colours = *ColorManager::instance;
    const auto ranked = [&](Ref<StringData> rank, Color color) { return coloured(killer.MyUnitData->UnitName + "(" + rank->Give_Me_Translation() + ")", color); };
    switch (killer.MyUnitData->MyEnemyClass) {
        case EnemyClass::Elite: return ranked(recap.Elite, colours.EliteColor);
        case EnemyClass::Boss: return ranked(recap.Boss, colours.BossColor);
        default: return coloured(killer.MyUnitData->UnitName, {1, 1, 1});
    }
}

std::string withNumber(Ref<StringData> format, float amount) {
    std::string line = format->Give_Me_Translation();
    replaceAll(line, "[N]", std::to_string(Numbers::cut(amount)));
    return line;
}

}  // namespace

// The total grows with a kind that has no sum of its own too, so the three shares may come to less
// than 100%.
void WHYDEAD::ReportDMGTaken(DamageType DT, float Amount, Ref<Unit>) {
    ALL_DMG_TAKEN += Amount;
    switch (DT) {
        case DamageType::Physical: PhysicalDMGTaken += Amount; break;
        case DamageType::Elemental: ElementalDMGTaken += Amount; break;
        case DamageType::True: TrueDMGTaken += Amount; break;
        default: break;
    }
}

void WHYDEAD::ReportDMGDealt(float Amount) { DMGDealt += Amount; }
void WHYDEAD::ReportKill(Ref<Unit> ThisUnit) { Killer = ThisUnit; }

void WHYDEAD::ResetRecord() {
    Current_Most_DMG_Ratio = DMGDealt = PhysicalDMGTaken = ElementalDMGTaken = TrueDMGTaken = ALL_DMG_TAKEN = 0;
    Killer = nullptr;
    for (Ref<Label> line : {WHO_KILLED_ME, DMG_TAKEN, DMG_DEALT})   // the next death keeps its reason until somebody asks
        if (line) line->setText({});
}

void WHYDEAD::DisplayRecord() {
    SoundManager::instance->Play_SkullSound();
    // Without a killer, or with a dummy as one, the line is hidden and the rest is still told.
    const bool isKnown = Killer && !Killer->isDummy;
    WHO_KILLED_ME->object().setOn(isKnown);
    if (isKnown) {
        std::string line = WhoKilledFormat->Give_Me_Translation();
        replaceAll(line, "[NAME]", nameWithRank(*this, *Killer));
        WHO_KILLED_ME->setText(line);
    }

    const ColorManager& colours = *ColorManager::instance;
    const struct {
        float taken;
        Ref<StringData> word;
        Color color;
    } kinds[] = {{PhysicalDMGTaken, Physical, colours.Physical_DMG_Color},
                 {ElementalDMGTaken, Elemental, colours.Elemental_DMG_Color},
                 {TrueDMGTaken, True, colours.True_DMG_Color}};
    std::string shares;
    for (const auto& kind : kinds) {
        if (kind.taken <= 0) continue;
        // A kind at or below zero was skipped, so with no negative amounts reported the total is
        // above zero here. With 30 physical and 10 elemental the shares are 0.75 and 0.25, shown
        // as 75% and 25%. Each is rounded by itself: three equal kinds show 33% each, 99%
        // together.
        const float share = kind.taken / ALL_DMG_TAKEN;
        Current_Most_DMG_Ratio = std::max(Current_Most_DMG_Ratio, share);
        if (!shares.empty()) shares += " / ";
        shares += coloured(kind.word->Give_Me_Translation() + " " + std::to_string(Numbers::nearestEven(share * 100)) + "%", kind.color);
    }
    std::string taken = withNumber(DMGTakenFormat, ALL_DMG_TAKEN);
    // If no kind did damage, shares is empty and the mark simply vanishes from the line.
    replaceAll(taken, "[C]", shares);
    DMG_TAKEN->setText(taken);
    DMG_DEALT->setText(withNumber(DMGDealtFormat, DMGDealt));
}
