/*
 * Builds a table from Korean to English by walking the objects, components and nested values of
 * the data files. TextTable::gather lists the files and feeds them one by one to a Gathering,
 * which fills the table and remembers where it found a text. Korean without English is just noted
 * on the way; finish, called after the last file, decides whether another place supplied it. Files
 * that can't be read and contradictions end up in problems, so one run reports them together.
 */
#include "core/text_table.h"

#include "engine/data/document.h"

#include <algorithm>
#include <string_view>

#include <rapidjson/prettywriter.h>
#include <rapidjson/stringbuffer.h>

namespace fs = std::filesystem;
using engine::DataValue;

namespace {

class Gathering {
public:
    explicit Gathering(TextTable& table) : table_(table) {}

    void read(const std::string& path) {
        const engine::DataDocument document = engine::readDocument(path);
        file_ = path;
        for (const engine::DataObject& object : document.objects) take(object);
    }

    void finish() {
        for (const auto& [korean, place] : waiting_)
            if (!table_.english.contains(korean)) table_.problems.push_back(place + ": \"" + korean + "\" has no English yet: write it behind, \"...\" / \"...\"");
    }

private:
    void take(const engine::DataObject& object) {
        for (const engine::DataComponent& component : object.components)
            for (const engine::DataField& field : component.fields) take(field.name, field.value);
        for (const engine::DataObject& child : object.children) take(child);
    }

    void take(std::string_view field, const DataValue& value) {
        if (field.ends_with("ID")) return;   // nobody reads it: the game finds things by it
        // Items of a list go by the name of the list, nested fields by their own, so a nested name
        // that ends with ID is skipped while its neighbours are read.
        for (const DataValue& item : value.items) take(field, item);
        for (const auto& [name, inside] : value.fields) take(name, inside);
        if (value.form != DataValue::Form::Text || value.text.empty()) return;
        const std::string place = file_ + ":" + std::to_string(value.line);
        if (value.english.empty()) {
            // emplace keeps the first place when a text waits twice, so finish reports it once.
            if (TextTable::isKorean(value.text)) waiting_.emplace(value.text, place);
            return;
        }
        // The first English wins. The same pair again is fine; a different English leaves the
        // table as it is and reports both places.
        const auto [known, isNew] = table_.english.emplace(value.text, value.english);
        if (isNew) from_[value.text] = place;
        else if (known->second != value.english)
            table_.problems.push_back(place + ": \"" + value.text + "\" is \"" + known->second + "\" already, in " + from_[value.text]);
    }

    TextTable& table_;
    std::string file_;
    std::map<std::string, std::string> waiting_, from_;   // places, by the Korean text
};

}  // namespace

// Without the cast, a signed char would make the byte EA negative and fail the comparison. U+AC00
// is EA B0 80 and matches by its first byte; following bytes lie between 80 and BF and can't
// match.
bool TextTable::isKorean(std::string_view text) {
    // Syllables lie between U+AC00 and U+D7A3: in UTF-8 their first byte is EA to ED, and Chinese signs stop before it.
    return std::ranges::any_of(text, [](char c) { return static_cast<unsigned char>(c) >= 0xEA && static_cast<unsigned char>(c) <= 0xED; });
}

TextTable TextTable::gather(const fs::path& data) {
    std::vector<std::string> files;
    for (const char* folder : {"scenes", "templates", "texts"}) {
        const std::vector<std::string> found = engine::dataFilesBelow((data / folder).string());
        files.insert(files.end(), found.begin(), found.end());
    }

    TextTable table;
    Gathering gathering(table);
    for (const std::string& file : files) {
        try {
            gathering.read(file);
        } catch (const engine::DataError& error) {
            table.problems.push_back(error.what());
        }
    }
    gathering.finish();
    return table;
}

std::string TextTable::json() const {
    rapidjson::StringBuffer out;
    rapidjson::PrettyWriter writer(out);
    writer.StartObject();
    writer.Key("items");
    writer.StartArray();
    // The map runs in the order of its keys, so the same texts give the same output. The names
    // items, key and value are those of LocalizationData.
    for (const auto& [korean, text] : english) {
        writer.StartObject();
        writer.Key("key");
        writer.String(korean.c_str());
        writer.Key("value");
        writer.String(text.c_str());
        writer.EndObject();
    }
    writer.EndArray();
    writer.EndObject();
    return out.GetString();
}
