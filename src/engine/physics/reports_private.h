// What behaviours are told: contacts and triggers. Collected as it happens, told in the physics step.
#pragma once
#include "engine/core/component.h"

#include <vector>

namespace engine {

class Reports {
public:
    void began(const Contact& contact) { contacts_.push_back({contact, true}); }
    void ended(const Contact& contact) { contacts_.push_back({contact, false}); }
    void left(Collider& one, Collider& other) { leaving_.push_back({&one, &other}); }
    void entered(Collider& one, Collider& other) { entering_.push_back({&one, &other}); }

    void tellAll();
    void tellOfDestroyed();   // only what concerns those that are about to go; the rest waits for the step

private:
    struct ContactReport {
        Contact contact;
        bool begins;
    };
    struct Meeting {
        Ref<Collider> one, other;
    };

    std::vector<ContactReport> contacts_;
    std::vector<Meeting> leaving_, entering_;
};

bool isAboutToGo(const Component& component);

}  // namespace engine
