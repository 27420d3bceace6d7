// Things in scenes that make sounds or change the music.
#pragma once
#include "engine/engine.h"

// A sound source of the scene and how loud its author wanted it.
struct EnvSound {
    Ref<SoundSource> MyAudioSource;
    float MyOriginalVolume = 0;
};

class EnvSoundZSetter : public Behaviour {
public:
    // scene_sounds.cpp
    void onActivate() override;
};

class EnviromentPositionSetter : public Behaviour {
public:
    // scene_sounds.cpp
    void onStart() override;
};

// Footsteps sound different inside its shape.
class FootSoundChanger : public Behaviour {
public:
    std::vector<Sound> Audios;

    // scene_sounds.cpp
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;
};

class OnEnterChangeFootSound : public Behaviour {
public:
    std::vector<Sound> NewFootSounds;

    // scene_sounds.cpp
    void ChangeIt();
};

// Plays on a clip's event.
class AEPlayThis : public Behaviour {
public:
    Sound ThisClip, ThisClip2;
    float CustomVolum = 1, CustomVolum2 = 1;
    bool SoundPosition_Is_Not_Cam = false;

    // scene_sounds.cpp
    void AE_PlayThis();
    void AE_PlayThis_NoMix();
    void AE_PlayThis2();

private:
    Vec2 Place() const;
};

// Plays as soon as its object shows.
class OnEnablePlayThis : public Behaviour {
public:
    Sound Clip, Clip2;
    std::vector<Sound> Clips_Random;

    // scene_sounds.cpp
    void onActivate() override;
};

class OnEnablePlayThis_RealPosition : public Behaviour {
public:
    Sound Clip, Clip2;
    float CustomVolume = 0;   // 0 means 1

    // scene_sounds.cpp
    void onActivate() override;
};

class AE_PlayThisBGM : public Behaviour {
public:
    Sound BGM;

    // scene_sounds.cpp
    void AE_PlayBGM();
};

class AmbientChanger : public Behaviour {
public:
    Sound NewAmbi;

    // scene_sounds.cpp
    void ChangeAmbient();
};

// Fighting music for as long as the player is inside.
class CombatZone : public Behaviour {
public:
    bool Running = false;
    Routine CR;

    // scene_sounds.cpp
    void onActivate() override;
    void onTriggerEnter(Ref<Collider> other) override;
    void onTriggerLeave(Ref<Collider> other) override;

private:
    Routine KeepFighting();
};
