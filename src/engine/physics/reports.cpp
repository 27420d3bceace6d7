/*
 * Hands contact and trigger reports on to the behaviours they concern. tellAll passes on what has
 * been collected, contacts first, then leavings, then enterings; tellOfDestroyed passes on ahead
 * of that what involves a collider about to go. Both take the same path: a report is told to each
 * of its two sides, a side is the collider's object and then its body's object, and the behaviours
 * there that have the fitting hook are called.
 */
#include "engine/physics/reports_private.h"

#include "engine/core/object.h"
#include "engine/core/world.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/reflection/class_info.h"

namespace engine {
namespace {

// Any hook may switch off, remove or add what follows it, so everything is asked anew. A behaviour that is itself
// switched off is told too, as long as its object is active.
template <class Tell> void tellObject(Ref<Object> object, bool HookSet::* hook, Tell tell) {
    // Goes by index, since a hook may add to the list and leave an iterator pointing nowhere.
    for (std::size_t i = 0; object && object->isActive() && i < object->components().size(); ++i) {
        Component& component = *object->components()[i];
        if (component.classInfo().hooks.*hook && !component.isRemoved()) tell(static_cast<Behaviour&>(component));
    }
}

// The collider's object hears it, and the object of the body that the collider belongs to.
template <class Tell> void tellSide(Ref<Collider> own, bool HookSet::* hook, Tell tell) {
    if (!own || !own->object().isActive()) return;
    // Object and carrier are fetched before the first hook runs: that hook may do away with the
    // body, and its object is still to be told.
    Ref<Object> object = &own->object();
    Ref<Body> body = own->body();
    Ref<Object> carrier = body ? &body->object() : nullptr;
    tellObject(object, hook, tell);
    if (carrier && carrier != object) tellObject(carrier, hook, tell);
}

void tellContact(const Contact& contact, bool begins) {
    tellSide(contact.own, &HookSet::contact, [&](Behaviour& behaviour) {
        guarded(behaviour, begins ? "contact" : "end of contact", [&] { begins ? behaviour.onContactBegin(contact) : behaviour.onContactEnd(contact); });
    });
}

void tellTrigger(Ref<Collider> own, Ref<Collider> other, bool enters) {
    tellSide(own, &HookSet::trigger, [&](Behaviour& behaviour) {
        guarded(behaviour, enters ? "trigger entered" : "trigger left", [&] { enters ? behaviour.onTriggerEnter(other) : behaviour.onTriggerLeave(other); });
    });
}

void tellContacts(const Contact& contact, bool begins) {
    if (!contact.own || !contact.other) return;
    tellContact(contact, begins);
    Contact mirrored = contact;
    std::swap(mirrored.own, mirrored.other);
    tellContact(mirrored, begins);
}

void tellTriggers(Ref<Collider> one, Ref<Collider> other, bool enters) {
    if (!one || !other) return;
    tellTrigger(one, other, enters);
    tellTrigger(other, one, enters);
}

// Splits the list and keeps the order in both halves: of 1, 2, 3, 4 with 2 and 4 concerned it
// returns 2, 4 and leaves 1, 3. What is taken is off the list before a hook hears of it, so
// tellAll does not repeat it.
template <class Report, class Concerned> std::vector<Report> take(std::vector<Report>& from, Concerned concerned) {
    std::vector<Report> taken, rest;
    for (const Report& report : from) (concerned(report) ? taken : rest).push_back(report);
    from.swap(rest);
    return taken;
}

}  // namespace

bool isAboutToGo(const Component& component) {
    return component.isRemoved() || component.object().isDestroyed();
}

// Hooks may cause further reports; those wait for the next step.
void Reports::tellAll() {
    // Emptied first, because a hook that causes a report adds to the members, and a vector must
    // not grow while it is gone through.
    std::vector<ContactReport> contacts;
    std::vector<Meeting> leaving, entering;
    contacts.swap(contacts_);
    leaving.swap(leaving_);
    entering.swap(entering_);
    for (const ContactReport& report : contacts) tellContacts(report.contact, report.begins);
    for (const Meeting& meeting : leaving) tellTriggers(meeting.one, meeting.other, false);
    for (const Meeting& meeting : entering) tellTriggers(meeting.one, meeting.other, true);
}

// Has to run while both colliders still exist, as a report with one side missing is dropped.
// Enterings stay in their list.
void Reports::tellOfDestroyed() {
    const auto goes = [](Ref<Collider> one, Ref<Collider> other) { return (one && isAboutToGo(*one)) || (other && isAboutToGo(*other)); };
    const auto contacts = take(contacts_, [&](const ContactReport& report) { return goes(report.contact.own, report.contact.other); });
    const auto leaving = take(leaving_, [&](const Meeting& meeting) { return goes(meeting.one, meeting.other); });
    for (const ContactReport& report : contacts) tellContacts(report.contact, report.begins);
    for (const Meeting& meeting : leaving) tellTriggers(meeting.one, meeting.other, false);
}

}  // namespace engine
