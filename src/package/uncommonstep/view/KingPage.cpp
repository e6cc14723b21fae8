/*
 * Runs the king tier's page: the clock, the opponents to challenge, the tries left and the award
 * for the rank. show draws everything from the model, and tick then keeps the clock going and asks
 * the server anew when the challenges open or end. The page also opens and closes the knockout's
 * view as that begins and ends. Actions that need the tier to be open pass through checkOpen,
 * which tells the player why not.
 */
#include "package/uncommonstep/view/KingPage.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/formation/FormationController.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/model/UncommonStepParams.h"
#include "package/uncommonstep/view/SeasonParts.h"

namespace {

constexpr TextId kOpensIn{541000}, kEndsIn{541001}, kRankOf{541002}, kNeedsDan{541005}, kOpensLater{37072};
constexpr TextId kMyRank{12005}, kUnranked{12007}, kRank{31007}, kPurchasesLeft{18013}, kNoPurchaseLeft{785};
constexpr TextId kRulesTitle{17023};
constexpr ParamId<RuleSections> kRules{399};

UncommonStepController& controller() {
    return UncommonStepController::get();
}

const KingMatchVo& king() {
    return controller().getModel().getKingUncommonStepVo();
}

bool isOpen() {
    return serverTime() > king().getOpenTime();
}

}  // namespace

void KingPage::setUp() {
    // Places count from 0 in the code and from 1 in the layout, so place 0 is playerNode1.
    for (int place = 0; place < kPlaces; ++place)
        onClick(fmt::format("playerNode{}", place + 1), [this, place] { challenge(place); });
    onClick("btn_refreshPlayer", [this] {
        if (!checkOpen()) return;
        controller().reqZzdwsRefreshChallenge();
        // Locks only after a request was really sent; a refusal by checkOpen leaves the button
        // usable. show releases the lock.
        _refreshLock->lock();
    });
    onClick("btn_buyBattleTimes", [this] { buyChallenge(); });
    bindLinks();
}

void KingPage::bindLinks() {
    onClick("btn_kingRank", [] { controller().reqGetZzdwsRankInfo(); });
    onClick("btn_setFormation",
            [] { FormationController::get().openFormationView({.type = Formation_Tab_Type::KingUncommonType}); });
    onClick("btn_seasonLegend", [] { Game().UI.openUI(UI::KingUncommonTopView); });
    onClick("btn_rankPreview", [] { Game().UI.openUI(UI::KingMatchRankAwardView); });
    onClick("btn_kingBattleRecord", [] { controller().reqGetZzdwsLog(1); });
    onClick("btn_kingRule", [] { TipsController::get().openRuleTipsView(lang(kRulesTitle), kRules); });
}

void KingPage::show() {
    const int rank = king().getRank();
    // Rank 0 stands for unranked and gets words in place of a number.
    find<Label>("lab_kingMyRank")
        ->setText(rank == 0 ? worded("{}:{}", lang(kMyRank), lang(kUnranked)) : lang(kRank, rank));
    _refreshLock->release();
    // Remembers the state at the time of drawing, so that tick asks for new info only if the
    // opening happens later.
    _wasOpen = isOpen();
    showClock();
    followKnockout();
    showOpponents();
    showAllowance();
    showRankAward();
}

void KingPage::close() {
    for (HeroFigure& figure : _figures) figure.destroy();
    // Forgetting this makes the next show open the knockout's view again if it is still under way.
    _hasOpenedKnockout = false;
    _askedAfter = 0;
}

// The clock.

void KingPage::tick(bool isShown) {
    // These three go on while the page is hidden; only the requests below wait for it to be shown.
    showClock();
    followKnockout();
    _refreshLock->tick();
    if (!isShown) return;
    // The exchange runs only once the tier is open, so the flag flips on the first such tick and
    // later ticks find it true.
    const bool hasOpened = isOpen() && !std::exchange(_wasOpen, true);
    const Timestamp end = king().getEndTimeStamp();
    // Asks once per end time. With an end of 1000, the tick at 1000 stores it and asks, and the
    // tick at 1001 finds 1000 already stored. A reply with a later end makes the next request
    // possible.
    const bool hasEnded = serverTime() >= end && std::exchange(_askedAfter, end) != end;
    // Both flags are worked out before this test, so each is brought up to date even if the other
    // alone would cause the request.
    if (hasOpened || hasEnded) controller().reqGetZzdwsInfo();
}

void KingPage::showClock() const {
    // Counts to the opening until the tier is open, and from then on to the end; the label above
    // switches with it.
    const Timestamp next = isOpen() ? king().getEndTimeStamp() : king().getOpenTime();
    find<Label>("rlab_battleState")->setText(lang(isOpen() ? kEndsIn : kOpensIn));
    find<Label>("lab_endTime")->setText(TimeUtil::getRemainTime17(secondsUntil(next)));
}

void KingPage::followKnockout() {
    const bool isUnderWay = !controller().getModel().isKingUncommonFinalClose();
    // Runs with every tick, so it acts only when the knockout's state differs from the one last
    // acted on.
    if (isUnderWay == _hasOpenedKnockout) return;
    _hasOpenedKnockout = isUnderWay;
    isUnderWay ? controller().openChampionView() : controller().closeChampionView();
}

// The opponents.

void KingPage::showOpponents() {
    for (int place = 0; place < kPlaces; ++place) showPlace(place, tryAt(king().getPlayerList(), place));
}

void KingPage::showPlace(int place, const KingPlayerVo* player) {
    const Ref<Widget> node = find(fmt::format("playerNode{}", place + 1));
    // Before the opening, a listed opponent's name and strength stay hidden, yet the figure below
    // is still placed, because that depends on the player alone.
    const bool isKnown = player && isOpen();
    node->find("wt_info")->setVisible(isKnown);
    node->find("lab_empty")->setVisible(!isKnown);
    node->find<Label>("lab_rank")->setText(isKnown ? lang(kRankOf, player->rank) : lang(kUnranked));
    if (isKnown) {
        node->find<Label>("lab_fight")->setText(player->fight);
        node->find<Label>("labl_name")
            ->setText(player->server_id != 0 ? nameInSeason(player->server_id, player->name) : player->name);
        node->find("wt_info")->restack();
    }
    HeroFigure& figure = at(_figures, place);
    // Destroyed before the test for a player, so that an empty place loses its old model too.
    figure.destroy();
    if (!player) return;
    const Ref<Widget> stand = node->find("wt_model");
    figure = addHeroModelByHead(*stand, player->image, {.actions = {"show"}, .position = {stand->getWidth() / 2, 0}},
                                {.level = player->fashion_lv});
}

// True needs both the opening time and the dan. Time is tested first, so a player who fails both
// sees only the tip about the time.
bool KingPage::checkOpen() const {
    if (!isOpen()) {
        TipsController::get().showTips(kOpensLater, TimeUtil::getRemainTime17(secondsUntil(king().getOpenTime())));
        return false;
    }
    if (controller().getModel().checkStageStage()) return true;
    TipsController::get().showTips(kNeedsDan, DanRules::getName(ConfigManager::getSystemParam(SeasonParam::kKingDan)));
    return false;
}

void KingPage::challenge(int place) const {
    const KingPlayerVo* player = tryAt(king().getPlayerList(), place);
    // checkOpen comes first so that its tip appears even for a tap on an empty place; the request
    // itself needs a player.
    if (checkOpen() && player) controller().reqGetZzdwsChallengePlayerInfo(player->player_id, player->rank);
}

// The tries, and what the rank earns.

void KingPage::showAllowance() const {
    find<Label>("lab_battleTime")
        ->setText(fmt::format("{}/{}", king().getChallengeCount(),
                              ConfigManager::getSystemParam(SeasonParam::kKingChallenges)));
    find<Label>("rlab_resBuyTImes")->setText(lang(kPurchasesLeft, controller().getModel().getKingResidueBuyCount()));
}

void KingPage::buyChallenge() const {
    if (!checkOpen()) return;
    const UncommonStepModel& season = controller().getModel();
    // What is left is the VIP level's limit less the purchases made, so it is tested before a
    // price is looked up for a purchase that is not allowed.
    if (season.getKingResidueBuyCount() <= 0) return TipsController::get().showTips(kNoPurchaseLeft);
    askForDiamonds(season.getKingBuyPrice(), detached([] { controller().reqBuyZzdwsCount(); }),
                   {.onShort = CommonText::kNotEnoughDiamonds});
}

void KingPage::showRankAward() const {
    const auto band = findRankBand(ConfigManager::getKingRankAwardCfg(), king().getRank());
    find("lab_emptyRank")->setVisible(king().getRank() == 0);
    // Without a matching band an empty list is passed on, which replaces the awards of an earlier
    // rank.
    showAwards(find("pgv_rankAward"), band ? band->rank_awards : ItemCounts{});
}
