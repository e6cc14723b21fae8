/*
 * Draws the pages of the bosses that a whole server fights, and the windows that list their
 * awards. Both pages hear the same boss event and keep the last packet in `_boss`, from which
 * later clicks take the kind of battle and the shop. The first page leaves its drawing to
 * `BossPage` and supplies only texts, requests and the shop; the year beast's page draws itself on
 * three tabs. Its ranking is asked for when that tab is first opened, and drawn again whenever the
 * rank events come. The award windows ask for nothing and draw the lists they are opened with.
 */
#include "package/activity/boss/view/ServerBossViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"
#include "package/common/RankBoard.h"
#include "package/formation/FormationController.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/shop/ShopController.h"
#include "platform/qx/ProgressBar.h"

namespace {

// The one activity here whose points are called merit and whose shop comes with the packet instead
// of the look.
constexpr int kAgainstHuns = 613;
constexpr TextId kPoints{25491}, kMerit{603278}, kMyPoints{56003}, kMyMerit{603279};
// Sets only the text of the first tab; the rest keeps the defaults of `BossLook`. The page holds
// it by reference, so it has to outlive every page, as a constant of the namespace does.
constexpr BossLook kOthers{.tab{25487}};

constexpr TextId kFightsLeft{25380}, kLevel{56016}, kOrMore{56001};
// `kMedals` is the number of leading award rows that keep what `showRank` draws; later rows get a
// range of ranks.
constexpr int kYearBeast = 900002, kMedals = 3;
constexpr MoneyType kYearBeastMoney = MoneyType::ASSETS_NEW_YEAR;
constexpr auto kShopEffect = "E25121_QM";
constexpr double kShopEffectScale = 0.9;

// The values are the tab numbers that `_tabs` hands to `showContent`, so their order must stay
// that of the tabs.
enum Tab { Boss, Ranking, RankAwards };

const RankModel& ranks() {
    return RankController::get().getModel();
}

// Shared by the list and the player's own row, which differ in whether a tap opens the player's
// card.
void showRankedDamage(const Widget& row, const RankInfoVo& entry, const RankedPlayer& player, bool opensCard) {
    showRankedPlayer(row, player, {.opensCard = opensCard});
    row.find<Label>("lab_hurt")->setText(entry.getValueByKey(RankAttrKey::AddUpHurt));
}

}  // namespace

ActivityGodHeroesView::ActivityGodHeroesView(const ViewInit& init) : BossPage(init, kOthers) {}

void ActivityGodHeroesView::addAllGlobalEventHandler() {
    // `_boss` is stored before `showBoss` draws, because `isBossBeaten` and `getShop` answer from
    // it and would otherwise speak of the packet before.
    hear(Event::Update_YearBeast, [this](const SC_YUNYING_SERVER_BOSS& boss) {
        _boss = boss;
        showBoss(boss);
    });
}

// Opens the main line-up first; the battle is requested only from the callback handed to it, which
// reads `_boss` at that moment.
void ActivityGodHeroesView::beginFight() {
    // By then a newer packet may have named another kind of fight.
    FormationController::get().openFormationView2(
        Formation_Tab_Type::Main,
        bind([this] { BattleController::get().reqStartBattle(_boss.battle_type, {.id = getActivityId()}); }));
}

void ActivityGodHeroesView::claimTarget(int targetId) const {
    ActivityBossController::get().reqYunyingServerBossTargetAward(getActivityId(), targetId);
}

std::string ActivityGodHeroesView::getPointsHeader() const {
    return lang(getActivityId() == kAgainstHuns ? kMerit : kPoints);
}

std::string ActivityGodHeroesView::getPointsCaption() const {
    return lang(getActivityId() == kAgainstHuns ? kMyMerit : kMyPoints);
}

// For `kAgainstHuns` the shop can change with each packet; the others keep the one in their look.
SHOP_TYPE ActivityGodHeroesView::getShop() const {
    return getActivityId() == kAgainstHuns ? SHOP_TYPE{_boss.shop_id} : BossPage::getShop();
}

// The year beast.

HallLook ActivityYearBeastView::getLook() const {
    return {.background = PathUtil::getJpgPath(fmt::format("activity_{}", getActivityId()))};
}

void ActivityYearBeastView::setUp() {
    const Ref<Widget> place = find("wt_hero");
    addHeroModelByModelId(*place, kYearBeast, {.actions = {"show"}, .position = {place->getWidth() / 2, 0}});
    Game().UIEffect.addSpineRo(*find("wt_shopLight"), kShopEffect, {.loop = true, .scale = kShopEffectScale});
}

void ActivityYearBeastView::bindAllEvents() {
    onClick("btn_fight", &ActivityYearBeastView::fight);
    onClick("btn_shop", &ActivityYearBeastView::openShop);
    onClick("btn_reward", [this] {
        // The levels are a copy, so sorting them leaves the config as it was. An activity without
        // a config row opens the window with an empty list.
        const auto row = ConfigManager::getYunYingServerBossConfig(getActivityId());
        auto levels = row ? row->boss_list : std::vector<BossLevelAward>();
        sortBy(levels, &BossLevelAward::level);
        Game().UI.openUI(UI::ActivityYearBeastRewardView, {std::move(levels)});
    });
}

void ActivityYearBeastView::addAllGlobalEventHandler() {
    hear(Event::Update_YearBeast, &ActivityYearBeastView::redraw);
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, &ActivityYearBeastView::showRanking);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &ActivityYearBeastView::showOwnRank);
}

void ActivityYearBeastView::active() {
    // The id is filled in by hand because no packet has brought one yet; the first packet then
    // replaces the whole of `_boss`.
    _boss.activityId = getActivityId();
    _tabs->show({.onChosen = whileAlive([this](int tab) { showContent(tab); })});
}

// With a limit of 2 and 2 fights done, `left` is 0: the button turns grey and the red dot goes.
// With 1 done and the activity open, both invite a fight. A beaten boss takes away only the dot,
// and `fight` checks for him again on a click.
void ActivityYearBeastView::redraw(const SC_YUNYING_SERVER_BOSS& boss) {
    _boss = boss;
    const int left = boss.limit - boss.times;
    const bool mayFight = left > 0 && ActivityController::get().getActivityIsOpen(getActivityId());
    find<Label>("lab_level")->setText(boss.boss_lv);
    const auto bar = find<ProgressBar>("pb_hp");
    bar->setProgress(static_cast<double>(boss.cur_hp), static_cast<double>(boss.max_hp));
    bar->find<Label>("lab_hp")->setText(fmt::format("{}/{}", boss.cur_hp, boss.max_hp));
    find<Label>("rlab_times")->setText(lang(kFightsLeft, left, boss.limit));
    find("btn_fight")->setGray(!mayFight);
    _tabs->setRedDot(Boss, mayFight && !isBeaten(boss));
}

void ActivityYearBeastView::fight() {
    // A false answer can also mean that the player has been led back to a running fight, so
    // nothing more may be opened after it.
    if (!mayFightBoss(getActivityId(), BossFights::of(_boss), isBeaten(_boss))) return;
    FormationController::get().openFormationView2(
        Formation_Tab_Type::Main,
        bind([this] { BattleController::get().reqStartBattle(_boss.battle_type, {.id = getActivityId()}); }));
}

void ActivityYearBeastView::showContent(int tab) {
    find("wt1")->setVisible(tab == Boss);
    find("wt2")->setVisible(tab == Ranking);
    find("wt3")->setVisible(tab == RankAwards);
    BattleController& battles = BattleController::get();
    // Coming to the first tab during a running battle of this kind requests it at once, without a
    // click and without the line-up.
    if (tab == Boss && battles.getIsInBattleTime(_boss.battle_type))
        battles.reqStartBattle(_boss.battle_type, {.id = getActivityId()});
    if (tab == Ranking) askForRanking();
    if (tab == RankAwards) showRankAwards();
}

void ActivityYearBeastView::askForRanking() {
    // `exchange` returns the old value, so the two requests go out once in the life of the page,
    // however often the tab is opened. `showRanking` then draws what the model already holds, and
    // the events bring the answers.
    if (!std::exchange(_hasAskedForRanking, true)) {
        RankController::get().reqRankInfo(RankType::YearBeast, RankSubtype::All);
        RankController::get().reqMyRankInfo(RankType::YearBeast);
        showRanking();
    }
    showOwnRank();
}

void ActivityYearBeastView::showRanking() {
    const auto list = ranks().getRankList(RankType::YearBeast, RankSubtype::All);
    // While the model has no list the rows are emptied, not left as they were.
    find<List>("pgv_rank")
        ->setItems(list ? *list : std::vector<Ref<RankInfoVo>>(), [](Widget& row, const Ref<RankInfoVo>& entry) {
            showRankedDamage(row, *entry, entry->getPlayer(), true);
        });
}

void ActivityYearBeastView::showOwnRank() {
    const Ref<RankInfoVo> own = ranks().getMyRankInfoVo(RankType::YearBeast);
    // Until the player's own entry is known, the row stays as it is; `RANK_MY_INFO_UPDATE` calls
    // this again.
    if (!own) return;
    RankedPlayer player = own->getPlayer();
    // `player` is a copy, so dropping the level here does not touch the entry in the model.
    player.level.reset();
    showRankedDamage(*find("wt_my_rank"), *own, player, false);
}

void ActivityYearBeastView::showRankAwards() {
    const auto boss = ConfigManager::getYunYingServerBossConfig(getActivityId());
    const auto bands = boss ? boss->rank_award : std::vector<BossAwardBand>();
    find<List>("pgv_award")->setItems(bands, [](Widget& row, const BossAwardBand& band, int index) {
        // The medals go by the row, whatever ranks it covers.
        showRank(row, index + 1);
        // `index` counts from 0: rows 0 to 2 keep their medals, while row 3 with a band of 4 to 10
        // has its text replaced by "4-10".
        if (index >= kMedals) row.find<Label>("lbl_rank")->setText(fmt::format("{}-{}", band.min, band.max));
        showAwards(row.find("lv_awardList"), band.award_list);
    });
}

void ActivityYearBeastView::openShop() const {
    ShopController::get().openShopActivityTwoView(
        {.moneyType = kYearBeastMoney, .activityId = getActivityId(), .shop_id = SHOP_TYPE{_boss.shop_id}});
}

// Their awards.

void ActivityGodHeroesRankAwardView::active(const BossDamageAwardArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // For an empty list this is -1, which no row matches. The last row is taken as the open-ended
    // band, so the highest damage must come last: of three bands, rows 0 and 1 read "min~max" and
    // row 2 its minimum with `kOrMore`.
    const int last = static_cast<int>(args.rankList.size()) - 1;
    find<List>("pgv_rank")->setItems(args.rankList, [last](Widget& row, const BossAwardBand& band, int index) {
        const std::string from = Common::getMoneyUnit(band.min);
        row.find<Label>("lab_hurt")
            ->setText(index == last ? from + lang(kOrMore) : from + "~" + Common::getMoneyUnit(band.max));
        // Reversed in a copy, since the band belongs to the list and is const.
        ItemCounts awards = band.award_list;
        std::ranges::reverse(awards);
        showAwards(row.find("lv_awardList"), awards);
    });
}

void ActivityYearBeastRewardView::active(const BossLevelAwardArgs& args) {
    // Rows keep the order they are given in; the year beast's page has sorted them by level before
    // opening this.
    find<List>("pgv_level")->setItems(args.bossList, [](Widget& row, const BossLevelAward& boss) {
        row.find<Label>("lab_level")->setText(lang(kLevel, boss.level));
        showAwards(row.find("lv_awardList"), boss.succ_award);
    });
}
