/*
 * Checks the records behind a hero's extras, such as skills, stones, flags, totems and treasures,
 * without opening a screen. Most tests put a small table of their own in place, feed a record with
 * server data and compare the attributes, costs and states it works out, so the expected numbers
 * can be added up by hand. The table must be set before the record reads it. What the player owns
 * comes from two places: items from the bag, coins and experience from KingData.
 */
#include "base/Ranges.h"
#include "package/bag/BagProtocol.h"
#include "package/global/KingData.h"
#include "package/hero/model/vo/DragonDestinyVo.h"
#include "package/hero/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/FlagVo.h"
#include "package/hero/model/vo/HeroHolyVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroStoneVo.h"
#include "package/hero/model/vo/TotemVo.h"
#include "package/hero/model/vo/ViceVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "support/TestGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Keeps a loaded game alive around each test, since the records read their tables and the player's
// data from it.
class HeroAddOn : public testing::Test {
protected:
    // Makes a record and fills it from one server entry in a single expression. It needs a default
    // constructor, so records that take an id are built by hand.
    template <class Record, class Entry>
    static Record parsed(const Entry& entry) {
        Record record;
        record.parseServerData(entry);
        return record;
    }

    // Puts a stack into the bag by the server's own message. The item id is always 1, so a test
    // holds one kind at a time.
    void hold(int tid, Amount num) {
        game.push(SC_PACKAGE_DATA{.items = {{.id = ItemId{"1"}, .tid = tid, .num = num}}});
    }

    TestGame game{{.boot = Boot::Loaded}};
};

TEST_F(HeroAddOn, ASkillKnowsItsKindAndItsDisplayUnderASkin) {
    game.setTable("skill_data", R"({"1": {"type": 2, "skill_display": [[0, 5], [7, 70]]}, "2": {}})");
    EXPECT_EQ(HeroSkillVo(1).getTypeStr(), "Active");
    EXPECT_EQ(HeroSkillVo(2).getTypeStr(), "Passive");
    // Skin 7 has a pair of its own. Skin 8 has none and gives 0, and so does skin 0, although the
    // table has a pair for it.
    for (const auto& [skin, display] : {std::pair{7, 70}, {8, 0}, {0, 0}})
        EXPECT_EQ(HeroSkillVo(1).getSkillFashionDisplayId(skin), display);
}

TEST_F(HeroAddOn, AStoneIsScoredAnewAndAnnouncesItself) {
    const auto stone = make<HeroStoneVo>();
    stone->parseServerData({1, 90101, 0, 1, {{152, 50, 1, 1}}});
    EXPECT_EQ(stone->getFushiFight(), 188 + 392);
    const Ref<ItemVo> item = stone->converToItemVo();
    EXPECT_EQ(item->getFushiFight(), stone->getFushiFight());
    EXPECT_TRUE(item->isLock());
    EXPECT_THAT(item->getFushiRandAttr(), ElementsAre(FushiAttrVo{152, 50, 1, 1}));

    // The listener reads the score inside the event, so it hears whether the event comes before or
    // after the new data are in place.
    std::vector<Amount> heard;
    const auto listener = make<EventDispatcher>();
    stone->addEventListener(HeroStoneVo::ValueChange, *listener, [&] { heard.push_back(stone->getFushiFight()); });
    // The update carries no template, so the score falls to 0. It is heard exactly once, and the
    // old attributes don't remain.
    stone->updateServerData({1});
    EXPECT_THAT(heard, ElementsAre(0));
    EXPECT_THAT(stone->getNextLvBaseAttr(), IsEmpty());
    EXPECT_FALSE(stone->getIsMaxLv());
}

TEST_F(HeroAddOn, AStoneGrowsByTemplateAndFromOrangeByLevel) {
    const auto stone = [](int tid, int level) { return parsed<HeroStoneVo>(ServerStone{1, tid, level}); };
    const auto fixedValue = [&](int tid, int level) { return stone(tid, level).getBaseAttr().at(0).value; };
    // Up to here the next level is the next template, 90103 to 90104. From 90105 on the template
    // stays and the level counts, from 2 to 3, with level 5 as the last.
    EXPECT_EQ(stone(90103, 0).getNextLvBaseAttr().at(0).value, fixedValue(90104, 0));
    EXPECT_EQ(stone(90105, 2).getNextLvBaseAttr().at(0).value, fixedValue(90105, 3));
    EXPECT_EQ(stone(90105, 2).getStoneName(), stone(90105, 0).getStoneName() + "+2");
    EXPECT_FALSE(stone(90105, 4).getIsMaxLv());
    EXPECT_TRUE(stone(90105, 5).getIsMaxLv());
}

TEST_F(HeroAddOn, AHolyRisesWithExperienceAndShowsItsLastCostAtTheTop) {
    // Level 1 gives 100 to attribute 100 and up to 10 more as 50 experience are gathered. The
    // first step names the attribute twice, with 1 and 2, to tell a sum from a single lookup.
    game.setTable("holy_config", R"({"1": {
        "holy_lv": {"0": {"add_att": [[100, 10]], "add_exp": 0},
            "1": {"holy_att": [[100, 100]], "add_att": [[100, 10]], "add_exp": 50, "upgrade_expend": [[1, 7]]},
            "2": {"holy_att": [[100, 200]], "add_att": [[100, 10]], "add_exp": 50}},
        "holy_step": [{"holy_att": [[100, 1], [100, 2]], "icon": 1, "limit_player_lvl": 99},
            {"holy_att": [[118, 300]], "icon": 2, "limit_player_lvl": 99}]}})");
    const auto holy = [](int level, int step) { return parsed<HeroHolyVo>(ServerHoly{CAMP::WU, 1, level, 25, step}); };
    EXPECT_EQ(holy(0, 0).getAttrList(), AttrMap());
    // The level gives 100, experience of 25 out of 50 gives half of 10, and the step gives 1 + 2,
    // which makes 108. The lookup of one attribute takes just the first entry of the step and so
    // ends at 106.
    EXPECT_EQ(holy(1, 1).getAttrList(), (AttrMap{{100, 108}}));
    EXPECT_EQ(holy(1, 1).getAttr(100), 106);
    // The last level has no share for experience: 200 and the 3 of the first step make 203, and
    // the second step adds attribute 118.
    EXPECT_EQ(holy(2, 2).getAttrList(), (AttrMap{{100, 203}, {118, 300}}));
    // Level 2 has no cost in the table, so the cost of level 1 stays on show.
    EXPECT_THAT(holy(2, 0).getUpLvCost(), ElementsAre(ItemCount{1, 7}));
    EXPECT_EQ(holy(2, 2).getNextSkillIconPath(), "icons/hero_skill/2.png");
    EXPECT_EQ(holy(0, 0).getSkillIconPath() + holy(0, 0).getStepDesc(), "");
    EXPECT_FALSE(holy(0, 0).isMaxStepByPlayerLevel());
    EXPECT_TRUE(holy(0, 1).isMaxStepByPlayerLevel());
    // Level and step lie outside the table, and the cost is empty instead of an error.
    EXPECT_THAT(parsed<HeroHolyVo>(ServerHoly{CAMP::WEI, 1, 3, 0, 9}).getUpStepCost(), IsEmpty());
}

TEST_F(HeroAddOn, AFlagSumsItsLevelsAndPaysCoinsFromThePlayer) {
    game.setTable("war_flag_config", R"({"1": {"base_attr": [
        {"lv": 1, "attr": [[100, 10], [102, 1]], "up_cost": [[1, 500], [13001, 2]]},
        {"lv": 2, "attr": [[100, 5], [102, 2]]}]}})");
    FlagVo flag;
    flag.initLocalData(1);
    EXPECT_THAT(flag.getFixAttrList(), ElementsAre(AddOnLevelAttr{100, 10, 10, 5}, AddOnLevelAttr{102, 1, 1, 2}));
    hold(13001, 2);
    // The flag costs 500 coins and two items. The items alone are not enough, and the coins are
    // looked for in the player's data, not in the bag.
    EXPECT_FALSE(flag.isLvupMaterialEnough());
    KingData::get().updateDataByKey({{AttributeDefine::KING_COIN, 500}});
    EXPECT_TRUE(flag.isLvupMaterialEnough());

    flag.parseServerData({.lv = 2, .randAttrList = {{100, 7, 1}}});
    // Levels add up: 10 + 5 from the table and 7 from the random attribute make 22. At the last
    // level no addition follows, and without a cost row the material never counts as enough.
    EXPECT_EQ(flag.getAttrDic(), (AttrMap{{100, 22}, {102, 3}}));
    EXPECT_FALSE(flag.getFixAttrList().at(0).addValue);
    EXPECT_FALSE(flag.isLvupMaterialEnough());
}

TEST_F(HeroAddOn, ATotemIsAtItsTopOnlyOnTheLastRowOfStepThree) {
    game.setTable("totem_type_config", R"({"1": {"totem_attribute": [{"step": 1, "lv": 1, "attr": [[100, 10]]},
        {"step": 1, "lv": 2, "attr": [[100, 5]]}, {"step": 3, "lv": 2, "attr": [[100, 20]]}]}})");
    TotemVo totem(1);
    // The same totem is parsed anew for each case, so a new entry has to replace the old level and
    // step completely.
    const auto at = [&](int step, int level) {
        totem.parseServerData({1, level, step});
        return std::tuple(totem.getAttrAddedKeyDic(true)[100], totem.getIsUpStep(), totem.getIsMaxLv());
    };
    // The rows are summed up to the one reached: 10, then 10 + 5, then 35 with the row of step 3.
    // For a level that has no row the sum is 0 and not the last known value.
    EXPECT_EQ(at(1, 1), std::tuple(10, false, false));
    EXPECT_EQ(at(1, 2), std::tuple(15, true, false));
    EXPECT_EQ(at(3, 2), std::tuple(35, true, true));
    EXPECT_EQ(at(3, 9), std::tuple(0, false, false));
}

TEST_F(HeroAddOn, AViceGeneralEndsWhereNextLevelIsZero) {
    game.setTable(
        "vice_hero_config",
        R"({"1": {"level_up": {"1": {"next_lv": 2}, "2": {"attr": [[100, 9]]}, "3": {"attr": [[100, 1]]}}}})");
    EXPECT_THAT(parsed<ViceVo>(ServerVice{1, 1, 1}).getNextAttr(), ElementsAre(AttrValue{100, 9}));
    // Level 2 has no next_lv, which ends the climb even though the table has a row for level 3.
    EXPECT_TRUE(parsed<ViceVo>(ServerVice{1, 1, 2}).isMaxLv());
    EXPECT_THAT(parsed<ViceVo>(ServerVice{1, 1, 2}).getNextAttr(), IsEmpty());
}

TEST_F(HeroAddOn, ADragonVeinTakesEightStepsALevel) {
    using enum GuildSkillVo::UpState;
    DragonDestinyVo vein;
    vein.initSkillData(1, {100, 102, 108, 146});
    // 19 steps are two levels of eight and 3 steps more. The four attributes take turns, so the
    // next step goes to the one at 19 % 4 = 3, counted from 0, which is 146.
    vein.parseServerData(1, 19);
    EXPECT_EQ(vein.getAttrValueList(), (AttrMap{{100, 3300}, {102, 33000}, {108, 45}, {146, 30}}));
    EXPECT_EQ(vein.getNextSkillIndexAttrID(), 146);

    vein.parseServerData(1, 0);
    // The player's level is checked before the cost. Once it is high enough, the items in the bag
    // still don't suffice, because the experience is paid from the player's data.
    EXPECT_EQ(vein.getUpLvlState(), LevelTooLow);
    KingData::get().level = 200;
    hold(38236, 200);
    EXPECT_EQ(vein.getUpLvlState(), LacksItems);
    KingData::get().updateDataByKey({{AttributeDefine::KING_HERO_EXP, 200000}});
    EXPECT_EQ(vein.getUpLvlState(), Ready);
    EXPECT_EQ(vein.getSkillUpLvlNeedItemList().at(1), (GuildSkillVo::Cost{22, 200000, 200000}));

    vein.parseServerData(1, 24);
    EXPECT_EQ(vein.getUpLvlState(), Top);
    // At the top of three full levels the next step is the current one, so the count never runs
    // past 24.
    EXPECT_EQ(vein.getNextServerSkillLvl(), 24);
}

TEST_F(HeroAddOn, AGuildSkillTakesSixAndMayNotRunAhead) {
    using enum GuildSkillVo::UpState;
    GuildSkillVo skill;
    skill.initSkillData(3, {100, 102});
    skill.parseServerData(3, 13);
    EXPECT_EQ(skill.getAttrValueList(), (AttrMap{{100, 90}, {102, 600}}));
    KingData::get().coin = 28000;
    KingData::get().guildContribute = 90;
    for (const auto& [steps, state] :
         {std::pair{13, Ready}, {14, LacksItems}, {96, TooFarAhead}, {108, LevelTooLow}, {120, Top}}) {
        // The coins aren't topped up between the cases, yet 96 and above report their own limit
        // and not the lack of items.
        skill.parseServerData(3, steps);
        EXPECT_EQ(skill.getUpLvlState(), state) << steps;
    }
}

// Adds a small gem table and one treasure. The treasure is built after the game of the base class
// but before the constructor's body sets the table, so tests must fill it afterwards.
class HeroTreasure : public HeroAddOn {
protected:
    HeroTreasure() {
        game.setTable("gemstone_config", R"({"91101": {"type": 1, "sub_type": 1, "attr": [[100, 100]]},
            "91104": {"type": 1, "sub_type": 1, "attr": [[100, 150]]}, "91201": {"type": 1, "sub_type": 2}})");
    }

    EquipExclusiveVo treasure{1001};
};

TEST_F(HeroTreasure, GemsOfOneSubTypeCountOnceAndGiveTheirHighestValue) {
    EXPECT_FALSE(treasure.isOpenEquip(1));
    // Gems 91104 and 91101 share a sub-type, so the higher 150 counts and not the sum of 250.
    // Places 5 and 0 lie outside the four that the gem list has.
    ServerTreasure entry{0, 5, {{1, 91104}, {2, 91101}, {5, 91201}, {0, 91201}}, {{1, {1, 1}}}, {{2, {3, 7}}}};
    treasure.parseServerData(entry);
    EXPECT_EQ(treasure.getGemAttr(), (AttrMap{{100, 150}}));
    EXPECT_EQ(treasure.getGroupAttr(), AttrMap());
    EXPECT_EQ(treasure.getResetGemAttrList(1)->type, 105);
    EXPECT_TRUE(treasure.isShowStepBtn());

    // The message names just place 2, and the gem in place 1 stays. The two sub-types now present
    // complete the group, which gives attribute 104.
    entry = {1, 5, {{2, 91201}}, {{1, {1, 1}}}};
    treasure.parseServerData(entry);
    EXPECT_EQ(treasure.getGroupAttr(), (AttrMap{{104, 300}}));
    EXPECT_FALSE(treasure.hasNewAttr());
    EXPECT_FALSE(treasure.isShowStepBtn());
    // Place 1 holds the gem of the same sub-type itself, so exchanging it there is no conflict.
    // For place 3 the search finds 91104.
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
    // Gem 91201 is missing from the copied list, but the group attribute it helped to complete is
    // carried over. Place 2 therefore counts as open and yet not active.
    EXPECT_THAT(treasure.getGemList(), ElementsAre(91104, 0, 0, 0));
    EXPECT_EQ(treasure.getGroupAttr(), (AttrMap{{105, 300}}));
    EXPECT_FALSE(treasure.isActivity(2));
    EXPECT_TRUE(treasure.isOpenEquip(2));
}

}  // namespace
