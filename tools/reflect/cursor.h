// libclang in C++ clothes.
#pragma once
#include <clang-c/Index.h>

#include <filesystem>
#include <string>
#include <vector>

// Frees the string after copying it, so a CXString must not be used again after the call. A null
// text becomes an empty one.
inline std::string text(CXString s) {
    const char* c = clang_getCString(s);
    std::string copy = c ? c : "";
    clang_disposeString(s);
    return copy;
}

// Direct children only: Continue moves on to the next sibling without going down.
inline std::vector<CXCursor> children(CXCursor parent) {
    std::vector<CXCursor> found;
    clang_visitChildren(parent, [](CXCursor child, CXCursor, CXClientData list) {
        static_cast<std::vector<CXCursor>*>(list)->push_back(child);
        return CXChildVisit_Continue;
    }, &found);
    return found;
}

inline std::string name(CXCursor cursor) { return text(clang_getCursorSpelling(cursor)); }

// "engine::Object"; inline namespaces are left out, as everybody writes it.
inline std::string fullName(CXCursor cursor) {
    CXCursor parent = clang_getCursorSemanticParent(cursor);
    while (clang_Cursor_isInlineNamespace(parent)) parent = clang_getCursorSemanticParent(parent);
    const bool atTop = clang_Cursor_isNull(parent) || clang_getCursorKind(parent) == CXCursor_TranslationUnit;
    return atTop ? name(cursor) : fullName(parent) + "::" + name(cursor);
}

struct Place {
    std::string file;
    unsigned line = 0;
};

inline Place placeOf(CXCursor cursor) {
    Place place;
    CXFile file;
    // For something written by a macro this is where the macro is used, not where it is defined.
    clang_getExpansionLocation(clang_getCursorLocation(cursor), &file, &place.line, nullptr, nullptr);
    // Brought to one spelling, "a/../b.h" to "b.h", because the reader looks headers up by this
    // text.
    place.file = std::filesystem::path(text(clang_getFileName(file))).lexically_normal().generic_string();
    return place;
}

// A null cursor when the type is merely declared, or has no declaration, like int or a pointer.
inline CXCursor definitionOf(CXType type) { return clang_getCursorDefinition(clang_getTypeDeclaration(type)); }
