/*
 * Shows the bag's stones under job tabs, filtered by the tab that is chosen. open stores the
 * content first and leaves the drawing to the tab callback, which sets _tab and redraws from the
 * top; refresh swaps only the stones and keeps tab and scroll place. Both end in redraw, which
 * hands each stone that the tab admits to fill.
 */
#include "package/hero/stone/view/StoneList.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/common/TabStrip.h"
#include "package/hero/stone/StoneJobs.h"
#include "package/hero/stone/view/StoneRows.h"
#include "package/props/view/PropItem.h"

StoneList::StoneList(const Ref<Widget>& root)
    : ViewPart(root), _tabs(TabStrip::create(find<List>("pgv_tab"))), _list(find<List>("pgv_stones")) {}

void StoneList::open(JOB job, StoneListContent content) {
    _content = std::move(content);
    const StoneJobTab* own = findBy(kStoneJobTabs, &StoneJobTab::job, job);
    // Titles follow the order of kStoneJobTabs, so a tab's number is also its index there: a job
    // found in the third entry starts at tab 2.
    _tabs->show({.titles = mapped(kStoneJobTabs, [](const StoneJobTab& tab) { return lang(tab.title); }),
                 .start = own ? static_cast<int>(own - kStoneJobTabs) : 0,
                 .onChosen = whileAlive([this](int tab) {
                     _tab = tab;
                     redraw(ScrollPosition::Reset);
                 })});
}

void StoneList::refresh(FushiList stones) {
    _content.stones = std::move(stones);
    redraw(ScrollPosition::Keep);
}

std::vector<int> StoneList::getBestTypes(const ItemVo& stone) const {
    return getOr(_content.stones.bestTypes, stone.getID());
}

void StoneList::redraw(qx::ScrollPosition position) {
    const auto isListed = [this](const Ref<ItemVo>& stone) { return kStoneJobTabs[_tab].admits(*stone); };
    setItemsOrNotice(
        *_list, filtered(_content.stones.stones, isListed),
        [this](Widget& row, const Ref<ItemVo>& stone) { fill(row, stone); }, {}, position);
}

void StoneList::fill(Widget& row, const Ref<ItemVo>& stone) const {
    PropItem::createItem(row.find("wt_item"), stone, {.isShowTips = false, .fit = true});
    showStoneName(*row.find<Label>("lab_name"), *stone);
    row.find("img_hight")->setVisible(isOutstanding(*stone, _content.stones.bestTypes));
    if (_content.onFill) _content.onFill(row, *stone);
    // The handler holds its own copies of onTap and the stone, so it does not reach back into
    // _content, which refresh may have changed.
    row.setClickHandler(detached([onTap = _content.onTap, stone] { onTap(stone); }));
}
