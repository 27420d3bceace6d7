// The synthesiser and the effects of sox, without its program.
#pragma once
#include <string>
#include <vector>

constexpr int samples_per_second = 44100;

using Wave = std::vector<float>;

// Some effects, such as a room's echo, answer on two channels. One ear hears its own, both hear their average.
enum class Ear { Left, Right, Both };

// Runs the effects, written as for the program, on a wave, or on silence until the first of them is done. The same seed gives
// the same noise. Not for several threads: sox draws from one source of chance.
Wave runSox(const std::vector<std::string>& words, const Wave* on, int seed, Ear ear = Ear::Both);
