// The text form of all data, as a tree. One object a line, what it is made of below it:
//
//     # a comment
//     - LabDoor    use Door  at 3 0
//     - Raider     use Human  at 2.5 0  tag Enemy
//         Unit  Team = 3, DisplayName = "약탈자"
//             MyUnitData.Origin_HP = 30
//         - Sign  at 0 0.4  off
//             SpriteRenderer  sprite = skull, order = 3
//
// Values: 12, true, "text", word, #a0522d, [a, b], {x = 1, y = 2}, Door.Open, Menu.Show("map").
// A value in brackets may go on over several lines.
//
// A Korean text has its English behind it, or at the start of the next line: "물" / "Water"
//
// Many templates that differ in a word or two are one pattern in their file, and a line each:
//
//     - Dressed(set, boots)  use Human
//         - Figure/Shin
//             SpriteRenderer  sprite = $boots
//     - In_rags  use Dressed(rags, boot_wraps)
#pragma once
#include "engine/core/math.h"

#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

struct DataValue {
    enum class Form { Word, Text, Number, List, Record, Call };
    Form form = Form::Word;
    std::string text;                // of a word or text, or what a call names
    std::string english;             // of a text, when it stands beside it
    double number = 0;
    std::vector<DataValue> items;    // of a list, or the constant of a call
    std::vector<struct DataEntry> fields;   // of a record
    int line = 0;
};

struct DataEntry {
    std::string name;
    DataValue value;
};

struct DataField {
    std::string name;                // "order" or "MyUnitData.Origin_HP"
    bool append = false;             // list += [...]
    DataValue value;
    int line = 0;
};

struct DataComponent {
    std::string name;
    bool off = false;
    std::vector<DataField> fields;
    int line = 0;
};

struct DataObject {
    std::string name;
    std::string use;                 // the template or pattern it starts from
    std::vector<std::string> words;  // for the blanks of that pattern
    std::vector<std::string> blanks; // of a pattern, which is no template itself
    std::string lines;               // of a pattern, as they stand in the file
    std::optional<Vec3> at, turn, scale;
    std::optional<std::string> tag;
    std::optional<int> layer;
    bool off = false, on = false;
    std::vector<DataComponent> components;
    std::vector<DataObject> children;
    int line = 0;
};

struct DataDocument {
    std::string file;
    std::vector<DataObject> objects;
};

class DataError : public std::runtime_error {
public:
    DataError(const std::string& file, int line, const std::string& what) : std::runtime_error(file + ":" + std::to_string(line) + ": " + what) {}
};

DataObject spelledOut(const std::string& file, const DataObject& pattern, const std::vector<std::string>& words);

std::optional<Color> colorOf(const DataValue& data);   // #a0522d or #a0522d80

DataDocument parseDocument(std::string file, std::string_view text);
DataDocument readDocument(const std::string& path);
std::vector<std::string> dataFilesBelow(const std::string& folder);   // in the order of their names; none without the folder

}  // namespace engine
