// Gathers the English of all texts from where they are written. The build makes EN.json of it.
#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

struct TextTable {
    std::map<std::string, std::string> english;   // by the Korean text
    std::vector<std::string> problems;            // texts without English, or with two

    static TextTable gather(const std::filesystem::path& data);   // the folder with scenes and templates
    std::string json() const;                     // as the translator reads it

    static bool isKorean(std::string_view text);   // some of it
};
