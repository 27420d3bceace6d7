// What plays all the time: the scene's music, the music of a fight, the tune of a new level, the wind outside.
#pragma once
#include "engine/engine.h"

struct Music {
    Ref<SoundSource> SceneBGM_Player, CombatBGM_Player, LevelUpBGM_Player, Ambient01;
    Sound CurrentSceneBGM;
    std::vector<Sound> CombatBGMs, CombatBGMs_Origin;    // in use, and what scenes go back to
    std::vector<Sound> LvUp_BGMs;

    bool PlaySceneBGMf_Running = false, WaitAndPlayLoopRunning = false, WaitAndPlayCombatMusic_Running = false;
    Routine CR_WaitAndPlayAnother;

    // fades under way
    bool SceneBGM_Paused = false, SceneBGM_Silenting = false, SceneBGM_UnMuting = false, CombatBGM_Silenting = false;
    std::vector<Ref<SoundSource>> MutingList, OningList;   // sources of the scene that give way to a fight
    Routine CR_GRMute;
};
