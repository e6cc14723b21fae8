/*
 * Draws the entry screen of the endless trial and wires its buttons. active() paints it from what
 * the trial's record already holds and leaves the ranking blank; the global event handlers then
 * repaint just the part whose data has changed. Drawing that other trials share goes through
 * TrialParts, which gets the controller as its TrialMode and the view's root as the panel to fill.
 * The view keeps no data of its own, so any of its show methods may be called again at any time.
 */
#include "package/dup/endless/view/EndlessView.h"

#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupTables.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/endless/view/TrialParts.h"
#include "package/dup/view/DupParts.h"
#include "package/formation/FormationController.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/tips/TipsController.h"

namespace {

// kStartsAt and kPassedToday are passed to lang with a number to fill in; the other texts stand
// alone.
constexpr TextId kTitle{12000}, kStartsAt{12010}, kPassedToday{12013}, kStart{12016}, kStartAgain{12017};
constexpr TextId kAskToStartAnyway{12065}, kWavesUnit{12084};
constexpr ParamId<RuleSections> kRules{151};

// The same object serves as the TrialMode that the shared parts expect.
DupEndlessController& trial() {
    return DupEndlessController::get();
}

// Opens the line-up for a trial fight. The callback captures nothing from the view, so it can
// still run after this screen has gone. It marks the record as started before the event, so that
// whoever recomputes the red dots reads the new state.
void editLineUp() {
    const FormationFightCallback onFight = detached([] {
        trial().getRecord()->setEndlessStart(true);
        fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    });
    FormationController::get().openFormationView2(Formation_Tab_Type::Trial, onFight);
}

// With daily awards still to earn, the line-up opens at once. Once all of them are earned the
// player has to confirm first, and only the confirmation leads to editLineUp().
void start() {
    if (!trial().getRecord()->hasAllDailyAwards()) return editLineUp();
    TipsController::get().openCustomTipsMessageView(lang(kAskToStartAnyway), detached([] { editLineUp(); }));
}

// Guards against opening the support screen a second time while it is open.
void askForSupport() {
    if (!Game().UI.getIsOpenUI(UI::EndlessSupportView)) DupEndlessController::get().openEndlessSupportView();
}

}  // namespace

std::string EndlessView::getTitleName() const {
    return lang(kTitle);
}

void EndlessView::bindAllEvents() {
    onClick("btn_awardDetail", [] { DupEndlessController::get().openEndlessRewardView(); });
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_rankDetail", [] { TrialParts::openRanking(trial(), UI::EndlessRankMasterView); });
    onClick("btn_askSupport", [] { askForSupport(); });
    onClick("btn_start", [] { start(); });
}

void EndlessView::addAllGlobalEventHandler() {
    // The trial's info touches both the first-pass row and the buttons with their labels, so both
    // are redrawn.
    addGlobalEventHandler(Event::ENDLESS_INFO, [this] {
        showButtons();
        showFirstPass();
    });
    addGlobalEventHandler(Event::UPDATE_FIRST_PASS_AWARD, &EndlessView::showFirstPass);
    // Lending a hero or taking one changes a red dot and the support panel, and showButtons()
    // covers both.
    addGlobalEventHandlers(&EndlessView::showButtons, Event::UPDATE_ENDLESS_DISPATCH_HERO,
                           Event::UPDATE_ENDLESS_SUPPORT_INFO, Event::INIT_ENDLESS_SUPPORT_INFO);
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, [this] { showTopThree(true); });
    // A missing entry for the player is turned into rank 0, the value that the shared part words
    // as unranked.
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, [this] {
        const Ref<RankInfoVo> own = RankController::get().getModel().getMyRankInfoVo(RankType::EndlessTrial);
        showOwnRank(own ? static_cast<int>(own->getValueByKey(RankAttrKey::Rank)) : 0);
    });
}

void EndlessView::active() {
    setOpenEffect(LEFT_TO_RIGHT);
    const auto entry = ConfigManager::getDuplicateListCfg(static_cast<int>(DUP_TYPE::ENDLESS));
    showAwards(find("wt_typicalAwards"), entry->awards);
    // Nothing is read from the ranking model yet. The blank list and rank 0 stand until the two
    // rank events bring the values.
    showTopThree(false);
    showOwnRank(0);
    showFirstPass();
    showButtons();
}

// Drops the background picture from the texture cache when the screen goes, rather than keeping it
// in memory.
void EndlessView::deactive() {
    TextureCache::get().removeTexture(getPanelBg());
}

// With isKnown false, or with no list in the model, best stays empty and the panel shows its
// notice for an empty ranking.
void EndlessView::showTopThree(bool isKnown) {
    RankModel::RankList best;
    if (isKnown)
        best =
            RankController::get().getModel().getRankList(RankType::EndlessTrial, RankSubtype::TopThree).value_or(best);
    TrialParts::showTopThree(*getRoot(), best, [](Amount waves) { return toText(waves) + lang(kWavesUnit); });
}

void EndlessView::showOwnRank(int rank) {
    TrialParts::showOwnRank(*getRoot(), trial(), rank);
}

void EndlessView::showFirstPass() {
    find<Label>("blab_record")->setText(trial().getRecord()->getMaxPassId());
    TrialParts::showFirstPass(*find("wt_firstPass"), trial());
}

// Redraws whatever depends on the record apart from the first-pass row: the start button, the
// day's progress, the red dots and the support taken.
void EndlessView::showButtons() {
    const Ref<EndlessVo> endless = trial().getRecord();
    const auto startButton = find<Button>("btn_start");
    startButton->setText(lang(endless->checkAlreadyFight() ? kStart : kStartAgain));
    find<Label>("lab_startWave")->setText(lang(kStartsAt, endless->getStartId()));
    find<Label>("lab_todayPass")->setText(lang(kPassedToday, endless->getTodayPassNum()));
    find("lab_dailyDone")->setVisible(endless->hasAllDailyAwards());
    UIUtil::setRedDocVisible(find("btn_askSupport"), endless->checkDispatchState());
    UIUtil::setRedDocVisible(startButton, endless->awaitsFirstRun());
    TrialParts::showSupport(*getRoot(), *endless);
}
