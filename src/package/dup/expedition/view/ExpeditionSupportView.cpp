/*
 * Fills one list with either of two pages: friends' heroes to hire, or the player's own heroes to
 * hire out. Opening sends a request for the panel and at once draws the friend page from what the
 * model already holds; the global events redraw it when the model changes. A click on a row's
 * button changes nothing in the view itself: it asks for confirmation and sends a request, and the
 * row follows on a later event.
 */
#include "package/dup/expedition/view/ExpeditionSupportView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/dup/DupTexts.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/DupExpeditionEvents.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/dup/view/DupSupportParts.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/tips/TipsController.h"

using DupDefine::ShowType;

namespace {

constexpr TextId kAskToHireOut{21520}, kAlreadyHiredOut{21521}, kHireCount{21523}, kHire{21524}, kHired{21525};
constexpr TextId kAskToHire{21526}, kHiredTheMost{21527}, kHiredOut{21531}, kHireOut{21532};

Ref<HeroExpeditionVo> getExpedition() {
    return DupExpeditionController::get().getModel().getExpeditionInfo();
}

Ref<Widget> showButton(Widget& row, bool isDone, TextId done, TextId open) {
    const Ref<Widget> button = isDone ? DupParts::showSupportButton(row, done, ButtonLook::Gold)
                                      : DupParts::showSupportButton(row, open, ButtonLook::Red);
    // A done button is disabled, so a hero already hired or hired out can't be requested again
    // from its row.
    button->setEnabled(!isDone);
    return button;
}

void hireOut(const HeroId& id) {
    // One hero at most can be hired out: once a dispatch id is set, the click ends in a notice and
    // no confirmation opens.
    if (getExpedition()->getDispatchId()) return TipsController::get().showTips(kAlreadyHiredOut);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToHireOut), detached([id] { DupExpeditionController::get().reqExpeditionDispatchHero(id); }));
}

void hire(const SupportId& id) {
    if (getExpedition()->isChooseMaxNum()) return TipsController::get().showTips(kHiredTheMost);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToHire), detached([id] { DupExpeditionController::get().reqExpeditinChooseSupport(id); }));
}

}  // namespace

void ExpeditionSupportView::bindAllEvents() {
    onClick("btn_friendTab", [this] { choosePage(ShowType::FriendSupport); });
    onClick("btn_myTab", [this] { choosePage(ShowType::mySupport); });
}

void ExpeditionSupportView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::INIT_EXPEDITION_SUPPORT_INFO, [this] { redraw(ScrollPosition::Reset); });
    addGlobalEventHandler(Event::UPDATE_EXPEDITION_CHOOSE_SUPPORT, [this] { redraw(ScrollPosition::Keep); });
    addGlobalEventHandler(Event::UPDATE_EXPEDITION_DISPATCH, [this] {
        // The items are not set anew here, so the heroes keep the order of the last redraw, even
        // though the hired-out hero has changed.
        _list->refreshItems();
        UIUtil::setRedDocVisible(find("btn_myTab"), getExpedition()->checkRedDoc());
    });
}

void ExpeditionSupportView::active() {
    DupExpeditionController::get().reqExpeditionFriendSupporPanel();
    choosePage(ShowType::FriendSupport);
    UIUtil::setRedDocVisible(find("btn_myTab"), getExpedition()->isSupport());
}

void ExpeditionSupportView::choosePage(ShowType page) {
    // Stores the new page and compares the old one in a single step. `_page` starts as 0, which is
    // neither page, so the first call for FriendSupport (2) gets through; a click on the tab
    // already open stops here.
    if (std::exchange(_page, page) == page) return;
    DupParts::showSupportTabs(*getRoot(), page);
    redraw(ScrollPosition::Reset);
}

void ExpeditionSupportView::redraw(ScrollPosition position) {
    const auto count = find<Label>("lab_hireCount");
    count->setVisible(_page == ShowType::FriendSupport);
    count->setText(lang(kHireCount, getExpedition()->getChooseHeroNum(), HeroExpeditionVo::getMaxHireNum()));
    _page == ShowType::mySupport ? showOwnHeroes(position) : showFriendHeroes(position);
}

void ExpeditionSupportView::showOwnHeroes(ScrollPosition position) {
    // Asks the model on every call instead of capturing the id, so a row filled later sees the
    // current dispatch.
    const auto isHiredOut = [](const Ref<HeroVo>& hero) { return hero->getId() == getExpedition()->getDispatchId(); };
    std::vector<Ref<HeroVo>> heroes = DupParts::getHeroesToLend();
    // Sorting a bool in descending order puts true first, so the hired-out hero leads the list.
    sortByDescending(heroes, isHiredOut);
    const auto fill = [this, isHiredOut](Widget& row, const Ref<HeroVo>& hero) {
        DupParts::showSupportHero(row, *hero);
        onClick(showButton(row, isHiredOut(hero), kHiredOut, kHireOut), [id = hero->getId()] { hireOut(id); });
    };
    setItemsOrNotice(*_list, std::move(heroes), fill, DupText::kNoHeroes, position);
}

void ExpeditionSupportView::showFriendHeroes(ScrollPosition position) {
    const auto fill = [this](Widget& row, const SupportFriendVo& support) {
        DupParts::showSupportHero(row, support);
        onClick(showButton(row, support.isChoose(), kHired, kHire), [id = support.getId()] { hire(id); });
    };
    setItemsOrNotice(*_list, getExpedition()->getSortedSupports(), fill, DupText::kNoFriendHeroes, position);
}
