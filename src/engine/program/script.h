// A script plays the real program as a player's hands would, a line per step:
//
//     until MainMenu 20        shown within 20 seconds, or the run fails
//     press NewGame            a widget by its object's name, for 0.15 s
//     hold / release NAME, type "text", set NAME VALUE, wait 2, quit
//     screen 1024 768, picture NAME      pictures of a screen of that size
#pragma once
#include <string>
#include <vector>

namespace engine {

class Script {
public:
    static constexpr double frame_seconds = 1.0 / 60;   // with a script every frame takes as long, however fast it runs

    Script(const std::string& file, std::string pictureFolder);

    void beforeFrame();         // carries out the steps that are due
    bool ended() const { return next_ >= steps_.size() || failed_; }
    bool failed() const { return failed_; }

private:
    struct Step {
        int line;
        std::string verb, name, value;
    };
    bool carryOut(const Step& step);   // false: not yet
    void fail(const Step& step, const std::string& why);

    std::string file_, pictureFolder_;
    std::vector<Step> steps_;
    std::size_t next_ = 0;
    int framesInStep_ = 0;
    bool failed_ = false;
};

}  // namespace engine
