/*
 * Checks what a press on a recruiting pool leads to: a request, a screen that offers more of what
 * is missing, or a message. The tests set the player's stock and free draws through messages, call
 * the controller or tap the buttons, and read back the CS_RECRUIT_HERO that was sent. The server
 * double leaves that request unanswered here, so a draw stays under way until the state is set to
 * true again or the screen closes.
 */
#include "package/global/GameData.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/model/HeroModel.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/props/PropsScreens.h"
#include "package/recruit/RecruitFixture.h"

using namespace RecruitDefine;

namespace {

class RecruitRequests : public RecruitFixture {
protected:
    // Without an answer no result screen opens, so the request can be looked at by itself.
    RecruitRequests() { game.server().ignore<CS_RECRUIT_HERO>(); }

    /// The request of a press, as "pool,kind"; or what it led to instead.
    std::string press(RecruitType pool, RecruitExtract kind, bool again = false) {
        // The last press was never answered; without the state set to true it would hold this one
        // back, and without clearing, its request would be read again.
        game.clearSent();
        recruit.getModel().setRecruitState(true);
        recruit.reqRecruitHero(pool, kind, again);
        game.settle();
        const auto sent = game.sent<CS_RECRUIT_HERO>();
        if (!sent.empty()) return fmt::format("{},{}", int{sent.front().pool}, int{sent.front().kind});
        // The screen is closed before its name is returned, otherwise the next case would find it
        // still open and report it.
        for (const UIName screen : {UIName(UI::ProItemSourceView), UIName{"TipsMessageView"}})
            if (game.isOpen(screen)) return Game().UI.closeUI(screen), std::string(screen.name);
        // Neither a request nor one of the two screens: a score that is too low ends here, as it
        // shows just a message.
        return "";
    }
};

// The second number is 1 for a single draw, 2 for ten and 3 for a free one. A free draw serves a
// single press with again unset: in the normal pool with 5 orders that gives "1,3", and the same
// press with again set gives "1,1". When advanced orders are short, a single repeat leads to the
// sources, the other presses to the question.
TEST_F(RecruitRequests, APressUsesAFreeDrawThenOrdersThenLeadsToMore) {
    constexpr auto One = RECRUIT_EXTRACT_ONE, Ten = RECRUIT_EXTRACT_TEN;
    const struct {
        RecruitType pool;
        RecruitExtract kind;
        bool again, isFree;
        Amount held;
        std::string result;
    } cases[]{
        {RECRUIT_TYPE_NORMAL, One, false, true, 5, "1,3"},
        {RECRUIT_TYPE_NORMAL, One, true, true, 5, "1,1"},
        {RECRUIT_TYPE_NORMAL, One, true, true, 0, "ProItemSourceView"},
        {RECRUIT_TYPE_NORMAL, Ten, false, true, 10, "1,2"},
        {RECRUIT_TYPE_NORMAL, Ten, false, true, 9, "ProItemSourceView"},
        {RECRUIT_TYPE_ADVANCE, One, false, true, 0, "3,3"},
        {RECRUIT_TYPE_ADVANCE, One, false, false, 1, "3,1"},
        {RECRUIT_TYPE_ADVANCE, One, false, false, 0, "TipsMessageView"},
        {RECRUIT_TYPE_ADVANCE, One, true, true, 0, "ProItemSourceView"},
        {RECRUIT_TYPE_ADVANCE, Ten, false, true, 10, "3,2"},
        {RECRUIT_TYPE_ADVANCE, Ten, true, false, 0, "TipsMessageView"},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(fmt::format("{},{} with {} orders", int{each.pool}, int{each.kind}, each.held));
        setFree(each.isFree, each.isFree);
        // A case with 0 orders is followed by others that look the same stack up by template, so a
        // stack has to stay in the bag at 0.
        hold(each.pool == RECRUIT_TYPE_NORMAL ? Normal_Id : Advanced_Id, each.held);
        EXPECT_EQ(press(each.pool, each.kind, each.again), each.result);
    }
}

TEST_F(RecruitRequests, PointsAndScorePayForTheirOwnPools) {
    // Ten draws cost 100 points: 99 still pay for one draw but send a press for ten to the
    // sources.
    setPlayer(game, AttributeDefine::KING_FRIEND_POINT, 99);
    EXPECT_EQ(press(RECRUIT_TYPE_FRIEND, RECRUIT_EXTRACT_ONE), "2,1");
    EXPECT_EQ(press(RECRUIT_TYPE_FRIEND, RECRUIT_EXTRACT_TEN), "ProItemSourceView");
    setPlayer(game, AttributeDefine::KING_FRIEND_POINT, 100);
    EXPECT_EQ(press(RECRUIT_TYPE_FRIEND, RECRUIT_EXTRACT_TEN), "2,2");

    // The score pool sends kind 1 although ten were asked for, and it needs the full 1000.
    setPlayer(game, AttributeDefine::KING_RECRUIT_INTEGRAL, 1000);
    EXPECT_EQ(press(RECRUIT_TYPE_SCORE, RECRUIT_EXTRACT_TEN), "4,1");
    setPlayer(game, AttributeDefine::KING_RECRUIT_INTEGRAL, 999);
    EXPECT_EQ(press(RECRUIT_TYPE_SCORE, RECRUIT_EXTRACT_TEN), "");
    EXPECT_TRUE(game.shows("Your score is too low"));
}

TEST_F(RecruitRequests, DiamondsStandInForMissingOrders) {
    setFree(false, false);
    // Seven of the ten orders are there, so 750 diamonds pay for the missing three, 250 for each.
    hold(Advanced_Id, 7);
    // The question appears with 749 diamonds too; the amount is compared after it is confirmed.
    // The state is not set between the two calls, so the refused one must not count as a draw
    // under way.
    const auto askedWith = [this](Amount diamonds) {
        setPlayer(game, AttributeDefine::KING_DIAMOND, diamonds);
        game.clearSent();
        recruit.reqRecruitHero(RECRUIT_TYPE_ADVANCE, RECRUIT_EXTRACT_TEN);
        EXPECT_TRUE(game.shows("Pay 750 diamonds"));
        confirm(game);
        return game.sent<CS_RECRUIT_HERO>().size();
    };
    EXPECT_EQ(askedWith(749), 0);
    EXPECT_TRUE(game.shows("Not enough diamonds"));
    EXPECT_EQ(askedWith(750), 1);
}

TEST_F(RecruitRequests, AFullRosterLeadsToTheHeroes) {
    recruit.openRecruitView();
    game.settle();
    // Leaves room for nine more heroes, so a single draw fits and ten do not.
    game.push(SC_UPDATE_MAX_POS{HeroController::get().getModel().getHeroCount() + 9});
    hold(Normal_Id, 20);
    setFree(false, false);
    EXPECT_EQ(press(RECRUIT_TYPE_NORMAL, RECRUIT_EXTRACT_ONE), "1,1");
    // The single draw before is still unanswered. Unless the state is set to true, the press for
    // ten would be refused for that reason and the full roster would not be reached.
    recruit.getModel().setRecruitState(true);
    game.clearSent();
    recruit.reqRecruitHero(RECRUIT_TYPE_NORMAL, RECRUIT_EXTRACT_TEN);
    confirm(game);
    EXPECT_TRUE(game.sent<CS_RECRUIT_HERO>().empty());
    EXPECT_FALSE(game.isOpen(UI::RecruitView));
    EXPECT_TRUE(game.isOpen(UI::HeroBagView));
}

TEST_F(RecruitRequests, OneDrawAtATimeUntilTheScreenCloses) {
    recruit.openRecruitView();
    game.settle();
    const auto one = game.find("img1.btn_one"), ten = game.find("img1.btn_ten");
    game.tap(one);
    game.tap(one);  // within the same second, so nobody is told
    EXPECT_FALSE(game.shows("Still recruiting"));
    // Ten minutes do not end an unanswered draw, and the other button is held back by it too. By
    // now a refused tap is told again.
    game.advance(600);
    game.tap(ten);
    EXPECT_TRUE(game.shows("Still recruiting"));
    EXPECT_EQ(game.sent<CS_RECRUIT_HERO>().size(), 1);

    // Closing the screen gives up the draw that is under way, so the next tap sends the second
    // request.
    game.tap("btn_close");
    recruit.openRecruitView();
    game.settle();
    game.tap("img1.btn_ten");
    EXPECT_EQ(game.sent<CS_RECRUIT_HERO>().size(), 2);
}

TEST_F(RecruitRequests, AdvancedRecruitingWaitsForItsStage) {
    recruit.openRecruitView();
    game.settle();
    OnHookModel& stages = OnHookController::get().getModel();
    // The progress is set straight in the model while the screen is open; the button has to go by
    // the new value at the next tap.
    stages.parseOnHookInfo(10020);
    game.tap("img3.btn_one");
    EXPECT_TRUE(game.shows("Clear Zhuo County first"));
    stages.parseOnHookInfo(10030);
    game.tap("img3.btn_one");
    EXPECT_EQ(game.sent<CS_RECRUIT_HERO>().size(), 1) << "the refused tap does not count against the next";
}

TEST_F(RecruitRequests, OnlyTheServerMakesADrawFree) {
    const Timestamp now = GameData::get().getServerTime();
    // Each time says when the wait of a pool ends; 0 stands for a draw that is free now.
    const auto waits = [this](Timestamp normal, Timestamp advanced) {
        game.push(SC_RECRUIT_INFO{{{RECRUIT_TYPE_NORMAL, normal}, {RECRUIT_TYPE_ADVANCE, advanced}}});
    };
    const auto reads = [this](std::string_view pool) { return game.text(fmt::format("{}.lab_wait", pool)); };
    recruit.openRecruitView();
    game.settle();
    EXPECT_FALSE(game.isVisible("img1.wt_wait"));

    // 3605 seconds read as 01:00:05 or slightly less, so just the start of the text is compared.
    // The other wait ended five seconds ago and stops at 00:00:00, yet its draw is not free until
    // the server sends 0.
    waits(now + 3605, now - 5);
    EXPECT_THAT(reads("img1"), testing::StartsWith("01:00:0"));
    EXPECT_EQ(reads("img3"), "00:00:00");
    EXPECT_FALSE(recruit.getModel().getShowRed());
    game.advance(10);
    // Ten seconds later about 3595 are left, which is 00:59:55 or slightly less.
    EXPECT_THAT(reads("img1"), testing::StartsWith("00:59:5"));

    // Names one pool, and the other one keeps its wait.
    game.push(SC_RECRUIT_INFO{{{RECRUIT_TYPE_ADVANCE, 0}}});
    EXPECT_FALSE(game.isVisible("img3.wt_wait"));
    EXPECT_TRUE(game.isVisible("img1.wt_wait"));
    EXPECT_TRUE(recruit.getModel().getShowRed());

    // The free draw is forgotten with the connection, so the red mark goes although no message
    // took it away.
    static_cast<BaseController&>(recruit).disconnect();
    EXPECT_FALSE(recruit.getModel().getShowRed());
}

}  // namespace
