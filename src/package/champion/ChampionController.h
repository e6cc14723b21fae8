#pragma once

#include "core/mvc/BaseController.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/FeatureState.h"

class ChampionModel;

/// The entry point of the championship: six scored rounds, then a knockout of the last 32, with bets on its matches.
class ChampionController : public Controller<ChampionController, ChampionModel> {
public:
    using InfoType = ChampionDefine::InfoType;
    using RequestType = ChampionDefine::RequestType;

    /// For the list of the day's plays; none while nothing is fought.
    std::optional<FeatureState> getChampionState() const;
    /// Bets are open: leads the player to them, also out of a fight.
    void inviteToGuess();

    void openArenaChampionMatchView();
    void openRules();
    void openChampionRankAwardView();
    void openArenaChanpionRankView();
    void openChampionMatchLogView();
    void openBarrageView();
    void closeBarrageView();

    // Shared with other tournaments.
    void openChampionReportView(const ChampionReport& report);
    void openChampionGuessBetView(const ChampionGuessBetArgs& args);
    void openChampionGuessLogView(InfoType infoType = InfoType::Champion);
    void openActivitySignView(const ActivitySignArgs& args);
    void openBarrageEditView(InfoType infoType = InfoType::Champion);

    void reqChampionBaseInfo();
    void reqMyCompetitionInfo(RequestType type = RequestType::Load);
    void reqMyGuessInfo(RequestType type = RequestType::Load);
    void reqMyGuessCoin();
    void reqTop32Info(RequestType type = RequestType::Load);
    void reqTop4Info(RequestType type = RequestType::Load);
    void reqChampionVsInfo(RequestType type, int battleNumber);
    void reqChampionVsLog();
    void reqChampionGuessLog();
    void reqChampionPlayGuess(int battleNumber, Amount amount, const PlayerId& playerId);
    void reqChampionRank();
    /// Costs one of the arena's likes; refuses politely when none are left.
    void reqWorshipPlayer(const PlayerId& playerId);
    /// Opens the hero's card.
    void reqGetGuessPlayerHeroInfo(const PlayerId& playerId, int heroTid);
    /// Opens the report of a fought match.
    void reqChampionReport(const BattleId& battleId);

private:
    void registerSocketHandler() override;
    void registerListHandlers();
    void onSCGetChampionCoin(const SC_GET_CHAMPION_COIN& packet);
    void onSCChampionTop3Result(const SC_CHAMPION_TOP3_RESULT& packet);
};
