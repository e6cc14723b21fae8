#pragma once

#include "core/mvc/BaseModel.h"
#include "package/beautybattle/BeautyBattleProtocol.h"

struct ContestAchievement {
    int id = 0;
    TaskState state{};
    Amount curPro = 0, maxPro = 0;
    ItemCounts awardList;
};

struct BeautyBattleData {
    /// As last sent, with the times, votes and choices that have changed since.
    SC_BEAUTY_BATTLE_INFO info;
    std::vector<ContestAchievement> achievementList;
    /// The player's camp, 1 or 2.
    int playerTeam = 0;
    /// The types of the line-ups that stay out of the final.
    std::vector<int> hideIds;
    /// Until when the match stands, in server time; 0 for none.
    std::int64_t battleTime = 0;
    /// The area that the player last went to fight for; 0 for none.
    int pveStageId = 0;
};

/// The contest as far as the player has a part in it.
class BeautyBattleModel : public BaseModel {
public:
    /// Null until the server has told of the contest. Screens read it at the moment of use.
    BeautyBattleData* getBeautyBattleData() { return _data ? &*_data : nullptr; }

    void parseBeautyBattleInfoMsg(const SC_BEAUTY_BATTLE_INFO& info);
    void parseBeautyBattleAchievement(const SC_BEAUTY_BATTLE_ACHIEVEMENT& packet);

    /// Whether there is something to vote for, to fight or to claim.
    bool getBeautyBattleHasRed() const;
    bool isRunning() const;

private:
    BeautyBattleData& makeData() { return _data ? *_data : _data.emplace(); }

    std::optional<BeautyBattleData> _data;
};
