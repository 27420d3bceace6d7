/*
 * Gives the sample behaviours their bodies. The callbacks of SampleBehaviour append a line with
 * the object's name to one static diary, so the order of events can be read across objects. Its
 * routines write around their waits, and "never" stands where a test expects a routine not to
 * arrive.
 */
#include "tests/engine/sample_classes.h"

#include "engine/animation/animator.h"
#include "engine/core/object.h"
#include "engine/core/scenes.h"

void SampleBehaviour::onActivate() { diary.push_back(name() + " on"); }
void SampleBehaviour::onDeactivate() { diary.push_back(name() + " off"); }
void SampleBehaviour::onStart() { diary.push_back(name() + " start"); }
void SampleBehaviour::onFrame() { diary.push_back(name() + " frame"); }
void SampleBehaviour::onFixedStep() { diary.push_back(name() + " step"); }
void SampleBehaviour::onDestroy() { diary.push_back(name() + " gone"); }

void SampleBehaviour::Shout() { diary.push_back(name() + " shouts"); }
void SampleBehaviour::Say(std::string words) { diary.push_back(name() + " says " + words); }
void SampleBehaviour::Add(int amount) { Number += amount; }
void SampleBehaviour::Meet(Ref<Object> somebody) { diary.push_back(name() + " meets " + somebody->name()); }
void SampleBehaviour::Forget() { Pressed.clear(); }
void SampleBehaviour::CalmDown() { object().get<Animator>()->setInteger("State", 0); }
void SampleBehaviour::Break() { Friend->Shout(); }

Routine SampleBehaviour::Count(int steps, float pause) {
    // The pause follows each number, the last one too: Count(2, p) writes 1, waits, writes 2,
    // waits, and then writes "done".
    for (int i = 1; i <= steps; ++i) {
        diary.push_back(name() + " " + std::to_string(i));
        co_await seconds(pause);
    }
    diary.push_back(name() + " done");
}

Routine SampleBehaviour::WaitFor(Ref<SampleBehaviour> other) {
    // The condition is tested at intervals, so a Number above zero that falls back between two
    // tests goes unnoticed.
    co_await until([other] { return other->Number > 0; }, seconds(0.1));
    diary.push_back(name() + " saw it");
}

Routine SampleBehaviour::StopFromInside() {
    stopRoutines();
    diary.push_back(name() + " goes on to the next wait");
    co_await nextFrame();
    diary.push_back("never");
}

Routine SampleBehaviour::StopInItsCondition() {
    co_await until([this] {
        // The object goes while its own condition is being tested, and the answer is still true.
        object().destroy();
        return true;
    });
    diary.push_back("never");
}

Routine SampleBehaviour::RaiseFlag() {
    // A local of the routine, so it goes when the routine does, even if that is cut off in its
    // wait.
    FlagUp flag(Flag);
    co_await seconds(10);
}

Routine SampleBehaviour::WaitReal(float pause) {
    co_await realSeconds(pause);
    diary.push_back(name() + " is back");
}

Routine SampleBehaviour::Vanish() {
    object().destroy();
    diary.push_back(name() + " vanishes");
    co_await nextFrame();
    diary.push_back("never");
}

Routine SampleBehaviour::BreakLater() {
    // Puts the failure into a later frame instead of into the caller.
    co_await nextFrame();
    Friend->Shout();
}

void SampleWaker::onFrame() { Target->setOn(true); }

void SampleFire::onDestroy() {
    // Disturbs the scene in the midst of its own removal: the object is switched on again and new
    // ones appear. Without a Spark in the scene the copy is left out.
    object().setOn(false);
    object().setOn(true);
    createObject("Ember")->add<SampleBehaviour>();
    if (Ref<Object> spark = Scenes::find("Spark")) copy(spark)->setOn(true);
}
