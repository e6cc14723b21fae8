#include "package/dup/endless/view/EndlessSupportViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/dup/DupTexts.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/view/DupSupportParts.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/tips/TipsController.h"

using DupDefine::ShowType;
using DupDefine::SupportAction;
using DupParts::ButtonLook;

namespace {

constexpr TextId kTake{12026}, kGiveBack{12027}, kFriendsNotice{12028}, kOwnNotice{12032}, kAlreadyLending{12080};

Ref<EndlessVo> getEndless() {
    return DupEndlessController::get().getModel().getEndlessInfo();
}

void toggleSupport(const SupportId& id) {
    const std::optional<SupportFriendVo> taken = getEndless()->getSupportInfo();
    if (taken) DupEndlessController::get().reqChooseSupport(SupportAction::GiveBack, taken->getId());
    if (!taken || taken->getId() != id) DupEndlessController::get().reqChooseSupport(SupportAction::Take, id);
}

void lend(const HeroId& heroId) {
    if (getEndless()->getDispatchId()) return TipsController::get().showTips(kAlreadyLending);
    DupEndlessController::get().reqDispatchHero(heroId);
}

}  // namespace

void EndlessSupportView::bindAllEvents() {
    onClick("btn_friendTab", [this] { showPage(ShowType::FriendSupport); });
    onClick("btn_myTab", [this] { showPage(ShowType::mySupport); });
}

void EndlessSupportView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_ENDLESS_DISPATCH_HERO, &EndlessSupportView::showRedDot);
}

void EndlessSupportView::active() {
    showPage(ShowType::FriendSupport);
    showRedDot();
}

void EndlessSupportView::showPage(ShowType type) {
    if (std::exchange(_shown, type) == type) return;
    const bool isOwn = type == ShowType::mySupport;
    DupParts::showSupportTabs(*getRoot(), type);
    find<Label>("lab_notice")->setText(lang(isOwn ? kOwnNotice : kFriendsNotice));

    for (const auto& [pageType, page] : _pages) pageType == type ? page->showUI() : page->hideUI();
    if (_pages.contains(type)) return;
    _pages[type] =
        Game().UI.openUI(isOwn ? UIName(UI::EndlessSelfListView) : UIName(UI::EndlessFriendListView), refOf(*this));
}

void EndlessSupportView::showRedDot() {
    UIUtil::setRedDocVisible(find("btn_myTab"), DupEndlessController::get().getModel().checkDispatchState());
}

void EndlessFriendListView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&EndlessFriendListView::redraw, Event::INIT_ENDLESS_SUPPORT_INFO,
                           Event::UPDATE_ENDLESS_SUPPORT_INFO);
}

void EndlessFriendListView::redraw() {
    const auto fill = [this](Widget& row, const SupportFriendVo& support) {
        DupParts::showSupportHero(row, support);
        onClick(support.isChoose() ? DupParts::showSupportButton(row, kGiveBack, ButtonLook::Red)
                                   : DupParts::showSupportButton(row, kTake, ButtonLook::Gold),
                [id = support.getId()] { toggleSupport(id); });
    };
    setItemsOrNotice(*find<List>("pgv_friends"), getEndless()->getSortedSupports(), fill, DupText::kNoFriendHeroes);
}

void EndlessSelfListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_ENDLESS_DISPATCH_HERO, &EndlessSelfListView::redraw);
}

void EndlessSelfListView::redraw() {
    const DispatchHeroVo lent = getEndless()->getDispatchHero();
    const Ref<Widget> lentRow = find("wt_lent");
    find("lab_noneLent")->setVisible(!lent.hero_id);
    lentRow->setVisible(static_cast<bool>(lent.hero_id));
    lentRow->find("btn_support")->setVisible(false);
    if (lent.hero_id) DupParts::showSupportHero(*lentRow, lent);

    std::vector<Ref<HeroVo>> heroes = DupParts::getHeroesToLend();
    std::erase_if(heroes, [&](const Ref<HeroVo>& hero) { return hero->getId() == lent.hero_id; });
    find<List>("pgv_heroes")->setItems(std::move(heroes), [this](Widget& row, const Ref<HeroVo>& hero) {
        DupParts::showSupportHero(row, *hero);
        onClick(row.find("btn_support"), [id = hero->getId()] { lend(id); });
    });
}
