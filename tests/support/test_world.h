// A small running game for tests, built from the text form of scenes:
//
//     TestWorld world(R"(
//         - Ann
//             SampleBehaviour  Number = 3
//     )");
//     world.run(0.5);
//     EXPECT_EQ(world.get<SampleBehaviour>("Ann")->Number, 3);
//
// Every error in the log fails the test unless it was expected.
#pragma once
#include "engine/core/log.h"
#include "engine/core/world.h"

#include <gtest/gtest.h>

#include <string>
#include <string_view>

class TestWorld {
public:
    static constexpr double frame_seconds = 0.02;

    explicit TestWorld(std::string_view scene = "");
    ~TestWorld();

    void add(std::string_view scene);          // more objects, switched on at once
    void frame(double seconds = frame_seconds) { world_.frame(seconds); }
    void run(double seconds, double frameSeconds = frame_seconds);

    Ref<Object> object(std::string_view name);
    template <class T> Ref<T> get(std::string_view name) { return object(name)->get<T>(); }
    World& world() { return world_; }

    void expectError(std::string_view part);   // some line of the log must contain it
    std::string problems;                      // what the scene text has wrong, a line each

private:
    World world_;
    std::vector<std::string> expected_;
};
