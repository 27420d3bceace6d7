// What a game remembers of its scenes: objects, animators, quests, bags, backgrounds.
// Members are written to the save file under these names and in this order.
#pragma once
#include "engine/engine.h"

struct Item_Save;
class ItemData;

// A rotation as the save file keeps it: a unit quaternion.
struct Rotation {
    float x = 0, y = 0, z = 0, w = 0;

    static Rotation fromDegrees(Vec3 degrees);   // turns about z, then x, then y
    Vec3 degrees() const;
};

// A scene object. The name is the key, so it has to be unique across all scenes.
struct GO_Save {
    bool ON = false;
    std::string ID;
    Vec3 Pos;
    Rotation Rot;
    float ReEnableTime = 0;       // seconds until it comes back
    std::string LastSavedTime;    // when it was first seen switched off

    void Sync_OnOff(Ref<Object> Target) const;
    void Sync_Pos(Ref<Object> Target) const;
    void Sync_Rot(Ref<Object> Target) const;
};

struct AN_Save {
    std::string ID;
    int AnimInt_Saved = 0;

    void SyncAnim(Ref<Animator> Target) const;
};

struct Door_Data {
    std::string ID;
    bool Opend = false;
    bool Locked = false;

    Shared<Door_Data> ShallowCopy() const { return makeShared<Door_Data>(*this); }
};

struct SAVE_Q {
    std::string ID;
    bool Completed = false;
    bool Failed = false;
    bool Activated = false;
    bool Tracking = false;
    bool Main = false;
    bool Side = false;
    std::string Histroy;
    bool Converted = false;
    std::string Radiant_Quest_MonsterName;
    std::string Radiant_Quest_Destination;
};

// The bag of a lootable scene unit, by the unit's id.
struct Inv_Save {
    std::string ID;
    std::vector<Shared<Item_Save>> Itemz;
    bool AlreadyUnlocked = false;
};

// Where the scrolling background of an outdoor scene stood.
struct SceneBackGroundSaveOB {
    std::string ID;
    Vec3 BackGroundPosition;
};

// One possible yield of a harvest point; set in the scene, not saved.
struct Harvest_OB {
    int MinHarvest = 1;
    int MaxHarvest = 1;   // not reached, unless both are equal
    Ref<ItemData> MyItemData;
};
