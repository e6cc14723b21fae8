#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/OwnedRecords.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/GuildProtocol.h"

class GuildSkillVo;

enum class GuildActiveState { CanRise = 1, LacksExp, Top };

/// The state and rules of the player's guild.
class GuildModel : public BaseModel {
public:
    void init() override;
    /// After leaving the guild, or with the link.
    void resetData();

    // Members and applicants.
    void initGuildMemberList(const std::vector<GuildMemberVo>& members);
    void updateGuildMemberList(const SC_UPDATE_MEMBER_LIST& change);
    /// Those who are online first, and then by rank.
    std::vector<Ref<GuildMemberVo>> getGuildMemberList() const;
    /// Null for a stranger.
    Ref<GuildMemberVo> getGuildMemberVoByID(const PlayerId& id) const { return _members.find(id); }
    Ref<GuildMemberVo> getSelfGuildMemberVo() const;
    int getGuildViceMasterNum() const;
    /// The others who have not yet done what a kind of log entry tells of.
    std::vector<Ref<GuildMemberVo>> getGuildLogCheckMemberList(GUILD_LOG_TYPE type) const;
    void initGuildApplyList(const std::vector<GuildMemberVo>& applicants);
    void updateGuildApplyList(GuildApplyChange change, const std::vector<GuildMemberVo>& applicants);
    const std::vector<GuildMemberVo>& getGuildApplyList() const { return _applicants; }
    bool getIsHaveGuildApply() const { return !_applicants.empty(); }

    // What the player may do; nothing until his own record has come.
    /// Whether there is anything that he could do with that member.
    bool getIsManagerAccess(const PlayerId& id) const;
    bool getIsMakeVoerAccess() const { return isSelfOneOf({GUILD_POSITION::MASTER}); }
    bool getIsChangePositionAccess() const { return isSelfOneOf({GUILD_POSITION::MASTER}); }
    bool getIsReplaceMasterAccess() const { return isSelfOneOf({GUILD_POSITION::VICE_MASTER, GUILD_POSITION::MASS}); }
    bool getIsDeleteMemberAccess() const { return isOfficer(); }
    bool getIsSendMailAccess() const { return isOfficer(); }
    bool getIsGuildSettingAccess() const { return isOfficer(); }
    bool getIsSendRecruitAccess() const { return isOfficer(); }
    bool getIsApplyAccess() const { return isOfficer(); }
    bool getIsChangeGuildNameAccess() const { return isOfficer(); }
    bool getIsChangeGuildSignAccess() const { return isOfficer(); }
    bool getIsRemindAccess() const { return isOfficer(); }
    bool getIsDupConcentRateAccess() const { return isOfficer(); }
    /// Whether he has been a member for long enough to hand the guild over, and how long that still takes.
    bool getIsMakeVoerMaster() const { return getMakeVoerMasterEndTime() <= 0; }
    Seconds getMakeVoerMasterEndTime() const;

    // The log.
    void initGuildLogListData(const std::vector<GuildLogVo>& entries) { _log = entries, _isLogRed = false; }
    void updateGuildLogList(const GuildLogVo& entry);
    struct LogDay {
        /// Its midnight.
        Timestamp day = 0;
        std::vector<GuildLogVo> entries;
    };
    /// Newest first, both the days and their entries.
    std::vector<LogDay> getGuildLogListByType(GUILD_LOG_TYPE type) const;
    void setGuildLogRed(bool isRed);

    // Contributions. The kinds and the boxes count from 1.
    void updateGuildContributeData(const SC_GUILD_CONTRIBUTE_PANEL& panel);
    const std::vector<GuildContribution>& getContributeList() const { return _contributions.contributions; }
    const std::vector<GuildContribution>& getContributeAwardList() const { return _contributions.boxes; }
    /// What the guild has contributed today.
    Amount getContribute() const { return _contributions.progress; }
    static ItemCount getContributeNeedMoeny(int kind);
    /// The contribution, and then the guild's experience.
    static ItemCounts getContributeAwardExp(int kind);
    static ItemCounts getContributeAwardItem(int box);

    // Skills.
    void updateGuildSkillData(const std::vector<GuildSkillSteps>& list);
    /// Null for a job without one.
    Ref<GuildSkillVo> getGuildSkillVo(JOB job) const;
    /// The lowest level among the guild skills.
    int getCurGuildSkillMinLv() const { return _curGuildSkillMinLv; }
    /// The player has looked at the skill.
    void setGuildSkillLoginCheck(JOB type);

    // The activity level.
    void updateGuildActiveData(const SC_GUILD_ACTIVE_PANEL& panel);
    int getActiveLvl() const { return _active.level; }
    Amount getActiveExp() const { return _active.exp; }
    Amount getToDayExp() const { return _active.todayExp; }
    Amount getWeekExp() const { return _active.weekExp; }
    const std::vector<GuildActiveTask>& getTaskList() const { return _active.tasks; }
    /// Of the step from that level to the next.
    static ItemCounts getGuildActiveAwardList(int level);
    static Amount getActiveUpLvlNeedValue(int level);
    /// Empty above the highest level.
    static AttrValues getGuildActiveAttrList(int level);
    static int getMaxGuildActiveLv();
    bool getGuildActiveIsMaxLvl() const { return getActiveLvl() >= getMaxGuildActiveLv(); }
    GuildActiveState getActiveAwardState() const;

    // Bosses, by their place from 1.
    void updateGuildDupList(const SC_GUILD_DUP_PANEL& panel);
    /// All of them, once the server has told of any.
    const std::vector<GuildDupVo>& getGuildDupList() const { return _bosses; }
    /// Null for an unknown one.
    const GuildDupVo* getGuildDupVo(int id) const;
    /// The boss that the guild is fighting; the last one when all are killed, and 0 before the server has told.
    int getCurDupIndex() const;
    /// Until then nobody can call the guild together.
    Timestamp getConcentrateTime() const { return _concentrateTime; }

    // Red packets.
    void initRedPackageListData(const SC_RED_PACKAGE_PANEL& panel);
    void updateRedPackageData(const SC_UPDATE_RED_PACKAGE& change);
    /// Those that can be grabbed first.
    std::vector<GuildRedPacketVo> getRedPackageList() const;
    /// Null for one that is gone.
    const GuildRedPacketVo* getRedPackage(const RedPacketId& id) const;
    /// The most generous first.
    std::vector<GuildRedPacketRankVo> getRedPackageRankList() const;
    /// How many of that kind the player may still give.
    int getSendPackageCount(int type) const;

    // Red dots.
    bool isShowGuildMemberRed() const { return getIsHaveGuildApply(); }
    bool getIsShowGuildLogRed() const { return _isLogRed; }
    bool isShowContributeRed() const;
    bool isShowGuildSkillRedByType(JOB type) const;
    bool isShowGuildSkillRed() const { return isShowGuildSkillRedByType(_suggestedSkill); }
    bool isShowGuildActiveRed() const { return getActiveAwardState() == GuildActiveState::CanRise; }
    bool getIsCanReceiveRedPacket() const;

private:
    bool isSelfOneOf(std::initializer_list<GUILD_POSITION> positions) const;
    bool isOfficer() const { return isSelfOneOf({GUILD_POSITION::MASTER, GUILD_POSITION::VICE_MASTER}); }
    void initSkillData();
    void suggestSkill();

    OwnedRecords<PlayerId, GuildMemberVo> _members;
    std::vector<GuildMemberVo> _applicants;
    std::vector<GuildLogVo> _log;
    bool _isLogRed = false;

    SC_GUILD_CONTRIBUTE_PANEL _contributions;
    std::map<JOB, Ref<GuildSkillVo>> _skills;
    int _curGuildSkillMinLv = 0;
    /// The one whose red dot shows on the way to the skills; none before the server has told of them.
    JOB _suggestedSkill{};
    SC_GUILD_ACTIVE_PANEL _active;

    std::vector<GuildDupVo> _bosses;
    int _currentBoss = 0;
    Timestamp _concentrateTime = 0;

    std::vector<RedPacketQuota> _redPacketQuotas;
    std::vector<GuildRedPacketVo> _redPackets;
    std::vector<GuildRedPacketRankVo> _redPacketRanks;
};
