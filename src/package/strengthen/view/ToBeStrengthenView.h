#pragma once

#include "package/hero/HeroProtocol.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/List.h"

/// How well each hero of the main line-up is developed, way by way, and where to go for more.
class ToBeStrengthenView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/toBeStrong.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void openEffectEnd() override { checkGuide(); }

    void showHeroes();
    void select(const HeroId& hero);
    void onGrades(const SC_HERO_GRADE& sheet);
    void followWay(int index);
    /// The tutorial points at the first way.
    void checkGuide();

    HeroId _selected;
    Ref<List> _heroes = find<List>("lv_heroList"), _ways = find<List>("pgv_heroList");
};
