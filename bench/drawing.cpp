// How long a picture takes: 1,500 turned sprites that all move, and the same picture again.
#include "engine/core/world.h"
#include "engine/drawing/all.h"
#include "engine/drawing/display_list_private.h"
#include "engine/drawing/pictures.h"
#include "engine/drawing/stage_private.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int sprites = 1500;

struct Crowd {
    World world;
    std::vector<Ref<Object>> parts;

    Crowd() {
        listPictures("tests/art");
        addObject({})->add<Camera>();
        for (int i = 0; i < sprites; ++i) {
            Ref<Object> part = addObject({static_cast<float>(i % 50) * 0.045f - 1.1f, static_cast<float>(i / 50) * 0.04f - 0.6f, 0});
            auto& sprite = part->add<SpriteRenderer>();
            sprite.sprite = Sprite::named(i % 3 ? "arm" : "head");
            sprite.order = i % 7;
            parts.push_back(part);
        }
    }
    Ref<Object> addObject(Vec3 at) {
        Object& object = world.scene().addRoot(std::make_unique<Object>());
        object.setPosition(at);
        object.setOn(false);
        object.setOn(true);
        return &object;
    }
    void turn(float degrees) {
        for (std::size_t i = 0; i < parts.size(); ++i) parts[i]->setRotation(static_cast<float>(i) * 7 + degrees);
    }
};

void DrawMovingSprites(benchmark::State& state) {
    Crowd crowd;
    Image canvas(1280, 720);
    DisplayList list;
    float degrees = 0;
    for (auto _ : state) {
        crowd.turn(degrees += 1);
        Stage::current().reportViews();
        list.clear();
        Stage::current().paint(list, {1280, 720});
        list.drawOn(canvas);
    }
}
BENCHMARK(DrawMovingSprites)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

void ListMovingSprites(benchmark::State& state) {
    Crowd crowd;
    DisplayList list;
    float degrees = 0;
    for (auto _ : state) {
        crowd.turn(degrees += 1);
        Stage::current().reportViews();
        list.clear();
        Stage::current().paint(list, {1280, 720});
    }
}
BENCHMARK(ListMovingSprites)->Unit(benchmark::kMillisecond);

}  // namespace
