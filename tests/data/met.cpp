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

#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <ranges>
#include <regex>
#include <set>
#include <sstream>

namespace {

namespace fs = std::filesystem;
using Names = std::set<std::string, std::less<>>;

// Lists of all there is lead nowhere: what luck can give out of them is named below.
constexpr std::string_view catalogues[] = {"ItemCatalogue"};

// Joins all files below the folder, subfolders included, into one string. The directory iterator
// promises no order, so use the result only for sets and counts, as the callers here do. The
// newline after each file gives the next file's first line the line break that several patterns
// look for.
std::string read(const fs::path& folder, std::string_view extension) {
    std::stringstream text;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == extension) text << std::ifstream(entry.path()).rdbuf() << '\n';
    return text.str();
}

// Keeps the first capture group of every match, so a pattern needs exactly one capturing group
// around the wanted name; all others must be written (?:...). Repeats collapse in the set. The
// iterators point into the text, which therefore has to live until the loop ends; a temporary
// handed in by the caller does.
Names matches(const std::string& text, const char* pattern) {
    Names found;
    const std::regex expression(pattern);
    for (std::sregex_iterator at(text.begin(), text.end(), expression), end; at != end; ++at) found.insert((*at)[1]);
    return found;
}

// Letters, digits and underscores only, and not empty. A template whose name holds a space or a
// full stop is thus taken for a text. The lambda takes unsigned char because isalnum is undefined
// for negative values, which bytes beyond ASCII can be.
bool isName(const std::string& text) { return !text.empty() && std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '_'; }); }

// Companions find theirs by name: who, and what about.
bool isCompanionsWord(const std::string& name) { return std::regex_match(name, std::regex("[A-Z][a-z]+(Joined|Home|Word([2-6]|Rain))")); }

// Gives "Class field" with the class that declares the field, not the one it was reached through:
// the class's own fields come first, then the bases, depth first. A field declared in Buff reads
// "Buff field" from every class derived from it, so the walk and the checks arrive at the same
// key. If nobody declares it, the bare field name comes back.
std::string fullName(const ClassInfo& info, std::string_view field) {
    for (const FieldInfo& own : info.ownFields)
        if (own.name == field) return std::string(info.name) + " " + std::string(field);
    for (const BaseInfo& base : info.bases)
        if (const ClassInfo* known = findClass(base.name); known && known->field(field)) return fullName(*known, field);
    return std::string(field);
}

// Walks once through everything that can be reached and keeps what it saw as sets of names. The
// sets that begin with code come from the text of the sources, the others from living objects. The
// checks below only look things up in them.
class Road {
public:
    // The order matters. The catalogue fields and the IDs have to be known before the first object
    // is met, the literals of the code before they are followed as names, and the clips come last
    // because only the walk tells which motions somebody carries.
    Road() {
        // Only the names of the catalogue's fields are kept, so a field of the same name in any
        // other class is passed over as well. The class has to be registered, for the result of
        // findClass is used at once.
        for (std::string_view one : catalogues)
            for (const FieldInfo& field : findClass(one)->ownFields) catalogued_.emplace(field.name);
        // Data may point to an item or a perk by its ID instead of its template name. emplace
        // keeps the first comer, so where an item and a perk share an ID, the item is the one
        // found.
        for (Ref<ItemData> item : Templates::all<ItemData>()) byID_.emplace(item->ID, &item->object());
        for (Ref<Perk> perk : Templates::all<Perk>()) byID_.emplace(perk->id, &perk->object());

        const fs::path root = fs::path(contentFolder()).parent_path();
        const std::string code = read(root / "src", ".cpp");
        // String literals of two to sixty characters on one line. Each is tried later as a
        // template name or an ID; those that are neither lead nowhere.
        codeSays_ = matches(code, R"re("([^"\n]{2,60})")re");
        // Names that the code writes to: assigned, changed by a compound operator, counted up or
        // down, or altered by a container call. From "unit->Kills += 1" it takes Kills and from
        // "a.b[3] = x" it takes b, while "x == y" gives nothing. A declaration such as "int count
        // = 0" doesn't count either, since a type and a blank stand before the name.
        codeSets = matches(code, R"((?:\n\s*|[;{(,!)=] *|\.|->)([A-Za-z_]\w*)(?:\[[^\]]*\])?(?=\s*(?:=(?!=)|[-+*|]=|\+\+|--|\.(?:push_back|emplace|insert|clear|resize))))");
        // Helpers that change what they are handed leave no assignment behind, so their first
        // argument is taken as written to: "exchange(self.Ready, false)" gives Ready. A new helper
        // of this sort has to be added here, or the fields it changes will look as if only data
        // could set them.
        codeSets.merge(matches(code, R"((?:Hold|FlagUp \w+|exchange|erase_if|addOnce|counts)\((?:&|[\w.]+(?:\.|->))?(\w+))"));
        // Prefix counting, and fields bound to a reference: after "auto& x = a.b" the writes go to
        // x, and b would seem untouched. "--unit->Ammo" gives Ammo.
        codeSets.merge(matches(code, R"((?:\+\+|--|& \w+ = )(?:\w+(?:\.|->))*(\w+))"));
        // These two change their second argument, not their first.
        codeSets.merge(matches(code, R"((?:bareHands|fireOnTheWay)\(\w+, (?:\w+\.)?(\w+))"));
        codePointsAt = matches(code, R"(&\w+::(\w+))");
        // Every identifier in the code, whatever it is used for. Line comments are cut out first,
        // so that a field which is merely talked about doesn't pass for one that a rule asks for.
        codeAsks = matches(std::regex_replace(code, std::regex("//[^\n]*"), ""), R"(([A-Za-z_]\w*))");

        // Calls are told from definitions by what stands before the name: an indentation of at
        // least four blanks, return, a closing bracket, a dot, an arrow or &Unit::. In "void
        // Unit::Try_Jump(" the name follows a bare Unit::, so it isn't taken; otherwise each deed
        // would vouch for itself by being defined.
        codeCalls = matches(code, R"((?:\n    +|return |\) |\.|->|&Unit::)([A-Za-z_]\w*)\()");
        codeMakes = matches(code, R"(addComponent<(\w+)>)");
        // Found by the keyword class in the headers. A registered class that is missing here is
        // held to belong to the tests, so one declared with struct would be left out of the
        // checks.
        declared_ = matches(read(root / "src", ".h"), R"(class (\w+))");
        for (const char* folder : {"scenes", "templates"}) {
            // Counts how often each word is written in scenes and templates. isNamed compares this
            // count with what a thing's own definition uses up.
            const std::string text = read(root / "data" / folder, ".txt");
            static const std::regex word(R"([A-Za-z_]\w+)");
            for (std::sregex_iterator at(text.begin(), text.end(), word), end; at != end; ++at) ++words_[at->str()];
        }

        // Each scene gets a world of its own. Main isn't walked alone: its objects are laid under
        // every other scene but Boot, and they go in first. What was met stays recorded when the
        // world is gone.
        for (const std::string& scene : SceneBuilder::sceneNames()) {
            if (scene == "Main") continue;
            TestWorld world;
            if (scene != "Boot") world.world().addObjects(SceneBuilder::readScene("Main"));
            world.world().addObjects(SceneBuilder::readScene(scene));
            for (Ref<Object> root : Scenes::roots()) meet(root);
            clearLog();
        }
        // From here on nothing hangs on a scene: these are the ways in through code, learning,
        // scrap, prefixes and luck. Whatever they reach is followed just as far as what stands in
        // a scene.
        for (const std::string& word : codeSays_) meetNamed(word);
        for (Ref<Perk> perk : Templates::all<Perk>()) meet(&perk->object());   // whoever has the points can learn it
        for (Ref<TheScrap> scrap : Templates::all<TheScrap>()) meet(&scrap->object());   // the pool takes what there is
        for (Ref<PrefixData> prefix : Templates::all<PrefixData>()) meet(&prefix->object());   // luck gives them all
        // An item counts if luck may drop it or if it takes any material to make. One that can't
        // drop but asks for 2 wood is met here; with all four requirements at 0 it has to be
        // reached by some other way.
        for (Ref<ItemData> item : Templates::all<ItemData>())
            if (!item->CAN_NOT_DROP || item->Steel_Requirement + item->Wood_Requirement + item->Fabric_Requirement + item->Chemical_Requirement > 0) meet(&item->object());
        // Must stay behind every call of meet, which fills motions_; a motion whose carrier was
        // met later would lose its clips.
        for (const Motion* motion : Motion::all())
            if (motions_.contains(motion->name)) meetClips(*motion);
    }

    // Goes by the handle, so it answers for this very object and not for another of the same name.
    bool knows(const Object& thing) const { return met_.contains(key(thing.handle())); }

    // A kind is kept as the enum's name, a blank and the number, as in "StatBuff 3". Classes hold
    // the bases of whatever was met, too.
    Names classes, flags, kinds, sounds, sprites, clips, codeSets, codeAsks, codePointsAt, codeCalls, codeMakes;
    Names moved;   // fields that somebody on the road has in another position than a fresh one
    Names called;  // operations that clips and events call

    bool isOfTests(std::string_view className) const { return !declared_.contains(className); }
    // The name must be that of a template, because what find returns is used without a look. This
    // is a weaker ground than being met: whoever does the naming may himself be out of reach.
    bool isNamed(const std::string& name) const {   // by anything but its own definition
        const auto found = words_.find(name);
        if (Templates::find(name)->get<Conversation>() && isCompanionsWord(name)) return true;
        // With an ID of the same name, two mentions are the thing's own and only the third counts;
        // without one, the second does.
        const int ownWords = byID_.contains(name) ? 2 : 1;   // its heading, and its ID
        return codeSays_.contains(name) || (found != words_.end() && found->second > ownWords);
    }

private:
    // Generation in the upper half, slot in the lower: generation 3 and slot 7 give 12884901895.
    // Worlds come and go during the walk, and the generation keeps an object in a reused slot from
    // passing for the one that was there before.
    static std::uint64_t key(Handle handle) { return std::uint64_t{handle.generation} << 32 | handle.slot; }

    // Tries the word both as a template name and as an ID, and follows both if both fit. Any text
    // may be handed in; one that fits neither does nothing.
    void meetNamed(const std::string& name) {
        if (const Ref<Object> there = Templates::find(name)) meet(there);
        if (const auto thing = byID_.find(name); thing != byID_.end()) meet(thing->second);
    }

    // The heart of the walk: it goes through an object's components, their fields and its
    // children, and from there to whatever the fields point to. It doesn't climb to the parent by
    // itself.
    void meet(Ref<Object> object) {
        // The object is marked before anything it points to is followed. That ends the recursion
        // where two objects point at each other, or a child back at its parent.
        if (!object || !met_.insert(key(object->handle())).second) return;
        for (const auto& component : object->components()) {
            const ClassInfo& info = component->classInfo();
            meetClass(info);
            // Field offsets count from the start of the whole object. dynamic_cast to void* gives
            // that address, which can differ from the address of the Component part when a class
            // has several bases.
            char* self = static_cast<char*>(dynamic_cast<void*>(component.get()));
            meetFields(info, self);
            // Reads the field by its offset as a std::string, so motion in Animator must stay a
            // string of that name. The class is compared by its exact name; one derived from
            // Animator would need a case of its own.
            if (info.name == "Animator") motions_.insert(*reinterpret_cast<std::string*>(self + info.field("motion")->offset));
            if (info.name.ends_with("Manager"))   // takes what its fields are called
                for (const FieldInfo& field : info.fields)
                    if (field.type->kind == Kind::Ref) meetNamed(std::string(field.name));
        }
        for (std::size_t i = 0; i < object->childCount(); ++i) meet(object->child(i));
    }

    // Takes the bases along, because the checks ask class by class for own fields: a sound
    // declared in a base is asked for only if that base counts as met. A class seen before has had
    // its bases done already.
    void meetClass(const ClassInfo& info) {
        if (!classes.emplace(info.name).second) return;
        for (const BaseInfo& base : info.bases)
            if (const ClassInfo* known = findClass(base.name)) meetClass(*known);
    }

    // Works for components, records and shared records alike, as long as self is the start of the
    // object that info describes. Every field is first compared with a fresh one, then followed.
    void meetFields(const ClassInfo& info, char* self) {
        // The reference must outlast the loop, though meetValue may come back here and add further
        // classes. A std::map leaves its entries where they are; a container that moves them would
        // break this.
        const Usual& usual = usualOf(info);
        // Null when the class can't be made. No offset may be added to it then, hence the question
        // before each comparison.
        const char* fresh = static_cast<const char*>(usual.one.get());
        for (std::size_t i = 0; i < info.fields.size(); ++i) {
            const FieldInfo& field = info.fields[i];
            // Leaves catalogue fields out altogether: they are neither followed nor counted as
            // moved. Following them would make every item in the list look met.
            if (catalogued_.contains(field.name)) continue;
            if (isMoved(*field.type, self + field.offset, fresh ? fresh + field.offset : nullptr)) moved.insert(usual.fullNames[i]);
            meetValue(field.name, *field.type, self + field.offset);
        }
    }

    // How one of a class begins, and which of its bases each field belongs to.
    struct Usual {
        // Owns the fresh example without knowing its type; the pointer leads to the start of the
        // whole object, to which offsets are added.
        std::shared_ptr<void> one;
        std::vector<std::string> fullNames;
    };
    // Makes the example once for each class and keeps it for the whole walk. try_emplace puts in
    // an empty entry first, and whoever finds one already there gets it as it is.
    const Usual& usualOf(const ClassInfo& info) {
        const auto [known, isNew] = usual_.try_emplace(&info);
        if (!isNew) return known->second;
        if (info.createRecord) known->second.one = info.createRecord();
        else if (info.createComponent) {
            const std::shared_ptr<Component> one(info.createComponent());
            // Shares ownership with the component pointer but points to the start of the whole
            // object. So the component is still deleted as a Component, while the offsets fit.
            known->second.one = {one, dynamic_cast<void*>(one.get())};
        }
        // Pushed in the order of info.fields, since meetFields uses the same index for both.
        for (const FieldInfo& field : info.fields) known->second.fullNames.push_back(fullName(info, field.name));
        return known->second;
    }

    // Tells whether a value differs from the one a fresh object has. References, lists, events,
    // sprites, sounds and shared records count as moved as soon as there is something in them,
    // whatever the fresh one holds. Without a fresh one, a text is measured against the empty
    // string and a plain value counts as moved.
    static bool isMoved(const TypeInfo& type, void* value, const void* fresh) {
        switch (type.kind) {
            case Kind::Text: return *static_cast<std::string*>(value) != (fresh ? *static_cast<const std::string*>(fresh) : "");
            // A handle that leads to nothing living doesn't count, even if its number isn't zero.
            case Kind::Ref: return Ref<Entity>::fromHandle(*static_cast<Handle*>(value)) != nullptr;
            case Kind::List: return type.count(value) > 0;
            case Kind::Events: return !static_cast<EventList*>(value)->empty();
            case Kind::Sprite: return !static_cast<Sprite*>(value)->name().empty();
            case Kind::Sound: return !static_cast<Sound*>(value)->name().empty();
            case Kind::Shared: return type.getShared(value) != nullptr;
            case Kind::Record: case Kind::Opaque: case Kind::Routine: return false;   // a record's own fields are asked
            // Numbers, switches and enums are compared byte by byte, so 0 counts as moved where a
            // fresh one has 5, and 5 doesn't. A new kind that owns memory needs a case above,
            // because its bytes would tell nothing about its content.
            default: return !fresh || std::memcmp(value, fresh, type.size) != 0;
        }
    }

    // Sorts one value into the sets or follows it. Lists and records come back here for their
    // parts, so a name deep inside a list of records is found like one at the top.
    void meetValue(std::string_view name, const TypeInfo& type, void* value) {
        switch (type.kind) {
            case Kind::Bool: if (*static_cast<bool*>(value)) flags.emplace(name); break;
            // Every text is tried as a name, which is how a field that holds a template's name or
            // an ID as a string leads on.
            case Kind::Text: meetNamed(*static_cast<std::string*>(value)); break;
            case Kind::Sprite: sprites.emplace(static_cast<Sprite*>(value)->name()); break;
            case Kind::Sound: sounds.emplace(static_cast<Sound*>(value)->name()); break;
            case Kind::Ref: meetEntity(*static_cast<Handle*>(value)); break;
            // Reads the enum as an int, so the enums reflected here have to be of that size.
            // EveryRow builds the same key from table and number.
            case Kind::Enum: kinds.insert(std::string(type.name) + " " + std::to_string(*static_cast<int*>(value))); break;
            case Kind::Record: if (const ClassInfo* record = findClass(type.name)) meetFields(*record, static_cast<char*>(value)); break;
            case Kind::Shared:
                // Inserting first keeps a record that several share, or that leads back to itself,
                // from being walked again. The set also holds on to the record, so its address
                // can't be given to another one after its world is gone.
                if (const auto record = type.getShared(value); record && shared_.insert(record).second)
                    if (const ClassInfo* known = findClass(type.name)) meetFields(*known, static_cast<char*>(record.get()));
                break;
            case Kind::List:
                for (std::size_t i = 0; i < type.count(value); ++i) meetValue(name, *type.element, type.at(value, i));
                break;
            case Kind::Events:
                for (const EventCall& call : static_cast<EventList*>(value)->calls()) {
                    meetEntity(call.target.handle());
                    // Without a dot rfind gives npos, and npos + 1 is 0, so the whole name stays.
                    // "ChoiceEventManager.Gain_Scrap" becomes "Gain_Scrap", which is how the
                    // method itself is called in EveryDeed.
                    called.insert(call.method.substr(call.method.rfind('.') + 1));   // those of managers bear their class before it
                    // An argument holds one kind of value at a time, so at most one of the four
                    // questions below applies.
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

    // A handle may stand for an object or for one of its components; either way the whole object
    // is met. A handle that leads nowhere gives null, and both casts then give null, too.
    void meetEntity(Handle handle) {
        const Ref<Entity> thing = Ref<Entity>::fromHandle(handle);
        if (auto* object = dynamic_cast<Object*>(thing.get())) meet(object);
        if (auto* component = dynamic_cast<Component*>(thing.get())) meet(&component->object());
    }

    // Takes every state of every layer, without asking whether a state is ever entered: who
    // carries the motion is held to be able to play all its clips.
    void meetClips(const Motion& motion) {
        for (const MotionLayer& layer : motion.layers)
            for (const MotionLayer::State& state : layer.states) {
                if (!state.clip) continue;
                clips.insert(state.clip->name);
                for (const ClipEvent& event : state.clip->events) {
                    called.insert(event.method);
                    // The argument's text goes among the sounds whatever the method does with it.
                    // One that isn't a sound does no harm, as only names of sound files are looked
                    // up there.
                    if (event.hasArgument) sounds.insert(event.argument.text);
                }
                for (const Clip::Part& part : state.clip->parts)
                    for (const auto& track : part.tracks)
                        if (track) for (const Sprite& sprite : track->sprites) sprites.emplace(sprite.name());
            }
    }

    std::set<std::uint64_t> met_;
    std::set<std::shared_ptr<void>> shared_;
    std::map<const ClassInfo*, Usual> usual_;
    std::map<std::string, Ref<Object>, std::less<>> byID_;
    std::map<std::string, int, std::less<>> words_;
    Names catalogued_, codeSays_, declared_, motions_;
};

// The walk builds every scene, so it is done once, at the first question, and shared by all
// checks. Each check can therefore run alone or in any order.
const Road& road() {
    static const Road all;
    return all;
}

// What nobody can meet, and why. Whoever gives one of these a place takes it off this list, or the check says so.
struct Unused {
    const char* why;
    // Names are parted by exactly one blank. Literals in a row are glued together by the compiler,
    // so each piece but the last has to end in a blank: "A B" followed by "C" would read as A and
    // BC.
    const char* names;
};
// The names stand bare, without class or kind. One entry therefore excuses a field, a class, a
// clip or a template of that name alike, in every check that comes across it.
constexpr Unused unused[] = {
    {"do nothing", "Buff_ArmorRatio Buff_PhysicalDMGTaken Buff_StewDMGEffect LaserWeaponCharged"},
    {"the same as Buff_Berserker, without a figure to tell", "Buff_BerserkerB"},
    {"whoever is no longer spotless loses his buff instead", "Buff_PerfectionistDeBuff isPerfectionist_DeBuff"},
    {"no rule asks for these perks", "PE_Diplomat PE_Engineer PE_Experienced PE_Mercenary PE_Thief"},

    // --- bodies
    {"there are no servants in the campaign", "isServant AE_ServantEffect"},
    {"whoever bursts is the sapper, and hitting his own is his joke", "isMartyr"},
    {"no figure has a growth that swells, bursts and comes back",
     "OnAttachExplode OnDeathExlode_Sounds Regen_Tumor OriginPointEXP OnDeathExplode_DT OnDeathExplodeFX2_ReallyOnDeath "
     "OnDeathExplode_TeamKill_SelfImmune"},
    {"no foe is made of parts that shield one another", "isShieldGenerator ExcludeShieldGenerator isLunaric SelfDeBuff_To_Add"},
    {"there is no creature that is a swarm", "isInfesterRoach Swarm Swarm_Multiply OnHitFear_ForSwarm"},
    {"heavy bodies are immune to pushes, and whoever rolls into somebody strikes with what he holds",
     "PhysicsForce_Resistance Special_Tumble_Proj Current_TumbleAttackEffect Directed_TumbleFire_Point Do_Not_Nerf_TumbleDMG"},
    {"takes all harm away during a heavy blow: one would think one's weapon broken", "Can_Not_Be_Staggered_While_Strong"},
    {"exceptions for single bodies; none of ours needs one",
     "Can_Only_Die_Once Do_Not_TurnOn_OnInitialization BlockAutoEquipThrowWeapon DoNotSwap ignoreHeavyPenalty iM_Not_Nemesis "
     "New_NPC_Name Directed_BD_Point"},
    {"everybody's clothes are designed",
     "GRT_Gunslinger_Secondary_Mask GRT_but_CouldBeDregmoorer GRT_but_NOWeapon Zombie_Give_Random_Outfit"},
    {"the dead keep what their kind keeps", "RemoveMostItemOnDeath isRandomLootBox_Enchant_IWANTLine"},
    {"the pit gives each fighter the colour of his side", "Gladiator_But_AgainstPlayer"},
    {"she only shows what she could do", "Zovade_Close_Strong Zovade_Close_StrongEffect Zovade_Close_StrongProj"},
    {"clips move, sound and shine by other events",
     "AE_SelfMovePush AE_SR_ToBG AE_MoveToTargetPosition AE_SetRandom_RunVarInt AE_Zovade_FootBoom AE_Zovade_Weeeeing "
     "AE_Enable_BruteChargeFX AE_Disable_BruteChargetFX AE_Laser Try_Destroy"},

    // --- weapons, shots and effects
    {"every weapon is drawn for a hand, at its size",
     "AttachAtBACK CustomSizeEnabled CustomSize CustomScale CustomScale_Helamt Shield_Sprite_Scale"},
    {"drawings serve women and men",
     "Arm1_L_Sprite_FemaleOV Arm1_Sprite_FemaleOV Arm2_L_Sprite_FemaleOV Arm2_Sprite_FemaleOV Leg1_Sprite_FemaleOV "
     "Leg2_Sprite_FemaleOV"},
    {"what needs no ammunition says so by its kind", "isInfiniteAmmo"},
    {"tricks for the next weapon: those that are there have enough",
     "SelfBuff ExtraOnHit isONHit OnHitBuff2 OnHitBuff_Self TC_OnHitBuff OnReloadBuff OnLaunchBuff BurstSnipeCount Custom_Push_Force "
     "Push_Chance Lost_HP_BonusDamage_Ratio Max_Hp_DMG_Ratio LaserChageRatio_BonusCharge LittleLonger WeakPush BoltSoundDelay "
     "PushAnyway M21_SawedOff"},
    {"a slam is as strong as its weapon, and comes at once",
     "SlamFX_OneTime OnSlamSelfBuff OnlySelfBuff OnUseResetRetreatCooldown On_Use_Death_And_Disintergrated "
     "Use_Directed_DMG Use_Dual_PistolDirectedDMG Slam_InitialDelay DMG_Ratio DirectedDMG SelfPointLaunch isMelee "
     "Push_FromOriginPosition Push_FromUnitPosition RPG_Launch_Into_Sky Dynamite_Launch_Into_Sky"},
    {"shots are told apart by what they have; one that seeks its target couldn't be dodged",
     "TrackTarget TrackTarget_KindaRandom TT_RandomRange isBioBomb isWarbotBasicProj OnStart_Pop Hook_But_NoHook "
     "Pierce_OnlyCloseRange Pierce_Fail_Chance NOT_PierChance is_Areal_DOT Areal_DOT_FX InsertedBuff "
     "InsertedBuff2 InsertedBuff_ALT RAND_Speed_Max RAND_Speed_Min Start_RAND_Y_Force OnDeathDropProjectile On_Miss_ResetAnim "
     "Detonate_On_Unit_Impact_ButDoNotGoback BackWard_Extra_Length ONLY_Coll_With_Ground OnColl_Create_ThunderLine "
     "Start_RAND_Y_Force_MAX"},
    {"a mine beeps, waits and bursts", "Detonate_Immidiately Directed_DelayTime Mine_AutoDes_ButDetect OnlyReactToPlayerUnit"},
    {"looks and sounds that no drawing asks for",
     "AttackSound_Loop_Cancel_FX DetectEffect Extra_OnhitSound FALL_AS FALL_SOUND Fall_FX Follower_FX Follower_FXAttachPosition Freak "
     "LineToCreate Loop_Sound_Mine_OnExp MineLight1 MineLight2 MyAS_LP OnDeathFX2 OnDeathFX_BeforeSecondaryBurn "
     "OnEffectFX OnFlashSound OneTimeFX One_Frame_Hide ParticlesToTurnOff Random_Sprites TrapAnimator Visual_Crit Visual_Normal "
     "AlignSR ExpFX FlipOnLeftMovement FlipOnRightMovement HitEffect_ExtraBlood MineLightAllyEnemyColor "
     "OnUseSound2 On_Apply_FX_Really Visual_Crit_TR Visual_Normal_TR"},
    {"one hurts the player as much as anybody",
     "Player_DamageTaken_Mulitplier Player_DamageTaken_ReductionRate NotPlayer_DamageTaken_ReductionRate"},
    {"arms strike like anybody who bites, and nobody drinks what he bites out", "isTentacle Vamp"},
    {"no text promises them",
     "TransferToCompanion Remove_On_Gear_Change EMC_Override_JustEffect OnAddBuffEffect Real_Shiled_Amount isTrueDMGEmune isWeaponDMG "
     "isDangerous isArtifactEffect isBadBuff Effect_Desc2 Effect_Desc3"},
    {"nothing one eats makes hungry, and the dog's food heals him fully already",
     "Hunger_Increase Hunger_Inc isDogFood OnConsume_Buff_Doggy"},

    // --- talks, ways and places
    {"no text has these marks, colours or pauses", "HasB HasDM HasX Has_LR Override_Color OV_Color IdleChatHoldUpTime"},
    {"talks and triggers are guarded by quests and their own events",
     "NoEnemyNear NoNearEnemy NotWhileTutorial Just_Conv_Trigger OnInteract_Look On_Conv_Disable Can_Interact_InCombat "
     "CAN_NOT_LOOT_InCombat Extra_Talk More_Talk"},
    {"other answers do the same",
     "Add_AttributePoints UNLOCK_MAP Bater PlayerTakeDamage BlackOut Gain_Scrap I_M_Ready STOP_TD SummonThisFXOnPlayerMidPoint "
     "SummonZovadeOnPlayerPot UnSummonCompanion ZovadeChangeSomethingToSay RegisterThisConv_To_Zovade2 Zovade2 Zovade2_Conv"},
    {"a way that vanishes after use would shut a place for good; where there is no way back, a talk says so",
     "isHardcore isQuestPortal LiTE_Destinations Ghosts_On Ghosts_Off OnPortarAnimator OnMoveFX MoveAnyUnitsOnEnter Destination "
     "Door_To_Open Quest_ID"},
    {"it could rain, and the story ends with the first rain", "RandomWeather RandomWeatherChance_Percentage"},
    {"places switch people, save and begin by their own scripts",
     "ALL_Ghost OnLeaveCleanUpSave OnLoadWhiteOut CameraToDisable Domination_Target BoundedSoundUnits Ambient_Custom_Volume_ "
     "Cinematic05 QuestScriptz Required_PPS RESES"},
    {"skies move by their own clip, doors by theirs", "BackgroundSpeed Sun_To_Randomize OnCloseFXGameObjects OnOpenFXGameObjects OnDMGFX"},
    {"every quest pays more to whoever has come further", "NoExtraEXP"},
    {"whoever lies in wait comes from where nobody looks", "OnAmbushSound OnSummonFX"},
    {"one sight and one sound are enough there", "Clip2 OnAccquireFX OnDeathSounds OnEnableSound"},

    // --- blocks
    {"events and other blocks do their work",
     "Actor01 AEPlayThis AEScript_ResetAnimator AE_CamShake AE_FX_SummonThis AsyncLoading BG_Color_Follower CinematicEvent_MoveActors "
     "CinematicTool_DoAnimation CinematicTool_SummonUnit CloseSelf CombatZone DisableThisUnit DisplayNumberProgression EnableThis "
     "EnvSoundZSetter EnviromentPositionSetter FadeThisUnit FixButtonOnSR FollowThisGameObject ForbiddenZone MasterIndicator "
     "MerchantAutoInteracer NewConfiner OnCamMoveRotZ OnCollNoGravity OnEnableCamShake OnEnableCamShake2 "
     "OnEnablePlayThis_RealPosition OnEnableReIntergrate OnEnterChangeFootSound QuestScript QuestScript_Hunger ReputationChecker "
     "TextReadThis TurnThisOFF UnitSpawner"},
    {"nothing in the world shoots darts, falls to pieces or needs a sound of its own when thrown",
     "Arrow Body_Detacher ThrowableSoundContainer"},
    {"aids for authors", "DebugJumps Name Waka Logger LookAtTestScript OpenURL PositionTracker SaveMemoryTester SortingTestor AnimatorTest corotester"},
};
// Name to reason. The views point into the literals above, which live as long as the program. A
// name listed twice keeps its first reason.
const std::map<std::string_view, std::string_view> dead = [] {
    std::map<std::string_view, std::string_view> all;
    for (const Unused& row : unused)
        for (const auto name : std::views::split(std::string_view(row.names), ' '))
            all.emplace(std::string_view(name.begin(), name.end()), row.why);
    return all;
}();

// Without those that are known to be dead; those that turn out to be alive are named, too.
std::string lines(Names unmet, const Names& all) {
    // An empty result means all is well. With A and B unmet out of A, B and C, and A and C called
    // dead, the text names C as met after all and B as unmet. A dead name that the check never
    // asked about is passed over, for it belongs to another check.
    std::string text;
    for (const auto& [name, reason] : dead)
        if (all.contains(name) && unmet.erase(std::string(name)) == 0) text += std::string(name) + " is met, and still called dead\n";
    for (const std::string& name : unmet) text += name + "\n";
    return text;
}

// EveryLever asks only for the own fields of these, so a base has to be listed by itself. Each
// must be a registered class, as it is looked up and used at once.
constexpr std::string_view described[] = {
    "ItemIdentity", "ItemUse", "WeaponHandling", "ItemLooks", "ItemKinds", "SpecialItems", "Deal_Damage", "WeaponPassives",   // things, and what they do
    "ProjectileMotion", "ProjectileContact", "ProjectileLoad", "ProjectileBlast", "MineAndTrap", "Hook", "ProjectileLooks",
    "UnitIdentity", "UnitTraits", "UnitAI", "UnitAttack", "UnitGear", "UnitDeath", "UnitSpeech",   // who somebody is
    "StringData", "Conversation", "Quest", "Trigger", "Door",   // what a place holds
    "Interactable", "PortalSettings", "TalkSettings", "LootSettings", "HarvestSettings", "HoldSettings",
    "SceneRules", "SceneMemory", "ScenePopulation", "SceneSurroundings", "SceneQuests", "SceneStory"};

constexpr const char* how = "No player ever meets these: give them a carrier, or a reason in the list above";

// As in the checks below, all gathers what was asked for and unmet the part of it that the road
// didn't show. lines needs both to tell a dead name that came alive from one that isn't its
// business.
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
            // The same key that meetValue writes: the table's name, a blank and the row's number.
            // A row is met as soon as some field, list or record on the road holds it.
            if (!road().kinds.contains(std::string(table) + " " + std::to_string(row.value))) unmet.emplace(row.name);
        }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// What the rules ask of whatever the data describes, and set nowhere themselves.
TEST(Met, EveryLever) {
    Names unmet, all;
    // A lever is a field that the code reads and never writes, so only data can move it. It passes
    // if somebody on the road has it in another position than a fresh one.
    const auto ask = [&](const ClassInfo& one) {
        for (const FieldInfo& field : one.ownFields) {
            const Kind kind = field.type->kind;
            // Records, routines and opaque values have no position of their own to compare. A
            // field that bears the name of a class is left out as well.
            if (kind == Kind::Record || kind == Kind::Routine || kind == Kind::Opaque || findClass(field.name)) continue;
            // Both sets know bare names only. A variable of the same name anywhere in the code
            // therefore counts as writing or asking, too.
            if (road().codeSets.contains(field.name) || !road().codeAsks.contains(field.name)) continue;
            if (one.name.starts_with("Unit") && road().codePointsAt.contains(field.name)) continue;   // tables ask things, and change people
            all.emplace(field.name);
            if (!road().moved.contains(fullName(one, field.name))) unmet.emplace(field.name);
        }
    };
    for (std::string_view one : described) ask(*findClass(one));
    for (const ClassInfo* one : allClasses())
        if (!road().isOfTests(one->name) && (one->name == "Buff" || one->derivesFrom("Buff") || one->derivesFrom("Effect"))) ask(*one);
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// Where a rule shows or plays something that no data name a player sees and hears nothing, and nobody misses it.
TEST(Met, EverySightAndNoise) {
    Names unmet, all;
    for (const ClassInfo* one : allClasses()) {
        // True for the class itself and for each of its bases, so that fields inherited by the
        // pool or by bodies are left out along with their own.
        const auto isPartOf = [&](std::string_view whole) { return one->name == whole || findClass(whole)->derivesFrom(one->name); };
        if (!road().classes.contains(one->name) || isPartOf("PoolerManager") || isPartOf("Unit")) continue;   // found by name; a body has what its kind needs
        for (const FieldInfo& field : one->ownFields) {
            // A list is judged by what it holds: a list of sounds is asked for like a single
            // sound, and isMoved counts it as soon as it has one entry.
            const TypeInfo& type = field.type->kind == Kind::List ? *field.type->element : *field.type;
            if (type.kind != Kind::Sound && type.name != "FX") continue;
            if (road().codeSets.contains(field.name) || !road().codeAsks.contains(field.name)) continue;
            all.emplace(field.name);
            if (!road().moved.contains(fullName(*one, field.name))) unmet.emplace(field.name);
        }
    }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// What somebody can do, and no clip, event or rule lets him do.
TEST(Met, EveryDeed) {
    Names unmet, all;
    for (std::string_view one : {"Unit", "ChoiceEventManager"})
        for (const MethodInfo& deed : findClass(one)->ownMethods) {
            // Of a body only the methods with these two beginnings are asked for; of the other
            // class, all of its own.
            if (one == "Unit" && !deed.name.starts_with("AE_") && !deed.name.starts_with("Try_")) continue;
            all.emplace(deed.name);
            // Compared by bare name, whoever the call was meant for: a clip's event, an event in
            // the data or a line of code is enough.
            if (!road().called.contains(deed.name) && !road().codeCalls.contains(deed.name)) unmet.emplace(deed.name);
        }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// What scenes are built of.
TEST(Met, EveryBlock) {
    Names unmet, all;
    for (const ClassInfo* one : allClasses()) {
        if (!one->createComponent || (one->ownFields.empty() && one->ownMethods.empty())) continue;   // only a name: it can't be missed
        if (one->derivesFrom("Buff") || one->derivesFrom("Perk_Effect")) continue;   // these are asked above
        // A class that shares its name with a template is left to EveryTemplate.
        if (road().isOfTests(one->name) || Templates::find(one->name)) continue;
        all.emplace(one->name);
        // Blocks needn't stand in the data if the code adds them itself with addComponent.
        if (!road().classes.contains(one->name) && !road().codeMakes.contains(one->name)) unmet.emplace(one->name);
    }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

TEST(Met, EveryClip) {
    Names unmet, all;
    // Goes through all motions, not just the carried ones. Clips are compared by name, so one that
    // stands in several motions passes as soon as one of these has a carrier.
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
    // Only the stem is kept, without folder or extension, since the data names sounds and drawings
    // that way; two files with the same stem count as one. The folder has to exist, or the
    // iterator throws.
    Names all;
    for (const auto& file : fs::recursive_directory_iterator(fs::path(contentFolder()).parent_path() / folder))
        if (file.is_regular_file() && file.path().extension() != ".md") all.insert(file.path().stem().string());
    return all;
}

std::string unmetOf(const Names& all, const Names& met) {
    Names unmet;
    // Both sides must be sorted in the same order, which two sets of the same type are. The result
    // comes out ascending, so the hint at the end suits every insertion.
    std::ranges::set_difference(all, met, std::inserter(unmet, unmet.end()));
    return lines(unmet, all);
}

// Looks among the built sounds, so these have to be built before the check runs.
TEST(Met, EverySound) { EXPECT_EQ(unmetOf(filesBelow("build/sounds"), road().sounds), "") << how; }
TEST(Met, EveryDrawing) { EXPECT_EQ(unmetOf(filesBelow("data/art"), road().sprites), "") << how; }

// What is hidden in a place waits for somebody to show it. That the save remembers it, and the map knows of a way out, isn't enough.
TEST(Met, EverythingHidden) {
    const fs::path data = fs::path(contentFolder()).parent_path() / "data";
    // Takes out these two lists, up to the first closing bracket, before anything is counted. A
    // name that stands only in one of them is thereby left with its own line.
    const std::string places = std::regex_replace(read(data / "scenes", ".txt"), std::regex(R"((Objects_To_OnOff_Sync|Portals) \+?= \[[^\]]*\])"), "");
    const std::string text = places + read(data / "templates", ".txt") + read(data / "motion", ".txt");
    std::map<std::string, int> named;
    static const std::regex word(R"([A-Za-z_]\w+)");
    for (std::sregex_iterator at(text.begin(), text.end(), word), end; at != end; ++at) ++named[at->str()];

    Names unmet;
    // Takes the name from a scene line that begins with a dash and has the word off before any #:
    // "- Ghost 3 4 off" gives Ghost. Templates aren't searched for hidden things, only for words
    // that name them.
    const Names all = matches(places, R"(\n *- (\w+)[^\n#]* off(?=\s))");
    for (const std::string& name : all)
        if (named[name] == 1 && !road().codeAsks.contains(name)) unmet.insert(name);
    EXPECT_EQ(lines(unmet, all), "") << how;
}

// A template that nobody names is never seen, heard or read.
TEST(Met, EveryTemplate) {
    Names unmet, all;
    for (Ref<Object> one : Templates::all()) {
        if (!isName(one->name())) continue;   // a text: its owner is asked
        all.insert(one->name());
        // Either ground will do: the walk came to this very object, or its name is written
        // somewhere beyond its own definition.
        if (!road().knows(*one) && !road().isNamed(one->name())) unmet.insert(one->name());
    }
    EXPECT_EQ(lines(unmet, all), "") << how;
}

}  // namespace
