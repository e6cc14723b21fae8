/*
 * Declares the full-screen view that owns the resolve, displace and star-back pages and the tab
 * strip that switches between them.
 */
#pragma once

#include "package/common/TabStrip.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/StateContainer.h"

class DisplacePage;
class ResolvePage;
class StarBackPage;

/// Where developed heroes are dissolved, exchanged for others, or taken back in stars.
class HeroDisplaceView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/hero_displace1.ui";
    explicit HeroDisplaceView(const ViewInit& init);
    // Defined in the .cpp, where the page classes, only declared above, are complete.
    ~HeroDisplaceView() override;
    void active(const HeroTabArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void showTab(int tab);
    void onDisplaced();

    // Looked up in the layout by member initializers, which run after the base class is
    // constructed.
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<StateContainer> _pages = find<StateContainer>("sc_pages");
    Ref<ResolvePage> _resolve;
    Ref<DisplacePage> _displace;
    Ref<StarBackPage> _starBack;
};
