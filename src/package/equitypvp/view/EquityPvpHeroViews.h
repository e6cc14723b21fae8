#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TipCard.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/List.h"
#include "platform/qx/ScrollView.h"

/// The heroes who may fight in the contest, as they do at the player's dan.
class EquityPvpHeroLibView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_hero_bag.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void choose(CAMP camp);

    std::optional<CAMP> _camp;
};

/// One of them: what he is worth under the contest's rules.
class EquityHeroInfo : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_hero_info.ui";
    using BaseView::BaseView;
    void active(const EquityHeroInfoArgs& args);

private:
    TipCard _card{find<ScrollView>("lv_partsList")};
};
