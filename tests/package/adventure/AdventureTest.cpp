#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureFixture.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "package/formation/model/TeamRules.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "support/EventLog.h"

using namespace AdventureDefine;
using namespace adventure_test;
using enum EventParamKey;
using testing::ElementsAre;

namespace {

void tapGrid(TestGame& game, int gridId) {
    tapAndSettle(game, fmt::format("gridItem{}.wt_click_area", gridId));
}

/// Past what a screen of rewards shows.
void takeRewards(TestGame& game) {
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("Tap to continue"); }));
    game.tapAt({360, 1200});
    game.settle();
}

void winFight(TestGame& game) {
    tapAndSettle(game, "btn_fight");
    BattleController::get().skipBattle(BATTLE_TYPE::Adventure);
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::BattleScene); }));
    game.settle();
}

}  // namespace

TEST(Adventure, FiveHeroesExploreAFloorAndGoOnToTheNext) {
    TestGame game;
    standin::takeCost(game.server().session(), {{ITEM_TID::AdventureKey, Holdings::count(ITEM_TID::AdventureKey)}});
    tapAndSettle(game, "btn_mijing");
    tapAndSettle(game, "wt_adventure", 0);
    tapAndSettle(game, "btn_enter");
    EXPECT_TRUE(game.shows("Choose a hero first"));
    tapAndSettle(game, "btn_embattle");
    tapAndSettle(game, "wt_slot2");
    game.tap(game.find("lab_sworn")->getParentWidget());
    EXPECT_TRUE(game.shows("Sworn brothers cannot fight in one team"));
    tapAndSettle(game, "btn_embattle");
    tapAndSettle(game, "btn_enter");
    ASSERT_TRUE(game.isOpen(UI::AdventureGodView));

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
        const AdventureHeroInfoVo& hero = *model().getAdventureInfoVo()->getHeroInfoVo(first);
        return hero.hp < hero.hp_max;
    };
    EXPECT_TRUE(isWounded());
    game.shot("AdventureWounded");
    tapAndSettle(game, "wt_hero", 1);
    EXPECT_NE(model().getChooseHeroId(), first);
    tapAndSettle(game, "btn_hp_medicine");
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
    EXPECT_EQ(game.text("lbl_kill_num"), "5/10");
    tapAndSettle(game, "img_box_anim");
    takeRewards(game);

    for (const int gridId : {9, 12, 14, 17, 19, 22, 24}) tapGrid(game, gridId);
    tapGrid(game, 24);
    game.shot("AdventureBoss");
    winFight(game);
    tapGrid(game, 24);
    confirm(game);
    game.shot("AdventureFloorCleared");
    takeRewards(game);
    EXPECT_EQ(game.text("lbl_floor"), "Floor 11");
    game.shot("AdventureNextFloor");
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
    EXPECT_TRUE(game.advanceUntil([] { return model().getCurFloorMonsterList().empty(); }, 300));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::AdventureGodView));
    tapAndSettle(game, "btn_mijing");
    tapAndSettle(game, "wt_adventure", 0);
    EXPECT_EQ(game.text("lbl_kill_num"), "4/5");
}

TEST(Adventure, ASkippedFightIsOverAtOnce) {
    TestGame game;
    setOut(game);
    for (const int gridId : {1, 3, 5, 5}) tapGrid(game, gridId);
    tapAndSettle(game, "cb_skip");
    EXPECT_EQ(model().getAdventureInfoVo()->skipState, SkipState::Skip);
    tapAndSettle(game, "btn_fight");
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    EXPECT_EQ(game.text("lbl_kill_num"), "4/5");
}

TEST(Adventure, AFallenHeroMakesRoomForTheNext) {
    TestGame game;
    game.server().state<standin::BattleOverrides>().leftWins = false;
    setOut(game);
    for (const int gridId : {1, 3, 5, 5}) tapGrid(game, gridId);
    const HeroId first = model().getChooseHeroId();
    winFight(game);
    tapAndSettle(game, "btn_sure");
    EXPECT_NE(model().getChooseHeroId(), first);
    tapAndSettle(game, "wt_hero", 0);
    EXPECT_TRUE(game.shows("This hero has fallen"));

    std::vector<AdventureHeroInfoVo> heroes = model().getAdventureInfoVo()->heroList;
    for (AdventureHeroInfoVo& hero : heroes) hero.hp = 0;
    game.push(SC_ADVENTURE_HERO_INFO_UPDATE{heroes});
    tapGrid(game, 5);
    EXPECT_TRUE(game.shows("All your heroes have fallen"));
    tapAndSettle(game, "btn_hp_medicine");
    EXPECT_TRUE(game.shows("Medicine does not raise the fallen"));
    EXPECT_EQ(AdventureController::get().getAdventureState()->state, FeatureState::Stage::Done);
}

TEST(Adventure, ASecondTapWaitsForWhatTheFirstReveals) {
    TestGame game;
    setOut(game);
    tapGrid(game, 1);
    game.server().ignore<CS_ADVENTURE_GRID_OPERATE>();
    game.clearSent();
    tapGrid(game, 3);
    tapGrid(game, 3);
    tapGrid(game, 2);
    EXPECT_EQ(game.sent<CS_ADVENTURE_GRID_OPERATE>().size(), 2u);
}

TEST(Adventure, WhatTheUseOfABlessingNeeds) {
    TestGame game;
    setOut(game);
    const auto setBlessing = [&](BlessingType type, int held, int uses) {
        game.push(SC_ADVENTURE_BLESSING_INFO_UPDATE{{{type, held, uses}}});
    };
    const auto expectRefusal = [&](std::string_view text) {
        tapAndSettle(game, "btn_ok");
        EXPECT_TRUE(game.shows(text)) << text;
        game.advance(3);
    };
    AdventureHeroInfoVo hero = model().getAdventureInfoVo()->heroList.front();
    hero.hp /= 2;
    game.push(SC_ADVENTURE_HERO_INFO_UPDATE{{hero}});
    tapAndSettle(game, "btn_hp_medicine");
    setBlessing(BlessingType::RecoverHp, 5, 0);
    expectRefusal("You may not use more of it this time");
    setBlessing(BlessingType::RecoverHp, 0, 2);
    expectRefusal("You have no medicine");
    tapAndSettle(game, "btn_cancel");

    tapAndSettle(game, "btn_poison_medicine");
    EXPECT_TRUE(game.shows("No guard is left on this floor"));
    expectRefusal("Choose a guard first");
    setPlayer(game, AttributeDefine::KING_DIAMOND, 40);
    tapAndSettle(game, "btn_buy");
    tapAndSettle(game, "btn_max");
    tapAndSettle(game, "btn_ok");
    // One is within reach, and the server judges the rest.
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_BUY_BLESSING>(), R"({"type":2,"count":10})");
    setPlayer(game, AttributeDefine::KING_DIAMOND, 20);
    tapAndSettle(game, "btn_buy");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("You do not have enough diamonds. Top up now?"));
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::AdventureKillGuardView));
}

TEST(Adventure, HeroesKeepTheirSlotsAndAreSentAsChosen) {
    TestGame game;
    AdventureController::get().openGodView();
    game.settle();
    HeroList heroes = roster().getHeroList();
    TeamRules::sortStrongestFirst(heroes);
    const auto tapHero = [&](int index) {
        game.tap(game.find<List>("pgv_hero")->getItem(index));
        game.frames(2);
    };
    // The second leaves, and the one who comes last takes the slot.
    for (const int index : {3, 1, 0, 1, 5}) tapHero(index);
    EXPECT_EQ(game.text("wt_slot2"), toText(heroes[5]->getLevel()));
    tapAndSettle(game, "btn_enter");
    EXPECT_TRUE(game.shows("Set out all the same?"));
    game.server().ignore<CS_ADVENTURE_CHOOSE_HERO_LIST>();
    confirm(game);
    EXPECT_EQ(game.sent<CS_ADVENTURE_CHOOSE_HERO_LIST>().back().heroIds,
              (std::vector{heroes[3]->getId(), heroes[0]->getId(), heroes[5]->getId()}));
}

TEST(Adventure, AnAnswerIsMarkedUntilTheNextQuestion) {
    TestGame game;
    setOut(game);
    game.server().ignore<CS_ADVENTURE_GRID_OPERATE>();
    const auto marksOf = [&] {
        std::string marks;
        for (const Ref<Widget>& mark : game.findAll("sc_mark")) marks += toText(mark.as<StateContainer>()->getState());
        return marks;
    };
    const auto question = [](int id, int number, std::optional<int> right = {}) {
        AdventureGrid cell = grid(2, EventType::Answer, {{AnswerId, id}, {CurAnswer, number}, {AnswerTotalNum, 5}});
        if (right) appendAll(cell.event_param_list, std::vector<TypeValue>{{4, 1}, {5, *right}});
        return cell;
    };
    const Ref<AdventureGridInfoVo> cell = push(game, question(1, 1));
    Game().UI.openUI(UI::AdventureAnswerView, cell);
    game.settle();
    EXPECT_EQ(marksOf(), "2222");
    game.tapText("Pang Tong");
    game.tapText("Sima Yi");
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_GRID_OPERATE>(), R"({"gridId":2,"types":[4],"values":[1]})");
    push(game, question(2, 2, 2));
    game.frames(2);
    EXPECT_TRUE(game.shows("Zhuge Liang"));
    EXPECT_EQ(std::ranges::count(marksOf(), '2'), 2);
    game.advance(1);
    EXPECT_TRUE(game.shows("A peach garden"));
    EXPECT_EQ(marksOf(), "2222");

    // The answer comes after the player has gone.
    game.tapText("A peach garden");
    tapAndSettle(game, "btn_close");
    push(game, question(3, 3, 1));
    Game().UI.openUI(UI::AdventureAnswerView, cell);
    game.settle();
    EXPECT_EQ(marksOf(), "2222");
}

TEST(Adventure, AnAnswerThatCostsTooMuchIsRefused) {
    TestGame game;
    setOut(game);
    setPlayer(game, AttributeDefine::KING_COIN, 499);
    game.clearSent();
    Game().UI.openUI(UI::AdventureMysteryEventView, push(game, grid(12, EventType::Mystery1, {{AnswerId, 6}})));
    game.settle();
    game.tapText("Pay 500 coins");
    EXPECT_TRUE(game.shows("Not enough coins"));
    EXPECT_TRUE(game.sent<CS_ADVENTURE_GRID_OPERATE>().empty());
    game.tapText("Walk on");
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_GRID_OPERATE>(), R"({"gridId":12,"types":[4],"values":[2]})");
}

TEST(Adventure, AGameOfMorraIsPlayedToItsEnd) {
    TestGame game;
    setOut(game);
    game.server().ignore<CS_ADVENTURE_GRID_OPERATE>();
    const Ref<AdventureGridInfoVo> cell = push(game, grid(4, EventType::Morra));
    const auto open = [&] {
        Game().UI.openUI(UI::AdventureMorraView, cell);
        game.settle();
        game.clearSent();
    };
    open();
    tapAndSettle(game, "btn_bet");
    EXPECT_TRUE(game.shows("Choose a stake first"));
    setPlayer(game, AttributeDefine::KING_DIAMOND, 150);
    tapAndSettle(game, "wt_stake4");
    tapAndSettle(game, "btn_bet");
    EXPECT_TRUE(game.shows("Not enough diamonds"));
    EXPECT_TRUE(game.sent<CS_ADVENTURE_GRID_OPERATE>().empty());

    // The hand is played even for a player who leaves, and one who left before sees the cups shaken again.
    push(game, grid(4, EventType::Morra, {{MorraBet, 3}}));
    game.frames(5);
    tapAndSettle(game, "btn_close");
    game.advance(3);
    EXPECT_TRUE(game.sent<CS_ADVENTURE_GRID_OPERATE>().empty());
    open();
    tapAndSettle(game, "btn_close");
    game.advance(2);
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_GRID_OPERATE>(), R"({"gridId":4,"types":[4],"values":[1]})");

    constexpr std::string_view kResults[]{"A draw", "You win!", "You lose"};
    for (int hand = 1; hand <= 3; ++hand) {
        push(game, grid(4, EventType::Morra, {{MorraBet, 3}}));
        open();
        push(game, grid(4, EventType::Morra, {{MorraBet, 3}, {RightOption, hand}}, GridState::Completed));
        game.advance(1.5);
        EXPECT_TRUE(game.shows(kResults[hand - 1]));
        EXPECT_EQ(game.findAll("lab_rate").size(), 1u);
        game.advance(1);
        EXPECT_FALSE(game.isOpen(UI::AdventureMorraView));
    }
}

TEST(Adventure, AMerchantSellsOnlyWhatWasAskedAbout) {
    TestGame game;
    setOut(game);
    tapAndSettle(game, "btn_call_merchant");
    EXPECT_EQ(game.text("lab_title"), "Merchant");
    tapAndSettle(game, "wt_price");
    const int asked = 200;
    game.push(SC_ADVENTURE_SUMMON_MERCHANT{{{asked, 1, 5, MoneyType::Coin, 100}}});
    confirm(game);
    EXPECT_TRUE(game.sent<CS_ADVENTURE_BUY_GOODS>().empty());
    game.push(
        SC_ADVENTURE_SHOP_INFO_UPDATE{{{asked, 1, 5, MoneyType::Coin, 100, 0, 1}, {7, 1, 5, MoneyType::Coin, 9}}});
    game.settle();
    EXPECT_EQ(game.findAll("lab_name").size(), 2u);
    EXPECT_EQ(game.findAll("img_sellFinish").size(), 1u);

    // The shop has its own list, the newest goods first.
    EXPECT_EQ(mapped(model().getAdventureGoodsList(), &AdventureGoodsInfoVo::goods_id), (std::vector{200, 7}));
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_adventure_shop");
    setPlayer(game, AttributeDefine::KING_DIAMOND, 10);
    game.tapText("Lucky Ticket");
    EXPECT_TRUE(game.shows("You do not have enough Diamonds"));
}

TEST(AdventureModel, Targets) {
    TestGame game{{.boot = Boot::Loaded}};
    using enum ITEM_AWARD_STATE;
    SC_ADVENTURE_INFO info{.killNum = 12};
    EXPECT_FALSE(AdventureController::get().getAdventureState());
    EXPECT_TRUE(model().getTypeHasRedPt(ExploreViewIndex::God));
    EventLog events(Event::ADVENTURE_KILL_NUM_UDPATE, Event::ADVENTURE_GRID_INFO_UPDATE,
                    Event::ADVENTURE_GRID_LIST_UPDATE);
    game.push(SC_ADVENTURE_KILL_NUM_UPDATE{5});
    EXPECT_THAT(events.take(), ElementsAre());

    info.targetAwards = {{30, {}, NotGet}, {5, {}, Got}, {10, {}, CanGet}, {20, {}, NotGet}, {15, {}, NotGet}};
    game.push(info);
    const auto targetAt = [&](int kills) {
        game.push(SC_ADVENTURE_KILL_NUM_UPDATE{kills});
        return model().getAdventureInfoVo()->getCurMaxKillNum();
    };
    EXPECT_EQ(targetAt(12), 15);
    EXPECT_EQ(targetAt(35), 30);
    EXPECT_TRUE(model().hasTargetAwardCanGet());
    events.take();
    game.push(SC_ADVENTURE_GRID_INFO_UPDATE{{grid(30, EventType::Coin)}});
    EXPECT_THAT(events.take(), ElementsAre("ADVENTURE_GRID_LIST_UPDATE"));

    game.push(SC_ADVENTURE_INFO{});
    EXPECT_EQ(model().getAdventureInfoVo()->getCurMaxKillNum(), 0);
    EXPECT_TRUE(model().isGotAllTargetAward());
}

TEST(AdventureModel, TheFirstFloorReadDecidesHowOptionsStand) {
    TestGame game;
    const auto orders = [] {
        std::vector<std::vector<int>> all;
        for (const auto question : ConfigManager::getAdventureAnswerCfg())
            all.push_back(mapped(model().getOptionList(question.key()), &AdventureOption::index));
        return all;
    };
    game.push(SC_ADVENTURE_INFO{.floor = 35});
    const auto settled = orders();
    for (const std::vector<int>& order : settled) EXPECT_TRUE(std::ranges::is_sorted(order));
    game.push(SC_ADVENTURE_INFO{.floor = 12});
    EXPECT_EQ(orders(), settled);
    static_cast<BaseController&>(AdventureController::get()).backLogin();
    EXPECT_EQ(orders(), settled);
}
