#pragma once

#include <string>
#include <vector>

#include "core/config/Lang.h"

/// Form texts as the web services expect them.
namespace Url {

/// Values are texts or numbers.
using Params = std::vector<std::pair<std::string, LangArg>>;

std::string urlEncode(std::string_view text);
std::string urlDecode(std::string_view text);
std::string makeData(const Params& params);
std::string makeURL(std::string_view base, const Params& params);
/// The pairs of a form text, up to any "?".
std::map<std::string, std::string> parseURL(std::string_view text);

}  // namespace Url
