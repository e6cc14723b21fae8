#pragma once

#include <deque>

#include "core/mvc/BaseModel.h"
#include "package/nationalwar/NationalWarProtocol.h"

/// The national war as the server last reported it, and the map's questions about it. Its pass has a model of its own.
class NationalWarModel : public BaseModel {
public:
    using Stage = NationalWarDefine::Stage;
    using SHOP_TYPE = ShopDefine::SHOP_TYPE;

    // What the packets bring. Each fires the events that belong to it.
    void updateStage(const SC_NATIONAL_WAR_STAGE& packet);
    /// Cities that no stage has named are ignored.
    void updateCityList(const std::vector<NationalWarCityVo>& cities);
    void updateServerList(const std::vector<NationalWarServerVo>& servers);
    void updateEventInfo(const NationalWarEventCityVo& event);
    void updateAttackTransCount(const SC_NATIONAL_WAR_ST& counts);
    void updateLastCity(int cityId);
    void updateRewardState(int state);
    void updateFlagTask(const SC_NATIONAL_FLAG_TASK& packet);
    void parseLuckyServerData(const SC_NATIONAL_DIAL& dial);
    void parseLuckyDrawRecordData(const SC_NATIONAL_DIAL_DRAW_RECORD& records);

    // The war.
    Stage getStage() const { return _stage; }
    bool getIsNotOpen() const { return _stage == Stage::NotOpen; }
    bool getIsOpening() const { return _stage == Stage::IsOpen; }
    bool getIsEnd() const { return _stage == Stage::IsEnd; }
    std::int64_t getEndTime() const { return _endTime; }
    /// How long the stage still lasts, in words.
    std::string getEndTimeStr() const;
    bool getIsSuspend() const { return _isSuspended; }
    int getSeason() const { return _season; }
    /// None between two seasons.
    ConfigRow<NationalWarCfg> getSeasonCfg() const;
    /// The shop of the running season.
    SHOP_TYPE getShopId() const;

    // The cities. Those that the season does not have are without a configuration, which reads as zeros.
    const std::vector<NationalCityCfg>& getCityCfgList() const;
    const NationalCityCfg& getCityCfg(int cityId) const;
    /// What the city brings its owner.
    std::string getCityProfit(int cityId) const;
    std::string getCityAttr(int cityId) const;
    /// By id.
    const std::map<int, NationalWarCityVo>& getCities() const { return _cities; }
    /// Null for one that the server has not reported.
    const NationalWarCityVo* getCityVo(int cityId) const { return findCity(cityId); }
    bool getIsFull(const NationalWarCityVo& city) const;
    int getMyPositionCity() const { return _myCityId; }
    std::vector<NationalWarCityVo> getServerCityList() const;
    /// The capital that the server holds, or null.
    const NationalWarCityVo* getServerCity(int serverId) const;
    const NationalWarCityVo* getMyServerCity() const { return getServerCity(_myServerId); }
    /// Without the capitals.
    std::vector<NationalWarCityVo> getCityListByServerId(int serverId) const;

    // The servers.
    int getMyServerId() const { return _myServerId; }
    /// In the order of their flags.
    std::vector<NationalWarServerVo> getServerList() const;
    /// The best first: by score, and at the same score by the number of cities.
    std::vector<NationalWarServerVo> getServerRanking() const;
    const NationalWarServerVo* getServerVo(int serverId) const;
    const NationalWarServerVo* getMyServerVo() const { return getServerVo(_myServerId); }
    /// Its place in that order, from 1; 0 if it has none.
    int getServerIndex(int serverId) const;
    bool getIsUnionServer(int serverId) const;
    /// What its cities bring in an hour.
    Amount getPerHourScoreByServerId(int serverId) const;
    /// Its score and, in that colour, what an hour adds to it; in rich text.
    std::string getScoreText(const NationalWarServerVo& server, std::string_view hourColor) const;
    Amount getMyServerScore() const;
    /// Which war of the player's server this is, from 1.
    int getOpenNum() const;

    // The rules of the map.
    bool getIsMyCity(int cityId) const;
    bool getIsMyUnionCity(int cityId) const;
    /// The owner's place among the servers; 0 for a neutral city.
    int getFlag(int cityId) const;
    /// Whether the player's side borders on the city and could strike it.
    bool getIsCanAttack(int cityId) const;
    /// Whether the player can, from where he stands. The attacks that he has left are another matter.
    bool getIsICanAttack(int cityId) const;
    /// Whether he can move there. Neither his moves nor the room in the city count.
    bool getIsCanTransfer(int cityId) const;
    /// Whether a city of the player's side is cut off from the capitals of its owner and his allies.
    bool getIsBesieged(int cityId) const;
    /// The cities from the second back to the first, without the first; empty when no way is open.
    std::vector<int> getPath(int from, int to) const;
    std::vector<int> getGotoPath(int cityId) const { return getPath(_myCityId, cityId); }

    // The events of cities.
    const NationalWarEventCityVo* getEventCityVo(int cityId) const;
    /// Those that run.
    std::vector<NationalWarEventCityVo> getEventCityList() const;
    bool getIsShopEventCity(int cityId) const;
    /// The running shop that the player is sent to, or null: one in a city of his server comes first, since he can buy
    /// there.
    const NationalWarEventCityVo* getRandomShopEvent() const;

    // What the player has left.
    int getAttackCount() const { return _counts.attacks; }
    int getTransferCount() const { return _counts.moves; }
    /// When the next attack and the next move come; 0 while there is nothing to wait for.
    std::int64_t getAttackRecoverTime() const { return _counts.attackRecovery; }
    std::int64_t getTransferRecoverTime() const { return _counts.moveRecovery; }
    std::string getAttackRecoverTimeStr() const;
    std::string getTransferRecoverTimeStr() const;

    // Rewards and red dots.
    bool getCanReward() const { return _rewardState == 1; }
    /// Whether an award or a task waits for the player.
    bool getShowRed() const;

    // The tasks for the season's war flag.
    /// The group that the player works on.
    int getFlagTaskShowType() const;
    /// The ids of its tasks.
    std::vector<int> getFlagTaskList() const;
    const NationalWarFlagTaskInfoVo* getFlagTaskVoById(int taskId) const;
    bool getIsAllFlagTaskAwardReceiveFinish() const;
    bool getFlagFinalAwardIsReceive() const { return _flagFinalState == ITEM_AWARD_STATE::Got; }
    bool getFlagFinalAwardCanReceive() const;
    bool getFlagTaskRed() const;

    // Notes, the oldest first.
    void updateNote(const std::string& text);
    std::optional<std::string> getNote();

    // The lucky dial.
    const SC_NATIONAL_DIAL& getLuckyData() const { return _dial; }
    const Columns<NationalDialRecord>& getLuckyRecordData() const { return _dialRecords; }
    /// Cleared when the player has opened the dial.
    bool getLuckyTreasureRed() const { return _showsDialRed; }
    void setLuckyTreasureRed(bool shows) { _showsDialRed = shows; }

    NationalWarDefine::GuideStep getGuideStep() const { return _guideStep; }
    void updateGuideStep(NationalWarDefine::GuideStep step) { _guideStep = step; }

private:
    const NationalWarCityVo* findCity(int cityId) const;
    bool isOnMySide(int cityId) const { return getIsMyCity(cityId) || getIsMyUnionCity(cityId); }
    /// An enemy's or neutral city other than a capital.
    bool isTarget(int cityId) const;

    Stage _stage{};
    std::int64_t _endTime = 0;
    int _season = 1;
    int _myServerId = 0, _myCityId = 0;
    bool _isSuspended = false;
    std::map<int, NationalWarCityVo> _cities;
    std::map<int, NationalWarServerVo> _servers;
    std::vector<int> _serverOrder;
    std::map<int, NationalWarEventCityVo> _events;
    SC_NATIONAL_WAR_ST _counts;
    int _rewardState = 0;

    ITEM_AWARD_STATE _flagFinalState{};
    std::map<int, NationalWarFlagTaskInfoVo> _flagTasks;
    std::deque<std::string> _notes;
    SC_NATIONAL_DIAL _dial;
    Columns<NationalDialRecord> _dialRecords;
    bool _showsDialRed = true;
    NationalWarDefine::GuideStep _guideStep{};
};
