#pragma once
#include "engine/engine.h"

class Cinematic;
class Interactable;
class StringData;

// Four keys: three orders of pressing them open the dark portal, each to somewhere else.
class SkullRoomScript : public Behaviour {
public:
    // skull_room.cpp
    void OnButtonSelect(int Num);                    // 1 to 4
    void CalculateNumber(int Number);
    void OpenGate(int Num);
    Routine WaitAndOpenGate(int Num);
    void ResetNumber();
    Routine WaitAndReEnableButtons();

    std::vector<Ref<Interactable>> MyInteractablez;  // the keys
    std::vector<Ref<Object>> NumberDisplayPositions; // above each key
    Ref<Object> Number_1, Number_2, Number_3, Number_4;
    int Inserted_Num_1 = 0, Inserted_Num_2 = 0, Inserted_Num_3 = 0, Inserted_Num_4 = 0;   // when each key was pressed
    int CurrentNum = 1;
    std::vector<int> Current_Number_List;
    Ref<Object> Good_Light, Bad_Light;
    Ref<StringData> WrongComb;

    Ref<Interactable> DarkPortal;
    Ref<Object> TheNun, GhostBusters, TresureRoom;   // where it may lead
    Ref<Cinematic> GateCine;
};
