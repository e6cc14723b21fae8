#pragma once

#include "package/battle/BattleProtocol.h"
#include "package/battle/model/BattleTraits.h"

/// What the header of a fight says: who fought, where, and how it ended. The fixed half of `OneBattleDataVo`.
class BattleHeaderVo {
public:
    const BattleId& getId() const { return _header.battleId; }
    BATTLE_TYPE getBattleType() const { return _header.battleType; }
    std::int64_t getStartTime() const { return _header.battleStartTime; }
    int getDupId() const { return _header.dupId; }
    int getSource() const { return _header.source; }
    int getChannelId() const { return _header.channel; }
    bool getSelfIsWin() const { return _header.result == 1; }
    bool getIsReplay() const { return _header.isResend == BattleResend::Replay; }
    const std::vector<Json>& getExtDataList() const { return _header.dataList; }
    /// The extra value at a 0-based index, whether it came as a number or as a text.
    static std::optional<Amount> getExtNumber(const std::vector<Json>& dataList, int index);

    const std::string& getLeftName() const { return _left.player_name; }
    const std::string& getRightName() const { return _right.player_name; }
    const PlayerId& getLeftPlayerId() const { return _left.player_id; }
    const PlayerId& getRightPlayerId() const { return _right.player_id; }
    int getLeftHead() const { return _left.player_head; }
    int getRightHead() const { return _right.player_head; }
    int getLeftLevel() const { return _left.level; }
    int getRightLevel() const { return _right.level; }
    int getLeftRank() const { return _left.rank; }
    int getRightRank() const { return _right.rank; }
    int getLeftFomation() const { return _left.fomation; }
    int getRightFomation() const { return _right.fomation; }

    /// For one type: `battle->is(BATTLE_TYPE::Story)`.
    bool is(BATTLE_TYPE type) const { return getBattleType() == type; }
    const BattleTraits& getTraits() const { return BattleDefine::getTraits(getBattleType()); }
    bool getIsDramaType() const { return is(BATTLE_TYPE::Drama); }
    bool getIsWaveBattleType() const { return getTraits().has(BattleTraits::Wave); }
    bool getIsBeautyBattle() const { return getTraits().has(BattleTraits::BeautyBattle); }
    bool getIsCompareType() const { return getTraits().has(BattleTraits::Compare); }
    bool getIsDailyDup() const { return getTraits().has(BattleTraits::DailyDup); }
    bool getIsPartsOfPVP() const { return getTraits().has(BattleTraits::Pvp); }
    bool getIsPartsOfPVE() const { return getTraits().has(BattleTraits::Pve); }
    bool getTaotieBossIsBattling() const { return getTraits().has(BattleTraits::Taotie); }
    bool getHasStartTipEffect() const { return !getTraits().has(BattleTraits::Endless); }
    bool isShowTotalDamage() const { return getTraits().has(BattleTraits::BossDamage); }
    bool getSkipsToHalfTime() const { return getTraits().has(BattleTraits::SkipsToHalf); }

    /// The round limit that the player is shown.
    int getMaxRoundNum() const;
    /// A skipped fight is never shown.
    bool getIsSkipBattle() const;
    /// The caption of the skip button.
    std::string getSkipTxt() const;

protected:
    void setHeader(SC_BATTLE header);

    /// Without its units and its log.
    SC_BATTLE _header;

private:
    BattlePlayerInfo _left, _right;
};
