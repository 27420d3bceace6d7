#pragma once
#include "world/encounters/encounter.h"

class Cinematic;
class Conversation;
class Item;
class ItemData;

// Sells a black bag with something in it, and a jar of goo that changes whoever drinks it.
class Encounter_Conman : public Encounter {
public:
    // con_man.cpp
    void onActivate() override;
    void Choice1_Buy_BlackBag();
    void Choice2_Buy_WeirdGoo();
    void Choice3_No_I_Wont_Buy();
    void Pity();
    void Open_BlackBag();
    Routine WaitAndInform(Shared<Item> Gained);
    void Apply_Goo_Effect();
    Routine WaitAndInform2(Ref<StringData> Text);
    void AmbushPlayer();

    Ref<Unit> ConMan;
    Ref<Cinematic> Ambush_Cine;
    Ref<Conversation> Sold_BlackBag, Sold_Goo, No_Money_Attack_Ambush, No_Money_Insult, No_Money_Pity, NoBuy_Attack_Ambush, NoBuy_Insult;
    Ref<StringData> Effect1, Effect2, Effect3, Effect4, Effect5, Effect6, Effect7;   // of the goo

    // kept, and used by nothing
    Ref<StringData> Effect8, Effect9;
    std::vector<Ref<ItemData>> PossibleItems;

private:
    void Sell(float price, Ref<Conversation> sold);
};
