#pragma once

#include "core/mvc/ModuleDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/model/HeroModel.h"
#include "package/props/PropsScreens.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

/// Takes the place of a screen that has no view yet, and keeps what it was opened with.
template <class Args>
class HeroScreenProbe : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/tipsOneMessage.ui";
    using BaseView::BaseView;
    void active(const Args& given) { args = given; }

    Args args;
};

/// The veteran in the game, with the hero controller at hand.
class HeroFixture : public testing::Test {
protected:
    HeroFixture() {
        if (!ModuleDefine::get().findScreen(UI::GetItemView.name)) probe(UI::GetItemView);
        game.advance(1);
    }

    template <class View, class Args>
    void probe(Screen<View, Args> screen) {
        ModuleDefine::get().screensOf<HeroController>().addScreen(Screen<HeroScreenProbe<Args>, Args>{screen});
    }
    /// Closes a probed screen and gives its arguments; nothing when it was not open.
    template <class View, class Args>
    std::optional<Args> takeOpened(Screen<View, Args> screen) {
        const auto view = Game().UI.getOpenUI(Screen<HeroScreenProbe<Args>, Args>{screen});
        if (!view) return std::nullopt;
        Args args = view->args;
        Game().UI.closeUI(screen);
        return args;
    }

    bool toasts(std::string_view text) {
        return game.advanceUntil([&] { return game.shows(text); }, 3);
    }

    TestGame game;
    HeroController& heroes = HeroController::get();
    HeroModel& roster = heroes.getModel();
    EventLog events;
};
