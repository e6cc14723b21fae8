#pragma once

#include <set>

#include "core/mvc/BaseView.h"
#include "package/bag/BagScreens.h"
#include "package/props/MagicStoneTables.h"
#include "platform/qx/List.h"

/// Lists the attributes that a blank magic stone can be given and, in the bag, lets the player choose four.
class FushiOptionalAttrView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/fushi_optional_attr.ui";
    using BaseView::BaseView;
    void active(const FushiOptionalAttrArgs& args);

private:
    void bindAllEvents() override;
    void showBaseAttr();
    void showButtons();
    void selectTabIndex(int tab);
    void fillAttr(Widget& row, const StoneRollCfg& roll);
    void onTicked(Checkbox& box, int type);
    void updateSelectNum();
    void onBtnUseClicked();
    void onOkBtnClick();

    Ref<List> _list = find<List>("pgv_attrs");
    Ref<ItemVo> _itemVo;
    FushiOptionalMode _type = FushiOptionalMode::Preview;
    ConfigRow<MagicStoneCfg> _stone;
    std::set<int> _chosenTypes;
    bool _isChoosing = false;
};
