#pragma once

#include "package/battle/BattleController.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/GuildProtocol.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/model/GuildModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace guild_test {

/// Gives the player another position in his guild.
inline void setPosition(TestGame& game, GUILD_POSITION position) {
    GuildMemberVo self = *GuildController::get().getModel().getSelfGuildMemberVo();
    self.position = position;
    game.push(SC_UPDATE_MEMBER_LIST{.updateList = {self}});
}

/// From the line-up editor to the victory.
inline void winBossFight(TestGame& game) {
    tapAndSettle(game, "btn_battle");
    require(BattleController::get().getIsInBattleTime(BATTLE_TYPE::GuildDup), "no such battle runs");
    BattleController::get().skipBattle(BATTLE_TYPE::GuildDup);
    game.settle();
}

/// Closes what lies over the widget, such as the display of an award.
inline void uncover(TestGame& game, std::string_view name) {
    for (int tries = 0; tries < 5 && !TestGame::reach(game.find(name)); ++tries) {
        game.advance(2);
        game.tapAt({360, 20});
        game.settle();
    }
}

}  // namespace guild_test
