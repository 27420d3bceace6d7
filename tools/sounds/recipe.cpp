/*
 * Reads the .txt files of a folder into a list of recipes. A line at the left margin goes to
 * heading and begins a recipe; an indented one goes to addLine and adds to the latest. The helpers
 * throw errors that say only what is wrong, and readRecipes puts file and line in front.
 */
#include "recipe.h"

#include <algorithm>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace {

double numberFrom(const std::string& word) {
    std::size_t used = 0;
    double number = 0;
    try {
        number = std::stod(word, &used);
    } catch (const std::exception&) {
    }
    // The whole word has to be a number: of "3x" only one character of two is used, so it is
    // refused. When stod throws, used is still 0 and the same error follows.
    if (used == 0 || used != word.size()) throw std::runtime_error("a number was expected, not \"" + word + "\"");
    return number;
}

Words wordsOf(const std::string& line) {
    std::istringstream in(line.substr(0, line.find('#')));   // pitches write sharps as "is"
    Words words;
    for (std::string word; in >> word;) words.push_back(word);
    return words;
}

// NAME [x4] [wide] [loop [SECONDS]] [rounds 3] [tempo BEATS] [level DECIBELS] [pan -1..1]
Recipe heading(const Words& words) {
    Recipe recipe;
    std::size_t at = 0;
    recipe.isInstrument = words[0] == "instrument";
    if (recipe.isInstrument) ++at;
    // Only a lone "instrument" gets here, since readRecipes skips lines without words.
    if (at == words.size()) throw std::runtime_error("an instrument needs a name");
    recipe.name = words[at++];
    // Takes the next word and moves at past it, so the loop below goes on behind the number.
    const auto number = [&] {
        if (at == words.size()) throw std::runtime_error("a number is missing behind \"" + words.back() + "\"");
        return numberFrom(words[at++]);
    };
    while (at < words.size()) {
        const std::string& word = words[at++];
        // Whatever begins with x is read as a count, so no other option can begin with that
        // letter.
        if (word[0] == 'x') recipe.variants = static_cast<int>(numberFrom(word.substr(1)));
        else if (word == "rounds") recipe.rounds = static_cast<int>(number());
        else if (word == "wide") recipe.isWide = true;
        else if (word == "tempo") recipe.tempo = number();
        else if (word == "level") recipe.level = number();
        else if (word == "pan") recipe.pan = number();
        else if (word == "loop") {
            recipe.isLoop = true;
            // The seconds may be left out: "loop 2.5 wide" takes 2.5, while "loop wide" leaves 0
            // and reads wide as the next option.
            if (at < words.size() && std::isdigit(words[at][0])) recipe.loopSeconds = number();
        } else throw std::runtime_error("nobody knows what \"" + word + "\" means for a sound");
    }
    return recipe;
}

// [A2 . E3 .]x4 is written out four times; bar lines only help the eye.
Words writtenOut(const Words& words) {
    // openings is a stack of the places in steps where unfinished phrases begin, which lets
    // phrases nest: "[[A2 .]x2 E3 ]x2" comes to ten steps.
    Words steps;
    std::vector<std::size_t> openings;
    for (std::string word : words) {
        if (word == "|") continue;
        for (; !word.empty() && word[0] == '['; word.erase(0, 1)) openings.push_back(steps.size());
        const std::size_t close = word.find(']');
        // A close may stand alone, as in "]x2", and then adds no step. Two closes can't share a
        // word, because what follows "]x" must be a number.
        if (const std::string step = word.substr(0, close); !step.empty()) steps.push_back(step);
        if (close == word.npos) continue;
        if (openings.empty() || word.compare(close, 2, "]x") != 0) throw std::runtime_error("a repeated phrase looks like [A2 . E3]x4");
        // Copied out first, since a vector can't insert a range of its own elements into itself.
        const Words phrase(steps.begin() + static_cast<std::ptrdiff_t>(openings.back()), steps.end());
        openings.pop_back();
        // The phrase already stands there once, so x4 adds three copies, and x1 none.
        for (double times = numberFrom(word.substr(close + 2)); times > 1; --times) steps.insert(steps.end(), phrase.begin(), phrase.end());
    }
    if (!openings.empty()) throw std::runtime_error("a repeated phrase has no end");
    return steps;
}

// The first word decides what the line is: "all", a moment, or else an instrument.
void addLine(Recipe& recipe, const Words& words) {
    const Words rest(words.begin() + 1, words.end());
    if (words[0] == "all") {
        recipe.whole.insert(recipe.whole.end(), rest.begin(), rest.end());
    } else if (std::isdigit(words[0][0])) {
        recipe.layers.push_back({numberFrom(words[0]), rest, {}});
    } else if (words[0][0] == '~') {
        recipe.layers.push_back({0, rest, numberFrom(words[0].substr(1))});
    } else if (words[0][0] == '+') {
        if (recipe.layers.empty() || !recipe.layers.back().about)
            throw std::runtime_error("+0.2 stands below what begins with ~, and comes so long after it");
        // The new layer inherits the moment, so several + lines may follow one ~. Each counts from
        // that moment and not from the line before: +0.2 and +0.5 start 0.2 and 0.5 seconds after
        // it.
        recipe.layers.push_back({numberFrom(words[0].substr(1)), rest, recipe.layers.back().about});
    } else {
        // Further lines for the same instrument go on where its steps ended, so a long part can be
        // spread over several.
        const auto known = std::ranges::find_if(recipe.parts, [&](const Part& part) { return part.instrument == words[0]; });
        Part& part = known == recipe.parts.end() ? recipe.parts.emplace_back(Part{words[0], {}}) : *known;
        const Words steps = writtenOut(rest);
        part.steps.insert(part.steps.end(), steps.begin(), steps.end());
    }
}

}  // namespace

std::vector<Recipe> readRecipes(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (entry.path().extension() == ".txt") files.push_back(entry.path());
    // A directory is listed in no particular order; sorting keeps the order of recipes the same
    // everywhere.
    std::ranges::sort(files);

    std::vector<Recipe> recipes;
    for (const std::filesystem::path& file : files) {
        std::ifstream in(file);
        int number = 0;
        for (std::string line; std::getline(in, line);) {
            ++number;
            const Words words = wordsOf(line);
            if (words.empty()) continue;
            try {
                // Words were found, so the line has a first character. Only a space counts as
                // indentation, not a tab.
                if (line[0] != ' ') recipes.push_back(heading(words));
                else if (recipes.empty()) throw std::runtime_error("a sound begins with its name at the left margin");
                else addLine(recipes.back(), words);
            } catch (const std::runtime_error& error) {
                throw std::runtime_error(file.string() + ":" + std::to_string(number) + ": " + error.what());
            }
            // Done after parsing, so a heading's line goes to its own recipe. The line is kept
            // with its remark, so changing that changes the text too; lines with no words are left
            // out.
            recipes.back().text += line + '\n';
        }
    }
    return recipes;
}
