#pragma once

#include "core/mvc/BaseView.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/kingInfo/model/KingDisplayHeroes.h"
#include "platform/qx/List.h"

/// Arranges up to five of the player's heroes for show. The arrangement ends with the screen.
class KingChangDisplayHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/change_display_hero.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    Ref<StateContainer> getSlot(int position) const;
    Ref<Widget> getCell(const Ref<HeroVo>& hero) const;

    /// Tabs count from 0, and have the number of their camp; the first lists all.
    void chooseTab(int tab);
    void fillCell(Widget& cell, const Ref<HeroVo>& hero);
    void refreshPositions();

    void onHeroTap(const Ref<HeroVo>& hero);
    void select(const Ref<HeroVo>& hero);
    void deselect(int position);
    /// A card above everything, at a point of the screen.
    Ref<Widget> addFloatingHead(const HeroVo& hero, Vec2 point);
    void fly(const HeroVo& hero, Vec2 from, Vec2 to, Callback<> onArrival = {});

    void beginPress(const Ref<HeroVo>& hero);
    void endPress();
    void drag(int position, const WidgetEventArgs& touch);
    void drop(int position);

    Ref<List> _list = find<List>("pgv_hero");
    int _tab = -1;
    std::vector<Ref<HeroVo>> _heroes;
    KingDisplayHeroes _chosen;
    bool _isFlyingUp = false;

    // The touch under way. One that has become a long press or a drag is no tap.
    Ref<Action> _longPress;
    bool _isLongPress = false, _isDrag = false;
    Ref<Widget> _draggedHead;
};
