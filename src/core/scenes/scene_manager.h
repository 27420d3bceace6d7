// Leaves one scene for another.
#pragma once
#include "engine/engine.h"

inline constexpr const char* main_menu_scene = "Main-Background";

class SceneManager : public Behaviour {
public:
    static inline Ref<SceneManager> instance;

    bool SceneMoving = false;   // until the new scene has started

    void onStart() override;
    void GoToScene(const std::string& SceneName, bool isLoad, int SpawnPointIndex);

private:
    void StayHere();
};
