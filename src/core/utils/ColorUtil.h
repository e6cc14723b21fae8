#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "base/Color.h"

/// The game's named colours, and coloured rich text. `TINT_` holds the deep tones of the quality colours, for a light
/// ground, and `DARK_` the bright ones, for a dark ground.
namespace ColorUtil {

inline constexpr Color BLACK = Color::hex(0x000000);
inline constexpr Color BLUE = Color::hex(0x81cbff);
inline constexpr Color GRAY = Color::hex(0xaaaaaa);
inline constexpr Color GRAY2 = Color::hex(0x767676);
inline constexpr Color GRAY3 = Color::hex(0x2e1f14);
inline constexpr Color GRAY4 = Color::hex(0xaa9e82);
inline constexpr Color GRAY5 = Color::hex(0xebdcbf);
inline constexpr Color GRAY6 = Color::hex(0xb5996c);
inline constexpr Color GREEN = Color::hex(0x139020);
inline constexpr Color GREEN2 = Color::hex(0x67de45);
inline constexpr Color ORANGE = Color::hex(0xf3b23d);
inline constexpr Color PURPLE = Color::hex(0xc081ec);
inline constexpr Color RED = Color::hex(0xdd3225);
inline constexpr Color WHITE = Color::hex(0xffffff);
inline constexpr Color YELLOW = Color::hex(0xf8f993);
inline constexpr Color YELLOW2 = Color::hex(0xf3b23d);

inline constexpr Color TINT_WHITE = Color::hex(0xbfb299);
inline constexpr Color TINT_GREEN = Color::hex(0x139020);
inline constexpr Color TINT_BLUE = Color::hex(0x1d95bc);
inline constexpr Color TINT_PURPLE = Color::hex(0x6f277e);
inline constexpr Color TINT_ORANGE = Color::hex(0xcb7300);
inline constexpr Color TINT_RED = Color::hex(0xcf342b);

inline constexpr Color DARK_WHITE = Color::hex(0xbfb299);
inline constexpr Color DARK_GREEN = Color::hex(0x67de45);
inline constexpr Color DARK_BLUE = Color::hex(0x81cbff);
inline constexpr Color DARK_ORANGE = Color::hex(0xf3b23d);
inline constexpr Color DARK_PURPLE = Color::hex(0xc081ec);
inline constexpr Color DARK_RED = Color::hex(0xdd3225);

// For markup.
inline constexpr std::string_view STR_BLACK = "#000000";
inline constexpr std::string_view STR_BLUE = "#81cbff";
inline constexpr std::string_view STR_GRAY = "#aaaaaa";
inline constexpr std::string_view STR_GRAY2 = "#767676";
inline constexpr std::string_view STR_GREEN = "#67de45";
inline constexpr std::string_view STR_ORANGE = "#f3b23d";
inline constexpr std::string_view STR_PURPLE = "#c081ec";
inline constexpr std::string_view STR_RED = "#dd3225";
inline constexpr std::string_view STR_WHITE = "#ffffff";

inline constexpr std::string_view TINT_STR_WHITE = "#bfb299";
inline constexpr std::string_view TINT_STR_GREEN = "#139020";
inline constexpr std::string_view TINT_STR_BLUE = "#1d95bc";
inline constexpr std::string_view TINT_STR_PURPLE = "#6f277e";
inline constexpr std::string_view TINT_STR_ORANGE = "#cb7300";
inline constexpr std::string_view TINT_STR_RED = "#cf342b";

inline constexpr std::string_view DARK_STR_WHITE = "#bfb299";
inline constexpr std::string_view DARK_STR_GREEN = "#67de45";
inline constexpr std::string_view DARK_STR_BLUE = "#81cbff";
inline constexpr std::string_view DARK_STR_PURPLE = "#c081ec";
inline constexpr std::string_view DARK_STR_ORANGE = "#f3b23d";
inline constexpr std::string_view DARK_STR_RED = "#dd3225";

/// Colours numbered from 1. Any other number gives nothing, so white items (colour 0) keep their label's colour.
template <class Entry, int Count>
struct Palette {
    Entry entries[Count];

    constexpr std::optional<Entry> operator[](long long number) const {
        if (number < 1 || number > Count) return std::nullopt;
        return entries[number - 1];
    }
};

inline constexpr Palette<Color, 7> COLOR_ARR{WHITE, GREEN, BLUE, YELLOW, RED, PURPLE, ORANGE};
inline constexpr Palette<Color, 6> COLOR_ARR2{WHITE, GREEN, BLUE, PURPLE, ORANGE, RED};

// By item colour.
inline constexpr Palette<Color, 5> TINT_COLOR_LIST{TINT_GREEN, TINT_BLUE, TINT_PURPLE, TINT_ORANGE, TINT_RED};
inline constexpr Palette<Color, 5> DARK_COLOR_LIST{DARK_GREEN, DARK_BLUE, DARK_PURPLE, DARK_ORANGE, DARK_RED};
inline constexpr Palette<std::string_view, 5> TINT_STR_COLOR_LIST{TINT_STR_GREEN, TINT_STR_BLUE, TINT_STR_PURPLE,
                                                                  TINT_STR_ORANGE, TINT_STR_RED};
inline constexpr Palette<std::string_view, 5> DARK_STR_COLOR_LIST{DARK_STR_GREEN, DARK_STR_BLUE, DARK_STR_PURPLE,
                                                                  DARK_STR_ORANGE, DARK_STR_RED};

// By skill level.
inline constexpr Palette<Color, 4> TINT_SKILL_NAME_COLOR{TINT_GREEN, TINT_PURPLE, TINT_ORANGE, TINT_RED};
inline constexpr Palette<Color, 4> DARK_SKILL_NAME_COLOR{DARK_GREEN, DARK_PURPLE, DARK_ORANGE, DARK_RED};

/// The first "#rrggbb" in the text, or else its first "r,g,b" in decimal. Throws when it holds neither.
Color parseStr(std::string_view text);

/// The text in font markup of that colour ("#rrggbb").
std::string getColorTxt(std::string_view text, std::string_view color);
// These have tones of their own, which differ from the named colours.
std::string getGreenTxt(std::string_view text);
std::string getBlueTxt(std::string_view text);
std::string getGrayTxt(std::string_view text);
std::string getRedTxt(std::string_view text);
std::string getWhiteTxt(std::string_view text);
std::string getPurpleTxt(std::string_view text);
std::string getOrangeTxt(std::string_view text);
std::string getYellowTxt(std::string_view text);
std::string getNormalGrayTxt(std::string_view text);

}  // namespace ColorUtil
