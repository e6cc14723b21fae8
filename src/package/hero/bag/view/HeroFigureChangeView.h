#pragma once

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseView.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "platform/qx/List.h"

struct HeroFigureCfg;

/// The second images of heroes, camp by camp: to unlock one, and to choose which of the two is shown.
class HeroFigureChangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_figure_change.ui";
    using BaseView::BaseView;
    void active();

private:
    using Figure = ConfigRow<HeroFigureCfg>;
    enum class Side { First, Second };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override { _camp.reset(); }

    void selectCamp(CAMP camp);
    void refreshCamps();
    void showList();
    void fillRow(Widget& row, Figure figure);
    void selectHero(int tid);
    void onFiguresChanged();

    void showImages();
    void selectSide(Side side);
    void onSecondImage();
    void unlock(const Ref<Widget>& image);
    void change();
    bool isUnlocked() const;
    bool isUsing() const;

    std::optional<CAMP> _camp;
    /// 0 until the list has chosen its first.
    int _tid = 0;
    Side _side = Side::First;
    Ref<List> _heads = find<List>("pgv_head");
    Ref<Widget> _old = find("wt_old"), _new = find("wt_new");
    std::vector<Ref<Widget>> _camps = findNumbered("img");
};
