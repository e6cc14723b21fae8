/*
 * Covers the screen where the player changes head, frame, figure and title, with its scenarios
 * first and its tests after them. The tests tap through the tabs or push server lists, then
 * compare the requests sent, the OrnamentModel and the pictures on other screens. Heads, frames,
 * figures and titles share widget names such as wt_item and btn_change, so a tap only means
 * something for the tab that is open. Powers are compared before and after, since an active title
 * or frame strengthens the heroes.
 */
#include "base/Ranges.h"
#include "package/dup/temple/DupTempleScreens.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/OrnamentProtocol.h"
#include "package/ornament/OrnamentScreens.h"
#include "package/ornament/model/OrnamentModel.h"
#include "platform/qx/List.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::_;
using testing::ElementsAre;

namespace {

OrnamentController& ornament() {
    return OrnamentController::get();
}

/// The picture of the player's head, or of the frame around it, in that place.
std::string pictureOf(TestGame& game, std::string_view head, std::string_view part) {
    return std::string(game.find(fmt::format("{}.{}", head, part))->getPicture());
}

/// What a tap on each row says; nothing for a row that it chooses.
std::vector<std::string> toastsOfRows(TestGame& game) {
    std::vector<std::string> toasts;
    for (const Ref<Widget>& row : game.findAll("wt_item")) {
        game.tap(row);
        const auto texts = textsOf(game, "rlab_message");
        toasts.push_back(texts.empty() ? "" : texts.back());
        // Lets the message fade before the next tap. Otherwise a row that says nothing would
        // report the text of the row before it.
        game.advance(5);
    }
    return toasts;
}

// Sums all heroes, so a bonus shows whichever of them it reaches.
Amount powerOfHeroes() {
    return sumOf(HeroController::get().getModel().getHeroList(), &HeroVo::getFight);
}

}  // namespace

SCENARIO(OrnamentView) {
    ornament().openOrnamentView();
}
SCENARIO(PlayerChangeHeadView) {
    ornament().openOrnamentView();
}
SCENARIO(PlayerChangeNewHeadView) {
    ornament().openOrnamentView(OrnamentTab::NewHead);
}
SCENARIO(PlayerHeadFrameView) {
    ornament().openOrnamentView(OrnamentTab::HeadFrame);
}
SCENARIO(PlayerHeadFrameView, .variant = "tips") {
    ornament().openOrnamentView(OrnamentTab::HeadFrame);
    // The rows must be in place before one can be tapped by its name.
    game.settle();
    game.tapText("Victor's Ring");
}
SCENARIO(PlayerChangeChancesView) {
    ornament().openOrnamentView(OrnamentTab::Figure);
}
SCENARIO(PlayerChangeChancesView, .variant = "skin") {
    ornament().openOrnamentView(OrnamentTab::Figure);
    game.settle();
    game.tapText("Jade Sovereign");
}
SCENARIO(PlayerTitleView) {
    ornament().openOrnamentView(OrnamentTab::Title);
}
SCENARIO(PlayerHeadFrameTipsView) {
    // Opens the tips by themselves, without the ornament screen beneath.
    ornament().openPlayerHeadFrameTipsView(3);
}

TEST(Ornament, AChosenHeadFrameAndFigureShowAtOnce) {
    TestGame game;
    tapAndSettle(game, "wt_head");
    ASSERT_TRUE(game.isOpen(UI::KingInfoView));
    tapAndSettle(game, "wt_head");
    // The head chosen at the start is the one being worn, so the button only answers with a
    // message.
    tapAndSettle(game, "btn_change");
    EXPECT_TRUE(game.shows("You wear this head already"));
    // Rows count from 0, so index 3 is the fourth row, here head 4. Once worn it moves to the
    // front of the list.
    tapAndSettle(game, "wt_item", 3);
    tapAndSettle(game, "btn_change");
    EXPECT_EQ(game.lastSent<CS_CHANGE_HEAD>(), R"({"id":4})");
    EXPECT_EQ(ornament().getModel().getHeadList().front(), 4);

    game.tapText("Frames");
    game.settle();
    tapAndSettle(game, "wt_item", 1);
    // Choosing a frame opens its tips, which have to be tapped away before the button is used.
    tapAndSettle(game, "wt_tips");
    tapAndSettle(game, "btn_change");
    EXPECT_EQ(game.lastSent<CS_CHANGE_FRAME>(), R"({"id":2})");

    game.tapText("Figures");
    game.settle();
    game.tapText("Da Qiao");
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_state"), (std::vector<std::string>{"Not yet", "Done"}));
    tapAndSettle(game, "btn_change");
    EXPECT_TRUE(game.shows("Recruit Da Qiao first"));
    // The refusal comes from the client: nothing was sent for a figure whose hero is missing.
    EXPECT_TRUE(game.sent<CS_CHANGE_IMAGE>().empty());
    tapAndSettle(game, "wt_item", 1);
    tapAndSettle(game, "btn_change");
    EXPECT_EQ(KingData::get().getAvatar(), 2);
    // The figure in use goes to the front of the list.
    EXPECT_EQ(game.text(game.findAll("wt_item").front()), "In use\nGuan Yu");

    tapAndSettle(game, "dialog_btn_close");
    for (const UIName screen : {UIName(UI::KingInfoView), UIName(UI::MainUITopleftView)}) {
        EXPECT_EQ(pictureOf(game, "wt_head", "imgIcon"), "icons/item/120510.png");
        EXPECT_EQ(pictureOf(game, "wt_head", "img_headBorder"), "icons/headFrame/txt_cn_headcircle_1.png");
        // Closing the upper screen uncovers the main one, so the next round finds the head there.
        Game().UI.closeUI(screen);
    }
}

TEST(Ornament, TheTitlesThatWaitAreActivatedAndMakeAllHeroesStronger) {
    TestGame game;
    tapAndSettle(game, "wt_head");
    ASSERT_TRUE(hasRedDot(game.find("btn_title")));
    tapAndSettle(game, "btn_title");
    const Amount before = powerOfHeroes();
    // Two titles wait. After the first is activated the flag must still be set, and only the
    // second clears it.
    for (const int remaining : {1, 0}) {
        tapAndSettle(game, "wt_item", 1);
        tapAndSettle(game, "btn_active");
        EXPECT_EQ(ornament().getModel().getHasTitleCanActive(), remaining > 0);
    }
    EXPECT_GT(powerOfHeroes(), before);

    tapAndSettle(game, "btn_change");
    EXPECT_EQ(game.lastSent<CS_CHANGE_TITLE>(), R"({"id":6})");
    tapAndSettle(game, "dialog_btn_close");
    // The red dot on the screen below goes out without that screen being opened again.
    EXPECT_FALSE(hasRedDot(game.find("btn_title")));
    EXPECT_EQ(game.find("img_honor")->getPicture(), "icons/title/txt_cn_honor_6.png");
}

TEST(Ornament, ATitleLeadsToWhereItIsWonAndCountsDownToItsEnd) {
    TestGame game;
    ornament().openOrnamentView(OrnamentTab::Title);
    game.push(SC_TITLE_INFO{{{7, OrnamentState::Active, serverTime() + 3}}});
    // A full title list raises no event, as the merge test at the end shows, so this empty update
    // makes the open screen take it up.
    game.push(SC_UPDATE_TITLE_INFO{});
    EXPECT_EQ(textsOf(game, "lab_time").front(), "00m 03s");
    // Goes two seconds past the end: the countdown stops at zero and does not turn negative.
    game.advance(5);
    EXPECT_EQ(textsOf(game, "lab_time").front(), "00m 00s");

    constexpr int kSunLord = 10;
    // Brings the title into view first, so that the row at index 0 is the one wanted.
    game.find<List>("pgv1")->scrollToItem(kSunLord);
    tapAndSettle(game, "wt_item", 0);
    tapAndSettle(game, "btn_go");
    EXPECT_FALSE(game.isOpen(UI::OrnamentView));
    EXPECT_TRUE(game.isOpen(UI::StarRiverInfoView));
}

TEST(Ornament, ATapOnALockedHeadTellsHowToWinIt) {
    TestGame game;
    ornament().openOrnamentView();
    game.push(SC_UPDATE_HEAD_INFO{.lost = {2, 4, 6, 8, 11, 12}});
    // An empty string is a row that the tap chose without a message, and _ accepts any text where
    // the wording does not matter here.
    EXPECT_THAT(
        toastsOfRows(game),
        ElementsAre("", "", "", "Recruit Cao Cao first", "Recruit Zhuge Liang first", "Recruit Zhou Yu first",
                    "Recruit Diaochan first", "Recruit Lu Bu first", "Reach level 260 to win this head",
                    "Win the skin \"Golden Dragon\" first", _, "The event that gives this head is not on", _, _));
    game.tapText("New Heads");
    game.settle();
    EXPECT_FALSE(game.find("btn_change")->isEnabled());
    EXPECT_EQ(toastsOfRows(game).back(), "Recruit Ma Chao to win this head");
}

TEST(Ornament, AFrameIsWornOnceItIsActive) {
    TestGame game;
    ornament().openOrnamentView(OrnamentTab::HeadFrame);
    game.settle();
    // This frame is not listed at all, unlike the Lantern Ring below, which is listed but not won.
    EXPECT_FALSE(game.shows("Dragon Boat Ring"));
    const Amount before = powerOfHeroes();
    game.tapText("Guardian's Ring");
    EXPECT_TRUE(game.shows("15d"));
    tapAndSettle(game, "btn_active");
    EXPECT_GT(powerOfHeroes(), before);
    tapAndSettle(game, "btn_change");
    EXPECT_EQ(KingData::get().getHeadFrame(), 4);

    tapAndSettle(game, "wt_tips");
    game.tapText("Lantern Ring");
    tapAndSettle(game, "btn_active");
    EXPECT_TRUE(game.shows("You have not won the Lantern Ring yet"));
    // The one request belongs to the Guardian's Ring; the frame not yet won was refused before
    // sending.
    EXPECT_EQ(game.sent<CS_ACTIVE_FRAME>().size(), 1u);
}

TEST(Ornament, ListsAreMergedAsTheServerMeansThem) {
    TestGame game;
    OrnamentModel& model = ornament().getModel();
    // Head 1 is active although the message does not name it.
    game.push(SC_HEAD_INFO{{5}, {15}});
    EXPECT_TRUE(model.getHeadIsActive(1) && model.getHeadIsActive(5));
    EXPECT_TRUE(contains(model.getHeadList(), 15));
    // Head 5 stands in both lists and stays active, so being gained outweighs being lost. Head 1
    // is only in the lost list and goes.
    game.push(SC_UPDATE_HEAD_INFO{{5}, {5, 1}});
    EXPECT_TRUE(model.getHeadIsActive(5) && !model.getHeadIsActive(1));
    EXPECT_FALSE(contains(model.getHeadList(), 19)) << "its hero is not out yet";

    EventLog events(Event::UpdateTitle, Event::UpdateTitleCanActive);
    game.push(SC_TITLE_INFO{{{1, OrnamentState::Worn}}});
    // The full list is taken in silently, whereas an update raises both events.
    EXPECT_THAT(events.take(), ElementsAre());
    EXPECT_FALSE(model.getHasTitleCanActive());
    // Title 1 was held and disappears. Title 2 was not in the full list, and after the same state
    // it is there and can be activated.
    game.push(SC_UPDATE_TITLE_INFO{{{1, OrnamentState::Removed}, {2, OrnamentState::Removed}}});
    EXPECT_THAT(events.take(), ElementsAre("UpdateTitle", "UpdateTitleCanActive"));
    EXPECT_TRUE(!model.getTitleVoByID(1) && model.getTitleVoByID(2) && model.getHasTitleCanActive());
}
