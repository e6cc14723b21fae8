#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

// The screens that roll a rune anew. Each side, the present values and the result, is a "ui/runeRollSide.ui".
namespace RuneRolls {

/// How many attributes and skills a recast gives that rune.
int countAttrs(const ItemVo& rune);
int countSkills(const ItemVo& rune);

/// Up to `most` values have a row. Up to `places`, rows without one say that theirs is to be rolled; others hide.
struct Rows {
    int most = 0, places = 0;
};
/// All that a rune has.
inline constexpr Rows kPresentAttrs{3, 0}, kPresentSkills{2, 0};

/// The note follows each value.
void showAttrs(const Widget& side, const AttrValues& attrs, Rows rows, std::string_view note = {});
void showSkills(const Widget& side, const std::vector<int>& skills, Rows rows);

/// Shows in "wt_lucky" how many recasts are left until a rare skill is sure, if any number is, and names the button.
/// The text leads to the list of talents.
void showCounter(const Widget& screen, int count, int maxCount, TextId recast);

}  // namespace RuneRolls
