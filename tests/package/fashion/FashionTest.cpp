/*
 * Checks what the fashion model and its controller make of the server's messages, without opening
 * a screen. A test pushes lists of skins or bag items and then asks for the results: the skins
 * held, the order in which looks are listed, the worth of a replaced skin, awakened skills and red
 * dots. The fixture's event recorder shows which updates were fired, and taking its record empties
 * it for the next step.
 */
#include "package/common/Holdings.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/model/FashionModel.h"
#include "package/hero/HeroDataFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kZhaoYun = 30508, kGuanYu = 30509, kLiuBei = 40509;
constexpr int kScrap = 11017, kSilk = 60, kSaintOfWar = 61006;
constexpr int kGoldenDragon = 1, kGoldenDragonWeek = 3, kMoonlitFrost = 4;
constexpr std::int64_t kDay = 86400;

/// The sample skins, of which nobody owns any yet.
class Fashion : public HeroDataFixture {
protected:
    void ownSkins(int heroTid, std::vector<ServerFashion> skins) {
        game.push(SC_UPDATE_HERO_FASHION{{{heroTid, std::move(skins)}}});
    }

    // Sets how many of an item are held. The id is made from the template, so a later call for the
    // same item names the same stack; it then has to go out as an update, and as an addition when
    // none is held yet.
    void hold(int tid, Amount num) {
        const ServerItem stack{.id = ItemId{std::to_string(tid)}, .tid = tid, .num = num};
        if (Holdings::count(tid) > 0)
            game.push(SC_PACKAGE_UPDATE{.updated = {stack}});
        else
            game.push(SC_PACKAGE_UPDATE{.added = {stack}});
    }

    FashionController& fashion = FashionController::get();
    FashionModel& skins = fashion.getModel();
};

}  // namespace

TEST_F(Fashion, AListReplacesTheSkinsOfTheHeroesThatItNames) {
    events.hear(Event::Fashion_Data_Update);
    // The values of a skin are its id, its end time and its level, so the first one is permanent
    // and at level 2. Values left out keep their defaults.
    game.push(SC_SEND_HERO_FASHION{{{kZhaoYun, {{kGoldenDragon, 0, 2}, {kMoonlitFrost}}}, {kLiuBei, {{2}}}}});
    EXPECT_EQ(skins.getFashionLvByFashionId(kGoldenDragon), 2);
    // An empty list for a named hero takes his skins away, while Liu Bei, who is not named, keeps
    // his.
    game.push(SC_SEND_HERO_FASHION{{{kZhaoYun, {}}}});
    EXPECT_FALSE(skins.getIsHaveFashion(kZhaoYun));
    EXPECT_FALSE(skins.getFashionVoByFashionId(kGoldenDragon));
    EXPECT_TRUE(skins.getIsHaveFashion(kLiuBei));
    EXPECT_THAT(events.take(), ElementsAre("Fashion_Data_Update", "Fashion_Data_Update"));

    // The error has to be announced before the push that causes it. The unknown id is dropped with
    // that error and the skin behind it is still taken in, which leaves one.
    game.expectError("fashion_config");
    ownSkins(kZhaoYun, {{999'999}, {kMoonlitFrost}});
    EXPECT_EQ(skins.getFashionListByHeroId(kZhaoYun).size(), 1u) << "an unknown skin costs the player no other";
}

TEST_F(Fashion, AnUpdateOfSkillSkinsNamesItsHeroesAndAFullListNone) {
    std::vector<std::vector<int>> heard;
    // Keeps the heroes that come with each event, as the names of the events alone would not tell
    // a full list from an update.
    events.describe(Event::SkillFashion_Data_Update, [&](const std::vector<int>& tids) {
        heard.push_back(tids);
        return "";
    });
    game.push(SC_SEND_HERO_SKILL_FASHION{{{{kZhaoYun, 1}}}});
    game.push(SC_UPDATE_HERO_SKILL_FASHION{{{{kZhaoYun, 1, 0, 1}, {kZhaoYun, 2, 5}}}});
    EXPECT_EQ(skins.getSkillFashionListByHeroTid(kZhaoYun).size(), 2u);
    // A 0 in place of the skin clears the hero's list, and his former skins are no longer found by
    // their ids either.
    game.push(SC_UPDATE_HERO_SKILL_FASHION{{{{kZhaoYun, 0}}}});
    EXPECT_THAT(skins.getSkillFashionListByHeroTid(kZhaoYun), IsEmpty());
    EXPECT_FALSE(skins.getSkillFashionVoById(1));
    // The full list names no hero. An update names one per entry and does not merge repeats, so
    // two skins of Zhao Yun give his id twice.
    EXPECT_THAT(heard, ElementsAre(IsEmpty(), ElementsAre(kZhaoYun, kZhaoYun), ElementsAre(kZhaoYun)));
}

TEST_F(Fashion, EachLookIsListedByItsOwnedVariantsOrElseTheFirst) {
    // The leading 0 is the hero's own look. Two looks follow, and as none is owned yet, each is
    // represented by its first variant.
    EXPECT_THAT(fashion.getHeroFashionList(kZhaoYun), ElementsAre(0, kGoldenDragon, kMoonlitFrost));
    ownSkins(kZhaoYun, {{kGoldenDragonWeek, serverTime() + kDay}});
    EXPECT_THAT(fashion.getHeroFashionList(kZhaoYun), ElementsAre(0, kGoldenDragonWeek, kMoonlitFrost));
    // The week variant is pushed first but listed second, so the order does not follow that of the
    // server's message.
    ownSkins(kZhaoYun, {{kGoldenDragonWeek, serverTime() + kDay}, {kGoldenDragon}});
    EXPECT_THAT(fashion.getHeroFashionList(kZhaoYun), ElementsAre(0, kGoldenDragon, kGoldenDragonWeek, kMoonlitFrost));
    EXPECT_THAT(fashion.getSkillFashionList(kZhaoYun), ElementsAre(1, 2));
    EXPECT_THAT(fashion.getSkillFashionList(kGuanYu), IsEmpty());
}

TEST_F(Fashion, AReplacedSkillSkinIsWorthEachPeriodThatHasBegun) {
    constexpr std::int64_t kPeriod = 7 * kDay;
    constexpr Amount kWorth = 25;
    // Two full periods are worth 2 × 25 = 50, and one second more begins a third and gives 75. A
    // skin that ended a day ago is worth 0. No time may pass between the push and the question, or
    // the middle case would drop to 50.
    for (const auto& [left, worth] :
         {std::pair{2 * kPeriod, 2 * kWorth}, {2 * kPeriod + 1, 3 * kWorth}, {-kDay, Amount{0}}}) {
        game.push(SC_UPDATE_HERO_SKILL_FASHION{{{{kZhaoYun, 2, serverTime() + left}}}});
        EXPECT_EQ(fashion.getHaveSkillFashionByItemTid(62001)->getReturnNum(), worth) << left;
    }
    // A permanent skin has no periods to count and is worth a fixed 100.
    game.push(SC_UPDATE_HERO_SKILL_FASHION{{{{kZhaoYun, 1}}}});
    EXPECT_EQ(fashion.getHaveSkillFashionByItemTid(62002)->getReturnNum(), 100);
}

TEST_F(Fashion, ASkillSkinAwakensSkillsFromTheirLevelsOn) {
    for (const auto& [level, awakened] : {std::pair{1, false}, {2, true}, {3, true}})
        EXPECT_EQ(fashion.getIsAwaken(1, level, 1), awakened) << level;
    // The second skill is still asleep at level 3, and a skin that does not exist gives false as
    // well.
    EXPECT_FALSE(fashion.getIsAwaken(1, 3, 2) || fashion.getIsAwaken(999'999, 3, 1));
}

TEST_F(Fashion, ALevelUpDotGoesOutForGoodOnceItIsSeen) {
    events.hear(Event::Fashion_UpLevel_Red, Event::SkillFashion_UpLevel_Red);
    ownSkins(kZhaoYun, {{kMoonlitFrost}});
    ownSkins(kLiuBei, {{2}});
    hold(kScrap, 3);
    // Three scraps are too few for a level, so no dot is lit. Marking it as seen now must neither
    // fire an event nor keep a later dot from lighting, which the next step shows.
    skins.setFashionNotRed(kZhaoYun);
    EXPECT_FALSE(skins.getCanUpLvRed());
    EXPECT_THAT(events.take(), IsEmpty()) << "there was no dot to put out";

    hold(kScrap, 10);
    EXPECT_TRUE(skins.getCanUpLvRedById(kZhaoYun));
    skins.setFashionNotRed(kZhaoYun);
    EXPECT_THAT(events.take(), ElementsAre("Fashion_UpLevel_Red"));
    // More scraps do not light the dot again once it was seen, while Liu Bei's keeps the overall
    // dot lit.
    hold(kScrap, 500);
    EXPECT_FALSE(skins.getCanUpLvRedById(kZhaoYun));
    EXPECT_TRUE(skins.getCanUpLvRed()) << "the other hero's is still to be seen";
    skins.setFashionNotRed(kLiuBei);
    EXPECT_FALSE(skins.getCanUpLvRed());

    game.push(SC_SEND_HERO_SKILL_FASHION{{{{kZhaoYun, 1}, {kZhaoYun, 2, serverTime() + kDay}}}});
    hold(kSilk, 60);
    EXPECT_TRUE(skins.getSkillFashionUpLvRedById(kZhaoYun) && skins.getSkillFashionCanUpLvRed());
    // Seeing the skill skins puts out both the hero's dot and the overall one, though the silk is
    // still held.
    skins.setSkillFashionNotRed(kZhaoYun);
    EXPECT_FALSE(skins.getSkillFashionUpLvRedById(kZhaoYun) || skins.getSkillFashionCanUpLvRed());
}

TEST_F(Fashion, AnItemOfTheFirstSkinLightsItsHero) {
    hold(kSaintOfWar, 1);
    EXPECT_TRUE(skins.getCanActivateSkinRedById(kGuanYu));
    EXPECT_FALSE(skins.getCanActivateSkinRedById(kZhaoYun));
    // The item stays in the bag. Owning the skin is enough to put the dot out.
    ownSkins(kGuanYu, {{906}});
    EXPECT_FALSE(skins.getCanActivateSkinRedById(kGuanYu));
}
