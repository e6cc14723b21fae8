/*
 * Runs the gem prayer screen and its result popup for pool 1. A single prayer goes to the server
 * as soon as it is free or paid for. Ten prayers first play an animation at the altar: _rite goes
 * from None to Playing, to Sent once the request has left, and back to None with the result, and
 * new prayers are refused in the meantime. Events from the model redraw the costs, winners and
 * targets.
 */
#include "package/hero/stone/view/GemPrayerViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Holdings.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kTitle{613301}, kDescription{613302}, kWinner{33038}, kAskForDiamonds{613305};
constexpr TextId kAgainOnce{613313}, kAgainTen{613312};

constexpr int kPool = 1;
constexpr auto kSkipWord = "exclusive_gem";

HeroStoneController& stones() {
    return HeroStoneController::get();
}

void pray(PrayKind kind) {
    stones().reqGetStonePray(kPool, kind);
}

}  // namespace

void LotteryGemView::bindAllEvents() {
    onClick("btn_lotterOne", &LotteryGemView::prayOnce);
    onClick("btn_LotterTen", &LotteryGemView::prayTen);
    onClick("btn_add", [this] { PropsController::get().openProItemSourceView({.tid = _cfg->cost_item}); });
    onClick("btn_detail", [this] { HeavenController::get().openPrayAwardView(lang(_cfg->overview)); });
    onClick("rlbl_look_over", [] { stones().reqGemStonePrayRecord(kPool); });
}

void LotteryGemView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_GEMSTONE_UPDATE, &LotteryGemView::redraw);
    addGlobalEventHandlers(&LotteryGemView::showCosts, Event::HERO_GEMSTONE_FREETIMES_UPDATE, Event::HOLDINGS_UPDATE);
    addGlobalEventHandler(Event::HERO_GEMSTONE_LOTTERY_RESULT, &LotteryGemView::onResult);
}

void LotteryGemView::active() {
    find("img5")->setPicture("png/gem_lottery_bg.png");
    find("img_statue_name")->setPicture("gem_altar.png");
    find<Label>("lab_title")->setText(lang(kTitle));
    find<Label>("lbl_desc")->setText(lang(kDescription));
    showOnly({"wt_fushinode", "wt_skip", "wt3", "wt_statue", "wt_target_award"});
    bindSkip(kSkipWord);
    resetTargets();
    // Cleared before redraw(), so a reopened screen starts without a pending animation.
    _rite = Rite::None;
    redraw();
}

void LotteryGemView::deactive() {
    // The price of the ten was already accepted when the animation began, so closing the screen
    // halfway still sends them. In Sent the request has left, and nothing is sent twice.
    if (_rite == Rite::Playing) pray(PrayKind::Ten);
    _rite = Rite::None;
    // The pointer is emptied along with the destruction, so that redraw() builds a new altar the
    // next time.
    if (_altar) std::exchange(_altar, nullptr)->destroy();
}

void LotteryGemView::redraw() {
    showCosts();
    showPrizes(_cfg->award_show);
    // Until the server has sent the pool, costs and prizes show without winners and targets.
    if (const Ref<HeavenPrayInfoVo> pool = stones().getModel().getGetStoneById(kPool)) {
        showWinners(pool->getBriefRecordList(), kWinner);
        showTargets(*pool, _cfg->target_award,
                    detached([](int index) { stones().reqGemstonePrayTargtGet(kPool, index); }));
    }
    // Redraws come with every update, but the altar is built once for each opening.
    if (!_altar) showAltar();
}

void LotteryGemView::showCosts() {
    PrayerView::showCosts(_cfg->getPrice(PrayKind::One), _cfg->getPrice(PrayKind::Ten),
                          stones().getModel().hasFressTimes());
}

void LotteryGemView::showAltar() {
    const Ref<Widget> stage = find("wt5");
    _altar = SpineAnimationRo::create("E55025_QM");
    _altar->setParent(stage->getRenderer());
    _altar->setPosition(stage->getWidth() / 2, stage->getHeight() / 2 - 10);
    // The opening animation plays once, then rest() takes over with the idle one.
    _altar->registerOneLoopCompleteHandler(whileAlive([this] { rest(); }));
    _altar->playCustom(SpineAnimationRo::ActionName::action, {.loop = false});
}

void LotteryGemView::prayOnce() {
    if (isAwaitingTen()) return;
    // A free prayer skips the payment. Ten prayers have no such shortcut.
    if (stones().getModel().hasFressTimes()) return pray(PrayKind::One);
    payForPrayer(_cfg->getPrice(PrayKind::One), kAskForDiamonds, detached([] { pray(PrayKind::One); }));
}

void LotteryGemView::prayTen() {
    if (isAwaitingTen()) return;
    payForPrayer(_cfg->getPrice(PrayKind::Ten), kAskForDiamonds, whileAlive([this] { startTen(); }));
}

void LotteryGemView::startTen() {
    // Without an animation the request leaves at once and _rite stays None, so onResult() has
    // nothing to end.
    if (isSkipping() || !_altar) return pray(PrayKind::Ten);
    _rite = Rite::Playing;
    _altar->registerOneLoopCompleteHandler(whileAlive([this] {
        // The exchange lets just the first call through: it finds Playing and leaves Sent, and a
        // later call finds Sent and does nothing.
        if (std::exchange(_rite, Rite::Sent) == Rite::Playing && _asked.begin()) pray(PrayKind::Ten);
    }));
    _altar->playCustom(SpineAnimationRo::ActionName::action_2, {.loop = false});
}

void LotteryGemView::rest() {
    // Removed before the idle animation starts, or the handler would run again at the end of its
    // loops.
    _altar->unregisterOneLoopCompleteHandler();
    _altar->playCustom(SpineAnimationRo::ActionName::action_1);
}

void LotteryGemView::onResult(PrayKind kind) {
    // Single prayers, and tens sent without the animation, leave the altar as it is.
    if (kind != PrayKind::Ten || _rite == Rite::None) return;
    _rite = Rite::None;
    _asked.end();
    // The altar exists here: _rite leaves None only in startTen(), which requires it, and
    // deactive() resets _rite before destroying it.
    rest();
}

void LotteryGemResultView::active(const LotteryGemResultArgs& args) {
    HeavenPrayResultView::active({.kind = args.kind, .awards = args.rewards});
}

std::string LotteryGemResultView::getAgainLabel() const {
    return lang(getKind() == PrayKind::Ten ? kAgainTen : kAgainOnce);
}

void LotteryGemResultView::onPrayAgain() {
    // The kind is copied into the callback, which therefore does not need this popup to stay open.
    prayAgain(ConfigManager::getGemstonePrayConfig(1)->getPrice(getKind()),
              detached([kind = getKind()] { pray(kind); }));
}
