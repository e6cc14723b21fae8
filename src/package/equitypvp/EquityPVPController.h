#pragma once

#include "core/mvc/BaseController.h"
#include "core/timer/TimerManager.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/GameTypes.h"
#include "package/equitypvp/model/EquityPVPDefine.h"
#include "package/formation/model/FormationDefine.h"

class EquityPVPModel;
struct SC_ALL_PEOPLE_COMPETITION_MATCH;
struct SC_PEOPLE_COMPETITION_BUY_COUNT;
struct VideoVsRecord;

struct EquityArtifactLevels {
    int level = 0;
    int refineLevel = 0;
};

/// The entry point of the fair-rule contest.
class EquityPVPController : public Controller<EquityPVPController, EquityPVPModel> {
public:
    /// Says so while no season runs.
    void openEquityPvpView();
    void openEquityPvpBattleResult(const Ref<VideoVsRecord>& record);

    /// The levels that every artifact has at the player's dan.
    EquityArtifactLevels getCupEquityArtifactInfo() const;
    int getArtifactLv() const;
    int getCurEquityArtifactSkillLv() const;

    /// The line-ups that fight at the player's dan.
    std::vector<Formation_Type> getFormationList(
        EquityPVPDefine::FormatType kind = EquityPVPDefine::FormatType::Atk) const;
    /// Toasts unless each defence team has a hero.
    bool checkFormatNum() const;

    /// Begins with a match, or with the purchase of a challenge that leads to one. False while a defence team is empty.
    bool challenge();
    /// The same without the match.
    void buyChallenge();

    void reqEquityCompetitionInfo();
    void reqEquityCompetitionDanInfo(int dan);
    void reqEquityCompetitionMatch(EquityPVPDefine::MatchType matchType);
    void reqEquityCompetitionLog();
    void reqEquityCompetitionDanAward(int dan);
    void reqPeopleAwardInfo();
    void reqPeopleRankRate();
    /// The answer fires `TEAM_VIDEO_DATALIST`.
    void reqEquityPvpVideoDetail(const BattleId& battleNum);

    /// The seconds since the present opponent was found.
    int getMatchTime() const { return _matchTime; }
    /// The countdown to the attack rests from its request until it turns out that no fight follows.
    void starBattleCount();
    void killBattleCount();

private:
    void registerSocketHandler() override;
    void reconnect() override;
    void backLogin() override;

    void onSCAllPeopleCompetitionMatch(const SC_ALL_PEOPLE_COMPETITION_MATCH& packet);
    void onSCPeopleCompetitionBuyCount(const SC_PEOPLE_COMPETITION_BUY_COUNT& packet);
    void onInfo(bool hasRisen);
    void offerPurchase(const Callback<>& next);
    void countMatchTime();
    /// Brings the red dot up to date, before the day's turn at that moment.
    void refreshStateTimer();

    TryPurchase _purchase;
    bool _isSearching = false;
    int _matchTime = 0;
    TimerManager::Id _matchTimer = 0, _dayTimer = 0;
};
