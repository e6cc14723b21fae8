#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/QuantityPicker.h"
#include "platform/qx/List.h"

/// Fills a row of "ui/champion_guess_log.ui": on whom the player has bet, and what came of it.
void showBet(const Widget& row, const ChampionGuessLog& bet, const std::string& round);

/// Lets the player choose how many coins to stake. It sends nothing itself.
class ChampionGuessBetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_guess_bet.ui";
    using BaseView::BaseView;
    void active(const ChampionGuessBetArgs& args);

private:
    void bindAllEvents() override;
    void setUp() override;
    void showStake(Amount stake, Amount most) const;
    void confirm();

    ChampionGuessBetArgs _args;
    Ref<QuantityPicker> _stake = QuantityPicker::create(find("wt_form"));
};

/// The player's bets in a tournament, and what came of them.
class ChampionGuessLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_guess_log.ui";
    using BaseView::BaseView;
    void active(ChampionDefine::InfoType infoType);

private:
    void addAllGlobalEventHandler() override;
    void onUpdateGuessLog(const std::vector<ChampionGuessLog>& bets);

    ChampionDefine::InfoType _infoType{};
    Ref<List> _bets = find<List>("pgv1");
};
