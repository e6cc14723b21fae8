#pragma once

#include "package/common/TabStrip.h"
#include "package/hero/model/HeroDefine.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/StateContainer.h"

class SacrificeChipPage;
class SacrificeHeroPage;
class SpineAnimationSetRo;

/// Where heroes and hero shards are burnt for awards.
class HeroSacrificeView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/hero_sacrifice.ui";
    explicit HeroSacrificeView(const ViewInit& init);
    ~HeroSacrificeView() override;
    void active(const HeroTabArgs& args);

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void setCamp(CAMP camp);
    /// Lists the chosen tab's heroes or shards afresh, which forgets what was chosen among them.
    void redraw();

    void showSkips();
    void toggleSkips();
    void playSacrifice();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<StateContainer> _pages = find<StateContainer>("sc_pages");
    Ref<Widget> _altar = find("wt_altar");
    CAMP _camp = CAMP::Any;
    Ref<SacrificeHeroPage> _heroes;
    Ref<SacrificeChipPage> _chips;
    Ref<SpineAnimationSetRo> _flame;
};
