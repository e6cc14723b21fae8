#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/jzfight/JzFightScreens.h"
#include "package/jzfight/model/JzFightBuffChoice.h"
#include "platform/qx/List.h"

/// Where the player picks the buffs for a boss: a tab for each type, a row for each kind, a box for each level.
class JzFightBuffSelectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_buff_select.ui";
    using BaseView::BaseView;
    void active(const JzFightBuffSelectArgs& args);

private:
    void bindAllEvents() override;
    void showType(int type);
    void fillKind(Widget& row, int subType);
    void toggle(int buffId, bool isChosen);
    void showChoice();

    int _floor = 0, _type = 1;
    JzFightBuffChoice _choice;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<List> _kinds = find<List>("pgv_rank");
};

/// What the chosen buffs do.
class JzFightSelectBuffTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_select_buff_tips.ui";
    using BaseView::BaseView;
    void active(const JzFightBuffTipsArgs& args);
};
