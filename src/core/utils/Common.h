#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "base/Geometry.h"
#include "base/Ids.h"

class Node;

/// Amounts and ordinals as texts, and the small text helpers that features share.
namespace Common {

/// 9,999 below the threshold, then in ten-thousands and in hundred-millions with their unit words. Decimals are cut,
/// never rounded up, so a player is not shown more than he has. Where the words are "K" and "M", the same digits are
/// written in thousands and millions: 12.9万 is 129K.
std::string getMoneyUnit(Amount amount, int decimals = 0, Amount threshold = 10000);
/// What the two unit words stand for: 10,000 and 100,000,000, or a thousand and a million.
struct MoneyUnits {
    Amount small = 0, large = 0;
};
MoneyUnits getMoneyUnits();
/// 1,002,003.
std::string getMoneyUnit2(Amount amount);
/// 零 to 十六; empty outside 0 to 16.
std::string getChineseNum(int number);
/// I to X; empty outside 1 to 10.
std::string getRomanNum(int number);
/// Binary digits, least significant first; none for 0 or less.
std::vector<int> converIntToBin(std::int64_t number);
/// One decimal, left out when it is 0; "0" for 0 or less.
std::string toChangeNumberFloat(double number);
/// Cut down to that many decimals: -1.25 with 1 gives -1.3.
double numberToFloatNoRounding(double value, int decimals = 0);

/// Each number takes the first "%d" still in the text, and each text the first "%s".
std::string replaceRegTag(std::string_view text,
                          const std::vector<std::variant<std::int64_t, double, std::string>>& arguments);
/// The characters joined by the separator; "\n" writes a name vertically.
std::string stringInsert(std::string_view text, std::string_view separator);
/// The letters and digits after a path's last dot.
std::optional<std::string> getExt(std::string_view path);
std::string delExt(std::string_view path);

/// For debugging: marks a position in a node with a blue point on a red one.
void showPoint(Node& node, Vec2 position, double size = 10);
/// Throws if the setting `Debug` is on, and else only prints.
void debugError(std::string_view message);

}  // namespace Common
