#pragma once

#include "core/mvc/BaseView.h"

/// Takes a gift code. Only the server judges it.
class GiftexchangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/giftexchange.ui";
    using BaseView::BaseView;
    void active() { openUIEffectAction(find("wt_form"), MIN_TO_MAX); }

private:
    void bindAllEvents() override;
    void exchange();
};
