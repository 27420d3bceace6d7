/*
 * Checks that encipher and decipher undo each other at block and piece borders, still agree with
 * texts in older saves, skip stray NULs and throw on foreign text.
 */
#include "core/saves/save_cipher.h"

#include <gtest/gtest.h>

TEST(SaveCipher, MakesTheTextsThatOlderSavesHold) {
    // A text that fills its blocks gets a whole block more: eight bytes become sixteen, and none
    // become eight.
    const struct { const char *plain, *key, *secret; } known[] = {
        {"12345678", "KVTE", "IA/B6jA872HzZsw32GmlVg=="},
        {"", "KVTE", "82bMN9hppVY="},
        {"A한B", "abcd", "gEfk38cDZLw="},
    };
    for (const auto& [plain, key, secret] : known) {
        EXPECT_EQ(encipher(plain, key), secret);
        EXPECT_EQ(decipher(secret, key), plain);
    }
}

// Long texts are shared out among the cores in pieces of 98,304 bytes.
TEST(SaveCipher, ReadsBackTextsOfEveryLength) {
    // With that padding 98'296 bytes fill a piece of 98'304 exactly, while 98'304 spill into a
    // second.
    for (const std::size_t length : {1, 7, 8, 23, 24, 98'295, 98'296, 98'303, 98'304, 98'305, 300'000}) {
        std::string text(length, ' ');
        for (std::size_t i = 0; i < length; ++i) text[i] = static_cast<char>(i * 31 + i / 777);
        EXPECT_EQ(decipher(encipher(text, "KVTE"), "KVTE"), text) << length;
    }
}

TEST(SaveCipher, PassesOverNulsInAFile) {
    using namespace std::string_literals;
    EXPECT_EQ(decipher("\0gEfk\0\0"s + "38cDZLw=\0"s, "abcd"), "A한B");
}

TEST(SaveCipher, RefusesWhatItDidNotMake) {
    const std::string secret = encipher("a game", "KVTE");
    // Dropping four characters leaves sound Base64 but only five bytes, less than a block.
    for (const std::string& text : {std::string(), std::string("="), std::string("not Base64!!"), secret.substr(1), secret.substr(4), secret + "AAAA"})
        EXPECT_THROW(decipher(text, "KVTE"), std::runtime_error) << text;
}

TEST(SaveCipher, TakesItsKeyFromTheDevice) {
    EXPECT_EQ(saveKeyFor("abcdef"), "abcd");
    EXPECT_EQ(saveKeyFor("abcde"), "KVTE");
    EXPECT_EQ(saveKeyFor(""), "KVTE");
}
