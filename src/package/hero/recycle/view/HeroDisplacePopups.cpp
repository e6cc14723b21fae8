/*
 * Fills four dialogs around giving heroes up: a chooser that hands the picked ids to its caller,
 * the before and after of a displaced hero, and the previews of a star back and of a reset. Both
 * previews keep the hero's id from active() and send it with the same request, told apart by its
 * kind. A star back asks once more before sending; a reset does so only for a hero with a leader
 * index in the sworn hall.
 */
#include "package/hero/recycle/view/HeroDisplacePopups.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/EmptyNotice.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/hero/recycle/HeroRecycleLists.h"
#include "package/hero/recycle/HeroRecycleTables.h"
#include "package/props/PropsController.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"

namespace {

using Source = HeroDisplaceChooseArgs::Source;

constexpr TextId kChooserTitle{45016}, kPickOne{45019}, kPickFodder{45025}, kNoHeroes{356};
constexpr TextId kChoose{12026}, kChosenCount{12755}, kFull{12754}, kOneKindOnly{45010};

constexpr TextId kBackTitle{51004}, kBackReturns{51001}, kAskToGoBack{51002};
constexpr int kSecondsToReflect = 5;

constexpr TextId kResetTitle{606502}, kResetNotice{606505}, kResetCost{606506}, kReset{606511};
constexpr TextId kResetsLeft{606507}, kNoResetsLeft{606509}, kAskToResetLeader{606503};
constexpr ParamId<Amount> kResetPrice{435};
constexpr ParamId<int> kMostResets{436}, kFreeResetLevel{437};
constexpr Color kCanPay = Color::hex(0xf0f2f4), kCannotPay = Color::hex(0xdd3225);

ReturnedHeroCard cardOf(const ReturnedHero& hero) {
    return {hero.hero_tid, {.star = hero.hero_star, .lv = hero.hero_level, .fashionId = hero.fashion_id}};
}

}  // namespace

void HeroDisplaceChooseView::active(const HeroDisplaceChooseArgs& args) {
    _callback = args.callback;
    HeroPickerContent content{.limitToast = kFull};
    if (args.source == Source::Fodder) {
        const Ref<HeroVo> mainHero = findHero(args.chooseId);
        // Fodder is picked for a certain hero, whose camp and star select the terms below, so he
        // must still be in the roster.
        require(mainHero, "hero {} is not in the roster", args.chooseId);
        content.heroes = HeroRecycleLists::getFodderFor(*mainHero);
        // The same table entry from which DisplacePage takes the number it needs, so the limit
        // here and the count on the page agree.
        content.limit =
            at(HeroRecycleRules::getDisplaceCfg(mainHero->getCamp(), mainHero->getStar())->fixed_hero, 0).count;
        // The first chosen hero sets the template for the rest. With nobody chosen anyone fits;
        // after a hero of template 101, one of 102 is turned down with a toast.
        content.accepts = whileAlive([this](const Ref<HeroVo>& hero) {
            const Ref<HeroVo> first = findHero(atOr(getChosen(), 0));
            const bool fits = !first || first->getTid() == hero->getTid();
            if (!fits) TipsController::get().showTips(kOneKindOnly);
            return fits;
        });
    } else {
        // These two sources set neither a limit nor a test of their own and keep the defaults of
        // HeroPickerContent.
        content.heroes =
            args.source == Source::Resolve ? HeroRecycleLists::getToResolve() : HeroRecycleLists::getToStarBack();
    }
    find<Label>("lab_title")->setText(lang(kChooserTitle));
    find<Label>("lab_tips")->setText(lang(args.source == Source::Fodder ? kPickFodder : kPickOne));
    // Must come before showHeroes(), into which content is moved.
    showEmptyNotice(*find("pgv1"), content.heroes.empty(), kNoHeroes);
    showHeroes(std::move(content), {.confirm = kChoose, .count = kChosenCount});
}

void HeroDisplaceResultView::active(const HeroDisplaceResultArgs& args) {
    _title = addUITitleEffect(*find("wt_title"), "E10011_QM");
    const Ref<HeroVo> hero = findHero(args.id);
    require(hero, "hero {} is not in the roster", args.id);
    // Only the template comes from the arguments. Star and level are read from the hero as he is
    // now, so the two heads differ in template and not in growth.
    PropHero::createHead(find("wt_before"), args.hero_tid, {.star = hero->getStar(), .lv = hero->getLevel()});
    PropHero::createHead(find("wt_after"), *hero);
}

void HeroBackTipsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_BACK_COMPLETE, &HeroBackTipsView::close);
}

void HeroBackTipsView::active(const HeroBackTipsArgs& args) {
    _heroId = args.heroId;
    _cost = args.cost;
    showReturns({.title = lang(kBackTitle),
                 .message = lang(kBackReturns),
                 .heroes = mapped(args.heroList, cardOf),
                 .items = PropsController::createServerItemVos(args.itemList)});
}

void HeroBackTipsView::onOk() {
    const std::string icon = itemIconPath(HeroDefine::HERO_BACK_TID);
    // Uses the view for the id and for close(), hence whileAlive below and not detached.
    const auto send = [this] {
        HeroRecycleController::get().CSHeroBack(HeroBackKind::StarBack, _heroId);
        close();
    };
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToGoBack, icon, _cost), whileAlive(send),
        {.title = lang(kBackTitle), .okLabel = lang(CommonText::kConfirm), .disableSecond = kSecondsToReflect});
}

void HeroResetView::bindAllEvents() {
    onClick("btn_ok", &HeroResetView::reset);
}

void HeroResetView::active(const SC_HERO_BACK_PREVIEW& preview) {
    // The first entry is taken as the hero to reset. An empty preview leaves the empty id for the
    // roster check below.
    _heroId = preview.heroList.empty() ? HeroId() : preview.heroList[0].id;
    const Ref<HeroVo> hero = findHero(_heroId);
    require(hero, "hero {} is not in the roster", _heroId);
    ::showReturns(*find<List>("pgv_returns"), mapped(preview.heroList, cardOf),
                  PropsController::createServerItemVos(preview.itemList));

    const KingData& king = KingData::get();
    _resetsLeft = static_cast<int>(king.getAttrValue(AttributeDefine::KING_HERO_RESET_TIMES));
    // The limit itself is still free: with a free level of 100, a hero of level 100 costs nothing
    // and one of 101 the full price.
    const bool isFree = hero->getLevel() <= ConfigManager::getSystemParam(kFreeResetLevel);
    _price = isFree ? 0 : ConfigManager::getSystemParam(kResetPrice);
    // A free reset has the price 0, so it passes even with no diamonds.
    const bool canPay = king.getDiamond() >= _price;

    find<Label>("lab_title")->setText(lang(kResetTitle));
    find<Label>("lab_notice")->setText(lang(kResetNotice));
    const std::string left =
        fmt::format("<font color='#139020'>{}/{}</font>", _resetsLeft, ConfigManager::getSystemParam(kMostResets));
    find<RichLabel>("rlab_times")->setText(lang(CommonText::kAlignCenter, lang(kResetsLeft, left)));
    find<Label>("lab_costCaption")->setText(lang(kResetCost, ":"));
    find<Label>("lab_cost")->setText(_price);
    find<Label>("lab_cost")->setTextColor(canPay ? kCanPay : kCannotPay);
    find("wt_cost")->restack();
    find<Button>("btn_ok")->setText(lang(kReset));
    // The same two conditions that reset() tests, where each gets its own toast.
    find("btn_ok")->setGray(_resetsLeft == 0 || !canPay);
}

void HeroResetView::reset() {
    TipsController& tips = TipsController::get();
    if (_resetsLeft == 0) return tips.showTips(kNoResetsLeft);
    // Diamonds are read again, as they may have changed since the dialog opened; the price and the
    // resets left are still those found by active().
    if (KingData::get().getDiamond() < _price) return tips.showTips(CommonText::kNotEnoughDiamonds);
    // An index of 0 or less means he is no leader there, and the request goes out without a
    // further question.
    if (SwornHallController::get().getModel().getLeaderIndex(_heroId) <= 0) return sendReset();
    // Cancelling closes the whole reset dialog, not just the question.
    tips.openCustomTipsMessageView(lang(kAskToResetLeader), whileAlive([this] { sendReset(); }),
                                   {.cancelCallBack = whileAlive([this] { close(); })});
}

// Closes right after sending, without waiting for an answer.
void HeroResetView::sendReset() {
    HeroRecycleController::get().CSHeroBack(HeroBackKind::Reset, _heroId);
    close();
}
