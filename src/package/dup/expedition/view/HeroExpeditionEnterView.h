/*
 * Declares a dialog that fills one row per difficulty and adds no fields of its own.
 */
#pragma once

#include "core/mvc/BaseView.h"

/// The choice of the expedition's difficulty.
class HeroExpeditionEnterView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/expeditChoose.ui";
    using BaseView::BaseView;
    void active();

private:
    void fillDifficulty(Widget& row, int difficulty);
    void choose(int difficulty);
};
