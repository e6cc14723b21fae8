/*
 * Draws the run's state over the battle and redraws it as events come in. Fight info refreshes
 * everything and plays the wave banner, while a first-pass award touches just its own corner. All
 * values are read afresh from the trial's record, so the record must be updated before those
 * events fire. The view closes when the player's battle ends.
 */
#include "package/dup/endless/view/EndlessBattleView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleTables.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/common/ScreenPlacement.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/view/DupParts.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kWinnings{12062}, kNoMoreAwardsToday{12064}, kAskToLeave{12066};
constexpr TextId kBuffIs{12078}, kRevivalBuff{12085};
/// The one buff that has a line of its own.
constexpr int kRevivalBuffId = 11;
constexpr double kBannerDrop = 230, kBannerLingers = 1, kNotchDrop = 20;

}  // namespace

void EndlessBattleView::bindAllEvents() {
    // The click handlers keep this reference, so the traits must outlive the view.
    const TrialTraits& traits = getTrial().getTraits();
    onClick(_awardButton, [&traits] { Game().UI.openUI(traits.screens.chapterAward); });
    onClick("btn_exit", [&traits] {
        // Agreeing to leave just asks for the battle award; the view itself stays until
        // BATTLE_PLAYER_ENDED.
        TipsController::get().openCustomTipsMessageView(
            lang(kAskToLeave), detached([type = traits.battleType] { BattleController::get().reqBattleAward(type); }));
    });
}

void EndlessBattleView::addAllGlobalEventHandler() {
    const TrialTraits::Events& events = getTrial().getTraits().events;
    addGlobalEventHandler(events.firstPassAward, &EndlessBattleView::showAwardCorner);
    addGlobalEventHandler(Event::BATTLE_PLAYER_ENDED, &EndlessBattleView::close);
    addGlobalEventHandler(events.fightInfo, [this] {
        refresh();
        playBanner();
    });
}

void EndlessBattleView::setUp() {
    clearNotch(*find("wt_top"), kNotchDrop);
    _banner = addSpineToNode(*_bannerNode, "E51142_QM", {.position = {_bannerNode->getWidth() / 2, -kBannerDrop}});
    _banner->setZOrder(-1);
    _banner->stop();
    // The banner node is hidden one second after the animation has run through, not at once, so
    // that the wave number can still be read.
    _banner->registerOneLoopCompleteHandler(
        whileAlive([this] { delayCallback(kBannerLingers, [this] { _bannerNode->setVisible(false); }); }));
}

std::string EndlessBattleView::describeBuff(int buffId) const {
    if (buffId == kRevivalBuffId) return lang(kRevivalBuff);
    // Two lookups are needed: the trial's own table turns the offered id into a buff_id, and the
    // general buff table holds the description.
    return lang(kBuffIs) + ConfigManager::getBuffCfg(getTrial().getTraits().buffs(buffId)->buff_id)->desc;
}

std::string EndlessBattleView::describeWinnings() const {
    const Ref<EndlessVo> endless = getTrial().getRecord();
    // Actual winnings come first, then the notice that the day's awards are used up, and last the
    // countdown. With start 41, two waves passed today and the run at wave 41, the countdown is 41
    // + 2 + 1 - 41 = 3.
    if (!endless->getAwardList().empty()) {
        const auto describe = [](const auto& award) { return DupParts::iconAndAmount({award.first, award.second}); };
        return join(mapped(endless->getAwardList(), describe), ",");
    }
    if (endless->hasAllDailyAwards()) return lang(kNoMoreAwardsToday);
    return lang(getTrial().getTraits().texts.awardsBeginIn, endless->getWavesUntilAwards(), endless->getLastPaidWave());
}

void EndlessBattleView::refresh() {
    const Ref<EndlessVo> endless = getTrial().getRecord();
    find<Label>("lab_wave")->setText(lang(getTrial().getTraits().texts.wave, endless->getCurId()));
    if (endless->getBuffId() != 0) find<Label>("lab_buff")->setText(describeBuff(endless->getBuffId()));
    showAwardCorner();
    find<Label>("lab_awardNotice")->setText(lang(kWinnings, describeWinnings()));
}

void EndlessBattleView::playBanner() {
    // Cancels a hide still pending from the previous wave, which would otherwise cut the new
    // banner short. It clears every delayed callback of this view, so one added for another
    // purpose would be lost too.
    clearAllDelayCallback();
    find<Label>("blab_bannerWave")->setText(getTrial().getRecord()->getCurId());
    _bannerNode->setVisible(true);
    _banner->play(false);
}

void EndlessBattleView::showAwardCorner() {
    const Ref<EndlessVo> endless = getTrial().getRecord();
    const bool isClaimable = endless->getFetchId() != 0;
    find("wt_awardCorner")->setVisible(!endless->isOutOfFirstPassAwards());
    find<Label>("lab_nextAward")
        ->setText(isClaimable ? lang(CommonText::kClaimable) : toText(endless->getNextAwardDupId()));
    find("lab_before")->setVisible(!isClaimable);
    find("lab_after")->setVisible(!isClaimable);
    // Closes the gaps left by the labels around the number, so it has to follow the visibility
    // changes.
    find("wt_nextAward")->restack();

    // _glow doubles as the flag that the effect exists: repeated calls neither stack a second one
    // nor destroy it twice.
    if (isClaimable && !_glow) {
        const Vec2 centre{_awardButton->getWidth() / 2, _awardButton->getHeight() / 2};
        _glow = addSpineToNode(*_awardButton, "E31312_QM", {0.6, centre});
        _glow->setZOrder(-1);
    } else if (!isClaimable && _glow) {
        std::exchange(_glow, nullptr)->destroy();
    }
}
