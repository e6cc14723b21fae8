#include "package/dup/endless/view/EndlessView.h"

#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/GoalRow.h"
#include "package/common/RankBands.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupTables.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/view/DupParts.h"
#include "package/formation/FormationController.h"
#include "package/props/view/PropHead.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kTitle{12000}, kOwnRank{12006}, kUnranked{12007}, kWavesToGo{12009}, kStartsAt{12010};
constexpr TextId kPassedToday{12013}, kStart{12016}, kStartAgain{12017}, kFirstPassOf{12021};
constexpr TextId kAskToStartAnyway{12065}, kWavesUnit{12084}, kAllAwardsClaimed{21517};
constexpr ParamId<RuleSections> kRules{151};
constexpr int kRankAwardSlots = 3;
constexpr auto kFightMarkup =
    "<image valign=center width = 24 height = 24 color = '#ffffff' src='common_2016.png'></image>{}";

DupEndlessModel& model() {
    return DupEndlessController::get().getModel();
}

void editLineUp() {
    const FormationFightCallback onFight = detached([] {
        DupEndlessController::get().setEndlessStart(true);
        fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    });
    FormationController::get().openFormationView2(Formation_Tab_Type::Trial, onFight);
}

void start() {
    if (!model().getEndlessInfo()->hasAllDailyAwards()) return editLineUp();
    TipsController::get().openCustomTipsMessageView(lang(kAskToStartAnyway), detached([] { editLineUp(); }));
}

void askForSupport() {
    if (Game().UI.getIsOpenUI(UI::EndlessSupportView)) return;
    DupEndlessController::get().openEndlessSupportView();
    DupEndlessController::get().reqFriendSupportPanelInfo();
}

void openRanking() {
    DupEndlessController::get().openEndlessRankView();
    RankController::get().reqRankInfo(RankType::EndlessTrial, RankSubtype::All);
}

void fillRank(Widget& row, const Ref<RankInfoVo>& entry, int index) {
    row.find("img_rank")->setPicture(fmt::format("common_{}.png", 2001 + index));
    row.find<Label>("lab_name")->setText(entry->getTextByKey(RankAttrKey::PlayerName));
    row.find<Label>("lab_wave")->setText(toText(entry->getValueByKey(RankAttrKey::TrailPassFloor)) + lang(kWavesUnit));
}

}  // namespace

std::string EndlessView::getTitleName() const {
    return lang(kTitle);
}

void EndlessView::bindAllEvents() {
    onClick("btn_awardDetail", [] { DupEndlessController::get().openEndlessRewardView(); });
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_rankDetail", [] { openRanking(); });
    onClick("btn_askSupport", [] { askForSupport(); });
    onClick("btn_start", [] { start(); });
}

void EndlessView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ENDLESS_INFO, [this] {
        showButtons();
        showFirstPass();
    });
    addGlobalEventHandler(Event::UPDATE_FIRST_PASS_AWARD, &EndlessView::showFirstPass);
    addGlobalEventHandlers(&EndlessView::showButtons, Event::UPDATE_ENDLESS_DISPATCH_HERO,
                           Event::UPDATE_ENDLESS_SUPPORT_INFO, Event::INIT_ENDLESS_SUPPORT_INFO);
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, [this] { showTopThree(true); });
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, [this] {
        const Ref<RankInfoVo> own = RankController::get().getModel().getMyRankInfoVo(RankType::EndlessTrial);
        showOwnRank(own ? static_cast<int>(own->getValueByKey(RankAttrKey::Rank)) : 0);
    });
}

void EndlessView::active() {
    setOpenEffect(LEFT_TO_RIGHT);
    const auto entry = ConfigManager::getDuplicateListCfg(static_cast<int>(DUP_TYPE::ENDLESS));
    showAwards(find("wt_typicalAwards"), DupParts::withoutCounts(entry->awards));
    showTopThree(false);
    showOwnRank(0);
    showFirstPass();
    showButtons();
}

void EndlessView::deactive() {
    TextureCache::get().removeTexture(getPanelBg());
}

void EndlessView::showTopThree(bool isKnown) {
    RankModel::RankList best;
    if (isKnown)
        best =
            RankController::get().getModel().getRankList(RankType::EndlessTrial, RankSubtype::TopThree).value_or(best);
    find("lab_noRank")->setVisible(best.empty());
    find<List>("pgv_rank")->setItems(subTable(best, 1, 3), &fillRank);
}

void EndlessView::showOwnRank(int rank) {
    find<Label>("lab_myRank")->setText(lang(kOwnRank, rank == 0 ? lang(kUnranked) : toText(rank)));
    find("lab_rankNotice")->setVisible(rank <= 0);
    const auto band = findRankBand(ConfigManager::getTrialRankCfg(), rank);
    showAwards(find("wt_rankAwards"), band ? subTable(band->award, 1, kRankAwardSlots) : ItemCounts{});
}

void EndlessView::showFirstPass() {
    const Ref<EndlessVo> endless = model().getEndlessInfo();
    find<Label>("blab_record")->setText(endless->getMaxPassId());

    const int target = endless->getFirstPassTarget();
    const auto wave = ConfigManager::getTrialCfg(target);
    if (!wave) return showGoal(*find("wt_firstPass"), {.title = lang(kAllAwardsClaimed)});
    showGoal(*find("wt_firstPass"),
             {.title = lang(kFirstPassOf, target),
              .progress = lang(kWavesToGo, target - endless->getMaxPassId()),
              .awards = wave->first_award,
              .state = endless->getFetchId() != 0 ? ITEM_AWARD_STATE::CanGet : ITEM_AWARD_STATE::NotGet,
              .onClaim = detached([] { DupEndlessController::get().reqTrialGetAward(); })});
}

void EndlessView::showButtons() {
    const Ref<EndlessVo> endless = model().getEndlessInfo();
    const auto startButton = find<Button>("btn_start");
    startButton->setText(lang(model().checkAlreadyFight() ? kStart : kStartAgain));
    find<Label>("lab_startWave")->setText(lang(kStartsAt, endless->getStartId()));
    find<Label>("lab_todayPass")->setText(lang(kPassedToday, endless->getTodayPassNum()));
    find("lab_dailyDone")->setVisible(endless->hasAllDailyAwards());
    UIUtil::setRedDocVisible(find("btn_askSupport"), model().checkDispatchState());
    UIUtil::setRedDocVisible(startButton, model().checkAlreadyFight() && !model().isStart());
    showSupport();
}

void EndlessView::showSupport() {
    const std::optional<SupportFriendVo> support = model().getEndlessInfo()->getSupportInfo();
    find("lab_noSupport")->setVisible(!support);
    find("wt_support")->setVisible(support.has_value());
    if (!support) return;
    PropHead::createHead(find("wt_supportHead"), support->getIcon(), {.isHero = true, .scale = 0.35});
    find<Label>("lab_supportFight")
        ->setText(lang(CommonText::kAlignLeft, fmt::format(kFightMarkup, support->getFight())));
}
