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

std::optional<FeatureState> GuildController::getGuildDupState() const {
    return notBuilt<std::optional<FeatureState>>("guild");
}

void GuildController::openGuildDupBattleSuccView(const BattleResult&) {
    notBuiltOpener("guild");
}

void GuildController::openGuildRedPacketView(int) {
    notBuiltOpener("guild");
}

bool GuildController::isShowMainGuildBtnRed() const {
    return notBuilt<bool>("guild");
}
