/*
 * Passes log lines and caught errors to the current `Logger`, or to stderr when there is none or
 * it has no sink. Levels below warning are dropped before formatting unless a logger is verbose.
 */
#include "base/Log.h"

void logToConsole(LogLevel level, std::string_view text) {
    constexpr std::string_view kNames[] = {"DEBUG", "INFO", "WARN", "ERROR"};
    const std::string line = fmt::format("[{}] {}\n", kNames[level], text);
    std::ignore = std::fwrite(line.data(), 1, line.size(), stderr);
}

void Logger::logEvent(LogLevel level, std::string_view text) const {
    sink ? sink(level, text) : logToConsole(level, text);
}

void logWith(LogLevel level, fmt::string_view format, fmt::format_args args) {
    const Logger* logger = Logger::tryGet();
    if (level < LL_WARN && !(logger && logger->verbose)) return;
    const std::string text = fmt::vformat(format, args);
    logger ? logger->logEvent(level, text) : logToConsole(level, text);
}

void reportError(std::string_view message, const StackTrace& trace) noexcept {
    try {
        const Logger* logger = Logger::tryGet();
        if (logger && logger->errorHandler) return logger->errorHandler(message, trace);
        logError("{}\n{}", message, trace.toString());
    } catch (const std::exception& error) {
        // Goes straight to the console, since the logger's own handler or sink may be what threw.
        logToConsole(LL_ERROR, fmt::format("{} (while reporting: {})", error.what(), message));
    }
}
