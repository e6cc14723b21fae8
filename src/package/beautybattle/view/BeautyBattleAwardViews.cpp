/*
 * Fills two contest screens, the list of achievements and the shop. The achievements are read from
 * the contest's data both on opening and on every achievement update, so a claim only sends a
 * request and the list changes with that event. The shop makes its goods page in setUp() and opens
 * it in active(), so setUp() has to run first.
 */
#include "package/beautybattle/view/BeautyBattleAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/props/PropsController.h"
#include "package/task/view/TaskGoal.h"

namespace {

constexpr TextId kGoal{614655}, kShop{614657};
/// Until the goods name what they cost.
constexpr int kContestCoin = 38223;

// The claim keeps a copy of the id, because the achievement is only a reference that may be gone
// by the time of the tap.
void fillRow(Widget& row, const ContestAchievement& achievement) {
    showGoal(row, {.title = lang(kGoal, achievement.maxPro),
                   .count = GoalCount{achievement.curPro, achievement.maxPro},
                   .awards = PropsController::createBaseItemVos(achievement.awardList),
                   .state = awardStateOf(achievement.state),
                   .onClaim = detached([id = achievement.id] { contest().reqBeautyBattleGetAchievementAward(id); }),
                   .waiting = lang(CommonText::kClaim)});
}

}  // namespace

void ActivityBeautyBattleAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventBeautyBattleAchievementUpdate, &ActivityBeautyBattleAwardView::showAchievements);
}

void ActivityBeautyBattleAwardView::showAchievements() {
    const BeautyBattleData* data = contestData();
    const auto achievements = data ? data->achievementList : std::vector<ContestAchievement>();
    // Sorts by the award state's key first; the id settles ties, so achievements in the same state
    // keep a fixed order.
    const auto place = [](const ContestAchievement& entry) {
        return std::pair(goalSortKey(awardStateOf(entry.state)), entry.id);
    };
    find<List>("pgv_achievements")->setItems(sortedBy(achievements, place), &fillRow);
}

void ActivityBeautyBattleShopView::setUp() {
    find<Label>("lab_title")->setText(lang(kShop));
    find("btn_close")->setVisible(false);
    // The first good decides the money shown; an empty shop leaves kContestCoin in place. The
    // callback reads _goods when it runs, so it must not be called before create() has returned.
    const auto showMoney = [this](const SC_SHOP_INFO& shop) {
        if (!shop.list.empty()) _goods->setMoney(shop.list.front().getPayTid());
    };
    _goods = GoodsPage::create(*this, {.money = kContestCoin,
                                       .moneyUnitsFrom = 0,
                                       .showsFromTop = true,
                                       .followsShop = false,
                                       .onShop = showMoney,
                                       .paysFromBar = true,
                                       .diamonds = DiamondRoad::Notice});
}

void ActivityBeautyBattleShopView::active() {
    // The shop's id comes with the contest's data, so without data the page stays unopened.
    if (const BeautyBattleData* data = contestData()) _goods->open(SHOP_TYPE{data->info.shopId});
}
