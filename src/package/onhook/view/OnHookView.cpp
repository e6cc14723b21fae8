/*
 * Runs the stage screen: it opens the idle map and the top bar as its children, draws the
 * challenge, income and entrances from the model, and leads to the boss fight. Global events call
 * `refreshView` or just the part they concern, so every refresh must bear being repeated. The
 * effects in `_chest` and `_bossEffect` are built when first needed and dropped in `deactive`.
 * Closing the victory screen sets off the income comparison, the new chapter and, after a pause,
 * the check for the fast fight gift.
 */
#include "package/onhook/view/OnHookView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/bag/BagEvents.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"
#include "package/formation/FormationController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/IncomeRiseTip.h"
#include "package/onhook/view/TimedNotice.h"
#include "package/strengthen/StrengthenController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kOpensAtLevel{11623}, kLevelTooLow{11004};
constexpr TextId kChestIsHeavy{19702}, kSpoilsAreWaiting{19703};

constexpr double kPollSeconds = 60, kTopBarDelay = 0.02, kDragonRedDelay = 0.5;
constexpr int kSceneOrder = 0, kPanelOrder = 1;

OnHookModel& stages() {
    return OnHookController::get().getModel();
}

// Reaching the limit is enough: a limit of 20 lets level 20 in. The look of the button and the tap
// on it both go by this.
bool mayChallenge(const OnHookLevelCfgVo& stage) {
    return KingData::get().getLevel() >= stage.getLevelLimit();
}

}  // namespace

void OnHookView::bindAllEvents() {
    onClick(_chestButton, &OnHookView::onChestTapped);
    onClick(_challenge, &OnHookView::challengeBoss);
    onClick(_fastFight, [] { fireGlobalEvent(Event::ON_HOOK_OPEN_FAST_FIGHT_VIEW); });
    onClick(_strengthen, [] { StrengthenController::get().openStrongthenView(); });
    onClick(_dragon, [] { HeroController::get().openDragonDestingyView(); });
    onClick("btn_detail", [] { fireGlobalEvent(Event::ON_HOOK_OPEN_DROP_INFO_VIEW); });
}

void OnHookView::addAllGlobalEventHandler() {
    // The player's level decides whether the boss is open, and may open the dragon entrance.
    addGlobalEventHandler(Event::UPDATE_LEVEL, [this] {
        refreshChallenge();
        refreshDragon();
    });
    addGlobalEventHandler(Event::ON_HOOK_VIP_UPDATE, &OnHookView::refreshFastFightRed);
    addGlobalEventHandler(Event::ON_HOOK_INFO_UPDATE, &OnHookView::refreshView);
    // The chest's look depends on the idle minutes, so a new time must reach it as well as the
    // labels.
    addGlobalEventHandler(Event::ON_HOOK_TIME_UPDATE, [this] {
        refreshView();
        refreshChestSoon();
    });
    addGlobalEventHandler(Event::UI_CLOSE, &OnHookView::onUIClose);
    addGlobalEventHandler(Event::SHOW_NOTICE_GUIDE, &OnHookView::checkIdleNotice);
    // The dragon's red dot is worked out half a second later and not within these events.
    addGlobalEventHandlers([this] { refreshSoon(kDragonRedDelay, &OnHookView::refreshDragon); }, Event::UPDATE_HEROEXP,
                           Event::bagUpdate);
    addGlobalEventHandler(Event::Update_Func_Info, [this](const FuncInfoUpdate& update) {
        if (contains(update.updateList, Func_ID_DragonDestiny)) refreshDragon();
    });
}

void OnHookView::setUp() {
    find("full_wt_content")->setZOrder(kPanelOrder);
    // `showIncomeRise` and `deactive` use the tip without a null check, so it has to exist before
    // either can run.
    _riseTip = make<IncomeRiseTip>(find("wt_resultTip"), _income);
}

void OnHookView::active() {
    // Lifts the lock that `collect` sets, so a collection cut short by closing the screen cannot
    // leave the chest dead on the next opening.
    _canCollect = true;
    const OnHookMapArgs rewards{find("wt_reward"), find("img_reward"), _chestHolder};
    // The map goes to order 0, behind the content that `setUp` put at 1. It is handed the chest's
    // widgets as its reward arguments.
    Game().UI.openUI(UI::OnHookMapView, rewards, refOf(*this))->setOrder(kSceneOrder);
    delayCallback(kTopBarDelay,
                  [this] { Game().UI.openUI(UI::OnHookTopView, {}, refOf(*this))->setOrder(kPanelOrder); });

    refreshView();
    checkIdleNotice();
    refreshChestSoon();
    setTimer(kPollSeconds, [] { OnHookController::get().reqOnHookTime(); });
    checkGuide();
    // One request goes out now instead of waiting for the 60-second poll, if the model says idling
    // is on.
    if (stages().isOnHook()) OnHookController::get().reqOnHookTime();
    showNewChapter();
}

void OnHookView::deactive() {
    // The member is emptied as the effect is destroyed. `refreshChest` and `refreshChallenge` test
    // it for null to know when to build a new one.
    if (_chest) std::exchange(_chest, nullptr)->destroy();
    if (_bossEffect) std::exchange(_bossEffect, nullptr)->destroy();
    TimedNotice::end(*_notice);
    _riseTip->hide();
}

void OnHookView::refreshView() {
    refreshChallenge();
    refreshIncome();
    refreshDragon();
    refreshFastFightRed();
}

void OnHookView::refreshChallenge() {
    const auto stage = stages().getCurLevelCfgVo();
    // Before the stage's configuration is there, the button keeps its last look.
    if (!stage) return;
    const bool isOpen = mayChallenge(*stage);
    const auto lockedLabel = find<Label>("lab_challenge");
    lockedLabel->setText(lang(kOpensAtLevel, stage->getLevelLimit()));
    lockedLabel->setVisible(!isOpen);
    find("wt_open")->setVisible(isOpen);

    // The effect is added only when there is none, so repeated refreshes do not stack it. It goes
    // again when the next stage asks for a higher level than the player has.
    if (isOpen && !_bossEffect) {
        _bossEffect = addSpineToNode(*_challenge, "E51340_QM", {.position = {_challenge->getWidth() / 2, 40}});
        _bossEffect->playCustom("action1");
    } else if (!isOpen && _bossEffect) {
        std::exchange(_bossEffect, nullptr)->destroy();
    }
}

void OnHookView::refreshIncome() {
    const int minutes = stages().getOnHookTime();
    // The bar is full at the configured most idle minutes; the label below shows the minutes
    // themselves.
    find<ProgressBar>("pt_time")->setProgress(minutes, ConfigManager::getSystemParam(OnHookParam::kMostIdleMinutes));
    find<Label>("lab_time")->setText(TimeUtil::getHMByTime(minutes));

    const auto stage = stages().getCurLevelCfgVo();
    if (!stage) return;
    for (const OnHookDefine::Income kind : OnHookDefine::kIncomes) {
        // The labels count from 1 and the kinds from their enum value: a kind of value 0 fills
        // `lab_rate1`.
        const auto rate = _income->find<Label>(fmt::format("lab_rate{}", static_cast<int>(kind) + 1));
        rate->setText(fmt::format("{}/m", stage->getIncome(kind).num));
    }
    showAwards(find("pgv_drops"), stage->getAwardList());
}

void OnHookView::refreshFastFightRed() {
    // No allowance yet counts as no free fights, so the dot stays off.
    const auto& allowance = stages().getOnHookVipVo();
    UIUtil::setRedDocVisible(_fastFight, allowance && allowance->freeTimes > 0);
}

void OnHookView::refreshDragon() {
    const bool isOpen = FuncOpenController::get().isFuncOpen(Func_ID_DragonDestiny);
    _dragon->setVisible(isOpen);
    // While the function is closed the model is not asked, and the dot is cleared along with the
    // entrance.
    const bool canRise = isOpen && HeroVeinController::get().getModel().isDragonLvUp();
    UIUtil::setRedDocVisible(_dragon, canRise, {.offset = {-10, -10}});
}

void OnHookView::checkIdleNotice() {
    // Hidden first, so that an earlier notice does not stay when the model grants none this time.
    _notice->setVisible(false);
    if (!stages().takeNotice(OnHookDefine::GUIDE_TYPE::Onhook)) return;
    _notice->find<Label>("lab_notice")->setText(lang(Random::get().between(0, 1) ? kChestIsHeavy : kSpoilsAreWaiting));
    TimedNotice::show(*_notice);
}

void OnHookView::onUIClose(const UIChange& closed) {
    const bool isVictory = closed.name == UI::BattleSuccView;
    if (isVictory) {
        showIncomeRise();
        showNewChapter();
    }
    // A victory, or the closing of a screen the tutorial wants read first, leads to the gift
    // check. Other closings do nothing here.
    if (isVictory || contains(GuideController::getReadFirst(), closed.name))
        delayCallback(GuideController::kReadingPause, [this] { checkFastFightGift(); });
}

void OnHookView::showIncomeRise() {
    const Ref<OnHookInfoVo> progress = stages().getOnHookInfoVo();
    if (!progress) return;
    // Compares the stage before the last progress with the current one. If either has no
    // configuration, there is nothing to compare and no tip appears.
    const auto before = stages().getLevelCfgVo(progress->getLastLevelId()), now = stages().getCurLevelCfgVo();
    if (before && now) _riseTip->show(*before, *now);
}

void OnHookView::showNewChapter() {
    if (stages().isOpenNewState()) fireGlobalEvent(Event::ON_HOOK_OPEN_DESC_VIEW);
}

void OnHookView::challengeBoss() {
    const auto stage = stages().getCurLevelCfgVo();
    if (!stage) return;
    // The button can be tapped while the stage is locked, so the level is checked here too, and
    // the tip names the level needed.
    if (!mayChallenge(*stage)) return TipsController::get().showTips(kLevelTooLow, stage->getLevelLimit());
    FormationController::get().openFormationView(
        {.type = Formation_Tab_Type::Main,
         .callBack = detached([] { BattleController::get().reqStartBattle(BATTLE_TYPE::Story); })});
}
