/*
 * Offers the public lists as tabs that share a single page. Changing tab therefore does not swap
 * pages: the open page is told which list to request. The page is opened through the base class
 * only when it is not open yet.
 */
#include "package/video/view/VideoView.h"

#include "core/mvc/ViewKit.h"
#include "package/video/view/VideoSubView.h"

namespace {

constexpr TextId kTitle{17607};

struct HallTab {
    VideoIndex list;
    TextId name;
};
// The order is that of the tabs, and `setPageVisible` finds the list by position, so both follow
// from this one table.
constexpr HallTab kTabs[]{
    {VideoIndex::NewHero, TextId{17608}},     {VideoIndex::WeekHot, TextId{17609}},
    {VideoIndex::Arena, TextId{17610}},       {VideoIndex::Champion, TextId{17611}},
    {VideoIndex::Compare, TextId{17612}},     {VideoIndex::GuildWar, TextId{17613}},
    {VideoIndex::ArenaLadder, TextId{17614}}, {VideoIndex::UncommonStep, TextId{17615}},
};

}  // namespace

void VideoView::active(const TabArgs<>& args) {
    DialogTabViewMaster::active(args);
    setTabPgvTouchEnable(true);
}

std::vector<VideoView::Tab> VideoView::getTabList() {
    return mapped(kTabs, [](const HallTab& tab) {
        return Tab{.pageName = UI::VideoSubView, .tabIndex = tab.list, .tabName = lang(tab.name)};
    });
}

void VideoView::setPageVisible(int position, bool visible) {
    // The page of the tab that is left stays for the next one.
    if (!visible) return;
    if (!Game().UI.getIsOpenUI(UI::VideoSubView)) DialogTabViewMaster::setPageVisible(position, true);
    // Positions start at 1: the third tab reads index 2, the arena.
    if (const auto page = Game().UI.getOpenUI(UI::VideoSubView)) page->setTabIndex(at(kTabs, position - 1).list);
}

// Called with the tab's name at each choice of a tab; ignoring it keeps the hall's own title.
void VideoView::setTitle(std::string_view /*tabName*/) {
    DialogTabViewMaster::setTitle(lang(kTitle));
}
