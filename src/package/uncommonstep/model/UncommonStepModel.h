#pragma once

#include "core/mvc/BaseModel.h"
#include "core/timer/TimerManager.h"
#include "package/champion/model/Tournament.h"
#include "package/task/model/vo/TaskVo.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepProtocol.h"
#include "package/uncommonstep/model/vo/KingMatchVo.h"

/// A ranked season as the server last told it: the regular season with its matched fights, the king tier, the knockout
/// of its best, and the paid course.
class UncommonStepModel : public BaseModel, public Tournament {
public:
    using MATCH_TYPE = UncommonStepDefine::MATCH_TYPE;

    /// For a lost link: the knockout and the course stay.
    void initeDataWithoutChampion();

    // The regular season.
    void uncommonStepSeasonInfo(const SC_GET_CFDWS_REGULAR_SEASON_INFO& info);
    void updateBuyCount(int challenges, int bought);

    int getSeason() const { return _season.season; }
    int getArea() const { return _season.area; }
    std::string getAreaName(std::optional<int> area = {}) const;
    Timestamp getUncommonStepBeginTime() const { return _season.begin_time; }
    Timestamp getUncommonStepEndTime() const { return _season.end_time; }
    /// What is next, and when.
    std::string getOffTimeStr() const;
    int getDan() const { return _season.dan; }
    int getDanExp() const { return _season.dan_exp; }
    int getBufferExp() const { return _season.buffer_exp; }
    /// None until the season's info has come.
    ConfigRow<DanCfg> getDanConfigData() const { return ConfigManager::getArenaEliteCfg(getDan()); }
    int getRewardDan() const { return _season.reward_dan; }
    DanRewardState getRewardState() const { return _season.reward_state; }
    int getMyRank() const { return _season.rank; }
    const std::vector<SeriesMatch>& getPromotionList() const { return _season.promotion_list; }

    int getChllangeCount() const { return _season.challenge_count; }
    int getMaxChllangeCount() const;
    int getBuyCount() const { return _season.buy_count; }
    int getResidueBuyCount() const;
    /// The price of the next purchase.
    int getBuyTimeNeedMoney() const;
    /// The lowest VIP level that may still buy today; none when not even the highest may.
    std::optional<int> findBuyingVip() const;
    bool isShowUncommonStepRed() const;

    // The search for an opponent, and the countdown to the fight with him. It outlives the matching screen.
    /// What an earlier search left is forgotten, and the countdown begins.
    void beginSearch();
    /// Nobody has come in time: no fight, unless somebody still comes.
    void endSearch();
    void setMatchPlayerInfo(const SC_CFDWS_REGULAR_SEASON_MATCH& match);
    void clearMatchPlayerInfo();
    const std::optional<MatchedPlayer>& getMatchPlayerVo() const { return _matchPlayer; }
    /// Goes on with the time left, if there is any.
    void startFightEndTimer();
    void removeFightEndTimer();
    int getWaitTime() const { return _timeWait; }
    void resetWaitTime() { _timeWait = 0; }
    /// The player goes into a fight without setting the line-up. The choice is stored.
    bool isSkipSetFormation() const;
    void setSkilFormatoinState(bool skips);

    // The king tier.
    void parseKingUncommonData(const SC_GET_PLAYER_ZZDWS_INFO& info);
    void updataKingUncommonPlayerList(const SC_ZZDWS_REFRESH_CHALLENGE& update);
    void updataKingUncommonCount(int challenges, int bought);
    void refreshKingUncommonRed(const std::vector<KingRedKind>& kinds) { _king.refreshRedInfo(kinds); }
    void updateKingThumbsRed(int left) { _king.updateThumbsRed(left); }

    const KingMatchVo& getKingUncommonStepVo() const { return _king; }
    int getKingBuyLimit() const;
    int getKingResidueBuyCount() const { return getKingBuyLimit() - _king.getBuyCount(); }
    int getKingBuyPrice() const;
    bool isShowKingUncommonRed() const { return _king.getRedDoc(); }
    /// Whether the player's dan is high enough for it.
    bool checkStageStage() const;
    /// The page that matters now.
    MATCH_TYPE getOpenUncommonState() const;
    /// Whether the task guide lists the king days.
    bool isShowTask() const;
    /// The screen was opened from the menu of cross-server wars, and goes to the page that matters.
    void setOpenWay(bool isByMenu) { _isCrossWay = isByMenu; }
    bool isOpenByEnter() const { return _isCrossWay; }

    // The knockout. The pages of the championship's hall read it as a `Tournament`.
    void updateChampionStage(const SC_ZZ_CHAMPION_STAGE_INFO& update);
    void updateMyGuessCoin(const SC_GET_MY_ZZ_GUESS_COIN& coins);
    void updateGroupInfo(UncommonChampionGroupType type, int groupId) { _myGroupId[type] = groupId; }

    State getState() const override { return _state; }
    Timestamp getTimeStamp() const override { return _timestamp; }
    Timestamp getBeginTime() const { return _beginTime; }
    Timestamp getEndTime() const { return _endTime; }
    Stage getStage() const override { return _stage.stage; }
    int getRound() const override { return _stage.round; }
    Timestamp getStageTimestamp() const override { return _stage.stage_timestamp; }
    Amount getGuessCoin() const override { return _coins.guess_coin; }
    const PlayerId& getGuessPlayerId() const override { return _coins.guess_player_id; }
    /// 0 while it is not known.
    int getMyGroupId(UncommonChampionGroupType type) const;

    std::string getRoundName(int round) const override;
    std::string getMatchTitle() const override;
    std::string getStageTitle() const override;
    bool isKingUncommonFinalClose() const { return getState() == State::Not; }
    /// The opponents are being drawn.
    bool isMatch128Info() const { return getState() == State::Match; }

    // The paid course.
    void setCourseInfo(const SC_GET_DAN_COURSE_INFO& course) { _course = course; }
    const std::optional<SC_GET_DAN_COURSE_INFO>& getCorseInfo() const { return _course; }
    /// In their order.
    std::vector<TaskVo> getCourseGoals() const;
    /// The season's further tasks: claimable ones first, claimed ones last.
    std::vector<TaskVo> getSeasonTasks() const;
    bool hasCourseAward() const;
    bool hasSeasonTaskAward() const;
    /// Something of the course or of the season's tasks can be claimed.
    bool isShowUncommonExperienceRed() const { return hasCourseAward() || hasSeasonTaskAward(); }

private:
    int getFightAllowance() const;
    void tickFightEnd();
    void refreshActivityState(Stage stage, Timestamp dayEnd);
    void inviteToGuess() const;

    SC_GET_CFDWS_REGULAR_SEASON_INFO _season;
    KingMatchVo _king;
    std::optional<MatchedPlayer> _matchPlayer;
    int _fightEndTime = 0, _timeWait = 0;
    TimerManager::Id _fightEndTimerID = 0;
    bool _isCrossWay = false;

    State _state = State::Not;
    Timestamp _timestamp = 0, _beginTime = 0, _endTime = 0;
    SC_ZZ_CHAMPION_STAGE_INFO _stage;
    /// Until they arrive, a bet reads as made.
    SC_GET_MY_ZZ_GUESS_COIN _coins;
    std::map<UncommonChampionGroupType, int> _myGroupId;
    std::optional<SC_GET_DAN_COURSE_INFO> _course;
};
