/*
 * Runs a deed in a forked child process, so that nothing it changes in memory reaches the game.
 * The child works on copied saved games and sends its outcome back through a pipe. The parent
 * waits for its end, and makes a fault of its own when nothing was told.
 */
#include "script_player/copies.h"

#include "core/saves/save_desk.h"
#include "engine/drawing/drawing.h"
#include "engine/platform/files.h"

#include <iostream>
#include <system_error>

#include <fcntl.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr unsigned longest_copy = 120, longest_picture = 10;   // seconds of the machine: then it hangs

std::filesystem::path copyOfSavedGames(const std::string& name) {
    const std::filesystem::path home = dataFolder() / name;
    std::filesystem::remove_all(home);
    std::filesystem::create_directories(home);
    // Only plain files are taken, so neither this new folder nor those of other copies end up in
    // it.
    for (const auto& file : std::filesystem::directory_iterator(dataFolder()))
        if (file.is_regular_file()) std::filesystem::copy_file(file, home / file.path().filename());
    return home;
}

[[noreturn]] void live(const std::filesystem::path& home, int teller, const std::function<Outcome()>& deed) {
    ::alarm(longest_copy);
    const int log = ::open((home / "log").c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
    for (const int stream : {STDOUT_FILENO, STDERR_FILENO}) ::dup2(log, stream);
    setDataFolder(home);
    const Outcome outcome = deed();
    std::cout << outcome.fault << "\n" << outcome.has << std::endl;
    const std::string told = outcome.fault + "\n" + outcome.has;
    const bool isTold = ::write(teller, told.data(), told.size()) >= 0;
    ::alarm(longest_picture);
    // The outcome is already in the pipe, so a picture that hangs can't change what the parent
    // hears.
    if (!outcome.fault.empty()) Drawing::savePicture((home / "failed.png").string());
    ::_exit(isTold ? 0 : 1);
}

std::string hear(int end) {
    std::string all;
    char some[4096];
    for (ssize_t count; (count = ::read(end, some, sizeof some)) > 0;) all.append(some, static_cast<std::size_t>(count));
    ::close(end);
    return all;
}

}  // namespace

Outcome inACopy(const std::string& name, const std::function<Outcome()>& deed) {
    SaveDesk::desk().rest();   // of all threads only this one is copied
    const std::filesystem::path home = copyOfSavedGames(name);
    // Text still buffered would be forked too, and turn up again in the copy's log.
    std::cout << std::flush;
    int ends[2];
    const pid_t copy = ::pipe(ends) == 0 ? ::fork() : -1;
    if (copy < 0) throw std::system_error(errno, std::generic_category(), "no copy of the game can be made");
    if (copy == 0) live(home, ends[1], deed);
    ::close(ends[1]);
    // Reading comes before waiting: a child with more to tell than the pipe holds would block, and
    // both would wait for ever.
    const std::string told = hear(ends[0]);
    int ended = 0;
    ::waitpid(copy, &ended, 0);
    // The first newline divides the answer: "\nwater 300" means no fault, and 300 water.
    const std::size_t line = told.find('\n');
    if (line == told.npos) return {WIFSIGNALED(ended) && WTERMSIG(ended) == SIGALRM ? "the game hangs" : "the game crashes", ""};
    return {told.substr(0, line), told.substr(line + 1)};
}

void forgetCopy(const std::string& name) { std::filesystem::remove_all(dataFolder() / name); }
