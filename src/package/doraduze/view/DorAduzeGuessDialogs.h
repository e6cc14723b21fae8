#pragma once

#include "package/champion/view/ChampionGuessDialogs.h"
#include "package/doraduze/DorAduzeProtocol.h"
#include "package/doraduze/DorAduzeScreens.h"

/// The player's bets in the war, and what came of them.
class DorAduzeGuessLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_guess_log.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showBets(const SC_GET_MY_HZ_GUESS_LOG& log);
};

/// A stake of as many coins as the player holds. Nothing opens it.
class DorAduzeGuessBetView : public ChampionGuessBetView {
public:
    using ChampionGuessBetView::ChampionGuessBetView;
    void active(const DorAduzeGuessBetArgs& args);
};
