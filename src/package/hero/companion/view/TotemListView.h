#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/GameTypes.h"
#include "platform/qx/List.h"

class TotemVo;

/// The player's totems, from which a hero gets one; and below them those still to be found.
class TotemListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/totem_list.ui";
    using BaseView::BaseView;
    void active(const Ref<HeroVo>& hero);

private:
    void bindAllEvents() override;
    void shareRoom(int inactiveCount);
    void fill(Widget& row, const Ref<TotemVo>& totem);
    void showWearer(const Widget& row, const TotemVo& totem) const;

    Ref<HeroVo> _hero;
    Ref<List> _activeList = find<List>("pgv_activeList"), _deactiveList = find<List>("pgv_deactiveList");
};
