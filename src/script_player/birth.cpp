// create "하루": makes a new character of that name from the main menu, with the looks and gifts that he is offered.
#include "engine/program/script.h"

namespace {

struct Step { const char *verb, *name, *value = ""; };
constexpr Step into_the_cell[] = {{"until", "NewGame", "20"}, {"wait", "1"}, {"press", "NewGame"}, {"until", "CC_Next_Button", "10"}, {"wait", "0.5"}};
constexpr Step next_page[] = {{"press", "CC_Next_Button"}, {"wait", "0.2"}};
constexpr int pages_before_the_name = 6;

ScriptDeed create(const std::string& name, const std::string&) {
    std::vector<Step> steps(std::begin(into_the_cell), std::end(into_the_cell));
    // With six pages the list comes to 24 steps: 5 to get in, 12 for the pages, 4 for the name, 2
    // for one more page, 1 to begin.
    for (int page = 0; page < pages_before_the_name; ++page) steps.insert(steps.end(), std::begin(next_page), std::end(next_page));
    steps.insert(steps.end(), {{"press", "Name_Inputter"}, {"wait", "0.2"}, {"type", nullptr}, {"wait", "0.2"}});
    steps.insert(steps.end(), std::begin(next_page), std::end(next_page));
    steps.push_back({"press", "Begin"});
    return [name, steps, next = std::size_t{0}, deed = ScriptDeed(), began = 0.0](double now) mutable {
        // The place in the list and the running deed outlast each call. A finished step clears the
        // deed, so the next one is built and tried in the same call, its own time starting at
        // zero.
        for (; next < steps.size(); ++next, deed = nullptr) {
            const Step& step = steps[next];
            if (!deed) {
                // The typing step has no name of its own and gets the new character's here.
                deed = ScriptVerb::deed(step.verb, step.name ? step.name : name, step.value);
                began = now;
            }
            if (!deed(now - began)) return false;
        }
        return true;
    };
}

const ScriptVerb verb{"create", create};

}  // namespace
