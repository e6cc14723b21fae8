/*
 * Runs an award screen with a free and a paid tab, while a subclass supplies progress, tiers,
 * states and the requests. `active` reads the tiers of both tabs into `_tiers` and hands the tab
 * strip its callbacks; a chosen tab goes through `choose` to `showTiers`, which fills the list
 * from that store. `refresh` reads only the shown tab again and keeps the scroll position. The
 * order of rows is thus as last read, but each row asks for its state when it is filled.
 */
#include "package/common/CourseView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/GoalRow.h"
#include "package/common/HelpButton.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

// The position here is the tab's index in the strip, so it must agree with `indexOf`.
constexpr std::array kTabs{CourseTab::Free, CourseTab::Paid};

int indexOf(CourseTab tab) {
    return tab == CourseTab::Paid ? 1 : 0;
}

}  // namespace

void CourseView::bindFrameEvents() {
    onClick("btn_unlock", [this] { Game().UI.openUI(UI::UnlockTowerCourseView, getOffer()); });
    onClick("btn_gotoFight", &CourseView::goThere);
    bindHelpButton(find("btn_help"), _look.help);
}

void CourseView::setUpFrame() {
    find<Label>("lab_title")->setText(lang(_look.title));
    find<Button>("btn_unlock")->setText(lang(_look.unlock));
}

void CourseView::active(const CourseViewArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    for (const CourseTab tab : kTabs) _tiers[tab] = getTiers(tab);
    find<Label>("rlab_winNum")->setText(lang(CommonText::kAlignCenter, lang(_look.progress, getReached())));

    // The lock is worked out once per `active`. It greys the paid tab, forces the start to the
    // free one whatever `args.tab` says, and makes `accepts` turn the tap down with a toast.
    const int paidFrom = ConfigManager::getSystemParam(_look.paidFrom);
    const bool isLocked = getReached() < paidFrom;
    _tabs->show({.titles = {lang(_look.free.caption), lang(_look.paid.caption)},
                 .start = isLocked ? 0 : indexOf(args.tab),
                 .accepts = detached([isLocked, paidFrom, toast = _look.paidLocked](int index) {
                     if (index == 0 || !isLocked) return true;
                     TipsController::get().showTips(toast, paidFrom);
                     return false;
                 }),
                 .onChosen = whileAlive([this](int index) { choose(at(kTabs, index)); })});
    _tabs->getTab(1)->setGray(isLocked);
    showRedDots();
}

void CourseView::choose(CourseTab tab) {
    _tab = tab;
    find("img_top")->setPicture((tab == CourseTab::Paid ? _look.paid : _look.free).picture);
    showTiers(ScrollPosition::Reset);
}

void CourseView::refresh() {
    _tiers[_tab] = getTiers(_tab);
    showTiers(ScrollPosition::Keep);
    showRedDots();
}

// The flag and the unlock button belong to the paid tab alone; the button goes once the purchase
// is made, while the flag changes its picture.
void CourseView::showTiers(ScrollPosition position) {
    const bool isPaid = _tab == CourseTab::Paid;
    find("img_flag")->setVisible(isPaid);
    find("img_flag")->setPicture(isBought() ? _look.boughtFlag : _look.flag);
    find("btn_unlock")->setVisible(isPaid && !isBought());
    find<List>("pgv1")->setItems(
        _tiers[_tab], [this](Widget& row, const CourseTier& tier) { fillRow(row, tier); }, position);
}

void CourseView::fillRow(Widget& row, const CourseTier& tier) {
    showGoal(row, {.title = lang(_look.row, tier.goal, getReached(), tier.goal),
                   .awards = tier.records.empty() ? PropsController::createBaseItemVos(tier.awards)
                                                  : PropsController::createServerItemVos(tier.records),
                   .isLocked = _tab == CourseTab::Paid && !isBought(),
                   .state = getState(_tab, tier.goal),
                   .onClaim = whileAlive([this, tab = _tab, goal = tier.goal] { claim(tab, goal); }),
                   .onGo = whileAlive([this] { goThere(); })});
}

// The view is already closing when `openMode` runs, so an override should not count on an open
// screen.
void CourseView::goThere() {
    close();
    openMode();
}

void CourseView::showRedDots() {
    for (const CourseTab tab : kTabs) _tabs->setRedDot(indexOf(tab), hasRedDot(tab));
}
