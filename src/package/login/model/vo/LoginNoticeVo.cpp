/*
 * Turns notice records of the web service into values and decides by the server's opening day
 * whether a notice is due. Picture paragraphs are cut apart by plain text search, not by a markup
 * parser.
 */
#include "package/login/model/vo/LoginNoticeVo.h"

#include "base/Ranges.h"
#include "core/utils/TimeUtil.h"
#include "package/web/LooseJson.h"

namespace {

/// From the first `quote` after `name` up to the last `ending`.
std::string quotedValue(std::string_view tag, std::string_view name, char quote, std::string_view ending) {
    // A missing name moves the start to the end of the tag, so no quote is found and the result is
    // empty.
    const std::size_t open = tag.find(quote, std::min(tag.find(name), tag.size()));
    const std::size_t close = tag.rfind(ending);
    if (open == tag.npos || close == tag.npos || close <= open) return {};
    return std::string(tag.substr(open + 1, close - open - 1));
}

}  // namespace

std::optional<LoginNoticePicture> LoginNoticePicture::parse(std::string_view paragraph) {
    if (paragraph.find("<img src") == paragraph.npos) return std::nullopt;
    // From <img src="a.png" value='x'> this takes a.png and x. The link ends at the last quote
    // that is directly followed by the closing bracket.
    return LoginNoticePicture{quotedValue(paragraph, "src", '"', "\""), quotedValue(paragraph, "value", '\'', "'>")};
}

LoginNoticeVo LoginNoticeVo::fromWeb(const Json& record) {
    // Null and 0 differ: null shows the notice even before the server opens, 0 shows it from the
    // opening on.
    const Json& days = record["open_srv_day_after"];
    return {looseText(record["tag"]), looseText(record["title"]), mapped(looseList(record["content"]), &looseText),
            looseText(record["titleImg"]), days.isNull() ? std::nullopt : std::optional(looseInt(days))};
}

bool LoginNoticeVo::getIsShow(Timestamp openTime, Timestamp now) const {
    if (!open_srv_day_after) return true;
    if (now < openTime) return false;
    // Rounded, because a day on which the clocks change is an hour longer or shorter.
    const double days =
        static_cast<double>(TimeUtil::getZeroTime(now) - TimeUtil::getZeroTime(openTime)) / TimeUtil::kDay;
    // A server that opened yesterday at 23:00 counts as one day old at 01:00 today, so a notice
    // with the value 1 is shown.
    return *open_srv_day_after <= std::round(days);
}
