#include "HeroFixture.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/dragon/DragonVeinTables.h"
#include "package/global/GameData.h"
#include "package/hero/HeroAddOnProtocol.h"
#include "package/hero/HeroAddOnScreens.h"
#include "package/hero/HeroGrowthProtocol.h"
#include "package/hero/HeroHolyProtocol.h"
#include "package/hero/HeroRecycleProtocol.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Ids of heroes the veteran already owns, not template ids.
const HeroId kZhaoYun{"101"}, kZhouYu{"103"};

class HeroPackets : public HeroFixture {
protected:
    bool toasts(std::string_view text) {
        return game.advanceUntil([&] { return game.shows(text); }, 3);
    }
    Amount held(int tid) { return BagController::get().getModel().getBagItemNumByTID(tid); }
};

}  // namespace

// A missing id has no single form on the wire. An empty equipment list sends nothing at all, a
// material or rune becomes 0, a stone lock turns hero "0" into an empty id, and a flag upgrade
// turns an empty hero into "0".
TEST_F(HeroPackets, NoneIsSentInTheFormThatEachRequestWants) {
    heroes.CSUnsetHeroEquip(kZhaoYun, {});
    heroes.CSSetHeroEquip(kZhaoYun, {});
    heroes.reqUpdgradeExclusiveEquip(kZhaoYun, 2);
    heroes.reqLockStone(ItemId{"7"}, HeroId{"0"}, 0, true);
    heroes.reqRuneFuse(kZhaoYun, {}, ItemId{"8"});
    heroes.reqFlagUp(ItemId{"1111"}, {}, 1);
    // With nothing sent, both texts are empty, and so is their sum.
    EXPECT_EQ(game.lastSent<CS_UNSET_HERO_EQUIP>() + game.lastSent<CS_SET_HERO_EQUIP>(), "");
    EXPECT_EQ(game.lastSent<CS_UPGRADE_EXCLUSIVE_EQUIPS>(), R"({"heroId":"101","pos":2,"materialId":0})");
    EXPECT_EQ(game.lastSent<CS_RUNE_SKILL_FUSION>(), R"({"heroId":"101","runeId":0,"fusionItemId":"8"})");
    EXPECT_EQ(game.sent<CS_MAGIC_STONE_LOCK>().at(0).heroId.value, "");
    EXPECT_EQ(game.sent<CS_FLAG_UP_LV>().at(0).heroId.value, "0");
}

TEST_F(HeroPackets, OnlyStoneAndFusionAnswersFireOnFailure) {
    events.hear(Event::HERO_EQUIP_CHANGE, Event::Stone_Wear_Succ, Event::Rune_Fuse_Succ, Event::HERO_BACK_COMPLETE,
                Event::HERO_FLAG_WASH_SUCCESS, Event::HERO_INFO_UPDATE);
    // None of these six answers is a plain success for a known hero, except the reset, which does
    // not raise HERO_BACK_COMPLETE either.
    game.push(SC_UPGRADE_EXCLUSIVE_EQUIPS{.result = 5});
    game.push(SC_HERO_WEAR_STONE{2});
    game.push(SC_RUNE_SKILL_FUSION{});
    game.push(SC_FLAG_RECAST{2});
    game.push(SC_HERO_BACK{HeroBackKind::Reset, 1});
    game.push(SC_SAVE_RUNE_RECAST_INFO{.heroId = HeroId{"0"}, .result = 1});
    EXPECT_THAT(events.take(), ElementsAre("Stone_Wear_Succ", "Rune_Fuse_Succ"));
    EXPECT_TRUE(toasts("Sworn Hall"));

    game.push(SC_HERO_BACK{HeroBackKind::StarBack, 1});
    // The hero is unknown, yet the flag event still fires, so its listeners cannot count on
    // finding him.
    game.push(SC_FLAG_UP_LV{.heroId = HeroId{"gone"}, .result = 1});
    game.push(SC_SAVE_GOD_RECAST_INFO{BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, kZhaoYun, 1});
    EXPECT_THAT(events.take(), ElementsAre("HERO_BACK_COMPLETE", "HERO_FLAG_WASH_SUCCESS", "HERO_INFO_UPDATE"));
    // Saving a holy recast asks for the recast state of the same item again.
    EXPECT_EQ(game.sent<CS_GET_GOD_RECAST_INFO>().at(0).itemId.value, "3011");
}

// With true the request leaves at once with an empty hero list, whatever heroes were passed. With
// false the event comes first and the request follows about three seconds later.
TEST_F(HeroPackets, ASacrificeWaitsForItsAnimation) {
    events.hear(Event::HERO_SACRIFICE_ACTION);
    heroes.CSSacrificeHero(true, {kZhaoYun});
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>().at(0).heroIds, IsEmpty());
    EXPECT_THAT(events.take(), IsEmpty());

    heroes.CSSacrificeHero(false, {kZhouYu});
    // 2.9 seconds is just short of the wait, and the 0.2 after it goes just past.
    game.advance(2.9);
    EXPECT_EQ(game.sent<CS_SACRIFICE_HERO>().size(), 1u);
    game.advance(0.2);
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>().at(1).heroIds, ElementsAre(kZhouYu));

    // With this flag set the material request leaves without any wait, but it still raises the
    // event, which is the second of the two counted below.
    GameData::get().isSacrificeChoosed = true;
    heroes.CSSacrificeMaterial(24900, 5);
    EXPECT_EQ(game.sent<CS_SACRIFICE_MATERIAL>().size(), 1u);
    EXPECT_EQ(events.take().size(), 2u);
}

TEST_F(HeroPackets, GoingBackToLoginCancelsAWaitingSacrifice) {
    heroes.CSSacrificeHero(false, {kZhouYu});
    static_cast<BaseController&>(heroes).backLogin();
    // Four seconds is past the wait, so a timer that outlived the logout would have sent its
    // request by now.
    game.advance(4);
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>(), IsEmpty());
}

TEST_F(HeroPackets, AHolyUpdateShowsItsGreatestProgress) {
    probe(UI::HeroHolyUnlockResultView);
    probe(UI::HeroHolyUpStepResultView);
    probe(UI::HeroHolyUpLvResultView);
    // Each call changes the same relic, and what is shown depends on the difference from the call
    // before, so the calls cannot be reordered.
    const auto update = [&](int level, Amount exp, int step) {
        game.push(SC_UPDATE_HOLY{{{CAMP::GOD, 1, level, exp, step}}});
    };

    update(1, 0, 0);
    EXPECT_EQ(takeOpened(UI::HeroHolyUnlockResultView), CAMP::GOD);
    update(1, 10, 0);
    EXPECT_TRUE(toasts("+10, "));
    update(2, 0, 1);
    // A level and the first step arriving together open neither screen. takeOpened also closes
    // what it finds, so one screen cannot satisfy a later check.
    EXPECT_FALSE(takeOpened(UI::HeroHolyUpLvResultView) || takeOpened(UI::HeroHolyUpStepResultView));
    update(3, 0, 1);
    EXPECT_TRUE(takeOpened(UI::HeroHolyUpLvResultView));
    update(3, 0, 5);
    EXPECT_TRUE(takeOpened(UI::HeroHolyUpStepResultView));

    // The list is pushed before the log starts listening, which keeps any events of its own out of
    // the count.
    game.push(SC_HOLY_INFO{});
    events.hear(Event::HERO_HOLY_UPDATE, Event::UpdateMainUIHeroBtnRed);
    update(1, 0, 0);
    EXPECT_THAT(events.take(), ElementsAre("HERO_HOLY_UPDATE", "UpdateMainUIHeroBtnRed"));
}

TEST_F(HeroPackets, APreviewHandsItsChoiceOnOnce) {
    probe(UI::HolyEquipSellView);
    // The chosen colours are kept by the controller until a sell screen takes them, because the
    // pushed answers do not carry them.
    heroes.reqFlagAllSellPreview({1, 2});
    game.push(SC_SELL_ALL_FLAG_PREVIEW{});
    game.settle();
    EXPECT_TRUE(game.shows("no war flags"));
    EXPECT_THAT(takeOpened(UI::HolyEquipSellView).value().flagColorList, ElementsAre(1, 2));
    // No request precedes this answer, so colours found here would be left over from the first
    // one.
    game.push(SC_SELL_ALL_FLAG_PREVIEW{.num = 1});
    EXPECT_THAT(takeOpened(UI::HolyEquipSellView).value().flagColorList, IsEmpty());
}

TEST_F(HeroPackets, GemRewardsComeBestFirst) {
    probe(UI::LotteryGemResultView);
    // The awards come in neither the expected order nor its reverse, so passing them on or
    // flipping them would fail.
    game.push(SC_GEMSTONE_PRAY{.awards = {{91101, 1}, {91305, 1}, {91203, 1}}});
    EXPECT_EQ(takeOpened(UI::LotteryGemResultView).value().rewards, (ItemCounts{{91305, 1}, {91203, 1}, {91101, 1}}));
}

TEST_F(HeroPackets, ATreasureTakesOneGemOfEachSubType) {
    const ItemId attackGem{"1098"};
    // The veteran's treasure already holds a gem of this sub-type in slot 1, so slot 2 is refused
    // before anything is sent.
    heroes.reqSetExclusiveGem(kZhouYu, 2, attackGem);
    EXPECT_THAT(game.sent<CS_TREASURE_SET_GEM>(), IsEmpty());
    EXPECT_TRUE(toasts("already set"));
    // Slot 1 may take it, since the gem being replaced does not count against itself. An empty id
    // clears a slot and passes too.
    heroes.reqSetExclusiveGem(kZhouYu, 1, attackGem);
    heroes.reqSetExclusiveGem(kZhouYu, 2, {});
    EXPECT_EQ(game.sent<CS_TREASURE_SET_GEM>().size(), 2u);
}

TEST_F(HeroPackets, SellingGemsTakesThemAndPays) {
    const Amount dust = held(10443);
    heroes.reqSellGem({1});
    game.settle();
    EXPECT_EQ(held(91101) + held(91201), 0);
    EXPECT_EQ(held(91102), 6);
    // 14 of one gem and 9 of the other are sold at 5 dust each, 115 in all.
    EXPECT_EQ(held(10443), dust + (14 + 9) * 5);
    heroes.reqSellGemPreview({1});
    EXPECT_TRUE(toasts("no gems"));
}

TEST_F(HeroPackets, EveryEighthRowOfTheVeinLendsToTheDragon) {
    // The expected sum is read from the table, so new content does not break the test. At 23 rows
    // 8 and 16 are passed and 24 is not, which makes 23 / 8 = 2 steps.
    AttrMap lent(ConfigManager::getDragonDestinyUp(8)->attr_dargon);
    lent.add(ConfigManager::getDragonDestinyUp(16)->attr_dargon);
    game.push(SC_UPDATE_DRAGON_DESTINY{1, 23});
    EXPECT_EQ(heroes.getDragonDestinyStep(), 2);
    EXPECT_EQ(heroes.getDragonDestinyToDragonAttr(), lent);
    // Guards against two empty maps passing as equal.
    EXPECT_FALSE(lent.empty());
}
