/*
 * Adapts the common board to guilds by overriding how entries, values and the own row are drawn.
 */
#pragma once

#include "package/rank/view/RankBoardView.h"

/// The guilds. The players in its rows are their leaders.
class RankGuildView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_guild.ui";
    using RankBoardView::RankBoardView;

private:
    // Worked out on each call, so a scope set on opening takes effect at once: `Cross` gives
    // `CrossGuild`.
    RankType getRankType() const override { return RankDefine::inScope(RankType::Guild, getScope()); }
    RankedPlayer getPlayer(const RankInfoVo& entry) const override;
    void showEntry(Widget& row, const RankInfoVo& entry) override;
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void refreshMyRank() override;
};
