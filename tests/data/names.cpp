// Names that are written as text: nothing but this tells a misspelt one before a player gets there.
#include "engine/data/document.h"
#include "engine/data/scene_builder.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>

namespace {

// A field, or the method that is called with the name.
struct Place {
    // Both are views without a copy. They stay valid because the tables below are made of
    // literals.
    std::string_view name, kind;
};

// The kind must be spelt as in the table of uses, since the two are compared as text. The names
// are matched whole, after everything up to the last dot of a field's name has been cut off.
constexpr Place gives[] = {
    {"Quest_ID", "quest"},
    {"QuestMarkers", "quest marker"},
    {"MyQuestMarker", "quest marker"},   // comes with an errand
    {"Unique_ID", "unit"},
};

// Fields and methods stand here side by side, because eachIn() hands over either as the place of a
// value. A kind that neither the table above nor the constructor of Names gives would make each
// use of it a problem.
constexpr Place uses[] = {
    {"StartThisQuest", "quest"},
    {"AddThisQuest", "quest"},
    {"CompleteThisQuest", "quest"},
    {"CompleteThisQuest_Wait", "quest"},
    {"FailThisQuest", "quest"},
    {"TriggerConditionQuestID", "quest"},
    {"HomeInvasion_Required_QuestString", "quest"},
    {"VavizIduzMissionsToFail", "quest"},
    {"OnDeathQuestCompleteID", "quest"},
    {"Destination_QuestMarker_Transform_ID", "quest marker"},
    {"Speaker_ID", "unit"},
    {"UnlockCompanion", "unit"},
    {"TargetScene", "scene"},
    {"Destination_Scene_ID", "scene"},
    {"Destination_Scene_ID_Parent", "scene"},
    {"Possible_Destinations", "scene"},
    {"Scene_To_Continue", "scene"},
    {"Contained_Scene_ID", "scene"},
    {"Belonged_Scene_ID", "scene"},
    {"OnEnter_RevealThisMap", "scene"},
    {"Reveal_Map", "scene"},
    {"UNLOCK_MAP", "scene"},
};

// Their scripts bring them. Whoever builds one takes it off this list.
constexpr std::string_view awaited[] = {"VIP", "변절자", "바비B"};

// By these an answer leads on. So do the scripts of the story: whatever they do, they go on with the talk or end it.
constexpr std::string_view leads_on[] = {"StartThisConv", "EndConversation", "Bater_Buy", "Bater_Sell", "Goodbye"};

// The war and the mountain: their scripts give and end these by constants of their own.
constexpr std::string_view scripted[] = {"Retaliation", "Retaliation-Food", "Retaliation-WAR", "HolyMountain3"};

// What gives a quest and what ends it, in data and in code.
constexpr std::string_view begins[] = {"StartThisQuest", "AddThisQuest", "Quest_To_Continue", "Meanwhile"};
// FailThisQuest is not among them, so a quest that can do nothing but fail counts as one that
// nothing ends.
constexpr std::string_view ends[] = {"CompleteThisQuest", "CompleteThisQuest_Wait", "OnDeathQuestCompleteID", "Quest_To_Complete"};

template <class List> bool contains(const List& list, std::string_view one) { return std::find(std::begin(list), std::end(list), one) != std::end(list); }

// Each check gathers its complaints in problems_ and hands them over as one text, which is empty
// when all is well. An object is meant for one check: the text is moved out at the end, and
// unknown() fills given_ on its way.
class Names {
public:
    Names() {
        // Scenes have no field that gives their name, so the builder's own list stands in for one.
        for (const std::string& scene : SceneBuilder::sceneNames()) given_.emplace("scene", scene);
        given_.emplace("unit", "Thanker");   // whoever is chosen for it in play
        // Scenes come before templates, and everyQuest() goes by that order: a quest in a template
        // counts as later than one in a scene.
        for (const char* folder : {"/scenes", "/templates"})
            for (const std::string& file : dataFilesBelow(contentFolder() + folder)) documents_.push_back(readDocument(file));
    }

    // Goes through all the data twice. A scene may name a quest that only a template gives, and
    // templates are read later, so everything given has to be known before the first use is
    // judged.
    std::string unknown() {
        everyValue([this](std::string_view where, const DataValue& value) {
            for (const Place& place : gives)
                if (place.name == where) given_.emplace(place.kind, value.text);
        });
        everyValue([this](std::string_view where, const DataValue& value) {
            for (const Place& place : uses)
                if (place.name == where && !value.text.empty()) {
                    // The kind belongs to the key: a quest called like a unit doesn't make that
                    // unit known.
                    const bool isGiven = given_.contains({place.kind, value.text});
                    const bool isAwaited = std::find(std::begin(awaited), std::end(awaited), value.text) != std::end(awaited);
                    // This keeps the list of the awaited short: as soon as the data give such a
                    // name, its next use asks for the entry to be taken off.
                    if (isGiven && isAwaited) report(value, "the " + std::string(place.kind) + " \"" + value.text + "\" isn't awaited any more");
                    if (!isGiven && !isAwaited) report(value, "there is no " + std::string(place.kind) + " \"" + value.text + "\" for " + std::string(where));
                }
        });
        // A member isn't moved by a plain return, it would be copied. What is left in problems_
        // afterwards is unspecified, so nothing may be added to it for a second check.
        return std::move(problems_);
    }

    std::string answersThatLeadNowhere() {
        everyValue([this](std::string_view, const DataValue& value) {
            // Gives the value of a field of this record, or null if it has none. Only records with
            // a ChoiceSD are taken for answers.
            const auto field = [&](std::string_view name) {
                const auto found = std::ranges::find_if(value.fields, [&](const auto& one) { return one.name == name; });
                return found == value.fields.end() ? nullptr : &found->value;
            };
            const DataValue *answer = field("ChoiceSD"), *event = field("Event");
            if (!answer) return;
            // Stays false for an answer that has no Event at all, so that one is reported as well.
            bool goesOn = false;
            if (event) eachIn("Event", *event, [&](std::string_view, const DataValue& call) {
                // Without a dot rfind() gives npos, and npos + 1 is 0, so the whole text is the
                // method. "ChoiceEventManager.Goodbye" becomes "Goodbye".
                const std::string_view text = call.text, method = text.substr(text.rfind('.') + 1);
                const bool isStory = !text.starts_with("ChoiceEventManager.") && method != "on" && method != "off";
                goesOn |= isStory || std::find(std::begin(leads_on), std::end(leads_on), method) != std::end(leads_on);
            });
            if (!goesOn) report(*answer, "the answer \"" + answer->text + "\" neither goes on with the talk nor ends it");
        });
        return std::move(problems_);
    }

    // A film that never ends keeps the picture and the player for ever.
    std::string filmsWithoutEnd() {
        // Both tables are filled in one sweep over the motions and are only asked afterwards,
        // since a motion may be read before the clips that it names.
        std::map<std::string, std::vector<std::string>> clipsOf;
        std::set<std::string> lastClips;
        // The constructor keeps scenes and templates only, so the motions are read here.
        for (const std::string& file : dataFilesBelow(contentFolder() + "/motion"))
            for (const DataObject& one : readDocument(file).objects)
                for (const DataComponent& part : one.components)
                    for (const DataField& field : part.fields) {
                        // In an object with a Layer the names of the fields are its clips. A clip
                        // is an object of its own, and one field with the text AE_Done makes it
                        // one that ends a film.
                        if (part.name == "Layer") clipsOf[one.name].push_back(field.name);
                        if (field.value.text == "AE_Done") lastClips.insert(one.name);
                    }
        const auto isLast = [&](const std::string& clip) { return lastClips.contains(clip); };
        // A lambda can't call itself by name, so it is handed to itself. The return type has to be
        // written out, because it is used in the body before it could be deduced.
        const auto look = [&](const auto& self, const DataObject& object) -> void {
            const DataField* motion = nullptr;
            bool isFilm = false;
            for (const DataComponent& part : object.components) {
                // One fitting component is enough. Film and motion stand in different components,
                // in whatever order, so both are gathered before anything is judged.
                isFilm |= part.name.starts_with("Cinematic") && !part.name.starts_with("CinematicTool") && !part.name.starts_with("CinematicEvent");
                for (const DataField& field : part.fields)
                    if (part.name == "Animator" && field.name == "motion") motion = &field;
            }
            // A motion that no file describes gets an empty list here, and none of its clips can
            // end the film, so it is reported too. An object without a motion is passed over.
            if (isFilm && motion && !std::ranges::any_of(clipsOf[motion->value.text], isLast)) report(motion->value, "the film " + object.name + " never ends: no clip calls AE_Done");
            for (const DataObject& child : object.children) self(self, child);
        };
        for (const DataDocument& document : documents_) {
            // report() names the file from file_. This walk doesn't go through everyValue(), which
            // would set it.
            file_ = document.file;
            for (const DataObject& object : document.objects) look(look, object);
        }
        return std::move(problems_);
    }

    // Begun and ended are gathered from the data, from the code and from quests that are replaced.
    // Only then is each Quest_ID held against both sets; judged earlier, a quest would be missed
    // whose end is read later.
    std::string questsThatNobodyPlays() {
        std::set<std::string> begun, ended;
        everyValue([&](std::string_view where, const DataValue& value) {
            if (contains(begins, where)) begun.insert(value.text);
            if (contains(ends, where)) ended.insert(value.text);
        });
        readCode(begun, ended);
        // A quest whose place in the log is taken by a later one needs nothing else to end it.
        everyQuest([&](const DataComponent& quest, bool isReplaced) {
            if (isReplaced) ended.insert(textOf(quest, "Quest_ID"));
        });
        everyValue([&](std::string_view where, const DataValue& value) {
            const bool isDrawnByLot = value.text.starts_with("Rad");
            if (where != "Quest_ID" || value.text.empty() || isDrawnByLot) return;
            const bool isPlayed = begun.contains(value.text) && ended.contains(value.text);
            // With neither a beginning nor an end only the missing beginning is told; the end
            // comes up once something begins the quest.
            if (!isPlayed && !contains(scripted, value.text)) report(value, "nothing " + std::string(begun.contains(value.text) ? "ends" : "begins") + " the quest \"" + value.text + "\"");
        });
        return std::move(problems_);
    }

    // The next chapter begins by itself, with whoever stays. Somebody always walks off.
    std::string chaptersThatLeaveTheLogEmpty() {
        everyQuest([&](const DataComponent& quest, bool isReplaced) {
            // A field that is missing and one that is empty are the same here, as textOf() gives
            // an empty text for both.
            if (textOf(quest, "Main") != "true" || isReplaced || !textOf(quest, "Quest_To_Continue").empty() || !textOf(quest, "Meanwhile").empty()) return;
            // Written without report(): everyQuest() hands over a component, not a value with its
            // line, and doesn't set file_.
            problems_ += "after the quest \"" + textOf(quest, "Quest_ID") + "\" nothing tells where the main road goes on\n";
        });
        return std::move(problems_);
    }

    // The save knows what somebody has to say by its name alone.
    std::string talksOfOneName() {
        for (const std::string& scene : SceneBuilder::sceneNames()) {
            // Begun anew for every scene: the same name in two scenes is allowed.
            std::set<std::string> known;
            const auto look = [&](const auto& self, const DataObject& object) -> void {
                const bool isTalk = std::ranges::any_of(object.components, [](const DataComponent& part) { return part.name == "Conversation"; });
                // The name goes into the set only if the object is a talk, for && stops before the
                // insertion otherwise. A third talk of the same name is reported again.
                if (isTalk && !known.insert(object.name).second) problems_ += scene + ": two talks are called " + object.name + "\n";
                for (const DataObject& child : object.children) self(self, child);
            };
            for (const DataDocument& document : SceneBuilder::readScene(scene))
                for (const DataObject& object : document.objects) look(look, object);
        }
        return std::move(problems_);
    }

    // The first look into a bag throws out what is used up.
    std::string thingsThatNobodyHas() {
        everyValue([this](std::string_view where, const DataValue& value) {
            // The items of a list are visited under the name of the list, so each record in an
            // Inventory arrives here by itself. Records further inside go by the name of their own
            // field.
            const bool isCarried = where == "Inventory" && value.form == DataValue::Form::Record;
            if (isCarried && std::ranges::none_of(value.fields, [](const DataEntry& field) { return field.name == "Stack"; })) report(value, "without a Stack there is none of it");
        });
        return std::move(problems_);
    }

private:
    // Scripts name their quests in code.
    static void readCode(std::set<std::string>& begun, std::set<std::string>& ended) {
        // The first group is the verb, the second the quest:
        // CompleteThisQuest_Wait("HolyMountain3" gives "Complete" and "HolyMountain3". Only a name
        // written as the first argument is found.
        static const std::regex call("(Add|Start|Complete)ThisQuest(?:_Wait)?\\(\"([^\"]+)\"");
        for (const auto& entry : std::filesystem::recursive_directory_iterator(std::filesystem::path(contentFolder()) / "../src")) {
            if (entry.path().extension() != ".cpp") continue;
            std::ifstream file(entry.path());
            const std::string code{std::istreambuf_iterator<char>(file), {}};
            // An iterator made without arguments marks the end. Add and Start both count as a
            // beginning.
            for (std::sregex_iterator found(code.begin(), code.end(), call), end; found != end; ++found) ((*found)[1] == "Complete" ? ended : begun).insert((*found)[2]);
        }
    }

    static std::string textOf(const DataComponent& component, std::string_view name) {
        const auto field = std::ranges::find(component.fields, name, &DataField::name);
        return field == component.fields.end() ? "" : field->value.text;
    }

    // In the order of the log, and whether a later one of the same name takes its place.
    template <class Action> void everyQuest(Action&& action) {
        // Pointers into documents_, which doesn't change after the constructor. They are gathered
        // first because the second step has to look ahead.
        std::vector<const DataComponent*> quests;
        const auto look = [&](const auto& self, const DataObject& object) -> void {
            for (const DataComponent& component : object.components)
                if (component.name == "Quest") quests.push_back(&component);
            for (const DataObject& child : object.children) self(self, child);
        };
        for (const DataDocument& document : documents_)
            for (const DataObject& object : document.objects) look(look, object);
        // Only what comes behind a quest can replace it. With the names A, B, A the first A is
        // replaced, B and the last A are not.
        for (auto quest = quests.begin(); quest != quests.end(); ++quest)
            action(**quest, std::any_of(quest + 1, quests.end(), [&](const DataComponent* later) { return textOf(*later, "Quest_Name") == textOf(**quest, "Quest_Name"); }));
    }

    // Every value with the field that it stands in, or the method that it is given to.
    template <class Action> void eachIn(std::string_view where, const DataValue& value, Action&& action) {
        // The value comes first, then what is in it. For a call of StartThisQuest with
        // "Retaliation" the action gets the call under the name of its field, then "Retaliation"
        // under "StartThisQuest".
        action(where, value);
        const bool isCall = value.form == DataValue::Form::Call;
        // Items of a plain list keep the name of the field around them; that is how each scene in
        // Possible_Destinations is checked.
        for (const DataValue& item : value.items) eachIn(isCall ? std::string_view(value.text).substr(value.text.rfind('.') + 1) : where, item, action);
        for (const auto& [name, inside] : value.fields) eachIn(name, inside, action);
    }
    template <class Action> void eachBelow(const DataObject& object, Action&& action) {
        // Only the last part of a dotted name counts. It is cut from a view, since substr() of the
        // string itself would make a copy that is gone while the view is still in use.
        for (const DataComponent& component : object.components)
            for (const DataField& field : component.fields) eachIn(std::string_view(field.name).substr(field.name.rfind('.') + 1), field.value, action);
        for (const DataObject& child : object.children) eachBelow(child, action);
    }
    template <class Action> void everyValue(Action&& action) {
        for (const DataDocument& document : documents_) {
            // Has to be set before the values are visited, or report() would name the file before.
            file_ = document.file;
            for (const DataObject& object : document.objects) eachBelow(object, action);
        }
    }
    void report(const DataValue& where, const std::string& what) { problems_ += file_ + ":" + std::to_string(where.line) + ": " + what + "\n"; }

    std::vector<DataDocument> documents_;
    // The kind is only a view, so it has to come from a literal or one of the tables above. The
    // name is a copy.
    std::set<std::pair<std::string_view, std::string>> given_;   // kind and name
    std::string file_, problems_;
};

// Compared with an empty text, so that a failure prints the whole list of problems at once. Each
// test reads the data anew with a Names of its own.
TEST(AllData, NamesInTextsBelongToSomething) { EXPECT_EQ(Names().unknown(), ""); }
TEST(AllData, FilmsEnd) { EXPECT_EQ(Names().filmsWithoutEnd(), ""); }
TEST(AllData, TheLogLeadsFromEachChapterToTheNext) { EXPECT_EQ(Names().chaptersThatLeaveTheLogEmpty(), ""); }
TEST(AllData, QuestsBeginAndEnd) { EXPECT_EQ(Names().questsThatNobodyPlays(), ""); }
TEST(AllData, TalksOfAPlaceHaveNamesOfTheirOwn) { EXPECT_EQ(Names().talksOfOneName(), ""); }
TEST(AllData, AnswersLeadOnOrEndTheTalk) { EXPECT_EQ(Names().answersThatLeadNowhere(), ""); }
TEST(AllData, WhoeverCarriesSomethingHasIt) { EXPECT_EQ(Names().thingsThatNobodyHas(), ""); }

}  // namespace
