#pragma once

#include "core/mvc/BaseView.h"
#include "package/excursion/ExcursionScreens.h"

// What the objects of the map open when the player reaches them.

/// A monster's heroes, as the last fight has left them.
class ExcursionEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_enemy.ui";
    using BaseView::BaseView;
    void active(const ExcursionEnemyArgs& args);

private:
    void fight(int gridId);
};

/// The heroes for hire in a barracks, of whom one comes along.
class ExcursionMercenaryView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_mercenary.ui";
    using BaseView::BaseView;
    void active(const ExcursionMercenaryArgs& args);

private:
    void fillHero(Widget& row, const ExcursionHero& hero, int gridId);
};

/// What a building or a stratagem does, and the button to use it.
class ExcursionHosptialView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_hosptial.ui";
    using BaseView::BaseView;
    void active(const ExcursionBuildingArgs& args);
};
