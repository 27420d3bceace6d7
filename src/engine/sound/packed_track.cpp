/*
 * Decodes a compressed music file held in memory, a piece at a time, through libsndfile. The
 * library gets at the bytes through the callbacks in inMemory, whose user data is the PackedTrack
 * itself: they copy from packed_ and move at_. It keeps that pointer, so the object has to stay at
 * its address while file_ is open.
 */
#include "engine/sound/packed_track.h"

#include <algorithm>
#include <utility>

namespace engine {

// Opening the file already runs the callbacks, which is why packed_ and at_ are declared before
// file_.
PackedTrack::PackedTrack(std::shared_ptr<const std::string> packed) : packed_(std::move(packed)), file_(inMemory(), this) {}

int PackedTrack::read(std::int16_t* stereo, int moments, bool loops) {
    int done = 0;
    bool isRewound = false;
    while (done < moments && !isEmpty()) {
        std::int16_t* const to = stereo + 2 * done;
        const auto more = static_cast<int>(file_.readf(to, moments - done));
        // Spread from the back, so that no mono sample is overwritten before it is read: of three,
        // to[5] takes to[2], and to[1] takes to[0].
        if (file_.channels() == 1)
            for (int i = 2 * more - 1; i > 0; --i) to[i] = to[i / 2];
        done += more;
        if (more > 0) {
            isRewound = false;
            continue;
        }
        if (!loops || std::exchange(isRewound, true)) break;   // a damaged file gives nothing from its beginning, either
        file_.seek(0, SEEK_SET);
    }
    return done;
}

SF_VIRTUAL_IO& PackedTrack::inMemory() {
    static const auto size = [](void* track) { return static_cast<sf_count_t>(static_cast<PackedTrack*>(track)->packed_->size()); };
    static SF_VIRTUAL_IO memory{
        .get_filelen = [](void* track) { return size(track); },
        .seek = [](sf_count_t by, int from, void* track) {
            sf_count_t& at = static_cast<PackedTrack*>(track)->at_;
            // Held between 0 and the size, so that what is left to read is never negative.
            return at = std::clamp<sf_count_t>((from == SEEK_SET ? 0 : from == SEEK_CUR ? at : size(track)) + by, 0, size(track));
        },
        .read = [](void* to, sf_count_t bytes, void* track) {
            PackedTrack& self = *static_cast<PackedTrack*>(track);
            const sf_count_t read = std::min(bytes, size(track) - self.at_);
            std::copy_n(self.packed_->data() + self.at_, read, static_cast<char*>(to));
            self.at_ += read;
            return read;
        },
        .write = nullptr,
        .tell = [](void* track) { return static_cast<PackedTrack*>(track)->at_; },
    };
    return memory;
}

}  // namespace engine
