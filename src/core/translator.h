// Gives every text in the player's language. Korean is the source; English comes from a table keyed by the Korean text,
// which the build gathers from all data (text_table.h).
#pragma once
#include "core/named_texts.h"

enum class LanguageOptions { Korean = 0, English = 1 };

class Translator : public Behaviour, public NamedTexts {
public:
    static inline Ref<Translator> instance;

    LanguageOptions Current_Language = LanguageOptions::Korean;
    std::string EN_Font;
    std::string Current_Font;
    std::vector<Ref<Label>> UIs_To_Translate;            // fixed texts that must have their English; others are found
    std::vector<Ref<Dropdown>> DropDowns_To_Translate;
    std::vector<Ref<StringData>> Tips;
    std::vector<Ref<StringData>> IdleChatCollectionV1;
    std::vector<Ref<StringData>> CommonReleaseThanks;
    std::map<std::string, std::string> Trans_Data_Dictionary;
    bool Ready_To_Localize = false;
    bool Translation_Done = false;

    void onStart() override;
    std::string TranslateThis(const std::string& TargetString) const;
    std::string TranslateThis_Data(Ref<StringData> Data) const;
    void Translate_With_ThisFile(const std::string& Filename, const std::string& FontToUse);
    Routine TryLocalize();
    void TranslateFixedTexts();      // of the interface and of the scene, which has just been loaded
    std::string GiveMeRandomTip() const;
};

// The translation file.
struct LocalizationItem {
    std::string key;     // Korean
    std::string value;   // English
};

struct LocalizationData {
    std::vector<LocalizationItem> items;
};
