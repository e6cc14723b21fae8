/*
 * Feeds server data to the totems, flags and vice generals, and checks the values, events and
 * requests that come of it. The value tests use tiny tables, some with a step or a next level left
 * out, so a rule shows in one or two numbers. The event tests depend on order: a change is judged
 * against the packet before, and events.take hands over what was heard since it was last asked.
 */
#include "package/global/KingData.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/companion/model/vo/ViceVo.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

HeroCompanionModel& companions() {
    return HeroCompanionController::get().getModel();
}

using HeroCompanion = HeroFixture;
using HeroCompanionData = HeroDataFixture;

}  // namespace

TEST_F(HeroCompanionData, OnlyLaterTotemPacketsAnnounceChanges) {
    using namespace Event;
    events.hear(HERO_TOTEM_ACTIVE, HERO_TOTEM_LVUP, HERO_TOTEM_STEPUP, HERO_TOTEM_EQUIP, HERO_TOTEM_INFO);
    const HeroId wearer{"1"};
    // The first list is a starting point and raises just the closing event. In the next one totem
    // 1 goes from level 2 to 3 and from step 1 to 2 and gets a wearer, while totem 2 is new.
    companions().parseTotemServerData({{1, 2, 1}, {99}});
    EXPECT_THAT(events.take(), ElementsAre("HERO_TOTEM_INFO"));
    EXPECT_FALSE(companions().getHeroTotem(HeroId{"0"}));

    companions().parseTotemServerData({{1, 3, 2, wearer}, {2}});
    EXPECT_THAT(events.take(), ElementsAre("HERO_TOTEM_LVUP", "HERO_TOTEM_STEPUP", "HERO_TOTEM_EQUIP",
                                           "HERO_TOTEM_ACTIVE", "HERO_TOTEM_INFO"));
    EXPECT_EQ(companions().getHeroTotem(wearer)->getType(), 1);
    EXPECT_EQ(companions().getCanEquipTotem()->getType(), 2);

    // Taking the wearer off raises no equip event. After the return to login a list counts as the
    // first again, so the two events heard below come one from either side of it.
    companions().parseTotemServerData({{1, 3, 2}});
    Game().doBackLogin();
    EXPECT_THAT(companions().getTotemList(HeroCompanionModel::Filter::Active), IsEmpty());
    companions().parseTotemServerData({{1, 3, 2, wearer}});
    EXPECT_THAT(events.take(), ElementsAre("HERO_TOTEM_INFO", "HERO_TOTEM_INFO"));
}

TEST_F(HeroCompanionData, ATotemIsAtItsTopOnlyOnTheLastRowOfStepThree) {
    game.setTable("totem_type_config", R"({"1": {"totem_attribute": [{"step": 1, "lv": 1, "attr": [[100, 10]]},
        {"step": 1, "lv": 2, "attr": [[100, 5]]}, {"step": 3, "lv": 2, "attr": [[100, 20]]}]}})");
    TotemVo totem(1);
    const auto at = [&](int step, int level) {
        totem.parseServerData({1, level, step});
        return std::tuple(totem.getAttrAddedKeyDic(true)[100], totem.getIsUpStep(), totem.getIsMaxLv());
    };
    // Attributes add up over the rows reached: 10 + 5 = 15 at level 2, then 15 + 20 = 35 at step
    // 3. Level 9 has no row, so the sum is 0 and neither flag is set.
    EXPECT_EQ(at(1, 1), std::tuple(10, false, false));
    EXPECT_EQ(at(1, 2), std::tuple(15, true, false));
    EXPECT_EQ(at(3, 2), std::tuple(35, true, true));
    EXPECT_EQ(at(3, 9), std::tuple(0, false, false));
}

TEST_F(HeroCompanionData, AFlagSumsItsLevelsAndPaysCoinsFromThePlayer) {
    game.setTable("war_flag_config", R"({"1": {"base_attr": [
        {"lv": 1, "attr": [[100, 10], [102, 1]], "up_cost": [[1, 500], [13001, 2]]},
        {"lv": 2, "attr": [[100, 5], [102, 2]]}]}})");
    FlagVo flag;
    flag.initLocalData(1);
    EXPECT_THAT(flag.getFixAttrList(), ElementsAre(AddOnLevelAttr{100, 10, 10, 5}, AddOnLevelAttr{102, 1, 1, 2}));
    // This covers the item, but the cost of 500 under number 1 is in coins, which come from the
    // player's own data.
    hold(13001, 2);
    EXPECT_FALSE(flag.isLvupMaterialEnough());
    KingData::get().updateDataByKey({{AttributeDefine::KING_COIN, 500}});
    EXPECT_TRUE(flag.isLvupMaterialEnough());

    flag.parseServerData({.lv = 2, .randAttrList = {{100, 7, 1}}});
    // The levels give 10 + 5 and the roll 7, which makes 22. The last level has no cost, and that
    // reads as not enough, not as free.
    EXPECT_EQ(flag.getAttrDic(), (AttrMap{{100, 22}, {102, 3}}));
    EXPECT_FALSE(flag.getFixAttrList().at(0).addValue);
    EXPECT_FALSE(flag.isLvupMaterialEnough());
}

TEST_F(HeroCompanionData, AViceGeneralEndsWhereNextLevelIsZero) {
    game.setTable(
        "vice_hero_config",
        R"({"1": {"level_up": {"1": {"next_lv": 2}, "2": {"attr": [[100, 9]]}, "3": {"attr": [[100, 1]]}}}})");
    EXPECT_THAT(parsed<ViceVo>(ServerVice{1, 1, 1}).getNextAttr(), ElementsAre(AttrValue{100, 9}));
    // Level 2 names no next level, so it is the end although a third row follows.
    EXPECT_TRUE(parsed<ViceVo>(ServerVice{1, 1, 2}).isMaxLv());
    EXPECT_THAT(parsed<ViceVo>(ServerVice{1, 1, 2}).getNextAttr(), IsEmpty());
}

TEST_F(HeroCompanion, AFlagInTheBagIsRaisedForNobodyAndOnlySuccessIsHeard) {
    HeroCompanionController::get().reqFlagUp(ItemId{"1111"}, {}, 1);
    EXPECT_EQ(game.sent<CS_FLAG_UP_LV>().at(0).heroId.value, "0");
    // Lets the request above run its course before listening starts, so its events are not
    // mistaken for those of the packets below.
    game.settle();
    events.hear(Event::HERO_FLAG_WASH_SUCCESS);
    game.push(SC_FLAG_RECAST{2});
    EXPECT_THAT(events.take(), IsEmpty());
    game.push(SC_FLAG_UP_LV{.heroId = HeroId{"gone"}, .result = 1});
    EXPECT_THAT(events.take(), ElementsAre("HERO_FLAG_WASH_SUCCESS"));
}

TEST_F(HeroCompanion, APreviewHandsItsChoiceOnOnce) {
    const auto sell = [this] {
        game.settle();
        game.tap("btn_ok");
        return game.lastSent<CS_SELL_ALL_FLAG>();
    };
    HeroCompanionController::get().reqFlagAllSellPreview({1, 2});
    game.push(SC_SELL_ALL_FLAG_PREVIEW{});
    game.settle();
    EXPECT_TRUE(game.shows("no war flags"));
    EXPECT_EQ(sell(), R"({"qualities":[1,2]})");
    // The first sale used up the choice and no new one was made, so the list goes out empty.
    game.push(SC_SELL_ALL_FLAG_PREVIEW{.num = 1});
    EXPECT_EQ(sell(), R"({"qualities":[]})");
}
