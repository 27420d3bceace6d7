// Loudspeaker: lets the player hear what the sources play. Without one everything else goes on the same.
#pragma once
#include "engine/core/assets.h"

namespace engine {

class SoundSource;

class Loudspeaker {
public:
    static void open();      // a machine without sound gets a log line, not an error
    static void close();

    static void follow();    // the frame's last step: levels and volumes as they are now

private:
    friend class SoundSource;
    static void start(SoundSource& source, Sound sound, bool looped);
    static void stop(SoundSource& source);
    static void pause(SoundSource& source, bool on);
};

}  // namespace engine
