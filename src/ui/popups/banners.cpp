#include "ui/popups/banners.h"

#include "core/game_manager.h"
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "core/showing.h"
#include "engine/core/lists.h"
#include "story/services/waiting.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "world/map/region_map.h"

#include <algorithm>

namespace {

constexpr double seconds_between_looks = 0.2;   // real ones: the game may be paused
constexpr int looks_at_words = 25;              // in a battle somebody always shouts

bool isCurtainDown() { return LoadingScreen::Instance && LoadingScreen::Instance->object().isActive(); }

std::array<Ref<Object>, 6> bannersOf(const UIManager& ui) {
    return {ui.RegionNameDisplayer_P, ui.RevealMessage, ui.NewCompanionMessage, ui.LevelUpMessage, ui.EliteKillScreen, ui.BossKillScreen};
}

// They promise something that ends at the next door.
std::array<Ref<Object>, 2> bonusesOf(const UIManager& ui) { return {ui.EliteKillScreen, ui.BossKillScreen}; }

// Behind a talk a banner keeps its turn: it begins anew when the play screen comes back. On arrival it waits until one can see.
Routine showInTurn(UIManager& ui, Ref<Object> banner) {
    const std::array banners = bannersOf(ui);
    const auto placeIsFree = [=] { return !isCurtainDown() && std::ranges::none_of(banners, [&](Ref<Object> other) { return other != banner && other->isOn(); }); };
    auto wordsAreRead = [looks = 0]() mutable { return !somebodySpeaks() || ++looks > looks_at_words; };   // it would hang before them
    const Ref<SceneLoader> place = SceneLoader::instance;
    co_await until([=]() mutable { return placeIsFree() && wordsAreRead(); }, realSeconds(seconds_between_looks));
    if (place == SceneLoader::instance || !contains(bonusesOf(ui), banner)) restart(banner);
}

}  // namespace

bool bannerIsShown() {
    return std::ranges::any_of(bannersOf(*UIManager::instance), [](Ref<Object> banner) { return banner->isActive(); });
}

void takeBackBonusBanners() {
    for (Ref<Object> banner : bonusesOf(*UIManager::instance)) banner->setOn(false);
}

void showBanner(Ref<Object> banner) { letWait(showInTurn(*UIManager::instance, banner)); }

void forgetNews() {
    UIManager& ui = *UIManager::instance;
    ui.WaitingLines.clear();
    ui.WaitingList_DD.clear();
    ui.WaitingList_DD2.clear();
    ui.QuestUpdated = false;
    for (Ref<Object> news : ui.Announcements->children()) news->setOn(false);
    ui.CheckSystemMessage();
    if (const Ref<MapManager> map = GameManager::instance->MyMM) map->ForgetNews();
}
