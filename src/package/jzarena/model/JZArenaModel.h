#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/jzarena/JZArenaRecords.h"
#include "package/jzarena/JZArenaTables.h"

struct SC_JZ_ARENA_INFO;

/// The state and rules of the Nine Provinces arena, where players of many servers climb from dan to dan in a season.
class JZArenaModel : public BaseModel {
public:
    void updateInfo(const SC_JZ_ARENA_INFO& info);
    void updateVsList(std::vector<JZArenaOpponent> opponents);
    void updateHonourInfo(std::vector<JZArenaHonour> honours);
    void updateHonourState(const PlayerId& playerId, int count, int state);
    /// That box is claimed now.
    void updateBoxInfo(int index);
    void updateCdTime(Timestamp end);
    void updateFormationHide(const std::vector<Formation_Type>& types, const std::vector<int>& flags);
    /// That award is claimed now.
    void updateDanAward(int id);

    /// From 1, the lowest.
    int getDan() const { return _dan; }
    bool isTopDan() const;
    /// Within the dan; 0 for none.
    int getRank() const { return _rank; }
    Timestamp getEndTime() const { return _end_time; }
    /// No season is running.
    bool getIsNotOpen() const { return _end_time == 0; }
    /// 0 while the player may challenge. Only the server ends the pause.
    Timestamp getCDTime() const { return _cd_time; }
    /// The points for the next dan.
    int getCurIntegral() const { return _cur_integral; }
    const std::vector<JZArenaOpponent>& getVsList() const { return _vsList; }
    const std::vector<JZArenaHonour>& getHonourList() const { return _honourList; }

    /// The boxes may still be those of an earlier dan.
    int getBoxDan() const { return _boxDan; }
    int getBoxProgress() const { return _box_cur_progress; }
    std::vector<JZArenaCfg::Box> getBoxCfgList() const;
    /// Boxes count from 1.
    bool getIsReceive(int index) const;
    /// Whether that award of the dans is claimed.
    bool getIsReward(int id) const;

    /// Missing for a dan without a row.
    ConfigRow<JZArenaCfg> getJZArenaCfg() const;
    /// Best first.
    static std::vector<RankAwardCfg> getRankBands(int dan);
    /// Empty for a rank that earns nothing.
    static ItemCounts getRankAwardList(int dan, int rank);

    /// Whether opponents are kept from seeing that team.
    bool getIsHide(Formation_Type type) const;
    /// How many defence teams must be hidden; only who fields three hides any.
    int getHideNum(int teamNum) const;

    // What a red dot tells.
    bool getIsBoxCanReward() const;
    bool getIsHaveLike() const;
    bool getIsCanUpBattle() const;
    bool getIsBeChallenge() const;
    bool getDanAwardCanReceive() const;
    bool getIsRed() const;

    /// Whether the player wants to see results alone. Stored for each player.
    static bool getIsSkipBattle();
    static void updateSkipState(bool skips);

private:
    std::vector<JZArenaOpponent> _vsList;
    int _dan = 1, _rank = 0;
    Timestamp _end_time = 0, _cd_time = 0;
    int _box_cur_progress = 0, _boxDan = 1;
    std::vector<int> _boxList, _dan_award_id;
    int _cur_integral = 0;
    std::vector<JZArenaHonour> _honourList;
    std::map<Formation_Type, bool> _hideStateDic;
};
