/*
 * Computes MD5 through OpenSSL, for bytes in memory or for a file read in chunks.
 */
#include "platform/device/Md5.h"

#include <fstream>

#include <openssl/evp.h>

#include "base/Error.h"

Md5Digest::Md5Digest() : _state(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
    require(_state && EVP_DigestInit_ex(_state.get(), EVP_md5(), nullptr), "MD5 is not available");
}

void Md5Digest::add(std::string_view bytes) {
    EVP_DigestUpdate(_state.get(), bytes.data(), bytes.size());
}

// Ends the computation, so nothing may be added afterwards.
std::string Md5Digest::finish() {
    std::array<unsigned char, 16> digest{};
    EVP_DigestFinal_ex(_state.get(), digest.data(), nullptr);
    return fmt::format("{:02x}", fmt::join(digest, ""));
}

std::string md5(std::string_view bytes) {
    Md5Digest digest;
    digest.add(bytes);
    return digest.finish();
}

std::optional<std::string> md5OfFile(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    Md5Digest digest;
    // A file of 40000 bytes comes as 32768 and then 7232; the short read sets the end flag and
    // stops the loop.
    for (std::array<char, 32 << 10> chunk; file;) {
        file.read(chunk.data(), chunk.size());
        digest.add({chunk.data(), static_cast<std::size_t>(file.gcount())});
    }
    // A file that never opened skips the loop without reaching its end, and so gives nothing.
    return file.eof() && !file.bad() ? std::optional(digest.finish()) : std::nullopt;
}
