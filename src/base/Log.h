#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Context.h"
#include "base/Error.h"

enum LogLevel { LL_DEBUG, LL_INFO, LL_WARN, LL_ERROR };

/// Where log lines and caught errors go. Without one (on a worker thread, say) both go to the console.
class Logger : public Service<Logger> {
public:
    void logEvent(LogLevel level, std::string_view text) const;

    /// Replaces the console.
    std::function<void(LogLevel, std::string_view)> sink;
    /// Hears what `guard` catches, in place of an error line.
    std::function<void(std::string_view message, const StackTrace&)> errorHandler;
    /// Whether `logInfo` and `logDebug` write.
    bool verbose = false;
};

void logToConsole(LogLevel level, std::string_view text);
void logWith(LogLevel level, fmt::string_view format, fmt::format_args args);
void reportError(std::string_view message, const StackTrace& trace) noexcept;

template <class... Args>
void logError(fmt::format_string<Args...> format, Args&&... args) {
    logWith(LL_ERROR, format, fmt::make_format_args(args...));
}
template <class... Args>
void logWarn(fmt::format_string<Args...> format, Args&&... args) {
    logWith(LL_WARN, format, fmt::make_format_args(args...));
}
template <class... Args>
void logInfo(fmt::format_string<Args...> format, Args&&... args) {
    logWith(LL_INFO, format, fmt::make_format_args(args...));
}
template <class... Args>
void logDebug(fmt::format_string<Args...> format, Args&&... args) {
    logWith(LL_DEBUG, format, fmt::make_format_args(args...));
}
