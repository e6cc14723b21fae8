/*
 * Checks the idle model without going through its screens: progress, drop lists, award states,
 * reminders and the order of a payout. The tests start at Boot::Loaded, push server messages
 * through TestGame and read the result from stageModel(), which belongs to the one
 * OnHookController. Several tests push two or more messages in a row, because what the model keeps
 * from the earlier ones is the point.
 */
#include "base/Ranges.h"
#include "package/onhook/OnHookFixture.h"
#include "package/onhook/model/IdlePayout.h"

using OnHookDefine::AwardState;
using testing::ElementsAre;

namespace {

std::vector<int> idsOf(const OnHookModel::Stages& stages) {
    return mapped(stages, &OnHookLevelCfgVo::getLevelId);
}

std::vector<int> awardOrder() {
    return mapped(stageModel().getAwardCfgList(), &OnHookAwardCfgVo::levelId);
}

TEST(OnHookModel, ProgressHasDefaultsAndRemembersTheStageBeforeTheLastChange) {
    TestGame game({.boot = Boot::Loaded});
    const OnHookModel& model = stageModel();
    EXPECT_EQ(model.getCurLevel(), 0);
    EXPECT_EQ(model.getStoryPassLv(), 1);
    EXPECT_FALSE(model.isPassLevel(1));
    EXPECT_TRUE(model.getBossDropList().empty());
    EXPECT_TRUE(model.checkAllGot());

    // The repeated 10030 must not count as a change: the last stage stays 10020 and does not
    // become 10030.
    for (const int id : {10020, 10030, 10030}) game.push(SC_ON_HOOK_INFO{id});
    EXPECT_EQ(model.getOnHookInfoVo()->getLastLevelId(), 10020);
    EXPECT_TRUE(model.isPassLevel(10020));
    // The current stage is not passed yet; only the ones before it are.
    EXPECT_FALSE(model.isPassLevel(10030));
    EXPECT_TRUE(OnHookController::get().checkCurStoryLv(2));
    EXPECT_FALSE(OnHookController::get().checkCurStoryLv(3));
}

TEST(OnHookModel, DropListsAndEnemiesFollowTheStage) {
    TestGame game({.boot = Boot::Loaded});
    const OnHookModel& model = stageModel();
    game.push(SC_ON_HOOK_INFO{10010});
    EXPECT_THAT(model.getCurLevelMonsterTidList(), ElementsAre(30101, 20101));
    game.push(SC_ON_HOOK_INFO{10140});
    EXPECT_THAT(idsOf(model.getShowOnHookDropList()), ElementsAre(10140, 10210, 10280));
    game.push(SC_ON_HOOK_INFO{10200});
    EXPECT_THAT(model.getBossDropList(), ElementsAre(1, 2, 3));
    EXPECT_THAT(idsOf(model.getBossDropListById(2)), ElementsAre(10150, 10200));
    // An id of no real stage lists seven boss chapters, yet has no enemies.
    game.push(SC_ON_HOOK_INFO{99999});
    EXPECT_EQ(model.getBossDropList().size(), 7u);
    EXPECT_TRUE(model.getCurLevelMonsterTidList().empty());
}

TEST(OnHookModel, PassAwardsMergeIntoTheFirstListUntilThePlayerGoesBackToLogin) {
    TestGame game({.boot = Boot::Loaded});
    game.setTable("on_hook_award_config", R"({"1": {}, "2": {}, "3": {}, "4": {}, "5": {}})");
    game.push(SC_ON_HOOK_AWARD_STATE_INFO{
        {{1, AwardState::Got}, {2, AwardState::CanGet}, {4, AwardState::NotGet}, {5, AwardState::CanGet}}});
    // Claimable awards come first, then unreached ones, then those already taken, by rising id
    // within a group: 2 and 5, then 3 and 4, then 1. Award 3 is missing from the message and ranks
    // as unreached.
    EXPECT_THAT(awardOrder(), ElementsAre(2, 5, 3, 4, 1));

    const SC_ON_HOOK_AWARD_STATE_INFO later{{{2, AwardState::Got}, {3, AwardState::CanGet}, {5, AwardState::Got}}};
    BaseController& controller = OnHookController::get();
    // Losing the link keeps the old states, so the next list is merged: 4 and 1 keep theirs, 3
    // moves to the front, and 2 and 5 join 1 at the end.
    controller.disconnect();
    game.push(later);
    EXPECT_THAT(awardOrder(), ElementsAre(3, 4, 1, 2, 5));
    EXPECT_FALSE(stageModel().hasGetAward());

    stageModel().setIsShowOnHookTip(false);
    // Going back to login drops the award states, so award 1, absent from the next list, has none.
    // The summary flag survives.
    controller.backLogin();
    EXPECT_FALSE(stageModel().isShowOnHookTip());
    game.push(later);
    EXPECT_TRUE(stageModel().hasGetAward());
    EXPECT_EQ(stageModel().getOnHookAwardState(1), std::nullopt);
}

TEST(OnHookModel, ExtraAwardsKeepTheirFirstOrder) {
    TestGame game({.boot = Boot::Loaded});
    game.push(SC_STORY_EXTRA{{{9, AwardState::CanGet}, {5, AwardState::NotGet}}});
    EXPECT_TRUE(stageModel().getNextAwardState()->isClaimable());
    // Index 1 was not in the first list and does not count: 5 is next, and once 5 is taken
    // everything is got, although 1 was sent as claimable.
    game.push(SC_STORY_EXTRA{{{1, AwardState::CanGet}, {9, AwardState::Got}}});
    EXPECT_EQ(stageModel().getNextAwardState()->index, 5);
    game.push(SC_STORY_EXTRA{{{5, AwardState::Got}}});
    EXPECT_TRUE(stageModel().checkAllGot());
}

TEST(OnHookModel, RemindersAreDueAtOnceAndThenAtTheirIntervals) {
    TestGame game({.boot = Boot::Loaded});
    OnHookModel& model = stageModel();
    const auto dueAfter = [&](int ticks) {
        while (ticks-- > 0) model.updateOnhookNoticeTime();
        return std::pair(model.isNeedOnhookNotice(), model.isNeedOvaygeNotice());
    };
    // No interval has to pass first; a single tick makes both reminders due.
    EXPECT_EQ(dueAfter(1), std::pair(true, true));
    model.resetNoticOnhookTime();
    model.resetNoticeOvyageTime();
    EXPECT_EQ(dueAfter(300), std::pair(false, false));
    // The ticks add up across calls, so this is 480 since the reset: enough for the second
    // reminder but not for the first.
    EXPECT_EQ(dueAfter(180), std::pair(false, true));
    model.resetData();
    EXPECT_EQ(dueAfter(1), std::pair(true, true));
}

TEST(OnHookModel, APayoutListsByKindThenQualityThenTemplate) {
    TestGame game({.boot = Boot::Loaded});
    game.setTable("item_data", R"({"20": {"type": 2, "quality": 5}, "30": {"type": 1, "quality": 1},
        "31": {"type": 1, "quality": 3}, "32": {"type": 1, "quality": 3}, "40": {"type": 3}, "3": {"type": 0},
        "50": {"type": 6}, "38186": {"type": 2}})");
    // The expected order puts 38186 ahead of the type 1 items, though its type is 2 like that of
    // 20, which follows them. Among type 1, 31 and 32 share quality 3 and go by id, before 30 with
    // quality 1. Items 5 and 10001 have no row in this table and are left out.
    const ItemCounts listed =
        IdlePayout::getListedItems({{50}, {20}, {30}, {32}, {5}, {31}, {38186}, {40}, {10001}, {3}});
    EXPECT_THAT(mapped(listed, [](const ItemCount& item) { return item.tid.value; }),
                ElementsAre(3, 40, 38186, 31, 32, 30, 20, 50));
}

}  // namespace
