#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

class GuildModel;
struct BattleResult;
struct GuildMemberVo;
struct SC_GUILD_APPLY;
struct SC_GUILD_DUP_PANEL;
enum class GuildApplyAction;
enum class GuildApplyDecision;
enum class RedPacketTab;
namespace GuildDefine {
enum class GUILD_LOG_TYPE;
enum class GUILD_POSITION;
enum class GUILD_RECRUIT;
}  // namespace GuildDefine
using RedPacketId = Id<"red packet">;

/// The entry point of the guild and its wars.
class GuildController : public Controller<GuildController, GuildModel> {
public:
    // Screens. Those that need a guild lead a player without one to the list of guilds.
    void clickMainUIGuildBtn();
    void openGuildNotMainView();
    void openGuildView();
    void openGuildMemberView();
    void openGuildManagerView(const Ref<GuildMemberVo>& member);
    void openGuildApplyView();
    void openGuildSettingView();
    void openGuildChangeNameView();
    void openGuilChangedSignView();
    void openGuildMailView();
    void openGuildLogView();
    void openGuildLogCheckMemberView(GuildDefine::GUILD_LOG_TYPE type);
    void openGuildContributeView();
    void openGuildContributeAwardView(const ItemCounts& awards);
    void openGuildSkillView();
    void openGuildSkillResetView(JOB type);
    void openGuildActiveView();
    void openGuildActiveAwardView();
    void openGuildRedPacketView();
    void openGuildRedPacketView(RedPacketTab tab);
    void openGuildRedPacketGetView(const RedPacketId& id);
    /// Returns the player into the fight with a boss while it runs; otherwise the server's answer opens the screen.
    void openGuildDupView();
    void openGuildDupRankView(int dupId);
    void openGuildDupRankAwardView(int dupId);
    void openGuildDupBattleSuccView(const BattleResult& result);

    /// The bosses' line in the list of daily plays.
    std::optional<FeatureState> getGuildDupState() const;

    // Red dots.
    bool isShowMainGuildBtnRed() const;
    /// A try at the bosses is left.
    bool isShowGuildDupBtnRed() const;

    // Joining. An empty name asks for the default list.
    void reqGuildList(const std::string& name = {});
    void reqGuildCreate(const std::string& name, const std::string& declaration, GuildDefine::GUILD_RECRUIT mode,
                        int lvlLimit);
    void reqGuildApply(GuildApplyAction action, const GuildId& guildId);
    void reqGuildQuit();

    // Members.
    void reqGuildApplyDisPose(GuildApplyDecision decision, const PlayerId& playerId);
    void reqMemberDelete(const PlayerId& playerId);
    void reqMemberPosition(const PlayerId& playerId, GuildDefine::GUILD_POSITION position);
    void reqMasterMakeOver(const PlayerId& playerId);
    void reqMasterReplace();
    void reqNoticeInvitAtion();
    void reqGuildRemind(GuildDefine::GUILD_LOG_TYPE type);

    // What the guild shows of itself.
    /// The answer is `GuildSettingInfo`.
    void reqGuildSetting();
    void reqSettingGuildOpenRecruit(GuildDefine::GUILD_RECRUIT mode, int lvlLimit);
    void reqSettingGuildName(const std::string& name);
    void reqSettingGuildDeclaration(const std::string& declaration);
    /// To every member.
    void reqGuildMail(const std::string& text);

    // Contributions, skills and the activity level.
    void reqGuildCotribute(int kind);
    void reqGuildContributeBox(int box);
    void reqUpgradeGuildSkill(JOB type);
    /// The answer is `UpdateResetGuildSkill`.
    void reqResetGuildSkillPanel(JOB type);
    void reqResetGuildSkill(JOB type);
    void reqGuildActiveUpgrade();

    // Bosses.
    void reqGuildDupPanel();
    void reqGuildDupBuyTime();
    void reqGuildDupAddAttack();
    void reqGuildDupConcentRate();
    /// The answer is `UpdateGuildDupRank`.
    void reqGuildDupRank(int dupId);
    void reqGuildDupPraise(const PlayerId& playerId, int dupId);

    // Red packets.
    void reqRedPackagePanel();
    void reqGetRedPackage(const RedPacketId& id);
    /// The answer is `GuildRedPackageGetList`.
    void reqGuildRedPackageGetList(const RedPacketId& id);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void backLogin() override;
    void onSCGuildApply(const SC_GUILD_APPLY& packet);
    void onSCGuildDupPanel(const SC_GUILD_DUP_PANEL& packet);

    /// The next panel of the bosses opens their screen.
    bool _needOpenView = false;
};
