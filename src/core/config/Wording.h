#pragma once

#include <string>
#include <string_view>

#include <fmt/format.h>

/// Words that the code or a given table fixes in one language, in that of the content. Its optional table "wording"
/// words whole patterns otherwise; without a row the given words stand.
std::string reworded(std::string_view given);
std::string rewordedWith(fmt::string_view pattern, fmt::format_args args);

/// The same with arguments: `worded("{}天{:02}时", days, hours)`.
template <class... Args>
std::string worded(fmt::format_string<Args...> pattern, const Args&... args) {
    return rewordedWith(pattern, fmt::make_format_args(args...));
}
