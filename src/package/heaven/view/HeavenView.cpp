/*
 * Shows the list of heaven chapters with the ways to the rank, prayer, shop and library screens.
 * active draws the tries, the chapters and the prayer dot, and runs again when the server data
 * arrives; smaller events redraw only their own part. Each cell opens its chapter's map, and its
 * award button the star awards, both through openOnTap, which turns a closed chapter into a tip.
 * On the first drawing the list also scrolls to its last chapter.
 */
#include "package/heaven/view/HeavenView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/HelpButton.h"
#include "package/common/TriesRow.h"
#include "package/equip/EquipScreens.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenVo.h"
#include "package/heaven/view/HeavenParts.h"
#include "package/tips/TipsController.h"

namespace {

// Chapters beyond this number use the pictures again from the first.
constexpr int kPictures = 12;
constexpr double kScrollDelay = 0.4, kScrollSeconds = 0.3;

HeavenModel& model() {
    return HeavenController::get().getModel();
}

/// A closed chapter says why it is.
template <class Screen>
void openOnTap(Widget& widget, Screen screen, const Ref<HeavenVo>& chapter) {
    // The handler keeps the chapter object and asks it at the tap, not when the cell was filled.
    // The screen gets only the chapter's number.
    widget.setClickHandler(detached([screen, chapter] {
        if (!chapter->getIsOpen()) return TipsController::get().showTips(chapter->getLockTips());
        Game().UI.openUI(screen, {chapter->getChapter()});
    }));
}

void fillChapter(Widget& cell, const Ref<HeavenVo>& chapter) {
    const int number = chapter->getChapter();
    const bool isOpen = chapter->getIsOpen();
    const auto picture = cell.find("img_chapter");
    // Taking 1 off first keeps the result within 1 to 12: chapter 12 gives 12, chapter 13 gives 1.
    // A plain remainder would give 0 for chapter 12.
    picture->setPicture(fmt::format("png/heaven/heaven_chapter_{}.png", (number - 1) % kPictures + 1));
    picture->setGray(!isOpen);
    cell.find<Label>("lab_name")->setText(HeavenParts::getChapterName(number));
    cell.find("img_titleBg")->setVisible(isOpen);
    cell.find("img_lock")->setVisible(!isOpen);
    cell.find("img_perfect")->setVisible(chapter->getHasPerfectPass());
    // The first chapter has none before it to be linked to.
    for (const Ref<Widget>& link : cell.findNumbered("img_link")) link->setVisible(number > 1);
    openOnTap(cell, UI::HeavenDuplistView, chapter);

    const auto award = cell.find("btn_award");
    award->setVisible(isOpen);
    // The button has its own handler, apart from the cell's, and leads to the awards instead of
    // the map.
    openOnTap(*award, UI::HeavenStarawardView, chapter);
    UIUtil::setRedDocVisible(award, chapter->getAwardCanGet());
}

}  // namespace

void HeavenView::bindAllEvents() {
    onClick("btn_add", [] { HeavenController::get().reqBuy(); });
    onClick("btn_rank", [] { Game().UI.openUI(UI::HeavenRankView); });
    onClick("btn_pray", [] { HeavenController::get().openPrayView(); });
    onClick("btn_shop", [] { HeavenController::get().openShopView(); });
    onClick("btn_library", [] { Game().UI.openUI(UI::HolyEquipLibraryView); });
    bindHelpButton(find("btn_help"), HeavenParts::kHelp);
}

void HeavenView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HeavenCountChange, &HeavenView::showCount);
    // Draws the whole screen again, as on opening, but without a second scroll.
    addGlobalEventHandler(Event::HeavenServerDataInit, &HeavenView::active);
    addGlobalEventHandler(Event::HeavenPrayRedDotUpdate, &HeavenView::showPrayDot);
    // The cells are filled again for their red dots; the list of chapters itself is not read anew.
    addGlobalEventHandler(Event::HeavenAwardChange, [this] { _chapters->refreshItems(); });
}

std::string HeavenView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_85_new");
}

void HeavenView::active() {
    showCount();
    showChapters();
    showPrayDot();
}

void HeavenView::showCount() {
    showTries(*find("wt_tries"), model().getCount(), HeavenDefine::MAX_NUM, model().getBuyCount());
}

void HeavenView::showPrayDot() {
    // Read from the model each time, so the dot can go out as well as come on.
    UIUtil::setRedDocVisible(find("btn_pray"), model().hasPrayRedDot());
}

void HeavenView::showChapters() {
    _chapters->setItems(model().getShowChapterList(), &fillChapter);
    // std::exchange returns the old value and sets the flag, so only the first call finds false
    // and starts the scroll. Later redraws leave the list where the player has moved it.
    if (!std::exchange(_hasScrolled, true)) delayCallback(kScrollDelay, &HeavenView::scrollToLast);
}

void HeavenView::scrollToLast() {
    // Items count from 0, so the last of 8 is item 7.
    _chapters->scrollToItem(_chapters->getItemCount() - 1, kScrollSeconds);
}
