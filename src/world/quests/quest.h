// Quests: what the player was asked to do, and how far it has come.
#pragma once
#include "engine/engine.h"

class ItemData;
class StringData;
class Unit;

enum class RadiantQuestType { Assassination_Raider = 0, Rescue_Mission = 1, Defend_Target = 2, Hunt_Monster = 3, Gather_Mushroom = 4 };

enum class ExtraRewardType { None = 0, Normal = 1, Rare = 2, Epic = 3, Unique = 4, Legendary = 5 };   // as announced in the quest log

inline constexpr const char* escort_errand = "Rad4";   // fails when the guest dies, or is left behind

class Quest : public Behaviour {
public:
    // quest.cpp: from being given to being done or failed
    void Add();
    void Complete();
    Routine Wait_Complete();                         // for a dead player, until he lives again
    void Fail();
    float Give_Me_RewardEXP();
    void Complete_Main();
    Routine Complete_Mainf();
    Routine WaitAndContinueQuest();
    void StopWaiting();                              // whatever of it still waits for the player

    // radiant_quest.cpp: quests made up as they are needed
    void DrawDestination();
    void Install_Radiant_Quest();
    std::string Give_Me_Desc() const;                // with the place and the beast of an errand
    bool HasLedOn() const;                           // to the other quest: nobody waits any more where it led

    // what it is
    std::string Quest_ID;                            // scripts and saved games name it so
    Ref<StringData> Quest_Name, Quest_Desc;          // two quests with one name are versions of the same
    Ref<StringData> Quest_Desc_Later;                // what is left to do once the other quest has begun, or the deed is done
    std::string Later_Quest, Later_Deed;
    bool Main = false, Side = false, isRoseQuest = false, isRadiant = false;
    std::string Destination_Scene_ID, Destination_Scene_ID_Parent;
    std::string Destination_QuestMarker_Transform_ID;

    // how far it is
    bool Activated = false, Completed = false, Failed = false, Tracking = false;
    bool Converted = false;                          // a newer version has taken its place
    std::string History;

    // radiant quests
    RadiantQuestType RQT = RadiantQuestType::Assassination_Raider;
    Ref<Unit> Quest_Target_Unit;                     // to kill or to protect
    std::string Target_Monster_ID;
    std::vector<std::string> Possible_Destinations, Possible_MonsterIDz;

    // what comes of it
    float RewardEXP = 0;
    bool NoExtraEXP = false;                         // no bonus for the player's level
    ExtraRewardType ExtraReward = ExtraRewardType::None;
    bool RequestReviewOnComplete = false;
    Ref<Quest> Quest_To_Continue;
    Ref<Quest> Meanwhile;                            // of a chapter's end: for whoever walks off before the next chapter has begun
    std::string Scene_To_Continue;
    int Scene_To_Continue_GateNum = 0;
    EventList OnFAILEvent, OnCompleteEvent, OnCompleteEvent_After_Continue;
    std::vector<Ref<ItemData>> ItemsToRemoveOnComplete;

private:
    Routine Waiting, Crowning;                       // for a dead player; for the victory screen
};
