#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/common/TipCard.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"
#include "platform/qx/List.h"
#include "platform/qx/ScrollView.h"

struct ExclusiveTreasureCfg;

/// Sets a gem from the bag into a hole of a treasure.
class ExclusiveGemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/gem.ui";
    using BaseView::BaseView;
    void active(const ExclusiveGemArgs& args);

private:
    void bindAllEvents() override;

    void showGems(int type);
    void putIn(const ItemId& gem);

    ExclusiveGemArgs _args;
    int _type = 1;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("wt_gemType"));
};

/// All the combinations that a treasure can roll.
class ExclusiveGemGroupView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/gem_group_lib.ui";
    using BaseView::BaseView;
    void active(int treasureId);

private:
    void bindAllEvents() override;

    TipCard _card{find<ScrollView>("lv1")};
};
