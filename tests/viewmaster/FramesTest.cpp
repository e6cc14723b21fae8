/*
 * Opens the sample screens on the dialog, tab and full-screen frames and checks measures, tab
 * choice, badges, cleanup and layout on other screen sizes. Each test gets its own TestGame,
 * steers the samples through the flags in SampleState and reads the outcome from widgets found by
 * name. A changed flag shows only once the frame asks again, so the tests change it before an
 * opening, a refresh or a red-dot event.
 */
#include <gmock/gmock.h>

#include "core/timer/TimerManager.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/FullScreenViewMaster.h"
#include "package/viewmaster/ViewMasterEvents.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/Scheduler.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"
#include "support/TestGame.h"
#include "viewmaster/SampleScreens.h"

namespace {

using testing::ElementsAre;

class Frames : public testing::Test {
protected:
    explicit Frames(Size screen = kPhone)
        : game({.boot = Boot::Loaded, .screen = screen, .registerMore = registerSampleScreens}) {}

    Ref<DialogTabFrame> openTabs(const TabArgs<SampleGoalArgs>& args = {}) {
        const Ref<BaseView> view = Game().UI.openUI(UI::SampleTabDialog, args);
        game.settle();
        return view.as<DialogTabFrame>();
    }

    // Positions count from 1 and list items from 0, so cell(1) is item 0. A position past the last
    // tab gives null, which ends the loop in marked().
    Ref<Widget> cell(int position) const { return game.find<List>("pgv_tab")->getItem(position - 1); }

    /// The positions of the tabs that show a badge of that name.
    std::vector<int> marked(std::string_view badge = "setRedDocVisible") const {
        std::vector<int> positions;
        // A position is added once for each matching visible widget, so a tab with two such badges
        // would be listed twice.
        for (int position = 1; cell(position); ++position)
            for (const Ref<Widget>& widget : cell(position)->collectTree())
                if (widget->getName() == badge && widget->isVisibleInTree()) positions.push_back(position);
        return positions;
    }

    // Members are set up in the order of their declaration, so the game exists before the state is
    // fetched.
    TestGame game;
    SampleState& state = SampleState::get();
};

class FramesOnTablet : public Frames {
protected:
    FramesOnTablet() : Frames(kTablet) {}
};

class FramesBelowANotch : public Frames {
protected:
    FramesBelowANotch() : Frames(kTallPhone) {}
};

TEST_F(Frames, DialogTakesItsMeasuresFromItsGettersAndCloses) {
    Game().UI.openUI(UI::SampleDialog);
    game.settle();
    EXPECT_EQ(game.text("dialog_lab_title"), "Orders");
    // 600 is what the sample's getHeight() returns, and the background is 30 taller. The tab
    // dialog below returns 828 and has a background 90 taller, 918.
    EXPECT_EQ(game.find("wt_form")->getHeight(), 600);
    EXPECT_EQ(game.find("dialog_img_bg2")->getHeight(), 630);
    EXPECT_GT(game.find("pgv_goals")->getScreenRect().y, game.find("wt_form")->getScreenRect().y);
    game.tap("dialog_btn_close");
    EXPECT_FALSE(game.isOpen(UI::SampleDialog));
}

TEST_F(Frames, TabDialogShowsOnePageAtATimeAndOnlyTheFirstSlidesIn) {
    // The Feats tab has no key of its own, so its page name serves as the key.
    Game().UI.openUI(UI::SampleTabDialog, {.data = {.chapter = 7}, .tabIndex = UI::SampleFeatsPage});
    const auto pageActions = [](UIName page) {
        return Game().UI.getOpenUI(page)->getRoot()->getNumberOfRunningActions();
    };
    // This has to be read before settle(), while the actions of the opening still run.
    EXPECT_GT(pageActions(UI::SampleFeatsPage), 0);
    EXPECT_FALSE(game.isOpen(UI::SampleDailyPage));
    game.settle();
    EXPECT_EQ(game.text("dialog_lab_title"), "Feats");
    EXPECT_EQ(game.find("dialog_img_bg2")->getHeight(), 918);
    EXPECT_EQ(game.find("wt_page")->getScreenRect(), game.find("wt_content")->getScreenRect());
    // Half of the 190 that getTabItemWidth() returns, so the name is centred in its tab.
    EXPECT_EQ(cell(1)->find("btn_down.lab_btnName")->getBoundingBox().center().x, 95);

    game.tapText("Weekly");
    EXPECT_FALSE(game.isOpen(UI::SampleFeatsPage));
    EXPECT_EQ(pageActions(UI::SampleWeeklyPage), 0);
    EXPECT_EQ(game.text("dialog_lab_title"), "Weekly");
    // The Weekly page opens long after the dialog but still gets the data the dialog was opened
    // with.
    EXPECT_EQ(game.text("lab_heading"), "Chapter 7");
    // State 0 marks the chosen tab and state 1 another one.
    EXPECT_EQ(cell(2).as<StateContainer>()->getState(), 0);
    EXPECT_EQ(cell(3).as<StateContainer>()->getState(), 1);

    game.tap("dialog_btn_close");
    EXPECT_TRUE(Game().UI.getOpenViews().empty());
    EXPECT_EQ(state.closeCallbacks, 1);
}

TEST_F(Frames, OpeningAShownTabDialogAgainTurnsToTheNewStartTab) {
    openTabs({.tabIndex = SampleTab::Weekly});
    // No start tab is given this time, so the dialog turns to its first tab, Daily, and hands it
    // the new chapter.
    openTabs({.data = {.chapter = 3}});
    EXPECT_FALSE(game.isOpen(UI::SampleWeeklyPage));
    EXPECT_EQ(game.text("dialog_lab_title"), "Daily");
    EXPECT_EQ(game.text("lab_heading"), "Chapter 3");
}

TEST_F(Frames, TabDialogOpensEmptyWithoutTabsOrWithAnUnknownKey) {
    state.hasTabs = false;
    EXPECT_EQ(openTabs()->getSelectPageIndex(), std::nullopt);
    state.hasTabs = true;
    EXPECT_EQ(openTabs({.tabIndex = 99})->getSelectPageIndex(), std::nullopt);
    // The one open view is the dialog itself, without a page.
    EXPECT_EQ(Game().UI.getOpenViews().size(), 1u);
    game.tapText("Daily");
    EXPECT_TRUE(game.isOpen(UI::SampleDailyPage));
}

TEST_F(Frames, ATabWhosePageDoesNotOpenIsStillChosenAndARefusedOneIsNot) {
    state.hasBrokenTab = state.refusesFeats = true;
    const auto dialog = openTabs();
    // The sample's choosePage() returns early for position 3, so the choice stays at 1.
    game.tapText("Feats");
    EXPECT_EQ(dialog->getSelectPageIndex(), 1);

    game.expectError("SampleUnregisteredPage");
    game.tapText("Broken");
    EXPECT_EQ(game.text("dialog_lab_title"), "Broken");
    EXPECT_EQ(dialog->getSelectPageIndex(), 4);
    game.tapText("Daily");
    // The dialog and the Daily page: the broken tab has left nothing behind.
    EXPECT_EQ(Game().UI.getOpenViews().size(), 2u);
}

TEST_F(Frames, RefreshingTheTabsKeepsTheChosenOneWhereverItMoves) {
    const auto dialog = openTabs({.tabIndex = UI::SampleFeatsPage});
    state.hasDailyTab = false;
    dialog->refreshTabList();
    // Without Daily, Feats moves from position 3 to 2, and the choice moves with it.
    EXPECT_EQ(dialog->getSelectPageIndex(), 2);
    EXPECT_TRUE(game.isOpen(UI::SampleFeatsPage));
}

TEST_F(Frames, RedDotsFollowTheEventByKeyOrAllAtOnce) {
    openTabs();
    EXPECT_THAT(marked(), ElementsAre(2));
    state.weeklyRed = false;
    state.featsRed = true;
    // No tab has the key 99, so neither changed flag shows yet. The next event names Feats alone,
    // which adds 3 and leaves the outdated badge on 2. The event without a key then refreshes
    // both.
    fireGlobalEvent(Event::UpdateDialogTabViewRed, {.tabIndex = 99});
    EXPECT_THAT(marked(), ElementsAre(2));
    fireGlobalEvent(Event::UpdateDialogTabViewRed, {.tabIndex = UI::SampleFeatsPage});
    EXPECT_THAT(marked(), ElementsAre(2, 3));
    fireGlobalEvent(Event::UpdateDialogTabViewRed);
    game.tapText("Feats");
    EXPECT_THAT(marked(), ElementsAre(3));
}

TEST_F(Frames, AThousandOpeningsOfATabDialogLeakNothing) {
    // There is no settle() between opening and closing, so the dialog is closed while it may still
    // be sliding in.
    const auto cycle = [this] {
        const auto dialog = Game().UI.openUI(UI::SampleTabDialog).as<DialogTabFrame>();
        dialog->choosePage(2);
        dialog->close();
        game.frames(1);
    };
    const auto census = [this] {
        game.settle();
        return std::tuple(LiveCounts::get().nodes(), LiveCounts::get().actions(), EventBus::get().getListenerCount(),
                          Scheduler::get().getEntryCount(), TimerManager::get().getTimerCount());
    };
    // One cycle runs before the first count, so that whatever is created once at the first opening
    // does not look like a leak.
    cycle();
    const auto before = census();
    for (int i = 0; i < 1000; ++i) cycle();
    EXPECT_EQ(census(), before);
}

TEST_F(Frames, ACachedBackdropAsksForItsPictureAtEveryOpening) {
    const Ref<BaseView> view = Game().UI.openUI(UI::SampleBackdrop);
    EXPECT_EQ(game.find("full_imgBg")->getPicture(), "jpg/bigbg_2.jpg");
    view->close();
    state.isNight = true;
    // The same view object comes back, so the new picture shows that getPanelBg() is asked at each
    // opening and not just at creation.
    EXPECT_EQ(Game().UI.openUI(UI::SampleBackdrop), view);
    EXPECT_EQ(game.find("full_imgBg")->getPicture(), "ui/common/bg_night.png");
}

TEST_F(Frames, FullScreenTabsMarkCountsAndFlagsDifferently) {
    Game().UI.openUI(UI::SampleFullScreenTabs);
    // The kind of callback picks the badge: Feats returns an int and shows the count badge even at
    // 0, while Weekly returns a bool and shows the plain one. Daily alone has an icon.
    EXPECT_THAT(marked(), ElementsAre(3));
    EXPECT_THAT(marked("redDocNotice"), ElementsAre(2));
    EXPECT_THAT(marked("img_tabIcon"), ElementsAre(1));
    state.weeklyRed = false;
    // Here the event names a tab by its position, not its key: 1 leaves the Weekly badge alone
    // although SampleTab::Weekly has the value 1, and 2 clears it.
    fireGlobalEvent(Event::UpdateFullScreenTabViewRed, {.tabIndex = 1});
    EXPECT_THAT(marked("redDocNotice"), ElementsAre(2));
    fireGlobalEvent(Event::UpdateFullScreenTabViewRed, {.tabIndex = 2});
    EXPECT_THAT(marked("redDocNotice"), ElementsAre());

    game.tapText("Weekly");
    // The Weekly tab brings a title picture of its own, which replaces the one from getTitle().
    EXPECT_EQ(game.find("fullScreen_img_titleDes")->getPicture(), "ui/common/bg_night.png");
    EXPECT_TRUE(game.isOpen(UI::SamplePanelPage));
    game.tap("fullScreen_btn_close");
    EXPECT_TRUE(Game().UI.getOpenViews().empty());
}

TEST_F(FramesOnTablet, FullScreenFramesKeepClearOfTheTallerBars) {
    const auto view = Game().UI.openUI(UI::SampleFullScreen).as<FullScreenViewMaster>();
    EXPECT_DOUBLE_EQ(game.find("fullScreen_img_titleName_pictxt")->getPositionY(), -95);
    EXPECT_DOUBLE_EQ(game.find("fullScreen_btn_close")->getPositionY(), -80);
    EXPECT_DOUBLE_EQ(game.find("fullScreen_img_bg")->getScreenSize().width, 960);
    const Rect content = game.find("fullScreen_wt_content")->getScreenRect();
    // Bars are 4/3 as tall as on a phone: the lower one grows from 128 to 170.67, the close
    // button's offset from 60 to 80 and the tab bar's from 130 to 173.33.
    EXPECT_NEAR(content.y, 170.67, 0.01);
    EXPECT_NEAR(content.top(), 1280 - 80 - 80, 0.01);
    view->setTitle("");
    EXPECT_FALSE(game.isVisible("fullScreen_img_closeBg"));
    view->close();

    Game().UI.openUI(UI::SampleFullScreenTabs);
    EXPECT_NEAR(game.find("fullScreen_wt_tabConcent")->getPositionY(), -173.33, 0.01);
    EXPECT_NEAR(game.find("wt_page")->getScreenRect().top(), game.find("fullScreen_wt_tabConcent")->getScreenRect().y,
                0.01);
}

TEST_F(FramesOnTablet, APageHasAPhonesHeightAndAllOfTheWidth) {
    Game().UI.openUI(UI::SampleBackdrop);
    const Ref<Widget> content = game.find("full_wt_content");
    // The height is 1092 in the page's own units, but on screen it spans 1200 - 170.67 = 1029.33,
    // so the page is scaled down to fit between the taller bars.
    EXPECT_NEAR(content->getHeight(), 1280 - 60 - 128, 0.01);
    const Rect area = content->getScreenRect();
    EXPECT_NEAR(area.x, 0, 0.01);
    EXPECT_NEAR(area.width, 960, 0.01);
    EXPECT_NEAR(area.y, 170.67, 0.01);
    EXPECT_NEAR(area.top(), 1280 - 80, 0.01);
}

TEST_F(FramesBelowANotch, FullScreenFramesFollowTheBars) {
    Game().UI.openUI(UI::SampleFullScreen);
    // The bars keep their phone sizes here and move inwards, by 48 at the top and by 20 at the
    // bottom.
    EXPECT_DOUBLE_EQ(game.find("fullScreen_btn_close")->getPositionY(), -60 - 48);
    const Rect content = game.find("fullScreen_wt_content")->getBoundingBox();
    EXPECT_DOUBLE_EQ(content.y, 128 + 20);
    Game().UI.openUI(UI::SampleFullScreenTabs);
    EXPECT_DOUBLE_EQ(game.find("fullScreen_wt_tabConcent")->getPositionY(), -130 - 48);
}

}  // namespace
