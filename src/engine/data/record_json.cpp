/*
 * Turns records into JSON and back by walking their reflected fields. Both directions go through a
 * Plan, built once for each class and shared by all threads, which holds the saved members in
 * field order. Writing runs a Writer over the plan, in one go or, for GradualJson, into a queue of
 * steps that append to one text and must run front to back. Reading sends the parser's events to a
 * Filler, which keeps a stack of open objects and lists and stores values straight in the record.
 * Text sizes seen either way stay in the plan, to reserve the next text.
 */
#include "engine/data/record_json.h"

#include "engine/core/lists.h"

#include <atomic>
#include <charconv>
#include <chrono>
#include <cstring>
#include <limits>
#include <mutex>

#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>

namespace engine {
namespace {

// A late game has 12 MB, some thousand records and a depth of 7. Short texts can ask for much memory: "{}," makes a record.
constexpr std::size_t largest_text = 64 << 20;
// Counts the elements of all lists in a text together, not those of one list.
constexpr std::size_t most_elements = 200'000;
// The root record is the first level: 32 may be open at once, and the 33rd is refused.
constexpr std::size_t deepest_nesting = 32;

// Of a text that is written bit by bit.
constexpr std::size_t long_list = 64, records_at_once = 8;

// What is known of a record's class, prepared so that a member costs a copy and a comparison.
struct Plan {
    struct Member {
        std::string_view name;
        std::string opening;   // "Level":
        std::size_t offset;
        const TypeInfo* type;
    };
    const ClassInfo* info;
    // Fields that aren't saved are missing here, so an index into this is no index into
    // info->fields.
    std::vector<Member> members;
    // From a name to its index in members. The keys are views and own no text, so the names of the
    // class's fields must outlive the plan.
    std::unordered_map<std::string_view, std::size_t> byName;
    // Only a hint for reserving memory. Plans are handed out const and used by several threads,
    // hence mutable and atomic; a stale value costs no more than another allocation.
    mutable std::atomic<std::size_t> lastSize = 0;   // of a whole text that began with this record
};

// A list is saved if its elements are, at any depth: a list of lists of references drops out. A
// new kind counts as saved unless it is named here, and then Writer::value must handle it, since
// its default writes nothing and would leave a name without a value.
bool isSaved(const TypeInfo& type) {
    switch (type.kind) {
    case Kind::Ref: case Kind::Events: case Kind::Sprite: case Kind::Sound: case Kind::Routine: case Kind::Opaque: return false;
    case Kind::List: return isSaved(*type.element);
    default: return true;
    }
}

// The lock is held while a plan is built, so two threads that ask for the same class get one plan.
// The map holds pointers and nothing is erased, so a returned reference stays good while the map
// grows.
const Plan& planOf(const ClassInfo& info) {
    static std::mutex mutex;
    static std::unordered_map<const ClassInfo*, std::unique_ptr<Plan>> plans;
    const std::lock_guard lock(mutex);
    std::unique_ptr<Plan>& plan = plans[&info];
    if (plan) return *plan;
    plan = std::make_unique<Plan>();
    plan->info = &info;
    for (const FieldInfo& field : info.fields) {
        if (!isSaved(*field.type)) continue;
        // The size before the push_back is the index this member is about to get.
        plan->byName[field.name] = plan->members.size();
        plan->members.push_back({field.name, '"' + std::string(field.name) + "\":", field.offset, field.type});
    }
    return *plan;
}

// The same for the class that a field names. Every thread remembers what it has looked up.
const Plan& planOf(const TypeInfo& type) {
    // Nested records come through here for every element, and this map spares them the mutex. When
    // the class isn't found the entry stays null, so the next call looks again and throws again.
    thread_local std::unordered_map<const TypeInfo*, const Plan*> known;
    const Plan*& plan = known[&type];
    if (!plan) {
        const ClassInfo* info = findClass(type.name);
        if (!info) throw JsonError("no such record: " + std::string(type.name));
        plan = &planOf(*info);
    }
    return *plan;
}

// Nothing is checked here: the caller must have matched the field's kind to T.
template <class T> T& as(void* field) { return *static_cast<T*>(field); }
template <class T> const T& as(const void* field) { return *static_cast<const T*>(field); }

// The bytes are read as signed. An enum over an unsigned byte that holds 200 comes out as -56, and
// writeEnum turns that back into the same byte.
int readEnum(const TypeInfo& type, const void* field) {
    switch (type.size) {
    case 1: return as<std::int8_t>(field);
    case 2: return as<std::int16_t>(field);
    default: return as<std::int32_t>(field);
    }
}

void writeEnum(const TypeInfo& type, void* field, int value) {
    switch (type.size) {
    case 1: as<std::int8_t>(field) = static_cast<std::int8_t>(value); break;
    case 2: as<std::int16_t>(field) = static_cast<std::int16_t>(value); break;
    default: as<std::int32_t>(field) = value;
    }
}

// With later_ set, text_ holds just what was written since the last putOff(), so whoever made the
// writer must call putOff() once more at the end or the tail is lost.
class Writer {
public:
    using Steps = std::deque<std::function<void(std::string&)>>;

    explicit Writer(std::size_t expectedSize) { text_.reserve(expectedSize); }
    explicit Writer(Steps& later) : later_(&later) {}             // leaves long lists to these steps
    explicit Writer(std::string begun) : text_(std::move(begun)) {}

    void record(const Plan& plan, const void* record) {
        // The first member brings the brace and the others a comma. Without members no separator
        // is written, so both braces come at the end.
        char separator = '{';
        for (const Plan::Member& member : plan.members) {
            text_ += separator;
            text_ += member.opening;
            value(*member.type, static_cast<const char*>(record) + member.offset);
            separator = ',';
        }
        text_ += plan.members.empty() ? "{}" : "}";
    }

    void elements(const TypeInfo& type, const void* field, std::size_t from, std::size_t to) {
        for (std::size_t i = from; i < to; ++i) {
            // i counts from the start of the whole list, not from this batch: the batch 8 to 16
            // begins with a comma, and only element 0 goes without.
            if (i) text_ += ',';
            value(*type.element, type.at(const_cast<void*>(field), i));
        }
    }

    // The exchange leaves text_ empty for certain, which a plain move would not promise; putOff()
    // goes on writing into it.
    std::string take() { return std::exchange(text_, {}); }
    void putOff() {
        later_->push_back([written = take()](std::string& text) { text += written; });
    }

private:
    void value(const TypeInfo& type, const void* field) {
        switch (type.kind) {
        case Kind::Bool: text_ += as<bool>(field) ? "true" : "false"; break;
        case Kind::Int: number(as<int>(field)); break;
        case Kind::Long: number(as<long long>(field)); break;
        case Kind::Float: real(as<float>(field)); break;
        case Kind::Double: real(as<double>(field)); break;
        case Kind::Enum: number(readEnum(type, field)); break;
        case Kind::Text: quoted(as<std::string>(field)); break;
        case Kind::Vec2: numbers("xy", field); break;
        case Kind::Vec3: numbers("xyz", field); break;
        case Kind::Color: numbers("rgba", field); break;
        case Kind::Record: record(planOf(type), field); break;
        case Kind::Shared:
            // The local pointer keeps the record alive while it is written.
            if (const std::shared_ptr<void> shared = type.getShared(field)) record(planOf(type), shared.get());
            else text_ += "null";
            break;
        case Kind::List: list(type, field); break;
        default: break;
        }
    }

    void list(const TypeInfo& type, const void* field) {
        text_ += '[';
        const std::size_t count = type.count(field);
        // What is written so far, with the opening bracket, becomes a step, then each batch of 8
        // does; 100 elements make 13 batches, the last from 96 to 100. The closing bracket lands
        // in the emptied text_ and goes out with the next putOff(). The steps keep the count, the
        // field's address and a reference to its type, so the list must neither move nor change
        // until they have run.
        if (later_ && count >= long_list) {
            putOff();
            for (std::size_t from = 0; from < count; from += records_at_once)
                later_->push_back([&type, field, from, to = std::min(from + records_at_once, count)](std::string& text) {
                    // This writer has no steps to leave anything to, so lists inside these
                    // elements are written in full here. The text is moved in and out again, not
                    // copied.
                    Writer writer(std::move(text));
                    writer.elements(type, field, from, to);
                    text = writer.take();
                });
        } else {
            elements(type, field, 0, count);
        }
        text_ += ']';
    }

    // {"x":1,"y":0.5}
    void numbers(std::string_view names, const void* field) {
        for (std::size_t i = 0; i < names.size(); ++i) {
            text_ += i ? ",\"" : "{\"";
            text_ += names[i];
            text_ += "\":";
            // Counts on the parts being floats that lie side by side in the order of their names.
            real(static_cast<const float*>(field)[i]);
        }
        text_ += '}';
    }

    template <class T> void number(T n) {
        // Room enough for the longest: 20 characters for a long long, 24 for a double. to_chars
        // puts no zero at the end, so its pointer marks where the number stops.
        char digits[32];
        text_.append(digits, std::to_chars(digits, digits + sizeof digits, n).ptr);
    }

    // The shortest text that reads back as the same number. JSON knows no infinity, and one bad stat must not cost the game.
    template <class T> void real(T n) {
        // Minus zero goes on to to_chars, which keeps its sign.
        if (n == 0 && !std::signbit(n)) text_ += '0';   // most of them
        else if (std::isnan(n)) text_ += '0';
        else number(std::clamp(n, std::numeric_limits<T>::lowest(), std::numeric_limits<T>::max()));
    }

    void quoted(const std::string& s) {
        text_ += '"';
        // Everything before this index is in text_ already. Plain stretches are copied whole when
        // a character to be escaped, or the end, is reached.
        std::size_t written = 0;
        for (std::size_t i = 0; i < s.size(); ++i) {
            // As a signed char, the bytes of Korean letters could be negative and pass for control
            // characters.
            const unsigned char c = s[i];
            if (c >= 0x20 && c != '"' && c != '\\') continue;
            text_.append(s, written, i - written);
            written = i + 1;
            constexpr char hex[] = "0123456789abcdef";
            if (c == '\n') text_ += "\\n";
            else if (c < 0x20) (text_ += c < 0x10 ? "\\u000" : "\\u001") += hex[c & 15];
            else (text_ += '\\') += static_cast<char>(c);
        }
        text_.append(s, written);
        text_ += '"';
    }

    std::string text_;
    Steps* later_ = nullptr;
};

template <class T> void setNumber(void* field, std::string_view digits) {
    const char* const end = digits.data() + digits.size();
    if constexpr (std::is_integral_v<T>) {
        T whole{};
        const auto [stop, error] = std::from_chars(digits.data(), end, whole);
        // All digits were used up: the number fits, or it is too large for T and the field keeps
        // its value. "3.0" stops at the point instead and is tried as a double.
        if (stop == end) {
            if (error == std::errc{}) as<T>(field) = whole;
            return;
        }
        double real = 0;   // 3.0 or 1e3
        if (std::from_chars(digits.data(), end, real).ec != std::errc{}) return;
        // Casting a double that T can't hold is undefined, so the range is checked first; int's
        // range serves the long long too. The cast cuts off the fraction: 3.7 becomes 3.
        if (std::abs(real) <= std::numeric_limits<int>::max()) as<T>(field) = static_cast<T>(real);
    } else {
        T real{};
        if (std::from_chars(digits.data(), end, real).ec == std::errc{}) as<T>(field) = real;
    }
}

// Takes the parser's events and fills the record. The innermost open object or list is on top of the stack.
class Filler : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, Filler> {
public:
    Filler(const Plan& plan, void* record) : rootPlan_(plan), root_(record) {}

    const char* refusal() const { return refusal_; }

    // Stores nothing: a field keeps its value, and a list doesn't grow.
    bool Null() { return take(); }
    bool Bool(bool b) {
        // A value that doesn't fit gets no field and is dropped without an error; the others below
        // do the same.
        if (void* field = fieldFor({Kind::Bool})) as<bool>(field) = b;
        return take();
    }
    bool RawNumber(const char* text, unsigned length, bool) {
        const std::string_view digits(text, length);
        // Digits arrive as text, so each kind is parsed at its own width and a long long doesn't
        // lose digits in a double. The parts of a position or colour have no TypeInfo of their own
        // and go another way.
        if (!open_.empty() && open_.back().numbers) component(digits);
        else if (void* field = fieldFor({Kind::Int, Kind::Long, Kind::Float, Kind::Double, Kind::Enum})) {
            switch (target_->kind) {
            case Kind::Int: setNumber<int>(field, digits); break;
            case Kind::Long: setNumber<long long>(field, digits); break;
            case Kind::Float: setNumber<float>(field, digits); break;
            case Kind::Double: setNumber<double>(field, digits); break;
            default: {
                // Starts from the present value, so that digits setNumber() turns down write back
                // what was there.
                int value = readEnum(*target_, field);
                setNumber<int>(&value, digits);
                writeEnum(*target_, field, value);
            }
            }
        }
        return take();
    }
    bool String(const char* text, unsigned length, bool) {
        if (void* field = fieldFor({Kind::Text})) as<std::string>(field).assign(text, length);
        return take();
    }

    bool StartObject() {
        if (open_.size() == deepest_nesting) return refuse("nested too deeply");
        // Stays blank if no record fits here, but is pushed all the same: what it contains is then
        // passed over, and its end has something to pop.
        Open inside;
        if (open_.empty()) {
            inside.plan = &rootPlan_;
            inside.record = root_;
        } else if (void* field = fieldFor({Kind::Record, Kind::Shared, Kind::Vec2, Kind::Vec3, Kind::Color})) {
            switch (target_->kind) {
            case Kind::Record:
                inside.plan = &planOf(*target_);
                inside.record = field;
                break;
            case Kind::Shared: {
                inside.plan = &planOf(*target_);
                // A new record takes the place of the old one, which isn't filled in place:
                // members that the text lacks have what createRecord() gave them, not what the
                // field's former record held.
                std::shared_ptr<void> record = inside.plan->info->createRecord();
                inside.record = record.get();
                target_->setShared(field, std::move(record));
                break;
            }
            default:
                inside.numbers = target_->kind == Kind::Color ? "rgba" : target_->kind == Kind::Vec3 ? "xyz" : "xy";
                inside.record = field;
            }
        }
        open_.push_back(inside);
        target_ = nullptr;
        return elements_ <= most_elements || refuse("too much in it");
    }
    bool Key(const char* text, unsigned length, bool) {
        Open& object = open_.back();
        const std::string_view name(text, length);
        target_ = nullptr;
        if (object.numbers) {
            const char* found = length == 1 ? std::strchr(object.numbers, text[0]) : nullptr;
            object.next = found ? found - object.numbers : std::string::npos;
        } else if (object.plan) {
            // Nearly always the next member; otherwise somebody else wrote this, or an older game.
            const auto& members = object.plan->members;
            // next is one past the member found last, so a text in field order costs one
            // comparison a name. With members A, B, C and a text without B, the name C fails
            // against B, the map gives 2, and next becomes 3.
            if (object.next >= members.size() || members[object.next].name != name) {
                const auto found = object.plan->byName.find(name);
                // target_ stays null, so the value is passed over. next stays too, and the name
                // after the unknown one can still match at once.
                if (found == object.plan->byName.end()) return true;
                object.next = found->second;
            }
            const Plan::Member& member = members[object.next++];
            target_ = member.type;
            field_ = static_cast<char*>(object.record) + member.offset;
        }
        return true;
    }
    bool EndObject(unsigned) { return close(); }

    bool StartArray() {
        if (open_.empty()) return refuse("a list where a record was expected");
        if (open_.size() == deepest_nesting) return refuse("nested too deeply");
        Open inside;
        if (void* field = fieldFor({Kind::List})) {
            inside.list = target_;
            inside.record = field;
            // The text replaces the list. Without this, new elements would follow those that the
            // record had already.
            target_->resize(field, 0);
        }
        open_.push_back(inside);
        // For "Level":[5] with an int Level, no list fits and target_ is still the int. Left
        // standing, it would let the 5 inside the list land in Level.
        target_ = nullptr;
        return true;
    }
    bool EndArray(unsigned) { return close(); }

private:
    struct Open {
        const Plan* plan = nullptr;        // of a record
        const TypeInfo* list = nullptr;
        const char* numbers = nullptr;     // names of a position's or a colour's parts
        void* record = nullptr;            // none of the three: something unknown, passed over
        std::size_t next = 0;
    };

    // Where the value at hand belongs, if it is of a kind that fits there. A list grows by it.
    void* fieldFor(std::initializer_list<Kind> kinds) {
        // Outside any record there is no place for a value; take() refuses it afterwards.
        if (open_.empty()) return nullptr;
        const Open& top = open_.back();
        if (top.list) target_ = top.list->element;
        // Comes before the list grows, so an element of the wrong kind leaves no gap: [1, "a", 2]
        // gives an int list two elements.
        if (!target_ || !contains(kinds, target_->kind)) return nullptr;
        if (!top.list) return field_;
        ++elements_;
        const std::size_t count = top.list->count(top.record);
        // Growing may move the elements. No open object points into them any more, since the next
        // element begins only after the last one was closed.
        top.list->resize(top.record, count + 1);
        return top.list->at(top.record, count);
    }

    void component(std::string_view digits) {
        const Open& top = open_.back();
        if (top.next != std::string::npos) setNumber<float>(static_cast<float*>(top.record) + top.next, digits);
    }

    // Ends every plain value, stored or not. The limit is checked here, after fieldFor() has
    // counted.
    bool take() {
        target_ = nullptr;
        if (open_.empty()) return refuse("a value where a record was expected");
        return elements_ <= most_elements || refuse("too much in it");
    }
    // The parser reports an end only for a start that was accepted, so there is something to pop.
    bool close() {
        open_.pop_back();
        target_ = nullptr;
        return true;
    }
    // Returning false makes the parser stop; the reason is kept, because the parser itself knows
    // only that it was stopped.
    bool refuse(const char* why) {
        refusal_ = why;
        return false;
    }

    const Plan& rootPlan_;
    void* root_;
    std::vector<Open> open_;
    // Type of the field that the next value is for, null if there is none. field_ counts only
    // while this is set, and not inside a list, where the place comes from the list itself.
    const TypeInfo* target_ = nullptr;
    void* field_ = nullptr;
    std::size_t elements_ = 0;
    const char* refusal_ = nullptr;
};

}  // namespace

std::string recordToJson(const ClassInfo& info, const void* record) {
    const Plan& plan = planOf(info);
    // An eighth to spare for growth: after 800 bytes, 900 are reserved. The first time this is 0.
    Writer writer(plan.lastSize + plan.lastSize / 8);
    writer.record(plan, record);
    std::string text = writer.take();
    plan.lastSize = text.size();
    return text;
}

// Everything but the long lists is written here already; only their elements wait. The steps point
// into the record and the plans, not at this object or the writer.
GradualJson::GradualJson(const ClassInfo& info, std::shared_ptr<const void> record) : info_(&info), record_(std::move(record)) {
    const Plan& plan = planOf(info);
    Writer writer(steps_);
    writer.record(plan, record_.get());
    // The tail behind the last long list, closing brackets included. It also means that there is
    // at least one step.
    writer.putOff();
    text_.reserve(plan.lastSize + plan.lastSize / 8);
}

void GradualJson::step() {
    // Needs a step to be there. It is removed only after it has run, since the queue owns the
    // function.
    steps_.front()(text_);
    steps_.pop_front();
}

void GradualJson::goOn(double seconds) {
    // The clock is read between steps, so the last one may run over. With no time given, nothing
    // is written.
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    while (!isDone() && std::chrono::steady_clock::now() < end) step();
}

std::string GradualJson::finish() {
    while (!isDone()) step();
    // info_ comes from the constructor that takes a record, so finish() needs an object made that
    // way.
    planOf(*info_).lastSize = text_.size();
    // The steps are done, so nothing points into the record any longer. The text is moved out
    // below, so finish() gives it only once.
    record_.reset();
    return std::move(text_);
}

// The text is taken apart where it stands: letter by letter into a buffer takes twice as long.
void recordFromJson(std::string text, const ClassInfo& info, void* record) {
    if (text.size() > largest_text) throw JsonError("too large: " + std::to_string(text.size()) + " bytes");
    const Plan& plan = planOf(info);
    plan.lastSize = text.size();   // it will be written at about the same size: a growing text would cost the first save its frame
    Filler filler(plan, record);
    rapidjson::Reader reader;
    // Texts are unescaped inside this buffer, which is why it is taken by value. The zero behind
    // the string's end tells the stream where to stop.
    rapidjson::InsituStringStream stream(text.data());
    // The iterative parser keeps its state on the heap, so deep nesting meets the filler's limit
    // and not the end of the call stack. The in-situ flag has to go with the stream above.
    constexpr unsigned flags = rapidjson::kParseIterativeFlag | rapidjson::kParseNumbersAsStringsFlag | rapidjson::kParseInsituFlag;
    const rapidjson::ParseResult result = reader.Parse<flags>(stream, filler);
    // On failure the record keeps what was filled before the error.
    if (result) return;
    const std::string why = filler.refusal() ? filler.refusal() : rapidjson::GetParseError_En(result.Code());
    throw JsonError(why + " (at byte " + std::to_string(result.Offset()) + ")");
}

}  // namespace engine
