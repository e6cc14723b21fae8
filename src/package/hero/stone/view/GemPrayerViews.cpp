#include "package/hero/stone/view/GemPrayerViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kTitle{613301}, kDescription{613302}, kWinner{33038}, kProgress{608753}, kAskForDiamonds{613305};
constexpr TextId kAgainOnce{613313}, kAgainTen{613312};

constexpr int kPool = 1;
constexpr auto kSkipWord = "exclusive_gem";
constexpr auto kChest = "E51087_QM";

HeroStoneController& stones() {
    return HeroStoneController::get();
}

void pray(PrayKind kind) {
    stones().reqGetStonePray(kPool, kind);
}

PrayPrice priceOf(const GemstonePrayCfg& cfg, PrayKind kind) {
    const int count = countOf(kind);
    return {.costItem = cfg.cost_item,
            .count = count,
            .diamonds = kind == PrayKind::Ten ? cfg.ten_discount : cfg.cost,
            .coins = cfg.coin * count};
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
    _chests->reset();
    _rite = Rite::None;
    redraw();
}

void LotteryGemView::deactive() {
    if (_rite == Rite::Playing) pray(PrayKind::Ten);
    _rite = Rite::None;
    if (_altar) std::exchange(_altar, nullptr)->destroy();
}

void LotteryGemView::redraw() {
    showCosts();
    showPrizes(_cfg->award_show);
    if (const Ref<HeavenPrayInfoVo> pool = stones().getModel().getGetStoneById(kPool)) {
        showWinners(pool->getBriefRecordList(), kWinner);
        showBoxes(*pool);
    }
    if (!_altar) showAltar();
}

void LotteryGemView::showCosts() {
    const Amount held = Holdings::count(_cfg->cost_item);
    const std::string icon = PathUtil::getItemIconPath(ConfigManager::getItemConfig(_cfg->cost_item)->icon);
    const bool isFree = stones().getModel().hasFressTimes();
    find<Label>("lbl_pray_num")->setText(held);
    find("img_pray_icon")->setPicture(icon);
    UIUtil::setRedDocVisible(find("btn_lotterOne"), isFree);
    showFree(isFree);
    showPrice("btn_lotterOne", held >= 1 ? Price{icon, 1} : diamonds(_cfg->cost));
    showPrice("btn_LotterTen", held >= 10 ? Price{icon, 10} : diamonds(_cfg->ten_discount));
}

void LotteryGemView::showBoxes(const HeavenPrayInfoVo& pool) {
    for (const HeavenPrayTargetAward& box : pool.getTargetAwardList()) {
        const GemTargetAwardCfg* award = tryAt(_cfg->target_award, box.index - 1);
        const Ref<Widget> place = findOptional(fmt::format("wt_times{}", box.index));
        if (!award || !place) continue;
        place->find<Label>("lbl_times")->setText(award->target);
        _chests->show(place->find("img_award_anim"), kChest,
                      {.state = box.state,
                       .awards = award->award_list,
                       .onClaim = detached([index = box.index] { stones().reqGemstonePrayTargtGet(kPool, index); })});
    }
    find<RichLabel>("rlbl_total_times")->setText(lang(kProgress, pool.getCurProgress()));
    const auto bar = find<ProgressBar>("pb_times");
    bar->setMaxValue(pool.getMaxProgress());
    bar->setValue(std::min(pool.getCurProgress(), pool.getMaxProgress()));
}

void LotteryGemView::showAltar() {
    const Ref<Widget> stage = find("wt5");
    _altar = SpineAnimationRo::create("E55025_QM");
    _altar->setParent(stage->getRenderer());
    _altar->setPosition(stage->getWidth() / 2, stage->getHeight() / 2 - 10);
    _altar->registerOneLoopCompleteHandler(whileAlive([this] { rest(); }));
    _altar->playCustom(SpineAnimationRo::ActionName::action, {.loop = false});
}

void LotteryGemView::prayOnce() {
    if (isAwaitingTen()) return;
    if (stones().getModel().hasFressTimes() || Holdings::count(_cfg->cost_item) > 0) return pray(PrayKind::One);
    payWithDiamonds(priceOf(*_cfg, PrayKind::One), kAskForDiamonds, detached([] { pray(PrayKind::One); }));
}

void LotteryGemView::prayTen() {
    if (isAwaitingTen()) return;
    const PrayPrice price = priceOf(*_cfg, PrayKind::Ten);
    if (Holdings::count(price.costItem) >= price.count) return startTen();
    payWithDiamonds(price, kAskForDiamonds, whileAlive([this] { startTen(); }));
}

void LotteryGemView::startTen() {
    if (isSkipping() || !_altar) return pray(PrayKind::Ten);
    _rite = Rite::Playing;
    _altar->registerOneLoopCompleteHandler(whileAlive([this] {
        if (std::exchange(_rite, Rite::Sent) == Rite::Playing && _asked.begin()) pray(PrayKind::Ten);
    }));
    _altar->playCustom(SpineAnimationRo::ActionName::action_2, {.loop = false});
}

void LotteryGemView::rest() {
    _altar->unregisterOneLoopCompleteHandler();
    _altar->playCustom(SpineAnimationRo::ActionName::action_1);
}

void LotteryGemView::onResult(PrayKind kind) {
    if (kind != PrayKind::Ten || _rite == Rite::None) return;
    _rite = Rite::None;
    _asked.end();
    rest();
}

void LotteryGemResultView::active(const LotteryGemResultArgs& args) {
    HeavenPrayResultView::active({.kind = args.kind, .awards = args.rewards});
}

std::string LotteryGemResultView::getAgainLabel() const {
    return lang(getKind() == PrayKind::Ten ? kAgainTen : kAgainOnce);
}

void LotteryGemResultView::onPrayAgain() {
    prayAgain(priceOf(*ConfigManager::getGemstonePrayConfig(1), getKind()),
              detached([kind = getKind()] { pray(kind); }));
}
