/*
 * Throws formatted errors, records where they arose and passes caught ones to the logger. A trace
 * is kept as bare addresses and resolved to names and lines only in `toString`.
 */
#include "base/Error.h"

#include <boost/stacktrace.hpp>

#include "base/Log.h"

namespace {
constexpr std::size_t kMaxFrames = 48;
}

StackTrace StackTrace::here() {
    StackTrace trace;
    for (const auto& frame : boost::stacktrace::stacktrace(0, kMaxFrames)) trace._frames.push_back(frame.address());
    return trace;
}

std::string StackTrace::toString() const {
    std::string text = "stack traceback:";
    for (const void* address : _frames) {
        // A return address may already belong to the next line.
        const boost::stacktrace::frame frame(static_cast<const char*>(address) - 1);
        const std::string file = frame.source_file();
        // Keeps frames with a known source outside `/usr/`, and leaves out the error code itself.
        const bool ours = !file.empty() && !file.starts_with("/usr/") && file.find("base/Error.") == std::string::npos;
        if (!ours) continue;
        const std::string name = frame.name();
        // Shortens the path to its file name and cuts the function at its arguments:
        // `Client::start()` becomes `Client::start`.
        text += fmt::format("\n\t{}:{}: {}", file.substr(file.find_last_of('/') + 1), frame.source_line(),
                            name.substr(0, name.find_first_of("(<")));
    }
    return text;
}

void failWith(fmt::string_view format, fmt::format_args args) {
    throw Error(fmt::vformat(format, args));
}

// Call it only inside a handler, since a bare `throw` with no current exception terminates.
// `Error` is caught before its base class to keep the trace from the point of the throw; the
// others get one taken here.
void reportCurrentException() noexcept {
    try {
        throw;
    } catch (const Error& error) {
        reportError(error.what(), error.trace());
    } catch (const std::exception& error) {
        reportError(error.what(), StackTrace::here());
    } catch (...) {
        reportError("unknown exception", StackTrace::here());
    }
}
