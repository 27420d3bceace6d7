/*
 * Reads the template files at first use, builds each template as a root object in a scene of their
 * own, and finds them by name from then on. New documents pass through fixed stages: patterns are
 * spelled out, names entered, trees created, and fields filled last, so that a reference can reach
 * a template from any file. Looking up a template whose tree isn't there yet creates it on the
 * spot, without its fields. Entries point into the stored documents, so those must stay put until
 * forgetLines has detached the finished templates from them.
 */
#include "engine/data/template_library.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/data/scene_builder.h"
#include "engine/reflection/class_info.h"

#include <algorithm>
#include <list>
#include <unordered_map>

namespace engine {
namespace {

// The map is made at its first use, so a WrittenInPlace that is a global in another file can
// register before this file's own globals exist. The keys are views: the class name passed in must
// last as long as the map.
std::unordered_map<std::string_view, WrittenInPlace::Fill>& classesWrittenInPlace() {
    static std::unordered_map<std::string_view, WrittenInPlace::Fill> all;
    return all;
}

// What an object says itself comes on top of its pattern's lines.
void layOver(DataObject& base, DataObject own) {
    // Only what the object has set replaces the pattern's value.
    const auto put = [](auto& value, auto& over) {
        if (over) value = std::move(over);
    };
    put(base.at, own.at);
    put(base.turn, own.turn);
    put(base.scale, own.scale);
    put(base.tag, own.tag);
    put(base.layer, own.layer);
    put(base.off, own.off);
    put(base.on, own.on);
    // Fields of a component both have are put behind the pattern's and are therefore filled after
    // them, which lets += extend a list from the pattern.
    for (DataComponent& part : own.components) {
        const auto known = std::ranges::find(base.components, part.name, &DataComponent::name);
        if (known == base.components.end()) base.components.push_back(std::move(part));
        else std::ranges::move(part.fields, std::back_inserter(known->fields));
    }
    // Children are matched by name and merged in the same way at every depth. Name, line, use and
    // words of `base` are left alone, which followPatterns counts on.
    for (DataObject& child : own.children) {
        const auto known = std::ranges::find(base.children, child.name, &DataObject::name);
        if (known == base.children.end()) base.children.push_back(std::move(child));
        else layOver(*known, std::move(child));
    }
}

}  // namespace

// A second registration for the same class replaces the first.
WrittenInPlace::WrittenInPlace(std::string_view className, Fill fill) { classesWrittenInPlace()[className] = fill; }

struct TemplateLibrary::State {
    Scene scene{"templates", false};
    // A list, because entries keep pointers to the objects and file names inside, and a growing
    // vector would move them.
    std::list<DataDocument> documents;
    struct Entry {
        const DataObject* data = nullptr;
        const std::string* file = nullptr;
        // Owned by the scene. Null until structure has built the tree.
        Object* object = nullptr;
        // Stays set after building, too; it tells something only while `object` is still null.
        bool underWay = false;
    };
    // The keys are views of the names in the documents, and after forgetLines of the built
    // objects' names.
    std::unordered_map<std::string_view, Entry> entries;
    std::unordered_map<std::string, Ref<Component>> inPlace;   // by class and text
    std::vector<std::string> problems;

    // All are known before the first is built: templates refer to one another across files.
    void add(std::vector<DataDocument> read) {
        std::vector<const DataDocument*> added;
        for (DataDocument& document : read) {
            // This must come before the document is stored and entered, as it removes and replaces
            // objects that entries would point to.
            followPatterns(document);
            documents.push_back(std::move(document));
            added.push_back(&documents.back());
        }
        const auto forEach = [&](auto&& action) {
            for (const DataDocument* document : added)
                for (const DataObject& data : document->objects) action(*document, data);
        };
        forEach([&](const DataDocument& document, const DataObject& data) {
            // The first template of a name keeps its place. The second is reported, and fill
            // passes over it later.
            const auto [at, isNew] = entries.try_emplace(data.name, Entry{&data, &document.file});
            if (!isNew) report(document.file, data.line, "a template \"" + data.name + "\" stands in " + *at->second.file + " already");
        });
        forEach([&](const DataDocument&, const DataObject& data) { structure(data.name); });
        forEach([&](const DataDocument&, const DataObject& data) { fill(entries.at(data.name), data); });
    }

    // A pattern serves its own file, and may follow another one there.
    void followPatterns(DataDocument& document) {
        // Whatever has blanks is a pattern. Patterns are moved out of the document, so they never
        // become templates themselves, and the others keep their order.
        const auto firstPattern = std::ranges::stable_partition(document.objects, [](const DataObject& data) { return data.blanks.empty(); }).begin();
        const std::vector<DataObject> patterns(std::move_iterator(firstPattern), std::move_iterator(document.objects.end()));
        document.objects.erase(firstPattern, document.objects.end());

        for (DataObject& data : document.objects)
            for (std::size_t followed = 0; !data.words.empty(); ++followed) {
                const auto pattern = std::ranges::find(patterns, data.use, &DataObject::name);
                const bool fits = pattern != patterns.end() && pattern->blanks.size() == data.words.size();
                // A chain can use each pattern once at most. With 2 patterns, a third round means
                // that one has come up again, and the loop would never end.
                if (!fits || followed == patterns.size()) {
                    report(document.file, data.line, !fits ? "this file has no pattern \"" + data.use + "\" with " + std::to_string(data.words.size()) + " blanks"
                                                           : "the pattern \"" + data.use + "\" follows itself");
                    data.words.clear();
                    break;
                }
                // The result brings along the pattern's own use and words. If the pattern follows
                // another, the words aren't empty and the loop goes round again.
                DataObject whole = spelledOut(document.file, *pattern, data.words);
                // Name and line are taken over before `data` is moved from; layOver doesn't carry
                // them.
                whole.name = data.name;
                whole.line = data.line;
                layOver(whole, std::move(data));
                data = std::move(whole);
            }
    }

    // Objects first, in the order in which templates build on one another.
    Object* structure(std::string_view name) {
        // Builds a template's tree once and returns the same object afterwards. An unknown name
        // gives null.
        const auto found = entries.find(name);
        if (found == entries.end()) return nullptr;
        Entry& entry = found->second;
        if (entry.object) return entry.object;
        // Under way but without an object means that building this template has led back to it.
        if (entry.underWay) {
            report(*entry.file, entry.data->line, "the template \"" + std::string(name) + "\" builds on itself");
            return nullptr;
        }
        entry.underWay = true;
        SceneBuilder builder(*entry.file);
        entry.object = &scene.addRoot(builder.create(*entry.data));
        problems.insert(problems.end(), builder.problems_.begin(), builder.problems_.end());
        return entry.object;
    }

    void fill(Entry& entry, const DataObject& data) {
        // Skips a template that couldn't be built, and a second one of the same name, whose lines
        // must not land on the first one's object.
        if (!entry.object || entry.data != &data) return;
        SceneBuilder builder(*entry.file);
        // With this, resolve searches the template's own tree and the other templates, not the
        // scenes in play.
        builder.inTemplate_ = true;
        builder.fill(*entry.object, data, true);
        problems.insert(problems.end(), builder.problems_.begin(), builder.problems_.end());
    }

    // The order matters: the old keys and pointers lead into the documents, so the entries are
    // exchanged for ones that rest on the objects before the documents go. Templates that were
    // never built are forgotten.
    void forgetLines() {
        std::unordered_map<std::string_view, Entry> built;
        for (const auto& [name, entry] : entries)
            if (entry.object) built.emplace(entry.object->name(), Entry{.object = entry.object});
        entries = std::move(built);
        documents.clear();
    }

    void report(const std::string& file, int line, const std::string& what) {
        problems.push_back(file + ":" + std::to_string(line) + ": " + what);
        logError(problems.back());
    }

    void readAll() {
        std::vector<DataDocument> read;
        for (const std::string& file : dataFilesBelow(contentFolder() + "/templates")) {
            // A file that can't be read is reported and left out; the others still load.
            try {
                read.push_back(readDocument(file));
            } catch (const DataError& error) {
                problems.push_back(error.what());
                logError(error.what());
            }
        }
        add(std::move(read));
    }
};

// Lives as long as the program: games come and go in the tests, templates stay.
TemplateLibrary::State& TemplateLibrary::state() {
    static State* state = nullptr;
    if (!state) {
        // The pointer is set before reading starts, because building templates calls back into
        // this function. It would otherwise begin a second state.
        state = new State;
        state->readAll();
    }
    return *state;
}

Scene& TemplateLibrary::scene() { return state().scene; }

Ref<Object> TemplateLibrary::find(std::string_view name) { return state().structure(name); }

// Null for an unknown name, and for every template once the lines are forgotten.
const DataObject* TemplateLibrary::data(std::string_view name) {
    const auto found = state().entries.find(name);
    return found == state().entries.end() ? nullptr : found->second.data;
}

Ref<Component> TemplateLibrary::writtenInPlace(std::string_view className, const std::string& text) {
    const auto known = classesWrittenInPlace().find(className);
    if (known == classesWrittenInPlace().end()) return nullptr;
    // The class is part of the key, so the same text can stand for components of different
    // classes. The reference stays valid if the fill below adds further entries, as an
    // unordered_map doesn't move its elements.
    Ref<Component>& made = state().inPlace[std::string(className) + ": " + text];
    if (!made) {
        Object& object = scene().addRoot(std::make_unique<Object>(text));
        // Entered before it is filled, so that the same text met during the fill finds this
        // component. The class must be known to reflection, since the result isn't checked.
        made = &object.addComponent(*findClass(className));
        known->second(*made, text);
    }
    return made;
}

const std::vector<std::string>& TemplateLibrary::problems() { return state().problems; }
void TemplateLibrary::forgetLines() { state().forgetLines(); }
void TemplateLibrary::addForTests(const DataDocument& document) { state().add({document}); }

}  // namespace engine
