// What a unit is drawn with: renderers, parts, marks, lights and the effects that belong to its body.
#pragma once
#include "engine/engine.h"

class ColorManager;
class FX;
class Item;
class SelfRot;

struct UnitLooks {
    std::vector<Ref<SpriteRenderer>> ALL_SR;   // every renderer but those tagged "No_Dis"; filled once by SetALL_SR
    std::vector<Ref<SpriteMask>> MyMasks;
    int Sort_Stored = 0, OrderStored = 0;
    Routine CR_WaitAndRestoreOrder;
    Look MyDefaultMAT = Look::Normal, MyDefaultMat = Look::Normal;
    Ref<ColorManager> CM;
    bool isGhost = false;   // neither seen nor hit by anybody
    bool Invisible = false, flashing = false;
    float Max_Trans = 0;   // how solid it looks at most; 0 counts as 1

    // size
    bool isBigBoy = false, ClassUnitSize = false;
    float Max_RandomizedSize = 0, Attached_FX_ScaledSize = 1;

    // places on the body
    Ref<Object> MidPoint, SpeakBalloonPosition, CustomReaderPot, DamageDisplayPosition, Body;

    // head and hair
    Ref<SpriteRenderer> HeadSR, Hair, HatSR;
    Color Custom_Helmat_Color{0, 0, 0, 0};   // used when it isn't transparent
    std::vector<Sprite> Random_Head_Variants;
    Ref<Object> Head_Bone;
    Sprite Current_Hair;
    bool No_Dye = false;
    Ref<Object> HairHider_ALL, HairHider_UpperHalf, HairHider_Below;

    // the head that can be cut off
    Ref<Object> Head_To_Remove, Head_Bleed, TentacleHead;
    Ref<::Body> HeadRB;
    Ref<SelfRot> HTR_SR;

    // body and clothes
    Ref<SpriteRenderer> BodySR, BackBodySR;
    std::vector<Sprite> Random_Body_Variants, Random_BackBody_Variants;
    bool Rand_Skin = false;
    std::vector<Ref<SpriteRenderer>> Skin_SRz, Skin_SRz_BACK;
    Sprite Default_Body_Male, Default_Body_FeMale;
    Ref<SpriteRenderer> Outfit_BodySR, Outfit_Arm1_Sprite, Outfit_Arm1_L_Sprite, Outfit_Arm2_Sprite, Outfit_Arm2_L_Sprite,
        Outfit_Leg1_Sprite, Outfit_Leg2_Sprite;
    Sprite Default_Outfit_Body_Male, Default_Outfit_Body_FeMale;
    std::vector<Sprite> Own_Clothes;   // in which somebody was drawn before he was given an outfit
    Ref<SpriteRenderer> BACK_SR, ExtraMaskSR;

    // special bodies
    std::vector<Ref<SpriteRenderer>> Oblivious_EyeBallz, Oblivious_TurnOffz, Infested_EyeBallz, Infested_TurnOffz, Hydra_leaves;
    Ref<Object> Hydra_Hidden_Body;

    // weapon in hand
    Ref<Object> WeaponPivot;
    Ref<SpriteRenderer> WeaponSpritreRenderer, WeaponSpritreRenderer_Left, ShieldSR;
    Ref<Object> ChainsawComponent, Minigun_Sound_OB;
    Ref<Particles> BulletDropPS;
    Ref<Object> EnergyWeaponBar;
    Ref<Picture> EnergyWeaponBar_Fill;
    Ref<Object> Flamethrower_Fire, Flamethrower_Fire_OnLaunch, Flamethrower_Parent;
    Ref<Particles> Flamethrower_Fire_OnLaunch_PC, Flamethrower_Fire_OnLaunch_PC2;
    Ref<Object> Cryonator_Fire, Cryonator_Fire_OnLaunch, Cryonator_Fire_OnLaunch_SUB, Cryonator_Parent;
    Ref<Particles> Cryonator_Fire_OnLaunch_PC, Cryonator_Fire_OnLaunch_PC_SUB;
    Ref<Object> Laser;
    Ref<Particles> LaserPS, PukePS;
    Ref<Particles> Brute_Charge_FX, PS_Entity;

    // signs of a condition, shown while it lasts
    std::vector<Ref<Object>> Fires;
    Ref<Object> Heist_FX, Heist_FX2, Stun_FX, Bleed_FX, Feared_FX, Poisoned_FX, Electricuted_FX, Freeze_FX, Chilling_FX,
        AbilitySwordFX;
    Ref<FX> CurrentStatikFX;

    // signs of rank and use
    Ref<Object> EliteAura, BossAura, GN_Mark, MyQuestMarker, Talkable_ExclamationMark, Talkable_Merchant, MyLight, MutationFX,
        AbilityPointGainFX, MyHPBar, Ally_HPBar_GO;
    Ref<Picture> Ally_HPBar, Ally_ArmorBar, Ally_ShieldBar;

    // effects for a moment
    Ref<FX> On_InCombat_FX, Off_InCombat_FX, TumbleFX, BurrowFX, UnBurrowFX, DamagedFX, DamagedFX_Big, Directed_Bleed_FX,
        OnDeathFX, DeathFX;

    // what a body promises to whoever loots it
    Ref<Object> Lootable_FX, Enchanted_Item_Contaied_FX;
    Ref<FX> CreatedEnchantFX, CreatedDropFX;
    Shared<Item> CurrentHighestEnchantedItem;

    // kept, and used by nothing
    bool No_Head = false, ZombieHairMOD = false;
    Vec3 OriginalHeadPoint;
    Ref<Particles> PS_Prefix1, PS_Prefix2;
    Ref<SoundSource> PukeAS;
    bool EnchantedFXAlreadyCreated = false;
};
