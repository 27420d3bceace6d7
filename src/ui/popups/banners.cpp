/*
 * Tells whether a banner is showing, and wipes pending news: three waiting lists, the quest flag,
 * the announcements and banners on screen, and the map's own news if there is a map.
 */
#include "ui/popups/banners.h"

#include "core/game_manager.h"
#include "engine/core/object.h"
#include "ui/ui_manager.h"
#include "world/map/region_map.h"

#include <algorithm>

bool bannerIsShown() {
    return std::ranges::any_of(UIManager::instance->Banners->children(), [](Ref<Object> banner) { return banner->isActive(); });
}

void forgetNews() {
    UIManager& ui = *UIManager::instance;
    ui.WaitingLines.clear();
    ui.WaitingList_DD.clear();
    ui.WaitingList_DD2.clear();
    ui.QuestUpdated = false;
    for (Ref<Object> place : {ui.Announcements, ui.Banners})
        for (Ref<Object> news : place->children()) news->setOn(false);
    // Current_System_Messages is not emptied here, so the button stays on while messages are left.
    ui.CheckSystemMessage();
    if (const Ref<MapManager> map = GameManager::instance->MyMM) map->ForgetNews();
}
