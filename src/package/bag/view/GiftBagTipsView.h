#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/BagScreens.h"
#include "platform/qx/List.h"

struct GiftChoiceCfg;

/// Shows all that a choice box may give and, in the bag, offers to open it.
class GiftBagTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/gift_bag_tips.ui";
    using BaseView::BaseView;
    void active(const GiftBagTipsArgs& args);

private:
    void bindAllEvents() override;
    void showChoices(const std::vector<GiftChoiceCfg>& choices);
    void fillChoice(Widget& row, const GiftChoiceCfg& choice);
    void previewHero(int heroTid);

    Ref<List> _tabs = find<List>("pgv_tabs");
    GiftTipsType _type = GiftTipsType::Preview;
    Callback<> _callback;
};
