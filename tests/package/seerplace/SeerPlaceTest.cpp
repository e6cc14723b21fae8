#include "package/hero/HeroFixture.h"
#include "package/seerplace/SeerPlaceController.h"
#include "package/seerplace/SeerPlaceProtocol.h"
#include "package/seerplace/SeerPlaceScreens.h"
#include "package/seerplace/model/SeerPlaceModel.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Formation.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kSeerOrb = 14001, kRebirthCrystal = 14002;

class SeerPlace : public HeroFixture {
protected:
    /// From the city.
    void open(SeerPlaceTab tab = SeerPlaceTab::Summon) {
        tap("btn_xianzhi");
        if (tab == SeerPlaceTab::Transform) tap("wt_heroChange");
    }
    void tap(std::string_view name, int index = 0) { tapAndSettle(game, name, index); }
    /// Where a hero stands in a list that opens now.
    int cellOf(const HeroId& id, const std::set<CAMP>& campsLeftOut) const {
        // Asks the roster for the list the screen is expected to show, so that the position can
        // serve as the index of sc_item. The camps left out must therefore fit the camp tab chosen
        // on screen.
        const HeroList listed = roster.getHeroListExclCamp(campsLeftOut, 4, 5);
        return indexOf(mapped(listed, &HeroVo::getId), id).value();
    }
    std::vector<int> summoned() const { return mapped(game.sent<CS_SEER_SUMMON>(), &CS_SEER_SUMMON::kind); }

    SeerPlaceController& seer = SeerPlaceController::get();
};

}  // namespace

SCENARIO(SeerPlaceView) {
    SeerPlaceController::get().openSeerPlaceViewHandler();
    game.advance(3);
    game.tap("wt_cardType2");
    game.shot("SeerPlaceView-summon");
    tapAndSettle(game, "wt_heroChange");
    tapAndSettle(game, "sc_item", 2);
    game.shot("SeerPlaceView-convert");
    tapAndSettle(game, "btn_exchange");
}

SCENARIO(SeerRewardPreview) {
    SeerPlaceController::get().openSeerRewardPreview(1);
}

TEST_F(SeerPlace, ASummonCanBeRepeatedFromItsReward) {
    open();
    tap("btn_callHero");
    EXPECT_TRUE(toasts("Choose a card first"));
    game.tap("wt_cardType2");
    // These two taps do not settle, so the second comes while the first summon still waits. It and
    // the change of tab are both refused, which is why only one summon of kind 2 is recorded
    // below.
    game.tap("btn_callHero");
    game.tap("btn_callHero");
    EXPECT_TRUE(toasts("is under way"));
    game.tap("wt_heroChange");
    EXPECT_TRUE(game.isVisible("btn_callHero"));
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    EXPECT_THAT(summoned(), ElementsAre(2));

    tap("btn_right");
    EXPECT_THAT(summoned(), ElementsAre(2, 2));
    ASSERT_TRUE(game.isOpen(UI::GetItemView));
    tap("btn_left");
    tap("wt_cardType3");
    EXPECT_TRUE(game.isVisible("btn_callHero"));
    game.tap("btn_callHero");
    game.advance(3);
    EXPECT_THAT(summoned(), ElementsAre(2, 2, 3));
}

TEST_F(SeerPlace, ARepeatThatCannotBePaidLeavesTheCardsAlive) {
    standin::Session& session = game.server().session();
    // Taking all but one orb, say 9 of 10, leaves exactly one: the first summon can be paid and
    // its repeat cannot.
    standin::takeCost(session, {{kSeerOrb, standin::heldCount(session, kSeerOrb) - 1}});
    open();
    game.tap("wt_cardType1");
    game.tap("btn_callHero");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    tap("btn_right");
    ASSERT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);
    game.settle();

    // The unpaid repeat sent nothing and must not block the cards, so one more orb is enough for
    // another summon and the record reads 1, 4.
    standin::giveItems(session, {{kSeerOrb, 1}});
    game.tap("wt_cardType4");
    game.tap("btn_callHero");
    game.advance(3);
    EXPECT_THAT(summoned(), ElementsAre(1, 4));
}

TEST_F(SeerPlace, AnOfferMayBeRefusedAndAnotherKept) {
    const HeroId maChao{"116"};
    ServerFormation lineUp = standin::findLineUp(game.server().session(), Formation_Type::Arena);
    lineUp.list.at(0).hero_id = maChao;
    standin::putLineUp(game.server().session(), lineUp);
    open(SeerPlaceTab::Transform);
    tap("wt_cardAttr4");
    const int cell = cellOf(maChao, {CAMP::GOD, CAMP::DEVIL, CAMP::WU, CAMP::WEI});
    tap("sc_item", cell);
    EXPECT_TRUE(game.shows("Arena"));
    confirm(game);
    EXPECT_FALSE(game.isVisible("btn_exchange"));
    // Agreeing to the question does not choose him yet, so the same cell is tapped again before
    // the exchange.
    tap("sc_item", cell);
    tap("btn_exchange");
    EXPECT_FALSE(game.isVisible("btn_exchange"));
    const int offered = seer.getModel().getResultTid();
    ASSERT_NE(offered, 0);

    // The offer outlasts the screen.
    tap("btn_close");
    open(SeerPlaceTab::Transform);
    // Refusing leaves the hero's tid at 30510 and allows a new request, whose offer has to differ
    // from the first. Saving then makes the second offer his tid.
    tap("btn_cancelChange");
    EXPECT_EQ(roster.getHeroById(maChao)->getTid(), 30510);
    EXPECT_TRUE(game.shows("???"));
    tap("btn_exchange");
    const int second = seer.getModel().getResultTid();
    EXPECT_NE(second, offered);
    tap("btn_saveChange");
    EXPECT_EQ(roster.getHeroById(maChao)->getTid(), second);
    EXPECT_FALSE(game.isVisible("wt_ownInfo"));
    EXPECT_FALSE(game.isVisible("btn_exchange"));
}

TEST_F(SeerPlace, WhoIsTheOnlyOneOfHisKindIsSentBackForNothing) {
    standin::Session& session = game.server().session();
    const Amount crystals = standin::heldCount(session, kRebirthCrystal);
    open(SeerPlaceTab::Transform);
    tap("sc_item", cellOf(HeroId{"121"}, {CAMP::GOD, CAMP::DEVIL}));
    tap("btn_exchange");
    EXPECT_TRUE(toasts("finds no other hero"));
    EXPECT_TRUE(game.isVisible("btn_exchange"));
    EXPECT_EQ(standin::heldCount(session, kRebirthCrystal), crystals);
}

TEST_F(SeerPlace, AnOfferIsForTheHeroWhoWasSent) {
    game.server().ignore<CS_HERO_CHANGE>();
    open(SeerPlaceTab::Transform);
    tap("sc_item", 0);
    tap("btn_exchange");
    // Another cell is chosen while the request still waits for its reply. The answer must carry
    // the hero of the request, not the one selected when the offer arrives.
    tap("sc_item", 3);
    const HeroId sent = game.sent<CS_HERO_CHANGE>().at(0).heroId;
    game.push(SC_HERO_CHANGE{30508});
    tap("btn_saveChange");
    EXPECT_EQ(game.sent<CS_HERO_CHANGE_HANDLY>().at(0).heroId, sent);

    // An offer can outlive a closed screen, so losing the connection has to end the change in the
    // model as well as close the view.
    game.server().cutLinks();
    game.advance(1);
    EXPECT_FALSE(game.isOpen(UI::SeerPlaceView));
    EXPECT_FALSE(seer.getModel().isChanging());
}

TEST_F(SeerPlace, AnOfferOfAnUnknownHeroCanBeAnswered) {
    game.server().ignore<CS_HERO_CHANGE>();
    // The reply below names tid 99, which has no row in hero_data, so the error is announced
    // before it is raised.
    game.expectError("hero_data has no config:99");
    open(SeerPlaceTab::Transform);
    tap("sc_item", 0);
    tap("btn_exchange");
    game.push(SC_HERO_CHANGE{99});
    EXPECT_TRUE(game.shows("???"));
    EXPECT_TRUE(game.isVisible("btn_saveChange"));
    tap("btn_cancelChange");
    EXPECT_EQ(game.sent<CS_HERO_CHANGE_HANDLY>().size(), 1u);
}

TEST_F(SeerPlace, AHeroWithoutAPriceCannotBeConverted) {
    open(SeerPlaceTab::Transform);
    tap("sc_item", cellOf(HeroId{"127"}, {CAMP::GOD, CAMP::DEVIL}));
    tap("btn_exchange");
    EXPECT_TRUE(toasts("cannot be converted"));
    EXPECT_TRUE(game.sent<CS_HERO_CHANGE>().empty());
}
