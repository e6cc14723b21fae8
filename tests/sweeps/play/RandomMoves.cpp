/*
 * Carries out the moves of the random player. Their details are drawn from the seeded random
 * source, and they act through the director's input, the line, the clock or the server, then let
 * frames pass. Targets come from the controls that step gathers before each move. The draws are
 * part of the game: one more or one less shifts all that follow, and a seed then plays
 * differently.
 */
#include "base/Clock.h"
#include "package/loading/LoadingScreens.h"
#include "package/login/LoginController.h"
#include "package/login/LoginProtocol.h"
#include "package/login/LoginScreens.h"
#include "platform/engine/Director.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/WidgetManager.h"
#include "standin/Server.h"
#include "sweeps/play/RandomPlayer.h"

namespace {

using Phase = TouchEvent::Phase;

constexpr double kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
/// Longer than any fight that cannot be skipped, and than all attempts to reconnect.
constexpr double kLongestWait = 120;

Input& input() {
    return Director::get().input();
}

void touch(Phase phase, Vec2 point) {
    input().touches.send({phase, point});
}

void click(Vec2 point) {
    touch(Phase::Began, point);
    touch(Phase::Ended, point);
}

void press(KeyCode key) {
    for (const bool pressed : {true, false}) input().keys.send({key, pressed});
}

std::string describe(Vec2 point) {
    const Ref<Widget> widget = WidgetManager::get().hitTest(point);
    return fmt::format("{} at {:.0f},{:.0f}", widget ? widget->describe() : "nothing", point.x, point.y);
}

}  // namespace

/// When there is none to tap, the player waits until there is.
bool RandomPlayer::tapAControl() {
    const std::optional<Target> target = findTarget();
    if (target) {
        note("tap " + describe(target->point));
        // The requests are counted before the click, as the click itself may send some; tap hands
        // over the count again after its pause.
        _taps.begin(*target->control.widget, _line->countRequests());
        click(target->point);
        typeIfAsked();
        _taps.noteClicked();
        return true;
    }
    note("wait for something to tap");
    const auto canTap = [] {
        return std::ranges::any_of(uncoveredControls(),
                                   [](const Control& control) { return TestGame::reach(control.widget).has_value(); });
    };
    const double end = Clock::get().elapsed() + kLongestWait;
    // The pauses grow from 0.1 over 0.2, 0.4, 0.8 and 1.6 to 2 s. Each test gathers the controls
    // afresh, since the frames may have changed the screen.
    for (double pause = 0.1; !Director::get().isEnded() && !canTap(); pause = std::min(2 * pause, 2.0)) {
        if (Clock::get().elapsed() > end) return ADD_FAILURE() << "stuck: nothing can be tapped", false;
        pass(pause);
        // Off the way home the player now and then gives up waiting, so that another move, such as
        // a mishap, gets its turn.
        if (!_wayHome && chance(0.05)) break;
    }
    return false;
}

void RandomPlayer::typeIfAsked() {
    const Ref<EditBox> box = WidgetManager::get().getFocus().as<EditBox>();
    if (!box) return;
    const bool isLogin = Game().UI.getIsOpenUI(UI::LoginView) && chance(0.8);
    const std::string text = isLogin
                                 ? _account
                                 : oneOf<std::string>({"", " ", "0", "1", "7", "-3", "2.5", "99999999999999999999",
                                                       "13800138000", "Zhao Yun", "veteran", "赵子龙", "🐉", "{0}%s{",
                                                       "<font color='", "a'\"\\/..", std::string(300, 'W')});
    note(fmt::format("type \"{:.30}\"", text));
    // The account is typed into a cleared box, other text sometimes behind what is there. End
    // comes first, as Backspace deletes what stands before the caret, and the size is read once,
    // before the text shrinks.
    if (isLogin || chance(0.7)) {
        press(KeyCode::End);
        for (std::size_t left = box->getText().size(); left > 0; --left) press(KeyCode::Backspace);
    }
    input().text.send({text, !isLogin && chance(0.1)});
    if (chance(0.5)) press(oneOf({KeyCode::Enter, KeyCode::Home, KeyCode::Left, KeyCode::Delete, KeyCode::Escape}));
}

void RandomPlayer::tap() {
    if (!tapAControl()) return;
    pass(oneOf({0.01, 0.05, 0.05, 0.4, 0.4, 0.4, 1.0}));
    if (!Director::get().isEnded()) _taps.end(_line->countRequests());
}

/// With no frame between: on one spot, or on whatever the first tap has brought up.
void RandomPlayer::tapTwice() {
    if (chance(0.5)) {
        if (!tapAControl()) return;
        // The first click may have changed the screen already, so the controls are gathered again.
        // Curiosity does not look in between: what is new at the next step is credited to the
        // second tap, if one is made.
        _controls = uncoveredControls();
        return tap();
    }
    const std::optional<Target> target = findTarget();
    const Vec2 point = target ? target->point : anyPoint();
    note("tap twice " + describe(point));
    click(point);
    click(point);
    pass(0.1);
}

void RandomPlayer::tapAnywhere() {
    const Vec2 point = anyPoint();
    note("tap blindly " + describe(point));
    click(point);
    pass(0.1);
}

void RandomPlayer::longPress() {
    const std::optional<Target> target = findTarget();
    const Vec2 point = target ? target->point : anyPoint();
    note("hold " + describe(point));
    touch(Phase::Began, point);
    pass(oneOf({0.6, 1.2, 3.0}));
    touch(chance(0.8) ? Phase::Ended : Phase::Cancelled, point);
    pass(0.05);
}

/// Often from one control to another, as heroes and items are moved.
void RandomPlayer::drag() {
    const auto anyPlace = [this] {
        // A control's centre is taken without the test of reach that a tap gets. With no controls
        // any point will do, which also spares the draw below an empty range.
        if (_controls.empty() || chance(0.3)) return anyPoint();
        return _controls[_random.between(0, static_cast<int>(_controls.size()) - 1)].widget->getScreenRect().center();
    };
    const Vec2 from = anyPlace(), to = anyPlace();
    note(fmt::format("drag {} to {:.0f},{:.0f}", describe(from), to.x, to.y));
    touch(Phase::Began, from);
    // A pass of 0 runs no frame, so in two of three draws the first move follows the press at
    // once; the third holds for a while first.
    pass(oneOf({0.0, 0.0, 0.6}));
    for (const double share : {0.1, 0.4, 0.8, 1.0}) {
        touch(Phase::Moved, from + (to - from) * share);
        pass(0.02);
    }
    touch(chance(0.9) ? Phase::Ended : Phase::Cancelled, to);
    pass(0.1);
}

void RandomPlayer::turnWheel() {
    const Vec2 point = anyPoint();
    note("turn the wheel over " + describe(point));
    input().wheel.send({point, {0, oneOf({-20.0, -1.0, 1.0, 20.0})}});
    pass(0.05);
}

void RandomPlayer::wait() {
    const double seconds = oneOf({0.2, 0.5, 1.0, 1.0, 2.0, 2.0, 5.0, 12.0});
    note(fmt::format("wait {} s", seconds));
    pass(seconds);
}

void RandomPlayer::pressBack() {
    note("press Back");
    press(oneOf({KeyCode::Back, KeyCode::Escape}));
    pass(0.05);
}

void RandomPlayer::changeLag() {
    const double seconds = oneOf({0.0, 0.0, 0.0, 0.03, 0.2, 1.0});
    note(fmt::format("the line lags by {} s", seconds));
    _line->setLag(seconds);
}

void RandomPlayer::breakLine() {
    if (chance(0.15)) {
        note("the line goes silent");
        return _line->goSilent();
    }
    const double outage = oneOf({0.0, 0.0, 0.0, 0.0, 0.0, 2.5, 2.5, 8.0, 40.0});
    note(fmt::format("the line is cut for {} s", outage));
    _line->cut(outage);
}

/// Mostly with a request or its answer under way.
void RandomPlayer::cutLink() {
    if (chance(0.7) && tapAControl()) pass(oneOf({0.0, 0.01, 0.05, 0.3}));
    breakLine();
    pass(0.05);
}

/// The client is suspended, and its next frame is as long as the director lets one be.
void RandomPlayer::leaveForAWhile() {
    const double untilMidnight = kDay - std::fmod(Clock::get().now(), kDay);
    // At 22:00 by this clock untilMidnight is 7200, so the choices include waking 2 s before
    // midnight and at 5:00. None may be below 1 s, as the clock is advanced by one second less.
    const double seconds = oneOf({1.0, 20.0, 5 * kMinute, 3 * kHour, std::max(untilMidnight - 2, 1.0),
                                  untilMidnight + 5 * kHour, 3 * kDay, 40 * kDay});
    const bool isTold = chance(0.8);
    note(fmt::format("{} for {:.0f} s", isTold ? "in the background" : "asleep", seconds));
    if (isTold) input().app.send(AppEvent::EnterBackground);
    pass(oneOf({0.0, 0.05, 2.0}));
    // The clock jumps without a frame, and the frame of 1 s at the end makes up the rest, so
    // whatever fell due meanwhile meets that single frame.
    _game->clock().advance(seconds - 1);
    // Comes after the jump, so that an outage runs from the return and is not over by then.
    if (chance(0.3)) breakLine();
    if (isTold) input().app.send(AppEvent::EnterForeground);
    if (!Director::get().isEnded()) _game->frame(1);
}

void RandomPlayer::getKicked() {
    if (!_game->server().hasSession()) return wait();
    note("the server kicks the player");
    standin::Session& session = _game->server().session();
    session.send(SC_SYS_KICK{_random.between(1, 10)});
    session.close();
    // Lets the sink set in launch drop one message about the lost link, so it must be set before
    // the frames in which that message may come.
    _isKicked = true;
    pass(0.05);
}

void RandomPlayer::returnToLogin() {
    if (!_hasEntered || Game().UI.getIsOpenUI(UI::LoginView)) return wait();
    note("back to the login screen");
    // The list holds references to widgets, which could keep closed screens in memory and have
    // them reported as leaks.
    _controls.clear();
    LoginController::get().doBackLogin();
    pass(10);
    if (Game().UI.getIsOpenUI(UI::LoadingView)) pass(kLongestWait);  // a change of account loads the game anew
    if (Director::get().isEnded()) return;
    Game().UI.closeUI(UI::VersionBulletinView);  // a game that loads anew shows the notices by itself
    Game().UI.purgeCache();
    // Runs three frames, of about 0.017, 0.025 and 0.038 s, between emptying the cache and
    // collecting garbage. The check comes last, since it counts whatever is still held.
    pass(0.05);
    collectGarbage();
    _leaks.checkAtRest();
}
