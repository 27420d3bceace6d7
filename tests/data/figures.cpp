// Figures and their clips are written by hand in different files; a misspelt part or event would only show as a stiff arm
// or a blow that never lands.
#include "engine/animation/animator.h"
#include "engine/animation/motion.h"
#include "engine/core/world.h"
#include "engine/data/template_library.h"
#include "engine/reflection/class_info.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <gtest/gtest.h>

namespace {

std::vector<Ref<Object>> figures() {
    std::vector<Ref<Object>> all;
    for (const auto& root : TemplateLibrary::scene().roots)
        if (root->get<Unit>()) all.push_back(root.get());
    return all;
}

// Some bodies lack a part that others have, so a part counts as known when any figure with that motion has it.
TEST(Figures, ClipsNameTheirPartsAndEventsRightly) {
    std::map<std::string, std::vector<Ref<Object>>> byMotion;
    for (Ref<Object> figure : figures()) byMotion[figure->get<Animator>()->motion].push_back(figure);
    for (const auto& [name, users] : byMotion) {
        const Motion* motion = Motion::named(name);
        if (!motion) continue;   // what others start from has none
        for (const std::string& part : motion->parts)
            EXPECT_TRUE(std::ranges::any_of(users, [&](Ref<Object> user) { return part == "self" || user->findBelow(part); }))
                << "no figure that moves like a " << name << " has a " << part;
        for (const MotionLayer& layer : motion->layers)
            for (const MotionLayer::State& state : layer.states)
                for (const ClipEvent& event : state.clip->events)
                    EXPECT_TRUE(std::ranges::any_of(users.front()->all<Component>(), [&](Ref<Component> one) {
                        return one->classInfo().method(event.method) != nullptr;
                    })) << state.name << " calls " << event.method;
    }
}

// The King and the Queen learn it in the middle of their fights.
TEST(Figures, WhoeverLearnsToCallLightningHasACharge) {
    for (Ref<Object> figure : figures()) {
        const Unit& unit = *figure->get<Unit>();
        const bool learnsItLater = figure->name() == "U_2840" || figure->name() == "Queen";
        if (unit.AI_Can_Use_Thunder || learnsItLater) EXPECT_GT(unit.MyUnitData->Origin_ThunderStruckMaxStack, 0) << figure->name();
    }
}

// A state that no event ends holds its unit for ever: nobody else sends it back to standing.
TEST(Figures, ActionsEnd) {
    const std::pair<int, std::string_view> actions[] = {{2, "AE_ForceIdle"}, {3, "AE_ForceIdle"}, {6, "AE_ForceIdle"}, {4, "AE_TumbleDone"},
                                                        {7, "AE_ForceIdle"}, {370, "AE_BirthDone"}, {5, "AE_DeathDone"}};
    for (Ref<Object> figure : figures()) {
        const Motion* motion = Motion::named(figure->get<Animator>()->motion);
        if (!motion) continue;
        for (const auto& [number, end] : actions) {
            const auto playsIt = [&](const MotionLayer::State& state) {
                return std::ranges::any_of(state.conditions, [&](const Condition& c) { return c.parameter == "AnimInt" && c.value == static_cast<float>(number); });
            };
            int found = 0;
            for (const MotionLayer::State& state : motion->layers[0].states) {
                if (!playsIt(state)) continue;
                ++found;
                const auto ends = [&](const ClipEvent& e) { return e.method == end || e.method == "ReviveThisUnit"; };   // not every death is the last
                EXPECT_TRUE(std::ranges::any_of(state.clip->events, ends))
                    << figure->name() << ": " << state.name << " lacks " << end;
            }
            EXPECT_GT(found, 0) << figure->name() << " has no clip for AnimInt " << number;
        }
    }
}

// Noises that nobody makes: tentacles struck in silence for a long time.
TEST(Figures, MakeTheirNoises) {
    const std::pair<std::vector<Sound> UnitSounds::*, std::string_view> noises[] = {
        {&UnitSounds::AttackNoises, "AE_AttackNoise"}, {&UnitSounds::StaggerNoises, "AE_StaggerNoise"}};
    for (Ref<Object> figure : figures()) {
        const Motion* motion = Motion::named(figure->get<Animator>()->motion);
        if (!motion) continue;
        const auto calls = [&](std::string_view method) {
            return std::ranges::any_of(motion->layers, [&](const MotionLayer& layer) {
                return std::ranges::any_of(layer.states, [&](const MotionLayer::State& state) {
                    return state.clip && std::ranges::count(state.clip->events, method, &ClipEvent::method) > 0;
                });
            });
        };
        for (const auto& [list, method] : noises)
            EXPECT_TRUE(((*figure->get<Unit>()).*list).empty() || calls(method)) << figure->name() << " has noises, and no clip with " << method;
    }
}

// What a body says nothing about is that of flesh: turrets left puddles of blood.
TEST(Figures, OfMetalDontBleed) {
    const Unit& flesh = *Templates::find<Unit>("Being");
    for (Ref<Object> figure : figures()) {
        const Unit& unit = *figure->get<Unit>();
        if (!unit.isRobot) continue;
        for (Ref<FX> UnitLooks::* sight : {&UnitLooks::DamagedFX, &UnitLooks::DamagedFX_Big, &UnitLooks::DeathFX, &UnitLooks::Directed_Bleed_FX})
            EXPECT_NE(unit.*sight, flesh.*sight) << figure->name();
    }
}

// The nest carries three roaches, who have signs of their own: it burned, froze and saw stars on the first one's back.
TEST(Figures, ShowTheirConditionsOnThemselves) {
    for (Ref<Object> figure : figures()) {
        const Ref<Unit> unit = figure->get<Unit>();
        for (Ref<Object> sign : {unit->Stun_FX, unit->Feared_FX, unit->Freeze_FX, unit->Bleed_FX, unit->Poisoned_FX})
            if (sign) { EXPECT_EQ(sign->getUpward<Unit>(), unit) << figure->name() << "'s " << sign->path(); }
    }
}

// What set-up colours on special bodies: nobody sees it on a figure that doesn't name the parts.
TEST(Figures, NameWhatSetUpColours) {
    for (Ref<Object> figure : figures()) {
        const Unit& unit = *figure->get<Unit>();
        EXPECT_FALSE(unit.isHydra && unit.Hydra_leaves.empty()) << figure->name() << " looks like every other hydra";
        EXPECT_FALSE(unit.isHuman && unit.Oblivious_EyeBallz.empty()) << figure->name() << " keeps his own eyes when the Lamb has sent him";
    }
}

}  // namespace
