// How save files are kept from curious eyes: TripleDES and Base64, on as many cores as help.
#pragma once
#include <string>
#include <string_view>

// Both throw when it can't be done; deciphering also when the text can't have been made with this key.
std::string encipher(std::string_view text, std::string_view keyString);
std::string decipher(std::string_view text, std::string_view keyString);

// The key string of a device: the beginning of its identifier. Files of another device as a rule don't read.
std::string saveKeyFor(const std::string& deviceId);

// What a player can tell when he asks for help. It says which device it is, and nothing about the key.
std::string deviceCode(const std::string& deviceId);
