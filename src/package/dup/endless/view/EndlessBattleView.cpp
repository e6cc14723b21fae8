#include "package/dup/endless/view/EndlessBattleView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleTables.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/common/ScreenPlacement.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/view/DupParts.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kWinnings{12062}, kAwardsBeginIn{12063}, kNoMoreAwardsToday{12064}, kAskToLeave{12066};
constexpr TextId kBuffIs{12078}, kRevivalBuff{12085}, kWave{12086};
/// The one buff that has a line of its own.
constexpr int kRevivalBuffId = 11;
constexpr double kBannerDrop = 230, kBannerLingers = 1, kNotchDrop = 20;

Ref<EndlessVo> getEndless() {
    return DupEndlessController::get().getModel().getEndlessInfo();
}

std::string describeBuff(int buffId) {
    if (buffId == kRevivalBuffId) return lang(kRevivalBuff);
    return lang(kBuffIs) + ConfigManager::getBuffCfg(ConfigManager::getTrialBuffCfg(buffId)->buff_id)->desc;
}

std::string describeWinnings(const EndlessVo& endless) {
    if (!endless.getAwardList().empty()) {
        const auto describe = [](const auto& award) { return DupParts::iconAndAmount({award.first, award.second}); };
        return join(mapped(endless.getAwardList(), describe), ",");
    }
    if (endless.hasAllDailyAwards()) return lang(kNoMoreAwardsToday);
    const int waveCount = static_cast<int>(ConfigManager::getTrialCfg().size());
    return lang(kAwardsBeginIn, endless.getStartId() + endless.getTodayPassNum() + 1 - endless.getCurId(),
                std::min(endless.getStartId() + DupDefine::kEndlessPaidWaves - 1, waveCount));
}

}  // namespace

void EndlessBattleView::bindAllEvents() {
    onClick(_awardButton, [] { Game().UI.openUI(UI::EndlessChatpterAward); });
    onClick("btn_exit", [] {
        TipsController::get().openCustomTipsMessageView(
            lang(kAskToLeave), detached([] { BattleController::get().reqBattleAward(BATTLE_TYPE::EndlessDup); }));
    });
}

void EndlessBattleView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_FIRST_PASS_AWARD, &EndlessBattleView::showAwardCorner);
    addGlobalEventHandler(Event::BATTLE_PLAYER_ENDED, &EndlessBattleView::close);
    addGlobalEventHandler(Event::UPDATE_ENDLESS_BATTLE_INFO, [this] {
        refresh();
        playBanner();
    });
}

void EndlessBattleView::setUp() {
    clearNotch(*find("wt_top"), kNotchDrop);
    _banner = addSpineToNode(*_bannerNode, "E51142_QM", {.position = {_bannerNode->getWidth() / 2, -kBannerDrop}});
    _banner->setZOrder(-1);
    _banner->stop();
    _banner->registerOneLoopCompleteHandler(
        whileAlive([this] { delayCallback(kBannerLingers, [this] { _bannerNode->setVisible(false); }); }));
}

void EndlessBattleView::refresh() {
    const Ref<EndlessVo> endless = getEndless();
    find<Label>("lab_wave")->setText(lang(kWave, endless->getCurId()));
    if (endless->getBuffId() != 0) find<Label>("lab_buff")->setText(describeBuff(endless->getBuffId()));
    showAwardCorner();
    find<Label>("lab_awardNotice")->setText(lang(kWinnings, describeWinnings(*endless)));
}

void EndlessBattleView::playBanner() {
    clearAllDelayCallback();
    find<Label>("blab_bannerWave")->setText(getEndless()->getCurId());
    _bannerNode->setVisible(true);
    _banner->play(false);
}

void EndlessBattleView::showAwardCorner() {
    const Ref<EndlessVo> endless = getEndless();
    const bool isClaimable = endless->getFetchId() != 0;
    find("wt_awardCorner")->setVisible(!endless->isOutOfFirstPassAwards());
    find<Label>("lab_nextAward")
        ->setText(isClaimable ? lang(CommonText::kClaimable) : toText(endless->getNextAwardDupId()));
    find("lab_before")->setVisible(!isClaimable);
    find("lab_after")->setVisible(!isClaimable);
    find("wt_nextAward")->restack();

    if (isClaimable && !_glow) {
        const Vec2 centre{_awardButton->getWidth() / 2, _awardButton->getHeight() / 2};
        _glow = addSpineToNode(*_awardButton, "E31312_QM", {0.6, centre});
        _glow->setZOrder(-1);
    } else if (!isClaimable && _glow) {
        std::exchange(_glow, nullptr)->destroy();
    }
}
