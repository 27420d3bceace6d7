/*
 * Paints two dark figures, the walker and perhaps the dog, around the middle of a widget. setOut
 * makes animated copies of the templates and dresses the walker like the player; paint draws these
 * copies, or the player himself and the Dog template while there is no walker; arrive destroys the
 * copies. setOut and arrive may come in any order, because walker_ and dog_ are null whenever no
 * copy exists.
 */
#include "ui/screens/road_walkers.h"

#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/core/scenes.h"
#include "engine/drawing/sprite_renderer.h"
#include "ui/figure_picture.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr Vec2 walkers_feet{60, -167}, dogs_feet{-110, -164};   // from the middle of the screen
constexpr Vec3 where_nobody_comes{0, -200, 0};
constexpr float unhurried = 0.8f;
constexpr float walkers_scale = 675, dogs_scale = 600;

constexpr Color before_the_sun{0.17f, 0.1f, 0.15f}, red_cloth{0.85f, 0.8f, 0.8f};
// Matched against a part's own name only, so what hangs below a tail stays dark unless it is named
// here too.
constexpr std::string_view kept_red[] = {"Collar", "Tail", "Kerchief"};
constexpr std::string_view left_behind[] = {"WeaponPivot", "FarWeaponSize", "BowString", "ShieldPlace", "OnBack"};

bool isOneOf(std::string_view name, std::span<const std::string_view> names) { return contains(names, name); }

Color colorOf(const Object& part) { return isOneOf(part.name(), kept_red) ? red_cloth : before_the_sun; }

void dressLike(Object& copy, const Object& original) {
    if (const Ref<SpriteRenderer> to = copy.get<SpriteRenderer>(), from = original.get<SpriteRenderer>(); to && from) {
        to->sprite = from->sprite;
        to->color = from->color;
        to->setOn(from->isOn());
    }
    for (Ref<Object> part : original.children()) {
        const Ref<Object> same = copy.find(part->name());
        // A part that the copy lacks is skipped together with all that hangs below it.
        if (!same) continue;
        same->setOn(part->isOn() && !isOneOf(part->name(), left_behind));
        dressLike(*same, *part);
    }
}

Ref<Object> setWalking(Ref<Object> model) {
    const Ref<Object> one = copy(model, where_nobody_comes);
    // From here on arrive has to destroy the copy; nothing else in this class does.
    Scenes::keep(one);
    one->get<Animator>()->setNumber("MoveAnimSpeed", unhurried);
    return one;
}

}  // namespace

void RoadWalkers::setOut() {
    // Destroys an earlier pair first, whose references would otherwise be overwritten below.
    arrive();
    walker_ = setWalking(Walker);
    const Ref<Unit> dog = GameManager::instance->Doggy;
    if (dog && dog->MyUnitData->Companion_Unlocked) dog_ = setWalking(Dog);   // whoever left him behind bars walks alone
    if (const Ref<Object> body = thePlayer()->object().find("Figure")) dressLike(*walker_->find("Figure"), *body);
}

void RoadWalkers::arrive() {
    // Pointers to the members, so that the null lands in walker_ and dog_ themselves.
    for (Ref<Object>* one : {&walker_, &dog_}) {
        if (*one) (*one)->destroy();
        *one = nullptr;
    }
}

void RoadWalkers::paint(Painter& painter, Color tint) const {
    const auto shade = [tint](const Object& part) { return colorOf(part) * tint; };
    const Vec2 middle = box().centre();
    const bool areOut = bool(walker_);   // before, nobody sees them, but their pictures are made
    const Ref<Object> walker = areOut ? walker_ : Ref<Object>(&thePlayer()->object()), dog = areOut ? dog_ : Dog;
    // The dog comes first, so the walker is painted over him where they overlap. Without a dog
    // that entry is skipped.
    for (const auto& [figure, feet, scale] : {std::tuple(dog, dogs_feet, dogs_scale), std::tuple(walker, walkers_feet, walkers_scale)})
        if (figure) paintFigure(painter, *figure->find("Figure"), middle + feet, scale, shade);
}
