/*
 * Collects one answer, in memory or in a draft file, and digests its bytes as they pass; `finish`
 * or `fail` then gives the result.
 */
#include "platform/net/HttpReceiver.h"

#include "base/Text.h"

namespace {
constexpr std::int64_t kMaxSizeInMemory = 32 << 20;
}  // namespace

HttpReceiver::HttpReceiver(const HttpRequest& request) : _expectedMd5(toLower(request.expectedMd5)) {
    if (!request.saveTo.empty()) _file.emplace(request.saveTo);
    if (!_expectedMd5.empty()) _digest.emplace();
}

bool HttpReceiver::write(std::string_view bytes) {
    _response.size += std::ssize(bytes);
    if (_digest) _digest->add(bytes);
    if (_file) return _file->write(bytes);
    _response.body += bytes;
    // Only answers kept in memory are limited, to 32 MiB.
    return _response.size <= kMaxSizeInMemory;
}

HttpResponse HttpReceiver::finish(int status) {
    _response.status = status;
    // The digest is checked before `commit`, so a wrong file never takes its place.
    if (_response.ok() && _digest && _digest->finish() != _expectedMd5) return {.error = "the MD5 digest differs"};
    if (_response.ok() && _file && !_file->commit()) return fail("the file cannot be written");
    return std::move(_response);
}

HttpResponse HttpReceiver::fail(std::string error) const {
    return {.error = std::move(error), .storageFailed = _file && _file->hasFailed()};
}
