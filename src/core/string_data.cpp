#include "core/string_data.h"

#include "combat/orvik_color_packer.h"
#include "core/game_manager.h"
#include "core/translator.h"
#include "engine/data/template_library.h"
#include "engine/numbers/text.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "unit/stats/water.h"

namespace {

constexpr float b_per_level = 0.15f, x_per_level = 0.2f;

UnitData& player() { return *thePlayer()->MyUnitData; }
bool playerIsWoman() { return player().MySex == Sex::Female; }
std::string inBrackets(const std::string& text) { return "[" + text + "]"; }
std::string word(Ref<StringData> text) { return Translator::instance->TranslateThis(text->text); }
std::string byLevel(float perLevel, Color color) {
    return coloured(Numbers::general(perLevel * static_cast<float>(player().Level)), color);
}

// What a mark stands for, in the order in which they are filled in. Descriptions use some of the marks for numbers of their own;
// where those mean the game's, the text says so with its flag.
struct Mark {
    bool StringData::*flag;
    const char* mark;
    std::string (*meaning)();
    bool ambiguous = false;
};
const Mark marks[] = {
    {&StringData::HasPGO, "[P1]", [] { return word(playerIsWoman() ? Translator::instance->P1_FeMale : Translator::instance->P1_Male); }},
    {&StringData::HasPGO, "[P2]", [] { return word(playerIsWoman() ? Translator::instance->P2_FeMale : Translator::instance->P2_Male); }},
    {&StringData::HasPN, "[PN]", [] { return player().UnitName; }},
    {&StringData::HasDM, "[DM]", [] { return inBrackets(GameManager::instance->Doggy->MyUnitData->UnitName); }},
    {&StringData::HasDiceNumber_P1, "[DN_P1]", [] { return inBrackets(std::to_string(GameManager::instance->CurrentDiceNumber1)); }},
    {&StringData::HasDiceNumber_P2, "[DN_P2]", [] { return inBrackets(std::to_string(GameManager::instance->CurrentDiceNumber2)); }},
    {&StringData::HasK, "[K2]", [] { return inBrackets(inScrap(GameManager::instance->giveMeKPrice())); }},
    {&StringData::HasStickUpHireCost, "[N]", [] { return inScrap(GameManager::instance->giveStickUpHireCost()); }, true},
    {&StringData::HasBountyCost, "[Z]", [] { return inScrap(GameManager::instance->giveBountyCost()); }, true},
    {&StringData::HasB, "[B]", [] { return byLevel(b_per_level, ColorManager::instance->Physical_DMG_Color); }, true},
    {&StringData::HasX, "[X]", [] { return byLevel(x_per_level, ColorManager::instance->Epic_Color); }, true},
};

// "[W2500]": what the player keeps of 2,500 water that he is given. People name what they pay, pages what stays with him.
void fillInPayments(std::string& text) {
    constexpr std::string_view mark = "[W";
    for (std::size_t at = text.find(mark); at != text.npos; at = text.find(mark, at)) {
        const std::size_t amount = at + mark.size(), end = text.find(']', at);
        const float kept = keptOf(*thePlayer(), std::stof(text.substr(amount, end - amount)));
        text.replace(at, end - at + 1, Numbers::grouped(Numbers::cut(kept)));
    }
}

// A text that data writes where it is used needs no flags for marks that can mean only one thing.
const WrittenInPlace in_place("StringData", [](Component& made, const std::string& text) {
    StringData& data = static_cast<StringData&>(made);
    data.text = text;
    for (const Mark& one : marks)
        if (!one.ambiguous && text.find(one.mark) != text.npos) data.*one.flag = true;
});

}  // namespace

void replaceAll(std::string& text, std::string_view mark, const std::string& meaning) {
    for (std::size_t at = text.find(mark); at != text.npos; at = text.find(mark, at + meaning.size())) text.replace(at, mark.size(), meaning);
}

std::string inScrap(float amount) { return Numbers::general(amount) + " " + word(Translator::instance->Scrap); }

std::string StringData::Give_Me_Translation() const {
    std::string shown = Translator::instance->TranslateThis(text);
    for (const Mark& one : marks)
        if (this->*one.flag && shown.find(one.mark) != shown.npos) replaceAll(shown, one.mark, one.meaning());
    fillInPayments(shown);
    return shown;
}
