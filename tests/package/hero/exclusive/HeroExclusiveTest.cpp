/*
 * Checks how gems and server data become a treasure's attributes, and which gem requests go out.
 * The HeroTreasure tests use no controller: they feed entries to one EquipExclusiveVo, backed by a
 * gem table of three rows, and read it after each parse. The HeroExclusive tests go through the
 * controller and judge it by sent messages, toasts and bag counts.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

Amount held(int tid) {
    return BagController::get().getModel().getBagItemNumByTID(tid);
}

using HeroExclusive = HeroFixture;

class HeroTreasure : public HeroDataFixture {
protected:
    // The treasure member is built before this body runs, so the table must be in place by the
    // first parse, not by construction.
    HeroTreasure() {
        game.setTable("gemstone_config", R"({"91101": {"type": 1, "sub_type": 1, "attr": [[100, 100]]},
            "91104": {"type": 1, "sub_type": 1, "attr": [[100, 150]]}, "91201": {"type": 1, "sub_type": 2}})");
    }

    EquipExclusiveVo treasure{1001};
};

}  // namespace

TEST_F(HeroTreasure, GemsOfOneSubTypeCountOnceAndGiveTheirHighestValue) {
    EXPECT_FALSE(treasure.isOpenEquip(1));
    // 91104 and 91101 share type and sub type, so attribute 100 comes out as the higher 150, not
    // as 250. 91201 has no attributes in the table.
    ServerTreasure entry{0, 5, {{1, 91104}, {2, 91101}, {5, 91201}, {0, 91201}}, {{1, {1, 1}}}, {{2, {3, 7}}}};
    treasure.parseServerData(entry);
    EXPECT_EQ(treasure.getGemAttr(), (AttrMap{{100, 150}}));
    EXPECT_EQ(treasure.getGroupAttr(), AttrMap());
    EXPECT_EQ(treasure.getResetGroupList().front().bonus->type, 105);
    EXPECT_TRUE(treasure.isShowStepBtn());

    // The group list is the same as before. With the first number raised from 0 to 1 and 91201 now
    // in slot 2, it gives 300 of attribute 104.
    entry = {1, 5, {{2, 91201}}, {{1, {1, 1}}}};
    treasure.parseServerData(entry);
    EXPECT_EQ(treasure.getGroupAttr(), (AttrMap{{104, 300}}));
    EXPECT_FALSE(treasure.hasNewAttr());
    EXPECT_FALSE(treasure.isShowStepBtn());
    // The second entry named slot 2 alone, so slot 1 still holds 91104. That gem does not clash
    // with a gem meant for slot 1 itself, but it does for slot 3.
    EXPECT_FALSE(treasure.isSameGem(1, 91101));
    EXPECT_EQ(treasure.isSameGem(3, 91101).value().tid, 91104);
}

TEST_F(HeroTreasure, APreviewLeavesOutWeakGemsButKeepsWhatTheyGive) {
    EquipExclusiveVo source(1001);
    source.parseOtherExclusive({.treasure_lv = 6,
                                .treasure_step = 1,
                                .treasure_combs = {{2, 1}, {1, 3}, {2, 1}},
                                .treasure_gems = {{1, 91104}, {2, 91201}}});
    treasure.cloneOhterInfo(source);
    EXPECT_THAT(treasure.getGemList(), ElementsAre(91104, 0, 0, 0));
    EXPECT_EQ(treasure.getGroupAttr(), (AttrMap{{105, 300}}));
    EXPECT_FALSE(treasure.isActivity(2));
    EXPECT_TRUE(treasure.isOpenEquip(2));
}

TEST_F(HeroExclusive, ATreasureTakesOneGemOfEachSubType) {
    const HeroId zhouYu{"103"};
    const ItemId attackGem{"1098"};
    HeroExclusiveController::get().reqSetExclusiveGem(zhouYu, 2, attackGem);
    EXPECT_THAT(game.sent<CS_TREASURE_SET_GEM>(), IsEmpty());
    EXPECT_TRUE(toasts("already set"));
    HeroExclusiveController::get().reqSetExclusiveGem(zhouYu, 1, attackGem);
    // An empty id skips the clash check, so slot 2 sends a request this time.
    HeroExclusiveController::get().reqSetExclusiveGem(zhouYu, 2, {});
    EXPECT_EQ(game.sent<CS_TREASURE_SET_GEM>().size(), 2u);
}

TEST_F(HeroExclusive, SellingGemsTakesThemAndPays) {
    const Amount dust = held(10443);
    HeroExclusiveController::get().reqSellGem({1});
    game.settle();
    EXPECT_EQ(held(91101) + held(91201), 0);
    EXPECT_EQ(held(91102), 6);
    // Ten gems at 5 each add 50.
    EXPECT_EQ(held(10443), dust + (5 + 5) * 5);
    HeroExclusiveController::get().reqSellGemPreview({1});
    EXPECT_TRUE(toasts("no gems"));
}
