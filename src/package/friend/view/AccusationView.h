/*
 * Declares the report dialog, which keeps the reason widgets and the target from opening until
 * sending.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/friend/FriendScreens.h"

/// Reports a player, for one reason or several.
class AccusationView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/accusation.ui";
    using BaseView::BaseView;
    void active(const AccusationArgs& args);

private:
    void bindAllEvents() override;
    void toggle(const Ref<Widget>& reason);
    void report();

    // The position in this vector decides both the caption and the number sent.
    std::vector<Ref<Widget>> _reasons = findNumbered("wt_item_");
    PlayerId _targetPlayerId;
};
