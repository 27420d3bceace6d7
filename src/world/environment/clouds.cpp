// No two visits see the same clouds.
#include "combat/orvik_chance_maker.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/collider.h"
#include "world/environment/weather.h"

// Once a visit: the area's own switch remembers it, since the sky around it may still be off.
void Cloud_Generator::GenerateClouds() {
    Object& area = RandomGenerateArea->object();
    if (!area.isOn()) return;
    for (Ref<Object> old : CloudBox->children()) old->destroy();
    const Vec2 middle = RandomGenerateArea->offset, reach = RandomGenerateArea->size * 0.5f;
    for (int i = 0; i < HowMany_Cloulds; ++i) {
        const Ref<Object> cloud = copy(Cloud_Origin, {.parent = CloudBox});
        const float x = Random::real(middle.x - reach.x, middle.x + reach.x), y = Random::real(middle.y - reach.y, middle.y + reach.y);
        cloud->setLocalPosition({x, y, 0});
        cloud->get<SpriteRenderer>()->sprite = Random::pick(All_Cloud_Sprites);
        Vec3 scale = cloud->localScale() * Random::real(1, CloudScale);
        if (flipCoin()) scale.x = -scale.x;
        cloud->setLocalScale(scale);
        cloud->setOn(true);
    }
    area.setOn(false);
    CloudBox->setParent(area.parent());
}
