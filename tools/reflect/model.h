// What the tool has read of the game's headers. Types are written as C++ that is valid anywhere: "::engine::Object".
#pragma once
#include <set>
#include <string>
#include <vector>

struct Method {
    std::string name;
    std::string parameter;   // empty: called without one
    bool operator==(const Method&) const = default;
};

struct Class {
    std::string type;
    std::vector<std::string> bases, fields;
    std::vector<Method> methods;
};

struct Enum {
    std::string type;
    std::vector<std::pair<std::string, long long>> enumerators;
};

struct Header {
    std::string path;                  // from the root: "src/engine/core/object.h"
    std::set<std::string> alsoNeeded;  // headers that define what its classes hold or return by value
    std::vector<Class> classes;
    std::vector<Enum> enums;
};

struct Reading {
    std::vector<Header> headers;
    std::vector<std::string> errors;   // "src/unit/unit.h:12: what is wrong and what to do"
};

// Parses all headers in one go, the fastest way by far: the standard library is read once.
Reading readHeaders(const std::vector<std::string>& paths, const std::vector<std::string>& compilerOptions);

// The generated source file that announces the tables of a folder's headers.
std::string writeTables(const std::vector<const Header*>& headers);
