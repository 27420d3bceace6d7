/*
 * Puts together the names and colours that players see. A piece's name is built from the outside
 * in: blueprints are named after the item they teach, a name given by hand replaces the prefix
 * word and marks, and the count of improvements comes last. Rarity picks both the bracketed word
 * and the colour through small tables indexed by `PrefixClass`.
 */
#include "core/string_data.h"
#include "core/translator.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/prefixes.h"
#include "ui/color_manager.h"

namespace {

std::string classInBrackets(PrefixClass rarity) {
    const Translator& words = *Translator::instance;
    // The order must follow `PrefixClass`, whose number is the index; `None` meets the null entry
    // and yields an empty text.
    const Ref<StringData> names[] = {nullptr, words.Rare, words.Epic, words.Unique, words.Legendary};
    const Ref<StringData> name = names[static_cast<int>(rarity)];
    return name ? " (" + name->Give_Me_Translation() + ")" : "";
}

// "Burning ", "Hybrid " when there are several, "Unidentified " while nobody knows.
std::string leadWord(const Item& item) {
    const Translator& words = *Translator::instance;
    // Asked before the prefixes are looked at, so an unidentified piece doesn't give them away.
    if (item.Un_Identified) return words.Unidentified->Give_Me_Translation() + " ";
    if (item.MyPrefixs.empty()) return "";
    if (item.MyPrefixs.size() > 1) return words.Hybrid->Give_Me_Translation() + " ";
    return words.TranslateThis(item.MyPrefixs.front()->Adjective->text) + " ";
}

}  // namespace

std::string ItemData::Give_Me_Name() { return Translator::instance->TranslateThis(Item_Name->text); }

std::string Item::Give_Me_MyName() {
    const ItemData& data = *MyItemData;
    const Translator& words = *Translator::instance;
    if (data.isBluePrint)
        return "♠ " + ItemDataManager::instance->QueryItem(Inserted_BluePrintID)->Give_Me_Name() + " " + words.Blueprint->Give_Me_Translation();

    std::string name = Directed_Name;
    if (name.empty()) {
        name = leadWord(*this) + data.Item_Name->Give_Me_Translation();
        // Artifacts leave here, without rarity, quest mark or improvement count.
        if (Un_Identified && data.IsArtifact) return name + " (" + words.Artifact->Give_Me_Translation() + ")";
        if (Un_Identified) name += classInBrackets(MyPrefixClass);
        if (data.isQuestItem) name += " ◈";
    }
    // Two enhancements and one fitted component show as " +3".
    const std::size_t improvements = static_cast<std::size_t>(EnhancedCount) + Components.size();
    return improvements > 0 ? name + " +" + std::to_string(improvements) : name;
}

Color colourOf(PrefixClass rarity) {
    const ColorManager& colours = *ColorManager::instance;
    // Indexed by `PrefixClass` like the names above; the first entry is the default colour, for
    // `None`.
    const Color ofClass[] = {{}, colours.Rare_Color, colours.Epic_Color, colours.Unique_Color, colours.Legendary_Color};
    return ofClass[static_cast<int>(rarity)];
}

Color Item::Give_Me_My_PrefixClass_Color() { return MyItemData->IsArtifact ? ColorManager::instance->Artifact_Color : colourOf(MyPrefixClass); }
