#pragma once

#include "core/mvc/BaseView.h"
#include "package/tips/TipsScreens.h"

/// A vice general with the skill and the attributes of its level.
class TipsViceView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/tips_vice.ui";
    using BaseView::BaseView;
    void active(const ViceTipsArgs& args);

private:
    void bindAllEvents() override;
    void showSkill(int skillId);

    Ref<ItemVo> _itemVo;
};
