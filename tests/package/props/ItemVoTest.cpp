/*
 * Checks how item records are built from table rows and server data, and how stones are scored.
 * The fixture replaces two tables with a few small rows and then initialises the props model
 * again, so the expected numbers follow from the rows seen here. Records come either from a
 * template, which may stand for another item, or from server data, which keeps the id it was sent
 * with. Several tests fill an existing record a second time to show what is replaced.
 */
#include "base/Ranges.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/props/model/vo/ItemAwardStateVo.h"
#include "support/TestGame.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

// These ids must match the keys of the item_data table set in the fixture.
constexpr int kStone = 10, kStoneAtLevel3 = 11, kUncarvedStone = 12, kVice = 20, kViceChip = 21, kFlag = 30;

class ItemRecord : public testing::Test {
protected:
    // The game member is already running when this body starts. The model is initialised only
    // after both tables are set, so that it works from these rows.
    ItemRecord() {
        game.setTable("item_data", R"({
            "10": {"name": "Stone", "type": 10, "sub_type": 1, "quality": 3},
            "11": {"name": "Raised stone", "type": 10, "sub_type": 1, "quality": 4, "value": [10, 3]},
            "12": {"type": 2, "use_type": 18, "value": [10]},
            "13": {"type": 10, "value": [10]},
            "20": {"type": 8, "value": [25, 2]},
            "21": {"type": 8, "use_type": 22, "value": [25, 10]},
            "30": {"type": 11, "quality": 4}})");
        game.setTable("magic_stone_config", R"({"1": {"tid": 10, "quality": 3, "type": 1, "fix_attr": [[151, 100]],
            "rand_attr": [{"type": 159, "color": 4, "max": 200}, {"type": 155, "color": 4, "max": 50},
                          {"type": 160, "color": 3, "max": 10}]}})");
        PropsController::get().getModel().init();
    }

    static Ref<ItemVo> shown(int tid, Amount num = 0) { return PropsController::createBaseItemVo({tid, num}); }
    static Ref<ItemVo> stone(Columns<FushiAttrVo> attrs) {
        return PropsController::createServerItemVo({.tid = kStone, .fushi_attrs = std::move(attrs)});
    }

    TestGame game{{.boot = Boot::Loaded}};
};

TEST_F(ItemRecord, ATemplateWithoutARowIsRefusedAndChangesNothing) {
    // Id 0 and an id without a row are refused with different messages.
    EXPECT_THAT([] { shown(0); }, ThrowsMessage<Error>(HasSubstr("createBaseItemVo tid is nil!")));
    EXPECT_THAT([] { shown(99); }, ThrowsMessage<Error>(HasSubstr("can't find the item:99")));

    const Ref<ItemVo> item = shown(kStone, 5);
    // The refusal must come before any field is written: the record keeps its id and its count of
    // 5 rather than the 1 that was sent.
    EXPECT_THROW(item->parseServerData({.tid = 99, .num = 1}), Error);
    EXPECT_EQ(item->getTID(), kStone);
    EXPECT_EQ(item->getNum(), 5);
}

TEST_F(ItemRecord, ADisplayTemplateTakesTheIdThatItStandsForAndKeepsItsRow) {
    // Row 11 has the value [10, 3], so the template takes id 10 and level 3 but keeps the name and
    // quality of row 11, not those of row 10.
    const Ref<ItemVo> raised = shown(kStoneAtLevel3);
    EXPECT_EQ(std::tuple(raised->getTID(), raised->getFushiLv(), raised->getName(), raised->getQuality()),
              std::tuple(kStone, 3, "Raised stone", 4));
    EXPECT_EQ(std::pair(shown(kVice)->getTID(), shown(kVice)->getViceLv()), std::pair(25, 2));
    // The chip has the same type and the same form of value as the row above it, but its use_type
    // makes it keep its own id.
    EXPECT_EQ(shown(kViceChip)->getTID(), kViceChip);
    EXPECT_EQ(shown(13)->getFushiLv(), 0) << "its value names no level";

    // The same row sent by the server is not translated: id 11 stays, and the level is 0 because
    // none was sent.
    const Ref<ItemVo> held = PropsController::createServerItemVo({.tid = kStoneAtLevel3});
    EXPECT_EQ(std::pair(held->getTID(), held->getFushiLv()), std::pair(kStoneAtLevel3, 0));
}

TEST_F(ItemRecord, AFlagGetsItsAttributesInOrder) {
    // The last number of each attribute is its place: 100 has place 3, 101 has 1 and 102 has 2,
    // which gives 101, 102, 100. The recast list is sorted by itself in the same way.
    const Ref<FlagVo> flag = PropsController::createServerItemVo({.id = ItemId{"7"},
                                                                  .tid = kFlag,
                                                                  .flag_lv = 2,
                                                                  .flag_attrs = {{100, 1, 3}, {101, 1, 1}, {102, 1, 2}},
                                                                  .flag_recast_attrs = {{103, 1, 2}, {104, 1, 1}},
                                                                  .flag_recast_times = 6})
                                 ->getFlagVo();
    EXPECT_THAT(mapped(flag->getRandAttrList(), &FlagAttr::type), ElementsAre(101, 102, 100));
    EXPECT_THAT(mapped(flag->getWashAttrList(), &FlagAttr::type), ElementsAre(104, 103));
    EXPECT_EQ(std::tuple(flag->getItemId().value, flag->getLv(), flag->getStep(), flag->getWashedNum()),
              std::tuple("7", 2, 4, 6));
    // An item that is not a flag has no flag record.
    EXPECT_FALSE(shown(kStone)->getFlagVo());
}

TEST_F(ItemRecord, AStoneScoresEachAttributeByItselfAndAgainWhenRefilled) {
    // Attribute 151 weighs 470: 5 of it make 23.5 and 3 make 14.1.
    game.expectError("Attribute has no config:9999");
    const Ref<ItemVo> item = stone({{151, 5}, {151, 5}, {151, 3}, {9999, 1000}});
    EXPECT_THAT(item->getFushiBaseAttr(), ElementsAre(FushiAttrVo{151, 100, 0, 3}));
    EXPECT_EQ(item->getFushiBaseAttrFight(), 470);
    // Each attribute is rounded before adding: 23.5, 23.5 and 14.1 become 24, 24 and 14, together
    // 62, while rounding their sum of 61.1 would give 61. The 470 is the base attribute, and the
    // unknown attribute 9999 adds nothing despite its value of 1000.
    EXPECT_EQ(item->getFushiFight(), 470 + 24 + 24 + 14);

    // Filling the record again without attributes must drop the old ones and the score computed
    // from them.
    item->parseServerData({.tid = kStone, .fushi_lv = 9});
    EXPECT_FALSE(item->hasFushiAttr());
    EXPECT_EQ(item->getFushiFight(), 0) << "level 9 has no row";
}

TEST_F(ItemRecord, OnlyTheTopColourHasTopValues) {
    // Attribute 159 has colour 4 and a maximum of 200, so 199 is not enough. Attribute 160 has
    // colour 3 and cannot count as top, however large its value.
    EXPECT_TRUE(stone({})->getFushiIsHightestAttr(159, 200));
    EXPECT_FALSE(stone({})->getFushiIsHightestAttr(159, 199));
    EXPECT_FALSE(stone({})->getFushiIsHightestAttr(160, 9999));
    // One top attribute among several is enough. The next case has the same value of 200 but ends
    // in colour 3, so it does not count.
    EXPECT_TRUE(stone({{160, 10, 0, 4}, {159, 200, 0, 4}})->getFushiHasHightestAttr());
    EXPECT_FALSE(stone({{159, 200, 1, 3}})->getFushiHasHightestAttr());
}

TEST_F(ItemRecord, AStoneStillToBeChosenScoresAsAWarriorsBest) {
    // Row 12 names stone 10 in its value. One 470 is that stone's fixed attribute, as in the test
    // above, and the other comes from its random attributes. An item that offers no stone scores
    // 0.
    EXPECT_EQ(shown(kUncarvedStone)->getFushiOptionalScore(), 470 + 470);
    EXPECT_EQ(shown(kFlag)->getFushiOptionalScore(), 0);
}

TEST_F(ItemRecord, AnAwardThatIsReadTwiceHoldsItsItemsOnce) {
    const ServerAwardState record{3, {{.tid = kStone}, {.tid = kFlag}}, ITEM_AWARD_STATE::CanGet};
    ItemAwardStateVo award;
    award.parseServerData(record);
    // The second reading must replace the list; appending would give four items.
    award.parseServerData(record);
    EXPECT_THAT(mapped(award.getAwardList(), &ItemVo::getTID), ElementsAre(kStone, kFlag));
    EXPECT_EQ(award.getState(), ITEM_AWARD_STATE::CanGet);
}

}  // namespace
