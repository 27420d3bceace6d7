// One row of an item list, and the large picture of an item. The bag and the crafting panel use both.
#pragma once
#include "engine/engine.h"

class Item;
class SV_Optimizer;
enum class Sex;

class ItemDisplayer : public Behaviour {
public:
    Shared<Item> Displayed_Item;
    int MyIndex = 0;              // its place in the list
    bool isCraft = false;         // a row of the crafting panel

    Ref<Label> Name_Text;
    Ref<Object> Plate;            // behind the chosen row
    Ref<Object> FavouriteMark;    // follows the name
    Color CurrentNormalColor;     // while it isn't selected
    Ref<Widget> MyRT, MyRT2;      // both take the height of the row

    // a long name makes a tall row
    int WordLimit_Default = 10, WordLimit_ENG = 15;   // letters
    float Y_Length0 = 62, Y_Length1 = 107;

    // item_rows.cpp
    void Display();
    void Report_To_Inventory();
    void Report_To_CraftPanel();
};

int lettersIn(std::string_view text);   // as a reader counts them: long names get more room

void placeRows(const std::vector<Ref<ItemDisplayer>>& rows, float gap);
void scrollTo(SV_Optimizer& list, int row, int count);   // with the keyboard: the chosen row stays in view

class ItemImageDisplayer : public Behaviour {
public:
    Ref<Object> ScalePivot;                 // grows and shrinks with the zoom button
    Ref<Picture> ItemImageDisplayer_Real;
    Ref<Picture> ItemRatingImage;           // a frame that tells how rare it is
    Ref<Object> QuestionMark;               // instead of a missing picture
    bool ShowsDrawing = false;              // of a weapon, where there is no room for it as it is held
    Ref<Object> DualDisplayer, ExtraLight;  // a second pistol; a lamp behind dark pictures

    // outfits hang on a figure, layer by layer
    Ref<Picture> Figure_Body;
    Sprite Figure_Male, Figure_Female;
    Ref<Object> OutfitImageDisplayer;
    Ref<Picture> ItemImage_Body, ItemImage_Arm1_1, ItemImage_Arm1_2, ItemImage_Arm2_1, ItemImage_Arm2_2, ItemImage_Leg1, ItemImage_Leg2;

    // item_rows.cpp
    void DisplayThisItem(Shared<Item> TheItem, Sex TheSex);
    void ScaleUpItemImage();
};
