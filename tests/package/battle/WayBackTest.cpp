/*
 * Checks that the button on a battle's result brings the player to the screen that battle belongs
 * to, in front of the bag and the friends. The first test opens results directly, most with data
 * from resultOf() or wonMatch(); the second reaches them through leaveMatch(), which starts
 * recorded fights and walks out of the first. isInFront() judges the outcome in both. The last
 * test is the counterexample: after a promotion the same button closes the result and the bag
 * stays open.
 */
#include "package/arena/ArenaScreens.h"
#include "package/bag/BagScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendScreens.h"
#include "package/global/PlayerProtocol.h"
#include "package/guide/GuideController.h"
#include "package/hero/vein/HeroVeinScreens.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/link/LinkController.h"
#include "package/link/LinkDefine.h"
#include "package/mergeserver/MergeServerScreens.h"
#include "package/onhook/OnHookScreens.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/Steps.h"

namespace {

// Three above the server's own id, so the two cannot coincide.
constexpr int kPartner = standin::kServerId + 3;

// Only the battle type varies between callers. The partner's id goes along with every type, which
// lets one helper serve the merged-server result too.
BattleResult resultOf(BATTLE_TYPE type) {
    return {BattleController::get().getModel().parseBattleServerData(
                {.battleId = BattleId("7"), .result = 1, .battleType = type}),
            {},
            {{static_cast<int>(RESULT_ATTR_KEY::MergeServerId), kPartner}}};
}

// The middle number matters to the promotion test, which raises it from 1590 to 1605. Left at
// 1590, the fair duel's button leads to the duel's own view.
Ref<VideoVsRecord> wonMatch() {
    const auto match = make<VideoVsRecord>();
    match->win_side = 1;
    match->data_list = {1580, 1590, 600};
    return match;
}

/// Of the bag and the friends.
bool isInFront(UIName place) {
    // A closed screen counts as 0. With the bag at 5 and the friends closed, the place needs more
    // than 5; with all three closed, 0 > 0 fails, so a place that never opened cannot pass.
    const auto orderOf = [](UIName screen) {
        const Ref<BaseView> view = Game().UI.getOpenUI(screen);
        return view ? view->getOrder() : 0;
    };
    return orderOf(place) > std::max(orderOf(UI::BagView), orderOf(UI::FriendView));
}

TEST(WayBack, LeadsFromEachResultInFrontOfWhatHidesItsPlace) {
    struct Way {
        const char* name;
        // A plain function pointer is enough because none of the openers captures anything, and it
        // lets the whole table be constexpr.
        void (*open)();
        std::string_view button;
        UIName place;
    };
    using enum BATTLE_TYPE;
    constexpr Way ways[] = {
        {"arena", [] { Game().UI.openUI(UI::BattleArenaSuccView, resultOf(PVP)); }, "btn_back_arena", UI::ArenaView},
        {"lost duel of the ladder", [] { Game().UI.openUI(UI::BattleArenaFailView, resultOf(Tianti)); },
         "btn_back_arena", UI::SkyladderView},
        {"king's league", [] { Game().UI.openUI(UI::BattleArenaSuccView, resultOf(KingUncommonStep)); },
         "btn_back_arena", UI::UncommonStepView},
        {"match of the contest", [] { BattleController::get().openLshyBattleResultView(wonMatch()); }, "btn_back_arena",
         UI::ActivityBeautyBattleLSHYView},
        {"area of the contest", [] { Game().UI.openUI(UI::BattleLshySuccPveView, resultOf(YunyingBeautyBattle)); },
         "btn_back_arena", UI::ActivityBeautyBattleLSHYView},
        {"boss", [] { Game().UI.openUI(UI::BattleWorldbossSuccView, resultOf(CrossBoss)); }, "btn_back_arena",
         UI::CrossBossView},
        {"merged server", [] { Game().UI.openUI(UI::BattleMergeServerSuccView, resultOf(MergeServer)); }, "btn_back",
         UI::MergeServerStageView},
        {"fair duel", [] { EquityPVPController::get().openEquityPvpBattleResult(wonMatch()); }, "btn_back",
         UI::EquityPvpView},
        {"quick fight", [] { Game().UI.openUI(UI::OnHookFightResultView); }, "btn_goToBreak", UI::DragonBossListView},
    };
    for (const Way& way : ways) {
        SCOPED_TRACE(way.name);
        // A way gets a game of its own, but its two rounds share it. In the second round the place
        // is still open from the first and gets covered by the bag and the friends again, so
        // merely being open does not satisfy the check.
        TestGame game({.season = Season::Contests});
        for (const char* time : {"at first", "while it is open"}) {
            SCOPED_TRACE(time);
            LinkController::get().openView(LinkId::Bag);
            FriendController::get().openFriendView();
            // The level-up arrives before the result opens, so it is already waiting when the
            // button is tapped.
            game.push(SC_PLAYER_UPGRADE{.oldLev = 9, .newLev = 10});
            way.open();
            game.settle();
            tapAndSettle(game, way.button);
            EXPECT_TRUE(isInFront(way.place));
            // Comparing the whole list proves two things at once: the result has left it, and
            // going to the place did not drop the level-up.
            EXPECT_TRUE(GuideController::get().getReading() == std::vector<UIName>{UI::KingLevupRewardView})
                << "the level-up has yet to be read, and the result has been";
            // Otherwise the first round's reward would still be there when the second round pushes
            // its own.
            Game().UI.closeUI(UI::KingLevupRewardView);
            game.settle();
        }
    }
}

/// Opens the contest, begins a match of it, and leaves its first fight.
void leaveMatch(TestGame& game, BattleListType kind, bool byLink) {
    const bool isDuel = kind == BattleListType::EquityPvp;
    LinkController::get().openView(isDuel ? LinkId::EquityPvp : LinkId::BeautyBattle);
    game.settle();
    Game().UI.closeAllDialogOpenUI2();
    const Ref<VideoVsRecord> match = wonMatch();
    // Two fights, so that leaving the first one still leaves another unplayed.
    match->video_id_list = {BattleId("31"), BattleId("32")};
    // The server must hold both recordings before the match is requested below.
    for (const BattleId& id : match->video_id_list)
        standin::recordBattle(game.server().session(), id,
                              {.battleType = isDuel ? BATTLE_TYPE::EquityPvp : BATTLE_TYPE::YunyingBeautyBattle2},
                              std::nullopt);
    BattleController::get().reqBattleVideoList(match, kind);
    // A failed assertion here returns from this helper only; the calling test goes on to its own
    // check for the result.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }));
    byLink ? LinkController::get().openView(LinkId::Bag) : game.tap("btn_city");
    game.settle();
    // The link's target has to open although the result of the match comes up as well. On the way
    // to the city no bag is expected.
    EXPECT_EQ(game.isOpen(UI::BagView), byLink);
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
}

TEST(WayBack, IsOpenToWhoeverLeavesAMatch) {
    struct Contest {
        BattleListType kind;
        UIName place, result;
        // The fair duel is closed by btn_sure after a link but by btn_back from the city. The
        // other contest uses btn_back_arena both ways.
        std::string_view afterLink, fromCity;
    };
    for (const Contest& contest :
         {Contest{BattleListType::EquityPvp, UI::EquityPvpView, UI::EquityPvpBattleResult, "btn_sure", "btn_back"},
          Contest{BattleListType::Lshy, UI::ActivityBeautyBattleLSHYView, UI::BattleLshySuccView, "btn_back_arena",
                  "btn_back_arena"}}) {
        for (const bool byLink : {true, false}) {
            SCOPED_TRACE(fmt::format("{}, {}", contest.result.name, byLink ? "by a link" : "to the city"));
            TestGame game({.season = Season::Contests});
            leaveMatch(game, contest.kind, byLink);
            ASSERT_TRUE(game.isOpen(contest.result));
            tapAndSettle(game, byLink ? contest.afterLink : contest.fromCity);
            EXPECT_FALSE(game.isOpen(contest.result));
            EXPECT_TRUE(isInFront(contest.place));
        }
    }
}

TEST(WayBack, IsNotTakenByTheOkAfterAPromotion) {
    TestGame game({.season = Season::Contests});
    // The contest lies beneath and the bag above it, so the way back would have somewhere to go if
    // the button took it.
    EquityPVPController::get().openEquityPvpView();
    LinkController::get().openView(LinkId::Bag);
    const Ref<VideoVsRecord> match = wonMatch();
    // Only the middle number differs from wonMatch(): 1605 instead of 1590 makes this result a
    // promotion.
    match->data_list = {1580, 1605, 600};
    EquityPVPController::get().openEquityPvpBattleResult(match);
    game.settle();
    tapAndSettle(game, "btn_back");
    EXPECT_FALSE(game.isOpen(UI::EquityPvpBattleResult));
    EXPECT_TRUE(game.isOpen(UI::BagView));
}

}  // namespace
