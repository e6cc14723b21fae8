/*
 * Runs the arena's tabbed window and its challenge page, and holds the helpers that other arena
 * screens share for starting a fight and reading the player's rank. The page draws from the arena
 * model, the rank model and the configuration; taps send requests, and global events redraw the
 * parts that they concern. On activation the old state is cleared first, then everything is drawn,
 * and only then is the guide consulted, since it needs a filled list of opponents. The skip
 * setting lives in the model, and the checkbox merely mirrors it.
 */
#include "package/arena/view/ArenaView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/ArenaScreens.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaParts.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Countdown.h"
#include "package/common/HeldItem.h"
#include "package/formation/FormationController.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/props/PropsController.h"
#include "package/props/PropsScreens.h"
#include "package/props/view/PropHead.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kFight{13301}, kRanking{18037}, kDailyAwards{13025}, kRankAwards{12003};
constexpr TextId kScore{13010}, kRank{13011}, kChallenges{13014}, kOpponentScore{13015}, kSkipLocked{13020};
// The number of challenges that unlocks skipping early. toggleSkip also names it in its tip.
constexpr ParamId<int> kFightsToSkip{107};
/// From here on an opponent's power is shown as a warning.
constexpr double kMuchStronger = 1.2;
// checkGuide points at the first opponent only while the arena guide stands at this step.
constexpr int kGuideStep = 3;

ArenaModel& arena() {
    return ArenaController::get().getModel();
}

}  // namespace

// The held tickets matter only when no free challenge is left. With a cost of 2 and none free,
// holding 1 leads to the item's sources and holding 2 starts the fight; with one free, the fight
// starts whatever is held. Nothing is deducted here.
void ArenaParts::challenge(const PlayerId& opponent, BATTLE_SKIP_TYPE skip) {
    const ItemCount cost = ConfigManager::getSystemParam(kChallengeCost);
    if (arena().getFreeChallengeTimes() <= 0 && Holdings::count(cost.tid) < cost.num)
        return PropsController::get().openProItemSourceView({.tid = cost.tid});
    BattleController::get().reqStartBattle(BATTLE_TYPE::PVP, {.target = opponent.value, .skip = skip});
}

Ref<RankInfoVo> ArenaParts::getOwnRank() {
    return RankController::get().getModel().getMyRankInfoVo(RankType::Arena);
}

int ArenaParts::getOwnRankNumber() {
    const Ref<RankInfoVo> own = getOwnRank();
    // Real ranks must therefore start above 0, since callers read 0 as not ranked.
    return own ? own->getRank() : 0;
}

// The order of the entries is the order of the tabs.
std::vector<ArenaView::Tab> ArenaView::getTabList() {
    return {{.pageName = UI::ArenaChallengeView, .tabName = lang(kFight)},
            {.pageName = UI::ArenaRankView, .tabName = lang(kRanking)},
            {.pageName = UI::ArenaDailyAwardView, .tabName = lang(kDailyAwards)},
            {.pageName = UI::ArenaRankAwardView, .tabName = lang(kRankAwards)}};
}

void ArenaView::onBtnCloseCallback() {
    ArenaController::get().openEnterView();
}

void ArenaChallengeView::bindAllEvents() {
    onClick("btn_refresh", [this] {
        // The request goes out only if the mark can be set, so further taps send nothing while one
        // is pending. The handler of ARENA_REFRESH ends the mark.
        if (_refreshing.begin(find("btn_refresh"))) ArenaController::get().reqArenaRefresh();
    });
    onClick("btn_shop", [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Champion); });
    onClick("btn_defence", [] { FormationController::get().openFormationView2(Formation_Tab_Type::Arena); });
    onClick("btn_record", [] { ArenaController::get().openRecordView(); });
    onClick(_skip, &ArenaChallengeView::toggleSkip);
}

void ArenaChallengeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_INFO_UPDATE, &ArenaChallengeView::showAll);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &ArenaChallengeView::showOwnRank);
    addGlobalEventHandler(Event::ARENA_CHALLENGE_LIST_UPDATE, &ArenaChallengeView::showOpponents);
    addGlobalEventHandler(Event::ARENA_AWARD_STATE_UPDATE, &ArenaChallengeView::showBoxes);
    addGlobalEventHandler(Event::ARENA_RECORD_LIST_UPDATE, &ArenaChallengeView::showRecordTip);
    // Each opponent's row shows either the free sign or the price, depending on the free
    // challenges left, so the rows must be redrawn along with the count.
    addGlobalEventHandler(Event::ARENA_TIMES_UPDATE, [this] {
        showTimes();
        showOpponents();
    });
    // The pending mark is lifted and the lock takes over, so the button passes from waiting for
    // the answer to its waiting time.
    addGlobalEventHandler(Event::ARENA_REFRESH, [this] {
        _refreshing.end();
        _refreshLock->lock();
    });
    // The player's rank is requested once the result screen closes, and RANK_MY_INFO_UPDATE then
    // redraws score and rank.
    addGlobalEventHandler(Event::UI_CLOSE, [](const UIChange& closed) {
        // A defeat costs points too.
        if (closed.name == UI::BattleArenaSuccView || closed.name == UI::BattleArenaFailView)
            RankController::get().reqMyRankInfo(RankType::Arena);
    });
}

void ArenaChallengeView::setUp() {
    // Shows the item that a challenge costs, and its button leads to the view that sells it.
    _tickets = createHeldItem(find("wt_held"), ConfigManager::getSystemParam(ArenaParts::kChallengeCost).tid,
                              detached([] { ArenaController::get().openBuyItemView(); }));
}

// The boxes are reset before showAll fills them again, and the lock from an earlier visit is
// released. checkGuide must stay last, because it looks for the first row that showOpponents
// creates.
void ArenaChallengeView::active() {
    arena().stopAlertFreeTimes();
    _boxes->reset();
    _refreshLock->release();
    _skip->setChecked(arena().getSkipBattle());
    showAll();
    checkGuide();
}

// Runs on activation and on each ARENA_INFO_UPDATE. Parts whose data is still missing leave their
// widgets as they are, so it may be called before the info or the rank has arrived.
void ArenaChallengeView::showAll() {
    showOwnRank();
    showBoxes();
    showTimes();
    showTimeLeft();
    showOpponents();
    showRecordTip();
}

void ArenaChallengeView::showOwnRank() {
    const Ref<RankInfoVo> own = ArenaParts::getOwnRank();
    if (!own) return;
    find<Label>("lbl_score")->setText(lang(kScore, own->getValueByKey(RankAttrKey::ArenaScore)));
    find<Label>("lbl_rank")->setText(lang(kRank, own->getRank()));
}

// Moves only the value of the boxes. Their states and awards are rebuilt by showBoxes.
void ArenaChallengeView::showTimes() {
    find<Label>("lbl_challenge_times")->setText(lang(kChallenges, arena().getChallengeTimes()));
    _boxes->showValue(arena().getChallengeTimes());
}

void ArenaChallengeView::showBoxes() {
    std::vector<AwardBox> boxes;
    // The size before the push is the place of the new box, so the places run 0, 1, 2 in the order
    // of the awards.
    for (const Ref<ItemAwardStateVo>& award : arena().getAwardStateList()) boxes.push_back(boxOf(boxes.size(), award));
    _boxes->show(arena().getChallengeTimes(), std::move(boxes));
}

void ArenaChallengeView::showTimeLeft() {
    if (const SC_ARENA_INFO* info = arena().getArenaInfoVo())
        startCountdown(find<Label>("lbl_time"), info->endTime - serverTime(),
                       {.format = detached(&TimeUtil::getBuildRemainTime)});
}

// The place counts from 0 and the widgets from 1, so place 0 belongs to wt_box1. The award's index
// is something else: it is the target of the box and also the key sent when the award is claimed.
AwardBox ArenaChallengeView::boxOf(std::size_t place, const Ref<ItemAwardStateVo>& award) {
    // The chest is looked up at the moment of the tap, so the bubble gets its present position on
    // the screen. An award without items opens nothing.
    const auto look = [this, place, award] {
        if (award->getAwardList().empty()) return;
        const Ref<Widget> chest = find(fmt::format("wt_box{}.wt_chest", place + 1));
        Game().UI.openUI(UI::ArenaAwardTipsView, {award->getAwardList(), chest->getScreenRect().center()});
    };
    return {.target = award->getIndex(),
            .box = {.state = award->getState(),
                    .onClaim = detached([award] { ArenaController::get().reqArenaGetAward(award->getIndex()); }),
                    .onLook = whileAlive(look)},
            .chest = getPairedChest(place)};
}

void ArenaChallengeView::showOpponents() {
    if (const SC_ARENA_INFO* info = arena().getArenaInfoVo())
        _opponents->setItems(info->challengeList,
                             [this](Widget& row, const ArenaPlayerInfoVo& opponent) { fillOpponent(row, opponent); });
}

void ArenaChallengeView::fillOpponent(Widget& row, const ArenaPlayerInfoVo& opponent) {
    // The tap handler copies the opponent, since the reference points into the list of the arena
    // info and the handler outlives this call.
    PropHead::createHead(row.find("img_head"), opponent.player_head,
                         {.lv = opponent.player_level,
                          .onTap = detached([opponent] { ArenaController::get().openChallengePlayerView(opponent); }),
                          .fit = true});
    row.find<Label>("lbl_name")->setText(opponent.player_name);
    row.find<Label>("lbl_score")->setText(lang(kOpponentScore, opponent.player_score));
    const auto fight = row.find<Label>("lbl_fight");
    fight->setText(opponent.player_fight);
    const double own = static_cast<double>(KingData::get().getFight());
    // With a power of 1000, an opponent of 1300 is shown in red and one of 1100 in the usual
    // colour. The colour is set both ways because a row may be filled again for someone else.
    fight->setTextColor(static_cast<double>(opponent.player_fight) > kMuchStronger * own ? ColorUtil::TINT_RED
                                                                                         : Color{65, 47, 31});

    const bool isFree = arena().getFreeChallengeTimes() > 0;
    row.find("lbl_free")->setVisible(isFree);
    row.find("wt_price")->setVisible(!isFree);
    const Ref<CostSlot> price = createButtonPrice(row.find("wt_price"));
    price->show(ConfigManager::getSystemParam(ArenaParts::kChallengeCost));
    // The handler captures the price slot without using it, which holds a reference to it as long
    // as the handler exists. The skip setting is read at the tap, so a later change of the
    // checkbox counts without redrawing the rows.
    onClick(row.find("btn_challenge"), [price, id = opponent.player_id] {
        ArenaParts::challenge(id, arena().getSkipBattle() ? BATTLE_SKIP_TYPE::Skip : BATTLE_SKIP_TYPE::Normal);
    });
}

void ArenaChallengeView::showRecordTip() {
    UIUtil::setRedDocVisible(find("btn_record"), arena().isShowRecordTip());
}

void ArenaChallengeView::toggleSkip() {
    const int needed = ConfigManager::getSystemParam(kFightsToSkip);
    // Switching off is always allowed. Switching on is refused only while both conditions fail:
    // the server has not been open long enough and the challenges are too few. If 10 are needed, 9
    // are refused before that day, while 10 are enough on any day.
    if (!arena().getSkipBattle() && GameData::get().getOpenDays() < BattleDefine::ArenaSkipOpenDay &&
        arena().getChallengeTimes() < needed)
        TipsController::get().showTips(kSkipLocked, needed);
    else
        arena().setSkipBattle(!arena().getSkipBattle());
    // The box is set from the model in both cases, so after a refusal it does not stay ticked.
    _skip->setChecked(arena().getSkipBattle());
}

void ArenaChallengeView::checkGuide() {
    GuideController& guide = GuideController::get();
    const Ref<Widget> firstRow = _opponents->getItem(0);
    if (!firstRow || !guide.isAtStep(GuideId::Arena, kGuideStep)) return;
    // The list is read again at the tap, so the fight is against whoever is first by then. It goes
    // straight to the battle controller, past the ticket check and the skip setting of the usual
    // button. The guide's finish is saved before the step moves on.
    const auto fightFirst = [] {
        BattleController::get().reqStartBattle(
            BATTLE_TYPE::PVP, {.target = at(arena().getArenaInfoVo()->challengeList, 0).player_id.value});
        GuideController::get().saveGuideFinish();
        GuideController::get().updateStepIndex();
    };
    guide.pointAt(firstRow->find("btn_challenge"), whileAlive(fightFirst), true);
}
