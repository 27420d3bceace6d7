/*
 * Answers each request at once with a copy of Store::nextError and Store::nextNewerVersion, so
 * later changes don't reach it; done() still holds back until Time::frame() has passed the frame
 * of asking.
 */
#include "engine/platform/store.h"

#include "engine/core/time.h"

namespace engine {
namespace {

Shared<StoreAnswer> answer() {
    Shared<StoreAnswer> made = makeShared<StoreAnswer>();
    made->error = Store::nextError;
    made->newerVersion = Store::nextNewerVersion;
    return made;
}

}  // namespace

StoreAnswer::StoreAnswer() : askedIn_(Time::frame()) {}
bool StoreAnswer::done() const { return Time::frame() > askedIn_; }

Shared<StoreAnswer> Store::askForVersion() { return answer(); }
Shared<StoreAnswer> Store::install() { return answer(); }
Shared<StoreAnswer> Store::askForReview() { return answer(); }
Shared<StoreAnswer> Store::showReview() { return answer(); }

}  // namespace engine
