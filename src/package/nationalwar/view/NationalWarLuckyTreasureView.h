#pragma once

#include "package/common/CostSlot.h"
#include "package/common/DrawCourse.h"
#include "package/common/RunningLight.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarRecords.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The lucky dial: a light runs around eight prizes and stops on the first that was drawn.
class NationalWarLuckyTreasureView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/NationalWarLuckyTreasure.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void showDial();
    void showPrizes();
    void showRecords();
    void draw(NationalDraw kind, bool isAgain = false);
    void onWon(const SC_NATIONAL_DIAL_DRAW& won);
    void runTo(int cell);

    std::vector<Ref<Widget>> _cells = findNumbered("wt_cell");
    Ref<RunningLight> _light = RunningLight::create(find("img_light"), _cells);
    Ref<CostSlot> _held, _priceOfOne, _priceOfFive;
    Ref<DrawCourse> _draw;
    /// By id, as they stand in the ring.
    Columns<NationalDialPrize> _prizes;
};
