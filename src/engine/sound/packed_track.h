// PackedTrack: minutes of music. They stay as small as they are stored, and are unpacked while they are heard.
#pragma once
#include <sndfile.hh>

#include <cstdint>
#include <memory>
#include <string>

namespace engine {

class PackedTrack {
public:
    explicit PackedTrack(std::shared_ptr<const std::string> packed);   // what the file holds, in stereo

    int read(std::int16_t* stereo, int moments, bool loops);     // fewer than asked for only at its end
    bool isEmpty() const { return file_.frames() == 0; }

private:
    static SF_VIRTUAL_IO& inMemory();

    std::shared_ptr<const std::string> packed_;
    sf_count_t at_ = 0;
    SndfileHandle file_;
};

}  // namespace engine
