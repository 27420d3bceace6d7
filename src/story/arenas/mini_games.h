// The two small games of skill: stop the arrow in the zone, and tap the ring before it is gone.
#pragma once
#include "engine/engine.h"

class Buff;
class ButtonGameManager;
class OptionV2;

// A second chance at life, or the way into a locked console.
class MiniGame : public Behaviour {
public:
    // timing_strike.cpp
    void InitializeMiniGame(bool IsHacking);
    void onFrame() override;
    void onDeactivate() override;
    void OnStop();
    void LeaveConsole();
    Routine Success(bool Crit);
    Routine Fail();

    bool isConsoleHack = false;
    Ref<OptionV2> ThisOption;                     // the locked one
    bool Playing = false, Stoped = false, MoveRight = false;
    float Speed = 0;
    Ref<Widget> SafeZone, Arrow;
    Ref<Object> Dusk;                                // over the world around whoever has fallen; a console needs none
    Ref<Object> WayBack;                             // from a console: whoever has fallen has none
    Ref<Object> LastLight;                           // on the player, while he lies there
    std::vector<Ref<Light>> Flashes;                 // of what felled him, and lamps over him: they would blind as long as he lies there
    Ref<Object> Trail;                               // behind the arrow, as it runs to the right
    std::vector<Ref<Widget>> RTZ;                    // where the zone may lie
    Ref<Object> SuccessMessage, SuccessMessage_Crit, FailMessage;
    Ref<Buff> Crit_DMGBuff;
};

enum class MiniGameStatus { None = 0, Success = 1, Fail = 2 };

class ButtonGameUnit : public Behaviour {
public:
    // button_game.cpp
    void BGU_Initialize();
    void onFixedStep() override;
    void OnButtonClick();

    MiniGameStatus CurrentStatus = MiniGameStatus::None;
    Ref<ButtonGameManager> BGM;
    Ref<Object> GO_Origin, GO_To_Shrink, Success_GO, Fail_GO;
    float Speed = 0;                                 // scale lost in each physics step
    bool Stopped = false;
    int CurrentLevel = 1;
};

class ButtonGameManager : public Behaviour {
public:
    // button_game.cpp
    void StartGame(int Level, EventList WinEvent, EventList LoseEvent, float Custom_Zoom);
    void Scored();
    void Oh_Yes();
    void Oh_No();
    void EndGame();
    Routine winf();
    Routine losef();

    std::vector<Ref<ButtonGameUnit>> BGUs;
    int CurrentScore = 0, NeededScore = 5;
    float Speed = 0;
    EventList UE_Win, UE_Lose;
    Ref<Object> Final_Success, Final_Fail;
};
