// What a sound is made of, as data/sounds/*.txt tell it. data/sounds/README.md shows the form.
#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

using Words = std::vector<std::string>;

// One voice of a sound: sox runs these effects on silence, from a moment on.
struct Layer {
    double start = 0;            // seconds
    Words effects;
    std::optional<double> about; // something that happens about then, and this so long after its beginning
};

// What one instrument plays, step after step. A step is a rest, a note or several at once.
struct Part {
    std::string instrument;
    Words steps;
};

struct Recipe {
    std::string name;
    std::string text;           // as written: a sound is made again when this changes
    std::vector<Layer> layers;
    std::vector<Part> parts;
    Words whole;                // effects on the finished mixture

    int variants = 1;           // name_1, name_2 ... that differ a little
    bool isInstrument = false;
    bool isWide = false;        // left and right differ
    bool isLoop = false;
    double loopSeconds = 0;     // 0: as long as its parts
    int rounds = 1;             // until the loop begins anew
    double tempo = 90;          // beats a minute, of two steps each
    double level = 0;           // decibels above or below what is usual
    double pan = 0;             // of an instrument: -1 left, 1 right
};

// All recipes of a folder. What can't be understood is an error that names file and line.
std::vector<Recipe> readRecipes(const std::filesystem::path& folder);
