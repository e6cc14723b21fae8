#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/view/StoneList.h"
#include "package/hero/stone/view/StoneOverview.h"
#include "package/hero/stone/view/StonePages.h"
#include "platform/qx/StateContainer.h"

/// A hero's array of magic stones. Below the holes stands what belongs to the chosen one: the stones that fit an empty
/// hole, or the stone that fills it; without one, what all stones add up to.
class ZhenFaView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/zhenfa.ui";
    using BaseView::BaseView;
    void active(const ZhenFaViewArgs& args);

private:
    enum Panel { kOverview, kWearList, kStone };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void showHoles();
    void showHole(Widget& hole, int id);
    void showHoleDots();
    void showPrayerDot();
    bool canLeaderFill(int hole) const;

    void onHoleTapped(int hole);
    void selectHole(int hole);
    void backToOverview();
    void openWearList();
    FushiList getWearableStones() const;
    void openStonePanel();
    void showStonePanel();

    void onStoneWorn(int result);
    void onStoneTakenOff(int result);
    void onStoneRaised(int result);
    void onHeroUpdate();
    void onHeroRefilled();
    void onBagUpdate();
    void onRedUpdate();

    std::vector<Ref<Widget>> _holes = findNumbered("wt_equip");
    Ref<StateContainer> _panels = find<StateContainer>("sc_panels");
    Ref<StoneOverview> _overview = makePart<StoneOverview>(find("wt_overview"));
    Ref<StoneList> _wearList = makePart<StoneList>(find("wt_wearList"));
    Ref<StoneDetailPage> _detail = makePart<StoneDetailPage>(find("wt_detail"));
    Ref<StoneLevelPage> _levelUp = makePart<StoneLevelPage>(find("wt_levelUp"));
    Ref<TabStrip> _stoneTabs;

    Ref<HeroVo> _hero, _leader;
    bool _isSworn = false;
    /// 0 for none.
    int _hole = 0;
    /// As the panel shows it.
    HeroStoneVo::Attrs _shownAttrs;
};
