#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/model/HeroDefine.h"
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

    void chooseCamp(CAMP camp);
    void fillCell(Widget& cell, const Ref<HeroVo>& hero);
    void refreshPositions();

    void onHeroTap(const Ref<HeroVo>& hero);
    void select(const Ref<HeroVo>& hero);
    void deselect(int position);
    /// A card above everything, at a point of the screen.
    Ref<Widget> addFloatingHead(const HeroVo& hero, Vec2 point);
    void fly(const HeroVo& hero, Vec2 from, Vec2 to, Callback<> onArrival = {});

    void lift(int position, Vec2 point);
    void drop(int position);

    Ref<List> _list = find<List>("pgv_hero");
    Ref<Widget> _camps = find("wt_property");
    CAMP _camp = CAMP::Any;
    std::vector<Ref<HeroVo>> _heroes;
    KingDisplayHeroes _chosen;
    bool _isFlyingUp = false;
    Ref<Widget> _draggedHead;
};
