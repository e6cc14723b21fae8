/*
 * Checks the numbers behind the dragon vein: attributes gained by level, the reason a level-up is
 * refused, what is lent to the dragon and when the boss dot is lit. The first two tests work on
 * data alone, while the last one lets a running game receive the level from the server.
 */
#include "package/global/KingData.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinProtocol.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/hero/vein/model/vo/DragonDestinyVo.h"
#include "package/mainUI/MainUIEvents.h"

namespace {

HeroVeinModel& vein() {
    return HeroVeinController::get().getModel();
}

using HeroVein = HeroFixture;
using HeroVeinData = HeroDataFixture;

}  // namespace

TEST_F(HeroVeinData, ADragonVeinTakesEightStepsALevel) {
    using enum GuildSkillVo::UpState;
    DragonDestinyVo vein;
    vein.initSkillData(1, {100, 102, 108, 146});
    // Nineteen levels are two whole steps of eight and three levels of the third. The four
    // attributes take turns, so level 20 falls to the fourth, 146.
    vein.parseServerData(1, 19);
    EXPECT_EQ(vein.getAttrValueList(), (AttrMap{{100, 3300}, {102, 33000}, {108, 45}, {146, 30}}));
    EXPECT_EQ(vein.getNextSkillIndexAttrID(), 146);

    vein.parseServerData(1, 0);
    // The states are checked in order of precedence: the level hides the missing items, and 200 of
    // item 38236 still leave item 22 missing.
    EXPECT_EQ(vein.getUpLvlState(), LevelTooLow);
    KingData::get().level = 200;
    hold(38236, 200);
    EXPECT_EQ(vein.getUpLvlState(), LacksItems);
    KingData::get().updateDataByKey({{AttributeDefine::KING_HERO_EXP, 200000}});
    EXPECT_EQ(vein.getUpLvlState(), Ready);
    EXPECT_EQ(vein.getSkillUpLvlNeedItemList().at(1), (GuildSkillVo::Cost{22, 200000, 200000}));

    vein.parseServerData(1, 24);
    EXPECT_EQ(vein.getUpLvlState(), Top);
    EXPECT_EQ(vein.getNextServerSkillLvl(), 24);
}

TEST_F(HeroVeinData, ABossOutOfReachTurnsTheDragonDotOff) {
    events.hear(Event::MainUI_Top_Fun_Red_Update);
    // Each row holds the boss, whether the dot is lit and how many events are fired. Boss 2 is
    // beyond level 200, and boss 0 means there is none left. Going back to login first keeps one
    // row from affecting the next.
    for (const auto& [boss, isLit, fires] : {std::tuple{1, true, 0u}, {2, false, 1u}, {0, false, 0u}}) {
        Game().doBackLogin();
        KingData::get().level = 200;
        vein().updateLvOpenBossInfo(0, boss);
        EXPECT_EQ(vein().getIsShowDragonRed(), isLit) << boss;
        EXPECT_EQ(events.take().size(), fires) << boss;
    }
}

TEST_F(HeroVein, EveryEighthRowOfTheVeinLendsToTheDragon) {
    // Level 23 has completed rows 8 and 16 but not 24, so just these two are added up.
    AttrMap lent(ConfigManager::getDragonDestinyUp(8)->attr_dargon);
    lent.add(ConfigManager::getDragonDestinyUp(16)->attr_dargon);
    game.push(SC_UPDATE_DRAGON_DESTINY{1, 23});
    EXPECT_EQ(HeroVeinController::get().getDragonDestinyStep(), 2);
    EXPECT_EQ(HeroVeinController::get().getDragonDestinyToDragonAttr(), lent);
    // Keeps the comparison above from passing on two empty maps.
    EXPECT_FALSE(lent.empty());
}
