/*
 * Covers the result screens of game modes outside the duels: excursion, bosses, wrangle and the
 * small games. Scenarios open a screen with a ready-made result, while most tests push the
 * server's award message and let the controller choose the screen. For that route a battle of the
 * same type has to be in the model first, which makeResult sees to.
 */
#include "core/GameMode.h"
#include "package/activity/games/ActivityGamesScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/global/GameData.h"
#include "platform/qx/StarBar.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

// Has the model parse the battle instead of building it alone, so a later SC_BATTLE_AWARD of the
// same type finds it. Some tests call this for that effect and drop the return value. The start
// time is the current server time, which leaves the battle no past to catch up with.
BattleResult makeResult(BATTLE_TYPE type, std::vector<TypeValue> attrs = {}, std::vector<ServerItem> items = {}) {
    const auto battle = BattleController::get().getModel().parseBattleServerData(
        {.battleId = BattleId("7"),
         .battleStartTime = GameData::get().getServerTime(),
         .result = 1,
         .battleType = type,
         .elementList = {{.id = 1, .tid = 10501, .hp = 5000, .hurt = 300}}});
    return {battle, std::move(items), std::move(attrs)};
}

std::vector<ServerItem> someItems() {
    return {{.tid = 1, .num = 52000}, {.tid = 22, .num = 8000}, {.tid = 3, .num = 20}};
}

/// Rank, damage and total damage.
const std::vector<TypeValue> kWorldBossAttrs{{12, 7}, {13, 182400}, {14, 905000}};
// Has no rank, unlike the list above, which is what makes the screen hide its rank labels and show
// a tip instead.
const std::vector<TypeValue> kCrossBossAttrs{{20, 182400}, {21, 905000}};

}  // namespace

SCENARIO(BattleExcursionSuccView) {
    Game().UI.openUI(UI::BattleExcursionSuccView, makeResult(BATTLE_TYPE::Excursion));
}
SCENARIO(BattleWorldbossSuccView) {
    Game().UI.openUI(UI::BattleWorldbossSuccView, makeResult(BATTLE_TYPE::WorldBoss, kWorldBossAttrs, someItems()));
}
SCENARIO(BattleWorldbossSuccView, .variant = "unranked") {
    Game().UI.openUI(UI::BattleWorldbossSuccView, makeResult(BATTLE_TYPE::CrossBoss, kCrossBossAttrs, someItems()));
}
SCENARIO(BattleWrangleSuccView) {
    Game().UI.openUI(UI::BattleWrangleSuccView, makeResult(BATTLE_TYPE::Wrangle, {{18, 3}, {23, 4}}, someItems()));
}
SCENARIO(BattleWrangleSuccView, .variant = "empty") {
    // Without items the screen shows its "no award" label.
    Game().UI.openUI(UI::BattleWrangleSuccView, makeResult(BATTLE_TYPE::Wrangle, {{18, 2}}));
}
SCENARIO(SmallGameResultView) {
    // Score and today's best are equal, which is enough for the record badge.
    game.push(SC_SMALL_GAME_END_AWARD{1, 420, 420, std::vector<ItemCount>{{1, 52000}, {22, 8000}, {3, 20}}});
}

TEST(ModeResults, ABossVictoryTellsTheDamageAndLeadsBackToItsBoss) {
    TestGame game;
    // Must come before the push: the award message names just the battle type, not the battle.
    makeResult(BATTLE_TYPE::WorldBoss);
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::WorldBoss, someItems(), kWorldBossAttrs});
    EXPECT_EQ(game.text("lab_damageRank"), "7");
    EXPECT_EQ(game.text("lab_damage1"), "182400");
    EXPECT_EQ(game.text("lab_damage2"), "905000");
    EXPECT_FALSE(game.isVisible("lab_tip"));
    game.tap("btn_back_arena");
    EXPECT_FALSE(game.isOpen(UI::BattleWorldbossSuccView));
    // The way back leads to the boss, and as none is open in this game the player is told so.
    EXPECT_TRUE(game.shows(lang(TextId{905005}))) << "the world boss is closed";

    makeResult(BATTLE_TYPE::CrossBoss);
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::CrossBoss, {}, kCrossBossAttrs});
    EXPECT_FALSE(game.isVisible("lab_rankTitle") || game.isVisible("lab_damageRank"));
    EXPECT_TRUE(game.isVisible("lab_tip"));
    EXPECT_EQ(game.text("lab_damage2"), "905000");
}

TEST(ModeResults, AWrangleVictoryTellsWhatItsLastStarWasFor) {
    TestGame game;
    // Attribute 18 holds the stars, and one and two stars have a text each. Just the first pair
    // spells out its type; the second is converted to it.
    for (const auto& [stars, text] : {std::pair{1, TextId{605304}}, {2, TextId{544017}}}) {
        Game().UI.openUI(UI::BattleWrangleSuccView, makeResult(BATTLE_TYPE::Wrangle, {{18, stars}}));
        EXPECT_EQ(game.text("lbl_desc"), lang(text));
        EXPECT_EQ(game.find<qx::StarBar>("spb_star")->getValue(), stars);
        EXPECT_TRUE(game.isVisible("lbl_no_award"));
    }
    Game().UI.openUI(UI::BattleWrangleSuccView, makeResult(BATTLE_TYPE::Wrangle, {{18, 3}}, someItems()));
    // The text for three stars takes a number, which attribute 23 supplies. It is missing here, so
    // 0 is filled in.
    EXPECT_EQ(game.text("lbl_desc"), lang(TextId{544018}, 0));
    EXPECT_FALSE(game.isVisible("lbl_no_award"));
}

TEST(ModeResults, AnExcursionVictoryGivesWayToItsStatistics) {
    TestGame game;
    makeResult(BATTLE_TYPE::Excursion);
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::Excursion});
    game.tap("btn_harm");
    // The result closes when the statistics open, so the two are not stacked.
    EXPECT_FALSE(game.isOpen(UI::BattleExcursionSuccView));
    EXPECT_TRUE(game.isOpen(UI::BattleHarmView));
}

TEST(ModeResults, AGameAsGoodAsTodaysBestIsARecord) {
    TestGame game;
    // A best of 420 equals the score and counts as a record; 421 beats it by one and does not.
    for (const int best : {420, 421}) {
        game.push(SC_SMALL_GAME_END_AWARD{.score = 420, .today_top_score = best});
        EXPECT_EQ(game.isVisible("img_newRecord"), best == 420);
        EXPECT_EQ(game.text("lab_todayHeightest"), lang(TextId{603254}, best));
    }
}
