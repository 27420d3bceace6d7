// Signposts that the player sets up, and the beacons of towns.
#include "combat/deeds.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "world/map/region_map.h"

namespace {

constexpr double seconds_between_looks = 5;

// The save's own list by reference, so adding and erasing change the saved state directly.
std::vector<std::string>& installed() { return soFar().SignPostList; }
bool isInstalled(const std::string& id) { return contains(installed(), id); }

}  // namespace

void SignPost::onStart() { SetCheck(); }

// The line is on exactly while the saved list holds this ID. Install and UnInstall call this last,
// after changing the list.
void SignPost::SetCheck() { The_Line_UnSetted->setOn(isInstalled(ID)); }

void SignPost::Press() { isInstalled(ID) ? UnInstall() : Install(); }

// Setting up an installed post again shows no message and adds no second entry; only the line is
// renewed.
void SignPost::Install() {
    if (!isInstalled(ID)) {
        UIManager::instance->DebugDisplayThis(InstallCompleted);
        installed().push_back(ID);
    }
    SetCheck();
}

void SignPost::UnInstall() {
    if (isInstalled(ID)) {
        UIManager::instance->DebugDisplayThis(UnInstallCompleted);
        std::erase(installed(), ID);
    }
    SetCheck();
}

void TownBecon::Activate() { Loopf(); }

// Runs without end. The wait comes first, so isTown is first written five seconds after Activate.
Routine TownBecon::Loopf() {
    while (true) {
        co_await seconds(seconds_between_looks);
        // A player at exactly Range counts as outside: with 5, a distance of 4.9 is in town and 5
        // is not.
        if (const Ref<SceneLoader> scene = SceneLoader::instance) scene->isTown = distance(*this, *thePlayer()) < Range;   // none while he leaves
    }
}
