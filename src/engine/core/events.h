// EventList: ordered calls that the data binds to a button, a death, a choice. A value: code may replace, clear
// or hand it over while it runs, since an invocation works on its own copy.
#pragma once
#include "engine/core/value.h"

#include <string>
#include <vector>

namespace engine {

class Object;

struct EventCall {
    Ref<Entity> target;     // an object or a component
    std::string method;     // "on" and "off" switch an object
    Value argument;
};

class EventList {
public:
    EventList();
    EventList(const EventList&);
    EventList(EventList&&) noexcept;
    EventList& operator=(const EventList&);
    EventList& operator=(EventList&&) noexcept;
    ~EventList();

    void invoke() const;
    void add(EventCall call);
    void clear();
    bool empty() const { return calls_.empty(); }

    const std::vector<EventCall>& calls() const { return calls_; }
    std::vector<EventCall>& calls() { return calls_; }

private:
    std::vector<EventCall> calls_;
};

// Calls a method by name on a component or on every component of an object that has it. False when nothing has it.
bool callMethod(Ref<Entity> target, std::string_view method, const Value& argument = {});

}  // namespace engine
