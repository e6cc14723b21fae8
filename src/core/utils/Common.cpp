/*
 * Turns amounts and ordinals into display texts, and holds small helpers for strings, paths and
 * debugging. Money goes from `getMoneyUnit` to `inUnits`, which cuts the amount in whole numbers
 * and lets the language table's unit word, read by `worthOf`, decide what to divide by. The
 * functions keep no state of their own.
 */
#include "core/utils/Common.h"

#include <cmath>

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Text.h"
#include "core/Config.h"
#include "core/config/Lang.h"
#include "core/utils/UIUtil.h"
#include "core/utils/Utility.h"
#include "platform/engine/Shapes.h"

namespace {

constexpr TextId kTenThousand{7};
constexpr TextId kHundredMillion{8};

/// English has no words for the two units, so a language table may name the nearest that it has in their place.
Amount worthOf(std::string_view word, Amount unit) {
    return word == "K" ? 1000 : word == "M" ? 1'000'000 : unit;
}

/// `amount / unit` cut to the decimals. The cut is made in whole numbers: as reals, 1.15 * 100 is just below 115.
std::string inUnits(Amount amount, Amount unit, const std::string& word, int decimals) {
    Amount step = unit;
    // Each decimal makes the step ten times finer, down to 1: with one decimal, 25,900 is cut in
    // steps of 1,000 to 25,000 and reads 2.5 ten-thousands.
    for (int i = 0; i < decimals && step > 1; ++i) step /= 10;
    const Amount worth = worthOf(word, unit);
    step = std::min(step, worth);  // 25,000 is 2万, but not 20K
    // With "K" as the word, 129,999 loses 999 and is divided by 1,000, which gives 129K.
    return toText(static_cast<double>(amount - floorMod(amount, step)) / static_cast<double>(worth)) + word;
}

}  // namespace

namespace Common {

std::string getMoneyUnit(Amount amount, int decimals, Amount threshold) {
    // Tested before the threshold, so a higher threshold does not hold back the large unit.
    if (amount >= 100'000'000) return inUnits(amount, 100'000'000, lang(kHundredMillion), decimals);
    if (amount >= threshold) return inUnits(amount, 10'000, lang(kTenThousand), decimals);
    const std::string text = toText(amount);
    // The sign comes off first, so that it is not grouped with the digits of an amount such as
    // -123456.
    return amount < 0 ? "-" + UIUtil::wrapStrByLen(text.substr(1), 3) : UIUtil::wrapStrByLen(text, 3);
}

MoneyUnits getMoneyUnits() {
    return {worthOf(lang(kTenThousand), 10'000), worthOf(lang(kHundredMillion), 100'000'000)};
}

std::string getMoneyUnit2(Amount amount) {
    return amount < 1000 ? toText(amount) : UIUtil::wrapStrByLen(toText(amount), 3);
}

std::string getChineseNum(int number) {
    return number <= 16 ? UIUtil::chineseToNumber(number) : "";
}

std::string getRomanNum(int number) {
    constexpr const char* kNumerals[] = {"I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X"};
    return number >= 1 && number <= 10 ? kNumerals[number - 1] : "";
}

std::vector<int> converIntToBin(std::int64_t number) {
    std::vector<int> digits;
    // 6 gives 0, 1, 1.
    for (; number > 0; number /= 2) digits.push_back(number % 2);
    return digits;
}

std::string toChangeNumberFloat(double number) {
    if (number <= 0) return "0";
    // This rounds, unlike the money texts: 2.96 becomes "3.0" and then "3".
    const std::string text = fmt::format("{:.1f}", number);
    return text.ends_with(".0") ? text.substr(0, text.size() - 2) : text;
}

// 1.15 with 2 decimals comes back as it is; the floor alone would make it 1.14, as the product
// falls just below 115.
double numberToFloatNoRounding(double value, int decimals) {
    const double factor = std::pow(10, std::max(decimals, 0));
    // A value that has no more decimals than asked for stays, though its product may fall just short of whole.
    if (std::round(value * factor) / factor == value) return value;
    return std::floor(value * factor) / factor;
}

std::string replaceRegTag(std::string_view text,
                          const std::vector<std::variant<std::int64_t, double, std::string>>& arguments) {
    std::string result(text);
    // Numbers and texts are matched apart, so 5 and then "x" turn "%s: %d" into "x: 5".
    for (const auto& argument : arguments) {
        if (const auto* words = std::get_if<std::string>(&argument))
            result = replaceFirst(result, "%s", *words);
        else if (const auto* whole = std::get_if<std::int64_t>(&argument))
            result = replaceFirst(result, "%d", toText(*whole));
        else
            result = replaceFirst(result, "%d", toText(std::get<double>(argument)));
    }
    return result;
}

std::string stringInsert(std::string_view text, std::string_view separator) {
    return join(utility::StringToTable(text), separator);
}

std::optional<std::string> getExt(std::string_view path) {
    const std::size_t dot = path.rfind('.');
    // A leading dot does not begin an extension, so ".png" gives nothing.
    if (dot == std::string_view::npos || dot == 0) return std::nullopt;
    const std::string_view extension = path.substr(dot + 1);
    // A slash after the last dot fails this test, so "dir.v2/name" has no extension and `delExt`
    // leaves it whole.
    if (extension.empty() || !std::ranges::all_of(extension, isAsciiAlnum)) return std::nullopt;
    return std::string(extension);
}

std::string delExt(std::string_view path) {
    return std::string(getExt(path) ? path.substr(0, path.rfind('.')) : path);
}

void showPoint(Node& node, Vec2 position, double size) {
    const auto mark = make<ShapeNode>();
    // Red goes first at twice the size, so it shows as a ring around the blue.
    mark->drawPoint(position, size * 2, Color::hex(0xff0000));
    mark->drawPoint(position, size, Color::hex(0x0000ff));
    node.addChild(mark);
}

void debugError(std::string_view message) {
    require(!Config::get().Debug, "{}", message);
    fmt::print("debugError:{}\n", message);
}

}  // namespace Common
