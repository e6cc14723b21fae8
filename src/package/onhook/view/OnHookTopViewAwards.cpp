/*
 * Fills the two award entrances of the top bar: the next award for cleared stages, with its panel,
 * hint, preview and claim, and the timed online award with its countdown. The methods for the
 * stage award each ask the model for the next one anew, so a tap acts on the state of that moment
 * and not on what was last drawn. Between calls only the figure in `_awardHero` and the timer in
 * `_countdown` are kept, and each refresh clears its own before it may set a new one.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/OnHookTopView.h"
#include "package/onhook/view/TimedNotice.h"
#include "package/props/model/vo/ItemAwardStateVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kStagesToGo{48133};
constexpr std::string_view kAwardNameColor = "#a54d22";
constexpr double kHintSeconds = 10;
constexpr int kDemoStar = 5;

// Each shows beyond that stage.
constexpr int kPanelStage = 1, kHintStage = 2, kOnlineAwardStage = 3;

constexpr PathUtil::ById kAwardNamePath{"icons/story_award/txt_story{}.png"};
constexpr PathUtil::ById kAwardInfoPath{"icons/story_award/story{}.png"};
constexpr PathUtil::ById kAwardItemPath{"icons/story_award/story_award_{}.png"};

const OnHookModel& stages() {
    return OnHookController::get().getModel();
}

}  // namespace

void OnHookTopView::refreshExtraAward() {
    const auto award = stages().getNextAwardState();
    // Level 1 still hides the panel, level 2 is the first to show it. It also stays away while a
    // battle type is on show.
    const bool isShown =
        award && stages().getCurLevel() > kPanelStage && !BattleController::get().getCurShowBattleType();
    _extraAward->setVisible(isShown);
    if (!isShown) return;

    const auto name = _extraAward->find("img_awardName"), item = _extraAward->find("img_awardItem");
    name->setPicture(kAwardNamePath(award->index));
    _extraAward->find("img_awardInfo")->setPicture(kAwardInfoPath(award->index));
    // The next award may be an item, and then nothing below would replace the figure of the hero
    // before it.
    _awardHero.destroy();
    item->setVisible(!award->isHero());
    if (award->isHero())
        _awardHero = addHeroModel(*find("wt_awardHero"), award->hero_tid, {.scale = 0.8, .position = {60, -10}});
    else
        item->setPicture(kAwardItemPath(award->index));

    // The claim button takes the place of the name and the progress bar: an award shows either the
    // one or the others.
    const auto claim = _extraAward->find("btn_pass_award");
    claim->setVisible(award->isClaimable());
    UIUtil::setRedDocVisible(claim, award->isClaimable());
    name->setVisible(!award->isClaimable());
    const auto progress = _extraAward->find<ProgressBar>("pt_award");
    progress->setVisible(!award->isClaimable());
    // The award's index is also the number of stages it asks for: with 7 cleared and an index of
    // 10 the bar reads 7/10.
    progress->setProgress(stages().getClearedCount(), award->index);
    progress->find<Label>("lab_progress")->setText(fmt::format("{}/{}", stages().getClearedCount(), award->index));
}

void OnHookTopView::showExtraAwardHint() {
    if (!stages().getOnHookInfoVo()) return;
    // At level 2 this hides the panel that `refreshExtraAward` would show; `finishFlyIn` brings it
    // back by calling that method.
    if (stages().getCurLevel() <= kHintStage) return _extraAward->setVisible(false);
    // Ended before the checks below, so a hint from the last award does not stay up when the next
    // is missing or already claimable.
    TimedNotice::end(*_awardNotice);
    const auto award = stages().getNextAwardState();
    if (!award || award->isClaimable()) return;
    // The stages still to go: an index of 10 with 7 cleared gives 3.
    const std::string hint = lang(kStagesToGo, award->index - stages().getClearedCount(), kAwardNameColor,
                                  OnHookModel::getExtraAwardName(*award));
    _awardNotice->find<RichLabel>("rlab_hint")->setText(lang(CommonText::kAlignCenter, hint));
    TimedNotice::show(*_awardNotice, kHintSeconds);
}

void OnHookTopView::previewExtraAward() {
    const auto award = stages().getNextAwardState();
    if (!award) return;
    // A hero is previewed at five stars. An item award shows the tips of its first entry alone,
    // and an empty list shows nothing.
    if (award->isHero()) return HeroController::get().openHeroView(make<HeroDemoVo>(award->hero_tid, kDemoStar));
    if (!award->award_list.empty()) TipsController::get().openItemTips(award->award_list.front().tid);
}

void OnHookTopView::claimExtraAward() {
    const auto award = stages().getNextAwardState();
    if (award && award->isClaimable()) OnHookController::get().reqStoryExtraGet(award->index);
}

void OnHookTopView::refreshOnlineAward() {
    // The handle is set to zero as its timer is killed, so at most one countdown runs, however
    // often this is called.
    killTimer(std::exchange(_countdown, 0));
    const ActivityOnlineModel& awards = ActivityOnlineController::get().getModel();
    const Ref<ItemAwardStateVo> next = awards.getUnGotAwardStateVo();
    const auto holder = _timeReward->find("wt_item");
    Game().UIEffect.removeSpine(*holder, "E10040_QM");
    // Until the stage info has arrived, the level does not count and a waiting award is enough.
    // After that the entrance needs level 4 or more.
    _timeReward->setVisible(next && (!stages().getOnHookInfoVo() || stages().getCurLevel() > kOnlineAwardStage));
    // Stands before the return below, so the excursion entrance is refreshed even when no online
    // award is left.
    refreshExcursion();
    if (!next) return;

    if (const Ref<ItemVo> item = atOr(next->getAwardList(), 0))
        PropItem::createItem(holder, item, {.isShowTips = false, .scale = 0.6});
    const auto label = _timeReward->find<Label>("lab_state");
    label->setText(OnHookController::get().getOnlineAwawrdRefreshTime());
    // An award that is ready gets the effect and no countdown.
    if (OnHookController::get().checkOnlineRedDoc()) {
        Game().UIEffect.addSpineRo(*holder, "E10040_QM", {.action = "action1", .loop = true})->setZOrder(1000);
        return;
    }
    // The claim time is captured once, when the timer starts. With a claim time of 100, the tick
    // at 100 still writes the label and the one at 101 ends the timer.
    _countdown = setTimer(1, [this, label, claimTime = awards.getOnlineAwardGetTime()] {
        if (serverTime() > claimTime) return killTimer(std::exchange(_countdown, 0));
        label->setText(OnHookController::get().getOnlineAwawrdRefreshTime());
    });
}
