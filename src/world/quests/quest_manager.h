// The quest list of the whole game, and the one quest that is tracked.
#pragma once
#include "engine/engine.h"

class Quest;

class QuestManager : public Behaviour {
public:
    static inline Ref<QuestManager> instance;

    // quest_list.cpp: looking up and starting over
    void onStart() override;
    Ref<Quest> QueryThisQuest(const std::string& ID);   // none, with an error line, for an id that no quest has
    void ResetQuests();
    void UpdateQM();

    // quest_progress.cpp
    void AddThisQuest(std::string ID);
    void CompleteThisQuest(std::string ID);
    void CompleteThisQuest_Wait(std::string ID);        // 2 s later, with saving switched off until then
    Routine WaitAndCompleteThisQuestf(std::string ID);
    void FailThisQuest(std::string ID);
    void StartRadiantQuest();
    void OnPlayer_DeclearOpenWarInVaviziduz();
    void PlayerDestroyed_Weapon();
    void PlayerDestroyed_Food();
    void PlayerDestroyed_Commander();

    // between_chapters.cpp
    Routine LeadOn();

    // quest_tracking.cpp: the marker and the box on the screen
    void TrackThisQuest(Ref<Quest> ThisQuest);
    void TellAnew();                                    // the tracked one may ask for something else now
    void StopTrackQuest(Ref<Quest> ThisQuest);
    void StopTrackingCurrentQuest();
    void TrackNewQuest();
    void TrackThisTransform(Ref<Object> Target, bool Attach);
    void StopTrackTrasnform();

    std::vector<Ref<Quest>> ALL_Quests, ALL_Radiant_Quests;
    Ref<Quest> NewQuest;
    Sound TrackSound;
    std::vector<std::string> VavizIduzMissionsToFail;

private:
    std::vector<Routine> Delayed;                       // completions that still wait
};

// What a quest prepares when its scene starts.
class QuestScript : public Behaviour {
public:
    // quest_list.cpp
    virtual void Start_Load();

    bool QS_Loaded = false;
};

class QuestScript_Hunger : public QuestScript {
public:
    // quest_list.cpp
    void Start_Load() override;

    Ref<Object> BoxToDisable;
};

class QuestScript_Test : public QuestScript {};
class QM : public Behaviour {};
class QuestMaker : public Behaviour {};
