#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RankBoard.h"
#include "package/rank/RankScreens.h"
#include "platform/qx/List.h"

class RankInfoVo;

/// A board of the rank model: a podium, where the layout has one, a row for each entry, and the player's own row. They
/// follow the model; whoever opens the board asks for its list. The layout includes "ui/rankBoard.ui" and adds the
/// labels of its values to the rows (`slot="value"`) and to the own row (`slot="own"`).
class RankBoardView : public BaseView {
public:
    using BaseView::BaseView;
    void active(const RankScopeArgs& args = {});

protected:
    virtual RankType getRankType() const = 0;
    /// Fills the labels that the layout adds to a row.
    virtual void showValues(const Widget& row, const RankInfoVo& entry) = 0;
    /// The same for the own row, whose rank may be 0.
    virtual void showOwnValues(const Widget& row, const RankInfoVo& entry) { showValues(row, entry); }
    /// As the podium shows the entry; rows add the server to the name where the board spans servers.
    virtual RankedPlayer getPlayer(const RankInfoVo& entry) const;

    virtual void showEntry(Widget& row, const RankInfoVo& entry);
    virtual void refreshRankList();
    virtual void refreshMyRank();
    void refreshView();

    /// Null until it has arrived.
    Ref<RankInfoVo> getOwnEntry() const;
    RankScope getScope() const { return _scope; }
    std::string withServer(const RankInfoVo& entry, std::string name) const;

    void addAllGlobalEventHandler() override;

private:
    RankScope _scope = RankScope::Server;
    Ref<List> _list = find<List>("pgv_rank");
    Ref<Widget> _podium = findOptional("wt_podium"), _own = find("wt_my_rank");
};
