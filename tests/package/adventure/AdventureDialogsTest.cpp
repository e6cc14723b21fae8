#include "package/adventure/AdventureFixture.h"
#include "package/formation/model/TeamRules.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"
#include "standin/Server.h"

using namespace AdventureDefine;
using namespace adventure_test;
using enum EventParamKey;

TEST(AdventureDialogs, WhatTheUseOfABlessingNeeds) {
    TestGame game;
    setOut(game);
    const auto setBlessing = [&](BlessingType type, int held, int uses) {
        game.push(SC_ADVENTURE_BLESSING_INFO_UPDATE{{{type, held, uses}}});
    };
    // The three seconds at the end put time between refusals, so that the message of one is not
    // taken for that of the next.
    const auto expectRefusal = [&](std::string_view text) {
        tapAndSettle(game, "btn_ok");
        EXPECT_TRUE(game.shows(text)) << text;
        game.advance(3);
    };
    AdventureHeroInfoVo hero = model().getAdventureInfoVo()->heroList.front();
    // A hero in full health is refused the medicine for that reason alone. Half the health leaves
    // the number of uses and the stock as the things under test.
    hero.hp /= 2;
    game.push(SC_ADVENTURE_HERO_INFO_UPDATE{{hero}});
    tapAndSettle(game, "btn_hp_medicine");
    // Five are held but no use is left. The next call turns it round, with two uses left and none
    // held, and must give the other message.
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
    tapAndSettle(game, "btn_buy");
    // One is within reach, and the server judges the rest.
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_BUY_BLESSING>(), R"({"type":2,"count":10})");
    // Twenty does not pay for a single one, so this time the client stops the purchase and offers
    // a top-up. Accepting it closes the dialog.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 20);
    tapAndSettle(game, "btn_buy");
    tapAndSettle(game, "btn_buy");
    EXPECT_TRUE(game.shows("You do not have enough diamonds. Top up now?"));
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::AdventureKillGuardView));
}

// A choice is kept in two ways. Slots are places that stay put when a hero leaves, while the
// request lists heroes in the order in which they were chosen.
TEST(AdventureDialogs, HeroesKeepTheirSlotsAndAreSentAsChosen) {
    TestGame game;
    AdventureController::get().openGodView();
    game.settle();
    HeroList heroes = roster().getHeroList();
    // The page shows the strongest first, so the same sorting makes an index here mean the same
    // hero as an index in the page's list.
    TeamRules::sortStrongestFirst(heroes);
    const auto tapHero = [&](int index) {
        game.tap(game.find<List>("pgv_hero")->getItem(index));
        game.frames(2);
    };
    // The second leaves, and the one who comes last takes the slot.
    for (const int index : {3, 1, 0, 1, 5}) tapHero(index);
    // Taps on 3, 1 and 0 fill three slots, the second tap on 1 empties slot 2, and 5 moves in
    // there. In the request below 5 still comes last, as 3, 0, 5.
    EXPECT_EQ(game.text("wt_slot2"), toText(heroes[5]->getLevel()));
    tapAndSettle(game, "btn_enter");
    EXPECT_TRUE(game.shows("Set out all the same?"));
    // The reply is held back because the test ends with the request and has no need of the floor.
    game.server().ignore<CS_ADVENTURE_CHOOSE_HERO_LIST>();
    confirm(game);
    EXPECT_EQ(game.sent<CS_ADVENTURE_CHOOSE_HERO_LIST>().back().heroIds,
              (std::vector{heroes[3]->getId(), heroes[0]->getId(), heroes[5]->getId()}));
}

TEST(AdventureDialogs, AnAnswerIsMarkedUntilTheNextQuestion) {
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
        // Key 4 is the one the view sends its choice under, as the request below shows. The cell
        // brings back choice 1 together with the right option under key 5.
        if (right) appendAll(cell.event_param_list, std::vector<TypeValue>{{4, 1}, {5, *right}});
        return cell;
    };
    const Ref<AdventureGridInfoVo> cell = push(game, question(1, 1));
    Game().UI.openUI(UI::AdventureAnswerView, cell);
    game.settle();
    // State 2 is an option without a mark, and there are four options.
    EXPECT_EQ(marksOf(), "2222");
    game.tapText("Pang Tong");
    // The second tap comes while the first answer is still on its way and must not replace it: the
    // last request keeps value 1.
    game.tapText("Sima Yi");
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_GRID_OPERATE>(), R"({"gridId":2,"types":[4],"values":[1]})");
    push(game, question(2, 2, 2));
    game.frames(2);
    EXPECT_TRUE(game.shows("Zhuge Liang"));
    // Choice 1 was wrong and option 2 was right, so two options bear a mark and two do not. The
    // old question stays up for this although the model already holds the next.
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
    // The result that came in between belongs to a question the player has left, so the new view
    // starts without marks.
    EXPECT_EQ(marksOf(), "2222");
}

TEST(AdventureDialogs, AnAnswerThatCostsTooMuchIsRefused) {
    TestGame game;
    setOut(game);
    // One coin short of the price, the closest case that must still be refused.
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

TEST(AdventureDialogs, AGameOfMorraIsPlayedToItsEnd) {
    TestGame game;
    setOut(game);
    game.server().ignore<CS_ADVENTURE_GRID_OPERATE>();
    const Ref<AdventureGridInfoVo> cell = push(game, grid(4, EventType::Morra));
    const auto open = [&] {
        Game().UI.openUI(UI::AdventureMorraView, cell);
        game.settle();
        // Clearing comes after settling, so a request found later was sent after the view had
        // opened.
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
    // Five frames after the bet the view is closed, and nothing is sent in the three seconds that
    // follow.
    tapAndSettle(game, "btn_close");
    game.advance(3);
    EXPECT_TRUE(game.sent<CS_ADVENTURE_GRID_OPERATE>().empty());
    open();
    tapAndSettle(game, "btn_close");
    // This time the view had settled before it was closed. The request for the hand goes out even
    // though nobody is looking.
    game.advance(2);
    EXPECT_EQ(game.lastSent<CS_ADVENTURE_GRID_OPERATE>(), R"({"gridId":4,"types":[4],"values":[1]})");

    constexpr std::string_view kResults[]{"A draw", "You win!", "You lose"};
    // RightOption carries the result: 1 is a draw, 2 a win and 3 a loss, so hand 2 reads
    // kResults[1].
    for (int hand = 1; hand <= 3; ++hand) {
        // The cell goes back to a bet without a result, since the previous round left it
        // completed.
        push(game, grid(4, EventType::Morra, {{MorraBet, 3}}));
        open();
        push(game, grid(4, EventType::Morra, {{MorraBet, 3}, {RightOption, hand}}, GridState::Completed));
        game.advance(1.5);
        EXPECT_TRUE(game.shows(kResults[hand - 1]));
        EXPECT_EQ(game.findAll("lab_rate").size(), 1u);
        game.advance(1);
        // The view closes by itself about a second after the result.
        EXPECT_FALSE(game.isOpen(UI::AdventureMorraView));
    }
}

TEST(AdventureDialogs, AMerchantSellsOnlyWhatWasAskedAbout) {
    TestGame game;
    setOut(game);
    tapAndSettle(game, "btn_call_merchant");
    EXPECT_EQ(game.text("lab_title"), "Merchant");
    tapAndSettle(game, "wt_price");
    const int asked = 200;
    // The offer changes while the question about the old one is still open. The confirmation must
    // then buy nothing, as the player never agreed to these goods.
    game.push(SC_ADVENTURE_SUMMON_MERCHANT{{{asked, 1, 5, MoneyType::Coin, 100}}});
    confirm(game);
    EXPECT_TRUE(game.sent<CS_ADVENTURE_BUY_GOODS>().empty());
    // The last number of the first entry marks it as sold, so two goods are listed and one bears
    // the sold-out sign.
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
