/*
 * Sets up the hall as a screen of three tabs with a title, a background and a help button. Changes
 * to the beauties or to the energy refresh the red dots, and of the tabs just the player's own
 * beauties have one.
 */
#include "package/beauty/view/BeautyView.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/common/HelpButton.h"

namespace {

constexpr TextId kOwnTab{606104}, kBookTab{606105}, kAttrTab{606106}, kHelp{606107};

/// A count shows the red dot, and only a flag hides it.
TabRed hasNews() {
    return BeautyController::get().getModel().hasBeautyRedPt() ? TabRed(1) : TabRed(false);
}

}  // namespace

void BeautyView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
}

void BeautyView::addAllGlobalEventHandler() {
    addGlobalEventHandlers([this] { showRed(); }, Event::BEAUTY_INFO_UPDATE, Event::BEAUTY_ENERGY_INFO_UPDATE);
}

void BeautyView::setUp() {
    setPanelBg(PathUtil::getJpgPath("beauty/beauty_bg_1001"));
    // Takes the close button's height, so that the two stay level.
    find("btn_help")->setPositionY(_closeButton->getPositionY());
}

std::string BeautyView::getTitle() const {
    return "beauty_title.png";
}

std::vector<BeautyView::Tab> BeautyView::getTabList() {
    // The check goes in as a function, not as a result, so that showRed() can get a fresh answer.
    return {{.pageName = UI::BeautyListView, .tabName = lang(kOwnTab), .showRed = detached(&hasNews)},
            {.pageName = UI::BeautyBookView, .tabName = lang(kBookTab)},
            {.pageName = UI::BeautyAttrView, .tabName = lang(kAttrTab)}};
}
