#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/LayeredEffects.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/List.h"

struct RepeatableDraw;

/// What a draw has given, with the way to draw again where there is one.
class RewardDisplayView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/reward_display.ui";
    using BaseView::BaseView;
    void active(const RewardDisplayArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override;
    void doPropClose() override;
    void fillCell(Widget& cell, const Ref<ItemVo>& award, int index);

    Ref<List> _awards = find<List>("pgv_awards");
    const double _listHeight = _awards->getHeight();
    const RepeatableDraw* _draw = nullptr;
    EffectLayers _title;
    int _awardCount = 0;
    bool _popsIn = true;
};
