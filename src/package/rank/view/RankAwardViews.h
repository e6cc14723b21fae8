#pragma once

#include "core/mvc/BaseView.h"
#include "package/rank/RankProtocol.h"
#include "package/rank/RankScreens.h"
#include "platform/qx/List.h"

/// The goals set on a board, each with its award and the first player who reached it.
class RankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_award.ui";
    using BaseView::BaseView;
    void active(RankType type);

private:
    void addAllGlobalEventHandler() override;
    void refreshView();
    /// Brings the next award, or else the last claimed one, into view.
    void jumpToAward();

    RankType _rankType{};
    Ref<List> _list = find<List>("pgv_award");
};

/// The first players who reached a goal. It is empty until the answer comes.
class RankTopFiveView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_top_five.ui";
    using BaseView::BaseView;
    void active(int taskId);

private:
    void addAllGlobalEventHandler() override;
};
