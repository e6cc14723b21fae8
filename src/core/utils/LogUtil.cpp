/*
 * Passes messages to the logger, or to the console while there is none, through one shared keyword
 * filter. `init` turns the filter on when it is given a keyword, and the helpers for each level
 * all end in `log`.
 */
#include "core/utils/LogUtil.h"

namespace {

struct LogFilter : LazyService<LogFilter> {
    bool on = false;
    std::string keyword;
    bool battleTrace = false;
};

}  // namespace

void LogUtil::init(std::string_view logKeyword, bool debug) {
    // Set before the early return, so each call decides it anew.
    LogFilter::get().battleTrace = debug && logKeyword == kBattleTraceKeyword;
    if (logKeyword.empty()) return;
    setEnableFilter(true);
    setKeyWord(logKeyword);
}

void LogUtil::setEnableFilter(bool on) {
    LogFilter::get().on = on;
}

void LogUtil::setKeyWord(std::string_view word) {
    LogFilter::get().keyword = word;
}

void LogUtil::log(std::string_view message, std::string_view keyword, LogLevel level) {
    const LogFilter* filter = LogFilter::tryGet();
    // With the filter on, the level plays no part: even an error is dropped if it has no keyword
    // or another one.
    if (filter && filter->on && (keyword.empty() || keyword != filter->keyword)) return;
    const Logger* logger = Logger::tryGet();
    logger ? logger->logEvent(level, message) : logToConsole(level, message);
}

void LogUtil::logError(std::string_view message, std::string_view keyword) {
    log(message, keyword, LL_ERROR);
}

void LogUtil::logWarn(std::string_view message, std::string_view keyword) {
    log(message, keyword, LL_WARN);
}

void LogUtil::logInfo(std::string_view message, std::string_view keyword) {
    log(message, keyword, LL_INFO);
}

bool LogUtil::isBattleTraceOn() {
    return LogFilter::get().battleTrace;
}

void LogUtil::logBattleTrace(std::string_view message) {
    // The keyword is the one `init` required, so the filter it set lets these lines through.
    if (isBattleTraceOn()) logError(fmt::format("[battle] {}", message), kBattleTraceKeyword);
}
