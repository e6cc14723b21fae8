#include "package/guild/GuildController.h"

#include "core/NotBuilt.h"

void GuildController::clickMainUIGuildBtn() {
    notBuiltOpener("guild");
}

void GuildController::openGuildDupView() {
    notBuiltOpener("guild");
}

void GuildController::openGuildContributeView() {
    notBuiltOpener("guild");
}

void GuildController::openGuildSkillView() {
    notBuiltOpener("guild");
}

void GuildController::openGuildWarView() {
    notBuiltOpener("guild");
}
