#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/GetBackView.h"
#include "package/forge/ForgeProtocol.h"
#include "package/forge/ForgeScreens.h"

/// Asks whether to merge everything for a slot.
class ForgeAllEquipView : public GetBackView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_all.ui";
    using GetBackView::GetBackView;
    void active(int subType);

private:
    void onOk() override;

    int _subType = 0;
};

/// Asks whether to compound all magic stones.
class ForgeAllFushiView : public GetBackView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_all.ui";
    using GetBackView::GetBackView;
    void active(const SC_FORGE_ALL_FUSHI_PREVIEW& preview);

private:
    void onOk() override;

    Amount _cost = 0;
};

/// The merges of the past.
class ForgeRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_record.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override { onClick("btn_ok", &ForgeRecordView::close); }
    void addAllGlobalEventHandler() override;
    void refresh();
};

/// What the smelt value can be exchanged for.
class ForgeSmeltAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_smelt_award.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override { onClick("btn_claim", &ForgeSmeltAwardView::claim); }
    void addAllGlobalEventHandler() override;
    void refresh();
    void claim();
};
