#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "base/Geometry.h"
#include "core/utils/TimeUtil.h"

/// Free functions on texts, numbers, times and the plane.
namespace utility {

/// "{1}" takes the first argument. A placeholder without one stays.
std::string format(std::string_view pattern, const std::vector<std::string>& arguments);
/// "{name}" takes the value under that name.
std::string format_t(std::string_view pattern, const std::map<std::string, std::string>& values);
/// A random UUID of version 4. It comes from the game's generator, so it is no secret.
std::string gen_uuid();
/// Halves go upward when there are no decimals.
double getRounding(double number, int decimals = 0);
/// Form encoding: a blank becomes "+".
std::string urlEncode(std::string_view text);

struct HoursMinutesSeconds {
    std::int64_t hours = 0;
    int minutes = 0, seconds = 0;
};
HoursMinutesSeconds getTimedesc(Seconds time);
/// 01:02:05; the short form drops the hours.
std::string turnSecondToString(Seconds time, bool isShort = false);
/// 1天, 1小时, 1分 or 1秒.
std::string formatAboutTime(Seconds time);
/// 2025-6-9  8:5:3.
std::string formatStrTime(Timestamp time);
/// The seconds from `time` to a moment of the tables, which are written in UTC+8.
Seconds formatTimeFromConfig(const TimeUtil::DateTime& moment, Timestamp time);

/// The characters of a text; bytes that belong to none are skipped.
std::vector<std::string> StringToTable(std::string_view text);
/// The bytes of the characters that fill a display width, ASCII counting 1 and all else 2. The first character always
/// counts; a negative width takes all.
int GetUTFLenWithCount(std::string_view text, int width);
/// The number of characters.
int GetStringWordNum(std::string_view text);
struct CharacterCounts {
    int characters = 0, digits = 0, letters = 0;
};
CharacterCounts countCharacters(std::string_view text);
std::string GetMaxLenString(std::string_view text, int maxCharacters);
/// The same, with "..." after a text that was cut.
std::string GetMaxLenStrWithDot(std::string_view text, int maxCharacters);
std::string convertCNStrVertical(std::string_view text);
/// Whether the text holds any one of the characters.
bool findStrIsIncludeStr(std::string_view text, std::string_view characters);
/// Keeps ASCII, most alphabets, ideographs and full-width forms; drops symbols, emoji and broken sequences.
std::string filter_spec_chars(std::string_view text);

struct MaskedText {
    std::string text;
    int hits = 0;
};
/// Masks the listed words, of up to 15 characters, with "***"; of several that begin together, the shortest.
MaskedText filterSensitiveWords(std::string_view text, const std::set<std::string>& words);

/// The bearing of `to`, clockwise from up, from 0 to below 360; nothing when the points are equal.
std::optional<double> get_angle_from_2point(Vec2 from, Vec2 to);
/// The unit vector of the axis nearest to a bearing.
Vec2 get_normal(double degrees);
/// The border counts as inside.
bool is_segment_rect_intersect(Vec2 p, Vec2 q, const Rect& rect);

}  // namespace utility
