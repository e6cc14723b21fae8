#pragma once

#include "core/mvc/BaseView.h"
#include "package/mergeserver/MergeServerScreens.h"

struct MergeCity;

/// The five cities that the player's server has to take, as a list.
class MergeServerProgress : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeselfprogress.ui";
    using BaseView::BaseView;
    void active(const MergeLineArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void showLine();
    void fillCity(Widget& row, const MergeCity& city);

    int _partnerId = 0;
};

/// Who defends a city.
class MergeServerPointView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeServerPoint.ui";
    using BaseView::BaseView;
    void active(const SC_GET_MERGE_BATTLE_POS_INFO& info);

private:
    void addAllGlobalEventHandler() override;
    void fillDefender(Widget& row, const MergeDefender& defender, int city);
};
