#pragma once

#include <array>

#include "core/mvc/BaseView.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsScreens.h"
#include "platform/qx/Button.h"

/// The tip of every item that has none of its own: what it is, and up to three things to do with it.
class TipsItemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/itemTips.ui";
    using BaseView::BaseView;
    void active(const ItemTipsArgs& args);

    /// For the opener, afterwards: shows a slot, counted from 1. An empty handler keeps the slot's action.
    void setCustomBtn(int slot, std::string_view label, Callback<> handler = {});

protected:
    /// In the order of their slots.
    virtual std::vector<TIPS_BTN_TYPE> getButtons() const;
    /// What stands between the description and the buttons.
    virtual void showDetails();

    ConfigRow<ItemCfg> _cfg;
    ItemTipsOptions _options;

private:
    void bindAllEvents() override;
    void placeButtons(const std::vector<TIPS_BTN_TYPE>& buttons);
    void showTimeLeft();
    void act(TIPS_BTN_TYPE button);

    Ref<Widget> _panel = find("img_bg");
    Ref<Widget> _buttonRow = find("wt_btnNode");
    std::array<Ref<Button>, 3> _slots{find<Button>("wt_btn1"), find<Button>("wt_btn2"), find<Button>("wt_btn3")};
    std::array<double, 3> _slotX{};
};

/// A skill-skin item in the form of an item tip, with the attributes of its first level.
class TipsSkillFahionItemView : public TipsItemView {
public:
    static constexpr auto UI_FILENAME = "ui/skill_fashion_item_tip.ui";
    using TipsItemView::TipsItemView;

private:
    std::vector<TIPS_BTN_TYPE> getButtons() const override;
    void showDetails() override;
};
