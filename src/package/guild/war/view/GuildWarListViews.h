#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RankBoard.h"
#include "package/guild/war/GuildWarScreens.h"

/// Which guilds are at war with each other.
class GuildWarBattleListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_battle_list.ui";
    using BaseView::BaseView;
    void active(const SC_GET_GUILD_BATTLE_MATCH_LIST& matches);

private:
    void bindAllEvents() override;
};

/// The members by the stars that they have won. Another war derives its ranking of the players from this.
class GuildWarRankView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_rank.ui";
    using BaseView::BaseView;
    void active(const SC_GET_GUILD_BATTLE_RANK& packet);

protected:
    void showRanking(std::vector<GuildWarRank> list);

private:
    virtual void showBest(const std::vector<RankedPlayer>& players);
    void showOwnRow(const GuildWarRank* entry);
};

class GuildWarAwardListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_award.ui";
    using BaseView::BaseView;
    void active();
};

/// The boxes that a guild gets for the war. Each member opens one.
class GuildWarBoxListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_awardbox.ui";
    using BaseView::BaseView;
    void active(const SC_GET_GUILD_BATTLE_BOX& boxes);

private:
    void bindAllEvents() override;
    void fillBox(Widget& cell, const GuildWarBox& box);
    void onBox(const GuildWarBox& box) const;

    SC_GET_GUILD_BATTLE_BOX _boxes;
    bool _hasOpen = false;
};
