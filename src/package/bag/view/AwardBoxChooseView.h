#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/BagScreens.h"
#include "package/common/QuantityPicker.h"
#include "package/props/GiftTables.h"
#include "platform/qx/List.h"

/// Opens choice boxes: the player picks one award, and how many boxes to spend on it.
class AwardBoxChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/awardbox_choose.ui";
    using BaseView::BaseView;
    void active(const BagItemArgs& args);

protected:
    virtual void showGift(const GiftCfg& gift);
    /// Chooses the first that is not locked.
    void showChoices(std::vector<GiftChoiceCfg> choices);

private:
    void bindAllEvents() override;
    void fillChoice(Widget& row, int index);
    void markRow(Widget& row, bool isChosen);
    void chooseOneItem(int index);
    void onOkClicked();

    Ref<List> _list = find<List>("pgv_items");
    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
    ItemId _boxId;
    std::vector<GiftChoiceCfg> _choices;
    std::optional<int> _chosen;
};

/// The same with the choices on tabs, which share the count.
class AwardBoxChooseView2 : public AwardBoxChooseView {
public:
    static constexpr auto UI_FILENAME = "ui/awardbox_choose2.ui";
    using AwardBoxChooseView::AwardBoxChooseView;

private:
    void showGift(const GiftCfg& gift) override;
};
