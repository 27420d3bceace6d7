/*
 * Reads clips and motions from data files into one library, which is filled at the first call of
 * named, problems, all or addForTests. Loading takes two rounds: add turns clips into tracks and
 * events while it puts motions aside, then reads the motions, a used one before its users, because
 * states point straight at clips and a user starts as a copy of the finished motion. Mistakes are
 * logged and collected, and reading goes on with what is left. Track::at later turns the stored
 * keys into a value for a moment.
 */
#include "engine/animation/motion.h"

#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/data/scene_builder.h"

#include <algorithm>
#include <charconv>
#include <map>

namespace engine {

// Needs at least one key, and keys in rising order of time. Before the first and after the last
// key the end values hold, so a single key gives a constant.
float Track::at(float time) const {
    if (time <= keys.front().time) return keys.front().value;
    if (time >= keys.back().time) return keys.back().value;
    // Ends without a bounds check because the last key lies after time. Key a is then at or before
    // time and b after it, so the division below can't be by zero. Of two keys at one time the
    // later one counts from that moment on, which makes a jump.
    std::size_t next = 1;
    while (keys[next].time <= time) ++next;
    const Key &a = keys[next - 1], &b = keys[next];
    float share = (time - a.time) / (b.time - a.time);
    // With keys 0 = 25 and 0.3 = -25, time 0.075 gives a share of 0.25, eased to 0.15625, and so
    // about 17.2 instead of the 12.5 of a linear track.
    if (!linear) share = share * share * (3 - 2 * share);   // limbs slow down before they turn back
    return a.value + (b.value - a.value) * share;
}

// The first of that name wins, so a motion's own state hides an inherited one, which readMotion
// puts behind it. Gives -1 if there is none.
int MotionLayer::find(std::string_view name) const {
    for (std::size_t i = 0; i < states.size(); ++i)
        if (states[i].name == name) return static_cast<int>(i);
    return -1;
}

namespace {

struct ChannelName {
    std::string_view name;
    Channel channel;
};
// Fields that fill exactly one channel. Those that fill several, tint, shade and scale, are
// handled in readTrack before this table is asked.
constexpr ChannelName channel_names[] = {
    {"x", Channel::X}, {"y", Channel::Y}, {"turn", Channel::Turn}, {"scaleX", Channel::ScaleX}, {"scaleY", Channel::ScaleY},
    {"alpha", Channel::Alpha}, {"on", Channel::On}, {"sprite", Channel::Sprite},
};

class Library {
public:
    Library() {
        std::vector<DataDocument> documents;
        // A file that can't be read costs only itself. The others are gathered first and added
        // together, so that clips and motions may refer to each other whatever the order of the
        // files.
        for (const std::string& file : dataFilesBelow(contentFolder() + "/motion")) {
            try {
                documents.push_back(readDocument(file));
            } catch (const DataError& error) {
                report(error.what());
            }
        }
        add(documents);
    }

    // Clips first: motions name them across files.
    void add(const std::vector<DataDocument>& documents) {
        struct Written { const DataObject* data; const std::string* file; };
        // Points into the documents, which therefore must outlive this call but needn't live
        // longer.
        std::vector<Written> waiting;
        for (const DataDocument& document : documents) {
            file_ = document.file;
            for (const DataObject& data : document.objects) {
                const std::string first = data.components.empty() ? "" : data.components[0].name;
                if (first == "Clip") readClip(data);
                else if (first == "Layer" || !data.use.empty()) waiting.push_back({&data, &document.file});
                else problem(data.line, data.name + " begins neither with Clip nor with Layer");
            }
        }
        // Then the motions, each after the one that it uses.
        const auto readIfReady = [this](const Written& motion) {
            if (!motion.data->use.empty() && !motions.contains(motion.data->use)) return false;
            // The first round left file_ at the last document, so it is set again for the messages
            // of this motion.
            file_ = *motion.file;
            readMotion(*motion.data);
            return true;
        };
        // Repeats until a pass reads nothing. If C uses B, B uses A and they are written in that
        // order, the passes read A, then B, then C. What remains waits for a missing motion or for
        // itself.
        while (std::erase_if(waiting, readIfReady) > 0) {}
        for (const Written& motion : waiting) {
            file_ = *motion.file;
            problem(motion.data->line, motion.data->name + ": there is no motion \"" + motion.data->use + "\" to use, or it builds on itself");
        }
    }

    // Held by pointer, so that a clip keeps its address while the map grows: states keep plain
    // pointers to it.
    std::map<std::string, std::unique_ptr<Clip>, std::less<>> clips;
    std::map<std::string, std::unique_ptr<Motion>, std::less<>> motions;
    std::vector<std::string> problems;

private:
    void report(const std::string& what) {
        problems.push_back(what);
        logError(what);
    }
    void problem(int line, const std::string& what) { report(file_ + ":" + std::to_string(line) + ": " + what); }

    void readClip(const DataObject& data) {
        auto clip = std::make_unique<Clip>();
        clip->name = data.name;
        // The length must be known before events and parts are read, since timeOf checks their
        // times against it.
        for (const DataField& field : data.components[0].fields) {
            if (field.name == "length") clip->length = static_cast<float>(field.value.number);
            else if (field.name == "loop") clip->loop = field.value.text == "true";
            else if (field.name == "speed") clip->speedParameter = field.value.text;
            else if (field.name == "blend") clip->blend = static_cast<float>(field.value.number);
            else problem(field.line, data.name + ": a clip knows length, loop, speed and blend, not \"" + field.name + "\"");
        }
        if (clip->length <= 0) problem(data.line, data.name + " needs a length above 0");
        for (std::size_t i = 1; i < data.components.size(); ++i) {
            if (data.components[i].name == "Events") readEvents(*clip, data.components[i]);
            else readPart(*clip, data.components[i]);
        }
        // The first clip of a name stays. try_emplace then leaves the newcomer with the local
        // pointer, which frees it.
        if (!clips.try_emplace(clip->name, std::move(clip)).second) problem(data.line, "there are two clips \"" + data.name + "\"");
    }

    // Reports a bad time but still returns one: 0 if no number could be read, otherwise the number
    // as it stands, even outside the clip. The small tolerance lets a key at the very end pass
    // despite rounding.
    float timeOf(const std::string& text, const Clip& clip, int line) {
        float time = 0;
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), time);
        if (error != std::errc{} || end != text.data() + text.size()) problem(line, clip.name + ": \"" + text + "\" is not a time");
        else if (time < 0 || time > clip.length + 1e-4f) problem(line, clip.name + ": " + text + " lies outside the clip");
        return time;
    }

    void readEvents(Clip& clip, const DataComponent& data) {
        for (const DataField& field : data.fields) {
            ClipEvent event{timeOf(field.name, clip, field.line), field.value.text, {}, !field.value.items.empty()};
            if (event.hasArgument) event.argument = field.value.items[0];
            clip.events.push_back(std::move(event));
        }
        // Stable, so that events of the same moment keep the order in which they are written.
        std::ranges::stable_sort(clip.events, [](const ClipEvent& a, const ClipEvent& b) { return a.time < b.time; });
    }

    void readPart(Clip& clip, const DataComponent& data) {
        Clip::Part part;
        part.name = data.name;
        bool linear = false;
        for (const DataField& field : data.fields) {
            if (field.name == "ease") linear = field.value.text == "linear";
            else readTrack(clip, part, field);
        }
        // Only now, because ease may stand before or after the tracks it applies to. It holds for
        // all tracks of the part.
        for (auto& track : part.tracks)
            if (track) track->linear = linear;
        clip.parts.push_back(std::move(part));
    }

    void readTrack(const Clip& clip, Clip::Part& part, const DataField& field) {
        // Makes a track only when a key is about to go into it, so that no track stays empty;
        // Track::at relies on that.
        const auto track = [&](Channel channel) -> Track& {
            auto& made = part.tracks[static_cast<std::size_t>(channel)];
            if (!made) made = std::make_shared<Track>();
            return *made;
        };
        const auto keys = [&](auto&& add) {
            if (field.value.form != DataValue::Form::Record) return add(0.f, field.value);   // one value throughout
            for (const auto& [time, value] : field.value.fields) add(timeOf(time, clip, value.line), value);
        };
        if (field.name == "tint" || field.name == "shade")
            return keys([&](float time, const DataValue& data) {
                // A colour becomes three tracks with keys at the same times. An unreadable one
                // leaves out just its own key.
                const std::optional<Color> color = colorOf(data);
                if (!color) return problem(data.line, clip.name + ": \"" + data.text + "\" is not a colour");
                for (const auto& [channel, value] : {std::pair{Channel::Red, color->r}, {Channel::Green, color->g}, {Channel::Blue, color->b}}) {
                    track(channel).keys.push_back({time, value});
                    track(channel).multiplies = field.name == "shade";
                }
            });
        if (field.name == "scale")
            return keys([&](float time, const DataValue& value) {
                track(Channel::ScaleX).keys.push_back({time, static_cast<float>(value.number)});
                track(Channel::ScaleY).keys.push_back({time, static_cast<float>(value.number)});
            });
        for (const ChannelName& known : channel_names) {
            if (known.name != field.name) continue;
            return keys([&](float time, const DataValue& value) {
                Track& target = track(known.channel);
                if (known.channel != Channel::Sprite) {
                    if (value.form != DataValue::Form::Number) problem(value.line, clip.name + ": \"" + value.text + "\" is not a number");
                    return target.keys.push_back({time, static_cast<float>(value.number)});
                }
                const Sprite sprite = Sprite::named(value.text);
                if (!sprite) problem(value.line, clip.name + ": there is no picture \"" + value.text + "\"");
                // The key's value is the place that its picture is about to take: the third
                // picture gets 2. A missing picture is stored too, so the places keep matching.
                target.keys.push_back({time, static_cast<float>(target.sprites.size())});
                target.sprites.push_back(sprite);
            });
        }
        problem(field.line, clip.name + ": a part has no \"" + field.name + "\"");
    }

    void readMotion(const DataObject& data) {
        // A copy, so changes here don't reach the used motion; the clips are shared. The lookup
        // can't fail, since add waits until the used motion is there.
        auto motion = data.use.empty() ? std::make_unique<Motion>() : std::make_unique<Motion>(*motions.at(data.use));
        motion->name = data.name;
        std::size_t layers = 0;
        for (const DataComponent& one : data.components) {
            if (one.name == "Loose") {
                for (const DataField& field : one.fields) motion->loose.push_back({field.name, static_cast<float>(field.value.number)});
                continue;
            }
            // Layers are matched by position: the first one written here extends the first of the
            // used motion, and those beyond its count are added.
            if (layers == motion->layers.size()) motion->layers.emplace_back();
            MotionLayer& layer = motion->layers[layers++];
            // Sets the inherited states aside so that the motion's own come before them.
            std::vector<MotionLayer::State> used = std::exchange(layer.states, {});
            for (const DataField& field : one.fields) {
                const auto clip = clips.find(field.name);
                if (clip == clips.end()) {
                    problem(field.line, data.name + ": there is no clip \"" + field.name + "\"");
                    continue;
                }
                MotionLayer::State& state = layer.states.emplace_back();
                state.name = field.name;
                state.clip = clip->second.get();
                readRule(field, *motion, state);
                for (const Clip::Part& part : clip->second->parts)
                    addOnce(motion->parts, part.name);
            }
            layer.states.insert(layer.states.end(), std::make_move_iterator(used.begin()), std::make_move_iterator(used.end()));
        }
        // Checked once all layers are complete, as a state may come after one that is written
        // later or inherited.
        for (const MotionLayer& layer : motion->layers)
            for (const MotionLayer::State& state : layer.states)
                if (!state.after.empty() && layer.find(state.after) < 0)
                    problem(data.line, data.name + ": " + state.name + " comes after \"" + state.after + "\", which its layer doesn't have");
        if (!motions.try_emplace(motion->name, std::move(motion)).second) problem(data.line, "there are two motions \"" + data.name + "\"");
    }

    // "AnimInt 5, isRunner, not Empty, RunVarInt > 2, after Run"
    void readRule(const DataField& field, Motion& motion, MotionLayer::State& state) {
        std::string_view rest = field.value.text;
        while (!rest.empty()) {
            std::string_view one = rest.substr(0, rest.find(','));
            // Takes the comma along; the last piece has none, hence the limit.
            rest.remove_prefix(std::min(rest.size(), one.size() + 1));
            std::vector<std::string> words;
            for (std::size_t from = 0; (from = one.find_first_not_of(' ', from)) != one.npos;) {
                const std::size_t to = std::min(one.find(' ', from), one.size());
                words.emplace_back(one.substr(from, to - from));
                from = to;
            }
            if (words.empty()) continue;
            if (words[0] == "after" && words.size() == 2) {
                state.after = words[1];
                continue;
            }
            Condition condition;
            // Flags are numbers, 0 when unset, so "not" asks for 0.
            if (words[0] == "not" && words.size() == 2) condition = {words[1], Condition::Test::Equal, 0};
            else {
                // A lone name keeps the defaults of Condition, equal to 1, which is a set flag.
                // Two words ask for equality with the number, three bring their own comparison.
                condition.parameter = words[0];
                if (words.size() == 3) {
                    condition.test = words[1] == "<" ? Condition::Test::Less : words[1] == ">" ? Condition::Test::More : Condition::Test::Unequal;
                    if (words[1] != "<" && words[1] != ">" && words[1] != "!=") problem(field.line, motion.name + ": a rule compares with <, > or !=");
                }
                if (words.size() > 1) {
                    const std::string& number = words.back();
                    const auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), condition.value);
                    if (error != std::errc{} || end != number.data() + number.size()) problem(field.line, motion.name + ": \"" + number + "\" is not a number");
                }
            }
            // Must come before the condition is moved away on the next step.
            addOnce(motion.parameters, condition.parameter);
            state.conditions.push_back(std::move(condition));
        }
    }

    // The file being read, for problem; add sets it before it reads from a document.
    std::string file_;
};

Library& library() {
    // Never deleted, so pointers to motions and clips stay valid even while the program shuts
    // down.
    static Library& all = *new Library;
    return all;
}

}  // namespace

const Motion* Motion::named(std::string_view name) {
    const auto found = library().motions.find(name);
    return found == library().motions.end() ? nullptr : found->second.get();
}

const std::vector<std::string>& Motion::problems() { return library().problems; }

std::vector<const Motion*> Motion::all() {
    std::vector<const Motion*> found;
    for (const auto& [name, motion] : library().motions) found.push_back(motion.get());
    return found;
}

// Goes into the same library as the data files, which the first call loads beforehand; a name that
// is already taken there is reported and keeps its former meaning.
void Motion::addForTests(const DataDocument& document) { library().add({document}); }

}  // namespace engine
