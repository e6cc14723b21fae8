/*
 * Carries the bytes of one connection in both directions. `receive` cuts the input into frames for
 * the server, whose answers gather in `_output` until `takeOutput` hands them over. Delayed steps
 * have no timer of their own: they run inside `takeOutput`, once the server's clock has reached
 * their time.
 */
#include "standin/Session.h"

#include "base/ContextPause.h"
#include "base/Error.h"
#include "base/Ranges.h"
#include "standin/Server.h"

namespace standin {

const Script& Session::script() const {
    return _server.script();
}

std::int64_t Session::now() const {
    return _server.now();
}

Account& Session::account() const {
    return _server.account(_accountName);
}

// The flag is set first, so the script already sees the session in the game while it sends the
// entry packets.
void Session::enter() {
    _isInGame = true;
    script().enter(*this);
}

void Session::sendBytes(std::string_view bytes) {
    if (_open) _output += bytes;
}

void Session::later(double seconds, std::function<void(Session&)> step) {
    _laterSteps.push_back({_server.clock().now() + seconds, std::move(step)});
}

std::string Session::takeOutput() {
    const auto isDue = [now = _server.clock().now()](const LaterStep& step) { return step.time <= now; };
    for (const LaterStep& step : filtered(_laterSteps, isDue)) {
        // A step may close the link, and the steps after it must then not run.
        if (!_open) break;
        guard([&] {
            const ContextPause alone;
            step.run(*this);
        });
    }
    std::erase_if(_laterSteps, isDue);
    return std::exchange(_output, {});
}

// Bytes may end in the middle of a frame; the rest waits for the next call. `_open` is tested
// before each frame, so a handler that closes the link also stops the frames behind it.
void Session::receive(std::string_view bytes) {
    _frames.append(bytes);
    while (const auto body = _open ? _frames.next() : std::nullopt) guard([&] { _server.handle(*this, *body); });
    if (_frames.isBroken()) close();
}

}  // namespace standin
