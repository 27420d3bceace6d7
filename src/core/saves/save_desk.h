// Writes and reads save files beside the game, on as many cores as help. The game's own code stays on its thread.
#pragma once
#include "core/saves/game_data.h"

#include <condition_variable>
#include <deque>
#include <filesystem>
#include <future>
#include <mutex>
#include <string>
#include <thread>

constexpr int save_slots = 10;   // Save0 to Save9

struct SavePage {
    std::filesystem::path file;
    std::string json;
};

// Pages are written one after the other, in the order in which they were handed over; those handed over together stand together.
class SaveDesk {
public:
    static SaveDesk& desk();
    static inline bool frames_wait = false;   // scripts and tests set it: a save ends in its frame, and runs repeat exactly
    ~SaveDesk();   // when the game ends, all that was handed over is on the disk

    // Returns at once with the number of this writing.
    unsigned write(std::vector<SavePage> pages, std::string keyString);
    bool isDone(unsigned writing) const;
    std::string failure(unsigned writing);   // waits for it; empty when the file is in place
    void finish();                           // waits for all
    void rest();                             // and ends its thread: a copy of the program wouldn't have it. The next writing begins another

private:
    struct Order {
        unsigned number;
        std::vector<SavePage> pages;
        std::string keyString;
    };

    void work(std::stop_token stop);

    mutable std::mutex mutex_;
    std::condition_variable_any changed_;
    std::deque<Order> orders_;
    std::map<unsigned, std::string> failures_;
    unsigned handedOver_ = 0, done_ = 0;
    std::jthread worker_;   // last: it ends before what it uses
};

// What became of reading a slot.
struct SlotRead {
    enum class Outcome { Missing, Good, Unreadable /* no save, or another device's */, Failed /* the disk's fault */ };
    Outcome outcome = Outcome::Missing;
    Shared<GameData_Pack> pack;
    std::string error;
};

// Reads several slots at once. One that hasn't changed since it was last read or written costs no deciphering.
std::vector<SlotRead> readSlots(const std::vector<std::filesystem::path>& files, const std::string& keyString);

// The same beside the game.
class SlotReading {
public:
    SlotReading(std::vector<std::filesystem::path> files, std::string keyString)
        : slots_(std::async(std::launch::async, readSlots, std::move(files), std::move(keyString))) {}

    bool isDone() const { return slots_.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }
    std::vector<SlotRead> take() { return slots_.get(); }

private:
    std::future<std::vector<SlotRead>> slots_;
};

// Moves a file out of the way under a name of its own. It is never deleted: it may be good on another device.
std::filesystem::path setAside(const std::filesystem::path& file);
