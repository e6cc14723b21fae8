#pragma once

#include "support/Scenario.h"

TestOptions optionsOf(const Scenario& scenario, Size screen = kPhone);

/// A client on which the scenario has opened its screen.
class OpenScreen {
public:
    explicit OpenScreen(const Scenario& scenario, Size size = kPhone);

    std::vector<Ref<Widget>> widgets() const;
    /// One of each name: the same button of every row counts once.
    std::map<std::string, Ref<Widget>> controls() const;
    /// Closes what taps have opened since, as the player would before he goes on with this screen.
    void closeNewcomers();

    TestGame game;
    Ref<BaseView> view;

private:
    std::vector<UIName> _openAtFirst;
};

/// Whether the widget answers a touch.
bool isControl(const Ref<Widget>& widget);
/// "BagView_chips", as its pictures and its tests are called.
std::string nameOf(const Scenario& scenario);
