/*
 * Registers the guild war with the module system: its three config tables, its controller and each
 * screen declared in GuildWarScreens.h. The controller is added before the screens because they
 * are attached to the handle that it returns.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarScreens.h"
#include "package/guild/war/GuildWarTables.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/guild/war/view/GuildWarAchievementView.h"
#include "package/guild/war/view/GuildWarChallengeViews.h"
#include "package/guild/war/view/GuildWarListViews.h"
#include "package/guild/war/view/GuildWarRecordViews.h"
#include "package/guild/war/view/GuildWarShopView.h"
#include "package/guild/war/view/GuildWarView.h"

// A new screen needs both a SCREEN declaration and a line here, and a new table has to join the
// list below.
void registerGuildWarFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGuildBattleVsCfg, ConfigManager::getGuildBattleScoreCfg,
                      ConfigManager::getGuildBattleRankCfg);
    auto war = modules.addController<GuildWarController>(ModuleID::GuildWar);
    war.addFullScreen(UI::GuildWarView);
    war.addScreen(UI::GuildWarAttackListView);
    war.addScreen(UI::GuildWarChallengeInfoView);
    war.addScreen(UI::BattleGuildWarSuccView);
    war.addScreen(UI::GuildWarRecordView);
    war.addScreen(UI::GuildWarLogView);
    war.addScreen(UI::GuildWarBattleListView);
    war.addScreen(UI::GuildWarRankView);
    war.addScreen(UI::GuildWarAwardListView);
    // The one screen here with touchClose set; the others keep the defaults of addScreen.
    war.addScreen(UI::GuildWarBoxListView, {.touchClose = true});
    war.addScreen(UI::GuildWarShopView);
    war.addScreen(UI::GuildWarAchievementView);
}
