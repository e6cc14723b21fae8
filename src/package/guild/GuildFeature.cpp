/*
 * Registers the guild with the module system: its config tables, its controller and screens that
 * the controller opens by id.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildSkillTables.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/view/GuildDupRankViews.h"
#include "package/guild/view/GuildDupView.h"
#include "package/guild/view/GuildJoinViews.h"
#include "package/guild/view/GuildLogView.h"
#include "package/guild/view/GuildMemberViews.h"
#include "package/guild/view/GuildSettingViews.h"
#include "package/guild/view/GuildView.h"

void registerGuildFeature(ModuleDefine& modules) {
    // The getters are passed, not called, so when a table is read is up to ModuleDefine.
    modules.addTables(ConfigManager::getGuildConfig, ConfigManager::getGuildActiveCfg,
                      ConfigManager::getGuildActiveTaskCfg, ConfigManager::getGuildDupCfg,
                      ConfigManager::getGuildRedPacketCfg);
    modules.addTables(ConfigManager::getGuildSkillAttrCfg, ConfigManager::getGuildSkillAttrAddCfg,
                      ConfigManager::getGuildSkillUpLvlCfg);
    // Screens are added through the returned handle, which ties them to this controller and
    // ModuleID::Guild.
    auto guild = modules.addController<GuildController>(ModuleID::Guild);
    guild.addFullScreen(UI::GuildNotMainView);
    // Pages rather than screens of their own: openGuildNotMainView() names one of them,
    // GuildListView, as the tab of GuildNotMainView.
    guild.addPages(UI::GuildListView, UI::GuildCreateView, UI::GuildSearchView);
    guild.addFullScreen(UI::GuildView);
    guild.addScreen(UI::GuildMemberView);
    // touchClose is set just for this screen and GuildDupRankAwardView; the others keep the
    // default options.
    guild.addScreen(UI::GuildManagerView, {.touchClose = true});
    guild.addScreen(UI::GuildApplyView);
    guild.addScreen(UI::GuildSettingView);
    guild.addScreen(UI::GuildChangeNameView);
    guild.addScreen(UI::GuilChangedSignView);
    guild.addScreen(UI::GuildMailView);
    guild.addScreen(UI::GuildLogView);
    guild.addScreen(UI::GuildLogCheckMemberView);
    guild.addScreen(UI::GuildDupView);
    guild.addScreen(UI::GuildDupRankView);
    guild.addScreen(UI::GuildDupRankAwardView, {.touchClose = true});
    guild.addScreen(UI::GuildDupBattleSuccView);
}
