// Death, victory, the banners of the arena, and the bonus for a great kill.
#pragma once
#include "engine/engine.h"

class MissionSuccessScreen;
class StringData;

struct EndScreens {
    Ref<Object> YOU_DIED, SkullButton;
    Ref<Object> FakeDeathScreen;                 // for stories that only pretend
    Ref<Button> ReviveButton;
    Ref<Label> ReviveText, ReviveCountText, Continue_Retry_Game_Text;
    Ref<StringData> FreeRevive;
    Color LightGreen;                            // the count while a revive is left

    Ref<MissionSuccessScreen> MyMSS;
    bool VictoryScreenDisplayed = false;

    Ref<Object> RoundMessageOB, Victo, Lose;
    Ref<Label> RoundMessageText;

    Ref<Object> EliteKillScreen, BossKillScreen;
    Ref<Label> KillBonusDesc, KillBonusDesc_Boss;
};
