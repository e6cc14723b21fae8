/*
 * Checks the stone values and the model that keeps the player's stone settings, mostly on data
 * alone. The first tests parse server stones into HeroStoneVo and read score, name and next level
 * from it. The others look at what the shared model forgets on a new hero list or a return to
 * login, and at how rewards, locks and failed requests are handled.
 */
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using HeroStone = HeroFixture;
using HeroStoneData = HeroDataFixture;

HeroStoneModel& stones() {
    return HeroStoneController::get().getModel();
}

}  // namespace

TEST_F(HeroStoneData, AStoneIsScoredAnewAndAnnouncesItself) {
    const auto stone = make<HeroStoneVo>();
    stone->parseServerData({1, 90101, 0, 1, {{152, 50, 1, 1}}});
    EXPECT_EQ(stone->getFushiFight(), 188 + 392);
    const Ref<ItemVo> item = stone->converToItemVo();
    EXPECT_EQ(item->getFushiFight(), stone->getFushiFight());
    EXPECT_TRUE(item->isLock());
    EXPECT_THAT(item->getFushiRandAttr(), ElementsAre(FushiAttrVo{152, 50, 1, 1}));

    std::vector<Amount> heard;
    const auto listener = make<EventDispatcher>();
    // The listener reads the score inside the event, which shows that the score is worked out
    // before the change is announced.
    stone->addEventListener(HeroStoneVo::ValueChange, *listener, [&] { heard.push_back(stone->getFushiFight()); });
    // Only the id is given, so the template and attributes fall back to empty. The score drops
    // from 580 to 0, and there is neither a next level nor a highest one.
    stone->updateServerData({1});
    EXPECT_THAT(heard, ElementsAre(0));
    EXPECT_THAT(stone->getNextLvBaseAttr(), IsEmpty());
    EXPECT_FALSE(stone->getIsMaxLv());
}

TEST_F(HeroStoneData, AStoneGrowsByTemplateAndFromOrangeByLevel) {
    const auto stone = [](int tid, int level) { return parsed<HeroStoneVo>(ServerStone{1, tid, level}); };
    const auto fixedValue = [&](int tid, int level) { return stone(tid, level).getBaseAttr().at(0).value; };
    // Below orange the next step is the next template, 90103 to 90104. From 90105 on the template
    // stays and the level rises, up to 10.
    EXPECT_EQ(stone(90103, 0).getNextLvBaseAttr().at(0).value, fixedValue(90104, 0));
    EXPECT_EQ(stone(90105, 2).getNextLvBaseAttr().at(0).value, fixedValue(90105, 3));
    EXPECT_EQ(stone(90105, 2).getStoneName(), stone(90105, 0).getStoneName() + " +2");
    EXPECT_FALSE(stone(90105, 9).getIsMaxLv());
    EXPECT_TRUE(stone(90105, 10).getIsMaxLv());
}

TEST_F(HeroStoneData, AFullListAndGoingBackToLoginForgetDifferentThings) {
    const HeroId id{"1"};
    stones().setStoneNotShowRed(id, 2);
    stones().getFuShiResolveSelectQuality().insert(3);
    stones().setMagicStonePrayTimes(1);
    stones().updateGemStonePrayInfo(1, {.pray_id = 4, .brief_record_list = {{"a"}, {"b"}, {"c"}}});

    // A full hero list puts the chosen qualities back to 1 but keeps the dismissed dot, the used
    // free prayer and the prayer info, which holds two of the three records.
    roster.replaceHeroes({});
    EXPECT_FALSE(stones().isShowStoneLotteryRedDod());
    EXPECT_THAT(stones().getFuShiResolveSelectQuality(), ElementsAre(1));
    EXPECT_TRUE(stones().getStoneIsNotShowRed(id, 2) && !stones().hasFressTimes());
    EXPECT_EQ(stones().getGetStoneById(4)->getBriefRecordList().size(), 2u);

    stones().getFuShiResolveSelectQuality().insert(3);
    // Going back to login does the reverse: dots, prayer counts and prayer info go, while the
    // chosen qualities 1 and 3 stay.
    Game().doBackLogin();
    EXPECT_TRUE(!stones().getStoneIsNotShowRed(id, 2) && stones().hasFressTimes());
    EXPECT_FALSE(stones().getGetStoneById(4));
    EXPECT_THAT(stones().getFuShiResolveSelectQuality(), ElementsAre(1, 3));
}

TEST_F(HeroStone, GemRewardsComeBestFirst) {
    // Sent in another order than shown: 91305 comes first, then 91203, then 91101.
    game.push(SC_GEMSTONE_PRAY{.awards = {{91101, 1}, {91305, 1}, {91203, 1}}});
    EXPECT_THAT(textsOf(game, "wt_award.lab_name"), ElementsAre("Starstone V", "Moonstone III", "Sunstone I"));
}

TEST_F(HeroStone, AStoneInTheBagIsLockedWithoutAHeroAndAFailureToWearIsHeard) {
    // A hero id of "0" means that no hero wears the stone, and it is sent as an empty id.
    HeroStoneController::get().reqLockStone(ItemId{"7"}, HeroId{"0"}, 0, true);
    EXPECT_EQ(game.sent<CS_MAGIC_STONE_LOCK>().at(0).heroId.value, "");
    events.hear(Event::Stone_Wear_Succ);
    // The event is fired for a failed result too, so hearing it does not prove that the stone is
    // worn.
    game.push(SC_HERO_WEAR_STONE{2});
    EXPECT_THAT(events.take(), ElementsAre("Stone_Wear_Succ"));
}
