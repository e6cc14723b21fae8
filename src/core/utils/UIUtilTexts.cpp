/*
 * Builds the strings that screens show: text in alignment markup, shortened or grouped numbers,
 * and Chinese numerals. Each function works from its arguments alone and keeps no state; wording
 * that may differ by language goes through the `worded`, `reworded` and `lang` helpers.
 */
#include "base/Text.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "core/utils/UIUtil.h"

namespace {

constexpr TextId kTenThousandSuffix{8101};

std::string aligned(std::string_view text, std::string_view side) {
    // The text goes in unescaped, so markup inside it stays markup.
    return fmt::format("<font align='{}'>{}</font>", side, text);
}

}  // namespace

std::string UIUtil::setRichTextCenter(std::string_view text) {
    return aligned(text, "center");
}

std::string UIUtil::setRichTextLeft(std::string_view text) {
    return aligned(text, "left");
}

std::string UIUtil::setRichTextRight(std::string_view text) {
    return aligned(text, "right");
}

std::string UIUtil::toChangeNumber(Amount number) {
    if (number <= 10'000) return toText(number);
    // Whole-number division cuts instead of rounding: 12,999 leaves 2,999 and so the digit 2,
    // giving 1.2万. A digit of 0 is left out, so 20,500 gives 2万.
    const Amount thousands = number % 10'000 / 1000;
    if (thousands > 0 && number <= 1'000'000) return worded("{}.{}万", number / 10'000, thousands);
    return worded("{}万", number / 10'000);
}

std::string UIUtil::toChangeNumberFloat(Amount number) {
    if (number <= 10'000) return toText(number);
    // Rounding may carry, and a zero decimal stays: 19,960 gives 2.0 before the suffix.
    return fmt::format("{:.1f}{}", static_cast<double>(number) / 10'000, lang(kTenThousandSuffix));
}

std::string UIUtil::splitNumByKilo(Amount number) {
    // The padding keeps inner zeros: 5007 becomes 5,007 and not 5,7.
    return number < 1000 ? toText(number) : fmt::format("{},{:03}", number / 1000, number % 1000);
}

std::string UIUtil::wrapStrByLen(std::string_view text, int length, std::string_view separator) {
    std::string result(text);
    if (length < 1) return result;
    // Working from the end keeps the remaining cut positions valid after each insertion. For
    // "1234567" and length 3 the cuts are at 4 and 1, giving 1,234,567; stopping above 0 avoids a
    // leading separator.
    for (auto cut = std::ssize(text) - length; cut > 0; cut -= length) result.insert(cut, separator);
    return result;
}

std::string UIUtil::chineseToNumber(int number) {
    constexpr const char* kDigits[] = {"", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
    if (number < 0 || number > 40) return "";
    if (number == 0) return reworded("零");
    const int tens = number / 10;
    // A single ten has no digit before it and a zero unit is an empty string: 15 gives 十五, 20
    // gives 二十.
    return reworded(fmt::format("{}{}{}", tens > 1 ? kDigits[tens] : "", tens > 0 ? "十" : "", kDigits[number % 10]));
}

std::string UIUtil::chineseToNumber2(int number) {
    constexpr const char* kNumerals[] = {"壹", "贰", "叁", "肆", "伍", "陆", "柒", "捌", "玖", "拾"};
    return number >= 1 && number <= 10 ? kNumerals[number - 1] : "";
}
