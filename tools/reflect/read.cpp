/*
 * Reads all headers as one translation unit through libclang and turns their visible classes and
 * enumerations into a Reading. The Reader's constructor parses; read then collects cursors, marks
 * whatever entities are made of, and only after that reads classes and enumerations, because both
 * the choice of classes and the reading of methods depend on those marks. Broken rules are
 * gathered as errors with their place, so one run reports many of them, but errors from the
 * parsing itself end the work before anything is collected. The cursors point into the translation
 * unit, which therefore lives as long as the Reader.
 */
#include "cursor.h"
#include "model.h"

#include <algorithm>
#include <map>
#include <optional>
#include <unordered_map>

namespace {

bool isVisible(CXCursor member) {
    const CX_CXXAccessSpecifier access = clang_getCXXAccessSpecifier(member);
    return access == CX_CXXPublic || access == CX_CXXInvalidAccessSpecifier;   // the latter outside classes
}

bool isClass(CXCursor cursor) {
    const CXCursorKind kind = clang_getCursorKind(cursor);
    return kind == CXCursor_ClassDecl || kind == CXCursor_StructDecl;
}

// For a type that is no template instance libclang gives a count of -1, so the loop doesn't run
// and the list is empty.
std::vector<CXType> templateArguments(CXType type) {
    std::vector<CXType> arguments;
    for (int i = 0; i < clang_Type_getNumTemplateArguments(type); ++i)
        arguments.push_back(clang_Type_getTemplateArgumentAsType(type, static_cast<unsigned>(i)));
    return arguments;
}

bool isTemplateInstance(CXCursor cls) { return clang_Type_getNumTemplateArguments(clang_getCursorType(cls)) > 0; }

class Reader {
public:
    Reader(const std::vector<std::string>& paths, const std::vector<std::string>& options) {
        std::string everything;
        for (const std::string& path : paths) {
            everything += "#include \"" + path + "\"\n";
            // An index and not a pointer, as the list still grows here and may move its elements.
            // The path must be spelled in the normal form that placeOf returns: given as
            // "./src/a.h" it would never match, and the classes of that header would be skipped.
            headerIndex_[path] = reading_.headers.size();
            reading_.headers.push_back({path, {}, {}, {}});
        }
        parse(everything, options);
    }
    ~Reader() {
        clang_disposeTranslationUnit(unit_);
        clang_disposeIndex(index_);
    }
    // A copy would dispose of the same translation unit a second time.
    Reader(const Reader&) = delete;

    // Moves the result out, so it can be called just once on a Reader.
    Reading read() {
        if (!reading_.errors.empty()) return std::move(reading_);
        collect(clang_getTranslationUnitCursor(unit_));
        // This loop has to be finished before the next one starts: a base class may be collected
        // long before the entity that makes it a part.
        for (CXCursor cls : classes_)
            if (derivesFrom(cls, "engine::Entity")) markPartsOfEntity(cls);
        for (CXCursor cls : classes_)
            if (isReflected(cls)) readClass(cls);
        for (CXCursor enumeration : enums_) readEnum(enumeration);
        return std::move(reading_);
    }

private:
    void parse(const std::string& everything, const std::vector<std::string>& options) {
        // The caller's options come after these, so a later -std among them wins. The list only
        // borrows the text of the options, which live longer than the parsing.
        std::vector<const char*> arguments{"-xc++", "-std=c++20", "-w"};
        for (const std::string& option : options) arguments.push_back(option.c_str());
        const char* file = "all_headers.cpp";
        // The source that includes all headers exists in memory alone; libclang is told to take it
        // for a file of this name.
        CXUnsavedFile unsaved{file, everything.c_str(), everything.size()};
        index_ = clang_createIndex(0, 0);
        const CXErrorCode result = clang_parseTranslationUnit2(index_, file, arguments.data(), static_cast<int>(arguments.size()), &unsaved, 1,
                                                              CXTranslationUnit_SkipFunctionBodies, &unit_);
        if (result != CXError_Success) {
            reading_.errors.push_back("clang could not read the headers");
            return;
        }
        for (unsigned i = 0; i < clang_getNumDiagnostics(unit_); ++i) {
            const CXDiagnostic diagnostic = clang_getDiagnostic(unit_, i);
            if (clang_getDiagnosticSeverity(diagnostic) >= CXDiagnostic_Error)
                reading_.errors.push_back(text(clang_formatDiagnostic(diagnostic, clang_defaultDiagnosticDisplayOptions())));
            clang_disposeDiagnostic(diagnostic);
        }
    }

    // Null for whatever stands outside the given headers, such as a library's classes. The pointer
    // stays good, as the list of headers doesn't grow after the constructor.
    Header* headerOf(CXCursor cursor) {
        const auto found = headerIndex_.find(placeOf(cursor).file);
        return found == headerIndex_.end() ? nullptr : &reading_.headers[found->second];
    }

    void complain(CXCursor where, const std::string& what) {
        const Place place = placeOf(where);
        reading_.errors.push_back(place.file + ":" + std::to_string(place.line) + ": " + what);
    }

    // Classes and enumerations that others may use, down to nested ones. What stands in a namespace `detail` is nobody's business.
    void collect(CXCursor scope) {
        for (CXCursor cursor : children(scope)) {
            const CXCursorKind kind = clang_getCursorKind(cursor);
            if (kind != CXCursor_Namespace && kind != CXCursor_EnumDecl && !isClass(cursor)) continue;
            if (clang_Location_isInSystemHeader(clang_getCursorLocation(cursor)) || !isVisible(cursor)) continue;
            // Namespaces are entered without asking for their header, since one namespace is
            // opened in many files. The classes and enumerations inside are asked one by one.
            if (kind == CXCursor_Namespace) {
                if (name(cursor) != "detail" && !name(cursor).empty()) collect(cursor);
            } else if (clang_isCursorDefinition(cursor) && !clang_Cursor_isAnonymous(cursor) && headerOf(cursor)) {
                if (kind == CXCursor_EnumDecl) {
                    enums_.push_back(cursor);
                } else {
                    // Only definitions get here, so a class that is also declared ahead in other
                    // headers is entered once. Routines are checked for each of them, even for a
                    // class that later gets no table. Then come the nested types.
                    classes_.push_back(cursor);
                    checkRoutines(cursor);
                    collect(cursor);
                }
            }
        }
    }

    std::vector<CXCursor> publicBases(CXCursor cls) {
        std::vector<CXCursor> bases;
        for (CXCursor child : children(cls))
            if (clang_getCursorKind(child) == CXCursor_CXXBaseSpecifier && isVisible(child))
                bases.push_back(definitionOf(clang_getCursorType(child)));
        return bases;
    }

    // True for the ancestor itself too. Private and protected bases don't count, and a base
    // without a definition ends the search on that branch.
    bool derivesFrom(CXCursor cls, std::string_view ancestor) {
        if (clang_Cursor_isNull(cls)) return false;
        if (fullName(cls) == ancestor) return true;
        return std::ranges::any_of(publicBases(cls), [&](CXCursor base) { return derivesFrom(base, ancestor); });
    }

    // Entities and the plain structs they are put together from: only their methods can be called by name.
    void markPartsOfEntity(CXCursor cls) {
        // The set ends the climb when a base has been marked before, through another entity. For
        // Door : Entity, Lockable it takes in Lockable as well, which is no entity itself but
        // whose methods can then be called on a door.
        if (!entityParts_.insert(fullName(cls)).second) return;
        for (CXCursor base : publicBases(cls)) markPartsOfEntity(base);
    }

    // Parts of entities get a table in any case. Another class needs a public field, its own or
    // one from a reflected base; a struct with nothing but methods is left out. Template instances
    // never get one.
    bool isReflected(CXCursor cls) {
        if (clang_Cursor_isNull(cls) || !isClass(cls) || !headerOf(cls) || isTemplateInstance(cls)) return false;
        if (entityParts_.contains(fullName(cls))) return true;
        const auto isPublicField = [](CXCursor c) { return clang_getCursorKind(c) == CXCursor_FieldDecl && isVisible(c); };
        return std::ranges::any_of(children(cls), isPublicField) ||
               std::ranges::any_of(publicBases(cls), [this](CXCursor base) { return isReflected(base); });
    }

    void readClass(CXCursor cursor) {
        Header& header = *headerOf(cursor);
        Class cls{.type = "::" + fullName(cursor), .bases = {}, .fields = {}, .methods = {}};
        const bool isEntityPart = entityParts_.contains(fullName(cursor));
        claimName(cursor);

        // A base without a table is normally dropped silently, as nothing of it would be missed. A
        // template that leads to Entity is an error instead, since its fields would be lost
        // unnoticed.
        for (CXCursor base : publicBases(cursor)) {
            if (isReflected(base)) cls.bases.push_back("::" + fullName(base));
            else if (isTemplateInstance(base) && derivesFrom(base, "engine::Entity"))
                complain(cursor, fullName(cursor) + " derives from a template, whose fields data can't fill: use a plain base class");
        }
        for (CXCursor member : children(cursor)) {
            switch (clang_getCursorKind(member)) {
            // Fields are read for every reflected class, methods only for parts of entities.
            case CXCursor_FieldDecl: readField(cursor, member, isEntityPart, header, cls); break;
            case CXCursor_CXXMethod:
                if (isEntityPart) readMethod(member, header, cls);
                break;
            default: break;
            }
        }
        header.classes.push_back(std::move(cls));
    }

    // Data knows classes and enumerations by name, without the layer's namespace.
    void claimName(CXCursor cursor) {
        // "engine::Color" and a global "Color" would both be known as "Color" and clash, while
        // "ui::Color" stays apart. The first one keeps the name, and the complaint about the
        // second says where the first stands.
        std::string known = fullName(cursor);
        if (known.starts_with("engine::")) known.erase(0, 8);
        const Place place = placeOf(cursor);
        const auto [first, isNew] = claimed_.emplace(known, place.file + ":" + std::to_string(place.line));
        if (!isNew) complain(cursor, "data can't tell this " + known + " from the one at " + first->second + ": rename one of them");
    }

    void readField(CXCursor cls, CXCursor field, bool isEntityPart, Header& header, Class& into) {
        const CXType type = clang_getCanonicalType(clang_getCursorType(field));
        // Comes before the test for visibility on purpose: a private field is copied and destroyed
        // along with its object, so its type must be complete as well.
        needDefinitions(type, header);
        if (!isVisible(field) || name(field).empty()) return;
        if (clang_Cursor_isBitField(field)) {
            complain(field, fullName(cls) + "::" + name(field) + " is a bit field, which data can't fill: make it a whole one");
            return;
        }
        // Asked only for parts of entities; plain structs may hold such pointers. The type is
        // searched through, so a std::vector<Door*> is found as well as a Door*.
        if (const CXCursor target = pointedEntity(type); isEntityPart && !clang_Cursor_isNull(target))
            complain(field, fullName(cls) + "::" + name(field) + " is a plain pointer, which dangles once the thing is destroyed: make it a Ref<" +
                                name(target) + ">");
        // References and constants can't be assigned after construction, so data has no way to
        // fill them. They are left out without a complaint.
        if (type.kind == CXType_LValueReference || type.kind == CXType_RValueReference || clang_isConstQualifiedType(type)) return;
        into.fields.push_back(name(field));
    }

    // The entity that a plain pointer, or a list of them, leads to; a null cursor when there is none.
    CXCursor pointedEntity(CXType type) {
        // Only one pointer is followed: a Door** leads to no class definition and gives a null
        // cursor. Template arguments are searched at any depth, and the first entity found is
        // returned.
        if (type.kind == CXType_Pointer) {
            const CXCursor target = definitionOf(clang_getPointeeType(type));
            return derivesFrom(target, "engine::Entity") ? target : clang_getNullCursor();
        }
        for (CXType argument : templateArguments(type))
            if (const CXCursor target = pointedEntity(argument); !clang_Cursor_isNull(target)) return target;
        return clang_getNullCursor();
    }

    // The tables copy, destroy and return values of these types, so the generated file must see them whole.
    void needDefinitions(CXType type, Header& header) {
        type = clang_getCanonicalType(type);
        const std::string typeName = fullName(clang_getTypeDeclaration(type));
        // Ref and Shared end the walk, so what they refer to may stay merely declared and its
        // header isn't pulled in.
        if (typeName == "engine::Ref" || typeName == "engine::Shared") return;
        // For a std::vector<Item> the vector itself adds nothing, as its header isn't one of those
        // given; the loop below then adds the header of Item.
        if (const CXCursor definition = definitionOf(type); !clang_Cursor_isNull(definition))
            if (const Header* other = headerOf(definition); other && other != &header) header.alsoNeeded.insert(other->path);
        for (CXType argument : templateArguments(type)) needDefinitions(argument, header);
    }

    void readMethod(CXCursor method, Header& header, Class& into) {
        const std::string methodName = name(method);
        if (!isVisible(method)) {
            // Other private methods are dropped silently. A hook is worth an error, because it
            // would go missing from the table without anybody noticing.
            if (hooks_.contains(methodName)) complain(method, "the hook " + methodName + " must be public");
            return;
        }
        if (clang_CXXMethod_isStatic(method) || clang_CXXMethod_isDeleted(method) || methodName.starts_with("operator")) return;
        // A method marked && can only be called on a temporary, never on an object that lives in
        // the scene.
        if (clang_Type_getCXXRefQualifier(clang_getCursorType(method)) == CXRefQualifier_RValue) return;

        const int count = clang_Cursor_getNumArguments(method);
        int required = 0;
        for (int i = 0; i < count; ++i) required += !hasDefault(clang_Cursor_getArgument(method, static_cast<unsigned>(i)));
        // A call by name carries at most one value. As C++ wants defaults at the end, a single
        // required parameter is also the first one.
        if (required > 1) return;

        const auto add = [&](Method one) {
            // Overloads can come to the same entry: one taking const std::string& and one taking
            // std::string_view both ask for a std::string.
            if (std::ranges::find(into.methods, one) == into.methods.end()) into.methods.push_back(std::move(one));
        };
        // A method wait(float s = 1) is entered twice, without a parameter and with "float";
        // open(bool) only with "bool". When the first parameter is of a type that data can't pass,
        // the form without one may still remain.
        if (required == 0) add({methodName, ""});
        if (count > 0)
            if (const std::string parameter = plainType(clang_getCursorType(clang_Cursor_getArgument(method, 0))); !parameter.empty())
                add({methodName, parameter});
        needDefinitions(clang_getCursorResultType(method), header);
    }

    // libclang lists a default value as an expression among the parameter's children, next to
    // references to its type, which are no expressions.
    static bool hasDefault(CXCursor parameter) {
        return std::ranges::any_of(children(parameter), [](CXCursor c) { return clang_isExpression(clang_getCursorKind(c)); });
    }

    // The type of a value that data can pass to a parameter, empty when it can't.
    static std::string plainType(CXType type) {
        type = clang_getCanonicalType(type);
        // A const reference can be bound to a value made for the call, so it counts as the type
        // behind it. A plain reference needs a variable of the caller and is refused, and an
        // rvalue reference ends in the default below.
        if (type.kind == CXType_LValueReference) {
            type = clang_getPointeeType(type);
            if (!clang_isConstQualifiedType(type)) return "";
        }
        const CXCursor declaration = clang_getTypeDeclaration(type);
        switch (type.kind) {
        case CXType_Bool: return "bool";
        case CXType_Int: return "int";
        case CXType_Long: return "long";
        case CXType_LongLong: return "long long";
        case CXType_Float: return "float";
        case CXType_Double: return "double";
        case CXType_Enum: return isVisible(declaration) ? "::" + fullName(declaration) : "";
        case CXType_Record: {
            const std::string record = fullName(declaration);
            if (record == "std::basic_string" || record == "std::basic_string_view") return "std::string";
            if (record == "engine::Sprite" || record == "engine::Sound") return "::" + record;
            // The generated source may stand in any namespace, so the target is written in full: a
            // Ref to Door becomes "::engine::Ref<::Door>".
            if (record == "engine::Ref") return "::engine::Ref<::" + fullName(clang_getTypeDeclaration(templateArguments(type).at(0))) + ">";
            return "";
        }
        default: return "";
        }
    }

    // A routine runs on after its caller has returned, when everything that a parameter only points to may be gone.
    void checkRoutines(CXCursor cls) {
        for (CXCursor method : children(cls)) {
            if (clang_getCursorKind(method) != CXCursor_CXXMethod) continue;
            // Whether the method is public isn't asked, so private routines are held to the same
            // rule.
            if (fullName(clang_getTypeDeclaration(clang_getCanonicalType(clang_getCursorResultType(method)))) != "engine::Routine") continue;
            for (int i = 0; i < clang_Cursor_getNumArguments(method); ++i) {
                const CXCursor parameter = clang_Cursor_getArgument(method, static_cast<unsigned>(i));
                const CXType type = clang_getCanonicalType(clang_getCursorType(parameter));
                const std::string typeName = fullName(clang_getTypeDeclaration(type));
                // Views are passed by value and so look harmless, but they own nothing. Any
                // reference is refused too, even a const one, as it may be bound to a temporary
                // that dies with the call.
                const bool isView = typeName == "std::basic_string_view" || typeName == "std::span";
                if (isView || type.kind == CXType_LValueReference || type.kind == CXType_RValueReference)
                    complain(parameter, "the routine " + fullName(method) + " outlives its caller, but `" + name(parameter) + "` only points to the caller's value: take it by value" +
                                            (typeName == "std::basic_string_view" ? ", as std::string" : ""));
            }
        }
    }

    void readEnum(CXCursor cursor) {
        claimName(cursor);
        Enum enumeration{"::" + fullName(cursor), {}};
        for (CXCursor one : children(cursor))
            if (clang_getCursorKind(one) == CXCursor_EnumConstantDecl) enumeration.enumerators.emplace_back(name(one), clang_getEnumConstantDeclValue(one));
        // An enumeration without enumerators gets no entry, though it has claimed its name. The
        // header is certain to be found, because collect took in only what has one.
        if (!enumeration.enumerators.empty()) headerOf(cursor)->enums.push_back(std::move(enumeration));
    }

    const std::set<std::string> hooks_{"onFrame", "onFixedStep", "onContactBegin", "onContactEnd", "onTriggerEnter", "onTriggerLeave"};

    Reading reading_;
    std::unordered_map<std::string, std::size_t> headerIndex_;
    CXIndex index_ = nullptr;
    CXTranslationUnit unit_ = nullptr;
    std::vector<CXCursor> classes_, enums_;
    // Kept by full name, so that a class is recognised whichever cursor leads to it, its own or
    // that of a base.
    std::set<std::string> entityParts_;
    // From the name that data uses to the "file:line" of the first class or enumeration that took
    // it.
    std::map<std::string, std::string> claimed_;
};

}  // namespace

// The Reader is gone when this returns and the translation unit with it. The Reading holds only
// copied text and numbers, so nothing in it points back there.
Reading readHeaders(const std::vector<std::string>& paths, const std::vector<std::string>& options) { return Reader(paths, options).read(); }
