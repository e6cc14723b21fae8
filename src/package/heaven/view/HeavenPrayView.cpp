/*
 * Drives the prayer screen for one pool. active picks the pool that opened last and keeps its id;
 * redraw fills the screen from the pool's state and its config row, and runs again at each prayer
 * event. Costs have a refresh of their own, because they also depend on what the player holds. A
 * prayer goes through pray, which settles whether it is free or has to be paid.
 */
#include "package/heaven/view/HeavenPrayView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Holdings.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kTitle{1050001}, kDescription{33047}, kWinner{33038}, kUntilPrize{33037}, kAskForDiamonds{33040};
/// The pictures of the statues' names are numbered from here.
constexpr int kFirstName = 1002;

HeavenController& heaven() {
    return HeavenController::get();
}

}  // namespace

// The handlers read _prayId at the tap, so they follow the pool that active picked. Without a
// config row, btn_add and btn_detail do nothing.
void HeavenPrayView::bindAllEvents() {
    onClick("btn_lotterOne", [this] { pray(PrayKind::One); });
    onClick("btn_LotterTen", [this] { pray(PrayKind::Ten); });
    onClick("btn_add", [this] {
        if (const auto cfg = ConfigManager::getHeavenPrayCfg(_prayId))
            PropsController::get().openProItemSourceView({.tid = cfg->cost_item});
    });
    onClick("btn_detail", [this] {
        if (const auto cfg = ConfigManager::getHeavenPrayCfg(_prayId)) heaven().openPrayAwardView(lang(cfg->overview));
    });
    onClick("rlbl_look_over", [this] {
        // 0 stands for no open pool, so there is no record to ask for.
        if (_prayId != 0) heaven().reqHeavenPrayDetailRecord(_prayId);
    });
}

void HeavenPrayView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&HeavenPrayView::redraw, Event::HeavenPrayRecordUpdate, Event::HeavenPrayTimesUpdate,
                           Event::HeavenPrayListUpdate);
    // Changed holdings touch only the costs, so the rest is not drawn again.
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &HeavenPrayView::refreshCosts);
}

void HeavenPrayView::active() {
    find("img5")->setPicture("png/heaven/heaven_pray_bg.png");
    find<Label>("lab_title")->setText(lang(kTitle));
    find<Label>("lbl_desc")->setText(lang(kDescription));
    const Ref<HeavenPrayInfoVo> pool = heaven().getModel().getLastOpenPray();
    _prayId = pool ? pool->getPrayId() : 0;
    resetTargets();
    // Everything is hidden first. If redraw finds no pool or no config it returns early, and the
    // screen stays bare instead of showing parts of an old pool.
    showOnly({});
    redraw();
}

void HeavenPrayView::deactive() {
    // Marked on leaving, not on opening.
    heaven().getModel().setPrayItemCheckedRed();
}

void HeavenPrayView::redraw() {
    const Ref<HeavenPrayInfoVo> pool = heaven().getModel().getHeavenPrayInfoVo(_prayId);
    const auto cfg = ConfigManager::getHeavenPrayCfg(_prayId);
    // Both are needed: the pool holds the player's progress, the config the limits and awards.
    if (!pool || !cfg) return;
    showOnly({"wt_fushinode", "wt_heaven", "wt3", "wt_statue", "wt_target_award", "rlbl_record"});
    // Pool 1 gives heavendial_1003.png.
    find("img_statue_name")->setPicture(fmt::format("heavendial_{}.png", kFirstName + _prayId));
    find("img_statue")->setPicture(PathUtil::getHeavenPrayStatue(_prayId));
    // Prayers left until the prize: with must_num 50 and 12 made, it says 38.
    find<RichLabel>("rlbl_record")->setText(lang(kUntilPrize, cfg->must_num - pool->getCurPrayTimes()));
    showWinners(pool->getBriefRecordList(), kWinner);
    showPrizes(cfg->award_show);
    // The id is copied, so a claim goes to the pool that was drawn.
    showTargets(*pool, cfg->target_award,
                detached([prayId = _prayId](int index) { heaven().reqHeavenPrayTargetGet(prayId, index); }));
    refreshCosts();
}

void HeavenPrayView::refreshCosts() {
    if (const auto cfg = ConfigManager::getHeavenPrayCfg(_prayId))
        showCosts(cfg->getPrice(PrayKind::One), cfg->getPrice(PrayKind::Ten),
                  heaven().getModel().getPrayFreeTimes() > 0);
}

// A single prayer is sent at once while free ones remain; ten at a time are always paid for. The
// price is looked up first, so even a free prayer needs one.
void HeavenPrayView::pray(PrayKind kind) const {
    const std::optional<PrayPrice> price = heaven().getModel().getPrayPrice(_prayId, kind);
    if (!price) return;
    const Callback<> send = detached([prayId = _prayId, kind] { heaven().reqHeavenPray(prayId, kind); });
    if (kind == PrayKind::One && heaven().getModel().getPrayFreeTimes() > 0) return send();
    payForPrayer(*price, kAskForDiamonds, send);
}
