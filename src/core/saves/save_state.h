// The game being played, the games in the slots, and the look-ups over the records of the current one.
#pragma once
#include "core/saves/game_data.h"
#include "core/saves/player_profile.h"

class DataPackDisplayer;
class Quest;

struct SaveState {
    Shared<GameData> myData = makeShared<GameData>();   // the live game
    Shared<GameData> Initial_GameData;                  // what a new game starts from
    Shared<GameData_Pack> Loaded_DataPack = makeShared<GameData_Pack>();   // what the next write stores
    std::vector<Shared<GameData_Pack>> ALL_Datas;       // in the order of their slots
    int Current_Data_Index = 0;
    Shared<PlayerProfile> MyPlayerProfile = makeShared<PlayerProfile>();
    std::string Mdigjawls;                              // the key string of the save files
    bool InitialLoadSuccessful = false;                 // the last slot had a file: the list is not read again to continue

    bool Saving = false;
    bool SaveFailed = false;                            // the last slot didn't reach the disk, and the player was told
    int GamesSetAside = 0;                              // unreadable ones that the player hasn't been told of yet
    bool GameIsGone = false;                            // it was left, or its slot deleted: no save writes over what is there
    Shared<UnitData> StashToSave;                       // as of the last save; only a slot on the disk puts it into the profile
    bool CanSave = true;                                // as the story allows it
    bool EffectIsDue = false;                           // something was done or paid, and what comes of it is a moment away
    bool Disable_Save = false;                          // debug: no slot is written
    std::vector<Ref<Unit>> UnitsToSave;                 // in every save, whatever the scene

    std::map<std::string, Shared<GO_Save>> GO_Dic;
    std::map<std::string, Shared<AN_Save>> AN_Dic;
    std::map<std::string, Shared<Door_Data>> DD_Dic;
    std::map<std::string, Shared<UnitData>> U_Dic;
    std::map<std::string, std::string> NNLU_Dic;
    std::map<std::string, Shared<BuildingData>> Building_Dic;
    std::map<std::string, Shared<Inv_Save>> InvDic;

    Ref<DataPackDisplayer> MyDPD;
    std::vector<Ref<Quest>> Enabled_Quests;             // in the order in which they were taken
    Ref<Quest> CurrentlyTrackingQuest;
    Ref<Quest> Recently_Finished_Main_Quest;
};
