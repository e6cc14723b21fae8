/*
 * Presents one hero at a time with portrait, strength, biography and the award for having owned
 * it. active() takes the hero and the list to page through, and turnPage() swaps the hero and
 * redraws everything. Claiming sends a request only; the award event then refreshes the award part
 * alone, so the biography does not fade in again.
 */
#include "package/hero/bag/view/HeroCollectView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kNeverOwned{605251}, kToClaim{605252};
constexpr TextId kAlreadyClaimed{21512}, kOwnFirst{605250};

constexpr auto kCardEffect = "E10122_QM";
constexpr double kBiographyAfter = 0.5, kBiographyFade = 0.5;
constexpr Amount kMaterialFight = 1;

const HeroHandbook& handbook() {
    return HeroBagController::get().getModel().getHandbook();
}

}  // namespace

void HeroCollectView::bindAllEvents() {
    onClick("btn_voice", [this] { Game().Audio.playHeroSound(_heroVo->getTid()); });
    onClick("btn_pageLeft", [this] { turnPage(-1); });
    onClick("btn_pageRight", [this] { turnPage(1); });
    onClick(_award, &HeroCollectView::claim);
}

void HeroCollectView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Hero_Collect_Award_Update, &HeroCollectView::refreshAwardState);
}

void HeroCollectView::active(const HeroCollectArgs& args) {
    _heroVo = args.heroVo;
    _list = args.list;
    refreshPanel();
}

void HeroCollectView::refreshPanel() {
    const HeroVo& hero = *_heroVo;
    setPanelBg(HeroDefine::CAMP_HERO_BG_PIC(hero.getCamp()));
    find("img_bust")->setPicture(PathUtil::getHeroBustPath(hero.getTid()));
    find("img_camp")->setPicture(hero.getCampIcon());
    find<Label>("lab_name")->setText(hero.getName());
    // Heroes that serve only as material show a fixed strength of 1 in place of their own.
    find<Label>("blab_fight")->setText(hero.getIsOnlyDogFood() ? kMaterialFight : hero.getFight());
    UIUtil::setHeroSpdStar(find<StarBar>("spb_star"), hero.getStar());
    Game().UIEffect.addSpineRo(*find("wt_effect"), kCardEffect);

    find<RichLabel>("rlab_biography")->setText(hero.getHeroCollectDes());
    const auto story = find<ScrollView>("lv_biography");
    // The new text changes the height, so the layout comes first and the jump after it; otherwise
    // the scroll position of the former hero would remain.
    story->restack();
    story->jumpToTop();
    // Paging quickly would leave the former fade running. The text is hidden for 0.5 and then
    // takes another 0.5 to appear.
    story->stopAllActions();
    story->setAlpha(0);
    story->runAction(act::sequence(act::delay(kBiographyAfter), act::fadeIn(kBiographyFade)));
    refreshAwardState();
}

void HeroCollectView::refreshAwardState() {
    const int tid = _heroVo->getTid();
    // Three states come from two answers, and never having owned the hero outranks the other: only
    // an owned hero is either claimed or still to claim.
    const bool wasOwned = handbook().isHandbookHas(tid), isClaimed = handbook().isCollectAwardGeted(tid);
    const auto state = find<Label>("lab_state");
    state->setText(lang(!wasOwned ? kNeverOwned : isClaimed ? CommonText::kClaimed : kToClaim));
    state->setTextColor(!wasOwned ? ColorUtil::RED : isClaimed ? ColorUtil::GRAY : ColorUtil::GREEN2);
    UIUtil::setRedDocVisible(_award, wasOwned && !isClaimed);

    // Only the first award is shown. Without one the slot is cleared, or the item of the former
    // hero would stay in it.
    const ItemCount* const award = tryAt(_heroVo->getHeroCollectAward(), 0);
    const Ref<Widget> slot = find("wt_item");
    if (award)
        PropItem::createItem(slot, *award, {.isShowTips = false, .fit = true});
    else
        PropItem::clear(slot);
}

void HeroCollectView::claim() {
    const int tid = _heroVo->getTid();
    // Tapping is possible in each state, so both refusals are told by a tip and no request goes
    // out.
    if (handbook().isCollectAwardGeted(tid)) return TipsController::get().showTips(kAlreadyClaimed);
    if (!handbook().isHandbookHas(tid)) return TipsController::get().showTips(kOwnFirst);
    HeroBagController::get().reqGetHeroCollectAward(tid);
}

void HeroCollectView::turnPage(int by) {
    // Also keeps the remainder below from dividing by zero.
    if (_list.empty()) return;
    const int count = static_cast<int>(_list.size());
    const auto found = std::ranges::find_if(_list, [this](const Ref<HeroVo>& hero) {
        // Compared by template and star, not by object, because paging puts a newly made hero into
        // _heroVo that is not itself in the list.
        return hero->getTid() == _heroVo->getTid() && hero->getStar() == _heroVo->getStar();
    });
    // From a hero who is not listed, the way leads to either end.
    const int shown = found != _list.end() ? static_cast<int>(found - _list.begin()) : by > 0 ? -1 : 0;
    // Adding the count keeps the sum from going negative. With 5 heroes, back from the first gives
    // (0 - 1 + 5) % 5 = 4, the last. From an unlisted hero, forward gives (-1 + 1 + 5) % 5 = 0 and
    // back gives 4.
    const Ref<HeroVo>& next = at(_list, (shown + by + count) % count);
    // Only template and star are taken over from the listed hero, and the list itself stays as it
    // was handed in.
    _heroVo = make<HeroDemoVo>(next->getTid(), next->getStar());
    refreshPanel();
}
