#pragma once

#include "package/rank/RankScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/List.h"

/// The hall of the leaderboards, of this server or across servers.
class RankView : public DialogTabViewMaster<RankScopeArgs> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override;
    void setTitle(std::string_view tabName) override;
    double getHeight() const override { return 836; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};

/// Its page: a row for each board, with the first place.
class RankListView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_list.ui";
    using TabPageView::TabPageView;
    void active(const RankScopeArgs& args);

private:
    void addAllGlobalEventHandler() override;

    Ref<List> _list = find<List>("pgv1");
};
