/*
 * Turns Korean texts into the player's language by looking them up in a dictionary read from a
 * JSON file. Translate_With_ThisFile loads the dictionary and starts TryLocalize, which replaces
 * the texts of the listed labels and dropdowns and then of the others that the scenes hold. Texts
 * needed later are asked for one at a time through TranslateThis. Current_Language decides whether
 * TranslateThis and TranslateFixedTexts look anything up; nothing here sets it, so it has to be
 * kept in step with the file.
 */
#include "core/translator.h"

#include "combat/orvik_color_packer.h"
#include "core/string_data.h"
#include "engine/core/log.h"
#include "engine/core/scenes.h"
#include "engine/data/record_json.h"
#include "engine/drawing/world_text.h"
#include "engine/numbers/random.h"
#include "engine/platform/files.h"
#include "engine/widgets/controls.h"
#include "engine/widgets/label.h"

namespace {

// The launch waits for the texts: without a table it goes on with what it has.
void readTable(const std::string& file, std::map<std::string, std::string>& texts) {
    // Cleared before the reading, so a failed read leaves no texts of the former table behind.
    texts.clear();
    try {
        LocalizationData table;
        fromJson(readWhole(programFolder() / file), table);
        for (LocalizationItem& item : table.items) texts[item.key] = std::move(item.value);
    } catch (const std::exception& error) {
        logError(error.what());
    }
}

}  // namespace

void Translator::onStart() { instance = this; }

std::string Translator::TranslateThis(const std::string& TargetString) const {
    if (Current_Language == LanguageOptions::Korean) return TargetString;
    if (const auto found = Trans_Data_Dictionary.find(TargetString); found != Trans_Data_Dictionary.end()) return found->second;
    // A missing text gives an empty string and not the Korean, while TranslateFixedTexts leaves a
    // text that it doesn't know as it is.
    logWarning("<color=red>경고</color> :: 해당 텍스트가 딕셔너리에 존재하지 않습니다!! : <color=line>" + TargetString + "</color>");
    return "";
}

std::string Translator::TranslateThis_Data(Ref<StringData> Data) const {
    // Looked up before it is coloured, because the key is the bare Korean text.
    const std::string shown = TranslateThis(Data->text);
    return Data->Override_Color ? coloured(shown, Data->OV_Color) : shown;
}

void Translator::Translate_With_ThisFile(const std::string& Filename, const std::string& FontToUse) {
    Current_Font = FontToUse;
    Translation_Done = false;
    // The data is written in Korean already, so nothing is read or replaced, and the dictionary
    // keeps what it had.
    if (Filename == "KOR.json") {
        Translation_Done = true;
        return;
    }
    if (Filename.empty()) return logWarning("Warning file name is Empty");
    Ready_To_Localize = false;
    readTable(Filename, Trans_Data_Dictionary);
    Ready_To_Localize = true;
    TryLocalize();
}

// Whatever data wrote into labels in Korean is a fixed text, so nobody has to keep a list of them.
void Translator::TranslateFixedTexts() {
    if (Current_Language == LanguageOptions::Korean) return;
    const auto translate = [this](std::string& text) {
        if (const auto found = Trans_Data_Dictionary.find(text); found != Trans_Data_Dictionary.end()) text = found->second;
    };
    for (Ref<Label> label : Scenes::findAll<Label>()) translate(label->text);
    for (Ref<WorldText> sign : Scenes::findAll<WorldText>()) translate(sign->text);
    for (Ref<InputField> field : Scenes::findAll<InputField>()) translate(field->hint);
    for (Ref<Dropdown> dropdown : Scenes::findAll<Dropdown>())
        for (std::string& option : dropdown->options) translate(option);
}

Routine Translator::TryLocalize() {
    co_await until([this] { return Ready_To_Localize; }, seconds(0.1));
    for (std::size_t i = 0; i < UIs_To_Translate.size(); ++i) {
        Label& label = *UIs_To_Translate[i];
        if (const auto found = Trans_Data_Dictionary.find(label.text); found != Trans_Data_Dictionary.end()) {
            label.setText(found->second);
            continue;
        }
        logWarning("Error Index : " + std::to_string(i));
        logWarning("Error Id : " + label.text);
        logWarning("Error : the table has no such text");
    }
    for (std::size_t i = 0; i < DropDowns_To_Translate.size(); ++i) {
        for (std::string& option : DropDowns_To_Translate[i]->options) {
            const auto found = Trans_Data_Dictionary.find(option);
            if (found == Trans_Data_Dictionary.end()) {
                logWarning("Error Index : " + std::to_string(i));
                logWarning("Error : the table has no \"" + option + "\"");
                // The rest of this dropdown is left to TranslateFixedTexts, which looks up options
                // one by one and doesn't stop at a gap.
                break;
            }
            option = found->second;
        }
    }
    TranslateFixedTexts();
    Translation_Done = true;
}

std::string Translator::GiveMeRandomTip() const {
    // A directed tip comes first and stays set, so the next call gives it again. A random tip is
    // looked up by its bare text, without regard to Override_Color.
    if (Tip_Directed) return Tip_Directed->Give_Me_Translation();
    return TranslateThis(TIP->text) + " : " + TranslateThis(Random::pick(Tips)->text);
}
