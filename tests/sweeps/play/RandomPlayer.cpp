#include "sweeps/play/RandomPlayer.h"

#include <fmt/ranges.h>

#include "Client.h"
#include "base/Clock.h"
#include "base/Log.h"
#include "core/CoreEvents.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"

namespace {

/// The player turns home after so many steps away from the city, or on one and the same screen.
constexpr int kLongestOuting = 250, kLongestStay = 25;
/// The way home may lead through the login and the whole tutorial.
constexpr int kLongestWayHome = 600, kLongestMemory = 150;

std::string openScreens() {
    std::vector<std::string_view> names;
    for (const Ref<BaseView>& view : Game().UI.getOpenViews()) names.push_back(view->getName().name);
    return fmt::format("{}", fmt::join(names, " "));
}

}  // namespace

RandomPlayer::RandomPlayer(std::uint64_t seed, Journal journal)
    : _seed(seed), _journal(std::move(journal)), _random(seed) {
    _game.emplace(chooseDevice());
    _line.emplace(_game->server());
    _game->server().recordsRequests = false;
    launch();
}

/// Any twelve seeds in a row make every pairing of account, road and screen, but that a tall phone is always a phone.
/// Twice as many see every season.
TestOptions RandomPlayer::chooseDevice() {
    _account = _seed % 2 ? "veteran" : "newcomer";
    _roughness = oneOf({0.2, 0.5, 1.0, 3.0});
    const Size screen = std::array{kPhone, kTallPhone, kTablet}[_seed % 3];
    Json settings = Json::object({{"showGuide", true}});
    if (_seed / 2 % 2 || screen == kTallPhone)
        settings.set("platform", oneOf({"android", "ios"})).set("IsUpdate", true).set("IsExt", true);
    const std::size_t season = _seed / 4 % standin::kSeasonNames.size();
    note(fmt::format("{} on {} x {} in season {} with {}", _account, screen.width, screen.height,
                     standin::kSeasonNames[season], settings.dump()));
    settings.set("SKILL_EDITOR_PATH", _editorFolder.path().string());
    return {.boot = Boot::Constructed,
            .screen = screen,
            .season = static_cast<Season>(season),
            .settings = settings.dump()};
}

void RandomPlayer::launch() {
    _leaks.watchClient();
    _line->install();
    _game->client().emplace<Random>(_random.next());
    if (auto* sdk = dynamic_cast<standin::PhoneSdk*>(&NativeBridge::get())) sdk->account = _account;
    // The client notes, at the level of an error, that it ignores the loss of the link which follows a kick.
    Logger::get().sink = [this, sink = Logger::get().sink](LogLevel level, std::string_view line) {
        if (!line.starts_with("ignoring a lost connection") || !std::exchange(_isKicked, false)) sink(level, line);
    };
    _game->start();
    EventBus::get().addEventListener(Event::UI_OPEN, Game(), [this](const auto& opened) {
        if (_reached.insert(opened.name.name).second) _journal(fmt::format("reached {}", opened.name.name));
    });
    _hasEntered = false;
    EventBus::get().addEventListener(Event::GAME_START, Game(), [this] { _hasEntered = true; });
    showLogo();
    _wayHome.emplace();
}

void RandomPlayer::play(int steps) {
    while (_step < steps && !testing::Test::HasFailure()) step();
    _game->shot(fmt::format("seed-{}", _seed));
    if (testing::Test::HasFailure()) _journal(fmt::format("open: {}\n{}", openScreens(), _game->screenText()));
    note(fmt::format("the game ends on a screen whose texts hash to {:x}",
                     std::hash<std::string>()(_game->screenText())));
    for (const auto& [control, record] : _taps.records())
        _journal(fmt::format("tapped {} {} {}", record.taps, record.effects, control));
    _game->endClient();
    _leaks.checkNothingIsLeft();
}

void RandomPlayer::step() {
    ++_step;
    if (Director::get().isEnded()) {
        note("the client has ended, and is started again");
        _game->endClient();
        _leaks.checkNothingIsLeft();
        _game->makeClient();
        return launch();
    }
    _controls = uncoveredControls();
    _curiosity.look(_controls);
    watchForStuckScreen();
    if (!testing::Test::HasFailure()) makeAnyMove();
    _controls.clear();
    Director::get().draw();
}

void RandomPlayer::makeAnyMove() {
    static constexpr Move kMoves[] = {
        {&RandomPlayer::tap, 66},
        {&RandomPlayer::tapTwice, 6},
        {&RandomPlayer::tapAnywhere, 4},
        {&RandomPlayer::longPress, 2},
        {&RandomPlayer::drag, 6},
        {&RandomPlayer::turnWheel, 1},
        {&RandomPlayer::wait, 8},
        {&RandomPlayer::changeLag, 2},
        {&RandomPlayer::pressBack, 0.7, true},
        {&RandomPlayer::cutLink, 1.5, true},
        {&RandomPlayer::leaveForAWhile, 1.5, true},
        {&RandomPlayer::getKicked, 0.1, true},
        {&RandomPlayer::returnToLogin, 0.7, true},
    };
    const auto weightOf = [this](const Move& move) {
        return move.weight * (!move.isMishap ? 1 : _wayHome ? 0 : _roughness);
    };
    double left = 0;
    for (const Move& move : kMoves) left += weightOf(move);
    left *= _random.fraction();
    for (const Move& move : kMoves)
        if ((left -= weightOf(move)) < 0) return (this->*move.make)();
}

void RandomPlayer::watchForStuckScreen() {
    std::size_t look = 0;
    for (const Control& control : _controls) look += control.key;
    _stepsUnchanged = std::exchange(_lastLook, look) == look ? _stepsUnchanged + 1 : 0;

    // A client begins on its way home. It may leave that early, or no mishap would ever meet a login or a tutorial.
    if (_wayHome && _stepsUnchanged == 0 && _stepsHomeward < kLongestStay && chance(0.2)) _wayHome.reset();
    if (isHome()) {
        _wayHome.reset();
        _stepsAway = _stepsHomeward = 0;
    } else if (_wayHome) {
        if (++_stepsHomeward > kLongestWayHome) ADD_FAILURE() << "stuck: no way leads to the city";
        // A button that did nothing in a battle may be the way out after it.
        if (_stepsHomeward % kLongestMemory == 0) _wayHome.emplace();
    } else if (++_stepsAway > kLongestOuting || _stepsUnchanged > kLongestStay) {
        _wayHome.emplace();
    }
}

/// Whether the city takes touches, and nothing but the head-up displays lies over it.
bool RandomPlayer::isHome() const {
    for (const Ref<BaseView>& view : Game().UI.getOpenViews()) {
        if (view->getOriginalOrder() != UI_ORDER_SCENE) continue;
        return !_controls.empty() && view->getRoot()->contains(*_controls.back().widget);
    }
    return false;
}

void RandomPlayer::note(std::string_view what) {
    _journal(fmt::format("seed {} step {}: {}", _seed, _step, what));
}

/// The first frames are short, as a reply or a delayed call may meet any of them. Later ones are a slow phone's.
void RandomPlayer::pass(double seconds) {
    for (double delta = 1.0 / 60; seconds > 0 && !Director::get().isEnded(); delta = std::min(delta * 1.5, 0.25)) {
        _game->frame(delta);
        seconds -= delta;
    }
}

std::optional<RandomPlayer::Target> RandomPlayer::findTarget() {
    Curiosity& curiosity = _wayHome ? *_wayHome : _curiosity;
    std::vector<Control> left = _controls;
    // Lists that open one another would lead in circles.
    const auto leadsOut = [](const Control& control) { return control.widget->getName().ends_with("btn_close"); };
    if (_wayHome && chance(0.3) && std::ranges::any_of(left, leadsOut)) std::erase_if(left, std::not_fn(leadsOut));
    while (!left.empty()) {
        const auto chosen = left.begin() + curiosity.choose(left, _random);
        const bool isShown = chosen->widget->isRunning() && chosen->widget->isVisibleInTree();
        if (const std::optional<Vec2> point = isShown ? TestGame::reach(chosen->widget) : std::nullopt) {
            curiosity.noteTap(*chosen);
            return Target{*chosen, *point};
        }
        curiosity.noteMiss(*chosen);
        left.erase(chosen);
    }
    return std::nullopt;
}

Vec2 RandomPlayer::anyPoint() {
    const Size screen = Game().getFrameSize();
    return {std::floor(screen.width * _random.fraction()), std::floor(screen.height * _random.fraction())};
}
