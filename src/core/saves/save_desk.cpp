/*
 * Takes pages of plain JSON, enciphers them on one worker thread and has the files replaced, and
 * reads slots back into records on a thread for each file. Each writing gets a rising number, and
 * the worker takes them up in that order, so one counter tells which are done. Both directions
 * share a cache of plain texts, in which a write leaves what the next read would otherwise
 * decipher. Reading first waits for all writings handed over so far.
 */
#include "core/saves/save_desk.h"
#include "core/saves/save_cipher.h"
#include "engine/data/record_json.h"
#include "engine/platform/files.h"

#include <future>

#include <sys/stat.h>

namespace {

// Tells whether a file is still the one that was read or written.
struct Stamp {
    long long seconds = 0, nanoseconds = 0, size = 0;
    unsigned long long inode = 0;
    bool operator==(const Stamp&) const = default;
};

// A file that can't be examined gets the stamp of all zeros instead of an error.
Stamp stampOf(const std::filesystem::path& file) {
    struct stat status {};
    if (::stat(file.c_str(), &status) != 0) return {};
    return {status.st_mtim.tv_sec, status.st_mtim.tv_nsec, status.st_size, status.st_ino};
}

// The plain texts of the files seen last. Texts, because the records made from them change while the game is played.
class KnownTexts {
public:
    // Null means that the file has to be read. The key string is compared too, so a text
    // deciphered with one key isn't given out for another.
    std::shared_ptr<const std::string> find(const std::filesystem::path& file, const std::string& keyString) {
        const Stamp now = stampOf(file);
        const std::lock_guard lock(mutex_);
        const auto found = texts_.find(file);
        return found != texts_.end() && found->second.stamp == now && found->second.keyString == keyString ? found->second.text : nullptr;
    }
    // The caller brings the stamp, because the right moment differs: a reader takes it before
    // reading, the writer once its file is in place.
    void remember(const std::filesystem::path& file, Stamp stamp, const std::string& keyString, std::shared_ptr<const std::string> text) {
        const std::lock_guard lock(mutex_);
        texts_[file] = {stamp, keyString, std::move(text)};
    }

private:
    struct Known {
        Stamp stamp;
        std::string keyString;
        std::shared_ptr<const std::string> text;
    };
    std::mutex mutex_;
    std::map<std::filesystem::path, Known> texts_;
};

KnownTexts& knownTexts() {
    static KnownTexts texts;
    return texts;
}

// When deciphering throws, nothing is remembered and the error goes on to the caller.
std::shared_ptr<const std::string> plainText(const std::filesystem::path& file, const std::string& keyString) {
    if (auto known = knownTexts().find(file, keyString)) return known;
    const Stamp stamp = stampOf(file);   // before reading: a change in between only costs another reading
    auto text = std::make_shared<const std::string>(decipher(engine::readWhole(file), keyString));
    knownTexts().remember(file, stamp, keyString, text);
    return text;
}

}  // namespace

SaveDesk& SaveDesk::desk() {
    knownTexts();   // has to outlive the desk
    static SaveDesk desk;
    return desk;
}

SaveDesk::~SaveDesk() { finish(); }

unsigned SaveDesk::write(std::vector<SavePage> pages, std::string keyString) {
    const std::lock_guard lock(mutex_);
    // Not joinable before the first writing and after rest(), so the thread begins only when there
    // is work.
    if (!worker_.joinable()) worker_ = std::jthread([this](std::stop_token stop) { work(stop); });
    orders_.push_back({++handedOver_, std::move(pages), std::move(keyString)});
    changed_.notify_all();
    return handedOver_;
}

// The wait still returns true after a stop was asked for as long as orders are left, so the queue
// is emptied before the thread ends. The lock is open during the slow part, and write() and
// isDone() don't wait for the disk.
void SaveDesk::work(std::stop_token stop) {
    std::unique_lock lock(mutex_);
    while (changed_.wait(lock, stop, [this] { return !orders_.empty(); })) {
        Order order = std::move(orders_.front());
        orders_.pop_front();
        lock.unlock();
        std::string failure;
        try {
            std::vector<std::string> secrets;
            // Every page is enciphered before a file is touched: if one fails, the files of this
            // order stay as they were.
            for (const SavePage& page : order.pages) secrets.push_back(encipher(page.json, order.keyString));
            std::vector<engine::NewFile> files;
            for (std::size_t i = 0; i < secrets.size(); ++i) files.push_back({order.pages[i].file, secrets[i]});
            engine::replaceTogether(files);
            for (SavePage& page : order.pages)
                knownTexts().remember(page.file, stampOf(page.file), order.keyString, std::make_shared<const std::string>(std::move(page.json)));
        } catch (const std::exception& error) {
            failure = error.what();
        }
        lock.lock();
        // Noted before done_ goes up and under the same lock, so whoever sees the writing done
        // also finds its failure. After a failure done_ goes up as well, or finish() would wait
        // forever.
        if (!failure.empty()) failures_[order.number] = failure;
        done_ = order.number;
        changed_.notify_all();
    }
}

bool SaveDesk::isDone(unsigned writing) const {
    const std::lock_guard lock(mutex_);
    return done_ >= writing;
}

std::string SaveDesk::failure(unsigned writing) {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [&] { return done_ >= writing; });
    // Takes the entry out: a failure is told once, and asking again gives an empty string.
    const auto found = failures_.extract(writing);
    return found ? found.mapped() : std::string();
}

void SaveDesk::finish() {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [this] { return done_ == handedOver_; });
}

void SaveDesk::rest() {
    finish();
    // Assigning an empty jthread asks the old one to stop and joins it.
    worker_ = {};
}

std::vector<SlotRead> readSlots(const std::vector<std::filesystem::path>& files, const std::string& keyString) {
    SaveDesk::desk().finish();
    // Looks only at the folder of the first file, so all files have to be in the same one.
    if (!files.empty()) engine::finishReplacing(files.front().parent_path());
    const auto read = [&keyString](const std::filesystem::path& file) -> SlotRead {
        using enum SlotRead::Outcome;
        try {
            if (!std::filesystem::exists(file)) return {};
            const auto text = plainText(file, keyString);
            auto pack = makeShared<GameData_Pack>();
            engine::fromJson(*text, *pack);
            return {Good, pack, {}};
        } catch (const std::system_error& error) {
            // System errors and lack of memory say nothing about the content. They must not count
            // as Unreadable, for which the caller moves the file away.
            return {Failed, nullptr, error.what()};
        } catch (const std::bad_alloc& error) {
            return {Failed, nullptr, error.what()};
        } catch (const std::exception& error) {
            return {Unreadable, nullptr, error.what()};
        }
    };
    std::vector<std::future<SlotRead>> readings;
    // Without launch::async the readings could be put off until get() and run one after the other.
    // The results come in the order of the files.
    for (const auto& file : files) readings.push_back(std::async(std::launch::async, read, file));
    std::vector<SlotRead> slots;
    for (auto& reading : readings) slots.push_back(reading.get());
    return slots;
}

std::filesystem::path setAside(const std::filesystem::path& file) {
    std::filesystem::path aside;
    // Takes the first free number: with "Save3 unreadable 1" there already, Save3 becomes "Save3
    // unreadable 2".
    for (int number = 1; aside.empty() || std::filesystem::exists(aside); ++number)
        aside = file.string() + " unreadable " + std::to_string(number);
    std::error_code refused;
    std::filesystem::rename(file, aside, refused);
    return refused ? file : aside;   // where nothing can be moved, nothing will take its place either
}
