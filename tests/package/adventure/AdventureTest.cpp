/*
 * Plays the adventure as a whole, from the hub over the choice of heroes to a cleared floor, and
 * then takes up single rules: lost links, skipped fights, fallen heroes, repeated taps and award
 * targets. Moves go through tapGrid. The first tap on a cell in reach uncovers it, and a further
 * one deals with what it holds, which is why numbers appear twice in a row. The last two tests
 * leave the screens aside and push messages straight at the model, reading its answers and the
 * events it fires.
 */
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureFixture.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "package/eletemple/EleTempleScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/heaven/HeavenScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "support/EventLog.h"

using namespace AdventureDefine;
using namespace adventure_test;
using testing::ElementsAre;

namespace {

void tapGrid(TestGame& game, int gridId) {
    tapAndSettle(game, fmt::format("gridItem{}.wt_click_area", gridId));
}

/// Past what a screen of rewards shows.
void takeRewards(TestGame& game) {
    // The reward screen may come after an animation of varying length, so its text is awaited
    // before the tap that dismisses it.
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("Tap to continue"); }));
    game.tapAt({360, 1200});
    game.settle();
}

// Skips the battle and waits for its scene to go away. The outcome is not decided here: with
// leftWins turned off on the server, the same steps end in a defeat.
void winFight(TestGame& game) {
    tapAndSettle(game, "btn_fight");
    BattleController::get().skipBattle(BATTLE_TYPE::Adventure);
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::BattleScene); }));
    game.settle();
}

}  // namespace

TEST(Adventure, FiveHeroesExploreAFloorAndGoOnToTheNext) {
    TestGame game;
    // Takes away as many keys as the player holds. The chest further on can then refuse to open
    // until a key has been found on the floor.
    standin::takeCost(game.server().session(), {{ITEM_TID::AdventureKey, Holdings::count(ITEM_TID::AdventureKey)}});
    tapAndSettle(game, "btn_mijing");
    tapAndSettle(game, "wt_adventure", 0);
    tapAndSettle(game, "btn_enter");
    EXPECT_TRUE(game.shows("Choose a hero first"));
    tapAndSettle(game, "btn_embattle");
    // Empties the second slot, so the sworn brother is refused for his bond and not for want of
    // room. The next use of the button fills the team again.
    tapAndSettle(game, "wt_slot2");
    game.tap(game.find("lab_sworn")->getParentWidget());
    EXPECT_TRUE(game.shows("Sworn brothers cannot fight in one team"));
    tapAndSettle(game, "btn_embattle");
    tapAndSettle(game, "btn_enter");
    ASSERT_TRUE(game.isOpen(UI::AdventureGodView));

    // The cell lies far from the start, and nothing next to it has been uncovered.
    tapGrid(game, 24);
    EXPECT_TRUE(game.shows("You cannot get there yet"));
    tapGrid(game, 1);

    // The quiz.
    tapGrid(game, 2);
    tapGrid(game, 2);
    tapAndSettle(game, "btn_start");
    game.tapText("Zhuge Liang");
    game.settle();
    game.shot("AdventureRightAnswer");
    game.settle();
    game.tapText("A bamboo grove");
    game.settle();
    game.shot("AdventureWrongAnswer");
    game.settle();
    EXPECT_EQ(game.text("lab_progress"), "Question 3 of 3");
    game.tapText("Red Hare");
    takeRewards(game);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::AdventureAnswerView));

    // A chest without a key, a game of morra, and a key.
    tapGrid(game, 3);
    tapGrid(game, 3);
    tapAndSettle(game, "btn_open");
    EXPECT_TRUE(game.shows("You need a Bronze Key"));
    tapAndSettle(game, "btn_close");
    tapGrid(game, 4);
    tapGrid(game, 4);
    // Counted before the stake is paid, so the 20000 checked below is the net gain after the bet.
    const Amount coins = Holdings::count(Holdings::kCoinTid);
    tapAndSettle(game, "wt_stake1");
    tapAndSettle(game, "btn_bet");
    game.advance(0.8);
    game.shot("AdventureShakenCups");
    game.advance(1.5);
    game.shot("AdventureLiftedCup");
    EXPECT_TRUE(game.shows("You win!"));
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::AdventureMorraView); }, 3));
    EXPECT_EQ(Holdings::count(Holdings::kCoinTid), coins + 20000);
    tapGrid(game, 6);
    tapGrid(game, 6);
    takeRewards(game);
    // One tap is enough, as the chest was uncovered on the first visit. The key from cell 6 now
    // opens it.
    tapGrid(game, 3);
    tapAndSettle(game, "btn_open");
    takeRewards(game);

    // A merchant.
    tapGrid(game, 7);
    tapGrid(game, 7);
    tapAndSettle(game, "wt_price");
    confirm(game);
    takeRewards(game);
    EXPECT_TRUE(game.isVisible("img_sellFinish"));
    game.shot("AdventureMerchant");
    tapAndSettle(game, "btn_close");

    // The first guard wounds a hero, whom another relieves.
    tapGrid(game, 5);
    tapGrid(game, 5);
    winFight(game);
    const HeroId first = model().getChooseHeroId();
    const auto isWounded = [&] {
        // The hero is looked up afresh on every call, because the fight and the medicine change
        // what the model holds.
        const AdventureHeroInfoVo& hero = *model().getAdventureInfoVo()->getHeroInfoVo(first);
        return hero.hp < hero.hp_max;
    };
    EXPECT_TRUE(isWounded());
    game.shot("AdventureWounded");
    tapAndSettle(game, "wt_hero", 1);
    EXPECT_NE(model().getChooseHeroId(), first);
    tapAndSettle(game, "btn_hp_medicine");
    // The dialog stays open while heroes are switched and works on whoever is chosen at the time.
    // The healthy one is refused and the wounded one healed.
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("This hero is not wounded"));
    tapAndSettle(game, "wt_hero", 0);
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(isWounded());

    // The next is poisoned, which earns an award.
    tapGrid(game, 10);
    tapAndSettle(game, "btn_poison_medicine");
    tapAndSettle(game, "wt_guard");
    tapAndSettle(game, "btn_ok");
    // Winning the fight made it 4 of 5. The poisoned guard counts as the fifth, so that target is
    // met and the label moves on to the next, 10.
    EXPECT_EQ(game.text("lbl_kill_num"), "5/10");
    tapAndSettle(game, "img_box_anim");
    takeRewards(game);

    // Each of these is tapped once, which uncovers a path to the boss. The tap after the loop is
    // the one that faces him.
    for (const int gridId : {9, 12, 14, 17, 19, 22, 24}) tapGrid(game, gridId);
    tapGrid(game, 24);
    game.shot("AdventureBoss");
    winFight(game);
    // With the boss beaten, the same cell is the way to the next floor and asks before leaving.
    tapGrid(game, 24);
    confirm(game);
    game.shot("AdventureFloorCleared");
    takeRewards(game);
    EXPECT_EQ(game.text("lbl_floor"), "Floor 11");
    game.shot("AdventureNextFloor");
}

TEST(Adventure, TheHubLeadsToEachMode) {
    TestGame game;
    fireGlobalEvent(Event::ADVENTURE_OPEN_VIEW);
    game.settle();
    // Row 2 is left out of the table below because its mode is closed and answers with a message.
    tapAndSettle(game, "wt_adventure", 2);
    EXPECT_TRUE(game.shows("The World Boss is not open"));
    const std::pair<int, UIName> modes[]{{0, UI::AdventureChooseHeroView}, {1, UI::EleTempleView}, {3, UI::HeavenView}};
    for (const auto& [row, screen] : modes) {
        tapAndSettle(game, "wt_adventure", row);
        EXPECT_TRUE(game.isOpen(screen)) << screen.name;
        Game().UI.closeUI(screen);
    }
    // The arrival of the adventure's info takes the hub off the screen.
    game.push(SC_ADVENTURE_INFO{});
    EXPECT_FALSE(game.isOpen(UI::AdventureView));
}

TEST(Adventure, ALostLinkLeadsBackToTheHub) {
    TestGame game;
    setOut(game);
    tapGrid(game, 1);
    tapGrid(game, 3);
    tapGrid(game, 5);
    tapGrid(game, 5);
    tapAndSettle(game, "btn_fight");
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    game.server().cutLinks();
    // The emptied monster list is the sign that the client has dropped the adventure. Getting
    // there may take long, hence the generous limit.
    EXPECT_TRUE(game.advanceUntil([] { return model().getCurFloorMonsterList().empty(); }, 300));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::AdventureGodView));
    tapAndSettle(game, "btn_mijing");
    tapAndSettle(game, "wt_adventure", 0);
    // The fight had been started before the link broke, and its win is counted when the player
    // returns.
    EXPECT_EQ(game.text("lbl_kill_num"), "4/5");
}

TEST(Adventure, ASkippedFightIsOverAtOnce) {
    TestGame game;
    setOut(game);
    // Cells 1 and 3 open the way to 5, and the second tap on 5 brings up the challenge.
    for (const int gridId : {1, 3, 5, 5}) tapGrid(game, gridId);
    tapAndSettle(game, "cb_skip");
    EXPECT_EQ(model().getAdventureInfoVo()->skipState, SkipState::Skip);
    tapAndSettle(game, "btn_fight");
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    // The same count as after a fight that was watched, so skipping changes nothing about the
    // result.
    EXPECT_EQ(game.text("lbl_kill_num"), "4/5");
}

TEST(Adventure, AFallenHeroMakesRoomForTheNext) {
    TestGame game;
    // Set before the fight, so that the side on the left, the player's, loses it.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    setOut(game);
    for (const int gridId : {1, 3, 5, 5}) tapGrid(game, gridId);
    const HeroId first = model().getChooseHeroId();
    winFight(game);
    tapAndSettle(game, "btn_sure");
    // The choice passes to another hero by itself once the defeat is acknowledged.
    EXPECT_NE(model().getChooseHeroId(), first);
    tapAndSettle(game, "wt_hero", 0);
    EXPECT_TRUE(game.shows("This hero has fallen"));

    // A copy is changed and pushed back as an update, so the fall of the whole team reaches the
    // model the way the server would report it.
    std::vector<AdventureHeroInfoVo> heroes = model().getAdventureInfoVo()->heroList;
    for (AdventureHeroInfoVo& hero : heroes) hero.hp = 0;
    game.push(SC_ADVENTURE_HERO_INFO_UPDATE{heroes});
    tapGrid(game, 5);
    EXPECT_TRUE(game.shows("All your heroes have fallen"));
    tapAndSettle(game, "btn_hp_medicine");
    EXPECT_TRUE(game.shows("Medicine does not raise the fallen"));
    // With nobody left to fight, the adventure counts as done even though the floor is not
    // cleared.
    EXPECT_EQ(AdventureController::get().getAdventureState()->state, FeatureState::Stage::Done);
}

TEST(Adventure, ASecondTapWaitsForWhatTheFirstReveals) {
    TestGame game;
    setOut(game);
    tapGrid(game, 1);
    // Without replies, the first tap on a cell stays pending for as long as the test needs.
    game.server().ignore<CS_ADVENTURE_GRID_OPERATE>();
    game.clearSent();
    tapGrid(game, 3);
    tapGrid(game, 3);
    tapGrid(game, 2);
    // Cell 3 sends one request and its second tap none, while cell 2 sends its own. The wait is
    // thus kept per cell and does not block the floor.
    EXPECT_EQ(game.sent<CS_ADVENTURE_GRID_OPERATE>().size(), 2u);

    game.server().ignore<CS_ADVENTURE_USE_BLESSING>();
    tapAndSettle(game, "btn_call_merchant");
    tapAndSettle(game, "btn_call_merchant");
    // The merchant is held to the same rule: a second call during the wait sends nothing.
    EXPECT_EQ(game.sent<CS_ADVENTURE_USE_BLESSING>().size(), 1u);
}

TEST(AdventureModel, Targets) {
    TestGame game{{.boot = Boot::Loaded}};
    using enum ITEM_AWARD_STATE;
    SC_ADVENTURE_INFO info{.killNum = 12};
    // Nothing has come from the server yet. There is no state then, but the red dot already
    // invites the player in.
    EXPECT_FALSE(AdventureController::get().getAdventureState());
    EXPECT_TRUE(model().getTypeHasRedPt(ExploreViewIndex::God));
    EventLog events(Event::ADVENTURE_KILL_NUM_UDPATE, Event::ADVENTURE_GRID_INFO_UPDATE,
                    Event::ADVENTURE_GRID_LIST_UPDATE);
    game.push(SC_ADVENTURE_KILL_NUM_UPDATE{5});
    // Before the info has arrived, a kill count has nothing to update and must pass without an
    // event.
    EXPECT_THAT(events.take(), ElementsAre());

    // Deliberately out of order, since the current target must be found by its number and not by
    // its place in the list.
    info.targetAwards = {{30, {}, NotGet}, {5, {}, Got}, {10, {}, CanGet}, {20, {}, NotGet}, {15, {}, NotGet}};
    game.push(info);
    const auto targetAt = [&](int kills) {
        game.push(SC_ADVENTURE_KILL_NUM_UPDATE{kills});
        return model().getAdventureInfoVo()->getCurMaxKillNum();
    };
    // Twelve kills lie between 10 and 15, so 15 is next. Thirty-five are past the highest target,
    // which then stays as the one shown.
    EXPECT_EQ(targetAt(12), 15);
    EXPECT_EQ(targetAt(35), 30);
    EXPECT_TRUE(model().hasTargetAwardCanGet());
    events.take();
    game.push(SC_ADVENTURE_GRID_INFO_UPDATE{{grid(30, EventType::Coin)}});
    // The info brought no cells, so cell 30 is new to the model. That is announced as a change of
    // the list and not as a change of a cell.
    EXPECT_THAT(events.take(), ElementsAre("ADVENTURE_GRID_LIST_UPDATE"));

    game.push(SC_ADVENTURE_INFO{});
    // With no targets the number falls back to 0, and an empty list counts as fully claimed.
    EXPECT_EQ(model().getAdventureInfoVo()->getCurMaxKillNum(), 0);
    EXPECT_TRUE(model().isGotAllTargetAward());
}

TEST(AdventureModel, TheFirstFloorReadDecidesHowOptionsStand) {
    TestGame game;
    // Collects the order of the options for each question in the configuration, so two calls can
    // be compared as a whole.
    const auto orders = [] {
        std::vector<std::vector<int>> all;
        for (const auto question : ConfigManager::getAdventureAnswerCfg())
            all.push_back(mapped(model().getOptionList(question.key()), &AdventureOption::index));
        return all;
    };
    game.push(SC_ADVENTURE_INFO{.floor = 35});
    const auto settled = orders();
    // With floor 35 read first, the options stand in the order of their indexes.
    for (const std::vector<int>& order : settled) EXPECT_TRUE(std::ranges::is_sorted(order));
    // A lower floor arriving later must not rearrange them, or options would change places under a
    // player.
    game.push(SC_ADVENTURE_INFO{.floor = 12});
    EXPECT_EQ(orders(), settled);
    // Going back to the login must leave the order alone too. The call is made through the base
    // class.
    static_cast<BaseController&>(AdventureController::get()).backLogin();
    EXPECT_EQ(orders(), settled);
}
