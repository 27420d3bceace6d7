// SoundSource: plays sounds. Its state is the truth, whether or not a loudspeaker follows: a clip is playing until its
// length has passed in real time. SoundMixer: the master level and the muffling over all of them.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/component.h"

namespace engine {

class SoundSource : public Component {
public:
    Sound clip;
    bool loop = false;
    bool playsOnActivation = false;
    float startVolume = 1;         // what data sets; code uses setVolume
    bool evenInSilence = false;    // also while the game is muted: what a page sounds like that has muted it
    float earshot = 0;             // units from the camera over which it fades to nothing, silent while the game is paused; 0: neither

    void play();                   // the clip, from its start
    void playOnce(Sound sound);    // instead of whatever it plays, not looped
    void stop();
    void pause();
    void resume();

    bool isPlaying() const;
    float volume() const { return volume_ < 0 ? startVolume : volume_; }
    void setVolume(float volume);  // held within 0 to 1
    float loudness() const;        // what of its volume reaches the camera
    float playedSeconds() const;

    void onActivate() override;
    void onDeactivate() override;

    SoundSource() = default;
    SoundSource(const SoundSource& original);
    ~SoundSource() override;

private:
    friend class Loudspeaker;
    void start(Sound sound, bool looped);

    float volume_ = -1;
    Sound playing_;
    bool looped_ = false, paused_ = false;
    double startedAt_ = 0, pausedAt_ = 0;   // real seconds
    int channel_ = -1;                      // of the loudspeaker, while it plays there
};

class SoundMixer : public Component {
public:
    float level = 0;               // decibels, read back as written; -80 and less is silence
    float unmutedLevel = 0;        // of sources that are heard even in silence
    bool muffled = false;          // as through a wall

    void setLevel(float decibels) { level = decibels; }
    void setMuffled(bool on) { muffled = on; }

    void onActivate() override { current = this; }
    static inline Ref<SoundMixer> current;   // the loudspeaker asks for it every frame
};

}  // namespace engine
