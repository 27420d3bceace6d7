// A text of the game: Korean, with marks for what the current game fills in.
#pragma once
#include "engine/engine.h"

struct Choice;

class StringData : public Component {
public:
    std::string text;                     // Korean, and the key of the English table
    bool HasPN = false;                   // [PN] the player's name
    bool HasDM = false;                   // [DM] the dog's name
    bool HasK = false;                    // [K2] a price
    bool HasPGO = false;                  // [P1] [P2] how one addresses him or her
    bool Override_Color = false;
    bool Has_LR = false;
    bool HasDiceNumber_P1 = false;        // [DN_P1]
    bool HasDiceNumber_P2 = false;        // [DN_P2]
    bool HasStickUpHireCost = false;      // [N]
    bool HasBountyCost = false;           // [Z]
    bool HasB = false;                    // [B]
    bool HasX = false;                    // [X]
    float IdleChatHoldUpTime = 2.5f;      // seconds that an idle line stays up
    Color OV_Color;
    std::vector<Shared<Choice>> Choices;  // what the player may answer
    bool Can_Attack = false;

    std::string Give_Me_Translation() const;

    // kept, and used by nothing
    bool Can_Steal = false;
};

std::string inScrap(float amount);   // "1300 water"

// Descriptions fill in marks of their own.
void replaceAll(std::string& text, std::string_view mark, const std::string& meaning);
