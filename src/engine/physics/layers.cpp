/*
 * Reads the table of layers that meet. Each line holds a number, a name and, if wanted, the word
 * "meets" with further numbers; what follows a # is ignored. Whatever does not fit throws a
 * DataError with its file and line.
 */
#include "engine/physics/layers.h"

#include "engine/data/document.h"

#include <charconv>
#include <fstream>
#include <sstream>

namespace engine {
namespace {

// The whole word must be a number, so "8x" is refused, not read as 8.
int layerNumber(const std::string& file, int line, const std::string& word) {
    int number = -1;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    if (error != std::errc() || end != word.data() + word.size() || number < 0 || number >= layer_count)
        throw DataError(file, line, "expected a layer from 0 to " + std::to_string(layer_count - 1) + ", not \"" + word + "\"");
    return number;
}

}  // namespace

LayerTable LayerTable::read(const std::string& path) {
    std::ifstream file(path);
    if (!file) throw DataError(path, 0, "the table of layers is missing");
    std::ostringstream text;
    text << file.rdbuf();
    return parse(path, text.str());
}

LayerTable LayerTable::parse(const std::string& file, std::string_view text) {
    LayerTable table;
    std::istringstream lines{std::string(text)};
    std::string line;
    for (int number = 1; std::getline(lines, line); ++number) {
        std::istringstream words(line.substr(0, line.find('#')));
        std::string layer, name, meets, other;
        // Blank lines and mere comments are skipped but still counted, so that errors name the
        // right line.
        if (!(words >> layer)) continue;
        const int own = layerNumber(file, number, layer);
        if (!(words >> name)) throw DataError(file, number, "layer " + layer + " has no name");
        // A line may end after the name. The failed read then also ends the loop below before it
        // starts.
        if (words >> meets && meets != "meets") throw DataError(file, number, "expected \"meets\" and layers, not \"" + meets + "\"");
        while (words >> other) {
            const int met = layerNumber(file, number, other);
            // Entered both ways, so meet(a, b) equals meet(b, a) and one of the two lines is
            // enough to name the pair.
            table.meets_[static_cast<std::size_t>(own)].add(met);
            table.meets_[static_cast<std::size_t>(met)].add(own);
        }
    }
    return table;
}

}  // namespace engine
