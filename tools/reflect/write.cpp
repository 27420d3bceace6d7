#include "model.h"

#include <sstream>

namespace {

// The sources name headers from src/, those of the tests from the root.
void writeInclude(std::ostream& out, const std::string& path) {
    out << "#include \"" << (path.starts_with("src/") ? path.substr(4) : path) << "\"\n";
}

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
        out << "constexpr MethodInfo methods[] = {\n";
        for (const auto& [name, parameter] : cls.methods) {
            if (parameter.empty())
                out << "    {\"" << name << "\", nullptr, [](void* self, const Value&) { static_cast<Self*>(self)->" << name << "(); }},\n";
            else
                out << "    {\"" << name << "\", &typeInfo<" << parameter << ">, [](void* self, const Value& v) { static_cast<Self*>(self)->" << name
                    << "(v.to<" << parameter << ">()); }},\n";
        }
        out << "};\n";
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

std::string writeTables(const Header& header) {
    std::ostringstream out;
    out << "// Written by tools/reflect from " << header.path << "\n";
    if (header.classes.empty() && header.enums.empty()) return out.str();

    writeInclude(out, header.path);
    for (const std::string& other : header.alsoNeeded) writeInclude(out, other);
    out << "#include \"engine/reflection/class_info.h\"\n#include <cstddef>\n\n";

    int number = 0;
    const auto inOwnNamespace = [&](auto write, const auto& subject) {
        out << "namespace engine::tables { namespace { namespace n" << ++number << " {\n";
        write(out, subject);
        out << "const Announce announce{info};\n} } }\n\n";
    };
    for (const Class& cls : header.classes) inOwnNamespace(writeClass, cls);
    for (const Enum& enumeration : header.enums) inOwnNamespace(writeEnum, enumeration);
    return out.str();
}
