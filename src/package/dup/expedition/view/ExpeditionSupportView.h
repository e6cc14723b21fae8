#pragma once

#include "core/mvc/BaseView.h"
#include "package/dup/model/DupDefine.h"
#include "platform/qx/List.h"

/// Hires up to three heroes of friends for the expedition, and hires out one of the player's.
class ExpeditionSupportView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/expeditionSupport.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void choosePage(DupDefine::ShowType page);
    void redraw(ScrollPosition position);
    void showOwnHeroes(ScrollPosition position);
    void showFriendHeroes(ScrollPosition position);

    DupDefine::ShowType _page{};
    Ref<List> _list = find<List>("pgv_heroes");
};
