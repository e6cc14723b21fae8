#pragma once

#include "platform/device/DraftFile.h"
#include "platform/device/Md5.h"
#include "platform/net/Http.h"

/// For back ends: takes an answer's bytes into memory or into the file that the request names.
class HttpReceiver {
public:
    explicit HttpReceiver(const HttpRequest& request);

    /// False when the transfer should stop.
    bool write(std::string_view bytes);
    /// For an answer that came whole.
    HttpResponse finish(int status);
    /// For one that did not.
    HttpResponse fail(std::string error) const;

private:
    HttpResponse _response;
    std::optional<DraftFile> _file;
    std::string _expectedMd5;
    std::optional<Md5Digest> _digest;
};
