/*
 * Turns a save's text into Base64 of its TripleDES form and back, and derives the key and a short
 * code from the device's id. Both directions cut the work into pieces that threads take from a
 * shared counter, each writing to its own range of a result sized beforehand, so no lock is
 * needed. Padding belongs to the text as a whole: encipher adds it in the last piece, and decipher
 * checks and removes it once all pieces are done.
 */
#include "core/saves/save_cipher.h"

#include <algorithm>
#include <array>
#include <atomic>
#include <exception>
#include <memory>
#include <stdexcept>
#include <thread>
#include <vector>

#include <openssl/evp.h>

namespace {

// Every block is enciphered by itself, so pieces can be. These end on whole blocks of the cipher and of Base64 alike.
constexpr std::size_t piece_bytes = 24 * 4096;
constexpr std::size_t piece_text = piece_bytes / 3 * 4;
constexpr std::size_t block = 8;

using Key = std::array<unsigned char, EVP_MAX_KEY_LENGTH>;

// MD5 fills the first 16 bytes, which is all that two-key TripleDES reads; the rest of the array
// stays zero.
Key keyFrom(std::string_view keyString) {
    Key key{};
    unsigned length = 0;
    if (!EVP_Digest(keyString.data(), keyString.size(), key.data(), &length, EVP_md5(), nullptr)) throw std::runtime_error("no MD5 here");
    return key;
}

class Cipher {
public:
    Cipher(const Key& key, bool encipher) : context_(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free) {
        if (!context_ || !EVP_CipherInit_ex(context_.get(), EVP_des_ede_ecb(), nullptr, key.data(), nullptr, encipher))
            throw std::runtime_error("no TripleDES here");
        // OpenSSL's own padding would hold back the last block of a piece when deciphering, and
        // run would throw for the missing bytes.
        EVP_CIPHER_CTX_set_padding(context_.get(), 0);
    }

    // The length has to be a multiple of 8: a partial block stays in the context, and the count no
    // longer matches.
    void run(const unsigned char* from, std::size_t bytes, unsigned char* to) {
        int done = 0;
        if (!EVP_CipherUpdate(context_.get(), to, &done, from, static_cast<int>(bytes)) || static_cast<std::size_t>(done) != bytes)
            throw std::runtime_error("the cipher failed");
    }

private:
    std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context_;
};

// Calls makeWorker once on every thread, and what it returns with the number of each piece. Throws the first failure.
template <class MakeWorker> void inPieces(std::size_t pieces, MakeWorker makeWorker) {
    std::atomic<std::size_t> next = 0;
    std::atomic_flag failed;
    std::exception_ptr failure;
    // Each thread makes its own worker, because a cipher context and its buffers can't be shared.
    // A thread that fails stops, while the others go on taking pieces.
    const auto work = [&] {
        try {
            auto worker = makeWorker();
            for (std::size_t piece; (piece = next++) < pieces;) worker(piece);
        } catch (...) {
            if (!failed.test_and_set()) failure = std::current_exception();
        }
    };
    {
        std::vector<std::jthread> helpers;
        // The calling thread works too: 3 pieces on 8 cores start 2 helpers. An unknown core count
        // is 0 and starts none.
        const std::size_t useful = std::min<std::size_t>(std::thread::hardware_concurrency(), pieces);
        while (helpers.size() + 1 < useful) helpers.emplace_back(work);
        work();
    }
    // The helpers have been joined at the end of the block above, so failure can be read without a
    // lock.
    if (failure) std::rethrow_exception(failure);
}

const unsigned char* bytesOf(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

}  // namespace

std::string encipher(std::string_view text, std::string_view keyString) {
    const Key key = keyFrom(keyString);

    // The last block is filled up with bytes that say how many they are.
    const std::size_t padding = block - text.size() % block;
    // 13 bytes get 3 more and become 16, which makes 24 letters. 16 bytes get a whole block of 8,
    // so there is always padding to remove.
    const std::size_t padded = text.size() + padding;

    std::string result((padded + 2) / 3 * 4, '\0');
    inPieces((padded + piece_bytes - 1) / piece_bytes, [&] {
        return [&, cipher = Cipher(key, true), plain = std::vector<unsigned char>(), secret = std::vector<unsigned char>(piece_bytes),
                letters = std::vector<unsigned char>(piece_text + 1)](std::size_t piece) mutable {
            const std::size_t begin = piece * piece_bytes;
            const std::size_t bytes = std::min(piece_bytes, padded - begin);
            // A text of exactly 98304 bytes has a second piece that holds nothing but padding; its
            // part is empty here.
            const std::string_view part = text.substr(std::min(begin, text.size()), bytes);
            plain.assign(part.begin(), part.end());
            plain.resize(bytes, static_cast<unsigned char>(padding));
            cipher.run(plain.data(), bytes, secret.data());
            // EVP_EncodeBlock ends its output with a NUL, hence the extra byte in letters; the
            // returned length leaves it out.
            const int length = EVP_EncodeBlock(letters.data(), secret.data(), static_cast<int>(bytes));
            std::copy_n(letters.begin(), length, result.begin() + piece * piece_text);
        };
    });
    return result;
}

std::string decipher(std::string_view text, std::string_view keyString) {
    const Key key = keyFrom(keyString);
    const auto unreadable = [] { return std::runtime_error("not a save file, or another device's"); };

    // Declared outside the branch because text goes on pointing into it.
    std::string withoutNuls;
    if (text.find('\0') != std::string_view::npos) {
        std::remove_copy(text.begin(), text.end(), std::back_inserter(withoutNuls), '\0');
        text = withoutNuls;
    }
    if (text.empty() || text.size() % 4 != 0) throw unreadable();
    const std::size_t filling = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    // 24 letters ending in "==" stand for 18 - 2 = 16 bytes. Anything but whole cipher blocks is
    // refused.
    const std::size_t size = text.size() / 4 * 3 - filling;
    if (size % block != 0) throw unreadable();

    std::string result(size, '\0');
    inPieces((text.size() + piece_text - 1) / piece_text, [&] {
        return [&, cipher = Cipher(key, false), secret = std::vector<unsigned char>(piece_bytes)](std::size_t piece) mutable {
            const std::string_view part = text.substr(piece * piece_text, piece_text);
            // EVP_DecodeBlock counts the bytes behind "=" as well, so the comparison is with the
            // full 3 for 4 letters; a bad letter gives -1. The min below drops those extra bytes.
            if (EVP_DecodeBlock(secret.data(), bytesOf(part), static_cast<int>(part.size())) != static_cast<int>(part.size() / 4 * 3)) throw unreadable();
            const std::size_t begin = piece * piece_bytes;
            cipher.run(secret.data(), std::min(piece_bytes, size - begin), reinterpret_cast<unsigned char*>(result.data()) + begin);
        };
    });

    // The checks above leave at least one block, so back() has a byte to read. A block ending in
    // 3, 3, 3 loses three bytes; an end that doesn't fit this pattern is refused.
    const std::size_t padding = static_cast<unsigned char>(result.back());
    if (padding == 0 || padding > block || !std::all_of(result.end() - padding, result.end(), [&](char c) { return static_cast<std::size_t>(c) == padding; }))
        throw unreadable();
    result.resize(size - padding);
    return result;
}

// Existing saves open only while the same id gives the same key, so neither number can change
// without losing them.
std::string saveKeyFor(const std::string& deviceId) { return deviceId.size() >= 6 ? deviceId.substr(0, 4) : SAVE_KEY_WITHOUT_DEVICE; }

std::string deviceCode(const std::string& deviceId) {
    if (deviceId.size() < 6) return "";
    const std::string told = "water " + deviceId;   // unlike any other digest that is made of it
    unsigned char digest[EVP_MAX_MD_SIZE];
    if (!EVP_Digest(told.data(), told.size(), digest, nullptr, EVP_sha256(), nullptr)) return "";
    std::string code;
    // Three bytes make six digits: 0A, F3, 7C become "0AF37C". An empty code means that the id is
    // too short or the digest failed.
    for (int i = 0; i < 3; ++i) {
        code += "0123456789ABCDEF"[digest[i] >> 4];
        code += "0123456789ABCDEF"[digest[i] & 15];
    }
    return code;
}
