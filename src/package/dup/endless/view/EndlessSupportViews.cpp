/*
 * Lets the player borrow a friend's hero and lend one of their own, on two pages under one frame.
 * The frame requests the support data when it becomes active and opens each page on first use. The
 * pages redraw from the trial's record when its events fire, so the record must be updated first.
 * Clicks just send requests; the rows change once an event brings the pages to redraw.
 */
#include "package/dup/endless/view/EndlessSupportViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/common/KnownRows.h"
#include "package/dup/DupTexts.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/view/DupSupportParts.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/tips/TipsController.h"

using DupDefine::ShowType;
using DupDefine::SupportAction;

namespace {

constexpr TextId kTake{12026}, kGiveBack{12027}, kOwnNotice{12032}, kAlreadyLending{12080};

}  // namespace

void EndlessSupportView::bindAllEvents() {
    onClick("btn_friendTab", [this] { showPage(ShowType::FriendSupport); });
    onClick("btn_myTab", [this] { showPage(ShowType::mySupport); });
}

void EndlessSupportView::addAllGlobalEventHandler() {
    addGlobalEventHandler(getTrial().getTraits().events.dispatch, &EndlessSupportView::showRedDot);
}

void EndlessSupportView::active() {
    getTrial().reqFriendSupportPanelInfo();
    showPage(ShowType::FriendSupport);
    showRedDot();
}

void EndlessSupportView::showPage(ShowType type) {
    // Stores the new type and compares the old one in a single step. A click on the tab already
    // shown ends here.
    if (std::exchange(_shown, type) == type) return;
    const bool isOwn = type == ShowType::mySupport;
    const TrialTraits& traits = getTrial().getTraits();
    DupParts::showSupportTabs(*getRoot(), type);
    find<Label>("lab_notice")->setText(lang(isOwn ? kOwnNotice : traits.texts.friendsNotice));

    // Runs before a new page is opened, so the other page is hidden even when the wanted one is
    // not in the map yet.
    for (const auto& [pageType, page] : _pages) pageType == type ? page->showUI() : page->hideUI();
    // A page opened once is kept and shown again, so switching back does not open a second copy.
    if (_pages.contains(type)) return;
    _pages[type] = Game().UI.openUI(isOwn ? traits.screens.selfList : traits.screens.friendList, refOf(*this));
}

void EndlessSupportView::showRedDot() {
    // The dot asks the player to lend a hero. It is checked again on the dispatch event, which
    // lets it go out after lending.
    UIUtil::setRedDocVisible(find("btn_myTab"), getTrial().getRecord()->checkDispatchState());
}

void EndlessFriendListView::addAllGlobalEventHandler() {
    const TrialTraits::Events& events = getTrial().getTraits().events;
    addGlobalEventHandlers(&EndlessFriendListView::redraw, events.supportPanel, events.supportUpdate);
}

void EndlessFriendListView::redraw() {
    const auto fill = [this](Widget& row, const SupportFriendVo& support) { fillSupport(row, support); };
    setItemsOrNotice(*find<List>("pgv_friends"), getTrial().getRecord()->getSortedSupports(), fill,
                     DupText::kNoFriendHeroes);
}

void EndlessFriendListView::fillSupport(Widget& row, const SupportFriendVo& support) {
    DupParts::showSupportHero(row, support);
    // The button's look follows the state at drawing time, but toggleSupport looks at the record
    // again on the click. The id is captured by value, as the handler outlives this call.
    onClick(support.isChoose() ? DupParts::showSupportButton(row, kGiveBack, ButtonLook::Red)
                               : DupParts::showSupportButton(row, kTake, ButtonLook::Gold),
            [this, id = support.getId()] { toggleSupport(id); });
}

// Keeps the player to one borrowed hero. With A taken, a click on A gives A back and stops; a
// click on B gives A back and then takes B. With none taken, the clicked hero is simply taken. The
// give-back has to be sent first, and neither request waits for an answer.
void EndlessFriendListView::toggleSupport(const SupportId& id) {
    const std::optional<SupportFriendVo> taken = getTrial().getRecord()->getSupportInfo();
    if (taken) getTrial().reqChooseSupport(SupportAction::GiveBack, taken->getId());
    if (!taken || taken->getId() != id) getTrial().reqChooseSupport(SupportAction::Take, id);
}

void EndlessSelfListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(getTrial().getTraits().events.dispatch, &EndlessSelfListView::redraw);
}

std::vector<Ref<HeroVo>> EndlessSelfListView::getHeroes() const {
    return DupParts::getHeroesToLend();
}

void EndlessSelfListView::redraw() {
    const DispatchHeroVo lent = getTrial().getRecord()->getDispatchHero();
    const Ref<Widget> lentRow = find("wt_lent");
    find("lab_noneLent")->setVisible(!lent.hero_id);
    // Depends on the template and not on the id: a lent hero of an unknown template shows neither
    // this row nor the label for none lent.
    lentRow->setVisible(isKnownHero(lent.hero_tid));
    // The lent hero uses the same kind of row as the list, but there is nothing to click on it.
    lentRow->find("btn_support")->setVisible(false);
    if (lentRow->isVisible()) DupParts::showSupportHero(*lentRow, lent);

    std::vector<Ref<HeroVo>> heroes = getHeroes();
    // The lent hero already stands in its own row, so it is taken out of the list of those on
    // offer.
    std::erase_if(heroes, [&](const Ref<HeroVo>& hero) { return hero->getId() == lent.hero_id; });
    find<List>("pgv_heroes")->setItems(std::move(heroes), [this](Widget& row, const Ref<HeroVo>& hero) {
        DupParts::showSupportHero(row, *hero);
        onClick(row.find("btn_support"), [this, id = hero->getId()] { lend(id); });
    });
}

void EndlessSelfListView::lend(const HeroId& heroId) {
    // One hero can be lent at a time, so a further click gives a tip and sends no request.
    if (getTrial().getRecord()->getDispatchId()) return TipsController::get().showTips(kAlreadyLending);
    getTrial().reqDispatchHero(heroId);
}
