#pragma once

#include "core/mvc/BaseView.h"
#include "package/mainUI/view/MainUITarget.h"

class SevenLoginNotice;

/// An icon for each open offer or timed event, in rows that grow leftwards, with a column of further icons below.
class MainUITopRightView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_topRight.ui";
    using BaseView::BaseView;
    void active() { rebuild(); }

    /// Nothing while that icon is not shown.
    std::optional<MainUITarget> getItemByFuncId(int funcId) const;
    static void onItemClick(int funcId);
    void checkGuide();

private:
    using Icons = std::vector<Ref<Widget>>;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void tearDown() override;

    void requestRebuild();
    void rebuild();
    void fill(Icons& icons, const std::vector<int>& funcIds);
    void fillIcon(const Ref<Widget>& icon, int funcId);
    void place(bool animated);
    void refreshRedDot(int funcId);
    void refreshCountdowns();
    void refreshRedPacket();

    // The tutorial; see MainUITopRightGuide.cpp.
    void pointAt(int funcId);
    void startDragonFlight(const Ref<Widget>& icon);
    void flyDragonToBar(const Ref<Widget>& icon);
    void landDragon();
    void endDragonFlight();

    Ref<Widget> _group = find("wt1");
    Ref<Widget> _toggle = find("btn_show");
    Icons _topItem, _rightItem;
    /// By function id.
    std::map<int, Ref<Widget>> _itemDic;
    Ref<SevenLoginNotice> _loginNotice;
    Timer::Handle _countdownTimer = 0;
    bool _show = true, _isDragonFlying = false;
};
