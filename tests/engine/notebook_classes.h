// Writes down what the interface's events tell it.
#pragma once
#include "engine/engine.h"

class Notebook : public Behaviour {
public:
    std::string written;

    void note(std::string word) { written += (written.empty() ? "" : " ") + word; }
    std::string take() { return std::exchange(written, ""); }
};
