#pragma once

#include <unordered_set>

#include "package/common/ResultPopup.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/view/GuildDialog.h"
#include "platform/qx/List.h"

struct GuildDupRankEntry;
struct SC_GUILD_DUP_RANK;

/// Who has done how much to a boss. The player can praise each of them.
class GuildDupRankView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildDupRank.ui";
    using GuildDialog::GuildDialog;
    void active(int dupId);

private:
    void addAllGlobalEventHandler() override;
    void onRanking(const SC_GUILD_DUP_RANK& ranking);
    void showOwnRow(const std::vector<GuildDupRankEntry>& ranking);
    void praise(const PlayerId& playerId);

    int _dupId = 0;
    std::unordered_set<PlayerId> _praised;
};

/// What the places of that ranking win.
class GuildDupRankAwardView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildDupRankAward.ui";
    using GuildDialog::GuildDialog;
    void active(int dupId);
};

/// After a victory over a boss.
class GuildDupBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/guildDupBattleSucc.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void onHarmClickHandler() override;
    void showAward(std::string_view line, TextId text, int tid);
};
