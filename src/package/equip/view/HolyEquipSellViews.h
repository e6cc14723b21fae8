#pragma once

#include "package/bag/view/BulkSaleViews.h"
#include "package/equip/EquipScreens.h"

/// What a bulk sale covers: stars and steps of holy equipment, which are remembered, or qualities of war flags.
class HolyEquipSellChooseView : public BulkSaleChoiceView {
public:
    using BulkSaleChoiceView::BulkSaleChoiceView;
    void active(bool isFlag);

private:
    void showFlags();
    void showHolyEquip();
    void requestPreview(const std::vector<int>& qualities) override;
    void requestHolyEquipPreview();

    bool _isFlag = false;
};

/// What a sale would return, and the last word on it.
class HolyEquipSellView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(const HolyEquipSellArgs& args);

private:
    void onOk() override;

    HolyEquipSellArgs _args;
};
