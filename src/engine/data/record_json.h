// Records as JSON, straight from their reflection: members have the names and the order of the fields.
// References, events, pictures and sounds are left out. Numbers read back exactly.
#pragma once
#include "engine/reflection/class_info.h"

#include <deque>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>

namespace engine {

class JsonError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

std::string recordToJson(const ClassInfo& info, const void* record);

// Members that the text lacks, or that hold something else than the field does, keep the value they have; members that
// the record doesn't know are passed over. What is no JSON, or too much of it, throws. Safe on any text and on any thread.
void recordFromJson(std::string text, const ClassInfo& info, void* record);

// The text of a record, written bit by bit: all of a late game at once would cost more than a frame. Nobody changes the record
// meanwhile.
class GradualJson {
public:
    GradualJson() = default;
    GradualJson(const ClassInfo& info, std::shared_ptr<const void> record);

    bool isDone() const { return steps_.empty(); }
    void goOn(double seconds);   // for about so long
    std::string finish();        // what is left of it, and the whole text

private:
    void step();

    const ClassInfo* info_ = nullptr;
    std::shared_ptr<const void> record_;
    std::deque<std::function<void(std::string&)>> steps_;
    std::string text_;
};

template <class T> const ClassInfo& recordClass() {
    static const ClassInfo* info = findClass(typeInfo<T>.name);
    if (!info) throw JsonError("no such record: " + std::string(typeInfo<T>.name));
    return *info;
}
template <class T> std::string toJson(const T& record) { return recordToJson(recordClass<T>(), &record); }
template <class T> std::shared_ptr<GradualJson> gradualJson(const std::shared_ptr<T>& record) { return std::make_shared<GradualJson>(recordClass<T>(), record); }
template <class T> void fromJson(std::string text, T& record) { recordFromJson(std::move(text), recordClass<T>(), &record); }

}  // namespace engine
