/*
 * Draws the arena's challenge page from the model and turns its taps into requests. `setUp` wires
 * the buttons, `open` resets the chests and the refresh lock for a new opening, and `show` redraws
 * each section from what the model holds at that moment. Nearly no data is kept here, only the
 * figures on their stands and whether opponents were ever drawn, so a section can be redrawn alone
 * whenever its data changes. Taps are checked against the model first, and a failed check ends in
 * a toast instead of a request.
 */
#include "package/jzarena/view/JZArenaChallengePage.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/TimeUtil.h"
#include "package/arena/ArenaController.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/RankBoard.h"
#include "package/common/Recharge.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzarena/view/DanBadge.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kRank{541002}, kOwnRank{609062}, kUnranked{12007}, kFraction{609063};
constexpr TextId kSeasonLeft{609050}, kSeasonOver{609049}, kPauseLeft{609051};
constexpr TextId kChestsOf{609088}, kChestHelp{609089};
// Refusals.
constexpr TextId kClosed{609038}, kResting{609046}, kNoTickets{609047}, kNoDefence{609048};
constexpr TextId kTopDan{609052}, kFewPoints{609053}, kNoDiamonds{38014};
constexpr TextId kAskToClear{609054};

constexpr ParamId<int> kClearPrice{413};
/// The second number is a ticket's price in diamonds.
constexpr ParamId<std::vector<int>> kTicketPrice{104};
constexpr int kMostTickets = 40;

constexpr auto kPromotionLight = "E70102_QM", kFullBarLight = "E70103_QM";
constexpr Vec2 kBoxTipOffset{-70, 80};
constexpr double kFigureScale = 0.85;

const JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

// Goes through every defence type, not just those that the current dan uses. A type with nothing
// saved and one saved without heroes both count as 0.
int countDefenceTeams() {
    return sumOf(JZArenaDefine::Def_Formation_List, [](Formation_Type type) {
        const Ref<FormationVo> saved = FormationController::get().getModel().getFormationByType(type);
        return saved && !saved->getIsEmpty() ? 1 : 0;
    });
}

// Removing comes first even when the light is to stay on: sections are redrawn often, and each
// redraw would otherwise add another looping effect on top of the last.
void setLight(const Ref<Widget>& widget, const std::string& animation, bool isLit) {
    Game().UIEffect.removeSpine(*widget, animation);
    if (isLit) Game().UIEffect.addSpineRo(*widget, animation, {.loop = true});
}

}  // namespace

void JZArenaChallengePage::setUp() {
    _tickets = createHeldItem(find("wt_ticket"), ITEM_TID::ArenaChallenge);
    bindHelpButton(find("btn_tip"), kChestHelp);
    onClick("btn_add", [this] { buyTickets(); });
    onClick("btn_refresh", [this] { refresh(); });
    onClick("btn_cd", [this] { clearPause(); });
    onClick("btn_up", [this] { promote(); });
    onClick("wt_dan", [] { Game().UI.openUI(UI::JZArenaRankView); });
}

void JZArenaChallengePage::open() {
    _boxes->reset();
    _refreshLock->release();
}

void JZArenaChallengePage::show() {
    showOpponents();
    showBoxes();
    showPromotion();
    showOwnDan();
    showTimes();
}

/// The first time, one figure a frame.
void JZArenaChallengePage::showOpponents() {
    // `exchange` hands back the old flag and sets it at once, so a second call counts as a later
    // one even if the first call's steps are still waiting for their frames. Later calls fill the
    // slots directly and leave `steps` empty. The steps are bound to the page's life because they
    // run after this method has returned.
    const bool isFirst = !std::exchange(_hasShownOpponents, true);
    std::vector<TimerManager::Call> steps;
    for (int slot = 0; slot < std::ssize(_slots); ++slot) {
        if (isFirst)
            steps.push_back(whileAlive([this, slot](double) { showOpponent(slot); }));
        else
            showOpponent(slot);
    }
    TimerManager::get().splitToFrames(steps, 1);
}

// Fills a slot even when no opponent is offered for it. With 3 offered, slot 3 gets the texts of a
// default opponent, no figure and a tap that does nothing, so nothing from the previous offer
// stays behind.
void JZArenaChallengePage::showOpponent(int slot) {
    const std::vector<JZArenaOpponent>& offered = arena().getVsList();
    const bool isTaken = slot < std::ssize(offered);
    // A copy, not a reference: the tap handler below keeps it, and the model's list may have been
    // replaced by the time of the tap.
    const JZArenaOpponent opponent = isTaken ? offered[slot] : JZArenaOpponent();
    const Widget& place = *_slots[slot];
    const Ref<Widget> stand = place.find("wt_model");

    // The old figure has to go before a new one is put on the same stand, and the handle is reset
    // so that an empty slot doesn't keep one to a destroyed figure.
    _figures[slot].destroy();
    _figures[slot] = {};
    if (isTaken)
        _figures[slot] =
            addHeroModelByHead(*stand, opponent.image,
                               {.actions = {"show"}, .scale = kFigureScale, .position = {stand->getWidth() / 2, 0}},
                               {opponent.fashionId, opponent.imageLv});
    place.find<Label>("lab_name")->setText(nameWithZone(opponent.server_id, opponent.player_name));
    place.find<Label>("lab_fight")->setText(opponent.fight);
    place.find("wt_fight")->restack();
    place.find<Label>("lab_rank")->setText(lang(kRank, opponent.rank));
    // The price is one ticket for each team, the same number that `challenge` demands.
    place.find<Label>("lab_cost")->setText(JZArenaController::get().getTeamNum());

    const auto onTap = [this, isTaken, opponent] {
        if (isTaken) challenge(opponent);
    };
    onClick(_slots[slot], onTap);
    onClick(place.find("btn_challenge"), onTap);
}

// Besides answering, this runs `_onClosed`, so a caller must stop at once on false. `refresh` asks
// the model itself because it only toasts and stays on the page.
bool JZArenaChallengePage::checkSeason() {
    if (!arena().getIsNotOpen()) return true;
    TipsController::get().showTips(kClosed);
    _onClosed();
    return false;
}

// The order decides which single toast appears when several things are wrong. The season comes
// first, since without one the other reasons don't matter.
void JZArenaChallengePage::challenge(const JZArenaOpponent& opponent) {
    if (!checkSeason()) return;
    TipsController& tips = TipsController::get();
    if (arena().getCDTime() != 0) return tips.showTips(kResting);
    const int teams = JZArenaController::get().getTeamNum();
    if (Holdings::count(ITEM_TID::ArenaChallenge) < teams) return tips.showTips(kNoTickets);
    // The table is indexed from 0 by the number of teams: a fight with 1 team reads entry 0, one
    // with 3 teams reads entry 2. The entry says how many defence teams must be filled.
    if (countDefenceTeams() < at(JZArenaDefine::NeedFormationNum, teams - 1)) return tips.showTips(kNoDefence);
    JZArenaController::get().reqJZArenaChallengeInfo(JZArenaDefine::ChallengeType::Player, opponent.player_id,
                                                     opponent.rank);
}

void JZArenaChallengePage::showBoxes() {
    const auto dan = ConfigManager::getJZArenaConfig(arena().getBoxDan());
    find<Label>("lab_boxes")->setText(dan ? lang(kChestsOf, lang(dan->name)) : "");

    const std::vector<JZArenaCfg::Box> rows = arena().getBoxCfgList();
    std::vector<AwardBox> boxes;
    // The chests share one counter, so the full mark is the highest target and not the sum. With
    // targets 5, 10 and 20 and a progress of 23, the label gets 20 and 20, while the bar is given
    // the raw 23.
    int fullTarget = 0;
    for (const JZArenaCfg::Box& row : rows) {
        fullTarget = std::max(fullTarget, row.target);
        boxes.push_back(boxOf(boxes.size(), row));
    }
    _boxes->show(arena().getBoxProgress(), boxes);
    find<Label>("lab_boxProgress")
        ->setText(lang(kFraction, std::min(arena().getBoxProgress(), fullTarget), fullTarget));
}

AwardBox JZArenaChallengePage::boxOf(std::size_t index, const JZArenaCfg::Box& row) {
    using enum ITEM_AWARD_STATE;
    // Chests count from 1 in the widget names, in the model and in the claim request, but
    // `getPairedChest` takes the index from 0.
    const int number = static_cast<int>(index) + 1;
    // The awards are copied because the rows are local to `showBoxes`. The chest is looked up only
    // at the tap, so the bubble appears where the chest is then.
    const auto showAwards = [this, number, awards = row.award] {
        const Ref<Widget> chest = find(fmt::format("wt_box{}.wt_chest", number));
        Game().UI.openUI(UI::JZArenaBoxAwardTipView, {awards, chest->getScreenPosition() + kBoxTipOffset});
    };
    // The target is compared before the claim: at a progress of 10, a target of 20 is `NotGet`,
    // while a target of 10 is `Got` or `CanGet`. Claiming uses no member and may outlive the page;
    // looking calls `find` and may not.
    return {.target = row.target,
            .box = {.state = row.target > arena().getBoxProgress() ? NotGet
                             : arena().getIsReceive(number)        ? Got
                                                                   : CanGet,
                    .onClaim = detached([number] { JZArenaController::get().reqJzArenaBoxGet(number); }),
                    .onLook = whileAlive(showAwards)},
            .chest = getPairedChest(index)};
}

void JZArenaChallengePage::showPromotion() {
    const auto dan = arena().getJZArenaCfg();
    const int needed = dan ? dan->need_integral : 0;
    const bool isTop = arena().isTopDan(), canRise = arena().getIsCanUpBattle();
    const auto bar = find<ProgressBar>("pb_up");
    // The top dan has nothing left to reach, so the bar is given 1 of 1 and looks full whatever
    // the points are.
    bar->setProgress(isTop ? 1 : arena().getCurIntegral(), isTop ? 1 : needed);
    find<Label>("lab_up")->setText(isTop ? "max" : lang(kFraction, arena().getCurIntegral(), needed));
    setLight(find("btn_up"), kPromotionLight, canRise);
    setLight(bar, kFullBarLight, canRise);
}

// The top dan is asked about before the points, so that its player isn't told to collect more. The
// season comes last here, as its check also leaves the page. Tickets are counted in
// `JZArenaUpgradeMatchView::confirm`.
void JZArenaChallengePage::promote() {
    TipsController& tips = TipsController::get();
    if (arena().isTopDan()) return tips.showTips(kTopDan);
    if (!arena().getIsCanUpBattle()) return tips.showTips(kFewPoints);
    if (arena().getCDTime() != 0) return tips.showTips(kResting);
    if (checkSeason()) JZArenaController::get().reqJZArenaChallengeInfo(JZArenaDefine::ChallengeType::Promotion);
}

void JZArenaChallengePage::showOwnDan() {
    const int dan = arena().getDan(), rank = arena().getRank();
    const Ref<Widget> badge = find("wt_danBadge");
    showDanBadge(*badge, dan);
    badge->setScale(dan == 1 ? 0.9 : dan == 2 ? 0.8 : 0.7);
    const auto row = arena().getJZArenaCfg();
    find<Label>("lab_dan")->setText(row ? lang(row->name) : "");
    find<Label>("lab_ownRank")->setText(lang(kOwnRank, rank == 0 ? lang(kUnranked) : toText(rank)));
}

// The texts are worked out from the clock at the call and no timer is started here, so the caller
// must repeat the call to make them count down.
void JZArenaChallengePage::showTimes() {
    const auto left = [](Timestamp end) { return TimeUtil::getBuildRemainTime(secondsUntil(end)); };
    const bool isOver = arena().getEndTime() <= serverTime();
    find<Label>("lab_season")->setText(isOver ? lang(kSeasonOver) : lang(kSeasonLeft, left(arena().getEndTime())));
    const bool isResting = arena().getCDTime() != 0;
    find("img_cd")->setVisible(isResting);
    if (isResting) find<Label>("lab_cd")->setText(lang(kPauseLeft, left(arena().getCDTime())));
}

void JZArenaChallengePage::refresh() {
    if (arena().getIsNotOpen()) return TipsController::get().showTips(kClosed);
    JZArenaController::get().reqJZArenaRefreshChallenge();
    // Locked only once a request has gone out: a refused tap leaves the button usable. `open`
    // releases the lock.
    _refreshLock->lock();
}

void JZArenaChallengePage::clearPause() {
    const int price = ConfigManager::getSystemParam(kClearPrice);
    const std::string cost = costLine({{GameDefine::MoneyTypeIcon(MoneyType::Diamond), price}});
    askForDiamonds(price, detached([] { JZArenaController::get().reqClearCD(); }),
                   {.question = lang(kAskToClear, cost), .onShort = kNoDiamonds});
}

void JZArenaChallengePage::buyTickets() {
    const int price = ConfigManager::getSystemParam(kTicketPrice).at(1);
    // Checked for the price of one ticket, before a count is chosen. The count arrives only in
    // `buy`, when the dialog calls it.
    if (!checkDiamondsOrAsk(price)) return;
    const ShopItemVo offer{.id = 1,
                           .pay_type = MoneyType::Diamond,
                           .price = price,
                           .tid = ITEM_TID::ArenaChallenge,
                           .num = 1,
                           .buy_count = kMostTickets,
                           .batch = kMostTickets};
    const auto buy = [](Amount count) { ArenaController::get().reqArenaBuyItem(ITEM_TID::ArenaChallenge, count); };
    Game().UI.openUI(UI::JZArenaBuyItemView, {offer, detached(buy)});
}
