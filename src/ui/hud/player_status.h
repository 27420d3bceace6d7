// The player's own displays: health, rage, tumbling, abilities, weapon, needs, kills.
#pragma once
#include "engine/engine.h"

// Only named here, which is enough for a Ref; code that touches its members needs the full class.
class AE_ResetPlayerKillCount;

struct PlayerBars {
    Ref<Object> HPBar_Player_GameObject;
    // Update_Players_HP keeps Armor_Fill_Players off and fills ShieldBar as a share of full
    // health.
    Ref<Picture> HPBar_Players, Armor_Fill_Players, ShieldBar;
    Ref<Object> DamageScreen;                    // flashes at a hit
    // Never both at once: the second takes over from the first below 15% of health.
    Ref<Object> Danger_Display, Emergency_Display;

    Ref<Picture> RageFillDisplay;
    Ref<Object> RageCompleteObject;
    Ref<Button> StrongAttackButton;

    Ref<Label> CurrentTumbleStackDisplay;
    Ref<Picture> MobileTumbleCooldownImage;
    // Shared with the wedges of the abilities that have charges, so a change here shows on those
    // as well.
    Color TumbleCooldown_Available, TumbleCooldown_Unavailable;

    Ref<Object> StatusIconParentGO, Hungry_OB, Thirst_OB;
    Ref<Object> WeaponStatus, HelmatStatus, ArmorStatus;   // worn out
    Ref<Object> Weight_OB;                                 // carries too much

    Ref<Object> KillCounter;
    Ref<Label> KillCounterDisplayer;
    // Its NewKill has to be raised while KillCounter is off, as DisplayKillCount does.
    Ref<AE_ResetPlayerKillCount> KillCountScript;
};

// Every ability has a button and a wedge, but only the three that store charges have a label for
// their number.
struct AbilityButtons {
    Ref<Button> KineButton, ControlButton, DoppelButton, ThunderButton, PrisonButton, ShieldButton, TimeDilationButton, VirusButton;
    Ref<Label> CurrentKineStackDisplay, CurrentThunderStruckStackDisplay, CurrentShieldStackDisplay;
    Ref<Picture> MobileKineCooldownImage, MobileControlCooldownImage, MobileDoppelCooldownImage, MobileThunderStruckCooldownImage;
    Ref<Picture> MobilePrisonCooldownImage, MobileShieldCooldownImage, MobileTimeDilationCooldownImage, MobileVirusCooldownImage;
    // Switched on and off all together by Player_Ability_Blocked.
    std::vector<Ref<Picture>> AbilityBlockedImages;
};

struct WeaponButtons {
    Ref<Label> AmmoDisplay;
    Ref<Object> Reload_Text;                     // the hint to reload
    Ref<Object> Reload_Button, PowerAttack_Button;
    Ref<Picture> ReloadProgressDisplayer;
    bool Displaying_Reload_Progress = false;
    // Kept so that the running display can be stopped from outside.
    Routine CR_DisplayRP;

    Ref<Button> ThrowButton;
    Ref<Picture> ThrowWeaponIconDisplayer;
    Ref<Label> ThrowWeaponStackText;
    Sprite BasicThrowWeaponImage;                // for those without an icon

    // the favourite item
    Ref<Object> FavButton_Interface;
    Ref<Picture> FavCooldownDisplayer;
    Ref<Label> Fav_Stack;
};
