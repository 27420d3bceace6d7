// What stands in the data and is met by nobody. A thing is met when a place, a shop, a chest, a kit, a recipe, a talk or a foe on the
// road leads to it; that a template exists is not enough. From every place this follows whatever is named there, as far as it goes.
#include "combat/death/the_scrap.h"
#include "engine/animation/motion.h"
#include "engine/core/log.h"
#include "engine/data/document.h"
#include "engine/data/scene_builder.h"
#include "engine/reflection/class_info.h"
#include "items/item_data.h"
#include "items/prefixes.h"
#include "perks/perk.h"
#include "tests/support/test_world.h"
#include "ui/dialogue/conversation.h"

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>
#include <sstream>

namespace {

namespace fs = std::filesystem;
using Names = std::set<std::string, std::less<>>;

// Lists of all there is lead nowhere: what luck can give out of them is named below.
constexpr std::string_view catalogues[] = {"ItemCatalogue"};

std::string read(const fs::path& folder, std::string_view extension) {
    std::stringstream text;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == extension) text << std::ifstream(entry.path()).rdbuf() << '\n';
    return text.str();
}

Names matches(const std::string& text, const char* pattern) {
    Names found;
    const std::regex expression(pattern);
    for (std::sregex_iterator at(text.begin(), text.end(), expression), end; at != end; ++at) found.insert((*at)[1]);
    return found;
}

bool isName(const std::string& text) { return !text.empty() && std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '_'; }); }

// Companions find theirs by name: who, and what about.
bool isCompanionsWord(const std::string& name) { return std::regex_match(name, std::regex("[A-Z][a-z]+(Joined|Home|Word([2-6]|Rain))")); }

class Road {
public:
    Road() {
        for (std::string_view one : catalogues)
            for (const FieldInfo& field : findClass(one)->ownFields) catalogued_.emplace(field.name);
        for (Ref<ItemData> item : Templates::all<ItemData>()) byID_.emplace(item->ID, &item->object());
        for (Ref<Perk> perk : Templates::all<Perk>()) byID_.emplace(perk->id, &perk->object());

        const fs::path root = fs::path(contentFolder()).parent_path();
        const std::string code = read(root / "src", ".cpp");
        codeSays_ = matches(code, R"re("([^"\n]{2,60})")re");
        codeSets = matches(code, R"(\b([A-Za-z_]\w*)\s*=[^=])");
        codeSets.merge(matches(code, R"(Hold\(&(\w+))"));
        codeSets.merge(matches(code, R"(&B::\w+, &U::(\w+))"));   // the conditions that buffs raise
        codeAsks = matches(code + read(root / "src", ".h"), R"((?:\.|->|::|!|\(|&&|\|\| )([A-Za-z_]\w*))");

        declared_ = matches(read(root / "src", ".h"), R"(class (\w+))");
        for (const char* folder : {"scenes", "templates"}) {
            const std::string text = read(root / "data" / folder, ".txt");
            static const std::regex word(R"([A-Za-z_]\w+)");
            for (std::sregex_iterator at(text.begin(), text.end(), word), end; at != end; ++at) ++words_[at->str()];
        }

        for (const std::string& scene : SceneBuilder::sceneNames()) {
            if (scene == "Main") continue;
            TestWorld world;
            world.world().addObjects(SceneBuilder::readScene("Main"));
            if (scene != "Boot") world.world().addObjects(SceneBuilder::readScene(scene));
            for (Ref<Object> root : Scenes::roots()) meet(root);
            clearLog();
        }
        for (const std::string& word : codeSays_) meetNamed(word);
        for (Ref<Perk> perk : Templates::all<Perk>()) meet(&perk->object());   // whoever has the points can learn it
        for (Ref<TheScrap> scrap : Templates::all<TheScrap>()) meet(&scrap->object());   // the pool takes what there is
        for (Ref<PrefixData> prefix : Templates::all<PrefixData>()) meet(&prefix->object());   // luck gives them all
        for (Ref<ItemData> item : Templates::all<ItemData>())
            if (!item->CAN_NOT_DROP || item->Steel_Requirement + item->Wood_Requirement + item->Fabric_Requirement + item->Chemical_Requirement > 0) meet(&item->object());
        for (const Motion* motion : Motion::all())
            if (motions_.contains(motion->name)) meetClips(*motion);
    }

    bool knows(const Object& thing) const { return met_.contains(key(thing.handle())); }

    Names classes, flags, kinds, sounds, sprites, clips, codeSets, codeAsks;

    bool isOfTests(std::string_view className) const { return !declared_.contains(className); }
    bool isNamed(const std::string& name) const {   // by anything but its own definition
        const auto found = words_.find(name);
        if (Templates::find(name)->get<Conversation>() && isCompanionsWord(name)) return true;
        const int ownWords = byID_.contains(name) ? 2 : 1;   // its heading, and its ID
        return codeSays_.contains(name) || (found != words_.end() && found->second > ownWords);
    }

private:
    static std::uint64_t key(Handle handle) { return std::uint64_t{handle.generation} << 32 | handle.slot; }

    void meetNamed(const std::string& name) {
        if (const Ref<Object> there = Templates::find(name)) meet(there);
        if (const auto thing = byID_.find(name); thing != byID_.end()) meet(thing->second);
    }

    void meet(Ref<Object> object) {
        if (!object || !met_.insert(key(object->handle())).second) return;
        for (const auto& component : object->components()) {
            const ClassInfo& info = component->classInfo();
            meetClass(info);
            char* self = static_cast<char*>(dynamic_cast<void*>(component.get()));
            meetFields(info, self);
            if (info.name == "Animator") motions_.insert(*reinterpret_cast<std::string*>(self + info.field("motion")->offset));
            if (info.name.ends_with("Manager"))   // takes what its fields are called
                for (const FieldInfo& field : info.fields)
                    if (field.type->kind == Kind::Ref) meetNamed(std::string(field.name));
        }
        for (std::size_t i = 0; i < object->childCount(); ++i) meet(object->child(i));
    }

    void meetClass(const ClassInfo& info) {
        if (!classes.emplace(info.name).second) return;
        for (const BaseInfo& base : info.bases)
            if (const ClassInfo* known = findClass(base.name)) meetClass(*known);
    }

    void meetFields(const ClassInfo& info, char* self) {
        for (const FieldInfo& field : info.fields)
            if (!catalogued_.contains(field.name)) meetValue(field.name, *field.type, self + field.offset);
    }

    void meetValue(std::string_view name, const TypeInfo& type, void* value) {
        switch (type.kind) {
            case Kind::Bool: if (*static_cast<bool*>(value)) flags.emplace(name); break;
            case Kind::Text: meetNamed(*static_cast<std::string*>(value)); break;
            case Kind::Sprite: sprites.emplace(static_cast<Sprite*>(value)->name()); break;
            case Kind::Sound: sounds.emplace(static_cast<Sound*>(value)->name()); break;
            case Kind::Ref: meetEntity(*static_cast<Handle*>(value)); break;
            case Kind::Enum: kinds.insert(std::string(type.name) + " " + std::to_string(*static_cast<int*>(value))); break;
            case Kind::Record: if (const ClassInfo* record = findClass(type.name)) meetFields(*record, static_cast<char*>(value)); break;
            case Kind::Shared:
                if (const auto record = type.getShared(value); record && shared_.insert(record).second)
                    if (const ClassInfo* known = findClass(type.name)) meetFields(*known, static_cast<char*>(record.get()));
                break;
            case Kind::List:
                for (std::size_t i = 0; i < type.count(value); ++i) meetValue(name, *type.element, type.at(value, i));
                break;
            case Kind::Events:
                for (const EventCall& call : static_cast<EventList*>(value)->calls()) {
                    meetEntity(call.target.handle());
                    const auto& argument = call.argument.any();
                    if (const auto* text = std::get_if<std::string>(&argument)) meetNamed(*text);
                    if (const auto* thing = std::get_if<Ref<Entity>>(&argument)) meetEntity(thing->handle());
                    if (const auto* sound = std::get_if<Sound>(&argument)) sounds.emplace(sound->name());
                    if (const auto* sprite = std::get_if<Sprite>(&argument)) sprites.emplace(sprite->name());
                }
                break;
            default: break;
        }
    }

    void meetEntity(Handle handle) {
        const Ref<Entity> thing = Ref<Entity>::fromHandle(handle);
        if (auto* object = dynamic_cast<Object*>(thing.get())) meet(object);
        if (auto* component = dynamic_cast<Component*>(thing.get())) meet(&component->object());
    }

    void meetClips(const Motion& motion) {
        for (const MotionLayer& layer : motion.layers)
            for (const MotionLayer::State& state : layer.states) {
                if (!state.clip) continue;
                clips.insert(state.clip->name);
                for (const ClipEvent& event : state.clip->events)
                    if (event.hasArgument) sounds.insert(event.argument.text);
                for (const Clip::Part& part : state.clip->parts)
                    for (const auto& track : part.tracks)
                        if (track) for (const Sprite& sprite : track->sprites) sprites.emplace(sprite.name());
            }
    }

    std::set<std::uint64_t> met_;
    std::set<std::shared_ptr<void>> shared_;
    std::map<std::string, Ref<Object>, std::less<>> byID_;
    std::map<std::string, int, std::less<>> words_;
    Names catalogued_, codeSays_, declared_, motions_;
};

const Road& road() {
    static const Road all;
    return all;
}

// What nobody can meet, and why. Whoever gives one of these a place takes it off this list, or the check says so.
const std::map<std::string_view, std::string_view> dead{
    {"Buff_ArmorRatio", "does nothing"},
    {"Buff_PhysicalDMGTaken", "does nothing"},
    {"Buff_StewDMGEffect", "only tells a figure"},
    {"Buff_BerserkerB", "the same as Buff_Berserker, without a figure to tell"},
    {"Buff_PerfectionistDeBuff", "whoever is no longer spotless loses his buff instead"},
    {"PE_Diplomat", "no rule asks for it"},
    {"PE_Engineer", "no rule asks for it"},
    {"PE_Experienced", "no rule asks for it"},
    {"PE_Mercenary", "no rule asks for it"},
    {"PE_Thief", "no rule asks for it"},
    {"AttachAtBACK", "every weapon is drawn for a hand"},
    {"CustomSizeEnabled", "every weapon is drawn at its size"},
    {"isInfiniteAmmo", "what needs no ammunition says so by its kind"},
    {"Can_Only_Die_Once", "the dead of the story are kept by their records, and groups come back by their own clock"},
    {"Do_Not_TurnOn_OnInitialization", "places switch people off in their data"},
    {"Gladiator_But_AgainstPlayer", "the pit gives each fighter the colour of his side"},
    {"Zovade_Close_Strong", "she only shows what she could do"},
};


// Without those that are known to be dead; those that turn out to be alive are named, too.
std::string lines(Names unmet, const Names& all) {
    std::string text;
    for (const auto& [name, reason] : dead)
        if (all.contains(name) && unmet.erase(std::string(name)) == 0) text += std::string(name) + " is met, and still called dead\n";
    for (const std::string& name : unmet) text += name + "\n";
    return text;
}

constexpr const char* how = "No player ever meets these: give them a carrier, or a reason in the list above";

TEST(Met, EveryKindOfBuffAndEffect) {
    Names unmet, all;
    for (const ClassInfo* one : allClasses()) {
        if (!one->createComponent || !(one->derivesFrom("Buff") || one->derivesFrom("Perk_Effect"))) continue;
        if (road().isOfTests(one->name)) continue;
        all.emplace(one->name);
        if (!road().classes.contains(one->name)) unmet.emplace(one->name);
    }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// Rows of a table: the data names them.
TEST(Met, EveryRow) {
    Names unmet, all;
    for (std::string_view table : {"StatBuff", "PerkGain", "GearPart", "SmallMeal"})
        for (const auto& row : findEnum(table)->enumerators) {
            all.emplace(row.name);
            if (!road().kinds.contains(std::string(table) + " " + std::to_string(row.value))) unmet.emplace(row.name);
        }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// What the rules ask of an item, a hit or a body, and set nowhere themselves.
TEST(Met, EveryFlag) {
    Names unmet, all;
    for (std::string_view one : {"ItemIdentity", "WeaponHandling", "ItemLooks", "ItemKinds", "SpecialItems", "Deal_Damage", "WeaponPassives", "UnitAI", "UnitTraits"})
        for (const FieldInfo& field : findClass(one)->ownFields) {
            if (field.type->kind != Kind::Bool || road().codeSets.contains(field.name) || !road().codeAsks.contains(field.name)) continue;
            all.emplace(field.name);
            if (!road().flags.contains(field.name)) unmet.emplace(field.name);
        }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

TEST(Met, EveryClip) {
    Names unmet, all;
    for (const Motion* motion : Motion::all())
        for (const MotionLayer& layer : motion->layers)
            for (const auto& state : layer.states) {
                if (!state.clip) continue;
                all.insert(state.clip->name);
                if (!road().clips.contains(state.clip->name)) unmet.insert(state.clip->name);
            }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// Everything that lies in a folder under a name of its own.
Names filesBelow(const fs::path& folder) {
    Names all;
    for (const auto& file : fs::recursive_directory_iterator(fs::path(contentFolder()).parent_path() / folder))
        if (file.is_regular_file() && file.path().extension() != ".md") all.insert(file.path().stem().string());
    return all;
}

std::string unmetOf(const Names& all, const Names& met) {
    Names unmet;
    std::ranges::set_difference(all, met, std::inserter(unmet, unmet.end()));
    return lines(unmet, all);
}

TEST(Met, EverySound) { EXPECT_EQ(unmetOf(filesBelow("build/sounds"), road().sounds), "") << how; }
TEST(Met, EveryDrawing) { EXPECT_EQ(unmetOf(filesBelow("data/art"), road().sprites), "") << how; }

// A template that nobody names is never seen, heard or read.
TEST(Met, EveryTemplate) {
    Names unmet, all;
    for (Ref<Object> one : Templates::all()) {
        if (!isName(one->name())) continue;   // a text: its owner is asked
        all.insert(one->name());
        if (!road().knows(*one) && !road().isNamed(one->name())) unmet.insert(one->name());
    }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

}  // namespace
