#pragma once

#include "support/ScratchFolder.h"
#include "support/TestGame.h"
#include "sweeps/play/BadLine.h"
#include "sweeps/play/Controls.h"
#include "sweeps/play/LeakWatch.h"
#include "sweeps/play/TapWatch.h"

/// Plays the client from its logo on, doing at random what players and their phones do to it, on whatever is on the
/// screen. It knows no feature but the login. The seed decides everything, so a game repeats step for step.
class RandomPlayer {
public:
    /// Hears a line before each step is taken, so that the last one is there even after a crash.
    using Journal = std::function<void(const std::string&)>;

    RandomPlayer(std::uint64_t seed, Journal journal);
    /// Stops at the test's first failure. Ends the client.
    void play(int steps);

private:
    struct Target {
        Control control;
        Vec2 point;
    };
    struct Move {
        void (RandomPlayer::*make)();
        double weight;
        /// It might free a stuck screen, so it is left out on the way home.
        bool isMishap = false;
    };

    // The course of a game: RandomPlayer.cpp.
    TestOptions chooseDevice();
    void launch();
    void step();
    void makeAnyMove();
    void watchForStuckScreen();
    bool isHome() const;
    void note(std::string_view what);
    void pass(double seconds);
    std::optional<Target> findTarget();
    Vec2 anyPoint();
    bool chance(double share) { return _random.fraction() < share; }
    template <class T>
    T oneOf(std::initializer_list<T> values) {
        return values.begin()[_random.between(0, static_cast<int>(values.size()) - 1)];
    }

    // The moves: RandomMoves.cpp.
    void tap();
    void tapTwice();
    void tapAnywhere();
    void longPress();
    void drag();
    void turnWheel();
    void wait();
    void pressBack();
    void changeLag();
    void cutLink();
    void leaveForAWhile();
    void getKicked();
    void returnToLogin();
    bool tapAControl();
    void typeIfAsked();
    void breakLine();

    std::uint64_t _seed;
    Journal _journal;
    Random _random;
    std::string _account;
    /// Scales the chance of mishaps: a calm game gets further, a rough one is interrupted everywhere.
    double _roughness = 1;
    ScratchFolder _editorFolder;
    LeakWatch _leaks;
    TapWatch _taps;
    std::optional<BadLine> _line;
    std::optional<TestGame> _game;
    std::set<std::string_view> _reached;

    int _step = 0;
    std::vector<Control> _controls;
    Curiosity _curiosity;
    /// While the player only looks for the way to the city, trying everything afresh.
    std::optional<Curiosity> _wayHome;
    int _stepsAway = 0, _stepsHomeward = 0, _stepsUnchanged = 0;
    std::size_t _lastLook = 0;
    bool _hasEntered = false, _isKicked = false;
};
