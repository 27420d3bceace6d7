// A script plays the real program as a player's hands would, a line per step:
//
//     until MainMenu 20        shown within 20 seconds, or the run fails
//     press NewGame            a widget by its object's name, for 0.15 s
//     key Enter, key Right 2   a key of the keyboard, for a moment or for 2 s
//     hold / release NAME, type "text", set NAME VALUE, wait 2, quit
//     screen 1024 768, picture NAME      pictures of a screen of that size
//     film NAME 0.1 / film off           a picture every 0.1 s, whatever happens meanwhile
//     shapes on / off                    pictures show colliders, and how far blows reach
//     buttons                            logs what can be pressed now, and what stands on it
//     frames 30                          from here on as on a slow machine, in frames a second
//
// The game adds what its player does without thinking; see script_player.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A deed of many frames, asked before each of them whether it is done. What it throws ends the run.
using ScriptDeed = std::function<bool(double secondsSinceItBegan)>;

struct ScriptVerb {
    using Begin = ScriptDeed (*)(const std::string& name, const std::string& value);
    ScriptVerb(std::string_view verb, Begin begin);
    static ScriptDeed deed(std::string_view verb, const std::string& name = "", const std::string& value = "");   // for verbs made of others
    static ScriptDeed deedOf(std::string line);                                                                   // and for those that a line follows
};

class Script {
public:
    static constexpr double frame_seconds = 1.0 / 60;   // with a script every frame takes as long, however fast it runs, unless it says `frames`

    Script(const std::string& file, std::string pictureFolder);

    void beforeFrame();         // carries out the steps that are due
    double frameLength() const { return frame_; }   // seconds
    bool ended() const { return next_ >= steps_.size() || failed_; }
    bool failed() const { return failed_; }

private:
    struct Step {
        int line;
        std::string verb, name, value;
    };
    bool carryOut(const Step& step);   // false: not yet
    void film();
    void fail(const Step& step, const std::string& why);

    std::string file_, pictureFolder_;
    std::vector<Step> steps_;
    std::size_t next_ = 0;
    double frame_ = frame_seconds, secondsInStep_ = 0;
    std::string filmed_;               // the film's name while it is taken
    double filmSeconds_ = 0;
    int filmPictures_ = 0, framesToPicture_ = 0;
    ScriptDeed deed_;
    bool failed_ = false;
};

}  // namespace engine
