/*
 * Registers the guild screens for contributions, skills, activity and red packets on one handle
 * that `modules` gives for GuildController.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/view/GuildActiveViews.h"
#include "package/guild/view/GuildContributeViews.h"
#include "package/guild/view/GuildRedPacketGetView.h"
#include "package/guild/view/GuildRedPacketView.h"
#include "package/guild/view/GuildSkillViews.h"

/// What members give to their guild, and get from it.
void registerGuildGrowthFeature(ModuleDefine& modules) {
    auto guild = modules.screensOf<GuildController>();
    guild.addScreen(UI::GuildContributeView);
    // The one screen here with an option of its own, touchClose; the others keep the default
    // options of addScreen.
    guild.addScreen(UI::GuildContributeAwardView, {.touchClose = true});
    guild.addScreen(UI::GuildSkillView);
    guild.addScreen(UI::GuildSkillResetView);
    guild.addScreen(UI::GuildActiveView);
    guild.addScreen(UI::GuildActiveAwardView);
    guild.addScreen(UI::GuildRedPacketView);
    guild.addScreen(UI::GuildRedPacketGetView);
}
