/*
 * Encodes web forms and passes requests to a back end, whose news `poll` hands to the callbacks
 * kept under each request's id.
 */
#include "platform/net/Http.h"

#include "base/Error.h"

std::string urlEncode(std::string_view text) {
    std::string encoded;
    for (const unsigned char byte : text) {
        // Above 0x7F `isalnum` depends on the locale, so those bytes are always escaped: "é" in
        // UTF-8 gives %C3%A9.
        if ((byte < 0x80 && std::isalnum(byte)) || std::string_view("-_.~").find(byte) != text.npos)
            encoded += static_cast<char>(byte);
        else
            encoded += fmt::format("%{:02X}", byte);
    }
    return encoded;
}

std::string formEncode(const FormFields& fields) {
    std::string form;
    for (const auto& [name, value] : fields)
        form += fmt::format("{}{}={}", form.empty() ? "" : "&", urlEncode(name), urlEncode(value));
    return form;
}

int HttpClient::send(HttpRequest request, Done done, Progress progress) {
    if (!_backend) _backend = makeCurlBackend();
    _backend->start(++_lastId, std::move(request));
    // Stored only after `start` returns, so a request that throws there leaves nothing pending.
    _pending[_lastId] = {std::move(done), std::move(progress)};
    return _lastId;
}

void HttpClient::cancel(int id) {
    if (const auto pending = _pending.extract(id)) _backend->cancel(id);
}

void HttpClient::poll() {
    if (isIdle()) return;
    HttpBackend::News news;
    guard([&] { news = _backend->poll(); });
    for (const auto& step : news.progress)
        if (const auto found = _pending.find(step.first); found != _pending.end())
            guard([&] { found->second.progress(step.second); });
    // Taken out before the call, so the callback finds its own request gone and cannot run twice.
    for (const auto& answer : news.finished)
        if (const auto pending = _pending.extract(answer.first)) guard([&] { pending.mapped().done(answer.second); });
}
