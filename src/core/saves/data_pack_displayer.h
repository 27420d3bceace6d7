// The list of saved games behind the main menu's continue button.
#pragma once
#include "engine/engine.h"

class DataPackDisplayer;
struct GameData_Pack;

// One saved game in the list.
class DataDisplayer : public Behaviour {
public:
    Ref<Label> MyText;
    int MyIndex = 0;
    Ref<DataPackDisplayer> MyMaster;
    Shared<GameData_Pack> MyDataPack;

    void OnClick();
};

class DataPackDisplayer : public Behaviour {
public:
    Ref<Widget> Content_RT;                                     // as high as the entries shown
    std::vector<Ref<DataDisplayer>> ALL_Data_Displayers;
    std::vector<Ref<Object>> Activated_Data_Displayers;
    std::vector<Shared<GameData_Pack>> GameDataPacks_To_Display;
    Ref<DataDisplayer> CurrentlySelectedDataDisplayer;
    Ref<Button> ContinueButtonReal;
    Ref<Button> DeleteButton;
    Ref<Object> DeletePopUp;

    void Activate();
    void DisplayerClicked(Ref<DataDisplayer> ThisOne);
    void OpenDeletePopUp();
    void DeleteSelectedData();
    void Close();
    void SetHeight();
};
