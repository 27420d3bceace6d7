#include "items/inventory/count_steps.h"
#include "engine/widgets/widgets.h"
#include "items/inventory/handing_over.h"
#include <limits>

namespace {
constexpr double before_it_goes_on = 0.4, between_steps = 0.06;   // seconds
constexpr int steps_at_one_pace = 10;                             // then it counts by twos, by threes: a belt holds hundreds
}

void CountSteps::Fewer() { Step(-1); }
void CountSteps::More() { Step(1); }
void CountSteps::LetGo() {
    ++press_;
    // One may still type, as when it was asked. But in the field Enter is the answer, and whoever came by keys presses it for one more.
    if (!Widgets::keysLeadPointer()) get<InputField>()->focusToReplace();
}

Routine CountSteps::Step(int by) {
    const int mine = ++press_;
    const Ref<InputField> field = get<InputField>();
    for (int step = 0; press_ == mine; ++step) {
        const int count = countIn(field, std::numeric_limits<int>::max());
        field->setText(std::to_string(std::max(count + by * (1 + step / steps_at_one_pace), 1)));   // whoever asks knows the most
        co_await realSeconds(step ? between_steps : before_it_goes_on);
    }
}
