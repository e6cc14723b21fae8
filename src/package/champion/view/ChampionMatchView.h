#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/TabStrip.h"

/// The hall of the championship. Its pages lie beneath its buttons.
class ChampionMatchView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_match.ui";
    using BaseView::BaseView;
    void active(const ChampionMatchArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void openPage(ChampionDefine::HallTab tab);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    WeakRef<BaseView> _page;
};
