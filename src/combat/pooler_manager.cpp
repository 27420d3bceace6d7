#include "combat/pooler_manager.h"

#include "combat/fx.h"
#include "combat/projectile.h"

namespace {

constexpr int usual_copies = 3;

template <class T> void makeCopies(const std::vector<Ref<T>>& originals, Ref<Object> box, bool justOne) {
    for (Ref<T> original : originals) {
        const int wanted = original->Instance_Number >= 1 ? original->Instance_Number : usual_copies;
        for (int i = 0; i < (justOne ? 1 : wanted); i++) copy(original, {.parent = box, .on = false});
    }
}

template <class T> std::map<std::string, std::vector<Ref<T>>> byID(const std::vector<Ref<T>>& copies) {
    std::map<std::string, std::vector<Ref<T>>> idle;
    for (Ref<T> one : copies) idle[one->ID].push_back(one);
    return idle;
}

}  // namespace

void PoolerManager::onStart() {
    makeCopies(Projectile_Origins, BOX_Projectile, Do_Not_Duplicate);
    makeCopies(FX_Origins, BOX_FX, Do_Not_Duplicate);

    // The boxes may hold copies of their own from the scene: these count too.
    Projectiles = BOX_Projectile->allBelow<Projectile>();
    FXs = BOX_FX->allBelow<FX>();
    PROJ_Dic = byID(Projectiles);
    FX_Dic = byID(FXs);

    instance = this;
    Done = true;
}
