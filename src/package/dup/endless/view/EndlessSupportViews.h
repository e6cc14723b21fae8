#pragma once

#include <map>

#include "core/mvc/BaseView.h"
#include "package/dup/model/DupDefine.h"

/// The frame of the two pages below.
class EndlessSupportView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessSupport.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showPage(DupDefine::ShowType type);
    void showRedDot();

    std::optional<DupDefine::ShowType> _shown;
    std::map<DupDefine::ShowType, Ref<BaseView>> _pages;
};

/// The heroes that friends lend, of which the player may take one. It is empty until the panel arrives.
class EndlessFriendListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessfriend.ui";
    using BaseView::BaseView;

private:
    void addAllGlobalEventHandler() override;
    void redraw();
};

/// The player's heroes, of which one may be lent.
class EndlessSelfListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessmyhero.ui";
    using BaseView::BaseView;
    void active() { redraw(); }

private:
    void addAllGlobalEventHandler() override;
    void redraw();
};
