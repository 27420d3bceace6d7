/*
 * Draws what a unit wears or holds onto the sprite renderers of its body. showWeapon, showHelmet
 * and showClothes each start from the gear the unit has now and set the parts over again, and the
 * first two also hide what the last item left behind. What goes back on when gear is taken off
 * lives in the unit: its own clothes in Own_Clothes, the underwear colour in its record.
 * showEmptyHands hides the hands' contents for a while without forgetting them, and showWeapon
 * begins by undoing that.
 */
#include "unit/stats/worn_gear_private.h"

#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/drawing/all.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/color_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/hair_style_manager.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float keeps_own_limb = 55;       // percent: zombies wear what is left of their clothes
constexpr float cloaked_alpha = 0.3f;
constexpr float shield_depth = -0.0007f;   // just before the arm

// Switches the whole object and not just the renderer, so whatever hangs below the part goes with
// it.
void showPart(Ref<SpriteRenderer> part, bool shown) {
    if (part) part->object().setOn(shown);
}
void showAs(Ref<SpriteRenderer> part, Sprite sprite) {
    if (!part) return;
    part->sprite = sprite;
    part->object().setOn(true);
}

// 0 stands for the natural size.
float sizeOr1(float size) { return size == 0 ? 1 : size; }

// The upside-down case mirrors only the height: size 1.2 becomes 1.2, -1.2, 1.2.
void resize(Object* part, float size, bool upsideDown = false) {
    if (part) part->setLocalScale({size, upsideDown ? -size : size, size});
}

// A companion's own cap, and what he came with in his hand, make room for what the player gives him.
void showOwnCap(Unit& unit, bool shown) {
    if (unit.isCompanion) show(unit.object().findBelow("Headgear"), shown);
}
void showOwnThing(Unit& unit, bool shown) {
    if (unit.isCompanion) show(unit.object().findBelow("Held"), shown);
}

// Fire, frost, chains and charge that belong to some weapons.
void showAttachments(Unit& unit, const ItemData& weapon) {
    // The steady fire is only ever put out here, never lit. The launch fire's object is on as long
    // as the weapon is held, with its particles stopped.
    if (!weapon.isFlamethrower) show(unit.Flamethrower_Fire, false);
    show(unit.Flamethrower_Fire_OnLaunch, weapon.isFlamethrower);
    if (weapon.isFlamethrower)
        for (Ref<Particles> fire : {unit.Flamethrower_Fire_OnLaunch_PC, unit.Flamethrower_Fire_OnLaunch_PC2})
            if (fire) fire->stop();
    if (!weapon.isCryonator) {
        show(unit.Cryonator_Fire, false);
        show(unit.Cryonator_Fire_OnLaunch_SUB, false);
    }
    show(unit.Cryonator_Fire_OnLaunch, weapon.isCryonator);
    show(unit.ChainsawComponent, weapon.isChainsaw);
    if (unit.isPlayer && !weapon.LaserWeapon_Can_Be_Charged) show(unit.EnergyWeaponBar, false);
    if (weapon.Dual_Pistol) unit.Dual_Pistol_OnOff = false;
    if (unit.WeaponPivot)
        unit.WeaponPivot->setLocalScale(weapon.CustomSizeEnabled ? Vec3{weapon.CustomSize, 1} : Vec3{1, 1, 1});
}

// Comes after showAttachments, which has already scaled the pivot that the right hand's size has
// to agree with. A weapon for the back empties both hands and touches nothing else.
void showInHand(Unit& unit, const ItemData& weapon) {
    const Ref<SpriteRenderer> right = unit.WeaponSpritreRenderer, left = unit.WeaponSpritreRenderer_Left;
    if (weapon.AttachAtBACK) {
        if (right) right->sprite = {};
        if (left) left->sprite = {};
        return showAs(unit.BACK_SR, weapon.WeaponSprite);
    }
    showPart(unit.BACK_SR, false);
    if (!left) return;   // a body with one hand keeps what its template put there

    const float size = sizeOr1(weapon.CustomScale);
    // A pair of pistols fills both hands whatever isLeftHanded says; any other weapon fills
    // exactly one.
    const bool inLeft = weapon.isLeftHanded || weapon.Dual_Pistol, inRight = !weapon.isLeftHanded || weapon.Dual_Pistol;
    showPart(left, inLeft);
    showPart(right, inRight);
    if (inLeft) {
        left->sprite = weapon.WeaponSprite;
        resize(left->object().parent(), size, true);
    }
    if (inRight && right) {
        right->sprite = weapon.WeaponSprite;
        // With a custom size the pivot has been scaled already, so the hand is left as it is. Two
        // pistols take CustomScale all the same.
        if (!weapon.CustomSizeEnabled || weapon.Dual_Pistol) resize(right->object().parent(), size);
    }
}

// The hair as its style has it under such a helmet. Hair that is no style of the unit's own record is left alone.
void combHair(Unit& unit, Helmat_HairHide_Type covered) {
    if (!HairStyleManager::instance) return;
    const HairStyle2* style = HairStyleManager::instance->FindStyle(unit.MyUnitData->Current_Hair_ID);
    if (!style) return;
    // A reference into the renderer: the assignment at the end changes the hair that is drawn.
    Sprite& shown = unit.Hair->sprite;
    // All three looks must count as the unit's own style, since an earlier helmet may have left
    // one of the alternatives here. With the plain sprite alone, hair once pressed down would
    // never spring back.
    if (shown != style->MySprite && shown != style->MySprite_Alt_OnUpper && shown != style->MySprite_Alt_OnLower) return;
    const Sprite rest = covered == Helmat_HairHide_Type::UpperHalf ? style->MySprite_Alt_OnUpper
                      : covered == Helmat_HairHide_Type::Below     ? style->MySprite_Alt_OnLower
                                                                   : style->MySprite;
    // A style without an alternative for this helmet keeps its plain look.
    shown = rest ? rest : style->MySprite;
}

void showHair(Unit& unit, Helmat_HairHide_Type covered) {
    for (Ref<Object> hider : {unit.HairHider_ALL, unit.HairHider_UpperHalf, unit.HairHider_Below}) show(hider, false);
    if (!unit.Hair) return;
    showPart(unit.Hair, covered != Helmat_HairHide_Type::ALL);
    // An empty sprite must not reach combHair: it would equal a missing alternative there, and a
    // bald head would grow hair.
    if (unit.Hair->sprite) combHair(unit, covered);
}

// The player and his companion have a wish each in the profile; RoachInfested hides the helmet of
// anybody.
bool hidesHelmet(const Unit& unit) {
    const PlayerProfile& wishes = *GameManager::instance->MyPlayerProfile;
    return unit.RoachInfested || (unit.isPlayer && wishes.Hide_Helmat) || (unit.isCompanion && wishes.Hide_Helmat_Companion);
}

// A cloaked unit only has its alpha changed, and a doppel keeps the colour it has. For the rest
// the unit's own helmet colour beats the item's, and an alpha of 0 there means that none was
// chosen.
void colourHelmet(Unit& unit, const ItemData& helmet) {
    Color& color = unit.HatSR->color;
    if (unit.Cloaked) color.a = cloaked_alpha;
    else if (!unit.isDoppel) {
        color = helmet.OV_Color ? helmet.New_OV_Color : Color{};
        if (unit.Custom_Helmat_Color.a > 0) color = unit.Custom_Helmat_Color;
    }
}

// Pairs a renderer of the body with the sprites that an item has for it, as pointers to members,
// so that one loop serves all limbs.
struct Limb {
    Ref<SpriteRenderer> UnitLooks::*renderer;
    Sprite ItemLooks::*sprite, ItemLooks::*female;
};
// The order counts: Own_Clothes is saved and read back in it, and dress may stop partway down the
// list.
constexpr Limb limbs[] = {
    {&UnitLooks::Outfit_Leg1_Sprite, &ItemLooks::Leg1_Sprite, &ItemLooks::Leg1_Sprite_FemaleOV},
    {&UnitLooks::Outfit_Leg2_Sprite, &ItemLooks::Leg2_Sprite, &ItemLooks::Leg2_Sprite_FemaleOV},
    {&UnitLooks::Outfit_Arm1_L_Sprite, &ItemLooks::Arm1_L_Sprite, &ItemLooks::Arm1_L_Sprite_FemaleOV},
    {&UnitLooks::Outfit_Arm1_Sprite, &ItemLooks::Arm1_Sprite, &ItemLooks::Arm1_Sprite_FemaleOV},
    {&UnitLooks::Outfit_Arm2_L_Sprite, &ItemLooks::Arm2_L_Sprite, &ItemLooks::Arm2_L_Sprite_FemaleOV},
    {&UnitLooks::Outfit_Arm2_Sprite, &ItemLooks::Arm2_Sprite, &ItemLooks::Arm2_Sprite_FemaleOV},
};

// Who has no outfit in his bag is drawn in clothes of his own, and wears them again once a given one is taken back.
void keepOwnClothes(Unit& unit) {
    // Saved once, before the first outfit covers them. Without the check for an empty list a
    // second outfit would save the first one as his own clothes.
    if (!unit.NoGear || !unit.Own_Clothes.empty() || !unit.Outfit_BodySR) return;
    unit.Own_Clothes = {unit.Outfit_BodySR->sprite};
    // A missing limb still gets an empty entry, so the list is always the body and then six limbs.
    for (const Limb& limb : limbs) unit.Own_Clothes.push_back(unit.*limb.renderer ? (unit.*limb.renderer)->sprite : Sprite{});
}
void wearOwnClothes(Unit& unit) {
    // Nothing saved means that no outfit has gone over his clothes, so there is nothing to put
    // back.
    if (unit.Own_Clothes.empty()) return;
    auto own = unit.Own_Clothes.begin();
    unit.Outfit_BodySR->sprite = *own;
    for (const Limb& limb : limbs) {
        ++own;
        if (unit.*limb.renderer) (unit.*limb.renderer)->sprite = *own;
    }
}

void dress(Unit& unit, const ItemData& outfit) {
    keepOwnClothes(unit);
    const bool female = unit.MyUnitData->MySex == Sex::Female;
    // undress may have hidden the limbs, so they come back before they get their sprites.
    for (const Limb& limb : limbs) showPart(unit.*limb.renderer, true);
    for (const Limb& limb : limbs) {
        // The roll comes before each limb, and the first success ends the loop: that limb and
        // those after it stay as they were. The first leg changes in 45 of 100 cases, the second
        // in about 20.
        if (unit.Zombie_Give_Random_Outfit && succeeds(keeps_own_limb)) break;
        if (unit.*limb.renderer) (unit.*limb.renderer)->sprite = outfit.*limb.sprite;
    }
    // The first leg speaks for the whole set: an outfit that has a female sprite for it needs one
    // for every limb, or the others are drawn empty.
    if (female && outfit.Leg1_Sprite_FemaleOV)
        for (const Limb& limb : limbs)
            if (unit.*limb.renderer) (unit.*limb.renderer)->sprite = outfit.*limb.female;
    if (!unit.Outfit_BodySR) return;
    unit.Outfit_BodySR->sprite = female ? outfit.Body_Sprite_Female : outfit.Body_Sprite_Male;
    // Takes away the underwear's tint, which undress puts on this same renderer.
    if (!unit.isDoppel && !unit.Cloaked) unit.Outfit_BodySR->color = {};
}

// Everybody keeps the same underwear for life.
void undress(Unit& unit) {
    UnitData& record = *unit.MyUnitData;
    for (const Limb& limb : limbs) showPart(unit.*limb.renderer, false);
    // The colour is drawn once and kept in the record; the flag stops a second draw. Units outside
    // this condition get no tint unless their record has one already.
    if ((unit.isPlayer || unit.MyGRT != GearRequestType::None) && !record.AlreadyDirtyUnderwear && ColorManager::instance) {
        record.DirtyUnderwearColor = Random::pick(ColorManager::instance->DirtyUnderwearColors);
        record.AlreadyDirtyUnderwear = true;
    }
    if (!unit.Outfit_BodySR) return;
    unit.Outfit_BodySR->sprite = record.MySex == Sex::Female ? unit.Default_Outfit_Body_FeMale : unit.Default_Outfit_Body_Male;
    if (record.AlreadyDirtyUnderwear) unit.Outfit_BodySR->color = record.DirtyUnderwearColor;
}

}  // namespace

// Switches the pivot and the left hand's parent, not the hands themselves, so what showInHand
// chose for each hand is still there when the weapon comes up again. Without a weapon, its record
// or an animator nothing changes.
void showEmptyHands(Unit& unit, bool empty) {
    if (!unit.CurrentWeapon || !unit.CurrentWeapon->MyItemData || !unit.MyAnimator) return;
    const ItemData& weapon = *unit.CurrentWeapon->MyItemData;
    if (unit.WeaponPivot) unit.WeaponPivot->setOn(!empty);
    if (unit.ShieldSR) unit.ShieldSR->object().setOn(!empty && unit.Shield);
    if (unit.WeaponSpritreRenderer_Left) unit.WeaponSpritreRenderer_Left->object().parent()->setOn(!empty);
    show(unit.Bow_Animation_Parts, !empty && weapon.MyAnimationType == WeaponAnimationType::Bow);
    // 0 is the animator's number for empty hands; otherwise it gets the weapon's kind.
    unit.MyAnimator->setInteger("WeaponID", empty ? 0 : static_cast<int>(weapon.MyAnimationType));
}

// Needs a player; the companion is optional.
void lowerWeapons(bool lowered) {
    showEmptyHands(*thePlayer(), lowered);
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) showEmptyHands(*companion, lowered);
}

// Call it only for a unit that has a weapon with a record: the check in showEmptyHands covers that
// call alone.
void showWeapon(Unit& unit) {
    showEmptyHands(unit, false);
    const ItemData& weapon = *unit.CurrentWeapon->MyItemData;
    const bool bow = weapon.MyAnimationType == WeaponAnimationType::Bow;
    showAttachments(unit, weapon);
    showInHand(unit, weapon);
    // What he came with shows only while he fights with his basic attack.
    showOwnThing(unit, unit.CurrentWeapon->MyItemData == unit.Basic_Attack_Item);
    show(unit.Bow_Animation_Parts, bow);
    show(unit.CrossBow_Animation_Parts, weapon.isCrossBow);
    if (unit.ShieldSR) {
        // This is the renderer, while showEmptyHands switches the object. The shield is seen only
        // if both are on, so a bow hides it without taking it off.
        unit.ShieldSR->setOn(!bow);
        const Vec3 place = unit.ShieldSR->object().localPosition();
        if (!bow) unit.ShieldSR->object().setLocalPosition({place.x, place.y, shield_depth});
    }
    if (!unit.Current_Launch_FX_Point) return;
    // A fire point on the body wins over the weapon's muzzle. The first is a place in the world,
    // the second one relative to the parent.
    if (unit.Directed_Fire_Point) unit.Current_Launch_FX_Point->setPosition(unit.Directed_Fire_Point->position());
    else unit.Current_Launch_FX_Point->setLocalPosition({weapon.Muzz_Position, 0});
}

// A helmet that is hidden leaves the head as if bare: empty sprite, full hair, the companion's own
// cap. The hat's object stays on.
void showHelmet(Unit& unit) {
    if (!unit.Helmat || !unit.Helmat->MyItemData) {
        if (unit.Hair) unit.Hair->setOn(true);
        showHair(unit, Helmat_HairHide_Type::None);
        showOwnCap(unit, true);
        return showPart(unit.HatSR, false);
    }
    if (!unit.HatSR) return;
    const ItemData& helmet = *unit.Helmat->MyItemData;
    const bool hidden = hidesHelmet(unit);
    showAs(unit.HatSR, hidden ? Sprite{} : helmet.Helmat_Sprite);
    if (!hidden) resize(&unit.HatSR->object(), sizeOr1(helmet.CustomScale_Helamt));
    showHair(unit, hidden ? Helmat_HairHide_Type::None : helmet.Hair_Hide_Option);
    showOwnCap(unit, hidden);
    colourHelmet(unit, helmet);
}

void showClothes(Unit& unit) {
    // A body picked from variants is a whole picture, so neither clothes nor shield are touched.
    if (!unit.Random_Body_Variants.empty() && !unit.Zombie_Give_Random_Outfit) return;
    const bool dressed = unit.Outfit && unit.Outfit->MyItemData;
    // A unit without gear and without an outfit keeps the body of its template.
    if (dressed || !unit.NoGear) unit.SetSexBody();
    if (dressed) dress(unit, *unit.Outfit->MyItemData);
    else if (unit.NoGear) wearOwnClothes(unit);
    else {
        // Leaves before the shield as well.
        if (!unit.Outfit_Leg1_Sprite) return;   // a body that can't wear anything
        undress(unit);
    }

    showPart(unit.ShieldSR, unit.Shield != nullptr);
    if (!unit.Shield || !unit.ShieldSR) return;
    unit.ShieldSR->sprite = unit.Shield->MyItemData->Shield_Sprite;
    resize(&unit.ShieldSR->object(), sizeOr1(unit.Shield->MyItemData->Shield_Sprite_Scale));
}
