/*
 * Turns the text of a data file into a tree of objects, components, fields and values. Reader
 * moves through the characters and keeps the line number and bracket depth; Parser calls it and
 * builds the nodes by recursive descent. Indentation decides what belongs to what: nextIndent()
 * looks ahead without using up the line, and enterLine() must follow before the line is read. The
 * first mistake throws a DataError with file and line, so no partial tree is returned. A pattern
 * also keeps its raw lines, which spelledOut() fills with words and parses anew.
 */
#include "engine/data/document.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace engine {
namespace {

constexpr int most_open_brackets = 64;   // data written by people has five; each costs the reader some of its stack
// header() clamps to this before its cast to int, since casting a float beyond int's range is
// undefined.
constexpr float largest_layer = 1000;    // whoever builds the object tells which ones there are

// A carriage return counts as space, so both common kinds of line end read alike.
bool isSpace(char c) { return c == ' ' || c == '\t' || c == '\r'; }

// One logical line: brackets that stay open carry it on over the following lines.
class Reader {
public:
    // Keeps a reference to file and a view of text; both must outlive the reader.
    Reader(const std::string& file, std::string_view text) : file_(file), text_(text) {}

    // The indentation of the next line that says something, or nothing at the end.
    std::optional<int> nextIndent() {
        // at_ stays at the beginning of the line that is found, so asking again gives the same
        // answer. The Parser needs this: an inner loop that stops at a shallower line leaves it
        // for the outer loop to ask about.
        while (at_ < text_.size()) {
            std::size_t i = at_;
            int indent = 0;
            while (i < text_.size() && isSpace(text_[i])) {
                if (text_[i] == '\t') fail("indent with spaces, not tabs");
                ++i;
                ++indent;
            }
            if (i == text_.size()) break;
            if (text_[i] != '\n' && !commentAt(i)) {
                lineStart_ = i;
                return indent;
            }
            while (i < text_.size() && text_[i] != '\n') ++i;
            // After a last line without a line break this is one past the end; the loop's test
            // ends there, and since() cuts it back with min.
            at_ = i + 1;
            ++line_;
        }
        return std::nullopt;
    }
    void enterLine() { at_ = lineStart_; }

    int line() const { return line_; }
    [[noreturn]] void fail(const std::string& what) const { throw DataError(file_, line_, what); }

    // skips spaces and comments; inside brackets line ends as well
    void skip() {
        while (at_ < text_.size()) {
            if (isSpace(text_[at_])) ++at_;
            else if (commentAt(at_)) while (at_ < text_.size() && text_[at_] != '\n') ++at_;
            else if (text_[at_] == '\n' && depth_ > 0) { ++at_; ++line_; }
            else break;
        }
    }
    bool atLineEnd() {
        skip();
        return at_ >= text_.size() || text_[at_] == '\n';
    }
    void leaveLine() {
        if (!atLineEnd()) fail("unexpected \"" + std::string(text_.substr(at_, text_.find('\n', at_) - at_)) + "\"");
        if (at_ < text_.size()) { ++at_; ++line_; }
    }
    bool take(char c) {
        skip();
        if (at_ >= text_.size() || text_[at_] != c) return false;
        ++at_;
        // The three kinds of bracket share one depth, and while it is above 0 skip() runs over
        // line ends. value() calls itself only inside an open bracket, so the limit bounds its
        // recursion too: 64 may be open, the 65th fails.
        if ((c == '[' || c == '{' || c == '(') && ++depth_ > most_open_brackets) fail("too many brackets stand inside one another");
        if (c == ']' || c == '}' || c == ')') --depth_;
        return true;
    }
    // The end of the text looks like the end of a line, so callers need to test for one character
    // only.
    char peek() {
        skip();
        return at_ < text_.size() ? text_[at_] : '\n';
    }
    std::string word() {
        skip();
        if (peek() == '"') return text();
        // Signs, slashes and # are part of a word, so -3, #a0522d and items+ come out whole. A
        // quoted word has gone to text() above and may hold spaces and brackets.
        const std::size_t from = at_;
        while (at_ < text_.size() && !isSpace(text_[at_]) && std::string_view("\n,=[]{}()\"").find(text_[at_]) == std::string_view::npos) ++at_;
        if (at_ == from) fail("a name or value is missing");
        return std::string(text_.substr(from, at_ - from));
    }
    // Expects at_ on the opening quote. A backslash lets the next character stand for itself, so
    // \" doesn't end the text; \n alone becomes a line break. A real line end inside the quotes is
    // an error, even within brackets.
    std::string text() {
        ++at_;
        std::string out;
        while (at_ < text_.size() && text_[at_] != '"') {
            if (text_[at_] == '\n') fail("the text is not closed with \"");
            if (text_[at_] == '\\' && at_ + 1 < text_.size()) {
                ++at_;
                out += text_[at_] == 'n' ? '\n' : text_[at_];
            } else out += text_[at_];
            ++at_;
        }
        if (at_ >= text_.size()) fail("the text is not closed with \"");
        ++at_;
        return out;
    }
    // The slash between a text and its English, which may begin the next line.
    bool takeTranslationMark() {
        skip();
        // Looks ahead with i and moves at_ only once the slash is found; otherwise the line end
        // stays where leaveLine() expects it. Outside brackets one line end may be crossed, and
        // line_ is raised to match; inside them skip() has already passed all of them.
        std::size_t i = at_;
        int lines = 0;
        while (i < text_.size() && (isSpace(text_[i]) || (text_[i] == '\n' && lines == 0))) lines += text_[i++] == '\n';
        if (i >= text_.size() || text_[i] != '/') return false;
        at_ = i + 1;
        line_ += lines;
        return true;
    }
    std::string translation() {
        if (peek() != '"') fail("behind the slash stands the English text in quotes");
        return text();
    }

    std::size_t here() const { return at_; }
    std::string since(std::size_t place) const { return std::string(text_.substr(place, std::min(at_, text_.size()) - place)); }

private:
    // '#' opens a comment when a space or the line's end follows: #a0522d is a colour.
    bool commentAt(std::size_t i) const { return text_[i] == '#' && (i + 1 >= text_.size() || isSpace(text_[i + 1]) || text_[i + 1] == '\n'); }

    const std::string& file_;
    std::string_view text_;
    std::size_t at_ = 0, lineStart_ = 0;
    int line_ = 1, depth_ = 0;
};

std::optional<double> asNumber(std::string_view word) {
    double number = 0;
    // from_chars takes no leading plus. It must also use up the whole word: +2.5 gives 2.5, while
    // 12px and the overflowing 1e999 give nothing.
    if (word.starts_with('+')) word.remove_prefix(1);
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    // "inf" and "nan" are names like any other.
    if (error != std::errc{} || end != word.data() + word.size() || !std::isfinite(number)) return std::nullopt;
    return number;
}

class Parser {
public:
    Parser(const std::string& file, std::string_view text) : in_(file, text) {}

    std::vector<DataObject> objects(int indent) {
        std::vector<DataObject> all;
        while (std::optional<int> next = in_.nextIndent()) {
            if (*next < indent) break;
            // object() takes in all deeper lines that follow it, so this happens only when the
            // first object's line is itself indented.
            if (*next > indent) in_.fail("this line is indented deeper than the one it belongs to");
            in_.enterLine();
            if (!in_.take('-')) in_.fail("an object's line begins with \"- \"");
            all.push_back(object(indent));
        }
        return all;
    }

private:
    // The dash has been taken by the caller, and indent is the column where it stood.
    DataObject object(int indent) {
        DataObject made;
        made.line = in_.line();
        made.name = in_.word();
        made.blanks = wordsInBrackets();
        if (!made.blanks.empty() && indent > 0) in_.fail("a pattern stands by itself, not inside another object");
        // Behind the name and its blanks, so the raw lines of a pattern begin with the rest of its
        // header.
        const std::size_t from = in_.here();
        header(made);
        in_.leaveLine();

        // The first deeper line sets the indentation for all direct children and components. With
        // the object at 0 and that line at 2, another line at 2 is a neighbour, one at 4 goes to
        // the child or component before it, one at 1 is an error and one at 0 ends the object.
        std::optional<int> inner;
        while (std::optional<int> next = in_.nextIndent()) {
            if (*next <= indent) break;
            if (!inner) inner = next;
            if (*next != *inner) in_.fail("this line is not indented like its neighbours");
            in_.enterLine();
            if (in_.take('-')) made.children.push_back(object(*inner));
            else made.components.push_back(component(*inner));
        }
        // The raw text is kept because a blank may stand in the middle of a word. The lines have
        // also been parsed above with their blanks unfilled, so a blank can't stand where header()
        // wants a number.
        if (!made.blanks.empty()) made.lines = in_.since(from);
        return made;
    }

    std::vector<std::string> wordsInBrackets() {
        std::vector<std::string> words;
        if (in_.peek() != '(') return words;
        in_.take('(');
        // A comma behind the last word is allowed. No brackets and empty ones both give an empty
        // list, so an object named with () is no pattern.
        while (!in_.take(')')) {
            words.push_back(in_.word());
            if (!in_.take(',') && in_.peek() != ')') in_.fail("between brackets stand words with commas between them");
        }
        return words;
    }

    void header(DataObject& made) {
        // The keys may come in any order, and a repeated one overwrites its earlier value.
        while (!in_.atLineEnd()) {
            const std::string key = in_.word();
            if (key == "use") {
                made.use = in_.word();
                made.words = wordsInBrackets();
            } else if (key == "at") made.at = numbers(0);
            else if (key == "turn") {
                // A single number turns about z: "turn 90" gives 0, 0, 90, but "turn 10 20" gives
                // 10, 20, 0.
                const std::vector<float> turn = numberList();
                made.turn = turn.size() == 1 ? Vec3{0, 0, turn[0]} : vec(turn, 0);
            } else if (key == "scale") {
                // A single number scales x and y alike and leaves z at 1: "scale 2" gives 2, 2, 1,
                // and "scale 2 3" gives 2, 3, 1.
                const std::vector<float> scale = numberList();
                made.scale = scale.size() == 1 ? Vec3{scale[0], scale[0], 1} : vec(scale, 1);
            } else if (key == "tag") made.tag = in_.word();
            else if (key == "layer") made.layer = static_cast<int>(std::clamp(numbers(0).x, -1.f, largest_layer));
            else if (key == "off") made.off = true;
            else if (key == "on") made.on = true;
            else in_.fail("an object's line knows use, at, turn, scale, tag, layer, on and off, not \"" + key + "\"");
        }
    }

    std::vector<float> numberList() {
        std::vector<float> all;
        // Stops at the first word that can't begin a number, which is then the next key: "at 1 2
        // tag x" reads 1 and 2 and leaves tag to header(). isdigit is undefined for negative
        // chars, hence the cast.
        while (!in_.atLineEnd() && (std::isdigit(static_cast<unsigned char>(in_.peek())) || std::string_view("+-.").find(in_.peek()) != std::string_view::npos)) {
            const std::string word = in_.word();
            const std::optional<double> number = asNumber(word);
            if (!number) in_.fail("\"" + word + "\" is not a number");
            all.push_back(static_cast<float>(*number));
        }
        if (all.empty()) in_.fail("a number is missing");
        return all;
    }
    // Needs at least one number, which numberList() guarantees; rest stands in for a missing y or
    // z.
    static Vec3 vec(const std::vector<float>& n, float rest) {
        return {n[0], n.size() > 1 ? n[1] : rest, n.size() > 2 ? n[2] : rest};
    }
    Vec3 numbers(float rest) { return vec(numberList(), rest); }

    DataComponent component(int indent) {
        DataComponent made;
        made.line = in_.line();
        made.name = in_.word();
        if (in_.peek() == '=') in_.fail("\"" + made.name + "\" stands where a component's name is expected; fields go behind it or below it, indented");
        fields(made);
        in_.leaveLine();
        // Any deeper line carries on the fields; unlike the lines in object(), these needn't share
        // one indentation.
        while (std::optional<int> next = in_.nextIndent()) {
            if (*next <= indent) break;
            in_.enterLine();
            if (in_.peek() == '-') in_.fail("an object can't stand below a component: indent it like the component");
            fields(made);
            in_.leaveLine();
        }
        return made;
    }

    void fields(DataComponent& made) {
        while (!in_.atLineEnd()) {
            DataField field;
            field.line = in_.line();
            field.name = in_.word();
            // Without an = behind it, off is a switch; with one it is a field of that name.
            if (field.name == "off" && in_.peek() != '=') {
                made.off = true;
                in_.take(',');
                continue;
            }
            // word() doesn't stop at a plus, so in "items+=3" it belongs to the name and is cut
            // off here; in "items += 3" it stands apart and the next branch takes it.
            if (field.name.ends_with('+') && field.name.size() > 1) {
                field.append = true;
                field.name.pop_back();
            } else if (in_.peek() == '+') field.append = in_.take('+');
            if (!in_.take('=')) in_.fail("\"" + field.name + "\" needs a value: " + field.name + " = ...");
            field.value = value();
            made.fields.push_back(std::move(field));
            // The comma between fields is optional: "x = 1, y = 2" and "x = 1 y = 2" read the
            // same.
            in_.take(',');
        }
    }

    DataValue value() {
        DataValue made;
        made.line = in_.line();
        const char first = in_.peek();
        if (first == '"') {
            made.form = DataValue::Form::Text;
            made.text = in_.text();
            if (in_.takeTranslationMark()) made.english = in_.translation();
        } else if (in_.take('[')) {
            made.form = DataValue::Form::List;
            // A comma before the ] is allowed. At the end of the text value() fails for want of a
            // word, so an unclosed list ends with an error instead of looping on.
            while (!in_.take(']')) {
                made.items.push_back(value());
                if (!in_.take(',') && in_.peek() != ']') in_.fail("a list needs a comma between its entries and ] at its end");
            }
        } else if (in_.take('{')) {
            made.form = DataValue::Form::Record;
            while (!in_.take('}')) {
                std::string name = in_.word();
                if (!in_.take('=')) in_.fail("\"" + name + "\" needs a value: " + name + " = ...");
                made.fields.push_back({std::move(name), value()});
                if (!in_.take(',') && in_.peek() != '}') in_.fail("a record needs a comma between its fields and } at its end");
            }
        } else {
            // The number is tried before the bracket: 3 is a Number, go(3) a Call with one item,
            // go() a Call with none, and plain go keeps the form a DataValue starts with. The word
            // stays in text in each case.
            made.text = in_.word();
            if (const std::optional<double> number = asNumber(made.text)) {
                made.form = DataValue::Form::Number;
                made.number = *number;
            } else if (in_.take('(')) {
                made.form = DataValue::Form::Call;
                if (!in_.take(')')) {
                    made.items.push_back(value());
                    if (!in_.take(')')) in_.fail("a call takes one constant at most");
                }
            }
        }
        return made;
    }

    Reader in_;
};

}  // namespace

// Fills the blanks and parses the result as a document of its own. There may be no more words than
// the pattern has blanks, since both are read by the same index.
DataObject spelledOut(const std::string& file, const DataObject& pattern, const std::vector<std::string>& words) {
    std::string lines = pattern.lines;
    for (std::size_t i = 0; i < words.size(); ++i) {
        const std::string blank = "$" + pattern.blanks[i];
        // Moves on behind the inserted word, so a word that contains its own blank isn't filled
        // again without end. With the blank side and the word left, "tag $side" becomes "tag
        // left".
        for (std::size_t at = 0; (at = lines.find(blank, at)) != lines.npos; at += words[i].size()) lines.replace(at, blank.size(), words[i]);
    }
    const std::string above(static_cast<std::size_t>(pattern.line - 1), '\n');   // mistakes are told with the pattern's lines
    // The name is written without its brackets, so the object that comes back has no blanks and is
    // not a pattern again.
    return std::move(parseDocument(file, above + "- " + pattern.name + " " + lines).objects.front());
}

std::optional<Color> colorOf(const DataValue& data) {
    const std::string& text = data.text;
    if (text.size() != 7 && text.size() != 9) return std::nullopt;
    // Checked before stoi, which would throw on a part without hex digits and accept a sign or a
    // space.
    if (text[0] != '#' || text.find_first_not_of("0123456789abcdefABCDEF", 1) != text.npos) return std::nullopt;
    // Two hex digits become 0 to 1: #ff8000 gives 1, about 0.5 and 0, with alpha 1 because only
    // nine characters carry an alpha part.
    const auto part = [&](std::size_t at) { return static_cast<float>(std::stoi(text.substr(at, 2), nullptr, 16)) / 255; };
    return Color{part(1), part(3), part(5), text.size() == 9 ? part(7) : 1};
}

DataDocument parseDocument(std::string file, std::string_view text) {
    DataDocument made{std::move(file), {}};
    // The parser refers to made.file, as the parameter has been moved from by now.
    made.objects = Parser(made.file, text).objects(0);
    return made;
}

DataDocument readDocument(const std::string& path) {
    std::ifstream in(path, std::ios::binary);
    if (!in) throw DataError(path, 0, "the file can't be read");
    std::ostringstream text;
    text << in.rdbuf();
    return parseDocument(path, text.str());
}

std::vector<std::string> dataFilesBelow(const std::string& folder) {
    std::vector<std::string> files;
    if (!std::filesystem::is_directory(folder)) return files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (entry.path().extension() == ".txt") files.push_back(entry.path().string());
    // Directory iteration has no fixed order; sorting makes it repeatable. Paths are compared as
    // text, so 10.txt comes before 2.txt.
    std::ranges::sort(files);
    return files;
}

}  // namespace engine
