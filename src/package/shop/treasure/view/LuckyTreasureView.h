#pragma once

#include "package/common/CostSlot.h"
#include "package/common/DrawCourse.h"
#include "package/common/RunningLight.h"
#include "package/common/TabStrip.h"
#include "package/shop/treasure/LuckyTreasureEvents.h"
#include "package/shop/treasure/LuckyTreasureScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The lucky treasure: two wheels of eight awards each. A light runs to the award that was drawn, every draw brings
/// luck, and the luck brings awards of its own.
class LuckyTreasureView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/lucky_treasure.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const LuckyTreasureArgs& args);

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    // The wheel that is chosen.
    const LuckyTreasureVo& getTreasure() const;
    bool acceptsTab(int index) const;
    void showTreasure(LuckyTreasure type);
    void updateAward();
    void updateRecords();

    // Draws (LuckyTreasureDraw.cpp).
    void draw(LuckyDraw kind, bool isAgain = false);
    void onReward(const SC_EXTRACT_TREASURE& won);
    void runTo(int cell);
    void onRevealed();

    // Other awards for the ring.
    void refreshForFree();
    void refreshForDiamonds();
    void requestRing();
    void onNewRing(LuckyTreasure type);
    void showNewRing();
    void updateFreeTime();

    // Luck (LuckyTreasureLuck.cpp).
    void updateLuck();
    void showLuckAward(Widget& mark, const ServerLuckAward& award);
    void showDots();
    void showChances();

    LuckyTreasure _type = LuckyTreasure::Ordinary;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    std::vector<Ref<Widget>> _cells = findNumbered("wt_cell"), _luckMarks;
    Ref<Widget> _lightPicture = find("img_light");
    Ref<RunningLight> _light = RunningLight::create(_lightPicture, _cells);
    Ref<CostSlot> _keys;
    Ref<DrawCourse> _draw;
    RequestMark _refreshing{*this};
    bool _isFilling = false;
};
