#pragma once

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/arena/ArenaProtocol.h"
#include "package/props/model/vo/ItemAwardStateVo.h"

/// The state and rules of the score arena. The server tells all of it unasked.
class ArenaModel : public BaseModel {
public:
    void parseArenaInfo(const SC_ARENA_INFO& info);
    // Both do nothing before the first info.
    void parseArenaTimesUpdate(const SC_ARENA_TIMES_UPDATE& times);
    void parseArenaChallengeListUpdate(const std::vector<ArenaPlayerInfoVo>& opponents);
    void parseArenaPlayerHeroList(const SC_ARENA_PLAYER_HERO_LIST& lineUp);
    /// Another player's is about to be asked for.
    void forgetPlayerHeroList();
    void parseArenaLikeInfo(const SC_ARENA_LIKE_INFO& likes);
    /// A known record only takes the mark of being read. One that is read marks them all.
    void parseArenaChallengeRecord(const std::vector<ArenaRecordVo>& records);
    /// Only the state of an award that is known already changes.
    void parseArenaAwardState(const std::vector<ServerAwardState>& awards);

    /// Null until the arena has reported; the opponents are in it, weakest first.
    const SC_ARENA_INFO* getArenaInfoVo() const { return _info ? &*_info : nullptr; }
    int getChallengeTimes() const { return _info ? _info->challengeTimes : 0; }
    int getFreeChallengeTimes() const { return _info ? _info->freeChallengeTimes : 0; }
    /// Of the period; none before the arena has reported.
    std::optional<Timestamp> getBeginTime() const;

    /// The line-up of the opponent who was looked at last; empty until it has arrived.
    const std::vector<Ref<HeroVo>>& getPlayerHeroList() const { return _playerHeroList; }
    bool isReinforce(int tid) const;

    /// None until the server has told it.
    std::optional<int> getRemainLikeTimes() const;
    /// Also true of the player himself, whom he cannot like.
    bool hasLiked(const PlayerId& playerId) const;

    /// Newest first.
    const std::vector<ArenaRecordVo>& getRecordList() const { return _recordList; }
    /// Whether the player was attacked and has not looked yet.
    bool isShowRecordTip() const;

    /// The awards for a number of challenges, which is their index.
    const AwardStates& getAwardStateList() const { return _awardStateList; }
    bool hasAwardCanGet() const { return hasClaimable(_awardStateList); }

    /// Free challenges raise the red dot until the player first comes to the opponents.
    bool isAlertFreeTimes() const { return _isAlertFreeTimes && getFreeChallengeTimes() > 0; }
    void stopAlertFreeTimes();
    /// Whether something waits inside the arena.
    bool hasNews() const { return isShowRecordTip() || hasAwardCanGet() || isAlertFreeTimes(); }
    bool hasArenaRedPt() const;

    /// Whether fights go straight to their result. At first that depends on the server's age.
    bool getSkipBattle() const;
    void setSkipBattle(bool skips) { _skipBattle = skips; }

private:
    std::optional<SC_ARENA_INFO> _info;
    std::vector<Ref<HeroVo>> _playerHeroList;
    std::vector<int> _reinforceList;
    std::optional<SC_ARENA_LIKE_INFO> _likeInfo;
    std::vector<ArenaRecordVo> _recordList;
    AwardStates _awardStateList;
    bool _isAlertFreeTimes = true;
    mutable std::optional<bool> _skipBattle;
};
