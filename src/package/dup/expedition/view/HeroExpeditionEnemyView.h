#pragma once

#include "core/mvc/BaseView.h"

struct SC_EXPEDITION_FLOOR_INFO;

/// Who holds a floor of the expedition, and what it pays.
class HeroExpeditionEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/expeditionEnemyInfo.ui";
    using BaseView::BaseView;
    void active(const SC_EXPEDITION_FLOOR_INFO& enemy);

private:
    void bindAllEvents() override;
    void fight();

    int _floor = 0;
};
