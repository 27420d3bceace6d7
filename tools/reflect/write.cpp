/*
 * Turns the headers it is given into the text of one C++ source. writeTables walks them and gives
 * each class or enum a numbered namespace, in which writeClass or writeEnum sets down the tables.
 * Both writers have to end by defining a constant called info, since the wrapper around them
 * closes with an Announce object made from it.
 */
#include "model.h"

#include <sstream>

namespace {

// The sources name headers from src/, those of the tests from the root.
void writeInclude(std::ostream& out, const std::string& path) {
    out << "#include \"" << (path.starts_with("src/") ? path.substr(4) : path) << "\"\n";
}

// Self is written first because the later lines refer to it. C++ has no arrays of length zero, so
// an empty list gets no table, and describe is handed {} in its place.
void writeClass(std::ostream& out, const Class& cls) {
    out << "using Self = " << cls.type << ";\n";
    if (!cls.bases.empty()) {
        out << "const BaseInfo bases[] = {";
        for (const std::string& base : cls.bases) out << "detail::describeBase<Self, " << base << ">(), ";
        out << "};\n";
    }
    if (!cls.fields.empty()) {
        out << "constexpr FieldInfo fields[] = {\n";
        for (const std::string& field : cls.fields)
            out << "    {\"" << field << "\", offsetof(Self, " << field << "), &typeInfo<decltype(Self::" << field << ")>},\n";
        out << "};\n";
    }
    if (!cls.methods.empty()) {
        // Plain functions: a lambda for each takes the compiler twice as long.
        std::ostringstream rows;
        // The functions go straight out while their rows wait in rows, as the array can only name
        // functions already declared. Numbers keep overloads apart: the first method, setSpeed
        // with a float, becomes call1, which runs setSpeed(v.to<float>()).
        int number = 0;
        for (const auto& [name, parameter] : cls.methods) {
            const std::string call = "call" + std::to_string(++number);
            out << "void " << call << "(void* self, const Value&" << (parameter.empty() ? "" : " v") << ") { static_cast<Self*>(self)->" << name << "("
                << (parameter.empty() ? "" : "v.to<" + parameter + ">()") << "); }\n";
            rows << "    {\"" << name << "\", " << (parameter.empty() ? "nullptr" : "&typeInfo<" + parameter + ">") << ", " << call << "},\n";
        }
        out << "constexpr MethodInfo methods[] = {\n" << rows.str() << "};\n";
    }
    out << "const ClassInfo info = detail::describe<Self>(" << (cls.bases.empty() ? "{}" : "bases") << ", " << (cls.fields.empty() ? "{}" : "fields")
        << ", " << (cls.methods.empty() ? "{}" : "methods") << ");\n";
}

void writeEnum(std::ostream& out, const Enum& enumeration) {
    out << "constexpr EnumInfo::Enumerator enumerators[] = {\n";
    for (const auto& [name, value] : enumeration.enumerators) out << "    {\"" << name << "\", " << value << "},\n";
    out << "};\nconstexpr EnumInfo info = detail::describeEnum<" << enumeration.type << ">(enumerators);\n";
}

}  // namespace

std::string writeTables(const std::vector<const Header*>& headers) {
    std::set<std::string> includes;
    std::ostringstream tables;
    int number = 0;
    // The number runs on through classes and enums alike, so names such as Self, fields and info
    // can return in every namespace without clashing.
    const auto inOwnNamespace = [&](auto write, const auto& subject) {
        tables << "\nnamespace engine::tables { namespace { namespace n" << ++number << " {\n";
        write(tables, subject);
        tables << "const Announce announce{info};\n} } }\n";
    };
    for (const Header* header : headers) {
        if (header->classes.empty() && header->enums.empty()) continue;
        // A set drops headers named twice and sorts the rest, whatever order they came in.
        includes.insert(header->path);
        includes.insert(header->alsoNeeded.begin(), header->alsoNeeded.end());
        for (const Class& cls : header->classes) inOwnNamespace(writeClass, cls);
        for (const Enum& enumeration : header->enums) inOwnNamespace(writeEnum, enumeration);
    }

    std::ostringstream out;
    out << "// Written by tools/reflect.\n";
    // Whatever writes a table also adds its header's path, so no includes means no tables either.
    if (includes.empty()) return out.str();
    for (const std::string& path : includes) writeInclude(out, path);
    out << "#include \"engine/reflection/class_info.h\"\n#include <cstddef>\n" << tables.str();
    return out.str();
}
