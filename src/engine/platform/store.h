// The shop the game was installed from. Its answers come later, never in the asking call. On the desktop there is no such
// shop: it knows of no newer version and takes no reviews.
#pragma once
#include "engine/core/shared.h"

#include <string>

namespace engine {

class StoreAnswer {
public:
    StoreAnswer();
    bool done() const;              // from the next frame on
    std::string error;              // empty when all went well
    bool newerVersion = false;

private:
    unsigned long askedIn_;
};

class Store {
public:
    static Shared<StoreAnswer> askForVersion();
    static Shared<StoreAnswer> install();
    static Shared<StoreAnswer> askForReview();   // a ticket for the prompt
    static Shared<StoreAnswer> showReview();

    // What the next answers say, for tests.
    static inline std::string nextError;
    static inline bool nextNewerVersion = false;
};

}  // namespace engine
