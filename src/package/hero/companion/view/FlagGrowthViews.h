#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/props/ItemAddOnRecords.h"

class FlagVo;

/// Raises a war flag by levels, some of which open a slot for one more random attribute.
class FlagUpView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/flag_levup.ui";
    using BaseView::BaseView;
    void active(const Ref<ItemVo>& flag);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();

    Ref<ItemVo> _flag;
    Ref<CostSlot> _cost;
};

/// Rolls a war flag's random attributes anew. The result waits on the server until it is saved or rolled again.
class FlagWashView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/flag_wash.ui";
    using BaseView::BaseView;
    void active(const Ref<ItemVo>& flag);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void showSlot(int slot) const;
    void showAttr(const Widget& panel, const FlagAttr& attr) const;

    Ref<ItemVo> _flag;
    /// Of the flag at the opening, for the requests.
    ItemId _itemId;
    HeroId _heroId;
    /// A second roll would replace the first unseen.
    RequestMark _washing{*this};
    Ref<CostSlot> _cost;
};
