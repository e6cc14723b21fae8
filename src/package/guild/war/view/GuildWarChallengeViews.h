#pragma once

#include "package/common/ResultPopup.h"
#include "package/guild/war/GuildWarScreens.h"

/// The members of the foe guild as a list.
class GuildWarAttackListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_attack_list.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
};

/// A member of the foe guild: how hard the player wants to challenge him, or what an attack on his ruin is good for.
class GuildWarChallengeInfoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_battle_info.ui";
    using BaseView::BaseView;
    void active(const SC_GET_FOE_GUILD_BATTLE_INFO& foe);

private:
    void bindAllEvents() override;
    void showRuin();
    void showLevels();
    void onRuin();
    void onLevel(int level);
    void challenge(int level);
    Amount calScore(const PlayerId& playerId, int level) const;

    SC_GET_FOE_GUILD_BATTLE_INFO _foe;
};

/// A challenge is won.
class BattleGuildWarSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_guild_war_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);
};
