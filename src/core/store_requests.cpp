// What the game asks of the store it came from: a newer version, and the player's opinion.
#include "core/game_manager.h"
#include "core/saves/player_profile.h"
#include "core/saves/save_cipher.h"
#include "engine/core/log.h"
#include "engine/platform/device.h"
#include "engine/platform/store.h"
#include "engine/widgets/label.h"
#include "items/item_database.h"
#include "ui/ui_manager.h"

void GameManager::Android_CheckUpdate() { Android_Updatef(); }

// The start-up waits for this flag, so it comes down however the check ends.
Routine GameManager::Android_Updatef() {
    FlagUp updating(Updating);
    logInfo("안드로이드 업데이트 체크중...");
    const Shared<StoreAnswer> version = Store::askForVersion();
    co_await until([&version] { return version->done(); });
    if (!version->error.empty()) {
        logInfo("업데이트 정보를 받아오지 못함.");
        logInfo(version->error);
        co_return;
    }
    logInfo("업데이트 정보 받아옴.");
    if (!version->newerVersion) {
        logInfo("업데이트 하지 않아도됨.");
        co_return;
    }
    const Shared<StoreAnswer> installation = Store::install();
    logInfo("업데이트 실행.");
    co_await until([&installation] { return installation->done(); });
}

void GameManager::RequestReview() {
    if (!MyPlayerProfile->AlreadyReviewed) UIManager::instance->ReviewRequestPopUp->setOn(true);
}

void GameManager::StartReview() { StartReviewf(); }

// The thanks don't depend on what the player wrote, or on whether the store let him.
Routine GameManager::StartReviewf() {
    ReviewRequest();
    co_await until([this] { return !Reviewing; }, realSeconds(0.5));
    MyPlayerProfile->AlreadyReviewed = true;
    Save_Profile();
    ItemDataManager::instance->GiveRandomComponent();
}

void GameManager::ReviewRequest() {
    logInfo("리뷰 요청중...");
    ReviewRequestf();
}

Routine GameManager::ReviewRequestf() {
    FlagUp reviewing(Reviewing);
    const Ref<Object> connecting = UIManager::instance->ConnectingMessage;
    connecting->setOn(true);
    Shared<StoreAnswer> answer = Store::askForReview();
    co_await until([&answer] { return answer->done(); });
    if (answer->error.empty()) {
        answer = Store::showReview();
        co_await until([&answer] { return answer->done(); });
    }
    if (!answer->error.empty()) logInfo(answer->error);
    connecting->setOn(false);
}

void GameManager::DisplayDeviceID_For_Player() {
    UIManager::instance->D_ID_Text->setText(deviceCode(Device::identifier()));
    UIManager::instance->D_ID_Displayer->setOn(true);
}
