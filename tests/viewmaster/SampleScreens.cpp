/*
 * Defines small screens on the dialog, tab and full-screen frames, a sheet of widgets, and a
 * scenario that opens each of the frames and the sheet. registerSampleScreens() makes them known
 * to the game, after which they can be opened by name. Most fill themselves through showGoals()
 * when they become active, and the tab frames ask getTabList() for their pages. SampleState is
 * shared with the tests: the screens read its flags whenever a frame calls them, and count
 * closings in it.
 */
#include "viewmaster/SampleScreens.h"

#include "core/mvc/ModuleDefine.h"
#include "core/utils/PathUtil.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/DialogViewMaster.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "package/viewmaster/FullScreenTabViewMaster.h"
#include "package/viewmaster/FullScreenViewMaster.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/ProgressBar.h"
#include "support/Scenario.h"
#include "support/SourceRoot.h"

namespace {

class SampleFramesController : public Controller<SampleFramesController> {};

// The view's layout must contain lab_heading and pgv_goals, and each row the widgets named below,
// as none of the lookups is checked.
void showGoals(const BaseView& view, std::string_view heading) {
    view.find<Label>("lab_heading")->setText(heading);
    const std::vector<std::string> goals{"Win 3 battles",  "Recruit a general", "Train the troops", "Visit the market",
                                         "Forge a weapon", "Send a gift",       "Hold the pass",    "Pay tribute"};
    view.find<List>("pgv_goals")->setItems(goals, [](Widget& row, const std::string& goal, int index) {
        // Counts down from 6 to 1 and starts over: the eight rows get 6, 5, 4, 3, 2, 1, 6, 5.
        row.find("img_frame")->setPicture(PathUtil::getHeroQualityIcon(6 - index % 6));
        row.find("img_icon")->setPicture(PathUtil::getItemIconPath(index + 1));
        row.find<Label>("lab_name")->setText(goal);
        // Runs from 100 in the first row to 9 in the eighth. A ninth goal would give -4.
        row.find<ProgressBar>("bar_progress")->setValue(100 - 13 * index);
        // The handler holds the row by plain reference, so whileAlive() ties it to the row's
        // lifetime.
        row.find("btn_claim")->setClickHandler(row.whileAlive([&row] { row.find("btn_claim")->setEnabled(false); }));
    });
}

// Reads the flag at each call, so a test can change it while the dialog is open and see the badge
// follow at the next refresh.
bool isWeeklyRed() {
    return SampleState::get().weeklyRed;
}

bool isFeatsRed() {
    return SampleState::get().featsRed;
}

}  // namespace

class SampleDialog : public DialogViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/sampleDialog.ui";
    using DialogViewMaster::DialogViewMaster;
    void active() { showGoals(*this, "Today"); }

private:
    std::string getTitleName() const override { return "Orders"; }
    double getHeight() const override { return 600; }
    UIOpenEffect getOpenEffectType() const override { return MIN_TO_MAX; }
};

class SampleDailyPage : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/samplePage.ui";
    using TabPageView::TabPageView;
    void active(const SampleGoalArgs& args) { showGoals(*this, fmt::format("Chapter {}", args.chapter)); }
};

// Takes its layout and its content from the Daily page. It is a type of its own so that the two
// tabs open different pages, which the tests can tell apart by name.
class SampleWeeklyPage : public SampleDailyPage {
public:
    using SampleDailyPage::SampleDailyPage;
};

class SamplePanelPage : public SampleDailyPage {
public:
    static constexpr auto UI_FILENAME = "ui/samplePanelPage.ui";
    using SampleDailyPage::SampleDailyPage;
};

class SampleFeatsPage : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/samplePage.ui";
    using TabPageView::TabPageView;
    // Takes no arguments, although the dialog that shows it carries a chapter for its other pages.
    void active() { showGoals(*this, "All time"); }
};

class SampleTabDialog : public DialogTabViewMaster<SampleGoalArgs> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override {
        const SampleState& state = SampleState::get();
        if (!state.hasTabs) return {};
        // Feats sets no key, unlike the other two, so it is looked up by its page name.
        std::vector<Tab> tabs{{UI::SampleDailyPage, SampleTab::Daily, "Daily"},
                              {UI::SampleWeeklyPage, SampleTab::Weekly, "Weekly", detached(&isWeeklyRed)},
                              {.pageName = UI::SampleFeatsPage, .tabName = "Feats", .showRed = detached(&isFeatsRed)}};
        // Erasing the first entry is right only while Daily heads the list. It moves Weekly to
        // position 1 and Feats to 2.
        if (!state.hasDailyTab) tabs.erase(tabs.begin());
        // registerSampleScreens() leaves this page out on purpose, so the tab can be chosen but
        // its page cannot open.
        if (state.hasBrokenTab) tabs.push_back({.pageName = UI::SampleUnregisteredPage, .tabName = "Broken"});
        return tabs;
    }

    // Positions count from 1, so 3 is Feats as long as the Daily tab is there. Returning before
    // the base class is called keeps the former choice and page.
    void choosePage(int position) override {
        if (position == 3 && SampleState::get().refusesFeats) return;
        DialogTabViewMaster::choosePage(position);
    }

    double getHeight() const override { return 828; }
    // Four tabs of 147 take 588, about as much as three of 190 with 570. Four of 190 would need
    // 760.
    double getTabItemWidth() const override { return SampleState::get().hasBrokenTab ? 147 : 190; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
    void onBtnCloseCallback() override { ++SampleState::get().closeCallbacks; }
};

class SampleBackdrop : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/sampleBackdrop.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active() { showGoals(*this, "Campaign"); }

private:
    std::string getPanelBg() const override {
        // Asked again at each opening, so a change of isNight shows the next time the screen
        // opens.
        return SampleState::get().isNight ? "ui/common/bg_night.png" : FullScreenBgViewMarter::getPanelBg();
    }
};

class SampleFullScreen : public FullScreenViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/sampleFullScreen.ui";
    using FullScreenViewMaster::FullScreenViewMaster;
    void active() { showGoals(*this, "Court"); }

private:
    void setUp() override { setTitle("ui/common/title.png"); }
};

class SampleFullScreenTabs : public FullScreenTabViewMaster<SampleGoalArgs> {
public:
    using FullScreenTabViewMaster::FullScreenTabViewMaster;

private:
    // The three tabs share one page, so their keys and not the page name tell them apart. Weekly's
    // callback returns a bool and Feats' an int, which gives them different badges.
    std::vector<Tab> getTabList() override {
        return {
            {UI::SamplePanelPage, SampleTab::Daily, "Daily", nullptr, PathUtil::getItemIconPath(2)},
            {UI::SamplePanelPage, SampleTab::Weekly, "Weekly", detached(&isWeeklyRed), "", "ui/common/bg_night.png"},
            {UI::SamplePanelPage, SampleTab::Feats, "Feats", detached([] { return 0; })}};
    }

    std::string getTitle() const override { return "ui/common/title.png"; }
};

class WidgetSheet : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/widgetSheet.ui";
    using BaseView::BaseView;

private:
    void bindAllEvents() override {
        // Goes by the type name a widget reports, so widgets of another type get no handler here,
        // even if they can be clicked.
        for (const Ref<Widget>& widget : find("wt_content")->collectTree())
            if (widget->getType() == "Button") onClick(widget, [] {});
    }

    void setUp() override {
        // Twelve cells, with icons 3 to 14 and counts from 5 to 60.
        find<List>("pgv_items")->setRows(12, [](Widget& cell, int index) {
            cell.setPicture(PathUtil::getHeroQualityIcon(6 - index % 6));
            cell.find("img_icon")->setPicture(PathUtil::getItemIconPath(index + 3));
            cell.find<Label>("lab_count")->setText(5 * (index + 1));
        });
    }
};

// Adds the folder with the test content to the search path, then registers the screens. A new
// sample has to be listed here before a scenario or a test can open it.
void registerSampleScreens(ModuleDefine& modules) {
    FileUtils::get().addSearchPath(sourceRoot() / "tests/content");
    const ScreenOptions fullScreen{.style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_1, .disableCache = true};

    auto samples = modules.addController<SampleFramesController>(ModuleID{1000});
    samples.addScreen(UI::SampleDialog);
    samples.addScreen(UI::SampleTabDialog);
    samples.addScreen(UI::SampleBackdrop, fullScreen);
    samples.addScreen(UI::SampleFullScreen, fullScreen);
    samples.addScreen(UI::SampleFullScreenTabs, fullScreen);
    samples.addPages(UI::SampleDailyPage, UI::SampleFeatsPage, UI::SamplePanelPage);
    // Registered apart from the other pages, as it needs options of its own with the cache turned
    // off.
    samples.addScreen(UI::SampleWeeklyPage, {.style = UIStyle::NONE, .disableCache = true});
    samples.addScreen(UI::WidgetSheet);
}

// The game does not know the sample screens by itself, so each scenario here has to pass
// registerSampleScreens.
SCENARIO(SampleDialog, .boot = Boot::Loaded, .registerMore = registerSampleScreens) {
    Game().UI.openUI(UI::SampleDialog);
}

SCENARIO(SampleTabDialog, .boot = Boot::Loaded, .registerMore = registerSampleScreens) {
    Game().UI.openUI(UI::SampleTabDialog);
}

SCENARIO(SampleBackdrop, .boot = Boot::Loaded, .registerMore = registerSampleScreens) {
    Game().UI.openUI(UI::SampleBackdrop);
}

SCENARIO(SampleFullScreen, .boot = Boot::Loaded, .registerMore = registerSampleScreens) {
    Game().UI.openUI(UI::SampleFullScreen);
}

SCENARIO(SampleFullScreenTabs, .boot = Boot::Loaded, .registerMore = registerSampleScreens) {
    Game().UI.openUI(UI::SampleFullScreenTabs);
}

SCENARIO(WidgetSheet, .boot = Boot::Loaded, .registerMore = registerSampleScreens) {
    Game().UI.openUI(UI::WidgetSheet);
}
