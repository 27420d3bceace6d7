// ColorManager: the colours that the game's texts, bars, bodies and screens share. Their values are data.
#pragma once
#include "engine/engine.h"

struct TextColors {
    // rarity, and what an item's description is written in
    Color Rare_Color, Epic_Color, Unique_Color, Legendary_Color, Artifact_Color;
    Color NormalItemNameColor, ExtraStatColor, ExtraStatColor_XTB, UpgradeDetailColor, DocumentColor, DocumentColor_Grey;
    Color PrefixColor, PrefixColor_weak, LightBlue, DeBuffColor;

    // condition of gear
    Color Unstable_Color, Damaged_Color, Normal_Color, Fine_Color, Perfect_Color;

    // damage and healing
    Color Physical_DMG_Color, Elemental_DMG_Color, True_DMG_Color, HealColor, DMG_Color, Player_DMG_Color;

    // who somebody is
    Color PlayerColor, AllyColor, EliteColor, BossColor;

    // gains
    Color ScrapGainColor, Money_Color, LightGreen, VirusDescColor;
};

struct ScreenColors {
    Color Selected_Color, ButtonNormalColor, SortButtonSelectColor, EmptyColor, CooldownDisplayColor, PCMPerkButtonNormal;
    Color HPBar_Normal, Unstable_Color_V2;   // the player's health bar, and the same when he is in danger
    Color Inv_Good, Inv_Normal, Inv_Bad;

    // the ability screen
    Color AbilityPerkButtonNormalColor, AbilityPerkButtonSelectedColor, AbilityNotYetLearned;
    Color AbilityPerkIconNormalColor, AbilityPerkIconLearnedColor;
    Color AbilityPerkIconBackgroundButtonNormalColor, AbilityPerkIconBackgroundButtonActivatedColor;
};

// Saved characters keep the place of their colours in these lists.
struct BodyColors {
    std::vector<Color> SkinColors, HairColors, EyeColors;
    std::vector<Color> HairColors_NO_Dye;      // what people are born with
    std::vector<Color> DirtyUnderwearColors, Hydra_Colors;
    Color InfestedEyeball, NecroColor;
};

struct WorldColors {
    Color Zovade_Normal1, Zovade_Normal2, Zovade_Angry_1, Zovade_Angry_2;   // the light of the hologram projector
    Color LaserWeaponCharged_Medium, LaserWeaponCharged_High, Purple;
    Color BulletDrop_Normal, BulletDrop_Shotgun;

    // kept, and used by nothing
    Vec3 NormalBulletPreset, ShotgunBulletPreset;
};

class ColorManager : public Behaviour, public TextColors, public ScreenColors, public BodyColors, public WorldColors {
public:
    static inline Ref<ColorManager> instance;

    void onStart() override;
};
