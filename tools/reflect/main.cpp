// reflect OUT HEADER... [-- COMPILER OPTIONS]
//
// Writes for each folder of headers a source file, OUT/folder/tables.cpp, that tells the game about its classes: fields,
// methods, enumerators. A file is written only when its content changes, so little gets compiled anew.
// Templates, private things and whatever stands in a namespace `detail` are left out.
#include "model.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <map>

namespace fs = std::filesystem;

namespace {

void writeWhenChanged(const fs::path& path, const std::string& content) {
    std::ifstream old(path, std::ios::binary);
    if (old && std::string(std::istreambuf_iterator(old), {}) == content) return;
    fs::create_directories(path.parent_path());
    std::ofstream(path, std::ios::binary) << content;
}

void removeAllBut(const std::set<fs::path>& written, const fs::path& folder) {
    std::vector<fs::path> stale;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file() && !written.contains(entry.path())) stale.push_back(entry.path());
    for (const fs::path& path : stale) fs::remove(path);
}

}  // namespace

int main(int count, char** values) {
    const std::vector<std::string> arguments(values + 1, values + count);
    const auto separator = std::ranges::find(arguments, "--");
    if (separator - arguments.begin() < 2) {
        std::cerr << "usage: reflect OUT HEADER... [-- COMPILER OPTIONS]\n";
        return 2;
    }
    const fs::path out = arguments[0];
    const std::vector<std::string> options(separator == arguments.end() ? separator : separator + 1, arguments.end());

    const Reading reading = readHeaders({arguments.begin() + 1, separator}, options);
    for (const std::string& error : reading.errors) std::cerr << error << '\n';
    if (!reading.errors.empty()) return 1;

    std::map<fs::path, std::vector<const Header*>> folders;
    for (const Header& header : reading.headers) folders[fs::path(header.path).parent_path()].push_back(&header);
    std::set<fs::path> written;
    for (const auto& [folder, headers] : folders) {
        const fs::path path = out / folder / "tables.cpp";
        writeWhenChanged(path, writeTables(headers));
        written.insert(path);
    }
    removeAllBut(written, out);
}
