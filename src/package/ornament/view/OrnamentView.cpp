/*
 * Builds the tabs of the ornament dialog, each pairing a page with its index and caption, and
 * keeps the red dot of the title tab up to date. The dot's state comes from a callback that asks
 * the model, so the event only has to name the tab.
 */
#include "package/ornament/view/OrnamentView.h"

#include "core/mvc/ViewKit.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/model/OrnamentModel.h"

namespace {
constexpr TextId kHeads{12320}, kNewHeads{618008}, kFrames{12321}, kFigures{12322}, kTitles{12323};
}

std::vector<OrnamentView::Tab> OrnamentView::getTabList() {
    return {{.pageName = UI::PlayerChangeHeadView, .tabIndex = OrnamentTab::Head, .tabName = lang(kHeads)},
            {.pageName = UI::PlayerChangeNewHeadView, .tabIndex = OrnamentTab::NewHead, .tabName = lang(kNewHeads)},
            {.pageName = UI::PlayerHeadFrameView, .tabIndex = OrnamentTab::HeadFrame, .tabName = lang(kFrames)},
            {.pageName = UI::PlayerChangeChancesView, .tabIndex = OrnamentTab::Figure, .tabName = lang(kFigures)},
            {.pageName = UI::PlayerTitleView,
             .tabIndex = OrnamentTab::Title,
             .tabName = lang(kTitles),
             .showRed = detached([] { return TabRed(OrnamentController::get().getModel().getHasTitleCanActive()); })}};
}

// Only the title tab supplies a `showRed` callback, so it alone is refreshed.
void OrnamentView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateTitleCanActive, [this] { showRed(OrnamentTab::Title); });
}
