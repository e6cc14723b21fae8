#pragma once

#include "core/mvc/BaseView.h"
#include "package/excursion/ExcursionScreens.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/List.h"

class HeroSupportVo;

/// All totems, which excursions bring.
class ExcursionTotemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_totem.ui";
    using BaseView::BaseView;
    void active();
};

/// The hired heroes and the player's own, with the health that each has left.
class ExcursionHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_hero.ui";
    using BaseView::BaseView;
    void active() { showCamp(CAMP::Any); }

private:
    void bindAllEvents() override;
    void deactive() override { _camp.reset(); }
    void showCamp(CAMP camp);
    void fillHero(Widget& row, const Ref<HeroVo>& hero);

    std::optional<CAMP> _camp;
    Ref<List> _heroes = find<List>("pgv_heroes");
};

/// The trophies held, or those that a beaten monster leaves to choose from.
class ExcursionTrophyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_trophy.ui";
    using BaseView::BaseView;
    void active(const ExcursionTrophyArgs& args);

private:
    void fillTrophy(Widget& row, int buffId, std::optional<int> gridId);
};
