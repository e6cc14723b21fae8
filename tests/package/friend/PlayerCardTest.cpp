#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/beauty/BeautyScreens.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatEvents.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendProtocol.h"
#include "package/friend/FriendScreens.h"
#include "package/global/KingData.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "platform/qx/RichLabel.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using testing::AllOf, testing::HasSubstr;

namespace {

struct PlayerCards : testing::Test {
    void ask(const char* id, Player_Source source = Player_Source::General, CardFunType funType = CardFunType::General,
             const ChatCardOrigin& chat = {}) {
        controller.reqPlayerInfo(PlayerId(id), source, funType, chat);
        game.settle();
    }
    // Fills in the id and source, so a test names just the fields it is about. No request goes out
    // first: the card opens from the push alone.
    void show(SC_GET_PLAYER_INFO card) {
        card.id = PlayerId("5");
        card.source = Player_Source::General;
        game.push(card);
        game.settle();
    }

    TestGame game;
    FriendController& controller = FriendController::get();
};

}  // namespace

TEST_F(PlayerCards, TheSourceChoosesTheCard) {
    ask("7015", Player_Source::Knockout);
    EXPECT_TRUE(game.isOpen(UI::SamplePlayerInfoView));
    ask("7016", Player_Source::Ladder, CardFunType::Ladder);
    EXPECT_TRUE(game.isOpen(UI::LadderPlayerInfoView));
    EXPECT_EQ(game.lastSent<CS_GET_PLAYER_INFO>(), R"({"playerId":"7016","source":2,"funType":2})");

    // Forgets the requests above; otherwise the check for an empty list could not show that asking
    // for one's own id sends nothing.
    game.clearSent();
    controller.reqPlayerInfo(KingData::get().getPlayerId());
    EXPECT_TRUE(game.shows("That is you."));
    EXPECT_TRUE(game.sent<CS_GET_PLAYER_INFO>().empty());
}

TEST_F(PlayerCards, WhatTheChatSaysHoldsForItsOwnCardOnly) {
    ask("7001", Player_Source::General, CardFunType::Province, {.isFromProvince = true});
    EXPECT_FALSE(game.isVisible("btn_room"));
    EXPECT_FALSE(game.find("btn_chat")->isEnabled());
    // With the battle request left unanswered, no fight takes over the screen and the next card
    // can be asked for.
    game.server().ignore<CS_BATTLE>();
    game.tap("btn_battle");
    EXPECT_EQ(game.sent<CS_BATTLE>().back().battleType, BATTLE_TYPE::CompareProvince);

    // The same player again, now with a default origin: what the province chat switched off must
    // be back, and the battle type must no longer be CompareProvince.
    ask("7001");
    EXPECT_TRUE(game.isVisible("btn_room"));
    EXPECT_TRUE(game.find("btn_chat")->isEnabled());
    game.tap("btn_battle");
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":14,"id":0,"target":"7001","skipType":0})");

    EXPECT_FALSE(game.isVisible("img_callSomeone"));
    ask("7001", Player_Source::General, CardFunType::General, {.isShowCallBtn = true});
    const Heard called(Event::CALL_SOMEONE);
    tapAndSettle(game, "img_callSomeone");
    EXPECT_EQ(called.last(), PlayerId("7001"));
    EXPECT_FALSE(game.isOpen(UI::SamplePlayerInfoView));
}

TEST_F(PlayerCards, WhatAPlayerLacksIsSaidOrLeftOut) {
    show({.level = 199, .vip = -1});
    EXPECT_EQ(game.text("lab_guild"), "None");
    EXPECT_FALSE(game.isVisible("wt_dragon") || game.isVisible("img_vip") || game.isVisible("img_vipBg"));
    EXPECT_FALSE(game.isVisible("img_beauty"));
    EXPECT_EQ(game.findAll("img_lock").size(), 4u);
    const std::string firstDan = game.text("lab_dan");

    // Level 200 with stage 1 must read the same as level 199. Two of the four slots are listed,
    // and the one holding 0 still counts as open, so the locks fall from four to two.
    show({.level = 200, .stage = 1, .vip = 14, .guild_name = "Red Cliff", .dragon_slot_list = {{2, 0}, {3, 1001, 2}}});
    EXPECT_EQ(game.text("lab_dan"), firstDan);
    EXPECT_EQ(game.text("lab_guild"), "Red Cliff");
    EXPECT_TRUE(game.isVisible("wt_dragon") && game.isVisible("img_vip"));
    EXPECT_EQ(game.findAll("img_lock").size(), 2u);
}

TEST_F(PlayerCards, TheCardLeadsToHeroesTheBeautyAndTheProfile) {
    ask("7002");
    game.tap(game.findAll("wt_hero").at(1));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::HeroInfoView));
    // The hero view is closed by hand to get back to the card. Tapping btn_room further down
    // closes the card itself.
    Game().UI.closeUI(UI::HeroInfoView);
    ASSERT_TRUE(game.isVisible("img_beauty"));
    tapAndSettle(game, "img_beauty");
    EXPECT_THAT(game.lastSent<CS_GET_BEAUTY_INFO>(), HasSubstr(R"("source":1,"funType":1)"));
    Game().UI.closeUI(UI::BeautyLookOtherView);
    tapAndSettle(game, "btn_room");
    EXPECT_TRUE(game.isOpen(UI::OtherKingInfoView));
    EXPECT_FALSE(game.isOpen(UI::SamplePlayerInfoView));
}

TEST_F(PlayerCards, ADuelIsSharedWithTheWorldAndSeenAgainFromThere) {
    ask("7021");
    tapAndSettle(game, "btn_battle");
    // Asked anew on each call, so it serves first as the condition to wait for and later as proof
    // that no result is shown.
    const auto hasEnded = [&] { return game.isOpen(UI::BattleCompareResultView); };
    ASSERT_TRUE(game.advanceUntil(hasEnded, 200));
    game.settle();
    EXPECT_EQ(game.text("lab_worldshare"), "Tell the World");
    tapAndSettle(game, "btn_worldShare");
    EXPECT_FALSE(hasEnded());
    EXPECT_TRUE(game.sent<CS_BATTLE_AWARD>().empty()) << "a duel wins nothing";

    ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::world);
    game.settle();
    // The last own message is the one just shared. Its link is tapped by screen position, so it
    // has to be scrolled into view, and two frames pass, before the rectangle is read.
    const auto link = game.findAll("wt_own").back()->find<RichLabel>("rlab_text");
    link->scrollIntoView();
    game.frames(2);
    game.tapAt(link->getElementScreenRect(0).center());
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::BattleScene); }, 200));
    EXPECT_FALSE(hasEnded()) << "a replay has no result";
}

TEST_F(PlayerCards, TheResultOfADuelLeadsToItsStatisticsAndItsReplay) {
    ask("7021");
    tapAndSettle(game, "btn_battle");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleCompareResultView); }, 200));
    game.settle();
    tapAndSettle(game, "btn_harm");
    ASSERT_TRUE(game.isOpen(UI::BattleHarmView));
    Game().UI.closeUI(UI::BattleHarmView);
    tapAndSettle(game, "btn_vedio");
    EXPECT_FALSE(game.isOpen(UI::BattleCompareResultView));
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

TEST(PlayerReports, NameTheirReasonsAndTellTheAnswer) {
    TestGame game({.settings = R"({"platform": "android"})"});
    const auto open = [&] {
        FriendController::get().openAccusationView({"Old <br/> Tiger", PlayerId("7005")});
        game.settle();
    };
    open();
    EXPECT_TRUE(game.shows("Old <br/> Tiger"));
    EXPECT_FALSE(game.find("btn_accusation")->isEnabled());
    // Tapping wt_item_2 twice selects and deselects it, which leaves 3 and 1. The report lists
    // them in ascending order whatever the order of the taps: "1;3;", with each semicolon encoded
    // as %3B.
    for (const auto reason : {"wt_item_3", "wt_item_1", "wt_item_2", "wt_item_2"}) game.tap(reason);
    EXPECT_TRUE(game.find("btn_accusation")->isEnabled());
    tapAndSettle(game, "btn_accusation");
    EXPECT_FALSE(game.isOpen(UI::AccusationView));
    EXPECT_TRUE(game.shows("Thank you"));
    EXPECT_THAT(game.server().webRequests.back().field("data"),
                AllOf(HasSubstr("target_player_id=7005"), HasSubstr("report_type=1%3B3%3B")));

    // From here on the web server refuses with code 400, which the player reads as a repeated
    // report.
    game.server().amendWebResponse = [](const auto&, standin::WebResponse& response) {
        response.body = R"({"status": 0, "errorcode": 400, "message": "no"})";
    };
    open();
    game.tap("wt_item_5");
    tapAndSettle(game, "btn_accusation");
    EXPECT_TRUE(game.shows("reported this player already"));
}
