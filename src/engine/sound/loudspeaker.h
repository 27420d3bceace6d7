// Loudspeaker: lets the player hear what the sources play. Without one everything else goes on the same.
#pragma once
#include "engine/core/assets.h"

#include <string>
#include <vector>

namespace engine {

class SoundSource;

class Loudspeaker {
public:
    static void open();      // a machine without sound gets a log line, not an error
    static void record(const std::string& file);   // into a WAV instead, as long as the game's own time
    static void rest(bool on);   // silent, and goes on where it was
    static void close();

    // Tracks that may be heard from now on: they are read meanwhile, all others make room. What isn't named here begins a
    // moment late.
    static void prepare(const std::vector<Sound>& tracks);

    static void follow();    // the frame's last step: levels and volumes as they are now
    static int playing();    // how many sounds are heard now

private:
    friend class SoundSource;
    static void start(SoundSource& source);
    static void stop(SoundSource& source);
    static void pause(SoundSource& source, bool on);
};

}  // namespace engine
