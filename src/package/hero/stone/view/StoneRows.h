#pragma once

#include "package/common/TipCard.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/model/vo/ItemVo.h"

// How every screen shows a magic stone's name and attributes, and the bonuses of the array.

/// The item that stands for a stone of any kind.
inline constexpr int kAnyStone = 906901;

/// With the level, once it has one.
std::string getStoneName(const ItemVo& stone);
/// In the colour of its quality, for a dark ground.
void showStoneName(Label& label, const ItemVo& stone);

/// What a stone's attribute is remarkable for.
enum class StoneAttrTag { None, BestOfAll, TopOfRange };

struct StoneAttrLine {
    int type = 0;
    Amount value = 0;
    /// A quality.
    int color = 0;
    bool isFixed = false;
    StoneAttrTag tag = StoneAttrTag::None;
    /// In place of the attribute's name and value, where it is still to be rolled.
    std::string placeholder;
};
using StoneAttrLines = std::vector<StoneAttrLine>;

StoneAttrLines getFixedLines(const ItemVo& stone);
/// `bestTypes` are the attributes of which this stone holds the best value.
StoneAttrLines getRolledLines(const ItemVo& stone, const std::vector<int>& bestTypes);
/// Fills a row of "ui/stoneAttr.ui".
void showStoneAttr(Widget& row, const StoneAttrLine& line);

/// Whether a list marks the stone: it holds a best value, or one at the top of its range.
bool isOutstanding(const ItemVo& stone, const std::map<ItemId, std::vector<int>>& bestTypes);

struct ArrayBonuses {
    /// The sum of the hero's stone levels.
    int levelSum = 0;
    /// None without a hero.
    JOB job{};
    /// The card of a stone in the bag shows titles and attributes as if nothing were reached.
    bool isInBag = false;
};
/// Adds a title and a line for each bonus to a card with the templates of "ui/stoneBonuses.ui".
void addArrayBonuses(TipCard& card, const ArrayBonuses& bonuses);
