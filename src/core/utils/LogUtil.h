#pragma once

#include <string_view>

#include "base/Log.h"

/// Log lines that are written in every build, behind an optional filter: while it is on, only lines that carry its
/// keyword pass. The setting `LogKeyword` switches it on at start.
namespace LogUtil {

/// The `LogKeyword` under which `logBattleTrace` writes.
inline constexpr std::string_view kBattleTraceKeyword = "battle";

/// Start-up hands over the settings `LogKeyword` and `Debug`.
void init(std::string_view logKeyword, bool debug);
void setEnableFilter(bool on);
void setKeyWord(std::string_view word);

void log(std::string_view message, std::string_view keyword = {}, LogLevel level = LL_INFO);
void logError(std::string_view message, std::string_view keyword = {});
void logWarn(std::string_view message, std::string_view keyword = {});
void logInfo(std::string_view message, std::string_view keyword = {});

/// Whether `logBattleTrace` writes; ask before building a costly message.
bool isBattleTraceOn();
void logBattleTrace(std::string_view message);

}  // namespace LogUtil
