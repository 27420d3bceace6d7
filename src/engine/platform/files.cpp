#include "engine/platform/files.h"

#include <cerrno>
#include <cstdlib>
#include <fstream>
#include <system_error>

#include <fcntl.h>
#include <unistd.h>

namespace engine {
namespace {

constexpr const char* folder_name = "dry-world";

std::filesystem::path& chosenFolder() {
    static std::filesystem::path folder;
    return folder;
}

std::filesystem::path usualFolder() {
    const char* data = std::getenv("XDG_DATA_HOME");
    if (data && *data == '/') return std::filesystem::path(data) / folder_name;
    const char* home = std::getenv("HOME");
    return std::filesystem::path(home && *home ? home : ".") / ".local/share" / folder_name;
}

[[noreturn]] void fail(const std::filesystem::path& file, const char* what) {
    throw std::system_error(errno, std::generic_category(), std::string(what) + ' ' + file.string());
}

class File {
public:
    File(const std::filesystem::path& path, int flags, const char* what) : path_(path), descriptor_(::open(path.c_str(), flags | O_CLOEXEC, 0600)) {
        if (descriptor_ < 0) fail(path, what);
    }
    ~File() { ::close(descriptor_); }
    File(const File&) = delete;

    void write(std::string_view content) {
        while (!content.empty()) {
            const ssize_t written = ::write(descriptor_, content.data(), content.size());
            if (written < 0 && errno == EINTR) continue;
            if (written < 0) fail(path_, "can't write");
            content.remove_prefix(written);
        }
    }
    void sync() {
        if (::fsync(descriptor_) != 0) fail(path_, "can't write");
    }

private:
    const std::filesystem::path& path_;
    int descriptor_;
};

}  // namespace

const std::filesystem::path& dataFolder() {
    std::filesystem::path& folder = chosenFolder();
    if (folder.empty()) setDataFolder(usualFolder());
    return folder;
}

void setDataFolder(std::filesystem::path folder) {
    std::filesystem::create_directories(folder);
    chosenFolder() = std::move(folder);
}

std::filesystem::path programFolder() { return std::filesystem::canonical("/proc/self/exe").parent_path(); }

std::string readWhole(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary | std::ios::ate);
    if (!in) fail(file, "can't read");
    std::string content(in.tellg(), '\0');
    in.seekg(0);
    if (!in.read(content.data(), content.size())) fail(file, "can't read");
    return content;
}

void replaceWhole(const std::filesystem::path& file, std::string_view content) {
    std::filesystem::path beside = file;
    beside += ".new";
    try {
        File writing(beside, O_WRONLY | O_CREAT | O_TRUNC, "can't write");
        writing.write(content);
        writing.sync();
        std::filesystem::rename(beside, file);
    } catch (...) {
        ::unlink(beside.c_str());
        throw;
    }
    // The name has to reach the disk too. Some file systems can't promise that, and the file is good as it is.
    const int folder = ::open(file.parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (folder < 0) return;
    ::fsync(folder);
    ::close(folder);
}

}  // namespace engine
