#pragma once

#include <deque>

#include "core/mvc/BaseView.h"
#include "package/tips/TipsScreens.h"

/// The toasts: up to three rows that rise and vanish, the newest lowest, while further texts wait. It never closes.
class TipsOneMessageView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/tipsOneMessage.ui";
    using BaseView::BaseView;
    /// Adds a toast to those that are showing.
    void active(const TipsToastArgs& args);

private:
    void showNext();
    void rise(const Ref<Widget>& row, double fromY, double holdSeconds);
    void release(const Ref<Widget>& row);

    std::deque<std::string> _waitingTexts;
    std::deque<Ref<Widget>> _idleRows{find("wt_msg1"), find("wt_msg2"), find("wt_msg3")};
    /// Oldest first.
    std::vector<Ref<Widget>> _shownRows;
    const double _startY = _idleRows.front()->getPositionY();
};
