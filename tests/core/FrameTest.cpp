/*
 * Runs a whole test client with one probe module and checks how screens, timers, packets, errors
 * and the return to login work together. The probes write a word into Trace at each step, so an
 * order of calls is compared as one line of text. Frame writes the layout, starts the client and
 * then its controller, and the tests open screens and move time by frames. Trace::take also
 * empties the record, so tests call it to discard the words of their set-up.
 */
#include "Client.h"
#include "core/CoreEvents.h"
#include "core/GameHooks.h"
#include "core/mvc/ModuleDefine.h"
#include "core/ui/InFront.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"
#include "platform/engine/Image.h"
#include "platform/engine/SpriteFrameCache.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/WidgetManager.h"
#include "support/TestGame.h"

using testing::HasSubstr;

namespace {

/// What the probes have seen, in order.
struct Trace : LazyService<Trace> {
    static void note(std::string_view step) {
        get().steps += fmt::format("{}{}", get().steps.empty() ? "" : " ", step);
    }
    static std::string take() { return std::exchange(get().steps, ""); }

    std::string steps;
    // Makes ProbeController::init throw while it is set.
    bool failsInit = false;
};

constexpr EventKey<> kPoke{"poke"};
constexpr auto kProbeModule = static_cast<ModuleID>(999);

struct SC_PROBE {
    bool fails = false;
    PACKET(SC_PROBE, 999100, fails)
};

class ProbeController : public Controller<ProbeController> {
    void init() override {
        BaseController::init();
        // Fails after the base has run, so whatever that has set up must be undone before a retry.
        require(!Trace::get().failsInit, "init broke");
    }
    void addAllGlobalEventHandler() override {
        addGlobalEventHandler(Event::GAME_ENTER_BACK, [] { Trace::note("back"); });
    }
    void registerSocketHandler() override { handle(&ProbeController::onSCProbe); }
    void backLogin() override {
        Trace::note("backLogin");
        // Begun inside the hook, this call is expected to outlive the return to login that
        // triggered it.
        Game().Timer.delayCallback(0, detached([] { Trace::note("hook's"); }));
    }
    void onSCProbe(const SC_PROBE& packet) {
        require(!packet.fails, "handler broke");
        Trace::note("packet");
    }
};

struct ProbeArgs {
    int value = 0;
};

class ProbeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/probe.ui";
    using BaseView::BaseView;
    using BaseView::delayCallback, BaseView::enableUpdate, BaseView::onClick, BaseView::setTimer,
        BaseView::showPropPanel, BaseView::refreshSoon, BaseView::cancelRefresh;

    void active(const ProbeArgs& args) {
        // A negative value makes the opening fail, as in open(B, -1).
        require(args.value >= 0, "active broke");
        Trace::note(fmt::format("active{}", args.value));
    }
    void drawList() { Trace::note("list"); }
    void drawDots() { Trace::note("dots"); }
    int updates = 0;

private:
    void bindAllEvents() override { Trace::note("bind"); }
    void addAllGlobalEventHandler() override {
        Trace::note("listen");
        addGlobalEventHandler(kPoke, [] { Trace::note("poked"); });
    }
    void setUp() override { Trace::note("setUp"); }
    void deactive() override { Trace::note("deactive"); }
    void onUpdate(double) override { ++updates; }
};

using Probe = Screen<ProbeView, ProbeArgs>;
constexpr Probe A{{"A"}}, B{{"B"}}, C{{"C"}}, kToast{{"Toast"}}, kTip{{"Tip"}};
constexpr Probe kCached[] = {{{"K0"}}, {{"K1"}}, {{"K2"}}, {{"K3"}}, {{"K4"}}, {{"K5"}}};

void registerProbes(ModuleDefine& modules) {
    auto probes = modules.addController<ProbeController>(kProbeModule);
    for (const Probe screen : {A, B, C}) probes.addScreen(screen);
    // Despite the option's name, the views of these screens are kept after closing and used again,
    // while those of A, B and C are destroyed.
    for (const Probe screen : kCached) probes.addScreen(screen, {.disableCache = true});
    probes.addScreen(kToast, {.style = UIStyle::NONE, .order = UI_ORDER_TOAST, .coversNothing = true});
    probes.addScreen(kTip, {.style = UIStyle::MODAL_2, .order = UI_ORDER_TIP, .survivesBattle = true});
}

struct Frame : testing::Test {
    // The client is first only constructed, because the layout has to be on disk before it starts.
    // The controller comes last, since its screens cannot be opened without it.
    explicit Frame(std::string settings = "{}")
        : game({.boot = Boot::Constructed, .settings = settings, .registerMore = &registerProbes}) {
        writeFile(FileUtils::get().getWritablePath() / "package/ui/probe.ui", R"(<UI>
            <Column name="wt_form" size="400 400" touch="true">
              <Button name="btn_close" size="200 80" text="Close"/>
              <Widget name="wt_menu" size="100 100" visible="false"/>
            </Column></UI>)");
        game.start();
        Game().initController(kProbeModule);
    }
    Ref<ProbeView> open(Probe screen, int value = 0) {
        Game().UI.openUI(screen, {value});
        return Game().UI.getOpenUI(screen);
    }

    TestGame game;
};

TEST_F(Frame, AViewIsBuiltOnceAndReopenedInPlace) {
    const auto ear = make<Object>();
    EventBus::get().addEventListener(Event::UI_OPEN, *ear, [] { Trace::note("opened"); });
    const WeakRef<ProbeView> view = open(A, 1);
    EXPECT_EQ(Trace::take(), "bind listen setUp active1 opened");
    EXPECT_EQ(open(A, 2), view.lock());
    // Opening an open screen ends the old arguments and applies the new ones on the same view.
    // Nothing is bound or set up again, and UI_OPEN is not sent a second time.
    EXPECT_EQ(Trace::take(), "deactive active2");
    EXPECT_EQ(ProbeController::get().getView(A), view.lock());
    Game().UI.closeUI(A);
    // The weak reference does not hold the view, so two frames after closing it is gone.
    game.frames(2);
    EXPECT_TRUE(view.expired());
}

TEST_F(Frame, OrdersRiseUntilTheLayerIsEmpty) {
    for (const Probe screen : {A, B, C}) open(screen);
    Game().UI.closeUI(B);
    // A, B and C took 1 to 3. The 2 that B gave up is not handed out again, so B comes back with
    // 4, above C.
    EXPECT_EQ(open(B)->getOrder(), UI_ORDER_DIALOG + 4);
    EXPECT_TRUE(Game().UI.isTopingUI(B));
    open(kTip);
    Game().UI.closeAllDialogOpenUI2();
    EXPECT_TRUE(game.isOpen(kTip));
    // With the dialogs closed the count starts again at 1, although the tip is still open on its
    // own layer.
    EXPECT_EQ(open(A)->getOrder(), UI_ORDER_DIALOG + 1);
}

TEST_F(Frame, ACachedViewSleepsUntilItIsReused) {
    const Ref<ProbeView> view = open(kCached[0]);
    view->enableUpdate(true);
    view->setTimer(0.1, [] { Trace::note("timer"); });
    view->delayCallback(0.1, [] { Trace::note("delay"); });
    view->close();
    // Discards the notes of opening and closing, so that a poke heard while asleep would show up
    // in the take below.
    Trace::take();
    fireGlobalEvent(kPoke);
    game.settle();
    EXPECT_EQ(view->updates, 0);
    EXPECT_FALSE(view->getRoot()->isRunning());

    EXPECT_EQ(open(kCached[0], 3), view);
    fireGlobalEvent(kPoke);
    game.frames(30);
    // A reused view listens anew but is not bound or set up again. The timer and the delayed call
    // were dropped on closing, while the wish for updates was kept.
    EXPECT_EQ(Trace::take(), "listen active3 poked");
    EXPECT_EQ(view->updates, 30);
}

TEST_F(Frame, ABurstOfRequestsRefreshesEachPartOnce) {
    const Ref<ProbeView> view = open(kCached[0]);
    // Asks for both parts, then forgets older notes and returns what is drawn in the given time.
    const auto askAndWait = [&](double seconds) {
        view->refreshSoon(0.5, &ProbeView::drawList);
        view->refreshSoon(0.6, &ProbeView::drawDots);
        Trace::take();
        game.advance(seconds);
        return Trace::take();
    };
    EXPECT_EQ(askAndWait(0.4), "");
    // 0.7 seconds have passed since the first requests, which fell due at 0.5 and 0.6. Counted
    // from the second ones they would be due at 0.9 and 1.0.
    EXPECT_EQ(askAndWait(0.3), "list dots");  // the second request did not put them off
    EXPECT_EQ(askAndWait(0.4), "");
    view->cancelRefresh(&ProbeView::drawList);
    // At 1.1 seconds the list starts a new wait until 1.6, while the dots still wait for 1.3. At
    // 1.4 just the dots have been drawn.
    EXPECT_EQ(askAndWait(0.3), "dots");

    view->close();  // the list's is still pending
    open(kCached[0]);
    // The old request had 0.2 seconds left, so it would show here if closing had not dropped it.
    EXPECT_EQ(askAndWait(0.4), "");
    // Closing must also forget that a request was pending, or the new ones would be swallowed.
    EXPECT_EQ(askAndWait(2), "list dots");
}

TEST_F(Frame, TheCacheDropsItsOldestViewOnlyWhenThatIsHidden) {
    // Six screens against a limit of five: the last one opened below pushes the cache over its
    // limit.
    static_assert(std::size(kCached) == CACHE_LIMIT_COUNT + 1);
    for (const bool hidden : {false, true}) {
        // Holding a reference keeps the object readable, so the test can ask whether it was
        // destroyed.
        const Ref<ProbeView> oldest = open(kCached[0]);
        if (hidden) oldest->close();
        for (const Probe screen : kCached | std::views::drop(1)) open(screen)->close();
        EXPECT_EQ(oldest->isDestroyed(), hidden);
        // Empties the cache, or the second round would begin with the views of the first.
        Game().UI.clearAllUI();
    }
}

TEST_F(Frame, ChildrenCloseWithTheirParentAndACachedOneOutlivesIt) {
    // The third argument is the parent. The page opens later than A, but a child does not take the
    // top place from it.
    const Ref<BaseView> page = Game().UI.openUI(kCached[0], {}, open(A));
    EXPECT_TRUE(Game().UI.isTopingUI(A));
    Game().UI.closeUI(A);
    EXPECT_FALSE(page->isShow());
    game.settle();
    // The cached page moves under a new parent and is still the same object.
    EXPECT_EQ(Game().UI.openUI(kCached[0], {}, open(B)), page);
    game.tap(page->find("btn_close"));
}

TEST_F(Frame, TheRememberedScreenStepsAsideAndReturns) {
    const Ref<ProbeView> hall = open(C);
    open(A);
    Game().UI.setNotesUIName(A);
    // Neither a screen that covers nothing nor a child of another view makes the remembered screen
    // step aside.
    open(kToast);
    Game().UI.openUI(kCached[0], {}, hall);
    EXPECT_TRUE(game.isOpen(A));
    const Ref<ProbeView> cover = open(B);
    EXPECT_FALSE(game.isOpen(A));
    // C closes while B is still open, so A has to wait for B.
    open(C)->close();
    EXPECT_FALSE(game.isOpen(A));
    cover->close();
    EXPECT_TRUE(game.isOpen(A));

    Game().UI.setNotesUIName(A);
    Game().UI.closeUI(A);
    // Opening A by hand uses up the memory of it, so B no longer makes it step aside.
    open(A);
    EXPECT_TRUE(game.isOpen(A)) << "the player has come back another way";
    open(B);
    EXPECT_TRUE(game.isOpen(A));
}

TEST_F(Frame, AWayToAScreenClosesTheRememberedOneThatComesBackAboveItButNothingNew) {
    open(A);
    Game().UI.setNotesUIName(A);
    open(kTip);
    const auto ear = make<Object>();
    // Runs in the middle of the way to B, when the tip is closed. A comes back at that moment too,
    // yet just A is closed again, because C is newly opened.
    EventBus::get().addEventListener(Event::UI_CLOSE, *ear, [this](const UIChange& closed) {
        if (closed.name == kTip) open(C);
    });
    InFront::get().open([this] { open(B); });
    EXPECT_TRUE(game.isOpen(B) && game.isOpen(C));
    EXPECT_FALSE(game.isOpen(A) || game.isOpen(kTip));
}

TEST_F(Frame, ATapOnTheBackgroundClosesOnlyViewsThatAskForIt) {
    open(A);
    const Ref<Widget> icon = open(kTip)->getRoot()->createChild("wt_icon");
    icon->setSize(40, 40);
    icon->setPosition(60, 60);
    // The touch passes through the icon to what lies behind. As the icon has a click handler, this
    // must not count as a tap on the background.
    icon->setSwallowTouches(false);
    icon->setClickHandler(detached([] {}));
    game.tap("wt_form");
    game.tap("wt_icon");
    EXPECT_TRUE(game.isOpen(kTip));
    // The first tap closes the tip and the second falls on A, which stays.
    for (int i = 0; i < 2; ++i) game.tapAt({10, 10});
    EXPECT_FALSE(game.isOpen(kTip));
    EXPECT_TRUE(game.isOpen(A));
}

TEST_F(Frame, APropPanelPutsItsWidgetBack) {
    const Ref<ProbeView> view = open(A);
    const Ref<Widget> menu = view->find("wt_menu");
    const Rect place = menu->getScreenRect();
    view->showPropPanel(menu, {.onHide = detached([] { Trace::note("hidden"); }), .position = Vec2(100, 100)});
    EXPECT_EQ(game.find("wt_menu")->getScreenPosition(), Vec2(100, 100));
    // A tap far from the panel hides it. The menu was hidden in the layout, so it has to end up
    // invisible and at its old place.
    game.tapAt({700, 1200});
    EXPECT_THAT(Trace::take(), HasSubstr("hidden"));
    EXPECT_FALSE(menu->isVisible());
    EXPECT_EQ(menu->getScreenRect(), place);
}

TEST_F(Frame, APropPanelLiesAboveChildViewsAndEndsWithItsView) {
    const Ref<ProbeView> view = open(A);
    const Ref<Widget> menu = view->find("wt_menu");
    Game().UI.openUI(B, {}, view);
    view->showPropPanel(menu, {.position = Vec2(100, 100)});
    // B was opened over A, yet the panel of A receives the touch at this point.
    EXPECT_EQ(WidgetManager::get().hitTest({100, 100}), menu);
    Game().UI.closeUI(A);
    game.frames(2);
    // The menu shown in the panel still belongs to its view and is destroyed with it.
    EXPECT_TRUE(menu->isDestroyed());
}

TEST_F(Frame, TheBackKeyLeavesAnEditBoxBeforeItOffersToQuit) {
    GameHooks::get().askToQuit = detached([] { Trace::note("quit"); });
    open(A)->getRoot()->createChild<qx::EditBox>("eb_name")->focus();
    Trace::take();
    game.press(KeyCode::Escape);
    EXPECT_FALSE(WidgetManager::get().getFocus());
    EXPECT_EQ(Trace::take(), "");
    game.press(KeyCode::Escape);
    // The record holds no "deactive", so neither key press has closed the screen.
    EXPECT_EQ(Trace::take(), "quit");
}

TEST_F(Frame, TheCollectionAfterLoadingSparesThePreloadedSheets) {
    const std::filesystem::path sheets = FileUtils::get().getWritablePath() / "package/ui/plist";
    writeFile(sheets / "hud.png", Image::blank(64, 32).encodePng());
    writeFile(sheets / "hud.plist", R"({"one": [0, 0, 24, 32]})");
    SpriteFrameCache::get().addSpriteFrames("ui/plist/hud.plist");
    // No widget uses the sheet at this point, so it survives because it was loaded in advance.
    collectGarbage();
    EXPECT_EQ(SpriteFrameCache::get().load("one").size(), Size(24, 32));
}

TEST_F(Frame, APressedButtonShrinksAndSpringsBack) {
    const Ref<ProbeView> view = open(A);
    const Ref<Widget> button = view->find("btn_close");
    view->onClick(button, [] {});  // in place of closing
    game.longPress(button, 0.2);
    EXPECT_NEAR(button->getScale(), 1.05, 0.06);  // three frames from 0.9 towards 1.2
    game.settle();
    // The scale has to be exactly 1 again, or repeated presses would leave the button a little
    // larger or smaller.
    EXPECT_EQ(button->getScale(), 1);
}

TEST_F(Frame, AnErrorEndsOnlyTheTapTimerHandlerOrOpeningThatRaisedIt) {
    // Each of the four failures below is announced beforehand by the word that its message begins
    // with.
    for (const char* place : {"tap", "timer", "handler", "active"}) game.expectError(fmt::format("{} broke", place));
    const Ref<ProbeView> view = open(A);
    view->onClick("btn_close", [] { fail("tap broke"); });
    view->delayCallback(0, [] { fail("timer broke"); });
    game.tap("btn_close");
    game.push(SC_PROBE{.fails = true});
    EXPECT_FALSE(guard([&] { open(B, -1); }));
    EXPECT_FALSE(game.isOpen(B));
    EXPECT_THAT(game.log(), HasSubstr("FrameTest.cpp"));

    Trace::take();
    game.push(SC_PROBE{});
    Game().doBackLogin();
    // The handler that threw works for the next packet. The hook runs before the screens close,
    // and the single "deactive" comes from A, as the failed B left nothing open.
    EXPECT_EQ(Trace::take(), "packet backLogin deactive");
}

TEST_F(Frame, AReturnToLoginCutsOffAllButWhatItsHooksBegin) {
    const auto delay = [](std::string_view whose) {
        Game().Timer.delayCallback(0, detached([whose] { Trace::note(whose); }));
    };
    const auto ear = make<Object>();
    // This call begins during the return itself, when A is closed. It is cut off as well, since it
    // does not come from a controller's hook.
    EventBus::get().addEventListener(Event::UI_CLOSE, *ear, [delay] { delay("closing screen's"); });
    open(A);
    delay("login's");
    Game().Timer.setTimer(0, detached([] { Trace::note("timer's"); }));
    // Runs as an action of the scene and not through Game().Timer, so the return to login does not
    // reach it.
    performWithDelay(Game().getRunningScene(), detached([] { Trace::note("client's"); }), 0);
    Trace::take();
    Game().doBackLogin();
    game.frames(3);
    EXPECT_EQ(Trace::take(), "backLogin deactive client's hook's");
}

// The same frame with the debug setting on, which must be given before the client starts.
struct DebugFrame : Frame {
    DebugFrame() : Frame(R"({"Debug": true})") {}
};

TEST_F(DebugFrame, ErrorsShowInOneOverlayAndAreOfferedForUpload) {
    GameHooks::get().uploadError = detached([] { Trace::note("upload"); });
    game.expectError("broke");
    for (const char* which : {"first", "second"}) guard([&] { fail("{} broke", which); });
    // Both errors are offered for upload, though the overlay shows the first alone.
    EXPECT_EQ(Trace::take(), "upload upload");
    EXPECT_TRUE(game.shows("first broke"));
    EXPECT_FALSE(game.shows("second broke"));
    game.tapText("Close");
    EXPECT_FALSE(game.shows("first broke"));
}

TEST(Errors, NoFrameWaitsForATraceButTheEndOfTheRunDoes) {
    TestGame game({.boot = Boot::Started, .backend = Backend::Dry});
    game.expectError("broke");
    // Reads the log afresh on each call, so the same question can be asked before and after the
    // end.
    const auto hasTrace = [&] { return game.log().find("stack traceback") != std::string::npos; };
    guard([] { fail("first broke"); });
    EXPECT_THAT(game.log(), HasSubstr("first broke"));
    EXPECT_FALSE(hasTrace());
    game.endClient();
    EXPECT_TRUE(hasTrace());
}

TEST(Controllers, AFailedInitLeavesNothingBehindSoThatARetryWorks) {
    // Does without Frame, whose constructor would already start the controller.
    TestGame game({.boot = Boot::Started, .registerMore = &registerProbes});
    game.expectError("ProbeController");
    Trace::get().failsInit = true;
    EXPECT_THROW(Game().initController(kProbeModule), Error);
    EXPECT_FALSE(ProbeController::tryGet());
    EXPECT_FALSE(Game().UI.openUI(A));

    Trace::get().failsInit = false;
    // The second call must do nothing. A leftover of the failed try or a double registration would
    // note "packet" or "back" twice.
    for (int i = 0; i < 2; ++i) Game().initController(kProbeModule);
    game.push(SC_PROBE{});
    Director::get().input().app.send(AppEvent::EnterBackground);
    EXPECT_EQ(Trace::take(), "packet back");
}

TEST(StartUp, SizesTheViewAndRemembersARestart) {
    TestGame game({.boot = Boot::Started, .screen = {1080, 2340}});
    // The width is fixed at 720: 1080 / 720 is 1.5, and 2340 / 1.5 gives 1560.
    EXPECT_EQ(WidgetManager::get().getScreenSize(), Size(720, 1560));
    restartGame();
    EXPECT_TRUE(KeyValueStore::get().getBoolForKey("isRestart"));
    EXPECT_TRUE(Director::get().isRestartRequested());
}

}  // namespace
