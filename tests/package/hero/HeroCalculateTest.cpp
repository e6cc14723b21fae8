/*
 * Checks the hero arithmetic against numbers that can be worked out by hand. HeroArithmetic swaps
 * content tables for tiny ones and keeps one ServerHero record that the tests edit. hero() parses
 * that record into a HeroVo, so worn items must be recorded and pushed before it is called. Rates
 * are in ten-thousandths, so 1000 means 10%. HeroLimits reads the loaded sample tables instead,
 * and the last test follows one live hero while other hero modules receive their data.
 */
#include "package/bag/BagProtocol.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/props/model/vo/ItemVo.h"
#include "support/TestGame.h"

using namespace HeroCalculate;

namespace {

/// Round numbers in place of the sample content. At 5 stars, step 2 and level 10 the hero's growth is
/// attack 100 + 20 + 30 + 10 x 20 x 1.5 x 2 = 750, defence 50.5 and 2000 hit points.
class HeroArithmetic : public testing::Test {
protected:
    // The body runs after the members below are built, so `game` has booted with its sample tables
    // before these replace them. Tables not set here, such as those for stones, stay as loaded,
    // and some expected totals rest on them too.
    HeroArithmetic() {
        // An atk_rate of 200000 is 20 attack per level. There is no hp_rate, so hit points do not
        // grow with the level.
        game.setTable("hero_data", R"({"1": {"type": 3, "camp_type": 3, "max_star": 10, "skill": [11, 21, 31],
            "attribute": {"1": {"atk": 100, "atk_rate": 200000, "def": 50.5, "hp": 2000, "critical_harm": 15000}}}})");
        game.setTable("hero_step_config", R"({"1": {"step": 2, "attribute": [{"atk": 20, "atk_rate": 15000,
            "hp_rate": 10000}], "cost": [[1, 500], [10001, 5], [10401, 99]]}})");
        game.setTable("hero_max_step_config", R"({"5": {"star": 5, "max_step": 2, "attribute": [{"atk": 30,
            "atk_rate": 20000, "hp_rate": 10000}]}})");
        game.setTable("hero_max_level_config", R"({"1": {"star": 5, "step": 2, "max_level": 50}})");
        // The third skill needs step 3 and the record stands at step 2, which keeps the 9000
        // attack of skill 31 out of the normal totals.
        game.setTable("skill_promotion_data",
                      R"({"1": {"skill": 1, "level": 1}, "2": {"skill": 2, "level": 1, "step": 2},
            "3": {"skill": 3, "level": 1, "step": 3}})");
        game.setTable("effect_data", R"({"1": {"value_list": [[118, 1000]]}})");
        // Skills 41 and 42 share a group, and of one group the strongest counts once. The amounts
        // differ widely, so a skill counted by mistake shows in the total.
        game.setTable("skill_data", R"({
            "11": {"sections": [{"effect": [1]}], "extra_attr": [[100, 250]]},
            "21": {"sections": [{"effect": [1]}]},
            "31": {"extra_attr": [[100, 9000]]},
            "41": {"group": 4, "extra_attr": [[100, 10]]}, "42": {"group": 4, "extra_attr": [[100, 40]]},
            "51": {"group": 5, "extra_attr": [[104, 300]]},
            "61": {"extra_attr": [[100, 7]]}, "62": {"extra_attr": [[100, 70]]}})");
        game.setTable("item_data", R"({"1": {"type": 1, "sub_type": 1, "value": [1], "quality": 4, "star": 6},
            "2": {"type": 1, "sub_type": 1, "value": [2], "quality": 5, "star": 3}, "4": {"type": 4},
            "51": {"type": 5}, "52": {"type": 5}, "10001": {"type": 2}})");
        game.setTable("equip_config", R"({"1": {"suit": 1, "attribute": [[100, 50], [104, 100]]}, "2": {}})");
        game.setTable("god_equip_config", R"({"51": {"suit": 1, "base_attr": [[100, 30]]},
            "52": {"suit": 2, "base_attr": [[100, 60]]}, "53": {"suit": 3}, "54": {"suit": 0}})");
        // Suits 1 and 2 share a type and suit 2 has the higher star, so its pieces also count for
        // suit 1. Suit 3 has a higher star still but another type, so it lends nothing to them.
        game.setTable("god_suit_config", R"({"1": {"type": 1, "star": 5, "effect": [[120, 100], [118, 200]]},
            "2": {"type": 1, "star": 6, "effect": [[120, 400], [8888, 11]]}, "3": {"type": 2, "star": 9}})");
        // Level 3 names attack twice and the later pair stands, giving 5 and not 6.
        game.setTable("hero_destiny_lvl_config", R"({"0": {}, "3": {"attribute": [[100, 1], [100, 5]]}})");
        // At destiny 3 the skill of the highest reached row counts alone: 70, not 7 + 70. The row
        // for 4 is still out of reach.
        game.setTable("hero_destiny_config",
                      R"({"1": {"skill": {"1": {"skills": [61]}, "3": {"skills": [62]}, "4": {"skills": [31]}}}})");
    }

    // Parses the record as it is now into a new object. A test that edits the record must call
    // this again to see the change.
    Ref<HeroVo> hero() const {
        const auto result = make<HeroVo>();
        result->parseServerData(record);
        return result;
    }

    // The rune has to be in the warehouse as well as in the hero's list, because the list holds
    // just its slot and item id.
    void wearRune() {
        game.push(SC_PACKAGE_DATA{BAG_TYPE::WAREHOUSE,
                                  {{.id = ItemId{"r"}, .tid = 4, .rune_info = RuneInfo{{{100, 25}}, {42}}}}});
        record.hero_rune_list = {{2, ItemId{"r"}}};
    }

    // Fills the holy slots from 1 upwards and drops the set worn before. Each piece carries 1
    // attack of its own on top of its template.
    void wearHoly(const std::vector<int>& tids) {
        SC_PACKAGE_DATA package{BAG_TYPE::HOlYEQUIP};
        record.hero_god_list.clear();
        for (int slot = 1; const int tid : tids) {
            // The counter runs on between calls, so a second set never shares an id with pieces
            // already pushed.
            const ItemId id{std::to_string(++lastItemId)};
            package.items.push_back({.id = id, .tid = tid, .god_attrs = AttrValues{{100, 1}}});
            record.hero_god_list.push_back({slot++, id});
        }
        game.push(package);
    }

    int lastItemId = 0;
    TestGame game{{.boot = Boot::Loaded}};
    ServerHero record{.id = HeroId{"7"}, .hero_tid = 1, .hero_level = 10, .hero_step = 2, .hero_star = 5};
};

TEST_F(HeroArithmetic, GrowthAndUnlockedSkills) {
    EXPECT_DOUBLE_EQ(calBaseAttr(ATTR::ATK, 1, 5, 2, 10), 750);
    // A potential raises the template's rate, but only where it has one.
    const AttrMap raised = calBaseAttrList(ATTR::kAll, 1, 5, 2, 10, {{ATTR::ATK, 10000}, {ATTR::HP, 10000}});
    // With the potential the rate is 21 per level: 150 + 10 x 21 x 1.5 x 2 = 780.
    EXPECT_DOUBLE_EQ(raised[ATTR::ATK], 780);
    EXPECT_DOUBLE_EQ(raised[ATTR::HP], 2000);

    // Only the second skill's effects count, and the third skill is locked.
    EXPECT_EQ(calSkillAttr(*hero()), (AttrMap{{ATTR::ATK, 250}, {ATTR::ATK_RATE, 1000}}));
    // (750 + 250) x 1.10 = 1100: the flat skill bonus is added before the rate applies.
    EXPECT_DOUBLE_EQ(hero()->getAttr(ATTR::ATK), 1100);
    EXPECT_EQ(calFighty2(1, 5, 2, 10), 2435);  // 750 x 2 + 51 x 2.658 + 2000 x 0.4 = 2435.558
    // 1100 x 2 + 51 x 2.658 + 2000 x 0.4 = 3135.558, and the fraction is dropped.
    EXPECT_EQ(hero()->getFight(), 3135);
}

TEST_F(HeroArithmetic, EveryWornSourceEntersTheTotals) {
    record.hero_equip_list = {{1, 1, 0}, {2, 1, -1}, {3, 1, -1}};
    // Talent 51 is worn twice to show that a group counts once, and slot 4 holds a skill that adds
    // nothing outside the fair contest.
    record.hero_talent_list = {{1, 41}, {2, 51}, {3, 51}, {4, 31}};
    record.hero_stone = {{.id = 1, .lv = 10}};
    record.destiny = 3;
    wearRune();
    // 2 x 30 + 2 x 60 from the templates and 4 x 1 from the pieces make the 184 of the sum below.
    wearHoly({51, 51, 52, 52});
    const Ref<HeroVo> developed = hero();

    // Flat attack: equipment 150, rune 25, the rune's skill 40 (over talent 41), holy pieces 184, the activated slot
    // 200, destiny 5 and its skill 70. Rate: suit 300, holy suit 200, stone array 500, the activated slot 100.
    EXPECT_DOUBLE_EQ(developed->getAttr(ATTR::ATK), (1100 + 674) * 1.11);
    // The hero's own 1000 plus the 1100 that is worn. The first is already inside the 1100 attack,
    // so the worn sources multiply the sum by 1.11 alone.
    EXPECT_DOUBLE_EQ(developed->getAttr(ATTR::ATK_RATE), 2100);
    // Rate: suit 200, holy suits 100 and 400, stone array 500.
    EXPECT_DOUBLE_EQ(developed->getAttr(ATTR::HP), (2000 + 500) * 1.12);
    // Three pieces of equipment give 100 each, and talent 51 gives its 300 once.
    EXPECT_DOUBLE_EQ(developed->getAttr(ATTR::CRITICAL), 600);
    EXPECT_EQ(developed->getFight(), 6033);  // 1969 x 2 + 51 x 2.658 + 2800 x 0.4 + 600 x 1.4 = 6033.558

    // Holy equipment is what is left out here: 674 - 184 = 490 flat, and 1100 - 200 = 900 of rate.
    EXPECT_DOUBLE_EQ(calAttrExclude(*developed, ATTR::ATK), (1100 + 490) * 1.09);
    EXPECT_EQ(calFighty3(*developed), 3135);
    // The fair contest takes all seven talent slots, and nothing worn.
    EXPECT_DOUBLE_EQ(getEquityPvpHeroAttrList(*developed, 0, 0)[ATTR::ATK], 1100 + 10 + 9000);
}

TEST_F(HeroArithmetic, HolyPiecesCountForTheLowerSuitsOfTheirFamily) {
    const SuitPieces mixed = getHolySuitInfo(std::array{51, 51, 52, 52});
    EXPECT_EQ(mixed, (SuitPieces{{1, 4}, {2, 2}}));
    // Suit 0 means that a piece belongs to no suit, so 54 does not appear.
    EXPECT_EQ(getHolySuitInfo(std::array{51, 53, 53, 54}), (SuitPieces{{1, 1}, {3, 2}}));
    EXPECT_EQ(getHolyEquipSuitInfo(51, mixed), (HolySuitState{2, 1, 4}));

    // A full set whose reward is a skill keeps its two-piece effect.
    wearHoly({52, 52, 52, 52});
    // Suit 2's second effect leads to skill 11, whose 250 attack is not part of this map.
    EXPECT_EQ(calHolyEquipSuitAttr(*hero()), (AttrMap{{ATTR::HP_RATE, 400}}));
    // Of two pairs in one family, the higher suit counts.
    wearHoly({51, 52, 52});
    // Three pieces also make a pair for suit 1, but its 100 is not added to the 400.
    EXPECT_EQ(calHolyEquipSuitAttr(*hero()), (AttrMap{{ATTR::HP_RATE, 400}}));
}

TEST_F(HeroArithmetic, TotalsAsText) {
    // Flat values round half up to a whole number, while rates keep one decimal even at zero.
    EXPECT_EQ(getAttrStr(ATTR::ATK, 12.5), "13");
    EXPECT_EQ(getAttrStr(ATTR::ATK, 12.4), "12");
    EXPECT_EQ(getAttrStr(ATTR::CRITICAL, 1234), "12.3%");
    EXPECT_EQ(getAttrStr(ATTR::ATK_RATE, 0), "0.0%");
}

TEST_F(HeroArithmetic, CostsAreComparedWithMoneyAndTheBag) {
    // Items 1 and 22 are money, told by their sub-type and compared with the king's coins and hero
    // experience. Item 10001 is counted in the bag.
    game.setTable("item_data", R"({"1": {"sub_type": 1}, "22": {"sub_type": 3}, "10001": {"type": 2}})");
    game.setTable("hero_level_config", R"({"1": {"next_level": 2, "cost": [[1, 100], [22, 10]]},
        "2": {"next_level": 3, "cost": [[1, 200], [22, 20]]}, "3": {"next_level": 4, "cost": [[1, 300], [10001, 6]]}})");
    KingData& king = KingData::get();
    king.updateDataByKey({{AttributeDefine::KING_COIN, 600}, {AttributeDefine::KING_HERO_EXP, 30}});
    game.push(SC_PACKAGE_DATA{BAG_TYPE::BAG, {{ItemId{"1"}, 10001, 5}}});

    // Two levels cost 300 coins and 30 experience. The third would bring the coins to exactly 600,
    // but it needs 6 of item 10001 and 5 are held.
    const LevelUps affordable = calUpLvEnoughResMax(1);
    EXPECT_EQ(affordable.count, 2);
    EXPECT_EQ(affordable.cost, (Cost{{1, 300}, {22, 30}}));
    // The target lies past the last row, so the sum ends with the row for level 3.
    EXPECT_EQ(calUpLvRes(2, 9), (Cost{{1, 500}, {22, 20}, {10001, 6}}));
    king.updateDataByKey({{AttributeDefine::KING_HERO_EXP, 9}});
    // The first level needs 10 experience, so one missing point stops the count at zero.
    EXPECT_EQ(calUpLvEnoughResMax(1).count, 0);

    // A step-up looks at coins and step stones only.
    EXPECT_TRUE(calUpStepResIsEnough(2));
    king.updateDataByKey({{AttributeDefine::KING_COIN, 499}});
    EXPECT_FALSE(calUpStepResIsEnough(2));
}

TEST_F(HeroArithmetic, QualityDecidesBeforeStarWhichPieceIsBetter) {
    game.push(SC_PACKAGE_DATA{BAG_TYPE::BAG, {{ItemId{"1"}, 1, 1}, {ItemId{"2"}, 2, 1}}});
    // Piece 2 wins with quality 5 against 4, although piece 1 has six stars against three.
    EXPECT_EQ(hasBetterEquip(*hero(), 1).best->getTID(), 2);
    EXPECT_FALSE(hasBetterEquip(*hero(), 2));
    record.hero_equip_list = {{1, 1}};
    EXPECT_TRUE(hasBetterEquip(*hero(), 1));
    record.hero_equip_list = {{1, 2}};
    // An equal piece in the bag is not a better one.
    EXPECT_FALSE(hasBetterEquip(*hero(), 1));
}

TEST(HeroLimits, ComeFromTheStarAndPromotionRows) {
    TestGame game({.boot = Boot::Loaded});
    EXPECT_EQ(calMaxLevelByStarAndStep(10), 255);
    EXPECT_EQ(calMaxLevelByStarAndStep(10, 5), 100);
    // With a step given, a missing row is an error that names the table and both keys, not a
    // default limit.
    EXPECT_THAT([] { calMaxLevelByStarAndStep(2, 5); },
                testing::ThrowsMessage<Error>("hero_max_level_config has not config:2,5"));
    EXPECT_EQ(getUpStarLvLimit(15).playerLevel, 200);
    EXPECT_EQ(getTalentUnlockStar(2), 11);
    EXPECT_EQ(getTalentUnlockStar(4), std::nullopt);
    EXPECT_EQ(getNewSkillUnlockIndex(4), 3);
    EXPECT_EQ(getNewSkillUnlockIndex(3), 0);
}

using HeroSideBonuses = HeroDataFixture;

TEST_F(HeroSideBonuses, HolyTotemCatalogueAndVeinAddToAHero) {
    HeroBagModel& bag = HeroBagController::get().getModel();
    own(10501);
    const Ref<HeroVo> hero = roster.getHeroById(HeroId{"1"});
    double attack = hero->getAttr(ATTR::ATK);
    // Returns the change since the last call, because the exchange also stores the new total. The
    // checks below therefore depend on their order.
    const auto gain = [&] {
        const double before = std::exchange(attack, hero->getAttr(ATTR::ATK));
        return attack - before;
    };
    // Neither entry helps this hero: the Wu relic has 0 in its second field, and the other belongs
    // to another camp.
    bag.getHolies().updateHolyInfo({{CAMP::WU, 0, 2}, {CAMP::WEI, 1, 2}});
    EXPECT_EQ(gain(), 0);
    bag.getHolies().updateHolyInfo({{CAMP::WU, 1, 2, 5}});
    EXPECT_NEAR(gain(), 105, 1e-6);
    // The same hero object is asked again without a new parse, so a total that was kept from
    // before would show as a gain of zero.
    HeroCompanionController::get().getModel().parseTotemServerData({{1, 2, 1, hero->getId()}});
    EXPECT_NEAR(gain(), 240, 1e-6);
    bag.getCatalogue().parseGodHeroCatalogueInfo({{30509, 2}});
    EXPECT_NEAR(gain(), 300, 1e-6);
    HeroVeinController::get().getModel().initDragonDestinyServerData({{1, 1}, {9, 9}});
    EXPECT_NEAR(gain(), 1100, 1e-6);
}

}  // namespace
