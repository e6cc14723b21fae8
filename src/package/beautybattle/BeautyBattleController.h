#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class BeautyBattleModel;
struct FuncInfoUpdate;
struct SC_BEAUTY_BATTLE_ACHIEVEMENT;
struct SC_BEAUTY_BATTLE_AREA_INFO;
struct SC_BEAUTY_BATTLE_INFO;
struct SC_BEAUTY_BATTLE_PVP_INFO;
struct SC_BEAUTY_BATTLE_UPDATE_TIMES;
using ContestTeamId = Id<"contest team">;

/// The entry point of the Beauty Battle, a contest of two camps. They vote on the areas of a map and fight for them,
/// and then meet in a final of rounds.
class BeautyBattleController : public Controller<BeautyBattleController, BeautyBattleModel> {
public:
    /// The map; it says so when the feature is locked.
    void openBeautyBattleView();
    void openBeautyBattleGreetView(int playerTeam);
    void openBeautyBattlePromptView();
    void openBeautyBattleStrategyView();
    /// On the first two visits: the greeting makes it due once more.
    void showStrategyWhenDue();
    void openBeautyBattleRankView();
    void openBeautyBattleAwardView();
    void openBeautyBattleShopView();
    void openBeautyBattleMatchView();
    void openBeautyBattleVoteView(int areaId);
    void openBeautyBattlePveView(int areaId);
    void openBeautyBattlePvpView(int areaId);

    /// Whether the main screen has its icon. The first call of a day also opens the contest's prompt.
    bool getBeautyBattleIsShow();

    void reqBeautyBattleAreaInfo();
    void reqBeautyBattleAreaVote(int areaId);
    /// Casts a vote.
    void reqBeautyBattleAreaPlayerVote(int areaId);
    void reqBeautyBattleAreaPve(int areaId);
    void reqBeautyBattleAreaPvp();
    void reqBeautyBattleBuyTimes();
    void reqBeautyBattleRankAward();
    void reqBeautyBattleGetAchievementAward(int achievementId);

    // The matches of the final.
    void reqBeautyBattleFormationInfo();
    /// The types of the line-ups that stay out.
    void reqBeautyBattleSetMatch(const std::vector<int>& hideIds);
    void reqBeautyBattleMatchInfo();
    /// Asks for an opponent.
    void reqBeautyBattleMatch();
    /// The player's teams in their new order; none while no match stands.
    void reqBeautyBattleMatchList(const std::vector<ContestTeamId>& teamIds);
    void reqBeautyBattleIsSkip(bool isSkip);
    void reqBeautyBattleBattleStart();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onCloseBeautyBattleHandler(const FuncInfoUpdate& update);

    void onSCBeautyBattleInfo(const SC_BEAUTY_BATTLE_INFO& packet);
    void onSCBeautyBattleUpdateTimes(const SC_BEAUTY_BATTLE_UPDATE_TIMES& packet);
    void onSCBeautyBattleAchievement(const SC_BEAUTY_BATTLE_ACHIEVEMENT& packet);
    void onSCBeautyBattleAreaInfo(const SC_BEAUTY_BATTLE_AREA_INFO& packet);
    void onSCBeautyBattlePvpInfo(const SC_BEAUTY_BATTLE_PVP_INFO& packet);
};
