/*
 * Checks the reflection tables against a real Lantern: fields are reached by name and offset,
 * lists are resized through their type, methods are called with a Value, and enums, hooks and
 * bases are looked up. The helpers field() and call() do the pointer arithmetic that users of the
 * tables need, so a wrong offset shows up as a wrong value or address. The last test goes over all
 * registered classes, not just the sample ones.
 */
#include "engine/reflection/class_info.h"
#include "tests/engine/reflection/lantern_classes.h"

#include <gtest/gtest.h>

using namespace lanterns;

namespace {

const ClassInfo& lanternInfo() { return componentClass<Lantern>(); }

// Adds the offset from the table to the front of the lantern. T must be the field's real type,
// since nothing checks it, and the name must exist, because field() gives nullptr for an unknown
// one.
template <class T> T& field(Lantern& lantern, std::string_view name) {
    return *reinterpret_cast<T*>(reinterpret_cast<char*>(&lantern) + lanternInfo().field(name)->offset);
}

void call(Lantern& lantern, std::string_view name, const Value& argument = {}) {
    // One name may stand for two entries, with and without a parameter, and whether an argument
    // was given picks between them. method.offset leads from the front of the lantern to the part
    // the method belongs to.
    for (const MethodInfo& method : lanternInfo().methods)
        if (method.name == name && (method.parameter != nullptr) == !argument.empty())
            return method.call(reinterpret_cast<char*>(&lantern) + method.offset, argument);
    ADD_FAILURE() << "no method " << name;
}

}  // namespace

TEST(ClassInfo, FieldsOfAllBasesAreFoundInPlace) {
    Lantern lantern;
    EXPECT_EQ(field<int>(lantern, "brightness"), 3);
    EXPECT_EQ(field<int>(lantern, "heat"), 7);
    // Addresses are compared here, as equal values could also come from the wrong place.
    EXPECT_EQ(&field<Oil>(lantern, "oil"), &lantern.oil);
    EXPECT_EQ(&field<EventList>(lantern, "onOut"), &lantern.onOut);
    EXPECT_EQ(lanternInfo().field("secret_"), nullptr);
}

TEST(ClassInfo, TypesOfFields) {
    struct Row { std::string_view field; Kind kind; std::string_view name; };
    for (const Row& row : {Row{"oil", Kind::Enum, "lanterns::Oil"}, Row{"mount", Kind::Enum, "lanterns::Lantern::Mount"},
                           Row{"spare", Kind::Shared, "lanterns::Wick"}, Row{"onOut", Kind::Events, "EventList"}}) {
        EXPECT_EQ(lanternInfo().field(row.field)->type->kind, row.kind) << row.field;
        EXPECT_EQ(lanternInfo().field(row.field)->type->name, row.name);
    }
    const TypeInfo& neighbours = *lanternInfo().field("neighbours")->type;
    EXPECT_EQ(neighbours.element->kind, Kind::Ref);
    EXPECT_EQ(neighbours.element->name, "lanterns::Lantern");
}

TEST(ClassInfo, ListsOfRecordsAreFilledByName) {
    Lantern lantern;
    const FieldInfo& wicks = *lanternInfo().field("wicks");
    // The list is handled through its type alone: resize makes two records, at() gives the untyped
    // address of the second, and the offset of "length" leads to the float in it.
    wicks.type->resize(&lantern.wicks, 2);
    const ClassInfo& wick = *findClass(wicks.type->element->name);
    *reinterpret_cast<float*>(static_cast<char*>(wicks.type->at(&lantern.wicks, 1)) + wick.field("length")->offset) = 4;
    ASSERT_EQ(wicks.type->count(&lantern.wicks), 2u);
    EXPECT_EQ(lantern.wicks[1].length, 4);
}

TEST(ClassInfo, MethodsAreCalledByName) {
    Lantern lantern;
    call(lantern, "Dim");
    EXPECT_EQ(lantern.lastCall, "Lamp::Dim");
    call(lantern, "Swing");
    EXPECT_EQ(lantern.lastCall, "Lantern::Swing");
    call(lantern, "Refill");
    EXPECT_EQ(lantern.lastCall, "Refill");
    // Value has to carry the enum as an int.
    call(lantern, "Refill", static_cast<int>(Oil::Seed));
    EXPECT_EQ(lantern.oil, Oil::Seed);
    call(lantern, "Label", "a label longer than any small string");
    EXPECT_EQ(lantern.lastCall, "a label longer than any small string");
    call(lantern, "Burn");
    EXPECT_EQ(lantern.brightness, 2);
    call(lantern, "Burn", 8);
    EXPECT_EQ(lantern.brightness, 8);
    call(lantern, "Join", Ref<Lantern>(&lantern));
    EXPECT_EQ(lantern.neighbours.at(0), &lantern);
    call(lantern, "Ignite");   // of a part that doesn't stand at the front
    // heat begins at 7, as the first test shows. Without the method's offset the call would have
    // worked on other bytes of the lantern.
    EXPECT_EQ(lantern.heat, 8);
    EXPECT_EQ(lanternInfo().method("Hide"), nullptr);
    EXPECT_EQ(lanternInfo().method("Weigh"), nullptr);
}

TEST(ClassInfo, KnowsEnumeratorsHooksAndAncestors) {
    const EnumInfo& oil = *findEnum("lanterns::Oil");
    // Stops the test here if the count is wrong, because the lines below index the third entry.
    ASSERT_EQ(oil.enumerators.size(), 3u);
    EXPECT_EQ(oil.enumerators[2].name, "Seed");
    // The value is the enumerator's own, 6, and not its position, 2.
    EXPECT_EQ(oil.enumerators[2].value, 6);
    EXPECT_TRUE(lanternInfo().hooks.frame);
    EXPECT_FALSE(lanternInfo().hooks.fixedStep);
    EXPECT_TRUE(lanternInfo().derivesFrom("Behaviour"));
    EXPECT_TRUE(lanternInfo().derivesFrom("lanterns::Flammable"));
    EXPECT_FALSE(lanternInfo().derivesFrom("lanterns::Wick"));
}

// Objects hold components by their Component, and methods count their offset from the front of the whole.
TEST(ClassInfo, EveryComponentHasItsComponentAtTheFront) {
    for (const ClassInfo* info : allClasses()) {
        if (!info->createComponent) continue;
        EXPECT_TRUE(info->derivesFrom("Component")) << info->name << " derives from a class in a header that the tables leave out (*_private.h)";
        // Only bases that lead to Component must stand at offset 0; others, like the one behind
        // Ignite, may lie further back.
        for (const BaseInfo& base : info->bases)
            if (findClass(base.name)->derivesFrom("Component")) EXPECT_EQ(base.offset, 0u) << info->name;
    }
}
