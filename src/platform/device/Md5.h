#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

/// The MD5 digest of bytes that come piece by piece. All digests are lower-case hexadecimal.
class Md5Digest {
public:
    Md5Digest();
    void add(std::string_view bytes);
    std::string finish();

private:
    std::unique_ptr<struct evp_md_ctx_st, void (*)(evp_md_ctx_st*)> _state;
};

std::string md5(std::string_view bytes);
/// Nothing when the file cannot be read.
std::optional<std::string> md5OfFile(const std::filesystem::path& path);
