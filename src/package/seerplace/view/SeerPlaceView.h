#pragma once

#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/seerplace/SeerPlaceScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/StateContainer.h"

class SeerConvertPage;
class SeerSummonPage;

/// The seer temple: one panel summons heroes, the other converts them.
class SeerPlaceView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/seerTemple.ui";
    explicit SeerPlaceView(const ViewInit& init);
    ~SeerPlaceView() override;
    void active(const SeerPlaceArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void showPanel(int panel);

    Ref<TabStrip> _tabs = TabStrip::create({find("wt_seerTemple"), find("wt_heroChange")});
    Ref<StateContainer> _panels = find<StateContainer>("sc_panels");
    std::vector<Ref<CostSlot>> _holdings;
    Ref<SeerSummonPage> _summon;
    Ref<SeerConvertPage> _convert;
};
