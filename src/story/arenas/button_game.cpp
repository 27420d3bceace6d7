#include "engine/core/not_built.h"
#include "story/arenas/mini_games.h"

void ButtonGameUnit::BGU_Initialize() { notBuilt("ButtonGameUnit::BGU_Initialize"); }
void ButtonGameUnit::onFixedStep() { notBuilt("ButtonGameUnit::onFixedStep"); }
void ButtonGameUnit::OnButtonClick() { notBuilt("ButtonGameUnit::OnButtonClick"); }
void ButtonGameManager::StartGame(int Level, EventList WinEvent, EventList LoseEvent, float Custom_Zoom) { notBuilt("ButtonGameManager::StartGame"); }
void ButtonGameManager::Scored() { notBuilt("ButtonGameManager::Scored"); }
void ButtonGameManager::Oh_Yes() { notBuilt("ButtonGameManager::Oh_Yes"); }
void ButtonGameManager::Oh_No() { notBuilt("ButtonGameManager::Oh_No"); }
void ButtonGameManager::EndGame() { notBuilt("ButtonGameManager::EndGame"); }
Routine ButtonGameManager::winf() { notBuilt("ButtonGameManager::winf"); co_return; }
Routine ButtonGameManager::losef() { notBuilt("ButtonGameManager::losef"); co_return; }
