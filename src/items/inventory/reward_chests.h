// The mission success screen: pick one chest of several.
#pragma once
#include "engine/engine.h"

class Item;

class Chest : public Behaviour {
public:
    Shared<Item> Contained_Item;
    bool Looted = false;
    Ref<Picture> ClosedBox, OpenedBox;
    Ref<Animator> MyAnimator;              // AnimInt 0 closed, 1 opened
    Ref<Label> LootedItemDisplayer;
    Ref<Object> LightFX;                   // where the screen's light goes
    Ref<Button> LootButton;
    Sound ChestOpenSound;
    Color DeactivatedColor;

    // reward_chests.cpp
    void InitializedBox();
    void GiveMeAnotherItem();
    void Loot();
    Routine WaitAndDisplayItemName(Shared<Item> This);
    void DisplayThisLoot(Shared<Item> This);
    void Lock();
    void Unlock();
};

class MissionSuccessScreen : public Behaviour {
public:
    std::vector<Ref<Chest>> MyChests;
    bool Looting_In_Progress = false;
    float Current_MSS_Bonus_Rarity = 0;    // every lucky roll makes the draws rarer
    bool Special_Boosted = false, Opend_ALL = false;

    Ref<Object> ChooseOneMessage, YouAreLuckyMessage, HiddenBonusMessage;
    Ref<Object> Home_Button, Continue_Button, Refill_Button;
    Ref<Object> LightFX;

    // reward_chests.cpp
    void InitializeMSS();
    void ReDrop();
    void UnlockALLChest();
    void LockALLChest();
    void ActivateLightFX(Vec3 Position);
    void LootableCheck();
};
