/*
 * Places a strip of tabs between the bars and keeps no more than one page open for it. The strip
 * reports a chosen index, and its callback closes the held page before opening the next. Which
 * tabs show is worked out when the view becomes active.
 */
#include "package/forge/view/ForgeView.h"

#include "core/mvc/ViewKit.h"
#include "package/global/KingData.h"
#include "package/viewmaster/FrameGeometry.h"

namespace {

struct ForgeTab {
    UIName page;
    /// The player level that shows it.
    int level = 0;
};

constexpr ForgeTab kTabs[] = {{UI::ForgeEquipView},
                              {UI::ForgeRuneView},
                              {UI::ForgeTreasureView, 105},
                              {UI::ForgeStoneView, 135},
                              {UI::ForgeGemView, 163}};

/// The faces of the tabs after the first: within the row, and at its end.
struct TabFaces {
    std::string_view idle, chosen;
};
constexpr TabFaces kInnerFaces{"common_2025.png", "common_2028.png"}, kEndFaces{"common_2026.png", "common_2027.png"};

constexpr double kTabsHeight = 84;

// The tab enum counts from 1, the strip and kTabs from 0: tab 1 is row 0. The callback in active
// adds the 1 back.
int toIndex(ForgeTabIndex tab) {
    return static_cast<int>(tab) - 1;
}

}  // namespace

void ForgeView::setUp() {
    const Rect area = FrameGeometry::betweenBars();
    FrameGeometry::cover(*find("wt_tabs"), {area.x, area.top() - kTabsHeight, area.width, kTabsHeight});
}

Rect ForgeView::getPageArea() const {
    return FrameGeometry::betweenBars(kTabsHeight);
}

void ForgeView::active(const ForgeViewArgs& args) {
    _tabs->show({.start = toIndex(args.tab),
                 .onChosen = whileAlive([this](int index) { openPage(static_cast<ForgeTabIndex>(index + 1)); })});
    showOpenTabs();
}

void ForgeView::selectTabIndex(ForgeTabIndex tab) {
    _tabs->choose(toIndex(tab));
}

void ForgeView::openPage(ForgeTabIndex tab) {
    closePage();
    _page = Game().UI.openUI(kTabs[toIndex(tab)].page, refOf(*this));
}

void ForgeView::closePage() {
    // Emptied before the close, so a repeated call finds null. A page that has already closed
    // itself is skipped.
    if (const Ref<BaseView> page = std::exchange(_page, nullptr); page && page->isShow()) page->close();
}

void ForgeView::showOpenTabs() {
    const int level = KingData::get().getLevel();
    const auto isOpen = [level](const ForgeTab& tab) { return level >= tab.level; };
    // The count gives the last open index only because the levels in kTabs never fall: at level
    // 140 four rows pass, so it is 3. A new row must keep that order.
    const int last = static_cast<int>(std::ranges::count_if(kTabs, isOpen)) - 1;
    for (int index = 0; index < _tabs->getCount(); ++index) {
        const Ref<Widget> tab = _tabs->getTab(index);
        tab->setVisible(index <= last);
        if (index == 0) continue;
        const bool isLast = index == last;
        const TabFaces& faces = isLast ? kEndFaces : kInnerFaces;
        const Ref<Widget> idle = tab->find("btn_up"), chosen = tab->find("btn_down");
        idle->setPicture(faces.idle);
        chosen->setPicture(faces.chosen);
        // Set both ways, so a tab that is no longer the last one loses its flip.
        for (const Ref<Widget>& face : {idle, chosen}) face->setFlippedX(isLast);
    }
    find("wt_tabRow")->restack();
}
