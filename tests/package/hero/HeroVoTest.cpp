/*
 * Parses a server record into a hero and checks what the hero then reports: equipment, stones,
 * skills, gifts, flag, fight power, events and red dots. Each test edits the shared `record` and
 * calls `fill`, which parses it into the same hero, so a second call is a refill on top of earlier
 * state. Edits to the record have no effect until then, whereas player and bag data are read live
 * by the dot checks. Demo heroes and other players' heroes are checked as separate kinds of the
 * same hero type.
 */
#include "base/Ranges.h"
#include "core/Audio.h"
#include "package/bag/BagProtocol.h"
#include "package/global/KingData.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

using testing::ElementsAre;

namespace {

constexpr int kZhaoYun = 30508;
constexpr int kRedWeapon = 40113, kFlag = 92001;

class HeroRecord : public testing::Test {
protected:
    // Parses the whole record, including what earlier steps left in it, and returns the same
    // object that `hero` holds.
    HeroVo& fill() {
        hero->parseServerData(record);
        return *hero;
    }

    static std::vector<int> skillLevels(const HeroVo& of) { return mapped(of.getSkillList(), &HeroSkillVo::getLevel); }

    TestGame game{{.boot = Boot::Loaded}};
    ServerHero record{.id = HeroId{"7"}, .hero_tid = kZhaoYun, .hero_level = 100, .hero_step = 6, .hero_star = 7};
    Ref<HeroVo> hero = make<HeroVo>();
};

TEST_F(HeroRecord, ASkillKnowsItsKind) {
    // Type 2 is active; a row without a type is passive.
    game.setTable("skill_data", R"({"1": {"type": 2}, "2": {}})");
    EXPECT_EQ(HeroSkillVo(1).getTypeStr(), "Active");
    EXPECT_EQ(HeroSkillVo(2).getTypeStr(), "Passive");
}

TEST_F(HeroRecord, AFillAnnouncesWhatChanged) {
    EventLog events;
    // The text is built from the hero itself, which has no name until it has been filled.
    events.describe(Event::Hero_Change_Fashion, [&] { return "skin of " + hero->getName(); });
    events.describe(Event::HERO_GIFT_CHANGE,
                    [](const HeroGiftChange& gift) { return fmt::format("gift {}", gift.index); });
    events.describe(Event::UPDATE_HEOR_INFO, [](const HeroRefill& refill) { return refill.id.value; });

    record.fashion_id = 1;
    record.talent_skill_list = {{1, 810001}, {2, 810102}, {9, 810003}};
    fill();
    // An empty gift list leaves the known gifts alone: slot 2 still holds 810102 below, and the
    // second fill raises only the closing event with the hero's id.
    record.talent_skill_list = {};
    fill();
    EXPECT_THAT(events.take(), ElementsAre("skin of Zhao Yun", "gift 1", "7", "7"));
    EXPECT_EQ(hero->getGiftSkillId(2), 810102);
    // There is no slot 9, so its entry is ignored and reads as 0.
    EXPECT_EQ(hero->getGiftSkillId(9), 0);
    EXPECT_EQ(hero->getIcon(), 131508);
}

TEST_F(HeroRecord, ARefillKeepsTheNamedSlotsAndDropsTheOthers) {
    record.hero_equip_list = {{1, 40101}, {2, 40201}};
    record.hero_stone = {{.id = 3}, {.id = 1}};
    record.hero_god_list = {{4, ItemId{"9"}}};
    // These handles are kept over the refill to show that existing objects are updated and not
    // replaced.
    const auto weapon = fill().getEquip(1);
    const auto stone = hero->getStoneVoById(3);
    EXPECT_EQ(hero->getHolyEquipPosById(ItemId{"9"}), 4);

    // Slot 1 changes its template but keeps its object, slot 2 is no longer named and is emptied,
    // and slot 5 is not accepted.
    record.hero_equip_list = {{1, 40102}, {3, 40301}, {5, 40301}};
    // Stone 3 is updated in place, 1 is dropped, 2 is added and 7 is ignored. The list then comes
    // out by id, not in the order sent.
    record.hero_stone = {{.id = 3, .lv = 4}, {.id = 2}, {.id = 7}};
    // Position 5 is out of range and item id "0" means an empty slot, so no holy equipment
    // remains.
    record.hero_god_list = {{5, ItemId{"9"}}, {1, ItemId{"0"}}};
    // Position 3 does not exist for runes, and asking for that item's position gives 0.
    record.hero_rune_list = {{3, ItemId{"8"}}};
    fill();
    EXPECT_EQ(hero->getEquipByTid(40102), weapon);
    EXPECT_THAT(keysOf(hero->getLoadout().equipList), ElementsAre(1, 3));
    EXPECT_THAT(mapped(hero->getStoneList(), &HeroStoneVo::getId), ElementsAre(2, 3));
    EXPECT_EQ(stone->getLv(), 4);
    EXPECT_FALSE(hero->hasHolyEquip());
    EXPECT_EQ(hero->getRunePosById(ItemId{"8"}), 0);
}

TEST_F(HeroRecord, AnUnknownTemplateLeavesTheRecordAsItWas) {
    fill();
    record.hero_tid = 5;
    record.hero_level = 1;
    // The template is looked up before anything is written, so a failed fill changes neither the
    // template id nor the level.
    EXPECT_THAT([&] { fill(); }, testing::ThrowsMessage<Error>("hero_data has no config:5"));
    EXPECT_EQ(hero->getTid(), kZhaoYun);
    EXPECT_EQ(hero->getLevel(), 100);
}

TEST_F(HeroRecord, SkillsRiseWithStarsAndExclusiveEquipment) {
    EXPECT_THAT(skillLevels(fill()), ElementsAre(2, 2, 1, 1));
    const auto next = hero->getUpStarUnlockSkill().value();
    EXPECT_EQ(std::tuple(next.position, next.skillId, next.nextSkillId), std::tuple(3, 302301, 302302));

    // The weapon has two stars, which caps its slot's three levels; the armour's quality is too low.
    record.hero_equip_list = {{1, kRedWeapon, 3}, {2, 40201, 3}};
    // The first skill gains the two counted levels and goes from 2 to 4; the second gains none.
    EXPECT_THAT(skillLevels(fill()), ElementsAre(4, 2, 1, 1));
    // The lookup still finds the first position although the skill there has been raised.
    EXPECT_EQ(hero->getSkillIndexById(302101), 1);
    // This reset leaves out the levels gained from exclusive equipment.
    hero->resetSkillList2();
    EXPECT_THAT(skillLevels(*hero), ElementsAre(2, 2, 1, 1));
}

TEST_F(HeroRecord, LaterGiftSlotsAlsoNeedTheLevel) {
    using enum HeroDefine::GIFT_SKILL_STATE;
    record.talent_skill_list = {{1, 810002}, {2, 810101}};
    // Having a gift in the slot is not enough: at seven stars slot 1 stays locked.
    EXPECT_EQ(fill().getGiftSkillState(1), Lock);
    record.hero_star = 13;
    record.hero_level = 359;
    // Thirteen stars open slot 1 at level 359, while slot 2 needs level 360 as well.
    EXPECT_TRUE(fill().isGiftSkillOpen(1));
    EXPECT_FALSE(hero->isGiftSkillOpen(2));
    record.hero_level = 360;
    EXPECT_TRUE(fill().isGiftSkillOpen(2));
    // The sworn hall has not come far enough to show the fourth.
    record.hero_level = 400;
    record.talent_skill_list.push_back({4, 810301});
    EXPECT_TRUE(fill().isGiftSkillOpen(4));
    // Open and visible are separate questions: slot 4 is open by star and level, yet its state
    // says it is not to be seen.
    EXPECT_EQ(hero->getGiftSkillState(4), NoSee);
}

TEST_F(HeroRecord, TheFlagIsWornButInNoTotal) {
    const Amount bare = fill().getFight();
    // The third number of each attribute gives its place in the list, so 102 comes before 100.
    record.hero_flag = {{.tid = kFlag, .lv = 3, .attrs = {{100, 900, 2}, {102, 50, 1}}}};
    EXPECT_EQ(fill().getFlagLv(), 3);
    EXPECT_EQ(hero->getFlagVo()->getRandAttrList().at(0).type, 102);
    EXPECT_EQ(hero->getFlagVo()->getHeroId(), record.id);
    EXPECT_EQ(hero->getFight(), bare);
    // One blank flag record takes the flag off; the item id then reads as 0.
    record.hero_flag = {{}};
    EXPECT_EQ(fill().getFlagItemTid(), 0);
}

TEST_F(HeroRecord, DestinyShowsItsDotEvenOutsideTheLineUp) {
    KingData::get().updateDataByKey({{AttributeDefine::KING_COIN, 200000}});
    game.push(SC_PACKAGE_DATA{BAG_TYPE::BAG, {{ItemId{"1"}, 72006, 10}}});
    record.hero_star = 9;
    // Coins and items are already sufficient here, so only the missing tenth star keeps the dot
    // off.
    EXPECT_FALSE(HeroRedDots::checkIsShowHeroBagRed(fill()));
    record.hero_star = 10;
    EXPECT_TRUE(HeroRedDots::checkIsShowHeroBagRed(fill()));
    // One coin less than 200000 puts the dot out without a refill, because the check reads the
    // player's purse.
    KingData::get().updateDataByKey({{AttributeDefine::KING_COIN, 199999}});
    EXPECT_FALSE(HeroRedDots::checkIsShowHeroBagRed(*hero));
    EXPECT_THAT(mapped(hero->getDestinySkill(), &HeroVo::DestinySkill::lv), ElementsAre(1, 3, 5, 8, 10));
}

TEST_F(HeroRecord, TheHolyDotNeedsEitherGateAndAPieceForAnEmptySlot) {
    game.push(SC_PACKAGE_DATA{BAG_TYPE::BAG, {{ItemId{"1"}, 94102, 1}}});
    record.hero_star = 10;
    KingData::get().level = 80;
    EXPECT_FALSE(HeroRedDots::checkHolyEquipRedDoc(fill()));
    // The player's level of 80 did not open it, but a world level of 120 does, with no change to
    // the hero.
    KingData::get().worldLevel = 120;
    EXPECT_TRUE(HeroRedDots::checkHolyEquipRedDoc(*hero));
    // The piece in the bag fits slot 2. Once that slot is filled, having a spare is no reason for
    // a dot.
    record.hero_god_list = {{2, ItemId{"5"}}};
    EXPECT_FALSE(HeroRedDots::checkHolyEquipRedDoc(fill()));
}

TEST_F(HeroRecord, ADemoHeroStandsAtTheTopOfItsStar) {
    // A demo hero starts at its template's first star, and a requested star beyond the highest is
    // brought down: 99 becomes 13. Step and level follow as the maximum for that star.
    const HeroDemoVo fresh(kZhaoYun), capped(kZhaoYun, 99);
    EXPECT_EQ(std::tuple(fresh.getStar(), fresh.getStep(), fresh.getLevel()), std::tuple(5, 5, 100));
    EXPECT_EQ(std::tuple(capped.getStar(), capped.getStep(), capped.getLevel()), std::tuple(13, 6, 340));
    EXPECT_THAT(skillLevels(capped), ElementsAre(3, 3, 3, 3));
    // A demo hero has no server id, and no star-up cost is offered for it.
    EXPECT_FALSE(fresh.getId());
    EXPECT_FALSE(fresh.getUpStarResList());
}

TEST_F(HeroRecord, AnotherPlayersHeroCarriesItsOwnItemsAndPower) {
    HeroOtherVo other;
    other.parseServerData({.hero_tid = kZhaoYun,
                           .hero_star = 5,
                           .hero_fight = 123456,
                           .hero_rune_list = {{2, 10453, {{{100, 5}}}}, {3, 10453}},
                           .hero_god_list = {{1, 94101, {{{118, 150}}}}},
                           .talent_skill_list = {{2, 810101}}});
    // Reading through the base type checks that screens written for one's own heroes get this
    // hero's data too.
    const HeroVo& shown = other;
    // The power is the one sent by the server, not a sum over the items.
    EXPECT_EQ(shown.getFight(), 123456);
    EXPECT_FALSE(shown.getRuneInfoByPos(1));
    EXPECT_TRUE(shown.getRuneInfoByPos(2));
    EXPECT_EQ(shown.getHolyEquipVoByPos(1)->getItemGod(), (AttrValues{{118, 150}}));
    EXPECT_FALSE(shown.isGiftSkillOpen(1));
    // The gift is open because it was sent, though five stars would not open it for one's own
    // hero.
    EXPECT_TRUE(shown.isGiftSkillOpen(2));
    EXPECT_FALSE(shown.getFlagItemVo());
}

TEST_F(HeroRecord, AHeroSpeaksWithTheVoiceOfItsTemplate) {
    game.setTable("hero_data", R"({"1": {"audio": 2212}})");
    EXPECT_EQ(HeroVoices::get().getHeroAudioId(1), 2212);
    // A hero without a row gives 0 instead of throwing.
    EXPECT_EQ(HeroVoices::get().getHeroAudioId(2), 0);
}

}  // namespace
