/*
 * Puts the weekly fish's prizes into cells, for the page and for its prize list alike, and picks
 * the pictures of the big award.
 */
#include "package/activity/lottery/view/LuckyFishPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/props/view/PropItem.h"

namespace {

/// By the prize's type, from 1.
constexpr const char* kMarks[] = {"activity_blessing_altar_z3.png", "activity_blessing_altar_z2.png"};
/// The pictures of each `showType`, from 1.
constexpr int kPictureSets[] = {2, 3, 1, 7, 4, 6, 5};

}  // namespace

void showFishPrizes(const std::vector<Ref<Widget>>& cells, const std::vector<WeekDivinePrize>& prizes) {
    for (std::size_t i = 0; i < std::min(cells.size(), prizes.size()); ++i) {
        const WeekDivinePrize& prize = prizes[i];
        PropItem::createItem(cells[i]->find("wt_icon"), ItemCount{prize.tid, prize.num}, {.scale = 0.9});
        // Types count from 1 and the array from 0, so type 2 takes kMarks[1]. Any other type than
        // 1 or 2 gives null and hides the mark.
        const char* const* mark = tryAt(kMarks, prize.type - 1);
        cells[i]->find("img_mark")->setVisible(mark != nullptr);
        if (mark) cells[i]->find("img_mark")->setPicture(*mark);
    }
}

void ActivityLuckyFishWeekBigAwardView::active(const WeekBigAwardArgs& args) {
    // Here tid carries the showType: 4 leads to index 3 and set 7, so the names end in "title7"
    // and "number7". A value outside the table falls back to set 1.
    const int* set = tryAt(kPictureSets, args.tid - 1);
    for (const char* part : {"title", "number"})
        find(fmt::format("img_{}", part))
            ->setPicture(
                PathUtil::getPngPath(fmt::format("activity_luckyFishWeek_bigAward_{}{}", part, set ? *set : 1)));
}
