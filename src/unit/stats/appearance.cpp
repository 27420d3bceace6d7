// Who a person is at first sight: body, skin, hair, eyes and name, and the two perks that a new character starts with.
#include "combat/orvik_chance_maker.h"
#include "core/string_data.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/hair_style_manager.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

// Puts the looks kept in a unit's record onto its sprites, and rolls new looks for it. The
// Randomize methods write their choice into MyUnitData and then show it, mostly through the same
// methods that show a loaded record, so the save and the screen agree. Sex must be rolled before
// hair and eyes, whose choices depend on it. The starting perks live in two slots, from which
// ApplyInitialPerks rebuilds their part of Perks_Use.
constexpr Color nothing{0, 0, 0, 0}, black{0, 0, 0};
constexpr float back_darker = 0.1f;      // the far arm and leg lie in the shade

constexpr float male_chance = 50, female_lash_chance = 50, lash_chance = 20;   // percent
constexpr float smallest_eyes = 0.4f, largest_eyes = 1, eyes_of_a_new_player = 0.85f;

// Takes 0.1 off each colour and leaves alpha alone: 0.8, 0.6, 0.5 becomes 0.7, 0.5, 0.4.
Color shade(Color c) { return {c.r - back_darker, c.g - back_darker, c.b - back_darker, c.a}; }

// Without a ColorManager in the scene the unit's own CM is used, which must then be set.
const ColorManager& paletteOf(const Unit& unit) { return ColorManager::instance ? *ColorManager::instance : *unit.CM; }

// A save may name a place beyond the palette: it was damaged, or the palette has become shorter.
Color colorAt(const std::vector<Color>& palette, int place) {
    // In a palette of 8, place 12 gives the last colour, 7, and -1 gives the first. An empty
    // palette still asks for place 0, and at() throws instead of reading beyond the end.
    return palette.at(static_cast<std::size_t>(std::clamp(place, 0, std::max(0, static_cast<int>(palette.size()) - 1))));
}

int randomPlace(const std::vector<Color>& palette) { return Random::below(static_cast<int>(palette.size())); }

bool isInitial(const Shared<Perk_Use>& perk) { return perk->Perk_Data && perk->Perk_Data->isInitialPerk; }

}  // namespace

void Unit::CustomDesign_SetHair() {
    if (!Current_Hair) return;
    Hair->sprite = Current_Hair;
    MyUnitData->Current_Hair_ID = Current_Hair.name();
}

void Unit::CustomDesign_SetHairColor() { ChangeHairColor_Via_Color(MyUnitData->HairColor); }

void Unit::CustomDesign_SetSkinColor() {
    // A fully transparent black counts as no choice, and the body keeps the colour it has.
    if (MyUnitData->SkinColor != nothing) ChangeSkinTone_Via_Color(MyUnitData->SkinColor);
}

void Unit::ChangeHairColor_Via_Color(Color ThisColor) {
    if (Hair) Hair->color = ThisColor;
}

void Unit::ChangeHairColor_Via_ID(int ID) {
    // Stored as given; only the look into the palette is clamped, so a place that is too high
    // stays in the record.
    MyUnitData->MyHairColorID = ID;
    const ColorManager& palette = paletteOf(*this);
    if (Hair) Hair->color = colorAt(No_Dye ? palette.HairColors_NO_Dye : palette.HairColors, ID);
}

void Unit::Load_HairColor() {
    // Dummies keep the hair of their template unless they are decoration.
    if (!isDummy || isDecoUnit) ChangeHairColor_Via_ID(MyUnitData->MyHairColorID);
}

void Unit::ChangeSkinTone_Via_Color(Color ColorToUse2) {
    if (!isHuman) return;
    for (Ref<SpriteRenderer> skin : Skin_SRz) skin->color = ColorToUse2;
    for (Ref<SpriteRenderer> skin : Skin_SRz_BACK) skin->color = shade(ColorToUse2);
}

void Unit::ChangeSkinTone_Via_ID(int ID) {
    if (isHuman) ChangeSkinTone_Via_Color(colorAt(paletteOf(*this).SkinColors, ID));
}

void Unit::ChangeSkinTone(float N) {
    const Color grey{N, N, N};
    // Each part keeps its own alpha, unlike in ChangeSkinTone_Via_Color, which puts the given one
    // on all. With N at 0.5 the front is 0.5 and the back 0.4.
    for (Ref<SpriteRenderer> skin : Skin_SRz) skin->color = grey.withAlpha(skin->color.a);
    for (Ref<SpriteRenderer> skin : Skin_SRz_BACK) skin->color = shade(grey).withAlpha(skin->color.a);
}

void Unit::SetEye() {
    if (!isHuman || !Eye1SR || !Eye2SR) return;
    for (Ref<Object> sizer : {Eye_Sizer1, Eye_Sizer2}) {
        const Vec3 scale = sizer->localScale();
        // Only the height changes, so smaller eyes are narrowed and not shrunk.
        sizer->setLocalScale({scale.x, MyUnitData->EyeSize, scale.z});
    }
    // An unset colour has alpha 0 and would make the eyes invisible. The black goes into the
    // record as well.
    if (MyUnitData->EyeColor == nothing) MyUnitData->EyeColor = black;
    Eye1SR->color = Eye2SR->color = MyUnitData->EyeColor;
    for (Ref<Object> lash : {ExtraEyelash1, ExtraEyelash2})
        if (lash) lash->setOn(MyUnitData->ExtraEyelash);
}

void Unit::SetSexBody() {
    // Bodies with random variants keep the one they have, and without a sex there is nothing to
    // choose by.
    if (!BodySR || !Random_Body_Variants.empty() || MyUnitData->MySex == Sex::None) return;
    BodySR->sprite = MyUnitData->MySex == Sex::Female ? Default_Body_FeMale : Default_Body_Male;
}

void Unit::RandomizeSex() {
    bool male = succeeds(male_chance);
    if (Always_MALE) male = true;
    // Asked last, so it wins if both flags are set.
    if (Always_FEMALE) male = false;
    MyUnitData->MySex = male ? Sex::Male : Sex::Female;
    SetSexBody();
}

void Unit::RandomizeSkinTone() {
    if (Can_Not_Use_Gear) return;
    MyUnitData->MySkinToneID = randomPlace(paletteOf(*this).SkinColors);
    ChangeSkinTone_Via_ID(MyUnitData->MySkinToneID);
}

void Unit::RandomizeHairStyle() {
    const HairStyleManager& styles = *HairStyleManager::instance;
    // A copy, since the next lines strike styles out and the manager's list has to stay whole for
    // others.
    std::vector<Sprite> fitting = styles.HairSprites;
    if (MyUnitData->MySex != Sex::Male)
        std::erase_if(fitting, [&](Sprite hair) { return contains(styles.Male_Exclusive_HairStyle, hair); });
    // Leaves before the colour is rolled, so the record keeps its old hair in full.
    if (!Hair || fitting.empty()) return;
    Hair->sprite = Random::pick(fitting);
    MyUnitData->Current_Hair_ID = Hair->sprite.name();
    RandomizeHairColor();
}

void Unit::RandomizeHairColor() {
    const ColorManager& palette = paletteOf(*this);
    ChangeHairColor_Via_ID(randomPlace(No_Dye ? palette.HairColors_NO_Dye : palette.HairColors));
    // A save can't read it off the hair of somebody who wears a hat.
    if (Hair) MyUnitData->HairColor = Hair->color;
}

void Unit::RandomizeEye() {
    UnitData& record = *MyUnitData;
    record.EyeSize = Random::real(smallest_eyes, largest_eyes);
    // The fixed size of 0.85 replaces the roll just once, as FirstCC is used up here; the player's
    // later rolls lie between 0.4 and 1.
    if (isPlayer && FirstCC) {
        FirstCC = false;
        record.EyeSize = eyes_of_a_new_player;
    }
    const std::vector<Color>& colors = paletteOf(*this).EyeColors;
    record.EyeColorIndex = randomPlace(colors);
    record.EyeColor = colors.at(static_cast<std::size_t>(record.EyeColorIndex));
    const float chance = record.MySex == Sex::Female ? female_lash_chance : lash_chance;
    // Oblivious and infested units never get lashes, in keeping with ShowVariant, which hides
    // those of the infested.
    record.ExtraEyelash = !Oblivious && !RoachInfested && succeeds(chance);
    SetEye();
}

void Unit::ChangeName(Ref<StringData> NewName) { MyUnitData->UnitName = NewName->Give_Me_Translation(); }

// Fills the slots in the order of Perks_Use. A slot for which no perk is found keeps what it held.
void Unit::FindMyInitialPerks() {
    auto found = std::ranges::find_if(Perks_Use, isInitial);
    if (found == Perks_Use.end()) return;
    Initial_Perk1 = *found;
    found = std::find_if(found + 1, Perks_Use.end(), isInitial);
    if (found != Perks_Use.end()) Initial_Perk2 = *found;
}

void Unit::Remove_ALL_Initial_Perks() { std::erase_if(Perks_Use, isInitial); }

void Unit::Randomize_Initial_Perk() {
    // Drawn from a copy, and each choice is struck out, so the two perks come from different
    // entries.
    std::vector<Ref<Perk>> offered = PerkManager::instance->Initial_Perks;
    if (offered.size() < 2) return logWarning("PerkManager.Initial_Perks: a new character chooses two of them");
    for (Shared<Perk_Use>* slot : {&Initial_Perk1, &Initial_Perk2}) {
        const auto chosen = offered.begin() + Random::below(static_cast<int>(offered.size()));
        *slot = makeShared<Perk_Use>(Perk_Use{.Perk_Data = *chosen, .Perk_Level = 1});
        // Has to follow the filling of the slot, because erasing makes the iterator invalid.
        offered.erase(chosen);
    }
    ApplyInitialPerks();
}

// The old ones go first, so calling it twice doubles nothing. The slots must be filled before:
// with both empty, the unit just loses its starting perks.
void Unit::ApplyInitialPerks() {
    Remove_ALL_Initial_Perks();
    for (const Shared<Perk_Use>& perk : {Initial_Perk1, Initial_Perk2})
        if (perk) Perks_Use.push_back(perk);
}
