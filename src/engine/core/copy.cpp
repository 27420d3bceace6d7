/*
 * Duplicates an object tree in two passes and then puts the result into a scene. The first pass
 * builds the new objects and components and notes which new handle stands for which old one. The
 * second walks the reflected fields and swaps handles that point into the original tree for their
 * counterparts, while those that lead outside keep their target. Activation comes last, because it
 * runs hooks that may follow these references.
 */
#include "engine/core/object.h"

#include "engine/core/world.h"
#include "engine/reflection/class_info.h"

#include <unordered_map>

namespace engine {
namespace {

// Whether a copy has anything to put right in a field of this type.
bool needsRedirect(const TypeInfo& type);

const std::vector<FieldInfo>& redirectedFields(const ClassInfo& info) {
    static std::unordered_map<const ClassInfo*, std::vector<FieldInfo>> known;
    auto [at, isNew] = known.try_emplace(&info);
    if (isNew) {   // set before looking into it: a record may hold records of its own kind
        std::vector<FieldInfo> fields;
        for (const FieldInfo& field : info.fields)
            if (needsRedirect(*field.type)) fields.push_back(field);
        // Looked up afresh, since needsRedirect() may have added other classes meanwhile, and a
        // rehash makes the iterator invalid.
        known[&info] = std::move(fields);
        return known[&info];
    }
    return at->second;
}

bool needsRedirect(const TypeInfo& type) {
    switch (type.kind) {
        // A shared record counts even when it holds no references, because redirectShared() gives
        // the copy a record of its own where the class can copy one.
        case Kind::Ref: case Kind::Shared: case Kind::Events: case Kind::Routine: return true;
        case Kind::List: return needsRedirect(*type.element);
        case Kind::Record: {
            const ClassInfo* info = findClass(type.name);
            return info && !redirectedFields(*info).empty();
        }
        default: return false;
    }
}

}  // namespace

class Copying {
public:
    std::unique_ptr<Object> copyTree(const Object& original) {
        auto made = std::make_unique<Object>(original.name_);
        made->tag_ = original.tag_;
        made->layer_ = original.layer_;
        made->on_ = original.on_;
        made->localPosition_ = original.localPosition_;
        made->localRotation_ = original.localRotation_;
        made->localScale_ = original.localScale_;
        remember(original, *made);
        for (const auto& component : original.components_) {
            // What is skipped here gets no entry in copies_ either, so a reference to it goes on
            // naming the original.
            if (component->isRemoved()) continue;
            std::unique_ptr<Component> copied(component->classInfo_->copyComponent(*component));
            copied->object_ = made.get();
            remember(*component, *copied);
            components_.push_back(copied.get());
            made->components_.push_back(std::move(copied));
        }
        for (const auto& child : original.children_) {
            if (child->destroyed_) continue;
            std::unique_ptr<Object> copied = copyTree(*child);
            // Linked directly, as the tree has not been placed yet; with a parent given, place()
            // hands the scene down through adopt().
            copied->parent_ = made.get();
            made->children_.push_back(std::move(copied));
        }
        return made;
    }

    // Has to wait until copyTree() is through: a field of the first component may refer to the
    // last child, whose copy doesn't exist before that.
    void redirectAll() {
        for (Component* component : components_) redirectFields(component->classInfo(), component);
    }

private:
    // The slot fills the upper 32 bits and the generation the lower: slot 3 with generation 2
    // gives 0x300000002. Two generations of one slot therefore have different keys.
    static std::uint64_t key(Handle h) { return std::uint64_t{h.slot} << 32 | h.generation; }
    void remember(const Entity& original, const Entity& copied) { copies_[key(original.handle())] = copied.handle(); }

    Handle redirect(Handle original) const {
        const auto found = copies_.find(key(original));
        return found == copies_.end() ? original : found->second;
    }

    void redirectFields(const ClassInfo& info, void* owner) {
        for (const FieldInfo& field : redirectedFields(info)) redirectField(*field.type, static_cast<char*>(owner) + field.offset);
    }

    void redirectField(const TypeInfo& type, void* field) {
        switch (type.kind) {
            case Kind::Ref: {
                Handle& handle = *static_cast<Handle*>(field);   // all that a Ref of any type consists of
                handle = redirect(handle);
                break;
            }
            // Emptied, so that the copy doesn't hold on to the original's routine.
            case Kind::Routine: *static_cast<Routine*>(field) = {}; break;
            case Kind::Shared: redirectShared(type, field); break;
            case Kind::Record: redirectFields(*findClass(type.name), field); break;
            case Kind::List:
                for (std::size_t i = 0, count = type.count(field); i < count; ++i) redirectField(*type.element, type.at(field, i));
                break;
            case Kind::Events:
                for (EventCall& call : static_cast<EventList*>(field)->calls()) {
                    // A button that switches its sibling panel then switches the copied panel in
                    // the copy. An object handed over as the argument is followed in the same way.
                    call.target = Ref<Entity>::fromHandle(redirect(call.target.handle()));
                    if (auto* argument = std::get_if<Ref<Entity>>(&call.argument.any())) *argument = Ref<Entity>::fromHandle(redirect(argument->handle()));
                }
                break;
            default: break;
        }
    }

    // Each record once, so that a bag and a slot of the copy hold the same new item.
    void redirectShared(const TypeInfo& type, void* field) {
        const std::shared_ptr<void> original = type.getShared(field);
        if (!original) return;
        const ClassInfo* info = findClass(type.name);
        if (!info || !info->copyRecord) return;
        auto [at, isNew] = records_.try_emplace(original.get());
        if (isNew) {
            // Stored before its fields are walked, so a record that leads back to itself finds
            // this entry and the recursion ends.
            at->second = info->copyRecord(original.get());
            // A pointer of its own, because the walk may add to records_ and make the iterator
            // invalid.
            const std::shared_ptr<void> record = at->second;
            redirectFields(*info, record.get());
            type.setShared(field, record);
            return;
        }
        type.setShared(field, at->second);
    }

    std::unordered_map<std::uint64_t, Handle> copies_;
    std::unordered_map<const void*, std::shared_ptr<void>> records_;
    std::vector<Component*> components_;

public:
    static Ref<Object> place(std::unique_ptr<Object> made, const CopyOptions& options, const Vec3* position) {
        Object* object = made.get();
        object->madeInPlay_ = true;
        // The option can switch a copy off but not on: the copy of an object that is off stays
        // off.
        if (!options.on) object->on_ = false;
        if (options.parent) options.parent->adopt(std::move(made));
        else World::current().scene().addRoot(std::move(made));
        // After the parent is set, since a world position is converted into the parent's
        // coordinates, and before activation, so that onActivate() finds the object in its final
        // place.
        if (position) object->setPosition(*position);
        object->switchActive(object->on_ && (options.parent ? options.parent->isActive() : object->scene_->live));
        return object;
    }
};

std::unique_ptr<Object> copyDetached(const Object& original) {
    Copying copying;
    std::unique_ptr<Object> made = copying.copyTree(original);
    copying.redirectAll();
    return made;
}

Ref<Object> copy(Ref<Object> original, CopyOptions options) { return Copying::place(copyDetached(*original), options, nullptr); }
Ref<Object> copy(Ref<Object> original, Vec3 position, CopyOptions options) { return Copying::place(copyDetached(*original), options, &position); }

}  // namespace engine
