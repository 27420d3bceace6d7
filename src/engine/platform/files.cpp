#include "engine/platform/files.h"

#include <cerrno>
#include <cstdlib>
#include <fstream>
#include <system_error>

#include <fcntl.h>
#include <sys/file.h>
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

// Held while files are replaced. A file system without locks is used by one game only.
class FolderLock {
public:
    explicit FolderLock(const std::filesystem::path& folder) : descriptor_(::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)) {
        if (descriptor_ >= 0) ::flock(descriptor_, LOCK_EX);
    }
    ~FolderLock() {
        if (descriptor_ >= 0) ::close(descriptor_);
    }
    FolderLock(const FolderLock&) = delete;

    // New names have to reach the disk too. Some file systems can't promise that, and the files are good as they are.
    void sync() const {
        if (descriptor_ >= 0) ::fsync(descriptor_);
    }

private:
    int descriptor_;
};

// The first of several files becomes "Save0.new" and then "Save0". The others wait as "Profile.with Save0" until that has
// happened: from then on they are valid, whoever gives them their names.
constexpr std::string_view unfinished = ".new", waiting = ".with ";

std::filesystem::path besides(const std::filesystem::path& file, std::string_view suffix) { return file.string() + std::string(suffix); }

void finishInside(const std::filesystem::path& folder) {
    std::error_code ignored;
    for (const auto& entry : std::filesystem::directory_iterator(folder, ignored)) {
        const std::string name = entry.path().filename();
        const std::size_t at = name.find(waiting);
        if (at == name.npos) continue;
        const std::filesystem::path first = folder / name.substr(at + waiting.size());
        if (std::filesystem::exists(besides(first, unfinished), ignored)) ::unlink(entry.path().c_str());
        else std::filesystem::rename(entry.path(), folder / name.substr(0, at), ignored);
    }
}

}  // namespace

const std::filesystem::path& dataFolder() {
    std::filesystem::path& folder = chosenFolder();
    if (folder.empty()) setDataFolder(usualFolder());
    return folder;
}

void setDataFolder(std::filesystem::path folder) {
    std::error_code shownByTheFirstWriting;
    std::filesystem::create_directories(folder, shownByTheFirstWriting);
    chosenFolder() = std::move(folder);
}

bool canKeepFiles() { return std::filesystem::is_directory(dataFolder()) && ::access(dataFolder().c_str(), W_OK | X_OK) == 0; }

bool keepForOneGame() {
    static const int lock = ::open((dataFolder() / "open").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);   // until the program ends
    return lock < 0 || ::flock(lock, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

// Found once: a newer build may take the program's place while it runs.
std::filesystem::path programFolder() {
    static const std::filesystem::path folder = std::filesystem::canonical("/proc/self/exe").parent_path();
    return folder;
}

std::string readWhole(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary | std::ios::ate);
    if (!in) fail(file, "can't read");
    std::string content(in.tellg(), '\0');
    in.seekg(0);
    if (!in.read(content.data(), content.size())) fail(file, "can't read");
    return content;
}

void replaceWhole(const std::filesystem::path& file, std::string_view content) { replaceTogether({{file, content}}); }

void replaceTogether(const std::vector<NewFile>& files) {
    const std::filesystem::path first = files.front().file;
    std::error_code shownByTheWriting;
    std::filesystem::create_directories(first.parent_path(), shownByTheWriting);   // he may have tidied it away while he plays
    const FolderLock lock(first.parent_path());
    finishInside(first.parent_path());

    std::vector<std::filesystem::path> made;
    try {
        for (const NewFile& one : files) {
            if (std::filesystem::is_directory(one.file)) {
                errno = EISDIR;
                fail(one.file, "can't replace");
            }
            made.push_back(made.empty() ? besides(first, unfinished) : besides(one.file, std::string(waiting) + first.filename().string()));
            File writing(made.back(), O_WRONLY | O_CREAT | O_TRUNC, "can't write");
            writing.write(one.content);
            writing.sync();
        }
        lock.sync();
        std::filesystem::rename(made.front(), first);
    } catch (...) {
        // The first one last: without it the others would count as valid.
        for (std::size_t i = made.size(); i-- > 0;) ::unlink(made[i].c_str());
        throw;
    }
    finishInside(first.parent_path());
    lock.sync();
}

void finishReplacing(const std::filesystem::path& folder) {
    const FolderLock lock(folder);
    finishInside(folder);
}

}  // namespace engine
