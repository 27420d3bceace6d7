/*
 * Splits numbered pieces among the calling thread and a few helpers that sleep between rounds.
 * run() sets up a round under the mutex and wakes them; all draw numbers from next_ until none is
 * left, and the last helper to finish lets run() return. Calls must not overlap or nest, since the
 * same fields serve every round.
 */
#include "engine/platform/workers.h"

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>

#include <unistd.h>

namespace engine {

namespace {

constexpr unsigned most_helpers = 3;   // more would only take the cores from other programs

class Workers {
public:
    Workers() {
        const unsigned cores = std::max(1u, std::thread::hardware_concurrency());
        // The caller works too: 8 cores give 3 helpers, 2 give one, and a single core gives none,
        // so that run() does it all alone.
        for (unsigned i = 0; i < std::min(most_helpers, cores - 1); ++i)
            helpers_.emplace_back([this](std::stop_token stop) { help(stop); });
    }

    void run(int pieces, const std::function<void(int)>& work) {
        {
            std::lock_guard lock(mutex_);
            work_ = &work;
            pieces_ = pieces;
            next_ = 0;
            // Counts even a helper that wakes too late for a piece: run() may not return while one
            // could still look at work_.
            busy_ = helpers_.size();
            ++round_;
        }
        begin_.notify_all();
        takePieces();
        std::unique_lock lock(mutex_);
        done_.wait(lock, [this] { return busy_ == 0; });
    }

private:
    void takePieces() {
        for (int piece; (piece = next_++) < pieces_;) (*work_)(piece);
    }

    void help(std::stop_token stop) {
        for (unsigned long seen = 0;;) {
            {
                std::unique_lock lock(mutex_);
                if (!begin_.wait(lock, stop, [&] { return round_ != seen; })) return;
                seen = round_;
            }
            takePieces();
            std::lock_guard lock(mutex_);
            if (--busy_ == 0) done_.notify_one();
        }
    }

    std::mutex mutex_;
    std::condition_variable_any begin_;
    std::condition_variable done_;
    const std::function<void(int)>* work_ = nullptr;
    int pieces_ = 0;
    std::atomic<int> next_ = 0;
    std::size_t busy_ = 0;
    unsigned long round_ = 0;
    std::vector<std::jthread> helpers_;   // last: they end before what they use
};

}  // namespace

void shareWork(int pieces, const std::function<void(int)>& work) {
    static Workers workers;
    static const pid_t home = ::getpid();
    if (::getpid() == home) return workers.run(pieces, work);
    for (int piece = 0; piece < pieces; ++piece) work(piece);   // a copy of the program has none of its threads
}

}  // namespace engine
